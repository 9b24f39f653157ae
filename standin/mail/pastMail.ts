import { DAY, HOUR, LEAGUE_ROUNDS, PLAY_OFF_DAYS } from "../../content/facts/season";
import { ENewsType } from "../../src/qz/QGameEnum";
import { awardsMail, rankMail } from "../season/mails";
import { mailOf } from "../world/mail";
import { wagesOf } from "../world/players";
import { type ClubMoment, dayOfSeason, startOfDay } from "../world/state";
import type { MailFields } from "../world/types";
import { everyMail } from "./everyMail";
import { giftMail } from "./giftMail";

/** What a club finds in its box at its first sign-in. */
export function pastMail(at: ClubMoment): MailFields[] {
  const texts = ["season_anew_title", "season_anew"];
  const news = mailOf(ENewsType.GMCommand_AddCurrency, { numbers: [1, 1], texts });
  return at.world.isSequel ? [...usualMail(at), { ...news, TimeStamp: at.now }] : usualMail(at);
}

function usualMail(at: ClubMoment): MailFields[] {
  if (!at.club.established) return [giftMail(at.now, 1, 30_000, 30)];
  return at.world.scenario.everyMail ? everyMail(at) : mailOfTheSeason(at);
}

function mailOfTheSeason(at: ClubMoment): MailFields[] {
  const { world, club, now } = at;
  const injuries = club.players.flatMap(({ id, name, injury }) => {
    if (!injury) return [];
    const numbers = [Math.floor((injury.until - now) / DAY), injury.id];
    const mail = mailOf(ENewsType.Injure_Begin, { numbers, ids: [id], texts: [name, club.name] });
    return { ...mail, TimeStamp: now - 16 * HOUR };
  });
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
  const { season } = at.world;
  const finals = Math.max(...PLAY_OFF_DAYS);
  const mails: [lastDay: number, mail: typeof rankMail][] = [
    [LEAGUE_ROUNDS, rankMail],
    [finals, awardsMail],
  ];
  return mails
    .filter(([lastDay]) => dayOfSeason(at) > lastDay)
    .map(([lastDay, mail]) => ({
      ...mail(at, season),
      TimeStamp: startOfDay(at.world, lastDay + 1),
    }));
}
