/*
 * Checks how labels break, shrink, cut and align their text, and how long measured widths stay
 * cached. A simple measurer replaces real fonts, so the expected results can be worked out by
 * hand: a label 60 pixels wide holds six characters at size 20. Some tests read a label's
 * `layout`, others call `breakLines` or `measureText` directly.
 */
import { beforeEach, expect, it } from "vitest";
import { measureText, setTextMeasurer } from "./fonts";
import { Label } from "./Label";
import { breakLines } from "./layoutText";

// Every character is half an em wide: ten pixels at size 20.
beforeEach(() => {
  // Setting a measurer also empties the width cache, so no test sees widths from the one before.
  setTextMeasurer((font, text) => ([...text].length * Number(/(\d+)px/.exec(font)?.[1])) / 2);
});

function label(props: Partial<Label>): Label {
  return Object.assign(new Label(), { fontSize: 20, width: 60 }, props);
}

it.each([
  ["a text between its words", "one two three", ["one", "two", "three"]],
  ["a text at its own line breaks too", "ab cd\nef", ["ab cd", "ef"]],
  ["a word that is longer than a line", "abcdefghij", ["abcdef", "ghij"]],
  ["a word after its hyphen", "pick-up", ["pick-", "up"]],
  ["a date without tearing it", "on 1-15", ["on", "1-15"]],
  [
    "Chinese between any characters, but not before a full stop",
    "一二三四五六。七",
    ["一二三四五", "六。七"],
  ],
  ["a text without losing a dash or a minus sign", "a - -5 b", ["a - -5", "b"]],
])("a label wraps %s", (_, text, lines) => {
  expect(label({ text, wordWrap: true }).layout.runs.map((run) => run.text)).toEqual(lines);
});

it("the cache of text widths forgets old countdown texts, but keeps words", () => {
  const measured: string[] = [];
  setTextMeasurer((_, text) => measured.push(text));
  const countdown = Array.from({ length: 3600 }, (_, second) => `${second}s`);
  for (const text of ["Bid", ...countdown]) measureText("", text);
  measured.length = 0;
  for (const text of ["Bid", "0s", "3599s"]) measureText("", text);
  // "0s" was pushed out, as only 1000 texts with digits are kept. "Bid" has no digit and lies in
  // the other cache, which the countdown does not fill.
  expect(measured).toEqual(["0s"]);
});

it("an amount stays on the same line as the icon before it when a text wraps", () => {
  const spans = [{ text: "ab " }, { text: "", image: "coin" }, { text: "40K" }];
  // The coin is 24 wide and would still fit after "ab " (30 + 24), but with "40K" the line would
  // reach 84, so both move down.
  const lines = breakLines(spans, label({}), 60);
  expect(lines.map(({ runs }) => runs.map((run) => run.image ?? run.text))).toEqual([
    ["ab"],
    ["coin", "40K"],
  ]);
});

it.each([
  ["adds a second space between an amount such as", "40K ", "40K  "],
  ["adds a second space between an amount such as", " 3 ", " 3  "],
  ["adds no second space between a sentence such as", "500. You get ", "500. You get "],
])("a label %s %j and the next icon", (_, text, expected) => {
  const icon = { text: "", image: "coin" };
  const [{ runs }] = breakLines([icon, { text }, icon], label({}), Number.POSITIVE_INFINITY);
  expect(runs[1].text).toBe(expected);
});

it("a label shrinks its text to fit, down to a minimum size, and shows a shorter new text at full size", () => {
  const it = label({ text: "1234567" });
  // Seven characters take 70 at size 20, 63 at 18 and 56 at 16, the first to fit.
  expect(it).toMatchObject({ layout: { fontSize: 16 }, overflows: false });
  it.text = "123456789012";
  expect(it).toMatchObject({ layout: { fontSize: 14 }, overflows: true });
  it.overflow = "hidden";
  // At size 14 a character takes 7, so eight fit into 60, the ellipsis included.
  expect([it.layout.runs[0].text, it.overflows]).toEqual(["1234567…", false]);
  it.text = "1";
  expect(it.layout.fontSize).toBe(20);
});

it("a label that shortens its text never cuts a flag or a joined emoji in half", () => {
  const cut = (text: string) => label({ text, overflow: "hidden" }).layout.runs[0].text;
  // Eight code points fit at size 14. Half the flag would still fit before the ellipsis, so a cut
  // by code points would show here.
  expect([cut("123456🇧🇷000"), cut("12345👨‍👩‍👧000")]).toEqual(["123456…", "12345…"]);
});

it("a label aligns its text within its padding", () => {
  const it = label({
    text: "ab",
    height: 60,
    align: "right",
    valign: "middle",
    padding: [0, 5, 0, 0],
  });
  // x is 60 - 5 - 20, and y is half of 60 - 20.
  expect(it.layout.runs[0]).toMatchObject({ x: 35, y: 20 });
});

it.each([
  ["a very long word", "x".repeat(20_000), false],
  ["a long text", "word ".repeat(4000), false],
  ["a long wrapped text", "word ".repeat(4000), true],
  ["a long text of characters without width", "\u3099".repeat(20_000), true],
])("a label measures %s in time proportional to its length", (_, text, wordWrap) => {
  let measured = 0;
  setTextMeasurer((_font, part) => {
    measured += part.length;
    return part.startsWith("\u3099") ? 0 : part.length * 10;
  });
  const { runs } = label({ text, wordWrap, height: 30, overflow: "hidden" }).layout;
  expect(runs).toHaveLength(1);
  // Measuring a growing run anew for each character would add up to about 200 million characters
  // for the last text.
  expect(measured).toBeLessThan(10 * text.length);
});
