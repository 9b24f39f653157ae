import { describe, expect, test } from "vitest";
import { HOUR } from "../../content/facts/season";
import { List } from "../../src/engine";
import { setTextEditor } from "../../src/engine/text/TextInput";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { Union as UnionRecord } from "../../src/proto/msgprotoclass_qz";
import { EUnionError } from "../../src/qz/data/unions/EUnionError";
import {
  CheckNameIsValid,
  checkAnnouncement,
  checkPost,
} from "../../src/qz/data/unions/textChecks";
import { EUnionPosition } from "../../src/qz/data/unions/UnionMember";
import { ENewsType, EUnionLimitType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { GetUnionLogoParamById } from "../../src/qz/tools/logoCodec";
import { STRICT_UNION } from "../../standin/unions/seed";
import { mailOf } from "../../standin/world/mail";
import {
  admit,
  dismiss,
  isFull,
  mailFrom,
  type Union,
  unionOf,
  unions,
} from "../../standin/world/unions";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import season from "../support/entries/season";
import entries from "../support/entries/unions";
import { expectBox } from "../support/expectBox";
import { mailKinds } from "../support/mailKinds";
import { follow } from "../support/screenEntry";

/**
 * The same button opens the club's own union if the client believes that it has one, and the list
 * of unions if not.
 */
const ENTRY = "gamescene_main2/list_exbtn/item2/btn_fun";
const LIST = "union_list";
const FORM = "union_setup";
const EDITOR = "teamoverview_tap01_logo";
const MEMBERS = "union/member_lsit";
const BOARD = "union_messageboard";
const RENAME = "teamoverview_tap01_rename";

/**
 * Throws instead of returning undefined, so a test stops here with a clear message. The result is
 * the server's own record: changing it changes the world.
 */
function findUnion(game: TestGame, isWanted: (union: Union) => boolean): Union {
  const union = unions(game.standin.at()).find(isWanted);
  if (!union) throw new Error("There is no such union");
  return union;
}

/**
 * Finds the union by the club's membership on the server, whatever the client believes, and throws
 * if there is none.
 */
function ownUnion(game: TestGame): Union {
  const at = game.standin.at();
  return findUnion(game, (it) => it === unionOf(at, at.club.id));
}

/**
 * Leaves out full unions, because they refuse an applicant whatever their rule says.
 */
const withRule = (game: TestGame, rule: EUnionLimitType) =>
  findUnion(game, (it) => it.rule === rule && !isFull(it));

/**
 * The join button acts on the union that was tapped last, so the row comes first. The search
 * window has the same panel, hence the parameter for the screen.
 */
async function join(game: TestGame, { name }: Union, screen = LIST): Promise<void> {
  await follow(game, [`${screen}/list_panel/~${name}`, `${screen}/list_panel/btn_join`]);
}

/** Skips ahead, and gives the next heartbeat the time to bring the mail. */
async function pass(game: TestGame, ms: number): Promise<void> {
  await game.skip(ms);
  await game.wait(seconds(1));
}

test("a club can found a union with a logo, admit and appoint an applicant, post a message, and quit", async () => {
  const game = await startGame();
  const { name: plainName, diamonds } = game.standin.at().club;
  // Taking on the union's tag changes the name on display, but must not count as one of the club's
  // own renames.
  const renames = g_game.mgr_role_info.rename_count;
  await follow(game, entries.UICreateUnionOrModify.open);
  // The name looks like markup on purpose. It has to appear letter for letter, both on the server
  // and in the window.
  await game.type(`${FORM}/elb_name1`, "[b]Owls");
  // The short name is still empty here, so the form must refuse before it asks about the price.
  await game.tap(`${FORM}/btn_ok`);
  await expectBox(game, TR("union_name_error_empty"));
  await game.type(`${FORM}/elb_name2`, "OWL");
  // Left on the second colours, the editor opens on the first again.
  const secondColors = [`${EDITOR}/tab_change/item2`, `${EDITOR}_3/tab_frame_change/item1`];
  await follow(game, [`${FORM}/btn_logo`, ...secondColors, `${EDITOR}/btn_close`]);
  // Rows count from 0 and the ids in the logo from 1, so row 23 becomes head 24, and row 5 of the
  // frame colours becomes colour 6.
  await follow(game, [`${FORM}/btn_add`, `${FORM}/btn_logo`, `${EDITOR}_1/lst_head_logo/#23`]);
  await follow(game, [
    `${EDITOR}/tab_change/item2`,
    `${EDITOR}_3/lst_frame/#5`,
    `${EDITOR}/btn_ok`,
  ]);
  await game.tap(`${FORM}/btn_ok`);
  // Confirms the price. The 500 diamonds are checked further down.
  await game.answer();
  await expectBox(game, TR("union_create_success"));

  const union = ownUnion(game);
  // One tap on `btn_add` was enough to get level 2, and the rule is `LeagueLevel` although no
  // toggle was touched.
  expect(union).toMatchObject({ name: "[b]Owls", rule: EUnionLimitType.LeagueLevel, level: 2 });
  expect(GetUnionLogoParamById(union.logo)).toMatchObject({
    head_logo_id: 24,
    frame_logo_color1: 6,
  });
  expect(game.text("union/rlb_name")).toBe("[b]Owls");
  expect(g_game.mgr_currency.diamond).toBe(diamonds - 500);
  expect(game.text("gamescene_main1/rlb_name")).toBe(`OWL.${plainName}`);
  expect(g_game.mgr_role_info.rename_count).toBe(renames);

  await game.tap("union/btn_close");
  // Gives other clubs the time to apply. The mark on the button for approvals then shows that
  // somebody is waiting.
  await pass(game, minutes(1));
  await game.tap(ENTRY);
  expect(game.isShown("union/btn_approve/spt_corner")).toBe(true);
  await game.tap("union/btn_approve");
  const applicant = game.text("union_appliance/lst_applicant/#0/rlb_name");
  // Both taps go to row 0: once the first applicant has been approved he leaves the list, and the
  // next one moves up to be rejected.
  await follow(game, [
    "union_appliance/lst_applicant/#0/btn_approve",
    "union_appliance/lst_applicant/#0/btn_reject",
  ]);
  await follow(game, ["union_appliance/btn_close", `${MEMBERS}/~${applicant}/btn_arrange`]);
  // The window opens with the member's present position marked. `item1` then makes him deputy.
  expect(game.isShown("union_appoint/select2")).toBe(true);
  await follow(game, ["union_appoint/item1", "union_appoint/btn_ok"]);
  expect(game.isShown("union/btn_approve/spt_corner")).toBe(false);
  expect(game.text(`${MEMBERS}/#1/lb_permission_pos`)).toBe(TR("union_position_deputy"));

  // Both kinds of markup, for a colour and for a picture, must arrive as plain text in the post.
  // Sending also clears the input, which puts the counter back to 0.
  const markup = "[ff0000]Go[-] #pUI/main/IconMoneyp#";
  await game.tap("union/btn_board");
  await game.type(`${BOARD}/txt_input`, markup);
  await game.tap(`${BOARD}/btn_send`);
  expect(
    ["plst_chat/item0/rlb_name", "plst_chat/item0/lb_content", "lb_word_count"].map((label) =>
      game.text(`${BOARD}/${label}`),
    ),
  ).toEqual([`OWL.${plainName}`, markup, "0/120"]);

  // The deputy has joined after a plain member, and still succeeds the leader.
  const [, { clubId }] = union.members;
  const other = game.standin.at().world.clubs[5].id;
  // Inserted at index 1, ahead of the deputy, so a rule that simply promotes the next in line
  // would choose the wrong club.
  union.members.splice(1, 0, { clubId: other, position: EUnionPosition.Member, joinedAt: 0 });
  await follow(game, [`${BOARD}/btn_close`, "union/btn_quit"]);
  await game.answer();
  expect(game.openScreens()).toEqual(["UIMain"]);
  expect(game.text("gamescene_main1/rlb_name")).toBe(plainName);
  // The order matters too: the members were the founder, the plain member and the deputy, and now
  // the deputy stands first, as leader.
  expect(union.members).toMatchObject([
    { clubId, position: EUnionPosition.Leader },
    { clubId: other, position: EUnionPosition.Member },
  ]);
  expect(mailKinds(game)).toContain(ENewsType.Union_Quit);
});

describe("joining a union", () => {
  test("an open union admits a club at once, also from the search", async () => {
    const game = await startGame();
    const open = withRule(game, EUnionLimitType.None);
    // A league level can also admit a club at once.
    changeReplies(game, Command.SearchUnion, ({ UnionOverviewArray }) => {
      // Alters just the reply. The union itself keeps the rule `None` and admits at once, so the
      // client has to go by the answer to its application and not by the rule in the search
      // result.
      for (const union of UnionOverviewArray) union.LimitType = EUnionLimitType.LeagueLevel;
    });
    await follow(game, entries.UIUnionSearch.open);
    await game.type("union_search/elb_name", "no such name");
    await game.tap("union_search/btn_search");
    expect(game.isShown("union_search/rlb_empty")).toBe(true);
    await game.type("union_search/elb_name", open.name);
    await game.tap("union_search/btn_search");
    await join(game, open, "union_search");
    expect(game.text("union/rlb_name")).toBe(open.name);
    expect(game.box()).toBeUndefined();
    await game.tap("union/btn_close");
    expect(game.openScreens()).toEqual(["UIMain"]);

    // After a reload the client knows just what the server tells it, so the membership must come
    // from there.
    await game.reload();
    await follow(game, entries.UIUnionDetail.open);
    expect(game.text("union/rlb_name")).toBe(open.name);
    const rights = [
      "union/btn_approve",
      "union/btn_modify",
      `${MEMBERS}/#0/btn_kick`,
      `${MEMBERS}/#1/btn_arrange`,
    ];
    // Lists the paths that are shown instead of counting them, so a failure names the control that
    // a plain member should not see.
    expect(rights.filter((path) => game.isShown(path))).toEqual([]);
  });

  test("an application is shown as pending, and the mail of admission makes the club a member", async () => {
    const game = await startGame();
    const union = withRule(game, EUnionLimitType.LeagueLevel);
    // The union has begun to ask for approval since the list was loaded.
    changeReplies(game, Command.GetUnionList, ({ UnionOverviewArray }) => {
      // The opposite of the search test: the list claims that anyone may join, while the union
      // really asks for approval. The club must be told that its application is pending.
      for (const overview of UnionOverviewArray) overview.LimitType = EUnionLimitType.None;
    });
    await follow(game, entries.UIUnionqLis.open);
    await join(game, union);
    await expectBox(game, TR("union_list_join_tip"));
    // The selection is dropped after the application. Choosing the union again shows the button,
    // now disabled and with another text.
    expect(game.isShown(`${LIST}/list_panel/btn_join`)).toBe(false);
    await game.tap(`${LIST}/list_panel/~${union.name}`);
    expect(game.text(`${LIST}/list_panel/btn_join`)).toBe(TR("union_list_applied"));
    expect(game.control(`${LIST}/list_panel/btn_join`).disabled).toBe(true);

    // Three minutes are enough for the union to decide and for its mail to arrive with a
    // heartbeat.
    await pass(game, minutes(3));
    expect(g_game.mgr_union.self_union_id).toBe(union.id);
  });

  test("a club that has just been admitted finds its union at the second tap", async () => {
    const game = await startGame({ allowErrors: ["Code="] });
    const union = withRule(game, EUnionLimitType.LeagueLevel);
    const at = game.standin.at();
    // The server counts the club as a member and has a mail ready, but the client hasn't heard of
    // either.
    admit(at, union, at.club.id);
    mailFrom(at, union, at.club.id, ENewsType.Union_Join);
    await follow(game, entries.UIUnionqLis.open);
    // The first attempt ends in a message. During the second that follows, the client takes in its
    // new membership, so the same button then leads to the union.
    await game.answer();
    await game.wait(seconds(1));
    await game.tap(ENTRY);
    expect(game.isShown("union")).toBe(true);
  });

  test("a union that admits only by invitation answers an application with an invitation, and accepting that opens the union", async () => {
    const game = await startGame();
    const union = withRule(game, EUnionLimitType.OnlyInvite);
    // Applies through the manager and not the list, since this test is about the answer: an
    // invitation by mail instead of an admission.
    g_game.mgr_union.SendApplicantJoinUnion(union.id);
    await game.settle();
    await pass(game, minutes(3));
    expect(mailKinds(game)).toContain(ENewsType.Union_Invite);
    g_game.mgr_union.SendAcceptUnionInvitation(union.id);
    await game.settle();
    expect(game.text("union/rlb_name")).toBe(union.name);
  });

  test("the list of unions has pages, and is reloaded if the chosen union turns out to be full", async () => {
    const game = await startGame({ allowErrors: ["Code=12904"] });
    // The second tap to the right happens on the last page and must change nothing, hence 2/2.
    // That page has a single row.
    await follow(game, [...entries.UIUnionqLis.open, `${LIST}/btn_right`, `${LIST}/btn_right`]);
    expect(game.text(`${LIST}/lb_page`)).toBe("2/2");
    expect(game.isShown(`${LIST}/list_panel/item1`)).toBe(false);
    await game.tap(`${LIST}/btn_left`);
    await join(game, findUnion(game, isFull));
    await expectBox(game, TR("error_code_12904"));
    // One request is for opening the list and one for the reload after the refusal, so turning
    // pages sends none.
    expect(game.timesSent(Command.GetUnionList)).toBe(2);
  });

  test("a new club is told that unions are still locked", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    await follow(game, entries.UIUnionqLis.open);
    expect(game.box()).toBeDefined();
    expect(game.isShown(LIST)).toBe(false);
  });
});

