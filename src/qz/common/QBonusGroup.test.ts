/*
 * Builds reward groups from a table row, from server records and from plain amounts, then checks
 * what they yield: icons, totals, balances and rich text. Each test starts its own rules bench
 * first, because the code under test reads tables and managers through the shared `g_game`.
 */
import { expect, test } from "vitest";
import { startRulesBench } from "../../../tests/support/rulesBench";
import { Bonus } from "../../proto/msgprotoclass_qz";
import { EBonusType, EIcon } from "../QGameEnum";
import { CBonusInfo } from "./QBonus";
import { CBonusGroup } from "./QBonusGroup";

const { Gold, Diamond, SkillMoney, ExpMedal } = EBonusType;

test("a reward from the data tables leaves out empty items, and shows a negative amount as 0", () => {
  // Slot 2 is left out between two filled ones, so the result also shows that a gap is closed and
  // the order kept.
  const bonus_list = [{ ID: 4, Type1: Diamond, Number1: -5, Type3: ExpMedal, Tid3: 2, Number3: 3 }];
  startRulesBench({ tables: { bonus_list } });
  const items = CBonusGroup.NewBonusGroupByBonusId(4)?.arr_bonus;
  expect(items?.map((item) => [item.num, item.GetIcon()])).toEqual([
    [0, EIcon.Diamond],
    [3, "ui/honorskill/honorskillexp_2.png"],
  ]);
  // An id without a row gives no group at all, not an empty one.
  expect(CBonusGroup.NewBonusGroupByBonusId(5)).toBeUndefined();
});

test("a reward from the server shows one total for each currency, and sets the club's gold to the balance sent with it", () => {
  const { mgr_currency } = startRulesBench();
  // These balances differ from those in the reward, so the last check can tell which of them were
  // replaced.
  mgr_currency.UpdateCurrency(1, 2, 3);
  const group = CBonusGroup.NewBonusGroupByArrayProtoBonus([
    new Bonus({ Type: Gold, Number: 100, CurrentValue: "5000000100" }),
    new Bonus({ Type: Gold, Number: 50, CurrentValue: "5000000150" }),
    new Bonus({ Type: Diamond, Number: 5 }),
    new Bonus({ Type: SkillMoney, Number: 0, CurrentValue: "9" }),
    new Bonus({ Type: ExpMedal, Number: 1, Tid: 2 }),
  ]);
  expect(group.GetMessageBoxAwardParam()).toMatchObject({
    gold: 150,
    diamond: 5,
    skill_money: 0,
    arr_exp_medals: [{ tid: 2, num: 1 }],
  });
  group.UpdateCurrency();
  // Gold takes the later of its two balances, which is too large for 32 bits. Diamonds stay at 2,
  // as no balance came with them. Skill money stays at 3 in spite of the 9 sent, because its item
  // has the amount 0 and was dropped when the group was built.
  expect(mgr_currency).toMatchObject({ gold: 5_000_000_150, diamond: 2, skill_money: 3 });
});

test("the text of a reward has a line for each item, left blank if the item is a player", () => {
  startRulesBench();
  const group = CBonusGroup.NewBonusGroup(
    1500,
    0,
    undefined,
    7,
    10,
    new CBonusInfo(ExpMedal, 3, 2),
    1,
  );
  // The 0 diamonds and the missing skill money get no line. The first blank is the player's line,
  // and the second comes from `split`, since the last item ends with a line break too.
  expect(group.GetStrAward(true).split("\n")).toEqual([
    "#pUI/main/IconMoneyp#1.50K",
    "#pui/main/icon_member.pngp#7-day membership",
    "#pUI/main/IconPhysicalStrengthp#10",
    "#pUI/main/IconMedalExp_2p# 3",
    "",
    "",
  ]);
});
