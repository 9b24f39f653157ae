import { color, dialog, iconButton, largeWindow, tabBar } from "../../kit";

const help = iconButton("btn_help", "question", { fill: color.white, visible: false });

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "Finances_title", tools: [help] }, [
    tabBar("tab_fun", ["finance_tab_overview", "commercial_tab", "finance_tab_stadium"]),
  ]),
);
