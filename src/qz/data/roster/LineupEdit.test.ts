import { describe, expect, it } from "vitest";
import { CRosterData } from "./CRosterData";
import { EPlayerType, LIST_END, LineupEdit, type LineupSlot } from "./LineupEdit";

const TYPES = [EPlayerType.Start, EPlayerType.Back, EPlayerType.Subs, EPlayerType.Under];
const INJURED = "!";
const find = (id: string) => (id === "0" ? undefined : { IsInjure: () => id === INJURED });

/** A lineup is written "starters bench reserves outsiders", with one character for a player. */
function open(lineup: string, reserveLimit = 8) {
  const [starters, bench, reserves, outside] = lineup
    .split(" ")
    .map((ids) => [...ids.replace("-", "")]);
  const roster = new CRosterData();
  roster.arrStartPlayerId = starters;
  roster.arrBenchPlayerId = bench;
  roster.arrAllPlayerId = [...new Set([...starters, ...bench, ...reserves])].filter(find);
  const edit = new LineupEdit(roster, { find, outside, reserveLimit });
  const written = () => {
    // What is saved must agree with what is shown.
    const shown = TYPES.slice(0, 3).flatMap((type) => edit.IdsOf(type));
    expect(roster.arrAllPlayerId.toSorted()).toEqual([...new Set(shown)].filter(find).sort());
    return TYPES.map((type) => edit.IdsOf(type).join("") || "-").join(" ");
  };
  return { edit, written };
}

/** "B2" is the third place on the bench, and "R" alone the end of the reserves. */
function slots(move: string): [LineupSlot, LineupSlot] {
  const [source, target] = move.split(">").map((it) => ({
    type: TYPES["SBRO".indexOf(it[0])],
    index: it[1] ? Number(it[1]) : LIST_END,
  }));
  return [source, target];
}

const USUAL = "ABCDE ff0gf rs x!";

describe("a move between starters (S), bench (B), reserves (R) and outside (O)", () => {
  it.each([
    ["S0>S4", "EBCDA ff0gf rs x!"],
    ["S0>B1", "fBCDE AA0gA rs x!"],
    ["B4>S2", "ABfDE CC0gC rs x!"],
    ["R1>S0", "sBCDE ff0gf rA x!"],
    ["O0>S0", "xBCDE ff0gf rs A!"],
    ["S0>O0", "xBCDE ff0gf rs A!"],
    ["B0>R0", "ABCDE rr0gr fs x!"],
    ["R0>B2", "ABCDE ffrgf s x!"],
    ["O0>B0", "ABCDE xx0gx rs f!"],
    ["B0>B3", "ABCDE gf0ff rs x!"],
    ["B3>B2", "ABCDE ffggf rs x!"],
    ["B0>R2", "ABCDE 000g0 rsf x!"],
    ["B3>O", "ABCDE ff00f rs x!g"],
    ["R0>O", "ABCDE ff0gf s x!r"],
    ["O0>R", "ABCDE ff0gf rsx !"],
  ])("%s leaves the lineup %s", (move, expected) => {
    const { edit, written } = open(USUAL);
    expect(edit.RefusalOf(...slots(move))).toBeUndefined();
    edit.Exchange(...slots(move));
    expect(written()).toBe(expected);
  });

  it.each([
    [USUAL, 8, "S0>B2", "player_manager_move_tips1"],
    [USUAL, 8, "S0>R", "player_manager_move_tips1"],
    [USUAL, 8, "O1>S0", "player_manager_move_tips4"],
    [USUAL, 8, "R0>O1", "player_manager_move_tips4"],
    [USUAL, 5, "O0>B2", "player_manager_move_tips8"],
    [USUAL, 5, "O0>R0", "player_manager_move_tips8"],
    [USUAL, 5, "O0>B0", undefined],
    [USUAL, 6, "O0>R", undefined],
    ["ABCDE ff0gf r x", 8, "R0>O0", "error_code_1212"],
  ])(
    "in the lineup %s with a reserve limit of %i, the reason to refuse %s is %s",
    (lineup, limit, move, refusal) => {
      expect(open(lineup, limit).edit.RefusalOf(...slots(move))).toBe(refusal);
    },
  );
});

it.each([
  ["A0CDE 0f0gf r x", "AfCDE 000g0 rx -"],
  ["ABCD0 fg00h r !x", "ABCDh fg000 r !x"],
  ["00C0E 0000f r !x", "frCxE 00000 - !"],
  ["A0CDE 00000 - !", "A0CDE 00000 - !"],
])("filling the gaps of the lineup %s gives %s", (lineup, expected) => {
  const { edit, written } = open(lineup);
  edit.FillUp();
  expect(written()).toBe(expected);
});
