/*
 * Calls the guide's overlays directly through `g_game.guide` in a started game and judges them by
 * what a tap can still reach. A highlighted control is moved into the `guide_eff_ui` scene, so the
 * tests tap it there and expect a tap elsewhere to be rejected as covered. Most tests wait a
 * second after showing a mask before they look at positions. Mask and talk are also tried
 * together, since the talk has to leave the highlighted control free.
 */
import { describe, expect, it } from "vitest";
import { stage } from "../../src/engine";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { UListPanel } from "../../src/ui_ext/UListPanel";
import { g_game, seconds, startGame } from "../harness";
import { pointIn } from "../harness/controls";
import { DRAFT, DRAFT_TAB, OPEN_MARKET } from "../support/marketWindow";
import { recordEvents } from "../support/recordEvents";
import { follow } from "../support/screenEntry";

const HOME = "gamescene_main2";
const TALL_PHONE = { width: 720, height: 1600, clientWidth: 360, clientHeight: 800 };

describe("the guide's mask", () => {
  it("lets the user tap only the highlighted control, which stays in its place on the screen", async () => {
    const game = await startGame({ window: TALL_PHONE });
    const gear = game.control("gamescene_main1/btn_setting");
    // Parent and child index together, because after `HideMask` the control must be back under its
    // old parent and at its old depth among the siblings.
    const place = () => [gear.parent, gear.parent?.getChildIndex(gear)];
    const [before, corner] = [place(), pointIn(gear, 1, 1)];

    // The paths are alternatives. The first one names nothing, so the mask has to go on to the
    // second instead of giving up.
    g_game.guide.ShowMask(["UIMain", "nowhere/btn"], ["UIMain", "gamescene_main1/btn_setting"]);
    await game.wait(seconds(1));
    // Comparing the far corner, not the origin, also reveals a change of size while the control is
    // in the mask's scene.
    expect(pointIn(gear, 1, 1).y).toBeCloseTo(corner.y);
    await expect(game.tap("gamescene_main1/btn_gold")).rejects.toThrow("covered");
    await game.tap("guide_eff_ui/btn_setting");
    expect(game.openScreens()).toContain("UISettingMain");

    g_game.guide.HideMask();
    expect(place()).toEqual(before);
  });

  it("keeps a highlighted cell of a scrolled list in its place while the list is redrawn", async () => {
    const game = await startGame();
    const list = game.control(`${HOME}/lst_training`);
    // With the list scrolled by 20, a cell's place within the list differs from its place on the
    // screen. A mask that ignored the scroll would put the cell 20 off.
    list.scrollY = 20;
    const cell = game.control(`${HOME}/lst_training/item1`);
    const middle = pointIn(cell, 0.5, 0.5);

    g_game.guide.ShowMaskByVarInCurUI([`${HOME}/lst_training`, "item1"]);
    await game.wait(seconds(1));
    // Takes the cell out of the mask and back into its list, as a redraw does. The guide has to
    // notice this within the next 200 ms and lift the cell out again, to the same point.
    list.addChild(cell);
    await game.wait(200);
    expect(game.control("guide_eff_ui").contains(cell)).toBe(true);
    expect(pointIn(cell, 0.5, 0.5)).toEqual(middle);
  });

  it("scrolls a highlighted control into view, where the coach's talk doesn't cover it", async () => {
    const game = await startGame();
    await follow(game, [OPEN_MARKET, DRAFT_TAB]);
    const prospects = game.control(`${DRAFT}/pan_player`, UListPanel);
    prospects.ScrollToIndex(-1);
    await game.settle();
    // Makes sure that the list has moved by more than its own height, so that the card near its
    // top really is out of sight before the mask is asked for.
    expect(prospects.getScrollValue()).toBeGreaterThan(prospects.height);

    const button = ["UIMarketMain", `${DRAFT}/pan_player`, "item1/btn_select"] as const;
    g_game.guide.OpenTalk([{ label: "Scout him", pos_to: { x: 0, y: 400 } }]);
    g_game.guide.ShowMaskByVar(button);
    await game.wait(seconds(1));
    // Works only if the button has been scrolled into view and the talk, placed at y = 400, has
    // made way for it.
    await game.tap("guide_eff_ui/btn_select");
    expect(game.box()).toBeDefined();
  });

  it("blocks nothing if the control to highlight is missing or its screen has closed", async () => {
    const game = await startGame();
    // No path matches here, so the mask must not stay up. The next tap proves it, and also opens
    // the settings that the second half needs as the current screen.
    g_game.guide.ShowMask(["UIMain", `${HOME}/btn_nothing`]);
    await game.wait(seconds(1));
    await game.tap("gamescene_main1/btn_setting");

    g_game.guide.OpenTalk([{ label: "Close it" }]);
    g_game.guide.ShowMaskInCurUI("gamesetting/btn_close");
    await game.wait(seconds(1));
    // Without this check, the empty result after closing could also mean that the talk had never
    // appeared.
    expect(game.isShown("guide_talk")).toBe(true);
    await game.tap("guide_eff_ui/btn_close");
    await game.wait(seconds(1));
    expect(["guide_talk", "guide_eff_ui"].filter((scene) => game.isShown(scene))).toEqual([]);
    await game.tap("gamescene_main1/btn_gold");
    expect(game.openScreens()).toContain("UIRecharge");
  });
});

