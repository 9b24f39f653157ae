// One mail of each kind, about this world's clubs and players. Their stories need not have
// happened, but every prize can be claimed and every button leads somewhere.
import { CUP_DAYS, DAY, HOUR } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EUnionPosition } from "../../src/qz/data/unions/UnionMember";
import {
  EBetRankRewardType,
  EBulletinParamType,
  EMatchType,
  ERechargeType,
  ENewsType as News,
} from "../../src/qz/QGameEnum";
import { awardsMail } from "../season/mails";
import { mailOf } from "../world/mail";
import { matchesOf } from "../world/matches";
import { wagesOf } from "../world/players";
import { type ClubMoment, clubOf, leagueClubs, leagueIdOf } from "../world/state";
import type { Club, MailFields } from "../world/types";
import { isFull, leaderOf, meanStrength, unions } from "../world/unions";
import { giftMail } from "./giftMail";

/**
 * In seconds. The newest mail is 2820 s old, the third 8460 s.
 */
const MAIL_INTERVAL = 47 * 60;

/** The newest first. */
export function everyMail(at: ClubMoment): MailFields[] {
  // The topics read this club's id, name and players without a check, so the league needs a second
  // club.
  const [rival] = leagueClubs(at.world).filter((club) => club !== at.club);
  const topics = [competitions, squad, transfers, gifts, money, notices, company];
  // The index runs through all topics together, so their order above is the order in the box. The
  // time set here replaces one that a topic has set itself, as `giftMail` does.
  return topics
    .flatMap((topic) => topic(at, rival))
    .map((mail, index) => ({ ...mail, TimeStamp: at.now - (index + 1) * MAIL_INTERVAL }));
}

/**
 * Marks a mail as one with something to claim. `giftMail` sets the same field by itself.
 */
function prize(kind: News, fields: Parameters<typeof mailOf>[1]): MailFields {
  return { ...mailOf(kind, fields), IsCanExecute: 1 };
}

function competitions(at: ClubMoment, rival: Club): MailFields[] {
  const { world, club } = at;
  // The club's present level with the index of the past season; both are spread into the numbers
  // of the results and of the rank mail.
  const when = [club.leagueLevel, world.pastSeason.index];
  const nationalFinal = Math.max(...allRows.cup_national_playoff.map(({ Round }) => Round));
  // The order of the numbers is fixed: round, gold, diamonds, level, season, match type. A lost
  // third round thus begins with 3, 15000, 0.
  const result = (kind: News, round: number, gold: number, diamonds: number, type: EMatchType) =>
    prize(kind, { numbers: [round, gold, diamonds, ...when, type] });
  return [
    result(News.Cup_Win, CUP_DAYS.length, 400_000, 0, EMatchType.CUP),
    ...lastMatchReport(at),
    prize(News.RegularSeason_Rank, { numbers: [2, 150_000, 0, ...when] }),
    awardsMail(at, world.pastSeason),
    mailOf(News.League_LevelSkip, { numbers: [club.leagueLevel + 1, 7410, 0, 7635] }),
    result(News.Cup_Lose, 3, 15_000, 0, EMatchType.CUP),
    result(News.Cup_Nation_Win, 1, 0, 20, EMatchType.COUNTRY_CUP_GROUP),
    result(News.Cup_Nation_Lose, nationalFinal, 250_000, 0, EMatchType.COUNTRY_CUP_KNOCKOUT),
    prize(News.Cup_Nation_Stage, {}),
    mailOf(News.FriendlyMatch_AcceptInvitation, { ids: [rival.id], texts: [rival.name] }),
    prize(News.FriendlyMatch_AppearanceAward, { numbers: [5000] }),
  ];
}

