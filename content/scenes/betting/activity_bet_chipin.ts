/*
 * Lays out the small window in which a player sets a stake in gold. The amount stands on top, the
 * slider between its minus and plus buttons changes it, and the buttons for the least and the most
 * stand at the two ends of the range. The labels for the amounts carry no text of their own, and
 * nothing here handles a tap.
 */
import {
  actions,
  button,
  caption,
  color,
  currencyIcon,
  dialog,
  iconButton,
  label,
  row,
  slider,
  smallWindow,
  space,
  well,
} from "../../kit";

const small = { role: "small", tone: "muted" } as const;
const step = { size: 64, fill: color.action, color: color.white };

/**
 * The slider's `min` of 1 keeps a stake of 0 out of its range; no upper end is set here.
 */
export default dialog(
  smallWindow({ title: "rlb_title", titleKey: "gaming_tip6" }, [
    well({}, [
      caption("gaming_stake", { tone: "muted", align: "center" }),
      row({ justify: "center" }, [
        currencyIcon("gold", { name: "img_stake", size: 64 }),
        label("lb_bided_gold", { role: "score", width: 152 }),
      ]),
    ]),
    row({ gap: space.tight }, [
      iconButton("btn_sub", "minus", step),
      slider("slid_change", { min: 1 }),
      iconButton("btn_add", "plus", step),
    ]),
    row({}, [
      button("btn_min", { key: "gaming_least", size: "small" }),
      label("lb_min", small),
      label("lb_max", { ...small, align: "right" }),
      button("btn_max", { key: "gaming_most", size: "small" }),
    ]),
    row({ height: 56 }, [
      currencyIcon("gold"),
      label("lb_gold_title", { key: "gaming_tip29", tone: "muted" }),
      label("lb_gold", { role: "strong", align: "right" }),
    ]),
    actions([button("btn_ok", { key: "gaming_tip6", kind: "cost", width: 280 })]),
  ]),
);
