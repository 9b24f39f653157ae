/*
 * Lets the user look up one club by code and browse a list of recommended ones. Requests go to
 * mgr_friend; a search result comes back as the FriendSearchRefresh event, while recommendations
 * arrive in a callback. A countdown keeps the refresh button in step with next_refresh_time, which
 * mgr_friend holds, so the waiting time does not depend on this scene being open.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { NO_CLUB } from "../data/club/noClub";
import type { CContact } from "../data/friends/CContact";
import type { CContactMsgBox } from "../data/friends/CContactMsgBox";
import { EGameEvent } from "../QGameEvent";
import { CContactItemHelper, onCellButton } from "./CContactItemHelper";

const NO_SUCH_CLUB = 504;

/** Finds new friends, by invitation code or among the recommended clubs. */
export class UIFriendAdd extends UIController {
  readonly name = "UIFriendAdd";

  Initialize(): void {
    this.AddSceneEx("scene/friend_add.scene", UIFriendAddScene);
    this.On(EGameEvent.FriendAddOpen, this.Open);
    this.On(EGameEvent.FriendAddClose, this.Close);
  }
}

class UIFriendAddScene extends UIScene<Layout<"scene/friend_add">> {
  override OnInitialize(): void {
    const { ui } = this;
    this.ListUpdateCallback(ui.lst_recommand, (cell, _index, club: CContact) =>
      CContactItemHelper.UpdateRecommandFriendInfo(cell, club),
    );
    // Hidden until loaded: an empty list would say that there is nobody.
    ui.lst_recommand.visible = false;
    this.On(EGameEvent.FriendSearchRefresh, this._ShowResult);
    this.On(EGameEvent.FriendRecommandRender, () => ui.lst_recommand.refresh());
    ui.txt_input.on("focus", this, this._UpdateTips);
    ui.txt_input.on("blur", this, this._UpdateTips);
    this.SetCloseFun(ui.btn_close, this, () => g_game.message.Send(EGameEvent.FriendAddClose));
    UIScene.EasySetNormalClick(ui.btn_search, this, () => {
      ui.txt_input.isProposal = true;
      g_game.mgr_friend.SendSearchFriend(ui.txt_input.text);
    });
    UIScene.EasySetNormalClick(ui.btn_recommand_refresh, this, this._RecommendOthers);
  }

  override OnOpen(): void {
    // A return from another screen keeps the typed code, the result and the clubs. The list is
    // still refreshed below, because a club may have become a friend meanwhile.
    if (!this._open_from_stack) {
      this._ClearInput();
      this._SetHasResult(false);
      this._Recommend(false);
    }
    this.ui.lst_recommand.refresh();
    this.StartCountdown(this._UpdateRefreshButton);
  }

  private _ClearInput(): void {
    this.ui.txt_input.text = "";
    this._UpdateTips();
  }

  private _UpdateTips(): void {
    const { txt_input, lb_input_tips } = this.ui;
    // The hint shows only while the field is unfocused and blank. Spaces count as blank: leaving
    // the field with two spaces in it brings the hint back, and the next line removes the spaces
    // so that they do not lie beneath it.
    lb_input_tips.visible = !txt_input.hasFocus && !txt_input.text.trim();
    if (lb_input_tips.visible) txt_input.text = "";
  }

  private _SetHasResult(hasResult: boolean): void {
    this.ui.box_search.visible = hasResult;
    this.ui.lb_hint.visible = !hasResult;
  }

  private _ShowResult(result: CContactMsgBox): void {
    const { id } = result.role;
    // A search that finds nothing still delivers a result, marked by this id. Returning here
    // leaves the typed code in place for correction, and an earlier result stays on view.
    if (id === NO_CLUB) {
      Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(NO_SUCH_CLUB));
      return;
    }
    this._ClearInput();
    this._SetHasResult(true);
    CContactItemHelper.UpdateBaseInfo(this.ui.box_search, result);
    onCellButton(this.ui.btn_add, () => g_game.mgr_friend.SendAddFriend(id));
  }

  private _Recommend(force: boolean): void {
    // The list becomes visible only with the reply, even if that reply is empty.
    g_game.mgr_friend.SendGetRecommandFriend(force, (clubs) => {
      this.ui.lst_recommand.visible = true;
      this.ui.lst_recommand.array = clubs;
    });
  }

  private _RecommendOthers(): void {
    // Comes before the button is drawn, as the button's state is worked out from
    // next_refresh_time. In the other order it could stay enabled until the next tick.
    g_game.mgr_friend.UpdateNextFreshTime();
    this._UpdateRefreshButton();
    this._Recommend(true);
  }

  private _UpdateRefreshButton(): void {
    const button = this.ui.btn_recommand_refresh;
    // With a refresh due at 1000 and a server time of 988, the button is disabled and ends in
    // "(12)". From 1000 on the difference is zero or less, so it is enabled and shows no number.
    const secondsLeft = g_game.mgr_friend.next_refresh_time - g_game.GetServerTime();
    button.disabled = secondsLeft > 0;
    button.label = TR("friend_add_refresh") + (secondsLeft > 0 ? `(${secondsLeft})` : "");
  }
}