function lastMatchReport({ world, club }: ClubMoment): MailFields[] {
  // Searches from the end of the list, so matches still to be played are passed over.
  const match = matchesOf(world, club.id).findLast(({ played }) => played);
  // A club that has not played yet gets no report, and the caller spreads an empty list.
  if (!match?.played) return [];
  const sides = [match.homeId, match.awayId].map((id) => clubOf(world, id));
  const [home, away] = match.played.result.map(({ score }) => score);
  // Both players come from the winning side: 98 to 91 takes index 0, the home club. Equal scores
  // would take the away club.
  const [star, shooter] = sides[home > away ? 0 : 1].players;
  // Score, names and ids are those of the match; the other figures are fixed. Names and ids both
  // run home, away, shooter, star.
  const report = mailOf(News.League_WonderfulGame, {
    numbers: [home, away, 0, 1, 1, 38, 11, 4, 3, 0],
    texts: [...sides, shooter, star].map(({ name }) => name),
    ids: [match.id, leagueIdOf(world, club), match.homeId, match.awayId, shooter.id, star.id],
  });
  return [report];
}

function squad({ club }: ClubMoment): MailFields[] {
  const [fit] = club.players;
  // If nobody is injured, the first player stands in, and the mail below falls back to injury 1.
  const hurt = club.players.find(({ injury }) => injury) ?? fit;
  // Asks for no more than an id and a name, so that the retired player need not exist in the
  // world.
  const about = ({ id, name }: { id: string; name: string }) => ({
    ids: [id],
    texts: [name, club.name],
  });
  return [
    mailOf(News.Injure_Begin, { ...about(hurt), numbers: [3, hurt.injury?.id ?? 1] }),
    mailOf(News.Injure_End, about(fit)),
    mailOf(News.PlayerRetirement, about({ id: "1", name: "Wesley Thorne" })),
  ];
}

function transfers({ club }: ClubMoment, rival: Club): MailFields[] {
  // `holder` is the club whose squad the player is taken from, and its id goes last. The name in
  // the text is the rival's in either case.
  const deal = (kind: News, place: number, numbers: number[], holder = rival) => {
    const { id, name } = holder.players[place];
    return mailOf(kind, { numbers, texts: [name, rival.name], ids: [id, rival.id, holder.id] });
  };
  // The rival's places run from 0 to 7, so that each mail names another player; his squad needs at
  // least eight. In the first and the two failed-bid mails, the last 0 is what `coachFlag` in the
  // auction gives for a player.
  return [
    deal(News.Transfer_GotNewPlayer, 1, [620_000, 0], club),
    deal(News.Transfer_SoldPlayer, 0, [450_000, 500_000]),
    deal(News.Transfer_AutoBidFailedNotify, 1, [340_000, 0]),
    deal(News.Transfer_AutoBidFailed, 2, [0]),
    deal(News.Transfer_LeagueBought, 3, [780_000, 0]),
    deal(News.Transfer_LeagueSold, 4, [210_000]),
    deal(News.Transfer_PlayerRecycledBySystem, 5, [100_000]),
    ...[News.Draft_Report_Ready, News.Draft_Scout_Fin, News.Draft_Begin].map((it) => mailOf(it)),
    deal(News.Transfer_BuyPlayerFailed, 6, []),
    deal(News.Transfer_MyMemberSold, 7, [180_000]),
  ];
}

function gifts({ now }: ClubMoment, rival: Club): MailFields[] {
  // A real row of the table, so that the bonus, purchase and refund mails name a product that
  // exists.
  const [pack] = allRows.recharge.filter((row) => row.RechargeType === ERechargeType.Diamond);
  const refundedDiamonds = [2, pack.DiamondBasic];
  return [
    giftMail(now, 2, 80_000, 50),
    prize(News.BonusPack_CeShiFu, { numbers: [200, 120_000, 7] }),
    prize(News.InvitionBonus, {
      numbers: [pack.ID, now - DAY, 6, rival.logo],
      texts: [rival.name],
      ids: [rival.id],
    }),
    mailOf(News.RechargeSucceed, { numbers: [0, pack.DiamondBasic], texts: [pack.ProductID] }),
    mailOf(News.Refund, {
      numbers: [...refundedDiamonds, now - 3 * DAY],
      texts: ["refund_mail", "refund_mail_title", "70412", pack.ProductID],
    }),
  ];
}

