/*
 * Derives a club's records from its seasons, its players' careers and the transfers, without
 * storing any of them. Matches become signed margins, from which win rates, the longest streak and
 * the highest win are read. Transfers are pieced together from the players' past moves and the log
 * of the present season, then searched for the dearest deals. Player records are ranked separately
 * from the careers the caller supplies.
 */
import type {
  HistoryOverview,
  PlayerHistoryRecords,
  TransferLog,
} from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ETeamHistoryTransferType as Direction, EMatchType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { figure, RECORD_STATS } from "../messages/careers";
import { careerOf, levelInSeason } from "../world/careers";
import { type PlayedMatch, sideOf } from "../world/matches";
import { type ClubMoment, clubOf } from "../world/state";
import { transferLog } from "../world/transferLog";
import type { ClubCareer } from "./legends";
import { seasonsOf } from "./seasons";
import { trophiesOf } from "./trophies";

const RECORD_HOLDERS = 8;
/** How far back the log of transfers reaches. */
const SEASONS_LOGGED = 4;

export function historyOverview(at: ClubMoment): MessageInit<HistoryOverview> {
  const seasons = seasonsOf(at);
  // Margins of all seasons form one list per type, so a winning streak can run on from one season
  // into the next.
  const [league, playOffs, cup] = [EMatchType.LEAGUE, EMatchType.PLAY_OFFS, EMatchType.CUP].map(
    (type) => seasons.flatMap(({ matches, clubId }) => margins(matches, type, clubId)),
  );
  const record = (Type: EMatchType, results: number[]) => {
    // Whatever is not above 0 counts among the losses.
    const WinTimes = results.filter((margin) => margin > 0).length;
    return { Type, WinTimes, LoseTimes: results.length - WinTimes };
  };
  const { leagueLevel } = at.club;
  // Only seasons at the club's present level count, and a negative place means none. Places start
  // at 0, so 4 and 2 give a best rank of 3; with no places the rank is 0.
  const places = seasons
    .filter(({ index, place }) => place >= 0 && levelInSeason(at, index) === leagueLevel)
    .map(({ place }) => place);
  // Money is text in the log and is turned into numbers, as text would put "900" above "1000".
  // Sorting in place is harmless because transfersOf builds a new array.
  const log = transfersOf(at).sort((a, b) => Number(b.Money) - Number(a.Money));
  return {
    TeamHistoryArray: trophiesOf(at),
    HistoryWinRateArray: [
      record(EMatchType.LEAGUE, league),
      record(EMatchType.PLAY_OFFS, playOffs),
    ],
    HighestRecord: {
      MaxLeagueLevel: leagueLevel,
      MaxLeagueRank: places.length > 0 ? Math.min(...places) + 1 : 0,
      MaxIsGoldLeague: at.club.isGoldLeague ? 1 : 0,
      MaxWinningStreak: longestStreak(league),
      MaxWinPoints: Math.max(0, ...league, ...playOffs, ...cup),
    },
    TransferRecordArray: [Direction.Buy, Direction.Sale].flatMap((direction) => {
      // The log is sorted by falling price, so the first deal of a direction is the dearest. A
      // direction without deals is left out.
      const dearest = log.find(({ Type }) => Type === direction);
      if (!dearest) return [];
      const { Type, Money, TeamId, TeamName, PlayerId, PlayerName } = dearest;
      return { Type, MaxMoney: Number(Money), TeamId, TeamName, PlayerId, PlayerName };
    }),
  };
}

