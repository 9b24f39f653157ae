/*
 * Turns betting results into mail: a report on one settled round for each owned club that bet in
 * it, and at the season's end the ranking prizes and the gold left over. The figures come from the
 * bets and rankings of the betting rounds. Both functions read the winnings that `settle` writes,
 * so the rounds must be settled first.
 */
import { allRows } from "../../content/tables/lib/allRows";
import { rankReward } from "../../src/qz/data/betting/stakes";
import { EBetRankRewardType, ENewsType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { mailOf, sendMail } from "../world/mail";
import { type Moment, ownedClubs } from "../world/state";
import { leftOver, type Round, rankings, rounds } from "./rounds";

export function mailWinnings(at: Moment, round: Round): void {
  for (const own of ownedClubs(at)) {
    const bet = round.bets.find(({ clubId }) => clubId === own.club.id);
    if (!bet) continue;
    const mail = mailOf(ENewsType.Bet_Reward, {
      numbers: [bet.right],
      ids: [String(bet.winnings)],
    });
    sendMail(own, { ...mail, IsCanExecute: Number(bet.winnings > 0) });
  }
}

/**
 * Mails the prizes of both rankings, and shares out the gold that nobody won, in proportion to the
 * stakes.
 */
export function mailSeasonPrizes(at: Moment): void {
  const { byWinnings, byAccuracy } = rankings(rounds(at));
  const lists = [
    [EBetRankRewardType.Bouns, byWinnings],
    [EBetRankRewardType.AccuracyRate, byAccuracy],
  ] as const;
  const unwon = sumOf(rounds(at), leftOver);
  const allUnits = sumOf(byWinnings, ({ units }) => units);
  for (const own of ownedClubs(at)) {
    const bettor = byWinnings.find(({ clubId }) => clubId === own.club.id);
    if (!bettor) continue;
    const mails = lists.flatMap(([type, list]) => {
      // Both rankings hold the same `Bettor` objects, so `indexOf` finds the bettor in either
      // list. Places count from 1.
      const place = list.indexOf(bettor) + 1;
      const prize = rankReward(allRows.gaming_rewards, place);
      return prize > 0 ? mailOf(ENewsType.Bet_Rank_Reward, { numbers: [type, place, prize] }) : [];
    });
    // `allUnits` covers all bettors, not just the owned clubs. With 1000 gold unwon, 3 of 7 units
    // give 428; rounding down keeps the shares within what is left.
    const share = Math.floor((unwon * bettor.units) / allUnits);
    if (share > 0)
      mails.push(mailOf(ENewsType.Bet_RDistribute_Remaining_Bonus, { ids: [String(share)] }));
    for (const mail of mails) sendMail(own, { ...mail, IsCanExecute: 1 });
  }
}
