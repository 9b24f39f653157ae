import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { circlePath, dot, faded, line, repeat, transformed, WHITE } from "./lib/shapes";

const SHARP = { density: 3 };
const SEAM = "#3B1A06";

// Ball and markers have a dark edge inside a white one: one of the two shows on any paint.

const BALL = [
  dot(16, 16, 16, WHITE),
  dot(16, 16, 13.8, SEAM),
  dot(16, 16, 11.8, "#FF9A2E"),
  faded(0.35, dot(13, 12.5, 6.5, "#FFE0B8")),
  line("M4 16H28M16 4V28M8 7.5Q14 16 8 24.5M24 7.5Q18 16 24 24.5", 1.2, SEAM),
].join("");

/** Around the stamina ring, and between it and the jersey. */
const MARKER_EDGE = [
  line(circlePath(33, 33, 31.6), 2.4, WHITE),
  line(circlePath(33, 33, 29.6), 2, color.bar),
  line(circlePath(33, 33, 24.4), 1.4, color.bar),
].join("");

/** The cords as they close over a ball that has gone in. */
const NET =
  repeat(8, (cord) => transformed(`rotate(${45 * cord} 16 16)`, line("M16 1.5L26.3 26.3", 1.1))) +
  line(circlePath(16, 16, 14.6), 2.4, WHITE);

function share(fill: string) {
  const bar = `<rect width="24" height="12" rx="6" fill="${fill}"/>`;
  return picture(24, 12, bar, { sizeGrid: [5, 6, 5, 6] });
}

const symbol = (name: string) => picture(32, 32, icon(name, { size: 32 }), SHARP);

export default art({
  "ui/live/ball.png": picture(32, 32, BALL, SHARP),
  "ui/live/ball_net.png": picture(32, 32, NET, SHARP),
  "ui/live/stamina_ring.png": picture(58, 58, line(circlePath(29, 29, 26.5), 4.6), SHARP),
  "ui/live/marker_edge.png": picture(66, 66, MARKER_EDGE, SHARP),
  "ui/live/comments_on.png": symbol("chat-dots"),
  "ui/live/comments_off.png": symbol("chat-slash"),
  "ui/live/to_latest.png": symbol("caret-circle-double-down"),
  "ui/live/tab_on.png": picture(
    16,
    24,
    `<rect width="16" height="24" fill="${color.plate}"/><rect y="18" width="16" height="6" fill="${color.accent}"/>`,
    { sizeGrid: [4, 4, 10, 4] },
  ),
  "ui/basic/jindutiao_4progress.png": share(color.accent),
  "ui/basic/jindutiao_6progress.png": share(color.mutedOnNavy),
});
