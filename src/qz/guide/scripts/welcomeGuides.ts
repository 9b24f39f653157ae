// The guides for a new club's first minutes, one after another. As a rule, the event that ends one
// also begins the next. After a guide that was cut short, and after a new sign-in, the next guide
// begins once the home screen is in front.
import { EGameBaseEvent } from "../../../game/GameBaseEvent";
import { g_game, TR } from "../../../game/globals";
import { EGuideIndex } from "../../data/guide/EGuideIndex";
import type { GuideCheck, GuideRecord } from "../../data/guide/GuideRecord";
import { ETaskState } from "../../QGameEnum";
import { EGameEvent as Event } from "../../QGameEvent";
import type { ByVar } from "../GuideTools";
import {
  BAR_LABELS,
  CHALLENGE_LABELS,
  FOLD_LABELS,
  MARKET_LABELS,
  TRAINING_LABELS,
} from "./homeLabels";
import {
  allOf,
  hint,
  home,
  isNewClub,
  light,
  on,
  onScene,
  page,
  reveal,
  skipWhen,
  step,
  talk,
  until,
  untilOnce,
  untilScene,
} from "./steps";

/**
 * Equal to `FIRST_STAGE` by number only: this one is looked up among chapters, the other among
 * challenges, so they shouldn't be merged.
 */
const FIRST_CHAPTER = 1001;
const FIRST_STAGE = 1001;
const FIRST_GROWTH_MISSION = 36;
/**
 * Ranks count from one, rows from zero: rank 10 is the row `item9`.
 */
const LAST_RANK = 10;
const BID_PANEL = "basketballer_tap04__1";
const COUNTDOWN: ByVar = ["UITeamPlayers", `${BID_PANEL}/box_title`];
const FIRST_GAIN: ByVar = ["UITrainingResult", "playertraining_result/pan_player", "item0"];
const FIRST_TRAINEE: ByVar = ["UITraining", "playertraining_tap01/lst_player", "item0"];
/** The home screen's training panel, which the coach's text box avoids covering. */
const PANELS = home("box_training");

/** Ends the guide if the user has already closed the window. */
const unlessLeft = (screen: string) => skipWhen(() => !g_game.ui.FindUI(screen)?.IsOpen());

/**
 * Guards both rename steps, so a club that is named between the talk and the window finishes the
 * guide without seeing the window. It holds no state: `skipWhen` takes the guide's id from the
 * arguments of each call.
 */
const unlessNamed = skipWhen(() => g_game.mgr_role_info.rename_count > 0);

const rename: GuideRecord = {
  id: EGuideIndex.WelcomeRename,
  desc: "新手改名引导",
  steps: [
    step(
      on(Event.GuidSystemStart, unlessNamed),
      () =>
        talk(
          page(TR("guide_introduce1"), 280, PANELS),
          page(TR("guide_introduce2"), 280, PANELS),
          page(TR("Guidance_changename"), 280, PANELS),
        ),
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd, unlessNamed),
      () => g_game.message.Send(Event.GuideReNmaeOpen),
      until(Event.GuideReNmaeClose),
    ),
  ],
};

/**
 * Goes from the home screen to a bid and on to the closed market. It has no `skipWhen` that could
 * finish it early: if `isNewClub` is false, it just doesn't begin.
 */
const market: GuideRecord = {
  id: EGuideIndex.WelcomeTransferMarket,
  desc: "新手市场引导",
  steps: [
    step(
      on([Event.GuidSystemStart, Event.GuideReNmaeClose], isNewClub),
      () => {
        reveal(...MARKET_LABELS);
        talk(hint(TR("Guidance_transfer_open"), 100));
        light(...home("btn_market"));
      },
      until(Event.MarketOpen),
    ),
    step(
      onScene("market_tap01"),
      () => {
        talk(hint(TR("Guidance_transfer1"), 500));
        light("UIMarketMain", "market_tap01/lst_player", "item0");
      },
      untilScene(BID_PANEL),
    ),
    step(
      onScene(BID_PANEL),
      () =>
        talk(page(TR("Guidance_transfer2"), 640, COUNTDOWN), {
          ...hint(TR("Guidance_transfer3"), 640, COUNTDOWN),
          lit: ["UITeamPlayers", `${BID_PANEL}/btn_bid`],
        }),
      until(Event.GuideFakeBid),
    ),
    step(
      on(Event.GuideFakeBid),
      () => {
        // This page has a button, but the step waits for `PlayerGetOpen`, so pressing the button
        // doesn't lead on.
        talk(page(TR("Guidance_transfer4"), 500));
        light(...COUNTDOWN);
      },
      untilOnce(Event.PlayerGetOpen),
    ),
    step(
      on(Event.TeamPlayerClose),
      () => {
        // Waits for the player window to close, since the button lit next belongs to
        // `UIMarketMain`.
        talk(hint(TR("Guidance_training_open"), 870));
        light("UIMarketMain", "market/btn_close");
      },
      until(Event.MarketClosed),
    ),
  ],
};

