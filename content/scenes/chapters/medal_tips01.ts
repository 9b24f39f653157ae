/*
 * Shows the details of one item: its picture, name and number, then its uses, then the places it
 * can be obtained from. The sources are a list of their own below the texts, and each has a button
 * to go there or a disabled one that marks it as locked.
 */
import {
  button,
  clubLogo,
  color,
  column,
  dialog,
  hero,
  image,
  label,
  list,
  listRow,
  row,
  section,
  smallWindow,
  stack,
} from "../../kit";

const LINE = 96;
const HEADING = { role: "heading", color: color.head } as const;

/**
 * Both buttons fill the same 132 by 64, so only one may be visible for a source.
 */
const source = listRow({ height: LINE }, [
  clubLogo("spt_logo", 64),
  label("lb_name", { lines: 2, valign: "middle" }),
  stack({ width: 132, height: 64 }, [
    button("btn_go", { size: "medium", width: 132, key: "item_go" }),
    button("btn_unlock", {
      size: "medium",
      width: 132,
      kind: "neutral",
      key: "pve_locked",
      disabled: true,
    }),
  ]),
]);

/**
 * "lb_use" comes last in its section because it is the heading of the list that follows. The list
 * has room for three sources, 3 × 96 = 288, and shows the text of "item_no_source" when it has
 * none.
 */
export default dialog(
  smallWindow({ titleKey: "item_details_title", padding: [0, 0, 16, 0], gap: 0 }, [
    hero({ height: 176, padding: [0, 24] }, [
      row({ grow: 1, gap: 20 }, [
        image("img_icon", { size: 128 }),
        column({}, [
          label("lb_item_name", { role: "title" }),
          label("lb_item_num", { tone: "muted" }),
        ]),
      ]),
    ]),
    // The names of the two headings are swapped: "lb_get_from" heads the uses, and "lb_use" the
    // sources.
    section({ gap: 4, padding: [8, 24] }, [
      label("lb_get_from", { key: "item_usage", ...HEADING }),
      label("lb_use_desc1"),
      label("lb_use_desc2"),
      label("lb_use", { key: "item_obtain_method", ...HEADING, margin: [16, 0, 0, 0] }),
    ]),
    list("list_get", { height: 3 * LINE, striped: true, empty: "item_no_source" }, source),
  ]),
);
