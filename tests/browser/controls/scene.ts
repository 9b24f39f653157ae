/*
 * Builds the scene data for the controls page as one plain object tree. Small helpers each return
 * a node, fragments such as the bar are made beforehand, and CONTROLS places them under a root of
 * 720 by 1280. Positions count from the parent node. The page finds its controls by paths of these
 * names, so renaming a node breaks the paths that lead through it.
 */
import type { NodeData, SceneData } from "../../../src/engine";

type Place = [x: number, y: number, width: number, height: number];

const GREY = "#D9E0EA";
const BLUE = "#2283DD";

/**
 * `props` is spread last, so it can override the name or the place. `rest` goes beside `props`,
 * for children and templates. A `type` within `props`, as the password field has, therefore leaves
 * the node's own type alone.
 */
function node(
  type: string,
  name: string,
  [x, y, width, height]: Place,
  props: object = {},
  rest: Partial<NodeData> = {},
): NodeData {
  return { type, props: { name, x, y, width, height, ...props }, ...rest };
}

function button(name: string, place: Place, props: object = {}): NodeData {
  return node("Button", name, place, { label: name, fill: BLUE, radius: 12, ...props });
}

function group(type: string, name: string, x: number): NodeData {
  // Items start at 0, 110 and 220. Each is 100 wide, so the gaps are 10 and the last item ends at
  // 320, the width of the group.
  const children = [0, 1, 2].map((index) =>
    button(`item${index}`, [index * 110, 0, 100, 64], { selectedLabelColor: "#FFC233" }),
  );
  return node(type, name, [x, 120, 320, 64], {}, { children });
}

/**
 * The slider and the progress bar share this one object, so a change here alters both.
 */
const bar = node("Sprite", "bar", [0, 0, 0, 16], { fill: BLUE });
/**
 * At y -16 with a height of 48, the thumb reaches from -16 to 32, which centres it on the track of
 * height 16.
 */
const thumb = node("Sprite", "thumb", [0, -16, 48, 48], { fill: "#E8702A", radius: 24 });
const field = { fill: GREY, color: "#222B3A", fontSize: 24 };
/**
 * The template for a row of the nested list, itself a list. With the 20 cells that the page gives
 * it, a strip needs 20 * 90 + 19 * 10 = 1990 pixels but shows 320.
 */
const strip = node(
  "List",
  "strip",
  [0, 0, 320, 100],
  { scroll: "horizontal", spaceX: 10 },
  { templates: [button("cell", [0, 10, 90, 80])] },
);

/**
 * In the panel this lies at 360 + 1500 = 1860, far below the visible 360, so it comes into view
 * only by scrolling.
 */
const farText = node("Label", "far", [0, 1500, 320, 64], { text: "Far down" });
const table = node("Box", "table", [0, 360, 320, 2000], {}, { children: [farText] });

/** One of each kind of control. */
export const CONTROLS: SceneData = {
  ...node("Scene", "controls", [0, 0, 720, 1280], { fill: "#FFFFFF" }),
  type: "Scene",
  images: [],
  children: [
    button("button", [24, 24, 130, 64]),
    button("toggle", [170, 24, 130, 64], { toggle: true }),
    button("disabled", [316, 24, 130, 64], { disabled: true }),
    button("covered", [462, 24, 130, 64]),
    node("Box", "cover", [452, 14, 150, 84], { alpha: 0, mouseEnabled: true }),
    node("Image", "image", [620, 24, 76, 64], { skin: "ui/basic/button_lv.png" }),
    group("Tab", "tab", 24),
    group("RadioGroup", "radio", 376),
    node(
      "HSlider",
      "slider",
      [48, 240, 272, 16],
      { fill: GREY, max: 10 },
      { children: [bar, thumb] },
    ),
    node("ProgressBar", "progress", [376, 240, 320, 16], { fill: GREY }, { children: [bar] }),
    node("TextInput", "input", [24, 312, 320, 64], { ...field, prompt: "Name", maxChars: 6 }),
    node("TextInput", "password", [376, 312, 320, 64], { ...field, type: "password" }),
    node("ComboBox", "combo", [24, 400, 320, 64], { fill: BLUE, labels: ["A", "B", "C"] }),
    node("Label", "label", [376, 400, 320, 64], { ...field, text: "Tip-off 跳球" }),
    node(
      "List",
      "list",
      [24, 500, 320, 360],
      { spaceY: 8, selectEnable: true },
      { templates: [button("cell", [0, 0, 320, 64])] },
    ),
    node(
      "Panel",
      "panel",
      [376, 500, 320, 360],
      { fill: GREY },
      { children: [button("first", [0, 0, 320, 360]), table, button("last", [0, 3000, 320, 64])] },
    ),
    node("List", "nested", [24, 890, 320, 360], { fill: GREY }, { templates: [strip] }),
    node(
      "Panel",
      "shelf",
      [376, 890, 320, 240],
      { fill: GREY },
      { children: [button("card", [0, 0, 320, 200]), button("last", [0, 3000, 320, 64])] },
    ),
    button("basket", [376, 1160, 320, 90]),
  ],
};
