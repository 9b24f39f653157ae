/*
 * Plays through the tactics tab of the club's own roster, the matchup window that opens from it,
 * and the lineup and tactics arranged for a rival. The tests tap controls by their paths, then
 * compare what the windows show with the server's world in game.standin or with the managers in
 * g_game. They share the variable game, which each test sets anew before the helpers read it. Many
 * choices are checked only after a window was reopened or the game reloaded, because that is where
 * forgotten or stale state would show.
 */
import { describe, expect, it } from "vitest";
import { List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { CMatch } from "../../src/qz/data/season/CMatch";
import { EPlayerAttr, ERosterTab, ERosterType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { type GameOptions, g_game, hours, startGame, type TestGame, TR } from "../harness";
import { required } from "../support/required";
import {
  ARRANGE_RIVAL,
  arrangeNextOpponent,
  CHOOSER,
  CLOSE,
  HELD,
  listed,
  MATCHUP,
  nextOpponentId,
  OPEN_ROSTER,
  RIVAL,
  starter,
  TACTICS,
  THEIR_FIVE,
  tab,
} from "../support/roster";
import { follow } from "../support/screenEntry";

let game: TestGame;

/**
 * Replaces the shared game and leaves it at the tactics tab. A test that has to prepare something
 * before the roster opens starts the game itself instead.
 */
async function openTactics(options?: GameOptions): Promise<void> {
  game = await startGame(options);
  await game.tap(OPEN_ROSTER);
  await game.tap(tab(ERosterTab.Tactic));
}

const row = (index: number, window = CHOOSER) => `${window}/lst_player/#${index}`;
const nameOn = (card: string) => game.text(`${card}/lb_name`);
/**
 * Looks the club up at each call, so the result changes as soon as another match is next. It
 * returns the world's own object, which lets a test compare two results with ===.
 */
const opponent = () => {
  const club = game.standin.world.clubs.find(({ id }) => id === nextOpponentId());
  if (!club) throw new Error("No match is coming");
  return club;
};

/** Picks a row of the chooser for a slot, and returns its name. */
async function choose(button: string, index: number): Promise<string> {
  await game.tap(button);
  await game.tap(row(index));
  // The name is read before the choice is confirmed, since the row need not exist afterwards.
  const name = nameOn(row(index));
  await game.tap(`${CHOOSER}/btn_ok`);
  return name;
}

describe("the tactics", () => {
  it("keep the chosen attackers, pick-and-roll and key players after a new sign-in", async () => {
    await openTactics();
    const postUp = await choose(`${TACTICS}/btn_atk_in2`, 0);
    await game.tap(`${TACTICS}/btn_atk_pickroll1`);
    await game.tap("gameteam_pickroll/lst_player/#2");
    await game.tap("gameteam_pickroll/btn_ok");
    await game.tap(`${TACTICS}/box_def_primary`);
    const [key, guard] = ["key", "def"].map((kind) => `${TACTICS}/box_key_def2/box_${kind}3`);
    const names = [await choose(`${key}/btn`, 0), await choose(`${guard}/btn`, 1)];
    expect(opponent().players.map(({ name }) => name)).toContain(names[0]);
    // Selects another row for the same defender but cancels, so the name chosen before must
    // survive.
    await game.tap(`${guard}/btn`);
    await game.tap(row(4));
    await game.tap(`${CHOOSER}/btn_cancel`);
    await game.tap(CLOSE);

    await game.reload();
    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    const labels = [
      `${TACTICS}/lb_atk_in2_title`,
      `${TACTICS}/lb_atk_pickroll1_title`,
      `${key}/lb`,
      `${guard}/lb`,
    ];
    // Rows count from 0 but these text keys from 1, so the tap on row #2 above leads to
    // pickroll_set3.
    expect(labels.map((it) => game.text(it))).toEqual([postUp, TR("pickroll_set3"), ...names]);
  });

  it("let the user sort defenders by column, and keep his selection while a player's details are open", async () => {
    await openTactics();
    await game.tap(`${TACTICS}/box_def_primary`);
    await game.tap(`${TACTICS}/box_key_def1/box_def1/btn`);
    // Samples three rows of the column and builds a new array at each call. The sort in the checks
    // below therefore works on its own copy and cannot reorder the value it is compared with.
    const inside = () => [0, 3, 6].map((index) => Number(game.text(`${row(index)}/lb_val2`)));
    await game.tap(`${CHOOSER}/box_sort_head2`);
    // The first tap on the heading sorts from high to low, and the second one turns the order
    // round.
    expect(inside()).toEqual(inside().sort((a, b) => b - a));
    await game.tap(`${CHOOSER}/box_sort_head2`);
    expect(inside()).toEqual(inside().sort((a, b) => a - b));

    await game.tap(row(1));
    // A tap on the name opens the player's details instead of selecting his row, so row 1 has to
    // stay the chosen one.
    await game.tap(`${row(2)}/lb_name`);
    await game.tap("basketballer_bg/btn_close");
    expect([1, 2].map((index) => game.isShown(`${row(index)}/spt_chosen`))).toEqual([true, false]);
  });

  it("offer the opponent's players as key players, also after a look at a third club's lineup", async () => {
    await openTactics();
    await game.tap(`${TACTICS}/box_def_primary`);
    const key = `${TACTICS}/box_key_def1/box_key1/btn`;
    await follow(game, [key, `${CHOOSER}/btn_schedule`]);
    expect(game.text("friendschedules/rlb_title")).toBe(opponent().name);
    const rows = game.control("friendschedules/lst_match", List).array as CMatch[];
    // Needs a match still to be played in which the club itself has no part. Without one,
    // findIndex gives -1 and the path built from it leads nowhere.
    const third = rows.findIndex((it) => !it.is_finish && !it.is_self_match);
    await follow(game, [`friendschedules/lst_match/#${third}/img_team`, ...ARRANGE_RIVAL]);
    const club = game.text(`${RIVAL.window}/rlb_team_name`);
    await game.tap(`${RIVAL.lineup}/btn_check_match`);
    expect(game.text("friendschedules/rlb_title")).toBe(club);

    // The windows are closed in the reverse order of their opening. The schedule occurs twice
    // because it was opened from the chooser and again from the third club's lineup.
    const windows = ["friendschedules", RIVAL.window, "teamoverview", "friendschedules"];
    await follow(game, [...windows.map((it) => `${it}/btn_close`), `${CHOOSER}/btn_cancel`]);
    expect(opponent().players.map(({ name }) => name)).toContain(await choose(key, 0));
  });

  it("lead to the opponent's schedule even after the user has set a challenge's lineup meanwhile", async () => {
    await openTactics();
    await game.tap(`${TACTICS}/btn_atk_in1`);
    // A player's name leads to his medals, and their costs lead to stages that the club has reached.
    g_game.message.Send(EGameEvent.ChallengeViewOpen, g_game.zdb.challenge_bonus.rows[0].ID);
    await game.settle();
    // Enters and leaves the challenge's lineup while the chooser opened earlier is still there.
    // Its schedule button must go on using the next opponent, not the challenge.
    await follow(game, ["challenge_tips1/btn_set_roster", CLOSE, "challenge_tips1/btn_close"]);
    await game.tap(`${CHOOSER}/btn_schedule`);
    expect(game.text("friendschedules/rlb_title")).toBe(opponent().name);
  });

  it("request the opponent's players again if they failed to load", async () => {
    game = await startGame();
    // The fault has to be in place before the roster opens, so that it hits the first request for
    // the opponent's players. The chooser must nevertheless offer them in the end.
    game.standin.faults.add(Command.GetTeamSeasonOverview, { code: -1 });
    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/box_def_primary`);
    const key = `${TACTICS}/box_key_def1/box_key1`;
    expect(opponent().players.map(({ name }) => name)).toContain(await choose(`${key}/btn`, 0));
  });

  it("forget the last opponent's players once there is a new opponent", async () => {
    await openTactics();
    await game.tap(`${TACTICS}/box_def_primary`);
    const [key, other] = [1, 2].map((slot) => `${TACTICS}/box_key_def1/box_key${slot}`);
    expect(await choose(`${key}/btn`, 0)).toBe(game.text(`${key}/lb`));
    await game.tap(CLOSE);
    await game.answer();
    const last = opponent();
    // Goes forward in steps of six hours until another club is next. If no match were left,
    // opponent would throw, so the loop cannot run on forever.
    while (opponent() === last) await game.skip(hours(6));

    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    expect(game.text(`${key}/lb`)).toBe("-");
    await game.tap(`${key}/btn`);
    // The last row of the chooser means nobody, and it is the marked one while the slot is empty.
    const nobody = row(game.control(`${CHOOSER}/lst_player`, List).length - 1);
    expect(game.isShown(`${nobody}/spt_chosen`)).toBe(true);
    await game.tap(`${CHOOSER}/btn_cancel`);
    // Filling the second slot must not bring the former opponent's player back into the first.
    await choose(`${other}/btn`, 0);
    expect(game.text(`${key}/lb`)).toBe("-");
  });

  it("lock the advanced defence for a club in a low league", async () => {
    await openTactics();
    // The level changes on the server's side only, so the client learns of it through the reload.
    game.standin.at().club.leagueLevel = 1;
    await game.reload();
    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/box_def_primary`);
    // The tap brings up a message instead of switching the defence, so the roster's defence type
    // stays 0.
    expect(game.box()?.content).toBe(TR("Tactics_advanced_locked_tips"));
    expect(g_game.mgr_roster.GetEditRosterData().defenceType).toBe(0);
  });

  it("offer only the computer's players as key players in a challenge, and drop any others", async () => {
    game = await startGame();
    const [stage] = g_game.zdb.challenge_bonus.rows;
    const roster = g_game.mgr_player_rosters.GetOrCreateChallengeRoster(stage.ID);
    // A function rather than a stored array, so that each use reads what the roster holds at that
    // moment.
    const keyPlayers = () => roster.GetEditRosterData().arrKeyDefence[0].arr_key_player;
    // Plants a player of the next league opponent in the second slot. He does not belong to the
    // challenge and must be gone after the next choice.
    keyPlayers()[1] = opponent().players[0].id;
    g_game.message.Send(
      EGameEvent.TeamRosterMainOpen,
      ERosterType.ChallengeRoster,
      stage.ID,
      ERosterTab.Tactic,
    );
    await game.settle();
    await game.tap(`${TACTICS}/box_def_primary`);
    const name = await choose(`${TACTICS}/box_key_def1/box_key1/btn`, 0);
    expect(game.text(`${TACTICS}/box_key_def1/box_key1/lb`)).toBe(name);
    // Row 0 put the first of the challenge's players in the first slot, and the planted id has
    // given way to "0", which marks an empty slot.
    expect(keyPlayers()).toEqual([
      roster.GetChallenge()?.GetArrayPlayer()[0].player_id,
      "0",
      "0",
      "0",
    ]);
  });
});

describe("the matchup", () => {
  const side = (name: string) =>
    [1, 2, 3, 4, 5].map((slot) => nameOn(`${MATCHUP}/box_${name}${slot}`));

  it("pairs the club's defenders by their ratings with the opponent's five expected starters", async () => {
    game = await startGame();
    const { club } = game.standin.at();
    // Keeps the order of the starting places, on which the ratings below depend. An id without a
    // player adds nothing, because flatMap flattens the empty array away.
    const starters = club.starters.flatMap((id) => club.players.find((it) => it.id === id) ?? []);
    for (const [place, { attributes }] of starters.entries()) {
      attributes[EPlayerAttr.OutsideDefense] = [9000, 8500, 4000, 3000, 2000][place];
      attributes[EPlayerAttr.InsideDefense] = [1000, 1000, 5000, 7000, 6000][place];
    }
    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/btn_matchup`);
    const last = game.control(`${THEIR_FIVE}/lst_player`, List).length - 1;
    // With five players picked, a tap on a sixth has no effect. Once row 0 is given up, a place is
    // free and the same tap picks the last row.
    await game.tap(row(last, THEIR_FIVE));
    expect(game.isShown(`${row(last, THEIR_FIVE)}/spt_pos`)).toBe(false);
    await game.tap(row(0, THEIR_FIVE));
    await game.tap(row(last, THEIR_FIVE));
    const [dropped, picked] = [0, last].map((index) => nameOn(row(index, THEIR_FIVE)));
    // Cancelling does not undo the picks: the window is reopened and confirmed without another
    // change, and the matchup must still show the picked player and lack the dropped one.
    await game.tap(`${THEIR_FIVE}/btn_cancel`);

    await game.tap(`${TACTICS}/btn_matchup`);
    await game.tap(`${THEIR_FIVE}/btn_ok`);
    // One request serves both openings of the window while the roster stays open. Closing and
    // reopening the roster leads to a new one, hence the 2 at the end.
    expect(game.timesSent(Command.GetChallengeInfo)).toBe(1);
    // The order follows from the ratings set above. Starters 0 and 1 come first with 9000 and 8500
    // for outside defence, then 3, 4 and 2 with 7000, 6000 and 5000 for inside defence.
    expect(side("self")).toEqual([0, 1, 3, 4, 2].map((place) => starters[place].name));
    expect([picked, dropped].map((name) => side("opp").includes(name))).toEqual([true, false]);
    for (const slot of ["self3", "opp1"]) {
      const name = nameOn(`${MATCHUP}/box_${slot}`);
      await game.tap(`${MATCHUP}/box_${slot}`);
      expect(game.text("basketballer_bg/lb_name")).toBe(name);
      await game.tap("basketballer_bg/btn_close");
    }

    await game.tap(`${MATCHUP}/btn_close`);
    await game.tap(CLOSE);
    await game.tap(OPEN_ROSTER);
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/btn_matchup`);
    expect(game.timesSent(Command.GetChallengeInfo)).toBe(2);
  });

  it("guesses the starters if the opponent's lineup is unusable, and adds some if the user picks fewer than five", async () => {
    await openTactics();
    await game.tap(`${TACTICS}/btn_matchup`);
    const team = g_game.mgr_simulate_def.GetOpponent();
    // An id that belongs to no player is enough to make the lineup unusable.
    team.Roster.arrAllPlayerId.push("404");
    expect(team.CheckSimDefence()).toBe(false);
    team.CreateFakeRoster();
    const ability = (id: string) =>
      required(team.FindPlayerData(id)).GetSingleAttribute(EPlayerAttr.AbilityPG);
    // Read after CreateFakeRoster, so that the checks see the lists it leaves behind: ten
    // different players, with the highest AbilityPG in the first starting place.
    const { arrAllPlayerId, arrStartPlayerId } = team.Roster;
    expect(new Set(arrAllPlayerId).size).toBe(10);
    expect(team.CheckSimDefence()).toBe(true);
    expect(ability(arrStartPlayerId[0])).toBe(Math.max(...arrAllPlayerId.map(ability)));

    // Gives up two of the five picks, so confirming has to add two players. The set shows that
    // nobody was added twice.
    for (const index of [0, 1]) await game.tap(row(index, THEIR_FIVE));
    await game.tap(`${THEIR_FIVE}/btn_ok`);
    expect(new Set(side("opp")).size).toBe(5);
  });
});

