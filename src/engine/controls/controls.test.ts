/*
 * Drives controls, scenes, pointer and clock on a headless stage, and checks what a user would
 * notice. Tests mostly build nodes from plain data with `show`, act on them at stage coordinates
 * with `press`, `tap` or the bare pointer, and then let time pass with `runFrames` or `runFor`,
 * because list drawing, gliding and holds wait for the clock. Stage, pointer and clock are shared
 * objects, so the headless setup runs again before each test.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { runFor, runFrames, startHeadless } from "../../../tests/headless";
import { startHeadlessDisplay } from "../../../tests/headless/display";
import {
  type Axis,
  type ComboBox,
  clock,
  createCell,
  createNode,
  Dialog,
  type HSlider,
  Label,
  type List,
  type NodeData,
  type Panel,
  type PointerEvent,
  pointer,
  Scene,
  Sprite,
  stage,
  type Tab,
  type TextInput,
} from "..";
import { setTextEditor } from "../text/TextInput";

beforeEach(() => {
  startHeadless();
  startHeadlessDisplay();
});

/**
 * The type parameter is only asserted, not checked, so a caller has to name the class that fits
 * `type` in the data.
 */
function show<T extends Sprite>(data: NodeData): T {
  return stage.addChild(createNode(data)) as T;
}

/** Waits until a tap at the point would not be ignored as too hasty, and then presses. */
function press(x: number, y: number): void {
  // Waiting runs frames and so moves the clock. Tests that depend on exact times or on an ongoing
  // touch call `pointer.down` directly instead.
  while (pointer.isHastyAt({ x, y })) runFrames();
  pointer.down({ x, y });
}

function tap(x: number, y: number): void {
  press(x, y);
  pointer.up({ x, y });
}

it("boxes and list cells have their named children as properties, but none replaces a built-in property such as width", () => {
  const named = (name: string, children?: NodeData[], member = false): NodeData => ({
    type: "Box",
    props: { name },
    children,
    member,
  });
  const cell = createCell(
    named("cell", [
      named("box_home", [named("lb_score"), named("lb_vs", [], true)]),
      named("box_away", [named("lb_score"), named("width")]),
    ]),
  );
  const [home, away] = cell.children;
  const reached = (holder: Sprite, name: string) => Reflect.get(holder, name);

  expect(reached(cell, "box_away")).toBe(away);
  expect(reached(home, "lb_score")).toBe(home.children[0]);
  expect(reached(away, "lb_score")).toBe(away.children[0]);
  // `lb_vs` lies inside `box_home`, yet its `member` flag makes it a property of the cell itself.
  // `lb_score` has no such flag and occurs in both boxes, so it can be reached only through its
  // own box.
  expect(reached(cell, "lb_vs")).toBe(home.children[1]);
  expect([reached(cell, "lb_score"), away.width]).toEqual([undefined, 0]);
});

