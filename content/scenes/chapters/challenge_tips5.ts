/*
 * Shows a picture, a message and a progress bar while a challenge is under way. There is no button
 * and `close` is false, so the code that opens the dialog also has to close it.
 */
import { dialog, image, message, progressBar, section, smallWindow } from "../../kit";

export default dialog(
  smallWindow(
    { title: "lb_title", titleKey: "challenge_waiting_title", close: false, padding: 0, gap: 0 },
    [
      image(undefined, { skin: "ui/challenge/under_way.png" }),
      section({ padding: [24, 40, 40, 40] }, [
        message("lb_desc", { key: "challenge_waiting", lines: 2 }),
        progressBar("pgb_loading", { tone: "accent", height: 20 }),
      ]),
    ],
  ),
);
