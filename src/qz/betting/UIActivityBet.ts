/*
 * Runs the day's betting screen, from the check whether it may open to the sending of the bet. A
 * tap in a match cell sets the match's `select` and sends an event, on which `_OnPick` notes the
 * match in the slip; the stake dialog later sends its units, and `_Stake` sends them on with the
 * slip's picks. Scene and slip work on the same `bet_data`, so the page is redrawn whenever the
 * manager reports a refresh. `_may_stake` decides both whether the stake button works and whether
 * a bet is sent.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { isGuessingDay } from "../data/betting/BetCalendar";
import { BetSlip } from "../data/betting/BetSlip";
import type { CBetMatch } from "../data/betting/betRecords";
import { EBetDayType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { type BetMatchCell, CBetMatchCellHelper } from "./CBetMatchCellHelper";

const RULES_TIP = { x: 62, y: 652, min_w: 600, max_w: 600 };

/** The matches to bet on, the club's picks and its stake. */
export class UIActivityBet extends UIController {
  readonly name = "UIActivityBet";

  Initialize(): void {
    this.AddSceneEx("scene/activity_bet.scene", UIActivityBetScene);
    this.On(EGameEvent.ActivityBetOpen, this._TryOpen, true);
    this.On(EGameEvent.ActivityBetClose, this.Close);
  }

  private _TryOpen(): void {
    const obstacle = whyShut();
    if (obstacle) Application.MessageBoxOk("", obstacle);
    else this.Open();
  }
}

/**
 * Gives the text to show instead of the page, or undefined if the page may open. The login
 * activity is checked first, so its text wins when both obstacles apply. The day of the season
 * must then lie between 1 and the end day, both included.
 */
function whyShut(): string | undefined {
  const { mgr_activity, tools } = g_game;
  if (mgr_activity.GetSevenDayLogin().HasDaysToCome()) return TR("activity_gaming_tip1");
  const day = tools.GetDayOfSeason();
  return day > 0 && day <= tools.GetEndDayOfSeason() ? undefined : TR("activity_gaming_tip2");
}

class UIActivityBetScene extends UIScene<Layout<"scene/activity_bet">> {
  private readonly _data = g_game.mgr_activity_bet.bet_data;
  private readonly _slip = new BetSlip(this._data);
  private readonly _cell_helper = new CBetMatchCellHelper();
  /**
   * Whether time was already up at the last tick, so that `_Tick` acts on the change and not on
   * every tick after it.
   */
  private _has_run_out = false;

