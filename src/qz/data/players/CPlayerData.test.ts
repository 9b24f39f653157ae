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
  mgr_role_info.role_id = "42";
});

test("a message updates a player's record in place, and changes nothing that it leaves out", () => {
  const player = makePlayer({ Speed: 50, Overall: 70 });
  const { playerAttr, History } = player;
  const totals = History?.TotalData;
  player.InitFromMsg(
    new ProtoPlayer({
      ObjN32Array: [0, 6000],
      PlayerHistory: { PlayerTotalData: { TotalScore: 9 } },
    }),
  );
  expect([playerAttr[EPlayerAttr.Speed], player.GetOverrall(), totals?.TotalScore]).toEqual([
    6000, 70, 9,
  ]);
});

test("a record that was never filled answers with zeros", () => {
  const player = new CPlayerData();
  expect([
    player.GetOverrall(),
    player.GetNextSalary(),
    player.price,
    player.GetFinishTime(),
    player.playerRetireTime,
  ]).toEqual([0, 0, 0, 0, 0]);
  expect(player.playerStatusIcon).toBe("ui/basic/icon_sta01.png");
});

test.each([
  [
    [40, 50, 60, 70, 70],
    [PF, C],
    [PF, C],
  ],
  [
    [80, 80, 80, 80, 80],
    [PF, C],
    [PG, SG],
  ],
  [
    [80, 80, 80, 10, 10],
    [SF, SG],
    [PG, SG],
  ],
  [
    [75, 0, 0, 0, 80],
    [C, PG],
    [C, PG],
  ],
  [
    [0, 0, 0, 0, 0],
    [PF, C],
    [DNP, DNP],
  ],
])("ratings %j give the positions %j, and %j in lists", (ratings, best, listed) => {
  const [AbilityPG, AbilitySG, AbilitySF, AbilityPF, AbilityC] = ratings;
  const player = makePlayer({ AbilityPG, AbilitySG, AbilitySF, AbilityPF, AbilityC });
  expect(Object.values(player.GetPos())).toEqual(best);
  expect(player.GetStrPlayerMaxPosAndSecondPos()).toEqual(listed);
});

test("a player's next salary follows his unrounded overall rating", () => {
  const player = makePlayer({ Overall: 75.5 });
  expect([player.GetOverrall(), player.GetNextSalary()]).toEqual([75, 11_400]);
});

test.each([
  [0, 30],
  [1, 29],
  [30, 0],
  [45, 0],
])("%d days after a birthday the next is %d days away", (days, left) => {
  const player = makePlayer({}, { LastAgeAddTime: g_game.GetServerTime() - days * DAY });
  expect(player.GetAgeTipInfo().count_days_to_grow).toBe(left);
});

test("a player can be traded from the age at which his trade lock ends", () => {
  expect([19, 20].map((Age) => makePlayer({ Spare29: 20 }, { Age }).untradeable)).toEqual([
    true,
    false,
  ]);
});

test("an injury hides the form and, like a sale, keeps a player out of the lineup", () => {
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

test("training figures come from the server's training data, or else from the player", () => {
  const player = makePlayer({ Speed: 57.3 });
  player.UpdatePlayerUsuallyTraingInfo(new PlayerDailyTrainingInfo({ StartValue: 5000 }));
  expect(player.GetTrainingStartAttributeValue(EPlayerAttr.Speed)).toBe(5000);
  expect(player.GetTrainingtPotential(EPlayerAttr.Speed)).toBe(5730);

  expect(player.GetStrColorOfTrainingTime()).toBeUndefined();
  player.training_time = 30 * 119.5;
  expect([
    player.GetTrainingTimeByMinute(),
    player.GetTrainingTimeBySecond(),
    player.GetStrColorOfTrainingTime(),
  ]).toEqual([1, 120, "#ff0010"]);
});

test("a player's details include his sale, highest bid first, and keep his career apart from his seasons", () => {
  const player = new CPlayerData();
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
  expect([player.price, player.sell_info?.top_bid?.price, player.player_msg?.IsInSell]).toEqual([
    9, 9, 1,
  ]);
  expect(player.total_data_list_in_every_season.map((it) => it.SeasonId)).toEqual(["3"]);
  expect(player.all_season_total_data?.SeasonId).toBe("0");

  player.UpdateSellInfo(new PlayerSellInfo());
  expect([player.IsInSell(), player.sell_info?.top_bid]).toEqual([false, undefined]);
});

test("the practice auction's lot is a copy that belongs to nobody", () => {
  const own = makePlayer({ Overall: 60 }, { TeamId: "42", TeamName: "Owls" });
  const lot = Clone(own, CPlayerData);
  lot.TransFakePlayer();
  expect([lot.GetOverrall(), lot.IsInSell(), lot.GetIsSelfPlayer()]).toEqual([60, true, false]);
  expect([own.teamName, lot.teamName]).toEqual(["Owls", ""]);
  expect(lot.GetFinishTime()).toBe(g_game.GetServerTime() + DAY);
  expect([own.IsInSell(), own.GetIsSelfPlayer()]).toEqual([false, true]);
});

test("a hall-of-fame record takes the hall's totals and has no contract", () => {
  const player = new CPlayerData();
  player.UpdateFromProtoFame(new S2CGetHallPlayerResp(), "42", EFamePlayerType.Fame);
  expect(player.IsFame()).toBe(false);

  const entry = {
    PlayerTotalData: { TotalScore: 900 },
    PlayerHistory: { PlayerTotalData: { TotalScore: 1 } },
  };
  player.UpdateFromProtoFame(
    new S2CGetHallPlayerResp({ HallPlayerDetialArray: [entry] }),
    "42",
    EFamePlayerType.Candidate,
  );
  expect([player.IsFame(), player.playerSalary, player.playerStatusIcon]).toEqual([true, -1, ""]);
  expect([player.History?.TotalData.TotalScore, player.GetAgeTipInfo().count_days_to_grow]).toEqual(
    [900, 0],
  );
});
