import { expect, it } from "vitest";
import { Label } from "../../src/engine";
import { ERechargeType, EMatchType as Match, ENewsType as News } from "../../src/qz/QGameEnum";
import { mailOf } from "../../standin/world/mail";
import { g_game, minutes, startGame } from "../harness";
import { AWKWARD_NAMES, giveNames } from "../support/awkwardNames";
import entries from "../support/entries/mail";
import { turnTo } from "../support/mailWindow";
import { misprints } from "../support/misprints";
import { follow } from "../support/screenEntry";

/**
 * The member names of the enum. News is used in both directions: News[kind] turns a name into its
 * number for turnTo, and a number back into a name for failure messages. BODIES is a Record over
 * this type, so a new kind of mail does not pass the type check until its text is added there.
 */
type Kind = keyof typeof News;

/** A piece of each sample's text, with its values in their places. "@" is any name. */
const BODIES: Record<Kind, string> = {
  Transfer_AutoBidFailed: "bidding for @ has passed your max bid",
  Transfer_GotNewPlayer: "signed @ for <Gold>620K.",
  Transfer_SoldPlayer: "sold @ for <Gold>500K. After tax you receive <Gold>450K.",
  Transfer_LeagueBought: "Summit Pines signed @ for <Gold>780K.",
  Transfer_BuyPlayerFailed: "",
  Transfer_LeagueSold: "Summit Pines sold @ for <Gold>210K.",
  Transfer_MyMemberSold: "",
  Transfer_AutoBidFailedNotify: "Summit Pines bid <Gold>340K for @.",
  Transfer_PlayerRecycledBySystem: "bought @ from you for <Gold>100K.",
  Injure_Begin: "@ is hurt: Sprained ankle. Days until he is back: 4.",
  Injure_End: "@ has recovered",
  PlayerRetirement: "everyone at Harbor Falcons",
  Cup_Win: "the cup is yours! Your prize: <Gold>400K",
  Cup_Lose: "ended in round 3. Your prize: <Gold>15K",
  Cup_Nation_Win: "group game in the National Cup: <Diamond>20",
  Cup_Nation_Lose: "runner-up in the National Cup. Your prize: <Gold>250K",
  Cup_Nation_Stage: "next stage",
  RegularSeason_Rank: "second in the league. Your prize: <Gold>150K",
  League_Reward: "season 11 awards",
  League_LevelSkip: "invited to move up",
  League_WonderfulGame: "Top player: @, 38 pts, 11 reb, 3 stl\n@ won it at the buzzer!",
  FriendlyMatch_AcceptInvitation: "Summit Pines accepted",
  FriendlyMatch_AppearanceAward: "a friendly: <Gold>5K",
  RechargeSucceed: "received <Diamond>60.",
  InvitionBonus: "Your reward: <Diamond>6",
  Refund: ":0. for ¥6.00 .order 70412. has been refunded@60",
  BonusPack_Platform: "for you: <Gold>80K <Diamond>50",
  BonusPack_CeShiFu: "<Diamond>200, <Gold>120K and a 7-day",
  Announcement_Common: "Maintenance in 1d 0",
  Draft_Begin: "prospects are known",
  Draft_Scout_Fin: "scouts are back",
  Draft_Report_Ready: "draft is over",
  Bankruptcy_1: "grows by 5% a day. @\nIf it passes <Gold>500K",
  Bankruptcy_2: "day 2 with a debt above <Gold>500K, at 5% @ After 7 days @ sell your 3 ",
  Bankruptcy_3: "day 4 with a debt above <Gold>500K, @ sold <Diamond>40 @ paid off <Gold>200K",
  Bankruptcy_4: "have recovered",
  Bankruptcy_5: "more than <Gold>500K for 7 days",
  Bankruptcy_6: "After 8 days @ start over with at least <Gold>200K",
  GMCommand_AddCurrency: "added <Diamond>30 to",
  Financial_Arena_Upgrade_Complete: "builders have finished",
  Financial_Luxury_Tax: "receive <Gold>10K from the day's luxury tax",
  Financial_Luxury_Tax_Spend: "paid <Gold>50K in luxury tax",
  Financial_Tickets: "earned <Gold>140K from",
  Financial_Wages: "paid @K for the day",
  Social_Invitation_Succeed: "Summit Pines joined",
  Social_Invitated: "received <Diamond>100 for",
  Social_Be_Added_Friend: "Summit Pines added you",
  Bet_Reward: "picks: 4@ share of the pool: <Gold>86K",
  Bet_Rank_Reward: "No. 8 in winnings. Your prize: <Diamond>100",
  Bet_RDistribute_Remaining_Bonus: "Your share: <Gold>12K",
  Bet_Supporter_expire: "ends on 20@:0.",
  Union_Kick_Out: "removed from @",
  Union_Invite: "invited to join @",
  Union_Join: "member of @",
  Union_Quit: "left @",
  Union_Appoint: "in @ is now Deputy",
};
const KINDS = Object.keys(BODIES) as Kind[];
/** Long mails: the row shows only how they begin, and its button the rest. */
const LONG: Kind[] = ["Bankruptcy_1", "Bankruptcy_2"];
/**
 * Makes a regular expression of a piece: "signed @ for" becomes "signed .+ for", so a name needs
 * at least one character and can't span a line break. The piece may stand anywhere in the text
 * unless it has its own ^ or $. Other special characters keep their meaning, so a literal question
 * mark must be escaped. An empty piece accepts nothing but an empty text.
 */
