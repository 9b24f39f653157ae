/*
 * Plays the friends window, its chat and its invitation pages by tapping named controls, then
 * checks what the screens show and what the simulated server holds. Much of the setup edits
 * server-side objects directly, such as contact books, club names and identities. The game learns
 * of such an edit through a later reload, synchronisation, request or wait, so the order of edit,
 * trigger and check matters. The helpers at the top open the windows, choose a friend or a
 * stranger and read the chat back, and the chat helpers need the chat to be open.
 */
import { describe, expect, test } from "vitest";
import { DAY, HOUR } from "../../content/facts/season";
import { Label } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { Contact } from "../../src/proto/msgprotoclass_qz";
import { openClub } from "../../src/qz/common/links";
import { messageAge } from "../../src/qz/friends/messageAge";
import { ENewsType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { UListPanel } from "../../src/ui_ext";
import { contactBook, deliver } from "../../standin/handlers/friends";
import { identityOf, inviteCodeOf } from "../../standin/world/identity";
import { clubOf } from "../../standin/world/state";
import type { Club } from "../../standin/world/types";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { kolpWeb } from "../hosts";
import { googlePlay } from "../hosts/stores";
import { changeReplies } from "../support/changeReplies";
import entries from "../support/entries/friends";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";
import { follow } from "../support/screenEntry";
import { buy, goShopping, PACK_DIAMONDS } from "../support/shopping";

/**
 * First segments of the control paths. In the paths built from them, `~name` finds a list row by
 * the club's name and `#0` takes the first row.
 */
const CONTACTS = "friend_tap01";
const ADD = "friend_add";
const CHAT = "friend_chat";

/**
 * Read through g_game at each call instead of being kept in a constant, so that a test sees the
 * current contacts after a reload.
 */
const book = () => g_game.mgr_friend.role_contact;
const openFriends = (game: TestGame) => follow(game, entries.UIFriend.open);
/**
 * The row is found by the club's name, so the friends window must be open and must list the club
 * under that name.
 */
const openChat = (game: TestGame, { name }: Club) => game.tap(`${CONTACTS}/lst/~${name}/btn`);

/**
 * Takes the first id in the server's contact book, so repeated calls give the same club while the
 * book is unchanged. A test that blocks the club or ends the friendship has to keep the result,
 * because a later call would look up whichever id is first by then.
 */
function aFriend(game: TestGame): Club {
  const at = game.standin.at();
  return clubOf(at.world, contactBook(at).friendIds[0]);
}

/**
 * Leaves out the own club and its friends, and keeps the order of the world's list. Tests that
 * need two different strangers can therefore take the first two entries.
 */
function strangers(game: TestGame): Club[] {
  const at = game.standin.at();
  return at.world.clubs.filter(
    (it) => it !== at.club && !contactBook(at).friendIds.includes(it.id),
  );
}

/**
 * Makes no check that the message was sent, so that tests can also use it for blank or refused
 * texts.
 */
async function say(game: TestGame, text: string): Promise<void> {
  await game.type(`${CHAT}/txt_input`, text);
  await game.tap(`${CHAT}/btn_send`);
}

/**
 * Reads the items from 0 up to the panel's own count, so the result has the order of the chat, and
 * an empty chat gives an empty array.
 */
function bubbles(game: TestGame): string[] {
  const count = game.control(`${CHAT}/plst_chat`, UListPanel).GetItemCount();
  return Array.from({ length: count }, (_, index) =>
    game.text(`${CHAT}/plst_chat/item${index}/lb_content`),
  );
}

test("a new club can find another by its invitation code, exchange messages, and read them again after a reload", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const heard = recordEvents("TaskAddFriend", "TaskSendMessage");
  const [other] = strangers(game);
  await openFriends(game);
  expect(game.text(`${CONTACTS}/lb_desc`)).toBe(TR("friend_search_tips4"));

  await game.tap(`${CONTACTS}/btn_add`);
  // Searching with the input still empty must lead to an error box, not to a result.
  await game.tap(`${ADD}/btn_search`);
  await expectBox(game, TR("error_code_504"));
  await game.type(`${ADD}/txt_input`, inviteCodeOf(other));
  await game.tap(`${ADD}/btn_search`);
  // The same club is added twice. The second attempt is answered with a different text, and the
  // counter below still says 1, so there is no double entry.
  for (const outcome of ["friend_send_success", "friend_send_failed1"]) {
    await game.tap(`${ADD}/box_search/btn_add`);
    await expectBox(game, TR(outcome));
  }
  await game.tap(`${ADD}/btn_close`);
  expect(game.text(`${CONTACTS}/box_my/lb_num`)).toBe("1/50");

  // Brackets, hash signs, Chinese characters and an emoji must come back from the bubble exactly
  // as they were typed.
  const greeting = "[b]你好[-] #pUI/main/IconMoneyp# 🏀";
  await openChat(game, other);
  // Two blanks alone are not sent: the next check finds the greeting as the sole bubble.
  await say(game, "  ");
  await say(game, greeting);
  expect(bubbles(game)).toEqual([greeting]);
  expect(game.text(`${CHAT}/lb_word_count`)).toBe("0/120");
  // Two taps to add and two to send leave one event of each kind, as the repeated request and the
  // blank message must not count.
  expect(heard).toEqual([["TaskAddFriend"], ["TaskSendMessage"]]);

  // The test sends nothing here. The second bubble comes from the server's side during the wait.
  await game.wait(seconds(31));
  // The wording of the second message isn't fixed by the test, so the whole conversation is
  // remembered and compared after the reload.
  const conversation = bubbles(game);
  expect(conversation).toHaveLength(2);
  expect(game.isShown(`${CHAT}/box_new`)).toBe(true);
  // Closing the chat does not mark the new message as read. The unread state is followed outwards,
  // from the box in the chat to the icon in the club's row and then to the corner of the button on
  // the home screen.
  await game.tap(`${CHAT}/btn_close`);
  expect(game.images(`${CONTACTS}/lst/#0`)).toContain("ui/basic/button_mail_unread.png");
  await game.tap("friend/btn_close");
  expect(game.isShown("gamescene_main2/list_exbtn/item4/btn_fun/spt_corner")).toBe(true);

  await game.reload();
  await openFriends(game);
  await openChat(game, other);
  expect(bubbles(game)).toEqual(conversation);
});

