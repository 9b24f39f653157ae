import { expect, it } from "vitest";
import { DAY } from "../../content/facts/season";
import { List, Tab } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ENewsType as News } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { coachesOf } from "../../standin/training/coaches";
import { mailOf } from "../../standin/world/mail";
import { leagueClubs } from "../../standin/world/state";
import { movePlayer } from "../../standin/world/transfers";
import { g_game, minutes, seconds, startGame } from "../harness";
import entries from "../support/entries/mail";
import { MAIL_LIST, turnTo } from "../support/mailWindow";
import { follow } from "../support/screenEntry";

type Game = Awaited<ReturnType<typeof startGame>>;

const { open: OPEN, close: CLOSE } = entries.UIMailMain;
/**
 * Tabs count from 0, the one selected when the window is opened afresh. Item 1 holds the transfer
 * news, item 2 the system's mail.
 */
const TRANSFER_DOT = "mailbox/tab_fun/item1/spt_corner";
const SYSTEM_DOT = "mailbox/tab_fun/item2/spt_corner";

const stateOf = (game: Game, row: string) => ({
  button: game.text(`${row}/btn_fun`),
  corner: game.isShown(`${row}/spt_corner`),
});

it("a prize that arrives by mail during play can be claimed, and stays claimed after a new sign-in", async () => {
  const game = await startGame();
  const { gold } = g_game.mgr_currency;
  game.standin.sendMail({ ...mailOf(News.Cup_Win, { numbers: [2, 20_000] }), IsCanExecute: 1 });
  await game.skip(minutes(1));
  await follow(game, OPEN);
  const row = `${MAIL_LIST}/#0`;
  expect(stateOf(game, row)).toEqual({ button: "Claim", corner: true });
  await game.tap(`${row}/btn_fun`);
  await game.answer();
  expect(stateOf(game, row)).toEqual({ button: "Claimed", corner: false });
  expect(g_game.mgr_currency.gold).toBe(gold + 20_000);

  // After a new sign-in the state has to come from the server, which shows that the claim was
  // recorded there and paid just once.
  await game.reload();
  await follow(game, OPEN);
  expect(stateOf(game, await turnTo(game, News.Cup_Win))).toEqual({
    button: "Claimed",
    corner: false,
  });
  expect(g_game.mgr_currency.gold).toBe(gold + 20_000);
});

it("a prize by mail keeps its claim button, red corner and red dot when claiming it fails", async () => {
  const game = await startGame({ allowErrors: ["Code=3501"] });
  await follow(game, OPEN);
  const row = await turnTo(game, News.BonusPack_Platform);
  const claim = async () => {
    await game.tap(`${row}/btn_fun`);
    await game.answer();
    return { ...stateOf(game, row), dot: game.isShown(SYSTEM_DOT) };
  };
  // Nothing here removes the fault before the second claim, which is expected to succeed, so the
  // test counts on it striking once.
  game.standin.faults.add(Command.GetMailBonus, { code: 3501 });
  expect(await claim()).toEqual({ button: "Claim", corner: true, dot: true });
  await game.reload();
  // row was found before the reload and is used again, so the tab that holds the mail must be
  // selected for the path to fit.
  await follow(game, [...OPEN, "mailbox/tab_fun/item2"]);
  expect(stateOf(game, row)).toEqual({ button: "Claim", corner: true });
  expect(await claim()).toEqual({ button: "Claimed", corner: false, dot: false });
});

it("the claim button of a mail without a prize is gray, and a tap on it clears the red corner", async () => {
  const game = await startGame();
  // Place 7 without an amount, so there is nothing to pay. The gray button still takes the tap,
  // which clears the corner but leaves the caption at Claim instead of Claimed.
  const { Id } = game.standin.sendMail(mailOf(News.RegularSeason_Rank, { numbers: [7] }));
  await game.skip(minutes(1));
  await follow(game, OPEN);
  const row = await turnTo(game, News.RegularSeason_Rank, Id);
  const claim = `${row}/btn_fun`;
  expect(stateOf(game, row)).toEqual({ button: "Claim", corner: true });
  expect(game.control(claim).gray).toBe(true);
  await game.tap(claim);
  expect(stateOf(game, row)).toEqual({ button: "Claim", corner: false });
});

