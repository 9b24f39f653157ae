/*
 * Leads the user through the pages of a device change, either showing a code on the old phone or
 * taking one on the new phone. The scene keeps a stack of pages; _Enter, _Back and _Replace change
 * it, and _ShowPage draws whatever is on top. The code and its remaining time come from
 * ContactCodeCache, and a countdown moves on to the timeout page. An accepted code ends in moveIn,
 * which restarts the game as the account in the reply.
 */
import type { Sprite } from "../../engine";
import { Application } from "../../game/Application";
import { EChannel } from "../../game/GameEnum";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { ServiceData, ServiceState } from "../../net/serviceReply";
import type { Layout } from "../../ui";
import { accountIn, restartAs } from "../data/account/restartAs";
import { EGameEvent } from "../QGameEvent";
import { ContactCodeCache } from "./ContactCodeCache";

enum EContactDeviceState {
  Main = 1,
  NewDevice = 2,
  OldDevice = 3,
  SameDevice = 4,
  DifferentDevice = 5,
  ContactTimeout = 6,
  ContactFailed = 7,
  CreateCodeFailed = 8,
}

/**
 * This code can answer both the request for a code and the check of a typed one; _OnNoCode and
 * _OnRejected treat it differently.
 */
const CODE_REFUSED = 24;
const CODE_EXPIRED = 25;
const CODE_LENGTH = 12;
/**
 * Twelve characters in three groups of four, plus two hyphens, make 14.
 */
const FORMATTED_LENGTH = 14;
const VALID_HOURS = 2;
const COUNTDOWN_MS = 1000;

/**
 * Moves a club between an iPhone and an Android phone, by a code shown on one and typed on the
 * other.
 */
export class UIContactDevice extends UIController {
  readonly name = "UIContactDevice";

  Initialize(): void {
    this.AddSceneEx("scene/contact_device.scene", UIContactDeviceScene);
    this.On(EGameEvent.ContactDeviceOpen, this._OpenIfBound, true);
    this.On(EGameEvent.ContactDeviceClose, this.Close);
  }

  /**
   * On other channels, or without a linked account, the open event is ignored without a message.
   */
  private _OpenIfBound(): void {
    const isStoreEdition = [EChannel.IOS, EChannel.Google].includes(g_game.net.channel);
    if (isStoreEdition && g_game.mgr.bind_account.IsLink()) this.Open();
  }
}

type Choice = [labelKey: string, page: EContactDeviceState];

class UIContactDeviceScene extends UIScene<Layout<"scene/contact_device">> {
  /** The pages entered since Main, the shown one last. */
  private _pages: EContactDeviceState[] = [];

  override OnInitialize(): void {
    const { ui } = this;
    this.SetCloseFun(ui.btn_close, this, () => g_game.message.Send(EGameEvent.ContactDeviceClose));
    UIScene.EasySetNormalClick(ui.btn_back, this, this._Back);
    UIScene.EasySetNormalClick(ui.btn_message_ok, this, this._Back);
    UIScene.EasySetNormalClick(ui.btn_input_submit, this, this._Submit);
    UIScene.EasySetInput(ui.txt_code_input, this, this._OnTyped);
  }

  override OnOpen(): void {
    this.ui.rlb_title.text = TR("Setting_link_device");
    this._ShowPage();
  }

  /** Doesn't redraw: no refreshed data is shown here, and a redraw could request a code twice. */
  override Renew(): void {}

  override OnClose(): void {
    // An empty stack means that the next opening starts at Main. It also makes a code request that
    // is still running miss its page, so its late reply is not shown.
    this._pages = [];
  }

  private get _page(): EContactDeviceState {
    return this._pages.at(-1) ?? EContactDeviceState.Main;
  }

  private _Enter(page: EContactDeviceState): void {
    this._pages.push(page);
    this._ShowPage();
  }

  /**
   * Popping an empty stack changes nothing, so going back from Main just draws Main again.
   */
  private _Back(): void {
    this._pages.pop();
    this._ShowPage();
  }

  /**
   * Takes the current page out of the way back. From [OldDevice, DifferentDevice], a timeout gives
   * [OldDevice, ContactTimeout], and Back then leads to the choice of phone instead of requesting
   * a code again.
   */
  private _Replace(page: EContactDeviceState): void {
    this._pages.pop();
    this._Enter(page);
  }

