/*
 * Lays out the hall of fame page: a count with a button for the candidates, then a list of plaques
 * with portrait, name, feats and a delete button. A tip line and a centred note for an empty hall
 * follow. Both use the text key Hall_of_fame_empty, so rewording it changes both.
 */
import {
  button,
  CENTER,
  color,
  emptyNote,
  iconButton,
  image,
  label,
  list,
  listRow,
  radius,
  row,
  stack,
  tabPage,
} from "../../kit";
import { nameAndFeats, portrait } from "./parts/fame";

/**
 * The laurel comes after the portrait and is 196 wide against 144, so it reaches 26 beyond the
 * face on either side. The label lb4 continues the names lb1 to lb3 that nameAndFeats gives to the
 * feats.
 */
const plaque = row(
  {
    height: 208,
    padding: [0, 20, 0, 12],
    fill: color.head,
    radius: radius.card,
    borderColor: color.gold,
    borderWidth: 2,
  },
  [
    stack({ width: 192, height: 192 }, [
      portrait(144, color.highlight),
      image(undefined, { skin: "ui/history/laurel.png", size: 196, at: CENTER }),
    ]),
    nameAndFeats(true, [label("lb4", { role: "small", tone: "mutedLight" })]),
    iconButton("btn_del", "trash", { fill: color.plate, color: color.mutedOnNavy }),
  ],
);

export default tabPage({}, [
  listRow({ height: 96 }, [
    label("lb_count", { role: "heading" }),
    button("btn_candidate", {
      key: "Team_history_team_hall_of_fame_list",
      size: "medium",
      width: 200,
    }),
  ]),
  list("list", { gap: 16, empty: false, margin: [0, 24] }, plaque),
  label("lb_tip", {
    key: "Hall_of_fame_empty",
    role: "small",
    tone: "muted",
    align: "center",
    height: 64,
  }),
  emptyNote("lb_empty", "trophy", { key: "Hall_of_fame_empty", at: CENTER }),
]);
