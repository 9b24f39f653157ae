import {
  actions,
  button,
  color,
  column,
  dialog,
  divider,
  glyph,
  label,
  largeWindow,
  listPanel,
  listRow,
  row,
  sectionHead,
} from "../../kit";
import { nameAndFeats, portrait } from "./parts/fame";

const heading = sectionHead("title", undefined, [
  glyph("info", { name: "btn_tip", size: 36, tint: color.action }),
]);

const player = column({}, [
  listRow({ height: 160 }, [
    row({ name: "box_player", grow: 1, self: "stretch" }, [
      portrait(128, color.highlight),
      nameAndFeats(false),
    ]),
    column({ name: "box_join", width: 176, gap: 8 }, [
      button("btn_join", {
        key: "Team_history_team_hall_of_fame_in",
        kind: "claim",
        size: "medium",
        width: 176,
      }),
      label("lb_time", { role: "small", tone: "muted", align: "center" }),
    ]),
  ]),
  divider(),
]);

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "Team_history_team_hall_of_fame" }, [
    listPanel("list", { empty: false }, [heading, player]),
    actions([button("btn_ok", { key: "Button_confirm", width: 360 })]),
  ]),
);
