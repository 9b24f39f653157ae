/*
 * Turns a player's history message into record objects and derives two views from them: a timeline
 * by season and a text that counts his awards. The constructor and `InitFromMsg` both end in
 * `_InitLists`, so either way the lists mirror the latest message. The timeline turns honours,
 * transfers and the first club into moments, which `Type` tells apart, and groups them by season.
 * Both views look awards up in the `league_reward` table on each call, so that must be loaded
 * first.
 */
import { g_game, TR } from "../../../game/globals";
import type { PlayerHistory } from "../../../proto/msgprotoclass_qz";
import { EPlayerDetailsMomentType } from "../../QGameEnum";
import {
  CPlayerBornInfo,
  CPlayerFirstMatch,
  CPlayerHonor,
  CPlayerMaxRecord,
  CPlayerTotalData,
  CPlayerTransfer,
} from "./historyRecords";

export interface CHonorMoment {
  Type: EPlayerDetailsMomentType.Honors;
  LeagueLv: number;
  is_gold_league: boolean;
  /** The language keys of the awards that are displayed. */
  ArrKey: string[];
}

/** A move, with the club that the player went to. */
export interface CTransferMoment {
  Type: EPlayerDetailsMomentType.Transfers;
  TeamIcon: string;
  TeamName: string;
  Price: number;
}

export interface CBornMoment {
  Type: EPlayerDetailsMomentType.Born;
  SeasonIndex: number;
  TeamName: string;
  TeamIcon: string;
}

/**
 * Check `Type` before reading other fields: it is the discriminant by which TypeScript narrows the
 * union.
 */
export type CMomentData = CHonorMoment | CTransferMoment | CBornMoment;

export interface CSeasonMoment {
  SeasonIndex: number;
  ArrMoment: CMomentData[];
}

/** A player's career. */
export class CPlayerHistoryData {
  readonly BornInfo: CPlayerBornInfo;
  readonly FirstMatch: CPlayerFirstMatch;
  readonly TotalData: CPlayerTotalData;
  /**
   * These three arrays are replaced on each update, so a reference kept from before still shows
   * the old entries. The three objects above are updated in place instead.
   */
  ArrayMaxRecord: CPlayerMaxRecord[] = [];
  ArrayHonor: CPlayerHonor[] = [];
  ArrayTransfer: CPlayerTransfer[] = [];

  constructor(history: PlayerHistory) {
    this.BornInfo = new CPlayerBornInfo(history.PlayerBornInfo);
    this.FirstMatch = new CPlayerFirstMatch(history.PlayerFirstMatch);
    this.TotalData = new CPlayerTotalData(history.PlayerTotalData);
    this._InitLists(history);
  }

  InitFromMsg(history: PlayerHistory): void {
    this.BornInfo.InitFromMessage(history.PlayerBornInfo);
    this.FirstMatch.InitFromMsg(history.PlayerFirstMatch);
    this.TotalData.InitFromMsg(history.PlayerTotalData);
    this._InitLists(history);
  }

  CheckHaveHonor(): boolean {
    return this.ArrayHonor.length > 0;
  }

  /** The career by season, latest first. Also sorts `ArrayTransfer`, latest first. */
  GetMomentArray(): CSeasonMoment[] {
    // The order of the three steps below sets the order within a season: honours, transfers, then
    // the first club.
    const seasons = new Map<number, CMomentData[]>();
    // Appends to the season's list, or starts one at its first moment. Seasons without a moment
    // therefore never appear.
    const add = (season: number, moment: CMomentData) =>
      seasons.set(season, [...(seasons.get(season) ?? []), moment]);

    for (const honor of this.ArrayHonor) add(honor.SeasonIndex, honorMoment(honor));
    // Sorts in place, so callers that read `ArrayTransfer` afterwards see the new order too.
    this.ArrayTransfer.sort((a, b) => b.Time - a.Time);
    for (const transfer of this.ArrayTransfer) add(transfer.SeasonIndex, transferMoment(transfer));
    // An empty team name means that the first club is unknown, and it gets no entry.
    if (this.BornInfo.TeamName) add(this.BornInfo.SeasonIndex, bornMoment(this.BornInfo));

    // A `Map` keeps the order of insertion, so the seasons need a sort of their own.
    return [...seasons]
      .map(([SeasonIndex, ArrMoment]) => ({ SeasonIndex, ArrMoment }))
      .sort((a, b) => b.SeasonIndex - a.SeasonIndex);
  }

  /** A line for each kind of award that is displayed, with how often it was won. */
  GetHonorStr(): string {
    const won = this.ArrayHonor.flatMap((honor) => honor.ObjN32);
    // Without the comparison function, `sort` would compare the ids as text and put 10 before 3.
    const kinds = [...new Set(won)].sort((a, b) => a - b);
    const lines = kinds.map((id, index) => {
      const award = g_game.zdb.league_reward.GetData(id);
      // An id without a row, or with a `Display` of 0, adds neither text nor a line break.
      if (!award?.Display) return "";
      const count = won.filter((other) => other === id).length;
      return TR(award.Key, count) + (index < kinds.length - 1 ? "\n" : "");
    });
    return lines.join("");
  }

  private _InitLists(history: PlayerHistory): void {
    this.ArrayHonor = history.HonorArray.map((honor) => new CPlayerHonor(honor));
    this.ArrayMaxRecord = history.PlayerMaxRecordArray.map((best) => new CPlayerMaxRecord(best));
    this.ArrayTransfer = history.TransferArray.map((transfer) => new CPlayerTransfer(transfer));
  }
}

/**
 * Gives a moment even if no award qualifies; `ArrKey` is then empty.
 */
function honorMoment({ ObjN32, LeagueLevel, is_gold_league }: CPlayerHonor): CHonorMoment {
  const ArrKey = ObjN32.flatMap((id) => {
    const award = g_game.zdb.league_reward.GetData(id);
    // Only a `Display` of exactly 1 counts here, whereas `GetHonorStr` accepts any value but 0.
    // `flatMap` drops the empty arrays.
    return award?.Display === 1 ? [award.Key1] : [];
  });
  return { Type: EPlayerDetailsMomentType.Honors, LeagueLv: LeagueLevel, is_gold_league, ArrKey };
}

function transferMoment({ ToTeamIcon, ToTeamName, Price }: CPlayerTransfer): CTransferMoment {
  return {
    Type: EPlayerDetailsMomentType.Transfers,
    TeamIcon: String(ToTeamIcon),
    TeamName: ToTeamName,
    Price,
  };
}

function bornMoment({ SeasonIndex, TeamName, TeamIcon }: CPlayerBornInfo): CBornMoment {
  return { Type: EPlayerDetailsMomentType.Born, SeasonIndex, TeamName, TeamIcon: String(TeamIcon) };
}
