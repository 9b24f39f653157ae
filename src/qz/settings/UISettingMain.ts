/*
 * Shows the main settings: switches for music, sound and full screen, and buttons for language,
 * gift codes, accounts and support. A tap on a switch stores the new value, applies it and redraws
 * from the stored settings, so the buttons hold no state of their own. Fixed texts are set in
 * `OnOpen`, which also runs after a change of language, while `_Redraw` handles what can change as
 * the window stands open. The shell, the channel and the restricted mode decide which lines and
 * buttons appear.
 */
import { type Button, type Image, sound } from "../../engine";
import { Application } from "../../game/Application";
import { EChannel } from "../../game/GameEnum";
import { g_game, TR } from "../../game/globals";
import { EUIScaleType, UIController, UIScene } from "../../game/manager/UIManager";
import { shell } from "../../shell";
import type { Layout } from "../../ui";
import type { MgrBindAccount } from "../data/account/MgrBindAccount";
import { QGameChannel } from "../QGameChannel";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";
import { EFAQSection, Helpshift } from "../vendors/helpshift/Helpshift";
import { playBackgroundMusic } from "./backgroundMusic";

const LINKING_CHANNELS = [EChannel.IOS, EChannel.Google];
const LINE_GAP = 12;
const SHEET_MARGIN = 24;

export class UISettingMain extends UIController {
  readonly name = "UISettingMain";

  Initialize(): void {
    this.AddSceneEx("scene/gamesetting.scene", UISettingMainScene);
    this.OnWaitOpen(EGameEvent.SettingMainOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.SettingMainClose, this.Close);
  }
}

class UISettingMainScene extends UIScene<Layout<"scene/gamesetting">> {
  override OnInitialize(): void {
    const { ui } = this;
    const { message, mgr } = g_game;
    // Runs the whole opening again, as all the texts must be looked up in the new language.
    this.On(EGameEvent.SettingLanguageChange, this.OnOpen);
    this.On(EGameEvent.UPDATE_3RD_CONNECT_STATE, this._Redraw);
    this.SetCloseFun(ui.btn_close, this, () => message.Send(EGameEvent.SettingMainClose));

    // The methods stand here unbound. They get their `this` from the second argument of
    // `EasySetNormalClick` below.
    const clicks: [Button, () => void][] = [
      [ui.btn_muisc, this._ToggleMusic],
      [ui.btn_sound, this._ToggleSound],
      [ui.btn_notice, this._ToggleFullScreen],
      [ui.btn_lang, () => message.Send(EGameEvent.SettingLanguageOpen)],
      [ui.btn_code, () => message.Send(EGameEvent.ActivationCodeOpen)],
      [ui.btn_facebook, () => onAccountClick(mgr.bind_facebook, g_game.OpenAgreement)],
      [ui.btn_weixin, () => onAccountClick(mgr.bind_account, g_game.OpenPrivacyPolicy)],
      [ui.btn_link, this._OnLinkClick],
      [ui.btn_feedback, this._OnFeedbackClick],
    ];
    for (const [button, act] of clicks) UIScene.EasySetNormalClick(button, this, act);
  }

  override OnOpen(): void {
    const { ui } = this;
    ui.rlb_title.text = TR("Setting_title");
    ui.rlb_music.text = TR("Setting_button_music");
    ui.rlb_sound.text = TR("Setting_button_soundeffects");
    ui.rlb_lang.text = TR("Setting_button_language");
    ui.rlb_notice.text = "尝试强制放大";
    ui.btn_code.label = TR("Config_Code_Button");
    ui.btn_code.visible = g_game.mgr_role_info.is_active_code_enable;
    ui.btn_feedback.label = hasHelpDesk()
      ? TR("ui_set_customer_service")
      : TR("setting_test_restart");
    // Without a help desk the button restarts the game, and is shown only where the test service
    // is enabled.
    ui.btn_feedback.visible = hasHelpDesk() || g_game.net.zvconfig.EnableTestService === true;
    this._Redraw();
  }

  private _Redraw(): void {
    const { ui } = this;
    const { setting } = g_game;
    showSwitch(ui.btn_muisc, setting.GetMusicOn());
    showSwitch(ui.btn_sound, setting.GetSoundOn());
    showSwitch(ui.btn_notice, setting.GetNoticeOn());
    // The table may have no row for the current code, for example when the fallback language is
    // missing from it.
    ui.btn_lang.label = setting.GetLanguageZdbData()?.Language ?? "???";
    // The restricted mode has one fixed language, so a choice would have no effect there.
    ui.box_lang.visible = !g_game.is_cn_strict;
    ui.box_notice.visible = canForceFullScreen();
    this._RedrawAccounts();
    // Must come last, as it measures the lines that are visible by then.
    this._CloseUp();
  }