test("a club's name carries its union's tag even after a change of name, and loses the tag when the club leaves", async () => {
  const game = await startGame({ union: true });
  const { mgr_role_info: role } = g_game;
  const { shortName } = ownUnion(game);
  // Opens the window for renaming by its event. The name is typed without the tag, which the
  // client has to put in front.
  const typeName = async (name: string) => {
    await follow(game, [() => g_game.message.Send(EGameEvent.RenameOpen)]);
    await game.type(`${RENAME}/elb_name`, name);
    await game.tap(`${RENAME}/btn_ok`);
  };
  await typeName("Owls");
  expect(role.roleName).toBe(`${shortName}.Owls`);
  // The same name again is refused on the spot. The count of 1 below proves that no second request
  // went out.
  await typeName("Owls");
  expect(game.text(`${RENAME}/rlb_tip`)).toBe(TR("Name_Change_same"));
  await game.tap(`${RENAME}/btn_close`);
  expect(game.timesSent(Command.Rename)).toBe(1);
  await follow(game, season.UIEventLeagueMain.open);
  expect(game.text("gamecenter_league_tap01/lst_rank")).toContain(role.roleName);

  const at = game.standin.at();
  // The server drops the club first, and then the client is told directly, without a mail. Both
  // sides must end up with the bare name.
  dismiss(at, ownUnion(game), at.club.id);
  g_game.mgr_union.SelfKickOutUnion();
  expect([role.roleName, at.club.name]).toEqual(["Owls", "Owls"]);
});

