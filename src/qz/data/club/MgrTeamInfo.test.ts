/*
 * Tests the country lookups and the club overview together, since a club's rank text depends on
 * the limit of its country. Before each test, a fresh bench gets a small country table and the
 * country data is initialized from it. Clubs are then built from partial messages, so a case names
 * just the fields that matter to it. The expected texts are made with TR from keys, which keeps
 * the tests independent of the wording.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { required } from "../../../../tests/support/required";
import { makePlayer, type Points, startRulesBench } from "../../../../tests/support/rulesBench";
import { g_game, TR } from "../../../game/globals";
import { type ProtoPlayer, TeamOverview } from "../../../proto/msgprotoclass_qz";
import type { MessageInit } from "../../../proto/schema";
import { ETeamHistoryCupType as Cup, EBoxScoreType, EContinent } from "../../QGameEnum";
import { CTeam } from "./CTeam";

const ALIAS = 201;

beforeEach(() => {
  const real = { Continent: EContinent.Europe, Nation_rank: 100, World_rank: 500 };
  // The alias row sets no continent and relies on this being read as Special, which is how
  // InitCountryInfo recognizes an alias. Country 3 comes after 12, so that the test of the order
  // by id can fail.
  const country = [
    { Id: 12, NationalFlag: "12.png", ...real },
    { Id: ALIAS, Real_name: 12 },
    { Id: 3, ...real },
  ];
  // Has to happen before a club is created, because the constructor of CTeam already looks up the
  // rank limits.
  startRulesBench({ tables: { country } }).mgr_country.InitCountryInfo();
});

const team = (fields: MessageInit<TeamOverview>) => new CTeam(new TeamOverview(fields));
const player = (points: Points, fields: MessageInit<ProtoPlayer> = {}) =>
  required(makePlayer(points, fields).player_msg);

describe("countries", () => {
  it.each([
    ["a country", 12, "ui/nation/12.png", 100],
    ["an alias of country 12", ALIAS, "ui/nation/12.png", 100],
    ["an unknown country", 999, "ui/nation/0.png", 0],
  ])("%s (id %i) has the flag %s", (_, id, flag, limit) => {
    const countries = g_game.mgr_country;
    expect([countries.GetCountrySkinPath(id), countries.GetNationRank(id)]).toEqual([flag, limit]);
    // A limit of 0 marks the unknown country in this table, and such a country has an empty name.
    expect(countries.GetCountryName(id)).toBe(limit ? TR("countryname_12") : "");
  });

  it("are listed for each continent by ascending id, without aliases", () => {
    const groups = [EContinent.Europe, EContinent.Asia, EContinent.Special];
    // Asia has no row in the table. Special is empty because the alias is kept out of the listed
    // countries.
    expect(groups.map((it) => g_game.mgr_country.GetArrayCountryIdByContinent(it))).toEqual([
      [3, 12],
      [],
      [],
    ]);
  });
});

describe("a club's overview", () => {
  it.each([
    ["a missing national rank as unranked", 0, 0, "0", 0],
    ["a national rank of 100 as a number if the list ends at 100", 100, 0, "top", 100],
    ["a national rank of 101 as not listed if the list ends at 100", 101, 0, "top1", 100],
    ["the national rank of a computer-run club as not listed", 1, 1, "top1", 100],
    ["a computer-run club without a national rank as not listed", 0, 1, "top1", 100],
  ])("shows %s", (_, CountryRank, IsAI, key, figure) => {
    // The club plays for the alias, so the limit of 100 is found only if the alias leads to
    // country 12. A rank of 100 isn't above the limit and is shown; 101 is.
    const { countryRank } = team({ Country: ALIAS, CountryRank, IsAI });
    expect(countryRank).toBe(TR(`Team_overview_rank_nation_${key}`, figure));
  });

  it("shows blanks and zeros when it has no data", () => {
    const empty = team({});
    expect([empty.GetCreateTime(), empty.GetLeagueName()]).toEqual(["", ""]);
    expect(empty.GetBoxScoreAverageByType(EBoxScoreType.PTS)).toBe("0.0");
    expect(empty.GetStrongestPlayer()).toBeUndefined();
    expect(empty.GetTeamChartDataTbl()[0]).toEqual({ nValue: 0, nMax: 0 });
  });

  it("charts the average of the eight best players, counts missing ones as 0, and uses one scale for both clubs", () => {
    // Three players with 80 count as 240 / 8 = 30.
    const few = team({ ProtoPlayerArray: Array(3).fill(player({ Rebounding2: 80 })) });
    const starter = player({ Overall: 60, Rebounding2: 50 });
    // The player with 59.9 must be left out despite the best rebounding: eight starters give 50,
    // while including that player would give (99 + 7 × 50) / 8 = 56.125.
    const many = team({
      ProtoPlayerArray: [player({ Overall: 59.9, Rebounding2: 99 }), ...Array(8).fill(starter)],
    });
    // The away club is the first argument. Its own maximum is 30, so the expected 50 shows that it
    // took over the scale of the other club.
    const charts = g_game.mgr_team_info.GetTwoTeamChartDataTbl(few, many);
    expect(charts?.away_team_chart.arrTableData[0]).toEqual({ nValue: 30, nMax: 50 });
    expect(charts?.home_team_chart.arrTableData[0]).toEqual({ nValue: 50, nMax: 50 });
  });

  it("lists each player once, and none who is for sale", () => {
    // Player 2 appears twice, with others between, so comparing neighbors wouldn't be enough to
    // find the repetition.
    const ProtoPlayerArray = [
      { PlayerId: "2" },
      { PlayerId: "3", IsInSell: 1 },
      { PlayerId: "1" },
      { PlayerId: "2" },
    ];
    const rows = team({ ProtoPlayerArray }).GetShowPlayerList();
    expect(rows.map((row) => row.player_data.playerId)).toEqual(["2", "1"]);
  });

  const { PlayoffRankHistory1: Title, PlayoffRankHistory2: Final, CupRankHistory1: Other } = Cup;
  it.each([
    [
      "lists a play-off trophy of season 18 after the other trophies",
      18,
      [Final, Other],
      [Other, Final],
    ],
    [
      "shows the club only as winner if it is recorded as both winner and runner-up of season 18's play-offs",
      18,
      [Final, Title, Other],
      [Other, Title],
    ],
    [
      "lists all trophies of season 17 in the server's order",
      17,
      [Final, Title, Other],
      [Final, Title, Other],
    ],
  ])("%s", (_, SeasonIndex, sent, shown) => {
    // The position in `sent` is the server's order, and all records share one season, so the cases
    // differ only by type and season.
    const club = team({ TeamHistoryArray: sent.map((Type) => ({ Type, SeasonIndex })) });
    expect(club.GetTeamHistoryTbl().map(({ type }) => type)).toEqual(shown);
  });
});
