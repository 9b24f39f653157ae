/*
 * Plays through the schedule screens, the user's own and other clubs', in a running game. Each
 * test starts a game, opens a list, moves the clock past a kick-off, deadline or training day, and
 * compares what the rows show with two sources: the client's managers under g_game and the world
 * held by game.standin. Some tests change that world or the client's state first, and then reload
 * or reopen so that the screen is drawn from the new data. Others leave the list open on purpose,
 * to see it update by itself.
 */
import { expect, it } from "vitest";
import { List, stage } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { VideoMatchResult } from "../../src/proto/msgprotoclass_qz";
import type { CMatch } from "../../src/qz/data/season/CMatch";
import { EMatchType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { URichLabel } from "../../src/ui_ext/URichLabel";
import { Temper, temperOf } from "../../standin/handlers/friendlies";
import { boxScores } from "../../standin/messages/matches";
import { findMatch } from "../../standin/world/battles";
import { finishedMatchesOf } from "../../standin/world/matches";
import { days, g_game, hours, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { pointIn } from "../harness/controls";
import entries from "../support/entries/season";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { CLOSE, HELD, nextOpponentId, OPEN_ROSTER, starter } from "../support/roster";
import { follow } from "../support/screenEntry";

const OWN = "myschedules/lst_match";
const THEIRS = "friendschedules/lst_match";

/**
 * Searches the list's data instead of its drawn cells, so a match is found by its position in the
 * array: the fifth entry gives "myschedules/lst_match/#4". The index is fixed when the path is
 * built, so callers whose list may be rebuilt call this again instead of keeping the string.
 * Throwing on -1 keeps a missing match from turning into a path that ends in "#-1".
 */
function rowOf(game: TestGame, isWanted: (match: CMatch) => boolean, list = OWN): string {
  const index = (game.control(list, List).array as CMatch[]).findIndex(isWanted);
  if (index < 0) throw new Error("The schedule has no such row");
  return `${list}/#${index}`;
}

/**
 * Expects the schedule to be open already, because its first steps are the closing ones.
 */
async function reopen(game: TestGame): Promise<void> {
  await follow(game, [...entries.UIMySchedule.close, ...entries.UIMySchedule.open]);
}

it("a match's row in the schedule shows the start time, then a live button, then the score, and opens the report", async () => {
  const game = await startGame();
  const match = required(g_game.mgr_schedule.GetNextMatch());
  await follow(game, entries.UIMySchedule.open);
  // Compares by identity, so the client must keep the same match object through the reopenings
  // below.
  const row = () => rowOf(game, (it) => it === match);
  // The list opens with the latest finished match in its first cell, which need not be the first
  // entry of the data.
  const top = game.control(`${OWN}/item0`).dataSource;
  expect(top).toBe(g_game.mgr_schedule.GetLastMatch());
  expect(game.text(row())).toContain(
    g_game.tools.FormatMonthTime("schedule_mine_time", match.start_time),
  );

  // start_time is in seconds, like the server time, so this lands five minutes after the start,
  // while the match is still being played.
  await game.skip(seconds(match.start_time - g_game.GetServerTime()) + minutes(5));
  await reopen(game);
  expect(game.isShown(`${row()}/btn_live`)).toBe(true);
  expect(game.isShown(`${row()}/rlb_time`)).toBe(false);
  await game.tap(`${row()}/img_match`);
  await game.until(() => game.openScreens().includes("UIMatch"));
  await game.tap("game_match/btn_close");

  await game.skip(hours(2));
  await reopen(game);
  const at = game.standin.at();
  // Finished matches run from oldest to latest, so the reversed list begins with the one just
  // played. The result holds the home side first.
  const [home, away] = finishedMatchesOf(at, at.club.id).toReversed()[0].played.result;
  // The score comparison binds tighter than ===, so this asks whether the side that won is the
  // user's. With home 98, away 91 and the user away, true === false gives a loss, and the row
  // reads "91-98 L", away score first.
  const hasWon = home.score > away.score === match.home_is_self;
  expect(game.text(row())).toContain(`${away.score}-${home.score} ${hasWon ? "W" : "L"}`);

  // Moves the list off its opening position; otherwise a list that jumped back when the report
  // closed would go unnoticed.
  await game.drag(row(), { y: 150 });
  const { scrollBar } = game.control(OWN, List);
  const position = scrollBar.value;
  await game.tap(`${row()}/img_match`);
  expect(game.texts("challenge_tips_bg")).toEqual(
    expect.arrayContaining([`${home.score}`, `${away.score}`]),
  );
  await game.tap("challenge_tips_bg/btn_close");
  expect(scrollBar.value).toBe(position);
});

it("a club with membership can set a later match's lineup from the schedule without changing its usual one", async () => {
  const game = await startGame({ supporter: true });
  const { club } = game.standin.at();
  // A copy, so that the comparison below still holds the old order if the club's own array is
  // changed in place.
  const starters = [...club.starters];
  await follow(game, entries.UIMySchedule.open);
  const next = g_game.mgr_schedule.GetNextMatch();
  // If no such match existed, later would be undefined and rowOf would throw on the next step, so
  // the optional access further down never hides a missing match.
  const later = g_game.mgr_schedule.GetSelfMatch().find((it) => !it.is_finish && it !== next);
  const preset = `${rowOf(game, (it) => it === later)}/btn_pre_set`;
  expect(game.isShown(`${rowOf(game, (it) => it === next)}/btn_pre_set`)).toBe(false);

  await game.tap(preset);
  await game.drag(starter(0), starter(1), HELD);
  await game.tap(CLOSE);
  await game.answer("ok");
  const { lineups } = game.standin.world.matches.find(({ id }) => id === later?.match_id) ?? {};
  // The match's own lineup now starts with the former second starter, while the club's usual
  // starters are as they were.
  expect([lineups?.[club.id].starters[0], club.starters]).toEqual([starters[1], starters]);

  // The button was drawn for a membership that has been cut short since.
  g_game.mgr_supporter.UpdateEndTime(0);
  await game.tap(preset);
  await expectBox(game, TR("Supporter_not_buy"));
  expect(game.openScreens()).toContain("UISupporter");
});

it("a mere look at a later match's lineup leaves it tied to the usual one, until a member sets his former one for it", async () => {
  const game = await startGame({ supporter: true });
  const { club } = game.standin.at();
  const former = [...club.starters];
  const later = required(g_game.mgr_schedule.GetSelfMatch().find((it) => it.CouldSetRoster().res));
  // Looks the match up afresh on each call, and gives undefined while the match has no lineup of
  // its own and follows the usual one.
  const own = () => findMatch(game.standin.at(), later.match_id)?.lineups?.[club.id]?.starters;
  const openPreset = async () => {
    await follow(game, entries.UIMySchedule.open);
    await game.tap(`${rowOf(game, (it) => it === later)}/btn_pre_set`);
  };
  await openPreset();
  await game.tap(CLOSE);
  expect(game.box()).toBeUndefined();
  await follow(game, [...entries.UIMySchedule.close, OPEN_ROSTER]);
  await game.drag(starter(0), starter(1), HELD);
  await game.tap(CLOSE);
  await game.answer();
  const usual = [...club.starters];
  // The usual lineup has its first two starters swapped, and the match that was merely looked at
  // still has nothing stored.
  expect([usual, own()]).toEqual([[former[1], former[0], ...former.slice(2)], undefined]);

  // The same swap is made in all four passes, and each starts from what the last one left. From
  // the usual order it produces the former one, which is stored for the match; from there it leads
  // back to the usual order, which removes the match's own lineup. That leaves the second round
  // the same starting point as the first.
  for (const isPutAway of [false, true]) {
    for (const [set, notice] of [
      [former, "set_tactics_success1"],
      [undefined, "roster_usual_again"],
    ] as const) {
      await openPreset();
      await game.drag(starter(0), starter(1), HELD);
      // The stage loses focus between the change and the closing of the screen, which must alter
      // neither the notice nor what is stored.
      if (isPutAway) stage.emit("blur");
      await game.tap(CLOSE);
      await expectBox(game, TR(notice));
      expect([club.starters, own()]).toEqual([usual, set]);
      // openPreset opens the schedule each time, so it has to be closed before the next pass.
      await follow(game, entries.UIMySchedule.close);
    }
  }
});

it("the schedule counts down to the training day only in that day's row, even when list cells are reused", async () => {
  const game = await startGame();
  const heard = recordEvents("TrainingOpen", "FriendMatchOpen", "TeamDetailsOpen");
  await follow(game, entries.UIMySchedule.open);
  const row = () => rowOf(game, (it) => it.type === EMatchType.TRAINING_DAY);
  expect(game.text(row())).toContain(TR("training_cycle_timer_buff1", ""));
  const list = game.control(OWN, List);
  list.scrollTo(0);
  // Gives the countdown time to tick after scrolling, so a cell that kept its old timer when given
  // another match would show it.
  await game.wait(seconds(3));
  expect(game.text(OWN)).not.toContain(TR("training_cycle_timer_buff1", ""));

  const waiting = rowOf(game, (it) => it.type === EMatchType.FRIENDLY_MATCH_CHECK);
  await game.tapAt(pointIn(game.control(waiting), 0.5, 0.5));
  expect(heard).toEqual([]);

  const { start_time } = game.control(row()).dataSource as CMatch;
  // Thirty seconds are left here, so the text ends in two-digit seconds; the 31 seconds waited
  // next end one second into the training.
  await game.skipTo(start_time - 30);
  expect(game.text(row())).toMatch(/ \d\ds$/);
  await game.wait(seconds(31));
  expect(game.text(row())).toBe(TR("training_in_progress"));
  await game.wait(minutes(2));
  // By now the row counts down to the following training day, a week after this one, so just under
  // seven days remain.
  expect(game.text(row())).toMatch(/ 07d | 06d /);
});

it("the schedule also offers a friendly and announces the cup's draw, in rows between the matches", async () => {
  const game = await startGame({ day: 6 });
  const { world } = game.standin;
  // With the later cup rounds gone, the next opponent isn't known yet and the draw gets a row of
  // its own.
  world.matches = world.matches.filter((it) => it.type !== EMatchType.CUP || it.round === 1);
  const [tie] = finishedMatchesOf(game.standin.at(), world.clubs[0].id).filter(
    (it) => it.type === EMatchType.CUP,
  );
  // Puts the tie's first side far ahead. The change is made on the world itself, so the reload has
  // to follow for the client to read it.
  tie.played.result[0].score = 200;
  await game.reload();
  const heard = recordEvents("FriendMatchOpen");
  await follow(game, entries.UIMySchedule.open);
  const draw = rowOf(game, (it) => it.type === EMatchType.CUP_PRODUCE_PREVIEW);
  expect(game.text(draw)).toMatch(/^Next cup opponent TBA \d+\/\d+ \d\d:\d\d$/);
  const friendly = rowOf(game, (it) => it.type === EMatchType.FRIENDLY_MATCH_NO_SET);
  expect(game.isShown(`${friendly}/spt_corner`)).toBe(true);
  await game.tap(`${friendly}/img_team`);
  expect(heard).toHaveLength(1);
});

it("an open schedule stops offering a friendly once a rival has accepted one or the deadline has passed", async () => {
  const typesOf = (game: TestGame) =>
    (game.control(OWN, List).array as CMatch[]).map((match) => match.type);
  // Checks that the offer is there to begin with, since its absence later would otherwise prove
  // nothing.
  const start = async () => {
    const game = await startGame({ day: 10 });
    await follow(game, entries.UIMySchedule.open);
    expect(typesOf(game)).toContain(EMatchType.FRIENDLY_MATCH_NO_SET);
    return game;
  };
  const accepted = await start();
  const at = accepted.standin.at();
  const [{ id }] = at.world.clubs.filter((it) => temperOf(at, it) === Temper.AcceptsLater);
  g_game.mgr_friend_match.SendInvitation(id, true);
  // Long enough for the rival's delayed answer; the short wait after it lets the open list catch
  // up.
  await accepted.skip(minutes(12));
  await accepted.wait(seconds(3));
  expect(typesOf(accepted)).toContain(EMatchType.FRIEND);
  expect(typesOf(accepted)).not.toContain(EMatchType.FRIENDLY_MATCH_NO_SET);

  const missed = await start();
  // The offer ends ten minutes, or 600 seconds, before the friendly would be played.
  await missed.skipTo(g_game.mgr_schedule.GetFriendMatchTime() - 600);
  await missed.wait(seconds(1));
  expect(typesOf(missed)).not.toContain(EMatchType.FRIENDLY_MATCH_NO_SET);
});

it("the schedule's second tab invites the user to a challenge, and then lists its result", async () => {
  const game = await startGame();
  await follow(game, [...entries.UIMySchedule.open, "myschedules/tab_change/item1"]);
  expect(game.isShown("myschedules/btn_challenge")).toBe(true);

  const at = game.standin.at();
  const [{ id, played }] = finishedMatchesOf(at, at.club.id);
  const result = new VideoMatchResult({ MatchId: id, BeginTime: "0", ...boxScores(played) });
  g_game.mgr_local_challenge.SaveMatchToLocal(result, "1");
  // The result was saved behind the open screen's back, so the schedule is opened again to load
  // it.
  await reopen(game);
  expect(game.text(OWN)).toContain(TR("Scrimmages_tip2"));
  await game.tap("myschedules/tab_change/item1");
  expect(game.isShown("myschedules/btn_challenge")).toBe(false);
  // Both tabs fill the same list, so the path that led to matches before now leads to the saved
  // challenge.
  await game.tap(`${OWN}/#0/img_team`);
  await game.tap("challenge_tips_bg/btn_close");
  expect(game.text(OWN)).toContain(`${played.result[1].score}-${played.result[0].score}`);
});

it("another club's schedule, left open over its match, marks it as live and then shows the score", async () => {
  const game = await startGame();
  const club = game.standin.at(nextOpponentId()).club;
  g_game.mgr_schedule.QueryFriendSchedule({ team_id: club.id, team_name: club.name });
  await game.settle();
  const isComing = (match: CMatch) => match.start_time > g_game.GetServerTime();
  // Kept as a fixed path, unlike in other tests: once this match starts, isComing would pick out
  // the one after it.
  const row = rowOf(game, isComing, THEIRS);
  await game.skipTo((game.control(row).dataSource as CMatch).start_time - 3);
  expect(game.isShown(`${row}/btn_live`)).toBe(false);
  // Goes from three seconds before the start to three seconds after it, with the list open
  // throughout.
  await game.wait(seconds(6));
  expect(game.isShown(`${row}/btn_live`)).toBe(true);
  for (let half = 0; half < 4; half++) await game.skip(minutes(30));
  await game.wait(seconds(2));
  expect([`${row}/btn_live`, `${row}/lb_score`].map((it) => game.isShown(it))).toEqual([
    false,
    true,
  ]);
});

it("the schedule doesn't open if the server refuses to refresh it", async () => {
  const game = await startGame({ allowErrors: ["network error Code=-1"] });
  // Has to be in place before the schedule opens, because opening it is what sends the refresh.
  game.standin.faults.add(Command.RefreshMatchInfo, { code: -1 });
  await follow(game, entries.UIMySchedule.open);
  expect(game.openScreens()).not.toContain("UIMySchedule");
});

it("another club's schedule shows the results from that club's point of view", async () => {
  const game = await startGame();
  const heard = recordEvents("TeamDetailsOpen");
  const met = required(g_game.mgr_schedule.GetLastLeagueMatch());
  const { team_id, name: team_name } = required(met.home_is_self ? met.away_team : met.home_team);
  // The event alone opens the screen without any matches; the query further down is what fills it.
  g_game.message.Send(EGameEvent.FriendScheduleOpen, { team_id, team_name });
  await game.settle();
  expect(game.text(THEIRS)).toBe(TR("schedule_no_matches"));

  g_game.mgr_schedule.QueryFriendSchedule({ team_id, team_name });
  await game.settle();
  const row = rowOf(game, (it) => it.match_id === met.match_id, THEIRS);
  expect(game.text(`${THEIRS}/item3`)).toBe(game.text(row));
  // Everything is mirrored. If the user won 98-91 at home, the other club's row has "@", the
  // user's name, "91-98" and "L".
  expect(game.text(row)).toBe(
    [
      met.home_is_self ? "@" : "VS",
      g_game.mgr_role_info.roleName,
      `${met.away_score}-${met.home_score}`,
      met.is_self_win ? "L" : "W",
    ].join(" "),
  );
  // Picks out the part of the score drawn in the fainter colour, which belongs to the user's club
  // as the opponent here. The hyphen goes with it: "-98" if the user was at home, "98-" if away.
  const faint = /\[66738A\]([-\d]+)/.exec(game.control(`${row}/lb_score`, URichLabel).text)?.[1];
  expect(faint).toBe(met.home_is_self ? `-${met.home_score}` : `${met.away_score}-`);
  await game.tap(`${row}/img_team`);
  expect(heard).toEqual([["TeamDetailsOpen", [g_game.mgr_role_info.role_id], true]]);
});

it("a club of another league plays a match a day, and its form shows the latest results", async () => {
  const game = await startGame();
  const club = required(game.standin.at().world.clubs.find((it) => !it.inLeague));
  const { id: team_id, name: team_name } = club;
  const results = async () => {
    g_game.mgr_schedule.QueryFriendSchedule({ team_id, team_name });
    await game.settle();
    // True stands for a win by this club: the home side won and it was at home, or the home side
    // lost and it was away.
    return (game.control(THEIRS, List).array as CMatch[])
      .filter((it) => it.type === EMatchType.LEAGUE && it.is_finish)
      .map((it) => it.is_home_win === (it.home_team?.team_id === team_id));
  };
  const earlier = await results();
  await game.skip(days(2));
  const all = await results();
  // Two days add exactly two results at the end, and the earlier ones keep their order and
  // outcome.
  expect([all.length, all.slice(0, -2)]).toEqual([earlier.length + 2, earlier]);
  g_game.mgr_team_info.OpenTeamDetails(team_id);
  await game.settle();
  const form = g_game.mgr_team_info.GetTeamInfoById(team_id);
  expect(form?.GetIsWinForResultOfTheLastFiveMatchesList()).toEqual(all.slice(-5));
});