describe("leaving a union", () => {
  test("removal from the union closes the message board and the union's window beneath", async () => {
    const game = await startGame();
    await follow(game, entries.UIUnionqLis.open);
    await join(
      game,
      findUnion(game, ({ name }) => name === STRICT_UNION),
    );
    await game.tap("union/btn_board");
    // There is no call of `dismiss` here: the union itself parts with the club when the world runs
    // an hour further ahead, and the heartbeat brings the news.
    game.standin.world.lead += HOUR;
    g_game.net.ReqHeartJump();
    await game.wait(seconds(1));
    expect([game.openScreens(), g_game.mgr_union.has_joined_union]).toEqual([["UIMain"], false]);
  });

  test.each([
    ["the logo editor", ["union/btn_modify", `${FORM}/btn_logo`]],
    ["the list of applicants", ["union/btn_approve"]],
    ["the window for appointing a member", [`${MEMBERS}/#1/btn_arrange`]],
  ])("removal from the union closes %s and all windows beneath", async (_name, steps) => {
    const game = await startGame({ union: true });
    await follow(game, [...entries.UIUnionDetail.open, ...steps]);
    const [at, union] = [game.standin.at(), ownUnion(game)];
    // Both steps are needed: `dismiss` changes the membership on the server, and the mail tells
    // the client about it.
    dismiss(at, union, at.club.id);
    mailFrom(at, union, at.club.id, ENewsType.Union_Kick_Out);
    g_game.net.ReqHeartJump();
    await game.wait(seconds(1));
    // The home screen doesn't count as part of the stack, so an empty stack goes together with
    // `UIMain` as the one open screen.
    expect([game.openScreens(), g_game.ui_stack.TopUI()]).toEqual([["UIMain"], undefined]);
  });

  test.each([
    ["stays in its union if the mail names another", "7", true],
    ["leaves its union if the mail names none", "0", false],
  ])("a club that gets the mail of a removal %s", async (_, id, isMember) => {
    const game = await startGame({ union: true });
    // Just the mail is sent, and the server still has the club as a member. The id in the mail
    // alone decides: 7 is a union that isn't the club's own, while 0 names none and is taken to
    // mean its own.
    game.standin.sendMail(mailOf(ENewsType.Union_Kick_Out, { ids: [id] }));
    g_game.net.ReqHeartJump();
    await game.settle();
    expect(g_game.mgr_union.has_joined_union).toBe(isMember);
  });

  test("a club that was removed without notice is told so when it opens its union", async () => {
    const game = await startGame({ union: true, allowErrors: ["Code=12802"] });
    // Without a mail the client still believes in its membership, and learns the truth from the
    // refusal when it asks for the details.
    dismiss(game.standin.at(), ownUnion(game), g_game.mgr_role_info.role_id);
    await follow(game, entries.UIUnionDetail.open);
    await expectBox(game, TR(`error_code_${EUnionError.NoLongerMember}`));
    // After the message the client has dropped the union, so the button now leads to the list.
    await game.tap(ENTRY);
    expect(game.isShown(LIST)).toBe(true);
  });

  test("a club that was removed finds the list of unions if the server sends no union", async () => {
    const game = await startGame({ union: true });
    const { club } = game.standin.at();
    changeReplies(game, Command.GetUnionDetail, (reply) => {
      // Dismisses the club while its request for the details is being answered. The client has
      // asked as a member and gets an empty record, which it must read as the end of the
      // membership and not as a union without a name.
      dismiss(game.standin.at(), ownUnion(game), club.id);
      reply.Union = new UnionRecord();
    });
    await follow(game, entries.UIUnionDetail.open);
    // `club.name` is read after the dismissal, so both names must be without the tag.
    expect([game.isShown(LIST), g_game.mgr_role_info.roleName]).toEqual([true, club.name]);
  });

  test("a club stays in its union, and is told so, if the server refuses to let it quit", async () => {
    const game = await startGame({ union: true });
    await follow(game, [...entries.UIUnionDetail.open, "union/btn_quit"]);
    // A bare success has no `IsSuccess`.
    game.standin.faults.add(Command.QuitUnion, { code: 1 });
    await game.answer();
    await expectBox(game, TR("union_quit_failed"));
    expect(game.isShown("union")).toBe(true);
    expect(g_game.mgr_union.has_joined_union).toBe(true);
  });
});

