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
      "Gold: [FF0000]100[-] left",
      [{ text: "Gold: " }, { text: "100", color: red }, { text: " left" }],
    ],
    [
      "[B]a[/B][u]b",
      [
        { text: "a", bold: true },
        { text: "b", bold: false, underline: true },
      ],
    ],
    [
      "[i]a[/i]b",
      [
        { text: "a", bold: true, italic: true },
        { text: "b", bold: true, italic: false },
      ],
    ],
    [
      "[00FF00]a[-][FF0000]b",
      [
        { text: "a", color: "#00FF00" },
        { text: "b", color: red },
      ],
    ],
    ["[2283DD80]a", [{ text: "a", color: "#2283DD80" }]],
    ["[Vip]a", [{ text: "a", color: "#00000000" }]],
    ["[Legend][s][c]a", [{ text: "a" }]],
    ["#pUI/shopp#5", [{ text: "", image: "UI/shop" }, { text: "5" }]],
    ["[] [a\\nb] #p", [{ text: "[] [a\nb] #p" }]],
    ["", []],
  ])("reads %j", (markup, spans) => {
    expect(parseMarkup(markup)).toEqual(spans);
  });

  it("shows a literal text as it stands, wherever it is put and however often it is marked", () => {
    const piece = fc.constantFrom("[", "]", "b", "#", "p", "#p", "p#", "\\", "n", "-", "FF0000");
    fc.assert(
      fc.property(fc.string({ unit: piece }), (text) => {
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
  it("shows bundled images only, and fetches nothing else", () => {
    const { backend, settle } = startUiBench();
    loader.setVersions({ "ui/coin.png": "ui/coin.png" });
    backend.files.set("ui/coin.png", "");
    URichLabel.ImageNameFilter = (name) => (name === "Gold" ? "ui/coin.png" : name);
    const label = new URichLabel();
    label.text = "#pGoldp#5#phttps://example.com/spy.pngp##p../secret.pngp#";
    expect(label.layout.runs.flatMap(({ image }) => image ?? [])).toEqual(["ui/coin.png"]);
    expect(label.plainText).toBe("5");
    settle();
    expect(backend.downloads).toEqual(["ui/coin.png"]);
  });

  it("is as wide with a literal text as a plain label is with the bare text", () => {
    startUiBench();
    const widthOf = (label: Label, text: string) => Object.assign(label, { text }).textWidth;
    const name = "[b]No #1";
    expect(widthOf(new URichLabel(), literal(name))).toBe(widthOf(new Label(), name));
    expect(widthOf(new Label(), literal(name))).toBe(widthOf(new Label(), name));
  });
});
