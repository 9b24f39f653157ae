/*
 * Checks how the club's roster is repaired, listed, compared, rated and stored. Before each test
 * the game is started and one fixed squad goes into the shared `g_game.mgr_roster`, so the ids in
 * the expectations depend on that squad and its order. Lineups are written as ids separated by
 * spaces. They become messages, which go either to the manager or, for tests of a single record,
 * straight into a `CRosterDataEdit`. "0" marks an empty place throughout.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { g_game, startGame } from "../../../../tests/harness";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import {
  PlayerSeasonOverview,
  ProtoPlayer,
  ProtoRoster,
  RookieForSign,
} from "../../../proto/msgprotoclass_qz";
import type { MessageInit } from "../../../proto/schema";
import { EPlayerAttr, EPlayerRosterType, EPostion } from "../../QGameEnum";
import { isPlayerUsable, readPlayer } from "../players/CPlayerData";
import { CPlayerOverview } from "../players/CPlayerOverview";
import { CRosterData } from "./CRosterData";
import { CRosterDataEdit } from "./CRosterDataEdit";

/**
 * The lineup strings below spell out "20" and "30" instead of using these constants, so a new
 * value has to be entered there too.
 */
const INJURED = "20";
const ON_SALE = "30";
const ids = (list: string) => list.split(" ");

/**
 * `rest` is spread last, so a test can override the 30 minutes that every starter gets by default.
 */
function rosterOf(starters: string, bench: string, all: string, rest?: MessageInit<ProtoRoster>) {
  return new ProtoRoster({
    StartPlayersArray: ids(starters),
    BenchPlayersArray: ids(bench),
    AllPlayersArray: ids(all),
    StaminaPerArray: [30, 30, 30, 30, 30],
    ...rest,
  });
}

function useRoster(roster: ProtoRoster) {
  g_game.mgr_roster.HandleUpdateTeamRoster(roster);
  return g_game.mgr_roster;
}

// The squad is loaded from 9 down to 1 on purpose, as several expectations follow its order. For
// instance, 8 and 9 are both free when the roster is too small, and 9 is the one added. Player 99
// is missing here, which is how a lineup can name somebody who has left.
beforeEach(async () => {
  await startGame();
  g_game.mgr_roster.HandleUpdateProtoPlayers([
    ...ids("9 8 7 6 5 4 3 2 1").map((PlayerId) => new ProtoPlayer({ PlayerId })),
    new ProtoPlayer({ PlayerId: INJURED, Injure: 2 }),
    new ProtoPlayer({ PlayerId: ON_SALE, IsInSell: 1 }),
  ]);
});

describe("the repair of a lineup", () => {
  // Each lineup is written as: starters | bench | whole roster.
  it.each([
    [
      "changes nothing if everybody is fit",
      false,
      "1 2 3 4 5|6 6 0 0 0|1 2 3 4 5 6 7 8",
      "1 2 3 4 5|6 6 0 0 0|1 2 3 4 5 6 7 8",
    ],
    [
      "replaces a starter who has left the club",
      true,
      "1 2 99 4 5|6 0 7 0 0|1 2 99 4 5 6 7 8 9",
      "1 2 7 4 5|6 0 0 0 0|1 2 4 5 6 7 8 9",
    ],
    [
      "removes a substitute who is for sale",
      true,
      "1 2 3 4 5|30 6 30 0 0|30 1 2 3 4 5 6 7 8",
      "1 2 3 4 5|0 6 0 0 0|1 2 3 4 5 6 7 8",
    ],
    [
      "keeps an injured starter",
      false,
      "1 2 3 20 5|6 0 0 0 0|1 2 3 20 5 6 7 8",
      "1 2 3 20 5|6 0 0 0 0|1 2 3 20 5 6 7 8",
    ],
    [
      "adds a player if the roster has become too small",
      true,
      "1 2 3 4 5|6 7 0 0 0|1 2 3 4 5 6 7 99",
      "1 2 3 4 5|6 7 0 0 0|1 2 3 4 5 6 7 9",
    ],
  ])("%s", (_, hasLeft, before, after) => {
    // The first row with a change shows that the bench runs parallel to the starters. 99 is in the
    // third starting place, so 7 moves up from the third bench place, though 6 is listed earlier.
    // His bench place becomes "0", while 99 disappears from the whole roster without leaving a
    // gap.
    const [starters, bench, all] = before.split("|");
    const roster = useRoster(rosterOf(starters, bench, all));
    expect(roster.Repair()).toBe(hasLeft);
    // `Repair` works on the edited lineup, so the result is read from there.
    const { arrStartPlayerId, arrBenchPlayerId, arrAllPlayerId } = roster.GetEditRosterData();
    const lists = [arrStartPlayerId, arrBenchPlayerId, arrAllPlayerId];
    expect(lists.map((list) => list.join(" ")).join("|")).toBe(after);
  });

  // Without an argument, `Repair` leaves injured player 20 in place, as a row above shows. With
  // `isPlayerUsable` he counts as missing, and 7 replaces him from the bench place with the same
  // index, the fourth.
  it("also replaces injured players if asked for a lineup of usable players", () => {
    const roster = useRoster(rosterOf("1 2 3 20 5", "6 0 0 7 0", "1 2 3 20 5 6 7 8 9"));
    expect(roster.Repair(isPlayerUsable)).toBe(true);
    expect(roster.GetEditRosterData().arrStartPlayerId).toEqual(ids("1 2 3 7 5"));
  });
});

