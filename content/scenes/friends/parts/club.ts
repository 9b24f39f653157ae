import {
  type BoxOptions,
  type Children,
  clubLogo,
  flag,
  label,
  listRow,
  type Piece,
  space,
  stack,
} from "../../../kit";

const LOGO = 72;

/** A club's logo, with its flag on the corner. */
export function flaggedLogo(): Piece {
  return stack({ width: LOGO + space.tight, height: LOGO }, [
    clubLogo("spt_head", LOGO, { at: { left: 0, top: 0 } }),
    flag("spt_country", 32, { at: { right: 0, bottom: 0 } }),
  ]);
}

/** The controls that `CContactItemHelper` fills, followed by the row's own buttons. */
export function clubRow(options: BoxOptions, buttons: Children = []): Piece {
  return listRow({ height: 96, ...options }, [
    flaggedLogo(),
    label("rlb_name", { overflow: "hidden", role: "heading" }),
    buttons,
  ]);
}
