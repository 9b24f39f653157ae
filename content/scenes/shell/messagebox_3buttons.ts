import { choice, messageBox } from "./parts/messageBox";

export default messageBox([
  choice("btn_cancel", "neutral"),
  choice("third_btn", "cost"),
  choice("btn_ok", "primary"),
]);
