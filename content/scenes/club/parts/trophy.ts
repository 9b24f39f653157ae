import { column, flag, image, label, type Piece, stack } from "../../../kit";

interface TrophyOptions {
  name?: string;
  /** Adds the label of the season in which it was won, for a dark ground. */
  dated?: boolean;
}

/** One trophy with its country's flag or its league's level, for `UICup.RefreshCup`. */
export function trophyCell(size: number, { name, dated }: TrophyOptions = {}): Piece {
  const corner = { right: 0, top: size - 32 };
  return column({ name, width: size, height: dated ? size + 48 : size, justify: "between" }, [
    image("cup", { size }),
    dated && label("season", { role: "strong", tone: "light", align: "center", height: 44 }),
    stack({ name: "nation", width: 40, height: 30, at: corner }, [flag("nationSpr")]),
    stack({ name: "level_box", width: 40, height: 32, at: corner }, [
      image("bg_level", { skin: "ui/club/level.png" }),
      label("level", { role: "small", bold: true, align: "center", width: 38 }),
    ]),
  ]);
}
