import { caption, color, dialog, largeWindow, stack, TAB_HEIGHT, tabBar } from "../../kit";

const TABS = ["overview", "compare", "roster"].map((tab) => `team_headquater_tab_${tab}`);

export default dialog(
  largeWindow({ titleKey: "club_details_title" }, [
    // The own club has no tabs, which uncovers the hint.
    stack({ height: TAB_HEIGHT, fill: color.idleTab }, [
      caption("club_details_own_hint", { name: "lb_own_hint", tone: "muted", align: "center" }),
      tabBar("tab_fun", TABS, { selectedIndex: 0 }),
    ]),
  ]),
);
