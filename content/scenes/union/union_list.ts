/*
 * Lays out the window in which a user browses unions. The table comes first and receives the note
 * for an empty list. Below it are a pager, with the page label between two arrows, and the buttons
 * for ranking, search and a new union.
 */
import {
  actions,
  button,
  dialog,
  divider,
  emptyNote,
  iconButton,
  label,
  largeWindow,
  row,
  space,
} from "../../kit";
import { unionTable } from "./parts/unionTable";

/**
 * The page label has a fixed width, so the arrows stay in place when the number gets longer.
 */
export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "maininterface_union" }, [
    unionTable(emptyNote("lb_empty", "flag-banner", { key: "union_list_empty" })),
    divider(),
    row({ height: 68, justify: "center" }, [
      iconButton("btn_left", "caret-left"),
      label("lb_page", { role: "heading", align: "center", width: 120 }),
      iconButton("btn_right", "caret-right"),
    ]),
    actions(
      [
        button("btn_rank", { key: "gaming_tip10", kind: "neutral" }),
        button("btn_search", { key: "union_list_search" }),
        button("btn_create", { key: "union_list_new", kind: "cost", width: 224 }),
      ],
      { gap: space.gap, padding: [space.tight, space.margin, space.margin, space.margin] },
    ),
  ]),
);
