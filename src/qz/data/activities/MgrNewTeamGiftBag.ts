/*
 * Keeps a new club's purchase offer in step with the server. The manager holds one bag object for
 * its whole life and overwrites its fields with each message, whether that comes through
 * InitFromMessage or as the reply to the command from ReqData.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { NewTeamGiftBag, S2CNewTeamGiftBagResp } from "../../../proto/msgprotoclass_qz";
import { readPlayer } from "../players/CPlayerData";
import { CPurchaseGiftBag } from "../shop/CPurchaseGiftBag";

/** The products, by their `show_id`, that have a description of their own. */
const DESCRIPTIONS = new Map<number | undefined, { textKey: string }>([
  [12, { textKey: "noob_package_explain2" }],
  [13, { textKey: "noob_package_explain3" }],
]);

/**
 * Gold, diamonds and a player for a new club. The server may sell it even after its deadline, and
 * then it has no countdown.
 */
export class CNewTeamPurchaseGiftBag extends CPurchaseGiftBag {
  UpdateFromMessage(bag: NewTeamGiftBag): void {
    this.discount = bag.Discount;
    this.money = bag.Money;
    this.diamond = bag.Diamond;
    this.arr_player = [readPlayer(bag.ProtoPlayer)];
    this._product_tid = bag.ProductId;
    // The server's consent is not enough: without a known product there would be no name to show,
    // so the offer counts as unavailable.
    this.available = bag.CouldBuy === 1 && this.GetProduct() !== undefined;
    // The deadline runs from the club's creation. If that was at 1000 and the parameter is 500, it
    // is 1500: end_time is 1500 while the server time is 1499, and 0 from 1500 on.
    const deadline = g_game.mgr_role_info.create_time + g_game.GetParamVal(ZParameterIndex.TLP_861);
    this.end_time = this.available && deadline > g_game.GetServerTime() ? deadline : 0;
  }

  GetDesc(): string {
    // A missing product or a show_id outside the map falls back to the general description.
    return TR(DESCRIPTIONS.get(this.GetProduct()?.show_id)?.textKey ?? "noob_package_explain");
  }

  GetName(): string {
    const product = this.GetProduct();
    return product ? TR(product.name_key) : "";
  }
}

export class MgrNewTeamGiftBag implements DataManager<EnumCommandId.NewTeamGiftBag> {
  readonly new_team_gift_bag = new CNewTeamPurchaseGiftBag();

  InitFromMessage(bag: NewTeamGiftBag): void {
    this.new_team_gift_bag.UpdateFromMessage(bag);
  }

  ReqData(): DataRequest<EnumCommandId.NewTeamGiftBag> {
    const sendMsg = { TeamId: g_game.mgr_role_info.role_id, SubPlatform: g_game.net.channel };
    return { sendCmd: EnumCommandId.NewTeamGiftBag, sendMsg };
  }

  UpdateFromMessage(reply: S2CNewTeamGiftBagResp): void {
    this.InitFromMessage(reply.NewTeamGiftBag);
  }
}
