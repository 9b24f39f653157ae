/*
 * Narrows the global game object to the few managers and members that the shared drawing and text
 * tools need. Callers go through `club()`, which hands back the live game object and not a copy,
 * so they see its current state.
 */
import { g_game } from "../../game/globals";
import type { CPlayerData } from "../data/CPlayerData";
import type { EMatchType } from "../QGameEnum";

interface TrainedPlayer {
  IsValid(): boolean;
  GetPlayerId(): string;
  GetOldKeyAttr(): number;
  GetNewKeyAttr(): number;
}

/** All that the shared tools ask of the features' data managers. */
export interface ClubData {
  mgr_role_info: {
    readonly role_id: string;
    readonly leagueLevel: number;
    readonly curSessionFinishTime: number;
    GetSeasonStartTime(): number;
    IsUnlocked(featureId: number, out?: { desc: string }): boolean;
  };
  mgr_roster: {
    FindPlayerData(playerId: string): CPlayerData | undefined;
    GetAllPlayerList(): readonly CPlayerData[];
  };
  mgr_schedule: {
    GetNextMatch(): { readonly start_time: number } | undefined;
    GetSelfMatch(): readonly { readonly type: EMatchType | 0 }[];
  };
  mgr_training: { GetTblUsuallyTrainingPlayerReport(): readonly TrainedPlayer[] };
  mgr_guide: { FinishCurGuide(): void };
  mgr_material_list: { GetMaterialNum(tid: number): number };
  mgr_player_tip: { SendPlayerInfo(player: CPlayerData, obtained: boolean): void };
}

/**
 * There is no cast, so the compiler reports it when a manager no longer fits `ClubData`.
 */
export function club(): ClubData {
  return g_game;
}
