/*
 * Shows the match, the hexagon chart with both clubs' power, and the tabs of the comparison.
 * `comparePage` adds up the same two heights to start its pages below the tabs, so change them
 * there and not here.
 */
import { dialog, label, largeWindow, tabBar } from "../../kit";
import { CHART_COLOURS, strengthChart } from "../club/parts/comparison";
import { matchRow } from "../season/parts/matchCell";
import { CHART_HEIGHT, MATCH_HEIGHT } from "./parts/comparePage";

const [HOME, AWAY] = CHART_COLOURS;

/**
 * At 232 from the centre and 160 wide, a number spans 152 to 312, clear of the top axis name,
 * which ends at 88.
 */
const power = (name: string, colour: string, centerX: number) =>
  label(name, {
    role: "title",
    color: colour,
    align: "center",
    width: 160,
    at: { top: 0, centerX },
  });

export default dialog(
  largeWindow({ titleKey: "gaming_compare" }, [
    matchRow({ height: MATCH_HEIGHT, padding: [0, 32] }),
    strengthChart(CHART_HEIGHT, [power("lb_pow1", AWAY, -232), power("lb_pow2", HOME, 232)], {
      board: "spt_radar",
    }),
    tabBar("tab_change", ["teamoverview_comparison2", "teamoverview_comparison3"], {
      selectedIndex: 0,
    }),
  ]),
);