test("a deputy whose leader leaves gets a mail, and his open window shows him as the leader", async () => {
  const game = await startGame({ union: true });
  const union = ownUnion(game);
  // The club is the first member and leads its union at the start. Swapping the two positions on
  // the server makes it the deputy of another club.
  const [own, other] = union.members;
  own.position = EUnionPosition.Deputy;
  other.position = EUnionPosition.Leader;
  await follow(game, entries.UIUnionDetail.open);
  expect(game.isShown("union/btn_modify")).toBe(false);
  // The server promotes the deputy when the leader leaves. The window is already open, so its
  // button for changing the settings has to appear without a new visit.
  dismiss(game.standin.at(), union, other.clubId);
  await pass(game, minutes(1));
  expect(mailKinds(game)).toContain(ENewsType.Union_Appoint);
  expect(game.isShown("union/btn_modify")).toBe(true);
});

test("the list of unions closes once one of them has admitted the club", async () => {
  const game = await startGame();
  await follow(game, entries.UIUnionqLis.open);
  const at = game.standin.at();
  const union = withRule(game, EUnionLimitType.None);
  // The club is admitted while it is still looking at the list, which has no more use once the
  // mail arrives.
  admit(at, union, at.club.id);
  mailFrom(at, union, at.club.id, ENewsType.Union_Join);
  await pass(game, minutes(1));
  expect(game.openScreens()).toEqual(["UIMain"]);
});

