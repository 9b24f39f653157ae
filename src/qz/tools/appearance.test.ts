/*
 * Draws logos, jerseys, courts, faces and flags onto plain sprites and compares the pictures,
 * tints and visibility that result. A node tree is built from a kit piece, a drawing function
 * fills it from the data tables, and `look` or `layers` turns it into strings to compare. The
 * tables are reached through `g_game`, so the game is started before each test. The last block
 * checks the sample content itself: that its pictures are bundled, that its looks are distinct and
 * that shirts do not clash.
 */
import { beforeEach, describe, expect, it } from "vitest";
import {
  LEAGUE_CLUBS,
  OUTSIDE_CLUBS,
  randomAvatar,
  randomLook,
} from "../../../content/facts/looks";
import { avatar, clubLogo, court, type Piece } from "../../../content/kit";
import { parameterValue } from "../../../content/tables/lib/allRows";
import { seededRandom } from "../../../content/tables/lib/random";
import { g_game, startGame } from "../../../tests/harness";
import { createNode, Label, loader, type NodeData, Sprite } from "../../engine";
import { ZParameterIndex } from "../../parameter_def";
import { EMatchType } from "../QGameEnum";
import { type FaceBox, RefreshPlayerAvatar } from "./avatars";
import { RefreshCountryFlag } from "./flags";
import { RefreshJerseyA } from "./jerseys";
import { GetUnionLogoIdByParam, packLogo, unpackLogo } from "./logoCodec";
import {
  GetLogoFullPath,
  GetLogoIdByParam,
  GetLogoParamById,
  GetLogoPng,
  GetUnionLogoFullPath,
} from "./logoParts";
import { type LogoBox, RefreshLogo, RefreshUnionLogo } from "./logos";
import { type CourtBox, SetStadium } from "./stadium";

/**
 * The upper case matters, since tints are compared as strings. White is also what a layer reports
 * when no tint was applied, as with the eyes in the face test.
 */
const WHITE = "#FFFFFF";
const BLACK = "#000000";
const ORANGE = "#E8702A";
const BRICK = "#B8542A";
const [FALCONS, PINES] = LEAGUE_CLUBS;

/**
 * Builds a piece of the content kit, from which the game's layouts are made. The tests then fail if
 * a layer is renamed only in the kit, or only in the code that draws it.
 */
function nodeOf<Built extends Sprite = Sprite>(piece: Piece): Built {
  // Calls itself for the children, so the tree keeps the kit's names and nesting. Every node
  // becomes a 64 by 64 sprite whatever its kind in the kit, and the logo test relies on that size.
  const dataOf = ({ props, children }: Piece): NodeData => ({
    type: "Sprite",
    props: { name: props.name, width: 64, height: 64 },
    children: children.map(dataOf),
  });
  // The cast is not checked: the piece must really hold the named layers that `Built` promises.
  return createNode(dataOf(piece)) as Built;
}

/**
 * A missing node and an invisible one both read as "hidden", so a stale skin on an invisible layer
 * does not matter.
 */
const look = (node: Sprite | undefined) => (node?.visible ? `${node.skin} ${node.tint}` : "hidden");
const layers = (node: Sprite) => node.children.map(look);

beforeEach(async () => {
  await startGame();
});