/** Games, then five totals, then the same five as the best of a single game. */
export function playerRecords(careers: readonly ClubCareer[]): MessageInit<PlayerHistoryRecords>[] {
  // Each statistic becomes a function giving one figure per game, which the totals add up and the
  // bests take the maximum of.
  const byGame = RECORD_STATS.map(
    (stat) => (it: ClubCareer) => it.games.map(({ line }) => figure(line, stat)),
  );
  const measures: ((career: ClubCareer) => number)[] = [
    ({ games }) => games.length,
    ...byGame.map((figures) => (it: ClubCareer) => sumOf(figures(it))),
    ...byGame.map((figures) => (it: ClubCareer) => Math.max(0, ...figures(it))),
  ];
  // Without a single game there are no records at all, rather than a list of empty ones.
  if (careers.every(({ games }) => games.length === 0)) return [];
  // Type follows the order of `measures`: with five statistics, 1 is games, 2 to 6 are totals and
  // 7 to 11 bests. Zero records are dropped, ties go by player id, and at most eight holders
  // remain.
  return measures.map((measure, index) => ({
    Type: index + 1,
    PlayerHistoryRecordArray: careers
      .map((it) => ({ PlayerId: it.player.id, PlayerName: it.player.name, Record: measure(it) }))
      .filter(({ Record }) => Record > 0)
      .sort((a, b) => b.Record - a.Record || a.PlayerId.localeCompare(b.PlayerId))
      .slice(0, RECORD_HOLDERS),
  }));
}

/** The club's deals with other clubs: those in the players' pasts, and those made since. */
export function transfersOf(at: ClubMoment) {
  const { world, club } = at;
  // A move without a receiving club is a release. Such a player is added back to the club that let
  // him go, so that his earlier moves are still found.
  const released = transferLog(at).filter(({ toId }) => !toId);
  const old = world.clubs.flatMap((owner) => {
    const gone = released.flatMap((it) => (it.fromId === owner.id ? it.player : []));
    // Only moves of earlier seasons are taken from careers; those of the present one come from the
    // log, so they are not listed twice.
    return [...owner.players, ...gone].flatMap((player) =>
      careerOf({ ...at, club: owner }, player)
        .moves.filter(({ seasonIndex }) => seasonIndex < world.season.index)
        .map(({ from, to, ...move }) => ({
          ...move,
          fromId: from.id,
          toId: to.id,
          player,
        })),
    );
  });
  // Ids are positions in the joined list before filtering, so the ids sent may have gaps.
  return [...old, ...transferLog(at)].flatMap(({ fromId, toId, ...move }, index) => {
    // The other side is the seller if the club bought and the buyer if it sold. Deals between two
    // other clubs, and releases, give no other side and are skipped.
    const otherId = toId === club.id ? fromId : fromId === club.id && toId;
    // In season 10 the limit is 6, so seasons 7 to 10 are kept.
    if (!otherId || move.seasonIndex <= world.season.index - SEASONS_LOGGED) return [];
    return {
      Id: String(index + 1),
      Season: move.seasonIndex,
      Time: String(move.time),
      Type: toId === club.id ? Direction.Buy : Direction.Sale,
      PlayerId: move.player.id,
      PlayerName: move.player.name,
      TeamId: otherId,
      TeamName: clubOf(world, otherId).name,
      Money: String(move.price),
    } satisfies MessageInit<TransferLog>;
  });
}

/** By how much a club won each of its matches of a type, in order; negative for a defeat. */
function margins(matches: readonly PlayedMatch[], type: EMatchType, clubId: string): number[] {
  return matches
    .filter((match) => match.type === type && sideOf(match, clubId) !== undefined)
    .map(({ homeId, played }) => {
      const [home, away] = played.result;
      // The sign is turned for the away side: a 98 to 105 result is -7 for the home club and 7 for
      // the visitors.
      return (home.score - away.score) * (homeId === clubId ? 1 : -1);
    });
}

function longestStreak(results: readonly number[]): number {
  let streak = 0;
  return results.reduce((longest, margin) => {
    // Anything but a win resets the run while the longest is kept: margins 5, 3, -2, 4 give 2. An
    // empty list gives 0.
    streak = margin > 0 ? streak + 1 : 0;
    return Math.max(longest, streak);
  }, 0);
}
