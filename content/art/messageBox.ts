import { art, icon, picture } from "../define";
import { color, radius } from "../kit/theme";
import { line } from "./lib/shapes";

export default art({
  // A ball that the window's head cuts off, so that a box without a title is not left bare.
  "ui/basic/box_ball.png": picture(
    128,
    80,
    `<g opacity="0.3">${icon("basketball", { y: -8, size: 128, color: color.action })}</g>`,
  ),
  "ui/bulletin/banner.png": picture(
    576,
    144,
    `<rect width="576" height="144" rx="${radius.card}" fill="${color.highlight}"/>
     ${icon("megaphone", { x: 216, y: 16, size: 112, color: color.accent })}
     ${line("M346 46L370 34M352 70H380M346 94L370 106", 7, color.action)}`,
  ),
});