describe("a roster record", () => {
  const group = (keys: string, own: string) => ({
    KeyPlayerList: { ObjN64Array: ids(keys) },
    MyPlayerList: { ObjN64Array: ids(own) },
  });
  // Builds a new message on each call, so a record that a test changes shares nothing with the one
  // it is compared to. The options are set to values other than 0, so that a field lost on the way
  // shows up.
  const full = () =>
    rosterOf("1 2 3 4 5", "6 7 0 0 0", "1 2 3 4 5 6 7 8", {
      ...{ TacOff: 2, TacDef: 3, PickRoll: 4, MoraleLevel: 2, CurMorale: 80, DefenceType: 1 },
      ...{ IgnoreFoul: 1, IgnoreGarbageTime: 1 },
      PaintAttacker: { ObjN64Array: ["4", "5"] },
      PerimeterAttacker: { ObjN64Array: ["1", "2"] },
      KeyDefenceArray: [group("71 72 0 0", "1 2 0 0"), group("0 0 0 0", "0 0 0 0")],
    });
  // Reading may also correct the message that is passed in, so don't share one message between
  // records.
  const read = (msg: ProtoRoster) => {
    const record = new CRosterDataEdit();
    record.InitFromMsg(msg);
    return record;
  };

  it("is still the same, key players included, after it was stored and sent", () => {
    const stored = JSON.parse(JSON.stringify(read(full())));
    // Key points 1 and 2 hold the perimeter attackers, 3 and 4 the paint attackers. The keys must
    // survive JSON, as the restored record looks its key players up by them.
    expect(stored._mapRosterKeyPlayer).toEqual({ 1: "1", 2: "2", 3: "4", 4: "5" });
    const restored = new CRosterData();
    restored.UpdateByRosterData(stored);
    expect(restored.FillMsg(new ProtoRoster())).toEqual(full());
    // Nobody is named for point 7 in this lineup, so the lookup gives undefined and not "0".
    expect([3, 7].map((point) => restored.GetRosterKeyPlayerIdByType(point))).toEqual([
      "4",
      undefined,
    ]);
  });

  it("lists each player once, and no empty places", () => {
    // The two zeros and the second 2 are dropped, and the first occurrences keep their order.
    const { arrAllPlayerId } = read(rosterOf("1 2 3 4 5", "6 0 0 0 0", "1 2 3 4 5 6 0 2 0"));
    expect(arrAllPlayerId).toEqual(ids("1 2 3 4 5 6"));
  });

  it("replaces impossible minutes by the default, and empties a defence group with more defenders than opponents", () => {
    const usual = g_game.GetParamVal(ZParameterIndex.TLP_DEFAULT_STAMINA_TIME);
    // Minutes are valid from 1 to 48: both limits are kept, while 0, 49 and -5 are replaced. The
    // group has four defenders for three opponents, so both of its lists are reset to four empty
    // places.
    const msg = new ProtoRoster({
      StaminaPerArray: [0, 49, -5, 1, 48],
      KeyDefenceArray: [group("71 72 73", "1 2 3 4")],
    });
    const record = read(msg);
    expect(record.arrStaminaPer).toEqual([usual, usual, usual, 1, 48]);
    // The corrected minutes are written back into the message as well.
    expect(valuesOf(msg.StaminaPerArray)).toEqual(record.arrStaminaPer);
    expect(record.arrKeyDefence).toEqual([
      { arr_key_player: ids("0 0 0 0"), arr_my_player: ids("0 0 0 0") },
    ]);
  });

  // Each row makes one change to a record that starts out equal. The roster is compared as a set,
  // but the key attackers in order. In the bench row, 8 enters an empty place and is already in
  // the roster, so only the bench can reveal the difference.
  it.each<[string, boolean, (roster: CRosterData) => unknown]>([
    ["unchanged if only the morale differs", true, (it) => it.curMorale++],
    [
      "unchanged if only the order of its players differs",
      true,
      (it) => it.arrAllPlayerId.reverse(),
    ],
    ["changed if a reserve has been replaced", false, (it) => it.arrAllPlayerId.splice(7, 1, "9")],
    [
      "changed if a substitute has been replaced",
      false,
      (it) => it.arrBenchPlayerId.splice(3, 1, "8"),
    ],
    ["changed if a player's minutes differ", false, (it) => it.arrStaminaPer[4]++],
    [
      "changed if the order of the key attackers differs",
      false,
      (it) => it.arrPerimeterAttacker.reverse(),
    ],
    ["changed if the key defenders differ", false, (it) => it.arrKeyDefence[0].InitMyPlayerArray()],
    ["changed if a tactical option differs", false, (it) => it.ignoreGarbageTime--],
  ])("counts as %s", (_, isEqual, change) => {
    const edited = read(full());
    change(edited);
    expect(edited.IsEqual(read(full()))).toBe(isEqual);
  });

  // The effect is text with one decimal. Without morale it is an empty string, not "0.0".
  it.each([
    ["the morale effect 12.0 at a morale of 80 and defence intensity 3", 80, 3, "12.0"],
    ["the morale effect 8.0 at a morale of 80 and defence intensity 9", 80, 9, "8.0"],
    ["no morale effect at a morale of 0", 0, 2, ""],
  ])("shows %s", (_, CurMorale, level, effect) => {
    expect(read(new ProtoRoster({ CurMorale })).GetDefenceMoraleEffect(level)).toBe(effect);
  });
});

