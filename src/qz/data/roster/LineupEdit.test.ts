/*
 * Checks LineupEdit by writing whole lineups as short strings, so that a test row reads as a
 * lineup, a move and the result. `open` turns such a string into a roster record and an editor on
 * it, `slots` turns a move into its two places, and `written` turns the edited lineup back into a
 * string. Rows run through RefusalOf, Exchange or FillUp. Since `written` also compares the
 * roster's member list with the places shown, a move that updates one but not the other fails.
 */
import { describe, expect, it } from "vitest";
import { CRosterData } from "./CRosterData";
import { EPlayerType, LIST_END, LineupEdit, type LineupSlot } from "./LineupEdit";

/**
 * The order matters twice: it is the order of the groups in a written lineup, and `slots` finds a
 * type here by its letter's position in "SBRO".
 */
const TYPES = [EPlayerType.Start, EPlayerType.Back, EPlayerType.Subs, EPlayerType.Under];
const INJURED = "!";
/**
 * "0" is an empty place, for which there is no player. As the result is undefined just for that
 * id, `find` also serves as a filter that drops empty places.
 */
const find = (id: string) => (id === "0" ? undefined : { IsInjure: () => id === INJURED });

/** A lineup is written "starters bench reserves outsiders", with one character for a player. */
function open(lineup: string, reserveLimit = 8) {
  // "-" holds the place of an empty group, so that the split still yields four parts, and is then
  // removed to give an empty list.
  const [starters, bench, reserves, outside] = lineup
    .split(" ")
    .map((ids) => [...ids.replace("-", "")]);
  const roster = new CRosterData();
  roster.arrStartPlayerId = starters;
  roster.arrBenchPlayerId = bench;
  // The reserves have no assignment of their own: they reach the record through this list of
  // members. The Set counts a substitute with several bench places once.
  roster.arrAllPlayerId = [...new Set([...starters, ...bench, ...reserves])].filter(find);
  const edit = new LineupEdit(roster, { find, outside, reserveLimit });
  const written = () => {
    // What is saved must agree with what is shown.
    const shown = TYPES.slice(0, 3).flatMap((type) => edit.IdsOf(type));
    // The Set is applied to the shown ids but not to the member list, so a member entered twice
    // fails here too.
    expect(roster.arrAllPlayerId.toSorted()).toEqual([...new Set(shown)].filter(find).sort());
    return TYPES.map((type) => edit.IdsOf(type).join("") || "-").join(" ");
  };
  return { edit, written };
}

/** "B2" is the third place on the bench, and "R" alone the end of the reserves. */
function slots(move: string): [LineupSlot, LineupSlot] {
  // A move such as "B0>R2" becomes bench index 0 and reserve index 2. The test on it[1] sees a
  // string, so "0" counts as an index and isn't mistaken for a missing one. Indexes have one
  // digit.
  const [source, target] = move.split(">").map((it) => ({
    type: TYPES["SBRO".indexOf(it[0])],
    index: it[1] ? Number(it[1]) : LIST_END,
  }));
  return [source, target];
}

/**
 * Nine members: five starters, f on three bench places, g on one, and the reserves r and s. That
 * is one above the smallest roster of eight, so one player may leave. Bench place 2 is empty, and
 * the second outsider is injured.
 */
const USUAL = "ABCDE ff0gf rs x!";