test("a sent message appears in its conversation even if the server's copy names neither club", async () => {
  const game = await startGame();
  // Has to be in place before the message is sent. With two empty contacts, the reply no longer
  // tells which conversation the message belongs to, so the game must know that from its own
  // request.
  changeReplies(game, Command.SendMessage, ({ Message }) => {
    Message.Sender = new Contact();
    Message.Receiver = new Contact();
  });
  await openFriends(game);
  await openChat(game, aFriend(game));
  await say(game, "Hello");
  expect(bubbles(game)).toEqual(["Hello"]);
  // The open chat would not reveal a second, stray conversation, so the id "0" is looked up as
  // well.
  expect(book().recent_contact.CheckHaveTeam("0")).toBe(false);
});

test("blocking a club deletes the conversation, prevents the club from being added as a friend, and can be undone", async () => {
  const game = await startGame();
  const friend = aFriend(game);
  await openFriends(game);
  await openChat(game, friend);
  await say(game, "Enough!");
  await game.tap(`${CHAT}/btn_add_blacklist`);
  // Blocking asks for two answers in a row, and so does lifting the block below.
  await game.answer();
  await game.answer();
  expect(game.text(CONTACTS)).not.toContain(friend.name);

  // After the reload, the contacts are built anew, which shows that the conversation was not
  // merely hidden on the screen.
  await game.reload();
  expect(book().recent_contact.arr_contact).toEqual([]);
  // The club is no longer listed in the window, so the request is made through the manager. It has
  // to settle before the box can be expected.
  g_game.mgr_friend.SendAddFriend(friend.id);
  await game.settle();
  await expectBox(game, TR("friend_blacklist_tips5"));

  await follow(game, entries.UIFriendBlackList.open);
  await game.tap(`friend_blacklist/lst_player/~${friend.name}/btn`);
  await game.answer();
  await game.answer();
  expect(game.text("friend_blacklist/lb_num")).toBe("0/30");
  // The counter shows the game's view, and this checks that the server has lifted the block too.
  expect(contactBook(game.standin.at()).blockedIds).toEqual([]);
});

