/*
 * Shows one club with its logo, league and two balances, and asks the player to go on or cancel.
 */
import {
  actions,
  button,
  clubLogo,
  column,
  currencyIcon,
  dialog,
  label,
  message,
  row,
  smallWindow,
  space,
  well,
} from "../../kit";

/**
 * The label holds just the figure, as the icon tells which currency it is.
 */
function balance(name: string, currency: "gold" | "diamond") {
  return row({ gap: space.tight }, [currencyIcon(currency, { size: 32 }), label(name)]);
}

/**
 * With the close option off, the two buttons are the ways out that this layout offers.
 */
export default dialog(
  smallWindow({ title: "rlb_title", close: false }, [
    message("rlb_tips", { lines: 1, fontSize: 26 }),
    well({ padding: space.margin }, [
      row({ gap: space.margin }, [
        clubLogo("spt_logo", 144),
        column({ gap: space.tight }, [
          label("rlb_team", { role: "heading", fontSize: 36 }),
          label("rlb_league", { tone: "muted" }),
          balance("rlb_gold", "gold"),
          balance("rlb_diamond", "diamond"),
        ]),
      ]),
    ]),
    label("rlb_tips2", { role: "heading", align: "center" }),
    message("rlb_warning", { lines: 1, tone: "warning" }),
    actions([button("btn_cancel", { kind: "neutral" }), button("btn_ok")]),
  ]),
);