const pattern = (piece: string) => new RegExp(piece ? piece.replaceAll("@", ".+") : "^$");
/** English spells the first places out. */
const figures = (text: string) =>
  [...new Set(text.replace(/second in/, "2 in").match(/\d+|<\w+>/g))].sort();

async function openSamples(language?: "EN" | "CN") {
  const game = await startGame({ everyMail: true, language });
  await follow(game, entries.UIMailMain.open);
  return game;
}

async function readSamples(language: "EN" | "CN") {
  const game = await openSamples(language);
  const rows = [];
  for (const kind of KINDS) {
    const row = await turnTo(game, News[kind]);
    const { layout } = game.control(`${row}/rlb_text`, Label);
    const isCut = layout.runs.some(({ text }) => text.endsWith("…"));
    rows.push({
      kind,
      isCut,
      title: game.text(`${row}/rlb_name`),
      body: game.text(`${row}/rlb_text`),
    });
  }
  return rows;
}

it("every kind of mail has a complete text in both languages, with the same numbers and currencies in each", async () => {
  // The awaits in the array run one after the other, so the Chinese game starts when the English
  // one has been read to the end.
  const [english, chinese] = [await readSamples("EN"), await readSamples("CN")];
  for (const [index, { kind, body }] of english.entries()) {
    expect.soft(body, kind).toMatch(pattern(BODIES[kind]));
    // figures drops repeats and sorts the rest, because the languages may put the values in a
    // different order. A text that has no figures gives null from match, which makes an empty set,
    // so both sides must then be without them.
    expect.soft(figures(chinese[index].body), kind).toEqual(figures(body));
    if (body) expect.soft(chinese[index].body, kind).toMatch(/\p{Script=Han}/u);
  }
  // Comparing the filtered rows with an empty list makes a failure print the rows concerned, with
  // their kind and text.
  const isFaulty = ({ kind, title, isCut }: (typeof english)[0]) =>
    !title || (isCut && !LONG.includes(kind));
  expect([...english, ...chinese].filter(isFaulty)).toEqual([]);
});

it.each([
  ["that looks like markup", AWKWARD_NAMES.markup],
  ["made of the widest letters", AWKWARD_NAMES.widest],
])("every kind of mail shows a name %s unchanged and in full", async (_, name) => {
  const game = await startGame({ everyMail: true, stopAt: "page" });
  giveNames(game.standin.world, [name]);
  await game.reachState();
  await follow(game, entries.UIMailMain.open);
  for (const kind of KINDS) {
    const row = await turnTo(game, News[kind]);
    // Here the text is compared with the raw name: markup in it has to appear as typed. misprints
    // is then asked again for every kind, as turnTo has moved on to another mail.
    if (kind === "Transfer_LeagueBought") expect(game.text(`${row}/rlb_text`)).toContain(name);
    expect.soft(misprints(), kind).toEqual([]);
  }
});