function money({ club }: ClubMoment, rival: Club): MailFields[] {
  // Rest parameters let the stages without figures pass an empty list.
  const inDebt = (kind: News, ...numbers: number[]) => mailOf(kind, { numbers });
  // The wages are worked out from the squad; the other amounts are fixed examples. Two of the bet
  // mails carry theirs as text in `ids`.
  return [
    prize(News.Bet_Reward, { numbers: [4], ids: ["86000"] }),
    prize(News.Bet_Rank_Reward, { numbers: [EBetRankRewardType.Bouns, 8, 100] }),
    prize(News.Bet_RDistribute_Remaining_Bonus, { ids: ["12000"] }),
    mailOf(News.Financial_Arena_Upgrade_Complete, { numbers: [2, 3] }),
    mailOf(News.Financial_Luxury_Tax, { numbers: [90_000, 9, 10_000], texts: [rival.name] }),
    mailOf(News.Financial_Luxury_Tax_Spend, {
      numbers: [200_000, 180_000, 400_000, 50, 50_000, 1000],
    }),
    mailOf(News.Financial_Tickets, { numbers: [140_000] }),
    mailOf(News.Financial_Wages, { numbers: [wagesOf(club)] }),
    inDebt(News.Bankruptcy_1),
    inDebt(News.Bankruptcy_2, 2),
    inDebt(News.Bankruptcy_3, 4, 40, 200_000),
    inDebt(News.Bankruptcy_4),
    inDebt(News.Bankruptcy_5),
    inDebt(News.Bankruptcy_6, 8),
  ];
}

function notices({ now }: ClubMoment): MailFields[] {
  const { NoParams, CountDown, ShowDateTime, ShowContent } = EBulletinParamType;
  // Lies ahead of the mail's own time, so the countdown in the title has something left to count.
  const start = now + 30 * HOUR;
  // A key followed by pairs of parameter type and value. The title fills its three pairs with
  // `NoParams`, which makes seven entries, so the text's key comes at index 7 once both lists are
  // joined.
  const title = ["notice_title1", CountDown, start, NoParams, "", NoParams, ""];
  const text = ["notice_text1", ShowDateTime, start, ShowContent, 45];
  return [
    mailOf(News.Announcement_Common, { texts: [...title, ...text].map(String) }),
    mailOf(News.GMCommand_AddCurrency, {
      numbers: [1, 1],
      texts: ["grant_mail_title", "grant_mail", "30"],
    }),
    mailOf(News.Bet_Supporter_expire, { ids: [String(2 * DAY)] }),
  ];
}

function company(at: ClubMoment, rival: Club): MailFields[] {
  // Takes a union with room, so that its invitation can be accepted. At least one must have room,
  // as the next lines use it unchecked.
  const [union] = unions(at).filter((it) => !isFull(it));
  const leader = leaderOf(at, union);
  // Building the mail also changes the union: the invitation it tells of is entered here, and
  // another call would enter it again.
  union.invitedIds.push(at.club.id);
  // The number is the union's mean strength unless the caller gives one, as the appointment does
  // with a position.
  const fromUnion = (kind: News, number = meanStrength(at, union)) =>
    mailOf(kind, {
      numbers: [number],
      texts: [union.name, leader.name],
      ids: [union.id, leader.id],
    });
  // The union kinds go through an arrow function because `map` also passes the index, which
  // `fromUnion` would take for its number.
  return [
    ...[News.Social_Be_Added_Friend, News.Social_Invitation_Succeed, News.Social_Invitated].map(
      (kind) => mailOf(kind, { ids: [rival.id], texts: [rival.name] }),
    ),
    ...[News.Union_Invite, News.Union_Quit, News.Union_Kick_Out].map((kind) => fromUnion(kind)),
    fromUnion(News.Union_Appoint, EUnionPosition.Deputy),
    fromUnion(News.Union_Join),
  ];
}