describe("taps and typing", () => {
  const cover = { x: 0, y: 0, width: 720, height: 1280 };
  // The order counts: a click reaches the button first and then bubbles up to the window around
  // it.
  const BOTH = ["button", "window"];

  it.each([
    ["clicks a plain button", {}, undefined, 1],
    ["clicks a transparent button", { alpha: 0 }, undefined, 1],
    ["clicks a button that is grey but not disabled", { gray: true }, undefined, 1],
    ["clicks a mirrored button", { x: 140, scaleX: -1 }, undefined, 1],
    ["clicks a small button that it just misses", { x: 125, width: 20 }, undefined, 1],
    ["clicks a button under a picture", {}, cover, 1],
    ["does not click a hidden button", { visible: false }, undefined, 0],
    ["does not click a disabled button", { disabled: true }, undefined, 0],
    [
      "does not click a button under a node that blocks taps",
      {},
      { ...cover, mouseEnabled: true },
      0,
    ],
  ])("a tap %s", (_, props, above, clicks) => {
    // The plain button spans 100 to 180 across and 100 to 140 down, so the tap at (120, 120) is
    // inside. The mirrored one reaches from 140 back to 60 and still holds the point. The small
    // one starts at 125, five pixels beside the tap, and is clicked all the same.
    const button = show({
      type: "Button",
      props: { x: 100, y: 100, width: 80, height: 40, ...props },
    });
    // Added after the button, the box lies on top of it. A plain box lets the tap through; it
    // takes `mouseEnabled` to block it.
    if (above) show({ type: "Box", props: above });
    const clicked = vi.fn();
    button.on("click", undefined, clicked);
    tap(120, 120);
    expect(clicked).toHaveBeenCalledTimes(clicks);
  });

  it.each<[string, (button: Sprite) => unknown, string[]]>([
    ["clicks a button that moves away", (it) => it.pos(400, 100), BOTH],
    ["clicks nothing if the button is hidden", (it) => Object.assign(it, { visible: false }), []],
    ["clicks nothing if the button is disabled", (it) => Object.assign(it, { disabled: true }), []],
    ["clicks nothing if the button is destroyed", (it) => it.destroy(), []],
    [
      "clicks nothing if the button is covered",
      () => show({ type: "Box", props: { ...cover, mouseEnabled: true } }),
      [],
    ],
    ["clicks nothing if the finger leaves the button", () => pointer.move({ x: 400, y: 400 }), []],
    ["clicks a button on which the thumb rolls", () => pointer.move({ x: 170, y: 120 }), BOTH],
    ["clicks nothing if the finger swipes along", () => pointer.move({ x: 190, y: 120 }), []],
  ])("a tap %s before the release", (_, change, expected) => {
    // The button spans 100 to 200 across. A move from 120 to 170 is a roll of the thumb and still
    // clicks, while 190 is also inside the button but 70 pixels away from the press, which makes
    // it a swipe.
    const children = [{ type: "Button", props: { x: 100, y: 100, width: 100, height: 80 } }];
    const window = show({ type: "Box", props: cover, children });
    const [button] = window.children;
    const clicked: string[] = [];
    window.on("click", undefined, () => clicked.push("window"));
    button.on("click", undefined, () => clicked.push("button"));
    press(120, 120);
    expect(button.pressed).toBe(true);
    change(button);
    // Lifts the finger where it was last reported, such as (170, 120) after the roll. A fixed
    // point would add one more movement to the rows that move the pointer.
    pointer.up({ x: stage.mouseX, y: stage.mouseY });
    expect([clicked, button.pressed]).toEqual([expected, false]);
  });

  it("a tab bar reports each new selection exactly once, whether made by a tap or by code", () => {
    const item = (index: number) => ({
      type: "Button",
      props: { name: `item${index}`, x: index * 100, width: 100, height: 64 },
    });
    const tab = show<Tab>({ type: "Tab", children: [item(0), item(1)] });
    const selected: number[] = [];
    tab.selectHandler = (index) => selected.push(index);
    // 150 lies in `item1`, which spans 100 to 200. The second tap sets the index to 1 again, which
    // is no new value, so the handler stays silent until the code sets 0. That leaves [1, 0].
    tap(150, 30);
    tap(150, 30);
    tab.selectedIndex = 0;
    expect(selected).toEqual([1, 0]);
    expect(tab.items.map((it) => it.selected)).toEqual([true, false]);
  });

  it("a text field removes forbidden characters and shortens a long text, but never splits an emoji", () => {
    const input = show<TextInput>({ type: "TextInput", props: { maxChars: 3 } });
    // An emoji takes two UTF-16 units, so this text has seven units but four characters. The limit
    // of 3 counts characters, which keeps "a😀😀" with its five units.
    input.enterText("a😀😀😀");
    expect(input.text).toBe("a😀😀");
    input.restrict = "0-9X";
    // The hyphen in `restrict` only forms the range 0 to 9. It is not an allowed character itself,
    // so it goes along with the "a".
    input.enterText("1a-X");
    expect(input.text).toBe("1X");
  });
});

