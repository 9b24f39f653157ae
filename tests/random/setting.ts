// The host, the language and the club of each run. They depend only on the seed, so the seed is
// enough to repeat a failure.

import { MATERIALS } from "../../content/facts/materials";
import { SEASON_DAYS } from "../../content/facts/season";
import { E3rdPlatformType } from "../../src/game/GameEnum";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { idsIn, withFlags } from "../../src/qz/data/guide/guideWords";
import type { Scenario } from "../../standin";
import { finishedGuides } from "../../standin/handlers/guide";
import { type Random, randomFor } from "../../standin/random";
import { addMaterial } from "../../standin/world/materials";
import type { ClubMoment } from "../../standin/world/state";
import type { World } from "../../standin/world/types";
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
import type { Till } from "../hosts/Till";
import { ENTRY_SCENARIOS } from "../support/screenEntries";
import { unlockFeatures } from "../support/unlockFeatures";

/** A prime number of them, so that in time each meets both languages and every kind of club. */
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

/** The seeds use these in turn. Their number is odd, so that each kind meets both languages. */
const KINDS = [
  "established",
  "set for an entry",
  "in the introduction",
  "on any day",
  "before the features' guides",
  "new, without guides",
  "set for an entry",
] as const;

const CLUBS_IN_TITLES: Record<(typeof KINDS)[number], string> = {
  established: "an established club",
  "set for an entry": "a club prepared for certain screens",
  "in the introduction": "a new club in its introduction",
  "on any day": "an established club on a random day",
  "before the features' guides": "a new club with all guides still to come",
  "new, without guides": "a new club without guides",
};

function scenarioOf(seed: number, random: Random): Scenario {
  const day = random.int(1, SEASON_DAYS);
  switch (KINDS[seed % KINDS.length]) {
    case "established":
      return {};
    case "set for an entry":
      return ENTRY_SCENARIOS[Math.floor((2 * seed) / KINDS.length) % ENTRY_SCENARIOS.length];
    case "on any day": {
      const [supporter, luxuryTax, nationalCup, union] = Array.from({ length: 4 }, () =>
        random.chance(0.4),
      );
      return { day, supporter, luxuryTax, nationalCup, union };
    }
    case "in the introduction":
      return { day, club: "new" };
    default:
      return { day, club: "new", noGuides: true };
  }
}

export function settingOf(seed: number) {
  const random = randomFor(seed, "setting");
  return {
    kind: KINDS[seed % KINDS.length],
    host: HOSTS[seed % HOSTS.length],
    language: seed % 2 === 0 ? "EN" : "CN",
    hasAwkwardNames: random.chance(0.5),
    ownsOtherClub: random.chance(0.3),
    isRich: random.chance(0.4),
    scenario: { matchUnderWay: random.chance(0.4), ...scenarioOf(seed, random) },
  } as const;
}

export function titleOf(seed: number): string {
  const { kind, host, language } = settingOf(seed);
  return `seed ${seed}: on ${host[0]}, in ${language}, with ${CLUBS_IN_TITLES[kind]}`;
}

/** The phone's store identity has a club already, so the game offers to switch to that. */
export function bindToOtherClub(world: World): void {
  const user = "70000001";
  world.clubIdByUser[user] = world.clubs[3].id;
  world.state.bindings = {
    [`${E3rdPlatformType.GOOGLE_PLAY} play-player`]: user,
    [`${E3rdPlatformType.GAME_CENTER} center-player`]: user,
  };
}

/** With means for everything, purchases and upgrades go on to their limits. */
export function enrich(at: ClubMoment): void {
  const supporterUntil = at.world.season.end;
  Object.assign(at.club, { gold: 2e9, diamonds: 1e6, skillMoney: 1e7, supporterUntil });
  for (const { id } of MATERIALS) addMaterial(at, id, 9999);
}

/** Opens every feature to a new club, each with its guide still to come. */
export function unlockWithGuides(at: ClubMoment): void {
  const seen = idsIn(finishedGuides(at).words).filter((id) => id <= EGuideIndex.WelcomeLeague);
  finishedGuides(at).words = withFlags([], new Map(seen.map((id) => [id, true])));
  unlockFeatures(at);
}
