/*
 * Builds the text of a match report from the numbers, strings and ids in a mail. `readReport`
 * decodes the mail once, then three functions each return a piece of text or an empty string, and
 * the pieces are joined in a fixed order. The flags for overtime and highlight tell the later
 * functions whether an earlier piece has already given the result.
 */
import { g_game, TR } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import type { CMail } from "../../data/mail/CMail";

/** The report mentions overtimes only from this number on. */
const NEWSWORTHY_OVERTIMES = 2;
/** In the order of the mail's figures and of the rows of `game_news`. */
const FEATS = [
  { textKey: "Game_news_score" },
  { textKey: "Game_news_rebound" },
  { textKey: "Game_news_assist" },
  { textKey: "Game_news_steal" },
  { textKey: "Game_news_block" },
];
const FIRST_FEAT = 5;

type Report = ReturnType<typeof readReport>;

/** Up to three pieces of news about the match, the first of which also tells the result. */
export function matchReportText(mail: CMail): string {
  const report = readReport(mail);
  return overtimeText(report) + highlightText(report) + buzzerText(report);
}

function readReport(mail: CMail) {
  const [home_team_score, away_team_score, overtime_number, lastGasp, highlight] = mail.Numbers();
  const [home_team_name, away_team_name] = [0, 1].map((index) => literal(mail.GetSTR(index) ?? ""));
  // Both arguments are positions in the mail, not values: `player(2, 4)` reads string 2 and id 4.
  const player = (text: number, id: number) =>
    literal(g_game.tools.GetPlayerDisplayName(mail.GetSTR(text) ?? "", mail.GetN64(id) ?? "0"));
  const winner = home_team_score > away_team_score ? home_team_name : away_team_name;
  const loser = home_team_score < away_team_score ? home_team_name : away_team_name;
  // The higher score comes first, to match the order of the names: 98 at home against 102 away
  // gives "102:98".
  const score = `${Math.max(home_team_score, away_team_score)}:${Math.min(home_team_score, away_team_score)}`;
  return {
    result: [winner, score, loser],
    overtime_number,
    isMarathon: overtime_number >= NEWSWORTHY_OVERTIMES,
    is_last_gasp_goal: lastGasp === 1,
    is_high_light: highlight === 1,
    last_gasp_goal_player_name: player(2, 4),
    high_light_player_name: player(3, 5),
    figures: FEATS.map((_, index) => mail.GetN32(FIRST_FEAT + index) ?? 0),
  };
}

function overtimeText({ isMarathon, is_high_light, overtime_number, result }: Report): string {
  if (!isMarathon) return "";
  return TR(
    is_high_light ? "Game_news_overtime1" : "Game_news_overtime2",
    overtime_number,
    ...result,
  );
}

function highlightText(report: Report): string {
  if (!report.is_high_light) return "";
  const star = report.high_light_player_name;
  // The result is included only if `overtimeText` has returned nothing.
  const lead = report.isMarathon
    ? TR("Game_news_highlight1", star)
    : TR("Game_news_highlight2", star, ...report.result);
  const feats = report.figures.map((figure, index) => {
    // Rows count from 1 and figures from 0. Without a row the minimum is infinite, so the feat is
    // left out; with a minimum of 10, a figure of 10 is mentioned and 9 is not.
    const least = g_game.zdb.game_news.GetData(index + 1)?.Display_min ?? Infinity;
    return figure >= least ? TR(FEATS[index].textKey, figure) : "";
  });
  return lead + feats.join("");
}

function buzzerText(report: Report): string {
  if (!report.is_last_gasp_goal) return "";
  const shooter = report.last_gasp_goal_player_name;
  // These checks follow the order in which the pieces are joined. Only the last text takes the
  // result, since neither earlier piece exists there.
  if (report.isMarathon) return TR("Game_news_bb1", shooter);
  if (report.is_high_light) return TR("Game_news_bb2", shooter);
  return TR("Game_news_bb3", ...report.result, shooter);
}
