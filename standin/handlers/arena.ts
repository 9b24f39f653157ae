/*
 * Runs the upgrade of a club's arena, its renaming and the reports on ticket sales. A running
 * upgrade is marked by one field of the arena's state: upgradeEnd is above 0 and tells when it
 * ends. The upgrade command pays in gold and sets that time. From there the upgrade ends either
 * through the event that due lists for it or through the command that buys the remaining time with
 * diamonds, and both paths go through finishUpgrade.
 */
import { HOUR } from "../../content/facts/season";
import { findRow, parameterValue } from "../../content/tables/lib/allRows";
import { EParameter, ZParameterIndex } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBonusType, EEarningAndExpend } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { arenaRecord, finishUpgrade } from "../finance/arena";
import { ticketReport } from "../finance/tickets";
import { arenaOf } from "../world/identity";
import { ledgerOf } from "../world/ledger";
import { finishedMatchesOf } from "../world/matches";
import { charge, inDiamonds, inGold, TOO_LITTLE_GOLD } from "../world/prices";
import { ownedClubs } from "../world/state";

const DIAMONDS_PER_HOUR = parameterValue(
  ZParameterIndex.TLP_PER_HOUR_COST_dIAMOND_FOR_STADIUM_LEVEL_UP,
);

export const arena: Feature = {
  due: (at) =>
    ownedClubs(at)
      .filter((own) => arenaOf(own).upgradeEnd > 0)
      .map((own) => ({
        time: arenaOf(own).upgradeEnd,
        // The event passes in the time at which it happens, which replaces the earlier time held
        // in own.
        happen: ({ now }) => finishUpgrade({ ...own, now }),
      })),

  commands: {
    [Command.ArenaUpgrade]: (_, at) => {
      const state = arenaOf(at);
      const next = findRow("arena", state.level + 1);
      // These checks come before the charge, so a request that is refused here costs no gold.
      if (!next || next.LeagueLevel > at.club.leagueLevel || state.upgradeEnd > 0) {
        refuse(SERVER_FAILURE, "no upgrade is open");
      }
      charge(at, inGold(next.LevelUpCost, EEarningAndExpend.ArenaBuild), TOO_LITTLE_GOLD);
      state.upgradeEnd = at.now + next.LevelUpSecond;
      return {
        NextLevel: next.Id,
        UpgradeFinishTime: state.upgradeEnd,
        Money: String(at.club.gold),
        EarningAndExpendArray: ledgerOf(at),
      };
    },

    // An upgrade that has ended while the user was making up his mind costs nothing more.
    [Command.StadiumLevelUpAtOnce]: (_, at) => {
      const left = Math.max(0, arenaOf(at).upgradeEnd - at.now);
      // Each hour that has begun is paid in full: 90 minutes left count as 2 hours, while 0 left
      // makes the price 0.
      const price = Math.ceil(left / HOUR) * DIAMONDS_PER_HOUR;
      charge(at, inDiamonds(price));
      if (left > 0) finishUpgrade(at);
      const EarningAndExpend = {
        Time: at.now,
        EarningAndExpendType: EEarningAndExpend.ArenaBuild,
        MoneyType: EBonusType.Diamond,
        Number: price,
      };
      return { Arena: arenaRecord(at), Diamond: at.club.diamonds, EarningAndExpend };
    },

    [Command.ARenaReName]: ({ Name }, at) => {
      const state = arenaOf(at);
      if (Name === at.club.arenaName) refuse(SERVER_FAILURE, "the arena has that name");
      // The first rename is free, as the counter only goes up after this check.
      if (state.renames > 0) charge(at, inDiamonds(parameterValue(EParameter.RenameStadiumCost)));
      at.club.arenaName = Name;
      state.renames++;
      return { Name, Diamond: at.club.diamonds, ChangeNameCount: state.renames };
    },

    [Command.GetMatchTicketSellInfo]: ({ ObjN64Array }, at) => {
      const ids = valuesOf(ObjN64Array);
      // Ids that are not among the club's finished matches drop out without an error, and the
      // reports follow the order of the matches, not that of the request.
      const matches = finishedMatchesOf(at, at.club.id).filter(({ id }) => ids.includes(id));
      return { TicketsSaleReportArray: matches.map((match) => ticketReport(at.world, match)) };
    },
  },
};
