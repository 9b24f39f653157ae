import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  DraftInfo,
  S2CLockRookiesResp,
  S2COpenDraftResultResp,
  S2CProbeRookieResp,
} from "../../../proto/msgprotoclass_qz";
import { ConverTimeStr } from "../../common/durations";
import { ETransferMarketSortType as Sort } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { seasonDayStart } from "../../tools/season";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import { FilterTable, PLAYER_RULES } from "./listRules";

export interface RookieData {
  LastScoutTime: number;
  /**
   * Recent scoutings, which raise the price of the next. They expire one day after
   * `LastScoutTime`.
   */
  CountLastScouted: number;
  LockedIdList: string[];
}

/** The prospects of the coming draft, the club's targets among them, and the last draft's picks. */
export class CRookieDraft {
  private _draft_info?: DraftInfo;
  private _rookie_data?: RookieData;
  private _map_player_draft = new Map<string, CMarketPlayerInfo>();
  private _arr_player_draft_lock: CMarketPlayerInfo[] = [];
  private _map_player_draft_report = new Map<string, CMarketPlayerInfo>();

  /** Called at every full sync of the market. */
  UpdateDraftInfo(info: DraftInfo): void {
    this._draft_info = info;
    this._rookie_data = {
      LastScoutTime: info.LastProbeTime,
      CountLastScouted: info.LastProbeCount,
      LockedIdList: valuesOf(info.LockList.ObjN64Array),
    };
    this._RefreshDraftPlayerList();
  }

  /** Undefined until the market has been loaded. */
  GetRookieInfo(): Readonly<RookieData> | undefined {
    return this._rookie_data;
  }

  /**
   * Scouted prospects come first. The others can only be sorted by height, the one figure that is
   * known of them.
   */
  ListDraftPlayers(sort = Sort.Scouted, mask?: number): CMarketPlayerInfo[] {
    const prospects = FilterTable(
      this._map_player_draft.values(),
      PLAYER_RULES.GetFilterFunc(mask),
    );
    const compare = PLAYER_RULES.GetSortFunc(sort);
    if (!compare) return prospects;
    const isByHeight = sort === Sort.HeightUp || sort === Sort.HeightDown;
    return prospects.sort((a, b) => {
      if (a.scouted !== b.scouted) return a.scouted ? -1 : 1;
      return a.scouted || isByHeight ? compare(a, b) : a.finishTime - b.finishTime;
    });
  }

  /** The target list as the server last gave it, the first choice first. */
  ListDraftLockedPlayers(): readonly CMarketPlayerInfo[] {
    return this._arr_player_draft_lock;
  }

  GetDraftRookiePlayer(id: string): CMarketPlayerInfo | undefined {
    return this._map_player_draft_report.get(id) ?? this._map_player_draft.get(id);
  }

  /** Whether anybody is left to scout. True until the market has been loaded. */
  CanUnlockDraft(): boolean {
    return !this._draft_info || [...this._map_player_draft.values()].some((it) => !it.scouted);
  }

  /** Whether the club has scouted today. */
  IsUnlockedDraftInToday(): boolean {
    return (
      !!this._rookie_data && g_game.tools.CheckTimeInTodayQuest(this._rookie_data.LastScoutTime)
    );
  }

  /**
   * The seconds until the next draft. After a draft, zero or negative for the rest of the day, and
   * after the last one for the rest of the season.
   */
  GetPickPlayerCountdown(): { countdown: number; str_time: string } {
    const now = g_game.GetServerTime();
    const index = g_game.zdb.league_schedule_g1.rows.findIndex(
      (day, each) => day.DraftDay === 1 && seasonDayStart(each + 1) > now,
    );
    if (index < 0) return { countdown: 0, str_time: "" };
    const countdown = seasonDayStart(index + 1) - g_game.GetParamVal(ZParameterIndex.TLP_757) - now;
    return { countdown, str_time: ConverTimeStr(countdown) };
  }

  SendScoutDraftPlayer(prospect: CMarketPlayerInfo, done?: () => void): void {
    const { net, message } = g_game;
    net.SendHttpEx(EnumCommandId.ProbeRookie, { Id: prospect.playerId }, (reply) => {
      this._HandleScoutDraftPlayer(reply);
      g_game.mgr_currency.SendGetCurrency();
      message.Send(EGameEvent.MarketDraftRefresh);
      done?.();
      message.Send(EGameEvent.TaskSearchNewPlayer);
    });
  }

