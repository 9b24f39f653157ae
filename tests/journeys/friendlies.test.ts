import { expect, test } from "vitest";
import { HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EFriendMatchTab } from "../../src/qz/data/friends/MgrFriendMatch";
import { EMatchType, ENewsType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { Temper, temperOf } from "../../standin/handlers/friendlies";
import { contactBook } from "../../standin/handlers/friends";
import { clubOf } from "../../standin/world/state";
import { days, g_game, hours, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import entries, { FRIENDLY_DAY } from "../support/entries/friends";
import seasonEntries from "../support/entries/season";
import { expectBox } from "../support/expectBox";
import { mailKinds } from "../support/mailKinds";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

const WINDOW = "myschedules_friendly";
const LIST = `${WINDOW}/lst_team`;
/**
 * In these paths, "~" finds a row by its text and "#" by its position, counted from 0.
 */
const ARRANGING_ROW = "myschedules/lst_match/~Arrange a friendly";

/**
 * Looks the match up at each call, so it follows changes in the schedule. It is undefined as long
 * as no friendly is arranged.
 */
const friendly = () => g_game.mgr_schedule.GetMatchListByType(EMatchType.FRIEND).at(0);

/**
 * Opens the window by the game's own event instead of through the schedule. The tab may be left
 * out, as in the test on a day without friendlies.
 */
async function openOn(game: TestGame, tab?: EFriendMatchTab): Promise<void> {
  g_game.message.Send(EGameEvent.FriendMatchOpen, tab);
  await game.settle();
}

/**
 * Gives the path of the first friend in the contact book with this temper. If there is none, the
 * path ends in "~undefined" and matches no row, so the day and club of the test must provide such
 * a friend.
 */
function rowOfFriend(game: TestGame, temper: Temper): string {
  const at = game.standin.at();
  const friends = contactBook(at).friendIds.map((id) => clubOf(at.world, id));
  return `${LIST}/~${friends.find((club) => temperOf(at, club) === temper)?.name}`;
}

/** Skips to a time, and lets the client catch up. */
async function skipTo(game: TestGame, time: number): Promise<void> {
  await game.skipTo(time);
  await game.wait(seconds(6));
}

test("a friendly that is accepted at once appears in the schedule, and is shown as live from its start to its end", async () => {
  // On its own day, the friendly comes before the match that was next at the sign-in.
  const game = await startGame({ day: FRIENDLY_DAY });
  await game.skip(hours(13));
  await game.reload();
  const heard = recordEvents("TaskPlanFriendMatch");
  await follow(game, [
    ...seasonEntries.UIMySchedule.open,
    ARRANGING_ROW,
    `${WINDOW}/tab_fun/item1`,
  ]);
  // On this tab btn_2 makes the user's club the host, while btn_1, used in the next test, makes it
  // the guest. On the invitations tab the same buttons accept and refuse.
  await game.tap(`${rowOfFriend(game, Temper.AcceptsAtOnce)}/btn_2`);
  expect(game.isShown(WINDOW)).toBe(false);
  expect(heard).toHaveLength(1);
  expect(friendly()?.home_is_self).toBe(true);
  // toBe compares identity: the next match has to be the same object that the schedule lists as
  // the friendly.
  expect(g_game.mgr_schedule.GetNextMatch()).toBe(friendly());
  expect(game.isShown(ARRANGING_ROW)).toBe(false);
  expect(game.text("myschedules/lst_match")).toContain(`VS ${friendly()?.away_team?.name}`);
  await follow(game, seasonEntries.UIMySchedule.close);
  expect(game.text("gamescene_main1/rlb_next_match_name_l")).toBe(friendly()?.away_team?.name);

  // Taken before the clock moves, so that start and end are measured from the same value. required
  // gives a plain failure if no friendly was arranged.
  const tipOff = required(friendly()).start_time;
  await skipTo(game, tipOff);
  expect(game.isShown("gamescene_main1/btn_next_match_live")).toBe(true);
  await skipTo(game, tipOff + HOUR);
  expect(friendly()?.is_finish).toBe(true);
  expect(game.isShown("gamescene_main1/btn_next_match_live")).toBe(false);
  expect(mailKinds(game)).toContain(ENewsType.FriendlyMatch_AppearanceAward);
});

test("a friend invited to a match stays marked as invited, and the match is arranged when he accepts later", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  const heard = recordEvents("TaskPlanFriendMatch");
  const row = rowOfFriend(game, Temper.AcceptsLater);
  await follow(game, entries.UIFriendMatch.open);
  // The window doesn't open on the list with this friend, so his row appears only after the tap on
  // the tab.
  expect(game.isShown(row)).toBe(false);
  await follow(game, [`${WINDOW}/tab_fun/item1`, `${row}/btn_1`, `${WINDOW}/btn_close`]);
  await game.tap(ARRANGING_ROW);
  // The window was closed and opened again in between, so the mark can't just be left over from
  // the tap.
  expect(game.isShown(`${row}/lb_sended`)).toBe(true);
  expect(game.isShown(`${row}/btn_1`)).toBe(false);

  // Eleven minutes are enough for this friend to accept. The short wait afterwards lets the client
  // hear of it while the schedule is open.
  await game.skip(minutes(11));
  await game.wait(seconds(2));
  expect(friendly()?.home_is_self).toBe(false);
  expect(heard).toHaveLength(1);
  expect(game.openScreens()).toContain("UIMySchedule");
});

test("the window for arranging a friendly counts down, and closes when it is too late for one", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  await follow(game, entries.UIFriendMatch.open);
  const before = game.text(`${WINDOW}/lb_bottom`);
  // Counted after the window has opened, so any further request must come from the countdown.
  const asked = game.timesSent(Command.OpenFriendlyMatch);
  await game.skip(minutes(1));
  await game.wait(seconds(2));
  expect(game.text(`${WINDOW}/lb_bottom`)).not.toBe(before);
  // The list of opponents isn't fetched again meanwhile.
  expect(game.timesSent(Command.OpenFriendlyMatch)).toBe(asked);

  // Goes just past the point one hour before the friendlies: if they start at 20:00, the clock
  // stands right after 19:00. The window must have closed itself by then, and the row for
  // arranging is gone.
  await skipTo(game, g_game.mgr_schedule.GetFriendMatchTime() - HOUR + 1);
  expect(game.openScreens()).toContain("UIMySchedule");
  expect(game.isShown(ARRANGING_ROW)).toBe(false);
});