describe("List", () => {
  // Rows of 50 pixels in a view of 200 make four full rows, and the list keeps one more for a row
  // that is partly scrolled in: five cells. `selectEnable` has to be set before the cells are
  // made, since a cell gets its click listener when it is installed.
  function makeList(count: number) {
    const list = show<List<number>>({
      type: "List",
      props: { width: 300, height: 200, selectEnable: true },
      templates: [{ type: "Box", props: { width: 300, height: 50 } }],
    });
    // Each item equals its own index, so a cell's `dataSource` tells which row it shows.
    list.array = [...new Array(count).keys()];
    runFrames();
    return list;
  }
  // Reading `cells` first runs any drawing that is still due, so no frame is needed after a
  // change. Spare cells stay in the list but are hidden, and are left out here.
  const shown = (list: List) => list.cells.filter((it) => it.visible).map((it) => it.dataSource);

  it("has cells only for the items in view, and returns to the top with no selection when only a few items remain", () => {
    const list = makeList(1000);
    list.scrollTo(500);
    expect(shown(list)).toEqual([500, 501, 502, 503, 504]);
    // The second cell spans 50 to 100 on the stage, so with 500 in the first cell this tap hits
    // 501.
    tap(10, 60);
    expect(list.selectedIndex).toBe(501);
    // Two rows fill 100 of the 200 pixels, so the scroll range becomes 0 and pulls the position
    // back from 25000. Index 501 lies beyond the new array and falls back to -1. `shown` has to
    // come before the check of the position, because drawing the cells is what measures the range
    // again.
    list.array = [7, 8];
    expect(shown(list)).toEqual([7, 8]);
    expect(list.scrollBar.value).toBe(0);
    expect(list.selectedIndex).toBe(-1);
  });

  it("redraws only the rows that scroll into view, but all visible rows after a refresh", () => {
    const list = makeList(100);
    const filled: number[] = [];
    list.renderHandler = (_cell, index) => filled.push(index);
    const fills = (change: () => void) => {
      change();
      runFrames();
      // Empties the log as it returns it, so each call reports just the rows that its own change
      // has filled.
      return filled.splice(0);
    };
    expect(fills(() => list.refresh())).toEqual([0, 1, 2, 3, 4]);
    // The view goes from rows 0 to 4 to rows 2 to 6. Rows 2, 3 and 4 keep their cells, and the two
    // cells that are free now take 5 and 6.
    expect(fills(() => list.scrollTo(2))).toEqual([5, 6]);
    expect(fills(() => list.scrollTo(1))).toEqual([1]);
    // The refresh forgets what the cells hold, so the scroll in the same frame can't pass for a
    // mere scroll: all five rows are filled.
    list.refresh();
    expect(fills(() => list.scrollTo(2))).toEqual([2, 3, 4, 5, 6]);
    // The range ends at 100 * 50 - 200 = 4800, so the list stops with row 96 on top and its fifth
    // cell hidden. Going back to row 95 brings that cell to the front and fills it alone.
    fills(() => list.scrollTo(99));
    expect(fills(() => list.scrollTo(95))).toEqual([95]);
    expect(shown(list)).toEqual([95, 96, 97, 98, 99]);
  });

  it("glides on after a fling, and selects nothing", () => {
    const list = makeList(100);
    pointer.down({ x: 10, y: 190 });
    for (const y of [160, 130, 100]) {
      runFrames();
      pointer.move({ x: 10, y });
    }
    pointer.up({ x: 10, y: 100 });
    // The position counts from the press, 190 - 100 = 90, with nothing lost before the drag was
    // recognized. The glide moves the list only in later frames.
    expect(list.scrollBar.value).toBe(90);
    runFor(3000);
    expect(list.scrollBar.value).toBeGreaterThan(300);
    expect(list.scrollBar.moving).toBe(false);
    expect(list.selectedIndex).toBe(-1);
  });

  it("stops at a tap while it is gliding, and selects an item only at the next tap", () => {
    const list = makeList(100);
    pointer.down({ x: 10, y: 190 }, 0);
    pointer.move({ x: 10, y: 100 }, 50);
    pointer.up({ x: 10, y: 100 }, 50);
    // After three frames the list still glides faster than the crawling speed, so the next press
    // stops it and gives up its click.
    runFrames(3);
    tap(10, 100);
    expect(list.scrollBar.moving).toBe(false);
    expect(list.selectedIndex).toBe(-1);
    tap(10, 100);
    expect(list.selectedIndex).toBeGreaterThan(0);
  });

  it.each([
    ["glides on after a flick within one slow frame", [20, 40, 45], true],
    [
      "glides on after a swipe even if the device rarely reports the finger's position",
      [150, 300, 305],
      true,
    ],
    ["does not glide on if the finger rests before it lifts", [20, 40, 300], false],
  ])("%s", (_, [first, second, lift], glides) => {
    // The three numbers are the times of both moves and of the release, in milliseconds after the
    // press. In the last row the finger rests for 260 ms before it lifts, which uses up the speed
    // of the swipe.
    const list = makeList(100);
    pointer.down({ x: 10, y: 190 }, 0);
    pointer.move({ x: 10, y: 110 }, first);
    pointer.move({ x: 10, y: 30 }, second);
    pointer.up({ x: 10, y: 30 }, lift);
    runFor(1000);
    // The drag alone covers 190 - 30 = 160 pixels, so anything beyond that comes from gliding.
    expect(list.scrollBar.value > 160).toBe(glides);
  });

  it("scrolls with a drag that begins sideways and then turns upwards", () => {
    const list = makeList(100);
    pointer.down({ x: 10, y: 190 });
    // This move goes 16 pixels across but only 10 up, and must not tie the touch to the horizontal
    // axis. The final 100 is the whole way up from the press, 190 - 90.
    pointer.move({ x: 26, y: 180 });
    pointer.move({ x: 30, y: 90 });
    expect(list.scrollBar.value).toBe(100);
  });

  it.each<[string, Axis, string, number[]]>([
    ["a sideways wheel scrolls the strip in a page", "x", "vertical", [0, 40]],
    ["a vertical wheel scrolls the page beneath a strip", "y", "vertical", [40, 0]],
    ["a vertical wheel also scrolls a strip if nothing runs its way", "y", "none", [0, 40]],
  ])("%s", (_, axis, scroll, expected) => {
    const strip: NodeData = {
      type: "Panel",
      props: { width: 300, height: 100, scroll: "horizontal" },
      children: [{ type: "Box", props: { width: 900, height: 100 } }],
    };
    const rest = { type: "Box", props: { y: 100, width: 300, height: 500 } };
    const props = { width: 300, height: 200, scroll };
    const page = show<Panel>({ type: "Panel", props, children: [strip, rest] });
    // The point lies on the strip, which can scroll by 600 pixels, inside a page that can scroll
    // by 400 unless its `scroll` is "none". Neither range cuts the 40 short, so the pair shows
    // plainly which of the two took the wheel.
    pointer.wheel({ x: 50, y: 50 }, 40, axis);
    const inner = page.children[0] as Panel;
    expect([page.scrollBar.value, inner.scrollBar.value]).toEqual(expected);
  });

  it("does not move a cell that was taken out of the list, and positions it again once it is back", () => {
    const list = makeList(3);
    // Adding the cell to the stage takes it from the list, but it keeps its slot. The list goes on
    // filling it and leaves its position alone while its parent is another node.
    const cell = stage.addChild(list.cells[1]).pos(400, 400);
    list.refresh();
    runFrames();
    expect(cell.y).toBe(400);
    list.addChild(cell);
    list.refresh();
    // The lookup by name reads `cells` and so runs the pending drawing, which puts row 1 back at 1
    // * 50.
    expect(list.getChildByName("item1")?.y).toBe(50);
  });
});

