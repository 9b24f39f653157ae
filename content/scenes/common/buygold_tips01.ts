/*
 * Builds a small dialog for buying a currency with gold: a hero with a picture, the amount gained
 * and a round discount badge, then a section with the buy button and the time of renewal. Window
 * padding and gap are zero, so the hero and the section bring their own spacing. On the button,
 * the icon and the three texts start from one shared position and would overlap if left there. The
 * old price is a label piece copied with `children` added, so its strike-through line moves and
 * hides together with it.
 */
import {
  box,
  button,
  caption,
  color,
  currencyIcon,
  dialog,
  glyph,
  hero,
  image,
  label,
  node,
  row,
  section,
  smallWindow,
  space,
} from "../../kit";

/**
 * Serves as width and height, and its half, 56, as the radius, which makes the badge a circle. The
 * two labels in it take 42 + 28 = 70 of the 112, so there is room for slightly larger texts.
 */
const DISCOUNT_SIZE = 112;

/** The code sizes these to their texts and lines them up. */
const onButton = {
  role: "strong",
  tone: "light",
  width: 96,
  at: { left: 0, centerY: -2 },
} as const;

/** Drawn for skill money. The sale of energy changes its pictures and its foot. */
export default dialog(
  smallWindow({ title: "lb_title", titleKey: "Honorskill_Buy_Title", padding: 0, gap: 0 }, [
    hero({ padding: [space.margin, 0, 0, 0], items: "center" }, [
      image("img_main", { skin: "ui/honor_01.png", size: 224 }),
      row({ width: 160, gap: space.tight, justify: "center" }, [
        currencyIcon("skillMoney", { name: "img_bonus_icon1", size: 48 }),
        label("lb_bonus_val1", { role: "title", fontSize: 56, width: 96 }),
      ]),
      box(
        "spt_off",
        {
          width: DISCOUNT_SIZE,
          height: DISCOUNT_SIZE,
          radius: DISCOUNT_SIZE / 2,
          fill: color.loss,
          justify: "center",
          at: { top: space.margin, right: 64 },
        },
        [
          label("lb_off", { role: "title", tone: "light", align: "center", height: 42 }),
          label("lb_off2", { role: "strong", tone: "light", align: "center", height: 28 }),
        ],
      ),
    ]),
    section({}, [
      label("lb_use", { align: "center" }),
      button("btn_ok", { kind: "cost", width: 440, self: "center" }, [
        currencyIcon("gold", { name: "img_price", size: 36, at: onButton.at }),
        {
          ...label("lb_old_price", { ...onButton, bold: false }),
          children: [
            node("Sprite", {
              name: "spt_del_line",
              width: 96,
              height: 2,
              fill: color.white,
              at: { left: 0, centerY: 1 },
            }),
          ],
        },
        label("lb_cur_price", { ...onButton, fontSize: 34 }),
        label("lb_buy", { ...onButton, fontSize: 28, key: "Honorskill_Buy_Button" }),
      ]),
      row({ gap: space.tight }, [
        row({ name: "box_time_name", width: 364, gap: space.tight }, [
          caption("skill_money_renewal", { tone: "muted", align: "right" }),
          glyph("clock", { size: 26, tint: color.accent }),
        ]),
        label("lb_time_val", { role: "strong", tone: "accent" }),
      ]),
    ]),
  ]),
);