describe("the drawing of logos", () => {
  it("uses the preset logos for the ids 1 to 9 only", () => {
    // Id 5 unpacks to emblem 5, frame 0 and colours 1, which packs to 5 again. As that is a
    // preset's id, `GetLogoIdByParam` overwrites `parts` with the preset's values, so the
    // comparison of `parts` below must come after this call.
    const parts = unpackLogo(5);
    const id = GetLogoIdByParam(parts);
    expect(`${id}`).toBe(g_game.zdb.defaultLogo.GetData(5)?.CombineNumber);
    expect(parts).toEqual(GetLogoParamById("5"));
    // These lie just outside the presets or are negative, so they are unpacked bit by bit.
    for (const other of [0, 10, -1]) expect(GetLogoParamById(other)).toEqual(unpackLogo(other));
  });

  it("draws the frame behind the emblem, with black outlines and the logo's own colours", () => {
    const logo = nodeOf<LogoBox>(clubLogo("logo"));
    RefreshLogo(`${FALCONS.logo}`, logo);
    // The container itself draws the frame's outline, so it is listed before its children.
    expect([look(logo), ...layers(logo)]).toEqual([
      `ui/logo/shield_0.png ${BLACK}`,
      `ui/logo/shield_1.png ${ORANGE}`,
      `ui/logo/shield_2.png ${WHITE}`,
      `ui/logo/bird_0.png ${BLACK}`,
      `ui/logo/bird_1.png ${WHITE}`,
      "ui/logo/bird_2.png #FFE296",
    ]);
  });

  it.each(["head_logo_id", "frame_logo_id"])(
    "draws the first preset logo if the logo's %s is unknown",
    (part) => {
      const [unknown, preset] = [nodeOf<LogoBox>(clubLogo("a")), nodeOf<LogoBox>(clubLogo("b"))];
      // One unknown part is enough to replace the whole logo, colours included, by preset 1.
      RefreshLogo(packLogo({ ...unpackLogo(PINES.logo), [part]: 200 }), unknown);
      RefreshLogo(1, preset);
      expect(layers(unknown)).toEqual(layers(preset));
    },
  );

  it("draws a union's logo in its own colours, and reuses the layers of the logo drawn before", () => {
    const logo = nodeOf<LogoBox>(clubLogo("logo"));
    // Loops over a copy, because removing a layer changes the list of children. With the other
    // layers gone, the first drawing must create four inside `sp_fore`, and the second must find
    // them there: a list of eight would mean they were added twice.
    for (const layer of [...logo.children]) if (layer.name !== "sp_fore") layer.removeSelf();
    RefreshLogo(1, logo);
    RefreshUnionLogo(0, logo);
    const [outline] = logo.children;
    expect(layers(outline)).toEqual([
      "ui/union/swallowtail_1.png #2271D6",
      "ui/union/swallowtail_2.png #FFC233",
      `ui/union/fist_1.png ${WHITE}`,
      "ui/union/fist_2.png #FFE296",
    ]);
    expect(outline.children.map(({ width }) => width)).toEqual([64, 64, 64, 64]);
    // All bits of -1 are set, so each 8-bit id reads as 255 + 1 = 256 and falls back to row 1. The
    // union id 0 reads as row 1 directly.
    expect(GetUnionLogoFullPath(-1)).toEqual(GetUnionLogoFullPath(0));
  });
});

describe("the drawing of jerseys", () => {
  it.each([
    [
      "home jersey in its colours",
      true,
      true,
      false,
      `ui/jersey/t_jersey_a0.png ${WHITE}`,
      "ui/jersey/t_jersey_a1.png #1E3A7A",
      "#1e3a7a",
    ],
    [
      "away jersey in its colours, with the pictures for live matches",
      true,
      false,
      true,
      "ui/live/t_jersey_b0.png #D22D37",
      `ui/live/t_jersey_b1.png ${WHITE}`,
      "#ffffff",
    ],
    [
      "home jersey in plain grey if its colours are switched off",
      false,
      true,
      false,
      "ui/jersey/t_jersey_a0.png #9E9E9E",
      "hidden",
      "#123456",
    ],
  ])("draws the default %s", (_, coloured, home, live, ...expected) => {
    const [shirt, pattern, number] = [new Sprite(), new Sprite(), new Label()];
    number.color = "#123456";
    // The value 0 stands for 0x0e014001: the home half 0x0e01 is pattern 1 with colours 1 and 15,
    // the away half 0x4001 is pattern 1 with colours 5 and 1. The number takes the second colour,
    // in lower case, but keeps its old one when the colours are off.
    RefreshJerseyA(coloured, home, 0, shirt, pattern, live, number, "23");
    expect([look(shirt), look(pattern), number.color, number.text]).toEqual([...expected, "23"]);
  });
});

