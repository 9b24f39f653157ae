import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { perPage } from "../../../shell";
import { EGameEvent } from "../../QGameEvent";
import type { MatchDataInfo } from "./MatchDataInfo";

const kept = perPage(() => ({ season: "", records: new Map<string, MatchDataInfo>() }));

/** This season's downloads, by match id. The server may use the ids again in another season. */
export function mapMatch(): Map<string, MatchDataInfo> {
  const season = g_game.mgr_role_info.season_id;
  if (kept().season !== season) Object.assign(kept(), { season, records: new Map() });
  return kept().records;
}

/**
 * Reports a damaged record and forgets it, so that the next attempt downloads it again. Also closes
 * the match screen, unless it shows another match.
 */
export function rejectRecord(matchId: string, complaint: string, error: unknown): void {
  console.error(`${complaint}: ${error}`);
  mapMatch().delete(matchId);
  g_game.mgr_start_battle.CloseWaittingMask();
  Application.MessageBoxOk("", TR("match_game_record_mismatch"));
  const isWatching = g_game.ui.FindUI("UIMatch")?.IsOpen();
  if (!isWatching || g_game.mgr_match_replay.matchId === matchId)
    g_game.message.Send(EGameEvent.MatchClose);
}
