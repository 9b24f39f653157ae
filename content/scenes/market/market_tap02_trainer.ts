/*
 * Lays out a coach's window from top to bottom: a portrait head with the personal data, the
 * coach's effect beside a career button, and the shared bid panel. The panel grows, so it takes
 * the height that the fixed parts leave over.
 */
import {
  button,
  coachAvatar,
  column,
  dialog,
  flag,
  helpButton,
  label,
  largeWindow,
  row,
} from "../../kit";
import { portraitHead } from "../players/parts/playerWindow";
import { bidPanel } from "./parts/bidPanel";

export default dialog(
  largeWindow({ titleKey: "trainer_tip_title", tools: [helpButton()] }, [
    portraitHead(
      coachAvatar("box_head", 200),
      column({ gap: 4 }, [
        row({ gap: 12 }, [
          flag("spt_nation"),
          label("lb_name", { role: "title", overflow: "hidden" }),
        ]),
        label("lb_type", { role: "strong" }),
        label("lb_level", { role: "strong", tone: "action" }),
        label("lb_remain_time", { tone: "muted" }),
      ]),
    ),
    row({ height: 104, padding: [0, 24] }, [
      label("lb_effect", { lines: 2, valign: "middle" }),
      button("btn_career", { key: "trainer_player", size: "medium" }),
    ]),
    bidPanel("info", { grow: 1 }),
  ]),
);
