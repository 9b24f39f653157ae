/*
 * Puts together the mails that a club finds at first, dated back to when their events happened. A
 * club that is not established gets a single gift. Others get one mail of each kind if the
 * scenario asks for it, or else the mails that follow from the last season, the squad's injuries
 * and the competitions finished so far.
 */
import { DAY, HOUR, LEAGUE_ROUNDS } from "../../content/facts/season";
import { EMatchType, ENewsType } from "../../src/qz/QGameEnum";
import { awardsMail, rankMail } from "../season/mails";
import { finished, matchesOfType } from "../season/results";
import { FINAL, seriesWinner } from "../season/series";
import { mailOf } from "../world/mail";
import type { PlayedMatch } from "../world/matches";
import { wagesOf } from "../world/players";
import type { ClubMoment } from "../world/state";
import type { MailFields } from "../world/types";
import { everyMail } from "./everyMail";
import { giftMail } from "./giftMail";

/** What a club finds in its box at its first sign-in. */
export function pastMail(at: ClubMoment): MailFields[] {
  if (!at.club.established) return [giftMail(at.now, 1, 30_000, 30)];
  return at.world.scenario.everyMail ? everyMail(at) : mailOfTheSeason(at);
}

function mailOfTheSeason(at: ClubMoment): MailFields[] {
  const { world, club, now } = at;
  const injuries = club.players.flatMap(({ id, name, injury }) => {
    if (!injury) return [];
    // Whole days left, rounded down: 2.5 days give 2, and less than a day gives 0.
    const numbers = [Math.floor((injury.until - now) / DAY), injury.id];
    const mail = mailOf(ENewsType.Injure_Begin, { numbers, ids: [id], texts: [name, club.name] });
    return { ...mail, TimeStamp: now - 16 * HOUR };
  });
  // Not sorted by time; each mail has its own stamp.
  return [
    { ...rankMail(at, world.pastSeason), TimeStamp: world.season.start - DAY, IsExecute: 1 },
    { ...awardsMail(at, world.pastSeason), TimeStamp: world.season.start - HOUR },
    { ...mailOf(ENewsType.Financial_Wages, { numbers: [wagesOf(club)] }), TimeStamp: now - DAY },
    ...injuries,
    ...finishedCompetitions(at),
    giftMail(now - 2 * HOUR, 2, 80_000, 50),
  ];
}

function finishedCompetitions(at: ClubMoment): MailFields[] {
  const { world } = at;
  const gamesOf = (type: EMatchType, round: number) =>
    finished(at, matchesOfType(world, type)).filter((match) => match.round === round);
  const lastRound = gamesOf(EMatchType.LEAGUE, LEAGUE_ROUNDS);
  const final = gamesOf(EMatchType.PLAY_OFFS, FINAL);
  // Play-off matches in the world stand for a finished league, so `lastRound` has games to take
  // the time from.
  const areSeriesDrawn = matchesOfType(world, EMatchType.PLAY_OFFS).length > 0;
  const mails = [];
  if (areSeriesDrawn) mails.push({ ...rankMail(at, world.season), TimeStamp: lastEnd(lastRound) });
  // Undefined until the series is decided, which holds the awards back.
  if (seriesWinner(final))
    mails.push({ ...awardsMail(at, world.season), TimeStamp: lastEnd(final) });
  return mails;
}

/**
 * Needs at least one match, as the maximum of none is -Infinity. Ends of 1000 and 1600 give 1600.
 */
function lastEnd(matches: readonly PlayedMatch[]): number {
  return Math.max(...matches.map(({ played }) => played.end));
}