  private _ShowPage(): void {
    // The countdown belongs to the code page alone, so any change of page stops it first;
    // otherwise it would replace a later page with the timeout.
    g_game.timer.Clear(this, this._CountDown);
    this.ui.btn_back.visible = this._pages.length > 0;
    switch (this._page) {
      case EContactDeviceState.Main:
        this._ShowChoice(TR("Setting_link_device_tips2"), TR("Setting_link_device_tips3"), [
          ["Setting_link_device_button4", EContactDeviceState.OldDevice],
          ["Setting_link_device_button3", EContactDeviceState.NewDevice],
        ]);
        break;
      case EContactDeviceState.OldDevice:
        this._ShowChoice(TR("Setting_link_device_tips5"), "", [
          ["Setting_link_device_button1", pageForMoveTo(EChannel.IOS)],
          ["Setting_link_device_button2", pageForMoveTo(EChannel.Google)],
        ]);
        break;
      case EContactDeviceState.NewDevice:
        this._ShowInput();
        break;
      case EContactDeviceState.SameDevice:
        this._ShowMessage("Setting_link_device_tips6", samePlatformAdvice());
        break;
      case EContactDeviceState.DifferentDevice:
        this._AskForCode();
        break;
      case EContactDeviceState.CreateCodeFailed:
        this._ShowMessage("Setting_link_device_tips16", TR("Setting_link_device_tips18"));
        break;
      case EContactDeviceState.ContactTimeout:
      case EContactDeviceState.ContactFailed:
        this._ShowMessage(
          "Setting_link_device_tips13",
          `${TR("Setting_link_device_tips14", VALID_HOURS)}\n${TR("Setting_link_device_tips15")}`,
        );
    }
  }

  /**
   * With undefined, all four panels are hidden, as while a code is awaited.
   */
  private _ShowPanel(shown: Sprite | undefined): void {
    const { box_select, box_input, box_message, box_connect } = this.ui;
    for (const panel of [box_select, box_input, box_message, box_connect]) {
      panel.visible = panel === shown;
    }
  }

  private _ShowChoice(description: string, title: string, choices: [Choice, Choice]): void {
    const { ui } = this;
    this._ShowPanel(ui.box_select);
    ui.lb_select_desc.text = description;
    ui.lb_select_title.text = title;
    ui.lb_select_title.visible = title !== "";
    // Main and OldDevice share these two buttons, so both the label and the target page are set at
    // each showing. The order of `choices` is the order of the buttons.
    for (const [index, button] of [ui.btn_select_1, ui.btn_select_2].entries()) {
      const [labelKey, page] = choices[index];
      button.label = TR(labelKey);
      UIScene.EasySetNormalClick(button, this, this._Enter, [page]);
    }
  }

  private _ShowMessage(titleKey: string, description: string): void {
    const { ui } = this;
    this._ShowPanel(ui.box_message);
    ui.lb_message_title.text = TR(titleKey);
    ui.lb_message_desc.text = description;
    ui.btn_message_ok.label = TR("Button_confirm");
  }

  private _AskForCode(): void {
    this._ShowPanel(undefined);
    // The user may go back or close the window before the reply arrives. Without this check, a
    // late code or error would be drawn over another page.
    const isAwaited = () => this._page === EContactDeviceState.DifferentDevice;
    ContactCodeCache.QueryOrGetCode(
      (code) => isAwaited() && this._ShowCode(code),
      (state) => isAwaited() && this._OnNoCode(state),
    );
  }

  private _ShowCode(code: string): void {
    const { ui } = this;
    this._ShowPanel(ui.box_connect);
    ui.lb_connect_desc1.text = ui.lb_connect_desc2.text = TR("Setting_link_device_tips2");
    ui.lb_connect_point.text = TR("Setting_link_device_tips11");
    ui.lb_connect_warn.text = TR("Setting_link_device_tips12");
    ui.lb_connect_code.text = formatCode(code);
    // The loop must start before the direct call below. If the code has just run out, that call
    // changes the page, and _ShowPage then clears the loop; started afterwards, it would go on
    // running on the timeout page. The direct call also shows the time at once rather than after a
    // second.
    g_game.timer.Loop(COUNTDOWN_MS, this, this._CountDown);
    this._CountDown();
  }