describe("a form in a scene", () => {
  function openForm() {
    const size = { width: 200, height: 64 };
    const children = [
      { type: "ComboBox", props: { ...size, labels: ["A", "B"] } },
      { type: "TextInput", props: { ...size, y: 600 } },
    ];
    const scene = new Scene().build({ type: "Scene", images: [], children });
    scene.open();
    const [combo, input] = scene.children as [ComboBox, TextInput];
    return { scene, combo, input };
  }

  it.each<[string, (scene: Scene) => unknown]>([
    ["closed", (scene) => scene.close()],
    ["hidden", (scene) => Object.assign(scene, { visible: false })],
  ])("the dropdown closes and the text field loses the focus when the scene is %s", (_, leave) => {
    const { scene, combo, input } = openForm();
    tap(10, 10);
    // Focused by code, because a tap would land on the dropdown's backdrop, which covers the
    // stage.
    input.focus();
    runFrames();
    expect(combo.isOpen).toBe(true);
    expect(input.hasFocus).toBe(true);
    leave(scene);
    // The combo box checks once per frame whether it is still on the stage, so a hidden scene
    // takes its list along only after a frame.
    runFrames();
    expect([stage.getChildByName("dropdown"), input.hasFocus]).toEqual([undefined, false]);
  });

  it("a tap beside the open text field only closes it, and the next tap counts", () => {
    const { scene, input } = openForm();
    const clicked = vi.fn();
    scene.size(720, 1280).on("click", undefined, clicked);
    input.focus();
    press(400, 900);
    // The press alone leaves the focus where it is. The release takes it away, and must not click
    // the scene as well, although the scene fills the stage at that point.
    expect(input.hasFocus).toBe(true);
    pointer.up({ x: 400, y: 900 });
    expect(input.hasFocus).toBe(false);
    expect(clicked).not.toHaveBeenCalled();
    tap(400, 900);
    expect(clicked).toHaveBeenCalledOnce();
  });

  it.each([
    ["counts at once if nothing has been typed", "", 1],
    ["only closes it if a word was still being composed", "篮球", 0],
  ])("a tap beside the text field for the next message %s", (_, composed, clicks) => {
    const { scene, input } = openForm();
    const clicked = vi.fn();
    scene.size(720, 1280).on("click", undefined, clicked);
    // Acts like a keyboard that commits the unfinished word while it closes. Until then the field
    // is empty in both rows, so only the closing itself can show whether the tap may count.
    const close = () => composed && input.enterText(composed);
    setTextEditor({ coversScreen: false, open() {}, update() {}, close });
    input.refocus();
    tap(400, 900);
    expect([input.hasFocus, clicked.mock.calls.length]).toEqual([false, clicks]);
  });

  it("the text field keeps the focus when a window opens, unless that window blocks taps", () => {
    const { input } = openForm();
    input.focus();
    new Dialog().open();
    expect(input.hasFocus).toBe(true);
    Object.assign(new Dialog(), { mouseEnabled: true }).open();
    expect(input.hasFocus).toBe(false);
  });
});

