import { expect, test } from "vitest";
import type { Tables } from "../../content/tables/lib/tables";
import { collectRows } from "./tableRows";

const first = { file: "first.ts", value: { injury_recover: [{ Id: 2, Diamond: 30 }] } };

test("files add to one table, and columns left out are filled in", () => {
  const rows = collectRows([first, { file: "second.ts", value: { injury_recover: [{ Id: 1 }] } }]);
  expect(rows.injury_recover).toEqual([
    { Id: 2, Diamond: 30 },
    { Id: 1, Diamond: 0 },
  ]);
});

test.each<[object, string]>([
  [{ injuries: [] }, "there is no table named injuries"],
  [{ injury_recover: [{ Id: 2 }] }, "injury_recover, row 1: the id 2 is taken"],
  [{ injury_recover: [{ Diamond: 2 }] }, "injury_recover, row 1: Id is missing"],
  [
    { injury_recover: [{ Id: 1, Gold: 2 }] },
    "injury_recover, row 1: there is no column named Gold",
  ],
  [{ injury_recover: [{ Id: 1.5 }] }, "injury_recover, row 1: Id must be a whole 32-bit number"],
  [
    { injury_recover: [{ Id: 2 ** 31 }] },
    "injury_recover, row 1: Id must be a whole 32-bit number",
  ],
  [{ injury: [{ Id: 1, Name: 5 }] }, "injury, row 1: Name must be text"],
])("%j is refused with the name of its file", (value, problem) => {
  const faulty = { file: "faulty.ts", value: value as Tables };
  expect(() => collectRows([first, faulty])).toThrow(`faulty.ts: ${problem}`);
});
