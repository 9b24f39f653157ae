/*
 * Builds a small message window for lacking resources, with the three shared resource tiles, a
 * hint and one button. The tiles' pictures are named "img_icon" here.
 */
import { button, caption, dialog, smallWindow } from "../../kit";
import { costItems } from "./parts/costItems";

export default dialog(
  smallWindow(
    { title: "lb_title", titleKey: "common_insufficient_resource", close: false, gap: 24 },
    [
      costItems("img_icon"),
      caption("medal_lack_hint", { tone: "muted", align: "center" }),
      button("btn_ok", { key: "Button_confirm", width: 288, self: "center" }),
    ],
  ),
);
