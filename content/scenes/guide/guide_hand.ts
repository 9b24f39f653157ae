/*
 * Shows a pointing hand that takes no taps itself, starting in the top left corner.
 */
import { image, overlay } from "../../kit";

export default overlay(
  image("img_hand", { skin: "ui/guidance/hand.png", at: { left: 0, top: 0 } }),
  { mouseEnabled: false },
);
