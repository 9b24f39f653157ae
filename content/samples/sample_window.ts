import { dialog, largeWindow, tabBar } from "../kit";

/** The frame that `sample_page` lies in. */
export default dialog(
  largeWindow({ titleKey: "common_reward" }, [tabBar("tab_kind", ["common_all", "common_season"])]),
);
