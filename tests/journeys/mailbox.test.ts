import { describe, expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { Mail } from "../../src/proto/msgprotoclass_qz";
import { EMailType, ENewsType as News, EMailTabType as Tab } from "../../src/qz/QGameEnum";
import { mailOf } from "../../standin/world/mail";
import type { MailFields } from "../../standin/world/types";
import { g_game, minutes, seconds, startGame } from "../harness";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

/**
 * Looks the manager up on each call, so that no test keeps one from before a start or reload.
 */
const box = () => g_game.mgr_mail_box;
/**
 * Turns the numeric kinds back into their enum names, so that a failed comparison shows readable
 * words.
 */
const kinds = (tab: Tab) =>
  box()
    .GetMailsByTabType(tab, true)
    .map((mail) => News[mail.mail_sub_type]);

/**
 * Puts a recording handler under each type and returns the list that it fills later. Call it once
 * the game or the login state has been reached, and before the mail arrives.
 */
function recordReactions(...types: EMailType[]): string[] {
  const ids: string[] = [];
  for (const type of types) {
    box().fun_tables.map_new_mail_handler.set(type, (mail) => ids.push(mail.mail_id));
  }
  return ids;
}

describe("the mailbox at login", () => {
  it.each([
    [
      "an established club's earlier mail",
      "established",
      ["Injure_Begin", "League_Reward", "RegularSeason_Rank"],
      ["BonusPack_Platform", "Financial_Wages"],
    ],
    ["a new club's welcome gift", "new", [], ["BonusPack_Platform"]],
  ] as const)("lists %s", async (_, club, league, system) => {
    const game = await startGame({ club });
    expect([kinds(Tab.LeagueMails), kinds(Tab.SystemMails)]).toEqual([league, system]);
    // The call without a tab asks about the mailbox as a whole: it is true as soon as one tab has
    // a prompt, even though the transfer tab has none.
    const dots = [undefined, Tab.SystemMails, Tab.TransferMails].map((tab) =>
      box().IsShowPromptByMailTabType(tab),
    );
    expect(dots).toEqual([true, true, false]);
    // Listing mail at login must not acknowledge it.
    expect(game.timesSent(Command.ReadMail)).toBe(0);
  });

  it("begins with mail that needs attention, and remembers after a reload which mail the user has dealt with", async () => {
    const game = await startGame();
    const { now, club } = game.standin.at();
    // The ages are in seconds before now and are neither ascending nor descending, so the order of
    // sending can't pass for the order by time. Newest first gives 100, 500, 900.
    const [old, dismissed, recent] = [900, 100, 500].map(
      (age) => game.standin.sendMail({ ...mailOf(News.Draft_Begin), TimeStamp: now - age }).Id,
    );
    const order = () =>
      box()
        .GetMailsByTabType(Tab.TransferMails, true)
        .map((it) => it.mail_id);
    await game.reload();
    expect(order()).toEqual([dismissed, recent, old]);

    box().SetPromptOver(dismissed);
    // This id belongs to no mail of the club; the stored text checked below doesn't contain it.
    box().SetPromptOver("123");
    await game.reload();
    expect(order()).toEqual([recent, old, dismissed]);
    // The established club has a mail whose gift is already collected. Its id is stored too,
    // although the test never passes it to SetPromptOver.
    const collected = club.mails.find((mail) => mail.IsExecute)?.Id;
    const stored = g_game.storage_proxy.GetRawItem(`RarAradudER_mail_prompt_over${club.id}`);
    expect(stored).toBe(`${collected};${dismissed}`);
  });
});

// Each row holds the end of the test's name, the mails as kind and age in days, and the expected
// order as indexes into those mails. In the third row, the won cup match (index 2, four days old)
// comes first; the two lost ones follow as 1 and 0, because two days is newer than three.
it.each<[string, [kind: News, age: number][], number[]]>([
  [
    "lists the newest mail first",
    [
      [News.Cup_Win, 9],
      [News.Cup_Win, 1],
      [News.Cup_Win, 5],
    ],
    [1, 2, 0],
  ],
  [
    "begins with mail that needs attention, even if it is older",
    [
      [News.Cup_Lose, 0],
      [News.Cup_Win, 7],
    ],
    [1, 0],
  ],
  [
    "ends with the mail that needs no attention, newest first",
    [
      [News.Cup_Lose, 3],
      [News.Cup_Lose, 2],
      [News.Cup_Win, 4],
    ],
    [2, 1, 0],
  ],
  [
    "lists no mail of another tab",
    [
      [News.Draft_Begin, 1],
      [News.Cup_Win, 2],
    ],
    [1],
  ],
])("a tab of the mailbox %s", async (_, mails, order) => {
  // A new club starts with an empty league tab, so whatever is listed there comes from the row
  // being tested.
  const { now } = (await startGame({ club: "new", noGuides: true })).standin.at();
  const records = mails.map(([kind, age], index) => {
    // The index serves as the id, which lets the listed mail be compared with the expected
    // indexes. IsDisplay must be 1, or the mail would be left out.
    const fields = { Id: String(index), IsDisplay: 1, IsRead: 1, TimeStamp: now - age * DAY };
    return new Mail({ ...mailOf(kind), ...fields });
  });
  box().DisposeNewMail(records);
  const listed = box().GetMailsByTabType(Tab.LeagueMails, true);
  expect(listed.map((mail) => Number(mail.mail_id))).toEqual(order);
});

it("the mailbox leaves out mail that is hidden, expired or of an unknown kind, and marks unclaimed prizes and bulletins with a red corner", async () => {
  const { now } = (await startGame()).standin.at();
  // The fourth number is the time at which the gift ends, in seconds; the cases below show that 0
  // stands for no end and that a gift ending right now has lapsed.
  const gift = (end: number) => mailOf(News.BonusPack_Platform, { numbers: [1, 1, 1, end] });
  const bulletin = (title: string) => mailOf(News.Announcement_Common, { texts: [title] });
  // The two flags are independent: mail can be listed without a corner, but mail that isn't listed
  // must not have one either.
  const cases: [string, MailFields, listed: boolean, corner: boolean][] = [
    ["a lost cup match", mailOf(News.Cup_Lose), true, false],
    ["one with a prize", { ...mailOf(News.Cup_Lose), IsCanExecute: 1 }, true, true],
    ["a collected prize", { ...mailOf(News.Cup_Win), IsCanExecute: 1, IsExecute: 1 }, true, false],
    ["routine", mailOf(News.Financial_Wages), true, false],
    ["hidden", { ...mailOf(News.Cup_Win), IsDisplay: 0 }, false, false],
    ["an unknown kind", mailOf(4999 as News), false, false],
    ["a running gift", gift(now + 60), true, true],
    ["a lapsed gift", gift(g_game.GetServerTime()), false, false],
    ["a gift without an end", gift(0), true, true],
    ["a bulletin", bulletin("notice_title1"), true, true],
    ["the gift-code bulletin while codes are off", bulletin("notice_title3"), false, false],
  ];
  g_game.mgr_role_info.is_active_code_enable = false;
  for (const [index, [name, fields, listed, corner]] of cases.entries()) {
    // All cases share one mailbox, so each needs an id of its own to be found among the earlier
    // ones.
    const Id = String(index + 1);
    box().DisposeNewMail([new Mail({ Id, IsDisplay: 1, IsRead: 1, ...fields })]);
    // The cases mix league and system mail, hence the search through both tabs.
    const all = [Tab.LeagueMails, Tab.SystemMails].flatMap((tab) => box().GetMailsByTabType(tab));
    const found = all.some((mail) => mail.mail_id === Id);
    expect(found, name).toBe(listed);
    expect(box().IsShowPromptByMailId(Id), name).toBe(corner);
  }
});

describe("new mail", () => {
  it("is acknowledged in a single request, and each mail is handled only once", async () => {
    const game = await startGame();
    // Both types record into one list, so the order across types is checked as well.
    const reactions = recordReactions(EMailType.Transfer, EMailType.Cup);
    const heard = recordEvents("MailBoxRefresh", "GET_PLAYER_MANAGE_DATA");
    const mails = [News.Cup_Win, News.Transfer_SoldPlayer, News.Cup_Lose].map((kind) =>
      game.standin.sendMail(mailOf(kind)),
    );
    // The copies are made while the mails are still unread, since the server's objects change once
    // they are acknowledged. Handing them in later imitates a second delivery, which must cause no
    // further reaction.
    const copies = mails.map((mail) => new Mail(mail));
    await game.skip(minutes(1));
    box().DisposeNewMail(copies);
    await game.settle();

    expect(reactions).toEqual(mails.map((mail) => mail.Id));
    // Three mails cause three refreshes but a single request for the club's data. The events come
    // without arguments, so the flattened list holds just their names.
    expect(heard.flat()).toEqual([...Array(3).fill("MailBoxRefresh"), "GET_PLAYER_MANAGE_DATA"]);
    expect(game.timesSent(Command.ReadMail)).toBe(1);
    expect(mails.map((mail) => mail.IsRead)).toEqual([1, 1, 1]);
  });

  it("is handled when the server announces it, even if a refresh of the mailbox has listed it before", async () => {
    const game = await startGame();
    const reactions = recordReactions(EMailType.Cup);
    const { Id } = game.standin.sendMail(mailOf(News.Cup_Win));
    // Sends the mailbox's own request by hand, so that the mail gets listed by a refresh before
    // the server announces it.
    const { sendCmd, sendMsg } = box().ReqData();
    g_game.net.SendHttpEx(sendCmd, sendMsg, (reply) => box().UpdateFromMessage(reply));
    await game.settle();
    // Being listed leaves the mail unread and unhandled; otherwise the later announcement would
    // find nothing left to do.
    expect([box().GetMailById(Id)?.is_read, reactions]).toEqual([false, []]);
    await game.skip(minutes(1));
    expect(reactions).toEqual([Id]);
  });

  it("is handled only after the sign-in if it comes before the mailbox is loaded", async () => {
    const game = await startGame();
    const mail = game.standin.sendMail({ ...mailOf(News.Cup_Win), IsCanExecute: 1, IsExecute: 1 });
    // Stops in the login state, before the mailbox has been loaded. The recorder is set up after
    // this, on the manager that will receive the mail.
    await game.reload("Login");
    const reactions = recordReactions(EMailType.Cup);
    // The same mail is handed in twice while it has to wait, yet its handler may run just once
    // after the sign-in.
    box().DisposeNewMail([new Mail(mail), new Mail(mail)]);
    expect(reactions).toEqual([]);
    await game.reachState();
    await game.settle();
    expect([reactions, mail.IsRead]).toEqual([[mail.Id], 1]);
  });
});

it("collecting a gift by mail can be retried after a failure, but the gift is paid only once", async () => {
  const game = await startGame({ allowErrors: ["Code=3501"] });
  const [gift] = box().GetMailsByTabType(Tab.SystemMails, true);
  const { gold } = g_game.mgr_currency;
  // Tries to collect, answers a message if one appears, and returns the mail's flag with the gold
  // gained since the start, not since the last attempt.
  const collect = async () => {
    box().ExecuteMail(gift);
    await game.settle();
    if (game.box()) await game.answer();
    return [gift.is_execute, g_game.mgr_currency.gold - gold];
  };
  // The fault uses itself up on one request: the first attempt gains 0, the second 80,000, and the
  // third leaves the total at 80,000.
  game.standin.faults.add(Command.GetMailBonus, { code: 3501 });
  expect(await collect()).toEqual([false, 0]);
  expect(await collect()).toEqual([true, 80_000]);
  expect(await collect()).toEqual([true, 80_000]);
});

it("a gift by mail counts as collected if the server says that another device has collected it", async () => {
  const game = await startGame({ allowErrors: ["network error Code="] });
  const [gift] = box().GetMailsByTabType(Tab.SystemMails, true);
  const { mails } = game.standin.at().club;
  // Changes the server's mail alone; the client still holds the gift as uncollected and therefore
  // sends its request.
  required(mails.find(({ Id }) => Id === gift.mail_id)).IsExecute = 1;
  box().ExecuteMail(gift);
  await game.wait(seconds(2));
  expect(game.box()).toBeDefined();
  expect(gift.is_execute).toBe(true);
});

it("accepting an invitation to a higher league marks its mail as accepted", async () => {
  const game = await startGame();
  const heard = recordEvents("MAILS_BOX_LEAGUE_LEVEL_SKIP_SUCCESS");
  const { Id } = game.standin.sendMail(
    mailOf(News.League_LevelSkip, { numbers: [7, 7400, 0, 7600] }),
  );
  await game.skip(minutes(1));
  box().SendLeagueLevelSkip(box().GetMailById(Id));
  await game.settle();
  // An event is recorded as its name followed by its arguments, so index 1 is the first argument,
  // here the first of the mail's numbers.
  expect(heard[0][1]).toBe(7);
  // The third number was sent as 0 and turns to 1 once the invitation is accepted.
  expect(box().GetMailById(Id)?.GetN32(2)).toBe(1);
});