it("a mail's wording depends on the numbers and names that the server sends with it", async () => {
  const game = await startGame();
  // The product ids of a recharge type; rows of other types yield an empty array, which flatMap
  // removes. product keeps the first id as an array of one, ready to serve as a mail's texts, or
  // an empty array if there is none.
  const products = (kind: ERechargeType) =>
    g_game.zdb.recharge.rows.flatMap((row) => (row.RechargeType === kind ? row.ProductID : []));
  const product = (kind: ERechargeType) => products(kind).slice(0, 1);
  const [coach, sides] = [
    ["Pat Reed", "Pines"],
    ["Home", "Away", "Late", "Star"],
  ];
  const { Gold, NoviceGift, SUPPORTER } = ERechargeType;
  // Numbers and texts are read by position, and their meaning depends on the kind. For Cup_Win, 5,
  // 0, 8 stands for round 5, no gold and 8 diamonds, and the zero is left out of the text. For
  // League_WonderfulGame, 99, 101, 2 gives the points of Home and Away and two overtimes, and the
  // winner is named first. The ranks 1500 and 1000 test the two sides of a limit: the first
  // appears as 1000+, the second as itself. Cases with few or unknown values pin down what the
  // text falls back to.
  const cases: [News, numbers: number[], texts: string[], body: string][] = [
    [News.Cup_Win, [5, 0, 8], [], "game in round 5. Your prize: <Diamond>8"],
    [News.Cup_Lose, [7, 0, 0], [], "reached the cup final"],
    [News.Cup_Lose, [2, 0, 0], [], "ended in round 2.$"],
    [News.Cup_Nation_Win, [1, 900, 0, 0, 0, Match.COUNTRY_CUP_KNOCKOUT], [], "next round@900"],
    [News.RegularSeason_Rank, [7, 900], [], "No. 7 in"],
    [News.League_WonderfulGame, [99, 101, 1], sides, ""],
    [
      News.League_WonderfulGame,
      [99, 101, 2, 1],
      sides,
      "2 overtimes for Away to beat Home 101:99.\nLate ",
    ],
    [News.League_WonderfulGame, [101, 99, 0, 1], sides, "^Home beat Away 101:99, and Late "],
    [News.Transfer_GotNewPlayer, [900, 1], coach, "coach Pat Reed for <Gold>900"],
    [News.Transfer_AutoBidFailed, [1], coach, "coach Pat Reed"],
    [News.Transfer_LeagueSold, [], [], "Harbor Falcons sold XXX for <Gold>0"],
    [News.Bet_Reward, [1], [], "^Correct picks: 1\\. That is too few"],
    [News.Bet_Rank_Reward, [2, 1500, 5], [], "No. 1000\\+ in accuracy"],
    [News.Bet_Rank_Reward, [1, 1000, 5], [], "No. 1000 in winnings"],
    [News.RechargeSucceed, [900, 0], product(Gold), "received <Gold>900"],
    [News.RechargeSucceed, [1, 30], product(SUPPORTER), "30 days"],
    ...products(NoviceGift).map((id): (typeof cases)[0] => [
      News.RechargeSucceed,
      [0, 0, 2],
      [id],
      "Camp tab",
    ]),
    [News.RechargeSucceed, [900], ["unknown"], ""],
    [
      News.Refund,
      [3, 60, 0],
      ["refund_mail", "refund_mail_title", "1", "unknown"],
      "for \\? @back. $",
    ],
    [News.GMCommand_AddCurrency, [0, 0], ["Hello", "[b]grant_mail"], "^\\[b]grant_mail$"],
    [
      News.Announcement_Common,
      [],
      ["notice_title1", "7", "no", "100", "May"],
      "^Maintenance in May$",
    ],
    [News.BonusPack_Platform, [1, 2, 2, 2 ** 31 - 1, 900, 0, 0, 0, 999_999], [], "for you: $"],
  ];
  // Several cases share a kind, so the ids are kept in the order of the cases and used to pick the
  // right row.
  const ids = cases.map(
    ([kind, numbers, texts]) => game.standin.sendMail(mailOf(kind, { numbers, texts })).Id,
  );
  // As old mail, which triggers nothing.
  game.standin.at().club.newMailIds = [];
  await game.reload();
  await follow(game, entries.UIMailMain.open);
  for (const [index, [kind, , , body]] of cases.entries()) {
    const row = await turnTo(game, kind, ids[index]);
    expect.soft(game.text(`${row}/rlb_text`), News[kind]).toMatch(pattern(body));
  }
});

