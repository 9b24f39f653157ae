/*
 * Feeds hand-made frames to `applyFrame` on a small fake match and checks the state after each
 * step. `newMatch` builds the match and returns two helpers bound to its state: one applies a
 * frame of which a test names only the parts it needs, the other applies a frame with a single
 * event. State carries over between calls in a test, so their order matters.
 */
import { describe, expect, it } from "vitest";
import { EPlayerData } from "../../QGameEnum";
import { EventMap } from "../MatchEventMap";
import type { Frame } from "../record/Frame";
import type { MatchHeadInfo } from "../record/MatchHeadInfo";
import { applyFrame } from "./applyFrame";
import { MatchState } from "./MatchState";

const BOUNDARY = 100;

/**
 * Six ids in a row: `idsFrom(11)` gives "11" to "16".
 */
const idsFrom = (first: number) => Array.from({ length: 6 }, (_, place) => `${first + place}`);

/**
 * By default, the home players have the ids 1 to 6, and the away players 11 to 16. `PlayerList`
 * stores the away players' ids plus 2,000,000, as a match record may.
 */
function newMatch(awayIds = idsFrom(11), PlayerList = ["0", ...idsFrom(1), ...idsFrom(2_000_011)]) {
  const club = (ids: string[]) => ({
    AllPlayer: ids,
    StartPlayer: ids.slice(0, 5),
    Player: ids.map((PlayerId) => ({ PlayerId, Name: `No. ${PlayerId}`, Number: 7 })),
  });
  // The five period ends make four quarters and one overtime, so `curQuarter` can reach 4.
  const head = {
    PlayerList,
    HomeScore: club(idsFrom(1)),
    AwayScore: club(awayIds),
    QuarterFrame: [BOUNDARY, 200, 300, 400, 500],
  };
  const state = new MatchState(head as unknown as MatchHeadInfo);
  const apply = (parts: Partial<Frame>, frameNumber = 1) => {
    // `applyFrame` loops over these lists without checking that they exist, so each needs at least
    // an empty one.
    const lists = {
      players: [],
      events: [],
      shortPlayers: [],
      boxScoreChange: [],
      medalChange: [],
    };
    applyFrame(state, { ...lists, pauseState: false, ...parts }, frameNumber, {});
  };
  const tell = (id: EventMap, ...paramList: string[]) =>
    apply({ events: [{ type: 0, idList: [id], paramList }] });
  return { state, apply, tell };
}

const HOME_FOUL = {
  boxScoreChange: [{ index: 1, changes: [{ statistic: EPlayerData.PF, increment: 1 }] }],
};

