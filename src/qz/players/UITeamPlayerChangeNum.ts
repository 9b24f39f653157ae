import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EGameEvent } from "../QGameEvent";
import { drawMembersButton } from "../tools/membersButton";
import { bindKeypad } from "./keypad";

const HIGHEST_NUMBER = 99;

/** The keypad with which a paying member gives a player another jersey number. */
export class UITeamPlayerChangeNum extends UIController<[player: CPlayerData]> {
  readonly name = "UITeamPlayerChangeNum";

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tap04_change_number.scene", UITeamPlayerChangeNumScene);
    this.On(EGameEvent.TeamPlayerChangeNumOpen, this.Open);
    this.On(EGameEvent.TeamPlayerChangeNumClose, this.Close);
  }
}

class UITeamPlayerChangeNumScene extends UIScene<Layout<"scene/basketballer_tap04_change_number">> {
  /** The number typed so far. Until a key is pressed, the player's present number is shown. */
  private _typed?: number;

  override OnInitialize(): void {
    const { ui } = this;
    this.SetCloseFun(ui.btn_close, this, close);
    bindKeypad(ui, (edit) => {
      this._typed = Math.min(edit(this._typed ?? 0), HIGHEST_NUMBER);
      ui.rlb_num.text = String(this._typed);
    });
  }

  override OnOpen(listed: CPlayerData): void {
    const { rlb_num, btn_ok } = this.ui;
    // Uses the roster's record, as `listed` may still have the number from before an earlier
    // change.
    const player = g_game.mgr_roster.FindPlayerData(listed.playerId) ?? listed;
    if (!this._open_from_stack) this._typed = undefined;
    rlb_num.text = String(this._typed ?? player.playerNumber);

    drawMembersButton(btn_ok);
    UIScene.EasySetNormalClick(btn_ok, this, this._OnConfirm, [player]);
  }

  private _OnConfirm(player: CPlayerData): void {
    const { mgr_supporter } = g_game;
    const number = this._typed ?? player.playerNumber;
    if (!mgr_supporter.IsSupporter()) Application.MessageBoxOk("", TR("Supporter_not_buy"));
    else if (number === player.playerNumber) close();
    else if (mgr_supporter.IsSameNumber(number))
      Application.MessageBoxOk("", TR("error_code_9003"));
    else mgr_supporter.SendChangeNumber(number, player.playerId, close);
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.TeamPlayerChangeNumClose);
}
