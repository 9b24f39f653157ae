import { Application } from "../../game/Application";
import { g_game } from "../../game/globals";

/** Returns a value from the parameter table. Reports a missing id, and returns 0 for it. */
export function GetParamVal(id: number): number {
  const entry = g_game.zdb.parameter.GetData(id);
  if (entry) return entry.Value;
  const complaint = `param error : id = ${id}`;
  Application.MessageTip(complaint);
  console.error(complaint);
  return 0;
}