describe("the drawing of courts", () => {
  // Read from the content tables and not from `g_game`, because the body of `describe` and the
  // rows of `it.each` are evaluated before `beforeEach` starts the game.
  const neutralRound = parameterValue(ZParameterIndex.TLP_CANCEL_CUP_HOME_ADVANTAGE);

  // Dresses a court for a match at the home club PINES. Returns the file names of the visible
  // pictures, then the tints of the coloured areas.
  function dress(MatchType: EMatchType, Round: number, Groud: number) {
    const box = nodeOf<CourtBox>(court());
    SetStadium(box, { MatchType, Round, Groud, HomeInfo: { Head: PINES.logo } });
    const shown = ["img_bg", "spt_logo", "sp_nologo"].flatMap((name) => {
      const node = box.getChildByName(name);
      // A hidden or missing node adds nothing to the list. The pattern strips the folders and the
      // extension, so "a/b/court_01_5.png" becomes "court_01_5".
      return node?.visible ? node.skin.replace(/.*\/|\.png/g, "") : [];
    });
    const areas = box.children.filter(({ name }) => name.startsWith("pattern_color"));
    // The set lists a tint once however many areas share it, so a court in a single colour ends in
    // one entry and the neutral court in two.
    return [...shown, ...new Set(areas.map(({ tint }) => tint))];
  }

  const own = ["court_01_5", "roundel_0", "#1F8A70"];
  const neutral = (logo: string) => ["court_01_4", logo, BRICK, ORANGE];

  // The two cup rows sit on either side of the limit: the round equal to the parameter is already
  // neutral. In the last row, the upper half 0x6600 of the court value is pattern 0 with colour 7
  // twice, hence the neutral floor with one tint.
  it.each([
    ["the home club's own court in a league match", EMatchType.LEAGUE, 18, PINES.court, own],
    [
      "the home club's own court in an early cup round",
      EMatchType.CUP,
      neutralRound - 1,
      PINES.court,
      own,
    ],
    [
      "a neutral court with the game's logo in a late cup round",
      EMatchType.CUP,
      neutralRound,
      PINES.court,
      neutral("court_orvlogo"),
    ],
    [
      "a neutral court if the home club has no court style",
      EMatchType.PLAY_OFFS,
      1,
      0,
      neutral("court_logo"),
    ],
    [
      "the neutral floor with the home club's logo and colours if its style has no pattern",
      EMatchType.KNOCKOUT,
      1,
      0x66000001,
      ["court_01_4", ...own.slice(1)],
    ],
  ])("shows %s", (_, type, round, value, expected) => {
    expect(dress(type, round, value)).toEqual(expected);
  });

  it("in the China-restricted mode, shows the neutral court of a late cup round without the game's logo", () => {
    // Set after `beforeEach` has started the game. Only the logo's picture differs from the normal
    // late cup round; floor and colours stay.
    Object.assign(g_game, { is_cn_strict: true });
    expect(dress(EMatchType.CUP, neutralRound, PINES.court)).toEqual(neutral("court_logo"));
  });
});

