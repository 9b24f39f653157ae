/*
 * Keeps one result message up to date with the statistics of the players in a replay. The
 * constructor lays out a line per player for both clubs, and Fill later overwrites the numbers,
 * roles and starters in place. Lines and players are paired by position, so the list given to Fill
 * must hold the same players of each club in the same order as the one given to the constructor.
 */
import {
  type BoxScoreAllInfo,
  type BoxScorePlayer,
  ObjN64,
  VideoMatchResult,
} from "../../../proto/msgprotoclass_qz";
import { EPlayerData } from "../../QGameEnum";
import { ETeam, FRAMES_PER_SECOND, ON_COURT } from "../record/format";
import type { MatchHeadInfo, PlayerInfo } from "../record/MatchHeadInfo";
import { type CurPlayer, noStatistics } from "./Lineups";

/**
 * The box score so far of the match being watched. `Fill` updates and returns the same object at
 * every tick.
 */
export class LiveBoxScore {
  private readonly _result: VideoMatchResult;

  constructor(matchId: string, head: MatchHeadInfo, playerList: readonly CurPlayer[]) {
    this._result = new VideoMatchResult({
      MatchId: matchId,
      BeginTime: head.MatchStartTime,
      HomeBoxScoreAllInfo: emptySide(head.HomeInfo, playersOf(ETeam.Home, playerList)),
      AwayBoxScoreAllInfo: emptySide(head.AwayInfo, playersOf(ETeam.Away, playerList)),
    });
  }

  Fill(playerList: readonly CurPlayer[], feildPlayer: readonly number[]): VideoMatchResult {
    const result = this._result;
    fillSide(result.HomeBoxScoreAllInfo, playersOf(ETeam.Home, playerList), feildPlayer);
    fillSide(result.AwayBoxScoreAllInfo, playersOf(ETeam.Away, playerList), feildPlayer);
    return result;
  }
}

function playersOf(team: ETeam, playerList: readonly CurPlayer[]): CurPlayer[] {
  // Keeps the order of the list, and `filter` skips the empty entry 0, so the callback gets no
  // undefined player.
  return playerList.filter((player) => player.team === team);
}

function emptySide(club: PlayerInfo, players: readonly CurPlayer[]) {
  // One "0" per statistic, because `write` changes existing entries and adds none.
  const ScoresArray = noStatistics().map(String);
  const lines = players.map(({ id, name, number }) => ({
    RoleID: id,
    Name: name,
    Number: number,
    ScoresArray,
  }));
  return {
    Jersey: club.Jersey,
    BoxScoreTeam: {
      BoxScorePlayer: { RoleID: club.Id, Name: club.Name, ScoresArray },
      EveryPlayer: { BoxScorePlayerArray: lines },
    },
  };
}

/**
 * Updates one club's part of the box score. The players on the court are listed as its starters.
 */
function fillSide(
  { BoxScoreTeam, ProtoRoster }: BoxScoreAllInfo,
  players: readonly CurPlayer[],
  feildPlayer: readonly number[],
): void {
  const totals = noStatistics();
  players.forEach((player, place) => {
    const line = BoxScoreTeam.EveryPlayer.BoxScorePlayerArray[place];
    const slot = feildPlayer.indexOf(player.index);
    // A player's role is his place within his club's five slots, counted from 1: slot 7 gives 7 %
    // 5 + 1 = 3. A player on the bench gets 0.
    line.Role = slot < 0 ? 0 : (slot % ON_COURT) + 1;
    // Copied, so that setting the frames played leaves the player's own data as it was. A time of
    // 12.5 seconds becomes 375 frames.
    const values = [...player.data];
    values[EPlayerData.FramePlayed] = player.time * FRAMES_PER_SECOND;
    write(line, values);
    values.forEach((value, statistic) => {
      totals[statistic] += value;
    });
  });
  // A point changes the plus-minus of all five players on the court, but the team's only once.
  totals[EPlayerData.PosAndNegValue] /= ON_COURT;
  write(BoxScoreTeam.BoxScorePlayer, totals);

  const starters = ProtoRoster.StartPlayersArray;
  // Follows the order of the slots. Indexes that belong to the other club find no player here, and
  // the empty array makes `flatMap` drop them.
  const onCourt = feildPlayer.flatMap((index) => players.find((it) => it.index === index) ?? []);
  // Shortening the array cuts off surplus starters; lengthening it leaves gaps that the loop below
  // fills.
  starters.length = onCourt.length;
  onCourt.forEach(({ id }, slot) => {
    // An entry is replaced when the id in its slot has changed, so unchanged slots keep their
    // objects from tick to tick.
    if (starters[slot]?.Value !== id) starters[slot] = new ObjN64({ Value: id });
  });
}

function write(line: BoxScorePlayer, values: readonly number[]): void {
  values.forEach((value, statistic) => {
    line.ScoresArray[statistic].Value = String(value);
  });
}
