/*
 * Makes plain coloured plates in two sizes, one for game types and one for title bands. Both sets
 * draw on the same few colours, so a change to a shared constant shows in both.
 */
import { art } from "../define";
import { color, radius } from "../kit";
import { plate } from "./lib/plates";

// These also differ in brightness, for users who can't tell red from green.
const GREEN = "#25965F";
/**
 * Used for the playoff plate and for the red title band.
 */
const RED = "#B8222C";
/**
 * Used for the nation cup plate and for one title band.
 */
const TEAL = "#0B6670";
/**
 * Only a title band has this colour.
 */
const PURPLE = "#8A55D6";

/**
 * Both helpers fix size and corner radius, so callers choose nothing but the fill.
 */
const homePlate = (fill: string) => plate(fill, 200, 40, radius.badge);
const band = (fill: string) => plate(fill, 32, 36, radius.badge);

export default art({
  "ui/main/ditu_gametype_league.png": homePlate(color.action),
  "ui/main/ditu_gametype_cup.png": homePlate(GREEN),
  "ui/main/ditu_gametype_playoff.png": homePlate(RED),
  "ui/main/ditu_gametype_nationcup.png": homePlate(TEAL),
  "ui/main/ditu_gametype_sc.png": homePlate(color.accent),
  "ui/basic/bg_title_b.png": band(color.action),
  "ui/basic/bg_title_g.png": band(GREEN),
  "ui/basic/bg_title_r.png": band(RED),
  "ui/basic/bg_title_o.png": band(color.accent),
  "ui/basic/bg_title_p.png": band(PURPLE),
  "ui/basic/bg_title_y.png": band("#C98700"),
  "ui/basic/bg_title_t.png": band(TEAL),
});
