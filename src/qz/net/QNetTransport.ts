import { clamp, clock, patience, Retrier } from "../../engine";
import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { g_game, TR } from "../../game/globals";
import { NetManager } from "../../game/manager/NetManager";
import { askForNewVersion, loadPageAnew } from "../../game/newVersion";
import { untilRestart } from "../../game/untilRestart";
import { signatureOf } from "../../net/frame";
import { EStateCode, type GameReply, readReply } from "../../net/gameReply";
import type { HttpClientRequestFactoryDefault, RequestHandler } from "../../net/HttpClientRequest";
import { NetClientHttp } from "../../net/NetClientHttp";
import { NetMessageHttpBin } from "../../net/NetMessageHttpBin";
import { NetMessageHttpGetBin } from "../../net/NetMessageHttpGetBin";
import {
  type CommandId,
  newRequest,
  newResponse,
  type RequestInput,
  type ResponseOf,
} from "../../proto/commands";
import { EnumCommandId } from "../../proto/msgCommandId";
import type { C2SMessage, S2CHeartBeatResp, S2CMessage } from "../../proto/msgprotoclass_qz";

export type ResponseHandler<C extends CommandId> = (response: ResponseOf<C>) => void;
export type FailureHandler<C extends CommandId> = (code: number, response: ResponseOf<C>) => void;

/** The callbacks of a request. `onDone` runs after `onSuccess`, and so not after a refusal. */
type Handlers<C extends CommandId> = [
  onSuccess?: ResponseHandler<C>,
  onFailure?: FailureHandler<C>,
  onDone?: () => void,
];

interface QueuedRequest {
  command: CommandId;
  request: C2SMessage;
  /** Set if the user waits for the answer. */
  mask?: number;
  /** By `clock.now()`: the device's sleep counts. */
  expiresAt: number;
  handler(response: S2CMessage): void;
}

const TIMEOUT_MS = 30_000;
/**
 * How long the user waits for an answer before he is told that there is none. Longer than the
 * timeout, so that a slow answer brings up no box.
 */
const PATIENCE_MS = 35_000;
/** The user may no longer want what he asked for so long ago, as when he has slept since. */
const EXPIRY_MS = 3_600_000;
/** The user believes these to be saved, so they never expire. */
const LINEUP_COMMANDS = [EnumCommandId.SetRoster, EnumCommandId.SetMatchRoster];

/**
 * The session with the game server: sends the requests in order, one at a time, and the heartbeat.
 * Repeats a request that gets no answer, except a login, so a lost connection costs the user only
 * time. What he has asked for expires after an hour, except for lineups.
 */
export abstract class QNetTransport extends NetManager {
  protected _role_id = "";
  /** Set at a restart; from then on every send and every reply is ignored. */
  protected _reset = false;
  private _session = "";
  /**
   * The first entry is in flight. After a fatal error it stays there, so nothing else is sent until a
   * restart or a new login.
   */
  private _queue: QueuedRequest[] = [];
  private _heart_interval = 0;
  /** In local seconds; unset until the server has named an interval. */
  private _next_heart_time?: number;
  private readonly _downloads = new NetClientHttp();
  private _patience?: ReturnType<typeof patience>;
  private _close_box?: () => void;

  override Destroy(): void {
    super.Destroy();
    this._downloads.Close();
    this._patience?.end();
    this._reset = true;
    this._queue = [];
  }

  Tick(): void {
    const isPending = this._queue.some(({ command }) => command === EnumCommandId.HeartJump);
    if (isPending || this._next_heart_time === undefined) return;
    const now = g_game.GetLocalTime();
    const wait = this._next_heart_time - now;
    // A wait longer than the interval means that the device's clock has been set back.
    if (wait > 0 && wait <= this._heart_interval) return;
    this.SendHttp(EnumCommandId.HeartJump, {}, (reply) => this._OnHeartJump(reply, now), false);
  }

  /** Whether any request is unanswered. */
  get is_busy(): boolean {
    return this._queue.length > 0;
  }

  /** Brings the heartbeat forward to the next tick, which refreshes gold and diamonds. */
  ReqHeartJump(): void {
    if (this._next_heart_time !== undefined) this._next_heart_time = 0;
  }

  /**
   * Sends what the user has asked for, and blocks the screen until the answer comes. Without an
   * `onFailure`, he is told of a refusal. The command determines the classes of the request and of its
   * response.
   */
  SendHttpEx<C extends CommandId>(
    command: C,
    request: NoInfer<RequestInput<C>>,
    ...handlers: NoInfer<Handlers<C>>
  ): void {
    this.SendHttp(command, request, this._ByCode<C>(...handlers));
  }

