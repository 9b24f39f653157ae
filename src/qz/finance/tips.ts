/*
 * Sends the event that opens a text tip 30 units above the finger: 200 becomes 170.
 */
import { g_game } from "../../game/globals";
import { EGameEvent } from "../QGameEvent";

const ABOVE_FINGER = 30;
const LOOK = { max_w: 500, leading: 10 };

export function showTipAbove(text: string, x: number, fingerY: number): void {
  g_game.message.Send(EGameEvent.CommonTipsOpen, { text, x, y: fingerY - ABOVE_FINGER, ...LOOK });
}
