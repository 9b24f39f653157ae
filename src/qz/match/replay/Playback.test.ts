/*
 * Plays matches from random seeds forward in small random steps and stores a text picture of the
 * state at chosen frames. A second playback then seeks to the same frames in random order, and
 * each picture has to match. At the end, the state of the forward playback is compared with the
 * result of simulating the same setup again.
 */
import { describe, expect, it } from "vitest";
import { playMatch } from "../../../../standin/match/playMatch";
import { Random } from "../../../../standin/random";
import { sampleRecord, sampleSetup, seedWhere } from "../../../../tests/support/sampleRecord";
import { EPlayerData } from "../../QGameEnum";
import { MatchDataInfo } from "../record/MatchDataInfo";
import { LiveBoxScore } from "./LiveBoxScore";
import { Playback } from "./Playback";

/**
 * More than five period scores means at least two overtimes, so `quarterList` has to grow more
 * than once past its four quarters.
 */
const OVERTIME = seedWhere(({ result }) => result[0].periodScores.length > 5);
const SEEDS = [OVERTIME, 101, 102, 103, 104, 105, 106, 107];

/** The part of the state that is compared, as a text. */
function pictureOf({ state, record, gameOver }: Playback) {
  const { ball, lineups, feildPlayer } = state;
  // `shotIn` is left out because `PlayTo` clears it on each call, so it depends on the step size.
  const { index, x, y, team, hide, task_type } = ball;
  const boxScore = new LiveBoxScore("7", record.head, lineups.playerList);
  const { time, score, quarterList, timeOut, foul, matchups, stamina, curQuarter } = state;
  // The text keeps the values of this moment, while later frames go on changing the same state
  // object.
  return JSON.stringify({
    board: { time, score, quarterList, timeOut, foul, curQuarter, gameOver },
    ball: { index, x, y, team, hide, task_type },
    floor: feildPlayer.map((it) => lineups.playerList[it]).map(({ id, x, y }) => [id, x, y]),
    boxScore: boxScore.Fill(lineups.playerList, feildPlayer),
    matchups,
    stamina,
  });
}

describe.each(SEEDS)("the replay of the random match %i", (seed) => {
  it("looks the same at a frame whether it was played or jumped to, and ends with the match's box score", {
    timeout: 600_000,
  }, () => {
    const setup = sampleSetup(seed);
    const record = new MatchDataInfo(sampleRecord(setup));
    const { FrameCount, QuarterFrame, SectionList } = record.head;
    const random = new Random(seed);
    const edges = [...SectionList.map((it) => it.firstFrame), ...QuarterFrame];
    const stops = [
      ...edges.flatMap((edge) => [edge - 1, edge, edge + 1]),
      ...Array.from({ length: 20 }, () => random.int(0, FrameCount)),
    ].filter((frame) => frame >= 0 && frame <= FrameCount);

    const played = new Playback(record);
    const pictures = new Map<number, string>();
    // `PlayTo` only moves forward, so the stops must ascend. A repeated stop just stores the same
    // picture again.
    for (const stop of stops.toSorted((a, b) => a - b)) {
      while (played.position < stop) {
        played.PlayTo(Math.min(stop, played.position + random.pick([1, 2, 4])));
      }
      pictures.set(stop, pictureOf(played));
    }
    const sought = new Playback(record);
    // Each seek starts from what the last one left behind, since `stateAt` reuses the lineups.
    for (const stop of stops.toSorted(() => random.next() - 0.5)) {
      sought.Seek(stop);
      expect(pictureOf(sought), `frame ${stop}`).toBe(pictures.get(stop));
    }

    const [home, away] = playMatch(setup).result;
    const { state } = played;
    expect(state.gameOver).toBe(true);
    expect(state.score).toEqual({ homeScore: home.score, awayScore: away.score });
    expect(state.quarterList.map((it) => it.home)).toEqual(home.periodScores);
    expect(state.quarterList.map((it) => it.away)).toEqual(away.periodScores);
    const shown = (line: number[]) => line.toSpliced(EPlayerData.PGFrame, 5);
    // Index 0 is no listed player. Playing time is counted in `time`, so 10 becomes 300 here.
    const lines = state.lineups.playerList
      .slice(1)
      .map(({ data, time }) => data.with(EPlayerData.FramePlayed, 30 * time));
    expect(lines.map(shown)).toEqual([...home.lines, ...away.lines].map(shown));
  });
});
