/*
 * Plays random sequences of steps against a lineup that is open for editing, and checks after each
 * step that it is still consistent. A run opens the roster window, takes a snapshot before a step,
 * carries out a drag or an event, and compares. At the end it closes the window, reloads the game
 * and expects the last snapshot again. The helpers share `game`, which a run sets first, and read
 * the lineup from UIRosterConfig, so a window must be open before they are called.
 */
import fc from "fast-check";
import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { NO_PLAYER } from "../../src/qz/data/roster/lineup";
import { ERosterTab, ERosterType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { UIRosterConfig } from "../../src/qz/roster/UIRosterConfig";
import { canPlay } from "../../standin/world/players";
import { g_game, startGame, type TestGame } from "../harness";
import { bench, CLOSE, HELD, LINEUP, listed, starter, tab } from "../support/roster";

interface Step {
  /** What happens in this step; null for a move of a player. */
  event: string | null;
  /**
   * Picks the card to drag, or is handed to the event as its choice; events make no use of `to`.
   */
  from: number;
  to: number;
}

const SLOTS = [0, 1, 2, 3, 4];
const LEAST_LISTED = 3;
/** The server refuses a lineup with fewer players. */
const SMALLEST_ROSTER = 8;

let game: TestGame;

const club = () => game.standin.at().club;
function edited() {
  const { roster } = UIRosterConfig;
  if (!roster) throw new Error("No lineup is being edited");
  return roster.GetEditRosterData();
}
const isHere = (id: string) => club().players.some((it) => it.id === id && !it.isListed);
/**
 * Nine playable players are enough to lose one, since the eight that remain are still accepted.
 */
const canSpareOne = () => club().players.filter(canPlay).length > SMALLEST_ROSTER;
/**
 * The index wraps round: 7 in a list of five gives element 2. An empty list gives undefined in
 * spite of the type.
 */
const pick = <T>(list: readonly T[], index: number): T => list[index % list.length];

async function answerAll(): Promise<void> {
  while (game.box()) await game.answer();
}

/** What happens to the club while the user moves players about. */
const EVENTS: Record<string, (choice: number) => unknown> = {
  injuryMail: () => g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA),
  draftReport: () => g_game.mgr_roster.SendSynGetRoster(),
  training: () => g_game.RequestGameData([g_game.mgr_training]),
  treatment: () => {
    const hurt = club().players.find((it) => it.injury);
    if (hurt) g_game.mgr_roster.SendInjuryFastRecover(hurt.id, 1);
  },
  dismissal: (choice) =>
    canSpareOne() &&
    g_game.mgr_market.SendDismissalPlayer(pick(edited().arrAllPlayerId, choice), false),
  sale: (choice) =>
    canSpareOne() && g_game.mgr_market.SendSellPlayer(pick(edited().arrAllPlayerId, choice)),
  // Faults are set for both commands, so that the save is refused whichever type of lineup is
  // open. They are cleared before the tab is opened again, or a later save in the run could be
  // refused too.
  refusedSave: async () => {
    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    game.standin.faults.add(Command.SetMatchRoster, { code: 12501 });
    await game.tap(tab(ERosterTab.Rank));
    await answerAll();
    game.standin.faults.clear();
    await game.tap(tab(ERosterTab.LineUp));
  },
  // Opens and changes a second lineup while the first is being edited, to see that the first
  // survives. A run on a challenge lineup skips this.
  stageLineup: async (choice) => {
    if (UIRosterConfig.roster_type === ERosterType.ChallengeRoster) return;
    await game.tap(starter(choice % SLOTS.length));
    const { ID } = pick(g_game.zdb.challenge_bonus.rows, choice);
    g_game.message.Send(EGameEvent.TeamRosterMainOpen, ERosterType.ChallengeRoster, ID);
    await game.settle();
    await game.drag(starter(0), starter(1), HELD);
    await game.tap(CLOSE);
    await answerAll();
    await game.tap("basketballer_bg/btn_close");
  },
};

/** Drags a card to another place, and closes the box that explains a refused move. */
async function move(from: number, to: number): Promise<void> {
  const cards = SLOTS.flatMap((it) => [
    starter(it),
    `${LINEUP}/spt_back_player${it}`,
    `${listed(it % LEAST_LISTED)}/spt_player`,
  ]);
  // Eleven places: five starters, five on the bench and the box. A `to` of 99 gives 99 % 11 = 0,
  // the first starter.
  const places = [...SLOTS.flatMap((it) => [starter(it), bench(it)]), `${LINEUP}/box_under`];
  const shown = cards.filter((card) => game.isShown(card));
  await game.drag(pick(shown, from), pick(places, to), HELD);
  await answerAll();
}

