import { describe, expect, it } from "vitest";
import { allRows } from "../../content/tables/lib/allRows";
import { List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EQuest } from "../../src/qz/QGameEnum";
import { trophiesOf } from "../../standin/history/trophies";
import { battles } from "../../standin/world/battles";
import { strengthOf } from "../../standin/world/identity";
import { lineupOf } from "../../standin/world/lineups";
import { missionOf } from "../../standin/world/missions";
import type { Club } from "../../standin/world/types";
import { dismiss, unionOf } from "../../standin/world/unions";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import seasonEntries from "../support/entries/season";
import unionEntries from "../support/entries/unions";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { HELD, RIVAL, starter } from "../support/roster";
import { follow } from "../support/screenEntry";

const PROFILE = "teamoverview_tap01";
/**
 * Also the start of other scene names: the views of the comparison end in _1 to _3, and the list
 * that switches between them in _tip.
 */
const COMPARE = "teamoverview_tap02";

async function openClub(game: TestGame, wanted: (club: Club) => unknown) {
  const at = game.standin.at();
  const club = at.world.clubs.find((it) => it !== at.club && wanted(it));
  if (!club) throw new Error("The world has no such club");
  g_game.mgr_team_info.OpenTeamDetails(club.id);
  await game.settle();
  return club;
}

/** Taps the opponent's logo on the home screen, and goes to the comparison. */
async function compareWithNextOpponent(game: TestGame): Promise<Club> {
  // The user's club may be on either side of the next match. The opponent's logo is on the left if
  // the user plays at home, and on the right otherwise.
  const { home_team, away_team } = required(g_game.mgr_schedule.GetNextMatch());
  await game.tap(`gamescene_main1/spt_next_match_head_${home_team?.is_self ? "l" : "r"}`);
  await game.tap("teamoverview/tab_fun/item1");
  return game.standin.at((home_team?.is_self ? away_team : home_team)?.team_id).club;
}

