/*
 * Checks how a player's values become stars, state icons, position labels and radar outlines. The
 * star rows and the radar outlines are compared as plain data, straight from the functions that
 * compute them. The other tests draw through the `tools` of a rules bench into real engine
 * controls, and then read back the skins, texts and visibility. Each test starts its own bench
 * where it needs one, so no test depends on another's state.
 */
import { expect, test } from "vitest";
import { makePlayer, startRulesBench } from "../../../tests/support/rulesBench";
import { Label, List, loader, Sprite } from "../../engine";
import { GetPostionIcon } from "../common/QCommon";
import { EMatchType, EPostion } from "../QGameEnum";
import { CRadarPrint } from "./CRadarPrint";
import { EStarImage, starRow } from "./starRow";

test.each([
  [0, 0, "1 bright star", ""],
  [15, 15, "2.5 bright stars", "Bright/Dark BrightHalf/DarkHalf"],
  [15, 20, "2.5 bright stars and half a dark one", "Bright/Dark BrightHalf/Dark"],
  [15, 30, "2.5 bright and 1.5 dark stars", "Bright/Dark BrightHalf/Dark Dark/Dark"],
  [10, 25, "2 bright and 1.5 dark stars", "Bright/Dark Dark/Dark DarkHalf/DarkHalf"],
  [20, 5, "3 bright stars", "Bright/Dark Bright/Dark"],
  [45, 45, "5 bright stars and half a red one", `${"Bright/Dark ".repeat(4)}RedHalf/DarkHalf`],
  [
    100,
    100,
    "5 bright, 4 red and 2 dark red stars",
    `${"Bright/Dark ".repeat(4)}${"Red/Dark ".repeat(4)}DarkRed/Dark DarkRed/Dark`,
  ],
])("a player with a rating of %d and a potential of %d has %s", (rating, potential, _, stars) => {
  // A cell is a pair of foreground and background. The numeric enum maps each value back to its
  // name, which keeps the expected rows readable.
  const cells = starRow(rating, potential).map((cell) =>
    cell.map((it) => EStarImage[it]).join("/"),
  );
  // Trimming drops the space that is left when the row has only its first cell or, as for 45, when
  // the expected text is built with `repeat`.
  expect(cells.join(" ")).toBe(`Bright/Dark ${stars}`.trim());
});

test("a row of rating stars that is drawn again for another player shows only that player's stars", () => {
  const { tools } = startRulesBench();
  // The list has room for 12 cells of 20 pixels, which is more than the 11 of the fullest row
  // above.
  const list = Object.assign(new List(), { width: 240, height: 20, repeatY: 1 });
  const children = ["img_default", "img_star"].map((name) => ({ type: "Image", props: { name } }));
  list.itemRender = { type: "Sprite", props: { width: 20, height: 20 }, children };
  // Hidden cells are left out, because a list may keep cells from a longer row. The second child
  // is `img_star`, the foreground.
  const stars = () =>
    list.cells.filter((cell) => cell.visible).map((cell) => cell.children[1].skin);

  tools.DrawPlayerStar(makePlayer({ Overall: 60, Spare20: 90 }), list);
  expect(stars()).toHaveLength(10);
  // Without the potential of 90, only the rating counts: 5 points are 1.5 stars, so two of the ten
  // cells remain in use.
  tools.DrawPlayerStar(makePlayer({ Overall: 5, Spare20: 90 }), list, false);
  expect(stars()).toEqual(["ui/basic/icon_star.png", "ui/basic/icon_star_half.png"]);
});

// Only injury 1 has a row that lets the player play, so it gets the other icon than injury 2,
// which has no row at all.
test("a player's icons for form, injury and sale stand at the end of their row", () => {
  const game = startRulesBench({ tables: { injury: [{ Id: 1, Enter: 1 }] } });
  const description = new Label();
  const icons = [new Sprite(), new Sprite(), Object.assign(new Sprite(), { lb_desc: description })];
  const draw = (fields: Parameters<typeof makePlayer>[1]) => {
    game.tools.DrawPlayerState(makePlayer({}, fields), ...icons);
    return icons
      .map((icon) => (icon.visible ? icon.skin.replace(/.*icon_|\.png/g, "") : "-"))
      .join(" ");
  };

  expect(draw({})).toBe("- - -");
  expect(draw({ Injure: 1 })).toBe("- - injury2");
  expect(description.text).toMatch(/within a day/);
  // 90,000 seconds are a little more than a day and are rounded up to two. The single state before
  // it had no end time and fell back to one day.
  expect(draw({ Status: 5, Injure: 2, InjureTime: game.GetServerTime() + 90_000 })).toBe(
    "- sta05 injury1",
  );
  expect(description.text).toMatch(/within 2d/);
  // Status 0 is drawn as form 1. Three states fill all three icons, so none is hidden.
  expect(draw({ Status: 0, Injure: 2, IsInSell: 1 })).toBe("sta01 injury1 transfer");
});

test.each([
  [false, "C"],
  [true, "中锋"],
])(
  "every position and match type has a text and a picture (China-restricted mode: %s)",
  (chinaRestricted, centre) => {
    const { tools } = startRulesBench({ chinaRestricted });
    const [first, second] = [new Label(), new Label()];
    // `DNP` has no entry among the position fonts, so its label must be hidden rather than show a
    // wrong text.
    tools.DrawPlayerAdvantageByPos(EPostion.C, EPostion.DNP, first, second);
    expect([first.text, second.visible]).toEqual([centre, false]);

    // The values of a numeric enum include its names, which have to be filtered out.
    const types = Object.values(EMatchType).filter((type) => typeof type === "number");
    const pictures = [
      ...[1, 2, 3, 4, 5].map(GetPostionIcon),
      ...types.map(tools.GetMatchTypeTitleBg),
      ...types.map(tools.GetMatchIconByMatchType),
    ];
    expect(pictures.filter((path) => !loader.isBundled(path))).toEqual([]);
    // Text keys contain underscores, so a title with one counts as untranslated.
    expect(types.map(tools.GetMatchTypeTitle).filter((title) => title.includes("_"))).toEqual([]);
  },
);

test("the highest value in a radar chart reaches four fifths of the way to its corner", () => {
  // The centre is at 87,100. The highest value, 50 of 50, lies 80 above it, and 25 lies 40 below
  // it on the opposite axis. The seventh point repeats the first to close the outline.
  const outline = CRadarPrint.GetRadarPointArray([50, 0, 0, 25, 0, 0], 50);
  expect(outline).toEqual([87, 20, 87, 100, 87, 100, 87, 140, 87, 100, 87, 100, 87, 20]);
  // With no players the maximum is 0, and all points must fall on the centre instead of becoming
  // NaN.
  const nobody = CRadarPrint.GetTeamRadarAttrArrByAllPlayer([]);
  expect(CRadarPrint.GetRadarPointArray(nobody, 0)).toEqual(Array(7).fill([87, 100]).flat());
  expect(CRadarPrint.GetRadarPointArray([1], 1)).toBeUndefined();
});

test("a club's radar chart averages its best eight players, with each one's points rounded down", () => {
  // The best eight are 3 to 10, whose average is 6.5. All ten would give 5.5, and leaving the 0.9
  // in would give 7.4.
  const players = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((n) =>
    makePlayer({ Overall: n, Playmaking: n + 0.9 }),
  );
  expect(CRadarPrint.GetTeamRadarAttrArrByAllPlayer(players)).toEqual([0, 0, 0, 6.5, 0, 0]);
});
