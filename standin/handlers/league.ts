/*
 * Carries the season from its last league round through the series that decide the champion, and
 * answers queries about ranks, history, awards and a player's club. Each finished match enters
 * through onMatchEnd, which branches on its type: league matches can start the draw, series games
 * are settled and may lead to payments. The queries work their answers out from the world and the
 * season records on each call.
 */
import { LEAGUE_ROUNDS } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EHistoryLeagueScope, EMatchType } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { findOnSale } from "../market/lots";
import { seedAlumni } from "../season/alumni";
import { seasonRecords } from "../season/archive";
import { seasonReward } from "../season/awards";
import { leagueHistory } from "../season/history";
import { awardsMail, payForPlayOffs, rankMail, tellLeague, tellOfHighlight } from "../season/mails";
import { finished, matchesOfType, winnersOfRound } from "../season/results";
import { drawSeries, FINAL, settleSeriesGame } from "../season/series";
import { leaders, teamRanks } from "../season/tables";
import { findPlayer } from "../world/players";
import { leagueClubs } from "../world/state";

/** The league's tables and history, and the series that end its season. */
export const league: Feature = {
  seedSeason: seedAlumni,

  onMatchEnd(at, match) {
    const { type, round } = match;
    if (type === EMatchType.LEAGUE) tellOfHighlight(at, match);
    // The round number alone is not enough: winnersOfRound must also give a result for this
    // match's round before the series are drawn.
    if (type === EMatchType.LEAGUE && round === LEAGUE_ROUNDS && winnersOfRound(at, match)) {
      drawSeries(at);
      tellLeague(at, rankMail);
    }
    if (type !== EMatchType.PLAY_OFFS && type !== EMatchType.KNOCKOUT) return;
    // A game that leaves its series undecided gives no winner, and nothing more happens. A decided
    // knockout series is settled too, but pays nothing here.
    const winner = settleSeriesGame(at, match);
    if (!winner || type === EMatchType.KNOCKOUT) return;
    const loser = winner === match.homeId ? match.awayId : match.homeId;
    // Before the final only the loser is paid, because his play-offs are over. The winner is paid
    // once, after the final, so nobody gets both a semi-finalist's and a champion's prize.
    if (round !== FINAL) return payForPlayOffs(at, loser, "semi-finalist");
    tellLeague(at, awardsMail);
    payForPlayOffs(at, loser, "finalist");
    payForPlayOffs(at, winner, "champion");
  },

  commands: {
    [Command.GetLeagueRank]: ({ LeagueId }, at) => {
      const { world } = at;
      const matches = finished(at, matchesOfType(world, EMatchType.LEAGUE));
      return {
        LeagueId,
        TeamRankArray: teamRanks(
          world,
          leagueClubs(world).map((it) => it.id),
          matches,
        ),
        PlayerRankArray: leaders(world, matches),
        LeagueHistoryPersonRank: leagueHistory(at, EHistoryLeagueScope.AllLeague),
      };
    },

    [Command.GetLeaguePlayerHistoryRank]: ({ Scope, Condtion, LeagueId }, at) => {
      const [{ leagueLevel }] = leagueClubs(at.world);
      // Condtion arrives as text, so the numeric level is converted before comparing. With clubs
      // at level 3, OtherLeague with "2" gives an empty history, while "3" gives the real one.
      // Other scopes ignore Condtion.
      const isUnplayed =
        Scope === EHistoryLeagueScope.OtherLeague && Condtion !== String(leagueLevel);
      return {
        Scope,
        Condtion,
        LeagueId,
        LeagueHistoryPersonRank: isUnplayed ? {} : leagueHistory(at, Scope),
      };
    },

    [Command.SeasonReward]: ({ SeasonId }, at) => {
      const record = seasonRecords(at).find((it) => it.season.id === SeasonId);
      // An unknown season and a season without a reward both end up undefined here, and both are
      // refused.
      const SeasonReward = record && seasonReward(at.world, record);
      return SeasonReward ? { SeasonReward } : refuse(SERVER_FAILURE, "no awards of that season");
    },

    // The clubs are searched before the players on sale, and a player found in neither place gets
    // team "0" instead of a refusal.
    [Command.GetPlayerTeamId]: ({ PlayerId }, at) => ({
      PlayerId,
      TeamId: (findPlayer(at.world.clubs, PlayerId) ?? findOnSale(at, PlayerId))?.club.id ?? "0",
    }),
  },
};