describe("a move in the lineup", () => {
  it.each([
    ["swaps two starters", "S0>S4", "EBCDA ff0gf rs x!"],
    [
      "swaps a starter with a substitute, and gives the starter all the substitute's places on the bench",
      "S0>B1",
      "fBCDE AA0gA rs x!",
    ],
    ["swaps a substitute with a starter whom he doesn't back up", "B4>S2", "ABfDE CC0gC rs x!"],
    ["swaps a reserve with a starter", "R1>S0", "sBCDE ff0gf rA x!"],
    ["swaps a player outside the roster with a starter", "O0>S0", "xBCDE ff0gf rs A!"],
    ["swaps a starter with a player outside the roster", "S0>O0", "xBCDE ff0gf rs A!"],
    [
      "swaps a substitute with a reserve, and gives the reserve all the substitute's places on the bench",
      "B0>R0",
      "ABCDE rr0gr fs x!",
    ],
    ["puts a reserve into an empty place on the bench", "R0>B2", "ABCDE ffrgf s x!"],
    [
      "swaps a player outside the roster with a substitute, and gives the newcomer all the substitute's places on the bench",
      "O0>B0",
      "ABCDE xx0gx rs f!",
    ],
    [
      "swaps two substitutes only in the two chosen places, even if they have other places on the bench",
      "B0>B3",
      "ABCDE gf0ff rs x!",
    ],
    ["lets a substitute cover a second position", "B3>B2", "ABCDE ffggf rs x!"],
    [
      "moves a substitute to the reserves, and empties all his places on the bench",
      "B0>R2",
      "ABCDE 000g0 rsf x!",
    ],
    ["takes a substitute out of the roster", "B3>O", "ABCDE ff00f rs x!g"],
    ["takes a reserve out of the roster", "R0>O", "ABCDE ff0gf s x!r"],
    ["adds a player from outside the roster to the reserves", "O0>R", "ABCDE ff0gf rsx !"],
  ])("%s", (_, move, expected) => {
    const { edit, written } = open(USUAL);
    // Exchange doesn't check whether a move is allowed, so the refusal is asked for first, on the
    // unchanged lineup.
    expect(edit.RefusalOf(...slots(move))).toBeUndefined();
    edit.Exchange(...slots(move));
    expect(written()).toBe(expected);
  });

  // The number in a row is the reserve limit, which is one more than the bench and reserves may
  // hold. The usual lineup has f, g, r and s there, so a limit of 5 means full (4 >= 5 - 1), while
  // 6 leaves one place.
  it.each([
    [
      "refused if a starter would go to the bench and leave his place empty",
      USUAL,
      8,
      "S0>B2",
      "player_manager_move_tips1",
    ],
    [
      "refused if a starter would join the reserves and leave his place empty",
      USUAL,
      8,
      "S0>R",
      "player_manager_move_tips1",
    ],
    [
      "refused if it drags an injured player into the roster",
      USUAL,
      8,
      "O1>S0",
      "player_manager_move_tips4",
    ],
    [
      "allowed if it drags a player onto an injured one outside the roster",
      USUAL,
      8,
      "R0>O1",
      undefined,
    ],
    [
      "refused if it adds a substitute to a full roster",
      USUAL,
      5,
      "O0>B2",
      "player_manager_move_tips8",
    ],
    [
      "refused if it brings a player into a full roster, even in exchange for a reserve",
      USUAL,
      5,
      "O0>R0",
      "player_manager_move_tips8",
    ],
    ["allowed if it replaces a substitute of a full roster", USUAL, 5, "O0>B0", undefined],
    ["allowed if it takes the last free place in the roster", USUAL, 6, "O0>R", undefined],
    [
      "refused if it takes a player out of a roster of eight",
      "ABCDE ff0gf r x",
      8,
      "R0>O0",
      "error_code_1212",
    ],
  ])("is %s", (_, lineup, limit, move, refusal) => {
    expect(open(lineup, limit).edit.RefusalOf(...slots(move))).toBe(refusal);
  });
});

// In the first row, f leaves both bench places to start, which keeps the roster at seven, and then
// x joins the reserves as the eighth. In the third, f, r and x fill places 0, 1 and 3 in turn, and
// the injured outsider is passed over.
it.each([
  ["also brings the roster up to eight players", "A0CDE 0f0gf r x", "AfCDE 000g0 rx -"],
  ["prefers the position's own substitute to the others", "ABCD0 fg00h r !x", "ABCDh fg000 r !x"],
  [
    "uses other substitutes, then reserves, then fit players from outside the roster",
    "00C0E 0000f r !x",
    "frCxE 00000 - !",
  ],
  ["leaves it empty if only an injured player is left", "A0CDE 00000 - !", "A0CDE 00000 - !"],
])("filling an empty place among the starters %s", (_, lineup, expected) => {
  const { edit, written } = open(lineup);
  edit.FillUp();
  expect(written()).toBe(expected);
});