test("the user can refuse one invitation to a friendly and accept another", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  await openOn(game, EFriendMatchTab.Invitations);
  // The name is read before the refusal because the rows move up: the second invitation then
  // stands at #0, where it is accepted.
  const second = game.text(`${LIST}/#1/rlb_name`);
  await game.tap(`${LIST}/#0/btn_1`);
  expect(game.text(`${LIST}/#0/rlb_name`)).toBe(second);
  await game.tap(`${LIST}/#0/btn_2`);
  expect(game.box()?.content).toBe(TR("Scrimmages_tip_accept_success"));
  expect(game.isShown(WINDOW)).toBe(false);
  // The club that sent the invitation is the host.
  expect(friendly()?.home_team?.name).toBe(second);
});

test("the user is told if the friendly that he accepts is not arranged", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  await openOn(game, EFriendMatchTab.Invitations);
  // The request itself succeeds, but its reply says that the match wasn't accepted. The client
  // must go by this field and not by the mere arrival of a reply.
  changeReplies(game, Command.HandleFMInvitation, (reply) => {
    reply.IsAccept = 0;
  });
  const second = game.text(`${LIST}/#1/rlb_name`);
  await game.tap(`${LIST}/#0/btn_2`);
  await expectBox(game, TR("error_code_13802"));
  // The invitation is used up all the same: the second one has moved up to #0, and no friendly
  // exists.
  expect([game.text(`${LIST}/#0/rlb_name`), friendly()]).toEqual([second, undefined]);
});

test("a friend invited to one friendly can be invited to the next, although the server suggests only strangers", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  // With the friends taken out of the server's suggestions, their rows can only come from the
  // client's own list of friends.
  changeReplies(game, Command.OpenFriendlyMatch, (reply) => {
    reply.FriendlyTeamArray = reply.FriendlyTeamArray.filter(
      ({ TeamId }) => !g_game.mgr_friend.CheckIsFriend(TeamId),
    );
  });
  // A friend who never answers keeps the invitation pending, so the mark below can't be replaced
  // by an arranged match.
  const row = rowOfFriend(game, Temper.NeverAnswers);
  await openOn(game, EFriendMatchTab.Friends);
  await game.tap(`${row}/btn_1`);
  await game.tap(`${WINDOW}/btn_close`);
  await openOn(game, EFriendMatchTab.Friends);
  expect(game.isShown(`${row}/lb_sended`)).toBe(true);
  await game.tap(`${WINDOW}/btn_close`);

  // Four days lead past this friendly to the next, for which the old invitation no longer counts
  // and the button is back.
  await game.skip(days(4));
  await game.wait(seconds(6));
  await openOn(game, EFriendMatchTab.Friends);
  expect(game.isShown(`${row}/btn_1`)).toBe(true);
});

test("the friendlies window leads a club without friends to add one, who is then listed there", async () => {
  const game = await startGame({ day: FRIENDLY_DAY, club: "new", noGuides: true });
  await openOn(game, EFriendMatchTab.Friends);
  await follow(game, [`${WINDOW}/btn_friend`, "friend_add/lst_recommand/#0/btn_add"]);
  await game.answer();
  const name = game.text("friend_add/lst_recommand/#0/rlb_name");
  await game.tap("friend_add/btn_close");
  // The server's club with the name shown on the screen supplies the league that the new row must
  // display.
  const friend = required(game.standin.at().world.clubs.find((club) => club.name === name));
  expect(["rlb_name", "lb_league"].map((label) => game.text(`${LIST}/#0/${label}`))).toEqual([
    name,
    g_game.tools.GetLeagueName(friend.leagueLevel),
  ]);
  expect(game.isShown(`${WINDOW}/btn_friend`)).toBe(false);
});

test("the window for friendlies does not open on a day without friendlies, and the schedule closes without an error message", async () => {
  const game = await startGame({ day: FRIENDLY_DAY - 1 });
  const heard = recordEvents("MyScheduleClose");
  await openOn(game);
  // The client does ask the server once. The refusal then closes the schedule with one event and
  // shows no box, which leaves just the main screen.
  expect(game.timesSent(Command.OpenFriendlyMatch)).toBe(1);
  expect([heard.length, game.box(), game.openScreens()]).toEqual([1, undefined, ["UIMain"]]);
});