/**
 * A total of exactly 0 finishes the guide, though `skipWhen` still reveals its labels; any other
 * total lets it start.
 */
const hasNoGains = () =>
  g_game.mgr_training.GetFastestThreePlayerInfoAndTotalAttributeValue().vakye === 0;
/** Without a report, the window that the guide waits for doesn't open. */
const hasNoReport = () => g_game.mgr_training.GetTblUsuallyTrainingPlayerReport().length === 0;

/**
 * Two exits guard the first step. No gains finish the guide at its start; an empty report finishes
 * it when `TrainingResultOpen` arrives, because the second step would wait for a scene that
 * doesn't come. The labels appear either way: through `skipWhen` in the first case, through the
 * step itself otherwise.
 */
const training: GuideRecord = {
  id: EGuideIndex.WelcomeTraining,
  desc: "新手训练引导",
  steps: [
    step(
      on(
        [Event.MarketClosed, Event.GuidSystemStart],
        allOf(skipWhen(hasNoGains, TRAINING_LABELS), isNewClub),
      ),
      () => {
        reveal(...TRAINING_LABELS);
        talk(hint(TR("Guidance_training1"), 300));
        light(...home("box_training_report"));
      },
      { ...untilOnce(Event.TrainingResultOpen), endCheck: skipWhen(hasNoReport) },
    ),
    step(
      onScene("playertraining_result"),
      () => {
        talk(hint(TR("Guidance_training2"), 300, FIRST_GAIN));
        light("UITrainingResult", "playertraining_result/btn_ok");
      },
      until(Event.TrainingResultClosed),
    ),
    step(
      on(Event.TrainingResultClosed),
      () => {
        talk(hint(TR("Guidance_training_panel"), 300));
        light(...home("box_training"));
      },
      until(Event.TrainingOpen),
    ),
    step(
      onScene("playertraining_tap01"),
      () => {
        talk(hint(TR("Guidance_training3"), 870));
        light("UITraining", "playertraining_tap01/lst_player", "item0/img_icon");
      },
      until(Event.TrainingPlanOpen),
    ),
    // Shows nothing itself: `UITrainingPlan` finds the best training subject, and points at it.
    step(
      onScene("playertraining_selectproject"),
      undefined,
      until(Event.TrainingSelectPlanSelected),
    ),
    step(
      on(Event.TrainingSelectPlanSelected),
      () => {
        talk(hint(TR("Guidance_training5"), 400));
        light("UITrainingPlan", "playertraining_selectproject/btn_ok");
      },
      until(Event.TrainingPlanClose),
    ),
    step(
      on(Event.TrainingPlanClose),
      () => talk(page(TR("Guidance_training6"), 300, FIRST_TRAINEE)),
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd, unlessLeft("UITraining")),
      () => {
        // `unlessLeft` has passed by now, so `UITraining` is open and its close button can be lit.
        // Had the user closed it during the talk, the guide would have been finished instead.
        talk(hint(TR("Guidance_training7"), 300));
        light("UITraining", "playertraining/btn_close");
      },
      until(Event.TrainingClose),
    ),
  ],
};

const hasPlayed = () => g_game.mgr_chapter.ChallengeIsFinish(FIRST_STAGE);
/**
 * Guards the second step, as `hasPlayed` guards the first. With `cur` at 0 the step runs; with 1
 * or more the guide is finished.
 */
