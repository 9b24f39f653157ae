import { g_game } from "../../../game/globals";
import type { ERemind } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";

/** Tells the home screen's reminder box whether a reminder is due, and returns `is_show`. */
export function remind(id: ERemind, is_show: boolean): boolean {
  g_game.message.Send(EGameEvent.PromptRefreshNewRemind, { id, is_show });
  return is_show;
}
