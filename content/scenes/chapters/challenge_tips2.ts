/*
 * Announces a won stage with three stars on a background of rays and a row of bonuses that scrolls
 * sideways. The window sets `close` to false, which leaves "btn_ok" as the only button laid out
 * here.
 */
import {
  actions,
  button,
  color,
  column,
  dialog,
  image,
  label,
  list,
  message,
  radius,
  row,
  section,
  smallWindow,
} from "../../kit";

const star = (name: string, size: number) =>
  image(name, { skin: "ui/challenge/icon_star.png", size });

/**
 * Four tiles fill the list exactly: 4 × 132 plus 3 gaps of 16 is its width of 576. The tile's
 * height equals the list's, so change both together.
 */
const reward = column(
  {
    width: 132,
    height: 132,
    fill: color.stripe,
    radius: radius.card,
    items: "center",
    justify: "center",
  },
  [
    image("img_bonus_icon", { size: 72 }),
    label("lb_bonus_val", { role: "heading", align: "center", width: 120 }),
  ],
);

export default dialog(
  smallWindow({ titleKey: "pve_level_won", close: false, padding: 0, gap: 0 }, [
    row({ height: 220, skin: "ui/challenge/rays.png", justify: "center", gap: 12 }, [
      star("img_star1", 120),
      star("img_star2", 156),
      star("img_star3", 120),
    ]),
    section({}, [
      message("rlb_title", { role: "heading", lines: 1 }),
      list(
        "lst_bonus",
        { scroll: "horizontal", width: 576, height: 132, gap: 16, empty: false },
        reward,
      ),
      actions([button("btn_ok", { key: "common_button_confirm", width: 280 })]),
    ]),
  ]),
);
