/*
 * Builds a message box from three named choices, of which only "btn_cancel" has the neutral look.
 */
import { choice, messageBox } from "./parts/messageBox";

export default messageBox([
  choice("btn_cancel", "neutral"),
  choice("third_btn", "primary"),
  choice("btn_ok", "primary"),
]);
