/*
 * Checks which rows the league's schedule lists for play-off and relegation series, and which row
 * it scrolls to. Short strings are turned into matches, `leagueSchedule` arranges them, and the
 * resulting rows are condensed into one line of text to compare with the expected one.
 */
import { beforeEach, expect, it } from "vitest";
import { startRulesBench } from "../../../../tests/support/rulesBench";
import { MatchInfo } from "../../../proto/msgprotoclass_qz";
import { CMatch } from "./CMatch";
import {
  ELeagueScheduleItemTemplate,
  ELeagueScheduleRowType,
  leagueSchedule,
  type ScheduleRow,
} from "./leagueSchedule";

/**
 * Finished games get this start too, so it is the lower-case letter, not the time, that makes a
 * game count as begun.
 */
const FAR_AHEAD = 2 ** 31 - 1;

/**
 * A game is written as its home club and its away club. "AB" is still to come, "Ab" was won by A,
 * and "aB" by B. "AB!" was called off, and "AB2" is a game of the final.
 */
function matches(games: string): CMatch[] {
  // Splitting "" gives one empty string, which has to go so that a case without relegation gets no
  // matches.
  return games
    .split(" ")
    .filter(Boolean)
    .map((game) => {
      // The "!" or "2" becomes a third entry, which the destructuring ignores.
      const [home, away] = [...game].map((it) => ({
        RoleId: `${it.toUpperCase().charCodeAt(0)}`,
        Name: it.toUpperCase(),
      }));
      const match = new CMatch();
      match.UpdateFromMessage(
        new MatchInfo({
          ...{ HomePlayerInfo: home, AwayPlayerInfo: away, Round: game.endsWith("2") ? 2 : 1 },
          ...{ IsFinish: Number(/[a-z]/.test(game)), HomeScore: Number(game[0] === home.Name) },
          StartTimeStamp: game.endsWith("!") ? -1 : FAR_AHEAD,
        }),
      );
      return match;
    });
}

function summary(row: ScheduleRow): string {
  // Other headings also have `ShowAddtion` set, so the mark is limited to round 3.
  if ("Type" in row)
    return `${ELeagueScheduleRowType[row.Type]}${row.Round}${row.Round === 3 && row.ShowAddtion ? "?" : ""}`;
  const {
    MatchData: { home_team, away_team },
    HomeBigScore,
    AwayBigScore,
  } = row;
  const score = `${home_team?.name}${HomeBigScore?.BigScore}${away_team?.name}${AwayBigScore?.BigScore}`;
  return row.template === ELeagueScheduleItemTemplate.Final ? `[${score}]` : score;
}

beforeEach(() => {
  startRulesBench();
});

// The last number is 6 * 18 = 108 plus the rows begun. With "Ab Cd bA Dc AB CD", two games have
// begun, each with a heading and two matches, which gives 108 + 3 + 3 = 114.
it.each([
  [
    "marks the third game of each play-off series as optional before the play-offs begin",
    "AB CD BA DC AB CD",
    "",
    "PlayOff1 A0B0 C0D0 PlayOff2 B0A0 D0C0 PlayOff3? A0B0 C0D0",
    108,
  ],
  [
    "lists a third game only for the series that is level after two games",
    "Ab Cd bA Dc AB CD",
    "",
    "PlayOff1 A1B0 C1D0 PlayOff2 B0A2 D1C1 PlayOff3 C1D1",
    114,
  ],
  [
    "lists no third game if both series are decided after two games",
    "Ab cD bA Dc AB CD",
    "",
    "PlayOff1 A1B0 C0D1 PlayOff2 B0A2 D2C0",
    114,
  ],
  [
    "leaves out a game that was called off, and adds the relegation series",
    "AB! Ab Cd BA DC",
    "Ef GH",
    "PlayOff1 A1B0 C1D0 Knockout1 E1F0 G0H0 PlayOff2 B0A1 D0C1",
    113,
  ],
  [
    "shows the total score of the play-off final above its games",
    "Ab Cd Ac2 Ca2 aC2",
    "",
    "PlayOff1 A1B0 C1D0 Finally0 [A1C2] A1C0 C1A1 A1C2",
    111,
  ],
  [
    "leaves out the third game of a final that is decided after two games",
    "Ac2 cA2 AC2",
    "",
    "Finally0 [A2C0] A1C0 C0A2",
    108,
  ],
])("the league's schedule %s", (_, playOffs, relegation, listed, position) => {
  const { rows, current } = leagueSchedule(
    { league: [], playOffs: matches(playOffs), relegation: matches(relegation) },
    18,
  );
  expect([rows.map(summary).join(" "), current]).toEqual([listed, position]);
});
