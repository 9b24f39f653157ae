/*
 * Builds the row for one task, with picture, texts and progress, and the button that fits into its
 * reward place. Callers make the button first and pass it in, so each list chooses its own button
 * name.
 */
import {
  button,
  type Children,
  COVER,
  color,
  column,
  image,
  label,
  listRow,
  type Piece,
  progressBar,
  radius,
  row,
  sprite,
  stack,
  type TextOptions,
} from "../../../kit";

const READY = "#EAF7E4";
/**
 * Sizes both the button and the place that holds it, so the button covers "rlb_center" beneath it
 * exactly.
 */
const REWARD = { width: 148, height: 88 };

/** A button with the reward above the word for what it does. */
export function rewardButton(name: string, word: string, options: TextOptions = {}): Piece {
  const line = { bold: true, tone: "light", align: "center" } as const;
  return button(name, { ...REWARD, skin: "ui/basic/itembg_4_g.png" }, [
    column({ justify: "center" }, [label("rlb_award", line), label(word, { ...line, ...options })]),
  ]);
}

/** A card for one task. `badge` lies under its picture. */
export function taskRow(reward: Piece, badge: Children = []): Piece {
  const card = { radius: radius.card, at: { ...COVER, left: 16, right: 16, top: 4, bottom: 4 } };
  // "spt_ready" has the same bounds as "img_bg" and comes right after it, so it hides the plain
  // card when shown but stays behind the contents.
  return listRow({ height: 152, padding: [0, 28], gap: 12 }, [
    sprite("img_bg", { ...card, fill: color.card }),
    sprite("spt_ready", { ...card, fill: READY, borderColor: color.gain, borderWidth: 3 }),
    column({ width: 88, gap: 8, items: "center" }, [image("img_type", { size: 88 }), badge]),
    column({ grow: 1 }, [
      label("lb_name", { role: "heading" }),
      label("lb_explain", { role: "small", tone: "muted", lines: 2, height: 56, leading: 2 }),
      row({ gap: 12 }, [
        progressBar("pgb_count", { tone: "accent" }),
        label("lb_progress", { role: "small", bold: true, width: 128 }),
      ]),
    ]),
    stack(REWARD, [label("rlb_center", { role: "strong", align: "center" }), reward]),
  ]);
}
