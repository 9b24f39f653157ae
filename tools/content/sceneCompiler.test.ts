/*
 * Tests the scene compiler on small scenes put together with the UI kit. A made-up catalogue
 * answers its questions about images and texts, so no content has to be loaded. The tests compile
 * a scene, look nodes up by name in the result and compare their properties. The expected numbers
 * follow from the kit's sizes and a stage 720 wide, so a change to the kit's theme can alter them.
 */
import { describe, expect, it } from "vitest";
import * as kit from "../../content/kit";
import type { NodeData, SpriteProps } from "../../src/engine/scene/sceneData";
import { required } from "../../tests/support/required";
import { type Catalogue, compileScene } from "./sceneCompiler";

const { box, button, column, dialog, label, row, smallWindow } = kit;

/**
 * Any image measures 30 by 20 unless its path contains "missing", and a text exists if its key
 * starts with "common_".
 */
const catalogue: Catalogue = {
  imageSize: (path) => (path.includes("missing") ? undefined : { width: 30, height: 20 }),
  hasText: (key) => key.startsWith("common_"),
};

const compile = (scene: kit.SceneSource) => compileScene(scene, catalogue);
const propsOf = (data: NodeData | undefined): SpriteProps => required(data).props ?? {};

/**
 * Searches depth first and returns the first match. It does not enter the templates of a list, so
 * the tests reach cells through the list's own node.
 */
function find(data: NodeData, name: string): NodeData | undefined {
  if (propsOf(data).name === name) return data;
  return data.children?.map((child) => find(child, name)).find(Boolean);
}

