import { g_game, TR } from "../../../game/globals";
import type { HighestRecord, HistoryOverview } from "../../../proto/msgprotoclass_qz";
import { PERCENT, ratio } from "../../../utils/numbers";
import { EMatchType, ETeamHistoryTransferType } from "../../QGameEnum";
import { Cup, FilterRedundantCup } from "./Cup";

const CUPS_IN_FIRST_ROW = 5;
const GOLD_MARK = "[ffb601]";

/** A club's trophies, win counts and records. Each reply replaces all of it. */
export class TeamHistoryOverview {
  /** The newest first, without those for a place in the regular season's table. */
  cups: Cup[] = [];
  leagueWinNumber = 0;
  leagueLoseNumber = 0;
  /** Wins and losses in the play-offs. */
  cupWinNumber = 0;
  cupLoseNumber = 0;
  /** The best finish in a league as rich text, or "0" if there is none. */
  maxRank = "0";
  maxNumberOfVictories = 0;
  maxNetScore = 0;

  /** The most expensive purchase. The texts are empty without one. */
  comePlayerId = "";
  comePalyerName = "";
  comeFromTeamId = "";
  comeFromTeamName = "";
  maxExpenditure = "";
  /** The most expensive sale. */
  goPlayerId = "";
  goPlayerName = "";
  goToTeamId = "";
  goToTeamName = "";
  maxIncome = "";

  get league_win_rate(): string {
    return winRate(this.leagueWinNumber, this.leagueLoseNumber);
  }

  get cup_win_rate(): string {
    return winRate(this.cupWinNumber, this.cupLoseNumber);
  }

  get is_more_five_cup(): boolean {
    return this.cups.length > CUPS_IN_FIRST_ROW;
  }

  get five_cup(): Cup[] {
    return this.cups.slice(0, CUPS_IN_FIRST_ROW);
  }

  get after_cup(): Cup[] {
    return this.cups.slice(CUPS_IN_FIRST_ROW);
  }

  Update(overview: HistoryOverview): void {
    this.cups = FilterRedundantCup(overview.TeamHistoryArray)
      .map((record) => new Cup(record))
      .filter((cup) => !cup.is_placing)
      .sort((a, b) => b.seasonIndex - a.seasonIndex || a.type - b.type);
    [this.leagueWinNumber, this.leagueLoseNumber] = winsAndLosses(overview, EMatchType.LEAGUE);
    [this.cupWinNumber, this.cupLoseNumber] = winsAndLosses(overview, EMatchType.PLAY_OFFS);
    this.maxRank = bestFinish(overview.HighestRecord);
    this.maxNumberOfVictories = overview.HighestRecord.MaxWinningStreak;
    this.maxNetScore = overview.HighestRecord.MaxWinPoints;
    [
      this.comePlayerId,
      this.comePalyerName,
      this.comeFromTeamId,
      this.comeFromTeamName,
      this.maxExpenditure,
    ] = dearest(overview, ETeamHistoryTransferType.Buy);
    [this.goPlayerId, this.goPlayerName, this.goToTeamId, this.goToTeamName, this.maxIncome] =
      dearest(overview, ETeamHistoryTransferType.Sale);
  }
}

function winRate(wins: number, losses: number): string {
  return (ratio(wins, wins + losses) * PERCENT).toFixed(2);
}

function winsAndLosses({ HistoryWinRateArray }: HistoryOverview, type: EMatchType): number[] {
  const counts = HistoryWinRateArray.findLast(({ Type }) => Type === type);
  return [counts?.WinTimes ?? 0, counts?.LoseTimes ?? 0];
}

function bestFinish({ MaxLeagueLevel, MaxLeagueRank, MaxIsGoldLeague }: HighestRecord): string {
  if (MaxLeagueLevel === 0 || MaxLeagueRank === 0) return "0";
  const league = (MaxIsGoldLeague === 1 ? GOLD_MARK : "") + TR(`LeagueName_${MaxLeagueLevel}`);
  return `${league}[-] ${TR("Team_overview_rank_nation_top", MaxLeagueRank)}`;
}

/** The player's id and name, the other club's id and name, and the amount. */
function dearest({ TransferRecordArray }: HistoryOverview, type: ETeamHistoryTransferType) {
  const record = TransferRecordArray.findLast(({ Type }) => Type === type);
  if (!record) return ["", "", "", "", ""];
  const { PlayerId, PlayerName, TeamId, TeamName, MaxMoney } = record;
  const name = g_game.tools.GetPlayerDisplayName(PlayerName, PlayerId);
  return [PlayerId, name, TeamId, TeamName, g_game.tools.FormatNumber(MaxMoney)];
}
