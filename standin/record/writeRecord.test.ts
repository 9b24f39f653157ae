/*
 * Plays whole recorded matches back through the client's own reader and checks that what it shows
 * is physically plausible. The watch function advances one frame at a time, compares each state
 * with a copy of the one before, and collects flaws as text with their frame, so a failure lists
 * them all. The test then compares the record's length with that of the calculated match.
 */
import { describe, expect, it } from "vitest";
import { EventMap, SHOT_TYPES } from "../../src/qz/match/MatchEventMap";
import { EBallTaskType, ETeam } from "../../src/qz/match/record/format";
import { MatchDataInfo } from "../../src/qz/match/record/MatchDataInfo";
import { Playback } from "../../src/qz/match/replay/Playback";
import { sampleRecord, sampleSetup } from "../../tests/support/sampleRecord";
import { playMatch } from "../match/playMatch";
import { runningSeconds } from "../match/timing";
import { distance, type Point } from "./court";

const SHOTS = [EventMap.ShotIn, EventMap.ShotInByAst, EventMap.ShotNotIn];
const BASKETS = [83, 929].map((x) => ({ x, y: 300 }));

function isBeyondTheArc(basket: Point, { x, y }: Point): boolean {
  // Undoes the record's vertical stretch, so that both axes have one scale. A corner shot 256
  // units off the axis is about 241 across, beyond the straight line at 223.
  const across = ((y - basket.y) * 510) / 542;
  return Math.abs(across) > 223 || Math.hypot(x - basket.x, across) > 241;
}

/** Watches a whole match, and notes whatever would look wrong. */
function watch(playback: Playback) {
  const { state } = playback;
  const { ball, lineups } = state;
  const flaws: string[] = [];
  const note = (flaw: string) => flaws.push(`${flaw} at frame ${playback.position}`);
  // The home team attacks the right basket while curQuarter is below 2, and the left one from then
  // on.
  const basketFor = (team: ETeam) =>
    BASKETS[Number((team === ETeam.Home) === state.curQuarter < 2)];
  let release: Point = { x: 0, y: 0 };
  let possession = { quarter: 0, team: ETeam.Home, isAcross: false };
  let overlaps = 0;

  while (!playback.gameOver) {
    const before = state.feildPlayer.map((index) => ({ ...lineups.playerList[index] }));
    const ballBefore = { x: ball.x, y: ball.y };
    // Remembers where the ball was last held, since by the time a shot is reported the ball has
    // already reached the basket.
    if (ball.player) release = { x: ball.player.x, y: ball.player.y };
    playback.PlayTo(playback.position + 1, {
      OnEvent({ idList: [id], paramList }) {
        if (!SHOTS.includes(id)) return;
        const { team } = lineups.WithId(paramList[0]);
        const basket = basketFor(team);
        const type = SHOT_TYPES[Number(paramList[1]) - 1];
        if (distance(ballBefore, basket) > 20) note(`${type} off the basket`);
        if (type.endsWith("Three") !== isBeyondTheArc(basket, release)) note(`misplaced ${type}`);
        if (/layup|dunk|putback/i.test(type) && distance(release, basket) > 90)
          note(`long ${type}`);
      },
    });
    if (playback.position === 1) continue;
    const players = state.feildPlayer.map((index) => lineups.playerList[index]);
    // Compares by slot, not by player, so a substitute must appear close to the man he replaces.
    if (players.some((player, slot) => distance(player, before[slot]) > 24)) note("a leap");
    if (distance(ball, ballBefore) > 60)
      note(`a leap of the ball (${EBallTaskType[ball.task_type]})`);
    if (ball.player && distance(ball, ball.player) > 32) note("a ball out of hand");
    if (ball.player) {
      const { team, x } = ball.player;
      // The baskets are 423 units either side of the centre line at 506, so a smaller distance
      // means the attacking half.
      const isAcross = Math.abs(x - basketFor(team).x) < 423;
      const { quarter, team: before, isAcross: wasAcross } = possession;
      // A loose ball leaves the last possession as it was, so a pass is judged between its two
      // holders.
      if (quarter === state.curQuarter && team === before && wasAcross && !isAcross)
        note("a pass back over the centre line");
      possession = { quarter: state.curQuarter, team, isAcross };
    }
    if (players.some((a) => players.some((b) => a !== b && distance(a, b) < 20))) overlaps++;
  }
  return { flaws, overlapShare: overlaps / playback.position };
}

describe.each([1, 2, 3])("the recorded match with random seed %i", (seed) => {
  it("shows no impossible movement or shot, and lasts as long as the calculated match", {
    timeout: 600_000,
  }, () => {
    const setup = sampleSetup(seed);
    const record = new MatchDataInfo(sampleRecord(setup));
    const { flaws, overlapShare } = watch(new Playback(record));
    expect(flaws).toEqual([]);
    expect(overlapShare).toBeLessThan(0.03);
    const { FrameCount, QuarterFrame } = record.head;
    expect(QuarterFrame.at(-1)).toBe(FrameCount);
    // At 30 frames a second, a begun second counts in full: 61 frames make 3.
    expect(Math.ceil(FrameCount / 30)).toBe(runningSeconds(playMatch(setup).plays));
  });
});