test("a club that was blocked on another device, or whose message was on its way, leaves no conversation and no red dot", async () => {
  const game = await startGame();
  const friend = aFriend(game);
  // A function, because the same two values are read again after each change.
  const contacts = () => ({
    count: book().recent_contact.GetContactNum(),
    allRead: g_game.mgr_friend.is_all_read,
  });
  deliver(game.standin.at(), friend, "Hello?");
  await game.reload();
  expect(contacts()).toEqual({ count: 1, allRead: false });
  const { friendIds, blockedIds } = contactBook(game.standin.at());
  // Moves the id on the server alone, as another device would. Both arrays are changed in place:
  // friends [a, b] and blocked [] become [b] and [a]. The moved id is that of `friend`, since
  // aFriend took the first one.
  blockedIds.push(...friendIds.splice(0, 1));
  await game.reload();
  expect(contacts()).toEqual({ count: 0, allRead: true });

  // The club is already blocked when this message is handed over, as with one that was sent just
  // before the block. Synchronising must bring back neither the conversation nor the unread state.
  deliver(game.standin.at(), friend, "Are you there?");
  g_game.mgr_friend.SynMyFriendMessage();
  await game.settle();
  expect(contacts()).toEqual({ count: 0, allRead: true });
});

test("a message reaches another user, but stays in the input field if he has blocked the sender", async () => {
  const game = await startGame();
  // Enters a second user in the same world, whose inbox and blocked clubs can be inspected
  // directly.
  const other = game.standin.enter("another user");
  await openFriends(game);
  await openChat(game, other.club);
  await say(game, " spaced ");
  // The blanks around the word survive, so a text is sent as typed and not trimmed.
  expect(contactBook(other).inbox).toMatchObject([{ Content: " spaced " }]);

  contactBook(other).blockedIds.push(g_game.mgr_role_info.role_id);
  await say(game, "Still there?");
  // The count stays at 1, the earlier message, and no box interrupts the user.
  expect([bubbles(game).length, game.box()]).toEqual([1, undefined]);
  // After a successful message the counter returns to 0/120, but here the text stays so that the
  // user need not write it again.
  expect(game.text(`${CHAT}/txt_input`)).toBe("Still there?");
});

describe("unread messages", () => {
  test("from a friend who writes first are announced, and stay unread after signing in again", async () => {
    const game = await startGame();
    const friend = aFriend(game);
    // Serves both as the listener handed to On and as the log of what it saw.
    const announced: boolean[] = [];
    // The state is read while the event is being sent, so the message must already count as unread
    // by then. A red dot drawn in response would otherwise miss it.
    g_game.message.On(EGameEvent.FriendMessageRefresh, announced, () =>
      announced.push(g_game.mgr_friend.is_all_read),
    );
    deliver(game.standin.at(), friend, "Hello?");
    g_game.mgr_friend.SynMyFriendMessage();
    await game.settle();
    expect(announced).toEqual([false]);

    // The chat hasn't been opened yet, so signing in again must not turn the message into a read
    // one.
    await game.reload();
    expect(g_game.mgr_friend.is_all_read).toBe(false);
    await openFriends(game);
    expect(game.isShown(`${CONTACTS}/lst/#0/btn_schedule`)).toBe(false);
    await openChat(game, friend);
    // Opening the chat is what marks the message as read, and the reload shows that this outlasts
    // the session.
    await game.reload();
    expect(g_game.mgr_friend.is_all_read).toBe(true);
  });

  test("don't scroll the chat while the user reads older ones, and count as read once he answers", async () => {
    const game = await startGame();
    const friend = aFriend(game);
    for (let count = 0; count < 12; count++) deliver(game.standin.at(), friend, `News ${count}`);
    await openFriends(game);
    await openChat(game, friend);
    await game.wait(seconds(31));
    const list = game.control(`${CHAT}/plst_chat`, UListPanel);
    // Twelve messages are more than the panel can show, so a value above 0 means that the chat has
    // moved towards its end. Without this check, the 0 expected below would prove nothing.
    expect(list.getScrollValue()).toBeGreaterThan(0);
    // Puts the user at the oldest messages, the position that new ones must not disturb.
    list.ScrollToValue(0);

    deliver(game.standin.at(), friend, "More news");
    await game.wait(seconds(31));
    expect(list.getScrollValue()).toBe(0);
    expect(game.isShown(`${CHAT}/box_new`)).toBe(true);
    // An answer has three effects: the chat moves down again, the box for new messages goes away,
    // and the messages count as read.
    await say(game, "Thanks!");
    expect(list.getScrollValue()).toBeGreaterThan(0);
    expect(game.isShown(`${CHAT}/box_new`)).toBe(false);
    expect(g_game.mgr_friend.is_all_read).toBe(true);
  });

  test("that arrive while another window covers the chat appear in it exactly once, and stay unread", async () => {
    const game = await startGame();
    const friend = aFriend(game);
    await openFriends(game);
    await openChat(game, friend);
    await say(game, "One");
    // Opens the club's page on top of the chat, which stays underneath and must catch up with what
    // arrives meanwhile.
    await game.tap(`${CHAT}/box_contact`);
    deliver(game.standin.at(), friend, "Two");
    g_game.mgr_friend.SynMyFriendMessage();
    await game.settle();
    await game.tap("teamoverview/btn_close");
    expect(bubbles(game)).toEqual(["One", "Two"]);
    expect(game.isShown(`${CHAT}/box_new`)).toBe(true);
    // Appearing in the uncovered chat is not enough to make the message read.
    expect(g_game.mgr_friend.is_all_read).toBe(false);

    // Opens a chat with the same club from its page, while the first one still lies below. Loading
    // the conversation again must not double the bubbles.
    await follow(game, [`${CHAT}/box_contact`, "teamoverview_tap01/btn_mail"]);
    expect(bubbles(game)).toEqual(["One", "Two"]);
    // Closes the upper chat and then the page, which uncovers the first chat with the same two
    // messages.
    await follow(game, [`${CHAT}/btn_close`, "teamoverview/btn_close"]);
    expect(bubbles(game)).toEqual(["One", "Two"]);
  });
});

