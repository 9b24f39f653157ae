import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { mapOf } from "../../../storage/isLike";
import { EGameEvent } from "../../QGameEvent";
import { CBullet } from "./CBullet";

/** How often the comments are fetched. Those of one reply are spread over this time. */
export const COMMENT_POLL_SECONDS = 5;
/** Older comments are skipped, so that a user who comes back to a match sees only recent ones. */
const FRESH_SECONDS = 30;

const BLOCKED_CLUBS_KEY = "black_list";
const BLOCKED_WORDS_KEY = "black_Vocabulary";
/** A list of blocked words that contains this entry is damaged. */
const DAMAGE_MARK = "[";

/** The live comments of the match being watched, and the clubs and words that the user blocks. */
export class MgrBulletScreen {
  private _current_match_id = "";
  private _is_shield = false;
  private _is_loaded = false;
  private _is_fetching = false;
  private _last_bullet?: CBullet;
  private readonly _map_ready_to_shot = new Map<string, CBullet>();
  /** The ids of comments already given to the screen or blocked, as every reply repeats them. */
  private readonly _map_shotted = new Set<string>();
  private _map_black_list = new Set<string>();
  private _map_black_Vocabulary = new Set<string>();

  Init(): void {
    if (this._is_loaded) return;
    this._is_loaded = true;
    const store = g_game.mgr_version_data;
    const stored = [BLOCKED_WORDS_KEY, BLOCKED_CLUBS_KEY].map((key) =>
      store.CheckInitJSONData(key),
    );
    if (stored.includes(false)) return;
    this._map_black_list = loadList(BLOCKED_CLUBS_KEY);
    this._map_black_Vocabulary = loadList(BLOCKED_WORDS_KEY);
  }

  SetCurrentMatch(matchId: string): void {
    if (matchId === this._current_match_id) return;
    this.Clear();
    this._current_match_id = matchId;
  }

  Clear(): void {
    this._map_ready_to_shot.clear();
    this._map_shotted.clear();
    this._last_bullet = undefined;
    this._current_match_id = "";
  }

  GetMatchId(): string {
    return this._current_match_id;
  }

  /** Switches the comments off or on. While they are off, none are fetched. */
  IsShield(isOff: boolean): void {
    this._is_shield = isOff;
  }

  GetIsNeedReceive(): boolean {
    return !this._is_shield && g_game.GetParamVal(EParameter.LiveCommentsEnabled) === 1;
  }

  GetLastSendTime(): number {
    return this._last_bullet?.GetSendTime() ?? 0;
  }

  GetLastSendContant(): string {
    return this._last_bullet?.GetContent() ?? "";
  }

  AddToShot(bullet: CBullet): void {
    const id = bullet.GetId();
    if (this._map_ready_to_shot.has(id) || this._map_shotted.has(id)) return;
    this._map_ready_to_shot.set(id, bullet);
  }

  /** Hands the waiting comments to the screen. */
  Update(): void {
    for (const [id, bullet] of this._map_ready_to_shot) {
      this._map_ready_to_shot.delete(id);
      this._map_shotted.add(id);
      this.Shot(bullet);
    }
  }

  Shot(bullet: CBullet): void {
    if (this.MayShow(bullet)) g_game.message.Send(EGameEvent.MatchBulletAdd, bullet);
  }

  /**
   * Whether neither the sender nor the text is blocked. Checked again while the comment waits and
   * moves.
   */
  MayShow(bullet: CBullet): boolean {
    const isBlocked = this._map_black_list.has(bullet.GetSenderTeamId());
    return !isBlocked && this.CheckBlackVocabulary(bullet.GetContent());
  }

  AddBlackList(clubId: string): void {
    this._map_black_list.add(clubId);
    this._Save();
  }

  AddBlackVocabulary(word: string): void {
    if (word === DAMAGE_MARK) return;
    this._map_black_Vocabulary.add(word);
    this._Save();
  }

  /** Whether the text may be shown. */
  CheckBlackVocabulary(text: string): boolean {
    const words = this._map_black_Vocabulary;
    if (!words.has(DAMAGE_MARK)) return ![...words].some((word) => text.includes(word));
    words.clear();
    this._Save();
    return false;
  }

  SendBarrage(text: string, done?: () => void): void {
    const { role_id, roleName, country, logo } = g_game.mgr_role_info;
    const Sender = { TeamId: role_id, Name: roleName, Country: country, Icon: logo };
    g_game.net.SendHttpEx(
      EnumCommandId.SendBarrage,
      {
        MatchId: this._current_match_id,
        Barrage: { Id: "0", SendTime: "0", Sender, Content: text },
      },
      ({ Barrage }) => {
        Object.assign(Barrage.Sender, Sender);
        this._last_bullet = new CBullet(Barrage, g_game.GetServerTime());
        this.AddToShot(this._last_bullet);
        done?.();
      },
    );
  }

  /**
   * Sent in the background: a waiting mask would swallow the user's taps every few seconds. Does
   * nothing until the last request is answered, so that a slow connection doesn't fill the queue.
   */
  SendGetMatchBulletScreen(): void {
    if (this._is_fetching) return;
    this._is_fetching = true;
    const MatchId = this._current_match_id;
    // Measured from the request, so that a slow reply doesn't make comments too old.
    const oldest = g_game.GetServerTime() - FRESH_SECONDS;
    g_game.net.SendHttpExNoMask(
      EnumCommandId.GetAllBarrage,
      { MatchId },
      ({ BarrageArray }) => {
        this._is_fetching = false;
        if (MatchId !== this._current_match_id) return;
        const now = g_game.GetServerTime();
        const fresh = BarrageArray.filter(({ SendTime }) => Number(SendTime) >= oldest);
        for (const [index, barrage] of fresh.entries()) {
          const delay = (COMMENT_POLL_SECONDS * index) / fresh.length;
          this.AddToShot(new CBullet(barrage, now + delay));
        }
      },
      () => {
        this._is_fetching = false;
      },
    );
  }

  SendReportBarrage(bullet: CBullet, done: () => void): void {
    const request = { MatchId: this._current_match_id, Barrage: bullet.barrage };
    g_game.net.SendHttpEx(EnumCommandId.ReportBarrage, request, done);
  }

  private _Save(): void {
    saveList(BLOCKED_CLUBS_KEY, this._map_black_list);
    saveList(BLOCKED_WORDS_KEY, this._map_black_Vocabulary);
  }
}

function loadList(key: string): Set<string> {
  const stored = g_game.mgr_version_data.GetSeasonKeyJSON(key, mapOf("")) ?? {};
  return new Set(Object.values(stored));
}

/** The stored form maps each entry to itself. */
function saveList(key: string, entries: ReadonlySet<string>): void {
  g_game.mgr_version_data.SaveSeasonKeyJSON(key, Object.fromEntries(entries.entries()));
}
