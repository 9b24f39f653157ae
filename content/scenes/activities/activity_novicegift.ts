/*
 * Offers a player together with gold and diamonds in a small window, with the price button at the
 * bottom. The player stands on a stage picture, and the two goods lie side by side below.
 */
import {
  avatar,
  button,
  COVER,
  color,
  column,
  dialog,
  glyph,
  image,
  label,
  message,
  radius,
  row,
  smallWindow,
  stack,
  stars,
} from "../../kit";
import { discountSticker } from "./parts/offer";

/**
 * The name makes both control names, so "gold" gives `box_gold` and `lb_gold`. The picture is
 * passed apart, as its file has a number too.
 */
function goods(name: string, picture: string) {
  const tile = { name: `box_${name}`, height: 136, fill: color.stripe, radius: radius.card };
  return row({ ...tile, padding: [0, 12], gap: 8 }, [
    image(undefined, { skin: `ui/recharge/${picture}.png`, size: 120 }),
    label(`lb_${name}`, { role: "title", align: "center" }),
  ]);
}

/**
 * The avatar ends at 16 + 232 = 248, so the texts starting at 260 clear it by 12.
 */
export default dialog(
  smallWindow({ title: "lb_title", titleKey: "recharge_diamond_first_recharge" }, [
    stack({ height: 264 }, [
      image("img_player_bg", { skin: "ui/activity/stage.png", at: COVER }),
      avatar("box_player_head", 232, { mouseEnabled: false, at: { left: 16, bottom: 0 } }),
      column({ width: 300, gap: 4, at: { left: 260, top: 96 } }, [
        label("lb_player", { role: "strong", tone: "gold" }),
        label("lb_player_name", { role: "title", tone: "light" }),
        stars("lst_player_star", { size: 26 }),
      ]),
      glyph("magnifying-glass", { at: { left: 16, top: 16 } }),
      discountSticker({ right: 12, top: 12 }),
    ]),
    row({}, [goods("gold", "gold_03"), goods("diamond", "diamond_03")]),
    message("lb_desc", { lines: 3 }),
    label("lb_get", { role: "strong", tone: "accent", align: "center" }),
    button("btn_ok", { kind: "cost", width: 320, self: "center" }),
  ]),
);