describe("another club's details", () => {
  // Lists the visible buttons in the order of this array, not in their order on the screen, so the
  // expected lists must follow it.
  const shownButtons = (game: TestGame) =>
    ["history", "mail", "friend", "union", "change_name"].filter((name) =>
      game.isShown(`${PROFILE}/btn_${name}`),
    );

  it("have buttons to contact the club, unless the computer runs it", async () => {
    const game = await startGame({ union: true });
    const at = game.standin.at();
    // Gives undefined both for a club without a union and for one in the user's own union, so the
    // search below finds a member of another union.
    const rivalUnion = ({ id }: Club) =>
      unionOf(at, id) === unionOf(at, at.club.id) ? undefined : unionOf(at, id);
    await openClub(game, (club) => club.isComputerRun);
    expect(shownButtons(game)).toEqual([]);
    const club = await openClub(game, (it) => !it.isComputerRun && rivalUnion(it));
    expect(shownButtons(game)).toEqual(["history", "mail", "friend"]);

    const union = rivalUnion(club);
    // Takes the club out of its union on the server. The window is then opened again for the same
    // club, because the invitation button appears only for a club without a union.
    if (union) dismiss(at, union, club.id);
    await openClub(game, (it) => it === club);
    await game.tap(`${PROFILE}/btn_union`);
    // The first answer confirms the invitation, and the next one closes the message that names the
    // club.
    await game.answer();
    expect(game.box()?.content).toContain(club.name);
    await game.answer();
    expect(game.timesSent(Command.SendUnionInvitation)).toBe(1);

    const heard = recordEvents("FriendChatOpen");
    await game.tap(`${PROFILE}/btn_mail`);
    expect(heard).toMatchObject([["FriendChatOpen", { role: { id: club.id, name: club.name } }]]);
  });

  it("also open with a tap on the club in the league table", async () => {
    const game = await startGame();
    await follow(game, seasonEntries.UIEventLeagueMain.open);
    const { world, club } = game.standin.at();
    // Any club of the league except the user's own, whose row would open the details of that club
    // instead.
    const { name } = world.clubs.filter((it) => it.inLeague && it !== club)[0];
    await game.tap(`gamecenter_league_tap01/lst_rank/~${name}`);
    expect(game.text(`${PROFILE}/rlb_name`)).toBe(name);
  });

  it("don't open if the server no longer knows the club", async () => {
    const game = await startGame();
    g_game.mgr_team_info.OpenTeamDetails("7");
    await game.settle();
    // A tip is all that appears: the home screen is still the only open screen.
    expect([game.tips(), game.openScreens()]).toEqual([[TR("club_details_missing")], ["UIMain"]]);
  });

  it("let the user end a friendship after a confirmation, and add the club as a friend again", async () => {
    const game = await startGame();
    const club = await openClub(game, ({ id }) => g_game.mgr_friend.CheckIsFriend(id));
    // One button serves both purposes, and its picture tells which one applies.
    expect(game.images(`${PROFILE}/btn_friend`)).toEqual(["ui/basic/button_delfriend.png"]);
    await game.tap(`${PROFILE}/btn_friend`);
    // Ending the friendship takes two answers: one to the question, one to the message that
    // follows.
    await game.answer();
    await game.answer();
    expect(g_game.mgr_friend.CheckIsFriend(club.id)).toBe(false);
    expect(game.images(`${PROFILE}/btn_friend`)).toEqual(["ui/basic/button_addfriend.png"]);
    await game.tap(`${PROFILE}/btn_friend`);
    // Adding a friend sends a request, so the message is about the sending, and the club isn't
    // expected to be a friend yet.
    expect(game.box()?.content).toBe(TR("friend_send_success"));
  });

  it("compare last season's trophies only", async () => {
    const game = await startGame();
    const at = game.standin.at();
    const rival = await compareWithNextOpponent(game);
    // The trophies are looked up for one club at a time, so the same state is passed twice with
    // another club in it.
    const won = [at.club, rival].flatMap((club) => trophiesOf({ ...at, club }));
    // Trophies of earlier seasons are left out. The window must then show one picture for each
    // that remains, for both clubs together.
    const lastWon = won.filter((it) => it.SeasonIndex === at.world.pastSeason.index);
    const shown = game.images(`${COMPARE}_1`).filter((image) => image.includes("trophy"));
    expect(shown).toHaveLength(lastWon.length);
  });

  it("show the user's own club first in the comparison, and keep the scroll position there after a refresh", async () => {
    const game = await startGame();
    const rival = await compareWithNextOpponent(game);
    const sides = (scene: string, label: string) =>
      [1, 2].map((side) => game.text(`${scene}/box_player${side}/${label}`));
    const clubs = [game.standin.at().club, rival];
    expect(sides(COMPARE, "lb_name")).toEqual(clubs.map(({ name }) => name));
    // The strength is shown as hundredths with two decimals: 12345 would be "123.45".
    expect(sides(`${COMPARE}_1`, "lb_pow")).toEqual(
      clubs.map((club) => (strengthOf(club) / 100).toFixed(2)),
    );
    await game.tap(`${COMPARE}/btn_tabs`);
    await game.tap(`${COMPARE}_tip/lst_tab/~${TR("teamoverview_comparison3")}`);
    // The views share the window, so exactly one of them may be visible.
    expect([1, 2, 3].map((view) => game.isShown(`${COMPARE}_${view}`))).toEqual([
      false,
      false,
      true,
    ]);

    const { scrollBar } = game.control(`${COMPARE}_3/lst_data`, List);
    // Moves the list away from its start, since a list that jumped back to the top would otherwise
    // go unnoticed.
    scrollBar.value = 90;
    // Marks data as old to bring about a refresh, and the three seconds give it time to happen.
    g_game.mgr_schedule.moments.MarkOld(g_game.mgr_task);
    await game.wait(seconds(3));
    expect(scrollBar.value).toBe(90);

    await game.tap("teamoverview/tab_fun/item2");
    await game.tap(`teamoverview_tap03/lst_name/#0/btn_player`);
    expect(game.texts("basketballer_bg")).toContain(rival.players[0].name);
    await game.tap("basketballer_bg/btn_close");
    // Closing the player's window must lead back to the same tab.
    expect(game.isShown("teamoverview_tap03")).toBe(true);

    await game.tap("teamoverview/btn_close");
    await compareWithNextOpponent(game);
    // The third view was chosen before, but a newly opened comparison begins with the first.
    expect(game.isShown(`${COMPARE}_1`)).toBe(true);
  });
});

