/*
 * Builds the tips that explain parts of the player window. Their box has the same size and
 * centring as that window's contents, so the offsets are measured from the same corner and must be
 * adjusted when the window's layout moves. The box lets the mouse through where no tip lies.
 */
import {
  box,
  button,
  CENTER,
  inner,
  label,
  overlay,
  type Piece,
  richLabel,
  sprite,
  tipCard,
} from "../../kit";
import { PLAYER_WINDOW } from "./parts/playerWindow";

/** Each lies just below the fact that it explains. The code fits its height to the text. */
function textTip(name: string, left: number, top: number, width: number): Piece {
  return tipCard({ name, width, at: { left, top } }, [
    richLabel("rlb_text", { tone: "light", lines: 1 }),
  ]);
}

/**
 * The text starts at 56, the picture's 40 plus a space of 16, and ends at 456, within the tip's
 * 504.
 */
function state(place: number): Piece {
  const text = label("lb_desc", { tone: "light", width: 400, at: { left: 56, centerY: 0 } });
  return sprite(`spt_state${place}`, { size: 40 }, [inner(text)]);
}

export default overlay([
  box("box_tips", { ...PLAYER_WINDOW, at: CENTER, mouseThrough: true }, [
    textTip("box_nation_tip", 216, 164, 280),
    textTip("box_age_tip", 64, 384, 480),
    textTip("box_age_lock_tip", 64, 384, 480),
    textTip("box_pay_tip", 184, 280, 480),
    tipCard({ name: "box_state_tip", width: 504, gap: 12, at: { left: 64, top: 92 } }, [
      [1, 2, 3].map(state),
      button("btn_recover", {
        kind: "cost",
        size: "medium",
        width: 280,
        key: "Game_Shape_injury_accelerate",
        self: "center",
      }),
    ]),
  ]),
]);
