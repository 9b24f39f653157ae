/*
 * Lays out a small window over a dimmed screen, listing matches whose roster can be used again. A
 * line shows the opponent's logo and name, the time and the type of match, and its arrow hints
 * that the line can be tapped.
 */
import {
  COVER,
  clubLogo,
  color,
  column,
  glyph,
  image,
  label,
  list,
  listRow,
  message,
  overlay,
  smallWindow,
  sprite,
} from "../../kit";

const ROW = 104;

const match = listRow({ height: ROW, gap: 12 }, [
  label("lb_vs", { role: "heading", fontSize: 26, tone: "muted", align: "center", width: 56 }),
  clubLogo("spt_logo", 64),
  column({}, [
    label("rlb_name", { role: "heading", overflow: "hidden" }),
    label("rlb_time", { role: "small", tone: "muted" }),
  ]),
  image("img_type", { width: 112, height: 36 }, [
    label("lb_type", {
      margin: [0, 8],
      role: "heading",
      fontSize: 22,
      tone: "light",
      align: "center",
    }),
  ]),
  glyph("caret-right", { size: 24, tint: color.muted }),
]);

/**
 * The mask comes first so that it lies under the window. The list is 4 * 104 = 416 high, room for
 * four matches.
 */
export default overlay([
  sprite("spt_mask", { fill: color.dim, at: COVER }),
  smallWindow({ titleKey: "roster_quick_set_title", padding: [0, 0, 16, 0], gap: 0 }, [
    message(undefined, { key: "roster_quick_set_hint", tone: "muted", lines: 2 }),
    list("lst_old_roster", { height: 4 * ROW, striped: true }, match),
  ]),
]);