describe("applying a frame", () => {
  // Three fouls are allowed in a quarter and two in overtime, so the fourth or the third brings
  // the bonus. At 120 s in the last quarter one foul is enough, while at 121 s the normal count
  // still applies.
  it.each([
    ["the fourth team foul in the first quarter", 4, { period: 0, remainTime: 100 }],
    [
      "the fourth team foul while more than 120 s are left in the last quarter",
      4,
      { period: 3, remainTime: 121 },
    ],
    [
      "the first team foul in the last 120 s of the last quarter",
      1,
      { period: 3, remainTime: 120 },
    ],
    ["the third team foul in overtime", 3, { period: 4, remainTime: 200 }],
  ])("starts a club's foul bonus at %s", (_, fouls, { period, remainTime }) => {
    const { state, apply } = newMatch();
    state.curQuarter = period;
    apply({ time: { handleTime: 24, remainTime } });
    for (let foul = 0; foul < fouls; foul++) {
      // Checked before each foul, so a bonus that starts one foul too early fails.
      expect(state.foul.is_home_bonus).toBe(false);
      apply(HOME_FOUL);
    }
    // A frame without a foul must neither raise the count nor end the bonus. Only the boundary
    // frame clears both.
    apply({});
    expect(state.foul).toMatchObject({ home: fouls, is_home_bonus: true, is_away_bonus: false });
    apply({}, BOUNDARY);
    expect(state.foul).toMatchObject({ home: 0, is_home_bonus: false });
  });

  it("starts a club's foul bonus even without a new foul if the club has enough already", () => {
    const { state, apply } = newMatch();
    state.foul.away = 4;
    apply({});
    expect(state.foul).toMatchObject({ is_home_bonus: false, is_away_bonus: true });
  });

  it("finds a player by his id even if the record stores the id with an offset", () => {
    const { state, apply, tell } = newMatch();
    tell(EventMap.Substitution, "2", "16", "12");
    // Away ids "11" to "16" have the indexes 7 to 12, so "16" puts 12 where "12" had 8.
    expect(state.feildPlayer).toEqual([1, 2, 3, 4, 5, 7, 12, 9, 10, 11]);
    expect(state.lineups.At(12)).toMatchObject({ id: "16", team: 2, name: "No. 16" });
    // An index that isn't in the record throws for a relative move, but is ignored for an absolute
    // position.
    expect(() => apply({ shortPlayers: [40] })).toThrow();
    expect(() => apply({ players: [{ index: 40, x: 1, y: 1 }] })).not.toThrow();
  });

  it("treats a player who plays for both clubs as two players", () => {
    const onBothSides = ["0", ...idsFrom(1_000_001), ...idsFrom(2_000_001)];
    const { state } = newMatch(idsFrom(1), onBothSides);
    expect(state.feildPlayer).toEqual([1, 2, 3, 4, 5, 7, 8, 9, 10, 11]);
    expect([1, 7].map((index) => state.lineups.At(index))).toMatchObject([
      { id: "1", team: 1 },
      { id: "1", team: 2 },
    ]);
  });

  it("goes on without a player whom the record doesn't list, and lets a substitute take his place", () => {
    const { state, apply, tell } = newMatch(["99", ...idsFrom(11)]);
    // The unlisted starter "99" holds his slot with index 0.
    expect(state.feildPlayer.slice(5)).toEqual([0, 7, 8, 9, 10]);
    apply({ time: { handleTime: 24, remainTime: 720 } });
    // The clock drops from 720 to 719, so playing time is added while one slot holds 0. That slot
    // has to be skipped.
    apply({ ...HOME_FOUL, time: { handleTime: 23, remainTime: 719 }, shortPlayers: [0] });
    tell(EventMap.PassBall, "99");
    tell(EventMap.Substitution, "2", "16", "99");
    tell(EventMap.Substitution, "2", "404", "11");
    // "16" takes the slot of "99", and the unknown "404" leaves 0 in the slot of "11".
    expect(state.feildPlayer.slice(5)).toEqual([12, 0, 8, 9, 10]);
    expect(state.lineups.WithId("99")).toMatchObject({ index: 0, team: 2, name: "No. 99" });
  });

  it("hides the ball after an offensive foul until another player holds it", () => {
    const { state, apply, tell } = newMatch();
    const hiddenWith = (index: number) => {
      apply({ ball: { index, x: 0, y: 0, team: 1 } });
      return state.ball.hide;
    };
    tell(EventMap.FoulNormal);
    expect(hiddenWith(1)).toBe(false);
    tell(EventMap.FoulOnAtk);
    // The calls run in order on one state: the same holder, no holder and the first frame with
    // player 7 keep the ball hidden, and the second frame with him shows it.
    expect([1, 0, 7, 7].map(hiddenWith)).toEqual([true, true, true, false]);
  });

  it("notes a basket even if the score comes before the last frame of a tick, but only where the ball went in", () => {
    const { state, apply } = newMatch();
    const ball = { index: 0, x: 83, y: 300, team: 1 };
    apply({ ball, score: { homeScore: 2, awayScore: 0 } });
    // The second frame brings no score, yet the basket noted by the first must survive it.
    apply({ ball });
    expect(state.ball.shotIn).toBe(true);
    apply({ ball: { ...ball, x: 90 } });
    expect(state.ball.shotIn).toBe(false);
  });

  it("assigns defensive matchups to the club that has the ball if they name none", () => {
    const { state, apply } = newMatch();
    apply({ ball: { index: 1, x: 0, y: 0, team: 1 }, defChange: [4, 3, 2, 1, 0] });
    // Team 1 has the ball in this very frame, so its list changes and the away list keeps its
    // initial order.
    expect(state.matchups).toEqual({ home: [4, 3, 2, 1, 0], away: [0, 1, 2, 3, 4] });
  });

  it("starts no new period after the last one", () => {
    const { state, tell } = newMatch();
    // Periods count from 0, so 5 would be a sixth one and is held at 4.
    tell(EventMap.QuarterEnd, "5");
    expect(state.curQuarter).toBe(4);
    expect(state.quarterList).toHaveLength(5);
  });
});
