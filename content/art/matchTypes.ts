import { art, type Picture, picture } from "../define";
import { color, radius } from "../kit";

const PURPLE = "#8A55D6";
const TEAL = "#14968F";

/** A stretchable plate for a white title. */
function plate(fill: string, width: number, height: number): Picture {
  const corner = radius.badge;
  const body = `<rect width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;
  return picture(width, height, body, { sizeGrid: [corner, corner, corner, corner] });
}

const homePlate = (fill: string) => plate(fill, 200, 40);
const band = (fill: string) => plate(fill, 120, 36);

export default art({
  "ui/main/ditu_gametype_league.png": homePlate(color.accent),
  "ui/main/ditu_gametype_cup.png": homePlate(color.gain),
  "ui/main/ditu_gametype_playoff.png": homePlate(color.loss),
  "ui/main/ditu_gametype_nationcup.png": homePlate(TEAL),
  "ui/main/ditu_gametype_sc.png": homePlate(color.action),
  "ui/basic/bg_title_b.png": band(color.action),
  "ui/basic/bg_title_g.png": band(color.gain),
  "ui/basic/bg_title_r.png": band(color.loss),
  "ui/basic/bg_title_o.png": band(color.accent),
  "ui/basic/bg_title_p.png": band(PURPLE),
  "ui/basic/bg_title_y.png": band("#C98700"),
  "ui/basic/bg_title_t.png": band(TEAL),
});
