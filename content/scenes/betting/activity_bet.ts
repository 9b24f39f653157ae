/*
 * Builds the window for betting on matches: season figures on top, a line with a clock, and below
 * it either the list of matches or a note that there are none. Both of these lie in one stack and
 * start hidden, so the space stays empty until code shows one of them.
 */
import {
  amount,
  box,
  button,
  CENTER,
  COVER,
  caption,
  color,
  column,
  currencyIcon,
  dialog,
  glyph,
  helpButton,
  hero,
  iconButton,
  image,
  label,
  largeWindow,
  listPanel,
  listRow,
  message,
  radius,
  row,
  space,
  sprite,
  stack,
} from "../../kit";
import { matchRow } from "../season/parts/matchCell";

/**
 * The side makes the name, `box_away_bid` or `box_home_bid`, but the tick is called `img_picked`
 * in both. It is anchored to the left, so the caption stays centred whether the tick shows or not.
 */
const pick = (side: "away" | "home") =>
  row(
    {
      name: `box_${side}_bid`,
      grow: 1,
      height: 48,
      fill: color.action,
      radius: radius.button,
      justify: "center",
      gap: space.tight,
    },
    [
      caption("gaming_pick", { bold: true, tone: "light", align: "center" }),
      glyph("check", { name: "img_picked", size: 28, at: { left: space.gap, centerY: 0 } }),
    ],
  );

/**
 * Both picks grow alike, which keeps the comparison in the middle. The dark sheet comes last so
 * that it lies over the whole card; its last two hex digits, 82, make it about half opaque.
 */
const match = column({ padding: [4, space.gap] }, [
  column({ fill: color.card, radius: radius.card, padding: [0, 0, 8, 0] }, [
    matchRow(),
    row({ padding: [0, space.gap], gap: 0 }, [
      pick("away"),
      caption("gaming_compare", {
        name: "lb_compare",
        role: "small",
        tone: "action",
        align: "center",
        width: 136,
      }),
      pick("home"),
    ]),
    sprite("spt_missed", { fill: "#00000082", radius: radius.card, at: COVER }),
  ]),
]);

const small = { role: "small", tone: "muted" } as const;

/**
 * The rank button starts disabled, so code has to enable it before it can be used.
 */
const season = hero({ height: 112, padding: [0, space.margin], justify: "center" }, [
  row({}, [
    column({ grow: 1 }, [
      label("lb_get_reward", { key: "gaming_tip8", ...small }),
      amount("lb_get_gold", "gold"),
    ]),
    column({ grow: 1 }, [
      label("lb_right_rate", { key: "gaming_tip9", ...small }),
      label("lb_rate", { role: "strong" }),
    ]),
    button("btn_bid_rank", { key: "gaming_tip10", size: "medium", disabled: true }),
  ]),
]);

/**
 * The hint for having no bet and the box with the stake share one area and need to be shown in
 * turn. Only the lower corners are rounded, as the strip closes the window at the bottom.
 */
const stake = listRow({ height: 112, fill: color.card, radius: [0, 0, radius.card, radius.card] }, [
  iconButton("btn_bid_tips", "info"),
  stack({ grow: 1, height: 80 }, [
    label("lb_no_bid_tips", { key: "gaming_tip26", tone: "muted" }),
    box("box_bided", { at: COVER, justify: "center" }, [
      caption("gaming_stake", small),
      amount("lb_bid_gold", "gold"),
    ]),
  ]),
  button("btn_bid", { kind: "cost", width: 208 }),
]);

/**
 * The head and the stake have fixed heights, and the list of matches lies between them.
 */
const bets = box("box_bid", { at: COVER, visible: false }, [
  listRow({ height: 72, fill: color.head, gap: space.tight }, [
    image("img_head", { skin: "ui/basic/bg_title_b.png", width: 240, height: 48 }, [
      label("lb_head", {
        role: "heading",
        fontSize: 26,
        tone: "light",
        align: "center",
        caps: true,
      }),
    ]),
    label("lb_reward", { key: "gaming_tip1", role: "small", tone: "mutedLight", align: "right" }),
    currencyIcon("gold", { size: 36 }),
    label("lb_gold", { role: "title", tone: "gold", width: 136 }),
  ]),
  listPanel("plst_match", { margin: [4, 0], empty: false }, [match]),
  stake,
]);

const nothingOn = box("box_bid_end", { at: CENTER, width: 560, items: "center", visible: false }, [
  image(undefined, { skin: "ui/betting/slip.png" }),
  message("lb_bid_end", { key: "gaming_tip28", tone: "muted", lines: 2, width: 560 }),
]);

/**
 * The window's height is fixed at 1200, and the stack grows into what the season figures and the
 * clock line leave. Switching between matches and note therefore does not resize the window.
 */
export default dialog(
  largeWindow(
    {
      title: "rlb_title",
      titleKey: "gaming_title",
      tools: [helpButton()],
      fill: color.stripe,
      height: 1200,
    },
    [
      season,
      listRow({ height: 52, fill: color.highlight, gap: space.tight }, [
        glyph("clock", { size: 28, tint: color.head }),
        label("lb_next", { bold: true }),
      ]),
      stack({ grow: 1 }, [bets, nothingOn]),
    ],
  ),
);
