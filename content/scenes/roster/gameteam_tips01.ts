/*
 * Lays out the window for choosing players from a table with name, positions and values. The value
 * columns have two forms in the same place: one wide column, or two narrow ones with heads for
 * sorting. Head and lines must show the same form, "box_head1" with the single "lb_val1" and
 * "box_head2" with "box_val2".
 */
import {
  chosenRow,
  dialog,
  FACE_PLATE,
  image,
  label,
  largeWindow,
  list,
  listRow,
  positionPlate,
  row,
  sortHead,
  space,
  stack,
  underSortHead,
} from "../../kit";
import { chooserActions, scheduleButton } from "./parts/chooserActions";
import { face } from "./parts/playerCard";

const FACE = 64;
const NAME = 176;
/**
 * Fits the two position plates of a line: 2 * 48 and a gap of 4.
 */
const POSITIONS = 100;
const VALUE = 116;
const LINE = { padding: [0, 0, 0, space.tight], gap: space.tight } as const;
const heading = { role: "small", tone: "muted" } as const;
const value = { role: "heading", align: "center" } as const;
/**
 * 2 * 116 = 232 wide and anchored to the right. The head and the lines both use it, so the values
 * stand under their titles whatever the width of the name.
 */
const values = { width: 2 * VALUE, height: 64, gap: 0, at: { right: 66, centerY: 0 } };

/**
 * The left padding of 64 + 16 = 80 skips the face, which has no title. The name's title is 176 +
 * 24 = 200 wide, the same as the name and its right margin in a line.
 */
const head = listRow({ ...LINE, height: 72, padding: [0, 0, 0, FACE + 16] }, [
  label("lb_name", { ...heading, key: "common_player_title", width: NAME + 24 }),
  label("lb_pos", { ...heading, key: "common_player_position", width: POSITIONS }),
  row({ name: "box_head1", ...values }, [label("lb_head1_title", { ...heading, align: "center" })]),
  row(
    { name: "box_head2", ...values },
    [1, 2].map((n) => sortHead(`box_sort_head${n}`, { height: 64, lines: 2 })),
  ),
]);

/**
 * The name "lb_val1" occurs twice in a line, once as the wide label and once inside "box_val2", so
 * it matters from which parent it is looked up. The mark and the number both start at 64 + 176 +
 * 14 = 254, one above the other beside the name.
 */
const candidate = listRow({ ...LINE, height: 80 }, [
  chosenRow("spt_chosen"),
  face(FACE, FACE_PLATE, [
    image("img_faceless", { skin: "ui/teammanager/faceless.png", size: FACE }),
  ]),
  label("lb_name", {
    role: "heading",
    overflow: "hidden",
    fontSize: 26,
    width: NAME,
    margin: [0, 24, 0, 0],
  }),
  row(
    { width: POSITIONS, gap: 4 },
    [1, 2].map((n) => positionPlate(`img_pos${n}`, { width: 48 })),
  ),
  label("lb_val1", { ...value, width: values.width, at: values.at }),
  row(
    { name: "box_val2", ...values },
    [1, 2].map((n) => label(`lb_val${n}`, { ...value, ...underSortHead(VALUE) })),
  ),
  image("spt_pos", { size: 32, at: { left: FACE + NAME + 14, top: 12 } }),
  stack({ width: 32, height: 28, at: { left: FACE + NAME + 14, top: 42 } }, [
    label("lb_num", { ...value, fontSize: 24, tone: "accent" }),
  ]),
]);

export default dialog(
  largeWindow(
    {
      title: "lb_title",
      titleKey: "training_cycle_selectplayer",
      close: false,
      tools: [scheduleButton()],
    },
    [head, list("lst_player", { striped: true }, candidate), chooserActions()],
  ),
);
