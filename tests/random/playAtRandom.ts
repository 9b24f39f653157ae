import { onTestFinished, vi } from "vitest";
import { MATERIALS } from "../../content/facts/materials";
import { clock } from "../../src/engine";
import { E3rdPlatformType } from "../../src/game/GameEnum";
import type { Scenario } from "../../standin";
import { randomFor } from "../../standin/random";
import { addMaterial } from "../../standin/world/materials";
import type { ClubMoment } from "../../standin/world/state";
import type { World } from "../../standin/world/types";
import { g_game, startGame } from "../harness";
import { type FakeHost, kolpWeb, plainWeb } from "../hosts";
import {
  appStore,
  appStoreInWebShell,
  googlePlay,
  huawei,
  uc,
  wechatApp,
  yingYongBao,
} from "../hosts/stores";
import { Till } from "../hosts/Till";
import { giveNames } from "../support/awkwardNames";
import { ENTRY_SCENARIOS } from "../support/screenEntries";
import { connectTill } from "../support/shopping";
import type { Coverage } from "./Coverage";
import { RandomPlayer } from "./RandomPlayer";
import { Weather } from "./Weather";

const STEPS_TOLD = 40;

/** A prime number of them, so that in time each meets both languages and both clubs. */
const HOSTS: [name: string, create: (till: Till) => FakeHost][] = [
  ["a web page", () => plainWeb()],
  ["Google Play", googlePlay],
  ["the host platform", () => kolpWeb()],
  ["the App Store", appStore],
  ["a web page", () => plainWeb("ios")],
  ["the web shell", appStoreInWebShell],
  ["Huawei", huawei],
  ["a web page", () => plainWeb()],
  ["UC", uc],
  ["YingYongBao", yingYongBao],
  ["the WeChat app", wechatApp],
];

/** How the client reports the failures that the weather brings about. */
const PROVOKED_ERRORS = [
  "network error Code=",
  "_OnGameHttpRespWrap",
  "The game login failed",
  "CommitReceiptFailed",
  /^err match (head|file) data/,
];

/** Every third seed plays in one of the scenarios that the screens' entries name, in turn. */
function scenarioOf(seed: number): Scenario {
  return seed % 3 === 1 ? ENTRY_SCENARIOS[Math.ceil(seed / 3) % ENTRY_SCENARIOS.length] : {};
}

/** The seed alone decides who plays where, so that it is all a failure needs to be repeated. */
function settingOf(seed: number) {
  const random = randomFor(seed, "setting");
  return {
    host: HOSTS[seed % HOSTS.length],
    language: seed % 2 === 0 ? "EN" : "CN",
    club: seed % 3 === 2 ? "new" : "established",
    noGuides: true,
    matchUnderWay: random.chance(0.4),
    hasAwkwardNames: random.chance(0.5),
    ownsOtherClub: random.chance(0.3),
    isRich: random.chance(0.4),
    ...scenarioOf(seed),
  } as const;
}

/** The phone's store identity has a club already, so the game offers to switch to that. */
function bindToOtherClub(world: World): void {
  const user = "70000001";
  world.clubIdByUser[user] = world.clubs[3].id;
  world.state.bindings = {
    [`${E3rdPlatformType.GOOGLE_PLAY} play-player`]: user,
    [`${E3rdPlatformType.GAME_CENTER} center-player`]: user,
  };
}

/** With means for everything, purchases and upgrades go on to their limits. */
function enrich(at: ClubMoment): void {
  const supporterUntil = at.world.season.end;
  Object.assign(at.club, { gold: 2e9, diamonds: 1e6, skillMoney: 1e7, supporterUntil });
  for (const { id } of MATERIALS) addMaterial(at, id, 9999);
}

export function titleOf(seed: number): string {
  const { host, language, club } = settingOf(seed);
  return `seed ${seed}: the ${club} club on ${host[0]}, in ${language}`;
}

/** Plays so many steps and ends on the home screen. Returns what was done. */
export async function playAtRandom(
  seed: number,
  steps: number,
  coverage: Coverage,
): Promise<string[]> {
  const { host, hasAwkwardNames, ownsOtherClub, isRich, ...options } = settingOf(seed);
  const dice = vi.spyOn(Math, "random").mockImplementation(randomFor(seed, "client").next);
  onTestFinished(() => dice.mockRestore());

  const till = new Till();
  const game = await startGame({
    ...options,
    host: host[1](till),
    stopAt: "page",
    allowErrors: PROVOKED_ERRORS,
  });
  if (hasAwkwardNames) giveNames(game.standin.world);
  if (ownsOtherClub) bindToOtherClub(game.standin.world);
  const weather = new Weather(randomFor(seed, "weather"));
  game.backend.line = weather;
  const ownClub = () => game.standin.at(g_game.mgr_role_info.role_id);
  connectTill(till, ownClub);
  till.deliver = (ending) => clock.once(weather.delayMs(), ending, ending);
  game.standin.faults.decide = () => weather.fault();

  const random = randomFor(seed, "player");
  const player = new RandomPlayer(game, random, weather, coverage);
  let step = 0;
  try {
    await player.leave();
    if (isRich) {
      enrich(ownClub());
      await game.reload("page");
    }
    weather.beginBadly();
    for (; step < steps; step++) {
      till.outcome = random.pick(["pay", "pay", "cancel", "fail", "garble"] as const);
      await player.step();
    }
    await player.leave();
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