test("an admitted club finds its union although the details failed to load at first", async () => {
  const game = await startGame();
  const at = game.standin.at();
  const union = withRule(game, EUnionLimitType.None);
  admit(at, union, at.club.id);
  mailFrom(at, union, at.club.id, ENewsType.Union_Join);
  // The mail makes the client load the details by itself. That happens in the background, so the
  // failure must not bring up a message.
  game.standin.faults.add(Command.GetUnionDetail, { code: -1 });
  await pass(game, minutes(1));
  expect(game.box()).toBeUndefined();

  // A lost answer is replaced by a retry, which takes longer than a tap usually does, hence the
  // wait for the window.
  game.standin.faults.add(Command.GetUnionDetail, "lost");
  await follow(game, entries.UIUnionDetail.open);
  await game.until(() => game.isShown("union"));
  expect(game.texts("union").join()).toContain(union.name);
  await game.reload();
  await follow(game, entries.UIUnionDetail.open);
  expect(game.texts("union").join()).toContain(union.name);
});

test("the home screen refreshes the union without blocking the user", async () => {
  const game = await startGame({ union: true });
  // The request stays without an answer, so a mask would still be up at the check if this refresh
  // used one.
  game.standin.faults.add(Command.GetUnionDetail, "timeout");
  await game.until(() => game.timesSent(Command.GetUnionDetail) > 0, minutes(6));
  expect(game.masks()).toEqual([]);
});