  private _CountDown(): void {
    // The time is read anew from the cache instead of being counted down, so late or skipped ticks
    // add no error.
    const { secondsLeft } = ContactCodeCache;
    if (secondsLeft <= 0) this._Replace(EContactDeviceState.ContactTimeout);
    else this.ui.lb_connect_remain_time.text = g_game.tools.ConverIntervalDesc(secondsLeft);
  }

  private _OnNoCode({ code }: ServiceState): void {
    // A refusal gets a page of its own. Other errors return to the choice of phone and show their
    // number in a box.
    if (code === CODE_REFUSED) {
      this._Replace(EContactDeviceState.CreateCodeFailed);
      return;
    }
    this._Back();
    Application.MessageBoxOk("", `${TR("Setting_link_device_tips22")},${code}`);
  }

  private _ShowInput(): void {
    const { ui } = this;
    this._ShowPanel(ui.box_input);
    ui.lb_input_desc.text = TR("Setting_link_device_tips21");
    ui.lb_input_title.text = TR("Setting_link_device_tips4");
    ui.lb_input_warn.text = TR("Setting_link_device_tips20");
    ui.btn_input_submit.label = TR("Button_confirm");
    ui.txt_code_input.text = "";
    ui.spt_input_ok.visible = false;
  }

  private _OnTyped(): void {
    const { txt_code_input, spt_input_ok } = this.ui;
    spt_input_ok.visible = txt_code_input.text.length === FORMATTED_LENGTH;
    txt_code_input.text = formatCode(txt_code_input.text);
  }

  private _Submit(): void {
    const { text } = this.ui.txt_code_input;
    const code = text.replaceAll("-", "");
    // Both lengths must fit: "ABCD-EFGH-IJKL" has 14 characters and 12 without hyphens. A text of
    // 14 with one hyphen or three fails the second test. An unfit text is not sent, and no message
    // appears.
    if (text.length !== FORMATTED_LENGTH || code.length !== CODE_LENGTH) return;
    g_game.net.VerifyContactCode(moveIn, (state) => this._OnRejected(state), code);
  }

  /**
   * Only an expired code leaves the input page. The other cases put a box above it and keep the
   * typed text for correction.
   */
  private _OnRejected({ code }: ServiceState): void {
    if (code === CODE_REFUSED) Application.MessageBoxOk("", TR("Setting_link_device_tips18"));
    else if (code === CODE_EXPIRED) this._Replace(EContactDeviceState.ContactTimeout);
    else Application.MessageBoxOk("", `${TR("Setting_link_device_tips22")}${code}`);
  }
}

/**
 * On an iPhone, choosing iOS gives SameDevice, which shows advice and requests no code; choosing
 * Google gives DifferentDevice.
 */
function pageForMoveTo(channel: EChannel): EContactDeviceState {
  return channel === g_game.net.channel
    ? EContactDeviceState.SameDevice
    : EContactDeviceState.DifferentDevice;
}

function samePlatformAdvice(): string {
  return g_game.net.channel === EChannel.Google
    ? TR("Setting_link_device_tips8", TR("Setting_link_device_button2"), "GooglePlay")
    : TR("Setting_link_device_tips8", TR("Setting_link_device_button1"), "GameCenter");
}

/**
 * "abcde" becomes "ABCD-E", and a thirteenth character is cut off with its hyphen. Old hyphens are
 * removed first, so formatting a formatted code changes nothing. An empty text has no match and
 * stays empty.
 */
function formatCode(text: string): string {
  const groups =
    text
      .replaceAll("-", "")
      .toUpperCase()
      .match(/.{1,4}/g) ?? [];
  return groups.join("-").slice(0, FORMATTED_LENGTH);
}

function moveIn(reply: ServiceData): void {
  const account = accountIn(reply);
  // A reply without an account ends here, with neither a message nor a restart.
  if (!account) return;
  Application.MessageBoxOk("", TR("Setting_link_device_tips23"));
  restartAs(account, () => Application.MessageBoxOk("", TR("Setting_link_device_tips22")));
}
