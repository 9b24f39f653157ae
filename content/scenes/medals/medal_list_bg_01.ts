/*
 * Builds the page for a medal list as one striped list with a medal, three texts and a button in
 * each row. Its height is the player window's less head and tab bar, so it fills what they leave.
 */
import { box, button, HEAD_HEIGHT, label, list, listRow, TAB_HEIGHT, tabPage } from "../../kit";
import { PLAYER_WINDOW } from "../players/parts/playerWindow";
import { medal } from "./parts/medal";

export default tabPage({ height: PLAYER_WINDOW.height - HEAD_HEIGHT - TAB_HEIGHT }, [
  list(
    "list_medal",
    { striped: true },
    listRow({ height: 176, padding: [0, 20, 0, 12], gap: 12 }, [
      medal(128),
      box("box_texts", { grow: 1, self: "stretch" }, [
        label("lb_name", { role: "heading" }),
        label("rlb_effect", { fontSize: 22, tone: "action" }),
        label("rlb_desc", { fontSize: 22, tone: "muted", lines: 3 }),
      ]),
      button("img_btn", { size: "medium", width: 124, caption: "lb_details" }),
    ]),
  ),
]);
