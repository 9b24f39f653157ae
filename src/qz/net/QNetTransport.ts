import { clamp, clock, patience } from "../../engine";
import { Application } from "../../game/Application";
import { DeviceInfo } from "../../game/DeviceInfo";
import { g_game, TR } from "../../game/globals";
import { NetManager } from "../../game/manager/NetManager";
import { askForNewVersion, loadPageAnew } from "../../game/newVersion";
import { untilRestart } from "../../game/untilRestart";
import { signatureOf } from "../../net/frame";
import { EStateCode, type GameReply, readReply } from "../../net/gameReply";
import type { RequestHandler } from "../../net/HttpClientRequest";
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
import { C2SMessage, type S2CHeartBeatResp, type S2CMessage } from "../../proto/msgprotoclass_qz";

export type ResponseHandler<C extends CommandId> = (response: ResponseOf<C>) => void;
export type FailureHandler<C extends CommandId> = (code: number, response: ResponseOf<C>) => void;

/**
 * The callbacks of a request. If `onFailure` is left out, `DefaultErrorFun` tells the player of a
 * refusal. `onDone` runs after `onSuccess`.
 */
type Handlers<C extends CommandId> = [
  onSuccess?: ResponseHandler<C>,
  onFailure?: FailureHandler<C>,
  onDone?: () => void,
];

interface QueuedRequest {
  command: CommandId;
  request: C2SMessage;
  /** Set if the player waits for the answer. */
  awaited?: AwaitedRequest;
  handler(response: S2CMessage): void;
}

interface AwaitedRequest {
  mask: number;
  /** The tap, by `clock.awake`: the device's sleep doesn't count. */
  since: number;
  /** By `clock.now()`: the device's sleep counts. */
  expiresAt: number;
}

const SETTINGS = {
  timeout: 30_000,
  headers: { "Content-Type": "application/octet-stream" },
};
/**
 * How long the player waits for an answer before he is told that there is none. Longer than the
 * timeout, so that a slow answer brings up no box.
 */
const PATIENCE_MS = 35_000;
/** How long after his request "Reconnect" only sends it again. Later it restarts the game. */
const RECONNECT_MS = 120_000;
/** The player may no longer want what he asked for so long ago, as when he has slept since. */
const EXPIRY_MS = 3_600_000;

/**
 * The session with the game server: sends the requests in order, one at a time, and the heartbeat.
 * Repeats a request that gets no answer, except a login, so a lost connection costs the player only
 * time. What he has asked for expires after an hour.
 */
