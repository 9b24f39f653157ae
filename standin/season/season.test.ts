import { expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { EMatchType, ENewsType } from "../../src/qz/QGameEnum";
import { required } from "../../tests/support/required";
import { createStandin } from "..";
import { playerRecords } from "../history/clubRecords";
import { clubCareers } from "../history/legends";
import { CUP, LEAGUE, NATIONAL_CUP, PLAY_OFFS, trophiesOf } from "../history/trophies";
import { playerLots } from "../market/stock";
import { careerOf } from "../world/careers";
import { isFinished, matchesOf, standings } from "../world/matches";
import { findPlayer } from "../world/players";
import { type ClubMoment, leagueClubs } from "../world/state";
import { movePlayer } from "../world/transfers";
import { seasonRecords } from "./archive";
import { seasonReward } from "./awards";
import { matchesOfType } from "./results";
import { calledOff } from "./series";

const NOW = Date.UTC(2026, 0, 15, 12);

// Three seeds, because the lengths of the series and the winners differ with the results, while
// the counts below must hold for all of them.
it.each([1, 2, 3])(
  "a season (random seed %i) plays every competition to its end, and awards every trophy",
  (seed) => {
    let now = NOW;
    const standin = createStandin({ seed, day: 1, nationalCup: true, now: () => now });
    const { world, club } = standin.enter("7");
    // Everyone in the league is told how his play-offs end.
    for (const { id } of leagueClubs(world).filter((it) => it !== club)) {
      world.clubIdByUser[`owner of ${id}`] = id;
    }
    // `DAY` is in seconds and the clock in milliseconds. From day 1, 21 days take the season past
    // its last competition.
    now += 21 * DAY * 1000;
    const at = standin.at();
    // Counts the matches of each round, in the order in which the rounds first appear: rounds 1,
    // 1, 2 would give [2, 1].
    const perRound = (type: EMatchType) => {
      const rounds = matchesOfType(world, type).map((it) => it.round);
      return [...new Set(rounds)].map((round) => rounds.filter((it) => it === round).length);
    };
    // Four rounds of a single match come before the last eight clubs, who play 4, 2 and 1 ties.
    expect(perRound(EMatchType.CUP)).toEqual([1, 1, 1, 1, 4, 2, 1]);
    expect(perRound(EMatchType.COUNTRY_CUP_KNOCKOUT)).toEqual([8, 4, 2, 1]);

    // Five series: two semi-finals, the final and two for relegation. A series won in two games
    // has its third moved from the world's matches to `calledOff`, so only both together make
    // three games each.
    const series = [EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT].flatMap((type) =>
      matchesOfType(world, type),
    );
    expect(series.length + calledOff(at).length).toBe(5 * 3);

    const awards = seasonRecords(at).map(
      (it) => seasonReward(world, it)?.PlayerSummaryDataArray?.length,
    );
    expect(awards).toEqual([13, 13, 13]);
    const won = world.clubs.flatMap((it) => trophiesOf({ ...at, club: it }));
    const latest = won.filter((it) => it.SeasonIndex === world.season.index).map((it) => it.Type);
    // Each trophy of the season must turn up exactly once among all clubs. The comparison function
    // is needed because a plain sort would order numbers as text.
    expect(latest.sort((a, b) => a - b)).toEqual([LEAGUE, CUP, PLAY_OFFS, NATIONAL_CUP].flat());

    // Mail times are in seconds, hence the division. Mails dated up to the start of the test are
    // not counted.
    const received = (kind: ENewsType) =>
      club.mails.filter((it) => it.SubType === kind && (it.TimeStamp ?? 0) > NOW / 1000).length;
    expect([received(ENewsType.RegularSeason_Rank), received(ENewsType.League_Reward)]).toEqual([
      1, 1,
    ]);
    const texts = leagueClubs(world).flatMap((it) =>
      it.mails.flatMap(({ ArrayStr }) => ArrayStr?.ObjStrArray ?? []),
    );
    const named = (key: string) => texts.filter((it) => it === key).length;
    // One champion, one beaten finalist and two beaten semi-finalists. The counts can only come
    // out because every league club was given an owner above.
    expect(
      ["news_league_champion", "news_league_finalist", "news_league_semifinalist"].map(named),
    ).toEqual([1, 1, 2]);
    const ties = matchesOfType(world, EMatchType.CUP).filter((it) =>
      [it.homeId, it.awayId].includes(club.id),
    );
    // Each tie of the club brings one mail, won or lost.
    expect(received(ENewsType.Cup_Win) + received(ENewsType.Cup_Lose)).toBe(ties.length);
  },
);

it("the Falcons are third or better and still in the cup on day 9, still in the national cup on day 16, and in a live play-off game on day 19", () => {
  let now = NOW;
  const begin = (day: number, nationalCup = false) =>
    createStandin({ day, nationalCup, matchUnderWay: true, now: () => now });
  // Kept for later: this world is moved on to day 19 and compared with one that begins there.
  const firstWorld = begin(9);
  const day9 = firstWorld.enter("7");
  // A match under way is not finished yet, so it counts as coming.
  const comingTypes = ({ world, now, club }: ClubMoment) =>
    matchesOf(world, club.id).flatMap((match) => (isFinished(match, now) ? [] : match.type));
  expect(standings(day9).findIndex(({ clubId }) => clubId === day9.club.id)).toBeLessThan(3);
  expect(comingTypes(day9)).toContain(EMatchType.CUP);
  expect(comingTypes(begin(16, true).enter("7"))).toContain(EMatchType.COUNTRY_CUP_KNOCKOUT);

  now += 10 * DAY * 1000;
  // Ten days after day 9, the first world must show the same as a world begun on day 19. The `now`
  // taken from each moment hides the test's own clock inside the loop.
  for (const { world, now, club } of [firstWorld.at(), begin(19).enter("7")]) {
    // `played` is already there while a game is under way, so only its end tells whether the game
    // is live.
    const live = matchesOf(world, club.id).filter(
      (match) => match.played && match.played.end > now,
    );
    expect(live.map(({ type }) => type)).toEqual([EMatchType.PLAY_OFFS]);
  }
});

it("the league's past awards are in their winners' own records, and in nobody else's", () => {
  const at = createStandin({ seed: 1, now: () => NOW }).enter("7");
  const { clubs } = at.world;
  const careers = clubs.flatMap((club) =>
    club.players.map((player) => ({ player, ...careerOf({ ...at, club }, player) })),
  );
  // Leaves out the last record, as only past awards are compared.
  for (const record of seasonRecords(at).slice(0, -1)) {
    const awards = seasonReward(at.world, record)?.PlayerSummaryDataArray ?? [];
    // A winner who is no longer at any club has no career to look in, so he is dropped here.
    const winners = awards.flatMap(({ Id }) => findPlayer(clubs, required(Id))?.player.name ?? []);
    const honoured = careers.filter(({ seasons }) =>
      seasons.some((it) => it.id === record.season.id && it.club.inLeague && it.honours.length > 0),
    );
    // Sets, because a player can win more than one award. Equality catches both a missing honour
    // and one too many.
    expect(new Set(honoured.map((it) => it.player.name))).toEqual(new Set(winners));
  }
});

it("a transfer changes no club's records of its players", () => {
  const at = createStandin({ seed: 1, now: () => NOW }).enter("7");
  const { club, world } = at;
  const rival = world.clubs[1];
  const seller = world.clubs[world.clubs.length - 1];
  // Worked out afresh on each call, so that the second call sees the effects of the transfers.
  const records = () =>
    [club, rival, seller].map((it) => playerRecords(clubCareers({ ...at, club: it })));
  const before = records();
  movePlayer(at, { player: club.players[0], from: club, to: rival });
  movePlayer(at, { player: rival.players[0], from: rival, to: club });
  // Without `to`, the player leaves for no other club.
  movePlayer(at, { player: club.players[0], from: club });
  const outsiders = playerLots(at).flatMap((lot) => lot.outsider ?? []);
  // Players offered from outside come in through the last club of the world as their seller, so
  // its records are watched too.
  for (const player of outsiders) movePlayer(at, { player, from: seller, to: club });
  expect(records()).toEqual(before);
});
