import {
  avatar,
  box,
  color,
  column,
  dialog,
  facePlate,
  LARGE_WINDOW,
  label,
  largeWindow,
  listPanel,
  panel,
  row,
  scrolledWidth,
} from "../../kit";
import { LEADER_FILL, playerAndClub, rankNumber, sideHint } from "./parts/lists";
import { HEADING } from "./parts/standings";

const HEAD = 56;
const NAMES_WIDTH = 336;
/** The wide ones hold "made/attempted". */
const WIDTHS = [96, 82, 82, 82, 82, 82, 124, 124, 124, 88, 88];
const VALUES_WIDTH = scrolledWidth(WIDTHS, LARGE_WINDOW.width - NAMES_WIDTH);
const LEADER = { height: 112, fill: LEADER_FILL };
const OTHER = { height: 80 };
const ROWS = { striped: true, empty: false } as const;

const name = (look: typeof OTHER) =>
  row({ ...look, padding: [0, 4, 0, 8], gap: 6 }, [
    rankNumber(look === LEADER),
    facePlate(64, [avatar("box_head", 64)]),
    playerAndClub(),
  ]);

const values = (look: typeof OTHER) =>
  row(
    { ...look, gap: 0 },
    WIDTHS.map((width, index) => label(`lb_val${index + 1}`, { width, align: "center" })),
  );

export default dialog(
  largeWindow({ title: "lb_title" }, [
    row({ grow: 1, gap: 0, items: "stretch", margin: [0, 0, 16, 0] }, [
      column({ width: NAMES_WIDTH }, [
        label("lb_player", { ...HEADING, key: "common_player_title", height: HEAD }),
        listPanel("plst_name", ROWS, [name(LEADER), name(OTHER)]),
      ]),
      panel("pl_score", { scroll: "horizontal" }, [
        column({ width: VALUES_WIDTH }, [
          row(
            { name: "box_head", height: HEAD, gap: 0 },
            WIDTHS.map((width, index) => label(`lb_val${index + 1}`, { ...HEADING, width })),
          ),
          listPanel("plst_score", ROWS, [values(LEADER), values(OTHER)]),
          box("img_bg", { width: WIDTHS[1], fill: `${color.action}1C`, at: { top: 0, bottom: 0 } }),
        ]),
      ]),
      sideHint("img_l", "left", { left: NAMES_WIDTH - 24, top: 0 }),
      sideHint("img_r", "right", { right: 0, top: 0 }),
    ]),
  ]),
);
