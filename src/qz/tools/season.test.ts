import { beforeAll, expect, test } from "vitest";
import { HOUR } from "../../../content/facts/season";
import { numbered } from "../../../content/tables/lib/tables";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { g_game } from "../../game/globals";
import { EParameter, ZParameterIndex } from "../../parameter_def";
import { DraftInfo } from "../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay as DAY } from "../common/QCommon";
import { EMatchType, EPlayerAttr } from "../QGameEnum";
import { GetCanScoutRookie, GetDepartureHonor } from "./scouting";

const START = 1_800_000_000;

beforeAll(() => {
  const { mgr_role_info } = startRulesBench({
    tables: {
      league_schedule_g1: numbered([{}, {}, { DraftDay: 1 }, { GameType: 2 }, { GameType: 2 }]),
      league_schedule_g2: numbered([
        {},
        { GameType: EMatchType.FRIEND, scrimmage_start: DAY, scrimmage_end: DAY + HOUR },
      ]),
      parameter: [
        { Id: ZParameterIndex.TLP_757, Value: HOUR },
        { Id: EParameter.MaxScoutCostStep, Value: 3 },
      ],
      scout_diamond: numbered(
        [1, 2].flatMap((Leaguelvl) =>
          [1, 2, 3].map((ScoutNum) => ({
            Leaguelvl,
            ScoutNum,
            Diamond: Leaguelvl * 10 + ScoutNum,
          })),
        ),
      ),
      scout_attribute: numbered([
        { AbilityID: EPlayerAttr.Speed },
        { AbilityID: EPlayerAttr.Spare20 },
      ]),
      departure_player: numbered([
        { SpareMin: 0, SpareMax: 56, GetHonor: 5 },
        { SpareMin: 57, SpareMax: 90, GetHonor: 9 },
      ]),
    },
  });
  mgr_role_info.curSessionStartTime = START;
  mgr_role_info.curSessionFinishTime = START + 5 * DAY;
  mgr_role_info.leagueLevel = 2;
});

function toolsAt(sinceStart: number) {
  g_game.SetServerTime(START + sinceStart);
  return g_game.tools;
}

test.each([
  [-1, 0, -1, false],
  [0, 1, 0, true],
  [2 * DAY - HOUR - 1, 2, DAY - HOUR - 1, true],
  [2 * DAY - HOUR, 2, DAY - HOUR, false],
  [2 * DAY, 3, 0, false],
  [5 * DAY - 1, 5, DAY - 1, false],
  [5 * DAY, 1, 0, false],
])(
  "%d seconds into the season it is day %d, second %d, and scouting is open: %s",
  (sinceStart, day, second, canScout) => {
    const tools = toolsAt(sinceStart);
    expect([tools.GetDayOfSeason(), tools.GetPassSecond(), GetCanScoutRookie()]).toEqual([
      day,
      second,
      canScout,
    ]);
  },
);

test("a season day includes both its ends", () => {
  const tools = toolsAt(DAY + HOUR);
  const today = [DAY - 1, DAY, 2 * DAY, 2 * DAY + 1].map((it) =>
    tools.CheckTimeInTodayQuest(START + it),
  );
  expect(today).toEqual([false, true, true, false]);
  expect(tools.GetSessionPlayOffStartDay()).toBe(3);
});

test.each([
  [-1, /^$/],
  [0, /^\[b\].*friendly/s],
  [DAY + HOUR, /^\[b\].*friendly/s],
  [DAY + HOUR + 1, /ends on 2027-01/],
])("without a match, %d seconds into the season, the tip is %s", (sinceStart, tip) => {
  expect(toolsAt(sinceStart).GetNextMatchTip()).toMatch(tip);
});

test.each([
  [0, 1, 22],
  [HOUR, 3, 23],
  [DAY, 3, 21],
])("%d seconds after scouting number %d the next costs %d", (pause, LastProbeCount, cost) => {
  g_game.mgr_market.draft.UpdateDraftInfo(new DraftInfo({ LastProbeTime: START, LastProbeCount }));
  expect(toolsAt(pause).GetNextScoutCost().costCurrencyNum).toBe(cost);
});

test.each([
  [0, 3 * DAY - HOUR],
  [3 * DAY - 1, 1 - HOUR],
  [3 * DAY, 0],
])("%d seconds into the season, the draft is %d seconds away", (sinceStart, countdown) => {
  toolsAt(sinceStart);
  expect(g_game.mgr_market.draft.GetPickPlayerCountdown().countdown).toBe(countdown);
});

test("a scout's report lists attributes in the order of the table", () => {
  const read = (attribute: EPlayerAttr, ...values: number[]) =>
    g_game.tools.GetRookieAttributeValueByAbilityType(
      values.map((Value) => ({ Value })),
      attribute,
    );
  expect([
    read(EPlayerAttr.Spare20, 40, 80),
    read(EPlayerAttr.Spare20, 40),
    read(EPlayerAttr.Dunk, 40),
  ]).toEqual([80, 0, 0]);
});

test("a departing player brings honour by his potential, and beyond all bands as much as in the last one", () => {
  const pay = (potential: number) =>
    GetDepartureHonor(undefined, Array(EPlayerAttr.End).fill(potential));
  expect([5699, 5700, 9900].map(pay)).toEqual([5, 9, 9]);
});
