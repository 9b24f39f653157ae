/*
 * Each class here adapts one activity to the hub's banner: it names the table row, the texts, the
 * badge and the event that opens its screen. The two gift bags share a base class that reads
 * everything from a purchase bag. The hub gets the instances from `createActivityCells`, asks them
 * whether and where to stand, and then has them fill their banners repeatedly, so the texts are
 * worked out anew at each redraw.
 */
import { g_game, TR } from "../../game/globals";
import type { CPurchaseGiftBag } from "../data/shop/CPurchaseGiftBag";
import {
  PromptActivityBet,
  PromptActivityGrowthFund,
  PromptActivityNoviceGift,
  PromptActivitySeasonGift,
  PromptActivitySevenDayLogin,
} from "../prompt/activityPrompts";
import { EGameEvent } from "../QGameEvent";
import { drawDiscount, drawGiftPlayer, priceOf, timeLeftOf } from "./bagViews";
import {
  type Banner,
  type BannerTexts,
  CActivityCell,
  EActivityRow,
  EBanner,
} from "./CActivityCell";

/**
 * The common part of the activities that sell a bag. A subclass supplies the bag and the item's
 * name; visibility, price, countdown, discount and player come from the bag.
 */
abstract class CActivityPurchaseCell extends CActivityCell<Banner<EBanner.GiftBag>> {
  readonly template = EBanner.GiftBag;
  protected abstract readonly _bag: CPurchaseGiftBag;

  protected abstract _GetItemName(): string;

  override IsShow(): boolean {
    // Asked when the hub opens. `IsBought` is asked separately, on a refresh, to take a banner out
    // of a list already shown.
    return this._bag.IsLegalActivity();
  }

  override IsBought(): boolean {
    return !this._bag.available;
  }

  protected _RefreshMainData(): BannerTexts {
    // Either text may be empty: the price when the bag has no product, the time when it doesn't
    // count down.
    return { price: priceOf(this._bag), time: timeLeftOf(this._bag, TR("semester_package_time")) };
  }

  protected override _RefreshExtUi(cell: Banner<EBanner.GiftBag>): void {
    cell.lb_name.text = this._GetItemName();
    drawDiscount(cell, this._bag.discount);
    drawGiftPlayer(this._bag.player, cell.box_head, cell.lst_star);
  }
}

class CActivityNoviceGiftCell extends CActivityPurchaseCell {
  readonly name = "novice_gift";
  protected readonly _title_key = "recharge_diamond_first_recharge";
  protected override readonly _badge_class = PromptActivityNoviceGift;
  protected readonly _bag = g_game.mgr_new_team_gift_bag.new_team_gift_bag;

  protected _GetActivityId(): EActivityRow {
    // The row depends on the bag's state, and with it the ShowID and Tips used for sorting. It is
    // looked up at each call, so a bag that starts counting down changes its row without a new
    // cell.
    return this._bag.NeedCountDown()
      ? EActivityRow.NoviceGiftCountingDown
      : EActivityRow.NoviceGift;
  }

  protected _GetItemName(): string {
    return this._bag.GetName();
  }

  protected _OnClick(): void {
    g_game.message.Send(EGameEvent.ActivityNoviceGiftOpen);
  }
}

class CActivitySeasonGiftCell extends CActivityPurchaseCell {
  readonly name = "season_gift";
  protected readonly _title_key = "semester_package_title";
  protected override readonly _badge_class = PromptActivitySeasonGift;
  protected readonly _bag = g_game.mgr_season_early_gift_bag.season_early_gift_bag;

  protected _GetActivityId(): EActivityRow {
    return EActivityRow.SeasonGift;
  }

  protected _GetItemName(): string {
    // An empty key is returned as it is, without a translation.
    return this._bag.item_title_key && TR(this._bag.item_title_key);
  }

  protected _OnClick(): void {
    const open = () => g_game.message.Send(EGameEvent.ActivitySeasonGiftOpen);
    // The open event is handed over as a callback and not sent directly, so it is up to the guide
    // manager's call when the screen opens.
    g_game.mgr_guide.InitCurSeasonGiftZDBId(open);
  }
}

