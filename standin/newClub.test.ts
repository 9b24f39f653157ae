import { expect, it } from "vitest";
import { STAGES } from "../content/facts/chapters";
import { FIXED_SQUADS } from "../content/facts/fixedSquads";
import { DAY, DRAFT_DAYS } from "../content/facts/season";
import { rowOf } from "../content/tables/lib/allRows";
import { BASIC_CAMP } from "../src/qz/data/market/CMarketTrainingCampus";
import { EMatchType } from "../src/qz/QGameEnum";
import { createStandin, type Scenario } from ".";
import { personOf } from "./market/lots";
import { coachLots, playerLots } from "./market/stock";
import { draw } from "./rookies/camps";
import { draft, scout, setTargets } from "./rookies/draft";
import { finalTable, seasonRecords } from "./season/archive";
import { seasonReward } from "./season/awards";
import { leaders } from "./season/tables";
import { offers } from "./shop/offers";
import { coachesOf } from "./training/coaches";
import { strengthOf } from "./world/identity";
import { fieldedLineup, lineupOf } from "./world/lineups";
import { ownPlayer } from "./world/lookups";
import { matchesOf, standings } from "./world/matches";
import { ratingOf } from "./world/players";
import { unsigned } from "./world/rookies";
import { opponentSetup } from "./world/stages";
import { leagueClubs } from "./world/state";
import type { Player } from "./world/types";

/**
 * A fixed time, so the results don't depend on when the tests run. Months count from 0 in
 * `Date.UTC`.
 */
const NOW = Date.UTC(2026, 0, 15, 12);

function found(scenario: Scenario & { seed?: number } = {}) {
  const clock = { now: NOW };
  const standin = createStandin({ club: "new", day: 1, ...scenario, now: () => clock.now });
  return { at: standin.enter("7"), standin, clock };
}

it("a club founded on the first day of the season plays in all 18 league rounds", () => {
  const { at } = found({ matchUnderWay: true });
  const league = matchesOf(at.world, at.club.id).filter((it) => it.type === EMatchType.LEAGUE);
  expect(league).toHaveLength(18);
});

it("a new club's first three games, and the challenge in its introduction, are against clubs about as strong as itself or weaker", () => {
  const { at } = found();
  const firstRivals = matchesOf(at.world, at.club.id)
    .slice(0, 3)
    .map(({ homeId, awayId }) => (homeId === at.club.id ? awayId : homeId));
  // The club in last place, passing over the user's own, which may itself be last.
  const lastOfOthers = standings(at).findLast(({ clubId }) => clubId !== at.club.id)?.clubId;
  const rivals = at.world.clubs.filter(({ id }) => [...firstRivals, lastOfOthers].includes(id));
  // The filter yields a club once however often its id occurs. Four clubs therefore prove that the
  // three first rivals and the last-placed club are all different and all exist.
  expect(rivals).toHaveLength(4);
  expect(Math.max(...rivals.map(strengthOf))).toBeLessThan(1.05 * strengthOf(at.club));
});

it("a new club that targets the prospect of the scouting lesson gets a better player in the first draft than if it does nothing", () => {
  // Each call founds a club of its own with the same options, so the targeting is the only
  // difference between the two drafts.
  const pick = (isTargeting: boolean) => {
    const { at, standin, clock } = found();
    if (isTargeting) {
      const { id } = draft(at).prospects[1];
      scout(at, id);
      setTargets(at, [id]);
    }
    // `DAY` is in seconds and the clock in milliseconds, hence the factor of 1000.
    clock.now += DRAFT_DAYS[0] * DAY * 1000;
    const { picks } = draft(standin.at());
    // Keeps the ratings of this club's own picks, in draft order. If it picked nobody, the first
    // entry is undefined and the comparison below fails.
    return picks.flatMap(({ clubId, player }) => (clubId === at.club.id ? ratingOf(player) : []));
  };
  expect(pick(true)[0]).toBeGreaterThan(pick(false)[0]);
});