describe("the drawing of faces and flags", () => {
  it("draws face and body in the colour of the skin, and hides the parts that the data tables lack", () => {
    const head = nodeOf<FaceBox>(avatar("head"));
    // After the skin and hair colours come the parts. 10002 is used twice, for the face and for
    // the body; 49999 has no row and 0 means no part, so both layers are hidden. The last number,
    // 10003, is not drawn. Hair colour 0 leaves hair and brows white.
    RefreshPlayerAvatar([8, 0, 10002, 50001, 60001, 49999, 0, 20001, 10003], head, 80, 90);
    // A face without exactly nine numbers is ignored. Had this one been drawn, the layers would
    // have the default size of 200 instead of 80 by 90.
    RefreshPlayerAvatar([1, 1, 10001], head);
    expect(layers(head)).toEqual([
      "ui/avatar/body_broad.png #704832",
      "ui/avatar/face_square.png #704832",
      `ui/avatar/brow_level.png ${WHITE}`,
      `ui/avatar/eyes_round.png ${WHITE}`,
      "hidden",
      "hidden",
      `ui/avatar/hair_crop.png ${WHITE}`,
    ]);
    expect(head.children.every(({ width, height }) => width === 80 && height === 90)).toBe(true);
  });

  it.each([
    ["hides the flag if there is no country (id 0)", 0, "0.png", false],
    ["shows the flag 0.png for an unknown country (id 9999)", 9999, "0.png", true],
    ["shows the flag tr.png for Türkiye (id 201)", 201, "tr.png", true],
  ])("%s", (_, country, file, visible) => {
    // Starts hidden, to show that a country other than 0 makes the image visible while country 0
    // leaves it as it was.
    const image = Object.assign(new Sprite(), { visible: false });
    RefreshCountryFlag(country, image);
    expect([image.skin, image.visible]).toEqual([`ui/nation/${file}`, visible]);
  });
});

describe("the looks of the sample clubs and players", () => {
  // The seed makes every run draw the same looks. The tests below share this one sequence, so
  // drawing more faces in one changes the clubs of the next.
  const random = seededRandom(1);

  it("have a picture for every logo, face part and flag in the tables", () => {
    const { logoNew, logoFrame, unionLogo, avatar_part, avatar_cloth, country } = g_game.zdb;
    const logo = (mark: number, frame: number) => ({
      ...unpackLogo(0),
      head_logo_id: mark,
      frame_logo_id: frame,
    });
    // The other part is always row 1, because an unknown part would swap in preset 1 and the row
    // under test would go unchecked. The packed ids cannot hit a preset: emblem 5 with frame 1
    // gives 65536 + 5. `Object.values` flattens both the path objects and the plain arrays.
    const paths = [
      ...logoNew.rows.map(({ Id }) => GetLogoFullPath(packLogo(logo(Id, 1)))),
      ...logoFrame.rows.map(({ Id }) => GetLogoFullPath(packLogo(logo(1, Id)))),
      ...unionLogo.rows.map(({ Id }) => GetUnionLogoFullPath(GetUnionLogoIdByParam(logo(Id, Id)))),
      [...avatar_part.rows, ...avatar_cloth.rows].map(({ Path }) => `ui/avatar/${Path}.png`),
      country.rows.map(({ NationalFlag }) => `ui/nation/${NationalFlag}`),
      [GetLogoPng("t_logo_b9_0")],
    ].flatMap(Object.values);
    // Comparing the missing paths with an empty list makes a failure name them.
    expect(paths.filter((path) => !loader.isBundled(path))).toEqual([]);
  });

  it("differ from club to club and from player to player", () => {
    const logos = [...LEAGUE_CLUBS, ...OUTSIDE_CLUBS].map(({ logo }) => logo);
    expect(new Set(logos).size).toBe(logos.length);
    // Joined into text, because a set compares arrays by identity and would count equal faces as
    // different.
    const faces = Array.from({ length: 150 }, () => randomAvatar(random).join());
    expect(new Set(faces).size).toBe(faces.length);
  });

  it("never give the home and the away club of a match the same shirt colour", () => {
    const clubs = [
      ...LEAGUE_CLUBS,
      ...OUTSIDE_CLUBS,
      ...Array.from({ length: 30 }, () => randomLook(random)),
    ];
    const shirts = (home: boolean) =>
      clubs.map(({ jersey }) => {
        const shirt = new Sprite();
        // The pattern sprite is not looked at, but without one `RefreshJerseyA` returns before it
        // tints the shirt.
        RefreshJerseyA(true, home, jersey, shirt, new Sprite());
        return shirt.tint;
      });
    const visitors = shirts(false);
    for (const [host, colour] of shirts(true).entries()) {
      // Leaves out the host by its index, since a club does not play itself and its own two shirts
      // may match.
      expect(visitors.filter((_, club) => club !== host)).not.toContain(colour);
    }
  });
});
