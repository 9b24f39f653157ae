/*
 * Checks how markup becomes text spans and what a rich label makes of them. The parser is called
 * directly, with a table of tags and with random texts that went through `literal`. The label
 * tests need a bench, as they also cover layout, text width and the pictures that get downloaded.
 */
import fc from "fast-check";
import { describe, expect, it } from "vitest";
import { startUiBench } from "../../tests/support/uiBench";
import { Label, loader } from "../engine";
import { literal } from "../utils/literal";
import { parseMarkup } from "./markup";
import { URichLabel } from "./URichLabel";

const red = "#FF0000";

describe("the markup", () => {
  it.each([
    [
      "colours a text up to [-]",
      "Gold: [FF0000]100[-] left",
      [{ text: "Gold: " }, { text: "100", color: red }, { text: " left" }],
    ],
    [
      "makes text bold or underlined, with tags in upper or lower case",
      "[B]a[/B][u]b",
      [
        { text: "a", bold: true },
        { text: "b", bold: false, underline: true },
      ],
    ],
    [
      "makes text italic and bold with [i], and ends only the italics with [/i]",
      "[i]a[/i]b",
      [
        { text: "a", bold: true, italic: true },
        { text: "b", bold: true, italic: false },
      ],
    ],
    [
      "changes from one colour to another",
      "[00FF00]a[-][FF0000]b",
      [
        { text: "a", color: "#00FF00" },
        { text: "b", color: red },
      ],
    ],
    ["accepts a colour with transparency", "[2283DD80]a", [{ text: "a", color: "#2283DD80" }]],
    [
      "reads a short unknown tag as a colour code, which makes the text transparent",
      "[Vip]a",
      [{ text: "a", color: "#00000000" }],
    ],
    ["ignores tags without an effect", "[Legend][s][c]a", [{ text: "a" }]],
    [
      "shows the image that is named between #p and p#",
      "#pUI/shopp#5",
      [{ text: "", image: "UI/shop" }, { text: "5" }],
    ],
    ["leaves incomplete tags in the text", "[] [a\\nb] #p", [{ text: "[] [a\nb] #p" }]],
    ["shows nothing for an empty text", "", []],
  ])("%s: %j", (_, markup, spans) => {
    // `toEqual` treats an undefined property as absent, so the `color: undefined` that "[-]"
    // leaves behind needs no mention in the table. A closed style does, because "[/b]" sets `bold`
    // to false.
    expect(parseMarkup(markup)).toEqual(spans);
  });

  it("shows a text exactly as written even if it was marked as literal twice", () => {
    // Fragments that easily join into tags, colours or an escaped line break, which random
    // characters would seldom do.
    const piece = fc.constantFrom("[", "]", "b", "#", "p", "#p", "p#", "\\", "n", "-", "FF0000");
    fc.assert(
      fc.property(fc.string({ unit: piece }), (text) => {
        // The neighbours of the text are part of the test. If it ends in "#", the "p" after it
        // would open an image tag that runs on to the last "p#", unless the mark separates them.
        // The "<" and "p>" also keep the red span from being empty when the text is.
        const spans = parseMarkup(`[FF0000]<${literal(literal(text))}p>[-]#pxp#`);
        expect(spans).toEqual([
          { text: `<${text}p>`, color: red },
          { text: "", image: "x" },
        ]);
      }),
    );
  });
});

describe("a rich label", () => {
  it("shows only images that belong to the game, and downloads no others", () => {
    const { backend, settle } = startUiBench();
    loader.setVersions({ "ui/coin.png": "ui/coin.png" });
    backend.files.set("ui/coin.png", "");
    URichLabel.ImageNameFilter = (name) => (name === "Gold" ? "ui/coin.png" : name);
    const label = new URichLabel();
    // Only the first name passes: the filter turns it into the one path that `setVersions` lists.
    // The other two stay as they are and are dropped.
    label.text = "#pGoldp#5#phttps://example.com/spy.pngp##p../secret.pngp#";
    expect(label.layout.runs.flatMap(({ image }) => image ?? [])).toEqual(["ui/coin.png"]);
    expect(label.plainText).toBe("5");
    settle();
    expect(backend.downloads).toEqual(["ui/coin.png"]);
  });

  it("measures a literal text without its invisible marks, and so does a plain label", () => {
    startUiBench();
    // Sets the text first, then reads the width that results from it.
    const widthOf = (label: Label, text: string) => Object.assign(label, { text }).textWidth;
    const name = "[b]No #1";
    expect(widthOf(new URichLabel(), literal(name))).toBe(widthOf(new Label(), name));
    expect(widthOf(new Label(), literal(name))).toBe(widthOf(new Label(), name));
  });
});