it("a new club can improve its bench by the swap that the assistant coach suggests, and can afford the first coach on sale", () => {
  const { at } = found();
  const { bench, reserves } = lineupOf(at);
  // The swap concerns the second player on the bench and the second reserve. They must play the
  // same position, or the better rating wouldn't make it a fair exchange.
  const [substitute, reserve] = [bench[1], reserves[1]].map((id) => ownPlayer(at.club, id));
  expect(reserve.position).toBe(substitute.position);
  expect(ratingOf(reserve)).toBeGreaterThan(ratingOf(substitute));
  expect(at.club.players.at(-1)?.age).toBe(19);
  expect(coachLots(at)[0].price).toBeLessThan(at.club.gold);
});

it("a new club cannot buy players far better than its rivals' best, but finds better ones on sale as the season goes on", () => {
  const { at, standin, clock } = found();
  const best = (players: Player[]) => Math.max(...players.map((player) => ratingOf(player)));
  // Asks for the moment on every call, so the same function measures the market before and after
  // the clock moves.
  const bestOnSale = () => best(playerLots(standin.at()).map((lot) => personOf(at, lot)));
  const onFirstDay = bestOnSale();
  // The best player on sale may beat the league's best by less than 5 rating points on the first
  // day.
  expect(onFirstDay - best(leagueClubs(at.world).flatMap((it) => it.players))).toBeLessThan(5);
  clock.now += 17 * DAY * 1000;
  expect(bestOnSale() - onFirstDay).toBeGreaterThan(4);
});

it.each([1, 2, 3])(
  "no two players or coaches who can be met at the same time have the same name (random seed %i)",
  (seed) => {
    const { standin, clock } = found({ seed });
    const opponents = FIXED_SQUADS.flat().map(({ Name }) => ({ name: String(Name) }));
    // The names are checked anew on each of 15 days, since the people on offer can change while
    // the clock runs.
    for (let day = 1; day <= 15; day++) {
      const at = standin.at();
      at.club.diamonds = 10_000;
      // Draws on days 1, 4, 7, 10 and 13, so that rookies who are drawn but not signed are among
      // the names too.
      if (day % 3 === 1) draw(at, BASIC_CAMP, 10);
      const people = [
        ...at.world.clubs.flatMap((club) => club.players),
        ...coachesOf(at).map((coach) => coach.person),
        ...draft(at).prospects,
        ...[...playerLots(at), ...coachLots(at)].map((lot) => personOf(at, lot)),
        ...unsigned(at).map((rookie) => rookie.player),
        ...offers(at).candidates,
      ];
      const names = [...people, ...opponents].map(({ name }) => name);
      // `indexOf` finds the first use of a name, so the filter keeps just the repeats: A, B, A
      // leaves A. Comparing with an empty list shows the repeated names when the test fails.
      expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
      clock.now += DAY * 1000;
    }
  },
);

it("the opponent in a challenge plays the tactics that the user is shown before the match", () => {
  // Both lists follow the order of `STAGES`, so the tactics are compared stage by stage.
  const played = STAGES.map((stage) => fieldedLineup(opponentSetup(stage)).tactics);
  const scouted = STAGES.map(({ id }) => rowOf("challenge_enemy", id));
  expect(played.map((it) => [it.TacOff, it.TacDef])).toEqual(
    scouted.map((it) => [it.OffensiveId, it.DefensiveId]),
  );
});

it("a club that left the league to make room for the user's club leads no ranking, wins no award and has no final place", () => {
  const { at, standin, clock } = found({ day: 2 });
  // From day 2, this leads to day 21.
  clock.now += 19 * DAY * 1000;
  const record = seasonRecords(standin.at())[2];
  const honours = [leaders(at.world, record.league), seasonReward(at.world, record)];
  // Searches the whole text of the rankings and awards for each club's name, wherever in the
  // structure it stands.
  const named = at.world.clubs.filter(({ name }) => JSON.stringify(honours).includes(name));
  // The set must hold exactly `true`. A named club outside the league would add another value, and
  // naming no club at all would leave the set empty, so both fail.
  expect(new Set(named.map((it) => it.inLeague))).toEqual(new Set([true]));
  const clubIds = leagueClubs(at.world).map((it) => it.id);
  // Sorting drops the final places, so this compares which clubs are in the table and not their
  // ranks.
  expect(finalTable(record.league).sort()).toEqual(clubIds);
  expect(finalTable(record.league.slice(0, -1)), "before the last match has ended").toEqual([]);
});