describe("a union's leader", () => {
  test("finds the clubs that have applied while the union's window was open", async () => {
    const game = await startGame({ union: true });
    const union = ownUnion(game);
    // Empties the list in place and keeps the ids, so that the window opens with no applicants.
    // Putting them back afterwards imitates clubs that apply while it is open.
    const ids = union.applicantIds.splice(0);
    await follow(game, entries.UIUnionDetail.open);
    union.applicantIds.push(...ids);
    await game.tap("union/btn_approve");
    expect(game.control("union_appliance/lst_applicant", List).array).toHaveLength(ids.length);
  });

  test("can remove a member, and gets a new list of applicants if one has joined another union", async () => {
    const game = await startGame({ union: true, allowErrors: ["Code=13005"] });
    // Removing one of four members leaves 3 of 8. The leader's own row must not offer to remove
    // him.
    await follow(game, [...entries.UIUnionDetail.open, `${MEMBERS}/#3/btn_kick`]);
    await game.answer();
    await expectBox(game, TR("union_kickout_success"));
    expect(game.text("union/lb_number")).toBe("Members 3/8");
    expect(game.isShown(`${MEMBERS}/#0/btn_kick`)).toBe(false);

    await game.tap("union/btn_approve");
    const second = game.text("union_appliance/lst_applicant/#1/rlb_name");
    // The first applicant joins another union behind the leader's back. Approving him is refused,
    // and the renewed list has the second applicant at the top.
    admit(game.standin.at(), withRule(game, EUnionLimitType.None), ownUnion(game).applicantIds[0]);
    await game.tap("union_appliance/lst_applicant/#0/btn_approve");
    await expectBox(game, TR("error_code_13005"));
    expect(game.text("union_appliance/lst_applicant/#0/rlb_name")).toBe(second);
  });

  test.each([
    ["removes", [`${MEMBERS}/#1/btn_kick`, "messagebox_ok_cancel/btn_ok"]],
    ["appoints", [`${MEMBERS}/#1/btn_arrange`, "union_appoint/item2", "union_appoint/btn_ok"]],
  ])("finds a member gone from the list after he %s one who has just left", async (_, steps) => {
    const game = await startGame({ union: true, allowErrors: ["Code=13002"] });
    await follow(game, entries.UIUnionDetail.open);
    const name = game.text(`${MEMBERS}/#1/rlb_name`);
    // The id comes from the client's list and is read before the dismissal, as is the name, so
    // both belong to the member in row 1.
    const gone = g_game.mgr_union.self_union?.GetMembersList()[1];
    dismiss(game.standin.at(), ownUnion(game), gone?.teamId ?? "");
    await follow(game, steps);
    await expectBox(game, TR("error_code_13002"));
    // After a refused appointment its window can still be open above the list, while a removal has
    // none to close.
    if (game.isShown("union_appoint")) await game.tap("union_appoint/btn_close");
    expect(game.text(MEMBERS)).not.toContain(name);
  });

  test("pays for changed settings, but not for saving unchanged ones", async () => {
    const game = await startGame({ union: true });
    const { diamond } = g_game.mgr_currency;
    // Confirms the logo and the form without a change. No request may go out, and the form still
    // has to close.
    await follow(game, [
      ...entries.UIUnionDetail.open,
      "union/btn_modify",
      `${FORM}/btn_logo`,
      `${EDITOR}/btn_ok`,
      `${FORM}/btn_ok`,
    ]);
    expect(game.isShown("union")).toBe(true);
    expect(game.timesSent(Command.ModifyUnion)).toBe(0);

    await follow(game, ["union/btn_modify", `${FORM}/toggle3`]);
    await game.type(`${FORM}/elb_name1`, "Renamed");
    await game.tap(`${FORM}/btn_ok`);
    await game.answer();
    await expectBox(game, TR("union_modify_success"));
    expect(game.text("union/rlb_name")).toBe("Renamed");
    expect(ownUnion(game).rule).toBe(EUnionLimitType.OnlyInvite);
    // A league level means nothing to a union that only invites.
    await follow(game, ["union/btn_modify", `${FORM}/btn_add`, `${FORM}/btn_ok`]);
    expect(game.isShown("union")).toBe(true);
    // The price is charged once, for the new name and rule together. The later visit changed just
    // the level, which is ignored under this rule, so the total stays at 100.
    expect(g_game.mgr_currency.diamond).toBe(diamond - 100);
    await game.tap("union/btn_close");
    expect(game.openScreens()).toEqual(["UIMain"]);
  });

  test("can keep editing the announcement while the message board refreshes", async () => {
    const game = await startGame({ union: true });
    await follow(game, entries.UIUnionMessageBoard.open);
    // Spaces alone count as an empty post. The hint takes the place of the counter.
    await game.type(`${BOARD}/txt_input`, "   ");
    await game.tap(`${BOARD}/btn_send`);
    expect(game.text(`${BOARD}/lb_word_count`)).toBe(TR("union_message_board_tip_empty"));
    await game.tap(`${BOARD}/btn_modify`);
    await game.type(`${BOARD}/ip_announcement`, "[b]Train hard");
    // The board is loaded again every 30 seconds. With the redraw after 20 seconds and 11 more to
    // wait, the second request is due at 30; a timer started anew by the redraw would not fire
    // before 50.
    await game.wait(seconds(20));
    // A redraw, as after each mail, must not put off the refresh.
    g_game.mgr_schedule.moments.MarkOld();
    await game.wait(seconds(11));
    expect(game.timesSent(Command.GetUnionMessageBoard)).toBe(2);
    // What was typed before the refresh must still be in the field, or the old text would be
    // saved.
    await game.tap(`${BOARD}/btn_save`);
    await expectBox(game, TR("union_modify_success"));
    expect(game.text(`${BOARD}/rlb_announcement`)).toBe("[b]Train hard");
    expect(game.isShown(`${BOARD}/plst_chat/item2`)).toBe(true);
  });

  test("keeps the edited announcement if he sends a message and then clicks beside the board", async () => {
    const game = await startGame({ union: true });
    // An editor that doesn't cover the screen leaves the rest of the board within reach during
    // typing, so the user can send a post in the middle of his edit.
    setTextEditor({ coversScreen: false, open() {}, update() {}, close() {} });
    await follow(game, [...entries.UIUnionMessageBoard.open, `${BOARD}/btn_modify`]);
    await game.type(`${BOARD}/ip_announcement`, "Train hard");
    await game.type(`${BOARD}/txt_input`, "Hello");
    await game.tap(`${BOARD}/btn_send`);
    // A tap beside the board must not throw away the unsaved text, which is still in the field
    // afterwards.
    await game.tapOutside();
    expect(game.text(`${BOARD}/ip_announcement`)).toBe("Train hard");
  });
});

