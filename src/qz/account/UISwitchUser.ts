/*
 * Shows the name, logo, league and money of the club found for an identity, and lets the user
 * confirm or cancel the switch. The caller supplies both callbacks along with the club in the open
 * event. Cancelling closes the window by a message before it runs its callback, whereas confirming
 * just runs the callback, so closing is then up to the caller.
 */
import { EStageOrder } from "../../game/EStageOrder";
import { E3rdPlatformType } from "../../game/GameEnum";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { S2CGetTeamBasicInfoResp } from "../../proto/msgprotoclass_qz";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";

/**
 * The order matters: the open event's arguments reach OnOpen by position.
 */
export type SwitchUserArgs = [
  club: S2CGetTeamBasicInfoResp,
  ptype: E3rdPlatformType,
  confirm: () => void,
  cancel: () => void,
];

/**
 * A platform needs an entry here before it can be passed as `ptype`, since OnOpen looks up its
 * name without a fallback.
 */
const PLATFORM_KEYS = {
  [E3rdPlatformType.GOOGLE_PLAY]: "loading_account_type_googleplay",
  [E3rdPlatformType.GAME_CENTER]: "loading_account_type_gamecenter",
  [E3rdPlatformType.FACEBOOK]: "loading_account_type_Facebook",
  [E3rdPlatformType.WECHAT]: "loading_account_type_Wechat",
};

/** Shows the club that an identity belongs to already, and offers to switch to it. */
export class UISwitchUser extends UIController<SwitchUserArgs> {
  readonly name = "UISwitchUser";
  override readonly use_stack = false;
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/messagebox_swithuser.scene", UISwitchUserScene);
    this.On(EGameEvent.SwitchUserOpen, this.Open);
    this.On(EGameEvent.SwitchUserClose, this.Close);
  }
}

class UISwitchUserScene extends UIScene<Layout<"scene/messagebox_swithuser">> {
  /**
   * Kept as a field because the cancel button is wired once in OnInitialize, while the callback
   * changes with each opening.
   */
  private _cancel?: () => void;

  override OnInitialize(): void {
    // On a new phone, this may open during the introduction, and must lie above it.
    this.ui.zOrder = EStageOrder.MessageBox - 1;
    this.SetCloseFun(this.ui.btn_cancel, this, this._OnCancel);
  }

  override OnOpen(...[club, ptype, confirm, cancel]: SwitchUserArgs): void {
    const { ui } = this;
    const { tools } = g_game;
    ui.rlb_title.text = TR("Loding_account_change_title");
    ui.rlb_tips.text = TR("Loding_account_change_tip1", TR(PLATFORM_KEYS[ptype]));
    ui.rlb_tips2.text = TR("Loding_account_change_tip6");
    ui.rlb_warning.text = TR("Loding_account_change_tip7");
    RefreshLogo(club.Icon, ui.spt_logo);
    ui.rlb_team.text = TR("Loding_account_change_tip2", literal(club.TeamName));
    ui.rlb_league.text = TR("Loding_account_change_tip3", tools.GetLeagueName(club.LeagueLevel));
    ui.rlb_gold.text = TR("Loding_account_change_tip4", tools.FormatNumber(Number(club.Money)));
    ui.rlb_diamond.text = TR("Loding_account_change_tip5", tools.FormatNumber(club.Diamond));
    ui.btn_ok.label = TR("Button_confirm");
    ui.btn_cancel.label = TR("Button_cancel");
    // Set at each opening, so that the button runs the callback of the current request and not
    // that of an earlier one.
    UIScene.EasySetNormalClick(ui.btn_ok, this, () => confirm());
    this._cancel = cancel;
  }

  /**
   * A second request while the window is open redraws the club and replaces both callbacks.
   */
  override OnReOpen(...args: SwitchUserArgs): void {
    this.OnOpen(...args);
  }

  private _OnCancel(): void {
    // Closing comes first, so that a window opened again by the callback is not shut by this
    // message.
    g_game.message.Send(EGameEvent.SwitchUserClose);
    this._cancel?.();
  }
}
