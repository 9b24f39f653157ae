/*
 * Opens the screens in a club that has nothing, to find those that fail without money, mail or
 * past matches. The first test goes through all entries of each scenario and accepts a screen that
 * no tap leads to only if it is listed below as needing something. The second test gives a fresh
 * club one such thing at a time and then requires the screens listed for it to open. Both use the
 * same walk, which notes misprints on the way and returns the names of the screens it could not
 * reach.
 */
import { expect, test } from "vitest";
import {
  DAY,
  DRAFT_DAYS,
  HOUR,
  PLAY_OFF_DAYS,
  SEASON,
  SEASON_DAYS,
} from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EEarningAndExpend } from "../../src/qz/QGameEnum";
import type { Scenario } from "../../standin";
import { activityProgress } from "../../standin/handlers/activities";
import { contactBook } from "../../standin/handlers/friends";
import { LEAGUE_LEVEL } from "../../standin/world/clubs";
import { bookGold } from "../../standin/world/ledger";
import { decorateSquad } from "../../standin/world/medals";
import { type ClubMoment, startOfDay } from "../../standin/world/state";
import { startGame, type TestGame } from "../harness";
import { goHome } from "../random/goHome";
import { targetAt } from "../random/targets";
import { venture } from "../random/venture";
import { walkerIn } from "../random/Walker";
import { misprints } from "../support/misprints";
import { INJURED } from "../support/playerWindow";
import { ENTRY_SCENARIOS, entriesOf, SCREEN_ENTRIES } from "../support/screenEntries";
import { follow, type ScreenEntries } from "../support/screenEntry";
import { turnTabs } from "../support/turnTabs";
import { unlockFeatures } from "../support/unlockFeatures";

/**
 * Added to the start of a day, so that a wait ends at eight in the morning and not on the change
 * of day.
 */
const MORNING = 8 * HOUR;

/**
 * One thing that a new club lacks, together with the screens that depend on it.
 */
interface Need {
  thing: string;
  /**
   * Names as in the table of screen entries. They are left out of the first test's verdict and
   * demanded by the second test.
   */
  screens: string[];
  /** Gives the club its first such thing, and nothing that isn't needed for it. */
  get(at: ClubMoment, game: TestGame): unknown;
  /**
   * Options for the start of the game, for a thing that time alone doesn't bring.
   */
  scenario?: Scenario;
}

/**
 * Makes a step that moves the clock to the morning of the given day and lets the simulated world
 * live through the time in between.
 */
const waitUntilDay = (day: number) => (at: ClubMoment, game: TestGame) =>
  game.skipTo(startOfDay(at.world, day) + MORNING);

/** Screens about one thing, to which no tap leads as long as there is no such thing. */
const NEEDS: Need[] = [
  {
    thing: "a played match",
    screens: [
      "UIChallengeResult",
      "UIMatch",
      "UIMatchBG",
      "UIMatchDataOpen",
      "UIMatchBulletReport",
      "UIEventLeaguePlayerRankMore",
    ],
    get: waitUntilDay(2),
  },
  {
    thing: "a finished season",
    screens: ["UIGetLeagueReward"],
    get: waitUntilDay(SEASON_DAYS),
  },
  {
    thing: "a settled round of bets",
    screens: ["UIActivityBetRank", "UIActivityBetRankAward"],
    get: waitUntilDay(3),
  },
  {
    thing: "a player who may leave",
    screens: ["UIMarketRookieCampFire", "UITeamPlayersSellTips"],
    // Moves his arrival one season back, so that he has been with the club long enough to leave.
    get: ({ club }) => {
      club.players[0].joinedAt -= SEASON;
    },
  },
  {
    thing: "a finished draft",
    screens: ["UIMarketDraftPlayerInfo"],
    get: waitUntilDay(DRAFT_DAYS[0] + 1),
  },
  {
    thing: "a friend",
    screens: ["UIFriendChat"],
    get: (at) => contactBook(at).friendIds.push(at.world.clubs[0].id),
  },
  {
    thing: "a medal",
    screens: ["UITeamPlayerMedalDetails", "UITeamPlayerExpMedalCost", "UIResourceNotEnough"],
    get: ({ world, club }) => decorateSquad(world.seed, club),
  },
  {
    thing: "an injury",
    screens: ["UIPlayerInjureRecoverTip"],
    // The injury must still last when the screen opens, so it ends a day from now.
    get: ({ club, now }) => {
      club.players[INJURED].injury = { id: allRows.injury[0].Id, until: now + DAY };
    },
  },
  {
    thing: "a place in a higher league",
    screens: ["UIRoleRosterMain", "UIRoleRosterTacticTip1"],
    get: ({ club }) => {
      club.leagueLevel = LEAGUE_LEVEL;
    },
  },
  {
    thing: "a place in the national cup",
    screens: ["UIEventNationalCupMain", "UIEventNationalCupKonckGroup", "UIEventNationalCupTips"],
    scenario: { nationalCup: true },
    get: waitUntilDay(PLAY_OFF_DAYS[0]),
  },
];

