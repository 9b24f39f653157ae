/*
 * Checks how a player's record takes in server messages, and what it derives from them: ratings,
 * positions, salary, age, icons, training figures, sales and hall-of-fame totals. One bench,
 * started before the tests, supplies the parameter tables and the user's role id through `g_game`;
 * each test then makes its own players. Attributes passed to `makePlayer` are in points, whereas
 * those in messages and in `playerAttr` are in hundredths, so 57.3 there is 5730 here.
 */
import { beforeAll, expect, test } from "vitest";
import { makePlayer, startRulesBench } from "../../../../tests/support/rulesBench";
import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import {
  PlayerDailyTrainingInfo,
  PlayerDetail,
  PlayerSellInfo,
  ProtoPlayer,
  S2CGetHallPlayerResp,
} from "../../../proto/msgprotoclass_qz";
import { Clone, DNumberOfSecondsPerDay as DAY } from "../../common/QCommon";
import { EFamePlayerType, EPlayerAttr, EPostion } from "../../QGameEnum";
import { CPlayerData, isPlayerUsable } from "./CPlayerData";

const { DNP, PG, SG, SF, PF, C } = EPostion;

// With these parameters the coefficient is 2,000,000 / 1,000,000 = 2 and the exponent 200 / 100 =
// 2, so a salary is twice the square of the rating. The only colour band covers 1 to 9 minutes,
// which leaves 0 minutes without a colour.
beforeAll(() => {
  const { mgr_role_info } = startRulesBench({
    tables: {
      parameter: [
        { Id: EParameter.SalaryCoefficient, Value: 2_000_000 },
        { Id: EParameter.SalaryExponent, Value: 200 },
        { Id: EParameter.DaysPerYearOfAge, Value: 30 },
      ],
      training_cyclesubjecttime: [{ Id: 1, Lowerlimit: 1, Toplimit: 9, Color2: "255,0,16" }],
    },
  });
  // Players whose `TeamId` is "42" therefore count as the user's own.
  mgr_role_info.role_id = "42";
});

test("a message from the server updates a player's record in place, and keeps whatever the message leaves out", () => {
  const player = makePlayer({ Speed: 50, Overall: 70 });
  // Both references are taken before the message arrives, so the checks below fail if the update
  // replaces these objects instead of filling them.
  const { playerAttr, History } = player;
  const totals = History?.TotalData;
  player.InitFromMsg(
    new ProtoPlayer({
      ObjN32Array: [0, 6000],
      PlayerHistory: { PlayerTotalData: { TotalScore: 9 } },
    }),
  );
  expect(playerAttr[EPlayerAttr.Speed]).toBe(6000);
  expect(player.GetOverrall()).toBe(70);
  expect(totals?.TotalScore).toBe(9);
});

test("a player's record without data has 0 for its rating, salary and price", () => {
  const player = new CPlayerData();
  expect(player.GetOverrall()).toBe(0);
  expect(player.GetNextSalary()).toBe(0);
  expect(player.price).toBe(0);
  expect(player.GetFinishTime()).toBe(0);
  expect(player.playerRetireTime).toBe(0);
  expect(player.playerStatusIcon).toBe("ui/basic/icon_sta01.png");
});

// The ratings run from PG to C, followed by the result of `GetPos` and then that of the roster's
// list. In the third case PG, SG and SF tie at 80: `GetPos` takes SF and SG by its precedence
// list, while the other method keeps the order from point guard on.
test.each([
  ["are those with the highest ratings", [40, 50, 60, 70, 70], [PF, C], [PF, C]],
  [
    "are PF and C when all ratings are equal, while the roster's list prefers guards",
    [80, 80, 80, 80, 80],
    [PF, C],
    [PG, SG],
  ],
  [
    "include SF rather than PG when both are rated equally, while the roster's list prefers PG",
    [80, 80, 80, 10, 10],
    [SF, SG],
    [PG, SG],
  ],
  ["are given in the order of their ratings", [75, 0, 0, 0, 80], [C, PG], [C, PG]],
  [
    "are PF and C when all ratings are 0, while the roster's list shows none",
    [0, 0, 0, 0, 0],
    [PF, C],
    [DNP, DNP],
  ],
])("a player's two positions %s", (_, ratings, best, listed) => {
  const [AbilityPG, AbilitySG, AbilitySF, AbilityPF, AbilityC] = ratings;
  const player = makePlayer({ AbilityPG, AbilitySG, AbilitySF, AbilityPF, AbilityC });
  // `Object.values` gives `first` before `second`, as `GetPos` creates them in that order.
  expect(Object.values(player.GetPos())).toEqual(best);
  expect(player.GetStrPlayerMaxPosAndSecondPos()).toEqual(listed);
});

test("a player's next salary is based on his unrounded overall rating", () => {
  const player = makePlayer({ Overall: 75.5 });
  expect(player.GetOverrall()).toBe(75);
  // 2 × 75.5² is 11,400.5, cut to 11,400. The floored rating of 75 would give 11,250.
  expect(player.GetNextSalary()).toBe(11_400);
});

