import {
  actions,
  button,
  dialog,
  image,
  label,
  list,
  listRow,
  smallWindow,
  space,
} from "../../kit";
import { chosenRow } from "./parts/rosterWindow";

const ROW = 88;

export default dialog(
  smallWindow({ title: "lb_title", titleKey: "pickroll_set", close: false, padding: 0, gap: 0 }, [
    list(
      "lst_player",
      { height: 4 * ROW, striped: true },
      listRow({ height: ROW }, [
        chosenRow("spt_chosen"),
        image(undefined, { skin: "ui/teammanager/pickroll.png", size: 48 }),
        label("lb_name", { role: "heading", overflow: "hidden" }),
      ]),
    ),
    actions(
      [
        button("btn_cancel", { kind: "neutral", key: "Button_cancel" }),
        button("btn_ok", { key: "Button_confirm" }),
      ],
      { padding: space.margin },
    ),
  ]),
);