describe("a chat covered by the friend's club details", () => {
  // Ends with the club's page on top of a chat in which nothing has been said, so that a test can
  // expect just its own messages afterwards.
  async function coverChat() {
    const game = await startGame();
    const friend = aFriend(game);
    await openFriends(game);
    await openChat(game, friend);
    await game.tap(`${CHAT}/box_contact`);
    return { game, friend };
  }

  test("goes on under the friend's new name once his club's page was seen", async () => {
    const game = await startGame();
    const friend = aFriend(game);
    await openFriends(game);
    // Changes the name on the server's side alone. The game learns it by opening the club's page,
    // and the list below must then show it too.
    friend.name = "Renamed";
    openClub(friend.id);
    await game.settle();
    await game.tap("teamoverview/btn_close");
    expect(game.text(`${CONTACTS}/lst`)).toContain("Renamed");
  });

  test("can be continued after the user ends the friendship in the club details, and restores it", async () => {
    const { game, friend } = await coverChat();
    await game.tap("teamoverview_tap01/btn_friend");
    // Answers boxes until none is left, so the test doesn't depend on how many questions are
    // asked. A box that came back after each answer would keep the loop running.
    while (game.box()) await game.answer();
    await game.tap("teamoverview/btn_close");
    // The friendship is over, but the chat that was covered still accepts messages.
    await say(game, "No hard feelings");
    expect(bubbles(game)).toEqual(["No hard feelings"]);
    await game.tap(`${CHAT}/btn_add_friend`);
    await game.answer();
    expect(g_game.mgr_friend.CheckIsFriend(friend.id)).toBe(true);
    // Looks at the recent contacts, where the conversation must stand first under the friend's
    // name.
    await follow(game, [`${CHAT}/btn_close`, `${CONTACTS}/box_recent`]);
    expect(game.text(`${CONTACTS}/lst/#0/rlb_name`)).toBe(friend.name);
  });

  test("does not come back if the user has blocked the club meanwhile", async () => {
    const { game } = await coverChat();
    // The mail button opens another chat above the page, and the club is blocked from there.
    // Closing the page must then not uncover the older chat.
    await follow(game, ["teamoverview_tap01/btn_mail", `${CHAT}/btn_add_blacklist`]);
    while (game.box()) await game.answer();
    await game.tap("teamoverview/btn_close");
    expect(game.isShown(CHAT)).toBe(false);
    expect(game.text(`${CONTACTS}/box_recent/lb_num`)).toBe("0/20");
  });
});

