/*
 * Builds a keypad of four rows: the digits 1 to 9, then a text key, 0 and a delete key. The digit
 * keys are named by their value, from "btn_0" to "btn_9".
 */
import { box, button, color, image, type Piece, row } from "../../../kit";

/**
 * A width of 0 with `grow` makes the keys of a row share it equally, however long their labels
 * are.
 */
const KEY = { width: 0, grow: 1, height: 76, labelSize: 32 };

function digit(value: number): Piece {
  const look = { skin: undefined, fill: color.idleTab, radius: 12, labelColor: color.head };
  return button(`btn_${value}`, {
    ...KEY,
    ...look,
    label: String(value),
    labelPadding: [0, 0, 0, 0],
  });
}

const keys = (children: Piece[]) => row({ gap: 12 }, children);

/** The number keys, for `bindKeypad`. */
export const keypad = box("box_btn", { gap: 12 }, [
  [1, 4, 7].map((first) => keys([first, first + 1, first + 2].map(digit))),
  keys([
    button("btn_max", { ...KEY, kind: "neutral", labelSize: 26, key: "gaming_tip13" }),
    digit(0),
    button("btn_delete", { ...KEY, kind: "neutral" }, [
      image(undefined, { skin: "ui/player/backspace.png" }),
    ]),
  ]),
]);
