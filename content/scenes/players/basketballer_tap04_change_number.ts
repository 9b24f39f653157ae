import {
  button,
  color,
  dialog,
  hero,
  image,
  label,
  message,
  type Piece,
  row,
  section,
  smallWindow,
  stack,
} from "../../kit";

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

export default dialog(
  smallWindow({ titleKey: "Custom_number_title", padding: 0, gap: 0 }, [
    hero({ height: 232, items: "center", justify: "center", gap: 4 }, [
      stack({ width: 168, height: 168 }, [
        image(undefined, { skin: "ui/player/shirt.png", size: 168 }),
        label("rlb_num", { role: "score", tone: "light", align: "center", margin: [28, 0, 0, 0] }),
      ]),
      label("rlb_name", {
        key: "Custom_number_current_number",
        tone: "muted",
        align: "center",
        width: 480,
      }),
    ]),
    section({ gap: 12 }, [
      [1, 4, 7].map((first) => keys([first, first + 1, first + 2].map(digit))),
      keys([
        button("btn_max", { ...KEY, kind: "neutral", labelSize: 26, key: "gaming_tip13" }),
        digit(0),
        button("btn_delete", { ...KEY, kind: "neutral" }, [
          image(undefined, { skin: "ui/player/backspace.png" }),
        ]),
      ]),
      message("lb_tip", { key: "Custom_number_tip", tone: "muted", fontSize: 22, lines: 2 }),
      button("btn_ok", { width: 320, self: "center" }),
    ]),
  ]),
);
