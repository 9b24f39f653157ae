import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { kolpWeb } from "../hosts";

const STAGES = [1016, 1017];

async function startChallenge(game: TestGame, stage: number): Promise<void> {
  // Makes the squad strong enough to earn stars, which the tests wait for as the sign of a
  // finished challenge.
  for (const player of game.standin.at().club.players) player.attributes.fill(25_000);
  g_game.mgr_chapter.SendStartChapterBattle(stage);
  await game.settle();
}

const stars = (stage: number) => g_game.mgr_chapter.GetChallengeStarNum(stage);
const isOffered = (game: TestGame) => game.box()?.content === TR("pvp_tip");

it("a player who left a challenge before its end can see its result after a reload, even within a minute of the last save", async () => {
  const game = await startGame({ host: kolpWeb() });
  await startChallenge(game, STAGES[0]);
  await game.until(() => stars(STAGES[0]) > 0);
  g_game.message.Send(EGameEvent.ChallengeResultClose);
  await game.skip(minutes(1));
  expect(game.timesSent(Command.H5SaveString)).toBe(2);

  await startChallenge(game, STAGES[1]);
  await game.reload();
  expect(isOffered(game)).toBe(true);
  await game.answer();
  await game.until(() => stars(STAGES[1]) > 0);
});

it("stored values that were changed on another phone replace this phone's, but unchanged ones do not", async () => {
  const game = await startGame({ host: kolpWeb() });
  const { stored } = game.backend;
  const number = () => g_game.storage_proxy.GetRawItem("lucky_number");
  const choose = (text: string) => g_game.storage_proxy.SetRawItem("lucky_number", text);
  /** Lets somebody play on a phone that has never seen the game, and comes back to this one. */
  const lendTo = async (play: () => Promise<void>) => {
    const left = [...stored];
    // An empty store acts as the new phone. Putting the old entries back afterwards removes what
    // was written there, so news from that phone can arrive only through the server.
    stored.clear();
    await game.reload();
    await play();
    stored.clear();
    for (const [key, text] of left) stored.set(key, text);
    await game.reload();
  };

  choose("1");
  // Six seconds are enough for "1" to be saved on the server. "2" gets no such time, so the other
  // phone still reads "1", and this phone keeps its newer "2".
  await game.wait(seconds(6));
  choose("2");
  await lendTo(async () => expect(number()).toBe("1"));
  expect(number()).toBe("2");
  choose("3");
  await lendTo(async () => {
    // This "4" does reach the server, and therefore replaces the "3" that this phone had stored.
    choose("4");
    await game.wait(seconds(6));
  });
  expect(number()).toBe("4");
});
