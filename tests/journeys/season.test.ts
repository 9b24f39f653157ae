import { expect, it, vi } from "vitest";
import { HOUR, MINUTE } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMatchState, EMatchType } from "../../src/qz/QGameEnum";
import { findMatch } from "../../standin/world/battles";
import { scheduleMatch } from "../../standin/world/matches";
import { startOfDay } from "../../standin/world/state";
import { days, g_game, minutes, seconds, startGame, type TestGame } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

const refreshes = (game: TestGame) => game.timesSent(Command.RefreshMatchInfo);

/**
 * Throws instead of returning undefined, so that callers can read the match's fields directly.
 * Tests that expect no next match call GetNextMatch themselves.
 */
function nextMatch() {
  const match = g_game.mgr_schedule.GetNextMatch();
  if (!match) throw new Error("The club has no next match");
  return match;
}

it.each([
  { club: "established", played: 8, stars: 39, energy: 21 },
  { club: "new", noGuides: true, played: 0, stars: 0, energy: 30 },
] as const)("a login loads the $club club's squad, matches and challenges", async (it) => {
  const game = await startGame({ club: it.club });
  const { mgr_roster, mgr_schedule, mgr_chapter } = g_game;
  const { club } = game.standin.at();
  expect(mgr_roster.GetArrayPlayerId()).toEqual(club.players.map((player) => player.id));
  expect(mgr_roster.GetEditRosterData().arrStartPlayerId).toEqual(club.starters);
  const finished = mgr_schedule.GetMyFinishMatch();
  expect(finished.filter(({ type }) => type === EMatchType.LEAGUE)).toHaveLength(it.played);
  // A club without a finished league match has no match to take an id from, and the box score then
  // holds an empty id.
  expect(mgr_schedule.LastMatchBoxScore.MatchId).toBe(
    mgr_schedule.GetLastLeagueMatch()?.match_id ?? "",
  );
  // Both clubs stand before round 9, although the new one has played no league match.
  expect(nextMatch().round).toBe(9);
  expect(mgr_schedule.GetScheduleCenterData().filter((entry) => entry.desc)).toHaveLength(3);
  expect(mgr_chapter.GetAllChapterStarNum()).toEqual({ cur: it.stars, max: 90 });
  expect(mgr_chapter.GetCurAp()).toBe(it.energy);
});

it("as time passes, a match changes from coming to live to finished, and the next one takes its place", async () => {
  const game = await startGame();
  const ends = recordEvents("CurMatchEndInToday");
  // The second pass proves that the following match has really taken over. The recorded events add
  // up, so one is expected after the first day and two after the second.
  for (const day of [1, 2]) {
    const match = nextMatch();
    await game.skipTo(match.start_time - 30);
    expect(match.match_stage).toBe(EMatchState.Prepare);
    // The refreshes counted below start from here, 30 seconds before the match begins.
    game.standin.commands.length = 0;

    // This minute crosses the start of the match. The next skip ends 45 and a half minutes into
    // it, and fewer than 5 refreshes may have been sent by then.
    await game.skip(minutes(1));
    await game.skip(minutes(45));
    expect(match.match_stage).toBe(EMatchState.Matching);
    expect(refreshes(game)).toBeLessThan(5);

    const { end } = required(findMatch(game.standin.at(), match.match_id)?.played);
    // Stops 30 seconds before the end, and the wait leaves 10. The match must still be live, but
    // the count has to pass 5 by now: the game asks more often as the end comes near.
    await game.skip(seconds(end - game.standin.now - 30));
    await game.wait(seconds(20));
    expect(match.match_stage).toBe(EMatchState.Matching);
    expect(refreshes(game)).toBeGreaterThan(5);

    await game.until(() => ends.length === day, seconds(30));
    await game.settle();
    // toBe compares identity: the object that was the next match is now the last one, updated in
    // place.
    expect(g_game.mgr_schedule.GetLastMatch()).toBe(match);
    expect(match.home_score).toBeGreaterThan(0);
    // Other clubs' matches may end a little later.
    await game.skip(minutes(10));
    // Once the matches are over, the frequent requests have to stop: at most 2 more may follow in
    // 20 seconds.
    const asked = refreshes(game);
    await game.wait(seconds(20));
    expect(refreshes(game)).toBeLessThanOrEqual(asked + 2);
  }
});

