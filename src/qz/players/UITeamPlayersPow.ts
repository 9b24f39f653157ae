/*
 * Presents a single player with the same header and attribute scenes that the paged window uses.
 * Opening stores the player, and both scenes fetch him through the `TabSource` methods. Their
 * fixed answers hide the tab bar and keep the attribute tab current.
 */
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPlayerTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import type { TabSource } from "./PlayerPageScene";
import { UITeamPlayersPowScene } from "./UITeamPlayersPowScene";
import { UITeamPlayersScene } from "./UITeamPlayersScene";
import { UITeamPlayersTipScene } from "./UITeamPlayersTipScene";

/** The preview of a player from a gift bag or a login gift: his header and his attributes. */
export class UITeamPlayersPow extends UIController<[player: CPlayerData]> implements TabSource {
  readonly name = "UITeamPlayersPow";
  /**
   * Makes the header leave out the club, the salary and the jersey.
   */
  readonly is_player_form = false;
  private _player?: CPlayerData;

  Initialize(): void {
    const header = this.AddSceneEx("scene/basketballer_bg.scene", UITeamPlayersScene);
    header.SetDataSrc(this);
    this.AddSceneEx("scene/basketballer_tap01.scene", UITeamPlayersPowScene).SetDataSrc(this);
    header.SetTip(this.AddSceneEx("scene/basketballer_bg_tip.scene", UITeamPlayersTipScene));

    this.On(EGameEvent.TeamPlayersPowOpen, this.Open);
    this.On(EGameEvent.TeamPlayersPowClose, this.Close);
  }

  override OnOpenUI(player: CPlayerData): void {
    this._player = player;
  }

  GetPlayerDataByIndex(): CPlayerData | undefined {
    return this._player;
  }

  IsShowTab(): boolean {
    return false;
  }

  GetCurTabIndex(): EPlayerTab {
    return EPlayerTab.Attributes;
  }

  /**
   * Has nothing to do, as the attribute tab is the only one and the header doesn't report a
   * selection of the current tab.
   */
  SendTabIndexChange(): void {}

  SendClose(): void {
    g_game.message.Send(EGameEvent.TeamPlayersPowClose);
  }
}