it("the mail window keeps its tab and each tab's scroll position until it is closed", async () => {
  const game = await startGame({ everyMail: true });
  await follow(game, OPEN);
  const place = () => ({
    tab: game.control("mailbox/tab_fun", Tab).selectedIndex,
    scroll: game.control(MAIL_LIST, List).scrollBar.value,
  });
  await game.tap("mailbox/tab_fun/item1");
  await game.drag(MAIL_LIST, { y: -200 });
  // The drag is checked to have moved the list by more than 100, since a position of 0 could not
  // be told from a reset one.
  const left = place();
  expect(left.scroll).toBeGreaterThan(100);
  await game.tap("mailbox/tab_fun/item2");
  expect(place()).toEqual({ tab: 2, scroll: 0 });
  await follow(game, [
    "mailbox/tab_fun/item1",
    `${MAIL_LIST}/#3/btn_fun`,
    "basketballer_bg/btn_close",
  ]);
  expect(place()).toEqual(left);

  await follow(game, [...CLOSE, ...OPEN]);
  expect(place()).toEqual({ tab: 0, scroll: 0 });
  // The event's argument chooses the tab. Its list starts at the top, though it was scrolled
  // before the window was closed.
  await follow(game, ["mailbox/btn_close", () => g_game.message.Send(EGameEvent.MailMainOpen, 1)]);
  expect(place()).toEqual({ tab: 1, scroll: 0 });
});

it("the mail window's transfer tab says that it is empty until news of a transfer arrives", async () => {
  const game = await startGame();
  await follow(game, [...OPEN, "mailbox/tab_fun/item1"]);
  expect(game.isShown("mailbox/lb_desc")).toBe(true);
  expect(game.isShown(TRANSFER_DOT)).toBe(false);
  const at = game.standin.at();
  const [from, to] = leagueClubs(at.world).filter((club) => club !== at.club);
  const [player] = from.players;
  // The test sends no mail of its own: the transfer between two other clubs has to produce the
  // news.
  movePlayer(at, { player, from, to, price: 300_000 });
  await game.skip(minutes(1));
  expect(game.isShown("mailbox/lb_desc")).toBe(false);
  expect(game.isShown(TRANSFER_DOT)).toBe(true);
  expect(game.text(`${MAIL_LIST}/#0/rlb_text`)).toMatch(
    new RegExp(`^${to.name} signed .+ for <Gold>300K`),
  );
});

it("a mail keeps its red corner until its button is tapped, or its text if it has no button", async () => {
  const game = await startGame();
  const [{ person }] = coachesOf(game.standin.at());
  const numbers = [900, 1];
  // The 1 marks the signing as that of a coach, and the id says which one, so that the button
  // leads to the training window.
  game.standin.sendMail(mailOf(News.Transfer_GotNewPlayer, { numbers, ids: [person.id] }));
  game.standin.sendMail(mailOf(News.Transfer_AutoBidFailedNotify, { numbers }));
  await game.skip(minutes(1));
  await game.answer();
  // Opens the transfer tab and leaves it again: looking at the list must not clear any mark.
  await follow(game, [...OPEN, "mailbox/tab_fun/item1", "mailbox/tab_fun/item0"]);
  const won = await turnTo(game, News.Transfer_GotNewPlayer);
  const outbid = await turnTo(game, News.Transfer_AutoBidFailedNotify);
  const dots = () =>
    [`${won}/spt_corner`, `${outbid}/spt_corner`, TRANSFER_DOT].map((it) => game.isShown(it));
  expect(dots()).toEqual([true, true, true]);
  await game.tap(`${outbid}/img_bg2`);
  // The tab's dot stands for its mails together: it stays on while one still has a corner and goes
  // out with the last.
  expect(dots()).toEqual([true, false, true]);
  await follow(game, [`${won}/btn_fun`, "playertraining/btn_close"]);
  expect(dots()).toEqual([false, false, false]);
});

it("a tab of the mail window adds its new mail when it is uncovered, but no mail that belongs to another tab", async () => {
  const game = await startGame({ everyMail: true });
  await follow(game, [...OPEN, "mailbox/tab_fun/item1", `${MAIL_LIST}/#0/btn_fun`]);
  const receive = async (kind: News) => {
    game.standin.sendMail(mailOf(kind));
    await game.skip(minutes(1));
  };
  const first = `${MAIL_LIST}/#0`;
  // Comes while another window covers the list and must be on top when that closes. The bankruptcy
  // mail below comes with the list in view and belongs to another tab, so the first row must stay
  // the same.
  await receive(News.Draft_Begin);
  await game.tap("basketballer_bg/btn_close");
  expect(game.text(`${first}/rlb_name`)).toBe("New draft prospects");

  await follow(game, [`${first}/btn_fun`, "market/btn_close"]);
  await receive(News.Bankruptcy_4);
  expect(game.text(`${first}/rlb_name`)).toBe("New draft prospects");
});

