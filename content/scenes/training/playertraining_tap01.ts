/*
 * Lays out the tab page that lists players with their daily training. One array of columns
 * describes both the headings and the cells, and the table builds its head and its rows from it. A
 * cell shows a value, a progress bar or a picture, and the project cell also has a button to add
 * one.
 */
import {
  COVER,
  type Column,
  color,
  column,
  iconButton,
  image,
  label,
  row,
  sprite,
  stack,
  table,
  tabPage,
} from "../../kit";
import { face, pictureBar } from "./parts/pieces";
import { heading, positions } from "./parts/squadColumns";

/**
 * Only the first column has no width. The others take 44 + 68 + 116 + 76 + 60 = 364 before gaps,
 * so a wider column leaves less room for the name. A heading often has the same name as a label in
 * its cell, such as lb_age, so the two differ only by where they stand. In the project column
 * btn_add and img_icon fill the same square of 64, one over the other.
 */
const COLUMNS: Column[] = [
  {
    head: row({ grow: 1, gap: 8 }, [
      heading("lb_name", "common_player_title", 68),
      heading("lb_pos", "common_player_position", 88),
    ]),
    cell: [
      stack({ width: 68, height: 68 }, [
        face(68),
        image("img_plus", {
          skin: "ui/basic/icon_injury1.png",
          size: 30,
          at: { left: -6, top: -6 },
        }),
      ]),
      column({}, [
        label("lb_name", { overflow: "hidden", role: "heading", fontSize: 26 }),
        positions(),
      ]),
    ],
  },
  {
    head: heading("lb_age", "common_player_age"),
    cell: "lb_age",
    width: 44,
    align: "center",
  },
  {
    head: heading("lb_ovr", "common_player_overall"),
    cell: "lb_ovr",
    role: "heading",
    width: 68,
    align: "center",
  },
  {
    head: heading("lb_time", "train_progress"),
    cell: column({}, [
      row({ gap: 0 }, [
        label("lb_progress", { role: "small", bold: true }),
        label("lb_plus_val", { role: "strong", tone: "gain", align: "right", width: 48 }),
      ]),
      pictureBar("pgb_time", "ui/basic/jindutiao_1progress.png"),
      label("lb_time", { role: "small", tone: "muted" }),
    ]),
    width: 116,
  },
  {
    head: heading("lb_icon", "player_training_UsuallyProject"),
    cell: stack({ width: 64, height: 64 }, [
      iconButton("btn_add", "plus", {
        size: 64,
        radius: 18,
        fill: color.highlight,
        color: color.action,
      }),
      image("img_icon", { size: 64 }),
    ]),
    width: 76,
    align: "center",
  },
  {
    head: heading("lb_eff", "player_training_UsuallyEff"),
    cell: image("img_eff", { width: 56, height: 32 }),
    width: 60,
    align: "center",
  },
];

/**
 * The head and the rows share this padding and gap. If only one of them changed, the headings
 * would no longer stand over their cells.
 */
const LINE = { padding: [0, 16], gap: 8 } as const;

export default tabPage({}, [
  table("lst_player", COLUMNS, {
    head: LINE,
    row: { ...LINE, height: 96 },
    extras: [sprite("img_bg", { at: COVER })],
  }),
]);
