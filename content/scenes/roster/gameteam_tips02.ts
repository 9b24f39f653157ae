/*
 * Lays out the window for picking the five players expected from the opponent. The bar on top
 * names the club and has room for a count, the list shows the candidates, and the shared buttons
 * confirm or cancel. The schedule button goes into the window's head as a tool.
 */
import {
  clubLogo,
  color,
  column,
  dialog,
  FACE_PLATE,
  image,
  label,
  largeWindow,
  list,
  listRow,
  positionPlate,
  row,
  space,
  stack,
  stars,
} from "../../kit";
import { chooserActions, scheduleButton } from "./parts/chooserActions";
import { face } from "./parts/playerCard";

/**
 * The ticked picture lies over the unticked one. Only the upper has a name, so showing or hiding
 * "spt_pos" is enough to switch the mark.
 */
const player = listRow({ height: 80, gap: 12 }, [
  face(68, FACE_PLATE),
  column({}, [
    label("lb_name", { role: "heading", overflow: "hidden" }),
    stars("lst_star", { size: 20 }),
  ]),
  row({ width: 108, gap: 4 }, [positionPlate("img_pos1"), positionPlate("img_pos2")]),
  label("lb_pow", { role: "title", tone: "action", align: "center", width: 72 }),
  stack({ width: 40, height: 40 }, [
    image(undefined, { skin: "ui/kit/check_off.png" }),
    image("spt_pos", { skin: "ui/kit/check_on.png" }),
  ]),
]);

export default dialog(
  largeWindow(
    {
      title: "lb_title",
      titleKey: "Tactics_set_opponent_lineup",
      close: false,
      tools: [scheduleButton()],
    },
    [
      row({ height: 104, padding: [0, space.margin], skin: "ui/kit/hero.png" }, [
        clubLogo("spt_logo", 72),
        column({}, [
          label("lb_team_name", { role: "heading", color: color.head }),
          label(undefined, { key: "roster_expected_five", role: "small", tone: "muted" }),
        ]),
        label("lb_count", { role: "title", tone: "accent", align: "right", width: 72 }),
      ]),
      list("lst_player", { striped: true }, player),
      chooserActions(),
    ],
  ),
);
