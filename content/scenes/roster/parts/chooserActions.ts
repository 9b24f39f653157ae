import { actions, button, type Piece } from "../../../kit";

/** The foot of a window in which players are chosen. */
export function chooserActions(): Piece {
  return actions([
    button("btn_cancel", { kind: "neutral", key: "Button_cancel" }),
    button("btn_ok", { key: "Button_confirm" }),
  ]);
}

/** For the window's head. */
export function scheduleButton(): Piece {
  return button("btn_schedule", { size: "small", width: 160, key: "Lineup_button" });
}
