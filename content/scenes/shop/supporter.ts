/*
 * Lays out a dialog in two sections. The upper one grows and pushes its two rows apart: a crest
 * with the texts on top, four benefits at the bottom. The lower one holds four product tiles.
 */
import {
  box,
  caption,
  color,
  column,
  dialog,
  image,
  label,
  largeWindow,
  row,
  section,
} from "../../kit";
import { productTile } from "./parts/product";

/**
 * The picture is 304 - 176 = 128 high. The amount is lb_amount here, while the recharge dialog
 * uses rlb_amount.
 */
const tile = (rank: number) => productTile(rank, "ui/recharge/card_pass.png", 304, "lb_amount");

/**
 * The place sets the names and the picture: 2 gives img_item_bg2, lb_item_name2 and benefit_2.png.
 */
function benefit(place: number) {
  return column({ width: 148, gap: 8 }, [
    image(`img_item_bg${place}`, { skin: `ui/recharge/benefit_${place}.png` }),
    label(`lb_item_name${place}`, { role: "small", tone: "light", align: "center", lines: 2 }),
  ]);
}

export default dialog(
  largeWindow({ title: "rlb_title", fill: color.stripe }, [
    section({ fill: color.plate, grow: 1, justify: "between", padding: [24, 24, 16, 24] }, [
      row({ gap: 24 }, [
        image(undefined, { skin: "ui/recharge/crest.png" }),
        box("box_head", {}, [
          label("lb_name", { role: "title", tone: "gold", fontSize: 48, caps: true }),
          caption("supporter_pitch", { tone: "mutedLight" }),
          label("rlb_desc", { role: "strong", tone: "light", height: 40 }),
        ]),
      ]),
      row({}, [1, 2, 3, 4].map(benefit)),
    ]),
    section({}, [row({}, [tile(1), tile(2)]), row({}, [tile(3), tile(4)])]),
  ]),
);