class CActivityGrowthFundCell extends CActivityCell<Banner<EBanner.GrowthFund>> {
  readonly name = "growth_fund";
  readonly template = EBanner.GrowthFund;
  protected readonly _title_key = "Activity_growth_funds_title";
  protected override readonly _badge_class = PromptActivityGrowthFund;

  protected _GetActivityId(): EActivityRow {
    return EActivityRow.GrowthFund;
  }

  protected _RefreshMainData(): BannerTexts {
    // The fund has no countdown. It also keeps the inherited `IsShow`, so its banner is listed
    // each time the hub opens.
    return { price: TR("Activity_growth_funds_banner2"), time: "" };
  }

  protected _OnClick(): void {
    g_game.message.Send(EGameEvent.ActivityGrowthFundOpen);
  }
}

/**
 * Has no badge class, so its "NEW" tag stays hidden and `IsCompare` is false: this banner is
 * ordered by its ShowID alone.
 */
class CActivitySupporterCell extends CActivityCell<Banner<EBanner.Supporter>> {
  readonly name = "supporter";
  readonly template = EBanner.Supporter;
  protected readonly _title_key = "Activity_supporter";

  protected _GetActivityId(): EActivityRow {
    return EActivityRow.Supporter;
  }

  protected _RefreshMainData(): BannerTexts {
    const { mgr_supporter: membership, tools } = g_game;
    const left = tools.ConverIntervalDesc(membership.GetEndTime() - g_game.GetServerTime());
    // The time left is shown only to a current supporter; for others the computed value is
    // dropped.
    return {
      price: TR("Activity_growth_funds_banner2"),
      time: membership.IsSupporter() ? TR("semester_package_time") + left : "",
    };
  }

  protected _OnClick(): void {
    g_game.message.Send(EGameEvent.SupporterOpen);
  }
}

class CActivitySevenDayLoginCell extends CActivityCell<Banner<EBanner.SevenDayLogin>> {
  readonly name = "login";
  readonly template = EBanner.SevenDayLogin;
  protected readonly _title_key = "Activity_login_title";
  protected override readonly _badge_class = PromptActivitySevenDayLogin;

  override IsShow(): boolean {
    return g_game.mgr_activity.GetSevenDayLogin().IsLegalActivity();
  }

  protected _GetActivityId(): EActivityRow {
    return EActivityRow.SevenDayLogin;
  }

  protected _RefreshMainData(): BannerTexts {
    // An empty price hides the price label, so the banner shows just its title and picture.
    return { price: "", time: "" };
  }

  protected _OnClick(): void {
    g_game.message.Send(EGameEvent.ActivityWeekLoginOpen);
  }
}

class CActivityBetCell extends CActivityCell<Banner<EBanner.Bet>> {
  readonly name = "betting";
  readonly template = EBanner.Bet;
  protected readonly _title_key = "gaming_title";
  protected override readonly _badge_class = PromptActivityBet;

  /** Betting has no row of its own in the table, so it uses that of the login gifts. */
  protected _GetActivityId(): EActivityRow {
    // Sharing the row gives both the same ShowID. If their badges rank equally too, the stable
    // sort leaves the login gifts first, as they are created first.
    return EActivityRow.SevenDayLogin;
  }

  protected _RefreshMainData(): BannerTexts {
    return {
      price: TR("Activity_growth_funds_banner2"),
      time: g_game.mgr_activity_bet.bet_data.show_reming_text,
    };
  }

  protected _OnClick(): void {
    g_game.message.Send(EGameEvent.ActivityBetOpen);
  }
}

/** All activities that the hub can show. Those that rank equally are listed in this order. */
export function createActivityCells(): CActivityCell[] {
  // The gift bag cells read their bags from the managers while being constructed, so the managers
  // must hold the bags before this call.
  return [
    new CActivityNoviceGiftCell(),
    new CActivitySeasonGiftCell(),
    new CActivityGrowthFundCell(),
    new CActivitySupporterCell(),
    new CActivitySevenDayLoginCell(),
    new CActivityBetCell(),
  ];
}
