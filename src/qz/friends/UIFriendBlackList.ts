/*
 * Lists the blocked clubs, each with a button that unblocks it after a question. The data stays in
 * mgr_friend: the scene reads it on opening and again after a successful removal, and keeps no
 * copy in a field of its own.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import { EGameEvent } from "../QGameEvent";
import { CContactItemHelper, countText } from "./CContactItemHelper";

/** The blocked clubs. */
export class UIFriendBlackList extends UIController {
  readonly name = "UIFriendBlackList";

  Initialize(): void {
    this.AddSceneEx("scene/friend_blacklist.scene", UIFriendBlackListScene);
    this.On(EGameEvent.FriendBlackListOpen, this.Open);
    this.On(EGameEvent.FriendBlackListClose, this.Close);
  }
}

class UIFriendBlackListScene extends UIScene<Layout<"scene/friend_blacklist">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_player, (cell, _index, box: CContactMsgBox) =>
      CContactItemHelper.UpdateCellFromData(cell, box, () => this._AskToUnblock(box)),
    );
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.FriendBlackListClose),
    );
  }

  override OnOpen(): void {
    this._Draw();
  }

  /**
   * Reads the counter and the rows from the same list in one go, so that they agree.
   */
  private _Draw(): void {
    const { black_list } = g_game.mgr_friend.role_contact;
    this.ui.lb_num.text = countText(black_list);
    this.ui.lst_player.array = black_list.arr_contact;
  }

  private _AskToUnblock({ role }: CContactMsgBox): void {
    // The row may be older than the data. If the club is no longer blocked, a message is shown and
    // no request is sent.
    if (!g_game.mgr_friend.CheckInBlackList(role.id)) {
      Application.MessageBoxOk("", TR("error_code_8401"));
      return;
    }
    const question = TR("friend_blacklist_tips2", literal(role.name));
    confirmThen(question, () =>
      g_game.mgr_friend.SendOutBlackList(role.id, () => {
        Application.MessageBoxOk("", TR("friend_blacklist_tips4"));
        this._Draw();
      }),
    );
  }
}
