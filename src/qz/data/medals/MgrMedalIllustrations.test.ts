/*
 * Checks the medal catalogue against the game's real tables: effect texts, level ids, the list for
 * a player and the aura flags. A game is started before each test, and the catalogue is read from
 * it at each call.
 */
import { beforeEach, expect, it } from "vitest";
import { g_game, startGame } from "../../../../tests/harness";
import { required } from "../../../../tests/support/required";
import { EMedalsAscriptionType as Group } from "../../QGameEnum";

const catalogue = () => g_game.mgr_medal_illustrations;

// `void` drops the result, since vitest would call a returned function as cleanup.
beforeEach(async () => void (await startGame()));

it("the medal catalogue describes the effect of each kind of medal", () => {
  // `\s` also matches the non-breaking spaces inside attribute names, and `trim` removes the space
  // after the last gain.
  const effect = (type: number, level: number, group?: Group) =>
    catalogue()
      .GetMedalByMedalType(type, group)
      ?.GetEffectDescByLevel(level)
      .replace(/\s+/g, " ")
      .trim();
  expect(effect(1, 7)).toBe("Three-point +2.8 Free throw +1.4");
  expect(effect(8, 3)).toBe("Team vision +0.3");
  // This medal has no additions, so its text falls back to the BMI value.
  expect(effect(20, 5)).toBe("BMI +0.4");
  expect(effect(22, 2)).toBe("Outside scoring potential +0.5");
  // An unlearned medal still has a text, with a sum of 0.
  expect(effect(2, 0, Group.SixAttribute)).toBe("Outside defense +0");
  expect(effect(2, 18, Group.SixAttribute)).toBe("Outside defense +4.5");
  // Type 0 finds the basic medal even without a group.
  expect(effect(0, 3)).toBe("All attributes +0.3");
  expect(effect(99, 1)).toBeUndefined();
});

// Ids are computed as the first id plus the level minus 1, so this fails if a table has a gap or
// lists a later level first.
it("the medal catalogue knows the id of every level of every medal", () => {
  const { honorskill, honorskill_fundamental, honorskill_fundamentallevelup } = g_game.zdb;
  for (const { Id, InHonorType, SkillLV } of honorskill.rows) {
    expect(catalogue().GetMedalByMedalType(InHonorType)?.GetIdByLevel(SkillLV)).toBe(Id);
  }
  for (const { Id, Place, SkillLV } of honorskill_fundamental.rows) {
    expect(catalogue().GetSAMedalBySAType(Place)?.GetIdByLevel(SkillLV)).toBe(Id);
  }
  // The basic medal's level is also read from the table of the six-attribute medals.
  for (const { ID, Level } of honorskill_fundamentallevelup.rows) {
    expect(catalogue().GetBaiscMedal().GetIdByLevel(Level)).toBe(ID);
    expect(honorskill_fundamental.GetData(ID)?.SkillLV).toBe(Level);
  }
});

it("the medal catalogue lists no medals for a player whose details have not been fetched", () => {
  const [{ playerId }] = g_game.mgr_roster.GetAllPlayerList();
  // Shows that the group has medals, so the empty list below comes from the missing details.
  expect(catalogue().GetMedalsListByType(Group.Attack)).not.toEqual([]);
  expect(catalogue().GetMedalsListByType(Group.Attack, playerId, 1)).toEqual([]);
});

it("the medal catalogue distinguishes team auras from medals that raise an attribute", () => {
  const isAura = (id: number) =>
    catalogue().IsAuraBySpecialSkillId(required(catalogue().GetSingleSkill(id)).AddAttributeID1);
  expect([801, 101].map(isAura)).toEqual([true, false]);
});