  private _RedrawAccounts(): void {
    const { ui } = this;
    const { channel } = g_game.net;
    showAccount(ui.btn_facebook, ui.img_facebook, g_game.mgr.bind_facebook, "服务协议");
    showAccount(ui.btn_weixin, ui.img_weixin, g_game.mgr.bind_account, "隐私政策");
    // On this channel the button switches the account, and on the others it links a device.
    // `_OnLinkClick` divides the cases in the same way, so both must change together.
    const isSwitch = channel === EChannel.YYBGame;
    ui.btn_link.visible = isSwitch
      ? shell.native?.AccountSwitch !== undefined
      : LINKING_CHANNELS.includes(channel);
    ui.btn_link.label = TR(isSwitch ? "Loding_account_change_title" : "Setting_link_device");
  }

  /** Stacks the lines that are shown, and makes the window as tall as they need. */
  private _CloseUp(): void {
    const { box_window, box_lines } = this.ui;
    // Two visible lines of height 100 get y = 24 and y = 136, which leaves `top` at 248. The sheet
    // is then 248 - 12 + 24 = 260 tall. Hidden lines take no space and leave no gap.
    let top = SHEET_MARGIN;
    for (const line of box_lines.children.filter((it) => it.visible)) {
      line.y = top;
      top += line.height + LINE_GAP;
    }
    // The loop adds a gap after the last line too. It is taken off before the lower margin is
    // added.
    box_lines.height = top - LINE_GAP + SHEET_MARGIN;
    box_window.height = box_lines.y + box_lines.height;
  }

  private _ToggleMusic(): void {
    const isOn = !g_game.setting.GetMusicOn();
    g_game.setting.SetMusicOn(isOn);
    // Stopped music fades, but muted music breaks off.
    if (!isOn) sound.stopMusic();
    // When music is turned on, this lifts the mute before the track starts again below.
    sound.musicMuted = !isOn;
    if (isOn) playBackgroundMusic();
    this._Redraw();
  }

  private _ToggleSound(): void {
    const isOn = !g_game.setting.GetSoundOn();
    g_game.setting.SetSoundOn(isOn);
    sound.soundMuted = !isOn;
    this._Redraw();
  }

  /**
   * The value kept as the notice setting is the switch for forced full screen here. Its line is
   * labelled so, and is shown only where `canForceFullScreen` allows it.
   */
  private _ToggleFullScreen(): void {
    g_game.setting.SetNoticeOn(!g_game.setting.GetNoticeOn());
    g_game.CheckForceFullScreen();
    this._Redraw();
  }

  private _OnLinkClick(): void {
    if (g_game.net.channel === EChannel.YYBGame) {
      // The reload starts the game afresh after the switch, so nothing in memory remains from the
      // previous account. `_RedrawAccounts` hides the button if the shell lacks this function.
      shell.native?.AccountSwitch?.(() => shell.page.reload());
      return;
    }
    if (g_game.mgr.bind_account.IsLink()) {
      g_game.message.Send(EGameEvent.ContactDeviceOpen);
      return;
    }
    const [title, text] = [TR("Setting_link_device"), TR("Setting_link_device_tips1")];
    Application.MessageBoxOk(title, text, undefined, undefined, true);
  }

  private _OnFeedbackClick(): void {
    // The label in `OnOpen` depends on the same test, so that text and action agree.
    if (hasHelpDesk()) Helpshift.ShowFAQs(EFAQSection.CONTACT_US);
    else Application.Restart();
  }
}

function showSwitch(button: Button, isOn: boolean): void {
  button.label = TR(isOn ? "Setting_button_on" : "Setting_button_off");
  button.skin = isOn ? BUTTON_SKINS.claim : BUTTON_SKINS.danger;
}

function showAccount(button: Button, icon: Image, binding: MgrBindAccount, legalText: string) {
  const state = binding.IsLink() ? "Platform_connected" : "Platform_unconnected";
  // The legal texts must be reachable even where linking is disabled, so agreement mode shows the
  // button in any case.
  button.visible = isAgreementMode() || binding.IsEnableBind();
  button.label = isAgreementMode() ? legalText : TR(state);
  icon.visible = !isAgreementMode();
  icon.skin = binding.GetIcon();
}

function onAccountClick(binding: MgrBindAccount, openLegalText: () => void): void {
  if (isAgreementMode()) {
    openLegalText();
  } else if (binding.IsLink()) {
    binding.DisLink();
    // The scene listens to this event and redraws the account buttons with the new state.
    g_game.message.Send(EGameEvent.UPDATE_3RD_CONNECT_STATE);
  } else {
    binding.StartBind(false, undefined, true);
  }
}

function hasHelpDesk(): boolean {
  return g_game.IsEnableHelpshift && !QGameChannel.IsKolpWeb();
}

/**
 * Whether the two buttons for linked accounts open the service agreement and the privacy policy
 * instead, as the store YingYongBao wants. Its shell is known by `SignInYyb`.
 */
function isAgreementMode(): boolean {
  return shell.native?.SignInYyb !== undefined;
}

/**
 * All three conditions must hold. The label of this line is fixed Chinese text, which fits the
 * language test.
 */
function canForceFullScreen(): boolean {
  return (
    g_game.language.CurrentLanguage() === "CN" &&
    shell.native !== undefined &&
    UIScene.scale_type === EUIScaleType.Type1
  );
}
