/*
 * Puts the shared lineup page under a row of its own, with a button for looking at the match. That
 * row is as high as the notice of the larger roster window, and only the tab bar is counted as
 * lying above.
 */
import { button, color, image, label, row, space, TAB_HEIGHT } from "../../kit";
import { lineupPage } from "./parts/lineupPage";
import { NOTICE_HEIGHT, rosterTab } from "./parts/rosterWindow";

export default rosterTab({ above: TAB_HEIGHT }, [
  row({ height: NOTICE_HEIGHT, padding: [0, space.gap], skin: "ui/kit/hero.png" }, [
    image(undefined, { skin: "ui/teammanager/opponent.png" }),
    label("rlb_match", { key: "roster_arrange_opponent", role: "heading", color: color.head }),
    button("btn_check_match", { size: "medium", key: "Lineup_button" }),
  ]),
  lineupPage(),
]);
