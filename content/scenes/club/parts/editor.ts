import {
  actions,
  button,
  type Children,
  COVER,
  color,
  column,
  dialog,
  glyph,
  image,
  label,
  largeWindow,
  list,
  type Piece,
  radius,
  row,
  type SceneSource,
  segments,
  space,
  stack,
  TAB_HEIGHT,
  tabBar,
  tabPage,
} from "../../../kit";
import { showcase } from "./showcase";

const PREVIEW_HEIGHT = 344;
const FOOT_HEIGHT = 120;
const GRID_WIDTH = 640;

/**
 * The frame of an editor: a large preview above its tabs, and the button that confirms the design.
 */
export function editorWindow(
  keys: { title: string; tabs: string[]; confirm: string },
  preview: Children,
): SceneSource {
  return dialog(
    largeWindow({ title: "rlb_title", titleKey: keys.title }, [
      showcase({ height: PREVIEW_HEIGHT, gap: 48 }, preview),
      tabBar("tab_change", keys.tabs),
      column({ grow: 1 }),
      actions([button("btn_ok", { key: keys.confirm, width: 360 })], {
        height: FOOT_HEIGHT,
        padding: 0,
      }),
    ]),
  );
}

export function editorPage(children: Children): SceneSource {
  const room = { above: PREVIEW_HEIGHT + TAB_HEIGHT, below: FOOT_HEIGHT };
  return tabPage({ ...room, padding: [space.margin, space.margin, 0, space.margin] }, children);
}

/** Tiles to choose a design from. Code gives "img_bg" a skin on the chosen one. */
export function designGrid(name: string, columns: number, height: number, design: Children): Piece {
  const width = (GRID_WIDTH - (columns - 1) * space.tight) / columns;
  return list(
    name,
    { columns, gap: space.tight, empty: false },
    stack({ width, height, fill: color.plate, radius: radius.card }, [
      image("img_bg", { at: COVER }),
      design,
    ]),
  );
}

/** A mark's or a frame's shape in the neutral colours of the list. */
export function logoPart(layer: "fore" | "back", size: number): Children {
  const tints = [undefined, color.white, color.mutedOnNavy];
  const lock = { width: 36, height: 36, radius: 18, fill: color.gold, at: { top: 4, right: 4 } };
  return [
    stack(
      { name: "box_logo", width: size, height: size, at: { centerX: 0, centerY: 0 } },
      tints.map((tint, index) => image(`sp_${layer}${index + 1}`, { size, tint })),
    ),
    stack({ name: "box_lock", ...lock }, [glyph("lock", { size: 22, tint: color.head })]),
  ];
}

/** Sixteen swatches, under a switch between the primary and the secondary colour of `subject`. */
export function palette(subject: string, titleKey: string): Piece {
  const orders = ["change_team_logo_primary", "change_team_logo_secondary"];
  const tick = { width: 36, height: 36, radius: 18, fill: color.white };
  return column({ height: 252, gap: space.tight }, [
    row({}, [
      label(`lb_${subject}`, { key: titleKey, role: "heading" }),
      segments(`tab_${subject}_change`, orders, { width: 360, selectedIndex: 0 }),
    ]),
    list(
      `lst_${subject}`,
      { columns: 8, height: 160, empty: false },
      stack({ width: 80, height: 80 }, [
        image("img_basic", { skin: "ui/club/swatch.png", size: 68 }),
        stack({ name: "img_select", ...tick }, [glyph("check", { size: 24, tint: color.head })]),
        image("img_no", { skin: "ui/club/barred.png", size: 68, visible: false }),
      ]),
    ),
  ]);
}
