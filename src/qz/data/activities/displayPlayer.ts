import { g_game, TR } from "../../../game/globals";
import { ProtoPlayer } from "../../../proto/msgprotoclass_qz";
import { USUAL_FORM } from "../../tools/playerStates";
import { type CPlayerData, readPlayer } from "../players/CPlayerData";
import { viewedAttributes, viewedFace } from "./playerView";

/** A placeholder for showing the player in a login gift. He has no id and joins no squad. */
export function GetFakeAwardProtoPlayer(viewId: number): CPlayerData | undefined {
  const row = g_game.zdb.playerview.GetData(viewId);
  if (!row) return undefined;
  return readPlayer(
    new ProtoPlayer({
      PlayerId: "0",
      Name: TR(row.Name),
      Age: row.AGE,
      Number: 1,
      Height: row.HeightMS,
      BMI: row.BMI,
      National: g_game.mgr_role_info.country,
      Face: { ObjN32Array: viewedFace(row) },
      ObjN32Array: viewedAttributes(row),
      Status: USUAL_FORM,
      LastAgeAddTime: -1,
      Salary: 1,
    }),
  );
}
