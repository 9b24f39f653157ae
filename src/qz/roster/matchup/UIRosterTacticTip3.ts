/*
 * Draws the simulated matchup as two groups of cards, the user's defenders and the opponent's
 * attackers. The scene keeps no state of its own: each opening asks `mgr_simulate_def` for the
 * opponent and both lists, so the expected starters must be stored there before the open event is
 * sent. The select button closes this window and leaves the next step to the manager.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import { openPlayers } from "../../common/links";
import type { CPlayerData } from "../../data/players/CPlayerData";
import { EGameEvent } from "../../QGameEvent";
import { RefreshLogo } from "../../tools/logos";
import { drawPlayerCard } from "../playerCard";

enum EMatchupSide {
  Self = 1,
  Opp = 2,
}

/** Five defenders of the user's own club, each facing the attacker he would guard. */
export class UIRosterTacticTip3 extends UIController {
  readonly name = "UIRosterTacticTip3";

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_tips03.scene", UIRosterTacticTip3Scene);
    this.On(EGameEvent.TeamRosterTacticTip3Open, this.Open);
    this.On(EGameEvent.TeamRosterTacticTip3Close, this.Close);
  }
}

class UIRosterTacticTip3Scene extends UIScene<Layout<"scene/gameteam_tips03">> {
  override OnInitialize(): void {
    const close = () => g_game.message.Send(EGameEvent.TeamRosterTacticTip3Close);
    this.SetCloseFun(this.ui.btn_close, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_select, this, () => {
      close();
      g_game.mgr_simulate_def.OpenSelectDefTips();
    });
  }

  override OnOpen(): void {
    const { mgr_simulate_def: matchup, mgr_role_info: club } = g_game;
    RefreshLogo(club.logo, this.ui.spt_self_logo);
    RefreshLogo(matchup.GetOpponent().Logo, this.ui.spt_opp_logo);
    // Players are paired by index alone, so both lists must be in the same slot order.
    this._DrawSide(EMatchupSide.Self, club.role_id, matchup.GetSelfDefPlayer());
    this._DrawSide(EMatchupSide.Opp, matchup.GetOpponentId(), matchup.GetOppAtkPlayer());
  }

  private _DrawSide(side: EMatchupSide, clubId: string, players: CPlayerData[]): void {
    // One flag picks the group of boxes and also decides whether the stars show potential, which
    // the opponent's cards leave out.
    const isOwn = side === EMatchupSide.Self;
    for (const [slot, card] of numbered(this.ui, isOwn ? "box_self" : "box_opp").entries()) {
      const player = players.at(slot);
      // Set both ways, so a card hidden for a short list shows again later. With 3 players, the
      // cards from index 3 on are hidden.
      card.visible = player !== undefined;
      if (!player) continue;
      drawPlayerCard(card, player, { isOwn });
      UIScene.EasySetNormalClick(card, this, () => openPlayers(clubId, [player.playerId]));
    }
  }
}
