/*
 * Shows one of four explanatory boxes about a player and sizes it to its contents. SetPlayerData
 * has to run before ShowIndex, which does nothing while no player is stored. ShowIndex remembers
 * the chosen tip, so RefreshUI can draw the same one again from the player's current data. Showing
 * starts the dismissal helper and hiding ends it, whether the hide comes from that helper, from
 * closing, or from a states tip with nothing to list.
 */
import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Layout } from "../../ui";
import { TipDismissal } from "../common/TipDismissal";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPlayerAttr } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawStates, shownStates } from "./shownStates";

export enum EPlayerTip {
  Nation = 0,
  Age = 1,
  Salary = 2,
  States = 3,
}

/** The tip that explains a fact in the header, such as the player's age, when it is tapped. */
export class UITeamPlayersTipScene extends UIScene<Layout<"scene/basketballer_bg_tip">> {
  private _player?: CPlayerData;
  private _is_player_form = true;
  private _shown = EPlayerTip.Nation;
  private _dismissal?: TipDismissal;

  SetPlayerData(player: CPlayerData, isPlayerForm: boolean): void {
    this._player = player;
    this._is_player_form = isPlayerForm;
  }

  override OnInitialize(): void {
    this._dismissal = new TipDismissal(this.ui, () => this._Hide());
    UIScene.EasySetNormalClick(this.ui.btn_recover, this, this._OnRecoverClick);
  }

  override OnOpen(): void {
    // A tip still on screen is drawn again, while a hidden one stays hidden.
    if (this.visible) this.RefreshUI();
  }

  override OnClose(): void {
    this._Hide();
  }

  ShowIndex(tip: EPlayerTip): void {
    const { ui, _player: player } = this;
    if (!player) return;
    this._shown = tip;
    this.visible = true;
    // Begin comes before the drawing, because _ShowStates may hide the tip at once. In the other
    // order, End would run first and the dismissal would stay active for a hidden tip.
    this._dismissal?.Begin(tip);
    // Clears the text boxes first, as _ShowText only turns a box on. Without this, the box of the
    // previous tip would stay visible beside the new one.
    for (const box of [ui.box_nation_tip, ui.box_age_tip, ui.box_age_lock_tip, ui.box_pay_tip]) {
      box.visible = false;
    }
    ui.box_state_tip.visible = tip === EPlayerTip.States;

    if (tip === EPlayerTip.States) this._ShowStates(player);
    else if (tip === EPlayerTip.Age) this._ShowAge(player);
    else if (tip === EPlayerTip.Salary) this._ShowText(ui.box_pay_tip, salaryText(player));
    else this._ShowText(ui.box_nation_tip, TR(`countryname_${player.playerNational}`));
  }

  RefreshUI(): void {
    this.ShowIndex(this._shown);
  }

  private _ShowAge(player: CPlayerData): void {
    const { count_days_to_grow, now_age } = player.GetAgeTipInfo();
    const paragraphs = [TR("player_age_desc", count_days_to_grow)];
    if (now_age >= g_game.GetParamVal(EParameter.RetirementWarningAge)) {
      paragraphs.push(TR("player_age_retire_tip", now_age));
    }
    // An untradeable player gets one more paragraph and the locked variant of the box.
    if (player.untradeable) paragraphs.push(TR("player_age_show", tradeAge(player)));
    const { box_age_tip, box_age_lock_tip } = this.ui;
    this._ShowText(player.untradeable ? box_age_lock_tip : box_age_tip, paragraphs.join("\n\n"));
  }

  private _ShowText(box: Sprite & { rlb_text: Label }, text: string): void {
    const label = box.rlb_text;
    box.visible = true;
    label.height = 0;
    label.text = text;

    // The label's top offset serves as the bottom margin too: with y at 10 and text 60 high, the
    // box becomes 80 high.
    box.height = label.textHeight + 2 * label.y;
  }

  private _ShowStates(player: CPlayerData): void {
    const { box_state_tip: box, spt_state1, spt_state2, spt_state3, btn_recover } = this.ui;
    const icons = [spt_state1, spt_state2, spt_state3];
    const states = shownStates(player, this._is_player_form);
    if (states.length === 0) {
      this._Hide();
      return;
    }
    drawStates(states, icons);
    btn_recover.visible = this._is_player_form && player.IsInjure() && player.GetIsSelfPlayer();

    const margin = spt_state1.y;
    // Relies on at least one state, ensured by the return above, and on no more states than the
    // three icons.
    const last = icons[states.length - 1];
    btn_recover.y = last.y + last.height + margin;
    // With a margin of 10 and a last icon at 50 that is 30 high, the button sits at 90. If it is
    // 40 high and visible, the box is 140 high, otherwise it ends at 90.
    box.height = btn_recover.y + (btn_recover.visible ? btn_recover.height + margin : 0);
  }

  private _Hide(): void {
    this.visible = false;
    this._dismissal?.End();
  }

  private _OnRecoverClick(): void {
    if (this._player)
      g_game.message.Send(EGameEvent.PlayerInjureRecoverOpen, this._player.playerId);
  }
}

/** The age from which a young player may be traded. */
function tradeAge(player: CPlayerData): number {
  // Rounds up, so 18.2 is shown as 19.
  return Math.ceil(player.GetSingleAttribute(EPlayerAttr.Spare29));
}

function salaryText(player: CPlayerData): string {
  const [now, next] = [player.playerSalary, player.GetNextSalary()];
  return TR(
    "common_player_salary_tip",
    g_game.tools.FormatNumber(now),
    g_game.tools.FormatNumber(next),
  );
}
