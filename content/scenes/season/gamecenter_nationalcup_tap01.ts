import { color, label, listPanel, tabPage } from "../../kit";
import { roundHeading } from "./parts/lists";
import { matchCell } from "./parts/matchCell";
import { COUNTRY_LINE } from "./parts/nationalCup";

const LEAGUE = { fontSize: 22, tone: "mutedLight" } as const;

export default tabPage({ below: COUNTRY_LINE }, [
  listPanel("plst_match", { fill: color.stripe, empty: false }, [
    roundHeading(
      [label("lb_away_lv", LEAGUE)],
      [label("lb_home_lv", { ...LEAGUE, align: "right" })],
    ),
    matchCell(),
  ]),
]);
