import { expect, it } from "vitest";
import { LOGIN_PLAYERS } from "../../content/facts/giftPlayers";
import { DRAFT_DAYS, MINUTE, PLAY_OFF_DAYS, SEASON_DAYS } from "../../content/facts/season";
import { EGuideIndex as Guide } from "../../src/qz/data/guide/EGuideIndex";
import { EMatchType, ENewsType, EPostion, EUnionLimitType } from "../../src/qz/QGameEnum";
import { rounds } from "../../standin/betting/rounds";
import { draft, draftInfo } from "../../standin/rookies/draft";
import { GAME_TIMES, PLAY_OFF_PLACES } from "../../standin/season/series";
import { cycleTraining } from "../../standin/training/cycle";
import { standings } from "../../standin/world/matches";
import { ratingOf } from "../../standin/world/players";
import { transferLog } from "../../standin/world/transferLog";
import { isFull, unionOf, unions } from "../../standin/world/unions";
import { g_game, startGame, TR } from "../harness";
import * as chores from "../support/season/chores";
import * as club from "../support/season/club";
import { Manager } from "../support/season/Manager";
import * as team from "../support/season/team";

const FEATURE_GUIDES = [
  Guide.TeamRoster,
  Guide.TrainingPeriodization,
  Guide.Finance,
  Guide.PickPlayer,
  Guide.TrainingCamp,
];
const GREETING = "Good luck this season!";
const STAGES_FOR_FINANCES = 2;
const STAGES_FOR_UNIONS = 6;
/** The first day after the login days on which bets are taken. */
const BETTING_DAY = 9;
/**
 * Depends on the order of `LOGIN_PLAYERS`: the first entry is brought in on day 3, the second
 * after the draft. The names must match the client's `playerName`, with which they are compared
 * later.
 */
const [THIRD_DAY_GIFT, SEVENTH_DAY_GIFT] = LOGIN_PLAYERS.map(({ name }) => name[0]);

const squad = () => g_game.mgr_roster.GetAllPlayerList();
/**
 * An id without player data gives undefined, which then fails the comparison with the newcomers
 * instead of being dropped.
 */
const starters = () =>
  g_game.mgr_roster
    .GetRosterData()
    .arrStartPlayerId.map((id) => g_game.mgr_roster.FindPlayerData(id)?.playerName);

/**
 * The amateur league has no relegation series, so a club outside the top four has no further match.
 * Even a strong club can finish there by bad luck.
 */
function seriesOf(rank: number): EMatchType | undefined {
  // With four places, rank 4 gives `PLAY_OFFS` and rank 5 gives undefined, which is also what a
  // missing next match yields.
  return rank <= PLAY_OFF_PLACES ? EMatchType.PLAY_OFFS : undefined;
}

