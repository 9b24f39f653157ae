// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the cases are source code
import { expect, it } from "vitest";
import { findFalseStrings } from "./strings";

const names = { texts: ["win", "round1"], images: ["ui/cup1.png"] };

it.each([
  ['TR("win", "anything"); TR(key); TR(`round${n}`); skin = `ui/cup${n}.png`', []],
  ['// TR("lose"), "ui/gone.png"\nconst file = name + ".png"', []],
  ['\nTR(won ? "win" : (key ?? "lose"))', ['2: there is no text "lose"']],
  ["TRArray(`stage${n}`, [])", ['1: there is no text "stage*"']],
  ['const KEYS = { a: "win", b: "tie" };\nTR(KEYS[result])', ['1: there is no text "tie"']],
  ['const tab = { titleKey: "lose", name: "other" }', ['1: there is no text "lose"']],
  ['const ART = ["ui/cup1.png", "ui/cup2.png"]', ['1: there is no image "ui/cup2.png"']],
  ["skin = `ui/medal${n}.png`", ['1: there is no image "ui/medal*.png"']],
])("finds the names of missing texts and images in %j", (source, expected) => {
  const found = findFalseStrings(source, names).map(({ line, problem }) => `${line}: ${problem}`);
  expect(found).toEqual(expected);
});
