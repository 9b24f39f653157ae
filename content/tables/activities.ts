import { ATTRIBUTE_COLUMNS } from "../../src/qz/data/activities/playerView";
import { EActivitySevenDayLoginAwardType as EAward, EPlayerAttr } from "../../src/qz/QGameEnum";
import { type GiftPlayer, giftPlayerKey, LOGIN_PLAYERS } from "../facts/giftPlayers";
import { randomAvatar } from "../facts/looks";
import { playerAttributes } from "../facts/ratings";
import { DAY, TOP_LEAGUE_LEVEL } from "../facts/season";
import { seededRandom } from "./lib/random";
import { numbered, range, tables } from "./lib/tables";

type Gift = [type: EAward, amount: number, path: string];

const player = ({ id }: GiftPlayer): Gift => [EAward.ProtoPlayer, 1, String(id)];

const LOGIN_GIFTS: Gift[][] = [
  [[EAward.Money, 50_000, "gold_01"]],
  [[EAward.Diamond, 50, "diamond_01"]],
  [player(LOGIN_PLAYERS[0])],
  [[EAward.SkillMoney, 500, "skill_01"]],
  [[EAward.Money, 200_000, "gold_03"]],
  [[EAward.SupporterDay, 3, "pass_01"]],
  [
    [EAward.Money, 500_000, "gold_05"],
    player(LOGIN_PLAYERS[1]),
    [EAward.Diamond, 200, "diamond_04"],
  ],
];

function loginRow(gifts: Gift[]) {
  const columns = gifts.flatMap(([type, amount, path], index) => [
    [`Type${index + 1}`, type],
    [`Number${index + 1}`, amount],
    [`Path${index + 1}`, path],
  ]);
  return Object.fromEntries(columns);
}

const { Spare1, Spare35, Speed, AbilityPG, OffensiveFundamental, DefensiveFundamental } =
  EPlayerAttr;
/** The table has too few columns for all attributes. Those left out are shown on no screen. */
const VIEWED_ATTRIBUTES = [...range(Speed, AbilityPG), ...range(Spare1, Spare35)].filter(
  (id) => id !== OffensiveFundamental && id !== DefensiveFundamental,
);

function playerRow({ id, position, age, height, bmi, overall, potential }: GiftPlayer) {
  const random = seededRandom(id);
  const attributes = playerAttributes(position, overall, potential, random);
  const columns = ATTRIBUTE_COLUMNS.flatMap(({ attribute, value }, index) => [
    [attribute, VIEWED_ATTRIBUTES[index]],
    [value, attributes[VIEWED_ATTRIBUTES[index]]],
  ]);
  return {
    Id: id,
    Name: giftPlayerKey(id),
    Portrait: randomAvatar(random).join(),
    HeightMS: height,
    BMI: bmi,
    AGE: age,
    ...Object.fromEntries(columns),
  };
}

export default tables({
  // A row whose `Tips` is 0 rises to the top of the hub while it has news.
  activity: [
    { Id: 1, ShowID: 1, Tips: 0 }, // The new club's bag, while it counts down
    { Id: 2, ShowID: 3, Tips: 0 }, // The season's bag
    { Id: 3, ShowID: 5, Tips: 1 }, // The membership
    { Id: 4, ShowID: 6, Tips: 1 }, // The new club's bag, after its deadline
    { Id: 5, ShowID: 2, Tips: 0 }, // Login days and betting
    { Id: 6, ShowID: 4, Tips: 0 }, // The growth fund
  ].map((row) => ({ ...row, Open: 1 })),
  activity_login: numbered(LOGIN_GIFTS.map(loginRow)),
  activity_growth_fund: range(1, TOP_LEAGUE_LEVEL).map((level) => ({
    Id: 100 + level,
    GrowthFundId: 1,
    LeagueLevel: level,
    Diamond: level === 1 ? 980 : 100 * (level + 1),
  })),
  playerview: LOGIN_PLAYERS.map(playerRow),
  recharge_package: [
    {
      Id: 1,
      End_Time: 12 * DAY,
      discount: 30,
      Item_title: "semester_package_talent_title",
      Item_desc: "semester_package_talent_desc",
    },
  ],
});
