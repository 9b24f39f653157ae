/*
 * Builds the dialog that confirms a medal upgrade: the current and next level side by side, then
 * the cost and two buttons. Both levels come from one helper and share their inner names, so reach
 * a label through "box_cur_lv" or "box_next_lv".
 */
import {
  actions,
  box,
  button,
  color,
  dialog,
  glyph,
  hero,
  label,
  message,
  row,
  section,
  smallWindow,
} from "../../kit";
import { costItems } from "./parts/costItems";
import { medal } from "./parts/medal";

function level(name: string, tone: "muted" | "gain") {
  return box(name, { grow: 1, gap: 4 }, [
    row({ justify: "center" }, [medal(160)]),
    label("lb_name", { role: "heading", align: "center" }),
    label("lb_lv", { role: "strong", tone, align: "center" }),
    label("rlb_desc", { fontSize: 22, tone, align: "center", lines: 2 }),
  ]);
}

/**
 * The arrow's top margin of 52 centres it on the medals, not on the whole column: (160 - 56) / 2 =
 * 52. Change it along with either size.
 */
export default dialog(
  smallWindow({ titleKey: "medal_upgrade_title", close: false, padding: 0, gap: 0 }, [
    hero({ direction: "row", padding: [24, 16, 8, 16], items: "start" }, [
      level("box_cur_lv", "muted"),
      glyph("caret-right", { size: 56, tint: color.accent, margin: [52, 0, 0, 0] }),
      level("box_next_lv", "gain"),
    ]),
    section({ padding: [16, 24, 24, 24] }, [
      message("rlb_cost", { lines: 3, fontSize: 22 }),
      costItems("spt_item"),
      actions(
        [
          button("btn_close", { kind: "neutral", key: "Button_cancel", width: 240 }),
          button("btn_confirm", { kind: "cost", key: "Button_confirm", width: 240 }),
        ],
        { padding: [8, 0, 0, 0] },
      ),
    ]),
  ]),
);
