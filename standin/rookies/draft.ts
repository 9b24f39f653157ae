// The league's draft: its prospects, each club's scouting and targets, and the picks.
import { DAY, DRAFT_DAYS, MAX_SCOUT_STEP } from "../../content/facts/season";
import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import {
  EPlayerAttr as Attr,
  EBonusType,
  EEarningAndExpend,
  ENewsType,
  EPostion,
} from "../../src/qz/QGameEnum";
import { type Due, refuse, SERVER_FAILURE } from "../feature";
import { ON_COURT } from "../match/types";
import { randomFor } from "../random";
import { mailOf, sendMail } from "../world/mail";
import { createPlayer, ratingOf, wagesOf } from "../world/players";
import { charge, inDiamonds, inGold, TOO_LITTLE_GOLD } from "../world/prices";
import { awaitSignature } from "../world/rookies";
import {
  type ClubMoment,
  clubOf,
  clubState,
  isOwned,
  type Moment,
  ownedClubs,
  startOfDay,
  worldState,
} from "../world/state";
import type { Player } from "../world/types";

const CLASS_SIZE = 20;
const BEST_OVERALL = 58;
/** The guide to scouting sends a new club to the second prospect on the list. */
const GUIDED_PLACE = 1;
const REPORTED = allRows.scout_attribute.map(({ AbilityID }) => AbilityID);

export const draft = worldState("draft", () => ({
  held: 0,
  prospects: [] as Player[],
  /** The picks of the last draft, in order. */
  picks: [] as { clubId: string; player: Player }[],
}));

const scouting = clubState("scouting", () => ({
  scouted: [] as string[],
  targets: [] as string[],
  LastProbeTime: 0,
  LastProbeCount: 0,
}));

/** Names the prospects of the next draft, if the season has one left. */
export function announceClass(at: Moment): void {
  const { held } = draft(at);
  const random = randomFor(at.world.seed, `draft class ${held}`);
  const prospects: Player[] = [];
  draft(at).prospects = prospects;
  while (held < DRAFT_DAYS.length && prospects.length < CLASS_SIZE) {
    const isGuided = held === 0 && prospects.length === GUIDED_PLACE;
    const position = random.int(0, ON_COURT - 1);
    const age = random.int(18, 22);
    const overall = isGuided ? BEST_OVERALL : random.between(36, BEST_OVERALL);
    prospects.push(createPlayer(at, random, { position, age, overall }, prospects));
  }
}

export function draftInfo(at: ClubMoment) {
  const { scouted, targets, LastProbeTime, LastProbeCount } = scouting(at);
  const { prospects } = draft(at);
  return {
    RookieArray: prospects.map(outline),
    ProbeResultArray: prospects.filter(({ id }) => scouted.includes(id)).map(report),
    LockList: { ObjN64Array: targets },
    LastProbeTime,
    LastProbeCount,
  };
}

export function scout(at: ClubMoment, id: string) {
  const state = scouting(at);
  const prospect = draft(at).prospects.find((it) => it.id === id);
  if (!prospect || state.scouted.includes(id)) refuse(SERVER_FAILURE, "nobody to scout");
  const isSameDay = at.now - state.LastProbeTime < DAY;
  const LastProbeCount = (isSameDay ? state.LastProbeCount : 0) + 1;
  chargeScouting(at, Math.min(LastProbeCount, MAX_SCOUT_STEP));
  // A day begins with its first scouting, so that later ones don't delay the return to gold prices.
  const latest = { LastProbeTime: isSameDay ? state.LastProbeTime : at.now, LastProbeCount };
  Object.assign(state, latest).scouted.push(id);
  return { ProbeResult: report(prospect), ...latest };
}

/** Only scouted prospects can be targets. Returns the list as it is kept. */
export function setTargets(at: ClubMoment, ids: readonly string[]): string[] {
  const state = scouting(at);
  state.targets = [...new Set(ids)].filter((id) => state.scouted.includes(id));
  return state.targets;
}

export function lastPicks(at: Moment) {
  return draft(at).picks.map(({ clubId, player }) => ({
    TeamId: clubId,
    TeamName: clubOf(at.world, clubId).name,
    ProbeResult: report(player),
  }));
}

export function dueDraft(at: Moment): Due[] {
  const day = DRAFT_DAYS.at(draft(at).held);
  if (day === undefined) return [];
  const time = startOfDay(at.world, day + 1) - parameterValue(ZParameterIndex.TLP_757);
  return [{ time, happen: holdDraft }];
}

/** The next class is made known on the day after a draft. */
export function tellOfNewClass(at: Moment, day: number): void {
  if (!DRAFT_DAYS.includes(day - 1) || draft(at).prospects.length === 0) return;
  for (const owner of ownedClubs(at)) sendMail(owner, mailOf(ENewsType.Draft_Begin));
}

/**
 * The club with the lowest wages picks first. A user's club gets the first of its targets who is
 * left. Without one, it gets the next prospect on the list whom no user has targeted. Computer clubs
 * pick the best of those, and never sign them.
 */
function holdDraft(at: Moment): void {
  const { world } = at;
  const state = draft(at);
  const free = [...state.prospects];
  const targeted = ownedClubs(at).flatMap((owner) => scouting(owner).targets);
  const others = free.filter(({ id }) => !targeted.includes(id));
  const best = others.toSorted((a, b) => ratingOf(b) - ratingOf(a));
  const clubs = world.clubs.filter((club) => club.inLeague || isOwned(world, club.id));
  const order = clubs.sort((a, b) => wagesOf(a) - wagesOf(b)).slice(0, free.length);
  state.picks = order.map((club, place) => {
    const isUsers = isOwned(world, club.id);
    const { targets } = scouting({ ...at, club });
    const wishes = [...targets, ...(isUsers ? others : best).map(({ id }) => id)];
    const choices = wishes.map((id) => free.findIndex((it) => it.id === id));
    const [player] = free.splice(choices.find((index) => index >= 0) ?? 0, 1);
    if (isUsers) handOver({ ...at, club }, player, place + 1);
    return { clubId: club.id, player };
  });
  state.held++;
  announceClass(at);
}

function handOver(at: ClubMoment, pick: Player, draftPick: number): void {
  awaitSignature(at, { ...structuredClone(pick), draftPick });
  sendMail(at, mailOf(ENewsType.Draft_Report_Ready));
}

function chargeScouting(at: ClubMoment, step: number): void {
  const { Type, Diamond: amount } =
    allRows.scout_diamond.find(
      (it) => it.Leaguelvl === at.club.leagueLevel && it.ScoutNum === step,
    ) ?? refuse(SERVER_FAILURE, "no price");
  if (Type !== EBonusType.Gold) charge(at, inDiamonds(amount));
  else charge(at, inGold(amount, EEarningAndExpend.ScoutSalary), TOO_LITTLE_GOLD);
}

function outline({ id, name, position, height }: Player) {
  return { Id: id, Name: name, Position: EPostion.PG + position, Height: height };
}

function report(player: Player) {
  return {
    ...outline(player),
    Age: player.age,
    BMI: player.bmi,
    Country: player.country,
    Overrall: player.attributes[Attr.Overall],
    AttributeList: { ObjN32Array: REPORTED },
    ValueList: { ObjN32Array: REPORTED.map((attribute) => player.attributes[attribute]) },
    Face: { ObjN32Array: player.face },
  };
}
