/*
 * Shows friends and recent contacts through a single list component that is refilled and moved,
 * with two headers acting as an accordion. The field _open_list says which contacts are unfolded,
 * and positions, arrows, rows and empty texts all follow from it. Refresh events from mgr_friend
 * redraw everything, while a tap on a header changes only the choice and what depends on it.
 * Tapping a contact's button opens the chat.
 */
import type { Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import { EGameEvent } from "../QGameEvent";
import { CContactItemHelper, countText, onCellButton } from "./CContactItemHelper";

export enum EContactTab {
  Friend = 0,
  Recent = 1,
}

const ARROW_DEGREES = { open: 90, closed: 180 };

/** The friends and the recent contacts, of which one list is unfolded at a time. */
export class UIFriendContactScene extends UIScene<Layout<"scene/friend_tap01">> {
  private _open_list = EContactTab.Friend;
  /** Where the list and the lower header lie while the friends are shown. */
  private _laid_out = { list: 0, header: 0 };

  override OnInitialize(): void {
    const { lst, box_my, box_recent, btn_add, btn_blacklist } = this.ui;
    // Has to be read before the first drawing moves these two. Later positions are worked out from
    // these values and not from the current ones, so repeated switching cannot make them drift.
    this._laid_out = { list: lst.y, header: box_recent.y };
    this.ListUpdateCallback(lst, this._DrawCell);
    this.On(EGameEvent.FriendMessageRefresh, this._Draw);
    this.On(EGameEvent.FriendRefresh, this._Draw);
    UIScene.EasySetNormalClick(box_my, this, this._Unfold, [EContactTab.Friend]);
    UIScene.EasySetNormalClick(box_recent, this, this._Unfold, [EContactTab.Recent]);
    UIScene.EasySetNormalClick(btn_add, this, () => g_game.message.Send(EGameEvent.FriendAddOpen));
    UIScene.EasySetNormalClick(btn_blacklist, this, () =>
      g_game.message.Send(EGameEvent.FriendBlackListOpen),
    );
  }

  override OnOpen(): void {
    // Unread messages bring the recent contacts forward, but only on a fresh opening. A return
    // keeps the list the user had unfolded.
    if (!this._open_from_stack && !g_game.mgr_friend.is_all_read)
      this._open_list = EContactTab.Recent;
    this._Draw();
  }

  override OnOpened(): void {
    g_game.message.Send(EGameEvent.FriendContactOpened);
  }

  ForgetOpenList(): void {
    this._open_list = EContactTab.Friend;
  }

  private _Draw(): void {
    const { role_contact } = g_game.mgr_friend;
    this.ui.box_my.lb_num.text = countText(role_contact.friend);
    this.ui.box_recent.lb_num.text = countText(role_contact.recent_contact);
    this._ShowOpenList();
  }

  private _Unfold(list: EContactTab): void {
    // A tap on the header of the open list does nothing, so one list is always unfolded.
    if (list === this._open_list) return;
    // Set before drawing, because both _ShowOpenList and _DrawCell read it.
    this._open_list = list;
    this._ShowOpenList();
    this.ui.lst.scrollTo(0);
  }

  private _ShowOpenList(): void {
    const { lst, box_my, box_recent, lb_desc, img_nobody } = this.ui;
    const { friend, recent_contact } = g_game.mgr_friend.role_contact;
    const showsFriends = this._open_list === EContactTab.Friend;
    const { list, header } = this._laid_out;
    // Say the list was laid out at 200 and the lower header at 900, with a height of 60. Friends
    // keep those places. For recent contacts the header moves up to 200 and the list starts below
    // it at 260.
    box_recent.y = showsFriends ? header : list;
    lst.y = showsFriends ? list : list + box_recent.height;
    this._TurnArrow(box_my, showsFriends);
    this._TurnArrow(box_recent, !showsFriends);
    // Only the recent contacts use the list's own empty text. For friends, the label and picture
    // below take its place.
    lst.emptyText = showsFriends ? "" : TR("friend_recent_empty");
    lst.array = showsFriends ? friend.arr_contact_by_name : recent_contact.arr_contact_by_time;
    // Reads the length after the new rows are assigned; earlier it would still describe the other
    // list.
    lb_desc.visible = img_nobody.visible = showsFriends && lst.length === 0;
  }

  private _TurnArrow(header: { img: Sprite }, isOpen: boolean): void {
    header.img.rotation = isOpen ? ARROW_DEGREES.open : ARROW_DEGREES.closed;
  }

  private _DrawCell(
    cell: Cell<"scene/friend_tap01", "lst">,
    _index: number,
    box: CContactMsgBox,
  ): void {
    CContactItemHelper.UpdateCellFromData(cell, box, () =>
      g_game.message.Send(EGameEvent.FriendChatOpen, box),
    );
    CContactItemHelper.UpdateRecentContactBtn(cell, box.all_read);
    // The same cells serve both lists, so this is set in either case and not only when the button
    // should show.
    cell.btn_schedule.visible = this._open_list === EContactTab.Friend;
    onCellButton(cell.btn_schedule, () =>
      g_game.mgr_schedule.QueryFriendSchedule({ team_id: box.role.id, team_name: box.role.name }),
    );
  }
}
