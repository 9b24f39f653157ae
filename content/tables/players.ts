/*
 * Supplies the fixed squads and the tables about a player's career, retirement, injuries and
 * items. Most rows are computed from short lists, and where `numbered` gives the ids, the position
 * in the list is the id, so reordering a list changes what an id refers to.
 */
import { FIXED_SQUADS } from "../facts/fixedSquads";
import { INJURIES } from "../facts/injuries";
import { MATERIALS } from "../facts/materials";
import { numbered, range, tables } from "./lib/tables";

/** The ages at which a career enters its next phase. */
const CAREER_PHASES = [0, 21, 25, 30, 34];
/**
 * The position also picks the text: the first weight belongs to `hall_of_fame_feat1`.
 */
const HALL_OF_FAME_WEIGHTS = [30, 20, 15, 8, 5, 1];
/**
 * Healing one day costs 30 diamonds, and healing seven costs 150.
 */
const MOST_DAYS_HEALED = 7;

/**
 * The outlook key counts the phases already reached: at 27 these are 0, 21 and 25, which gives
 * `player_outlook3`. The potential ranges of `departure_player` must stay without gaps or overlaps
 * up to 100. An injury of at most 7 days has severity 3, a third rounded up.
 */
export default tables({
  player: FIXED_SQUADS.flat(),
  player_history_outlook: range(15, 50).map((age) => ({
    Id: age,
    key: `player_outlook${CAREER_PHASES.filter((from) => age >= from).length}`,
  })),
  player_history_condition: numbered(
    HALL_OF_FAME_WEIGHTS.map((Condition_weight, index) => ({
      Condition_weight,
      Key: `hall_of_fame_feat${index + 1}`,
    })),
  ),
  // The rookie camp skips the first row, so no real potential may depend on that row.
  departure_player: numbered([
    { SpareMin: 0, SpareMax: 0, GetHonor: 5 },
    { SpareMin: 1, SpareMax: 49, GetHonor: 5 },
    { SpareMin: 50, SpareMax: 59, GetHonor: 10 },
    { SpareMin: 60, SpareMax: 69, GetHonor: 25 },
    { SpareMin: 70, SpareMax: 79, GetHonor: 60 },
    { SpareMin: 80, SpareMax: 89, GetHonor: 150 },
    { SpareMin: 90, SpareMax: 100, GetHonor: 400 },
  ]),
  injury: numbered(INJURIES).map(({ Id, days: [least, most], light }) => ({
    Id,
    Name: `Injury_name${Id}`,
    MinInjuryDay: least,
    MaxInjuryDay: most,
    Substitution: light ? 0 : 1,
    Enter: light ? 1 : 0,
    Influence: light ? 10 : 100,
    Severity: Math.ceil(most / 3),
  })),
  injury_recover: range(1, MOST_DAYS_HEALED).map((days) => ({ Id: days, Diamond: 10 + 20 * days })),
  item: MATERIALS.map(({ id, skill, grade }) => ({
    ID: id,
    Type1: id,
    Icon: id,
    Name: `item_name${id}`,
    Usage1: `item_usage_${skill}`,
    Usage2: `item_usage_${grade}`,
  })),
});
