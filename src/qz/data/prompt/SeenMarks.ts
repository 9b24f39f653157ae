import { g_game } from "../../../game/globals";

/** Storage keys of marks. These keys are the same for every club and season. */
const ARENA_OPENED = "arena_last_open_time";
const UNION_OPENED = "union_last_open_time";
/** The storage keys of marks that belong to one club, and begin afresh each season. */
const PLAYERS_OPENED = "player_manage_last_open_time";
const BETS_OPENED = "guessing_last_open_time";
const CAMPS_SEEN = "campus_up_time";

export type MatchMark =
  "schedule_match_last" | "schedule_match_cup" | "schedule_match_national_cup";
export type ActivityMark = "novice_gift" | "season_gift" | "growth_fund" | "supporter";

const UNSEEN = "0";
const SEEN = "1";

/** When a feature was last looked at. A time that cannot be read counts as "earlier". */
export type LastOpened = "never" | "earlier" | "today";

/** Remembers what the user has looked at, so that its red dot stays hidden. */
export class SeenMarks {
  SaveArenaOpenTimeAtNow(): void {
    g_game.storage_proxy.SetRawItem(ARENA_OPENED, now());
  }

  SaveUnionOpenTimeAtNow(): void {
    g_game.storage_proxy.SetRawItem(UNION_OPENED, now());
  }

  SaveTeamManageOpenTimeAtNow(): void {
    save(PLAYERS_OPENED, now());
  }

  SaveBetOpenTimeAtNow(): void {
    save(BETS_OPENED, now());
  }

  SaveLastMatchPromptStatus(): void {
    save("schedule_match_last", SEEN);
  }

  SaveCupMatchPromptStatus(): void {
    save("schedule_match_cup", SEEN);
  }

  SaveNationalCupMatchStatus(): void {
    save("schedule_match_national_cup", SEEN);
  }

  InitMatchPromptState(key: MatchMark): void {
    save(key, UNSEEN);
  }

  SaveActivityStatus(key: ActivityMark, isSeen: boolean): void {
    save(key, isSeen ? SEEN : UNSEEN);
  }

  SaveCampusUpStatus(): void {
    save(CAMPS_SEEN, SEEN);
  }

  /** True until the activity has been opened this season. */
  CheckActivityStatus(key: ActivityMark): boolean {
    if (read(key) === undefined) this.SaveActivityStatus(key, false);
    return read(key) !== SEEN;
  }

  /** True until the choice of camps has been marked as seen this season. */
  CheckCampusUpStatus(): boolean {
    return read(CAMPS_SEEN) === undefined;
  }

  protected _IsMatchUnseen(key: MatchMark): boolean {
    if (read(key) === undefined) this.InitMatchPromptState(key);
    return read(key) !== SEEN;
  }

  protected get _arena_opened(): LastOpened {
    return lastOpened(g_game.storage_proxy.GetRawItem(ARENA_OPENED));
  }

  protected get _union_opened(): LastOpened {
    return lastOpened(g_game.storage_proxy.GetRawItem(UNION_OPENED));
  }

  protected get _players_opened(): LastOpened {
    return lastOpened(read(PLAYERS_OPENED));
  }

  protected get _bets_opened(): LastOpened {
    return lastOpened(read(BETS_OPENED));
  }
}

function now(): string {
  return String(g_game.GetServerTime());
}

function read(key: string): string | undefined {
  return g_game.mgr_version_data.GetSeasonKeyValue(key);
}

function save(key: string, value: string): void {
  g_game.mgr_version_data.SaveSeasonKeyValue(key, value);
}

function lastOpened(stored: string | undefined): LastOpened {
  const time = Number(stored ?? 0);
  if (time === 0) return "never";
  return g_game.tools.CheckTimeInTodayQuest(time) ? "today" : "earlier";
}
