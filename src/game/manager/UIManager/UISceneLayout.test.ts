/*
 * Checks the position, scale and height that scenes get for several window proportions, and with a
 * strip kept free at the top. Cases start a bench, open a screen and let it settle before they
 * read `ui`. The scale type and the strip are settings shared by all scenes, not properties of one
 * screen.
 */
import { describe, expect, it } from "vitest";
import { nativeShell } from "../../../../tests/hosts";
import { startUiBench } from "../../../../tests/support/uiBench";
import { stage } from "../../../engine";
import { EUIScaleType, UIManager, UIScene } from ".";

const { Type1, Type2 } = EUIScaleType;

function windowOf(width: number, height: number) {
  // The strip's height is worked out from the client size, the scales from `width` and `height`.
  return { width, height, clientWidth: width / 3, clientHeight: height / 3 };
}

describe("the layout of a scene", () => {
  // The stretch limit for 1080 by 2340, about 0.985: 1.5 is 1080 / 720, the window's width over
  // the design's. The expected height is then 1280 / 0.985 = 1300.
  const tall = 1.2 * (1280 / 2340) * 1.5;

  it.each([
    [
      "lets a letterboxed scene fill a window that has the proportions of the design",
      Type1,
      1080,
      1920,
      { scaleX: 1, scaleY: 1, x: 0, y: 0 },
    ],
    [
      "centres a letterboxed scene in a taller window and keeps its proportions",
      Type1,
      1080,
      2340,
      { scaleX: 1, scaleY: 1920 / 2340, x: 0, y: 115 },
    ],
    [
      "centres a letterboxed scene in a wider window and keeps its proportions",
      Type1,
      1440,
      1920,
      { scaleX: 0.75, scaleY: 1, x: 90, y: 0 },
    ],
    [
      "lets a stretched scene fill a window that has the proportions of the design",
      Type2,
      1080,
      1920,
      { scaleY: 1, y: 0, height: 1280 },
    ],
    [
      "lets a stretched scene fill a taller window, stretching it by at most a fifth",
      Type2,
      1080,
      2340,
      { scaleX: 1, scaleY: tall, y: 0, height: 1280 / tall },
    ],
  ])("%s", (_, type, width, height, expected) => {
    const { addScreen, settle } = startUiBench();
    UIScene.scale_type = type;
    const screen = addScreen("a");
    screen.Open();
    settle();
    // Comes after opening, so the layout must follow a change of window. Letterboxed at 1080 by
    // 2340, `fit` is 1.5 and y is (2340 - 1920) / 1.828 / 2, rounded to 115.
    stage.setWindowSize(windowOf(width, height));
    for (const [key, value] of Object.entries(expected)) {
      expect(Reflect.get(screen.parts[0].ui, key), key).toBeCloseTo(value);
    }
  });

  it("in a native shell, keeps the height of the notch free at the top and bottom of the screen", () => {
    const scene = { props: { width: 720, height: 400 } };
    const { addScreen, settle } = startUiBench({ host: nativeShell(), scene });
    stage.setWindowSize({ width: 1125, height: 2436, clientWidth: 375, clientHeight: 812 });
    UIManager.SetKeepTopSpace(true);
    const screen = addScreen("a", { scenes: ["full", "bar"] });
    const [full, bar] = screen.parts;
    bar.scale_type2_param.bottom = true;
    screen.Open();
    settle();
    // 88 * 1280 / 812 = 138.7, rounded to 139.
    expect(full.ui.y).toBe(139);
    expect(full.ui.scaleY).toBe((1280 - 2 * 139) / 1280);
    // Zero digits, as y is rounded to a whole number while the scaled height is 313.125: the sum
    // is 1141.125, not 1141.
    expect(bar.ui.y + 400 * bar.ui.scaleY).toBeCloseTo(1280 - 139, 0);
  });

  it.each([
    ["a letterboxed scene", Type1, 0.9],
    ["a stretched scene", Type2, 0.8],
  ])("gives %s the offset and the scale that the game has set", (_, type, scaleY) => {
    const { addScreen, settle } = startUiBench({ window: windowOf(1080, 1920) });
    UIScene.scale_type = type;
    UIScene.SetFixY(50);
    UIScene.SetSacleY(0.9);
    UIScene.SetSacleY2(0.8);
    const screen = addScreen("a");
    screen.Open();
    settle();
    // This window has the design's proportions, so centring adds nothing to y and the stretch
    // limit of 1.2 doesn't lower `scaleY`.
    expect(screen.parts[0].ui).toMatchObject({ y: 50, scaleY });
    expect(UIScene.GetFixY()).toBe(50);
    expect(UIScene.GetSacleY()).toBe(0.9);
  });

  it("fills the space reserved for the notch with a picture, and removes it along with that space", () => {
    const { addScreen, settle } = startUiBench({ window: windowOf(1080, 1920) });
    UIScene.scale_type = Type1;
    const screen = addScreen("a");
    screen.Open();
    settle();
    // The order matters: the second pass removes the picture that the first added. The client size
    // of 360 by 640 gives a page height of 1333.3, and 128 * 1280 / 1333.3 = 122.9 is rounded up
    // to 123.
    const strips = [true, false].map((keep) => {
      UIManager.SetKeepTopSpace(keep);
      UIScene.FixSceneTop();
      return [screen.parts[0].ui.y, stage.getChildByName("img_FixSceneTop")?.height];
    });
    expect(strips).toEqual([
      [123, 123],
      [0, undefined],
    ]);
  });
});
