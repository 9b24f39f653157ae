/*
 * Builds the row of one match in a schedule, and a legend for the colours of the match types. The
 * left of the row is in the flow, while the right end is a stack of alternatives placed by
 * coordinates: time, result, live mark and button all stand 24 from the edge. They cover each
 * other, so the code that fills the row has to choose what is visible.
 */
import {
  box,
  button,
  COVER,
  clubLogo,
  image,
  label,
  listRow,
  type Piece,
  redDot,
  richLabel,
  stack,
} from "../../../kit";
import { legend } from "./lists";
import { liveMark } from "./matchCell";

/**
 * Adds the vertical centring to a side anchor: { right: 24 } becomes { right: 24, centerY: 0 }.
 */
const centred = (anchor: { left: number } | { right: number }) => ({ ...anchor, centerY: 0 });

/**
 * The row that `CScheduleItemInitHelper` draws. Only the rows of the user's own club have a red
 * dot and a button.
 */
export function scheduleRow(isOwn: boolean): Piece {
  // The score covers 92 to 92 + 140 = 232 from the right, and "img_match" is 232 wide, so it spans
  // the whole right end. The button comes after it and lies on top. With `isOwn` false,
  // "btn_pre_set" isn't built at all, so code for such rows can't count on finding it.
  return listRow({ height: 88, padding: [0, 24, 0, 12], gap: 8 }, [
    box("img_team", { at: COVER }),
    image("img_type", { width: 16, height: 64 }),
    label("lb_vs", { role: "heading", fontSize: 26, tone: "muted", align: "center", width: 48 }),
    stack({ width: 56, height: 56 }, [
      clubLogo("spt_icon", 56),
      image("img_note", { size: 56 }),
      isOwn && redDot(),
    ]),
    label("lb_name", { role: "strong", width: 280, margin: [0, 0, 0, 4], overflow: "hidden" }),
    label("rlb_time", {
      fontSize: 22,
      tone: "muted",
      align: "right",
      width: 176,
      at: centred({ right: 24 }),
    }),
    richLabel("lb_score", {
      role: "title",
      fontSize: 34,
      align: "right",
      width: 140,
      at: centred({ right: 92 }),
    }),
    image("img_result", { skin: "ui/main/ditu_win.png", at: centred({ right: 24 }) }, [
      label("lb_result", { role: "heading", align: "center" }),
    ]),
    liveMark("btn_live", { at: centred({ right: 24 }) }),
    box("img_match", { width: 232, at: { right: 0, top: 0, bottom: 0 } }),
    isOwn && button("btn_pre_set", { size: "small", width: 92, at: centred({ right: 24 }) }),
  ]);
}

/** The widths are a compromise between the two languages, whose texts differ in length. */
export const scheduleLegend = legend(
  [
    ["ui/basic/bg_title_b.png", "schedule_mine_item_type_league", 72],
    ["ui/basic/bg_title_g.png", "schedule_mine_item_type_cup", 54],
    ["ui/basic/bg_title_r.png", "schedule_mine_item_type_playoff", 90],
    ["ui/basic/bg_title_o.png", "schedule_mine_item_type_scrimmage", 84],
    ["ui/basic/bg_title_t.png", "Schedule_Nationalcup_Button", 126],
  ],
  { gap: 20 },
);