  /**
   * Asks the server to change the target list. The list here changes only with the reply, and not
   * if the server refuses.
   */
  SendSynDraftRookieLockList(targets: readonly CMarketPlayerInfo[]): void {
    const LockList = { ObjN64Array: targets.map((target) => target.playerId) };
    const request = { TeamId: g_game.mgr_role_info.role_id, LockList };
    g_game.net.SendHttpEx(EnumCommandId.LockRookies, request, (reply) =>
      this._HandleSynDraftRookieLockList(reply),
    );
  }

  SendLockDraftRookie(prospect: CMarketPlayerInfo): void {
    this.SendSynDraftRookieLockList([...this._TargetsBut(prospect), prospect]);
  }

  SendUnlockDraftRookie(prospect: CMarketPlayerInfo): void {
    this.SendSynDraftRookieLockList(this._TargetsBut(prospect));
  }

  /** Fetches the last draft's picks, and opens the window that lists them. */
  SendSynOpenDraftReport(done?: () => void): void {
    const request = { TeamId: g_game.mgr_role_info.role_id };
    g_game.net.SendHttpEx(EnumCommandId.OpenDraftResult, request, (reply) =>
      this._HandleSynOpenDraftReport(reply, done),
    );
  }

  private _TargetsBut({ playerId }: CMarketPlayerInfo): CMarketPlayerInfo[] {
    return this._arr_player_draft_lock.filter((target) => target.playerId !== playerId);
  }

  private _HandleScoutDraftPlayer(reply: S2CProbeRookieResp): void {
    if (!this._draft_info || !this._rookie_data) return;
    this._draft_info.ProbeResultArray.push(reply.ProbeResult);
    this._rookie_data.LastScoutTime = reply.LastProbeTime;
    this._rookie_data.CountLastScouted = reply.LastProbeCount;
    this._RefreshDraftPlayerList();
  }

  private _HandleSynDraftRookieLockList(reply: S2CLockRookiesResp): void {
    if (this._rookie_data) this._rookie_data.LockedIdList = valuesOf(reply.LockList.ObjN64Array);
    this._RefreshDraftLockList();
    g_game.message.Send(EGameEvent.MarketDraftRefresh);
  }

  private _HandleSynOpenDraftReport(
    { DraftResultArray }: S2COpenDraftResultResp,
    done?: () => void,
  ): void {
    const picks = new Map<string, CMarketPlayerInfo>();
    for (const pick of DraftResultArray) {
      const entry = new CMarketPlayerInfo();
      entry.UpdateFromDraftResult(pick);
      picks.set(entry.playerId, entry);
    }
    this._map_player_draft_report = picks;
    g_game.message.Send(EGameEvent.UIMarketDraftResultOpen, [...picks.keys()]);
    done?.();
  }

  private _RefreshDraftLockList(): void {
    const ids = this._rookie_data?.LockedIdList ?? [];
    for (const [id, prospect] of this._map_player_draft) {
      prospect.lock = ids.includes(id);
      prospect.lockIndex = Math.max(0, ids.indexOf(id));
    }
    this._arr_player_draft_lock = ids.flatMap((id) => this._map_player_draft.get(id) ?? []);
  }

  private _RefreshDraftPlayerList(): void {
    if (!this._draft_info) return;
    const known = this._map_player_draft;
    this._map_player_draft = new Map();
    const entryOf = (id: string) => {
      const entry = this._map_player_draft.get(id) ?? known.get(id) ?? new CMarketPlayerInfo();
      this._map_player_draft.set(id, entry);
      return entry;
    };
    for (const [place, rookie] of this._draft_info.RookieArray.entries()) {
      const entry = entryOf(rookie.Id);
      entry.UpdateFromDraftRookie(rookie);
      entry.nameMask = `${g_game.is_cn_strict ? "选手" : "PLAYER"}${place + 1}`;
      entry.finishTime = place;
    }
    for (const report of this._draft_info.ProbeResultArray) {
      const isInClass = this._map_player_draft.has(report.Id);
      const entry = entryOf(report.Id);
      entry.UpdateFromDraftRookieResult(report);
      if (!isInClass) entry.nameMask = entry.playerName;
    }
    this._RefreshDraftLockList();
  }
}
