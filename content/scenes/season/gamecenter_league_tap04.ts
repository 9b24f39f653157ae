/*
 * Lays out a tab page with a ranking of players, a condition line and a bar of three buttons at
 * the foot. The panel is given three row layouts: the leader, the other players and one that shows
 * a club's season. Each foot button has a hidden drop list of the same width. The lists are placed
 * by coordinates and not by the bar, so both take their measures from the constants below and stay
 * in line.
 */
import {
  avatar,
  button,
  clubLogo,
  color,
  column,
  emptyNote,
  facePlate,
  glyph,
  iconButton,
  image,
  label,
  list,
  listPanel,
  listRow,
  radius,
  row,
  stack,
  tabPage,
} from "../../kit";
import { LEADER_FILL, playerAndClub, rankNumber } from "./parts/lists";
import { HEADING } from "./parts/standings";

/**
 * Height of the foot bar. The drop lists hang from it too: their foot is at 104 - 8 = 96, which
 * laps 8 over the bar's upper edge.
 */
const FOOT = 104;
const MARGIN = 16;
const DROP_WIDTH = 212;
/**
 * Distance from one button's left edge to the next: 212 + 10 = 222. The lists therefore start at
 * 16, 238 and 460, and the bar gets the same 10 back as its gap.
 */
const DROP_STEP = DROP_WIDTH + 10;
/**
 * Each name makes a pair, such as "btn_league" and "lst_league". The position in this array sets
 * the place of both, so a new entry also needs room for another 222.
 */
const DROPS = ["league", "project", "match"];

/**
 * Both forms use the same child names, so one routine can fill either. The leader's head is set to
 * the end of the row, so that the picture stands on its lower edge.
 */
const player = (isLeader: boolean) =>
  listRow({ height: isLeader ? 144 : 80, fill: isLeader ? LEADER_FILL : undefined, gap: 12 }, [
    rankNumber(isLeader),
    isLeader ? avatar("box_head", 136, { self: "end" }) : facePlate(68, [avatar("box_head", 68)]),
    playerAndClub(isLeader ? 30 : 24),
    label("lb_point", { role: "title", fontSize: isLeader ? 52 : 34, align: "right", width: 140 }),
  ]);

/**
 * The award hangs 12 to the right of the logo's box and 4 below it, as a badge on its corner. The
 * club's name comes first here, the other way round from the player rows.
 */
const season = listRow({ height: 120, gap: 12 }, [
  label("lb_rank", { role: "title", color: color.head, width: 80 }),
  stack({ width: 96, height: 88 }, [
    clubLogo("spt_logo", 88),
    image(undefined, {
      skin: "ui/schedules/award_gold.png",
      size: 48,
      at: { right: -12, bottom: -4 },
    }),
  ]),
  column({ grow: 1 }, [
    label("lb_teamname", { role: "heading", overflow: "hidden" }),
    label("lb_name", { fontSize: 22, tone: "muted", overflow: "hidden" }),
  ]),
  iconButton("spt_info", "info"),
]);

/**
 * The label keeps 32 free on its right for the caret, which takes up 10 + 20 = 30 of it.
 */
const dropButton = (name: string) =>
  button(
    `btn_${name}`,
    { width: DROP_WIDTH, height: 72, labelSize: 22, labelPadding: [0, 32, 4, 8] },
    [glyph("caret-up", { size: 20, at: { right: 10, centerY: -2 } })],
  );

/** The code makes it as tall as its entries, and keeps its foot where it is. */
const dropList = (name: string, index: number) =>
  list(
    `lst_${name}`,
    {
      width: DROP_WIDTH,
      height: 64,
      fill: color.head,
      radius: radius.button,
      visible: false,
      empty: false,
      mouseEnabled: true,
      at: { left: MARGIN + index * DROP_STEP, bottom: FOOT - 8 },
    },
    listRow({ padding: [0, 4] }, [
      label("lb_name", {
        fontSize: 22,
        bold: true,
        tone: "light",
        align: "center",
        overflow: "hidden",
      }),
    ]),
  );

/**
 * The drop lists come last so that they lie over the panel and the bar when they are opened.
 */
export default tabPage({}, [
  listRow({ height: 56 }, [
    label("lb_title_player", { ...HEADING, key: "common_player_title", align: "left" }),
    label("lb_title", { ...HEADING, align: "right" }),
  ]),
  listPanel("plst_player", { striped: true, empty: false, halfCourt: true }, [
    player(true),
    player(false),
    season,
  ]),
  label("lb_condition", { ...HEADING, height: 48 }),
  row(
    { height: FOOT, padding: [0, MARGIN], gap: DROP_STEP - DROP_WIDTH, fill: color.stripe },
    DROPS.map(dropButton),
  ),
  emptyNote("lb_desc", "trophy", {
    key: "League_history_no_stats",
    at: { centerX: 0, centerY: -40 },
  }),
  DROPS.map(dropList),
]);
