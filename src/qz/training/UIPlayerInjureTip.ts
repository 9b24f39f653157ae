/*
 * Shows a small tip beside a training seat, in one of two kinds: for an injured player, or for one
 * who lacks training time. The controller opens and closes it on events, and the scene fills it in
 * OnOpen and places it in OnOpened. The kind is fixed by isInjured when the tip opens and decides
 * the visible texts, the button's label and what a tap on it does. Closing goes through an event
 * as well, so the helper functions need no reference to the controller.
 */
import { clamp, type Point } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { confirmThen } from "../common/confirmThen";
import { TipDismissal } from "../common/TipDismissal";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EGameEvent } from "../QGameEvent";
import { injuredDays, injuryState } from "../tools/playerStates";

/**
 * The least distance between the tip and the edges of the scene.
 */
const EDGE = 16;

/**
 * Explains why a player in a training seat gathers no training time or has too little. Offers to
 * speed up his recovery, or to buy the missing minutes.
 */
export class UIPlayerInjureTip extends UIController<
  [at: Point, playerId: string, isInjured: boolean]
> {
  readonly name = "UIPlayerInjureTip";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_injure_tip.scene", UIPlayerInjureTipScene).isShowEffect =
      false;
    this.On(EGameEvent.PlayerInjureTipOpen, this.Open);
    this.On(EGameEvent.PlayerInjureTipClose, this.Close);
  }
}

class UIPlayerInjureTipScene extends UIScene<Layout<"scene/basketballer_injure_tip">> {
  /**
   * Created once with the scene and started again for each player shown.
   */
  private _dismissal?: TipDismissal;

  override OnInitialize(): void {
    this._dismissal = new TipDismissal(this.ui, close);
  }

  override OnOpen(_at: Point, playerId: string, isInjured: boolean): void {
    this._dismissal?.Begin(playerId);
    const { spt_state, rlb_desc, lb_desc2, btn_recover } = this.ui;
    const player = g_game.mgr_roster.FindPlayerData(playerId);
    // The id may no longer belong to a player on the roster; then there is nothing to draw.
    if (!player) {
      close();
      return;
    }
    // The two kinds use different texts in the same tip, so exactly one kind is visible.
    spt_state.visible = rlb_desc.visible = isInjured;
    lb_desc2.visible = !isInjured;
    if (isInjured) this._DrawInjury(player);
    this.On(EGameEvent.DataRefreshed, () => {
      // The tip doesn't change its kind while open. Once the player has recovered, or has been
      // injured since, its text and button no longer apply, so it closes. Otherwise the days are
      // brought up to date.
      if (player.IsInjure() !== isInjured) close();
      else if (isInjured) this._DrawInjury(player);
    });
    btn_recover.label = TR(
      isInjured ? "Game_Shape_injury_accelerate" : "training_cycle_recoverbutton",
    );
    UIScene.EasySetNormalClick(btn_recover, this, () => {
      // Recovery has its own window, which is asked to open by event; missing time is bought after
      // a question.
      if (isInjured) g_game.message.Send(EGameEvent.PlayerInjureRecoverOpen, playerId);
      else offerFullTime(playerId);
    });
  }

  /** Places the tip only now, as the scene's position on the stage isn't known before. */
  override OnOpened(at: Point): void {
    const { ui } = this;
    const tip = ui.box_state_tip;
    // The point arrives in stage coordinates, while the tip is placed within the scene.
    const { x, y } = ui.globalToLocal(at);
    // Follows the tapped icon but stays inside: in a scene 700 wide, a tip 300 wide gets an x from
    // 16 to 384.
    tip.pos(
      clamp(x, EDGE, ui.width - tip.width - EDGE),
      clamp(y, EDGE, ui.height - tip.height - EDGE),
    );
  }

  /** Shows the tip for another seat, whose icon was tapped while the tip was open. */
  override OnReOpen(at: Point, playerId: string, isInjured: boolean): void {
    // Both steps are needed: the first fills in the new player, and the second moves the tip to
    // his seat.
    this.OnOpen(at, playerId, isInjured);
    this.OnOpened(at);
  }

  private _DrawInjury(player: CPlayerData): void {
    const days = injuredDays(player);
    // The text gets a span of days, such as 2 and 3 when injuredDays gives 2.
    const injury = TR("Game_Shape_injury", TR(`Injury_name${player.playerInjure}`), days, days + 1);
    this.ui.spt_state.skin = injuryState(player)?.icon ?? "";
    this.ui.rlb_desc.text = `${injury}\n${TR("training_cycle_injurytip")}[-]`;
  }
}

/**
 * Names the price before anything is bought. On consent the purchase is sent and the tip closes at
 * once, without waiting for an answer.
 */
function offerFullTime(playerId: string): void {
  const price = g_game.GetParamVal(EParameter.InjuredTrainingFigure);
  const question = TR("training_cycle_recovercontent", price);
  confirmThen(question, () => {
    g_game.mgr_training.SendBuyTrainingTime(playerId);
    close();
  });
}

function close(): void {
  g_game.message.Send(EGameEvent.PlayerInjureTipClose);
}
