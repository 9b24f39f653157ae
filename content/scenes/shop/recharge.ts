/*
 * Lays out a dialog with a two-line description above five product cards. Cards 1 to 4 are upright
 * tiles in two rows, and card 5 is a wide one below them. The rank only numbers the boxes, from
 * box_item1 to box_item5.
 */
import { color, column, dialog, hero, image, label, largeWindow, row, section } from "../../kit";
import { discount, price, productBox, productTile } from "./parts/product";

/**
 * Of the 336 in height, 336 - 176 = 160 goes to the picture.
 */
const tile = (rank: number) => productTile(rank, "ui/recharge/card.png", 336, "rlb_amount");

/**
 * The right padding of 96 keeps the texts clear of the discount tag, which is 84 wide.
 */
const largest = productBox(
  5,
  {
    skin: "ui/recharge/card_wide.png",
    width: 640,
    height: 216,
    direction: "row",
    items: "center",
    gap: 40,
    padding: [0, 96, 4, 32],
  },
  [
    image("img_icon", { size: 192 }),
    column({ gap: 8 }, [
      label("lb_name", { role: "heading", align: "center", fontSize: 36 }),
      label("rlb_amount", { role: "strong", align: "center", fontSize: 32 }),
      price({ margin: [8, 0, 0, 0] }),
    ]),
    discount(24),
  ],
);

export default dialog(
  largeWindow({ title: "rlb_title", fill: color.stripe }, [
    hero({ height: 104, padding: [0, 24], justify: "center" }, [
      label("rlb_desc", { lines: 2, align: "center", valign: "middle", height: 80 }),
    ]),
    section({}, [row({}, [tile(1), tile(2)]), row({}, [tile(3), tile(4)]), largest]),
  ]),
);