test("chat bubbles fit their texts without overlapping, and the newest message is in view", async () => {
  const game = await startGame();
  const friend = aFriend(game);
  // Message n has n words, and trim removes the last blank. The longest has 24 × 5 − 1 = 119
  // characters, just below the 120 of the chat's word counter.
  for (let words = 1; words <= 24; words++)
    deliver(game.standin.at(), friend, "word ".repeat(words).trim());
  await openFriends(game);
  await openChat(game, friend);

  const panel = game.control(`${CHAT}/plst_chat`, UListPanel);
  const cells = bubbles(game).map((_, index) => game.control(`${CHAT}/plst_chat/item${index}`));
  const ends = cells.map(({ y, height }) => y + height);
  // Each bubble must start exactly where the one before it ends: after one at y 0 with height 40,
  // the next has to be at 40. This rules out gaps as well as overlaps.
  expect(cells.slice(1).map(({ y }) => y)).toEqual(ends.slice(0, -1));
  // The lower edge of the visible part must meet the end of the last bubble. If the bubbles ended
  // at 1000 and the panel were 600 high, it would have to stand at 400.
  expect(panel.getScrollValue() + panel.height).toBe(ends.at(-1));
  // Items 0 and 23 are the messages of 1 and 24 words: the short one must stay narrow, and the
  // long one must wrap.
  const [first, last] = [0, 23].map((index) =>
    game.control(`${CHAT}/plst_chat/item${index}/lb_content`, Label),
  );
  expect(first.width).toBeLessThan(100);
  expect(last.layout.lineCount).toBeGreaterThan(1);
  expect(game.overflowing()).toEqual([]);
});

test("a message's age switches to minutes, to hours and to a date exactly on time", async () => {
  await startGame();
  // Months count from 0, so this is noon on 5 March, in local time. The division turns
  // milliseconds into seconds, the unit of the ages below.
  const now = new Date(2026, 2, 5, 12).getTime() / 1000;
  // Takes the last second before each limit and the limit itself. The age −5 belongs to a message
  // dated slightly in the future, which counts as just sent. HOUR − 1 is 3599 seconds, hence 59m
  // 59s, and from an hour on the seconds are dropped.
  const ages = [-5, 59, 60, HOUR - 1, HOUR, DAY - 1, DAY];
  expect(ages.map((age) => messageAge(now - age, now))).toEqual([
    "Just now",
    "Just now",
    "01m 00s ago",
    "59m 59s ago",
    "01h 00m ago",
    "23h 59m ago",
    "2026-03-04",
  ]);
});

test("a message's age is updated while the chat is open", async () => {
  const game = await startGame();
  deliver(game.standin.at(), aFriend(game), "Hello");
  await openFriends(game);
  await openChat(game, aFriend(game));
  expect(game.texts(CHAT)).toContain("Just now");
  // 90 seconds are well past the limit of 60 at which the text changes. Nothing is tapped
  // meanwhile, so the open chat has to update itself.
  await game.wait(minutes(1.5));
  expect(game.texts(CHAT)).not.toContain("Just now");
});

describe("the copy of the conversations on the device", () => {
  // Delivers messages from the oldest to the newest, each with its age as its text: a count of 3
  // gives "3", "2" and "1". The copied `at` with an earlier `now` dates a message back without
  // moving the server's clock. The reload then brings them into the game.
  async function withMessages(count: number, options = {}): Promise<TestGame> {
    const game = await startGame(options);
    const at = game.standin.at();
    for (let age = count; age > 0; age--)
      deliver({ ...at, now: at.now - age }, aFriend(game), `${age}`);
    await game.reload();
    return game;
  }
  const kept = (game: TestGame) =>
    book()
      .GetContact(aFriend(game).id)
      .arr_msg.map(({ content }) => content);

  test("holds only the newest 300 messages", async () => {
    const game = await withMessages(302);
    // The messages reached the game in the first reload, so this second one shows what the
    // device's copy has kept.
    await game.reload();
    expect(kept(game)).toHaveLength(300);
    // Of the texts "302" to "1", the two oldest are dropped, so the list begins with "300".
    expect(kept(game)[0]).toBe("300");
    expect(kept(game).at(-1)).toBe("1");
  });

  test("is not written when the game runs on the host platform", async () => {
    const game = await withMessages(1, { host: kolpWeb() });
    expect(kept(game)).toEqual(["1"]);
    // Undefined means that there is no saved copy, although {} is passed as the second argument.
    expect(g_game.mgr_version_data.GetSeasonKeyJSON("contact", {})).toBeUndefined();
  });

  test.each([
    ["an unknown version", { version: 2 }],
    ["a number in place of the contacts", { arr_contact: 7 }],
    ["an incomplete message", { arr_message: [{ sender: "1", receiver: "2" }] }],
  ])("is discarded if it contains %s", async (_, damage) => {
    const game = await withMessages(1);
    // Spreads the damage over valid save data, so that one field is wrong in each case. It must be
    // saved before the reload, which reads the copy.
    g_game.mgr_version_data.SaveSeasonKeyJSON("contact", { ...book().GetSaveData(), ...damage });
    await game.reload();
    // The valid parts are not rescued: the whole copy is dropped, and it is removed from the
    // device as well.
    expect(kept(game)).toEqual([]);
    expect(g_game.mgr_version_data.GetSeasonKeyJSON("contact", {})).toBeUndefined();
  });
});

