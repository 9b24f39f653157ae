// Each of these explains a feature once, when the user first reaches it. Only `hostTips` instead
// tells how to find the game again on the host platform.
import { g_game, TR } from "../../../game/globals";
import { EGuideIndex } from "../../data/guide/EGuideIndex";
import type { GuideRecord } from "../../data/guide/GuideRecord";
import { QGameChannel } from "../../QGameChannel";
import {
  EMarketTab,
  ERechargeType,
  ETrainingTab,
  EUnlockFunction,
  FinancialTab,
} from "../../QGameEnum";
import { EGameEvent as Event } from "../../QGameEvent";
import { UIRosterConfig } from "../../roster/UIRosterConfig";
import {
  allOf,
  carries,
  hint,
  isNewClub,
  light,
  on,
  onScene,
  page,
  skipWhen,
  step,
  talk,
  until,
  untilOnce,
} from "./steps";

/**
 * Draws nothing itself: it sends `GuideKOLPStart`, and the step then lasts until something sends
 * `GuideKOLPEnd`.
 */
const hostTips: GuideRecord = {
  id: EGuideIndex.GoKoLp,
  desc: "KOLP新手引导",
  steps: [
    step(
      on([Event.GuideTalkEnd, Event.GuidSystemStart], () => QGameChannel.IsKolpWeb()),
      () => g_game.message.Send(Event.GuideKOLPStart),
      until(Event.GuideKOLPEnd),
    ),
  ],
};

/**
 * Used as a plain check, not inside `skipWhen`: while it is false the guide is held back but not
 * finished, so a later change to this tab can still begin it.
 */
const hasOneIdleOffer = () => g_game.mgr_finance.business_activity.is_can_novice_guide;

/**
 * Leads from the finance tab through the choice of a player and back. Steps are chained by shared
 * events: the `GuideTalkEnd` that ends the first step begins the second, and the closing of the
 * selection window links the last two. Changing one side of such a pair breaks the chain.
 */
const business: GuideRecord = {
  id: EGuideIndex.Finance,
  desc: "商业活动",
  steps: [
    step(
      on(
        Event.TeamFinanceTabChange,
        allOf(hasOneIdleOffer, carries(FinancialTab.BusinessActivity), isNewClub),
      ),
      () => talk(page(TR("Guidance_finance1"), 600)),
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd),
      () =>
        talk(page(TR("Guidance_finance2"), 600), {
          ...hint(TR("Guidance_finance3"), 600),
          lit: ["UIFinance", "finances_tap02/list", "item0"],
        }),
      until(Event.TeamFinanceSelectBusinessActivityPlayerOpen),
    ),
    step(
      onScene("finances_tap02_selectplayer"),
      () => {
        talk(hint(TR("Guidance_finance4"), 600));
        light("UISelectBusinessActivity", "finances_tap02_selectplayer/btn_ok");
      },
      until(Event.TeamFinanceSelectBusinessActivityPlayerClose),
    ),
    step(
      on(Event.TeamFinanceSelectBusinessActivityPlayerClose),
      () => talk(page(TR("Guidance_finance5"), 600)),
      until(Event.GuideTalkEnd),
    ),
  ],
};

const camp: GuideRecord = {
  id: EGuideIndex.TrainingCamp,
  desc: "训练营",
  steps: [
    step(
      on(Event.MarketTabChange, carries(EMarketTab.Campus)),
      () => talk(page(TR("Guidance_campus1"), 700), page(TR("Guidance_campus2"), 700)),
      until(Event.GuideTalkEnd),
    ),
  ],
};

const LINEUP_TAB = 0;
/**
 * Rows count from zero, so `item1` is the second reserve, which is why `hasSecondReserve` asks for
 * two.
 */
const SECOND_RESERVE = ["UIRosterMain", "gameteam_tap01/lst_other", "item1"] as const;
const BENCH_PLACE = ["UIRosterMain", "gameteam_tap01/img_default1"] as const;

/**
 * With no roster the count falls back to 0 and the guide waits. One reserve gives 1 >= 2, false,
 * since the row to be dragged wouldn't exist; two let the guide begin.
 */
const hasSecondReserve = () =>
  (UIRosterConfig.roster?.GetEditRosterData().arrSubsPlayerId.length ?? 0) >= 2;

/**
 * Press, drag, exchange: `TeamRosterGuideStartDrop` ends the press step and begins the drag step,
 * which in turn ends on a successful exchange.
 */
const lineup: GuideRecord = {
  id: EGuideIndex.TeamRoster,
  desc: "布阵界面引导",
  steps: [
    step(
      on(Event.TeamRosterTabChange, allOf(hasSecondReserve, carries(LINEUP_TAB), isNewClub)),
      () => talk(page(TR("Guidance_roster"), 1008)),
      until(Event.GuideTalkEnd),
    ),
    // The lineup sends the guide back to this step after a drag that exchanged nobody.
    step(
      on(Event.GuideTalkEnd),
      () => {
        light(...SECOND_RESERVE);
        talk(hint(TR("Guidance_roster_press"), 1000));
      },
      until(Event.TeamRosterGuideStartDrop),
    ),
    step(
      on(Event.TeamRosterGuideStartDrop),
      () => {
        // The hand takes the row first and the place second, which is the direction of the drag.
        g_game.guide.ShowHand(SECOND_RESERVE, BENCH_PLACE);
        g_game.guide.ShowMaskByVar(BENCH_PLACE, SECOND_RESERVE);
        // Written out because `hint` would fill `pos_to`, while this page sets `pos`. The height
        // of 1000 is that of the step before.
        talk({ label: TR("Guidance_roster_drag"), pos: { x: 0, y: 1000 } });
      },
      until(Event.RosterExchangePlayerSuccess),
    ),
    step(
      on(Event.RosterExchangePlayerSuccess),
      () => talk(page(TR("Guidance_roster5"), 1008)),
      until(Event.GuideTalkEnd),
    ),
  ],
};