describe("the display tree", () => {
  it("requests a redraw only for changes that can be seen", () => {
    const box = show({ type: "Box", props: { visible: false } });
    const child = box.addChild(Object.assign(new Sprite(), { fill: "#000000" }));
    const emptyLayer = show({ type: "Box", props: { visible: false } });
    const blurred = show({ type: "Box", props: { blur: 20 } });
    const countdown = blurred.addChild(new Label());
    // Read once the tree is complete, so that building it doesn't count. None of the next four
    // changes may raise a revision: a move inside a hidden box, hiding what is hidden, showing an
    // empty layer, and a new text under a blur.
    const [revision, blurredRevision] = [stage.revision, blurred.revision];
    child.x = 5;
    box.visible = false;
    emptyLayer.visible = true;
    countdown.text = "00:59";
    expect([stage.revision, blurred.revision]).toEqual([revision, blurredRevision]);
    box.visible = true;
    expect(stage.revision).toBeGreaterThan(revision);
  });

  it("moves or stretches anchored children when their parent grows", () => {
    const children = [{ top: 10, bottom: 10 }, { centerY: 0 }, { bottom: 0 }];
    const box = show({
      type: "Box",
      props: { height: 100 },
      children: children.map((props) => ({ type: "Box", props: { height: 20, ...props } })),
    });
    // With the parent at 200, the first child stretches to 200 - 10 - 10 = 180, the second is
    // centered at (200 - 20) / 2 = 90, and the third keeps to the bottom at 200 - 20 = 180.
    box.height = 200;
    expect(box.children.map((it) => [it.y, it.height])).toEqual([
      [10, 180],
      [90, 20],
      [180, 20],
    ]);
  });

  it("reports a dialog as opened only when its fade-in has ended", () => {
    Dialog.effectMs = 200;
    const dialog = new Dialog();
    const notices: string[] = [];
    for (const type of ["activated", "opened", "closed"]) {
      dialog.on(type, undefined, () => notices.push(type));
    }
    dialog.open();
    expect(notices).toEqual(["activated"]);
    runFor(300);
    // Without an effect the dialog closes at once, so "closed" is noted before the check. The
    // setting is static and applies to other dialogs too.
    Dialog.effectMs = 0;
    dialog.close();
    expect(notices).toEqual(["activated", "opened", "closed"]);
  });
});