/** A club that may enter everywhere, but has no past, no mail and no money. */
async function startWithNothing(options?: Scenario): Promise<TestGame> {
  // Options can replace the day, but not the new club or the absence of guides, which come after
  // them.
  const game = await startGame({ day: 1, ...options, club: "new", noGuides: true });
  const at = game.standin.at();
  unlockFeatures(at);
  activityProgress(at).loginDays = allRows.activity_login.length;
  // Takes the gold away through the ledger, so that the ledger and the balance still agree at
  // zero.
  bookGold(at, EEarningAndExpend.OtherExpend, -at.club.gold);
  Object.assign(at.club, { diamonds: 0, mails: [] });
  // The changes were made on the server after the game had loaded, so the game has to load again.
  await game.reload();
  return game;
}

/** Opens each screen on all its tabs. Returns the screens that no tap led to. */
async function lookThrough(game: TestGame, entries: ScreenEntries): Promise<string[]> {
  const walker = walkerIn(game);
  // Shared by all screens of one walk, so that tabs already turned can be told from new ones.
  const tabsSeen = new Set<string>();
  const faults = new Set<string>();
  const look = () => {
    for (const misprint of misprints()) faults.add(misprint);
  };
  const missed: string[] = [];
  for (const [name, { open, close, isForced }] of Object.entries(entries)) {
    await venture(walker, open);
    // A screen that didn't open is noted and the walk goes on, since the caller decides which ones
    // may be missing.
    if (!game.openScreens().includes(name)) missed.push(name);
    look();
    await turnTabs(game, tabsSeen, look);
    // A forced screen is left by its own closing steps before the walk goes home.
    if (isForced) await follow(game, close);
    await goHome(walker);
    // Entries begin with the fold list closed.
    if (targetAt("gamescene_main2/list_exbtn/item0")) await game.tap("gamescene_main2/btn_switch");
  }
  // A soft check marks the test as failed but lets it continue, so the list of missed screens is
  // still returned and checked.
  expect.soft([...faults]).toEqual([]);
  return missed;
}

test.for(ENTRY_SCENARIOS)(
  "screens open without errors in a new club that has no money, mail or history (game started with options %j)",
  async (scenario) => {
    const missed = await lookThrough(await startWithNothing(scenario), entriesOf(scenario));
    const later = NEEDS.flatMap(({ screens }) => screens);
    // A listed screen that opens all the same is no error here.
    expect(missed.filter((name) => !later.includes(name))).toEqual([]);
  },
);

test.for(NEEDS)(
  "a new club that has nothing but $thing can open the screens that depend on it",
  async ({ screens, get, scenario }) => {
    const game = await startWithNothing(scenario);
    // The thing is given on the server first. The reload brings it into the game, and going home
    // clears windows that appeared meanwhile, so the walk begins at the home screen.
    await get(game.standin.at(), game);
    await game.reload();
    await goHome(walkerIn(game));
    const entries = Object.fromEntries(screens.map((name) => [name, SCREEN_ENTRIES[name]]));
    expect(await lookThrough(game, entries)).toEqual([]);
  },
);