it("the user's own club, opened from the union's members, can be edited but not challenged", async () => {
  const game = await startGame({ union: true });
  await follow(game, unionEntries.UIUnionDetail.open);
  await game.tap(`union/member_lsit/~${game.standin.at().club.name}/rlb_name`);
  // The name can be changed here, while the tabs that lead to the comparison, and so to the
  // challenge, are absent.
  expect(game.isShown(`${PROFILE}/btn_change_name`)).toBe(true);
  expect(game.isShown("teamoverview/tab_fun")).toBe(false);
});

describe("a challenge to another club", () => {
  // Needs the comparison on the screen. The answer confirms the fee, and without it no match
  // starts.
  async function challenge(game: TestGame) {
    await game.tap(`${COMPARE}/btn_challenge`);
    await game.answer();
  }

  it("lets the user choose the opponent's lineup, and still uses that lineup after a reload", async () => {
    const game = await startGame();
    const rival = await compareWithNextOpponent(game);
    await game.tap(`${COMPARE}/btn_predict_formation`);
    // Swaps the opponent's first and fifth starters, in the window where the user predicts the
    // lineup.
    await game.drag(starter(0, RIVAL.lineup), starter(4, RIVAL.lineup), HELD);
    await game.tap(`${RIVAL.window}/btn_close`);
    expect(game.isShown(COMPARE)).toBe(true);

    await game.reload();
    await compareWithNextOpponent(game);
    await challenge(game);
    await game.wait(seconds(6));
    const at = game.standin.at();
    // The challenged club is the first side of the match. The user's own lineup must be untouched
    // by the swap.
    const [theirs, ours] = battles(at)[0].played.setup.sides;
    expect(ours.lineup).toEqual(lineupOf(at));
    const [guard, , , , centre] = rival.starters;
    // The swap belongs to the user's challenge and isn't saved in the rival's club, whose starters
    // still have their old order. Here a, b, c, d, e becomes e, b, c, d, a, on copies made by
    // with().
    expect(theirs.players.slice(0, 5).map(({ id }) => id)).toEqual(
      rival.starters.with(0, centre).with(4, guard),
    );

    await game.tap("challenge_tips_bg/btn_close");
    await game.tap("teamoverview/btn_close");
    await game.tap("gamescene_main2/btn_switch");
    await game.tap("gamescene_main2/list_exbtn/item0/btn_fun");
    await game.tap("myschedules/tab_change/item1");
    // The match is also listed in the schedule, under the second tab.
    expect(game.texts("myschedules/lst_match").join()).toContain(rival.name);
  });

  it("still costs the highest fee after many challenges on one day, and starts only when the user has confirmed the fee", async () => {
    const game = await startGame();
    const at = game.standin.at();
    const fees = allRows.challenge_pay;
    // Two more than the fee table has rows, so a lookup by count would run past its end. The last
    // row has to apply instead.
    const played = fees.length + 2;
    const row = allRows.mission.filter(({ Id }) => Id === EQuest.ChallengePVP)[0];
    // Dated now, so that the challenges count for the current day. The client learns of them
    // through the reload.
    Object.assign(missionOf(at, row), { FinishCount: played, FinishTime: at.now });
    await game.reload();
    await compareWithNextOpponent(game);
    await game.tap(`${COMPARE}/btn_challenge`);
    const { money } = fees[fees.length - 1];
    expect(game.box()?.content).toContain(g_game.tools.FormatNumber(money));
    expect(g_game.mgr_task.GetPvPChallengeInfo()?.curr_count).toBe(played);

    const { gold } = at.club;
    await game.answer();
    await game.wait(seconds(6));
    // The fee is taken once, and the server and the client agree on what is left.
    expect([at.club.gold, g_game.mgr_currency.gold]).toEqual([gold - money, gold - money]);
    expect(game.openScreens()).toContain("UIChallengeResult");
  });

  it("is refused without enough gold, and a club in a low league cannot arrange the opponent's lineup", async () => {
    const game = await startGame();
    // Sets up both refusals at once: no gold for the fee, and a league too low for arranging the
    // lineup.
    Object.assign(game.standin.at().club, { gold: 0, leagueLevel: 1 });
    await game.reload();
    await compareWithNextOpponent(game);
    await game.tap(`${COMPARE}/btn_predict_formation`);
    await expectBox(game, TR("challenge_lock"));
    await challenge(game);
    expect(game.openScreens()).toContain("UILackOfResources");
    // The client turns the challenge down itself, so no request for it reaches the server.
    expect(game.timesSent(Command.H5GetChallengeInfo)).toBe(0);
  });
});