describe("clock", () => {
  it("replaces a timer that is set again, and runs an overdue repeating timer only once", () => {
    const run = vi.fn();
    clock.loop(1000, stage, run);
    clock.loop(100, stage, run);
    // The 100 ms timer is overdue 50 times over but runs once, and once more in the 100 ms that
    // follow. Had the 1000 ms timer survived, it would be due here too and add a third call.
    clock.tick(clock.now() + 5000);
    runFor(100);
    expect(run).toHaveBeenCalledTimes(2);
  });

  it("runs the other timers when one throws", () => {
    const run = vi.fn();
    clock.frameOnce(1, stage, () => {
      throw new Error("broken");
    });
    clock.frameOnce(1, stage, run);
    // The error still comes out of the frame, but by then the second timer must have run. Both
    // have the same owner and differ in their function, so neither replaces the other.
    expect(runFrames).toThrow("broken");
    expect(run).toHaveBeenCalled();
  });
});

describe("a node that can be picked up by a long press", () => {
  // Longer than the hold of 200 ms, so one wait completes a hold that nothing has ended.
  const wait = () => runFor(250);
  const moveTo = (x: number, y: number) => () => pointer.move({ x, y });
  const lift = () => pointer.up({ x: stage.mouseX, y: stage.mouseY });
  // The first node on the stage is the panel, so this hides the held box along with its parent.
  const hide = () => Object.assign(stage.children[0], { visible: false });

  it.each([
    ["is clicked by a short press", [lift, wait], "abandon click"],
    [
      "scrolls with its panel if the finger moves at once",
      [moveTo(50, 20), wait, lift],
      "abandon scroll",
    ],
    ["is not picked up if the finger leaves it first", [moveTo(150, 50), wait, lift], "abandon"],
    ["is not picked up if it is hidden first", [hide, wait, lift], "abandon"],
    ["is not picked up if the touch is cancelled", [() => pointer.cancel(), wait], "abandon"],
    ["is still picked up if the finger moves a little", [moveTo(80, 50), wait, lift], "lift drop"],
    [
      "moves with the finger once it is picked up, and its panel does not scroll",
      [wait, moveTo(50, 20), lift],
      "lift move drop",
    ],
    [
      "stays in its place while the thumb only rolls",
      [wait, moveTo(60, 40), lift],
      "lift drop click",
    ],
    [
      "is also clicked if it is released soon after being picked up",
      [wait, lift],
      "lift drop click",
    ],
    [
      "is not clicked if it is released long after being picked up",
      [wait, wait, wait, lift],
      "lift drop",
    ],
  ])("%s", (_, steps, expected) => {
    const panel = show<Panel>({
      type: "Panel",
      props: { width: 300, height: 100 },
      children: [{ type: "Box", props: { width: 100, height: 400 } }],
    });
    const log: string[] = [];
    const note = (what: string) => () => void log.push(what);
    panel.scrollBar.on("change", log, note("scroll"));
    panel.children[0].on("click", log, note("click")).on("press", log, (event: PointerEvent) =>
      event.awaitHold({
        ms: 200,
        abandon: note("abandon"),
        lift: () => {
          // The handlers returned here take over the rest of the touch, which is why the panel
          // stays still while the node is carried.
          log.push("lift");
          return { move: note("move"), end: note("drop") };
        },
      }),
    );
    press(50, 50);
    for (const step of steps) step();
    // The log keeps the order and holds everything that happened, so an unexpected scroll or click
    // fails the row as well.
    expect(log.join(" ")).toBe(expected);
  });
});

