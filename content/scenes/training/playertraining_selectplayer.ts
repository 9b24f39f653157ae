/*
 * Lets the user pick a player from a table and then confirm or cancel. The window has no close
 * button, so the choice ends with one of the two buttons below.
 */
import {
  actions,
  button,
  COVER,
  chosenRow,
  column,
  dialog,
  label,
  largeWindow,
  stars,
  table,
  tapArea,
} from "../../kit";
import { face } from "./parts/pieces";
import { positions } from "./parts/squadColumns";

/**
 * The last column has neither title nor content and just keeps 40 free at the end of the row. The
 * extras belong to the whole row: btn_select covers it, so a tap anywhere on the row counts.
 */
export default dialog(
  largeWindow({ title: "lb_title", titleKey: "training_cycle_selectplayer", close: false }, [
    table(
      "lst_player",
      [
        {
          title: "common_player_title",
          cell: [
            face(68),
            column({}, [
              label("lb_name", { overflow: "hidden", role: "heading" }),
              stars("lst_star", { size: 22 }),
            ]),
          ],
        },
        { title: "common_player_position", cell: positions(), width: 116, align: "center" },
        { title: "common_player_age", cell: "lb_age", width: 56, align: "center" },
        { cell: [], width: 40 },
      ],
      { row: { height: 88 }, extras: [chosenRow("spt_pos"), tapArea("btn_select", { at: COVER })] },
    ),
    actions([
      button("btn_cancel", { kind: "neutral", key: "Button_cancel" }),
      button("btn_ok", { key: "Button_confirm" }),
    ]),
  ]),
);
