/*
 * Supplies the rows for tactics, defensive intensity, morale and substitutions. Fixed choices are
 * written out, while the long scales are computed from each row's own number. In each attacking
 * tactic the four play types add up to 100, so raising one means lowering another; `Pace` stands
 * outside that sum.
 */
import { EDefensiveInstensity } from "../../src/qz/QGameEnum";
import { numbered, range, tables } from "./lib/tables";

/**
 * The morale rows split 1 to 100 into this many equal bands, rounding up: 20 still gives
 * `morale_1`, 21 gives `morale_2` and 100 gives `morale_5`.
 */
const MORALE_COLOURS = 5;

/**
 * `numbered` takes ids from the order of the rows, so a tactic inserted in the middle shifts the
 * ids after it. Best times climb from 20 at stamina 0 to 40 at stamina 100.
 */
export default tables({
  tactic_offensive: numbered([
    {
      Name: "Tactic_attack_balance",
      InsideIsolation: 25,
      OutsideIsolation: 25,
      Offball: 25,
      PickRoll: 25,
      Pace: 50,
    },
    {
      Name: "Tactic_attack_outside",
      InsideIsolation: 10,
      OutsideIsolation: 35,
      Offball: 40,
      PickRoll: 15,
      Pace: 55,
    },
    {
      Name: "Tactic_attack_inside",
      InsideIsolation: 50,
      OutsideIsolation: 10,
      Offball: 15,
      PickRoll: 25,
      Pace: 40,
    },
    {
      Name: "Tactic_attack_run",
      InsideIsolation: 15,
      OutsideIsolation: 35,
      Offball: 30,
      PickRoll: 20,
      Pace: 80,
    },
    {
      Name: "Tactic_attack_pickroll",
      InsideIsolation: 15,
      OutsideIsolation: 15,
      Offball: 15,
      PickRoll: 55,
      Pace: 50,
    },
  ]),
  tactic_defensive: numbered([
    { Name: "Tactic_defend_balance", HelpDefence: 50, Transition: 50 },
    { Name: "Tactic_defend_outside", HelpDefence: 25, Transition: 60 },
    { Name: "Tactic_defend_inside", HelpDefence: 80, Transition: 40 },
    { Name: "Tactic_defend_press", HelpDefence: 40, Transition: 85 },
  ]),
  pickroll_set: range(1, 4).map((Id) => ({ Id, Open: 1, Name: `pickroll_set${Id}`, Set: Id })),

  // `Morale` is what a match at that intensity uses up.
  defensive_intensity_level: [
    { Id: EDefensiveInstensity.Relaxed, Effect: 500, Morale: -10 },
    { Id: EDefensiveInstensity.Normal, Effect: 1000, Morale: 0 },
    { Id: EDefensiveInstensity.Clutch, Effect: 1500, Morale: 20 },
  ],
  // The screens show a row's position as a percentage, and the club's morale must equal a `Value`.
  defensive_intensity_morale: range(1, 100).map((morale) => ({
    Id: morale,
    Value: morale,
    Effect: Math.ceil(morale / 10),
    Color: `morale_${Math.ceil((morale * MORALE_COLOURS) / 100)}`,
  })),
  substitution_best_time: range(0, 100).map((stamina) => ({
    Id: stamina,
    BestTime: 20 + Math.round(stamina / 5),
  })),
});
