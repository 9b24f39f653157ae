/*
 * Lays out the tab page with the training reports. The panel has four kinds of row: a header for a
 * training, a project, a player with attribute changes, and a player without them. A notice with a
 * button to the daily training stands in the middle of the page, outside the panel, which has no
 * empty text of its own.
 */
import {
  button,
  CENTER,
  caption,
  color,
  column,
  emptyPicture,
  image,
  label,
  listPanel,
  listRow,
  message,
  row,
  tabPage,
} from "../../kit";
import { attributeRows, face, keyAttribute, studyTime } from "./parts/pieces";

/**
 * The caption and lb_num stand side by side as a label and its number, and img_open closes the
 * row.
 */
const header = listRow(
  { name: "box_item", height: 80, fill: color.stripe, margin: [4, 0, 0, 0], gap: 12 },
  [
    image("img_type", { skin: "ui/basic/bg_title_b.png", width: 208, height: 44 }, [
      label("lb_type", { role: "small", bold: true, tone: "light", align: "center" }),
    ]),
    label("lb_time", { role: "small", tone: "muted" }),
    caption("training_report_players", { role: "small", tone: "muted", align: "right", width: 84 }),
    label("lb_num", { role: "heading", align: "right", width: 28 }),
    image("img_open", { size: 32 }),
  ],
);

const project = listRow({ height: 56, padding: [12, 24, 0, 24], gap: 12 }, [
  image("img_project", { size: 40 }),
  label("lb_project", { role: "heading", color: color.head }),
]);

/**
 * A function, because two kinds of row need this piece and each call builds a new one.
 */
const person = () =>
  row({ height: 64, gap: 8 }, [
    face(52),
    label("lb_player_name", { overflow: "hidden", role: "strong" }),
    studyTime(),
    keyAttribute(),
  ]);

/**
 * The left padding of 24 is that of the project row, so the faces start right under the project's
 * picture.
 */
const LINE = { padding: [4, 16, 8, 24] } as const;

export default tabPage({}, [
  listPanel("pan_report", { empty: false }, [
    header,
    project,
    column(LINE, [person(), attributeRows("lst_project", "lb_name")]),
    column(LINE, [person()]),
  ]),
  column({ width: 560, at: CENTER, items: "center", gap: 16 }, [
    emptyPicture("barbell", { name: "img_empty" }),
    message("lb_explain", { key: "training_report_null", tone: "muted", lines: 2, width: 560 }),
    button("btn_go", { key: "training_tab_dailytraining", width: 280 }),
  ]),
]);