test("recommended friends are the same when the window is reopened, and can be replaced only after a pause", async () => {
  const game = await startGame();
  const refresh = `${ADD}/btn_recommand_refresh`;
  await follow(game, entries.UIFriendAdd.open);
  await game.tap(`${ADD}/lst_recommand/#0/btn_add`);
  await game.answer();
  await follow(game, [`${ADD}/btn_close`, `${CONTACTS}/btn_add`]);
  // The disabled button shows that the first row is still the club just added, and the count below
  // shows that the list was not requested again.
  expect(game.control(`${ADD}/lst_recommand/#0/btn_add`).disabled).toBe(true);
  expect(game.timesSent(Command.GetFriendRecommenList)).toBe(1);

  // The first replacement is allowed at once, and the pause begins with it, shown as a number in
  // brackets on the button.
  await game.tap(refresh);
  expect(game.timesSent(Command.GetFriendRecommenList)).toBe(2);
  expect(game.text(refresh)).toMatch(/^Refresh\(\d+\)$/);
  // Waits for the remaining time plus one second, so that the limit has surely passed: 31 seconds
  // if 30 are left.
  await game.wait(seconds(g_game.mgr_friend.next_refresh_time - g_game.GetServerTime() + 1));
  expect([game.text(refresh), game.control(refresh).disabled]).toEqual(["Refresh", false]);
});

test("a club can replace the user who invited it only after he has stayed away for weeks", async () => {
  const game = await startGame();
  const [inviter, successor] = strangers(game);
  const own = identityOf(game.standin.at());
  // Passing an id to `at` gives the view of that club, here to control when the inviter was last
  // seen.
  const inviters = identityOf(game.standin.at(inviter.id));
  own.inviterId = inviter.id;
  inviters.lastLogin = game.standin.now;
  await openFriends(game);
  await game.tap("friend/tab_change/item1");
  expect(game.text("friend_tap02/lb_invite")).toBe(inviteCodeOf(game.standin.at().club));
  // The inviter has just signed in, so a box with his name appears in place of the input.
  await game.tap("friend_tap02/btn_modify_inviter");
  expect(game.box()?.content).toContain(inviter.name);
  await game.answer();

  // Moves the inviter's last login back by 22 days, a little over three weeks, and the same button
  // now opens the input.
  inviters.lastLogin -= 22 * DAY;
  await follow(game, ["friend_tap02/btn_modify_inviter", "modify_inviter_input/btn_close"]);
  await game.tap("friend_tap02/btn_modify_inviter");
  // The blanks around the code must not prevent the successor from being found.
  await game.type("modify_inviter_input/elb_name", ` ${inviteCodeOf(successor)} `);
  await game.tap("modify_inviter_input/btn_ok");
  await game.answer();
  await game.answer();
  expect([own.inviterId, game.isShown("modify_inviter_input")]).toEqual([successor.id, false]);

  // The window was left on its second page, but it must open on the contacts again.
  await game.tap("friend/btn_close");
  await game.tap("gamescene_main2/list_exbtn/item4/btn_fun");
  expect(game.isShown(CONTACTS)).toBe(true);
  expect(game.isShown("friend_tap02")).toBe(false);
});

test("when an invited club buys diamonds, the user who invited it gets a share by mail", async () => {
  const { game } = await goShopping(googlePlay);
  const inviter = game.standin.enter("the inviter");
  // Has to be set before the purchase, as the share goes to the inviter known at that time.
  identityOf(game.standin.at()).inviterId = inviter.club.id;
  await buy(game);
  // The inviter's newest mail must carry a tenth of the pack's diamonds, so a pack of 500 would
  // bring him 50. Other fields of the mail are not compared.
  expect(inviter.club.mails.at(-1)).toMatchObject({
    SubType: ENewsType.InvitionBonus,
    IsCanExecute: 1,
    ArrayN32: { ObjN32Array: { 2: PACK_DIAMONDS / 10 } },
  });
});

test("sharing the game counts for the mission to share it", async () => {
  const game = await startGame();
  const heard = recordEvents("TaskShareGame");
  await follow(game, [...entries.UIFriendShare.open, "friend_share/btn_share2"]);
  // Sharing must be reported once, and the windows that led to it must have closed by themselves.
  expect([heard.length, game.openScreens()]).toEqual([1, ["UIMain"]]);
});