test.each([
  ["is 30 days away on the day of the last one", 0, 30],
  ["is 29 days away a day after the last one", 1, 29],
  ["is due 30 days after the last one", 30, 0],
  ["is still 0 days away when it is overdue", 45, 0],
])("a player's next birthday %s", (_, days, left) => {
  const player = makePlayer({}, { LastAgeAddTime: g_game.GetServerTime() - days * DAY });
  expect(player.GetAgeTipInfo().count_days_to_grow).toBe(left);
});

test("a player can be traded from the age at which his trade lock ends", () => {
  expect([19, 20].map((Age) => makePlayer({ Spare29: 20 }, { Age }).untradeable)).toEqual([
    true,
    false,
  ]);
});

// The third player shows that a sale leaves the form icon alone, though it bars him from the
// lineup.
test("an injury icon replaces a player's form icon, and both an injury and a sale keep him out of the lineup", () => {
  const players = [{}, { Status: 2, Injure: 9 }, { Status: 4, IsInSell: 1 }].map((it) =>
    makePlayer({}, it),
  );
  expect(players.map((it) => it.playerStatusIcon)).toEqual([
    "",
    "ui/basic/icon_injury1.png",
    "ui/basic/icon_sta04.png",
  ]);
  expect([...players, undefined].map(isPlayerUsable)).toEqual([true, false, false, false]);
});

test("a player's training figures come from the server's training data, or else from his own record", () => {
  const player = makePlayer({ Speed: 57.3 });
  player.UpdatePlayerUsuallyTraingInfo(new PlayerDailyTrainingInfo({ StartValue: 5000 }));
  // The message has a start value but no potential, so the potential falls back to his current
  // 57.3 points, in hundredths.
  expect(player.GetTrainingStartAttributeValue(EPlayerAttr.Speed)).toBe(5000);
  expect(player.GetTrainingtPotential(EPlayerAttr.Speed)).toBe(5730);

  expect(player.GetStrColorOfTrainingTime()).toBeUndefined();
  // At 30 frames a second this is 119.5 seconds. Minutes are rounded down to 1, but seconds are
  // rounded to the nearest, 120.
  player.training_time = 30 * 119.5;
  expect(player.GetTrainingTimeByMinute()).toBe(1);
  expect(player.GetTrainingTimeBySecond()).toBe(120);
  expect(player.GetStrColorOfTrainingTime()).toBe("#ff0010");
});

test("a player's details include the highest bid on him, and keep his career totals apart from his seasons", () => {
  const player = new CPlayerData();
  // The season with id "0" holds the career totals, so it must not appear in the list of seasons.
  player.HandlePlayerDetail(
    new PlayerDetail({
      PlayerSellInfo: {
        IsInSell: 1,
        CurrentPrice: 9,
        BidHistoryArray: [{ Price: 5 }, { Price: 9 }],
      },
      PlayerStatInSeasonArray: [{ SeasonId: "3" }, { SeasonId: "0" }],
    }),
  );
  expect(player.price).toBe(9);
  expect(player.sell_info?.top_bid?.price).toBe(9);
  expect(player.player_msg?.IsInSell).toBe(1);
  expect(player.total_data_list_in_every_season.map((it) => it.SeasonId)).toEqual(["3"]);
  expect(player.all_season_total_data?.SeasonId).toBe("0");

  // Empty sale data must end the sale and drop the old top bid, not leave them as they were.
  player.UpdateSellInfo(new PlayerSellInfo());
  expect([player.IsInSell(), player.sell_info?.top_bid]).toEqual([false, undefined]);
});

test("the player sold in the practice auction is a copy that belongs to no club", () => {
  const own = makePlayer({ Overall: 60 }, { TeamId: "42", TeamName: "Owls" });
  const lot = Clone(own, CPlayerData);
  lot.TransFakePlayer();
  expect(lot.GetOverrall()).toBe(60);
  expect(lot.IsInSell()).toBe(true);
  expect(lot.GetIsSelfPlayer()).toBe(false);
  expect([own.teamName, lot.teamName]).toEqual(["Owls", ""]);
  expect(lot.GetFinishTime()).toBe(g_game.GetServerTime() + DAY);
  // The original must stay unsold and in its club, which proves that changing the copy doesn't
  // reach it.
  expect(own.IsInSell()).toBe(false);
  expect(own.GetIsSelfPlayer()).toBe(true);
});

test("a player in the hall of fame has the career totals that the hall lists, and no salary", () => {
  const player = new CPlayerData();
  // A reply without entries leaves the record as it was, even though a fame type is passed.
  player.UpdateFromProtoFame(new S2CGetHallPlayerResp(), "42", EFamePlayerType.Fame);
  expect(player.IsFame()).toBe(false);

  // The two totals differ to show which one wins: the entry's own 900 replaces the 1 in its
  // history.
  const entry = {
    PlayerTotalData: { TotalScore: 900 },
    PlayerHistory: { PlayerTotalData: { TotalScore: 1 } },
  };
  player.UpdateFromProtoFame(
    new S2CGetHallPlayerResp({ HallPlayerDetialArray: [entry] }),
    "42",
    EFamePlayerType.Candidate,
  );
  expect(player.IsFame()).toBe(true);
  expect(player.playerSalary).toBe(-1);
  expect(player.playerStatusIcon).toBe("");
  expect(player.History?.TotalData.TotalScore).toBe(900);
  expect(player.GetAgeTipInfo().count_days_to_grow).toBe(0);
});
