/*
 * Builds the club history window with three tabs, the first one selected at the start.
 */
import { clubLogo, dialog, label, largeWindow, tabBar } from "../../kit";

/**
 * The tab names complete the text keys, as in Team_history_team_stats.
 */
const TABS = ["overview", "stats", "hall_of_fame"].map((tab) => `Team_history_team_${tab}`);

const heading = [clubLogo("spt_icon", 60), label("rlb_title", { role: "title", tone: "light" })];

export default dialog(largeWindow({ heading }, [tabBar("switch_tab", TABS, { selectedIndex: 0 })]));
