/*
 * Lays out the small window for choosing one player for a play. A line shows the mark of the
 * choice, a tile for the play and the name, and the choice is settled with the two buttons below.
 */
import {
  actions,
  button,
  chosenRow,
  dialog,
  image,
  label,
  list,
  listRow,
  smallWindow,
  space,
} from "../../kit";
import { PLAY_TILE } from "./parts/rosterWindow";

const ROW = 136;

/**
 * The list is 4 * 136 = 544 high, so four players are in view and the others need scrolling.
 */
export default dialog(
  smallWindow({ title: "lb_title", titleKey: "pickroll_set", close: false, padding: 0, gap: 0 }, [
    list(
      "lst_player",
      { height: 4 * ROW, striped: true },
      listRow({ height: ROW }, [
        chosenRow("spt_chosen"),
        image("img_play", PLAY_TILE),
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
