/*
 * Runs the medal checks, the price texts and the drawing of slots against small tables and a club
 * with a single player. Each test calls `start`, which builds a new game from a `Holdings` and
 * returns the player and `outcome`. The functions under test read that game through global state,
 * so `start` has to run before them. `outcome` then combines a check's result with the box or
 * window that it opened into one string to compare. The expected values follow from the numbers in
 * `tables` and the defaults of `start`, so a change to either can shift several tests.
 */
import { expect, test } from "vitest";
import { range, type Tables } from "../../../../content/tables/lib/tables";
import { shownBox } from "../../../../tests/harness/shown";
import { runFrames } from "../../../../tests/headless";
import { makePlayer, type Points, startRulesBench } from "../../../../tests/support/rulesBench";
import { Sprite } from "../../../engine";
import { TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { MaterialList } from "../../../proto/msgprotoclass_qz";
import { RefreshMedal, RefreshSkillMedal } from "../../medals/medalDrawing";
import { ECurrencyType, EMedalType, EPlayerAttr, ESkillItemStatus } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import {
  CanPlayerOneClickUpgrade,
  CheckPlayerBasicMedalUpgrade,
  CheckPlayerMedalForget,
  CheckPlayerMedalUpgrade,
  CheckPlayerSAMedalUpgrade,
  CheckPlayerSlotUnlock,
} from "./medalChecks";
import {
  GetStrMedalUpgradeContaintsBySlotPosAndLevel,
  GetStrPotentialLevelContainers,
  GetStrSAMedalUpgradeContaintsBySATypeAndLevel,
  GetTblPotentialMedalUpgradeContaintsBySkillId,
} from "./medalCosts";

const { MONEY, DIAMOND, EXP_MEDAL } = ECurrencyType;
/**
 * Must be the id of the player that `start` adds; an id such as "other" isn't in the roster and so
 * stands for another club's player.
 */
const OWN = "7";
const DUNKER = 10;
/**
 * Has to follow DUNKER directly, because `medalFitsSlot` finds the first level by subtraction: 11
 * - 2 + 1 = 10.
 */
const DUNKER_2 = 11;
const PASSER = 20;
const GROWTH = 30;
/**
 * Gives each place 18 consecutive ids, starting at 2 because 0 and 1 mean an empty and a locked
 * slot. Place 1 at level 1 is 2, place 2 at level 3 is 22, and place 6 at level 18 is 109.
 */
const saMedal = (place: number, level: number) => 1 + (place - 1) * 18 + level;
/**
 * The maximum can't be left out, because `medalAdditions` drops an addition whose maximum is 0.
 */
const raises = (AddAttributeID1: EPlayerAttr) => ({ AddAttributeID1, AddAttributeID1Max: 90 });

/**
 * A column that a row leaves out reads as 0, which makes a cost free and a slot's required level
 * 0. Level 2 has no price for slot 1, for example. A six-attribute medal costs as many experience
 * medals as the level it is raised to, and `Para` equals its row's id, so a potential medal's
 * percentage equals the player's points.
 */
const tables: Tables = {
  honorskill: [
    {
      Id: DUNKER,
      InHonorType: 1,
      SkillLV: 1,
      ...raises(EPlayerAttr.Dunk),
      SkillIcon: "dunk",
      SkillFrameType: "frame",
    },
    { Id: DUNKER_2, InHonorType: 1, SkillLV: 2, ...raises(EPlayerAttr.Dunk) },
    { Id: PASSER, InHonorType: 2, SkillLV: 1, ...raises(EPlayerAttr.Passing) },
    { Id: GROWTH, InHonorType: 3, SkillLV: 1, ...raises(EPlayerAttr.Speed), AbleSlot: 4 },
  ],
  honorskilllevelup: [
    {
      Id: 1,
      SkillSlot1CostType1: MONEY,
      SkillSlot1Cost1: 1500,
      SkillSlot1CostType2: DIAMOND,
      SkillLevelColor: "1,2,3",
    },
    { Id: 2, SkillSlot2CostType1: DIAMOND, SkillSlot2Cost1: 5, ForgetDiamondCost: 5 },
  ],
  honorslot: [
    { Id: 1 },
    { Id: 2, UnlockLevel: 2 },
    { Id: 3, UnlockType1: DIAMOND, UnlockPara1: 5 },
  ],
  honorskill_fundamental: range(1, 6).flatMap((Place) =>
    range(1, 18).map((SkillLV) => ({
      Id: saMedal(Place, SkillLV),
      Place,
      SkillLV,
      CostType1: EXP_MEDAL,
      CostSubType1: 2,
      CostNum1: SkillLV,
    })),
  ),
  honorskill_fundamentallevelup: range(2, 19).map((ID) => ({ ID, Level: ID - 1 })),
  honorskill_potentialcost: [
    { Id: GROWTH, CostType1: MONEY, CostNum1: 100, CostType2: EXP_MEDAL, CostTid2: 2, CostNum2: 7 },
  ],
  honorskill_potentialpara: range(1, 100).map((Id) => ({ Id, Para: Id })),
  parameter: [{ Id: EParameter.BasicMedalGoldCost, Value: 2000 }],
};

interface Holdings {
  /**
   * By slot: 0 is empty, 1 is locked, and anything else is a medal's id.
   */
  slots?: number[];
  /** The levels of the six-attribute medals. */
  levels?: number[];
  /**
   * An id, not a level: 1 is a medal not yet learned, and 3 is level 2.
   */
  basic?: number;
  points?: Points;
  gold?: number;
  onSale?: boolean;
}

/** A club with one player, three experience medals of kind 2 and no diamonds. */
function start({
  slots = [0, 0, 0, 0],
  levels = [],
  basic = 1,
  points,
  gold = 2000,
  onSale,
}: Holdings = {}) {
  const [Spare7, Spare8, Spare9, Spare21] = slots;
  const player = makePlayer(
    { Spare7, Spare8, Spare9, Spare21, Spare22: basic, ...points },
    { IsInSell: onSale ? 1 : 0 },
  );
  // This array takes a medal's id times 100: place 1 at level 3 has id 4 and is written as 400.
  // Places beyond the end of `levels` stay without a medal.
  for (const [index, level] of levels.entries())
    player.playerAttr[EPlayerAttr.Spare23 + index] = saMedal(index + 1, level) * 100;
  const game = startRulesBench({ tables });
  game.mgr_roster.AddNewPlayer(player);
  game.mgr_material_list.InitFromMessage(new MaterialList({ MaterialArray: [{ Tid: 2, Num: 3 }] }));
  game.mgr_currency.UpdateCurrency(gold);
  // Collects the windows that the checks ask for, in order. The array also serves as the
  // listeners' owner.
  const sent: string[] = [];
  game.message.On(EGameEvent.ResourceNotEnoughOpen, sent, () => sent.push("costs"));
  game.message.On(EGameEvent.LackOfResourcesOpen, sent, () => sent.push("shop"));

  /** "yes", or the text or the window that explains a refusal, or "no" if nothing explains it. */
  function outcome(allowed: boolean): string {
    runFrames(2);
    // A box takes precedence over a window, and of several windows the first counts. If the check
    // allows the action, neither is looked at.
    return allowed ? "yes" : (shownBox()?.content ?? sent[0] ?? "no");
  }
  return { player, outcome };
}

/**
 * A number is an error code, whose text is looked up just as the box shows it; a string is
 * compared as it stands.
 */
const explained = (reason: string | number) =>
  typeof reason === "number" ? TR(`error_code_${reason}`) : reason;

// The columns are the name, the expected outcome, the holdings, the slot, the medal and the
// player's id. Some rows break two rules to fix their order: 1499 gold is short of 1500 for
// another club's player, and the player with 90 points in Dunk also has DUNKER in slot 2. With
// Speed at 50 the potential medal costs floor(3.5) = 3 experience medals, which the club has; at
// 60 it costs floor(4.2) = 4.
test.each<[string, string | number, Holdings, number, number, string?]>([
  [
    "is allowed if the slot holds the same medal one level lower",
    "yes",
    { slots: [DUNKER, 0, 0, 0] },
    1,
    DUNKER_2,
  ],
  [
    "is allowed for a medal of the Potential category in the fourth slot",
    "yes",
    { points: { Speed: 50 } },
    4,
    GROWTH,
  ],
  ["is refused for a medal that the tables lack", "no", {}, 1, 99],
  [
    "is refused with a list of the costs if there is too little gold",
    "costs",
    { gold: 1499 },
    1,
    DUNKER,
    "other",
  ],
  [
    "is refused with a list of the costs if there are too few experience medals",
    "costs",
    { points: { Speed: 60 } },
    4,
    GROWTH,
  ],
  ["is refused for another club's player", 6901, {}, 1, DUNKER, "other"],
  ["is refused for a slot that does not exist", 6902, {}, 5, DUNKER],
  ["is refused for a locked slot", "no", { slots: [1, 1, 1, 1] }, 1, GROWTH],
  ["is refused for a medal of the Potential category in an ordinary slot", 7002, {}, 1, GROWTH],
  ["is refused for an ordinary medal in the slot for the Potential category", 7002, {}, 4, DUNKER],
  [
    "is refused if the attribute that it raises is at its maximum",
    7009,
    { points: { Dunk: 90 }, slots: [0, DUNKER, 0, 0] },
    1,
    DUNKER,
  ],
  [
    "is refused if another slot has a medal of the same kind",
    7007,
    { slots: [0, DUNKER_2, 0, 0] },
    1,
    DUNKER,
  ],
])("putting a medal into a player's slot %s", (_, reason, holdings, slot, medal, id = OWN) => {
  // `start` runs before the check although the check is written inside the call, since JavaScript
  // evaluates the called expression before its arguments.
  expect(start(holdings).outcome(CheckPlayerMedalUpgrade(id, slot, medal))).toBe(explained(reason));
});

// Slot 2 needs level 2 of the basic medal, which is id 3; id 2 is only level 1. The row for 6904
// therefore sets `basic` to 3, or the level rule would answer first. The row for 6903 can leave it
// unlearned, because a slot with a medal skips that rule.
test.each<[string, string | number, Holdings, number, string?]>([
  ["is allowed for the first slot", "yes", { slots: [1, 1, 1, 1] }, 1],
  [
    "is allowed once the basic medal has reached the required level",
    "yes",
    { slots: [DUNKER, 1, 1, 1], basic: 3 },
    2,
  ],
  [
    "is refused until the basic medal is learned",
    "He must learn the basic medal first.",
    { slots: [DUNKER, 1, 1, 1] },
    2,
  ],
  [
    "is refused likewise if the server sends 0 for a basic medal that isn't learned",
    "He must learn the basic medal first.",
    { slots: [DUNKER, 1, 1, 1], basic: 0 },
    2,
  ],
  [
    "is refused while the basic medal's level is too low",
    "His basic medal must reach level 2 first.",
    { slots: [DUNKER, 1, 1, 1], basic: 2 },
    2,
  ],
  ["is refused for another club's player", 6901, {}, 1, "other"],
  ["is refused for a slot that does not exist", 6902, {}, 5],
  ["is refused if it is already unlocked", 6903, { slots: [DUNKER, PASSER, 1, 1] }, 2],
  ["is refused while the slot before it is empty", 6904, { slots: [0, 1, 1, 1], basic: 3 }, 2],
  [
    "is refused, with an offer to buy diamonds, if the club has too few",
    "shop",
    { slots: [DUNKER, PASSER, 1, 1] },
    3,
  ],
])("unlocking a player's medal slot %s", (_, reason, holdings, slot, id = OWN) => {
  // Without `showBox`, the lack of diamonds would give "no" instead of "shop".
  expect(start(holdings).outcome(CheckPlayerSlotUnlock(id, slot, true))).toBe(explained(reason));
});

test("a player can't forget a medal without the diamonds that its level costs", () => {
  const { outcome } = start();
  // DUNKER is level 1, which has no fee, and DUNKER_2 is level 2, which costs 5 diamonds. The
  // refusal comes last because `sent` isn't emptied between the calls.
  expect([0, DUNKER, DUNKER_2].map((id) => outcome(CheckPlayerMedalForget(id)))).toEqual([
    "yes",
    "yes",
    "shop",
  ]);
});

// The booleans are the results for the basic medal and for the one-click upgrade. With three
// experience medals, a place can be raised to level 3 at most, so places at level 3 or above offer
// nothing. In the row with five levels, only the missing sixth medal, at a cost of 1, makes the
// upgrade available. The default 2000 gold is exactly the price of unlocking the basic medal.
test.each<[string, Holdings, boolean, boolean]>([
  [
    "the one-click medal upgrade is available if there is enough gold to unlock the basic medal",
    {},
    false,
    true,
  ],
  [
    "the one-click medal upgrade is unavailable if there is too little gold to unlock the basic medal",
    { gold: 1999 },
    false,
    false,
  ],
  [
    "the one-click medal upgrade is unavailable for a player on sale",
    { onSale: true },
    false,
    false,
  ],
  [
    "the one-click medal upgrade is available if one of the six attribute medals is missing",
    { basic: 2, levels: [3, 3, 3, 3, 3] },
    false,
    true,
  ],
  [
    "the basic medal can be upgraded if all six attribute medals are at a higher level",
    { basic: 3, levels: [3, 3, 3, 3, 3, 3] },
    true,
    true,
  ],
  [
    "the basic medal can't be upgraded if one of the six attribute medals has the same level",
    { basic: 4, levels: [4, 4, 4, 4, 4, 3] },
    false,
    false,
  ],
  [
    "no medal can be upgraded if all are at the top level",
    { basic: 19, levels: Array(6).fill(18) },
    false,
    false,
  ],
])("%s", (_, holdings, basic, oneClick) => {
  const { outcome } = start(holdings);
  expect(CheckPlayerBasicMedalUpgrade(OWN)).toBe(basic);
  expect(CanPlayerOneClickUpgrade(OWN)).toBe(oneClick);
  // Neither check may open a box or a window, whatever its result.
  expect(outcome(false)).toBe("no");
});

test("an attribute medal can't be upgraded without enough experience medals", () => {
  const { player, outcome } = start({ basic: 2 });
  // From level 2 the next level costs the 3 experience medals that the club has, from level 3 it
  // would cost 4, and level 18 is the top.
  expect(
    [2, 3, 18].map((level) => player.IsCoundUpFundamental(saMedal(2, level), true, 2)),
  ).toEqual([true, false, false]);
  expect(outcome(CheckPlayerSAMedalUpgrade(OWN, 2, 4, true))).toMatch(/experience medals/);
  // Id 2 is place 1 at level 1, whose top level is 18. Id 1 is a locked slot and gets the
  // unreachable level.
  expect([
    player.GetMaxLevel(DUNKER, false),
    player.GetMaxLevel(2, true),
    player.GetMaxLevel(1, true),
  ]).toEqual([2, 18, 999]);
});

// The points are clamped to 1 to 100 before they become a percentage, so 0 still costs 1% and 120
// costs no more than the full price. Amounts are rounded down: 29% of 7 experience medals is 2.03,
// so 2. The third cost is 0 but stays in the list. The test's name uses up the first two columns.
test.each([
  ["1 gold", 0, [1, 0, 0], /is 1, .* 1\.0%\n/],
  [
    "29 gold and 2 experience medals",
    29,
    [29, 2, 0],
    /Speed is 29, .*falls to.* 29\.0%\n.*IconMoneyp#29 .*Exp_2p#2/,
  ],
  [
    "the full price of 100 gold and 7 experience medals",
    120,
    [100, 7, 0],
    /is 100, .*the full price: 100\.0%/,
  ],
])(
  "a medal of the Potential category costs %s if the attribute that it raises is at %d",
  (_, Speed, amounts, tip) => {
    start({ points: { Speed } });
    expect(
      GetTblPotentialMedalUpgradeContaintsBySkillId(OWN, GROWTH).map((cost) => cost.number),
    ).toEqual(amounts);
    expect(GetStrPotentialLevelContainers(OWN, GROWTH)).toMatch(tip);
  },
);

test("the text of a medal's costs leaves out whatever is free", () => {
  start();
  const text = GetStrMedalUpgradeContaintsBySlotPosAndLevel;
  // Slot 1 has a second cost type without an amount, which must not appear. Slot 4 gives an empty
  // text because its prices aren't in this table.
  expect([text(1, 1), text(1, 1, true), text(4, 1)]).toEqual([
    "#pUI/main/IconMoneyp#1.50K",
    "#pUI/main/IconMoneyp# 1.50K\n",
    "",
  ]);
  // Level 19 is above the top level, so there is no price and the text is empty.
  expect(GetStrSAMedalUpgradeContaintsBySATypeAndLevel(OWN, 1, 19)).toBe("");
});

test("a medal slot shows its medal, an empty socket or a lock, and the basic medal's frame changes at level 13", () => {
  const { player } = start();
  const [frame, icon] = [new Sprite(), new Sprite()];
  // Gives false for a hidden sprite, and otherwise the image's name without its folder and ".png".
  const shown = () => [frame, icon].map((it) => it.visible && it.skin.replace(/.*\/|\.png/g, ""));
  const slot = (value: number) => {
    RefreshSkillMedal(frame, icon, value);
    return shown();
  };
  expect([1, 0, DUNKER].map(slot)).toEqual([
    [false, "honorskill_0_1"],
    [false, "honorskill_0_2"],
    ["frame", "dunk"],
  ]);

  const basic = (zdb_id: number) => {
    RefreshMedal(
      player,
      { type: EMedalType.BasicMedal, status: ESkillItemStatus.HasBeenLearning, zdb_id },
      true,
      frame,
      icon,
    );
    return shown();
  };
  // Ids 13 and 14 are levels 12 and 13, so the frame changes between them while the icon stays the
  // same.
  expect([13, 14].map(basic)).toEqual([
    ["honorskill_1_a", "honorskill_4_07"],
    ["honorskill_1_b", "honorskill_4_07"],
  ]);
});