// close is the path of the screen's close button, or empty if a tap outside closes it. The first
// pattern takes the transfer kinds except Transfer_PlayerRecycledBySystem, the last one the
// announcement and the six bankruptcy mails.
it.each<[screen: string, kinds: Kind[], close: string]>([
  [
    "UITeamPlayers",
    [
      ...KINDS.filter((kind) => /^Transfer_(?!PlayerRecycled)/.test(kind)),
      "Injure_Begin",
      "Injure_End",
    ],
    "basketballer_bg/btn_close",
  ],
  ["UIEventNationalCupMain", ["Cup_Nation_Stage"], ""],
  ["UIEventLeagueReward", ["League_Reward"], ""],
  ["UIChallengeResult", ["League_WonderfulGame"], ""],
  ["UIMySchedule", ["FriendlyMatch_AcceptInvitation"], ""],
  ["UIMarketMain", ["Draft_Begin", "Draft_Scout_Fin"], "market/btn_close"],
  ["CMailDraftResult", ["Draft_Report_Ready"], ""],
  ["UIRole", ["Social_Be_Added_Friend"], ""],
  ["UIUnionqLis", ["Union_Kick_Out", "Union_Join", "Union_Quit", "Union_Appoint"], ""],
  [
    "UIMessageboxBulletin",
    KINDS.filter((kind) => /^(Announcement|Bankruptcy)/.test(kind)),
    "messagebox_bulletin/btn_ok",
  ],
])(
  "a mail's button opens the screen %s, and the mail loses its red corner",
  async (screen, kinds, close) => {
    const game = await openSamples();
    for (const kind of kinds) {
      await game.tap(`${await turnTo(game, News[kind])}/btn_fun`);
      expect(game.openScreens(), kind).toContain(screen);
      await (close ? game.tap(close) : game.tapOutside());
      const row = await turnTo(game, News[kind]);
      expect(game.isShown(`${row}/spt_corner`), kind).toBe(false);
      expect(game.text(`${row}/btn_fun`), kind).not.toContain("Claim");
    }
  },
);

it("the button of a mail about luxury tax explains how the tax was calculated", async () => {
  const game = await openSamples();
  await game.tap(`${await turnTo(game, News.Financial_Luxury_Tax)}/btn_fun`);
  // 90K shared by 9 comes to 10K, the same amount that the mail's text announces.
  expect(game.box()?.content).toMatch(/collected: 90K\n.+: 9\n.+: 10K\nPaid by: Summit Pines/);
  await game.answer();
  await game.tap(`${await turnTo(game, News.Financial_Luxury_Tax_Spend)}/btn_fun`);
  // The expected lines follow from the rate that the game itself returns. If it were 1.5, for
  // example, start would be 300 and the rest 400 - 300 = 100, of which 50.00% is the 50K paid. The
  // pattern below takes what follows the colon in each line.
  const start = 200 * g_game.mgr_finance.GetLuxuryRateStartPrecent();
  expect(game.box()?.content.match(/(?<=: ).+/g)).toEqual(
    [200, 180, start, 400 - start].map((it) => `${Math.round(it)}K`).concat("50.00%", "50K"),
  );
});

