/*
 * Builds the player window's fixed part: portrait, a line of facts and the tab bar. The frame and
 * the contents are two separate pieces of the same size, with the contents second so that they lie
 * over the frame. Each fact is a caption over a row of values, and small helpers keep these alike.
 */
import {
  avatar,
  box,
  CENTER,
  caption,
  color,
  column,
  dialog,
  flag,
  glyph,
  HEAD_HEIGHT,
  helpButton,
  jersey,
  label,
  largeWindow,
  list,
  type Piece,
  row,
  sprite,
  stack,
  stars,
  TAB_HEIGHT,
  tabBar,
} from "../../kit";
import { medal } from "../medals/parts/medal";
import { FACTS_HEIGHT, PLAYER_WINDOW, portraitHead } from "./parts/playerWindow";

/**
 * Sets both the medals' size and the list's width: 4 * 56 + 12 = 236, which is four medals and
 * three gaps of 4. Further medals are reached by scrolling sideways.
 */
const MEDAL = 56;

function fact(key: string, width: number, values: Piece[]): Piece {
  return column({ width }, [
    caption(key, { role: "small", tone: "muted" }),
    row({ gap: 4, height: 40 }, values),
  ]);
}

const figure = (name: string, width?: number) => label(name, { role: "heading", width });

/**
 * The three state pictures are passed apart from the texts, as they are pinned at the left top
 * corner. Stacked with gaps of 4 they take 3 * 40 + 2 * 4 = 128 in height.
 */
const portrait = portraitHead(
  avatar("box_head", 200),
  column({}, [
    row({ gap: 12 }, [
      flag("spt_nation"),
      label("lb_name", { role: "title" }),
      jersey("box_unniforms", 64, { fill: "#14284B24", radius: 12 }),
    ]),
    row({ gap: 8 }, [
      column({ gap: 4 }, [
        stars("lst_star", { size: 30 }),
        row({ gap: 8 }, [
          label("lb_team_desc", { key: "common_player_team", tone: "muted", width: 72 }),
          label("rlb_team", { overflow: "hidden", role: "strong" }),
        ]),
        row({ gap: 8 }, [
          label("lb_pay_desc", { key: "common_player_salary", tone: "muted", width: 72 }),
          label("lb_pay", { role: "strong", tone: "action" }),
        ]),
      ]),
      column({ width: 96 }, [
        label("lb_pow", { role: "score", tone: "action", align: "right", height: 76 }),
        caption("common_overall", { tone: "muted", align: "right" }),
      ]),
    ]),
  ]),
  [
    box(
      "box_state",
      { at: { left: 12, top: 12 }, gap: 4, width: 40 },
      [1, 2, 3].map((place) => sprite(`spt_state${place}`, { size: 40 })),
    ),
  ],
);

/**
 * The widths are tight. Position needs 50 + 4 + 50 = 104 of its 116, and age needs 32 + 26 + 26
 * with two gaps, 92 of its 100, so a wider figure or icon needs a wider fact.
 */
const facts = row({ height: FACTS_HEIGHT, padding: [0, 20, 0, 24], gap: 0, justify: "between" }, [
  fact("player_details_position", 116, [figure("lb_pos1", 50), figure("lb_pos2", 50)]),
  fact("common_player_age", 100, [
    figure("lb_age", 32),
    glyph("info", { name: "btn_age_explain", size: 26, tint: color.action }),
    glyph("lock", { name: "spt_age_lock", size: 26, tint: color.accent }),
  ]),
  fact("common_player_height", 76, [figure("lb_height")]),
  fact("common_player_BMI", 48, [figure("lb_bmi")]),
  list(
    "list_medal",
    { width: 4 * MEDAL + 12, height: MEDAL, gap: 4, scroll: "horizontal", empty: false },
    medal(MEDAL),
  ),
]);

/**
 * The title and the tabs share one strip, with the tab bar on top of the title.
 */
const tabs = stack({ height: TAB_HEIGHT, fill: color.idleTab }, [
  label("lb_tab_title", { role: "heading", color: color.head, align: "center" }),
  tabBar("tab_fun", [
    "player_details_tab_attribute",
    "player_details_tab_honor",
    "Player_history_tap",
    "player_details_tab_contract",
  ]),
]);

/**
 * The top padding of HEAD_HEIGHT keeps the contents below the window's head, since this box starts
 * at the same top edge as the frame.
 */
export default dialog([
  largeWindow({
    name: "box_bg",
    ...PLAYER_WINDOW,
    titleKey: "common_player",
    tools: [helpButton()],
  }),
  box("box_player", { ...PLAYER_WINDOW, at: CENTER, padding: [HEAD_HEIGHT, 0, 0, 0] }, [
    portrait,
    facts,
    tabs,
  ]),
]);
