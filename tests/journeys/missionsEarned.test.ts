// Each mission from its go button to its reward, by taps alone.
import { expect, it } from "vitest";
import { CHAPTERS, STAGES } from "../../content/facts/chapters";
import { DAILY_CHORES, FIRST_STEPS } from "../../content/facts/missions";
import { List } from "../../src/engine";
import type { CTaskData } from "../../src/qz/data/missions/CTaskData";
import type { CMatch } from "../../src/qz/data/season/CMatch";
import { EQuest, EGrowthTaskSerial as ESeries, ETaskState } from "../../src/qz/QGameEnum";
import { inviteCodeOf } from "../../standin/world/identity";
import { chapterProgress } from "../../standin/world/stages";
import { g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import { FRIENDLY_DAY } from "../support/entries/friends";
import { followGuide } from "../support/followGuide";
import { AUCTIONS, TARGET_NEXT } from "../support/marketWindow";
import { presentStep } from "../support/pupil";
import { required } from "../support/required";
import { HELD, starter, TACTICS } from "../support/roster";
import { follow } from "../support/screenEntry";

/**
 * Either paths to tap in turn, or a function for what needs typing, dragging or waiting; earn
 * tells the two apart by typeof.
 */
type Deed = readonly string[] | ((game: TestGame) => Promise<void>);

const WINDOW = "questsandachievements";
const SCHEDULE = "myschedules/lst_match";
/** The screens that a tap beside them does not close, the frontmost first. */
const FULL_SIZE = ["game_match", "medal_list_bg", "medal_tips02", "basketballer_bg"];
const MEDALS = "basketballer_tap02";
const FIRST_SLOT = `${MEDALS}/list_medal/#0`;
const OK = "messagebox_ok/btn_ok";
const YES = "messagebox_ok_cancel/btn_ok";
const SWEEP = [
  "challenge/lst_chapter/#0/img_bg",
  "challenge_tips/lst_challenge/#0/img_bg",
  "challenge_tips1/btn_challenge5",
];

const mission = (id: EQuest) => required(g_game.mgr_task.GetTaskDataByTypeAndId(id));
const buttonOf = (task: CTaskData) => `${WINDOW}_tap01/lst_mission/~${task.GetName()}/btn_exec`;

async function rename(game: TestGame): Promise<void> {
  await game.type("teamoverview_tap01_rename/elb_name", "Owls");
  await game.tap("teamoverview_tap01_rename/btn_ok");
}

async function collectTraining(game: TestGame): Promise<void> {
  await game.tap("gamescene_main2/btn_training_report");
  // Players who have gained half a star are announced first.
  while (game.isShown("market_getplayer")) await game.tap("market_getplayer/spt_bg");
  await game.tap("playertraining_result/btn_ok");
}

/**
 * What the user still has to do for a mission, once its go button and guide have brought him to
 * the right screen.
 */
const DEEDS: Partial<Record<EQuest, Deed>> = {
  [EQuest.ChangeTeamName]: rename,
  // In a new club's first market the box is awaited here, so that goHome finds it and answers it
  // before the mission list is opened again.
  async [EQuest.BidTransferPlayer](game) {
    await follow(game, [`${AUCTIONS}/lst_player/#0`, "basketballer_tap04/btn_bid"]);
    // In a new club's first market, a rival soon bids more.
    if (!g_game.mgr_market.CheckOpenReallyTransferMarket()) await game.until(() => game.box());
  },
  [EQuest.FinishUsualTraining]: collectTraining,
  [EQuest.ExchangePlayer]: (game) => game.drag(starter(0), starter(1), HELD),
  [EQuest.SetTactic]: [`${TACTICS}/btn_def3`],
  async [EQuest.EnterMatchLiving](game) {
    const next = required(g_game.mgr_schedule.GetNextMatch());
    // Moves to 300 seconds after the start: with a start 1000 seconds away, the skip is 1300
    // seconds.
    await game.skip(seconds(next.start_time - g_game.GetServerTime() + 300));
    await follow(game, ["myschedules/btn_close", "gamescene_main2/btn_switch"]);
    await game.tap("gamescene_main2/list_exbtn/item0/btn_fun");
    const rows = game.control(SCHEDULE, List).array as CMatch[];
    const row = rows.findIndex((match) => match.match_id === next.match_id);
    await game.tap(`${SCHEDULE}/#${row}/img_match`);
    await game.until(() => game.openScreens().includes("UIMatch"));
  },
  [EQuest.ArenaUpgrade]: [YES],
  [EQuest.RenameArena]: rename,
  [EQuest.ChangeLogo]: [
    "teamoverview_tap01_logo_1/lst_head_logo/#7",
    "teamoverview_tap01_logo/btn_ok",
  ],
  [EQuest.SetPlayTime]: [],
  [EQuest.CheckBadge]: [],
  [EQuest.LearnBadge]: [
    ...[`${MEDALS}/btn_max_llv`, OK, `${FIRST_SLOT}/img_unlock`, YES],
    ...[`${MEDALS}/btn_add`, "buygold_tips01/btn_ok", OK, "buygold_tips01/btn_close"],
    ...[`${FIRST_SLOT}/img_upgrade_skill`, "medal_list_bg_01/list_medal/#0/img_btn"],
    ...["basketballer_tips01/btn_confirm", OK],
  ],
  [EQuest.UpgradeBadge]: [`${FIRST_SLOT}/img_upgrade_skill`, "medal_tips02/btn_confirm", OK],
  async [EQuest.AddFriend](game) {
    await game.type("friend_add/txt_input", inviteCodeOf(game.standin.world.clubs[1]));
    await follow(game, ["friend_add/btn_search", "friend_add/box_search/btn_add"]);
  },
  async [EQuest.SendMessage](game) {
    await game.tap("friend_tap01/lst/#0/btn");
    await game.type("friend_chat/txt_input", "Hello");
    await game.tap("friend_chat/btn_send");
  },
  [EQuest.EnterForum]: [],
  async [EQuest.DailyTraining](game) {
    // Two reports, each after a wait of four hours, so the mission takes eight hours of game time.
    for (let count = 0; count < 2; count++) {
      await game.skip(hours(4));
      await collectTraining(game);
    }
  },
  [EQuest.Challenge]: SWEEP,
  [EQuest.Tactic]: [],
  [EQuest.ScoutRookie]: TARGET_NEXT,
  [EQuest.SkillMoney]: ["buygold_tips01/btn_ok"],
  [EQuest.ArrangeFriendlyMatch]: ["myschedules_friendly/lst_team/#0/btn_2"],
};

/** Confirms whatever is asked, and closes every window. */
async function goHome(game: TestGame): Promise<void> {
  // One screen, the main one, stays open at the end. Each round closes one thing, and a box is
  // answered before any window is touched. After eleven rounds, taps 0 to 10, the error shows what
  // still blocks the way.
  for (let taps = 0; game.box() || game.openScreens().length > 1; taps++) {
    if (taps > 10) throw new Error(`No way home\n${game.describe()}`);
    const close = FULL_SIZE.find((scene) => game.isShown(scene));
    if (game.box()) await game.answer();
    else if (close) await game.tap(`${close}/btn_close`);
    else await game.tapOutside();
  }
  // The main screen may have been left switched, as the deed for EnterMatchLiving leaves it, and
  // the next mission starts from the side that shows box_task.
  if (!game.isShown("gamescene_main2/box_task")) await game.tap("gamescene_main2/btn_switch");
}

/**
 * Works from the main screen, hence the calls of goHome before it. The same button sends the user
 * to a mission while it is unfinished and claims the reward once it is done.
 */
async function pressButton(game: TestGame, task: CTaskData): Promise<void> {
  await game.tap("gamescene_main2/box_sub_task");
  await game.tap(buttonOf(task));
}

/**
 * Presses the go button, follows the guide to its end, does the deed, and presses the button
 * again, which has to move the state to Finish. Ends on the main screen, so calls can follow one
 * another in one game.
 */
async function earn(game: TestGame, id: EQuest): Promise<void> {
  const [task, deed] = [mission(id), DEEDS[id]];
  // An empty list is truthy, so missions with nothing left to do after the guide pass here, and
  // only those absent from DEEDS throw.
  if (!deed) throw new Error(`Nobody knows how to earn ${EQuest[id]}`);
  expect(task.state, EQuest[id]).toBe(ETaskState.NotFinish);
  // A mission that isn't on show has no button to press yet, so the test goes straight on to its
  // guide and deed. By the time of the claim below it must have one.
  if (task.IsShow()) await pressButton(game, task);
  await followGuide(game, () => !presentStep());
  await (typeof deed === "function" ? deed(game) : follow(game, deed));
  await goHome(game);
  await pressButton(game, task);
  expect(task.state, EQuest[id]).toBe(ETaskState.Finish);
  await goHome(game);
}

async function startAfterStage(count: number): Promise<TestGame> {
  const game = await startGame({ club: "new", noGuides: true });
  for (const { id } of STAGES.slice(0, count)) chapterProgress(game.standin.at()).stars[id] = 0b111;
  await game.reload();
  return game;
}

it("a new club can complete all its first missions with what it has", async () => {
  const game = await startAfterStage(2);
  // All steps run in one game and in the table's order, so each has to make do with what the
  // earlier ones have left and paid.
  for (const { id } of FIRST_STEPS) await earn(game, id);
});

it.each(DAILY_CHORES.map(({ id }) => [EQuest[id], id] as const))(
  "the daily mission %s can be completed and claimed by taps alone",
  async (_name, id) => earn(await startGame({ day: FRIENDLY_DAY }), id),
);

it("the mission to beat a challenge's opponent leads to the next chapter of challenges once the current one is finished", async () => {
  // The number of stages in a chapter, provided that all chapters are equally long: 60 stages in
  // 10 chapters would give 6.
  const played = STAGES.length / CHAPTERS.length;
  const game = await startAfterStage(played);
  await follow(game, ["gamescene_main2/btn_challenge", ...SWEEP]);
  await goHome(game);
  const steps = g_game.mgr_task.GetGrowthTaskArrayByGroupSerial(ESeries.Checkpoints);
  for (const step of steps) {
    // Must be read before the press, which changes the state of a finished step. Finished steps
    // are claimed one by one; the first unfinished one leads to its challenge, and the loop stops
    // there without going home, because the next tap needs the screen that has opened.
    const isWon = step.state === ETaskState.GetBonus;
    await pressButton(game, step);
    if (!isWon) break;
    await goHome(game);
  }
  await game.tap("challenge_tips/lst_challenge/#0/img_bg");
  // rows counts from 0, so with 6 stages played rows[6] is the seventh, the first of the next
  // chapter.
  expect(game.texts("challenge_tips1")).toContain(TR(g_game.zdb.challenge_bonus.rows[played].Key1));
});
