/*
 * Runs the window where members read and write posts and where those with permission edit the
 * announcement. `_Draw` shows what the union manager holds, and `_DrawEditing` only switches
 * between the reading and the editing widgets, so the two can run apart. A timer requests the
 * messages again and triggers `_Draw` through the refresh event. Posts and announcements are
 * checked before they are sent, and the window changes state only in the reply callbacks.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { literal } from "../../utils/literal";
import { checkAnnouncement, checkPost, postLimit } from "../data/unions/textChecks";
import { MessageList } from "../friends/MessageList";
import { EGameEvent } from "../QGameEvent";

const POLL_MS = 30_000;

/** The union's announcement, and what its members have posted. */
export class UIUnionMessageBoard extends UIController {
  readonly name = "UIUnionMessageBoard";

  Initialize(): void {
    this.AddSceneEx("scene/union_messageboard.scene", UIUnionMessageBoardScene);
    this.On(EGameEvent.UnionMessageBoardOpen, this.Open);
    this.On(EGameEvent.UnionMessageBoardClose, this.Close, true);
  }
}

class UIUnionMessageBoardScene extends UIScene<Layout<"scene/union_messageboard">> {
  private _list!: MessageList;
  private _is_editing = false;

  override OnInitialize(): void {
    const { ui } = this;
    this._list = new MessageList(ui.plst_chat);
    this.On(EGameEvent.UnionMessageBoardRefresh, this._Draw);
    this.SetCloseFun(ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.UnionMessageBoardClose),
    );
    UIScene.EasySetInput(ui.txt_input, this, this._CheckInput);
    UIScene.EasySetNormalClick(ui.btn_send, this, this._Send);
    UIScene.EasySetNormalClick(ui.btn_modify, this, this._SetEditing, [true]);
    UIScene.EasySetNormalClick(ui.btn_save, this, this._SaveAnnouncement);
  }

  override OnOpen(): void {
    this._Draw();
    // Comes before the return below, so that a window back from the stack shows the right widgets
    // for the editing state it kept.
    this._DrawEditing();
    if (this._open_from_stack) return;
    this._list.ScrollToEnd();
    // Only for a fresh opening, as it overwrites the announcement input and would discard an
    // unfinished edit.
    this._SetEditing(false);
    this._CheckInput();
  }

  /** Starts the timer here, as each redraw runs `OnOpen` and would put off the next request. */
  override OnLook(): void {
    g_game.timer.Loop(POLL_MS, this, this._Poll);
  }

  private _Poll(): void {
    const { net, mgr_union, message } = g_game;
    // Skips this round instead of queueing a request behind another. The next try comes 30 seconds
    // later.
    if (net.is_busy) return;
    const redraw = () => message.Send(EGameEvent.UnionMessageBoardRefresh);
    mgr_union.SendGetUnionMessageBoard(redraw, "noMask");
  }

  /** Doesn't touch the input for the announcement, as the user may be editing it. */
  private _Draw(): void {
    // Without a union the list is empty, so the board can still be drawn.
    this._list.Show(g_game.mgr_union.self_union?.GetUnionMessageList() ?? []);
    this.ui.rlb_announcement.text = literal(announcement());
  }

  private _CheckInput(): void {
    this._ShowInputState(checkPost(this.ui.txt_input.text));
  }

  /** Shows the fault, if any, in place of the character count. */
  private _ShowInputState(fault: string | undefined): void {
    const { lb_word_count, txt_input } = this.ui;
    const color = fault ? EColorType.AttributeReduceColor : EColorType.start_number_color;
    // A fault replaces the count. Otherwise 12 typed characters show as 12, a slash and the
    // current limit. The length is that of the untrimmed text, as `_Send` sends it.
    lb_word_count.text = fault ?? `${txt_input.text.length}/${postLimit()}`;
    lb_word_count.color = color.hexColorStr();
  }

  private _Send(): void {
    const { txt_input } = this.ui;
    // The text is trimmed only to find out whether it is blank. `checkPost` and the request both
    // get it as typed.
    const fault = txt_input.text.trim()
      ? checkPost(txt_input.text)
      : TR("union_message_board_tip_empty");
    this._ShowInputState(fault);
    if (fault) return;
    this._list.ScrollToEnd();
    // The input is emptied in the callback and not before, so the typed text stays in place until
    // the post has been answered.
    g_game.mgr_union.SendUnionMessage(txt_input.text, () => {
      txt_input.text = "";
      // Brings the count and its colour in line with the input that was just emptied.
      this._CheckInput();
      txt_input.refocus();
      // A click beside the board would otherwise close it, and lose the edited announcement.
      if (this._is_editing) txt_input.awaitsMessage = false;
    });
  }

  /**
   * Fills the input with the stored announcement whichever way the mode changes, so unsaved text
   * is dropped both on entering and on leaving. To redraw without losing text, call `_DrawEditing`
   * instead.
   */
  private _SetEditing(isEditing: boolean): void {
    this.ui.ip_announcement.text = announcement();
    this._is_editing = isEditing;
    this._DrawEditing();
  }

  private _DrawEditing(): void {
    const { ui, _is_editing: isEditing } = this;
    // Without a member record there is no permission, so the button for editing stays hidden.
    const mayEdit = g_game.mgr_union.self_union_member?.HasModifyAnnouncementPermission ?? false;
    ui.ip_announcement.visible = ui.btn_save.visible = isEditing;
    ui.rlb_announcement.visible = !isEditing;
    ui.btn_modify.visible = mayEdit && !isEditing;
  }

  private _SaveAnnouncement(): void {
    const { text } = this.ui.ip_announcement;
    const fault = checkAnnouncement(text);
    // A fault leaves the editor open with its text, so the user can correct it. An unchanged text
    // closes the editor without a request.
    if (fault) Application.MessageBoxOk("", fault);
    else if (text === announcement()) this._SetEditing(false);
    else {
      g_game.mgr_union.SendModifyUnionAnnouncement(text, () => {
        this._SetEditing(false);
        Application.MessageBoxOk("", TR("union_modify_success"));
      });
    }
  }
}

function announcement(): string {
  return g_game.mgr_union.self_union?.announcement ?? "";
}
