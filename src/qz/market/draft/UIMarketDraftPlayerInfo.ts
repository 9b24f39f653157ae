/*
 * Displays one prospect's measures, stars, face and attributes, and may offer to lock him. The
 * opening event carries an id and a flag, and the flag decides where he is looked up, which name
 * is shown and whether the lock button can appear. The prospect found is kept in `_prospect` for
 * that button. Closing goes through an event to the controller, also after a lock.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { TipDismissal } from "../../common/TipDismissal";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import type { GameEventPayloads } from "../../events/GameEventPayloads";
import {
  type AttributePair,
  UITeamPlayersPowTotalScene,
} from "../../players/UITeamPlayersPowTotalScene";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { drawFlag } from "../../tools/flags";
import { drawPosition } from "./prospectRows";

type OpenArgs = GameEventPayloads[EGameEvent.MarketDraftPlayerOpen];

/** The scout's report on a prospect. His name is told only once he has been drafted. */
export class UIMarketDraftPlayerInfo extends UIController<OpenArgs> {
  readonly name = "UIMarketDraftPlayerInfo";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap04_rookie.scene", UIMarketDraftPlayerInfoScene);
    this.On(EGameEvent.MarketDraftPlayerOpen, this.Open);
    this.On(EGameEvent.MarketDraftPlayerClose, this.Close);
  }
}

class UIMarketDraftPlayerInfoScene extends UITeamPlayersPowTotalScene<
  Layout<"scene/market_tap04_rookie">
> {
  private _prospect?: CMarketPlayerInfo;
  /**
   * Created in `OnInitialize`, as it needs the scene's `ui`. It calls `_ShowTip(false)` to dismiss
   * the tip.
   */
  private _dismissal?: TipDismissal;

  override OnInitialize(): void {
    const { btn_close, btn_confirm, box_state } = this.ui;
    this.SetCloseFun(btn_close, this, close);
    UIScene.EasySetNormalClick(btn_confirm, this, this._Lock);
    this._dismissal = new TipDismissal(this.ui, () => this._ShowTip(false));
    UIScene.EasySetNormalClick(box_state, this, this._ShowTip, [true]);
  }

  /**
   * Without a second argument the prospect counts as lockable, which is how `openProspect` opens
   * the report. The draft result passes false and so gets the real name and no lock button. An
   * unknown id hides the report and the button.
   */
  override OnOpen(...[id, isLockable = true]: OpenArgs): void {
    const { box_report, btn_confirm } = this.ui;
    const { draft } = g_game.mgr_market;
    // After the draft, the list may still name a player who is also among the picks.
    const prospect = isLockable
      ? draft.ListDraftPlayers().find((it) => it.playerId === id)
      : draft.GetDraftRookiePlayer(id);
    this._prospect = prospect;
    box_report.visible = prospect !== undefined;
    // The comparison with false also hides the button when no prospect was found, where `lock`
    // would be undefined.
    btn_confirm.visible = isLockable && prospect?.lock === false;
    if (prospect) this._Draw(prospect, isLockable ? prospect.nameMask : prospect.playerName);
  }

  /**
   * Hides the tip and ends its dismissal, so that neither carries over to the next opening.
   */
  override OnClose(): void {
    this._ShowTip(false);
  }

  protected _AddMainAttributeItem(line: number, pair: AttributePair): void {
    this._MainRefresh(line, pair);
  }

  private _Draw(prospect: CMarketPlayerInfo, name: string): void {
    const { ui } = this;
    ui.lb_name.text = name;
    // Overall is cut and not rounded, so 74.9 reads 74, while a BMI of 24.6 reads 25. The stars
    // below get the uncut overall.
    ui.lb_pow.text = String(Math.floor(prospect.overall));
    ui.box_age.lb_num.text = String(prospect.playerAge);
    ui.box_height.lb_num.text = String(prospect.playerHeight);
    ui.box_BMI.lb_num.text = String(Math.round(prospect.playerBmi));
    g_game.tools.DrawPlayerStarByValue(prospect.overall, prospect.potential, ui.lst_star);
    drawFlag(prospect.playerNational, ui.spt_nation, ui.lb_name);
    drawPosition(ui.lb_pos, prospect);
    drawFace(ui.box_head, prospect.playerFace);
    this._RefreshAttributes(prospect.playerAttr);
  }

  /**
   * Closes right after sending, without waiting for an answer, and closes even if there is no
   * prospect to lock.
   */
  private _Lock(): void {
    if (this._prospect) g_game.mgr_market.draft.SendLockDraftRookie(this._prospect);
    close();
  }

  /**
   * Every change of the tip goes through here, which keeps its visibility and the dismissal in
   * step.
   */
  private _ShowTip(isShown: boolean): void {
    this.ui.box_age_tip.visible = isShown;
    if (isShown) this._dismissal?.Begin(true);
    else this._dismissal?.End();
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.MarketDraftPlayerClose);
}
