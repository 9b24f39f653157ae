/*
 * Lays out a ranking tab of clubs: a podium, a row with a button for choosing the order, the
 * column titles, the list and the user's own line. The list and the own line share the same flag
 * and league badge under the name.
 */
import { caption, flag, leagueBadge, list, listRow, podium, row, tabPage } from "../../kit";
import { chooserButton } from "../club/parts/chooser";
import { nobodyRanked, ownEntry, rankEntry, rankingHead, TOOLS_HEIGHT } from "./parts/ranking";

/**
 * Goes to the head and to both kinds of line, which keeps the middle column straight.
 */
const RATE = { width: 120 };

const origin = row({ gap: 8 }, [flag("spt_country", 36), leagueBadge("lb_level", 38)]);

export default tabPage({ padding: [0, 0, 16, 0] }, [
  podium("box_podium"),
  listRow({ height: TOOLS_HEIGHT }, [
    caption("rank_order", { tone: "muted", align: "right" }),
    chooserButton("btn_switch", { width: 256, height: 56 }),
  ]),
  rankingHead(["team_rank_heading_name", "Rank_world", "TeamOverview_AverageQuality"], RATE.width),
  list("lst_rank", { empty: false }, rankEntry(RATE, [origin])),
  ownEntry(RATE, [origin]),
  nobodyRanked(),
]);
