import { onTestFinished, vi } from "vitest";
import { clock } from "../../src/engine";
import { EnumCommandId } from "../../src/proto/msgCommandId";
import { randomFor } from "../../standin/random";
import { g_game, startGame } from "../harness";
import { Till } from "../hosts/Till";
import { giveNames, giveOtherNames } from "../support/awkwardNames";
import { isIntroduced } from "../support/pupil";
import { connectTill } from "../support/shopping";
import { Auditor } from "./Auditor";
import type { Coverage } from "./Coverage";
import { guideStep } from "./obeyGuide";
import { RandomPlayer } from "./RandomPlayer";
import { bindToOtherClub, enrich, settingOf, titleOf, unlockWithGuides } from "./setting";
import { Weather } from "./Weather";

const STEPS_TOLD = 40;

/** How the client reports the failures that the weather brings about. */
const PROVOKED_ERRORS = [
  "network error Code=",
  "_OnGameHttpRespWrap",
  "The game login failed",
  "CommitReceiptFailed",
  /^err match (head|file) data/,
];

/**
 * Plays the given number of steps, signs in again and ends on the home screen. Returns what was
 * done, in words.
 */
export async function playAtRandom(
  seed: number,
  steps: number,
  coverage: Coverage,
): Promise<string[]> {
  const { kind, host, language, scenario, ...traits } = settingOf(seed);
  const dice = vi.spyOn(Math, "random").mockImplementation(randomFor(seed, "client").next);
  onTestFinished(() => dice.mockRestore());

  const till = new Till();
  const game = await startGame({
    ...scenario,
    language,
    host: host[1](till),
    stopAt: "page",
    allowErrors: PROVOKED_ERRORS,
  });
  if (traits.hasAwkwardNames) giveNames(game.standin.world);
  if (traits.ownsOtherClub) bindToOtherClub(game.standin.world);
  const weather = new Weather(randomFor(seed, "weather"));
  const auditor = new Auditor(game);
  game.backend.line = weather;
  const ownClub = () => game.standin.at(g_game.mgr_role_info.role_id);
  connectTill(till, ownClub);
  till.deliver = (ending) => clock.once(weather.delayMs(), ending, ending);
  game.standin.faults.decide = (command) => {
    // A heartbeat is never sent by a guide.
    const isGuided = command !== EnumCommandId.HeartJump && guideStep({ game }) !== undefined;
    const fault = weather.fault(command, isGuided);
    if (fault) auditor.noteFailure(command);
    return fault;
  };

  const random = randomFor(seed, "player");
  const player = new RandomPlayer(game, random, weather, auditor, coverage);
  const prepared = new Set<string>();
  /**
   * Opens every feature to the present club, with its guide still to come. There may be several
   * clubs, as a mistyped account founds another one.
   */
  const prepare = async () => {
    if (game.state !== "Main" || prepared.has(g_game.mgr_role_info.role_id)) return;
    prepared.add(g_game.mgr_role_info.role_id);
    unlockWithGuides(ownClub());
    await player.signIn();
  };
  let step = 0;
  try {
    await player.signIn();
    if (traits.hasAwkwardNames) giveOtherNames(game.standin.world);
    if (traits.isRich) enrich(ownClub());
    await player.signIn();
    weather.beginBadly();
    for (; step < steps; step++) {
      till.outcome = random.pick(["pay", "pay", "cancel", "fail", "garble"] as const);
      if (kind === "before the features' guides") await prepare();
      await player.step();
    }
    await player.leave();
    // A guide that the user has left begins again at a sign-in, and must then run to its end.
    await player.signIn();
    await player.leave();
    if (!isIntroduced()) throw new Error(`The introduction does not end\n${game.describe()}`);
    if (player.misprints.size > 0) throw new Error([...player.misprints].join("\n"));
    return player.trail;
  } catch (cause) {
    const lastSteps = player.trail.slice(-STEPS_TOLD).join("\n  ");
    const hint = `Repeat it with: SEED=${seed} RUNS=1 STEPS=${steps} npm run soak`;
    throw new Error(`Step ${step} of ${titleOf(seed)}, after\n  ${lastSteps}\n${hint}`, { cause });
  } finally {
    coverage.steps += step;
    coverage.failedTransfers += weather.failures;
    for (const command of game.standin.commands) coverage.commands.add(command);
  }
}
