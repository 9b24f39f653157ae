/*
 * Checks how lists and panels place, reuse, scroll and remove their cells. Each control is built
 * from scene data by `createNode` on a new headless bench, then filled and changed through its own
 * methods. A `UListPanel` lays out its cells in a frame, so tests call `runFrames` before they
 * read them, while the template and grid tests read the result directly.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { runFrames } from "../../tests/headless";
import { startUiBench } from "../../tests/support/uiBench";
import { createNode, type Label, type NodeData, type Sprite } from "../engine";
import { EListPanelDirection, type UGridPanel, UList, type UListPanel } from ".";

function box(width: number, height: number, fill?: string): NodeData {
  return { type: "Box", props: { width, height, fill } };
}

const places = (cells: readonly Sprite[]) => cells.map(({ x, y }) => `${x},${y}`).join(" ");

beforeEach(() => void startUiBench());

describe("a list panel", () => {
  // Gives each item its index as data and the template named in `templateIds`. The caller must run
  // the frame that lays the cells out.
  function panelOf(templateIds: number[], props: object = {}) {
    const panel = createNode({
      type: "UListPanel",
      props: { width: 300, height: 50, ...props },
      templates: [box(60, 100), box(80, 40)],
    }) as UListPanel<number>;
    for (const [index, id] of templateIds.entries()) panel.addItem(index, id);
    return panel;
  }

  // A cell starts where the one before it ends: heights 100 + 40 put the third at y 140, widths 60
  // + 80 at x 140. With a repeat of 2 the largest cell sizes the row or column, so the third
  // starts at y 100 or at x 80.
  it.each([
    ["one below the other by default", {}, "0,0 0,100 0,140"],
    ["in rows of two if repeat is 2", { repeat: 2 }, "0,0 60,0 0,100"],
    ["side by side if it scrolls horizontally", { scroll: "horizontal" }, "0,0 60,0 140,0"],
    [
      "in columns of two if it is horizontal and repeat is 2",
      { direction: EListPanelDirection.R2L, repeat: 2 },
      "0,0 0,100 80,0",
    ],
  ])("places its cells %s", (_, props, expected) => {
    const panel = panelOf([0, 1, 0], props);
    runFrames();
    expect(places(panel.children)).toBe(expected);
  });

  it("redraws at most once per frame, reuses cells of the same template and destroys unused ones", () => {
    const panel = panelOf([0, 1, 0]);
    runFrames();
    const [first, second, third] = panel.children;
    const drawn: string[] = [];
    panel.renderHandler = (cell, index) => drawn.push(`${cell.name}=${panel.GetItemData(index)}`);
    // Leaves items 1 and 2 at indexes 0 and 1, with templates 1 and 0. So the second cell moves to
    // index 0, the first takes index 1, and the third is left over.
    panel.removeItems(0, 1);
    panel.changeItem(7, 1);
    // The second frame must draw nothing, or `drawn` would hold more than one entry per cell.
    runFrames(2);
    expect(drawn).toEqual(["item0=1", "item1=7"]);
    expect([second, first, third].map((cell) => panel.GetCellIndex(cell))).toEqual([
      0,
      1,
      undefined,
    ]);
    expect(third.destroyed).toBe(true);
  });

  it.each([
    ["removes every item from the given index onwards if the count is 0", 3, 0, 3],
    ["removes nothing if the given index is past the end", 7, 1, 5],
    [
      "removes every item from the given index onwards if asked to remove more than there are",
      4,
      9,
      4,
    ],
    ["removes all items if the index and the count are negative", -1, -1, 0],
  ])("%s", (_, start, count, left) => {
    const panel = panelOf([0, 0, 0, 0, 0]);
    panel.removeItems(start, count);
    expect(panel.GetItemCount()).toBe(left);
  });

  it("scrolls to an item that is not laid out yet, and to the end for an item that does not exist", () => {
    const panel = panelOf([0, 1, 0, 0]);
    // Asked for before any layout, so the panel has to remember it: item 2 starts at 100 + 40 =
    // 140. The cells are 340 high in all and the panel 50, which makes 290 the end.
    panel.ScrollToIndex(2);
    runFrames();
    expect(panel.getScrollValue()).toBe(140);
    panel.ScrollToIndex(9);
    expect(panel.getScrollValue()).toBe(290);
  });

  it.each<[string, (panel: UListPanel<number>) => void, number]>([
    ["its end", (it) => it.ScrollToIndex(-1), 290],
    ["a given position", (it) => it.ScrollToValue(200), 200],
    ["a position that only its new items make reachable", (it) => it.ScrollToMaxValue(250), 250],
    ["its end by giving any larger position", (it) => it.ScrollToMaxValue(1000), 290],
  ])("right after it was filled, can be scrolled to %s", (_, scroll, position) => {
    const panel = panelOf([0, 1, 0, 0]);
    // The first round scrolls before any layout, when the range does not yet cover the new items;
    // the second repeats the call with the range known.
    for (const _round of ["just filled", "laid out"]) {
      scroll(panel);
      runFrames();
      expect(panel.getScrollValue()).toBe(position);
      expect(panel.scrollBar.max).toBe(290);
    }
  });

  it("colours every other row, and shows a text in place of rows when it has no items", () => {
    const panel = panelOf([0, 0, 0], { stripe: "#EEEEEE", emptyText: "None" });
    const shown = () => {
      runFrames();
      return panel.children.filter(({ visible }) => visible);
    };
    expect(shown().map(({ fill }) => fill)).toEqual(["#EEEEEE", undefined, "#EEEEEE"]);
    panel.Clear();
    expect(shown().map((label) => (label as Label).text)).toEqual(["None"]);
  });
});

describe("a list with several cell templates", () => {
  it("creates cells only for the items in view, and replaces a cell only if its template changes", () => {
    const list = createNode({
      type: "UList",
      props: { width: 100, height: 100 },
      templates: [box(100, 50, "#000000"), box(100, 50, "#111111")],
    }) as UList;
    for (let id = 0; id < 50; id++) list.addItem({ id });
    // Two cells of 50 fill the height of 100, and a third covers a view that starts partway down a
    // cell.
    const [first, second] = list.cells;
    expect(list.cells).toHaveLength(3);

    list.SetItemTemplete(1, 1);
    expect(list.getCell(0)).toBe(first);
    expect(list.getCell(1)).toMatchObject({ fill: "#111111", name: "item1", y: 50 });
    const other = list.getCell(1);
    // Items 10 to 12 use template 0, so `second`, set aside when item 1 changed its template,
    // returns for item 11.
    list.scrollTo(10);
    expect(list.getCell(11)).toBe(second);
    // `other` serves no item in view by now, but must not outlive the list.
    list.destroy();
    expect(other?.destroyed).toBe(true);
  });
});

it.each(["UList", "UListPanel"])(
  "a %s shows a picture at its foot while few cells leave room for it",
  (type) => {
    const list = createNode({
      type,
      props: { width: 640, height: 500, footSkin: "ui/foot.png" },
      templates: [box(640, 100)],
    }) as UList | UListPanel;
    const hasFoot = (count: number) => {
      if (list instanceof UList) list.array = [];
      else list.Clear();
      for (let id = 0; id < count; id++) list.addItem({ id });
      runFrames();
      // The cells are boxes without a skin, so a visible child that has one is the picture.
      return list.children.some(({ skin, visible }) => visible && skin !== "");
    };
    // One list goes through all the counts, so the picture must also disappear and come back as
    // items change.
    expect([0, 1, 2, 1, 0].map(hasFoot)).toEqual([false, true, false, true, false]);
  },
);

describe("a grid panel", () => {
  it("closes the gap that a hidden child leaves", () => {
    const children = [box(9, 100), box(9, 50), box(9, 70)];
    const grid = createNode({ type: "UGridPanel", children }) as UGridPanel;
    grid.inporeInvisibility = true;
    grid.AddAllChildren();
    grid.Refresh();
    expect(places(grid.cells)).toBe("0,0 0,100 0,150");
    // The hidden child stays in `cells`, so the third keeps index 2 while it moves up from 150 to
    // 100.
    grid.cells[1].visible = false;
    grid.Refresh();
    expect(grid.cells[2].y).toBe(100);
  });
});
