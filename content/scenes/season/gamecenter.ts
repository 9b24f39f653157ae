import {
  badge,
  COVER,
  color,
  column,
  dialog,
  flag,
  image,
  label,
  largeWindow,
  list,
  radius,
  stack,
} from "../../kit";

/** Keeps the white type readable until the picture has arrived. */
const BACKING = { fill: color.head, radius: radius.card };

const entry = column(
  { ...BACKING, height: 324, padding: [0, 300, 0, 36], justify: "center", gap: 8 },
  [
    image("img_bg", { at: COVER }),
    label("rlb_title", { role: "score", fontSize: 60, tone: "light", caps: true }),
    stack({ height: 60 }, [
      label("rlb_desc", { fontSize: 30, tone: "light", at: { left: 0, right: 0, top: 0 } }),
      stack({ name: "spt_country", width: 80, height: 60, at: { left: 0, top: 0 } }, [
        flag("img_country", 80),
      ]),
    ]),
    stack(
      { name: "img_prompt", width: 80, height: 40, visible: false, at: { left: 36, top: 32 } },
      [badge("lb_name", { width: 80, height: 40, fontSize: 22, fill: color.redDot })],
    ),
  ],
);

export default dialog(
  largeWindow({ title: "lb_title", titleKey: "match_title", padding: 24, fill: color.stripe }, [
    list("lst_event", { gap: 24, empty: false }, entry),
  ]),
);
