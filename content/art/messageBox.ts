import { art, icon, picture } from "../define";
import { color } from "../kit/theme";

export default art({
  // A ball that the window's head cuts off, so that a box without a title is not left bare.
  "ui/basic/box_ball.png": picture(
    128,
    80,
    `<g opacity="0.3">${icon("basketball", { y: -8, size: 128, color: color.action })}</g>`,
  ),
});
