import { button, COVER, image, label, overlay, row, stack, tapArea, tipCard } from "../../kit";

const TEXT = { role: "small", tone: "light", lines: 4, valign: "middle" } as const;

export default overlay([
  tapArea("btn_close_tip", { at: COVER }),
  tipCard({ name: "box_state_tip", mouseEnabled: true, at: { left: 0, top: 0 }, gap: 16 }, [
    stack({ height: 120 }, [
      row({}, [image("spt_state", { size: 56 }), label("rlb_desc", TEXT)]),
      label("lb_desc2", { ...TEXT, key: "training_cycle_recovertip" }),
    ]),
    button("btn_recover", { kind: "cost", width: 300, self: "center" }),
  ]),
]);
