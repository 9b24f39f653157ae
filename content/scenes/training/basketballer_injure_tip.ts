/*
 * Shows a small tip card with a state picture, its text and a button of the cost kind.
 */
import { button, image, label, overlay, row, stack, tipCard } from "../../kit";

/**
 * Both texts use this style, since they lie in the same area of the card.
 */
const TEXT = { role: "small", tone: "light", lines: 4, valign: "middle" } as const;

export default overlay([
  tipCard({ name: "box_state_tip", at: { left: 0, top: 0 }, gap: 16 }, [
    stack({ height: 120 }, [
      row({}, [image("spt_state", { size: 56 }), label("rlb_desc", TEXT)]),
      label("lb_desc2", { ...TEXT, key: "training_cycle_recovertip" }),
    ]),
    button("btn_recover", { kind: "cost", width: 300, self: "center" }),
  ]),
]);
