// What the rows of the market's lists are made of.
import {
  box,
  button,
  type Children,
  currencyIcon,
  flag,
  image,
  label,
  list,
  listRow,
  type Piece,
  radius,
  row,
  stack,
  stars,
} from "../../../kit";
import { medal } from "../../medals/parts/medal";

/** The widths of the columns that heads and rows share. */
export const COLUMNS = { age: 76, price: 124, time: 124, level: 120 };

const MEDAL = 40;
const LINE = { height: 44, gap: 8 };

export function lotRow(height: number, children: Children): Piece {
  return listRow({ height, padding: [0, 16], gap: 8 }, children);
}

export const line = (children: Children) => row(LINE, children);

export const name = line([
  // With one flag named here, the market waits for all of them before it opens.
  flag("spt_country", 32, { skin: "ui/nation/0.png" }),
  label("lb_name", { role: "heading", fontSize: 28, overflow: "hidden" }),
]);

const SHIRT = { size: 96, at: { centerX: 0, top: 0 } };
const PRINT = { role: "heading", align: "center", width: 52, height: 28 } as const;

/**
 * Lots come without the player's face, so a jersey stands for him, with his positions on its chest.
 */
export const positions = stack({ width: 76, height: 96 }, [
  image(undefined, { skin: "ui/market/shirt.png", ...SHIRT }),
  image("img_trim", { skin: "ui/market/shirt_trim.png", ...SHIRT }),
  label("lb_adv1", { ...PRINT, fontSize: 24, at: { centerX: 0, top: 30 } }),
  label("lb_adv2", { ...PRINT, fontSize: 22, at: { centerX: 0, top: 58 } }),
]);

export const quality = stars("lst_star", { size: 22 });

export const medals = list(
  "lst_medal",
  { width: 4 * MEDAL, height: MEDAL, scroll: "horizontal", empty: false, mouseEnabled: false },
  medal(MEDAL, { frame: "spt_frame" }),
);

export const speciality = image("img_kind", { size: 64, margin: [0, 8, 0, 0] });

export const price = row({ width: COLUMNS.price, gap: 4 }, [
  label("lb_gold", { role: "heading", align: "right" }),
  currencyIcon("gold", { name: "spt_gold", size: 24 }),
]);

export const timeLeft = label("lb_time", { role: "heading", align: "right", width: COLUMNS.time });

/** Says that the club has bid on the lot, or is watching it. */
export const sign = stack(
  { name: "img_sign", width: 116, height: 34, radius: radius.badge, borderWidth: 3 },
  [label("lb_sign", { role: "small", bold: true, tone: "light", align: "center" })],
);

const ON_BUTTON = { bold: true, tone: "light", align: "center" } as const;

export const bidButton = button("btn", { width: 148, labelSize: 22, margin: [0, 0, 0, 12] }, [
  box("box_bid", { width: 140, height: 64 }, [
    label("lb_bid", { ...ON_BUTTON, role: "small", height: 28 }),
    label("lb_num", { ...ON_BUTTON, role: "heading", height: 36 }),
  ]),
]);
