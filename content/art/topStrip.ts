/*
 * Draws a 16-pixel square filled with one theme colour.
 */
import { art, picture } from "../define";
import { color } from "../kit";

export default art({
  "ui/main/ditu_top3.png": picture(16, 16, `<path d="M0 0h16v16H0z" fill="${color.bar}"/>`),
});
