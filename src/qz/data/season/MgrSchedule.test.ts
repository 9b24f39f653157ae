/*
 * Checks the season's calendar by feeding server replies to the shared `g_game.mgr_schedule` and
 * reading the answers of its queries. `match` builds a record relative to the server's clock,
 * `hold` loads records as a login does, and `merge` applies them as a later refresh. A test calls
 * `hold` first, as it discards what was held before, then `merge` if it is about changes. `match`
 * reads the clock and the user's role, which need a started game, so the tables of cases hold
 * offsets and partial records, and the test bodies build the matches.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { DAY, HOUR } from "../../../../content/facts/season";
import { g_game, startGame } from "../../../../tests/harness";
import { recordEvents } from "../../../../tests/support/recordEvents";
import {
  type MatchInfo,
  S2CRefreshMatchInfoResp,
  S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import type { MessageInit } from "../../../proto/schema";
import { EMatchState, EMatchType as Type } from "../../QGameEnum";
import type { CMatch } from "./CMatch";

type Info = MessageInit<MatchInfo>;

/**
 * The scores are stored by side, so this is a win for the user's club because `match` puts that
 * club at home.
 */
const WON = { IsFinish: 1, HomeScore: 100, AwayScore: 90 };
const LOST = { ...WON, AwayScore: 110 };
const club = (RoleId: string) => ({ RoleId, Name: `Club ${RoleId}` });
/**
 * A missing match stays in the list as undefined, so an expected list can also state which place
 * is empty.
 */
const idsOf = (matches: (CMatch | undefined)[]) => matches.map((match) => match?.match_id);

/** A home match of the user's club, `startsIn` seconds from now. */
function match(id: number, startsIn: number, rest?: Info): Info {
  // `rest` comes last and replaces whole fields: `AwayPlayerInfo: {}` also removes the role id,
  // which leaves the opponent unknown, and `StartTimeStamp: -1` overrides `startsIn`.
  return {
    MatchId: String(id),
    Type: Type.LEAGUE,
    StartTimeStamp: g_game.GetServerTime() + startsIn,
    HomePlayerInfo: club(g_game.mgr_role_info.role_id),
    AwayPlayerInfo: club("2"),
    ...rest,
  };
}

/**
 * Being in the national cup suppresses the calendar's entry for friendlies, so the default of 0
 * leaves that entry possible.
 */
function hold(MatchInfoArray: Info[], IsInNationalCup = 0) {
  const reply = new S2CUserLoginResp({ MatchInfoArray, CupInfo: { IsInNationalCup } });
  g_game.mgr_schedule.InitFromMsg(reply);
  return g_game.mgr_schedule;
}

/**
 * The manager takes this reply for the club's whole schedule. Without that, it would not look for
 * matches that a new one replaces.
 */
function merge(MatchInfoArray: Info[]): void {
  g_game.mgr_schedule.UpdateFromMessage(new S2CRefreshMatchInfoResp({ MatchInfoArray }));
}

beforeEach(async () => {
  await startGame();
});

describe("a match", () => {
  it.each<[string, number, Info, EMatchState]>([
    ["is not under way at its exact start time", 0, {}, EMatchState.Prepare],
    ["is under way a second after its start time", -1, {}, EMatchState.Matching],
    ["is not under way without an opponent", -60, { AwayPlayerInfo: {} }, EMatchState.Prepare],
    ["is not under way if it was called off", 0, { StartTimeStamp: -1 }, EMatchState.Prepare],
    [
      "is finished once the server says so, even before its start time",
      60,
      { AwayPlayerInfo: {}, ...WON },
      EMatchState.Finish,
    ],
  ])("%s", (_, startsIn, rest, stage) => {
    // If the match isn't held, the stage is undefined, which equals no expected stage, so the case
    // fails.
    expect(hold([match(1, startsIn, rest)]).FindMatchById("1")?.match_stage).toBe(stage);
  });

  it("shows the user's club under its current name", () => {
    const held = hold([match(1, 60)]).FindMatchById("1");
    // The record calls this club `Club` plus its role id, so the expected name has to come from
    // the role's data instead.
    expect(held?.home_team?.name).toBe(g_game.mgr_role_info.roleName);
    expect(held?.away_team?.name).toBe("Club 2");
  });

  // By start, the order is 4 (finished), 1 (in an hour), 2 (in two hours), 3 (in 20 days). A
  // membership of 30 days outlasts them all, while one of a day ends before match 3. That match is
  // also too far away, so the last case shows that the missing membership is the reason given
  // first.
  it.each([
    ["can be given its own lineup if another match comes before it", "2", 30 * DAY, false, ""],
    [
      "can't be given its own lineup if it is the next",
      "1",
      30 * DAY,
      false,
      "pre_set_tactics_no_time",
    ],
    [
      "can be given its own lineup if it is the next and the caller allows that",
      "1",
      30 * DAY,
      true,
      "",
    ],
    [
      "can't be given its own lineup once it is finished",
      "4",
      30 * DAY,
      true,
      "pre_set_tactics_no_time",
    ],
    [
      "can't be given its own lineup if it is weeks away",
      "3",
      30 * DAY,
      false,
      "pre_set_tactics_no_time",
    ],
    [
      "can't be given its own lineup if the club's membership ends before it",
      "3",
      DAY,
      false,
      "pre_set_tactics_no_supporter",
    ],
  ])("%s", (_, id, membership, allowNext, desc) => {
    g_game.mgr_supporter.InitFromMessage(g_game.GetServerTime() + membership);
    const schedule = hold([
      match(1, HOUR),
      match(2, 7200),
      match(3, 20 * DAY),
      match(4, -DAY, WON),
    ]);
    // An empty `desc` means that the lineup may be set, so the expected `res` is derived from it.
    expect(schedule.FindMatchById(id)?.CouldSetRoster(allowNext)).toEqual({ res: !desc, desc });
  });
});