it("the game keeps track of a match that is running at login until its end, even if one refresh is refused", async () => {
  const game = await startGame({ matchUnderWay: true });
  const match = nextMatch();
  expect(g_game.mgr_schedule.GetRunningMatchList()).toContain(match.match_id);
  // The refusal must neither open a message box nor keep the game from noticing the end of the
  // match.
  game.standin.faults.add(Command.RefreshMatchInfo, { code: -1 });
  await game.skip(minutes(90));
  expect(game.box()).toBeUndefined();
  await game.until(() => match.is_finish, seconds(10));
  const done = vi.fn();
  // With no match running any more, the callback has to be called at once: no time passes before
  // the check.
  g_game.mgr_schedule.RefreshRunningMatch(done);
  expect(done).toHaveBeenCalledOnce();
});

it("the end of the club's match shows within seconds, even if it lasted 90 minutes", async () => {
  const game = await startGame({ matchUnderWay: true });
  const match = nextMatch();
  const played = required(findMatch(game.standin.at(), match.match_id)?.played);
  played.end = match.start_time + 90 * MINUTE;
  await game.skipTo(match.start_time + 48 * MINUTE);
  await game.skipTo(played.end - 10);
  // The clock stands 10 seconds before the end, so the game has about 10 seconds after it to
  // notice.
  await game.until(() => match.is_finish, seconds(20));
});

it("a live match stays in the schedule, even if the server only names the finished ones when asked for results", async () => {
  const game = await startGame({ matchUnderWay: true });
  changeReplies(game, Command.RefreshMatchInfo, (reply, { MatchIds }) => {
    // A request that names no matches keeps its full reply. One that names some loses those still
    // running, which the game must not take as a sign that they are gone.
    if (MatchIds.ObjN64Array.length > 0)
      reply.MatchInfoArray = reply.MatchInfoArray.filter((match) => match.IsFinish === 1);
  });
  const match = nextMatch().match_id;
  g_game.mgr_schedule.RefreshRunningMatch();
  await game.settle();
  expect(nextMatch().match_id).toBe(match);
});

it("if a play-off match is added when the club has no matches left, the game knows of it by the next day", async () => {
  const game = await startGame({ day: 20 });
  const { world, club } = game.standin.at();
  const tomorrow = startOfDay(world, 21);
  // Goes to half an hour before day 21 begins, when the club has nothing left to play.
  await game.skip(seconds(tomorrow - game.standin.now) - minutes(30));
  await game.wait(seconds(10));
  expect(g_game.mgr_schedule.GetNextMatch()).toBeUndefined();

  const sides = { homeId: club.id, awayId: world.clubs[1].id };
  const type = EMatchType.PLAY_OFFS;
  const { id } = scheduleMatch(world, { type, round: 2, start: tomorrow + HOUR, ...sides });
  // Passes midnight by about a minute. The play-off starts an hour into the day, so the game must
  // know of it well before then.
  await game.skip(minutes(31));
  expect(nextMatch().match_id).toBe(id);
});

it("after sleeping through the season's end, the game reads the last results once", async () => {
  const game = await startGame({ matchUnderWay: true });
  const ends = recordEvents("CurMatchEndInToday");
  // The match that was running at login ends during this jump, yet no event may report it as an
  // end in the current day. After 10 seconds to catch up, no refresh may be sent either.
  await game.skip(days(14));
  await game.wait(seconds(10));
  expect(g_game.mgr_schedule.GetNextMatch()).toBeUndefined();
  game.standin.commands.length = 0;
  await game.wait(seconds(20));
  expect([ends, refreshes(game)]).toEqual([[], 0]);
});

it("another club's schedule is kept apart from the user's own", async () => {
  const game = await startGame();
  const heard = recordEvents("FriendScheduleOpen", "ScheduleDataUpdate");
  const { id, name } = game.standin.world.clubs[3];
  const club = { team_id: id, team_name: name };
  g_game.mgr_schedule.QueryFriendSchedule(club);
  await game.settle();
  // The whole list is compared, so a ScheduleDataUpdate would fail the test: loading another
  // club's matches must not count as a change to the user's schedule.
  expect(heard).toEqual([["FriendScheduleOpen", club]]);
  const theirs = g_game.mgr_schedule.FindTeamScheduleMatchByTeamId(id);
  expect(theirs.filter((match) => !match.is_self_match)).toHaveLength(16);
  expect(g_game.mgr_schedule.FindMatchById(theirs[0].match_id)?.round).toBe(1);
});
