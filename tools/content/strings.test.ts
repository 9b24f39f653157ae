// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the cases are source code
import { expect, it } from "vitest";
import { findFalseStrings } from "./strings";

/**
 * `round1` and `ui/cup1.png` also serve the cases whose template has a variable part, such as
 * `round${n}`.
 */
const names = { texts: ["win", "round1"], images: ["ui/cup1.png"] };

it.each([
  [
    "accepts names that exist or are only known at run time",
    'TR("win", "anything"); TR(key); TR(`round${n}`); skin = `ui/cup${n}.png`',
    [],
  ],
  [
    "ignores comments and file extensions",
    '// TR("lose"), "ui/gone.png"\nconst file = name + ".png"',
    [],
  ],
  [
    "finds a missing text that the code uses only in some cases",
    '\nTR(won ? "win" : (key ?? "lose"))',
    ['2: there is no text "lose"'],
  ],
  [
    "finds a name with a variable part that no text matches",
    "TRArray(`stage${n}`, [])",
    ['1: there is no text "stage*"'],
  ],
  [
    "finds a missing text in a list of keys",
    'const KEYS = { a: "win", b: "tie" };\nTR(KEYS[result])',
    ['1: there is no text "tie"'],
  ],
  [
    "finds a missing text in a property for text keys",
    'const tab = { titleKey: "lose", name: "other" }',
    ['1: there is no text "lose"'],
  ],
  [
    "finds a missing image in a list",
    'const ART = ["ui/cup1.png", "ui/cup2.png"]',
    ['1: there is no image "ui/cup2.png"'],
  ],
  [
    "finds a name with a variable part that no image matches",
    "skin = `ui/medal${n}.png`",
    ['1: there is no image "ui/medal*.png"'],
  ],
])("the check for missing texts and images %s", (_, source, expected) => {
  // Joining line and problem lets one comparison cover position, wording, order and number of the
  // problems.
  const found = findFalseStrings(source, names).map(({ line, problem }) => `${line}: ${problem}`);
  expect(found).toEqual(expected);
});
