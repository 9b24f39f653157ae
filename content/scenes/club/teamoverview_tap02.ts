/*
 * Builds the page that sets two clubs against each other: both on a lit stage, a chooser button
 * under them and the match actions at the foot. The spacer takes the height left between, which
 * pushes the actions to the bottom. The three band heights come from the comparison parts, so
 * change them there and not here.
 */
import { actions, button, clubLogo, column, label, row, spacer, tabPage } from "../../kit";
import { chooserButton } from "./parts/chooser";
import { ACTIONS_HEIGHT, CLUBS_HEIGHT, SWITCH_HEIGHT } from "./parts/comparison";
import { showcase } from "./parts/showcase";

/**
 * Both clubs use the same inner names, so a label must be reached through `box_player1` or
 * `box_player2`.
 */
const club = (name: string) =>
  column({ name, width: 256, padding: [0, 12] }, [
    clubLogo("spt_player", 104, { self: "center" }),
    label("lb_name", { overflow: "hidden", role: "heading", tone: "light", align: "center" }),
    label("lb_lv", { role: "small", tone: "mutedLight", align: "center" }),
  ]);

export default tabPage({}, [
  showcase({ height: CLUBS_HEIGHT, gap: 0 }, [
    club("box_player1"),
    label(undefined, { key: "TeamOverview_versus", role: "score", tone: "gold", align: "center" }),
    club("box_player2"),
  ]),
  row({ height: SWITCH_HEIGHT, justify: "center" }, [chooserButton("btn_tabs", { width: 360 })]),
  spacer(),
  actions(
    [
      button("btn_predict_formation", { key: "challenge_set", width: 300 }),
      button("btn_challenge", { key: "challenge_button", kind: "cost", width: 300 }),
    ],
    { height: ACTIONS_HEIGHT, padding: 0 },
  ),
]);
