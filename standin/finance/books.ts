// A club's automatic income and expenses. Each booking returns the mail that reports it.
import { MINUTE } from "../../content/facts/season";
import { allRows, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { SETTLEMENT_LEAD } from "../../src/qz/data/finance/ledgerDay";
import { luxuryTax } from "../../src/qz/data/finance/luxuryTax";
import { EMatchType, ENewsType, EEarningAndExpend as Entry } from "../../src/qz/QGameEnum";
import { PERCENT, sumOf } from "../../src/utils/numbers";
import { bookGold } from "../world/ledger";
import { mailOf } from "../world/mail";
import { sideOf } from "../world/matches";
import { wagesOf } from "../world/players";
import { type ClubMoment, leagueClubs, startOfDay } from "../world/state";
import type { Club, MailFields, Match, World } from "../world/types";
import { gateOf } from "./tickets";

/**
 * The home club's share of the ticket income by type of match, in percent. The visitors get the
 * rest. Matches of other types are on neutral ground or free.
 */
const HOME_SHARES = new Map([
  [EMatchType.LEAGUE, PERCENT],
  [EMatchType.PLAY_OFFS, parameterValue(ZParameterIndex.TLP_PLAY_OFF_HOME_SHARE)],
  [EMatchType.KNOCKOUT, parameterValue(ZParameterIndex.TLP_KNOCKOUT_HOME_SHARE)],
]);
/** A club's daily television money, as a share of the wages that are usual at its league level. */
const BROADCAST_SHARE = 0.5;

export const settlementTime = (world: World, day: number) =>
  startOfDay(world, day + 1) - SETTLEMENT_LEAD;

export function salaryFigures(world: World, club: Club) {
  const clubs = leagueClubs(world);
  return {
    TeamSalary: wagesOf(club),
    LeagueAvgSalary: Math.round(sumOf(clubs, wagesOf) / clubs.length),
    LeagueLevelAvgSalary: rowOf("luxury_tax_level", club.leagueLevel).Salary_level,
  };
}

export function bookTickets(at: ClubMoment, match: Match): MailFields[] {
  const side = sideOf(match, at.club.id);
  const homeShare = HOME_SHARES.get(match.type);
  if (side === undefined || homeShare === undefined) return [];
  const share = side === 0 ? homeShare : PERCENT - homeShare;
  const income = Math.round((gateOf(at.world, match).takings * share) / PERCENT);
  if (income === 0) return [];
  bookGold(at, Entry.TicketSell, income);
  return [mailOf(ENewsType.Financial_Tickets, { numbers: [income] })];
}

export function settleDay(at: ClubMoment): MailFields[] {
  const { TeamSalary, LeagueLevelAvgSalary } = salaryFigures(at.world, at.club);
  // The television money is for the new day, and dated to it.
  const newDay = { ...at, now: at.now + SETTLEMENT_LEAD + MINUTE };
  bookGold(newDay, Entry.TouramentBonus, Math.round(BROADCAST_SHARE * LeagueLevelAvgSalary));
  bookGold(at, Entry.PlayerSalary, -TeamSalary);
  const taxMail = taxOf(at.world, at.club).tax > 0 ? payTax(at) : shareTax(at);
  return [mailOf(ENewsType.Financial_Wages, { numbers: [TeamSalary] }), ...taxMail];
}

function taxOf(world: World, club: Club) {
  const figures = salaryFigures(world, club);
  const level = rowOf("luxury_tax_level", club.leagueLevel);
  const base = Math.max(figures.LeagueAvgSalary, figures.LeagueLevelAvgSalary);
  const { rate, tax } = luxuryTax({
    wages: figures.TeamSalary,
    base,
    rates: allRows.luxury_tax_rate,
    level,
  });
  return {
    ...figures,
    percent: Math.round(PERCENT * rate),
    tax: Math.floor(tax),
    least: level.Minimun_tax,
  };
}

function payTax(at: ClubMoment): MailFields[] {
  const { LeagueAvgSalary, LeagueLevelAvgSalary, TeamSalary, percent, tax, least } = taxOf(
    at.world,
    at.club,
  );
  bookGold(at, Entry.LuxuryTax, -tax);
  const numbers = [LeagueAvgSalary, LeagueLevelAvgSalary, TeamSalary, percent, tax, least];
  return [mailOf(ENewsType.Financial_Luxury_Tax_Spend, { numbers })];
}

/** The clubs that pay no tax share that of the others. */
function shareTax(at: ClubMoment): MailFields[] {
  const bills = leagueClubs(at.world).map((club) => ({ club, tax: taxOf(at.world, club).tax }));
  const payers = bills.filter(({ tax }) => tax > 0);
  if (payers.length === 0 || !at.club.inLeague) return [];
  const total = sumOf(payers, ({ tax }) => tax);
  const sharing = bills.length - payers.length;
  const share = Math.floor(total / sharing);
  bookGold(at, Entry.LuxuryShare, share);
  const texts = [payers.map(({ club }) => club.name).join(", ")];
  return [mailOf(ENewsType.Financial_Luxury_Tax, { numbers: [total, sharing, share], texts })];
}
