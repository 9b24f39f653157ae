/*
 * Tests the content build from small sources made in place up to the real content folder. The
 * language and art tests wrap their values as sources with made-up file names, so that errors can
 * be checked for the file they blame. Results are read back the way a client would see them, by
 * inflating, parsing or decoding the output. The publishing test works in a temporary folder, and
 * the last test compiles the real content together with the samples.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { inflateSync } from "node:zlib";
import sharp from "sharp";
import { describe, expect, it, onTestFinished } from "vitest";
import { type Art, picture, type Texts, texts } from "../../content/define";
import type { SceneSource } from "../../content/kit";
import type { AtlasData } from "../../src/engine/Texture";
import { buildArt } from "./art";
import { compileContent } from "./compile";
import { filesUnder } from "./files";
import { buildLanguages } from "./languages";
import { publish } from "./publish";
import { loadSources, merge } from "./sources";

describe("the language build", () => {
  // The files are named by position, lang0.ts, lang1.ts and so on, which the expected error
  // messages below rely on.
  const build = (...files: Texts[]) =>
    buildLanguages(files.map((value, index) => ({ file: `lang${index}.ts`, value })));

  it("writes each text to the file of its group, and the Chinese text under both Chinese language codes, CN and TG", () => {
    const { outputs } = build(texts({ ok: ["OK", "好"] }, "startup"), texts({ go: ["Go", "走"] }));
    // If the file is missing, the empty fallback makes the signature check fail instead of raising
    // a type error here.
    const file = Buffer.from(outputs.get("shell/lang/client_ui_strings2.bin") ?? "");
    // Latin-1 maps each byte to one character, so the byte 0x89 survives the comparison. As UTF-8
    // it would be invalid and get replaced.
    expect(file.subarray(0, 4).toString("latin1")).toBe("\x89zip");
    // The text "go" must be absent, since its source was not assigned to the startup group.
    expect(JSON.parse(inflateSync(file.subarray(4)).toString())).toEqual({
      EN: { ok: "OK" },
      CN: { ok: "好" },
      TG: { ok: "好" },
    });
  });

  it.each([
    ["without Chinese", texts({ b: ["Win", ""] }), 'lang1.ts: "b" has no Chinese text'],
    ["without English", texts({ b: ["", "胜"] }), 'lang1.ts: "b" has no English text'],
    [
      "whose placeholders differ between the languages",
      texts({ b: ["{0} of {1}", "{0}"] }),
      'lang1.ts: the placeholders of "b" differ',
    ],
    [
      "that another file has already defined",
      texts({ a: ["Win", "胜"] }, "notice"),
      'lang1.ts: "a" is already defined in lang0.ts',
    ],
  ])("fails and names the file of a text %s", (_, faulty, problem) => {
    // The first file is valid although its placeholders differ in order and number between the
    // languages, because they are compared as sets. Any error must therefore come from the second
    // file, lang1.ts.
    expect(() => build(texts({ a: ["{0} {1} {0}", "{1}{0}"] }), faulty)).toThrow(problem);
  });
});

describe("the art build", () => {
  const build = (value: Art) => buildArt(merge([{ file: "art.ts", value }]));
  const block = (size: number, fill: string, options = {}) =>
    picture(size, size, `<rect width="${size}" height="${size}" fill="${fill}"/>`, options);

  it("packs small pictures of a folder into one atlas, and large ones or those with another pixel density into separate ones", async () => {
    const outputs = await build({
      "ui/a/one.png": block(10, "red"),
      "ui/a/two.png": block(10, "red"),
      "ui/a/wide.png": block(10, "red", { density: 1 }),
      "ui/a/large.png": block(400, "red"),
      "ui/a/rare.png": block(10, "red", { atlas: "ui/a/shop" }),
    });
    // The two plain pictures share the folder's atlas. The one with density 1 moves to a numbered
    // second atlas, the large one gets an atlas named after itself, and the last one goes where
    // its own option says.
    expect(JSON.parse(String(outputs.get("fileconfig.json")))).toEqual({
      "res/atlas/ui/a.atlas": ["ui/a/one.png", "ui/a/two.png"],
      "res/atlas/ui/a-2.atlas": ["ui/a/wide.png"],
      "res/atlas/ui/a/large.png.atlas": ["ui/a/large.png"],
      "res/atlas/ui/a/shop.atlas": ["ui/a/rare.png"],
    });
  });

  it("records the transparent borders of a picture that is mostly blank", async () => {
    const dot = '<rect x="2" y="4" width="6" height="2"/>';
    const outputs = await build({
      "ui/dot.png": picture(20, 10, dot, { density: 1 }),
      "ui/full.png": block(10, "red", { density: 1 }),
      "ui/none.png": picture(10, 10, "", { density: 1 }),
    });
    const { frames }: AtlasData = JSON.parse(String(outputs.get("res/atlas/ui.atlas")));
    // The order is top, right, bottom, left. The dot covers x from 2 to 8 and y from 4 to 6 in a
    // picture of 20 by 10, which leaves 4 above, 20 - 8 = 12 to the right, 10 - 6 = 4 below and 2
    // to the left. A full picture has no borders to record, and a wholly empty one gets none
    // either.
    expect(Object.values(frames).map(({ blank }) => blank)).toEqual([
      [4, 12, 4, 2],
      undefined,
      undefined,
    ]);
  });

  it("surrounds every picture in an atlas with a border in the colour of its edge", async () => {
    // Two different colours are needed: with one colour, pixels that leak in from the neighbour
    // would go unnoticed.
    const outputs = await build({ "ui/r.png": block(10, "#F00"), "ui/b.png": block(20, "#00F") });
    const atlas: AtlasData = JSON.parse(String(outputs.get("res/atlas/ui.atlas")));
    const colorsAround = async (path: string) => {
      const { x, y, width, height } = atlas.frames[path];
      // One pixel more than the frame on each side, so that the border is part of what is
      // examined.
      const region = { left: x - 1, top: y - 1, width: width + 2, height: height + 2 };
      const pixels = await sharp(outputs.get(atlas.image))
        .extract(region)
        .ensureAlpha()
        .raw()
        .toBuffer();
      // Eight hex digits are one RGBA pixel, so the set holds the distinct colours. A single entry
      // means that border and picture match, with full opacity.
      return [...new Set(pixels.toString("hex").match(/.{8}/g))];
    };
    expect(await colorsAround("ui/r.png")).toEqual(["ff0000ff"]);
    expect(await colorsAround("ui/b.png")).toEqual(["0000ffff"]);
  });

  it.each([
    ["whose drawing is incomplete", "<rect", ""],
    [
      "with a character that the game's fonts lack",
      "<text>1 <tspan>胜</tspan></text>",
      `the game's fonts lack "胜"`,
    ],
  ])("fails and names the file and the path of a picture %s", async (_, body, problem) => {
    // For the incomplete drawing the expected problem is empty, so just the prefix with file and
    // path is checked, and not the wording of the renderer's error.
    await expect(build({ "ui/x.png": picture(8, 8, body) })).rejects.toThrow(
      `art.ts ("ui/x.png"): ${problem}`,
    );
  });
});

it("publishing the content renames only the files that changed, and removes their old versions", () => {
  const folder = mkdtempSync(join(tmpdir(), "content-"));
  // Registered before anything is published, so the folder is also removed when an expectation
  // fails.
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const release = (text: string): Record<string, string> => {
    publish(new Map(Object.entries({ "a/same.bin": "same", "b.json": text })), folder);
    return JSON.parse(readFileSync(join(folder, "version.json"), "utf8"));
  };
  // Array elements are evaluated from left to right, so the second release finds the files of the
  // first in the same folder.
  const [before, after] = [release("1"), release("2")];
  expect(after["a/same.bin"]).toBe(before["a/same.bin"]);
  expect(after["b.json"]).not.toBe(before["b.json"]);
  // Comparing the whole listing proves that the first version of b.json is gone. The order fits
  // because the version list is written in path order and "version.json" sorts after both files.
  expect(filesUnder(folder)).toEqual([...Object.values(after), "version.json"]);
});

it("the sample scenes of the UI kit can be built along with the game's content", async () => {
  const { outputs } = await compileContent(await loadSources<SceneSource>("content/samples"));
  const expected = ["scene/sample_player.json", "res/atlas/ui/load.atlas", "sound/button.wav"];
  // One path each for a sample's scene, an atlas and a sound. Further outputs are allowed, so new
  // content does not break the test.
  expect([...outputs.keys()]).toEqual(expect.arrayContaining(expected));
});