describe("the calendar", () => {
  // Lineups lock 600 s before the start.
  it.each([
    [
      "offers the first match for a change of lineup if it starts in an hour",
      { starts: [HOUR, 2 * HOUR], next: "1", notStarted: "1", editable: "1" },
    ],
    [
      "offers the second match for a change of lineup if the first starts in ten minutes",
      { starts: [600, 7200], next: "1", notStarted: "1", editable: "2" },
    ],
    [
      "offers no match for a change of lineup if the only one left starts in ten minutes",
      { starts: [600], next: "1", notStarted: "1", editable: undefined },
    ],
    [
      "finds both the match that is under way and the next one to start",
      { starts: [-60, 7200], next: "1", notStarted: "2", editable: "2" },
    ],
    [
      "takes the earliest match as the next one, whatever the server's order",
      { starts: [2 * HOUR, HOUR], next: "2", notStarted: "2", editable: "2" },
    ],
    [
      "finds no next match if none is left",
      { starts: [], next: undefined, notStarted: undefined, editable: undefined },
    ],
  ])("%s", (_, { starts, next, notStarted, editable }) => {
    // The queries must pass over the first three: 7 is finished, 8 has no opponent yet and 9 is
    // between other clubs. As 8 and 9 start in 30 and 40 s, before any coming match of the cases,
    // they would be picked if they counted.
    const schedule = hold([
      match(7, -DAY, WON),
      match(8, 30, { Type: Type.CUP, AwayPlayerInfo: {} }),
      match(9, 40, { Type: Type.CUP, HomePlayerInfo: club("3") }),
      ...starts.map((start, index) => match(index + 1, start)),
    ]);
    // These ask for the first unfinished match, the first that starts after now, and the first
    // whose lineup is still open. With starts of 600 and 7200 s, the last one skips match 1,
    // because a lead of exactly 600 s is already locked.
    expect(
      idsOf([
        schedule.GetNextMatch(),
        schedule.GetNotStartNextMatch(),
        schedule.GetTimeLimitNextMatch(),
      ]),
    ).toEqual([next, notStarted, editable]);
  });

  it("orders matches by start, then by the home club's rank, and knows the current round", () => {
    const ranked = (Rank: number, Round: number) => ({ HomePlayerRecord: { Rank }, Round });
    // Match 3 has the worst rank but comes first, as the start counts before the rank. Matches 1
    // and 2 start together, so rank 2 goes before rank 5.
    const schedule = hold([
      match(1, 60, ranked(5, 3)),
      match(2, 60, ranked(2, 3)),
      match(3, -DAY, { ...ranked(9, 2), ...WON }),
    ]);
    expect(idsOf(schedule.GetMatchListByType(Type.LEAGUE))).toEqual(["3", "2", "1"]);
    // The league's round is that of its first unfinished match, here 3. The cup has no matches,
    // which gives 0.
    expect([Type.LEAGUE, Type.CUP].map((it) => schedule.GetCurrentRoundByMatchType(it))).toEqual([
      3, 0,
    ]);
    expect(idsOf(schedule.GetMyFinishMatch())).toEqual(["3"]);
  });

  const cup = (Round: number, result?: Info) => ({ Type: Type.CUP, Round, ...result });
  // The number says whether the club is in the national cup. The cases about the cup set it to 1,
  // which rules out the entry for friendlies. A draw is listed only if all held cup matches are
  // finished, the club won its own and a round is left: the win in round 3 qualifies, but adding
  // the open match of round 4 ends that.
  it.each<[string, string, Info[], number, string]>([
    [
      "when no match is to come",
      "and the next chance to arrange a friendly",
      [],
      0,
      "FRIENDLY_MATCH_CHECK TRAINING_DAY",
    ],
    [
      "when a friendly is to come",
      "but no chance to arrange another friendly",
      [{ Type: Type.FRIEND }],
      0,
      "TRAINING_DAY",
    ],
    [
      "after a friendly",
      "and the next chance to arrange a friendly",
      [{ Type: Type.FRIEND, ...WON }],
      0,
      "FRIENDLY_MATCH_CHECK TRAINING_DAY",
    ],
    [
      "while the club is in the national cup",
      "but no chance to arrange a friendly",
      [],
      1,
      "TRAINING_DAY",
    ],
    [
      "after a cup match is won",
      "and the draw for the cup's next round",
      [cup(3, WON)],
      1,
      "CUP_PRODUCE_PREVIEW TRAINING_DAY",
    ],
    [
      "after a cup match is lost",
      "but no further draw for the cup",
      [cup(3, LOST)],
      1,
      "TRAINING_DAY",
    ],
    [
      "once the cup's next round is drawn",
      "but no further draw for the cup",
      [cup(3, WON), cup(4)],
      1,
      "TRAINING_DAY",
    ],
    [
      "after the cup's final is won",
      "but no further draw for the cup",
      [cup(7, WON)],
      1,
      "TRAINING_DAY",
    ],
  ])("%s, lists the next training %s", (_when, _what, matches, inCup, types) => {
    const schedule = hold(
      matches.map((rest, index) => match(index + 1, 60, rest)),
      inCup,
    );
    // Entries that aren't matches have the id "0", while the matches built here count from 1.
    const entries = schedule.GetSelfScheduleMatch().filter((it) => it.match_id === "0");
    // Looking a number up in the enum gives its name. The names follow the start times, so the
    // order in `types` matters too.
    expect(entries.map((it) => Type[it.type]).join(" ")).toBe(types);
  });

  it("shows when a friendly can next be arranged, and offers one from then on", () => {
    const { curSessionStartTime } = g_game.mgr_role_info;
    g_game.SetServerTime(curSessionStartTime + 8.5 * DAY);
    // With no matches held, the list has just the entries for the friendly and the training, and
    // the friendly's comes first by start.
    const next = hold([]).GetSelfScheduleMatch().at(0);
    expect(next).toMatchObject({
      type: Type.FRIENDLY_MATCH_CHECK,
      start_time: curSessionStartTime + 9 * DAY,
    });
    g_game.SetServerTime(curSessionStartTime + 9.5 * DAY);
    const [entry] = hold([]).GetSelfScheduleMatch();
    expect(entry.type).toBe(Type.FRIENDLY_MATCH_NO_SET);
    // This time is stored while the entry for an open window is built, so the calendar has to be
    // read first, as above.
    expect(g_game.mgr_schedule.GetFriendMatchTime()).toBe(curSessionStartTime + 10.5 * DAY);
  });
});

