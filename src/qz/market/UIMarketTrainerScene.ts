/*
 * Lists the coaches on auction in their own tab of the market's window. It works like the players'
 * tab: the scene wires up rows and events, and the list helper picks, counts and polls the
 * entries. UIMarketMain fetches the coaches in the background and sends MarketRefreshTrainer when
 * they arrive, which redraws the list even if the tab is already open. Whether the market is open
 * is asked of the players' market, while everything about the lots comes from the coaches' own.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CMarketTrainer } from "../data/market/CMarketTrainer";
import { coachSchedule } from "../data/market/coachSchedule";
import {
  ETrainingTab,
  ETrainerMarketFilterType as Flag,
  EMarketBidListOpenType as Kind,
  ETrainerMarketSortType as Sort,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CMarketNormalHelper } from "./CMarketNormalHelper";
import { CMarketPlayerPosFilter } from "./filters";
import { LotsTabScene } from "./LotsTabScene";
import { CMarketTrainerPlayerHelper } from "./rows";

type Page = Layout<"scene/market_tap02">;

const TIP_PLACE = { x: 53, y: 666, min_w: 635, max_w: 635, leading: 8, valign: "middle" } as const;

/** The coaches on sale. */
export class UIMarketTrainerScene extends LotsTabScene<Page, CMarketTrainerListHelper> {
  override OnInitialize(): void {
    const rows = new CMarketTrainerPlayerHelper();
    this._page = new CMarketTrainerListHelper(this.ui);
    this.ListUpdateCallback(
      this.ui.lst_player,
      (cell: Cell<"scene/market_tap02", "lst_player">, _index, coach: CMarketTrainer) =>
        rows.UpdateCellFromData(cell, coach),
    );
    UIScene.EasySetNormalClick(this.ui.btn_tips, this, explainSchedule);
    this.On(EGameEvent.MarketRefreshTrainer, this.RefreshUI);
  }

  RefreshUI(): void {
    this._page?.Refresh();
  }
}

class CMarketTrainerListHelper extends CMarketNormalHelper<Page, CMarketTrainer> {
  /**
   * Coaches are filtered by this one choice alone. There is no filter by attribute as there is for
   * players.
   */
  readonly filter_helper = new CMarketPlayerPosFilter(this.ui, EGameEvent.MarketRefreshTrainer);

  constructor(ui: Page) {
    super(ui, EGameEvent.MarketRefreshTrainer);
    const heads = this.sort_helper;
    heads.AddSortHead(ui.box_title_time, Sort.TimeUp, "transfer_title_bid_deadline");
    heads.AddSortHead(ui.box_title_offer, Sort.PriceDown, "transfer_title_current_bid", true);
    heads.AddSortHead(ui.box_title_lv, Sort.TrainLevelUp, "trainer_train_level");
    heads.InitSelect(Sort.TimeUp);
    UIScene.EasySetNormalClick(ui.btn_my_bid, this, _OnListBtnClick, [Kind.MyBidTrainer]);
    UIScene.EasySetNormalClick(ui.btn_my_sign, this, _OnListBtnClick, [Kind.MyMarkTrainer]);
    // The club's own coaches have no bid list, so this button leads to the training window
    // instead. That is why _RefreshOtherBtn leaves it alone.
    UIScene.EasySetNormalClick(ui.btn_my_player, this, () =>
      g_game.message.Send(EGameEvent.TrainingOpen, ETrainingTab.Trainer),
    );
  }

  protected _ListEntries(): CMarketTrainer[] {
    // Auctions that have ended drop out at the next refresh, whatever the filter is set to.
    const mask = Flag.NotTimeOut | this.filter_helper.GetPosFilter();
    return g_game.mgr_trainer_market.ListSellPlayers(this.sort_helper.CurrentSort, mask);
  }

  protected _RefreshCountLabel(): void {
    const { lb_player_count, lb_no_player_tips } = this.ui;
    const isEmpty = this.arr_player.length === 0;
    if (!g_game.mgr_market.IsOpen()) {
      this._DrawClosed(isEmpty);
      return;
    }
    // Until the coaches have been fetched, an empty list proves nothing, so both the count and the
    // note stay hidden. Once they are known, an empty list gives a count of 0 and the note, with
    // the same text whether the filter hides them all or none is on sale.
    const { is_known } = g_game.mgr_trainer_market;
    lb_player_count.text = is_known ? TR("transfer_player_number", this.arr_player.length) : "";
    lb_no_player_tips.text = TR("trainer_empty");
    lb_no_player_tips.visible = is_known && isEmpty;
  }

  protected _RefreshOtherBtn(): void {
    // Adds the flag for running auctions, as the bid list does when it gathers its rows, so an
    // ended auction alone doesn't enable a button.
    const hasNone = (flag: Flag) =>
      g_game.mgr_trainer_market.ListByFlags(flag | Flag.NotTimeOut).length === 0;
    this.ui.btn_my_bid.disabled = hasNone(Flag.Bid);
    this.ui.btn_my_sign.disabled = hasNone(Flag.Marked);
  }

  protected _FastTimer(): void {
    const market = g_game.mgr_trainer_market;
    // Asks about the coaches without the tab's filter, so that those who are hidden now are up to
    // date when the filter changes.
    market.SendSynPlayerMarketInfo(market.ListSellPlayers(), false);
  }
}

function _OnListBtnClick(kind: Kind): void {
  g_game.message.Send(EGameEvent.MarketOpenTrainerBidList, kind);
}

function explainSchedule(): void {
  // Makes one line for each group of days that share a level. A group of level 3 takes its name
  // from the key "trainer_level3", and the joined lines then fill the single gap in the outer
  // text.
  const lines = coachSchedule(g_game.zdb.trainer_daily.rows).map(({ days, level }) =>
    TR("trainer_explain_day2", days, TR(`trainer_level${level}`)),
  );
  const text = TR("trainer_explain_day", lines.join("\n"));
  g_game.message.Send(EGameEvent.CommonTipsOpen, { text, ...TIP_PLACE });
}
