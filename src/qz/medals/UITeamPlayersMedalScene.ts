/*
 * Fills the medal page of a player: the skill money, the basic medal, the six-attribute medals and
 * the skill slots. `RefreshUI` draws the first two directly and hands the others to lists, whose
 * callbacks draw cell by cell. It runs again on each balance event, since what can be afforded may
 * have changed.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { PlayerPageScene } from "../players/PlayerPageScene";
import { EMeadalIllustrationsOpenType, EMeadalIllustrationsTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawBasicMedal } from "./basicMedalCard";
import { BALANCE_EVENTS } from "./costItems";
import { drawSixAttributeCell } from "./sixAttributeCell";
import { drawSkillSlotCell } from "./skillSlotCell";

/** A player's medals. Those of another club's player can only be looked at. */
export class UITeamPlayersMedalScene extends PlayerPageScene<Layout<"scene/basketballer_tap02">> {
  override OnInitialize(): void {
    const { list_pow, list_medal, btn_medal_all, btn_add } = this.ui;
    this.ListUpdateCallback(list_pow, (cell, index, value: number) => {
      // The position in the list is the slot's number less one: index 0 draws slot 1. The order of
      // the player's array must therefore stay the order of the slots.
      if (this.player) drawSixAttributeCell(cell, this.player, index + 1, value);
    });
    this.ListUpdateCallback(list_medal, (cell, index, value: number) => {
      if (this.player) drawSkillSlotCell(cell, this.player, index + 1, value);
    });
    UIScene.EasySetNormalClick(btn_medal_all, this, () =>
      g_game.message.Send(EGameEvent.TeamPlayerMedalListOpen, {
        tab: EMeadalIllustrationsTab.AtkSkills,
        open_type: EMeadalIllustrationsOpenType.Show,
      }),
    );
    UIScene.EasySetNormalClick(btn_add, this, () =>
      g_game.message.Send(EGameEvent.SkillMoneyExchangeOpen),
    );
    for (const event of BALANCE_EVENTS) this.On(event, this.RefreshUI);
  }

  RefreshUI(): void {
    const { ui, player } = this;
    // A balance event may arrive while no player is set; there is nothing to draw then.
    if (!player) return;
    ui.lb_num.text = g_game.tools.FormatNumber(g_game.mgr_currency.skill_money);
    drawBasicMedal(ui, player);
    ui.list_pow.array = player.GetFundamentalSkill();
    ui.list_medal.array = player.GetSkill();
  }
}
