import { caption, color, dialog, largeWindow, stack, TAB_HEIGHT, tabBar } from "../../kit";

const TABS = ["overview", "compare", "roster"].map((tab) => `team_headquater_tab_${tab}`);

export default dialog(
  largeWindow({ titleKey: "club_details_title" }, [
    // The user's own club has no tabs, so the hint beneath them shows.
    stack({ height: TAB_HEIGHT, fill: color.idleTab }, [
      caption("club_details_own_hint", { name: "lb_own_hint", tone: "muted", align: "center" }),
      tabBar("tab_fun", TABS, { selectedIndex: 0 }),
    ]),
  ]),
);
