/*
 * Checks how a choice for a tactic slot reaches the roster. A `SlotChoice` collects picks and
 * writes nothing until `Save`, which then also clears the chosen player's former slot, so that
 * nobody defends twice.
 */
import { expect, it } from "vitest";
import { valuesOf } from "../../../proto/message";
import { ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { CKeyDefence } from "./CKeyDefence";
import { CRosterData } from "./CRosterData";
import { EPosType, GetPlayerIdArrByPosTypeAndRoster, SlotChoice } from "./tacticSlots";

/**
 * Each letter is one player's id and "0" an empty slot; each string becomes one defensive group of
 * four.
 */
function defendedBy(...groups: string[]): CRosterData {
  const roster = new CRosterData();
  roster.arrKeyDefence = groups.map((ids) =>
    Object.assign(new CKeyDefence(), { arr_key_player: [..."0000"], arr_my_player: [...ids] }),
  );
  return roster;
}

it.each([
  ["changes nothing if no choice was made", "", "ab00c000"],
  [
    "empties the chosen player's old slot in the other of the two defensive groups",
    "c",
    "ac000000",
  ],
  ["uses only the last of several choices", "cx", "ax00c000"],
  ["empties the slot if the last choice was nobody", "c0", "a000c000"],
  ["empties the chosen player's old slot in the same defensive group", "ca", "0a00c000"],
])("saving the choice for a key defender's slot %s", (_, picks, expected) => {
  // The expected text is both groups in a row, four slots each. The choice is for the second slot
  // of the first group, where b stands. Picking c gives "ac00" and clears his slot in the second
  // group.
  const roster = defendedBy("ab00", "c000");
  const defenders = () => GetPlayerIdArrByPosTypeAndRoster(roster, EPosType.Def2).join("");
  const choice = new SlotChoice(roster, { type: EPosType.Def1, index: 1 }, () => true);
  for (const id of picks) choice.Pick(id);
  // Picking alone must leave the roster untouched.
  expect(defenders()).toBe("ab00c000");
  choice.Save();
  expect(defenders()).toBe(expected);
});

it.each([
  ["no defensive groups", []],
  ["empty defensive groups", [new CKeyDefence(), new CKeyDefence()]],
])("a choice for a key defender's slot is sent even if the lineup has %s", (_, groups) => {
  // Missing groups are created on saving, the first one included, so that the second keeps its
  // index in the message.
  const roster = Object.assign(new CRosterData(), { arrKeyDefence: groups });
  const choice = new SlotChoice(roster, { type: EPosType.Def2, index: 1 }, () => true);
  choice.Pick("a");
  choice.Save();
  const sent = roster.FillMsg(new ProtoRoster()).KeyDefenceArray;
  expect(sent.map(({ MyPlayerList }) => valuesOf(MyPlayerList.ObjN64Array).join(""))).toEqual([
    "0000",
    "0a00",
  ]);
});

it("a lineup without defensive groups is unchanged if no choice was made", () => {
  const roster = new CRosterData();
  // Without a pick, saving must not create groups, or the lineup would count as changed.
  new SlotChoice(roster, { type: EPosType.Def1, index: 0 }, () => true).Save();
  expect(roster.arrKeyDefence).toEqual([]);
});

it("a roster's list of key attackers is filled up with empty slots when it is read", () => {
  const roster = Object.assign(new CRosterData(), { arrPaintAttacker: ["a"] });
  // Called for its side effect: it extends the roster's own list to two places.
  GetPlayerIdArrByPosTypeAndRoster(roster, EPosType.AtkIn);
  expect(roster.arrPaintAttacker).toEqual(["a", "0"]);
});
