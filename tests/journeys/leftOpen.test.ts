// A client that was left open shows what the same account sees after signing in anew.

import { expect, test, vi } from "vitest";
import { DAY, HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { DOneMatchMinTime } from "../../src/qz/common/durations";
import { openOwnPlayer } from "../../src/qz/common/links";
import { EMatchType, ENewsType, EPlayerTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { seasonDayStart } from "../../src/qz/tools/season";
import { contactBook, deliver } from "../../standin/handlers/friends";
import { placeBid, setStake } from "../../standin/market/auction";
import type { Lot } from "../../standin/market/lots";
import { coachLots, marketCloseTime, playerLots } from "../../standin/market/stock";
import { dailyTraining } from "../../standin/training/daily";
import { mailOf } from "../../standin/world/mail";
import { scheduleMatch } from "../../standin/world/matches";
import { type ClubMoment, clubOf } from "../../standin/world/state";
import { dismiss, unionOf } from "../../standin/world/unions";
import { days, g_game, hours, minutes, seconds, startGame, type TestGame } from "../harness";
import { offerToNobody } from "../support/offerToNobody";
import { compare, inWords, type Picture, takePicture } from "../support/picture";
import { HEADER, requestSquad } from "../support/playerWindow";
import { required } from "../support/required";
import { SCREEN_ENTRIES as ENTRY } from "../support/screenEntries";
import { follow, type ScreenEntry } from "../support/screenEntry";

/**
 * Adds a step to a copy, so the shared entry keeps its own steps. The way to close the window
 * stays the same, as a tab is part of its window.
 */
const tabOf = (entry: ScreenEntry, tab: string): ScreenEntry => ({
  ...entry,
  open: [...entry.open, tab],
});

/** Windows whose content changes by itself. Visiting one changes nothing. */
const WINDOWS: Record<string, ScreenEntry> = {
  schedule: ENTRY.UIMySchedule,
  competitions: ENTRY.UIMatchEventCenter,
  standings: ENTRY.UIEventLeagueMain,
  "league's schedule": tabOf(ENTRY.UIEventLeagueMain, "gamecenter_league/tab_show/item1"),
  "league's leaders": tabOf(ENTRY.UIEventLeagueMain, "gamecenter_league/tab_show/item2"),
  "league's records": tabOf(ENTRY.UIEventLeagueMain, "gamecenter_league/tab_show/item3"),
  lineup: ENTRY.UIRosterMain,
  "players' table": tabOf(ENTRY.UIRosterMain, "gameteam_bg/tab_fun/item3"),
  "player's history": ENTRY.UITeamPlayerHistoryMore,
  training: ENTRY.UITraining,
  missions: ENTRY.UITask,
  achievements: tabOf(ENTRY.UITask, "questsandachievements/tab_change/item1"),
  ledger: ENTRY.UIFinance,
  sponsors: tabOf(ENTRY.UIFinance, "finances/tab_fun/item1"),
  arena: tabOf(ENTRY.UIFinance, "finances/tab_fun/item2"),
  draft: tabOf(ENTRY.UIMarketMain, "market/tab_show/item3"),
  trophies: ENTRY.UIteamHistory,
};

/** These stay as they were when they were opened: no data manager keeps their content. */
const AS_OPENED = ["league's records", "player's history", "trophies"];

/**
 * A difference is dropped as soon as one pattern matches its path, so a pattern that is too wide
 * would hide real faults. The last one ends right after the list's name: it excuses the place of
 * the list, but not what its rows show.
 */
const MAY_DIFFER: [why: string, path: RegExp][] = [
  ["the home screen lies beneath, and has tests of its own", /^gamescene_/],
  ["the first visit puts a red dot out", /spt_corner$|\/img_prompt\//],
  ["the training goes on", /^playertraining_tap01\/.*lb_progress$/],
  ["an open list keeps its place", /^(myschedules\/lst_match|gamecenter_league_tap02\/plst_main)$/],
];

/** Lets the time pass in leaps, up to an hour of the season's current day. */
async function stayUntil(game: TestGame, hour: number, leap = hours(24)): Promise<void> {
  // Days count from 1 and their starts from 0, hence the subtraction. The hour may go beyond 24 to
  // reach into the next day: 24.2 means 12 minutes past midnight.
  const end = seasonDayStart(g_game.tools.GetDayOfSeason() - 1) + hour * HOUR;
  while (g_game.GetServerTime() < end) {
    // The last leap is cut to the time that is left, so the clock doesn't run past the wanted
    // hour.
    await game.skip(Math.min(leap, seconds(end - g_game.GetServerTime())));
    // Boxes that came up during a leap are answered before the next one, as they would otherwise
    // cover the window and end up in the picture.
    while (game.box()) await game.answer();
  }
  // Gives the requests that the last leap set off time to be answered and drawn.
  await game.wait(seconds(2));
}

/**
 * The window stays open afterwards, so that time can pass over it. A caller that goes on to
 * another window has to close this one first.
 */
async function visit(game: TestGame, { open }: ScreenEntry): Promise<Picture> {
  await follow(game, open);
  await game.wait(seconds(1));
  return takePicture();
}

/** A list that fills with the requests and loads that block the user's taps from now on. */
function noteMasks(): string[] {
  // Wraps the method on the shared object and passes each call on with its own this, so masks
  // still work as before. The list is returned empty and fills later, so it has to be read after
  // the time in question has passed.
  const masks = g_game.waitting_mask;
  const { OpenMask } = masks;
  const noted: string[] = [];
  masks.OpenMask = (...args) => {
    // Just the names that begin with Send or Preload are noted. Masks opened for other reasons
    // don't count.
    if (/^(Send|Preload)/.test(args[0])) noted.push(args[0]);
    return OpenMask.apply(masks, args);
  };
  return noted;
}

/**
 * An empty result means that both pictures agree, apart from the excused paths.
 */
function faults(held: Picture, fresh: Picture): string[] {
  const differences = compare(held, fresh);
  return inWords(differences.filter(({ path }) => !MAY_DIFFER.some(([, it]) => it.test(path))));
}

/**
 * The hours are decimal: 23.2 is 23:12 and 21.8 is 21:48 on the given day, while 24.2 already
 * belongs to the day after.
 */
const MOMENTS: [name: string, day: number, hour: number][] = [
  ["a match and midnight", 9, 24.2],
  ["the draft", 13, 23.2],
  ["the semi-finals", 19, 21.8],
];

test.each(MOMENTS)(
  "a home screen left open through %s shows current data",
  async (_, day, hour) => {
    const game = await startGame({ day });
    await stayUntil(game, hour);
    const held = takePicture();
    // The reload makes the client sign in again to the same world, so whatever it shows now comes
    // from fresh replies.
    await game.reload();
    await game.wait(seconds(2));
    // Compares directly and not through faults(), whose first pattern would drop all the
    // differences of the home screen.
    expect(inWords(compare(held, takePicture()))).toEqual([]);
  },
);

test.each(MOMENTS)(
  "windows opened after %s show current data, even without a reload of the page",
  async (_, day, hour) => {
    const game = await startGame({ day });
    await stayUntil(game, hour);
    // Closes each window before the next is opened, so that one window's content doesn't get into
    // another's picture. The pictures are kept by name, to be matched with those of the second
    // tour.
    const tour = async () => {
      const pictures = new Map<string, Picture>();
      for (const [name, window] of Object.entries(WINDOWS)) {
        pictures.set(name, await visit(game, window));
        await follow(game, window.close);
      }
      return pictures;
    };
    // The first tour has to be complete before the reload, which throws away the data that the
    // client has gathered so far.
    const held = await tour();
    await game.reload();
    // The soft check lets the loop go on after a fault, so one run reports all the windows that
    // are out of date. A missing picture counts as an empty one.
    for (const [name, fresh] of await tour())
      expect.soft(faults(held.get(name) ?? new Map(), fresh), name).toEqual([]);
  },
);

// Leaves out the windows that keep the state they were opened in, since time passing over them
// can't bring them up to date.
test.each(Object.entries(WINDOWS).filter(([name]) => !AS_OPENED.includes(name)))(
  "a window left open through a match and midnight shows current data: the %s",
  async (_, window) => {
    const game = await startGame();
    await visit(game, window);
    // Starts after the visit, because opening the window may rightly block taps while it loads.
    // From here on data has to be renewed without the user noticing.
    const masks = noteMasks();
    // Short leaps let the client go through the evening step by step with the window open, unlike
    // a device that wakes up after a long sleep.
    await stayUntil(game, 24.2, minutes(10));
    expect(masks).toEqual([]);
    const held = takePicture();
    // The reload closes the window, so it has to be opened again before the pictures can be
    // compared.
    await game.reload();
    expect(faults(held, await visit(game, window))).toEqual([]);
  },
);

test.each(["standings", "players' table"])(
  "a window left open while the device sleeps through the season's end shows the last results: the %s",
  async (name) => {
    const game = await startGame({ day: 18 });
    await visit(game, WINDOWS[name]);
    // A single leap from day 18, so the client gets no chance to follow the matches one by one. It
    // has to catch up on all of them in the seconds after waking.
    await game.skip(days(3.5));
    await game.wait(seconds(10));
    while (game.box()) await game.answer();
    const held = takePicture();
    await game.reload();
    expect(faults(held, await visit(game, WINDOWS[name]))).toEqual([]);
  },
);

/** Has the club win the first lot, as if the user had bid on another device. */
function win(at: ClubMoment, [lot]: Lot[]): void {
  // Bids twice the larger of the two amounts: a lot priced 300 and valued at 500 gets 1000. The
  // stake is set before the bid is placed, and the lot's end is moved to the present last, when
  // the bid already stands.
  const price = 2 * Math.max(lot.price, lot.value);
  setStake(at, lot, price);
  placeBid(at, lot, price);
  lot.finish = at.now;
}

/**
 * Replaces the day and keeps whatever else the entry asks of its scenario.
 */
const onDay = (day: number, entry: ScreenEntry): ScreenEntry => ({
  ...entry,
  scenario: { ...entry.scenario, day },
});

const buy = async (game: TestGame) => {
  await game.tap("buygold_tips01/btn_ok");
  await game.answer();
};

/** What happens in the world, or in another window, while a window is open. */
const NEWS: Record<
  string,
  [window: ScreenEntry, happen: (game: TestGame, at: ClubMoment) => unknown]
> = {
  "a player joins": [ENTRY.UITraining, (_, at) => win(at, playerLots(at))],
  "a coach arrives": [
    tabOf(ENTRY.UITraining, "playertraining/tab_fun/item3"),
    (_, at) => win(at, coachLots(at)),
  ],
  "a sale ends without a bid": [
    ENTRY.UITraining,
    async (game, at) => {
      // Takes a player without a training session today. The offer lasts one hour, and the skip
      // after it brings the game to the moment when it ends.
      const { sessions } = dailyTraining(at);
      const [{ id: playerId }] = at.club.players.filter(({ id }) => !sessions[id]);
      await offerToNobody(game, playerId, HOUR);
      await game.skip(hours(1));
    },
  ],
  "the market closes": [
    onDay(20, tabOf(ENTRY.UIMarketMain, "market/tab_show/item1")),
    (game, at) => game.skip(seconds(marketCloseTime(at) - at.now)),
  ],
  "scouting closes": [
    onDay(12, ENTRY.UITask),
    async (game) => {
      // Stops at 22:54 and goes on for ten minutes, so the window is open and up to date just
      // before 23:00 and is then carried past it.
      await stayUntil(game, 22.9);
      await game.skip(minutes(10));
    },
  ],
  "a new day begins after the purchase of energy": [
    ENTRY.UIPhysicalExchange,
    async (game) => {
      // The purchase belongs to the old day. Made after midnight, it would be part of the new day,
      // and the window would have nothing to put back.
      await buy(game);
      await stayUntil(game, 24.2);
    },
  ],
  "a new day begins after the purchase of skill money": [
    ENTRY.UISkillMoneyExchange,
    async (game) => {
      await buy(game);
      await stayUntil(game, 24.2);
    },
  ],
  "the membership ends": [
    { ...tabOf(ENTRY.UITraining, "playertraining/tab_fun/item1"), scenario: { supporter: true } },
    async (game, { club, now }) => {
      club.supporterUntil = now + 2 * HOUR;
      g_game.mgr_schedule.moments.MarkOld(g_game.mgr_player_training);
      await game.skip(hours(1));
      await game.skip(hours(1));
    },
  ],
  "the next match draws near": [
    { open: [() => requestSquad(0, EPlayerTab.Contract)], close: [] },
    (game) => stayUntil(game, 19.85),
  ],
  "a round of the national cup's groups ends": [
    onDay(9, ENTRY.UIEventNationalCupMain),
    (game) => game.skip(days(1)),
  ],
  "a round of the national cup's bracket ends": [
    onDay(10, ENTRY.UIEventNationalCupKonckGroup),
    (game) => game.skip(days(1)),
  ],
  "the club is renamed": [WINDOWS.standings, () => g_game.mgr_role_info.SendRename("Falcons")],
  "a match is arranged before the next one": [
    ENTRY.UIMySchedule,
    ({ standin }, { club, world, now }) => {
      // Prefers an opponent from outside the league, and falls back to the second club of the
      // world if there is none.
      const { id } = world.clubs.find((it) => !it.inLeague) ?? world.clubs[1];
      const start = now + 4 * HOUR;
      scheduleMatch(world, {
        type: EMatchType.FRIEND,
        round: 1,
        start,
        homeId: id,
        awayId: club.id,
      });
      // The match is in the world before the mail goes out, so a client that asks for its schedule
      // on receiving the mail finds it there.
      standin.sendMail(
        mailOf(ENewsType.FriendlyMatch_AcceptInvitation, { ids: [id], texts: ["Rival"] }),
      );
    },
  ],
  "a friend writes": [
    tabOf(ENTRY.UIFriend, "friend_tap01/box_recent"),
    (_, at) => deliver(at, clubOf(at.world, contactBook(at).friendIds[2]), "Good luck!"),
  ],
  "a member leaves the union": [
    ENTRY.UIUnionDetail,
    (_, at) => {
      // A club without a union has nobody to dismiss, and the world then stays as it is.
      const union = unionOf(at, at.club.id);
      if (union) dismiss(at, union, union.members[1].clubId);
    },
  ],
};

test.each(Object.entries(NEWS))("windows stay up to date when %s", async (_, [window, happen]) => {
  const game = await startGame(window.scenario);
  await visit(game, window);
  await happen(game, game.standin.at());
  // The client asks for messages and unions every few minutes.
  await game.wait(minutes(6));
  // Boxes and the windows for a new player or a training result open on top by themselves. They
  // are cleared away first, because the reloaded client wouldn't show them and the pictures would
  // differ.
  while (game.box()) await game.answer();
  while (game.openScreens().some((it) => /^UI(PlayerGet|TrainingResult)$/.test(it)))
    await game.tapOutside();
  await game.wait(seconds(2));
  const held = takePicture();
  await game.reload();
  expect(faults(held, await visit(game, window))).toEqual([]);
});

test("data that the server refuses at midnight is requested again without an error message, and delays no other data", async () => {
  const game = await startGame();
  // Stops at 23:54, so that the counts taken next are those from before midnight. The seven
  // minutes that follow lead across it.
  await stayUntil(game, 23.9);
  const asked = () => [Command.GetRoster, Command.GetFinancial].map((it) => game.timesSent(it));
  const [lineups, ledgers] = asked();
  // Refuses the squad's data twice, so the third request is the first to succeed.
  game.standin.faults.add(Command.GetRoster, { code: -1 }, 2);
  await game.skip(minutes(7));
  await game.wait(seconds(6));
  expect(game.box()).toBeUndefined();
  // Two requests for the squad have been refused by now, while the ledger needed just one. Had the
  // ledger waited for the squad, its count would still be unchanged.
  expect(asked()).toEqual([lineups + 2, ledgers + 1]);
  await game.wait(seconds(6));
  // The third attempt got through, and the ledger wasn't fetched again along with it.
  expect(asked()).toEqual([lineups + 3, ledgers + 1]);
});

test.each([
  ["league's schedule", 1],
  ["missions", 1],
  // Beyond the season's end.
  ["missions", 30],
])(
  "an open window is correct again after the client's clock was ahead (window: the %s, days ahead: %i)",
  async (name, ahead) => {
    const game = await startGame();
    await visit(game, WINDOWS[name]);
    g_game.SetServerTime(g_game.GetServerTime() + ahead * DAY);
    // The next heartbeat sets the clock right.
    await game.wait(minutes(1.5));
    const held = takePicture();
    await game.reload();
    expect(faults(held, await visit(game, WINDOWS[name]))).toEqual([]);
  },
);

test("the client notices the end of a match even if its clock has just been a day ahead", async () => {
  const game = await startGame();
  const start = required(g_game.mgr_schedule.GetNextTipOff(g_game.GetServerTime()));
  // One second past the shortest time a match can take, so the client is already waiting for the
  // end when its clock is moved.
  await game.skipTo(start + DOneMatchMinTime + 1);
  await game.wait(seconds(2));
  // With the clock a day ahead, the next time to ask about the match may be planned far too late.
  // Ten minutes have to be enough to recover from that.
  g_game.SetServerTime(g_game.GetServerTime() + DAY);
  await game.wait(minutes(10));
  expect(g_game.mgr_schedule.IsMatchRunning(true)).toBe(false);
});

test("an open window is redrawn only once when a match begins, and not before the client treats the match as running", async () => {
  const game = await startGame();
  const start = required(g_game.mgr_schedule.GetNextTipOff(g_game.GetServerTime()));
  // Starts half a minute before the match, so the visit is over before it begins and the 40
  // seconds of waiting lead past the start.
  await game.skipTo(start - 30);
  await visit(game, ENTRY.UIRole);
  const drawings: boolean[] = [];
  // Notes at each redrawing whether the match counts as running. The single true expected below
  // therefore checks two things at once: one redrawing, and none ahead of the change of state.
  g_game.message.On(EGameEvent.DataRefreshed, game, () =>
    drawings.push(g_game.mgr_schedule.IsMatchRunning(true)),
  );
  await game.wait(seconds(40));
  expect(drawings).toEqual([true]);
});

test("data that changes during a request is requested exactly once more", async () => {
  const game = await startGame();
  const before = game.timesSent(Command.GetRoster);
  const markOld = () => g_game.mgr_schedule.moments.MarkOld(g_game.mgr_roster);
  markOld();
  // Waits until the request is on its way. Marking the data again before that would be covered by
  // the same request, and the test would prove nothing.
  await game.until(() => game.backend.pending.size > 0);
  markOld();
  await game.wait(seconds(10));
  // One request for each mark: the reply to the first may already be out of date, so a second has
  // to follow it, but no third.
  expect(game.timesSent(Command.GetRoster)).toBe(before + 2);
});

test.each(["refuses to tell", "takes long to tell"])(
  "the club's financial data is still refreshed while the server %s whether a match has ended",
  async (how) => {
    const game = await startGame();
    const start = required(g_game.mgr_schedule.GetNextTipOff(g_game.GetServerTime()));
    // Ten seconds before the earliest end of the match. The two waits, 5 and 10 seconds, add up to
    // 15 and so lead past it with the trouble already in place.
    await game.skipTo(start + DOneMatchMinTime - 10);
    await game.wait(seconds(5));
    // The refusals never run out, so the question stays open for the rest of the test. In the
    // other case replies do arrive, but six seconds late.
    if (how === "refuses to tell")
      game.standin.faults.add(Command.RefreshMatchInfo, { code: -1 }, Infinity);
    else game.backend.line = { delayMs: () => seconds(6), passage: () => "passes" };
    await game.wait(seconds(10));
    // Listens only from here, so redrawings from the time before the ledger was marked as old
    // don't count.
    const draw = vi.fn();
    g_game.message.On(EGameEvent.DataRefreshed, game, draw);
    g_game.mgr_schedule.moments.MarkOld(g_game.mgr_finance);
    await game.wait(seconds(40));
    expect(draw).toHaveBeenCalled();
  },
);

test("a window that another one covers at midnight shows current data when it is uncovered", async () => {
  const game = await startGame();
  await visit(game, WINDOWS.missions);
  // The player's window covers the missions while the day changes. They have to be brought up to
  // date by the time it is closed, without being opened again.
  openOwnPlayer(g_game.mgr_roster.GetAllPlayerList()[0]);
  await stayUntil(game, 24.2);
  await game.tap(`${HEADER}/btn_close`);
  await game.wait(seconds(2));
  const held = takePicture();
  await game.reload();
  expect(faults(held, await visit(game, WINDOWS.missions))).toEqual([]);
});

test.each(["UIChangeStadiumStyle", "UIChangeJerseyLogo", "UIChangeLogo"] as const)(
  "an open %s is up to date after the membership ends",
  async (name) => {
    // Stops before signing in, so the changed end of the membership is part of the first data that
    // the client receives.
    const game = await startGame({ stopAt: "page" });
    const { club, now } = game.standin.at();
    club.supporterUntil = now + HOUR;
    await game.reachState("Main");
    await visit(game, ENTRY[name]);
    // The membership has an hour left from the start of the game, so this leap ends it while the
    // window is open.
    await game.skip(hours(1));
    await game.wait(seconds(2));
    const held = takePicture();
    await game.reload();
    expect(faults(held, await visit(game, ENTRY[name]))).toEqual([]);
  },
);