const hasStars = () => g_game.mgr_chapter.GetChapterStarNum(FIRST_CHAPTER).cur > 0;

/**
 * Passes when the chapters open. If the window with the new stars is open too, passes when that
 * window closes instead, as the guide's mask would cover it.
 */
const areChaptersInFront: GuideCheck = (event, _step, _guide, scene) =>
  event === Event.ChallengeResultHideTip ||
  (scene === "challenge" && !g_game.ui.FindUI("UIChallengeResultTip")?.IsOpen());

/**
 * A check with a side effect that never fails. It stands last in its `allOf`, so the messages go
 * out only when the other checks have passed, and before the step opens its own talk and mask.
 * Placed earlier, it would send them on events that don't begin the step.
 */
function clearOverlays(): boolean {
  g_game.message.Send(Event.GuideTalkEnd);
  g_game.message.Send(Event.GuideMaskEnd);
  return true;
}

/**
 * Leads from the home screen to a first challenge and back. In the last step the order of checks
 * matters: `GuideUIOpened` comes for other scenes too, so `areChaptersInFront` must pick the right
 * one first. If `unlessLeft` came before it, another scene opening while the chapters are closed
 * would finish the guide. When the star window lies over the chapters, the check fails at first
 * and passes on `ChallengeResultHideTip`.
 */
const challenge: GuideRecord = {
  id: EGuideIndex.WelcomeChallenge,
  desc: "新手挑战赛引导",
  steps: [
    step(
      on(
        [Event.TrainingClose, Event.GuidSystemStart],
        allOf(skipWhen(hasPlayed, CHALLENGE_LABELS), isNewClub),
      ),
      () => {
        reveal(...CHALLENGE_LABELS);
        talk(
          page(TR("Guidance_challenge1"), 280, PANELS),
          page(TR("Guidance_challenge2"), 280, PANELS),
        );
      },
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd, allOf(skipWhen(hasStars), isNewClub)),
      () => light(...home("btn_challenge")),
      until(Event.ChapterOpen),
    ),
    step(
      onScene("challenge"),
      () => {
        talk(hint(TR("Guidance_challenge3"), 870));
        light("UIChapter", "challenge/lst_chapter", "item0");
      },
      until(Event.ChallengeOpen),
    ),
    step(
      onScene("challenge_tips"),
      () => {
        talk(hint(TR("Guidance_challenge4"), 870));
        light("UIChallenge", "challenge_tips/lst_challenge", "item0");
      },
      until(Event.ChallengeViewOpen),
    ),
    step(
      onScene("challenge_tips1"),
      () => {
        // The button of this page ends the step; `box_guide` is lit to be looked at, not because
        // the step waits for a tap on it.
        talk(page(TR("Guidance_challenge5"), 200));
        light("UIChallengeView", "challenge_tips1/box_guide");
      },
      until(Event.GuideTalkEnd),
    ),
    step(
      on(Event.GuideTalkEnd),
      () => {
        talk(hint(TR("Guidance_challenge6"), 200));
        light("UIChallengeView", "challenge_tips1/btn_challenge");
      },
      untilOnce(Event.ChallengeFinish),
    ),
    step(
      on(
        [EGameBaseEvent.GuideUIOpened, Event.ChallengeResultHideTip],
        allOf(areChaptersInFront, unlessLeft("UIChapter"), clearOverlays),
      ),
      () => {
        talk(hint(TR("Guidance_mission_open"), 870));
        light("UIChapter", "challenge/btn_close");
      },
      until(Event.ChapterClose),
    ),
  ],
};

/**
 * Whether the first growth mission has no reward to claim. False while a report of progress is
 * unanswered, as the reward may still come.
 */
function hasNoReward(): boolean {
  const mission = g_game.mgr_task.array_all_mission_task.get(FIRST_GROWTH_MISSION);
  // A mission that isn't found has an undefined state, so the result is true and the guide is
  // finished. The state `GetBonus` gives false and lets the guide run, and so does a set
  // `unanswered`, whatever the state.
  return mission?.state !== ETaskState.GetBonus && !mission?.unanswered;
}

/**
 * A message box joins the last two steps: its opening ends the second and its closing begins the
 * third. Neither event is checked for which box it is, so another box at that moment counts as
 * well.
 */
