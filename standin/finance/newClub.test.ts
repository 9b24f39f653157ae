/*
 * Plays a newly founded club through time to test its finances: once as a user who does the daily
 * chores and buys a player each week, and once with debts forced on it. A fake clock drives both
 * tests. Moving it forward and asking for the club's moment lets the days in between be settled,
 * and the tests then look at the club's gold, players and mails.
 */
import { expect, it } from "vitest";
import { DAY, HOUR, SEASON_DAYS } from "../../content/facts/season";
import { rowOf } from "../../content/tables/lib/allRows";
import { type CommandId, newRequest, type RequestOf } from "../../src/proto/commands";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EActivityBonus } from "../../src/qz/data/activities/EActivityBonus";
import { EEarningAndExpend, EQuest, ENewsType as News } from "../../src/qz/QGameEnum";
import { createStandin } from "..";
import { FeatureSet } from "../FeatureSet";
import * as everyFeature from "../features";
import { playerLots } from "../market/stock";
import { bookGold } from "../world/ledger";
import { startOfDay } from "../world/state";

const { handlers } = new FeatureSet(everyFeature);
const NOW = Date.UTC(2026, 0, 15, 12);
/** The bid limit that wins an auction, as a multiple of the player's value. */
const WINNING_SHARE = 1.1;
const LOGIN_DAYS = 7;
const CHORES = [EQuest.Challenge, EQuest.Tactic, EQuest.SkillMoney];

function foundClub(seed: number) {
  const clock = { now: NOW };
  const standin = createStandin({ seed, club: "new", day: 1, now: () => clock.now });
  const { club, world } = standin.enter("7");
  return {
    club,
    standin,
    comeBackOn(day: number) {
      // `startOfDay` counts in seconds and the clock in milliseconds. The clock never goes back,
      // so asking for a day that has passed gives the present moment.
      clock.now = Math.max(clock.now, 1000 * (startOfDay(world, day) + 8 * HOUR));
      return standin.at(club.id);
    },
    send<C extends CommandId>(command: C, fields: Partial<RequestOf<C>> = {}) {
      const request = Object.assign(newRequest(command), fields);
      return handlers[command]?.(request, standin.at(club.id));
    },
  };
}

it.each([1, 2, 3, 4])(
  "a new club (random seed %i) that follows the game's advice is never in debt",
  (seed) => {
    const { club, comeBackOn, send } = foundClub(seed);
    send(Command.GetGuidancePlayer, { Id: 1 });
    send(Command.ArenaUpgrade);
    for (let day = 1; day <= SEASON_DAYS + 1; day++) {
      const at = comeBackOn(day);
      // Checked on arrival, after the night's settlement and before today's rewards can hide a
      // shortfall.
      expect(club.gold, `gold on day ${day}`).toBeGreaterThanOrEqual(0);
      if (day <= LOGIN_DAYS) {
        send(Command.GetActivity);
        send(Command.GetActivityBonus, { Type: EActivityBonus.LoginDay, Param1: day });
      }
      send(Command.SkillMoneyExchange);
      for (const Id of CHORES) {
        send(Command.FinishMission, { Id, FinishCount: rowOf("mission", Id).Parameter });
        send(Command.GetMissionAward, { Id });
      }
      // Once a week, the user buys the best player that he can afford.
      if (day % 7 !== 2) continue;
      // The lot must end within a day, before the next visit, and the full bid limit must be
      // covered: a player worth 2,500 needs 2,750 gold.
      const affordable = playerLots(at).filter(
        (lot) => WINNING_SHARE * lot.value <= club.gold && lot.finish < at.now + DAY,
      );
      const [best] = affordable.sort((a, b) => b.value - a.value);
      const MoneyLimit = Math.floor(WINNING_SHARE * best.value);
      send(Command.AutoBidPlayer, { PlayerId: best.id, MoneyLimit });
    }
  },
);

it("a club in debt is warned by mail, and if it does not pay, loses players and gets gold for a fresh start", () => {
  const { club, comeBackOn } = foundClub(1);
  const warningsAfter = (debt: number, day: number) => {
    const known = club.mails.length;
    // Cancels the present balance and leaves exactly the debt: with 300 gold and a debt of
    // 100,000, it books -100,300.
    bookGold(comeBackOn(1), EEarningAndExpend.OtherExpend, -club.gold - debt);
    comeBackOn(day);
    const news = club.mails.slice(known).map((it) => it.SubType ?? 0);
    return news.filter((it) => it >= News.Bankruptcy_1 && it <= News.Bankruptcy_6);
  };
  // Two settlements pass, but only the first sends a mail, because the second finds the club
  // already owing.
  expect(warningsAfter(100_000, 3)).toEqual([News.Bankruptcy_1]);
  expect(warningsAfter(600_000, 4)).toEqual([News.Bankruptcy_2]);
  // The debt is back within the limit, which ends the count of days past it and brings the
  // all-clear.
  expect(warningsAfter(0, 5)).toEqual([News.Bankruptcy_4]);
  const squad = club.players.length;
  // Seven settlements lie between day 5 and day 12: five ordinary warnings, the last warning on
  // the sixth, and bankruptcy on the seventh.
  const tillTheEnd = [...Array(5).fill(News.Bankruptcy_2), News.Bankruptcy_5, News.Bankruptcy_6];
  expect(warningsAfter(2_000_000, 12)).toEqual(tillTheEnd);
  expect(club.players).toHaveLength(squad - 3);
  expect(club.gold).toBeGreaterThan(0);
  // With nine players left and a smallest squad of eight, only one can be sold instead of three.
  club.players.splice(9);
  warningsAfter(2_000_000, 20);
  expect(club.players).toHaveLength(8);
  expect(club.gold).toBeGreaterThan(0);
});
