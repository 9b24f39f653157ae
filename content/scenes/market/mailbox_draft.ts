/*
 * Lays out the draft ranking: a line of column titles over a panel that has two row templates, a
 * tall one with a face and a low one without. Both templates use the names lb_name, lst_star and
 * lb_team for the same data, so a renamed label must change in both.
 */
import {
  avatar,
  column,
  dialog,
  helpButton,
  image,
  label,
  largeWindow,
  listPanel,
  listRow,
  stack,
  stars,
} from "../../kit";

/**
 * Shared by the title line and both templates, so that the rank column has the same width
 * throughout.
 */
const RANK = 72;
const FACE = 144;
const HEADING = { role: "small", tone: "muted" } as const;
/**
 * Spread into the column title and the low row alike, which keeps the club names right-aligned
 * under their title.
 */
const CLUB = { align: "right", width: 200, overflow: "hidden" } as const;

/**
 * The 144 high face fits into the 152 high row with 8 to spare. Here the rank is a picture, where
 * the low row has a number.
 */
const top = listRow({ height: 152, gap: 12 }, [
  image("img_rank", { size: RANK }),
  avatar("box_face", FACE, { self: "end" }),
  column({ gap: 6 }, [
    label("lb_name", { role: "title", overflow: "hidden" }),
    stars("lst_star", { size: 30 }),
    label("lb_team", { role: "strong", overflow: "hidden" }),
  ]),
]);

const other = listRow({ height: 80, gap: 12 }, [
  stack({ width: RANK }, [label("lb_rank", { role: "heading", tone: "muted", align: "center" })]),
  column({ gap: 2 }, [
    label("lb_name", { role: "strong", overflow: "hidden" }),
    stars("lst_star", { size: 22 }),
  ]),
  label("lb_team", CLUB),
]);

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "Draft_rank_page_title", tools: [helpButton()] }, [
    listRow({ height: 52, gap: 12 }, [
      label("lb_title_rank", { key: "Draft_rank_title", ...HEADING, align: "center", width: RANK }),
      label("lb_title_player", { key: "common_player_title", ...HEADING }),
      label("lb_title_team", { key: "common_player_team", ...HEADING, ...CLUB }),
    ]),
    listPanel("plst_player", { striped: true }, [top, other]),
  ]),
);
