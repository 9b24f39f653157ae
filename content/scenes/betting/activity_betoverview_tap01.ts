import { CLUB_FACTS, type ComparedFact, sideBySide } from "../club/parts/comparison";
import { comparePage } from "./parts/comparePage";

/** The chart already compares the clubs' power, so this line shows their world ranking instead. */
const facts = CLUB_FACTS.map(
  (fact): ComparedFact =>
    fact.value === "lb_pow" ? { ...fact, title: ["lb_title_pow", "Rank_world"] } : fact,
);

export default comparePage([
  sideBySide([{ title: ["lb_title_lv", "TeamOverview_ClubLevel"], value: "lb_lv" }, ...facts], 64),
]);
