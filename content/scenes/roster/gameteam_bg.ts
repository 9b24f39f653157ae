/*
 * Lays out the frame of the roster window with four tabs and, under them, a notice about the next
 * opponent. The notice shows the logo and rank, the name, the time, the tactics and the type of
 * match, with a button for a quick setting at its end. The tabs' pages are not part of this
 * layout. They are scenes of their own, which must leave room for what stands here.
 */
import {
  button,
  clubLogo,
  color,
  column,
  dialog,
  glyph,
  image,
  label,
  radius,
  row,
  stack,
  tabBar,
} from "../../kit";
import { NOTICE_HEIGHT, rosterWindow } from "./parts/rosterWindow";

/**
 * Shared by the rank and the match type, both light text on a coloured plate.
 */
const PLATE_TEXT = { role: "heading", fontSize: 22, tone: "light", align: "center" } as const;

/**
 * The rank plate hangs over the logo's corner by 6 to the right and 4 below, and the margin of 6
 * keeps it off the text. "img_no_logo" and the club's logo share the same square of 72.
 */
const notice = row(
  {
    name: "box_match_notice",
    height: NOTICE_HEIGHT,
    padding: [0, 16],
    gap: 12,
    skin: "ui/kit/hero.png",
  },
  [
    stack({ width: 72, height: 72, margin: [0, 6, 0, 0] }, [
      image("img_no_logo", { skin: "ui/teammanager/opponent.png" }),
      clubLogo("spt_opp_icon", 72),
      stack(
        {
          name: "spt_rank",
          width: 32,
          height: 30,
          fill: color.head,
          radius: radius.badge,
          at: { right: -6, bottom: -4 },
        },
        [label("lb_opp_rank", PLATE_TEXT)],
      ),
    ]),
    column({ gap: 4 }, [
      row({ gap: 8 }, [
        label("rlb_opp_name", { role: "heading", overflow: "hidden", color: color.head }),
        label("lb_time", {
          role: "heading",
          fontSize: 26,
          tone: "accent",
          align: "right",
          width: 150,
        }),
        glyph("info", { name: "btn_info", size: 28, tint: color.action }),
      ]),
      row({ gap: 8 }, [
        label("rlb_match_tactics", { role: "small" }),
        image("img_match_type", { width: 104, height: 32 }, [
          label("lb_match_type", { ...PLATE_TEXT, margin: [0, 8] }),
        ]),
      ]),
    ]),
    button("btn_quick", {
      size: "medium",
      width: 104,
      labelSize: 22,
      key: "tactics_pre_set_button",
    }),
  ],
);

export default dialog(
  rosterWindow([
    tabBar(
      "tab_fun",
      [
        "Tactics_roster_tabtitle",
        "Tactics_choosetactics",
        "Tatic_strategy_tab",
        "team_rank_heading_name",
      ],
      { selectedIndex: 0 },
    ),
    notice,
  ]),
);
