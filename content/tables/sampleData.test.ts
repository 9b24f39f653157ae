/*
 * Checks rules that span several tables or generators and that the checks on single rows cannot
 * catch: names, parameters, fixtures, the layout of the attribute tab, scouting reports and
 * generated players. Table data comes from `allRows` and `findRow`, while fixtures and players are
 * computed afresh from `facts`. Generated players use a fixed seed, so a failure can be repeated.
 */
import { describe, expect, test } from "vitest";
import { EParameter, ZParameterIndex } from "../../src/parameter_def";
import { EPlayerAttr } from "../../src/qz/QGameEnum";
import { ChineseNames } from "../../src/qz/tools/ChineseNames";
import { LOGIN_PLAYERS } from "../facts/giftPlayers";
import { deriveRatings, playerAttributes } from "../facts/ratings";
import { fixtures, LEAGUE_CLUBS, LEAGUE_LEVELS, LEAGUE_ROUNDS } from "../facts/season";
import { allRows, findRow } from "./lib/allRows";
import { seededRandom } from "./lib/random";
import { range } from "./lib/tables";

test("a player who is a login reward has the same Chinese name in the game as in the text that offers him", () => {
  const names = new ChineseNames(allRows.cn_firstname, allRows.cn_lastname);
  for (const { name } of LOGIN_PLAYERS) {
    expect(names.displayName("CN", name[0], "1", false)).toBe(name[1]);
  }
});

test("every game parameter in use has a value in the sample data", () => {
  const ids = [...Object.values(ZParameterIndex), ...Object.values(EParameter)];
  // A numeric enum object also lists its member names as values, so the type check keeps just the
  // ids.
  const missing = ids.filter((id) => typeof id === "number" && !findRow("parameter", id));
  // The one known gap is spelled out, so the test also fails once that parameter gets a row, and
  // the exception must then go.
  expect(missing).toEqual([ZParameterIndex.TLP_741]);
});

test("in a season every club plays once a round and hosts every other club once", () => {
  const rounds = range(1, LEAGUE_ROUNDS).map((round) => fixtures(LEAGUE_CLUBS, round));
  for (const matches of rounds) {
    // The comparator is needed because a plain `sort` compares numbers as text and puts 10 before
    // 2.
    expect(matches.flat().sort((a, b) => a - b)).toEqual(range(1, LEAGUE_CLUBS));
  }
  // As text, the pairs 1,2 and 2,1 differ, so home and away count separately. Four clubs would
  // have 4 * 3 = 12 such pairs. No club can meet itself, as the loop above finds each just once a
  // round, so reaching the full number means that no pairing is absent.
  expect(new Set(rounds.flat().map(String)).size).toBe(LEAGUE_CLUBS * (LEAGUE_CLUBS - 1));
});

test.each(LEAGUE_LEVELS)(
  "a player's attribute tab has room for all attributes that are unlocked at league level %i",
  (level) => {
    const rows = allRows.attribute_display.filter((row) => row.UnlockLevel <= level);
    const mains = rows.filter((row) => row.IsParent === 1);
    // A line holds two main attributes side by side, each with its own sub-attributes below.
    for (const line of new Set(mains.map((row) => row.ParentLine))) {
      const sides = mains.filter((row) => row.ParentLine === line);
      const [left, right] = sides.map(({ Id }) => rows.filter((row) => row.Parent === Id).length);
      // This also proves that the left one comes first in the table, on which the naming of `left`
      // and `right` relies.
      expect(sides.map((row) => row["Right/left"])).toEqual([1, 2]);
      expect(left).toBeGreaterThanOrEqual(right);
      // The right side is no longer than the left, so this limit covers both.
      expect(left).toBeLessThanOrEqual(4);
    }
  },
);

test("a scouting report contains every potential that it shows", () => {
  const reported = allRows.scout_attribute.map((row) => row.AbilityID);
  const mains = allRows.attribute_display.filter((row) => row.IsParent === 1);
  // The report may list more than the tab shows, but not less.
  expect(reported).toEqual(expect.arrayContaining(mains.map((row) => row.PotentialID)));
});

describe("a generated player", () => {
  const positions = ["C", "PF", "SF", "SG", "PG"] as const;

  test.each(positions)(
    "for position %s is best at that position, and about as strong as requested",
    (position) => {
      // Ratings are requested in points but stored in hundredths, so 60 is expected near 6000,
      // within 3 points, and 75 as 7500.
      const attributes = playerAttributes(position, 60, 75, seededRandom(7));
      const abilities = attributes.slice(EPlayerAttr.AbilityC, EPlayerAttr.AbilityPG + 1);
      // `positions` must be in the order of the enum from `AbilityC` to `AbilityPG`, because the
      // index of the best rating is looked up in it.
      expect(positions[abilities.indexOf(Math.max(...abilities))]).toBe(position);
      expect(Math.abs(attributes[EPlayerAttr.Overall] - 6000)).toBeLessThan(300);
      expect(attributes[EPlayerAttr.Spare20]).toBe(7500);
    },
  );

  test.each(positions)(
    "for position %s keeps his two best positions even if one skill improves a lot",
    (position) => {
      const attributes = playerAttributes(position, 60, 75, seededRandom(7));
      // The final `sort` removes the ranking, so the two may swap places without failing the test.
      const bestTwo = () =>
        range(EPlayerAttr.AbilityC, EPlayerAttr.AbilityPG)
          .sort((a, b) => attributes[b] - attributes[a])
          .slice(0, 2)
          .sort();
      const before = bestTwo();
      // The gains of 30 points pile up, since the attributes are not reset between skills.
      for (const skill of [EPlayerAttr.InsideShot, EPlayerAttr.Passing, EPlayerAttr.Block]) {
        attributes[skill] += 3000;
        deriveRatings(attributes);
        expect(bestTwo()).toEqual(before);
      }
    },
  );

  test("whose skills are all equal still has one best and one second-best position", () => {
    // The second `fill` clears everything from `AbilityC` on, so the ratings checked below can
    // come from `deriveRatings` alone.
    const attributes = new Array<number>(EPlayerAttr.End).fill(5000).fill(0, EPlayerAttr.AbilityC);
    deriveRatings(attributes);
    const ratings = attributes.slice(EPlayerAttr.AbilityC, EPlayerAttr.AbilityPG + 1);
    // Ties are broken by hundredths of a point: one position keeps 5000, one gets 4999 and the
    // other three share 4998. Sorting as text works because all of these have four digits.
    expect(ratings.sort().reverse()).toEqual([5000, 4999, 4998, 4998, 4998]);
  });
});
