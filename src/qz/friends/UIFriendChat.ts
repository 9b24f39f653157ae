/*
 * Shows the conversation with one club and sends new messages. Opening looks up the conversation,
 * draws it and starts a poll; new messages then arrive as FriendMessageRefresh, which redraws the
 * bubbles if their number has changed. The conversation's all_read flag decides whether the notice
 * of new messages shows, and reading them clears it and saves that locally. Sending, blocking and
 * befriending go through mgr_friend, and their callbacks update the screen.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter, ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { GetParamVal } from "../common/parameters";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import { CMessage } from "../data/friends/CMessage";
import { announceNewFriend } from "../data/friends/MgrFriend";
import { EGameEvent } from "../QGameEvent";
import { CContactItemHelper } from "./CContactItemHelper";
import { MessageList } from "./MessageList";

const POLL_MS = 30_000;

/** The conversation with one club. */
export class UIFriendChat extends UIController<[box: CContactMsgBox]> {
  readonly name = "UIFriendChat";

  Initialize(): void {
    this.AddSceneEx("scene/friend_chat.scene", UIFriendChatScene);
    this.On(EGameEvent.FriendChatOpen, this.Open);
    this.On(EGameEvent.FriendChatClose, this.Close);
  }
}

class UIFriendChatScene extends UIScene<Layout<"scene/friend_chat">> {
  private _box!: CContactMsgBox;
  private _list!: MessageList;

  override OnInitialize(): void {
    const { ui } = this;
    this._list = new MessageList(ui.plst_chat);
    ui.txt_input.maxChars = GetParamVal(ZParameterIndex.TLM_MAX_CHAT_WORD_NUM);
    this.On(EGameEvent.FriendMessageRefresh, this._OnMessages);
    this.SetCloseFun(ui.btn_close, this, this._Leave);
    UIScene.EasySetInput(ui.txt_input, this, this._CountWords);
    UIScene.EasySetNormalClick(ui.btn_send, this, this._Send);
    UIScene.EasySetNormalClick(ui.btn_add_friend, this, this._AddFriend);
    UIScene.EasySetNormalClick(ui.btn_add_blacklist, this, this._AskToBlock);
    UIScene.EasySetNormalClick(ui.box_new, this, this._ReadNew);
  }

  /**
   * When the user returns from another screen, shows the messages that have come meanwhile, or
   * closes if he has blocked the club.
   */
  override OnOpen({ role }: CContactMsgBox): void {
    // Checked before anything else, so that for a blocked club no conversation is looked up and no
    // poll is started.
    if (g_game.mgr_friend.CheckInBlackList(role.id)) {
      this._Leave();
      return;
    }
    // Only the role of the given box is used. The conversation itself is looked up anew, so _box
    // is the one mgr_friend holds now.
    const box = g_game.mgr_friend.role_contact.GetConversationWith(role);
    // Must run before _box is replaced, as it compares the old club with the new one. A draft
    // survives a return to the same club but is never carried over to another. On the first
    // opening _box is undefined, the ids differ and the field is cleared.
    if (role.id !== this._box?.role.id) this.ui.txt_input.text = "";
    this._box = box;
    this.ui.btn_add_friend.visible = !g_game.mgr_friend.CheckIsFriend(box.role.id);
    this.ui.btn_send.visible = mayChat();
    this.ui.box_new.visible = !box.all_read;
    this._DrawConversation();
    // A fresh opening counts as reading. After a return, the notice set above stays until the user
    // taps it or sends a message.
    if (!this._open_from_stack) this._ReadNew();
    this._CountWords();
    this.StartCountdown(this._Poll, POLL_MS);
  }

  /** Does nothing, as the screen polls for messages itself. */
  override Renew(): void {}

  override OnReOpen(box: CContactMsgBox): void {
    this.OnOpen(box);
  }

  /**
   * Redrawing the list brings the ages of the messages up to date, even when the request brings
   * nothing new.
   */
  private _Poll(): void {
    this._list.Refresh();
    g_game.mgr_friend.SynMyFriendMessage();
  }

  private _OnMessages(): void {
    this.ui.box_new.visible = !this._box.all_read;
    if (this._box.msg_number !== this._list.length) this._DrawConversation();
  }

  private _DrawConversation(): void {
    CContactItemHelper.UpdateBaseInfo(this.ui.box_contact, this._box);
    this._list.Show(this._box.arr_msg);
  }

  private _ReadNew(): void {
    this._list.ScrollToEnd();
    this.ui.box_new.visible = false;
    if (this._box.all_read) return;
    // Set before saving, so that the saved data includes it. The check above spares a save when
    // nothing was unread.
    this._box.all_read = true;
    g_game.mgr_friend.SaveToLocal();
  }

  /** Shows the number of characters typed. Like the field's limit, counts most emoji as one. */
  private _CountWords(): void {
    const { text, maxChars } = this.ui.txt_input;
    // Spreading splits the text by code points, not by UTF-16 units. "hi" with one simple emoji
    // gives 3, where text.length would give 4.
    this.ui.lb_word_count.text = `${[...text].length}/${maxChars}`;
  }

  private _Send(): void {
    const { txt_input } = this.ui;
    // The league level is tested here as well because the button's visibility is set only on
    // opening. Text made up of spaces is not sent.
    if (!txt_input.text.trim() || !mayChat()) return;
    const message = new CMessage();
    message.sender.InitFromContact(g_game.mgr_friend.role_contact.self);
    message.receiver.InitFromContact(this._box.role);
    message.PackSendMessage(txt_input.text);
    // Scrolling to the end first makes the list follow its newest message, so the one being sent
    // comes into view once it is drawn.
    this._ReadNew();
    g_game.mgr_friend.SendChatMessage(message, () => {
      // The field is emptied only in the callback, so until then the text is not lost.
      txt_input.text = "";
      this._CountWords();
      txt_input.refocus();
    });
  }

  private _AddFriend(): void {
    g_game.mgr_friend.SendAddFriend(this._box.role.id, () => {
      this.ui.btn_add_friend.visible = false;
      announceNewFriend();
    });
  }

  private _AskToBlock(): void {
    const { mgr_friend } = g_game;
    // Taken now, so that the question, the request and the report all concern the same club.
    const { role } = this._box;
    // A refusal is the key of the text that explains it; an empty value means that the club may be
    // blocked.
    const refusal = mgr_friend.CheckAddBlackList(role.id);
    if (refusal) {
      Application.MessageBoxOk("", TR(refusal));
      return;
    }
    const report = () =>
      Application.MessageBoxOk(
        "",
        TR("friend_blacklist_tips3", literal(role.name)),
        undefined,
        () => this._Leave(),
      );
    confirmThen(TR("friend_blacklist_tips1"), () => mgr_friend.SendAddBlackList(role, report));
  }

  private _Leave(): void {
    // OnOpen keeps the text when the same club is opened again, so a deliberate exit has to drop
    // the draft here.
    this.ui.txt_input.text = "";
    g_game.message.Send(EGameEvent.FriendChatClose);
  }
}

function mayChat(): boolean {
  return g_game.mgr_role_info.leagueLevel >= GetParamVal(EParameter.ChatLeagueLevel);
}
