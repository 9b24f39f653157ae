/*
 * Fills a club's cell in layers. The innermost step writes the name, logo and flag and makes the
 * whole cell open the club; the outer ones add a button with its own action. List screens call
 * these methods again for a row whenever it is drawn, so what a cell shows reflects the data at
 * that moment.
 */
import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import { openClub } from "../common/links";
import type { CContact, SavedContact } from "../data/friends/CContact";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import type { CContactTab } from "../data/friends/CContactTab";
import { announceNewFriend } from "../data/friends/MgrFriend";
import { EGameEvent } from "../QGameEvent";
import { drawFlag } from "../tools/flags";
import { RefreshLogo } from "../tools/logos";

type ClubCell = Sprite & Pick<ContactCell, "rlb_name" | "spt_head" | "spt_country">;
type ContactCell = Cell<"scene/friend_tap01", "lst">;

/** Draws the clubs' cells on the friend screens. */
export class CContactItemHelper {
  static UpdateCellFromData(
    cell: ClubCell & { btn: Sprite },
    box: CContactMsgBox,
    action: (box: CContactMsgBox) => void,
    showButton = true,
  ): void {
    CContactItemHelper.UpdateBaseInfo(cell, box);
    const button = cell.btn;
    button.visible = showButton;
    onCellButton(button, () => action(box));
  }

  static UpdateBaseInfo(cell: ClubCell, box: CContactMsgBox): void {
    CContactItemHelper.UpdateRoleInfo(cell, box.role);
  }

  /** Draws a club. A tap on the cell opens the club's details. */
  static UpdateRoleInfo(cell: ClubCell, { id, name, icon, country }: SavedContact): void {
    cell.rlb_name.text = literal(name);
    RefreshLogo(icon, cell.spt_head);
    drawFlag(country, cell.spt_country);

    UIScene.EasySetNormalClick(cell, undefined, () => openClub(id));
  }

  static UpdateRecommandFriendInfo(cell: ClubCell & { btn_add: Sprite }, club: CContact): void {
    CContactItemHelper.UpdateRoleInfo(cell, club);
    const button = cell.btn_add;
    // Friendship is read only while drawing. That is why a successful add sends
    // FriendRecommandRender below: the list draws again and this button becomes disabled.
    button.disabled = g_game.mgr_friend.CheckIsFriend(club.id);
    onCellButton(button, () =>
      g_game.mgr_friend.SendAddFriend(club.id, () => {
        announceNewFriend();
        g_game.message.Send(EGameEvent.FriendRecommandRender);
      }),
    );
  }

  static UpdateRecentContactBtn(cell: ContactCell, isRead: boolean): void {
    cell.btn.skin = isRead ? "ui/basic/button_mail_read.png" : "ui/basic/button_mail_unread.png";
  }
}

/** Sets the action of a button within a cell. A tap on the button does not also tap the cell. */
export function onCellButton(button: Sprite, action: () => void): void {
  UIScene.EasySetNormalClick(button, undefined, (tap) => {
    // The handler that UpdateRoleInfo puts on the cell would otherwise receive the same tap and
    // open the club's details on top of the action.
    tap.stopPropagation();
    action();
  });
}

/**
 * Gives the number in use and the limit, so 12 contacts of at most 50 read "12/50".
 */
export function countText(list: CContactTab): string {
  return `${list.GetContactNum()}/${list.max_num}`;
}
