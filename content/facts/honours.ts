import type { Translations } from "../define";

// In each list the position gives the id, counted from 1, so new entries go at the end.

/** What a player can win in a season: the rows of `league_reward`. */
export const HONOURS: { name: Translations }[] = [
  { name: ["Most Valuable Player", "最有价值球员"] },
  { name: ["Finals MVP", "总决赛最有价值球员"] },
  { name: ["Defensive Player of the Year", "最佳防守球员"] },
  { name: ["Scoring Leader", "得分王"] },
  { name: ["Rebounding Leader", "篮板王"] },
  { name: ["Assists Leader", "助攻王"] },
  { name: ["Steals Leader", "抢断王"] },
  { name: ["Blocks Leader", "盖帽王"] },
  { name: ["All-League Team", "最佳阵容"] },
  { name: ["League Champion", "联赛冠军"] },
  { name: ["Cup Winner", "杯赛冠军"] },
  { name: ["Sixth Man", "最佳第六人"] },
];

/**
 * `least` is how many games, or shots made, qualify a player for a ranking. `kind` numbers the text
 * that says so, such as "league_history_tip1".
 */
const GAMES = { kind: 1, least: 10 };
const SHOTS = { kind: 2, least: 50 };
const THREES = { kind: 3, least: 15 };

/** The rankings of the league history: the rows of `league_history_condition`. */
export const RECORD_LISTS: { name: Translations; mark?: typeof GAMES }[] = [
  { name: ["Points", "总得分"] },
  { name: ["Rebounds", "总篮板"] },
  { name: ["Assists", "总助攻"] },
  { name: ["Steals", "总抢断"] },
  { name: ["Blocks", "总盖帽"] },
  { name: ["Double-doubles", "两双次数"] },
  { name: ["Triple-doubles", "三双次数"] },
  { name: ["Field goal %", "投篮命中率"], mark: SHOTS },
  { name: ["Three-point %", "三分命中率"], mark: THREES },
  { name: ["Points per game", "场均得分"], mark: GAMES },
  { name: ["Rebounds per game", "场均篮板"], mark: GAMES },
  { name: ["Assists per game", "场均助攻"], mark: GAMES },
  { name: ["Steals per game", "场均抢断"], mark: GAMES },
  { name: ["Blocks per game", "场均盖帽"], mark: GAMES },
];
