/*
 * Lets the user choose how many days to take off an injury, shows the diamond price of that choice
 * and sends the request once it is confirmed. The open event brings a player id, from which the
 * scene looks up the record and works out the largest choice. OK hands the record and the days to
 * `offerRecovery` and closes the dialog at once. The checks, the question and the report therefore
 * run in module functions that use nothing of the scene.
 */
import { clamp } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EGameEvent } from "../QGameEvent";
import { injuredDays } from "../tools/playerStates";

const NOTHING_TO_HEAL = 6601;
const TOO_FEW_DIAMONDS = 6602;

/** Shortens the injury of one of the club's players by some days, for diamonds. */
export class UIPlayerInjureRecoverTip extends UIController<[playerId: string]> {
  readonly name = "UIPlayerInjureRecoverTip";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/messagebox_injury.scene", UIPlayerInjureRecoverScene);
    this.On(EGameEvent.PlayerInjureRecoverOpen, this.Open);
    this.On(EGameEvent.PlayerInjureRecoverClose, this.Close);
  }
}

class UIPlayerInjureRecoverScene extends UIScene<Layout<"scene/messagebox_injury">> {
  private _days = 1;
  private _most_days = 1;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_cancel, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_less, this, () => this._Choose(this._days - 1));
    UIScene.EasySetNormalClick(this.ui.btn_add, this, () => this._Choose(this._days + 1));
  }

  override OnOpen(playerId: string): void {
    const player = g_game.mgr_roster.FindPlayerData(playerId);
    if (!player) {
      close();
      return;
    }
    // The price table has one row per number of days, so its length caps the choice as well as the
    // injury does. With 12 days left and 7 rows, the most is 7.
    this._most_days = Math.min(injuredDays(player), g_game.zdb.injury_recover.rowCount);
    this._Choose(1);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, () => {
      offerRecovery(player, this._days);
      close();
    });
  }

  private _Choose(days: number): void {
    const { lb_day, lb_cost, btn_less, btn_add } = this.ui;
    this._days = clamp(days, 1, this._most_days);
    lb_day.text = TR("common_countdown7", this._days);
    lb_cost.text = String(costOf(this._days));
    btn_less.gray = this._days <= 1;
    btn_add.gray = this._days >= this._most_days;
  }
}

function costOf(days: number): number {
  // Row 0 holds the price of one day, so 3 days read row 2. A missing row counts as 0 diamonds.
  return g_game.zdb.injury_recover.GetRowData(days - 1)?.Diamond ?? 0;
}

function obstacleTo(player: CPlayerData, days: number): number | undefined {
  if (!g_game.CheckRechargeDiamond(costOf(days))) return TOO_FEW_DIAMONDS;
  // Reads the injury afresh instead of relying on the limit set at opening: 3 days chosen with 2
  // left give `NOTHING_TO_HEAL`.
  return player.IsInjure() && injuredDays(player) >= days ? undefined : NOTHING_TO_HEAL;
}

function offerRecovery(player: CPlayerData, days: number): void {
  const obstacle = obstacleTo(player, days);
  if (obstacle) {
    Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(obstacle), undefined, closeTip);
    return;
  }
  const question = TR("Game_Shape_injury_accelerate_confirm", costOf(days), days);
  confirmThen(question, () => {
    g_game.mgr_roster.SendInjuryFastRecover(player.playerId, days, () => reportRecovery(player));
    closeTip();
  });
}

/**
 * Reads the same record object that was looked up at opening, so the message is right only if that
 * object has been updated in place before this runs.
 */
function reportRecovery(player: CPlayerData): void {
  const name = literal(player.playerName);
  if (player.IsInjure()) {
    const days = injuredDays(player);
    Application.MessageBoxOk("", TR("Injury_recover_finish1", name, days, days + 1));
    return;
  }
  Application.MessageBoxOk("", TR("Injury_recover_finish2", name));
  g_game.mgr_player_rosters.RefreshAllRosters();
}

function close(): void {
  g_game.message.Send(EGameEvent.PlayerInjureRecoverClose);
}

/** Closes the training screens' tip, from which this dialog may have been opened. */
function closeTip(): void {
  g_game.message.Send(EGameEvent.PlayerInjureTipClose);
}
