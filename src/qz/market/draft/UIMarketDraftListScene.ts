/*
 * Lists the draft prospects that are not locked, in the order chosen in the column heads, and lets
 * the user scout or lock them. Each refresh event rebuilds the rows from the draft data, while the
 * countdown rewrites only the two time labels. A click on a row leads to one of two requests: a
 * scouted prospect is locked at once, and an unscouted one goes through a price question and a
 * balance check first.
 */
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { confirmPrice } from "../../common/confirmThen";
import { ConverTimeStr, DNumberOfSecondsPerDay } from "../../common/durations";
import { INLINE_ICON } from "../../common/inlineImages";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import { ERechargeType, ETransferMarketSortType as Sort } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMarketSortHeadMgr } from "../CMarketSortHead";
import type { MarketTab } from "../MarketTab";
import {
  draftCountdownText,
  drawMeasures,
  drawScouted,
  openProspect,
  type ScoutedCell,
  type UnscoutedCell,
} from "./prospectRows";

/**
 * The values are template numbers of `pan_player` and must agree with the indices 0 and 1 in
 * `UnscoutedCell` and `ScoutedCell`.
 */
enum ETemplate {
  Unscouted,
  Scouted,
}

/** The prospects who are not yet on the club's target list. */
export class UIMarketDraftListScene
  extends UIScene<Layout<"scene/market_tap04">>
  implements MarketTab
{
  private readonly _heads = new CMarketSortHeadMgr(EGameEvent.MarketDraftRefresh, {
    forgets: true,
  });

  override OnInitialize(): void {
    const { ui, _heads: heads } = this;
    heads.AddSortHead(ui.box_title_age, Sort.AgeUp, "common_player_age");
    heads.AddSortHead(ui.box_title_height, Sort.HeightUp, "common_player_height");
    heads.AddSortHead(ui.box_title_bmi, Sort.BMIUp, "common_player_BMI");
    heads.AddSortHead(ui.box_title_star, Sort.PotentialDown, "common_player_quality", true);
    // None of the four heads above sorts by `Sort.Scouted`, so the starting order belongs to no
    // column.
    heads.InitSelect(Sort.Scouted);
    this.ListPanelUpdateCallback(ui.pan_player, this._DrawRow);
    UIScene.EasySetNormalClick(ui.btn_select_list, this, () =>
      g_game.message.Send(EGameEvent.MarketDraftLockListOpen),
    );
    this.On(EGameEvent.MarketDraftRefresh, this.RefreshUI);
    this.On(EGameEvent.MarketRefresh, this.RefreshUI);
  }

  override OnOpen(): void {
    this._heads.Refresh();
    this.RefreshUI();
    this.StartCountdown(this.RefreshTimeLabel);
  }

  RefreshUI(): void {
    const { pan_player, lb_content, btn_select_list, rlb_time } = this.ui;
    const { draft } = g_game.mgr_market;
    const prospects = draft.ListDraftPlayers(this._heads.CurrentSort);
    pan_player.Clear();
    // Locked prospects are skipped only here. The labels below test the full list, so locking the
    // last free prospect empties the panel but keeps `rlb_time` visible.
    for (const prospect of prospects.filter(({ lock }) => !lock)) {
      pan_player.addItem(prospect, prospect.scouted ? ETemplate.Scouted : ETemplate.Unscouted);
    }
    lb_content.visible = prospects.length === 0;
    rlb_time.visible = prospects.length > 0;
    btn_select_list.gray = draft.ListDraftLockedPlayers().length === 0;
    this.RefreshTimeLabel();
  }

  RefreshTimeLabel(): void {
    this.ui.lb_end_time.text = draftCountdownText();
    this.ui.rlb_time.text = `${INLINE_ICON.gold} ${goldScoutingText()}`;
  }

  private _DrawRow(cell: UnscoutedCell | ScoutedCell, _index: number, prospect: CMarketPlayerInfo) {
    // Only the scouted template has `btn_player`, which tells the two cell types apart.
    if ("btn_player" in cell) drawScouted(cell, prospect);
    else drawMeasures(cell, prospect);
    // Reads `scouted` at the click and not when the row is drawn, so the action follows the
    // prospect's state at that moment.
    UIScene.EasySetNormalClick(cell.btn_select, this, () => {
      if (prospect.scouted) g_game.mgr_market.draft.SendLockDraftRookie(prospect);
      else offerScouting(prospect);
    });
  }
}

/** Tells when a scouting can be paid for in gold: now, or a day after `LastScoutTime`. */
function goldScoutingText(): string {
  const { costCurrencyType } = g_game.tools.GetNextScoutCost();
  if (costCurrencyType === ERechargeType.Gold) return TR("Draft_goldscout_yes");
  const lastScouted = g_game.mgr_market.draft.GetRookieInfo()?.LastScoutTime ?? 0;
  // Counts in seconds. If the last scouting was an hour ago, 86,400 - 3,600 leaves 82,800, or 23
  // hours.
  const wait = lastScouted + DNumberOfSecondsPerDay - g_game.GetServerTime();
  return TR("Draft_goldscout_wait", ConverTimeStr(wait));
}

function offerScouting(prospect: CMarketPlayerInfo): void {
  // The fee is a function because the currency can change while the question is open, for instance
  // when the day's wait for gold ends. The question and the payment each read it anew.
  const fee = () => {
    const { costCurrencyType, costCurrencyNum: cost } = g_game.tools.GetNextScoutCost();
    return { isInGold: costCurrencyType === ERechargeType.Gold, cost };
  };
  const question = () => {
    const { isInGold, cost } = fee();
    const key = isInGold ? "Draft_confirmation_gold" : "Draft_confirmation_diamond";
    return TR(key, g_game.tools.FormatNumber(cost));
  };
  confirmPrice(question, () => {
    const { isInGold, cost } = fee();
    const canPay = isInGold
      ? g_game.CheckRechargeGold(cost, TR("Gold_Notenough_title"), true)
      : g_game.CheckRechargeDiamond(cost, TR("Diamond_Notenough_title"), true);
    // The report opens from the callback of the request, not directly after sending it.
    if (canPay)
      g_game.mgr_market.draft.SendScoutDraftPlayer(prospect, () => openProspect(prospect));
  });
}
