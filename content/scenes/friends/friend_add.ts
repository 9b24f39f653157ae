/*
 * Lays out the window for finding a club by code and for choosing among recommended ones. The
 * field names btn_search as its confirm button, so the two names must change together. The hint
 * and the search result share one stack of height 148, so they occupy the same space rather than
 * following each other. Below them come the recommendations under a heading that carries the
 * refresh button.
 */
import {
  box,
  button,
  color,
  dialog,
  input,
  label,
  largeWindow,
  list,
  message,
  radius,
  row,
  section,
  sectionHead,
  space,
  stack,
  UNSHOWN,
} from "../../kit";
import { clubRow } from "./parts/club";
import { CODE_LENGTH } from "./parts/inviteCode";

/**
 * One piece serves both the search result and the rows of recommendations, so a change to its
 * name, text or width reaches both places.
 */
const add = button("btn_add", {
  key: "friend_add_short",
  kind: "claim",
  size: "medium",
  width: 128,
});

const refresh = button("btn_recommand_refresh", { size: "medium", width: 200 });

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "friend_button2" }, [
    section({}, [
      row({}, [
        stack({ height: 72 }, [
          input("txt_input", { maxChars: CODE_LENGTH, confirmButton: "btn_search" }),
          label("lb_input_tips", {
            key: "friend_search_tips1",
            tone: "muted",
            at: { left: space.gap, right: space.gap, centerY: 0 },
          }),
        ]),
        button("btn_search", { key: "common_search", width: 160, height: 72 }),
      ]),
      stack({ height: 148, fill: color.stripe, radius: radius.card }, [
        message("lb_hint", { key: "friend_search_hint", tone: "muted", lines: 2 }),
        box("box_search", { fill: color.highlight, radius: radius.card, justify: "center" }, [
          label("lb_search_title", {
            key: "friend_search_result",
            role: "small",
            tone: "muted",
            margin: [0, space.margin],
          }),
          clubRow({}, [add]),
        ]),
      ]),
    ]),
    sectionHead("lb_recommand_head", "friend_add_recommend", [refresh], { height: 80 }),
    list(
      "lst_recommand",
      { striped: true, margin: [0, 0, space.gap, 0] },
      clubRow({ height: 112 }, [add]),
    ),
    label("lb_recommand_desc", UNSHOWN),
    label("lb_warn", UNSHOWN),
  ]),
);
