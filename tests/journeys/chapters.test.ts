import { beforeEach, describe, expect, it, vi } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { S2CH5GetMatchBoxScoreResp } from "../../src/proto/msgprotoclass_qz";
import type { ChallengeBattle } from "../../src/qz/data/chapters/ChallengeBattle";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { GuideInfo } from "../../src/qz/data/guide/GuideInfo";
import { EQuest } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { writeFrame } from "../../standin/frames";
import { battles } from "../../standin/world/battles";
import { energyOf } from "../../standin/world/energy";
import { chapterProgress } from "../../standin/world/stages";
import { g_game, hours, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { NEW_PLAYER } from "../support/marketWindow";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

/** Stages: the established club has three stars on the first, and has not played the second. */
const SWEPT = 1001;
const NEXT = 1016;
/**
 * Opens with a win of the stage before it, which the first test checks.
 */
const LOCKED = 1017;

/**
 * The helpers below read this variable, so a test has to assign it before it calls them. The
 * challenges get a new game before each test, and the test at the end starts its own.
 */
let game: TestGame;

/**
 * A function, so that an assertion reads the list as it is at that moment, also after a reload.
 */
const results = () => g_game.mgr_local_challenge.GetLocalStorageChallenge();

/** Makes the outcome certain, and starts the next stage. */
async function startBattle(outcome: "win" | "loss") {
  for (const player of game.standin.at().club.players) {
    player.attributes.fill(outcome === "win" ? 25_000 : 100);
  }
  // Starts the stage without opening the challenge screen. Settling lets the request be answered,
  // but the result comes later, so callers still have to wait some seconds.
  g_game.mgr_chapter.SendStartChapterBattle(NEXT);
  await game.settle();
}

/** Whether the home screen would offer a pending match, as it does each time that it is shown. */
async function isOffered() {
  // This has a side effect: if a match is pending, the offer stays open, and the caller has to
  // answer it before going on. Without a box the comparison is with undefined, and gives false.
  g_game.mgr_chapter.TryGetPreMatchResult();
  await game.settle();
  return game.box()?.content === TR("pvp_tip");
}

describe("in the challenges, a club", () => {
  /** The game runs in Chinese, while the server's names are English. */
  beforeEach(async () => {
    game = await startGame({ language: "CN" });
  });

  // All labels of the result window in one string, so a name is found wherever it stands.
  const reportedClubs = () => game.texts("challenge_tips_bg").join();
  // This name comes from the client's stage data. A window that showed the server's English name
  // instead would fail the comparison.
  const opponent = () => g_game.mgr_chapter.FindChallengeBattle(NEXT)?.GetTeamName();

  it("waits for the result of a won match, reports it, and gets its stars, its rewards and the next stage", async () => {
    const { mgr_chapter, mgr_currency } = g_game;
    const heard = recordEvents(
      "ChallengeWaittingOpen",
      "ChallengeWaittingClose",
      "TaskFinishChllengeChapter",
      "ChallengeFinish",
      "ChallengeResultOpen",
    );
    // Read before the start, because starting a match already costs energy.
    const [energy, skillMoney] = [mgr_chapter.GetCurAp(), mgr_currency.skill_money];
    // The first three requests for the result are answered with "not ready", and the fourth gets
    // through.
    game.standin.faults.add(Command.H5GetMatchBoxScore, { code: 30502 }, 3);
    await startBattle("win");
    await game.wait(seconds(13));
    // The phone sleeps.
    await game.skip(minutes(2));
    // Two minutes of sleep are longer than the minute the game is willing to wait, yet they must
    // neither end the waiting nor cause requests. The count stays at the three of the first 13
    // seconds.
    expect(game.timesSent(Command.H5GetMatchBoxScore)).toBe(3);
    expect(heard).toHaveLength(1);

    await game.wait(seconds(6));
    // The order counts: the waiting window closes before the result opens. The first recorded
    // event, from before the sleep, is left out. The result carries the stars from before the
    // match, 0 for a stage never played, and true for a win.
    expect(heard.slice(1)).toEqual([
      ["ChallengeWaittingClose"],
      ["TaskFinishChllengeChapter"],
      ["ChallengeFinish", NEXT],
      ["ChallengeResultOpen", expect.anything(), expect.objectContaining({ old_star: 0 }), true],
    ]);
    expect(reportedClubs()).toContain(opponent());
    expect(mgr_chapter.GetChallengeStarNum(NEXT)).toBeGreaterThan(0);
    expect(mgr_chapter.FindChallengeBattle(LOCKED)?.IsUnlocked()).toBe(true);
    // One match costs 3 energy, the same as one sweep in a later test.
    expect(mgr_chapter.GetCurAp()).toBe(energy - 3);
    expect(mgr_chapter.GetChallengeTimesInToday()).toBe(1);
    expect(mgr_currency.skill_money).toBeGreaterThan(skillMoney);
    await game.tap("challenge_tips2/spt_bg_close");
    await game.tap("challenge_tips4/btn_view");
    expect(game.texts("game_match").join()).toContain(opponent());

    // After the reload the result has to come from the device and the finished stage from the
    // server, and a match that was reported must not be offered again.
    await game.reload();
    expect(results()).toHaveLength(1);
    expect(await isOffered()).toBe(false);
    expect(g_game.mgr_chapter.ChallengeIsFinish(NEXT)).toBe(true);
  });

  it("and its opponent are told apart even if the server has the club play away", async () => {
    await startBattle("win");
    const [{ played }] = battles(game.standin.at());
    // Turns the stored match round in place, before the client has fetched it. Setup and result
    // must be reversed together, or the scores would belong to the wrong clubs.
    for (const sides of [played.setup.sides, played.result] as unknown[][]) sides.reverse();
    await game.wait(seconds(6));
    const clubs = [opponent(), g_game.mgr_role_info.roleName];
    const namesIn = (scene: string) =>
      ["home", "away"].map((side) => game.text(`${scene}/rlb_${side}_name`));
    // The result window keeps the server's sides, so the opponent stands at home.
    expect(namesIn("challenge_tips_bg")).toEqual(clubs);
    const { match_id } = results()[0];
    const stored = required(g_game.mgr_local_challenge.GetMatchFromLocal(match_id));
    expect(stored.AwayName).toBe(opponent());
    // The stored match puts the user's club at home whatever the server's sides were, so a win
    // means a higher home score.
    expect(stored.HomeScore).toBeGreaterThan(stored.AwayScore);
    await game.tap("challenge_tips2/spt_bg_close");
    await game.tap("challenge_tips4/btn_view");
    // The match screen has the user's club as player 1, hence the order 2, 1 to compare with the
    // same list.
    const shown = [2, 1].map((player) => game.text(`game_match/rlb_player${player}_name`));
    expect(shown).toEqual(clubs);
  });

  it("doesn't report a lost match to the server, but gets back energy for it, and counts it for the mission to play challenges", async () => {
    const heard = recordEvents("ChallengeResultOpen");
    const mission = () => required(g_game.mgr_task.array_all_mission_task.get(EQuest.Challenge));
    const played = mission().curr_count;
    await startBattle("loss");
    energyOf(game.standin.at()).points += 2;
    const energy = g_game.mgr_chapter.GetCurAp();
    await game.wait(seconds(6));
    expect(g_game.mgr_chapter.GetCurAp()).toBe(energy + 2);
    // A loss has no stars to compare, so the third value is undefined, and the last one is false.
    expect(heard).toEqual([["ChallengeResultOpen", expect.anything(), undefined, false]]);
    expect(reportedClubs()).toContain(opponent());
    expect(game.box()?.content).toBe(TR("challenge_failed_tip", 1));
    expect(game.timesSent(Command.FinishChapterBattle)).toBe(0);
    // The result is still kept on the device, which is why nothing is pending after the reload
    // although the server got no report.
    expect(results()).toHaveLength(1);
    expect(mission()?.curr_count).toBe(played + 1);
    await game.reload();
    expect(await isOffered()).toBe(false);
  });

  it.each(["played", "reported"])(
    "counts a match for its mission only once, even if the missions are reloaded while it is being %s",
    async (stage) => {
      const at = game.standin.at();
      const mission = () => required(g_game.mgr_task.array_all_mission_task.get(EQuest.Challenge));
      const played = mission().curr_count;
      // Lets the server's count start from the same number as the client's mission. If the
      // reloaded mission included the match and the client then added it again, the count would be
      // played + 2.
      Object.assign(chapterProgress(at), { plays: played, lastPlayTime: at.now });
      const read = () => g_game.RequestGameData([g_game.mgr_task]);
      await startBattle("win");
      // Here the missions are read while the result is still awaited. In the other case the read
      // starts one frame after the progress event, once the code that sent the event has run on.
      if (stage === "played") read();
      else
        g_game.message.On(EGameEvent.ChallengeWaittingProgress, game, () =>
          g_game.timer.FrameOnce(1, game, read),
        );
      await game.wait(seconds(8));
      expect(mission()?.curr_count).toBe(played + 1);
    },
  );

  it("no longer sees the waiting window after the match, even if another window covered it when the match ended", async () => {
    await startBattle("loss");
    const newcomer = g_game.mgr_roster.GetLastPlayerInRoster();
    // Opens a player's window on top of the waiting window, so that the waiting window is covered
    // when the match ends.
    if (newcomer) g_game.mgr_player_tip.SendPlayerInfo(newcomer, true);
    await game.wait(seconds(6));
    await game.answer();
    // Stands for closing the result window. The player's window has to come back, and closing that
    // one must not bring back the waiting window beneath it.
    g_game.message.Send(EGameEvent.ChallengeResultClose);
    await game.settle();
    expect(game.text(NEW_PLAYER)).toContain(newcomer?.playerName);
    await game.tapOutside();
    expect(game.openScreens()).not.toContain("UIChallengeWaitting");
  });

  it("can still report a win after a reload if the first report never reached the server", async () => {
    game.standin.faults.add(Command.FinishChapterBattle, "timeout");
    await startBattle("win");
    // Reloads as soon as the report has been sent, before the client can learn that it failed or
    // send it again.
    await game.until(() => game.timesSent(Command.FinishChapterBattle) === 1);
    await game.reload();
    expect(g_game.mgr_chapter.ChallengeIsFinish(NEXT)).toBe(false);
    expect(await isOffered()).toBe(true);
    // The timeout applied to one report, so accepting the offer sends another that gets through.
    await game.answer("ok");
    expect(g_game.mgr_chapter.GetChallengeStarNum(NEXT)).toBeGreaterThan(0);
  });

  it("keeps a win despite a refused report, a reload and a lost reply, and is rewarded", async () => {
    game.allowErrors("network error Code=-1");
    game.standin.faults.add(Command.FinishChapterBattle, { code: -1 });
    await startBattle("win");
    await game.wait(seconds(6));
    await game.answer();
    await game.reload();
    expect(await isOffered()).toBe(true);
    // Taken from the server before the second report, so that the reward shows as a difference.
    const { skillMoney } = game.standin.at().club;
    // This time the reply is what goes missing, so the client cannot learn from it that the win
    // was counted.
    game.standin.faults.add(Command.FinishChapterBattle, "lost");
    await game.answer();
    await game.until(() => g_game.mgr_chapter.GetChallengeStarNum(NEXT) > 0);
    expect(g_game.mgr_currency.skill_money).toBeGreaterThan(skillMoney);
    // The client must end with exactly the server's amount, so a reward added twice on the device
    // would fail here.
    expect(g_game.mgr_currency.skill_money).toBe(game.standin.at().club.skillMoney);
    expect(await isOffered()).toBe(false);
  });

  it.each([
    ["not after a second refusal", 6301, false],
    ["again after another fault of the server", -1, true],
  ])("is offered a win once more after a refused report, and %s", async (_, code, staysPending) => {
    game.allowErrors(`network error Code=${code}`);
    // Two refusals: one for the report at the end of the match, one for the report after the offer
    // is accepted.
    game.standin.faults.add(Command.FinishChapterBattle, { code }, 2);
    await startBattle("win");
    await game.wait(seconds(6));
    await game.answer();
    await game.reload();
    expect(await isOffered()).toBe(true);
    // The first answer accepts the offer, the second closes the message about the refusal.
    await game.answer();
    await game.answer();
    expect(await isOffered()).toBe(staysPending);
  });

  it.each([
    ["request for the match's result", Command.H5GetMatchBoxScore, true],
    ["report of the win", Command.FinishChapterBattle, false],
  ])("stops waiting when the server refuses the %s", async (_, command, staysPending) => {
    game.allowErrors("network error Code=6501");
    const heard = recordEvents("ChallengeWaittingClose", "ChallengeResultOpen");
    game.standin.faults.add(command, { code: 6501 });
    await startBattle("win");
    await game.wait(seconds(6));
    // The waiting window closes, but no result is shown or stored, whichever of the two requests
    // was refused.
    expect([heard, results()]).toEqual([[["ChallengeWaittingClose"]], []]);
    await game.answer("ok");
    // With code 6501 a refused report drops the match at once, while the codes of the test above
    // leave it on offer after the first refusal. A refused request for the result keeps it
    // pending.
    expect(await isOffered()).toBe(staysPending);
  });

  it("waits a minute for a result that is not ready, and is offered it later on the home screen", async () => {
    game.allowErrors("network error Code=30502");
    // Thirty refusals outlast the waiting: at about three requests in 13 seconds, some 14 fall
    // within a minute.
    game.standin.faults.add(Command.H5GetMatchBoxScore, { code: 30502 }, 30);
    // The challenge screen has to be open, so that closing it later brings back the home screen.
    await game.tap("gamescene_main2/btn_challenge");
    await startBattle("loss");
    // Checks both sides of the minute: still waiting after 55 seconds, no longer after 55 + 15 =
    // 70.
    await game.wait(seconds(55));
    expect(game.openScreens()).toContain("UIChallengeWaitting");
    await game.wait(seconds(15));
    expect(game.openScreens()).not.toContain("UIChallengeWaitting");
    expect(game.box()?.content).toBe(TR("error_code_30502"));
    await game.answer();

    game.standin.faults.clear();
    // Returning to the home screen makes the offer by itself here, without the helper that asks
    // for it.
    await game.tap("challenge/btn_close");
    expect(game.box()?.content).toBe(TR("pvp_tip"));
    await game.answer();
    expect(game.openScreens()).toContain("UIChallengeResult");
  });

  it("can still fetch the late result of a match after playing other matches and reloading the page", async () => {
    game.allowErrors("network error Code=30502");
    game.standin.faults.add(Command.H5GetMatchBoxScore, { code: 30502 }, 30);
    await startBattle("win");
    await game.wait(seconds(70));
    await game.answer();
    // A second match also runs out of time, so two matches are pending when the page is reloaded.
    g_game.mgr_chapter.SendStartChapterBattle(SWEPT);
    await game.wait(seconds(70));
    await game.answer();
    await game.reload();
    expect(await isOffered()).toBe(true);
    await game.answer();

    // The game is still asking for the first result when a third match takes its place.
    g_game.mgr_chapter.SendStartChapterBattle(SWEPT);
    await game.settle();
    game.standin.faults.clear();
    // Only the third match, which was being waited for, gets its result now. The win of the first
    // must not be credited to it.
    await game.wait(seconds(6));
    expect(results()).toHaveLength(1);
    expect(g_game.mgr_chapter.ChallengeIsFinish(NEXT)).toBe(false);
    // The two older matches are offered one after the other, and each accepted offer adds one
    // stored result: 1 becomes 2, then 3.
    for (const count of [2, 3]) {
      expect(await isOffered()).toBe(true);
      await game.answer("ok");
      expect(results().length).toBe(count);
    }
    expect(await isOffered()).toBe(false);
    expect(g_game.mgr_chapter.ChallengeIsFinish(NEXT)).toBe(true);
  });

  it("stops waiting when the server's reply lacks the match result, and can then give the match up", async () => {
    game.allowErrors("VideoMatchResultArray.length == 0");
    const heard = recordEvents("ChallengeWaittingClose");
    await startBattle("win");
    const Session = game.standin.at().club.session;
    // A reply that reports success and has the right session, but carries no match result.
    const empty = new S2CH5GetMatchBoxScoreResp({ State: { Code: 1 }, Session, HeartJump: 60 });
    const body = writeFrame(Command.H5GetMatchBoxScore, empty);
    // Replaces the answer to the next request alone, whatever that request is. It must come after
    // the start of the battle, or the start would get this reply.
    vi.spyOn(game.standin, "handle").mockReturnValueOnce({ status: 200, body });
    await game.wait(seconds(6));
    expect([heard.length, game.box()?.content]).toEqual([1, TR("challenge_result_missing")]);

    // Confirming the message keeps the match, so it is offered again.
    await game.answer("ok");
    expect(await isOffered()).toBe(true);
    await game.answer("cancel");
    // The user may have meant a button of the home screen.
    expect(await isOffered()).toBe(true);
    // The offer has now been on the screen for two seconds, so the same answer that was ignored a
    // moment ago gives the match up.
    await game.wait(seconds(2));
    await game.answer("cancel");
    expect(await isOffered()).toBe(false);
  });

  it("keeps the result of a match against another user's club on the device, without reporting it to the server", async () => {
    // A match from the schedule serves as one whose result the server can supply, since no battle
    // is started here.
    const matchId = required(g_game.mgr_schedule.GetLastMatch()).match_id;
    const pending = { chapterId: 77, randomSeed: 0, matchId, isPvp: true };
    g_game.mgr_chapter.TimerSendGetMatchBoxScore(pending);
    await game.wait(seconds(6));
    // For such a match the number given as chapterId, 77, ends up as the opponent's logo.
    expect(g_game.mgr_local_challenge.GetMatchFromLocal(matchId)?.AwayLogo).toBe("77");
    expect(game.timesSent(Command.FinishChapterBattle)).toBe(0);
  });

  it("can sweep (win without a match) a stage that has all its stars", async () => {
    const heard = recordEvents("TaskFinishChllengeChapter");
    const owned = () => ({
      energy: g_game.mgr_chapter.GetCurAp(),
      medals: g_game.mgr_material_list.GetMaterialNum(1),
    });
    const { energy, medals } = owned();
    g_game.mgr_chapter.SendChapterSweep(SWEPT, 5);
    await game.settle();
    // Five sweeps at 3 energy and 2 medals each: 15 energy less and 10 medals more.
    expect(owned()).toEqual({ energy: energy - 15, medals: medals + 10 });
    // One event for the whole sweep, with the number of wins in it.
    expect(heard).toEqual([["TaskFinishChllengeChapter", { finish_count: 5 }]]);
    expect(game.box()?.title).toBe(TR("common_bonus_get_title"));
  });

  it("can play only unlocked stages, and can sweep (win without a match) only stages that have all their stars", async () => {
    const heard = recordEvents("LackOfResourcesOpen");
    // Empties the log of requests, so that the last check can show that none of these attempts
    // reached the server.
    game.standin.commands.length = 0;
    g_game.mgr_chapter.SendStartChapterBattle(LOCKED);
    await game.wait(seconds(5));
    // Stage 1015 lacks stars and gives a tip. Zero sweeps do nothing. Eight sweeps would cost 8 ×
    // 3 = 24 energy, more than the club has at the start, and open the window for missing
    // resources.
    g_game.mgr_chapter.SendChapterSweep(NEXT - 1, 1);
    g_game.mgr_chapter.SendChapterSweep(SWEPT, 0);
    g_game.mgr_chapter.SendChapterSweep(SWEPT, 8);
    await game.settle();
    expect(game.tips()).toEqual([TR("problem_stage_locked"), TR("problem_stage_stars")]);
    expect([heard.length, game.standin.commands]).toEqual([1, []]);
  });

  it("cannot start a stage while a match is on the screen", async () => {
    await game.tap("gamescene_main1/btn_last_match_result");
    await game.tap("challenge_tips4/btn_view");
    await startBattle("win");
    expect(game.box()?.content).toBe(TR("matching_can_not_battle"));
    // The client refuses by itself, before it asks the server for a match.
    expect(game.timesSent(Command.H5StartChapterBattleUpdate)).toBe(0);
  });

  it("completes a stage during the introduction even if the match is lost", async () => {
    const { mgr_guide } = g_game;
    // The client takes the introduction to be running when this guide is the current one. It needs
    // no steps for that.
    mgr_guide.guideExecute = new GuideInfo(
      { id: EGuideIndex.WelcomeChallenge, desc: "", steps: [] },
      mgr_guide,
    );
    const heard = recordEvents(
      "ChallengeViewClose",
      "ChallengeClose",
      "ChallengeResultShowTip",
      "ChallengeResultOpen",
    );
    await startBattle("loss");
    await game.wait(seconds(6));
    const names = heard.map(([name]) => name);
    // A tip takes the place of the result window, so ChallengeResultOpen must be absent.
    expect(names).toEqual(["ChallengeViewClose", "ChallengeClose", "ChallengeResultShowTip"]);
    expect([g_game.mgr_chapter.ChallengeIsFinish(NEXT), game.box()]).toEqual([true, undefined]);
  });

  it("regains energy at the same rate as on the server, and the client sends an event only once the energy is full", async () => {
    const heard = recordEvents("ChallengeRefreshPhysical");
    await game.skip(minutes(65));
    // Client and server count the energy separately, so both must arrive at 24. That is below the
    // limit of 30, and no event is due yet.
    expect([g_game.mgr_chapter.GetCurAp(), energyOf(game.standin.at()).points]).toEqual([24, 24]);
    expect(heard).toEqual([]);
    // Far longer than the last 6 points need, which also shows that the energy stops at 30.
    await game.skip(hours(3));
    expect(g_game.mgr_chapter.GetCurAp()).toBe(30);
    expect(heard.length).toBeGreaterThan(0);
  });

  it("is led to the next open stage when a mission names a locked one", () => {
    const chapter = g_game.mgr_chapter;
    const ids = (stages: (ChallengeBattle | undefined)[]) => stages.map((it) => it?.challenge_id);
    // An open stage leads to itself. Stage 1030 is locked, so the search ends at the open stage
    // that has not been played.
    const nearby = [SWEPT, 1030].map((id) => chapter.GetNearbyChallengeableCheckpoints(id));
    expect(ids(nearby)).toEqual([SWEPT, NEXT]);
    // Gives the stage before: 1016 leads to 1015. The first stage has none before it and gives
    // itself, and an unknown id gives undefined.
    const before = [SWEPT, NEXT, 5].map((id) => chapter.GetLastCheckpointsById(id));
    expect(ids(before)).toEqual([SWEPT, NEXT - 1, undefined]);
    // Two stages pay the first bronze medal, and only a locked one the first master medal.
    expect(ids(chapter.GetTopThreeIncomeExpMedalChallengeByTid(1))).toEqual([1001, 1007]);
    expect(ids(chapter.GetTopThreeIncomeExpMedalChallengeByTid(19))).toEqual([1025]);
    expect([1003, 1004, 9].map((id) => chapter.ChapterIsUnlock(id))).toEqual([true, false, false]);
  });
});

it("a new club that leaves its first challenge match by reloading the page is not offered the result, and can play it again", async () => {
  // This test is outside the group above, so it has to start its own game.
  game = await startGame({ club: "new" });
  g_game.mgr_chapter.SendStartChapterBattle(SWEPT);
  await game.settle();
  await game.reload();
  // Unlike the established club's matches, this one is dropped by the reload, and the stage must
  // be free to start again.
  expect(await isOffered()).toBe(false);

  g_game.mgr_chapter.SendStartChapterBattle(SWEPT);
  await game.wait(seconds(6));
  expect(g_game.mgr_chapter.GetChallengeStarNum(SWEPT)).toBeGreaterThan(0);
});