describe("a refresh of the calendar", () => {
  it.each([
    ["replaces a play-off match by a relegation match", Type.PLAY_OFFS, Type.KNOCKOUT, ["2"]],
    ["replaces a relegation match by a league match", Type.KNOCKOUT, Type.LEAGUE, ["2"]],
    [
      "keeps a play-off match when another one is added",
      Type.PLAY_OFFS,
      Type.PLAY_OFFS,
      ["1", "2"],
    ],
    [
      "keeps a league match when a play-off match is added",
      Type.LEAGUE,
      Type.PLAY_OFFS,
      ["1", "2"],
    ],
  ])("%s", (_, held, added, left) => {
    const schedule = hold([match(1, DAY, { Type: held })]);
    // The reply leaves out match 1, as a match that it still lists is never replaced. Both start
    // at the same time, so match 1 goes if it is a play-off or relegation match and the new type
    // differs.
    merge([match(2, DAY, { Type: added })]);
    expect(idsOf(schedule.GetSelfMatch())).toEqual(left);
  });

  it("keeps all play-off and relegation matches that the server lists for the same time", () => {
    const schedule = hold([]);
    // Each of the two would replace the other by type and start, but the reply lists both.
    merge([match(1, DAY, { Type: Type.PLAY_OFFS }), match(2, DAY, { Type: Type.KNOCKOUT })]);
    expect(idsOf(schedule.GetSelfMatch())).toEqual(["1", "2"]);
  });

  it("holds a running match only once after the server has changed its type", () => {
    const schedule = hold([match(1, -3000, { Type: Type.PLAY_OFFS })]);
    // The match isn't found under its new type and is entered as new. Its id must then be removed
    // from the old type, or it would be listed as running twice.
    merge([match(1, -3000, { Type: Type.KNOCKOUT })]);
    expect(schedule.GetRunningMatchList()).toEqual(["1"]);
    merge([match(1, -3000, { Type: Type.LEAGUE, ...WON })]);
    expect(schedule.GetRunningMatchList()).toEqual([]);
    expect(idsOf(schedule.GetSelfMatch())).toEqual(["1"]);
  });

  it.each([
    ["the same type", Type.PLAY_OFFS],
    ["another type", Type.KNOCKOUT],
  ])("keeps a result that the reply doesn't have yet, if the match now has %s", (_, type) => {
    const schedule = hold([match(1, -3000, { Type: Type.PLAY_OFFS, ...WON })]);
    // A record without a result is skipped entirely if the match is already finished, so its new
    // type isn't taken over either.
    merge([match(1, -3000, { Type: type })]);
    expect(schedule.GetSelfMatch().map((it) => [it.match_id, it.match_stage])).toEqual([
      ["1", EMatchState.Finish],
    ]);
  });

  it("announces a new friendly once, and the third win in the play-offs", () => {
    hold([]);
    const heard = recordEvents("ScheduleCheckDailyArrangeFriendlyMatch", "MatchPlayOffWin");
    // The friendly is repeated in each reply but is new just the first time. The index gives the
    // play-off matches different starts.
    const series = (...results: Info[]) => [
      match(9, DAY, { Type: Type.FRIEND }),
      ...results.map((result, index) =>
        match(index + 1, index, { Type: Type.PLAY_OFFS, ...result }),
      ),
    ];
    merge(series(WON, LOST, WON));
    expect(heard.flat()).toEqual(["ScheduleCheckDailyArrangeFriendlyMatch"]);
    // Wins are counted anew from each reply, including those already held: the first had two, this
    // one has three. `slice(1)` drops the announcement heard before, so a repeated one would show
    // up here.
    merge(series(WON, LOST, WON, WON));
    expect(heard.flat().slice(1)).toEqual(["MatchPlayOffWin"]);
  });
});

