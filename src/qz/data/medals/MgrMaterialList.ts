import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { MaterialList, S2CGetMaterialResp } from "../../../proto/msgprotoclass_qz";
import type { Award } from "../../common/awardBox";

/** One kind of experience medal, as the item table describes it. */
export interface ExpMedal {
  tid: number;
  /** The row of the item table. */
  id: number;
  icon: number;
  name: string;
  usage1: string;
  usage2: string;
}

/** How many items of each kind the club owns. */
export class MgrMaterialList implements DataManager<EnumCommandId.GetMaterial> {
  /** Empty until `InitExpMedalsTbl` is called. */
  tbl_exp_medals = new Map<number, ExpMedal>();
  private _map_material = new Map<number, number>();

  /** Every list is complete: if a kind is missing, the club has none of it. */
  InitFromMessage({ MaterialArray }: MaterialList): void {
    this._map_material = new Map(MaterialArray.map(({ Tid, Num }) => [Tid, Num]));
  }

  ReqData(): DataRequest<EnumCommandId.GetMaterial> {
    return {
      sendCmd: EnumCommandId.GetMaterial,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CGetMaterialResp): void {
    this.InitFromMessage(reply.HaveMaterialList);
  }

  /** Call for an award whose reply leaves out the new list. Reloads it if the award has medals. */
  OnAward(award: Award | undefined): void {
    if (award?.arr_exp_medals?.length) g_game.mgr_schedule.moments.MarkOld(this);
  }

  GetMaterialNum(tid: number): number {
    return this._map_material.get(tid) ?? 0;
  }

  InitExpMedalsTbl(): void {
    const { item } = g_game.zdb;
    const rows = item.rows.filter((_, index) => item.HasId(index + 1));
    this.tbl_exp_medals = new Map(
      rows.map(({ Type1, ID, Icon, Name, Usage1, Usage2 }) => [
        Type1,
        { tid: Type1, id: ID, icon: Icon, name: Name, usage1: Usage1, usage2: Usage2 },
      ]),
    );
  }

  GetExpMedalByTid(tid: number | undefined): ExpMedal | undefined {
    return tid === undefined ? undefined : this.tbl_exp_medals.get(tid);
  }
}
