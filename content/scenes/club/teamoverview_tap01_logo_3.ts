/*
 * Puts two palettes on one editor page, for the logo's mark and for its frame.
 */
import { editorPage, palette } from "./parts/editor";

export default editorPage([
  palette("head", "change_team_logo_mark_color"),
  palette("frame", "change_team_logo_frame_color"),
]);
