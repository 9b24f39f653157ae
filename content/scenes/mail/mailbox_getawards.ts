/*
 * Lays out the award window as a column on a stage picture: cup, club logo, name and two
 * descriptions follow one another, while the title, the plates on the cup and the close button
 * have fixed places. Names are what ties the pieces to the running code, so even the hidden ones
 * keep theirs.
 */
import {
  badge,
  button,
  CENTER,
  closeButton,
  clubLogo,
  column,
  dialog,
  flag,
  image,
  label,
  message,
  space,
  stack,
} from "../../kit";

/**
 * These numbers become the names btn_fun0 to btn_fun4.
 */
const SHARE_BUTTONS = [0, 1, 2, 3, 4];

/**
 * box_cup and nation share one spot on the cup: 396 + 44 / 2 and 394 + 48 / 2 both give 418. If
 * one is moved, the other has to follow. The title stops 96 before the right edge to leave room
 * for the close button.
 */
export default dialog(
  column(
    {
      skin: "ui/mail/award_stage.png",
      width: 624,
      height: 880,
      padding: [72, 40, 0, 40],
      gap: space.tight,
      mouseEnabled: true,
      at: CENTER,
    },
    [
      label("rlb_title", { role: "title", tone: "light", at: { left: 40, right: 96, top: 20 } }),
      image("img_cup", { size: 400, self: "center" }),
      stack({ name: "box_cup", width: 120, height: 44, at: { centerX: 0, top: 396 } }, [
        badge("lb_cup", { role: "heading", width: 120, height: 44 }),
      ]),
      stack({ name: "nation", width: 64, height: 48, at: { centerX: 0, top: 394 } }, [
        flag("nationSpr", 64),
      ]),
      clubLogo("spt_logo", 128, { self: "center", margin: [space.margin, 0, 0, 0] }),
      label("rlb_name", { role: "title", tone: "gold", align: "center", overflow: "hidden" }),
      message("rlb_desc1", { tone: "light", fontSize: 28, lines: 3 }),
      label("rlb_desc2", { tone: "mutedLight", align: "center" }),
      closeButton("btn_close", { at: { right: space.margin, top: space.margin } }),
      // Kept out of sight: the caption fits only a champion, and no host can share a picture.
      label("lb_champion", {
        text: "总决赛冠军",
        visible: false,
        at: { left: 0, right: 0, top: 0 },
      }),
      SHARE_BUTTONS.map((index) =>
        button(`btn_fun${index}`, { size: "small", visible: false, at: { left: 0, bottom: 0 } }),
      ),
    ],
  ),
);
