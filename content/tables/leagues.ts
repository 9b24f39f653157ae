/*
 * Builds the league tables: the limits of each level, the format of a league, its honours and
 * records, and some prices. The level limits all derive from `attributeCeiling`. Records are
 * numbered from `RECORD_LISTS` twice, for their conditions and for their qualifying marks, and the
 * two agree only because both number the full list.
 */
import { HONOURS, RECORD_LISTS } from "../facts/honours";
import { attributeCeiling, LEAGUE_CLUBS, LEAGUE_LEVELS, TOP_LEAGUE_LEVEL } from "../facts/season";
import { numbered, range, tables } from "./lib/tables";

/**
 * Stands in every row of marks, so none is tied to one type.
 */
const ANY_LEAGUE_TYPE = 3;
const ALL_TIME = 1;
const REGULAR_SEASON = 1;
const PLAY_OFFS = 2;

/** Averages are ranked only above a mark, which is lower in the play-offs and higher for all time. */
const qualifyingMarks = numbered(RECORD_LISTS).flatMap(({ Id: ConditionId, mark }) => {
  // Lists without a mark drop out after the numbering, so the others keep the ids of their
  // conditions.
  if (!mark) return [];
  return range(1, 3).flatMap((PlayerType) => {
    // Each marked list gives six rows. With a least of 12, the regular season asks for 12 and the
    // play-offs for 3, which is 12 / 5 rounded up. For all time it is 36 and 8.
    const Para = PlayerType === ALL_TIME ? 3 * mark.least : mark.least;
    const row = { ConditionId, PlayerType, LeagueType: ANY_LEAGUE_TYPE };
    return [
      { ...row, GameType: REGULAR_SEASON, Para },
      { ...row, GameType: PLAY_OFFS, Para: Math.ceil(Para / 5) },
    ];
  });
});

export default tables({
  league_list: LEAGUE_LEVELS.map((level) => {
    // A ceiling of 60 gives potentials up to 75, an overall range of 40 to 55 and skipping at 58.
    // From a ceiling of 85 on, potentials stop at 100.
    const ceiling = attributeCeiling(level);
    return {
      Id: level,
      Name: `LeagueName_${level}`,
      AttributeMax: ceiling,
      TeamAttributeMax: ceiling,
      PotentialMax: Math.min(100, ceiling + 15),
      OverallForSkipping: ceiling - 2,
      OverallMin: ceiling - 20,
      OverallMax: ceiling - 5,
      TrainingMax: ceiling,
    };
  }),
  league_type: [
    {
      Id: 1,
      Name: "Ten clubs, four in the play-offs",
      LevelMin: 1,
      LevelMax: TOP_LEAGUE_LEVEL,
      TeamCount: LEAGUE_CLUBS,
      LevelMaxUp: 1,
      PlayOffTeam: 4,
      StayTeam: 0,
      RelegationTeam: 4,
      DownTeam: 2,
    },
  ],
  league_reward: numbered(HONOURS).map(({ Id, name }) => ({
    Id,
    Name: name[0],
    Display: 1,
    Key: `league_honour_count${Id}`,
    Key1: `league_honour_moment${Id}`,
  })),
  league_history_condition: numbered(RECORD_LISTS).map(({ Id, name, mark }) => ({
    Id,
    Key: `league_record${Id}`,
    Desc: name[0],
    Condition: mark?.kind,
  })),
  league_history_para: numbered(qualifyingMarks),
  game_news: [
    { ID: 1, Display_min: 10, desc: "Points" },
    { ID: 2, Display_min: 6, desc: "Rebounds" },
    { ID: 3, Display_min: 5, desc: "Assists" },
    { ID: 4, Display_min: 3, desc: "Steals" },
    { ID: 5, Display_min: 3, desc: "Blocks" },
  ],
  stamina_coin: numbered([
    { Times: 2, AddStamina: 10, Price: 10_000, Rebate: 6000 },
    { Times: 2, AddStamina: 10, Price: 15_000, Rebate: 15_000 },
    { Times: 3, AddStamina: 15, Price: 25_000, Rebate: 20_000, Supporter: 1 },
  ]),
  challenge_pay: numbered([2000, 4000, 8000, 15_000].map((money) => ({ money }))),
});