it("a lineup and tactics that the user arranges for a rival are kept on the device, and leave the club's own unchanged", async () => {
  game = await startGame();
  // In this league the club's own advanced defence is locked, yet it must be usable in the tactics
  // for a rival.
  game.standin.at().club.leagueLevel = 1;
  // Reloads before it opens the rival's lineup, so that the second call shows only what outlived
  // the session. The first call also brings the lowered league level to the client.
  const open = async () => {
    await game.reload();
    arrangeNextOpponent();
    await game.settle();
  };
  await open();
  const reserve = `${listed(0, RIVAL.lineup)}/spt_player`;
  // Has to be read before the drag, which puts another player on this card.
  const promoted = nameOn(reserve);
  await game.drag(reserve, starter(2, RIVAL.lineup), HELD);
  await game.tap(`${RIVAL.lineup}/spt_show2`);
  await game.tap(`${RIVAL.lineup}/img_change2/btn_add`);
  expect(game.isShown(`${RIVAL.lineup}/btn_default`)).toBe(false);
  await game.tap(tab(ERosterTab.Tactic, RIVAL.window));
  await game.tap(`${RIVAL.tactics}/box_def_primary`);
  const [key, guard] = ["key", "def"].map((kind) => `${RIVAL.tactics}/box_key_def1/box_${kind}1`);
  const names = [await choose(`${key}/btn`, 0), await choose(`${guard}/btn`, 0)];
  // The roles are reversed here: the key players to guard are the club's own, and the defenders
  // are the rival's.
  expect(g_game.mgr_roster.GetAllPlayerList().map((it) => it.playerName)).toContain(names[0]);
  expect(opponent().players.map(({ name }) => name)).toContain(names[1]);
  await game.tap(`${RIVAL.tactics}/btn_def3`);
  await game.tap(`${RIVAL.window}/btn_close`);

  await open();
  expect(nameOn(starter(2, RIVAL.lineup))).toBe(promoted);
  expect(game.text(`${RIVAL.lineup}/spt_show2`)).toBe("31 17");
  await game.tap(tab(ERosterTab.Tactic, RIVAL.window));
  expect([key, guard].map((it) => game.text(`${it}/lb`))).toEqual(names);
  expect(game.isShown(`${RIVAL.tactics}/btn_def3/spt_check_icon`)).toBe(true);
  // No roster was sent to the server, so the club's own lineup there cannot have changed.
  expect(game.timesSent(Command.SetRoster)).toBe(0);
});
