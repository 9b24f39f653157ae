/*
 * Builds the messages about matches: the entries of a match list and the full box scores of a
 * match. A list entry joins the match with both clubs and their standings, and gains a result once
 * the match has finished. In a box score, a player's place in his side's list links him to his
 * line in the result, so the two lists must stay in the same order.
 */
import type { BoxScoreAllInfo, BoxScorePlayer, MatchInfo } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { teamLine } from "../match/Scorekeeper";
import { ON_COURT, type SideResult, type SideSetup } from "../match/types";
import { fieldedLineup } from "../world/lineups";
import { isFinished, type PlayedMatch, standings } from "../world/matches";
import { clubOf, type Moment } from "../world/state";
import type { Match } from "../world/types";
import { clubInfo } from "./clubs";

export function matchInfos(at: Moment, matches: readonly Match[]): MessageInit<MatchInfo>[] {
  // Worked out once and shared by all the matches in the list.
  const table = standings(at);
  const record = (clubId: string) => {
    // A club without a standing gets undefined rank, wins and losses instead of an error.
    const standing = table.find((it) => it.clubId === clubId);
    return { Rank: standing?.rank, WinCount: standing?.wins, LoseCount: standing?.losses };
  };
  // Spreading `false` adds no fields, so a match that hasn't finished by `at.now` reveals no
  // score.
  return matches.map((match) => ({
    MatchId: match.id,
    Type: match.type,
    Round: match.round,
    StartTimeStamp: match.start,
    HomePlayerInfo: clubInfo(clubOf(at.world, match.homeId)),
    HomePlayerRecord: record(match.homeId),
    AwayPlayerInfo: clubInfo(clubOf(at.world, match.awayId)),
    AwayPlayerRecord: record(match.awayId),
    ...(isFinished(match, at.now) && {
      IsFinish: 1,
      IsWatch: 1,
      FinishTime: match.played.end,
      HomeScore: match.played.result[0].score,
      AwayScore: match.played.result[1].score,
    }),
  }));
}

export function boxScores({ setup, result }: Omit<PlayedMatch["played"], "end">) {
  return {
    HomeBoxScoreAllInfo: sideBoxScore(setup.sides[0], result[0]),
    AwayBoxScoreAllInfo: sideBoxScore(setup.sides[1], result[1]),
  };
}

/**
 * The shirt number is optional because a whole team's line is built here too, with the club's id
 * and name.
 */
export function boxScoreLine(
  { id, name, number }: { id: string; name: string; number?: number },
  line: readonly number[],
): MessageInit<BoxScorePlayer> {
  return { RoleID: id, Name: name, Number: number, ScoresArray: line.map(String) };
}

function sideBoxScore(side: SideSetup, result: SideResult): MessageInit<BoxScoreAllInfo> {
  const ids = side.players.map((player) => player.id);
  // The role comes from the place within a group of `ON_COURT`: with five on court, place 7 gives
  // 7 % 5 + 1 = 3. A player whose figures are all zero gets role 0.
  const lines = side.players.map((player, place) => ({
    ...boxScoreLine(player, result.lines[place]),
    Role: result.lines[place].some((value) => value !== 0) ? (place % ON_COURT) + 1 : 0,
  }));
  // The bench is just the next `ON_COURT` players after the starters. Those further back appear
  // only in the list of all players.
  return {
    BoxScoreTeam: {
      EveryPlayer: { BoxScorePlayerArray: lines },
      BoxScorePlayer: boxScoreLine({ id: side.clubId, name: side.name }, teamLine(result.lines)),
    },
    QuarterScore: { EveryQuarterArray: result.periodScores, Total: result.score },
    ProtoRoster: {
      ...fieldedLineup(side).tactics,
      AllPlayersArray: ids,
      StartPlayersArray: ids.slice(0, ON_COURT),
      BenchPlayersArray: ids.slice(ON_COURT, 2 * ON_COURT),
    },
    AddPointTypeArray: result.pointsByKind,
    Jersey: side.jersey,
  };
}
