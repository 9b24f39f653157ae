import type { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { GetSprnameAndCurNumber, type MedalCost } from "../data/medals/medalCosts";
import { ECurrencyType, ERechargeType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/**
 * The box of one cost. Its icon has a different name in each of the two dialogs with such boxes.
 */
type CostBox = Sprite & { lb_num: Label } & ({ img_icon: Sprite } | { spt_item: Sprite });

const ENOUGH_COLOR = "#2746e5";
const LACKING_COLOR = "#e53d26";
const BOX_GAP = 16;

/** Events after which the club may have more or less to spend on medals. */
export const BALANCE_EVENTS = [
  EGameEvent.GoldUpdate,
  EGameEvent.DiamondUpdate,
  EGameEvent.SkillMoneyUpdate,
  // A challenge pays materials, which have no event of their own.
  EGameEvent.ChallengeFinish,
] as const;

export function isLacking({ type, tid, number }: MedalCost): boolean {
  return number > GetSprnameAndCurNumber(type, tid).cur_number;
}

/** Shows a box for each cost, centred in their parent. A tap leads to where more can be had. */
export function drawCostItems(
  boxes: readonly CostBox[],
  costs: readonly (MedalCost | undefined)[],
): void {
  for (const [index, box] of boxes.entries()) {
    const cost = costs[index];
    box.visible = cost !== undefined;
    if (cost) drawCostItem(box, cost);
  }
  const shown = boxes.filter((box) => box.visible);
  for (const [index, box] of shown.entries()) {
    const middle = ((box.parent?.width ?? 0) + BOX_GAP) / 2;
    box.x = middle + (index - shown.length / 2) * (box.width + BOX_GAP);
  }
}

function drawCostItem(box: CostBox, cost: MedalCost): void {
  const { spr_name, cur_number } = GetSprnameAndCurNumber(cost.type, cost.tid);
  const icon = "img_icon" in box ? box.img_icon : box.spt_item;
  icon.skin = spr_name;
  const amounts = box.lb_num;
  amounts.text = `${g_game.tools.FormatNumber(cur_number)}/${g_game.tools.FormatNumber(cost.number)}`;
  amounts.color = isLacking(cost) ? LACKING_COLOR : ENOUGH_COLOR;
  UIScene.EasySetNormalClick(box, undefined, () => openSourceOf(cost));
}

function openSourceOf({ type, tid }: MedalCost): void {
  const { message, mgr_material_list } = g_game;
  if (type === ECurrencyType.MONEY) message.Send(EGameEvent.RechargeOpen, [ERechargeType.Gold]);
  else if (type === ECurrencyType.DIAMOND)
    message.Send(EGameEvent.RechargeOpen, [ERechargeType.Diamond]);
  else if (type === ECurrencyType.SKILL_MONEY) message.Send(EGameEvent.SkillMoneyExchangeOpen);
  else {
    mgr_material_list.InitExpMedalsTbl();
    const item = mgr_material_list.GetExpMedalByTid(tid);
    if (item) message.Send(EGameEvent.ChallengeItemDetailsOpen, item.id);
  }
}
