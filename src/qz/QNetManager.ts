import { loader } from "../engine";
import { Application } from "../game/Application";
import { DeviceInfo } from "../game/DeviceInfo";
import { GameChannel } from "../game/GameChannel";
import { E88Device, EChannel, GAME_PLATFORM } from "../game/GameEnum";
import { g_game, TR } from "../game/globals";
import { EStateCode } from "../net/gameReply";
import { HttpClientRequestFactoryDefault } from "../net/HttpClientRequest";
import { LoginHandler, type LoginResult } from "../net/LoginHandler";
import type { ServiceFailure, ServiceSuccess } from "../net/NetClientCommon";
import { NetClientLogin } from "../net/NetClientLogin";
import { RarAradudER } from "../net/NetClientLoginZV";
import type { NetContext } from "../net/NetContext";
import { NetMessage } from "../net/NetMessage";
import type { NetMessageSDK } from "../net/NetMessageSDK";
import { EGameApiFunction, gameApiMessage, type NetZvPlatform } from "../net/NetZvPlatform";
import type { ServiceData } from "../net/serviceReply";
import type { RequestInput } from "../proto/commands";
import { EnumCommandId } from "../proto/msgCommandId";
import type { S2CUserLoginResp } from "../proto/msgprotoclass_qz";
import { shell } from "../shell";
import { ProtectedStorage } from "../storage/ProtectedStorage";
import { ConverTimeStr } from "./common/QCommon";
import { WeixinMiniLogin } from "./login/WeixinMiniLogin";
import { createChannelLogin, createOwnLogin, createPlatformClient } from "./net/clients";
import { createCodeMessage, verifyCodeMessage } from "./net/contactCodes";
import { QNetTransport } from "./net/QNetTransport";
import { noticeOf, type ServerEntry, serverOf } from "./net/serverList";
import { isZvConfig, type ZvConfig } from "./net/ZvConfig";
import { QBindUserManger } from "./QBindUserManger";
import { QGameChannel } from "./QGameChannel";
import { EGameEvent } from "./QGameEvent";
import { QPayManager } from "./QPayManager";
import { setupLoginProxies } from "./vendors/signIn/setupLoginProxies";

/**
 * Receives the reply to the game login, which may also be a refusal: check its code. `reply` is
 * missing only if the server isn't in the list.
 */
export type EnterGameHandler = (reply: S2CUserLoginResp | undefined, error?: string) => void;

const CONFIG_FILE = "zvconfig.json";
const NATIVE_CONFIG_FILE = `shell/${CONFIG_FILE}`;
const RETRY_BOX_DELAY_MS = 3000;
const DEFAULT_COUNTRY_ID = 22;
const NET_WIFI = 1;
const NET_OTHER = 2;

/** `g_game.net`: carries the user from the channel's sign-in into a session with the server. */
export class QNetManager extends QNetTransport {
  /** Whether to use the services' HTTPS addresses. False on the native and web shells. */
  readonly use_https = !shell.native && !GameChannel.IsHtml5Plus();
  readonly credentials = new ProtectedStorage(g_game.storage_proxy);
  readonly pay_mgr = new QPayManager(this);
  server_list: readonly ServerEntry[] = [];
  /** An additional login to WeChat, in the WeChat mini game that uses our own accounts. */
  weixin_mini_login?: WeixinMiniLogin;

  private _setup?: { config: ZvConfig; login: NetClientLogin; bind_mgr: QBindUserManger };
  private _login_country_name = "";

  get channel(): EChannel {
    return QGameChannel.GetChannel();
  }

  get zvconfig(): ZvConfig {
    return this._Setup().config;
  }

  get zv_platform(): NetZvPlatform {
    return this._Setup().login.zv_platform;
  }

  get bind_mgr(): QBindUserManger {
    return this._Setup().bind_mgr;
  }

  get zvuid(): string {
    return this._Setup().login.zvuid;
  }

  get zvsid(): string {
    return this._Setup().login.zvsid;
  }

  /** The login client, on the channels that use our own accounts. */
  get own_account(): RarAradudER | undefined {
    return this.loginsdk instanceof RarAradudER ? this.loginsdk : undefined;
  }

  override Initialize(): void {
    this.credentials.Load(() => this._LoadConfig());
  }

  IsInitComplete(): boolean {
    return this.loginsdk !== undefined;
  }

  override Destroy(): void {
    super.Destroy();
    this.pay_mgr.OnGameResert();
    this.weixin_mini_login?.OnGameResert();
    this._setup?.bind_mgr.OnGameResert();
    this._setup?.login.SetLoginTrace(undefined);
    this._setup?.login.zv_platform.Destroy();
  }

  /** Gets the name of the user's country: empty if the centre can't tell, undefined on error. */
  GetLoginCountryName(done: (name: string | undefined) => void): void {
    this.zv_platform.GetCountryName((name) => {
      if (name) this._login_country_name = name;
      done(name);
    });
  }

  GetLoginCountryID(): number {
    const name = this._login_country_name;
    const country = name ? g_game.zdb.country.rows.find((row) => row.Name === name) : undefined;
    return country?.Id ?? DEFAULT_COUNTRY_ID;
  }

  Login(done: LoginResult): void {
    this._Setup().login.SetLoginTrace(reportStep);
    reportStep(TR("Login_process1"));
    this.loginsdk?.LoginSdk(new LoginHandler(done));
  }

  /**
   * Fills `server_list`, or empties it on failure. If a notice is shown, `done` never runs. With
   * `isWanted`, blocks nothing, and ignores a reply that is no longer wanted.
   */
  QueryServerList(done: () => void, isWanted?: () => boolean): void {
    reportStep(TR("Login_process8"));
    this.zv_platform.SendPlatform(
      Object.assign(this._ServerListMessage(), { masked: !isWanted }),
      (reply) => isWanted?.() !== false && this._OnServerList(reply, done),
      () => this._OnServerList(undefined, done),
    );
  }

