/*
 * Shows a fund as a pitch on top, a striped list of levels with their payouts, and a buy button at
 * the bottom. Where a state can change, its variants share one stack and are told apart by name,
 * so code has to show the one that fits.
 */
import {
  type BoxOptions,
  BUTTON_LIP,
  BUTTON_SKINS,
  button,
  caption,
  color,
  column,
  currencyIcon,
  dialog,
  image,
  label,
  largeWindow,
  list,
  listRow,
  type Piece,
  row,
  stack,
} from "../../kit";

/**
 * The options come after the default gap and can replace it.
 */
function payout(name: string, options: BoxOptions, texts: Piece[]) {
  return row({ name, gap: 6, ...options }, [currencyIcon("diamond"), texts]);
}

const onButton = { role: "strong", tone: "light" } as const;

/**
 * The received text, the plain reward and the button to collect it take the same 216 by 60 area.
 * Both boxes hold a `lb_val`, so the figure has to be set in each. The bottom padding of
 * `BUTTON_LIP` lifts the contents off the button's lower rim.
 */
const level = listRow({ height: 80 }, [
  stack({ name: "box_level", width: 56, height: 56, skin: "ui/activity/level.png" }, [
    label("lb_level", { role: "heading", fontSize: 24, tone: "light", align: "center", width: 38 }),
  ]),
  label("lb_name", { role: "strong" }),
  stack({ width: 216, height: 60 }, [
    label("lb_received", { tone: "muted", align: "right", key: "Activity_growth_funds_buy3" }),
    payout("box_reward", { justify: "end" }, [
      label("lb_val", { role: "heading", align: "right", width: 60 }),
    ]),
    payout("box_receive", { skin: BUTTON_SKINS.claim, padding: [0, 16, BUTTON_LIP, 12] }, [
      label("lb_val", { ...onButton, width: 60 }),
      label("lb_receive", { ...onButton, align: "right", key: "Code_Button2" }),
    ]),
  ]),
  label("lb_note", {
    role: "small",
    tone: "muted",
    align: "center",
    at: { left: 24, right: 24, centerY: 0 },
  }),
]);

/**
 * This `lb_received` is not the one in the rows: it has another text and shares its place with
 * `btn_ok`.
 */
export default dialog(
  largeWindow({ title: "lb_title", titleKey: "Activity_growth_funds_title" }, [
    row({ height: 216, fill: color.plate, padding: [0, 24], gap: 24 }, [
      image(undefined, { skin: "ui/activity/fund.png" }),
      column({ grow: 1, gap: 8 }, [
        caption("Activity_growth_funds_banner3", { role: "title", tone: "gold" }),
        caption("Activity_growth_funds_pitch", { tone: "light", lines: 3 }),
      ]),
    ]),
    list("lst_player", { striped: true }, level),
    stack({ height: 128 }, [
      button("btn_ok", { kind: "cost", width: 320 }),
      label("lb_received", {
        role: "heading",
        tone: "gain",
        align: "center",
        key: "Activity_growth_funds_buy2",
      }),
    ]),
  ]),
);
