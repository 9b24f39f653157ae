import { beforeEach, describe, expect, it, vi } from "vitest";
import { runFor, runFrames, startHeadless } from "../../../tests/headless";
import { startHeadlessDisplay } from "../../../tests/headless/display";
import {
  clock,
  createNode,
  Dialog,
  Label,
  type List,
  type NodeData,
  pointer,
  Sprite,
  stage,
  type Tab,
  type TextInput,
} from "..";

beforeEach(() => {
  startHeadless();
  startHeadlessDisplay();
});

function show<T extends Sprite>(data: NodeData): T {
  return stage.addChild(createNode(data)) as T;
}

function tap(x: number, y: number): void {
  pointer.down({ x, y });
  pointer.up({ x, y });
}

describe("taps", () => {
  const cover = { x: 0, y: 0, width: 720, height: 1280 };

  it.each([
    ["a bare button", {}, undefined, 1],
    ["a transparent button", { alpha: 0 }, undefined, 1],
    ["a grey button", { gray: true }, undefined, 1],
    ["a mirrored button", { x: 140, scaleX: -1 }, undefined, 1],
    ["a small button, just beside it", { x: 125, width: 20 }, undefined, 1],
    ["a button under a picture", {}, cover, 1],
    ["a hidden button", { visible: false }, undefined, 0],
    ["a disabled button", { disabled: true }, undefined, 0],
    ["a button under a blocking node", {}, { ...cover, mouseEnabled: true }, 0],
  ])("on %s", (_, props, above, clicks) => {
    const button = show({
      type: "Button",
      props: { x: 100, y: 100, width: 80, height: 40, ...props },
    });
    if (above) show({ type: "Box", props: above });
    const clicked = vi.fn();
    button.on("click", undefined, clicked);
    tap(120, 120);
    expect(clicked).toHaveBeenCalledTimes(clicks);
  });

  it("selects a tab once, by tap or by code", () => {
    const item = (index: number) => ({
      type: "Button",
      props: { name: `item${index}`, x: index * 100, width: 100, height: 64 },
    });
    const tab = show<Tab>({ type: "Tab", children: [item(0), item(1)] });
    const selected: number[] = [];
    tab.selectHandler = (index) => selected.push(index);
    tap(150, 30);
    tap(150, 30);
    tab.selectedIndex = 0;
    expect(selected).toEqual([1, 0]);
    expect(tab.items.map((it) => it.selected)).toEqual([true, false]);
  });

  it("filters and cuts what is typed, by whole characters", () => {
    const input = show<TextInput>({ type: "TextInput", props: { maxChars: 3 } });
    input.enterText("a😀😀😀");
    expect(input.text).toBe("a😀😀");
    input.restrict = "0-9X";
    input.enterText("1a-X");
    expect(input.text).toBe("1X");
  });
});

describe("List", () => {
  function makeList(count: number) {
    const list = show<List<number>>({
      type: "List",
      props: { width: 300, height: 200, selectEnable: true },
      templates: [{ type: "Box", props: { width: 300, height: 50 } }],
    });
    list.array = [...new Array(count).keys()];
    runFrames();
    return list;
  }
  const shown = (list: List) => list.cells.filter((it) => it.visible).map((it) => it.dataSource);

  it("keeps only the cells in view, and follows when its items shrink", () => {
    const list = makeList(1000);
    list.scrollTo(500);
    expect(shown(list)).toEqual([500, 501, 502, 503, 504]);
    tap(10, 60);
    expect(list.selectedIndex).toBe(501);
    list.array = [7, 8];
    expect(shown(list)).toEqual([7, 8]);
    expect([list.scrollBar.value, list.selectedIndex]).toEqual([0, -1]);
  });

  it("glides on after a fling, which is no tap", () => {
    const list = makeList(100);
    pointer.down({ x: 10, y: 190 });
    for (const y of [160, 130, 100]) {
      runFrames();
      pointer.move({ x: 10, y });
    }
    pointer.up({ x: 10, y: 100 });
    expect(list.scrollBar.value).toBe(90);
    runFor(3000);
    expect(list.scrollBar.value).toBeGreaterThan(300);
    expect([list.scrollBar.moving, list.selectedIndex]).toEqual([false, -1]);
  });

  it("leaves a lent cell where it is, and places it again once it is back", () => {
    const list = makeList(3);
    const cell = stage.addChild(list.cells[1]).pos(400, 400);
    list.refresh();
    runFrames();
    expect(cell.y).toBe(400);
    list.addChild(cell);
    list.refresh();
    expect(list.getChildByName("item1")?.y).toBe(50);
  });
});

describe("the display tree", () => {
  it("asks for a frame only for changes that can be seen", () => {
    const box = show({ type: "Box", props: { visible: false } });
    const child = box.addChild(Object.assign(new Sprite(), { fill: "#000000" }));
    const emptyLayer = show({ type: "Box", props: { visible: false } });
    const countdown = show({ type: "Box", props: { blur: 20 } }).addChild(new Label());
    const { revision } = stage;
    child.x = 5;
    box.visible = false;
    emptyLayer.visible = true;
    countdown.text = "00:59";
    expect(stage.revision).toBe(revision);
    box.visible = true;
    expect(stage.revision).toBeGreaterThan(revision);
  });

  it("keeps anchored children in place when their parent grows", () => {
    const children = [{ top: 10, bottom: 10 }, { centerY: 0 }, { bottom: 0 }];
    const box = show({
      type: "Box",
      props: { height: 100 },
      children: children.map((props) => ({ type: "Box", props: { height: 20, ...props } })),
    });
    box.height = 200;
    expect(box.children.map((it) => [it.y, it.height])).toEqual([
      [10, 180],
      [90, 20],
      [180, 20],
    ]);
  });

  it("reports a dialog opened when its fade ends", () => {
    Dialog.effectMs = 200;
    const dialog = new Dialog();
    const notices: string[] = [];
    for (const type of ["activated", "opened", "closed"]) {
      dialog.on(type, undefined, () => notices.push(type));
    }
    dialog.open();
    expect(notices).toEqual(["activated"]);
    runFor(300);
    Dialog.effectMs = 0;
    dialog.close();
    expect(notices).toEqual(["activated", "opened", "closed"]);
  });
});

describe("clock", () => {
  it("replaces a timer set again, and runs a late loop once", () => {
    const run = vi.fn();
    clock.loop(1000, stage, run);
    clock.loop(100, stage, run);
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
    expect(runFrames).toThrow("broken");
    expect(run).toHaveBeenCalled();
  });
});