  override OnInitialize(): void {
    const { ui } = this;
    const { message } = g_game;
    this.ListPanelUpdateCallback(ui.plst_match, (cell: BetMatchCell, _index, match: CBetMatch) =>
      this._cell_helper.UpdateFromBetMatch(cell, match, this._slip.may_pick),
    );
    this.SetCloseFun(ui.btn_close, this, this._Leave);
    bindHelpButton(ui.btn_help, EFAQSection.GUESSING);
    UIScene.EasySetNormalClick(ui.btn_bid, this, () =>
      message.Send(EGameEvent.ActivityBetChipInOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_bid_rank, this, () =>
      message.Send(EGameEvent.ActivityBetRankOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_bid_tips, this, () =>
      message.Send(EGameEvent.CommonTipsOpen, { text: TR("gaming_tip31"), ...RULES_TIP }),
    );
    this.On(EGameEvent.ActivityBetRefresh, this._OnRefreshed);
    this.On(EGameEvent.ActivityBetCrossDay, this.OnCrossDay);
    this.On(EGameEvent.ActivityBetRefreshBidMatch, this._OnPick);
    this.On(EGameEvent.ActivityBetChipIn, this._Stake);
  }

  override OnOpen(): void {
    this.RefreshUI();
    // Leaves the line empty until `_OnRefreshed` starts the countdown. On a return from the stack
    // the text stays.
    if (!this._open_from_stack) this.ui.lb_next.text = "";
  }

  /** The page may also come back by itself, at the end of a live match. */
  override OnLook(): void {
    g_game.mgr_activity_bet.SendUpdateBetData(
      undefined,
      this._open_from_stack ? "noMask" : undefined,
    );
  }

  RefreshUI(): void {
    const { ui, _data: data } = this;
    // At most one of the two boxes shows. On a betting day with today's data it is the matches if
    // there are some, or else the closing box; with another day's data both stay hidden.
    const isResting = data.today === EBetDayType.Rest || data.today === EBetDayType.Settlement;
    const hasMatches = !isResting && data.is_todays && data.arr_bet_match.length > 0;
    ui.box_bid.visible = hasMatches;
    // Not loaded must not look like nothing to bet on.
    ui.box_bid_end.visible = isResting || (data.is_todays && !hasMatches);
    if (hasMatches) this._DrawMatches();
    ui.btn_bid_rank.disabled = !data.has_rank;
    ui.lb_get_gold.text = g_game.tools.FormatNumber(data.bet_bonus);
    ui.lb_rate.text = `${data.my_right_rate.toFixed(1)}%`;
  }

  OnCrossDay(): void {
    const { today } = this._data;
    // Guessing and settlement days get one text and live days another, and all of them close the
    // page. On other kinds of day the page stays open as it is.
    const isSettled = isGuessingDay(today) || today === EBetDayType.Settlement;
    if (!isSettled && today !== EBetDayType.Live) return;
    Application.MessageBoxOk("", TR(isSettled ? "gaming_tip37" : "gaming_tip33"));
    this._Leave();
  }

  private _OnRefreshed(): void {
    this.StartCountdown(this._Tick);
    this.RefreshUI();
    // Closes a stake dialog that has stayed open beneath another screen since an earlier day.
    if (!this._may_stake) g_game.message.Send(EGameEvent.ActivityBetChipInClose);
  }

  private get _may_stake(): boolean {
    // The slip may be complete and still belong to an earlier day's data, so the day is checked as
    // well.
    return this._data.is_todays && this._slip.is_complete && this._data.show_bid_btn;
  }

  private _DrawMatches(): void {
    const { ui, _data: data } = this;
    const isLeague = data.bet_match_type === EBetDayType.LeagueGuessing;
    ui.lb_head.text = TR(isLeague ? "gaming_tip2" : "gaming_tip3");
    ui.img_head.skin = isLeague ? "ui/basic/bg_title_b.png" : "ui/basic/bg_title_g.png";
    ui.lb_gold.text = g_game.tools.FormatNumber(data.total_money);
    // Applied before the cells and the stake area are drawn, since the cells read `select` and
    // `may_pick`, and the button depends on `is_complete`.
    this._slip.Apply();
    // `addItem` appends, so without this a second draw would list the matches twice.
    ui.plst_match.Clear();
    for (const match of data.arr_bet_match) ui.plst_match.addItem(match);
    this._DrawStake();
  }

  private _DrawStake(): void {
    const { ui, _data: data } = this;
    ui.lb_no_bid_tips.visible = !data.cur_is_bet;
    ui.box_bided.visible = data.cur_is_bet;
    ui.lb_bid_gold.text = g_game.tools.FormatNumber(data.self_bet_money);
    ui.btn_bid.label = TR(data.cur_is_bet ? "gaming_tip7" : "gaming_tip6");
    ui.btn_bid.disabled = !this._may_stake;
  }

  private _Tick(): void {
    const [text, seconds] = this._data.GetShowTextAndRemaining();
    const hasRunOut = seconds <= 0;
    this.ui.lb_next.text = hasRunOut ? text : text + g_game.tools.ConverIntervalDesc(seconds);
    // With 2, 1, 0 and 0 seconds left on successive ticks, only the third closes the dialog and
    // redraws. A new countdown above 0 resets the flag, so the next end is noticed too.
    if (hasRunOut && !this._has_run_out) {
      g_game.message.Send(EGameEvent.ActivityBetChipInClose);
      this.RefreshUI();
    }
    this._has_run_out = hasRunOut;
  }

  private _OnPick(match: CBetMatch): void {
    this._slip.Note(match);
    // The cell has already redrawn its own boxes, so only the stake area is left: this pick may
    // have completed the slip and so enable the button.
    this._DrawStake();
  }

  /** Sends the bet, unless betting has closed while the user was choosing the stake. */
  private _Stake(units: number): void {
    if (!this._may_stake) {
      Application.MessageBoxOk("", TR("gaming_tip33"));
      return;
    }
    // `units` is what the dialog adds to the stake already held, not the whole stake. The dialog
    // is closed in the callback and so stays open until then.
    g_game.mgr_activity_bet.SendBid(this._slip.picks, units, () => {
      g_game.message.Send(EGameEvent.ActivityBetChipInClose);
      this.RefreshUI();
    });
  }

  private _Leave(): void {
    this.ui.plst_match.Clear();
    this._cell_helper.Clear();
    // The dialog is a screen of its own and would otherwise stay open after the page beneath it
    // has gone.
    g_game.message.Send(EGameEvent.ActivityBetChipInClose);
    g_game.message.Send(EGameEvent.ActivityBetClose);
  }
}
