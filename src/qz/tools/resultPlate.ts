import { g_game } from "../../game/globals";

const WIN = { skin: "ui/main/ditu_win.png", letter: "W", letter_cn: "胜", color: "#18400C" };
const LOSS = { skin: "ui/main/ditu_lose.png", letter: "L", letter_cn: "负", color: "#5A1414" };

/** The small plate that marks a match as won or lost. */
export function resultPlate(isWin: boolean): { skin: string; text: string; color: string } {
  const { skin, letter, letter_cn, color } = isWin ? WIN : LOSS;
  return { skin, color, text: g_game.is_cn_strict ? letter_cn : letter };
}
