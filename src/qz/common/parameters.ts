import { Application } from "../../game/Application";
import { g_game } from "../../game/globals";

/** Returns 0 for an id that the parameter table lacks, and reports it. */
export function GetParamVal(id: number): number {
  const entry = g_game.zdb.parameter.GetData(id);
  if (entry) return entry.Value;
  const complaint = `param error : id = ${id}`;
  Application.MessageTip(complaint);
  console.error(complaint);
  return 0;
}
