import fc from "fast-check";
import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ERosterTab, ERosterType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { g_game, startGame, type TestGame } from "../harness";
import { bench, CLOSE, HELD, LINEUP, listed, OPEN_ROSTER, starter, tab } from "../support/roster";

const SLOTS = [0, 1, 2, 3, 4];
const NOBODY = "0";

let game: TestGame;

const club = () => game.standin.at().club;
const edited = () => g_game.mgr_roster.GetEditRosterData();
const isHere = (id: string) => club().players.some((it) => it.id === id && !it.isListed);
const pick = <T>(list: readonly T[], index: number): T => list[index % list.length];

async function answerAll(): Promise<void> {
  while (game.box()) await game.answer();
}

/** What happens to the club while its owner moves players about. */
const EVENTS: Record<string, (choice: number) => unknown> = {
  injuryMail: () => g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA),
  draftReport: () => g_game.mgr_roster.SendSynGetRoster(),
  training: () => g_game.mgr_training.UpdateUsuallyTraining(),
  treatment: () => {
    const hurt = club().players.find((it) => it.injury);
    if (hurt) g_game.mgr_roster.SendInjuryFastRecover(hurt.id, 1);
  },
  dismissal: (choice) =>
    g_game.mgr_market.SendDismissalPlayer(pick(edited().arrAllPlayerId, choice), false),
  sale: (choice) => g_game.mgr_market.SendSellPlayer(pick(edited().arrAllPlayerId, choice)),
  refusedSave: async () => {
    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    await game.tap(tab(ERosterTab.Rank));
    await answerAll();
    game.standin.faults.clear();
    await game.tap(tab(ERosterTab.LineUp));
  },
  stageLineup: async (choice) => {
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

async function move(from: number, to: number): Promise<void> {
  const cards = [
    ...SLOTS.map((it) => starter(it)),
    ...SLOTS.map((it) => `${LINEUP}/spt_back_player${it}`),
  ];
  const reserves = SLOTS.map((it) => `${listed(it)}/spt_player`).slice(0, 3);
  const movable = [...cards, ...reserves].filter((it) => game.isShown(it));
  const places = [
    ...SLOTS.map((it) => starter(it)),
    ...SLOTS.map((it) => bench(it)),
    `${LINEUP}/box_under`,
  ];
  await game.drag(pick(movable, from), pick(places, to), HELD);
  await answerAll();
}

function snapshot() {
  const { arrStartPlayerId, arrBenchPlayerId, arrStaminaPer, tacOff } = edited();
  const arrAllPlayerId = edited().arrAllPlayerId.toSorted();
  return structuredClone({
    ...{ arrStartPlayerId, arrBenchPlayerId, arrAllPlayerId, arrStaminaPer, tacOff },
  });
}

/** Everybody who is still here has kept his place, or has moved up. */
function expectKept(before: ReturnType<typeof snapshot>): void {
  const after = snapshot();
  const keeps = (ids: string[], now: string[]) =>
    ids.map((id, place) => (isHere(id) && !after.arrStartPlayerId.includes(id) ? id : now[place]));
  expect(
    after.arrStartPlayerId.filter((id, place) => id !== before.arrStartPlayerId[place]),
  ).toHaveLength(before.arrStartPlayerId.filter((id) => !isHere(id)).length);
  expect(after.arrBenchPlayerId).toEqual(keeps(before.arrBenchPlayerId, after.arrBenchPlayerId));
  expect(after.arrAllPlayerId).toEqual(
    expect.arrayContaining(before.arrAllPlayerId.filter(isHere)),
  );
  expect([after.arrStaminaPer, after.tacOff]).toEqual([before.arrStaminaPer, before.tacOff]);
}

function expectSound(): void {
  const {
    arrStartPlayerId: starters,
    arrBenchPlayerId,
    arrAllPlayerId,
    arrSubsPlayerId,
  } = edited();
  const substitutes = new Set(arrBenchPlayerId.filter((id) => id !== NOBODY));
  const placed = [...starters, ...substitutes, ...arrSubsPlayerId];
  expect(placed.toSorted()).toEqual([...new Set(arrAllPlayerId)].sort());
  expect(placed.filter((id) => !isHere(id))).toEqual([]);
  const nameOf = (id: string) => g_game.mgr_roster.FindPlayerData(id)?.playerName;
  expect(SLOTS.map((it) => game.text(`${starter(it)}/lb_name`))).toEqual(starters.map(nameOf));
}

it("keeps every edit that is still possible, and saves what it shows", async () => {
  const step = fc.record({
    event: fc.option(fc.constantFrom(...Object.keys(EVENTS)), { freq: 2 }),
    from: fc.nat(99),
    to: fc.nat(99),
  });
  const play = async (
    supporter: boolean,
    steps: (typeof step extends fc.Arbitrary<infer S> ? S : never)[],
  ) => {
    game = await startGame({ supporter, allowErrors: [/Code=/] });
    await game.tap(OPEN_ROSTER);
    edited().tacOff = 3;
    for (const { event, from, to } of steps) {
      const before = snapshot();
      if (event) {
        await EVENTS[event](from);
        await game.settle();
        await answerAll();
        expectKept(before);
      } else await move(from, to);
      expectSound();
    }
    const shown = snapshot();
    await game.tap(CLOSE);
    await answerAll();
    expect(club()).toMatchObject({
      starters: shown.arrStartPlayerId,
      bench: shown.arrBenchPlayerId,
    });
    await game.reload();
    await game.tap(OPEN_ROSTER);
    expect(snapshot()).toEqual(shown);
  };
  await fc.assert(
    fc.asyncProperty(fc.boolean(), fc.array(step, { minLength: 4, maxLength: 10 }), play),
    {
      numRuns: 10,
    },
  );
}, 120_000);