describe("the squad", () => {
  it("is listed by role, with each player only once", () => {
    // Player 5 is both starter and substitute, and 6 is on the bench twice. The higher role wins,
    // so 5 is listed as S and 6 once as B. The letter is the first one of the role's enum name.
    const roster = useRoster(rosterOf("5 4 3 2 0", "5 6 6 0 0", "7 6 5 4 3 2"));
    const listed = roster.GetShowPlayerList();
    expect(
      listed.map((it) => it.player_data.playerId + EPlayerRosterType[it.roster_type][0]),
    ).toEqual(ids("5S 4S 3S 2S 6B 7R 9D 8D 1D 20D"));
    // 30 is for sale, so he is left out here and in the list above, yet he still counts as the
    // last player.
    expect(roster.GetEditRosterUnderPlayerIdArr()).toEqual(ids("9 8 1 20"));
    expect(roster.GetLastPlayerInRoster()?.playerId).toBe(ON_SALE);
  });

  it("has a last player even if the last place on the bench is empty", () => {
    useRoster(rosterOf("5 4 3 2 1", "6 7 0 0 0", "1 2 3 4 5 6 7"));
    const players = ids("1 2 3 4 5 6 7").map((PlayerId) => new ProtoPlayer({ PlayerId }));
    // This replaces the whole squad, so 7 is now the last player received.
    g_game.mgr_roster.HandleUpdateProtoPlayers(players);
    expect(g_game.mgr_roster.GetLastPlayerInRoster()?.playerId).toBe("7");
  });

  it("keeps a player's object when his data is read again", () => {
    // Fetched before the update, so that the new age can only arrive through the same object. The
    // update names one player, and the others are therefore gone.
    const held = g_game.mgr_roster.FindPlayerData("1");
    g_game.mgr_roster.HandleUpdateProtoPlayers([new ProtoPlayer({ PlayerId: "1", Age: 31 })]);
    expect(g_game.mgr_roster.GetAllPlayerList()).toHaveLength(1);
    expect(held?.playerAge).toBe(31);
  });

  // Ratings are stored in hundredths. Of ten players, the best eight all have 8000, which gives
  // 80; counting the 100 too would lower it. With three players the sum is divided by three: 21007
  // / 3 / 100 = 70.0233, shown as 70.023.
  it.each([
    ["is the average of the best eight players", [100, ...new Array(9).fill(8000)], 80],
    ["is cut to three decimals", [7001, 7002, 7004], 70.023],
    ["is 0 without players", [], 0],
  ])("has an overall rating that %s", (_, ratings, overall) => {
    const players = ratings.map((rating) => {
      // The array is indexed by attribute, so it must reach as far as `Overall`.
      const ObjN32Array = new Array(EPlayerAttr.Overall + 1).fill(rating);
      return readPlayer(new ProtoPlayer({ ObjN32Array }));
    });
    expect(g_game.mgr_roster.GetPlayerArrOverall(players)).toBe(overall);
  });

  it.each([
    [
      "notices a substitute who would have to play more than the 48 minutes of a match",
      [20, 24, 1, 1, 1],
      true,
    ],
    [
      "accepts a substitute who would have to play all 48 minutes of a match",
      [24, 24, 1, 1, 1],
      false,
    ],
  ])("%s", (_, StaminaPerArray, isOverworked) => {
    // Player 6 backs up the first two starters and plays what they leave of 48 minutes. With 20
    // and 24 that is 28 + 24 = 52, which is too much; with 24 and 24 it is exactly 48. The empty
    // bench places don't count, however few minutes their starters play.
    const roster = useRoster(
      rosterOf("1 2 3 4 5", "6 6 0 0 0", "1 2 3 4 5 6", { StaminaPerArray }),
    );
    expect(roster.CheckBenchPlayerTime()).toBe(isOverworked);
  });

  // Eight players must remain, so a roster of eight is already at the limit. Somebody outside the
  // roster doesn't reduce it and may go.
  it.each([
    ["can't release a player from a roster of eight", "1 2 3 4 5 6 7 8", "1", false],
    ["can release a player who is not in the roster", "1 2 3 4 5 6 7 8", "9", true],
    ["can release a player from a roster of nine", "1 2 3 4 5 6 7 8 9", "1", true],
  ])("%s", (_, all, id, mayGo) => {
    expect(useRoster(rosterOf("1 2 3 4 5", "0 0 0 0 0", all)).GetIsEnableFireById(id)).toBe(mayGo);
  });

  it("signs a listed rookie once, and ignores an unlisted one", () => {
    const roster = g_game.mgr_roster;
    // 41 is offered twice, and a single signing must leave no trace of him among the candidates.
    for (const PlayerId of ids("41 41 42")) {
      roster.AddPlayerInRookieForSign(new RookieForSign({ ProtoPlayer: { PlayerId } }));
    }
    roster.RemovePlayerInRookieForSignById("43");
    roster.UpdateRosterForRookieSign("43", 7);
    roster.UpdateRosterForRookieSign("41", 7);
    expect(roster.GetRookieForSignList().map((it) => it.ProtoPlayer.PlayerId)).toEqual(["42"]);
    // A signed rookie joins the end of the squad with the shirt number that was passed in.
    expect(roster.GetAllPlayerList().at(-1)?.player_msg).toMatchObject({
      PlayerId: "41",
      Number: 7,
    });
  });
});

// A tie is settled by a fixed preference between positions. Both names are checked, so the other
// of the two tied positions must come second.
it.each([
  ["SG before PG", [50, 50, 40, 40, 40], EPostion.SG, EPostion.PG],
  ["SF before C", [30, 20, 60, 40, 60], EPostion.SF, EPostion.C],
])(
  "a player's season overview names %s if he is rated highest at both",
  (_, ObjN32Array, first, second) => {
    const overview = new CPlayerOverview();
    overview.InitFromeMsg(new PlayerSeasonOverview({ ObjN32Array }));
    expect(overview.GetPos()).toEqual({ first, second });
  },
);