const missions: GuideRecord = {
  id: EGuideIndex.WelcomeAchievement,
  desc: "新手任务引导",
  steps: [
    step(
      on([Event.ChapterClose, Event.GuidSystemStart], allOf(skipWhen(hasNoReward), isNewClub)),
      () => {
        talk(hint(TR("Guidance_mission_list"), 600));
        light(...home("btn_task"));
      },
      until(Event.TaskOpen),
    ),
    step(
      onScene("questsandachievements_tap01"),
      () => {
        talk(hint(TR("Guidance_mission1"), 870));
        light("UITask", "questsandachievements_tap01/lst_mission", "item0");
      },
      until(EGameBaseEvent.MessageBoxOpen),
    ),
    step(
      on(EGameBaseEvent.MessageBoxClose),
      () => {
        talk(hint(TR("Guidance_transfer_open"), 870));
        light("UITask", "questsandachievements/btn_close");
      },
      until(Event.TaskClose),
    ),
  ],
};

/** Lights the last club of the standings or, if that is the user's own, the last but one. */
function pointAtWeakestRival(): void {
  const last = g_game.mgr_league_rank.LeagueRank?.GetTeamDataBuyRank(LAST_RANK);
  // If the user holds rank 10, `item8` is lit, which is rank 9, and the box moves from 500 to 420
  // along with it. Otherwise, or while there are no standings, it is `item9`.
  const [cell, y] = last?.id === g_game.mgr_role_info.role_id ? ["item8", 420] : ["item9", 500];
  talk(hint(TR("Guidance_league4"), y));
  light("UIEventLeagueMain", "gamecenter_league_tap01/lst_rank", cell);
}

const league: GuideRecord = {
  id: EGuideIndex.WelcomeLeague,
  desc: "新手联赛引导",
  steps: [
    step(
      on([Event.TaskClose, Event.GuidSystemStart], isNewClub),
      () => {
        // The last two groups of hidden labels appear here. Those of the folded list are revealed
        // before the switch is lit, so they are there when it unfolds.
        reveal(...BAR_LABELS, ...FOLD_LABELS);
        talk(hint(TR("Guidance_league1"), 600));
        light(...home("btn_switch"));
      },
      until(Event.ClickMainSwitch),
    ),
    step(
      on(Event.ClickMainSwitch),
      () => {
        talk(hint(TR("Guidance_league_entry"), 600));
        light(...home("list_exbtn", "item1"));
      },
      until(Event.MatchEventCenterOpen),
    ),
    step(
      onScene("gamecenter"),
      () =>
        talk(page(TR("Guidance_league_card"), 568), {
          ...hint(TR("Guidance_league2"), 568),
          lit: ["UIMatchEventCenter", "gamecenter/lst_event", "item0"],
        }),
      until(Event.MatchEventLeagueOpen),
    ),
    step(onScene("gamecenter_league_tap01"), pointAtWeakestRival, until(Event.TeamDetailsOpen)),
    step(
      onScene("teamoverview"),
      () => {
        talk(hint(TR("Guidance_league5"), 600));
        light("UIRole", "teamoverview/tab_fun", "item1");
      },
      until(Event.TeamDetailsTabChange),
    ),
    step(
      on(Event.TeamDetailsTabChange),
      () => {
        talk(hint(TR("Guidance_league6"), 600));
        light("UIRole", "teamoverview_tap02/btn_challenge");
      },
      untilOnce(Event.ChallengeWaittingOpen),
    ),
    step(
      onScene("challenge_tips4"),
      () => {
        talk(hint(TR("guide_league_video"), 550));
        light("UIChallengeResult", "challenge_tips4/btn_view");
      },
      until(Event.MatchPlay),
    ),
  ],
};

/**
 * Listed in the order of play, but events make that order: `GuideReNmaeClose` leads to the market,
 * `MarketClosed` to training, `TrainingClose` to the challenge, `ChapterClose` to the missions and
 * `TaskClose` to the league. When a guide's last event changes, the first step of the next must
 * change with it. Each guide can also start on `GuidSystemStart`.
 */
export const WELCOME_GUIDES = [rename, market, training, challenge, missions, league];