describe("compileScene", () => {
  it("replaces a box without a name by its background and children, and keeps a box with a name", () => {
    const data = compile(
      kit.view([
        column({ padding: 10, fill: "#112233" }, [
          row({ gap: 20 }, [label("lb_a", { width: 100 }), label("lb_b")]),
          box("box_c", { padding: 5 }, [label("lb_d")]),
        ]),
      ]),
    );
    // The nameless column and row leave no nodes, so their children's positions are added up: lb_b
    // starts at 10 + 100 + 20 = 130 and gets 700 - 100 - 20 = 580. The row is 32 high, which puts
    // box_c at 10 + 32 = 42 and makes the whole 10 + 32 + 42 + 10 = 94 high.
    expect(data.children?.map(propsOf)).toMatchObject([
      { fill: "#112233", width: 720, height: 94 },
      { name: "lb_a", x: 10, y: 10, width: 100 },
      { name: "lb_b", x: 130, y: 10, width: 580 },
      { name: "box_c", x: 10, y: 42 },
    ]);
    // Measured from box_c, which stays a node of its own. Its width of 700 less 5 of padding on
    // both sides leaves 690.
    expect(propsOf(find(data, "lb_d"))).toMatchObject({ x: 5, y: 5, width: 690 });
  });

  it("anchors nodes so that a taller stage stretches a screen and centres a window", () => {
    const data = compile(
      kit.fullScreen([
        label("lb_top", { height: 100 }),
        kit.list("lst_middle", {}, kit.listRow({}, [])),
        label("lb_foot", { height: 80 }),
        smallWindow({ name: "box_window" }, [label("lb_inside")]),
      ]),
    );
    const anchors = (name: string) => {
      const { top, bottom, centerY } = propsOf(find(data, name));
      return { top, bottom, centerY };
    };
    // An empty object means that none of the three anchors is set, as toEqual ignores undefined
    // properties. The list is held at both ends and so stretches by itself, the foot keeps to the
    // bottom, and the label inside the window simply moves along with it.
    expect(["lb_top", "lst_middle", "lb_foot", "box_window", "lb_inside"].map(anchors)).toEqual([
      {},
      { top: 100, bottom: 80 },
      { bottom: 0 },
      { centerY: 0 },
      {},
    ]);
  });

  it("lays a tab page exactly over the body of its window", () => {
    // The same piece goes into both scenes, so a difference in the result can only come from what
    // surrounds it.
    const body = box("box_body", { grow: 1 });
    const window = kit.largeWindow({ name: "box_frame" }, [
      kit.tabBar("tab", 2),
      body,
      kit.spacer(100),
    ]);
    const placed = (scene: kit.SceneSource) => {
      const data = compile(scene);
      const [frame, own] = ["box_frame", "box_body"].map((name) => propsOf(find(data, name)));
      // The body's y is relative to its frame, so the two are added to compare places on the
      // stage. A coordinate that was left out counts as 0.
      return [frame.x, (frame.y ?? 0) + (own.y ?? 0), own.width, own.height];
    };
    // The 100 below the page stands for the spacer of the same height under the window's body.
    expect(placed(kit.tabPage({ name: "box_frame", below: 100 }, [body]))).toEqual(
      placed(dialog(window)),
    );
  });

  it("fits cells to their list, aligns columns with their headings, and rounds a list's lower corners at the bottom of a card", () => {
    const data = compile(
      kit.view([
        kit.list("lst_grid", { columns: 3, gap: 15, height: 200 }, kit.card({ height: 90 }, [])),
        kit.card({ height: 400, padding: 0 }, [
          kit.table("lst_table", [
            { cell: "lb_name" },
            { head: "lb_head", cell: "lb_value", width: 90 },
          ]),
        ]),
      ]),
    );
    // Three columns with two gaps of 15 share the width of 720: (720 - 30) / 3 = 230.
    expect(propsOf(find(data, "lst_grid")?.templates?.[0])).toMatchObject({
      width: 230,
      height: 90,
    });
    const table = find(data, "lst_table");
    // Hides the kit's function of the same name within this test. The heading and the cell must
    // agree on both values, though they lie in different parents.
    const column = { x: 606, width: 90 };
    expect(propsOf(find(data, "lb_head"))).toMatchObject(column);
    expect(propsOf(table?.templates?.[0].children?.[1])).toMatchObject(column);
    // The order is top left, top right, bottom right, bottom left. The headings keep the list away
    // from the card's upper corners, so it takes on just the lower two.
    expect(propsOf(table).radius).toEqual([0, 0, 16, 16]);
  });

  it("gives a scene a property for each node with a unique name, ignoring names inside list cells and controls", () => {
    const data = compile(
      kit.view([
        box("box_home", {}, [label("lb_score")]),
        box("box_away", {}, [label("lb_score")]),
        kit.progressBar("pgb_energy"),
        kit.listPanel("lst_mail", {}, [kit.listRow({}, [label("rlb_title"), label("lb_date")])]),
        label("rlb_title"),
      ]),
    );
    // The nodes are the two boxes, the progress bar, the list and the last label. That label
    // counts as unique although a cell has a label of the same name.
    expect(data.children?.map(({ member }) => member)).toEqual([true, true, true, true, true]);
    expect(find(data, "bar")?.member).toBeUndefined();
    // The name occurs in both boxes, so neither label can become a property.
    expect(find(data, "lb_score")?.member).toBeUndefined();
    const cell = find(data, "lst_mail")?.templates?.[0];
    // Names in a cell are judged among themselves, which gives the cell properties of its own.
    expect(cell?.children?.map(({ member }) => member)).toEqual([true, true]);
  });

  it("lists the images that a scene has to load, and gives each picture its original size", () => {
    const template = kit.listRow({}, [kit.image("img_cell", { skin: "ui/cell.png" })]);
    const data = compile(kit.view([kit.switchButton("btn_on"), kit.list("lst", {}, template)]));
    // The image inside the list's template is included, as are both states of the switch. The list
    // is not in scene order, since the switch comes before the cell.
    expect(data.images).toEqual(["ui/cell.png", "ui/kit/switch_off.png", "ui/kit/switch_on.png"]);
    const picture = find(data, "lst")?.templates?.[0].children?.[0];
    // The scene gives no size for the image, so it comes from the catalogue.
    expect(propsOf(picture)).toMatchObject({ width: 30, height: 20 });
  });

  it.each([
    ["a text that does not exist", kit.caption("nonsense"), 'there is no text "nonsense"'],
    [
      "an image that does not exist",
      kit.image("img", { skin: "ui/missing.png" }),
      'there is no image "ui/missing.png"',
    ],
    [
      "more buttons than fit side by side",
      kit.actions([button("a"), button("b"), button("btn_third")]),
      "too wide",
    ],
    [
      "a list whose rows have no height",
      kit.list("lst_rows", {}, kit.listRow({}, [])),
      '"lst_rows" comes out 576 by 0',
    ],
    [
      "a text that is taller than the stage",
      label("lb_endless", { lines: 50 }),
      "taller than the stage",
    ],
  ])("rejects a window with %s", (_, piece, problem) => {
    // The pieces are made while the table of cases is set up, so creating them must succeed. The
    // error has to come from building the window or compiling it.
    expect(() => compile(dialog(smallWindow({}, [piece])))).toThrow(problem);
  });
});
