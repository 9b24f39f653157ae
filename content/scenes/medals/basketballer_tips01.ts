/*
 * Builds a dialog with the details of one medal: picture and texts on top, a list of its levels in
 * the middle and a strip of actions at the bottom. The strip stacks three alternatives in one
 * place, of which only "box_lock" is visible at first. The names "lb_level" and "rlb_desc" need
 * care, since the list's cells use the second one again after the head does, so look them up
 * within their own box.
 */
import {
  box,
  button,
  color,
  currencyIcon,
  dialog,
  glyph,
  hero,
  label,
  list,
  listRow,
  row,
  smallWindow,
  space,
  stack,
} from "../../kit";
import { medal } from "./parts/medal";

const STAGES = 6;
/**
 * The list is 6 * 88 = 528 high, so all six stages fit without scrolling. A taller row makes the
 * whole window taller.
 */
const STAGE_HEIGHT = 88;
/**
 * Shared by the locked and unlocked strips, so that their contents keep the same margins when one
 * takes the other's place.
 */
const STRIP = {
  direction: "row",
  items: "center",
  gap: space.tight,
  padding: [0, space.margin],
} as const;

export default dialog(
  smallWindow({ titleKey: "medal_details_title", width: 656, padding: 0, gap: 0 }, [
    hero({ padding: space.margin, gap: space.tight }, [
      row({ gap: space.margin }, [
        box("box_medal", { width: 176 }, [medal(176)]),
        box("box_texts", { grow: 1 }, [
          label("lb_name", { role: "title" }),
          label("rlb_desc", { fontSize: 22, tone: "muted", lines: 3 }),
          label("rlb_level", { fontSize: 22, tone: "action", lines: 2 }),
        ]),
      ]),
    ]),
    list(
      "list_lv_desc",
      { height: STAGES * STAGE_HEIGHT, striped: true, empty: false },
      listRow({ height: STAGE_HEIGHT }, [
        medal(80),
        label("lb_level", { role: "strong", width: 104 }),
        label("rlb_desc", { lines: 2, valign: "middle" }),
      ]),
    ),
    stack({ height: 128 }, [
      box("box_lock", STRIP, [
        label("rlb_val", { role: "strong", fontSize: 28 }),
        button("btn_confirm", { kind: "cost", key: "Honorskill_Illustration_Details_Button1" }),
      ]),
      box("box_unlock", { ...STRIP, visible: false }, [
        glyph("check", { tint: color.gain }),
        label("lb_unlock", {
          key: "Honorskill_Illustration_Details_Button2",
          role: "strong",
          tone: "gain",
        }),
        button("btn_forget", { kind: "danger", width: 256 }, [
          row({ padding: [0, space.margin], gap: space.tight }, [
            label("lb_forget", {
              key: "Honorskill_Illustration_Details_Button3",
              role: "strong",
              fontSize: 28,
              tone: "light",
            }),
            currencyIcon("diamond"),
            label("lb_forget_price", { role: "strong", fontSize: 28, tone: "light", width: 56 }),
          ]),
        ]),
      ]),
      button("btn_back", { kind: "neutral", key: "common_back", width: 256, visible: false }),
    ]),
  ]),
  { kind: "Scene" },
);
