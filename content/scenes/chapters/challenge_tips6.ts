/*
 * Shows the opponent's players as a table made of two lists side by side, names at the left and
 * values at the right. One player is spread over both lists, so they must be filled in the same
 * order and scrolled together. The shared row height and list options keep the two halves level.
 */
import {
  column,
  dialog,
  image,
  jersey,
  LARGE_WINDOW,
  label,
  list,
  listRow,
  positionTag,
  row,
  smallWindow,
  stack,
  stars,
  UNSHOWN,
} from "../../kit";

const LINE = 72;
const NAMES = 276;
/**
 * The widths go with `TITLES` by index, so "quality" gets 180. A new column needs an entry in both
 * arrays and a cell in `values`. With `NAMES`, the columns add up to 276 + 396 = 672.
 */
const WIDTHS = [56, 92, 180, 68];
const TITLES = ["age", "position", "quality", "game_shape"];
const HEADING = { role: "small", tone: "muted" } as const;
/**
 * Eight rows of 72 make 576 for both lists; a different height in one of them would break the
 * rows' alignment.
 */
const ROWS = { height: 8 * LINE, striped: true };

const names = listRow({ height: LINE, padding: [0, 0, 0, 12], gap: 4 }, [
  jersey(undefined, 64),
  label("lb_name", { role: "heading", fontSize: 26 }),
]);

/**
 * The fourth cell is a fixed dash without a name, under the heading for "game_shape".
 */
const values = row({ height: LINE, gap: 0 }, [
  label("lb_num1", { align: "center", width: WIDTHS[0] }),
  stack({ name: "img_pos", width: WIDTHS[1], height: LINE }, [positionTag("lb_pos")]),
  stars("lst_stars", { size: 16, margin: [0, 2] }),
  label(undefined, { text: "–", tone: "muted", align: "center", width: WIDTHS[3] }),
  image("img_status", UNSHOWN),
]);

export default dialog(
  smallWindow(
    { titleKey: "pve_enemy", width: LARGE_WINDOW.width, padding: [0, 0, 16, 0], gap: 0 },
    [
      row({ gap: 0 }, [
        column({ width: NAMES }, [
          label("lb_team_name", {
            key: "common_player_title",
            ...HEADING,
            height: 56,
            margin: [0, 24],
          }),
          list("lst_name", ROWS, names),
        ]),
        column({}, [
          row(
            { name: "box_head", height: 56, gap: 0 },
            TITLES.map((title, index) =>
              label(`lb_val${index + 1}`, {
                key: `common_player_${title}`,
                ...HEADING,
                align: "center",
                width: WIDTHS[index],
              }),
            ),
          ),
          list("lst_val", { ...ROWS, empty: false }, values),
        ]),
      ]),
      label("lb_title", UNSHOWN),
      image("img_l", UNSHOWN),
      image("img_r", UNSHOWN),
    ],
  ),
);
