/*
 * Lays out the scouting report on one draft prospect, with the button that locks him in at the
 * foot. The portrait's head, the base line and the main lines come from the parts of the player
 * windows, so a change there shows here as well. What is not yet known, his team and salary, is
 * written as a question mark. The tip about age is a hidden card beside the window, not inside it.
 */
import {
  actions,
  avatar,
  box,
  button,
  CENTER,
  caption,
  color,
  column,
  dialog,
  flag,
  iconButton,
  inner,
  LARGE_WINDOW,
  label,
  message,
  row,
  smallWindow,
  sprite,
  stars,
  tipCard,
  UNSHOWN,
} from "../../kit";
import { baseLine, mainLine } from "../players/parts/attributes";
import { FACTS_HEIGHT, portraitHead } from "../players/parts/playerWindow";

/**
 * `as const` keeps the role and tone as literal types, which lets the object be spread into a
 * label or passed whole to a caption.
 */
const CAPTION = { role: "small", tone: "muted" } as const;

/**
 * Every fact has the same inner names, "lb_desc" and "lb_num", so only the name of the box tells
 * age from height.
 */
function fact(name: string, key: string) {
  return box(name, {}, [
    inner(label("lb_desc", { key, ...CAPTION })),
    inner(label("lb_num", { role: "heading" })),
  ]);
}

/** A fact that stays unknown until he has signed. */
function unknown(name: string, title: string, key: string) {
  // `title` names the caption and `name` the value, so "rlb_team" is the label that holds the
  // question mark.
  return row({ gap: 8 }, [
    label(title, { key, tone: "muted", width: 72 }),
    label(name, { role: "strong", text: "?" }),
  ]);
}

/**
 * The last list is handed over apart from the column, so the magnifying glass takes no room in the
 * lines of text.
 */
const portrait = portraitHead(
  avatar("box_head", 200),
  column({ gap: 4 }, [
    row({ gap: 12 }, [flag("spt_nation"), label("lb_name", { role: "title" })]),
    stars("lst_star", { size: 30 }),
    row({}, [
      column({ gap: 4 }, [
        unknown("rlb_team", "lb_team_desc", "common_player_team"),
        unknown("lb_pay", "lb_pay_desc", "common_player_salary"),
      ]),
      caption("common_overall", { tone: "muted", align: "right", width: 96 }),
      label("lb_pow", { role: "score", tone: "action", align: "right", width: 76, height: 76 }),
    ]),
  ]),
  [
    iconButton("box_state", "magnifying-glass", { fill: color.white, at: { left: 12, top: 12 } }),
    sprite("btn_age_explain", UNSHOWN),
  ],
);

/**
 * With no padding or gap in the window, the portrait and the striped facts can run to its edges,
 * and the facts bring their own 24 at the sides. Three main lines, numbered 2 to 4, share a height
 * of 300.
 */
export default dialog([
  smallWindow({ titleKey: "Draft_report_title", width: LARGE_WINDOW.width, padding: 0, gap: 0 }, [
    box("box_report", {}, [
      portrait,
      row({ height: FACTS_HEIGHT, padding: [0, 24], fill: color.stripe }, [
        column({}, [
          caption("player_details_position", CAPTION),
          label("lb_pos", { role: "heading" }),
        ]),
        fact("box_age", "common_player_age"),
        fact("box_height", "common_player_height"),
        fact("box_BMI", "common_player_BMI"),
      ]),
      baseLine(),
      column(
        { height: 300 },
        [2, 3, 4].map((line) => mainLine(line, [])),
      ),
    ]),
    actions([button("btn_confirm", { key: "Draft_lock", width: 280 })]),
  ]),
  tipCard({ name: "box_age_tip", at: CENTER, visible: false }, [
    message(undefined, { key: "Game_Shape_scouted", tone: "light", lines: 3 }),
  ]),
]);
