import { beforeEach, describe, expect, it, vi } from "vitest";
import { DAY, HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { presentNewPlayer } from "../../src/qz/data/market/transferMail";
import type { MgrRoster } from "../../src/qz/data/roster/MgrRoster";
import { EDefensiveInstensity } from "../../src/qz/QGameEnum";
import { days, g_game, hours, startGame, type TestGame, TR } from "../harness";
import { recordEvents } from "../support/recordEvents";

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

const club = () => game.standin.at().club;
const starters = (roster: MgrRoster) => roster.GetEditRosterData().arrStartPlayerId;
/**
 * Index 0 is the first unfinished match in the schedule's order. An index beyond the last one
 * throws.
 */
const comingMatchId = (index: number) =>
  g_game.mgr_schedule.GetSelfMatch().filter((match) => !match.is_finish)[index].match_id;
const worldMatch = (id: string) => game.standin.at().world.matches.find((it) => it.id === id);

/** Swaps the point guard with his substitute, and returns the new starter. */
function promote(roster: MgrRoster): string {
  // The swap is done in the lineup's own arrays, so nothing has to be written back, but the server
  // learns of it only through a save. A second call swaps the two back.
  const { arrStartPlayerId: start, arrBenchPlayerId: bench } = roster.GetEditRosterData();
  [start[0], bench[0]] = [bench[0], start[0]];
  return start[0];
}

function injuredPlayer() {
  const player = club().players.find((it) => it.injury);
  if (!player) throw new Error("Nobody is injured");
  return player;
}

describe("the club's lineup", () => {
  it("is sent to the server only when it has changed, and is the same after a reload", async () => {
    const done = vi.fn();
    // True means that there was nothing to send. The callback is then left out unless the second
    // argument asks for it, hence no call here and one call on the next line.
    expect([g_game.mgr_roster.SaveRoster(done), done.mock.calls.length]).toEqual([true, 0]);
    expect([g_game.mgr_roster.SaveRoster(done, true), done.mock.calls.length]).toEqual([true, 1]);

    const promoted = promote(g_game.mgr_roster);
    g_game.mgr_roster.GetEditRosterData().arrStaminaPer[0] = 41;
    // False means that a request is on its way. The callback runs when the reply has come, which
    // makes the second call after settle.
    expect(g_game.mgr_roster.SaveRoster(done)).toBe(false);
    await game.settle();
    expect(done).toHaveBeenCalledTimes(2);
    await game.reload();
    expect(starters(g_game.mgr_roster)[0]).toBe(promoted);
    expect(g_game.mgr_roster.GetRosterData().GetStaminaPerAt(0)).toBe(41);
  });

  it("goes back to the saved one if the server refuses it", async () => {
    game.allowErrors("network error Code=1212");
    const done = vi.fn();
    const edited = g_game.mgr_roster.GetEditRosterData();
    // Leaves nobody but the starters in the lineup, which is too small for the server.
    edited.arrBenchPlayerId.fill("0");
    edited.arrAllPlayerId = [...edited.arrStartPlayerId];
    g_game.mgr_roster.SaveRoster(done);
    await game.settle();
    expect([game.box()?.content, done.mock.calls]).toEqual([TR("error_code_1212"), []]);
    // `edited` was fetched before the save, so this also shows that the saved lineup is put back
    // into the same object rather than into a new one.
    expect(edited.arrBenchPlayerId).toEqual(club().bench);
  });

  // Values of pickRoll for the match's own lineup. NONE skips creating one, USUAL saves one that
  // doesn't count as changed, and CHANGED makes it differ from the club's.
  const NONE = undefined;
  const USUAL = 1;
  const CHANGED = 2;

  // The columns are the title, the days of membership left, the pickRoll of the match's own
  // lineup, and which of the two lineups should receive the promoted player.
  it.each([
    ["changes if a member edits it for a match that has none of its own", 3, NONE, "usual"],
    ["changes if he has only looked at the match's lineup before", 3, USUAL, "usual"],
    ["stays as it is if a member edits the next match's own lineup", 3, CHANGED, "own"],
    ["changes, and not the next match's own, if the membership has ended", 0, CHANGED, "usual"],
  ])("%s", async (_, daysLeft, ownPickRoll, changed) => {
    const matchId = comingMatchId(0);
    const [usual] = club().starters;
    if (ownPickRoll) {
      const own = g_game.mgr_player_rosters.GetOrCreateMatchRoster(matchId);
      // The lineup has to be loaded before it can be edited, so the change and the save wait for
      // the reply.
      own.SendSynGetRoster(() => {
        own.GetEditRosterData().pickRoll = ownPickRoll;
        own.SaveRoster();
      });
      await game.settle();
    }
    // Done after the match's own lineup has been saved, so that with zero days the membership ends
    // between that save and the edit below.
    g_game.mgr_supporter.InitFromMessage(g_game.GetServerTime() + daysLeft * DAY);
    g_game.mgr_roster.SendBeginEdit(() => {});
    await game.settle();
    const promoted = promote(g_game.mgr_roster);
    g_game.mgr_roster.SaveRoster();
    await game.settle();
    // Gives the expected first starter of a lineup. In the third row, isNow("own") is the promoted
    // player and isNow("usual") the old one; in the fourth row it is the other way round.
    const isNow = (name: string) => (changed === name ? promoted : usual);
    expect(club().starters[0]).toBe(isNow("usual"));
    const own = worldMatch(matchId)?.lineups?.[club().id];
    // A lineup of the match's own is left at the end only in the CHANGED rows. After USUAL there
    // is none, so the match follows the club's.
    expect(own?.starters[0]).toBe(ownPickRoll === CHANGED ? isNow("own") : undefined);
  });

  it("includes a recovered player when it is copied from a match's lineup, but replaces an injured one", async () => {
    const healed = injuredPlayer();
    healed.injury = undefined;
    club().starters[0] = healed.id;
    g_game.mgr_roster.SendCopyRosterFromMatch(comingMatchId(0));
    await game.settle();
    expect([starters(g_game.mgr_roster)[0], game.box()]).toEqual([healed.id, undefined]);
    // Copying fills the lineup that is being edited; the saved one stays as it was until the next
    // save.
    expect(g_game.mgr_roster.GetRosterData().arrStartPlayerId[0]).not.toBe(healed.id);

    healed.injury = { id: 1, until: game.standin.now + HOUR };
    g_game.mgr_roster.SendCopyRosterFromMatch(comingMatchId(0), undefined, true);
    await game.settle();
    // The injured starter's place goes to the substitute at the same index, and a box tells the
    // user.
    expect(starters(g_game.mgr_roster)[0]).toBe(club().bench[0]);
    expect(game.box()?.content).toBe(TR("tactics_miss_player"));
  });
});

describe("the squad", () => {
  it("gets an injured player back for diamonds", async () => {
    // Fetched before the treatment, so the check below also shows that the client updates this
    // record in place.
    const record = g_game.mgr_roster.FindPlayerData(injuredPlayer().id);
    const before = g_game.mgr_currency.diamond;
    g_game.mgr_roster.SendInjuryFastRecover(injuredPlayer().id, 4);
    await game.settle();
    expect(record?.IsInjure()).toBe(false);
    expect(g_game.mgr_currency.diamond).toBe(club().diamonds);
    expect(club().diamonds).toBeLessThan(before);
  });

  it("shows no error when an injured player has been healed but the refresh afterwards is refused", async () => {
    game.allowErrors("network error");
    game.standin.faults.add(Command.GetRoster, { code: -1 }, 2);
    g_game.mgr_roster.SendInjuryFastRecover(injuredPlayer().id, 4);
    presentNewPlayer(club().players[0].id);
    await game.settle();
    // The treatment itself succeeded and must not be sent again, and the failed refresh must not
    // look to the user like a failed treatment.
    expect([game.timesSent(Command.Recovery), game.box()]).toEqual([1, undefined]);
  });

  it("presents a new player only once, and also offers him for the challenge lineup", async () => {
    const heard = recordEvents("TaskGetPlayer");
    const [signing] = game.standin.world.clubs[1].players.splice(-1);
    club().players.push(signing);
    // The list of bids and his mail both tell of him.
    g_game.mgr_roster.SendGetRosterCheckNewPlayer();
    presentNewPlayer(signing.id);
    await game.settle();
    const squads = [g_game.mgr_roster, g_game.mgr_player_rosters.GetOrCreateChallengeRoster()];
    expect(squads.map((it) => it.GetArrayPlayerId().at(-1))).toEqual([signing.id, signing.id]);
    expect(heard).toHaveLength(1);
    expect(game.openScreens()).toContain("UIPlayerGet");
  });

  it("of an opponent is loaded with its players' statistics of the season", async () => {
    const [, opponent] = game.standin.world.clubs;
    g_game.mgr_roster.SendGetTeamSeasonOverview(opponent.id);
    await game.settle();
    expect(g_game.mgr_roster.GetArrKeyDefence(opponent.id)).toHaveLength(opponent.players.length);
    const starter = g_game.mgr_roster.FindPlayerOverview(opponent.id, opponent.starters[0]);
    expect(starter?.total_play_times).toBe(8);
  });
});

describe("the lineup of one match", () => {
  async function open(matchId: string) {
    const roster = g_game.mgr_player_rosters.GetOrCreateMatchRoster(matchId);
    roster.SendSynGetRoster();
    await game.settle();
    return roster;
  }

  it("is saved the first time even if unchanged, and is used in that match", async () => {
    const matchId = comingMatchId(0);
    const roster = await open(matchId);
    // Nothing was changed, yet false shows that a request is sent, because the match has no lineup
    // of its own so far. Once it has one, the same call returns true.
    expect(roster.SaveRoster()).toBe(false);
    await game.settle();
    expect((await open(matchId)).SaveRoster()).toBe(true);

    const promoted = promote(roster);
    roster.SaveRoster();
    // Nine hours are enough for the match to be played. Its record then tells who really started,
    // while the club's usual lineup must be unchanged.
    await game.skip(hours(9));
    const side = worldMatch(matchId)?.played?.setup.sides.find((it) => it.clubId === club().id);
    expect(side?.players[0].id).toBe(promoted);
    expect(club().starters[0]).not.toBe(promoted);
  });

  it("keeps a player who has recovered, even if the client still lists him as injured", async () => {
    const healed = injuredPlayer();
    healed.injury = undefined;
    club().starters[0] = healed.id;
    const roster = await open(comingMatchId(1));
    expect(starters(roster)[0]).toBe(healed.id);
    roster.SendCopyRosterFromMatch(comingMatchId(0));
    await game.settle();
    expect([starters(roster)[0], game.box()]).toEqual([healed.id, undefined]);
  });

  it("goes back to what the server has if it refuses the lineup", async () => {
    const roster = await open(comingMatchId(1));
    const save = async () => {
      roster.SaveRoster();
      await game.settle();
    };
    const refuse = async () => {
      // The fault has to be used up by this one save, since the next plain save in the test is
      // expected to succeed.
      game.standin.faults.add(Command.SetMatchRoster, { code: 12501 });
      await save();
      expect(game.box()?.content).toBe(TR("error_code_12501"));
      await game.answer();
    };
    const [usual] = starters(roster);
    promote(roster);
    await refuse();
    expect(starters(roster)[0]).toBe(usual);
    const promoted = promote(roster);
    await save();
    // Swaps the old starter back in. When this is refused, the promoted player must return,
    // because by now the match has a saved lineup; after the first refusal it was the usual
    // starter.
    promote(roster);
    await refuse();
    expect(starters(roster)[0]).toBe(promoted);
  });
});

describe("the challenge lineup", () => {
  const key = () => `challenge_roster_${club().id}`;
  const stored = () => JSON.parse(game.backend.stored.get(key()) ?? "");
  // More than a lookup: asking for another stage carries the players over to it and stores the
  // result, even without a call of SaveRoster.
  const rosterFor = (stage: number) => g_game.mgr_player_rosters.GetOrCreateChallengeRoster(stage);

  it("has a substitute in place of a sold starter when a challenge stage begins", async () => {
    const [{ ID: stage }] = g_game.zdb.challenge_bonus.rows;
    const [sold] = starters(rosterFor(stage));
    const [substitute] = rosterFor(stage).GetEditRosterData().arrBenchPlayerId;
    g_game.mgr_market.SendSellPlayer(sold);
    await game.skip(days(1));
    expect(club().players.some(({ id }) => id === sold)).toBe(false);
    expect(club().starters[0]).toBe(substitute);
    g_game.mgr_chapter.SendStartChapterBattle(stage);
    await game.settle();
    expect([starters(rosterFor(stage))[0], stored().roster.arrStartPlayerId[0]]).toEqual([
      substitute,
      substitute,
    ]);
    expect(game.openScreens()).toContain("UIChallengeWaitting");
  });

  it("can be copied from a match's lineup, but without its defensive intensity", async () => {
    const own = g_game.mgr_roster;
    own.GetEditRosterData().moraleLevel = EDefensiveInstensity.Clutch;
    const promoted = promote(own);
    own.SaveRoster();
    const challenge = rosterFor(1003);
    // The copies are requested without waiting for the save, so they contain the promoted player
    // only if the server handles the requests in order.
    for (const roster of [own, challenge]) roster.SendCopyRosterFromMatch(comingMatchId(0));
    await game.settle();
    expect([own, challenge].map((it) => it.GetEditRosterData())).toMatchObject([
      { moraleLevel: EDefensiveInstensity.Clutch },
      { moraleLevel: EDefensiveInstensity.Normal, arrStartPlayerId: { 0: promoted } },
    ]);
  });

  it.each([
    ["the stage changes", false],
    ["the stage changes after a reload", true],
  ])(
    "keeps its players when %s, but not the opponents that they were told to guard",
    async (_, reload) => {
      const promoted = promote(rosterFor(1003));
      const [group] = rosterFor(1003).GetEditRosterData().arrKeyDefence;
      group.arr_key_player[0] = "301";
      group.arr_my_player[0] = promoted;
      rosterFor(1003).SaveRoster();
      if (reload) await game.reload();

      expect(starters(rosterFor(1005))[0]).toBe(promoted);
      expect(stored().chapter_id).toBe(1005);
      expect(stored().roster.arrKeyDefence[0]).toMatchObject({
        arr_key_player: ["0", "0", "0", "0"],
        arr_my_player: { 0: promoted },
      });
      // Back at the first stage, "301" is still there if the client has kept running. After a
      // reload just the stored data is left, which was overwritten for stage 1005 with the
      // opponents cleared to "0".
      const [{ arr_key_player }] = rosterFor(1003).GetEditRosterData().arrKeyDefence;
      expect(arr_key_player[0]).toBe(reload ? "0" : "301");
    },
  );

  it("keeps its players when the stage changes after a reload, even if the server sends lineups without defensive groups", async () => {
    rosterFor(1003).SendCopyRosterFromMatch(comingMatchId(0));
    await game.settle();
    const promoted = promote(rosterFor(1003));
    // Asking for stage 1005 also stores the lineup, so the promoted player survives the reload
    // though SaveRoster isn't called.
    expect(starters(rosterFor(1005))[0]).toBe(promoted);
    await game.reload();
    expect(starters(rosterFor(1003))[0]).toBe(promoted);
  });

  // Each function spoils one thing in the stored text. The last one cuts off the opening brace, so
  // that parsing fails.
  it.each([
    ["another version number", (text: string) => text.replace('"version":1', '"version":2')],
    ["a missing list", (text: string) => text.replace("arrBenchPlayerId", "bench")],
    ["an invalid player id", (text: string) => text.replace(/"\d+"/, '"x"')],
    ["invalid JSON", (text: string) => text.slice(1)],
  ])("is replaced by the club's own lineup if its stored data has %s", async (_, damage) => {
    // Makes the stored lineup differ from the club's. Without this the check at the end would pass
    // even if the damaged data were accepted.
    promote(rosterFor(1003));
    rosterFor(1003).SaveRoster();
    game.backend.stored.set(key(), damage(JSON.stringify(stored())));
    await game.reload();
    expect(starters(rosterFor(1003))).toEqual(club().starters);
    expect(stored()).toMatchObject({ version: 1, roster: { arrStartPlayerId: club().starters } });
  });
});
