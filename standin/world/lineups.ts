import { parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import type { ProtoRoster } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { NO_PLAYER } from "../../src/qz/data/roster/lineup";
import { EDefensiveInstensity, ETacticType } from "../../src/qz/QGameEnum";
import { refuse } from "../feature";
import { naturalAttack } from "../match/playMatch";
import { ON_COURT, type SideSetup } from "../match/types";
import { ownPlayer } from "./lookups";
import { type ClubMoment, clubState } from "./state";
import type { Club, Lineup } from "./types";

/**
 * How many reserves a club begins with. An established club has a place left for another, and the
 * guide needs the second reserve of a new club.
 */
const RESERVES = { established: 1, new: 2 };
const SMALLEST_ROSTER = 8;
export const ROSTER_TOO_SMALL = 1212;

/** How a club plays until its user says otherwise. */
function usualTactics(): Lineup["tactics"] {
  const minutes = parameterValue(ZParameterIndex.TLP_DEFAULT_STAMINA_TIME);
  return {
    TacOff: ETacticType.Equilibria,
    TacDef: ETacticType.Equilibria,
    PickRoll: 1,
    StaminaPerArray: new Array<number>(ON_COURT).fill(minutes),
    MoraleLevel: EDefensiveInstensity.Normal,
    PaintAttacker: { ObjN64Array: [NO_PLAYER, NO_PLAYER] },
    PerimeterAttacker: { ObjN64Array: [NO_PLAYER, NO_PLAYER] },
  };
}

/** The rest of the club's own lineup, besides `starters` and `bench`. */
const standing = clubState("lineup", ({ club }): Omit<Lineup, "starters" | "bench"> => {
  const placed = new Set([...club.starters, ...club.bench]);
  const spare = club.players.filter((player) => !placed.has(player.id) && !player.injury);
  const count = club.established ? RESERVES.established : RESERVES.new;
  const reserves = spare.slice(0, count).map((player) => player.id);
  return { reserves, tactics: usualTactics() };
});

export function lineupOf(at: ClubMoment): Lineup {
  return { ...standing(at), starters: at.club.starters, bench: at.club.bench };
}

export function setLineup(at: ClubMoment, { starters, bench, ...rest }: Lineup): void {
  Object.assign(at.club, { starters, bench });
  Object.assign(standing(at), rest);
}

/** The lineup with which a side took the floor. */
export function fieldedLineup(side: SideSetup): Lineup {
  const { players, minutes, lineup } = side;
  const ids = players.map((player) => player.id);
  const starters = ids.splice(0, ON_COURT);
  // Names those who really started, as somebody may have stood in for an injured starter.
  if (lineup) return { ...lineup, starters };
  const StaminaPerArray = minutes ?? players.slice(0, ON_COURT).map((it) => it.freshMinutes);
  const tactics = { ...usualTactics(), TacOff: naturalAttack(side), StaminaPerArray };
  return { starters, bench: ids.splice(0, ON_COURT), reserves: ids, tactics };
}

/** Players who have left the club since the lineup was set leave their places empty. */
export function protoRoster(club: Club, lineup: Lineup): MessageInit<ProtoRoster> {
  const isHere = (id: string) => club.players.some((player) => player.id === id);
  const places = (ids: string[]) => ids.map((id) => (isHere(id) ? id : NO_PLAYER));
  const { starters, bench, reserves, tactics } = lineup;
  return {
    ...tactics,
    AllPlayersArray: places([...starters, ...bench, ...reserves]),
    StartPlayersArray: places(starters),
    BenchPlayersArray: places(bench),
    CurMorale: club.morale,
  };
}

/** Refuses a roster that is too small, or that names players of other clubs. */
export function readLineup(club: Club, roster: ProtoRoster): Lineup {
  const { AllPlayersArray, StartPlayersArray, BenchPlayersArray, ...tactics } = roster;
  const starters = valuesOf(StartPlayersArray);
  const bench = valuesOf(BenchPlayersArray);
  const placed = [...starters, ...bench];
  const reserves = valuesOf(AllPlayersArray).filter((id) => !placed.includes(id));
  const named = new Set([...placed, ...reserves].filter((id) => id !== NO_PLAYER));
  const players = [...named].map((id) => ownPlayer(club, id));
  if (players.length < SMALLEST_ROSTER) refuse(ROSTER_TOO_SMALL);
  return { starters, bench, reserves, tactics: structuredClone(tactics) };
}
