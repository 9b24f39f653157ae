/*
 * Gives the client its starting facts at login and refreshes the clock and balances on each
 * heartbeat. Both replies read the same moment, so time and balances belong together.
 */
import { TOP_LEAGUE_LEVEL } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { clubInfo, currency } from "../messages/clubs";
import { leagueIdOf } from "../world/state";

/** The clock, the balances and the facts of the season, which all other features need. */
export const session: Feature = {
  login: ({ world, world: { season }, club, now }) => ({
    NowTimeStamp: now,
    PlayerInfo: clubInfo(club),
    Currency: currency(club),
    SkillMoney: club.skillMoney,
    Country: club.country,
    CreateTime: club.createdAt,
    LeagueId: leagueIdOf(world, club),
    LeagueLevel: club.leagueLevel,
    HistoryMaxLeagueLevel: club.leagueLevel,
    MaxLeagueLevel: TOP_LEAGUE_LEVEL,
    SeasonId: season.id,
    SeasonIndex: season.index,
    CurSeasonStartTime: season.start,
    CurSeasonFinishTime: season.end,
  }),
  commands: {
    // Balances are spread into the top level here, whereas login nests them under Currency. The
    // two replies are therefore not interchangeable.
    [Command.HeartJump]: (_, { club, now }) => ({ NowTimeStamp: now, ...currency(club) }),
  },
};
