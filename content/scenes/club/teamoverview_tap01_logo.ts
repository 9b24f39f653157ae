/*
 * Sets a large club logo in the shared editor window, with tabs for its mark, frame and colour.
 */
import { clubLogo } from "../../kit";
import { editorWindow } from "./parts/editor";

export default editorWindow(
  {
    title: "change_team_logo_title",
    tabs: ["change_team_logo_mark", "change_team_logo_frame", "change_team_logo_color"],
    confirm: "change_team_logo_button",
  },
  [clubLogo("spr_logo", 288)],
);
