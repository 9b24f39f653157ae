/*
 * Plays taps through `pointer` on a headless stage, to check which of them `isHasty` refuses and
 * which still click. Each button adds its name to `clicks`, and `tap` hands over and clears that
 * record, so an empty array means an ignored tap. The tests move time by hand, to just below and
 * above the limits of 300 and 500 ms. An ignored tap isn't remembered as the last one, so it
 * doesn't lengthen the next wait.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { runFor, runFrames, startHeadless } from "../../../tests/headless";
import { startHeadlessDisplay } from "../../../tests/headless/display";
import { Button, clock, drawCellsWith, List, pointer, recent, Scene, type Sprite, stage } from "..";

const SPOT = { x: 100, y: 100 };
/**
 * 70 pixels from `SPOT`: beyond `FINGER_REACH`, yet still on the same button, which is 200 wide.
 */
const ASIDE = { x: 170, y: 100 };

let clicks: string[];

beforeEach(() => {
  startHeadless();
  startHeadlessDisplay();
  clicks = [];
});

function tap(point = SPOT): string[] {
  pointer.down(point);
  pointer.up(point);
  // Emptied in place, as the array is also the key by which `showList` takes its listeners off
  // again.
  return clicks.splice(0);
}

function addButton(parent: Sprite, name: string): Button {
  const button = parent.addChild(new Button()).size(200, 200);
  button.on("click", clicks, () => clicks.push(name));
  return button;
}

/** A window that does not show yet, with one button. */
function makeWindow(name: string): Scene {
  const scene = new Scene();
  addButton(scene, name);
  return scene;
}

function show(name: string): Scene {
  const scene = makeWindow(name);
  scene.open();
  // Longer than both limits, so that the window itself is no longer new when a test begins.
  runFor(1000);
  return scene;
}

const comings: [what: string, prepare: (old: Scene) => () => unknown][] = [
  [
    "a window has opened",
    () => {
      const scene = makeWindow("new");
      return () => scene.open();
    },
  ],
  [
    "a window has closed",
    () => {
      const scene = show("new");
      return () => scene.close();
    },
  ],
  [
    "a popup has appeared",
    (old) => {
      const popup = Object.assign(addButton(old, "popup"), { visible: false });
      return () => Object.assign(popup, { visible: true });
    },
  ],
];

