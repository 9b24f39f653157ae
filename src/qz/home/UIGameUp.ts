/*
 * Keeps the club's name and logo, its balances and its match boxes in step with the game's data.
 * OnInitialize ties game events to partial redraws, while _Fill runs the full set. Both match
 * boxes depend on lockText: while it gives a reason, no match is shown and the reason stands in
 * their place. The last match is drawn before the next one, because the position of that reason
 * depends on whether the last match is visible.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { literal } from "../../utils/literal";
import { ERechargeType, EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { ServerStorageSaver } from "../settings/ServerStorageSaver";
import { RefreshLogo } from "../tools/logos";
import { Helpshift } from "../vendors/helpshift/Helpshift";
import { HomeBar } from "./HomeBar";
import { showLastMatch, showNextMatch, showNoMatch, type UpperBar } from "./matchBoxes";
import { noMatchText } from "./matchTexts";

/** The upper half of the home screen: the club, its balances, its next and its last match. */
export class UIGameUp extends HomeBar<UpperBar> {
  /**
   * False until the first _Fill has drawn the matches. OnClose doesn't reset it, so a later fill
   * sends CheckDailyLeagueMatchQuest with false, whereas the first one sends true.
   */
  private _is_ui_opened = false;
  private readonly _storage_saver = new ServerStorageSaver();

  override OnInitialize(): void {
    super.OnInitialize();
    UIScene.FixSceneTop();
    this.On(EGameEvent.GoldUpdate, this._RefreshCurrencies);
    this.On(EGameEvent.DiamondUpdate, this._RefreshCurrencies);
    this.On(EGameEvent.ChallengeFinish, this._RefreshNextMatch);
    this.On(EGameEvent.ScheduleDataUpdate, this._RefreshMatches);
    this.On(EGameEvent.TaskStateChange, this._RefreshLock);
    this.On(EGameEvent.TaskFinishChllengeChapter, this._RefreshLock);
    this.On(EGameEvent.RoleNameUpdate, this._OnClubChange);
    this.On(EGameEvent.RoleLogoUpdate, this._OnClubChange);

    const { ui } = this;
    const { message, mgr_role_info, mgr_team_info } = g_game;
    UIScene.EasySetNormalClick(ui.btn_gold, this, this._OpenShop, [ERechargeType.Gold]);
    UIScene.EasySetNormalClick(ui.btn_diamond, this, this._OpenShop, [ERechargeType.Diamond]);
    UIScene.EasySetNormalClick(ui.btn_setting, this, () =>
      message.Send(EGameEvent.SettingMainOpen),
    );
    UIScene.EasySetNormalClick(ui.rlb_name, this, () => message.Send(EGameEvent.RenameOpen));
    UIScene.EasySetNormalClick(ui.btn_help, this, () => Helpshift.ShowFAQs());
    UIScene.EasySetNormalClick(ui.spt_head, this, () =>
      mgr_team_info.OpenTeamDetails(mgr_role_info.role_id, true),
    );
    ui.btn_help.visible = g_game.IsEnableHelpshift;
    bindAccounts();
  }

  override OnClose(): void {
    this._storage_saver.Stop();
  }

  protected _Fill(): void {
    this._RefreshClub();
    this._RefreshCurrencies();
    this._RefreshMatches();
    // Must follow _RefreshMatches, which still has to see the old value on the first fill.
    this._is_ui_opened = true;
    if (g_game.mgr_role_auth.CheckAuth()) g_game.message.Send(EGameEvent.GuidSystemStart);
    this._storage_saver.Start();
  }

  protected override _OnUISceneResize1(): void {
    super._OnUISceneResize1();
    // Comes after the base class's resize, so the image ends up hidden whatever that step does to
    // it.
    this.ui.img_t1.visible = false;
  }

  private _OpenShop(kind: ERechargeType): void {
    g_game.message.Send(EGameEvent.RechargeOpen, [kind]);
  }

  /**
   * The next match shows the names and logos of both sides, the club's own included, so it is
   * redrawn too. The last match names only the opponent and can stay.
   */
  private _OnClubChange(): void {
    this._RefreshClub();
    this._RefreshNextMatch();
  }

  private _RefreshClub(): void {
    RefreshLogo(g_game.mgr_role_info.logo, this.ui.spt_head);
    this.ui.rlb_name.text = literal(g_game.mgr_role_info.roleName);
  }

  private _RefreshCurrencies(): void {
    this.ui.lb_gold.text = g_game.tools.FormatNumber(g_game.mgr_currency.gold);
    this.ui.lb_diamond.text = g_game.tools.FormatNumber(g_game.mgr_currency.diamond);
  }

  private _RefreshMatches(): void {
    showLastMatch(
      this.ui,
      lockText() === undefined ? g_game.mgr_schedule.GetLastMatch() : undefined,
    );
    this._RefreshNextMatch();
  }

  /**
   * A visible next match means that the lock was already lifted at the last draw, so task events
   * matter only while the reason is in view.
   */
  private _RefreshLock(): void {
    if (this.ui.box_no_match.visible) this._RefreshMatches();
  }

  private _RefreshNextMatch(): void {
    // Sent even if there is no next match, so that the season's last match also counts for the
    // missions.
    g_game.message.Send(EGameEvent.CheckDailyLeagueMatchQuest, !this._is_ui_opened);
    const lock = lockText();
    const match = lock === undefined ? g_game.mgr_schedule.GetNextMatch() : undefined;
    if (!match) {
      // An empty lock description still counts as a lock here, since only undefined falls through
      // to noMatchText.
      showNoMatch(this.ui, lock ?? noMatchText());
      return;
    }
    // A match counts as live from the very second it starts: equal times give true.
    showNextMatch(this.ui, match, match.start_time <= g_game.GetServerTime());
    g_game.message.Send(EGameEvent.TeamRosterButtonRefresh);
  }
}

/** Why a new club doesn't see its matches yet; undefined once it does. */
function lockText(): string | undefined {
  // IsUnlocked receives this object to put the reason in, so desc is read only after the call has
  // returned false.
  const lock = { desc: "" };
  return g_game.mgr_role_info.IsUnlocked(EUnlockFunction.HomeMatches, lock) ? undefined : lock.desc;
}

/**
 * Links the club to the channel's main platform, and then to Facebook if the user is already
 * signed in there.
 */
function bindAccounts(): void {
  const { bind_account, bind_facebook } = g_game.mgr;
  // Without the main platform's binding, Facebook isn't tried either, because its turn comes in
  // the callback of the first StartBind.
  if (!bind_account.IsEnableBind()) return;
  bind_account.StartBind(false, () => {
    if (bind_facebook.IsEnableBind()) bind_facebook.StartBind(true);
  });
}
