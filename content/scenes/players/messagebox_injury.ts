/*
 * Lays out the small window for shortening an injury at a price in diamonds. A minus and a plus
 * button stand on either side of the number of days, and the cost is shown under a divider. The
 * days and the cost have no text here, so both must be filled in and kept in step when a button is
 * pressed.
 */
import {
  actions,
  amount,
  button,
  color,
  dialog,
  divider,
  hero,
  iconButton,
  image,
  label,
  row,
  section,
  smallWindow,
} from "../../kit";

/**
 * One look for the minus and the plus button, so they stay a matching pair.
 */
const step = { fill: color.action, color: color.white };

export default dialog(
  smallWindow({ titleKey: "Game_Shape_injury_accelerate", close: false, padding: 0, gap: 0 }, [
    hero({ height: 184, items: "center", justify: "center" }, [
      image(undefined, { skin: "ui/player/first_aid.png" }),
    ]),
    section({}, [
      row({ height: 64 }, [
        label("rlb_day", { key: "Injury_recover_day", tone: "muted" }),
        iconButton("btn_less", "minus", step),
        label("lb_day", { role: "heading", align: "center", width: 128 }),
        iconButton("btn_add", "plus", step),
      ]),
      divider(),
      row({ height: 56 }, [
        label("rlb_desc", { key: "Injury_recover_cost", tone: "muted" }),
        amount("lb_cost", "diamond", { width: 176 }),
      ]),
      actions([
        button("btn_cancel", { kind: "neutral", key: "Button_cancel" }),
        button("btn_ok", { kind: "cost", key: "Button_confirm" }),
      ]),
    ]),
  ]),
);
