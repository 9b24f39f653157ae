/*
 * Lays out the window of a user's own union. A banner shows the logo, the name and the number,
 * with buttons to modify the union, handle applications and see the ranking. The members follow
 * under a shared head, each with buttons to appoint or kick out. The last row has the buttons to
 * quit and to open the message board.
 */
import {
  actions,
  button,
  clubLogo,
  color,
  column,
  dialog,
  iconButton,
  label,
  largeWindow,
  list,
  listRow,
  row,
  space,
  spacer,
  stack,
} from "../../kit";
import { memberBadges, memberHead, ROW_BUTTON } from "./parts/member";

/**
 * The spacer takes the free width between the two lower buttons, so btn_rank moves to the right
 * end. The dot on btn_approve has its own name, spt_corner.
 */
const banner = row(
  {
    skin: "ui/union_hall/hall.png",
    height: 248,
    gap: space.margin,
    padding: [40, space.margin, 0, space.margin],
  },
  [
    clubLogo("spr_logo", 168),
    column({ gap: space.tight }, [
      row({}, [
        column({}, [
          label("rlb_name", { overflow: "hidden", role: "title", tone: "light" }),
          label("lb_number", { tone: "mutedLight" }),
        ]),
        iconButton("btn_modify", "gear", { fill: color.white }),
      ]),
      row({}, [
        button("btn_approve", {
          key: "union_operation_appliance",
          size: "medium",
          width: 184,
          dot: "spt_corner",
        }),
        spacer(),
        button("btn_rank", { key: "gaming_tip10", kind: "neutral", size: "medium" }),
      ]),
    ]),
  ],
);

/**
 * The two position labels lie on the same line of 30, one over the other, in a muted tone and in
 * the action tone. The gap of 12 belongs to the width of the head's first column, so change them
 * together.
 */
const member = listRow({ height: 96, gap: 12 }, [
  memberBadges(),
  column({}, [
    label("rlb_name", { overflow: "hidden", role: "heading" }),
    stack({ height: 30 }, [
      label("lb_pos", { role: "small", tone: "muted" }),
      label("lb_permission_pos", { role: "small", tone: "action", bold: true }),
    ]),
  ]),
  button("btn_arrange", { ...ROW_BUTTON, key: "union_operation_appoint" }),
  button("btn_kick", { ...ROW_BUTTON, key: "union_operation_kickout", kind: "neutral" }),
]);

/**
 * The head stands before the list and not in it, so it appears once and is no row of the list.
 */
export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "maininterface_union" }, [
    banner,
    memberHead(),
    list("member_lsit", { striped: true, halfCourt: true }, member),
    actions([
      button("btn_quit", { key: "union_operation_quit", kind: "neutral" }),
      button("btn_board", { key: "union_operation_message_board", width: 360 }),
    ]),
  ]),
);
