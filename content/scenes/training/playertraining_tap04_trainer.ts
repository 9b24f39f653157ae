/*
 * Shows a trainer's details in a small window over a dimmed screen, with a button below the
 * description.
 */
import {
  actions,
  box,
  button,
  COVER,
  coachAvatar,
  color,
  column,
  flag,
  hero,
  label,
  message,
  overlay,
  row,
  section,
  smallWindow,
  sprite,
} from "../../kit";

/**
 * The dimming sprite comes first, so it lies behind the window. The name lb_name occurs four
 * times, in box_name and in box_desc1 to box_desc3, so only the box around it tells which one is
 * meant. The fourth line has rlb_price instead.
 */
export default overlay([
  sprite("spt_bg", { fill: color.dim, at: COVER }),
  smallWindow({ titleKey: "trainer_tip_title", padding: 0, gap: 0 }, [
    hero({ height: 240, padding: [0, 24, 0, 16] }, [
      row({ grow: 1, gap: 12 }, [
        coachAvatar("box_head", 216, { self: "end" }),
        column({}, [
          row({ name: "box_name", gap: 12 }, [
            flag("spt_country"),
            label("lb_name", { overflow: "hidden", role: "title" }),
          ]),
          [1, 2, 3].map((line) => box(`box_desc${line}`, {}, [label("lb_name", { height: 38 })])),
          box("box_desc4", {}, [label("rlb_price", { height: 38 })]),
        ]),
      ]),
    ]),
    section({}, [
      message("lb_desc", { lines: 2 }),
      actions([button("btn_ok", { key: "trainer_player", width: 240 })]),
    ]),
  ]),
]);
