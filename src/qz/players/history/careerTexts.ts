/*
 * Turns a player's record into the translated paragraphs of his career page: draft, debut, totals,
 * best matches, honours and outlook. `careerEntries` prepares the name once and hands it, with one
 * part of the history each, to a helper per paragraph. The statistics are matched by position, so
 * the arrays of values must keep the order of `FEATS`. Names of players and clubs pass through
 * `literal` before they enter a text.
 */
import { g_game, TR } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { CPlayerHistoryData } from "../../data/players/CPlayerHistoryData";
import type {
  CPlayerBornInfo,
  CPlayerFirstMatch,
  CPlayerMaxRecord,
  CPlayerTotalData,
} from "../../data/players/historyRecords";
import { EFamePlayerType, EBoxScoreType as Stat } from "../../QGameEnum";

/** A paragraph of the career overview. Only the one about the best matches has `records`. */
export interface CareerEntry {
  text: string;
  /**
   * One line for each statistic, in the order of `FEATS`, including those without a record.
   */
  records?: string[];
}

/** The five statistics that a career is told in, each with the ending of its language keys. */
const FEATS = [
  { stat: Stat.PTS, word: "score" },
  { stat: Stat.REB, word: "rebound" },
  { stat: Stat.AST, word: "assist" },
  { stat: Stat.STL, word: "steal" },
  { stat: Stat.BLK, word: "block" },
];

export function careerEntries(player: CPlayerData, history: CPlayerHistoryData): CareerEntry[] {
  const name = literal(player.playerName);
  // The heading's text opens the bold tag that is closed here.
  const entry = (heading: string, body: string) => ({ text: `${TR(heading)}[/b] ${body}` });
  const honours = history.CheckHaveHonor()
    ? `${TR("Player_history_glory", name)}\n${history.GetHonorStr()}`
    : TR("Player_history_no_glory");
  return [
    entry("Player_history_draft_title", startText(name, history.BornInfo)),
    entry("Player_history_debut_title", debutText(name, history.FirstMatch)),
    entry("Player_history_stats_title", totalsText(name, history.TotalData)),
    {
      ...entry("Player_history_single_record_title", TR("Player_history_record", name)),
      records: FEATS.map(({ word }, place) => recordText(word, history.ArrayMaxRecord.at(place))),
    },
    entry("Player_history_glory_title", honours),
    entry("Player_history_outlook_title", outlookText(name, player)),
  ];
}

/**
 * The date of a player's retirement, in the device's time zone and without leading zeros, and
 * whether he is in the hall of fame.
 */
export function retirementText(player: CPlayerData): string {
  const isMember = player.fame_type === EFamePlayerType.Fame;
  // The stored time is in seconds, whereas `Date` takes milliseconds. `getMonth` counts from 0, so
  // 5 March 2024 gives 2024/3/5 only with the 1 added.
  const date = new Date(player.playerRetireTime * 1000);
  return TR(
    isMember ? "Player_history_hall_of_fame" : "Hall_of_fame_retired_time",
    `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`,
  );
}

function startText(name: string, born: CPlayerBornInfo): string {
  const { SeasonIndex: season, LeagueLv, DraftOrder } = born;
  const club = literal(born.TeamName);
  // The position in this list is the value of `born.Type`, which differs from the number in the
  // language key: type 0 uses draft5 and type 2 uses draft1. Being functions, only the chosen text
  // is built.
  const byKind = [
    () => TR("Player_history_draft5"),
    () => TR("Player_history_draft2", name, club, season),
    () => TR("Player_history_draft1", LeagueLv, season, name, club, DraftOrder),
    () => TR("Player_history_draft4", name, season, club),
    () => TR("Player_history_draft3", name, season, club),
  ];
  // A type outside 0 to 4 finds no function and ends in the general problem text.
  return byKind[born.Type]?.() ?? TR("problem_data");
}

function debutText(name: string, debut: CPlayerFirstMatch): string {
  // A time of 0 stands for a player who has not made his debut.
  if (debut.Time === 0) return TR("Player_history_debut3");
  const names = [literal(debut.HomeName), literal(debut.AwayName), name];
  if (!debut.HasHonor()) return TR("Player_history_debut2", ...names);
  const { Score, Reb, Assist, Steal, Block } = debut;
  return TR("Player_history_debut1", ...names) + grades([Score, Reb, Assist, Steal, Block]);
}

function totalsText(name: string, totals: CPlayerTotalData): string {
  const { TotalTimes, TotalScore, TotalReb, TotalAssist, TotalSteal, TotalBlock } = totals;
  if (TotalTimes === 0) return TR("Player_history_no_stats");
  // Same order as `FEATS`, because `grades` finds the word for a value by its place.
  const values = [TotalScore, TotalReb, TotalAssist, TotalSteal, TotalBlock];
  return TR("Player_history_stats", name, TotalTimes) + grades(values);
}

/**
 * Leaves out statistics that are zero: [12, 0, 7, 0, 1] gives the texts for score 12, assist 7 and
 * block 1, joined without a separator. The array must not be longer than `FEATS`.
 */
function grades(values: readonly number[]): string {
  return values.map((value, place) => (value ? grade(FEATS[place].word, value) : "")).join("");
}

function grade(word: string, value: number): string {
  return TR(`Player_history_debut_${word}`, value);
}

/** Describes a player's record. `placeWord` names the statistic if there is no record yet. */
function recordText(placeWord: string, best: CPlayerMaxRecord | undefined): string {
  const title = (word: string) => TR(`Player_history_record_${word}`);
  // A missing record and one with the number 0 are treated alike.
  if (!best?.Number) return `${title(placeWord)}:${TR("Player_history_no_stats")}`;
  // The record's own type decides the word, not its place in the array. The place only helps out
  // when the type is not in `FEATS`.
  const word = FEATS.find(({ stat }) => stat === best.Type)?.word ?? placeWord;
  const time = g_game.tools.ConvertTimeDesc(best.MatchTime);
  const match = `${literal(best.HomeName)} vs ${literal(best.AwayName)}`;
  return `${title(word)}: ${time}, ${match}, ${grade(word, best.Number)}`;
}

function outlookText(name: string, player: CPlayerData): string {
  if (player.isRetired) return retirementText(player);
  // The outlook depends on the age alone. An age without a row in the table gives the problem
  // text.
  const outlook = g_game.zdb.player_history_outlook.GetData(player.playerAge);
  return outlook ? TR(outlook.key, name) : TR("problem_data");
}