it("tapping an invitation to a higher league accepts that one, not one that has come since", async () => {
  const game = await startGame({ everyMail: true });
  await follow(game, OPEN);
  await game.tap(`${await turnTo(game, News.League_LevelSkip)}/btn_fun`);
  expect(game.box()?.content).toMatch(/: 76.35\n.+: 74.1$/);
  // Arrives while the question about the first invitation is still open, so the answer has to go
  // to the mail that was tapped and not to the latest of its kind.
  const other = game.standin.sendMail(mailOf(News.League_LevelSkip, { numbers: [9, 0, 0, 0] }));
  await game.skip(minutes(1));
  await game.answer();
  const { leagueLevel } = game.standin.at().club;
  expect(game.box()?.content).toContain(g_game.tools.GetLeagueName(leagueLevel + 1));
  await game.answer();
  // Still 0 as sent, so this invitation has not been accepted. If the mail were absent, the result
  // would be undefined and the check would fail.
  expect(g_game.mgr_mail_box.GetMailById(other.Id)?.GetN32(2)).toBe(0);
});

// The last two columns are the screen that must be open after the answer and how often the
// acceptance is sent: in a union, the client refuses by itself.
it.each([
  ["lets a club without a union join", false, "UIUnionDetail", 1],
  ["shows a message and sends no request if the club is already in a union", true, "UIMailMain", 0],
])("accepting a union's invitation %s", async (_, union, screen, requests) => {
  const game = await startGame({ everyMail: true, union });
  await follow(game, OPEN);
  await game.tap(`${await turnTo(game, News.Union_Invite)}/btn_fun`);
  await game.answer();
  if (union) expect(game.box()?.content).toContain("already in a union");
  expect(game.openScreens()).toContain(screen);
  expect(game.timesSent(Command.AcceptUnionInvitation)).toBe(requests);
});

it("the trophy window doesn't open for a mail without a trophy", async () => {
  const game = await startGame();
  const { Id } = game.standin.sendMail(mailOf(News.Draft_Begin));
  await game.skip(minutes(1));
  const mail = g_game.mgr_mail_box.GetMailById(Id);
  // Sends the event directly instead of tapping a button, so the trophy window itself has to turn
  // down a mail that carries no trophy.
  await follow(game, [
    ...OPEN,
    () => g_game.message.Send(EGameEvent.MailGetLeagueRewardOpen, mail),
  ]);
  expect(game.openScreens().filter((name) => /Mail|Reward/.test(name))).toEqual(["UIMailMain"]);
});

it.each([
  ["a player's recovery reloads the roster", News.Injure_End, Command.GetRoster],
  ["a retirement reloads the missions", News.PlayerRetirement, Command.OpenTask],
  ["an invited friend reloads the missions", News.Social_Invitation_Succeed, Command.OpenTask],
  [
    "a gift from the operator refreshes the balances",
    News.GMCommand_AddCurrency,
    Command.HeartJump,
  ],
  ["ticket income refreshes the balances", News.Financial_Tickets, Command.HeartJump],
])("new mail about %s at once", async (_, kind, command) => {
  const game = await startGame();
  // Counted before the mail is sent. Exactly one more request must have gone out two seconds
  // later, so a reload that happens twice fails as well.
  const before = game.timesSent(command);
  game.standin.sendMail(mailOf(kind));
  // Not on a heartbeat, which would bring the currencies by itself.
  g_game.mgr_recharge.SendSynProductInfo();
  await game.wait(seconds(2));
  expect(game.timesSent(command)).toBe(before + 1);
});

it("the club gets a mail when a player has recovered, and one that says when its membership ends", async () => {
  const game = await startGame();
  const { club, now } = game.standin.at();
  // Times are in seconds. The injury ends after a minute and the membership after two days, so
  // skipping one day brings the recovery as well as the notice ahead of the end.
  club.players[0].injury = { id: 1, until: now + 60 };
  club.supporterUntil = now + 2 * DAY;
  await game.skip(seconds(DAY));
  await follow(game, OPEN);
  expect(game.text(await turnTo(game, News.Injure_End))).toContain("has recovered");
  const end = g_game.tools.ConvertTimeDesc(club.supporterUntil);
  expect(game.text(await turnTo(game, News.Bet_Supporter_expire))).toContain(`ends on ${end}`);
});
