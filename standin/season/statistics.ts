import { randomAvatar } from "../../content/facts/looks";
import { GetBoxScoreByType } from "../../src/qz/common/boxScore";
import { EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { sumLines } from "../match/Scorekeeper";
import { ON_COURT, type PlayerSetup, type SideSetup } from "../match/types";
import { randomFor } from "../random";
import type { PlayedMatch } from "../world/matches";
import { findPlayer } from "../world/players";
import type { World } from "../world/types";

export type Figure = Exclude<Stat, Stat.Min>;

export const FEATS: readonly Figure[] = [Stat.PTS, Stat.REB, Stat.AST, Stat.STL, Stat.BLK];

/** A player in one match. */
interface Outing {
  player: PlayerSetup;
  club: SideSetup;
  place: number;
  line: number[];
}

/** A player over several matches, with the club and the place that he had in the last of them. */
export interface Tally extends Outing {
  lines: number[][];
  starts: number;
}

export function outings(matches: readonly PlayedMatch[]): Outing[] {
  return matches.flatMap(({ played: { setup, result } }) =>
    setup.sides.flatMap((club, side) =>
      club.players
        .map((player, place) => ({ player, club, place, line: result[side].lines[place] }))
        .filter(({ line }) => line.some((value) => value !== 0)),
    ),
  );
}

export function tally(all: readonly Outing[]): Tally[] {
  const byPlayer = new Map<string, Tally>();
  for (const outing of all) {
    const { lines, starts } = byPlayer.get(outing.player.id) ?? { lines: [], starts: 0 };
    byPlayer.set(outing.player.id, {
      ...outing,
      lines: [...lines, outing.line],
      starts: starts + Number(outing.place < ON_COURT),
    });
  }
  return [...byPlayer.values()].map((it) => ({ ...it, line: sumLines(it.lines) }));
}

/** Those with at least half as many games as the busiest, so that one good night wins nothing. */
export function regulars(tallies: readonly Tally[]): Tally[] {
  const most = Math.max(...tallies.map((it) => it.lines.length));
  return tallies.filter((it) => 2 * it.lines.length >= most);
}

export const total = (figure: Figure) => (it: Tally) => GetBoxScoreByType(figure, it.line);

export const average = (figure: Figure) => (it: Tally) => total(figure)(it) / it.lines.length;

/** What a player adds in an average game, less his misses and turnovers. */
export function efficiency({ line, lines }: Tally): number {
  const good = sumOf(FEATS, (figure) => GetBoxScoreByType(figure, line));
  const missed = line[Stat.FGA] - line[Stat.FGM] + line[Stat.FTA] - line[Stat.FTM];
  return (good - missed - line[Stat.TOV]) / lines.length;
}

/** Counts the games in which a player had double figures in at least `kinds` statistics. */
export const doubles = (kinds: number) => (it: Tally) =>
  it.lines.filter(
    (line) => FEATS.filter((figure) => GetBoxScoreByType(figure, line) >= 10).length >= kinds,
  ).length;

export function bestFirst(tallies: readonly Tally[], merit: (it: Tally) => number): Tally[] {
  const rated = tallies.map((it) => ({ it, value: merit(it) }));
  return rated.sort((a, b) => b.value - a.value).map(({ it }) => it);
}

/** A player who has left the world gets a face drawn from his id, so that it stays the same. */
export function faceOf(world: World, { player }: Tally) {
  const face = findPlayer(world.clubs, player.id)?.player.face;
  return { ObjN32Array: face ?? randomAvatar(randomFor(world.seed, player.id).next) };
}
