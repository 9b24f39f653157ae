/*
 * Puts a home palette and an away palette on one editor page, with a muted hint placed by fixed
 * offsets.
 */
import { label } from "../../kit";
import { editorPage, palette } from "./parts/editor";

export default editorPage([
  palette("home", "Custom_jersey_home_color"),
  palette("away", "Custom_jersey_away_color"),
  label("lb_home_hint", {
    key: "Custom_jersey_home_hint",
    tone: "muted",
    at: { left: 120, right: 24, top: 120 },
  }),
]);
