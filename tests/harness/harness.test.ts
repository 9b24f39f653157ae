/*
 * Checks the test harness against a small scene of its own instead of the game's screens. Before
 * each test a fresh game is started and the scene opened over it; taps land in a shared list of
 * names, which the tests compare with what they expect. The first tests cover working input, the
 * next ones the reasons given when a tap is refused, and the last ones the faults that make a game
 * fail by itself and the skipping of time.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { HOUR } from "../../content/facts/season";
import { clock, createScene, List, type NodeData, type Sprite, sound } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { g_game, hours, startGame, type TestGame, TR } from ".";

/**
 * Later `props` override the defaults, so the controls are 80 high unless they say otherwise. The
 * list's rows rely on this.
 */
function node(type: string, name: string, y: number, props = {}, children?: NodeData[]): NodeData {
  return { type, props: { name, y, width: 400, height: 80, ...props }, children };
}

/**
 * The positions matter. "covered" spans 300 to 380 and "cover" 280 to 400; as the later sibling,
 * "cover" lies in front and takes the taps. "far" sits at 2000 in a panel that is 80 high, so it
 * can only be reached by scrolling.
 */
const CONTROLS = [
  node("Box", "box", 0, {}, [node("Button", "button", 0, { label: "Go" })]),
  node("Button", "hidden", 100, { visible: false }),
  node("Button", "disabled", 200, { disabled: true }),
  node("Button", "covered", 300),
  node("Box", "cover", 280, { height: 120, mouseEnabled: true }),
  node("TextInput", "input", 420, { maxChars: 3 }),
  node("ComboBox", "combo", 520, { labels: ["One", "Two"] }),
  { ...node("List", "list", 620, { height: 240 }), templates: [node("Button", "", 0)] },
  node("Panel", "panel", 900, {}, [node("Button", "far", 2000)]),
];

describe("the harness", () => {
  let game: TestGame;
  let tapped: string[];

  // The game has to start first, because starting it resets the clock that all games share and
  // finishes the previous game.
  beforeEach(async () => {
    game = await startGame();
    tapped = [];
    const root = { width: 720, height: 1280, zOrder: 5000, mouseEnabled: true };
    createScene("demo", { type: "View", images: [], props: root, children: CONTROLS }).open();
    // The old listener goes first because a list may render the same cell again for another index;
    // otherwise one tap would also report the earlier row. The array serves as the owner, which
    // lets a test remove the listener again.
    const listen = (control: Sprite, name: string) =>
      control.off("click", tapped).on("click", tapped, () => tapped.push(name));
    // Shown, enabled buttons need a listener from outside, or they count as dead and fail the
    // game. That holds for "covered" and "far" too, since being covered or scrolled away doesn't
    // hide a button.
    for (const name of ["button", "covered", "far"]) listen(game.control(`demo/${name}`), name);
    Object.assign(game.control("demo/list", List), {
      array: Array.from({ length: 50 }, (_, index) => index),
      renderHandler: (cell: Sprite, index: number) =>
        listen(Object.assign(cell, { label: `Row ${index}` }), `row ${index}`),
    });
  });

  it("taps a control given by its name, index or text, after scrolling to it if necessary", async () => {
    // Three rows of 80 fit into the list's 240, so row 30 needs scrolling down, row 12 scrolling
    // back up and row 49 the very end.
    for (const path of ["button", "list/#30", "list/~Row 12", "list/#49", "far"]) {
      await game.tap(`demo/${path}`);
    }
    expect(tapped).toEqual(["button", "row 30", "row 12", "row 49", "far"]);
  });

  it("types into a text field, chooses from a drop-down and drags a list", async () => {
    await game.type("demo/input", "abcd");
    await game.choose("demo/combo", "Two");
    await game.drag("demo/list", { y: -180 });
    expect([game.text("demo/input"), game.text("demo/combo")]).toEqual(["abc", "Two"]);
    // Dragging up by 180 passes two whole rows of 80 and 20 of the third, which leaves "Row 2" on
    // top. The empty list proves that a drag doesn't count as a tap.
    expect([game.texts("demo/list")[0], tapped]).toEqual(["Row 2", []]);
  });

  it.each([
    ["a control of a scene that isn't open", "nowhere/button", 'There is no scene "nowhere"'],
    [
      "a control that doesn't exist",
      "demo/box/buton",
      'There is no "buton" in demo/box, which shows: box, button',
    ],
    ["a hidden control", "demo/hidden", "demo/hidden is hidden"],
    ["a disabled control", "demo/disabled", "demo/disabled is disabled"],
    ["a covered control", "demo/covered", "they go to demo/cover"],
    ["a list row that doesn't exist", "demo/list/~Row 77", 'There is no "~Row 77"'],
  ])("refuses to tap %s", (_, path, reason) => expect(game.tap(path)).rejects.toThrow(reason));

  // Each row holds a description, a part of the expected message and the action that causes the
  // fault.
  it.each<[string, string, () => unknown]>([
    ["an exception in a timer", "JSON", () => clock.once(50, undefined, () => JSON.parse("{"))],
    ["the use of an unknown text key", "Missing text: no_such_key", () => TR("no_such_key")],
    ["the use of an unknown game parameter", "param error", () => g_game.GetParamVal(-1)],
    [
      "the use of an unknown image",
      "Missing image: no.png",
      () => Object.assign(game.control("demo/box"), { skin: "no.png" }),
    ],
    [
      "the use of an unknown image inside a text",
      "Missing image: inline.png",
      () => Application.MessageBoxOk("", "#pinline.pngp#"),
    ],
    [
      "the display of a button that does nothing",
      "Dead button: demo/covered",
      () => game.control("demo/covered").off("click", tapped),
    ],
    ["the use of an unknown sound", "Missing sound: no.mp3", () => sound.play("no.mp3")],
    [
      "the display of a text that contains NaN",
      "Broken text at messagebox_ok",
      () => Application.MessageBoxOk("", `${Number.NaN} gold`),
    ],
  ])("fails the test after %s", async (_, reason, provoke) => {
    provoke();
    // The wait must outlast the timer of the first row, which fires after 50.
    await expect(game.wait(100)).rejects.toThrow(reason);
    // Allowed only after the rejection was seen: the game is finished once more when the test
    // ends, and that must not fail over the fault provoked here.
    game.allowErrors(reason);
  });

  it("fails the test if a waiting mask is still open at its end", async () => {
    g_game.waitting_mask.OpenMask("forgotten");
    await expect(game.finish()).rejects.toThrow("Mask left open: forgotten");
    // The direct call to `finish` doesn't unregister the game, so it is finished again after the
    // test, with the mask still open.
    game.allowErrors("forgotten");
  });

  it("skips hours of the client's and the stand-in server's time within a few frames", async () => {
    const [{ frame }, before] = [clock, g_game.GetServerTime()];
    await game.skip(hours(8));
    // At 20 ms a frame, eight hours would take 1,440,000 frames.
    expect(clock.frame - frame).toBeLessThan(50);
    // A precision of -1 accepts a difference of less than 5.
    expect(g_game.GetServerTime() - before).toBeCloseTo(8 * HOUR, -1);
    expect(game.standin.now).toBeCloseTo(g_game.GetServerTime(), -1);
  });
});