/**
 * Copies the lists, because the lineup's own arrays can change in place and a reference would then
 * be compared with itself. The squad is sorted since its order doesn't matter.
 */
function snapshot() {
  const { arrStartPlayerId, arrBenchPlayerId, arrAllPlayerId, arrStaminaPer, tacOff } = edited();
  return structuredClone({
    starters: arrStartPlayerId,
    bench: arrBenchPlayerId,
    all: arrAllPlayerId.toSorted(),
    options: [...arrStaminaPer, tacOff],
  });
}

/** Whoever is still at the club has kept his place, or has moved up to start. */
function expectKept(before: ReturnType<typeof snapshot>): void {
  const { starters, bench, all, options } = snapshot();
  // A starter must have kept his exact place, while a substitute may also have become a starter.
  // Players who have left are still in this list; isHere drops them below.
  const lost = [
    ...before.starters.filter((id, place) => id !== starters[place]),
    ...before.bench.filter((id, place) => id !== bench[place] && !starters.includes(id)),
    ...before.all.filter((id) => !all.includes(id)),
  ];
  expect([lost.filter(isHere), options]).toEqual([[], before.options]);
}

/** Everybody in the lineup is at the club and has one place, and the cards say the same. */
function expectSound(): void {
  const { arrStartPlayerId: starters, arrBenchPlayerId, arrSubsPlayerId } = edited();
  // One substitute may stand behind several starters, so repeats on the bench are dropped.
  // Repeated starters are kept, and make the comparison below fail.
  const substitutes = new Set(arrBenchPlayerId.filter((id) => id !== NO_PLAYER));
  const placed = [...starters, ...substitutes, ...arrSubsPlayerId];
  expect(placed.toSorted()).toEqual(snapshot().all);
  expect(placed.filter((id) => !isHere(id))).toEqual([]);
  const names = starters.map((id) => g_game.mgr_roster.FindPlayerData(id)?.playerName);
  expect(SLOTS.map((it) => game.text(`${starter(it)}/lb_name`))).toEqual(names);
}

/** Opens the roster window on the club's own lineup, on a later match's or on a stage's. */
async function open(type: ERosterType): Promise<void> {
  const later = g_game.mgr_schedule.GetSelfMatch().find((it) => it.CouldSetRoster().res);
  const id =
    type === ERosterType.MatchRoster ? later?.match_id : g_game.zdb.challenge_bonus.rows[0].ID;
  g_game.message.Send(EGameEvent.TeamRosterMainOpen, type, id);
  await game.settle();
  await answerAll();
}

async function play(type: ERosterType, isMember: boolean, steps: Step[]): Promise<void> {
  const supporter = isMember || type === ERosterType.MatchRoster;
  game = await startGame({ supporter, allowErrors: [/Code=/] });
  await open(type);
  // Sets an option that no drag is meant to change, so that the comparison of options would notice
  // a reset.
  edited().tacOff = 3;
  for (const { event, from, to } of steps) {
    const before = snapshot();
    // A move is meant to change places, so it is checked by expectSound alone.
    if (!event) await move(from, to);
    else {
      await EVENTS[event](from);
      await game.settle();
      await answerAll();
      // A refused lineup goes back to the saved one.
      if (event !== "refusedSave") expectKept(before);
    }
    expectSound();
  }
  // Taken before the window closes, so that what the user saw last is compared with what comes
  // back after the reload.
  const shown = snapshot();
  await game.tap(CLOSE);
  await answerAll();
  await game.reload();
  await open(type);
  expect(snapshot()).toEqual(shown);
}

it("a lineup that is being edited keeps the user's changes whatever happens to the squad, and is saved as shown", async () => {
  const event = fc.option(fc.constantFrom(...Object.keys(EVENTS)), { freq: 2 });
  const steps = fc.array(fc.record<Step>({ event, from: fc.nat(99), to: fc.nat(99) }), {
    minLength: 4,
    maxLength: 10,
  });
  const types = fc.constantFrom(
    ERosterType.SelfRoster,
    ERosterType.MatchRoster,
    ERosterType.ChallengeRoster,
  );
  await fc.assert(fc.asyncProperty(types, fc.boolean(), steps, play), { numRuns: 12 });
});
