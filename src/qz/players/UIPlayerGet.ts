import { EStageOrder } from "../../game/EStageOrder";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { PlayerTip } from "../data/players/MgrPlayerTip";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";

/** Keeps the row of stars centred: ten begin at `x`, nine half a star further right, and so on. */
const STAR_ROW = { x: 184, stars: 10, halfStar: 16 };

/** Announces a new player, or one who has gained at least half a star in training. */
export class UIPlayerGet extends UIController<[tip: PlayerTip]> {
  readonly name = "UIPlayerGet";
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/market_getplayer.scene", UIPlayerGetScene);
    this.On(EGameEvent.PlayerGetOpen, this.Open);
    this.On(EGameEvent.PlayerGetClose, this.Close);
  }

  protected override Skip(): void {
    g_game.mgr_player_tip.CloseAll();
  }

  /** Doesn't redraw: the window may already show a later player than the one it was opened with. */
  override Renew(): void {}
}

class UIPlayerGetScene extends UIScene<Layout<"scene/market_getplayer">> {
  override OnInitialize(): void {
    // Lies above the guide's mask, as a player may be announced during a guide.
    this.ui.zOrder = EStageOrder.MessageBox - 1;
    this.SetCloseFun(this.ui.spt_bg, this, () => g_game.mgr_player_tip.ClosePlayerTip());
    this.On(EGameEvent.PlayerGetRefresh, this.OnOpen);
  }

  override OnOpen(tip: PlayerTip): void {
    const { ui } = this;
    drawFace(ui.box_head, tip.face);
    ui.rlb_title.text = TR(tip.is_get ? "transfer_get_player" : "training_morestar");
    ui.lb_continue.text = TR(tip.is_get ? "player_tip_lineup" : "player_tip_continue");
    ui.rlb_content.text = literal(tip.name);
    ui.lb_num.text = String(tip.number);
    // A player shown as a gift has no id yet, and his number isn't known.
    ui.box_num.visible = Number(tip.id) > 0;
    g_game.tools.DrawPlayerAdvantageByPos(tip.pos1, tip.pos2, ui.lb_pos1, ui.lb_pos2);
    const stars = g_game.tools.DrawPlayerStarByValue(tip.overall, tip.potential, ui.lst_star);
    ui.lst_star.x = STAR_ROW.x + STAR_ROW.halfStar * (STAR_ROW.stars - stars);
  }
}
