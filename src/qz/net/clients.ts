/*
 * Builds the network clients for the platform centre and for sign-in, picking their ids, keys and
 * addresses by channel, device and configuration. The two service clients send the same game block
 * and resolve their address in the same order. The sign-in clients are each built around the login
 * passed in, and those that need to ask the user something receive the shared `prompts`, which
 * lead to the game's own dialogs.
 */
import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { GameChannel } from "../../game/GameChannel";
import { EChannel, ESdkCpid } from "../../game/GameEnum";
import { g_game, TR } from "../../game/globals";
import type { NetClientLogin } from "../../net/NetClientLogin";
import { NetClientLoginAnySdkYYB } from "../../net/NetClientLoginAnySdkYYB";
import { NetClientLoginHWGame } from "../../net/NetClientLoginHW";
import { NetClientKolp } from "../../net/NetClientLoginKolp";
import { NetClientLoginOppoQuickGame } from "../../net/NetClientLoginOppo";
import { NetClientLoginUCGame } from "../../net/NetClientLoginUC";
import { NetClientLoginVivoQuickGame } from "../../net/NetClientLoginVivo";
import { NetClientWXMiniGame } from "../../net/NetClientLoginWX";
import { NetClientXiaoMiQuickGame } from "../../net/NetClientLoginXiaoMi";
import { NetClientLoginYYBGame } from "../../net/NetClientLoginYYB";
import { RarAradudER } from "../../net/NetClientLoginZV";
import type { NetClientSdk } from "../../net/NetClientSdk";
import type { Credentials, LoginPrompts, NetContext } from "../../net/NetContext";
import { NetZvPlatform } from "../../net/NetZvPlatform";
import { NetZvSdk } from "../../net/NetZvSdk";
import { copyToClipboard, shell } from "../../shell";
import { literal } from "../../utils/literal";
import { CFirstRealNameSystem_Kolp } from "../data/account/CFirstRealNameSystem_Kolp";
import { QGameChannel } from "../QGameChannel";
import { EGameEvent } from "../QGameEvent";
import type { ZvConfig } from "./ZvConfig";

const GAME_ID = 10;
const PLATFORM_CLIENT_ID = 3;

const prompts: LoginPrompts = {
  Alert: (title, text, button, onConfirm) =>
    Application.MessageBoxOk(title, text, button, onConfirm),
  NoteDown: noteDown,
  ToRealName: (proceed) => new CFirstRealNameSystem_Kolp().ToRealName(proceed),
  ChooseYybLogin: (onChosen) => g_game.message.Send(EGameEvent.YybLoginOpen, onChosen),
};

/**
 * Copying calls this function again with the same arguments, so the credentials are shown anew and
 * `onNoted` is still pending. The user can copy any number of times; copying alone never continues
 * the sign-in.
 */
function noteDown(credentials: Credentials, onNoted: () => void): void {
  const { account, password } = credentials;
  const copy = () => {
    copyToClipboard(`${account}\n${password}`, () => Application.MessageTip(TR("Login_copied")));
    noteDown(credentials, onNoted);
  };
  // Account and password go through `literal` because they are put into a translated text, while
  // the clipboard gets them unchanged.
  const text = TR("Login_note_down", literal(account), literal(password));
  Application.MessageBoxOkCancel("", text, undefined, TR("Login_copy"), onNoted, copy);
}

function gameBlock() {
  return { gameid: GAME_ID, channelid: QGameChannel.GetChannel(), serverid: 0 };
}

export function createPlatformClient(
  context: NetContext,
  { zvCenter }: ZvConfig,
  useHttps: boolean,
): NetZvPlatform {
  // An address from `GetAppStr` wins over the configuration, whatever `useHttps` says. Because of
  // `||`, an empty string counts as not set and falls through to `urls` or `url`.
  return new NetZvPlatform(context, {
    ...gameBlock(),
    cpid: PLATFORM_CLIENT_ID,
    key: zvCenter.key,
    url: QGameChannel.GetAppStr("zvCenter_Url") || (useHttps ? zvCenter.urls : zvCenter.url),
  });
}

/** The sign-in of our own accounts. */
export function createOwnLogin(
  login: NetClientLogin,
  context: NetContext,
  { zvSdk }: ZvConfig,
  useHttps: boolean,
): RarAradudER {
  // Client id and key must change together: iOS pairs `ESdkCpid.Ios` with `key_ios`, and any other
  // system pairs `ESdkCpid.Android` with `key`.
  const isIOS = DeviceInfo.instance.IsIOS();
  const accountService = new NetZvSdk(context, {
    ...gameBlock(),
    cpid: isIOS ? ESdkCpid.Ios : ESdkCpid.Android,
    key: isIOS ? zvSdk.key_ios : zvSdk.key,
    url: QGameChannel.GetAppStr("zvSdk_Url") || (useHttps ? zvSdk.urls : zvSdk.url),
  });
  return new RarAradudER(login, accountService, prompts);
}

/** The sign-in of the channel's own platform; undefined where our own accounts are used. */
export function createChannelLogin(login: NetClientLogin): NetClientSdk | undefined {
  switch (QGameChannel.GetChannel()) {
    case EChannel.WeiXin_MiniGame:
      return new NetClientWXMiniGame(login);
    case EChannel.XiaoMi_QuickGame:
      return GameChannel.IsXiaomiQuickGame() ? new NetClientXiaoMiQuickGame(login) : undefined;
    // This channel value covers two shells, so the shell is tested too: Vivo first, then Oppo. In
    // neither of them the result is undefined, as for a channel not listed here.
    case EChannel.Vivo:
      if (GameChannel.IsVivoQuickGame()) return new NetClientLoginVivoQuickGame(login);
      return GameChannel.IsOppoQuickGame() ? new NetClientLoginOppoQuickGame(login) : undefined;
    case EChannel.UCGame:
      return new NetClientLoginUCGame(login);
    case EChannel.HWGame:
      return new NetClientLoginHWGame(login);
    case EChannel.YYBGame:
      // The native sign-in is used only if the shell offers `SignInYyb`; this client alone of the
      // two gets the prompts.
      return shell.native?.SignInYyb
        ? new NetClientLoginYYBGame(login, prompts)
        : new NetClientLoginAnySdkYYB(login);
    case EChannel.Kolp_Android:
    case EChannel.Kolp_iOs:
    case EChannel.Kolp_Pre:
      return new NetClientKolp(login, prompts);
    default:
      return undefined;
  }
}