describe("the national cup's bracket", () => {
  /** A knockout match. Its id is made of the round and both clubs. */
  const tie = (Round: number, [home, away]: string) =>
    match(Number(`${Round}${home}${away}`), Round * DAY, {
      ...{ Type: Type.COUNTRY_CUP_KNOCKOUT, Round },
      ...{ HomePlayerInfo: club(home), AwayPlayerInfo: club(away) },
    });
  const slots = () =>
    idsOf(
      [1, 2, 3, 4].map((it) => g_game.mgr_schedule.NationalCupInfo.GetQuaterGroupData(it)?.now),
    );

  it("finds the semi-finals and quarter-finals that led to the final, those of its away side first", () => {
    const quarters = ["12", "34", "56", "78"].map((clubs) => tie(2, clubs));
    // `cup` stays valid after the refresh, which updates this object. Another `hold` would put a
    // new one in its place.
    const cup = hold([...quarters, tie(3, "14"), tie(3, "67")], 1).NationalCupInfo;
    expect(cup.FinalMatchGroup).toBeUndefined();
    merge([tie(4, "47")]);
    const final = cup.FinalMatchGroup;
    // An id such as 367 reads as round 3, club 6 at home to club 7. The final is 4 against 7, so
    // its away side came from 367 and its home side from 314.
    expect(idsOf([final?.now, final?.prev_away, final?.prev_home])).toEqual(["447", "367", "314"]);
    // The same rule goes one round back: 7 and 6 of match 367 lead to 278 and 256, then 4 and 1 of
    // match 314 to 234 and 212.
    expect(slots()).toEqual(["278", "256", "234", "212"]);
  });

  it("leaves a place empty while it is undecided who plays there", () => {
    // Club 0 stands for an undecided side. It appears in both the final and match 300, but that
    // must not link the two.
    const { NationalCupInfo: cup } = hold([tie(3, "14"), tie(3, "00"), tie(4, "40")], 1);
    const final = cup.FinalMatchGroup;
    expect(idsOf([final?.prev_away, final?.prev_home])).toEqual([undefined, "314"]);
  });

  it("can show a final without the rounds before it", () => {
    const final = hold([tie(4, "47")], 1).NationalCupInfo.FinalMatchGroup;
    expect(final).toMatchObject({ in_match: false, is_self: false });
    // `slots` reads the shared game, so it sees the bracket that `hold` has just built. A missing
    // group and a group without a match both count as empty.
    expect(slots().filter(Boolean)).toEqual([]);
  });
});
