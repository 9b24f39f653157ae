/*
 * Builds the window for the look of the arena: a court preview over the full window width, two
 * tabs, their contents and a confirm button. The pattern list and the colour box lie in the same
 * area of one stack, so just one of them should be visible.
 */
import {
  actions,
  box,
  button,
  COVER,
  color,
  dialog,
  glyph,
  image,
  LARGE_WINDOW,
  label,
  largeWindow,
  list,
  radius,
  space,
  sprite,
  stack,
  tabBar,
} from "../../kit";
import { courtPreview } from "./parts/courtPreview";

const SWATCH = 80;
/**
 * Shared by patterns and swatches. A swatch overrides the border and the radius after the spread,
 * and half of 80 gives round ends of 40.
 */
const chosen = { borderColor: color.accent, borderWidth: 5, radius: radius.button, at: COVER };

const swatch = stack({ height: SWATCH }, [
  image("color", { skin: "ui/finance/swatch.png", size: 68 }),
  sprite("frame", { ...chosen, borderWidth: 3, radius: SWATCH / 2 }),
  image("select", { size: 36, fill: color.white, radius: 18 }, [
    glyph("check", { size: 24, tint: color.head }),
  ]),
]);

/**
 * Returns a heading and its list as a pair. The height of 2 * 80 = 160 holds two rows, so 16
 * colours at eight to a row.
 */
const colours = (n: number, key: string) => [
  label(`lb_color${n}`, { key, role: "heading", height: 56 }),
  list(`color_list${n}`, { columns: 8, height: 2 * SWATCH, empty: false }, swatch),
];

const PAGE = { left: space.margin, right: space.margin, top: space.gap, bottom: 0 };

export default dialog(
  largeWindow({ title: "title", titleKey: "Custom_arena_title" }, [
    courtPreview(LARGE_WINDOW.width),
    tabBar("tab_fun", ["Custom_arena_pattern", "Custom_arena_color"]),
    stack({ grow: 1 }, [
      list(
        "pattern_list",
        { columns: 3, gap: space.gap, empty: false, at: PAGE },
        stack({ height: 128 }, [
          image("pattern", { at: { left: 8, right: 8, top: 8, bottom: 8 } }),
          sprite("frame", chosen),
        ]),
      ),
      box("color_box", { at: PAGE }, [
        colours(1, "change_team_logo_primary"),
        colours(2, "change_team_logo_secondary"),
      ]),
    ]),
    actions([button("btn_ok", { width: 320 })]),
  ]),
);
