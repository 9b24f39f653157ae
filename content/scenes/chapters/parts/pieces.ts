/*
 * Small pieces shared by the chapter scenes: a plus button, a star and the energy bar.
 */
import {
  type BoxOptions,
  color,
  column,
  currencyIcon,
  iconButton,
  image,
  label,
  type Piece,
  progressBar,
  row,
} from "../../../kit";

export const more = (name: string) =>
  iconButton(name, "plus", { size: 48, fill: color.gain, color: color.white });

/**
 * Pass undefined as the name for a star that is mere decoration.
 */
export const star = (name: string | undefined, size: number) =>
  image(name, { skin: "ui/basic/icon_star.png", size });

interface EnergyNames {
  buy: string;
  bar: string;
  number: string;
  /**
   * Without this name, the bar is built without a label for the time.
   */
  time?: string;
}

export const LIST_ENERGY: EnergyNames = {
  buy: "btn_buy_physical",
  bar: "pgb_physical",
  number: "lb_physical_num",
  time: "lb_physical_time",
};

/** The controls of a `CApBar`. */
export function energyBar(
  { buy, bar, number, time }: EnergyNames,
  options: BoxOptions = {},
): Piece {
  // `options` come last, so a caller's height or gap replaces the 80 or 12 given here.
  return row({ height: 80, gap: 12, ...options }, [
    currencyIcon("energy", { size: 48 }),
    column({ gap: 2 }, [
      row({ gap: 0 }, [
        label(number, { role: "heading", width: 88 }),
        time !== undefined && label(time, { role: "small", tone: "muted", align: "right" }),
      ]),
      progressBar(bar, { tone: "gain" }),
    ]),
    more(buy),
  ]);
}