/**
 * Serves both as the control to light and as the subject of the talk pages, so the two can't point
 * at different seats.
 */
const FIRST_SEAT = ["UITraining", "playertraining_tap02/pan_player", "item0"] as const;

const hasCycleSeats = () => g_game.mgr_training.GetCycSeats() > 0;
/** The event that begins the guide also comes when the user taps the locked tab. */
const isCycleTabUnlocked = () => g_game.tools.CheckIsUnLock(EUnlockFunction.CycleTrainingTab);

/**
 * `skipWhen` stands first in `allOf`, which stops at the first false check. A club that has seats
 * therefore finishes this guide on a change to any training tab, while a wrong or locked tab
 * merely holds it back until the next change.
 */
const cycleTraining: GuideRecord = {
  id: EGuideIndex.TrainingPeriodization,
  desc: "周期训练",
  steps: [
    step(
      on(
        Event.TrainingTabChange,
        allOf(
          skipWhen(hasCycleSeats),
          carries(ETrainingTab.PeriodizationTraining),
          isCycleTabUnlocked,
          isNewClub,
        ),
      ),
      () => talk(page(TR("Guidance_cycle1"), 1000, FIRST_SEAT)),
      until(Event.GuideTalkEnd),
    ),
    step(on(Event.GuideTalkEnd), () => light(...FIRST_SEAT), until(Event.TrainingSelectPlayerOpen)),
    step(
      onScene("playertraining_selectplayer"),
      () => light("UITrainingSelectPlayer", "playertraining_selectplayer/lst_player", "item0"),
      until(Event.TrainingSelectPlayerSelected),
    ),
    step(
      on(Event.TrainingSelectPlayerSelected),
      () => light("UITrainingSelectPlayer", "playertraining_selectplayer/btn_ok"),
      untilOnce(Event.TrainingPlanOpen),
    ),
    step(
      onScene("playertraining_selectproject"),
      () => light("UITrainingPlan", "playertraining_selectproject/pan_player", "item0"),
      until(Event.TrainingSelectPlanSelected),
    ),
    step(
      on(Event.TrainingSelectPlanSelected),
      () => light("UITrainingPlan", "playertraining_selectproject/btn_ok"),
      until(Event.TrainingPlanClose),
    ),
    step(
      on(Event.TrainingPlanClose),
      () => talk(page(TR("Guidance_cycle2"), 1000, FIRST_SEAT)),
      until(Event.GuideTalkEnd),
    ),
  ],
};

const REPORT = ["UIMarketDraftPlayerInfo", "market_tap04_rookie/box_report"] as const;
const FIRST_TARGET = ["UIMarketDraftLockList", "market_tap04_list/pan_player", "item0"] as const;

/**
 * Looks at the price of the next scouting: once that isn't in gold, the guide is finished rather
 * than shown.
 */
const hasUsedCheapScouting = () =>
  g_game.tools.GetNextScoutCost().costCurrencyType !== ERechargeType.Gold;
/** Whether the list's second row, whose button the guide lights, shows a scouted prospect. */
const isRowScouted = () =>
  g_game.mgr_market.draft.ListDraftPlayers().filter(({ lock }) => !lock)[1]?.scouted === true;
const isScoutingOpen = () => g_game.tools.CheckPickPlayerOpenCondition().is_open;

/**
 * Both `skipWhen` checks come before `isScoutingOpen`, so they can finish the guide even while
 * scouting is closed. Being closed merely delays it.
 */
const scouting: GuideRecord = {
  id: EGuideIndex.PickPlayer,
  desc: "选秀",
  steps: [
    step(
      on(
        Event.DraftListOpened,
        allOf(skipWhen(hasUsedCheapScouting), skipWhen(isRowScouted), isScoutingOpen, isNewClub),
      ),
      () => {
        talk(hint(TR("Guidance_scout1"), 400));
        // `item1` must stay the row that `isRowScouted` reads at index 1. With players A (locked),
        // B and C, the check looks at C.
        light("UIMarketMain", "market_tap04/pan_player", "item1/btn_select");
      },
      untilOnce(Event.MarketDraftPlayerOpen),
    ),
    step(
      onScene("market_tap04_rookie"),
      () => {
        light("UIMarketDraftPlayerInfo", "market_tap04_rookie/btn_confirm");
        // The report is the subject of the text and isn't lit; the control to press is the confirm
        // button.
        talk(hint(TR("Guidance_scout2"), 300, REPORT));
      },
      until(Event.MarketDraftPlayerClose),
    ),
    step(
      on(Event.MarketDraftPlayerClose),
      () => {
        light("UIMarketMain", "market_tap04/btn_select_list");
        talk(hint(TR("Guidance_scout3"), 300));
      },
      until(Event.MarketDraftLockListOpen),
    ),
    step(
      onScene("market_tap04_list"),
      () => talk(page(TR("Guidance_scout4"), 300, FIRST_TARGET)),
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd),
      () => talk(page(TR("Guidance_scout5"), 300, FIRST_TARGET)),
      until(Event.GuideTalkEnd),
    ),
  ],
};

/**
 * The records aren't exported singly, so a new guide has to be added here to be reachable from
 * outside.
 */
export const FEATURE_GUIDES = [hostTips, business, camp, lineup, cycleTraining, scouting];