// The test only reads the stand-in's world, to check what the client shows.
it("a new club plays its first season by taps alone", { timeout: 900_000 }, async () => {
  const game = await startGame({ club: "new", day: 1, language: "EN" });
  const manager = new Manager(game);
  const server = () => game.standin.at();
  const { id: clubId, name: clubName } = server().club;
  const missions: string[] = [];
  const prizes: ENewsType[] = [];
  const newcomers: string[] = [];
  const leavers: string[] = [];

  /**
   * Plays all days up to `day`. Each has its chores, and ends with a check of money and squad. Only
   * the last has `deeds` as well.
   */
  async function playDay<Outcome>(day: number, deeds: () => Promise<Outcome>): Promise<Outcome> {
    // Days that the test skips are still played, with empty deeds. From day 4, `playDay(7)` calls
    // for day 6, which calls for day 5, so 5 and 6 are finished before 7 begins.
    if (manager.day < day - 1) await playDay(day - 1, async () => {});
    if (manager.day < day) await manager.comeBackOn(day);
    manager.expectSameBooks(`on the morning of day ${day}`);
    if (day <= chores.LOGIN_DAYS) await chores.claimLoginGift(manager, day);
    await chores.collectTraining(manager);
    const outcome = await deeds();
    // Claimed after the deeds, so that a mission which they complete can be collected on the same
    // day. The books are checked last, when these rewards are in.
    missions.push(...(await chores.claimMissions(manager)));
    prizes.push(...(await chores.claimMail(manager)));
    await manager.checkBooks();
    expect(g_game.mgr_currency.gold, `gold on day ${day}`).toBeGreaterThan(0);
    return outcome;
  }

  /** The newcomer starts, and the man whom he replaces is sold. */
  async function bringIn(name: string): Promise<void> {
    // The swap comes first because it tells who has lost his place, and so who is to be sold.
    const replaced = await team.makeStarter(manager, name);
    await team.putUpForSale(manager, replaced);
    newcomers.push(name);
    leavers.push(replaced);
  }

  await club.takeIntroduction(manager);
  // Day 1 begins without a `comeBackOn`, so its morning check follows directly on this one.
  await manager.checkBooks();

  // The first week: the user builds a team, and opens one feature after the other.
  await playDay(1, async () => {
    await team.learnTheLineup(manager);
    const bargain = await team.winByBidding(manager);
    // The replaced man is kept, unlike in `bringIn`, so he must not appear among `leavers`.
    await team.makeStarter(manager, bargain);
    newcomers.push(bargain);
    await team.beginCycleTraining(manager);
    expect(cycleTraining(server()).seats).toHaveLength(1);
    await team.scoutForDraft(manager);
    const targets = draftInfo(server()).LockList.ObjN64Array;
    expect(targets).toHaveLength(1);
    // Sorted from the best rating down: the one scouted prospect has to be among the top five.
    const ranked = draft(server()).prospects.toSorted((a, b) => ratingOf(b) - ratingOf(a));
    expect(ranked.slice(0, 5).map(({ id }) => id)).toContain(targets[0]);
    await club.winStages(manager, STAGES_FOR_FINANCES);
    await club.doBusiness(manager);
    await club.upgradeArena(manager);
    await club.makeFriend(manager, GREETING);
  });

  // The name returned here is that of the player who is made a starter on day 3, so the bid has to
  // succeed in between.
  const forward = await playDay(2, async () => {
    expect(g_game.mgr_finance.stadium.level).toBe(2);
    const chat = await club.readChat(manager);
    expect(chat).toContain(GREETING);
    // If the greeting were still the last line, nobody would have answered it.
    expect(chat.at(-1), "the friend's answer").not.toBe(GREETING);
    return team.leaveCeiling(manager, EPostion.SF, 150_000);
  });

  await playDay(3, async () => {
    await bringIn(forward);
    await bringIn(THIRD_DAY_GIFT);
  });

  await playDay(4, async () => {
    await club.winStages(manager, STAGES_FOR_UNIONS);
    const [open] = unions(server()).filter((it) => it.rule === EUnionLimitType.None && !isFull(it));
    await club.joinUnion(manager, open.name);
    // `toBe` compares identity, so this must be the very union object picked above.
    expect(unionOf(server(), clubId)).toBe(open);
  });

  const centre = await playDay(DRAFT_DAYS[0] + 1, async () => {
    const line = await team.signDraftPick(manager);
    // Exactly one player of the squad may carry the draft mark, and the line returned by the
    // signing must name him.
    const picks = squad().filter((it) => it.isDraft === 1);
    expect(picks).toHaveLength(1);
    expect(line).toContain(picks[0].playerName);
    await bringIn(SEVENTH_DAY_GIFT);
    return team.leaveCeiling(manager, EPostion.C, 400_000);
  });

  await playDay(8, () => bringIn(centre));
  // By now five men have come: the bargain, the forward, the two gifts and the centre. Sorting
  // both sides leaves the order of the lineup out of the comparison.
  expect(starters().sort()).toEqual(newcomers.sort());
  expect(FEATURE_GUIDES.filter((id) => !g_game.mgr_guide.IsFinished(id))).toEqual([]);

  await playDay(BETTING_DAY, async () => {
    // Checked a day after the last sale was offered. Four names are expected, one for each
    // `bringIn`.
    const sales = transferLog(server()).filter((it) => it.fromId === clubId);
    expect(sales.map((it) => it.player.name).sort()).toEqual(leavers.sort());
    await club.betOnHomeSides(manager);
    const bets = rounds(server()).flatMap((round) => round.bets);
    expect(bets.filter((bet) => bet.clubId === clubId)).toHaveLength(1);
  });

  // The regular season ends. The client learns of the play-offs without signing in again.
  const isAmongBest = await playDay(PLAY_OFF_DAYS[0], async () => {
    // `findIndex` counts from zero, so index 3 is place 4.
    const rank = standings(server()).findIndex((it) => it.clubId === clubId) + 1;
    const next = g_game.mgr_schedule.GetNextMatch();
    expect(next?.type, `after finishing in place ${rank}`).toBe(seriesOf(rank));
    if (next) {
      // Returns on the same day, 40 minutes after the first game time, to find the match in
      // progress.
      await manager.comeBackOn(PLAY_OFF_DAYS[0], GAME_TIMES[0] + 40 * MINUTE);
      expect((await club.watchLive(manager)).join()).toContain(clubName);
    }
    return next?.type === EMatchType.PLAY_OFFS;
  });

  await playDay(SEASON_DAYS, async () => {
    const awards = await club.readAwards(manager);
    expect(awards).toEqual(expect.arrayContaining(["Champions", "Most Valuable Player"]));
    expect(game.text("gamescene_main1/rlb_no_match")).toContain("next season");
  });
  const deeds = ["BidTransferPlayer", "ExchangePlayer", "ScoutRookie"];
  // This mission is expected only of a club that reached the play-offs; the others are due in
  // either case.
  if (isAmongBest) deeds.push("seasonPlayOffPlace");
  expect(missions).toEqual(expect.arrayContaining(deeds.map((it) => TR(`task_${it}_name`))));
  // `arrayContaining` lets other prizes occur too, as the daily mail may bring more than these
  // two.
  expect(prizes).toEqual(
    expect.arrayContaining([ENewsType.BonusPack_Platform, ENewsType.RegularSeason_Rank]),
  );
});