  /**
   * Sends what no tap has asked for: without a waiting mask, and without an error box on a refusal.
   */
  SendHttpExNoMask<C extends CommandId>(
    command: C,
    request: NoInfer<RequestInput<C>>,
    ...[onSuccess, onFailure = () => {}, onDone]: NoInfer<Handlers<C>>
  ): void {
    this.SendHttp(command, request, this._ByCode<C>(onSuccess, onFailure, onDone), false);
  }

  /** Sends by `SendHttpExNoMask` if `noMask` is set, and otherwise by `SendHttpEx`. */
  SendHttpExNoMaskIf<C extends CommandId>(
    noMask: "noMask" | boolean | undefined,
    command: C,
    request: NoInfer<RequestInput<C>>,
    ...handlers: NoInfer<Handlers<C>>
  ): void {
    if (noMask) this.SendHttpExNoMask(command, request, ...handlers);
    else this.SendHttpEx(command, request, ...handlers);
  }

  /** Sends a request. `handler` gets any response, even a refusal, unless the queue is halted. */
  SendHttp<C extends CommandId>(
    command: C,
    request: NoInfer<RequestInput<C>>,
    handler: NoInfer<ResponseHandler<C>>,
    masked = true,
  ): void {
    if (this._reset) return;
    const expires = masked && !LINEUP_COMMANDS.includes(command);
    this._queue.push({
      command,
      request: newRequest(command, request),
      mask: masked ? g_game.waitting_mask.OpenMask(`SendHttp${command}`) : undefined,
      expiresAt: expires ? clock.now() + EXPIRY_MS : Infinity,
      handler: (response) => handler(response as ResponseOf<C>),
    });
    if (this._queue.length === 1) this._SendGameHttp();
    // An earlier request may be pausing before a retry.
    if (masked) this._Hurry();
  }

  /** Downloads a file, outside the queue and without retries. */
  SendHttpGetBin(url: string, done: (data: Uint8Array | undefined, error?: string) => void): void {
    if (this._reset) return;
    const mask = g_game.waitting_mask.OpenMask("SendHttpGetBin");
    const handler: RequestHandler = (request) => {
      g_game.waitting_mask.CloseMask(mask);
      const data = request.Data();
      if (typeof data === "object" && data.length > 0) done(data);
      else done(undefined, request.Error() ?? "no data!!!");
    };
    this._downloads.send(new NetMessageHttpGetBin(), handler, { url });
  }

  /** Tells the user of a refusal. */
  DefaultErrorFun({ State: { Code, Msg } }: S2CMessage): void {
    console.error(`network error Code=${Code} msg=${Msg}`);
    const isFault = Code === EStateCode.Fault;
    if (isFault) console.warn("The server failed to carry out the request");
    const text = isFault ? TR("Network_disconnected_Tips1") : g_game.tools.GetErrorDecByCode(Code);
    Application.MessageBoxOk("Oops!", text);
  }

  /** Begins a session. Drops the requests of an earlier one, which a fatal error may have halted. */
  protected override _InitHttp(url: string, factory: HttpClientRequestFactoryDefault): void {
    super._InitHttp(url, factory);
    for (const { mask } of this._queue) g_game.waitting_mask.CloseMask(mask);
    this._queue = [];
  }

  private _ByCode<C extends CommandId>(
    ...[onSuccess, onFailure, onDone]: Handlers<C>
  ): ResponseHandler<C> {
    return (response) => {
      const code = response.State.Code;
      if (code === EStateCode.Success) {
        onSuccess?.(response);
        onDone?.();
      } else if (onFailure) onFailure(code, response);
      else this.DefaultErrorFun(response);
    };
  }

  /**
   * Sends the first request of the queue. It is filled in and signed only now, so that it carries
   * the latest reply's session.
   */
  private _SendGameHttp(): void {
    const [current] = this._queue;
    if (!current) return;
    const { command, request } = current;
    const isLogin = command === EnumCommandId.C2S_USER_LOGIN;
    request.Command = command;
    if (!isLogin) {
      request.RoleId = this._role_id;
      request.Session = this._session;
    }
    request.DeviceId = DeviceInfo.instance.GetDeviceID();

    const handler: RequestHandler = (sent) => {
      const error = sent.Error();
      this._OnGameHttpRespWrap(current, error ? { error } : readReply(command, sent.Data()));
    };
    try {
      request.Sign = signatureOf(request);
      if (!this._http) throw new Error("There is no game server before the game login");
      this._http.send(new NetMessageHttpBin(request), handler, {
        headers: { "Content-Type": "application/octet-stream" },
        timeout: TIMEOUT_MS,
        // The server carries out repeats only once, except for logins: a second one would end the
        // session of the first.
        repeatFor: isLogin ? 0 : Infinity,
        expiresAt: current.expiresAt,
        onBytes: () => this._patience?.renew(),
      });
    } catch (error) {
      this._FailUnsent(current, error);
    }
  }

