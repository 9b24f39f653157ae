import {
  type BoxOptions,
  box,
  type Children,
  COVER,
  label,
  node,
  type Piece,
  row,
  type TextOptions,
} from "../../../kit";

const MARGIN = 12;
const TITLE_WIDTH = 120;
/** From "lb_1" on. The wider ones hold "made/attempted" in the shooting view. */
const WIDTHS = [76, 52, 88, 56, 80, 56, 80, 56];
const SHADE = "#2283DD14";

const startOf = (column: number) =>
  WIDTHS.slice(0, column).reduce((sum, width) => sum + width, MARGIN + TITLE_WIDTH);

/** Sets the field goals and the free throws, each with its percentage, off from the threes. */
function shading(): Piece {
  const band = (column: number) =>
    node("Box", {
      fill: SHADE,
      width: WIDTHS[column] + WIDTHS[column + 1],
      at: { left: startOf(column), top: 0, bottom: 0 },
    });
  return box("box_shadow", { at: COVER, visible: false }, [band(2), band(6)]);
}

/** `title` holds "lb_0"; the eight figures follow it. */
export function statisticsRow(options: BoxOptions, title: Children, text: TextOptions = {}): Piece {
  return row({ height: 60, padding: [0, MARGIN], gap: 0, ...options }, [
    shading(),
    row({ width: TITLE_WIDTH, gap: 8 }, title),
    WIDTHS.map((width, index) =>
      label(`lb_${index + 1}`, { width, role: "small", align: "center", ...text }),
    ),
  ]);
}

export function statisticsHead(): Piece {
  const text = { role: "small", tone: "muted" } as const;
  const title = label("lb_0", { ...text, margin: [0, 0, 0, MARGIN] });
  return statisticsRow({ name: "box_title", height: 48 }, [title], text);
}
