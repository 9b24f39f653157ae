/*
 * Lays out the mail window: three tabs, a striped list of mails, and a picture with a message for
 * an empty box. One row template serves the whole list, with the head and the text placed by fixed
 * offsets from HEAD and BODY.
 */
import {
  button,
  COVER,
  dialog,
  emptyPicture,
  helpButton,
  image,
  label,
  largeWindow,
  list,
  message,
  redDot,
  row,
  space,
  stack,
  tabBar,
} from "../../kit";

const HEAD = { top: 14, height: 44 };
/** The code sets the body's width, so its margins are padding. Four lines fit. */
const BODY = { left: 5, top: 62, height: 100, inset: 19 };

/**
 * The parts fit into 172 without overlapping: the head ends at 14 + 44 = 58, the text runs from 62
 * to 162, and 10 remain below. This runs while the module loads, so HEAD and BODY must be declared
 * above it, whereas withInset is a hoisted function and may stand below.
 */
const mailRow = stack({ height: 172 }, [
  image("img_bg2", { at: COVER }),
  row(
    {
      height: HEAD.height,
      gap: 12,
      mouseEnabled: false,
      at: { left: space.margin, right: space.margin, top: HEAD.top },
    },
    [
      image("img_icon", { size: HEAD.height }),
      label("rlb_name", { role: "heading", overflow: "hidden" }),
      label("rlb_time", { role: "small", tone: "muted", align: "right", width: 212 }),
    ],
  ),
  redDot("spt_corner", { at: { left: 54, top: 6 } }),
  withInset(
    label("rlb_text", {
      role: "small",
      lines: 4,
      leading: 4,
      valign: "middle",
      overflow: "hidden",
      width: 528,
      height: BODY.height,
      at: { left: BODY.left, top: BODY.top },
    }),
  ),
  button("btn_fun", { size: "medium", width: 136, at: { right: space.margin, top: 80 } }),
]);

/**
 * Returns a copy with new props and leaves the given label unchanged. The padding replaces an
 * earlier one. With a width of 528 the text gets 528 - 2 * 19 = 490 and starts at 5 + 19 = 24.
 */
function withInset(body: ReturnType<typeof label>) {
  return { ...body, props: { ...body.props, padding: [0, BODY.inset, 0, BODY.inset] } };
}

export default dialog(
  largeWindow({ title: "rlb_title", tools: [helpButton()] }, [
    tabBar("tab_fun", 3),
    list(
      "lst_mail",
      { striped: true, empty: false, halfCourt: true, margin: [0, 0, space.gap, 0] },
      mailRow,
    ),
    emptyPicture("mailbox", { name: "img_empty", at: { centerX: 0, top: 352 } }),
    message("lb_desc", { tone: "muted", lines: 2, width: 480, at: { centerX: 0, top: 520 } }),
  ]),
);
