/*
 * Tests how `collectRows` joins the rows of several files, fills in defaults and refuses faulty
 * data.
 */
import { expect, test } from "vitest";
import type { Tables } from "../../content/tables/lib/tables";
import { collectRows } from "./tableRows";

/**
 * Both tests build on this row: one adds to its table, the other tries to take its id 2 again.
 */
const first = { file: "first.ts", value: { injury_recover: [{ Id: 2, Diamond: 30 }] } };

test("several files can add rows to one table, and a column that a row leaves out gets a default value", () => {
  // The second file's id is lower, which shows that rows keep the order in which they are given
  // instead of being sorted by id.
  const rows = collectRows([first, { file: "second.ts", value: { injury_recover: [{ Id: 1 }] } }]);
  expect(rows.injury_recover).toEqual([
    { Id: 2, Diamond: 30 },
    { Id: 1, Diamond: 0 },
  ]);
});

// The largest id that fits is 2 ** 31 - 1, so 2 ** 31 is the first one too big.
test.each<[string, object, string]>([
  ["rows for a table that does not exist", { injuries: [] }, "there is no table named injuries"],
  [
    "an id that is already taken",
    { injury_recover: [{ Id: 2 }] },
    "injury_recover, row 1: the id 2 is taken",
  ],
  [
    "a row without an id",
    { injury_recover: [{ Diamond: 2 }] },
    "injury_recover, row 1: Id is missing",
  ],
  [
    "a column that does not exist",
    { injury_recover: [{ Id: 1, Gold: 2 }] },
    "injury_recover, row 1: there is no column named Gold",
  ],
  [
    "a fraction as an id",
    { injury_recover: [{ Id: 1.5 }] },
    "injury_recover, row 1: Id must be a whole 32-bit number",
  ],
  [
    "an id beyond 32 bits",
    { injury_recover: [{ Id: 2 ** 31 }] },
    "injury_recover, row 1: Id must be a whole 32-bit number",
  ],
  [
    "a number in a text column",
    { injury: [{ Id: 1, Name: 5 }] },
    "injury, row 1: Name must be text",
  ],
])("table data with %s is refused with an error that names the file", (_, value, problem) => {
  // The cast lets data through that the type would reject.
  const faulty = { file: "faulty.ts", value: value as Tables };
  // The valid file comes first, so "row 1" in the messages shows that rows are counted per file.
  expect(() => collectRows([first, faulty])).toThrow(`faulty.ts: ${problem}`);
});
