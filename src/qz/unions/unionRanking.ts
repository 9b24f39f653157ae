import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ERankType } from "../data/rankings/MgrRank";
import { EGameEvent } from "../QGameEvent";

/** Makes a button open the ranking of unions, or hides it in the China-restricted mode. */
export function linkToRanking(button: Sprite): void {
  button.visible = !g_game.is_cn_strict;
  UIScene.EasySetNormalClick(button, undefined, () =>
    g_game.message.Send(EGameEvent.RankOpen, ERankType.League, g_game.mgr_role_info.country),
  );
}