export abstract class QNetTransport extends NetManager {
  protected _role_id = "";
  /** Set at a restart; from then on every send and every reply is ignored. */
  protected _reset = false;
  private _session = "";
  /** The first entry is in flight. */
  private _queue: QueuedRequest[] = [];
  /**
   * Set by a fatal error. The failed request stays first in the queue, so nothing else is sent until
   * a restart or a new login.
   */
  private _is_halted = false;
  private _heart_interval = 0;
  /** In local seconds; unset until the server has named an interval. */
  private _next_heart_time?: number;
  private _heart_pending = false;
  private readonly _downloads = new NetClientHttp();
  /** Runs while the player waits. Stays set when time is up, so that he is told only once. */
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
    if (this._heart_pending || this._next_heart_time === undefined) return;
    const wait = this._next_heart_time - g_game.GetLocalTime();
    // A wait longer than the interval means that the device's clock has been set back.
    if (wait > 0 && wait <= this._heart_interval) return;
    this._heart_pending = true;
    const askedAt = g_game.GetLocalTime();
    this.SendHttpExNoMask(
      EnumCommandId.HeartJump,
      {},
      (response) => this._OnHeartJump(response, g_game.GetLocalTime() - askedAt),
      () => this._PlanHeartJump(),
    );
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
   * Sends what the player has asked for, and blocks the screen until the answer comes. The command
   * determines the classes of the request and of its response.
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
    ...[onSuccess, onFailure = logRefusal, onDone]: NoInfer<Handlers<C>>
  ): void {
    this.SendHttp(command, request, this._ByCode<C>(onSuccess, onFailure, onDone), false);
  }

  /** Sends a request. `handler` gets any response, even a refusal, unless the queue is halted. */
  SendHttp<C extends CommandId>(
    command: C,
    request: NoInfer<RequestInput<C>>,
    handler: NoInfer<ResponseHandler<C>>,
    masked = true,
  ): void {
    if (this._reset) return;
    if (this._is_halted && command === EnumCommandId.C2S_USER_LOGIN) this._BeginAnew();
    this._queue.push({
      command,
      request: request instanceof C2SMessage ? request : newRequest(command, request),
      awaited: masked
        ? {
            mask: g_game.waitting_mask.OpenMask(`SendHttp${command}`),
            since: clock.awake,
            expiresAt: clock.now() + EXPIRY_MS,
          }
        : undefined,
      handler: (response) => handler(response as ResponseOf<C>),
    });
    if (this._queue.length === 1) this._SendGameHttp();
    // An earlier request may be pausing before a retry.
    if (masked) this._http?.Hurry();
    this._Watch();
  }

  /** Lets the player sign in again without a restart if the connection failed while he entered. */
  private _BeginAnew(): void {
    for (const { awaited } of this._queue) g_game.waitting_mask.CloseMask(awaited?.mask);
    this._queue = [];
    this._is_halted = false;
    this._heart_pending = false;
  }

  /** Downloads a file, outside the queue and without retries. */
  SendHttpGetBin(url: string, done: (data: Uint8Array | undefined, error?: string) => void): void {
    if (this._reset) return;
    const mask = g_game.waitting_mask.OpenMask("SendHttpGetBin");
    const handler: RequestHandler = (request) => {
      if (this._reset) return;
      g_game.waitting_mask.CloseMask(mask);
      const data = request.Data();
      if (typeof data === "object" && data.length > 0) done(data);
      else done(undefined, request.Error() ?? "no data!!!");
    };
    this._downloads.send(new NetMessageHttpGetBin(), handler, { url, repeatFor: 0 });
  }

  /** Tells the player of a refusal. */
  DefaultErrorFun({ State: { Code, Msg } }: S2CMessage): void {
    console.error(`network error Code=${Code} msg=${Msg}`);
    if (Code !== EStateCode.Fault) {
      Application.MessageBoxOk("Oops!", g_game.tools.GetErrorDecByCode(Code));
      return;
    }
    console.warn("The server failed to carry out the request");
    Application.MessageBoxOk("Oops!", TR("Network_disconnected_Tips1"));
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
        ...SETTINGS,
        // The server carries out repeats only once, except for logins: a second one would end the
        // session of the first.
        repeatFor: isLogin ? 0 : Infinity,
        expiresAt: current.awaited?.expiresAt,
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
    this._StopWatch();
    g_game.waitting_mask.CloseMask(current.awaited?.mask);
    if ("error" in reply) {
      this._Halt(reply.error, reply.code);
      return;
    }
    try {
      if (reply.envelope.State.Code === EStateCode.Success) this._OnHttpRespFilter(reply.envelope);
    } finally {
      // An error in a feature that reacts to the envelope's mail must not halt the queue. The next
      // request goes out before the handler runs, as the handler may send requests itself.
      this._queue.shift();
      this._SendGameHttp();
      this._Watch();
      current.handler(reply.response);
    }
  }

  /** Makes sure that the player is told if a request that he waits for gets no answer. */
  private _Watch(): void {
    const isAwaited = this._queue.some((it) => it.awaited);
    if (isAwaited && !this._is_halted)
      this._patience ??= patience(PATIENCE_MS, () => this._TellNoAnswer());
  }

  private _StopWatch(): void {
    this._patience?.end();
    this._patience = undefined;
    this._close_box?.();
    this._close_box = undefined;
  }

  private _WatchAnew(): void {
    this._StopWatch();
    this._Watch();
  }

  /** Tells the player that there is no answer. Retries go on, and an answer closes the box. */
  private _TellNoAnswer(): void {
    // This box must not replace another, such as the one that closes the game for a minor.
    if (Application.IsSystemBoxOpen()) {
      this._WatchAnew();
      return;
    }
    this._close_box = Application.MessageBoxSystemOk(
      "",
      TR("Reconnect_tips"),
      TR("Reconnect_button"),
      () => this._Reconnect(),
    );
  }

  /** Ends the pause before the next try. After a while restarts, as the server may have moved. */
  private _Reconnect(): void {
    const since = this._queue.find((it) => it.awaited)?.awaited?.since ?? clock.awake;
    if (clock.awake - since > RECONNECT_MS) {
      Application.Restart();
      return;
    }
    this._http?.Hurry();
    this._WatchAnew();
  }

  private _Halt(error: string, code: EStateCode | undefined): void {
    this._is_halted = true;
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
    const mask = g_game.waitting_mask.OpenMask("_RestartLatest");
    askForNewVersion(
      untilRestart((isThere) => {
        g_game.waitting_mask.CloseMask(mask);
        if (isThere) loadPageAnew();
        else Application.Restart();
      }),
    );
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

  /** The server's time in the reply may be up to `age` seconds old. */
  private _OnHeartJump({ NowTimeStamp, Money, Diamond }: S2CHeartBeatResp, age: number): void {
    this._PlanHeartJump();
    const latest = NowTimeStamp + Math.max(0, age);
    g_game.SetServerTime(clamp(g_game.GetServerTime(), NowTimeStamp, latest));
    g_game.mgr_currency.InitFromMessage(Money, Diamond);
  }

  private _PlanHeartJump(): void {
    this._heart_pending = false;
    this._next_heart_time = g_game.GetLocalTime() + this._heart_interval;
  }
}

function logRefusal(code: number, { State }: S2CMessage): void {
  console.info(`The server refused a request in the background: Code=${code} msg=${State.Msg}`);
}