describe("the coach's talk", () => {
  it("shows one page after another, and blocks the screen only on pages with a button or a mask", async () => {
    const game = await startGame();
    const ends = recordEvents("GuideTalkEnd");
    // Replaced by the next talk before the user can finish it. The single `GuideTalkEnd` expected
    // below leaves no room for one from each talk.
    g_game.guide.OpenTalk([{ label: "Overtaken" }]);
    g_game.guide.OpenTalk([
      { label: "One", btn_visible: true, mask_visible: false },
      { label: "Two", btn_visible: true, btn_label: "Done" },
    ]);
    await game.settle();
    expect(game.text("guide_talk/rlb_text")).toBe("One");
    // Page One turns its mask off, yet its button alone is enough to block the screen.
    await expect(game.tap("gamescene_main1/btn_gold")).rejects.toThrow("covered");
    await game.tap("guide_talk/btn_next");
    expect(game.text("guide_talk/btn_next")).toBe("Done");
    await game.tap("guide_talk/btn_next");
    expect(ends).toHaveLength(1);

    // Neither a button nor a mask is asked for, so the tap on the gold button passes through. The
    // user can't close such a talk himself; the event for a finished step does it.
    g_game.guide.OpenTalk([{ label: "Aside" }]);
    await game.settle();
    await game.tap("gamescene_main1/btn_gold");
    g_game.message.Send(EGameEvent.GuideInfoStepFinished, 0);
    expect(stage.getChildByName("guide_talk")).toBeUndefined();
  });

  it("does not cover a highlighted control", async () => {
    const game = await startGame();
    const market = game.control(`${HOME}/btn_market`);
    // Asks for a place that starts 60 above the button, where a box taller than that would overlap
    // it.
    g_game.guide.OpenTalk([{ label: "Here", pos_to: { x: 0, y: market.y - 60 } }]);
    g_game.guide.ShowMask(["UIMain", `${HOME}/btn_market`]);
    await game.wait(seconds(1));
    const box = game.control("guide_talk/box_talk");
    // Both ways out are accepted: the box ends above the button or starts below it.
    expect(box.y + box.height <= market.y || box.y >= market.y + market.height).toBe(true);
  });
});

describe("the rating dialog", () => {
  // The events stand in the order in which they must be sent: completing comes before closing, but
  // delaying and refusing come after it.
  it.each([
    ["btn_now", ["GuideAppRateComplete", "GuideAppRateClose"]],
    ["btn_later", ["GuideAppRateClose", "GuideAppRateDelay"]],
    ["btn_never", ["GuideAppRateClose", "GuideAppRateRefuse"]],
  ] as const)("closes after a tap on %s, and sends the events %j", async (button, events) => {
    const game = await startGame();
    const sent = recordEvents(...events);
    g_game.guide.AppRate("Do you like it?", "");
    await game.settle();
    await game.tap(`rate/${button}`);
    expect(sent.flat()).toEqual(events);
    expect(game.openScreens()).toEqual(["UIMain"]);
  });
});
