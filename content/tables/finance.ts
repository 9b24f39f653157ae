import { SALARY_PER_CUBED_POINT } from "../facts/ratings";
import { attributeCeiling, HOUR, LARGEST_SQUAD, LEAGUE_LEVELS } from "../facts/season";
import { numbered, range, tables } from "./lib/tables";

const STADIUM_LEVELS = range(1, 16);
/** Percent by which wages may pass the league's base before they are taxed. */
const TAX_FREE_EXCESS = 20;
const PLAYERS_PAID = 12;

const seatsAt = (stadiumLevel: number) =>
  1500 + 500 * stadiumLevel + 50 * stadiumLevel * (stadiumLevel - 1);

/** The wages of a squad that is as good as training makes it in the league. */
function typicalWages(leagueLevel: number): number {
  const salary = SALARY_PER_CUBED_POINT * attributeCeiling(leagueLevel) ** 3;
  return 1000 * Math.round((PLAYERS_PAID * salary) / 1000);
}

export default tables({
  // Cost and time are those of building the row's level. The lowest league allows six levels, so
  // that a new club has something to build for a week. The fifth league allows ten, the best all.
  arena: STADIUM_LEVELS.map((level) => ({
    Id: level,
    LeagueLevel: Math.max(1, Math.min(level - 5, Math.ceil(level / 2))),
    LevelUpCost: 10_000 * (level - 1) ** 2,
    LevelUpSecond: (HOUR / 4) * (level - 1) ** 2,
    Seat1Type: 1,
    NumberOfSeat: seatsAt(level),
    Standard_Audience: seatsAt(level),
    Notify_para1: level <= 3 ? 1 : 0,
    Commercial_Refresh: 1 + Math.floor(level / 6),
    NumberOfTeam: LARGEST_SQUAD,
  })),
  team_rating_home_display: STADIUM_LEVELS.map((level) => ({
    Id: level,
    Effect: 175 + 25 * level,
  })),
  baseticket: LEAGUE_LEVELS.map((level) => ({
    Id: level,
    TStandardNumberOfSeat: seatsAt(2 * level),
    Standard_ticket_price: 15 + 3 * level,
  })),
  occupancy: numbered([
    { Occupancymin: 0, Occupancymax: 700, Color1: "247,60,30" },
    { Occupancymin: 701, Occupancymax: 1000, Color1: "77,203,2" },
  ]),
  luxury_tax_level: LEAGUE_LEVELS.map((level) => ({
    Id: level,
    Tax_rate_para: 50 + 10 * level,
    Salary_level: typicalWages(level),
    Minimun_tax: 1000 * level,
  })),
  // The id is the percentage by which wages pass the base.
  luxury_tax_rate: range(1, 100).map((excess) => ({
    Id: excess,
    Tax_rate: excess <= TAX_FREE_EXCESS ? 0 : 50 + 25 * Math.floor((excess - TAX_FREE_EXCESS) / 20),
  })),
});
