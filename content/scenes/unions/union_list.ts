/*
 * Lays out a large window that lists unions: a welcome strip with a rank button, the table, a page
 * label between two arrow buttons, and buttons to search and create. It is one nested expression
 * built when the module loads, and it holds no logic for paging or for taps.
 */
import {
  actions,
  button,
  caption,
  column,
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

const welcome = row(
  { height: 168, padding: [40, space.margin, 0, space.margin], skin: "ui/union_hall/welcome.png" },
  [
    column({ margin: [0, 0, 0, 128] }, [
      caption("union_list_welcome", { role: "title", tone: "light" }),
      caption("union_list_purpose", { role: "small", tone: "mutedLight" }),
    ]),
    button("btn_rank", { key: "gaming_tip10", kind: "neutral", size: "medium", width: 136 }),
  ],
);

/**
 * `unionTable` also serves the search window, so each window passes in an empty note with its own
 * name and text key.
 */
export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "maininterface_union" }, [
    welcome,
    unionTable(emptyNote("lb_empty", "flag-banner", { key: "union_list_empty" })),
    divider(),
    row({ height: 80, justify: "center" }, [
      iconButton("btn_left", "caret-left"),
      label("lb_page", { role: "heading", align: "center", width: 120 }),
      iconButton("btn_right", "caret-right"),
    ]),
    actions(
      [
        button("btn_search", { key: "union_list_search", width: 224 }),
        button("btn_create", { key: "union_list_new", kind: "cost", width: 224 }),
      ],
      { gap: space.gap, padding: [0, space.margin, space.margin, space.margin] },
    ),
  ]),
);
