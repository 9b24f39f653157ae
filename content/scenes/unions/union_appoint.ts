/*
 * Lets the user choose one of two positions for a club. Each position is a line with a radio mark,
 * a name and three checks, one for each right: to invite, to approve and to kick out. The headings
 * above are built apart from the lines and line up through shared sizes. Cancel and confirm stand
 * below.
 */
import {
  actions,
  button,
  clubLogo,
  color,
  dialog,
  glyph,
  image,
  label,
  type Piece,
  radius,
  row,
  smallWindow,
  space,
  stack,
  tapArea,
} from "../../kit";

/**
 * Width of a heading and of the check under it.
 */
const RIGHT_WIDTH = 108;
/**
 * The heading row and the position lines share this gap and padding. As both end at the right, the
 * checks then fall under their headings.
 */
const LINE = { gap: space.tight, padding: [0, space.gap] } as const;

const heading = (name: string, key: string) =>
  label(name, { key, role: "small", tone: "muted", align: "center", width: RIGHT_WIDTH });

/**
 * The whole line answers to a tap, not just the radio mark.
 */
function position(line: number): Piece {
  // The first number is the line and the second the right, in the order of the headings: spr_2_3
  // is the check for kicking out in the second line.
  const marks = [1, 2, 3].map((right) =>
    stack({ width: RIGHT_WIDTH, height: 40 }, [
      glyph("check", { name: `spr_${line}_${right}`, tint: color.gain }),
    ]),
  );
  const plate = { height: 88, fill: color.stripe, radius: radius.button };
  return tapArea(`item${line}`, { ...LINE, ...plate, direction: "row", items: "center" }, [
    stack({ width: 40, height: 40 }, [
      image(undefined, { skin: "ui/kit/radio_off.png", size: 40 }),
      image(`select${line}`, { skin: "ui/kit/radio_on.png", size: 40 }),
    ]),
    label(`lb${line}`, { role: "strong" }),
    marks,
  ]);
}

export default dialog(
  smallWindow({ title: "rlb_title", titleKey: "union_appliance_title" }, [
    row({}, [clubLogo("spr_logo", 80), label("rlb_name", { overflow: "hidden", role: "heading" })]),
    row({ ...LINE, justify: "end" }, [
      heading("head_invite", "union_appliance_invite"),
      heading("head_approve", "union_appliance_approval"),
      heading("head_kick", "union_appliance_kickout"),
    ]),
    position(1),
    position(2),
    actions([
      button("btn_cancel", { key: "Button_cancel", kind: "neutral" }),
      button("btn_ok", { key: "Button_confirm" }),
    ]),
  ]),
);
