import { expect, it } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { g_game, minutes, startGame, type TestGame, TR } from "../harness";
import { kolpWeb } from "../hosts";

const STAGES = [1016, 1017];

async function startChallenge(game: TestGame, stage: number): Promise<void> {
  for (const player of game.standin.at().club.players) player.attributes.fill(25_000);
  g_game.mgr_chapter.SendStartChapterBattle(stage);
  await game.settle();
}

const stars = (stage: number) => g_game.mgr_chapter.GetChallengeStarNum(stage);
const isOffered = (game: TestGame) => game.box()?.content === TR("pvp_tip");

it("keeps a challenge that awaits its result when the player leaves within the minute", async () => {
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
