import { color, dialog, iconButton, largeWindow, tabBar } from "../../kit";

const help = iconButton("btn_help", "question", { fill: color.white, visible: false });
const TABS = ["transfer_tab_auction", "trainer_title", "Campus_page_title", "Draft_page_title"];

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "transfer_title", tools: [help] }, [
    tabBar("tab_show", TABS, { selectedIndex: 0 }),
  ]),
);