  /** Logs into a server of the list. Abandons an earlier login. */
  EnterGame(serverId: number, done: EnterGameHandler): void {
    const server = this.server_list.find(({ id }) => id === serverId);
    if (!server) {
      done(undefined, "server id error!!!");
      return;
    }
    this._InitHttp(server.http_url, new HttpClientRequestFactoryDefault());
    this.SendHttp(EnumCommandId.C2S_USER_LOGIN, this._LoginRequest(), (reply) => {
      if (reply.State.Code === EStateCode.Success) this._role_id = reply.PlayerInfo.RoleId;
      done(reply);
    });
  }

  /**
   * Gets a code that moves the club from an iPhone to an Android phone, or back: `relcode`, valid
   * for `lefttime` seconds.
   */
  QueryContactCode(onSuccess: ServiceSuccess, onFailure: ServiceFailure): void {
    const message = createCodeMessage(this.bind_mgr, g_game.mgr_role_info.role_id, this.zvuid);
    this.zv_platform.SendPlatform(message, onSuccess, onFailure);
  }

  /** Sends a code from another phone, and gets the `name` and `pw` of the account that made it. */
  VerifyContactCode(onSuccess: ServiceSuccess, onFailure: ServiceFailure, code: string): void {
    this.zv_platform.SendPlatform(verifyCodeMessage(this.bind_mgr, code), onSuccess, onFailure);
  }

  private _ServerListMessage(): NetMessageSDK {
    return gameApiMessage(EGameApiFunction.ServerList, {
      userid: this.zvuid,
      version: Number(QGameChannel.GetAppStr("tishenVersion")) || 1,
      platform: GAME_PLATFORM,
      param1: 1,
      param2: shell.native && DeviceInfo.instance.IsIOS() ? E88Device.Ios : E88Device.Android,
    });
  }

  private _Setup() {
    if (!this._setup) throw new Error(`${CONFIG_FILE} has not loaded yet`);
    return this._setup;
  }

  private _LoadConfig(): void {
    const path = shell.overrides.yolt_force_zvconfig === 1 ? NATIVE_CONFIG_FILE : CONFIG_FILE;
    loader.load(path, "json", (config) => {
      if (this._reset) return;
      if (isZvConfig(config)) {
        this._CreateClients(config);
        return;
      }
      loader.clear(path);
      g_game.timer.Once(RETRY_BOX_DELAY_MS, this, this._OfferConfigRetry);
    });
  }

  private _OfferConfigRetry(): void {
    // Retries without asking if the texts haven't loaded yet: the box would show only their keys.
    if (!g_game.language.HasText("Network_disconnected_Tips1")) {
      this._LoadConfig();
      return;
    }
    Application.MessageBoxSystemOk(
      "",
      TR("Network_disconnected_Tips1"),
      TR("Network_disconnected_button_retry"),
      () => this._LoadConfig(),
    );
  }

  private _CreateClients(config: ZvConfig): void {
    const context: NetContext = {
      storage: g_game.storage_proxy,
      credentials: this.credentials,
      deviceId: DeviceInfo.instance.GetDeviceID(),
      mask: g_game.waitting_mask,
      TR,
    };
    const login = new NetClientLogin(createPlatformClient(context, config, this.use_https));
    const bind_mgr = new QBindUserManger(login.zv_platform);
    this._setup = { config, login, bind_mgr };
    if (this.channel === EChannel.WeiXin_MiniGame_ZV) {
      this.weixin_mini_login = new WeixinMiniLogin(bind_mgr);
    }
    setupLoginProxies(this.channel);
    this._SetupLoginSdk(
      createChannelLogin(login) ?? createOwnLogin(login, context, config, this.use_https),
    );
  }

  private _OnServerList(reply: ServiceData | undefined, done: () => void): void {
    reportStep(TR("Login_process9"));
    const notice = reply && noticeOf(reply);
    if (notice) {
      showOpeningNotice(notice, Number(reply.open_time) || 0);
      return;
    }
    const server = reply && serverOf(reply, this.zvconfig, this.use_https);
    this.server_list = server ? [server] : [];
    done();
  }

  private _LoginRequest(): RequestInput<EnumCommandId.C2S_USER_LOGIN> {
    const device = DeviceInfo.instance;
    const inviter = shell.weixin?.getLaunchOptionsSync?.().query?.roleid ?? "";
    return {
      UserId: this.zvuid,
      SessionId: this.zvsid,
      Platform: GAME_PLATFORM,
      SubPlatform: this.channel,
      Country: this.GetLoginCountryID(),
      Resolution: device.GetResolution(),
      Device: device.GetDeviceModel(),
      System: device.GetOsDesc(),
      Net: device.IsWifi() ? NET_WIFI : NET_OTHER,
      Tracker: Number.parseInt(QGameChannel.GetAppStr("tracker"), 10) || 0,
      // Anybody can write a share link, so an invalid id in one must not prevent the login.
      InviteRole: /^\d+$/.test(inviter) && NetMessage.CheckInt64(inviter) ? inviter : "0",
    };
  }
}

function reportStep(text: string): void {
  g_game.message.Send(EGameEvent.LoginStepDesc, text);
}

function showOpeningNotice(notice: string, openTime: number): void {
  const countdown = ConverTimeStr(openTime);
  const isKey = g_game.language.HasText(notice);
  const text = isKey ? TR(notice, countdown) : notice.replaceAll("{0}", countdown);
  Application.MessageBoxSystemOk("", text, TR("Reconnect_button"), () => {
    if (!Application.Reboot()) Application.Restart();
  });
}
