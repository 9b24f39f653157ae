/*
 * Writes the mails that tell club owners about the league, the play-offs and the cups, and works
 * out the prizes named in them. Each sender picks the owned clubs concerned, builds the mail from
 * that club's own moment and hands it to `sendMail`, so clubs without an owner get nothing.
 * Play-off prizes are granted here along with the mail. The rank and cup mails only state their
 * prize and are marked with `IsCanExecute`.
 */
import {
  EEarningAndExpend,
  EMatchType,
  ENewsType,
  EBoxScoreType as Stat,
} from "../../src/qz/QGameEnum";
import { ConvertUnit } from "../../src/utils/numbers";
import { QUARTERS } from "../match/types";
import { mailOf, sendMail } from "../world/mail";
import { type PlayedMatch, sideOf, standings } from "../world/matches";
import { grantGold } from "../world/rewards";
import { type ClubMoment, leagueIdOf, type Moment, ownedClubs } from "../world/state";
import type { MailFields, Season } from "../world/types";
import { GROUP_DAYS } from "./cups";
import { winnerOf } from "./results";
import { bestFirst, FEATS, outings, tally, total } from "./statistics";

const GREAT_NIGHT_POINTS = 35;
const FIRST_PLACE_PRIZE = 300_000;
/**
 * The keys are the values that `payForPlayOffs` accepts. Each step down halves the prize.
 */
const PLAY_OFF_PRIZES = {
  champion: {
    prize: 300_000,
    title: "news_league_champion_title",
    text: "news_league_champion",
  },
  finalist: {
    prize: 150_000,
    title: "news_league_playoffs_title",
    text: "news_league_finalist",
  },
  "semi-finalist": {
    prize: 75_000,
    title: "news_league_playoffs_title",
    text: "news_league_semifinalist",
  },
};
const PRIZE_PER_CUP_ROUND = 10_000;

/** The club's place in a regular season, and its prize. */
export function rankMail(at: ClubMoment, season: Season): MailFields {
  // A club that is missing from the standings counts as first, which also keeps the division below
  // defined.
  const rank = standings(at, season).find((it) => it.clubId === at.club.id)?.rank ?? 1;
  // The receiver tells these apart by position alone, so the order and the 0 must stay. The prize
  // falls with the rank: third place gets 300,000 / 3 = 100,000.
  const numbers = [
    rank,
    Math.round(FIRST_PLACE_PRIZE / rank),
    0,
    at.club.leagueLevel,
    season.index,
  ];
  return { ...mailOf(ENewsType.RegularSeason_Rank, { numbers }), IsCanExecute: 1 };
}

/** Leads to a season's awards. */
export function awardsMail({ world, club }: ClubMoment, season: Season): MailFields {
  const ids = [leagueIdOf(world, club), season.id];
  return mailOf(ENewsType.League_Reward, { numbers: [club.leagueLevel, season.index], ids });
}

export function tellLeague(at: Moment, mail: (at: ClubMoment, season: Season) => MailFields): void {
  // The mail is built anew for each owner, since it depends on his club. Clubs outside the league
  // are passed over.
  for (const owner of ownedClubs(at)) {
    if (owner.club.inLeague) sendMail(owner, mail(owner, at.world.season));
  }
}

/** The prize is paid at once, so the mail only has to be read. */
export function payForPlayOffs(at: Moment, clubId: string, as: keyof typeof PLAY_OFF_PRIZES): void {
  const { prize, title, text } = PLAY_OFF_PRIZES[as];
  for (const owner of ownedClubs(at).filter(({ club }) => club.id === clubId)) {
    grantGold(owner, prize, EEarningAndExpend.TouramentBonus);
    const texts = [title, text, ConvertUnit(prize)];
    sendMail(owner, mailOf(ENewsType.GMCommand_AddCurrency, { numbers: [1, 1], texts }));
  }
}

/**
 * Pays both sides of a cup tie, the loser half as much. The prize grows with each round, and the
 * national cup's group matches count as its first rounds.
 */
export function payCupTie(at: Moment, match: PlayedMatch): void {
  // Any type other than `CUP` is taken for the national cup, so callers must pass cup matches
  // only.
  const [win, loss] =
    match.type === EMatchType.CUP
      ? [ENewsType.Cup_Win, ENewsType.Cup_Lose]
      : [ENewsType.Cup_Nation_Win, ENewsType.Cup_Nation_Lose];
  const isKnockout = match.type === EMatchType.COUNTRY_CUP_KNOCKOUT;
  // Knockout rounds start again from 1, so the group days are added: knockout round 2 counts as
  // `GROUP_DAYS.length` + 2.
  const rounds = match.round + (isKnockout ? GROUP_DAYS.length : 0);
  for (const owner of ownersIn(at, match)) {
    const hasWon = winnerOf(match) === owner.club.id;
    // In round 3 of the cup the winner gets 10,000 * 3 = 30,000 and the loser 15,000. The amount
    // stays whole because half of 10,000 is whole too.
    const prize = (PRIZE_PER_CUP_ROUND * rounds) / (hasWon ? 1 : 2);
    // The mail names the round within its own stage, not the count that the prize is based on.
    const numbers = [
      match.round,
      prize,
      0,
      owner.club.leagueLevel,
      at.world.season.index,
      match.type,
    ];
    sendMail(owner, { ...mailOf(hasWon ? win : loss, { numbers }), IsCanExecute: 1 });
  }
}

/** Reports a league match in which somebody had a great night. */
export function tellOfHighlight(at: Moment, match: PlayedMatch): void {
  const readers = ownersIn(at, match);
  // The statistics are worked out only if an owner will read them. The star is the top scorer of
  // either side, so he may play for the reader's opponent.
  const [star] = readers.length > 0 ? bestFirst(tally(outings([match])), total(Stat.PTS)) : [];
  if (!star || star.line[Stat.PTS] < GREAT_NIGHT_POINTS) return;
  const { setup, result } = match.played;
  // Periods beyond the regular quarters are overtimes, so a match settled in normal time gives 0.
  const overtimes = result[0].periodScores.length - QUARTERS;
  const feats = FEATS.map((figure) => total(figure)(star));
  const numbers = [result[0].score, result[1].score, overtimes, 0, 1, ...feats];
  const texts = [...setup.sides.map((side) => side.name), "", star.player.name];
  for (const owner of readers) {
    const ids = [
      match.id,
      leagueIdOf(at.world, owner.club),
      match.homeId,
      match.awayId,
      "0",
      star.player.id,
    ];
    sendMail(owner, mailOf(ENewsType.League_WonderfulGame, { numbers, texts, ids }));
  }
}

/**
 * Gives both clubs if both have owners, and an empty list if neither has.
 */
function ownersIn(at: Moment, match: PlayedMatch): ClubMoment[] {
  return ownedClubs(at).filter(({ club }) => sideOf(match, club.id) !== undefined);
}

export function tellQualifiers(at: Moment, clubIds: readonly string[]): void {
  for (const owner of ownedClubs(at).filter(({ club }) => clubIds.includes(club.id))) {
    sendMail(owner, { ...mailOf(ENewsType.Cup_Nation_Stage), IsCanExecute: 1 });
  }
}
