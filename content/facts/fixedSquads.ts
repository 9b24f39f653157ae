import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { seededRandom } from "../tables/lib/random";
import { type RowSource, range } from "../tables/lib/tables";
import { NAME_POOLS, type NamePool, nthName } from "./names";
import { type Position, playerAttributes } from "./ratings";

const SQUAD_COUNT = 30;
const WEAKEST = 30;
const STEP = 2;
/** The starting five, then the bench. */
const POSITIONS: Position[] = ["PG", "SG", "SF", "PF", "C", "SG", "SF", "C"];
const STARTERS = 5;
const BENCH_GAP = 5;
const CM_PER_INCH = 2.54;

/** A typical height in centimetres and BMI in hundredths. */
const BUILDS: Record<Position, { height: number; bmi: number }> = {
  PG: { height: 187, bmi: 2300 },
  SG: { height: 195, bmi: 2350 },
  SF: { height: 201, bmi: 2450 },
  PF: { height: 206, bmi: 2550 },
  C: { height: 212, bmi: 2650 },
};

export function feetAndInches(centimetres: number): string {
  const inches = Math.round(centimetres / CM_PER_INCH);
  return `${Math.floor(inches / 12)}'${inches % 12}"`;
}

function fixedPlayer(squad: number, place: number): RowSource<"player"> & { Id: number } {
  const Id = 100 * (squad + 1) + place + 1;
  const random = seededRandom(Id);
  const around = (middle: number, reach: number) => Math.round(middle + reach * (2 * random() - 1));
  const position = POSITIONS[place];
  const level = around(WEAKEST + STEP * squad - (place < STARTERS ? 0 : BENCH_GAP), 2);
  const attributes = playerAttributes(position, level, level, random);
  // The client tells a row's position by which of its abilities equals its overall rating. That
  // rating is on the scale of a club's players, so that the two can be compared.
  const abilities = range(Attr.AbilityC, Attr.AbilityPG);
  const excess = Math.max(...abilities.map((id) => attributes[id])) - attributes[Attr.Overall];
  for (const id of abilities) attributes[id] -= excess;
  const points = range(Attr.Speed, Attr.AbilityPG).map((id) => [
    Attr[id],
    Math.round(attributes[id] / 100),
  ]);

  const pools = Object.keys(NAME_POOLS) as NamePool[];
  const Name = nthName(
    pools[squad % pools.length],
    Math.floor(squad / pools.length) * POSITIONS.length + place,
  );
  const height = around(BUILDS[position].height, 5);
  return {
    ...Object.fromEntries(points),
    Id,
    Name,
    ShownNames: Name,
    Number: around(3 + 5 * place, 2),
    AGE: around(26, 7),
    HeightMS: height,
    HeightIS: feetAndInches(height),
    BMI: around(BUILDS[position].bmi, 150),
  };
}

/**
 * Opponents for the chapter challenges, weakest first: eight players each, the first five being
 * the starters from point guard to centre. Unlike a club's players, they are rated in whole points.
 */
export const FIXED_SQUADS = range(0, SQUAD_COUNT - 1).map((squad) =>
  POSITIONS.map((_, place) => fixedPlayer(squad, place)),
);