describe("a tap", () => {
  it.each(comings)("counts only after the user has had time to see that %s", (_, prepare) => {
    const change = prepare(show("old"));
    runFor(1000);
    change();
    runFor(280);
    expect(tap()).toEqual([]);
    runFrames(2);
    expect(tap()).toHaveLength(1);
  });

  it.each([
    ["that a slow device draws late", true],
    ["that opens while a slow device is still drawing", false],
  ])("counts only after the user has had time to see a window %s", (_, isDrawnAfter) => {
    const scene = makeWindow("new");
    if (isDrawnAfter) scene.open();
    // Reports a drawing that ends 200 ms from now. The wait counts from there in both orders, so a
    // tap after 480 ms comes only 280 ms after the user could see the window.
    recent.drawn(clock.uptime + 200);
    if (!isDrawnAfter) scene.open();
    runFor(480);
    expect(tap()).toEqual([]);
    runFrames(2);
    expect(tap()).toEqual(["new"]);
  });

  it("on a newly opened window counts only after half a second if the previous tap hit the same place", () => {
    show("opener");
    const box = makeWindow("buy");
    const tapAfter = (ms: number, point = SPOT, returns = false) => {
      tap();
      box.open(undefined, returns);
      runFor(ms);
      const hit = tap(point);
      box.close();
      runFor(1000);
      return hit;
    };
    // The first tap is at 0 ms. For a second at 480, `isHasty` looks back to -1, before the box
    // opened; for one at 520 it looks back to 20, when the box was there.
    expect([tapAfter(480), tapAfter(520)]).toEqual([[], ["buy"]]);
    expect([tapAfter(320, ASIDE), tapAfter(320, SPOT, true)]).toEqual([["buy"], ["buy"]]);
  });

  it("can be repeated quickly in a new window once the first tap has counted", () => {
    const keypad = makeWindow("5");
    keypad.open();
    runFor(320);
    // The taps fall at 320, 400, 480 and 560 ms. Those at 400 and 480 are within 500 ms of the
    // opening, but the window was there before the tap that precedes them.
    for (let digit = 1; digit < 5; digit++) {
      expect(tap()).toEqual(["5"]);
      runFor(80);
    }
  });

  it.each<[string, (scene: Scene) => unknown]>([
    ["has just been tapped", () => tap()],
    [
      "has just changed its look",
      ({ children: [button] }) => Object.assign(button, { label: "1", gray: true }),
    ],
    [
      "was removed and put back in the same frame",
      (scene) => {
        const [button] = scene.children;
        scene.removeChildren();
        scene.addChild(button);
      },
    ],
    [
      "has just reappeared after being covered briefly",
      () => {
        const popup = makeWindow("popup");
        popup.open();
        runFor(100);
        popup.close();
      },
    ],
    [
      "reappeared a moment ago after being covered briefly",
      () => {
        const popup = makeWindow("popup");
        popup.open();
        runFor(100);
        popup.close();
        // The tap comes 350 ms after the popup opened, so 300 ms earlier the button was covered.
        // It counts because `wasMissing` sees the button return at 100 and finds it in front 300
        // ms before that.
        runFor(250);
      },
    ],
    [
      "was blocked by an invisible mask until now",
      ({ children: [button] }) => {
        const mask = Object.assign(stage.addChild(new Scene()).size(720, 1280), {
          mouseEnabled: true,
        });
        runFor(1000);
        // The mask has blocked the button for longer than 300 ms, so a noticed change would make
        // the next tap hasty.
        recent.unnoticed(() => Object.assign(mask, { visible: false }));
        return button;
      },
    ],
    ["was there before the device's clock was set back", () => clock.tick(clock.now() - 3_600_000)],
  ])("counts at once on a button that %s", (_, change) => {
    const scene = show("button");
    change(scene);
    clicks.length = 0;
    expect(tap()).toEqual(["button"]);
  });

  it.each<[string, (scene: Scene) => (isAway: boolean) => unknown]>([
    [
      "covered",
      () => {
        const popup = makeWindow("popup");
        return (isAway) => (isAway ? popup.open() : popup.close());
      },
    ],
    ["hidden", (scene) => (isAway) => Object.assign(scene, { visible: !isAway })],
  ])("is never ignored just because the button was %s for a moment", (_, prepare) => {
    const setAway = prepare(show("button"));
    // Tries many waits, since the moment that `isHasty` looks back to may fall before, in or after
    // the absence of 280 ms.
    for (let wait = 0; wait < 800; wait += 20) {
      tap();
      setAway(true);
      runFor(280);
      setAway(false);
      runFor(wait);
      expect([wait, ...tap()]).toEqual([wait, "button"]);
      runFor(1000);
    }
  });

  describe("in a list", () => {
    interface Row {
      name: string;
      price: number;
    }
    // Random prices change the labels on a reload while the names stay.
    const rows = (...names: string[]): Row[] =>
      names.map((name) => ({ name, price: Math.random() }));
    const NAMES = ["Ann", "Bob", "Cid", "Dan", "Eve", "Fay"];

    function showList(): List<Row> {
      const list = stage.addChild(new List<Row>()).size(300, 300);
      list.itemRender = { type: "Button", props: { width: 300, height: 100 } };
      drawCellsWith(list, (cell, _index, { name, price }: Row) => {
        Object.assign(cell, { label: `${name} ${price}` });
        cell.off("click", clicks).on("click", clicks, () => clicks.push(name));
      });
      list.array = rows(...NAMES);
      runFor(1000);
      return list;
    }

    it.each<[string, (list: List<Row>) => unknown, string[]]>([
      [
        "is ignored if another row moved up under the finger just before the tap",
        (list) => Object.assign(list, { array: list.array.slice(1) }),
        [],
      ],
      [
        "counts at once on a row whose data was reloaded",
        (list) => Object.assign(list, { array: rows(...NAMES) }),
        ["Bob"],
      ],
      [
        "counts at once on a row that the user has scrolled to",
        (list) => list.scrollTo(2),
        ["Dan"],
      ],
      [
        "is ignored if another row moved down under the finger just before the tap",
        (list) => {
          list.scrollTo(3);
          runFor(1000);
          // Six rows scrolled to the end show Dan, Eve and Fay. With five, the list can scroll
          // only as far as Cid, so Dan comes under the finger where Eve was.
          list.array = rows(...NAMES.slice(0, 5));
        },
        [],
      ],
    ])("%s", (_, change, hit) => {
      const list = showList();
      change(list);
      runFrames();
      expect(tap({ x: 50, y: 150 })).toEqual(hit);
      runFor(300);
      expect(tap({ x: 50, y: 150 })).toHaveLength(1);
    });

    it("is ignored if another row moves under the finger during the tap", () => {
      const list = showList();
      pointer.down(SPOT);
      list.array = list.array.slice(1);
      runFrames();
      pointer.up(SPOT);
      // The press began long after the list appeared, so only `endsOnItsNode` can refuse the
      // click, as the row was renewed meanwhile.
      expect(clicks).toEqual([]);
    });

    it("scrolls the list if it becomes a drag, even right after the rows have moved", () => {
      const list = showList();
      list.array = rows("Gus", ...NAMES);
      runFrames();
      pointer.down({ x: 50, y: 250 });
      pointer.move({ x: 50, y: 150 });
      // All three calls have the same time, so the velocity is 0 and no fling adds to the 100
      // pixels.
      pointer.up({ x: 50, y: 150 });
      expect([list.scrollBar.value, clicks]).toEqual([100, []]);
    });
  });
});