it.each([
  ["comes long after the last frame", 150],
  ["is reported late", -150],
])("a hold lasts its full time if the press %s", (_, sinceFrame) => {
  const lift = vi.fn();
  const card = show({ type: "Box", props: { width: 100, height: 100 } });
  card.on("press", undefined, (event: PointerEvent) => event.awaitHold({ ms: 200, lift }));
  // Going by its stamp alone, a press dated 150 ms back would be due after 50 ms, yet it must not
  // lift within 180. One dated 150 ms ahead is due after 350, still inside the total of 380.
  pointer.down({ x: 50, y: 50 }, clock.uptime + sinceFrame);
  runFor(180);
  expect(lift).not.toHaveBeenCalled();
  runFor(200);
  expect(lift).toHaveBeenCalledOnce();
});

it("a long frame after the press doesn't hide a swipe from the hold", () => {
  const lift = vi.fn();
  const card = show({ type: "Box", props: { width: 100, height: 100 } });
  card.on("press", undefined, (event: PointerEvent) => event.awaitHold({ ms: 200, lift }));
  const { uptime } = clock;
  pointer.down({ x: 50, y: 50 });
  // This one frame outlasts the 200 ms hold, but lifting in it would be premature: the moves
  // stamped 20, 40 and 60 ms after the press are still to come, and they make it a swipe.
  clock.tick(clock.now() + 400);
  // The page hears of the finger's moves only after the frame.
  for (const step of [1, 2, 3]) pointer.move({ x: 50 + 40 * step, y: 50 }, uptime + 20 * step);
  runFor(300);
  expect(lift).not.toHaveBeenCalled();
});

it("a slider that does not jump to a tap moves only by the distance dragged", () => {
  const props = { width: 400, height: 40, max: 40, value: 30, jumpsToTap: false };
  const slider = show<HSlider>({ type: "HSlider", props });
  tap(100, 20);
  expect(slider.value).toBe(30);
  pointer.down({ x: 100, y: 20 });
  // The track has 10 pixels per unit. The drag starts at 100, which stands for 10, so it keeps an
  // offset of 30 - 10 = 20; the point 50 stands for 5, and 5 + 20 = 25.
  pointer.move({ x: 50, y: 20 });
  expect(slider.value).toBe(25);
});

it("a slider can also be dragged by the half of its thumb that overhangs the track, beside a button", () => {
  const thumb: NodeData = { type: "Sprite", props: { name: "thumb", width: 48, height: 48 } };
  const props = { x: 100, width: 400, height: 48, max: 40 };
  const slider = show<HSlider>({ type: "HSlider", props, children: [thumb] });
  const minus = show({ type: "Button", props: { x: 20, width: 40, height: 48 } });
  minus.on("click", undefined, () => slider.value--);
  // At value 0 the thumb spans 76 to 124, so 80 lies on the half outside the track. The button
  // ends at 60, near enough to compete for the touch. The thumb has to win, and the move to 300
  // then gives (300 - 100) / 400 * 40 = 20.
  pointer.down({ x: 80, y: 20 });
  pointer.move({ x: 300, y: 20 });
  expect(slider.value).toBe(20);
});
