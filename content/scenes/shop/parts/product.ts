import {
  type BoxOptions,
  BUTTON_LIP,
  BUTTON_SKINS,
  box,
  type Children,
  color,
  image,
  label,
  type Piece,
  radius,
  stack,
} from "../../../kit";

/** The whole card answers to a tap, so this only looks like a button. */
export function price(options: BoxOptions = {}): Piece {
  return stack(
    { height: 60, skin: BUTTON_SKINS.cost, padding: [0, 8, BUTTON_LIP, 8], ...options },
    [
      label("lb_price", {
        role: "strong",
        tone: "light",
        align: "center",
        fontSize: 28,
        height: 56,
      }),
    ],
  );
}

/** A tag on the card's right edge: a percentage, and a note under it that may be empty. */
export function discount(top: number): Piece {
  const centred = { align: "center", bold: true } as const;
  const tag = { fill: color.loss, radius: [radius.badge, 0, 0, radius.badge] as const };
  return box("box_discount", { width: 84, at: { top, right: 0 } }, [
    label("lb_discount1", { role: "heading", tone: "light", ...centred, ...tag }),
    label("lb_discount2", { role: "small", tone: "warning", ...centred }),
  ]);
}

export function productBox(rank: number, card: BoxOptions, children: Children): Piece {
  return box(`box_item${rank}`, { width: card.width }, [image("img_bg", card, children)]);
}

/** An upright card: the name, the picture, what is in it, the price. */
export function productTile(rank: number, skin: string, height: number, amount: string): Piece {
  const card = {
    skin,
    width: 312,
    height,
    direction: "column",
    padding: [12, 16, 20, 16],
  } as const;
  const picture = height - 176;
  return productBox(rank, { ...card, justify: "between" }, [
    label("lb_name", { role: "heading", align: "center", height: 36 }),
    image("img_icon", { size: picture, self: "center" }),
    label(amount, { role: "strong", align: "center", fontSize: 28 }),
    price({ margin: [6, 0, 0, 0] }),
    discount(60),
  ]);
}
