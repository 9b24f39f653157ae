/*
 * Lays out the ranking tab for unions, with a podium, a line of explanation, the list and the
 * user's own union. Unlike the other tab, its middle column shows the leader's name, and a list
 * item has a second part with details and a button to join.
 */
import { button, color, column, label, listPanel, listRow, podium, row, tabPage } from "../../kit";
import { nobodyRanked, ownEntry, rankEntry, rankingHead } from "./parts/ranking";

/**
 * 212 wide, since this column holds a name and not a short number.
 */
const LEADER = { role: "small", width: 212 } as const;

/**
 * The left padding of 84 sets the details in from the edge of the line above them.
 */
const details = listRow({ height: 104, padding: [0, 24, 0, 84], fill: color.stripe }, [
  column({ grow: 1, gap: 4 }, [
    row({ gap: 8 }, [
      label(undefined, { key: "union_list_number", tone: "muted", width: 104 }),
      label("leader", { role: "strong" }),
    ]),
    label("limit", { tone: "muted" }),
  ]),
  button("btn_join", { kind: "claim", size: "medium" }),
]);

export default tabPage({ padding: [0, 0, 16, 0] }, [
  podium("box_podium"),
  label("lb_rank_desc", {
    key: "rank_union_con",
    role: "small",
    tone: "muted",
    align: "center",
    height: 56,
  }),
  rankingHead(["union_list_name", "union_list_leader", "union_list_ability"], LEADER.width),
  listPanel("lst_rank", { empty: false }, [rankEntry(LEADER), details]),
  ownEntry(LEADER),
  nobodyRanked(),
]);
