/*
 * Lays out the window of past transfers: a banner above one list with three row templates, for a
 * season, a direction and a single transfer. The rows lie in one flat list, so the grouping
 * depends on the order in which the data puts them. An empty list shows its own text.
 */
import {
  badge,
  COVER,
  color,
  column,
  currencyIcon,
  dialog,
  image,
  label,
  largeWindow,
  listPanel,
  listRow,
  radius,
  row,
  tapArea,
} from "../../kit";
import { showcase } from "../club/parts/showcase";

/**
 * The padding of 12 on top is outside the coloured bar and sets the season off from the transfers
 * before it.
 */
const season = column({ padding: [12, 16, 0, 16] }, [
  listRow({ height: 72, fill: color.idleTab, radius: radius.button }, [
    label("rlb_season", { role: "heading", color: color.head }),
    image("image", { size: 32 }),
  ]),
]);

const direction = listRow({ height: 52, padding: [12, 40, 0, 40] }, [
  label("lb_direction", { role: "heading", tone: "muted", caps: true }),
]);

/**
 * The pivot is half the size on both axes, so the arrow can be turned to show the direction
 * without leaving its place.
 */
const turning = { size: 24, pivotX: 12, pivotY: 12 };

/**
 * The side padding of 40 equals that of the direction row, so names line up under their heading.
 * The tap area is the last child and covers the row, which makes the whole row one target.
 */
const transfer = listRow({ height: 84, padding: [0, 40], gap: 8 }, [
  column({ grow: 1 }, [
    label("lb_name", { overflow: "hidden", role: "strong" }),
    row({ gap: 8 }, [
      image("from_to", { skin: "ui/history/arrow.png", tint: color.muted, ...turning }),
      label("team_name", { overflow: "hidden", role: "small", tone: "muted" }),
    ]),
  ]),
  // Dark, so that the pale green of a sale can be read.
  badge("number", { role: "heading", width: 120, height: 44, fill: color.head }),
  currencyIcon("gold"),
  tapArea("btn_player", { at: COVER }),
]);

export default dialog(
  largeWindow({ title: "title", titleKey: "Team_history_team_transfer", padding: [0, 0, 16, 0] }, [
    showcase({ height: 152 }, [image(undefined, { skin: "ui/history/transfers.png" })]),
    listPanel(
      "list",
      { empty: "Team_history_no_transfer", emptySubject: "gavel", halfCourt: true },
      [season, direction, transfer],
    ),
  ]),
);