  /** Reports the failure to the sender, but never within the sender's call. */
  private _FailUnsent(current: QueuedRequest, error: unknown): void {
    console.error(`Command ${current.command} was not sent: ${error}`);
    const response = newResponse(current.command);
    response.State.Code = EStateCode.Fault;
    clock.callLater(current, () =>
      this._OnGameHttpRespWrap(current, { response, envelope: response }),
    );
  }

  private _OnGameHttpRespWrap(current: QueuedRequest, reply: GameReply<CommandId>): void {
    if (this._reset) return;
    this._close_box?.();
    this._close_box = undefined;
    g_game.waitting_mask.CloseMask(current.mask);
    const command = `${current.command} (${EnumCommandId[current.command]})`;
    if ("error" in reply) {
      this._Halt(`${reply.error} in command ${command}`, reply.code);
      return;
    }
    const { Code, Msg } = reply.envelope.State;
    try {
      if (Code === EStateCode.Success) this._OnHttpRespFilter(reply.envelope);
      else console.info(`Command ${command} failed: Code=${Code} msg=${Msg}`);
    } finally {
      // An error in a feature that reacts to the envelope's mail must not halt the queue. The next
      // request goes out before the handler runs, as the handler may send requests itself.
      this._queue.shift();
      this._SendGameHttp();
      this._WaitAnew();
      current.handler(reply.response);
    }
  }

  /** Ends the pause before the next try, as the user waits for an answer. */
  private _Hurry(): void {
    this._http?.Hurry();
    this._WaitAnew();
  }

  /** Restarts the wait after which the user is told that there is no answer. */
  private _WaitAnew(): void {
    this._patience?.end();
    this._patience = patience(PATIENCE_MS, () => this._TellNoAnswer());
  }

  /** Tells the user that there is no answer. Retries go on, and an answer closes the box. */
  private _TellNoAnswer(): void {
    const awaited = this._queue.find(({ mask }) => mask !== undefined);
    if (!awaited) return;
    // This box must not replace another, such as the one that closes the game for a minor.
    if (Application.IsSystemBoxOpen()) {
      this._WaitAnew();
      return;
    }
    const [text, button] = [TR("Reconnect_tips"), TR("Reconnect_button")];
    this._close_box = Application.MessageBoxSystemOk("", text, button, () => {
      // An attempt that hangs is given up, too.
      Retrier.hurryAll();
      this._WaitAnew();
      const { net } = g_game;
      // The old address may have answered after all.
      const isWanted = () => this._queue.includes(awaited);
      net.QueryServerList(() => {
        const [server] = net.server_list;
        if (server && server.http_url !== this._http?.defaultURL) Application.Restart();
      }, isWanted);
    });
  }

  private _Halt(error: string, code: EStateCode | undefined): void {
    this._patience?.end();
    console.error(`_OnGameHttpRespWrap : ${error}`);
    g_game.mgr_guide.NoteObstacle();
    const text =
      code === EStateCode.SessionEnded
        ? `${TR("Network_disconnected_Tips2")}(${code})`
        : TR("Reconnect_tips");
    Application.MessageBoxSystemOk("", text, TR("Reconnect_button"), () =>
      code === undefined ? this._RestartLatest() : Application.Restart(),
    );
  }

  /** Loads a newer version if there is one: this one may not know the server's new protocol. */
  private _RestartLatest(): void {
    g_game.waitting_mask.OpenMask("_RestartLatest");
    askForNewVersion(untilRestart((isThere) => (isThere ? loadPageAnew() : Application.Restart())));
  }

  private _OnHttpRespFilter(envelope: S2CMessage): void {
    this._session = envelope.Session;
    if (envelope.HeartJump > 0) this._SetHeartInterval(envelope);
    g_game.mgr_mail_box.DisposeNewMail(envelope.MailArray);
  }

  /** A reply may bring the next heartbeat forward, but never puts it off. */
  private _SetHeartInterval({ HeartJump, State }: S2CMessage): void {
    this._heart_interval = HeartJump;
    const due = g_game.GetLocalTime() + HeartJump;
    if (this._next_heart_time !== undefined && this._next_heart_time <= due) return;
    console.info(`HeartJump : ${HeartJump} : ${State.Code}`);
    this._next_heart_time = due;
  }

  /** The server's time in the reply is from some moment after `askedAt`. */
  private _OnHeartJump(reply: S2CHeartBeatResp, askedAt: number): void {
    const now = g_game.GetLocalTime();
    this._next_heart_time = now + this._heart_interval;
    if (reply.State.Code !== EStateCode.Success) return;
    const { NowTimeStamp, Money, Diamond } = reply;
    const latest = NowTimeStamp + Math.max(0, now - askedAt);
    g_game.SetServerTime(clamp(g_game.GetServerTime(), NowTimeStamp, latest));
    g_game.mgr_currency.InitFromMessage(Money, Diamond);
  }
}
