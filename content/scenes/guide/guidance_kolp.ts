/*
 * Builds a small guide window with a picture, two numbered explanations and a closing tip; apart
 * from the picture, its texts have no keys here and are set by name.
 */
import { dialog, image, message, richLabel, smallWindow, well } from "../../kit";

const explanation = (number: 1 | 2) =>
  well({}, [
    richLabel(`rlb_heading${number}`, { role: "heading" }),
    richLabel(`rlb_text${number}`, { lines: 2 }),
  ]);

export default dialog(
  smallWindow({ title: "rlb_title" }, [
    image(undefined, { skin: "ui/guidance/GuidePhoto3.png", self: "center" }),
    explanation(1),
    explanation(2),
    message("rlb_tip", { lines: 1, tone: "muted" }),
  ]),
);
