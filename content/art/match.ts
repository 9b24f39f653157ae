import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { circlePath, dot, faded, line, repeat, transformed, WHITE } from "./lib/shapes";

const SHARP = { density: 3 };
const SEAM = "#3B1A06";

const BALL = [
  dot(16, 16, 15, "#F58420"),
  faded(0.35, dot(12.5, 11.5, 8, "#FFC48A")),
  line("M1.5 16H30.5M16 1.5V30.5M6 5.5Q14 16 6 26.5M26 5.5Q18 16 26 26.5", 1.3, SEAM),
  line(circlePath(16, 16, 14.8), 1.8, SEAM),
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
