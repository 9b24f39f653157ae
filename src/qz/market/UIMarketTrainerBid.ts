/*
 * Shows one coach's auction and lets the club bid on him. A request to open carries only an id, so
 * the controller fetches the coach first and opens the window only if he is still on sale. The
 * scene draws his fixed details, while its helper draws the bids, polls the server and sends
 * offers. The helper's timer runs from OnOpen to OnClose. When a poll finds that the sale is over,
 * the helper closes the window.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { trainerTypeName } from "../data/market/CMarketTrainer";
import { coachContractLeft } from "../data/market/transferMail";
import type { CTrainer } from "../data/training/CTrainer";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";
import { drawFlag } from "../tools/flags";
import { coachEffect, openCareer } from "../training/UITrainingTrainerTipScene";
import { CMarketBaseBidHelper } from "./CMarketBaseBidHelper";

type Window = Layout<"scene/market_tap02_trainer">;

const EXPLANATION_PLACE = { x: 411, y: 339, min_w: 256, max_w: 256, leading: 2 };

/** One coach's auction. It opens once his data has been fetched. */
export class UIMarketTrainerBid extends UIController<[coach: CTrainer]> {
  readonly name = "UIMarketTrainerBid";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap02_trainer.scene", UIMarketTrainerBidScene);
    this.On(EGameEvent.TrainerMarketBidOpen, this._OnOpenAsked, true);
    this.On(EGameEvent.TrainerMarketBidClose, this.Close);
  }

  private _OnOpenAsked(id: string): void {
    // The coach may be missing from the reply or already sold. Both cases lead to the message
    // instead of an empty window.
    g_game.mgr_trainer.SendGetMarketTrainer(id, (coach) => {
      if (coach?.sell_info?.in_sell) this.Open(coach);
      else Application.MessageBoxOk("", TR("news_league_transfer_trainer_tip"));
    });
  }
}

class UIMarketTrainerBidScene extends UIScene<Window> {
  private _bid_helper?: CMarketTrainerBidHelper;

  override OnInitialize(): void {
    const panel = new CMarketTrainerBidHelper(this.ui);
    this._bid_helper = panel;
    this.SetCloseFun(this.ui.btn_close, this, close);
    this.ui.btn_help.visible = g_game.IsEnableHelpshift;
    this.On(EGameEvent.TrainerMarketBidRefresh, () => panel.RefreshBidInfo());
  }

  override OnOpen(coach: CTrainer): void {
    // Clears before the new coach is shown. On a return from the stack, the helper keeps what it
    // held for him.
    if (!this._open_from_stack) this._bid_helper?.Clear();
    this._DrawCoach(coach);
    this._bid_helper?.Show(coach);
    this._bid_helper?.StartTimer();
    // Bound at each opening, because the handler must hold the coach now shown. It fetches him
    // again before opening his career.
    UIScene.EasySetNormalClick(this.ui.btn_career, this, () =>
      g_game.mgr_trainer.SendGetMarketTrainer(coach.playerId, openCareer),
    );
  }

  override OnClose(): void {
    this._bid_helper?.StopTimer();
  }

  private _DrawCoach(coach: CTrainer): void {
    const { ui } = this;
    ui.lb_name.text = coach.playerName;
    drawFlag(coach.playerNational, ui.spt_nation, ui.lb_name);
    drawFace(ui.box_head, coach.playerFace);
    ui.lb_type.text = TR("trainer_type_colon") + trainerTypeName(coach.GetTrainerType());
    ui.lb_level.text = TR("trainer_level_tip") + TR(`trainer_level${coach.GetTrainerLevel()}`);
    ui.lb_effect.text = coachEffect(coach);
  }
}

class CMarketTrainerBidHelper extends CMarketBaseBidHelper<CTrainer> {
  /**
   * These three fields are set only after the base constructor has returned, so that constructor
   * must not read them.
   */
  protected readonly mgr_market = g_game.mgr_trainer_market;
  protected readonly _refresh_evt = EGameEvent.TrainerMarketBidRefresh;
  protected readonly _close_evt = EGameEvent.TrainerMarketBidClose;

  constructor(private readonly _ui: Window) {
    super(_ui);
  }

  protected override _RefreshFinishTime(coach: CTrainer): void {
    super._RefreshFinishTime(coach);
    // The time left on the contract takes no coach as argument: at a given moment it is the same
    // for all of them.
    this._ui.lb_remain_time.text = TR("trainer_contract") + coachContractLeft();
  }

  protected _CheckPlayerTips(coach: CTrainer, action: () => void): boolean {
    return this.mgr_market.CheckBidTrainer(coach, action);
  }

  protected _SendBid(coach: CTrainer, amount: number): void {
    this.mgr_market.SendPlayerBid(coach.playerId, amount, () => this._OnBidAnswered());
  }

  /**
   * Each poll must end in `answered` or in leaving. A reply that finds the coach still on sale
   * ends the poll, and one that finds him gone closes the window. A refusal depends on the clock:
   * with 12 seconds left it only ends the poll, with 0 it closes the window.
   */
  protected _CheckBidFinishTime(coach: CTrainer, secondsLeft: number): void {
    this._Poll(secondsLeft, (answered) => {
      // Names the coach who was polled, since the reply can come after the window has moved on to
      // another.
      const leave = () => this._CloseOn(coach);
      const onReply = () => {
        // Reads the coach passed in, not the reply, so it relies on the request having updated
        // this same object.
        if (coach.IsInSell()) {
          answered();
          return;
        }
        g_game.net.ReqHeartJump();
        leave();
      };
      const onRefused = secondsLeft > 0 ? answered : leave;
      g_game.mgr_trainer.SendGetSingleSellInfo(coach.playerId, onReply, onRefused, "noMask");
    });
  }

  protected _OnBidReportBtnClick(): void {
    g_game.message.Send(EGameEvent.CommonTipsOpen, {
      text: TR("trainer_explain"),
      ...EXPLANATION_PLACE,
    });
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.TrainerMarketBidClose);
}
