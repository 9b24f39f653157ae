/*
 * Reports a club's past and runs its hall of fame. Read commands first switch to the club asked
 * about, while joining and leaving act on the user's own club. A retired player can be a candidate
 * or a member, told apart by whether he has a season of induction; active players show up by score
 * alone. Entries for the hall are computed on each request, so a change to a legend shows in the
 * next one.
 */
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EFamePlayerType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { type Feature, refuse } from "../feature";
import { historyOverview, playerRecords, transfersOf } from "../history/clubRecords";
import {
  type ClubCareer,
  clubCareers,
  featsOf,
  isCandidate,
  type Legend,
  legendCareer,
  legendsOf,
} from "../history/legends";
import { playerHistory, seasonStatistics } from "../messages/careers";
import { NOT_OWN_PLAYER, visit } from "../world/lookups";
import type { ClubMoment } from "../world/state";

/** Large enough for all members and candidates that a club begins with. */
const HALL_CAPACITY = 10;
/** The score that an active player's feats must reach for him to be a candidate when he retires. */
const ELIGIBLE_SCORE = 20;

/** A club's trophies, records and transfers, and its hall of fame. */
export const clubHistory: Feature = {
  commands: {
    [Command.TeamHistory]: ({ TeamId }, asking) => {
      const at = visit(asking, TeamId);
      const careers = clubCareers(at);
      return {
        TeamId,
        HistoryOverview: historyOverview(at),
        PlayerHistoryRecordsArray: playerRecords(careers),
        HallofFameArray: careers.flatMap((career) => hallEntry(at, career) ?? []),
        HallofFameMaxCount: HALL_CAPACITY,
      };
    },

    [Command.TransferHistory]: ({ TeamId }, at) => ({
      TransferLogArray: transfersOf(visit(at, TeamId)),
    }),

    [Command.GetFameInfo]: ({ TeamId, ObjN64Array }, asking) => {
      const at = visit(asking, TeamId);
      // One unknown id refuses the whole request.
      const legends = valuesOf(ObjN64Array).map((id) => legendOf(at, id));
      return { TeamName: at.club.name, HallPlayerDetialArray: legends.map((it) => detail(at, it)) };
    },

    [Command.JoinHallOfFame]: ({ PlayerId }, at) => {
      const legend = legendOf(at, PlayerId);
      if (!isCandidate(at, legend)) refuse(NOT_OWN_PLAYER);
      // This alone makes him a member, as `hallEntry` looks for a set value. It takes the second
      // entry of his seasons.
      legend.inductedIn = legend.seasons[1];
      return { PlayerID: PlayerId };
    },

    // Deletes the player altogether, with his records.
    [Command.LeaveHall]: ({ PlayerId }, at) => {
      const legend = legendOf(at, PlayerId);
      // A candidate has no such season yet, so he can't be removed this way.
      if (legend.inductedIn === undefined) refuse(NOT_OWN_PLAYER);
      // The index is found, since `legendOf` took the legend from the same list; the splice
      // changes that list in place.
      legendsOf(at).splice(legendsOf(at).indexOf(legend), 1);
      return {};
    },
  },
};

function legendOf(at: ClubMoment, playerId: string): Legend {
  return legendsOf(at).find(({ player }) => player.id === playerId) ?? refuse(NOT_OWN_PLAYER);
}

/**
 * An undefined result drops the player from the hall's list. Tests run from member to candidate to
 * active player, so a legend is never judged by his score.
 */
function hallEntry(at: ClubMoment, career: ClubCareer) {
  const { player, legend } = career;
  const feats = featsOf(career);
  const entry = (Type: EFamePlayerType) => ({
    Type,
    PlayerId: player.id,
    PlayerName: player.name,
    Face: { ObjN32Array: player.face },
    JoinSeasonIndex: legend?.inductedIn,
    RetireTime: String(legend?.retiredAt ?? 0),
    HallNeedShowArray: feats,
  });
  if (legend?.inductedIn !== undefined) return entry(EFamePlayerType.Fame);
  if (legend) return isCandidate(at, legend) ? entry(EFamePlayerType.Candidate) : undefined;
  // Someone who is neither a legend nor in the squad gets no entry, whatever his score. Feats of
  // 12 and 8 just reach the 20 needed.
  const isOwn = at.club.players.some(({ id }) => id === player.id);
  const score = sumOf(feats, ({ Score }) => Score);
  return isOwn && score >= ELIGIBLE_SCORE ? entry(EFamePlayerType.Eligibility) : undefined;
}

function detail(at: ClubMoment, legend: Legend) {
  const { player } = legend;
  const career = legendCareer(at, legend);
  const history = playerHistory(career);
  return {
    PlayerId: player.id,
    PlayerName: player.name,
    Face: { ObjN32Array: player.face },
    ObjN32Array: player.attributes,
    Height: player.height,
    Age: player.age,
    BMI: player.bmi,
    Number: player.number,
    Country: player.country,
    RetireTime: String(legend.retiredAt),
    PlayerHistory: history,
    PlayerTotalData: history.PlayerTotalData,
    PlayerStatInSeasonArray: seasonStatistics(player, career),
  };
}