test("union names, posts and announcements each have their own length limit", async () => {
  await startGame();
  const forbidden = "idiots";
  // A case without a key must pass. Names and announcements are measured in UTF-8 bytes, of which
  // 篮 takes three: six of them make 18 and fit into a name, and one more letter is too much. Posts
  // are measured in UTF-16 units, where 篮 is one and 🏀 two, so 120 of the former fit, but 61 of
  // the latter make 122. A long short name with spaces is refused for the spaces and not for its
  // length.
  const cases: [fault: string | undefined, key?: string][] = [
    [CheckNameIsValid("篮".repeat(6), false)],
    [CheckNameIsValid(`${"篮".repeat(6)}a`, false), "union_name_error_long"],
    [CheckNameIsValid("SEVEN77", true), "union_nickname_error_long"],
    [CheckNameIsValid("far too long for a short name", true), "union_name_error_space"],
    [CheckNameIsValid(forbidden, false), "union_name_error_illegal"],
    [checkPost("篮".repeat(120))],
    [checkPost("🏀".repeat(61)), "union_message_board_tip_too_long"],
    [checkPost(forbidden), "union_name_error_illegal"],
    [checkAnnouncement("篮".repeat(40))],
    [checkAnnouncement(""), "union_name_error_empty"],
  ];
  // The texts are looked up after the game has started. A missing key stays undefined, which is
  // also what a check returns when it finds no fault.
  expect(cases.map(([fault]) => fault)).toEqual(cases.map(([, key]) => key && TR(key)));
  // Forty-one characters of three bytes make 123, and the message names this number beside the
  // limit of 120.
  expect(checkAnnouncement("篮".repeat(41))).toContain("[ff0000]123/120[c]");
});
