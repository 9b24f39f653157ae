import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { line, transformed } from "./lib/shapes";

export default art({
  // A ball that the window's head cuts off.
  "ui/basic/box_ball.png": picture(
    128,
    80,
    `<g opacity="0.3">${icon("basketball", { y: -8, size: 128, color: color.action })}</g>`,
  ),
  "ui/basic/box_sign.png": picture(44, 44, icon("info", { size: 44, color: color.gold })),
  "ui/basic/box_megaphone.png": picture(
    172,
    112,
    transformed("matrix(-1 0 0 1 116 0)", icon("megaphone", { size: 112, color: color.accent })) +
      line("M130 30L154 18M136 54H164M130 78L154 90", 7, color.action),
  ),
});
