/*
 * Lays out the search window: a name input and its button above the same table as the list window.
 * The input's `confirmButton` must match the button's name, `btn_search`.
 */
import { button, dialog, emptyNote, input, largeWindow, row, space } from "../../kit";
import { unionTable } from "./parts/unionTable";

export default dialog(
  largeWindow(
    { title: "rlb_title", titleKey: "union_search_title", padding: [0, 0, space.gap, 0] },
    [
      row({ padding: space.margin }, [
        input("elb_name", { promptKey: "union_search_content", confirmButton: "btn_search" }),
        button("btn_search", { key: "union_search_button", width: 160, height: 72 }),
      ]),
      unionTable(emptyNote("rlb_empty", "flag-banner", { key: "union_search_empty" })),
    ],
  ),
);