it("claiming a prize by mail pays the amount announced, and shows a trophy for first and second places", async () => {
  const game = await openSamples();
  // Gold is given in thousands and diamonds singly, and both must agree with the amounts in
  // BODIES. A trophy names the image that has to appear; without one the trophy window must stay
  // closed.
  const prizes: [News, gold: number, diamonds: number, trophy?: string][] = [
    [News.Cup_Win, 400, 0, "bg_cup5"],
    [News.Cup_Lose, 15, 0],
    [News.Cup_Nation_Win, 0, 20],
    [News.Cup_Nation_Lose, 250, 0, "bg_cup4"],
    [News.RegularSeason_Rank, 150, 0, "bg_cup2"],
    [News.FriendlyMatch_AppearanceAward, 5, 0],
    [News.InvitionBonus, 0, 6],
    [News.BonusPack_Platform, 80, 50],
    [News.BonusPack_CeShiFu, 120, 200],
    [News.Bet_Reward, 86, 0],
    [News.Bet_Rank_Reward, 0, 100],
    [News.Bet_RDistribute_Remaining_Bonus, 12, 0],
  ];
  const purse = g_game.mgr_currency;
  for (const [kind, thousands, diamonds, trophy] of prizes) {
    // Worked out from the current balance before each claim, so earlier prizes in the list don't
    // disturb the sum.
    const expected = { gold: purse.gold + 1000 * thousands, diamond: purse.diamond + diamonds };
    await game.tap(`${await turnTo(game, kind)}/btn_fun`);
    expect(purse, News[kind]).toMatchObject(expected);
    expect(game.box()?.content).toContain(
      [thousands && `<Gold>${thousands}K`, diamonds && `<Diamond>${diamonds}`]
        .filter(Boolean)
        .join(" "),
    );
    await game.answer();
    expect(game.openScreens().includes("UIGetLeagueReward"), News[kind]).toBe(Boolean(trophy));
    if (!trophy) continue;
    expect(game.images("mailbox_getawards")).toContain(`ui/schedules/${trophy}.png`);
    await game.tap("mailbox_getawards/btn_close");
  }
});

// The samples of these two kinds open UITeamPlayers. The 1 makes the mail about a coach: it is the
// second number for a signing, after the price, and the first for a lost bid. The mail is then
// looked up by id, as the sample of its kind is in the list too.
it.each([
  ["a newly signed coach opens the training", News.Transfer_GotNewPlayer, [900, 1], "UITraining"],
  ["a lost bid for a coach opens the market", News.Transfer_AutoBidFailed, [1], "UIMarketMain"],
])("the button of a mail about %s", async (_, kind, numbers, screen) => {
  const game = await openSamples();
  const { Id } = game.standin.sendMail(mailOf(kind, { numbers }));
  await game.skip(minutes(1));
  await game.tap(`${await turnTo(game, kind, Id)}/btn_fun`);
  expect(game.openScreens()).toContain(screen);
});

it("a mail without a button loses its red corner when tapped", async () => {
  const game = await openSamples();
  const mails = KINDS.map((kind) => game.standin.sendMail(mailOf(News[kind], { numbers: [1, 1] })));
  // As old mail, which triggers nothing.
  game.standin.at().club.newMailIds = [];
  await game.reload();
  await follow(game, entries.UIMailMain.open);
  const dismissed: News[] = [];
  // Takes the mails that the client itself marks. Those with a button are passed over below, since
  // this test is about a tap on the row.
  const marked = mails.filter(({ Id }) => g_game.mgr_mail_box.IsShowPromptByMailId(Id));
  for (const { Id, SubType = 0 } of marked) {
    const row = await turnTo(game, SubType, Id);
    if (game.isShown(`${row}/btn_fun`)) continue;
    await game.tap(`${row}/img_bg2`);
    expect(game.isShown(`${row}/spt_corner`), News[SubType]).toBe(false);
    dismissed.push(SubType);
  }
  // Names three kinds that must have gone through the tap, so the test can't pass with every row
  // skipped.
  expect(dismissed).toEqual(
    expect.arrayContaining([News.Cup_Win, News.Cup_Nation_Stage, News.Bet_Rank_Reward]),
  );
});
