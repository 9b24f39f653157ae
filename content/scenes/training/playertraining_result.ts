/*
 * Shows the results of a training in a window that is 1100 high. The panel has one kind of row,
 * which joins a player's face, name and overall value with the training's type, project and time.
 * A list of changed attributes follows below. The window has no close button, so btn_ok is the way
 * out that it offers.
 */
import {
  actions,
  button,
  column,
  dialog,
  image,
  label,
  largeWindow,
  listPanel,
  row,
  stack,
  well,
} from "../../kit";
import { attributeRows, face, keyAttribute, studyTime } from "./parts/pieces";

/**
 * The injury sign stands 6 outside the face's upper left corner, so it hides little of the face.
 * The name lb_project occurs twice: beside the project's picture, and as the title in the rows of
 * lst_num.
 */
const line = well({ name: "box_result", margin: [12, 16, 0, 16], padding: [12, 8, 8, 16] }, [
  row({ gap: 12 }, [
    stack({ width: 84, height: 84 }, [
      face(84),
      image("img_injury", {
        skin: "ui/basic/icon_injury1.png",
        size: 30,
        at: { left: -6, top: -6 },
      }),
    ]),
    column({ gap: 4 }, [
      row({ gap: 0 }, [label("lb_name", { overflow: "hidden", role: "heading" }), keyAttribute()]),
      row({ gap: 8 }, [
        image("img_title", { skin: "ui/basic/bg_title_b.png", width: 176, height: 36 }, [
          label("lb_type", { role: "small", bold: true, tone: "light", align: "center" }),
        ]),
        image("img_project", { size: 36 }),
        label("lb_project", { role: "small", tone: "muted" }),
        studyTime(),
      ]),
    ]),
  ]),
  attributeRows("lst_num", "lb_project"),
]);

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "training_result", close: false, height: 1100 }, [
    image(undefined, { skin: "ui/training/result.png" }),
    listPanel("pan_player", { halfCourt: true }, [line]),
    actions([button("btn_ok", { key: "common_button_confirm", width: 280 })]),
  ]),
);
