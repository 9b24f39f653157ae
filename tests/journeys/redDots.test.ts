/*
 * Plays the game against a simulated server and checks when red dots and reminders go on and off.
 * Most dots go through one table, whose cases walk to a screen, require the dots to be lit, do
 * what should clear them and require them to be dark. The later tests cover what the table cannot
 * express: the passing of days, changed server replies, the checks behind the dots, and the events
 * that announce a reminder. Changes to the server's world are followed by a reload or a skip in
 * time, so that the client gets to read them.
 */
import { describe, expect, it } from "vitest";
import { STAGES } from "../../content/facts/chapters";
import { HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ProtoPlayer, S2CGetActivityResp } from "../../src/proto/msgprotoclass_qz";
import { SEASONAL_CAMP } from "../../src/qz/data/market/CRookieCamps";
import { remind } from "../../src/qz/data/prompt/reminders";
import { ENewsType, EQuest, ERemind } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { seasonDayStart } from "../../src/qz/tools/season";
import { contactBook, deliver } from "../../standin/handlers/friends";
import { arenaOf } from "../../standin/world/identity";
import { mailOf, sendMail } from "../../standin/world/mail";
import { chapterProgress } from "../../standin/world/stages";
import { type ClubMoment, clubOf } from "../../standin/world/state";
import {
  days,
  type GameOptions,
  g_game,
  minutes,
  seconds,
  startGame,
  type TestGame,
  TR,
} from "../harness";
import { changeReplies } from "../support/changeReplies";
import { bannerOf } from "../support/entries/activities";
import { FRIENDLY_DAY } from "../support/entries/friends";
import { CAMP, CAMP_CHOICE, CAMP_TAB, DRAFT_TAB, TARGET_NEXT } from "../support/marketWindow";
import { recordEvents } from "../support/recordEvents";
import { SCREEN_ENTRIES as SCREENS } from "../support/screenEntries";
import { follow, type Step } from "../support/screenEntry";

const HOME = "gamescene_main2";
/**
 * Builds the path of the dot that belongs to a control. fold(2), for example, gives
 * gamescene_main2/list_exbtn/item2/spt_corner, a dot in the home screen's folded menu.
 */
const corner = (owner: string) => `${owner}/spt_corner`;
const fold = (place: number) => corner(`${HOME}/list_exbtn/item${place}`);
/**
 * Opens a screen and closes it again, so the steps end where they began and dots of the home
 * screen can be read directly afterwards.
 */
const visit = (screen: string) => [...SCREENS[screen].open, ...SCREENS[screen].close];

/** Whether each dot is lit, even one that is folded away or covered at the moment. */
const lit = (game: TestGame, dots: string[]) => dots.map((dot) => game.control(dot).visible);

/**
 * One row of the table. All its dots must be lit after the way and dark after the deed, so a dot
 * that reacts to just a part of the deed needs a case of its own.
 */
interface Case {
  options?: GameOptions;
  /**
   * Changes the server's world once the game has started. The test reloads the game afterwards,
   * because the client has already read the earlier state.
   */
  arrange?(at: ClubMoment): unknown;
  /** The steps to the screen with the dots. */
  way?: readonly Step[];
  /**
   * Full paths, which may belong to different screens: a case can check a tab in an open window
   * together with the home screen's button beneath it.
   */
  dots: string[];
  /** Clears the dots, and returns to their screen. */
  deed: readonly Step[] | ((game: TestGame) => Promise<void>);
}

const POST_SEASON = { day: 19, nationalCup: true };
const competition = (place: number) => `gamecenter/lst_event/item${place}`;

/**
 * The keys complete the test name "marks ...", so each says what the dot marks and until when.
 */
const CASES: Record<string, Case> = {
  "the arena's tab until it is opened": {
    way: SCREENS.UIFinance.open,
    dots: [corner("finances/tab_fun/item2")],
    deed: ["finances/tab_fun/item2"],
  },
  "the finances until a business activity is under way and the arena has been viewed": {
    way: [...SCREENS.UIFinance.open, "finances/tab_fun/item1"],
    dots: [corner("finances/tab_fun/item1"), corner(`${HOME}/btn_economy`)],
    deed: [
      "finances_tap02/list/#3/btn_deal",
      "finances_tap02_selectplayer/btn_ok",
      "messagebox_ok_cancel/btn_ok",
      "messagebox_ok/btn_ok",
      "playertraining_result/btn_ok",
      "finances/tab_fun/item2",
    ],
  },
  "the arena's upgrade until it is under way": {
    // The level has to be set in the server's world, since the client takes the arena from there
    // when it reloads.
    arrange: (at) => Object.assign(arenaOf(at), { level: 2 }),
    way: [...SCREENS.UIFinance.open, "finances/tab_fun/item2"],
    dots: [corner("finances_tap03/btn_up_level")],
    deed: ["finances_tap03/btn_up_level", "messagebox_ok_cancel/btn_ok"],
  },
  "the squad until its players are looked at and the tactics reviewed": {
    way: SCREENS.UIRosterMain.open,
    dots: [corner("gameteam_bg/tab_fun/item3"), corner(`${HOME}/btn_roster`)],
    deed: [
      "gameteam_bg/tab_fun/item3",
      () => g_game.mgr_task.SendTryFinishMissionTask(EQuest.Tactic, 1),
    ],
  },
  "training until every player has a training subject and every seat is taken": {
    way: SCREENS.UITraining.open,
    dots: [0, 1]
      .map((tab) => corner(`playertraining/tab_fun/item${tab}`))
      .concat(corner(`${HOME}/box_training`)),
    // Gives subjects through the manager, which is quicker than tapping through each player, but
    // fills the seats through the windows. Both parts are needed, because the dots of both tabs
    // and of the home screen must go dark.
    async deed(game) {
      const { mgr_training } = g_game;
      for (const entry of mgr_training.GetUsuallyList()) {
        // Injured players get no subject here, and the dots still have to disappear, so an injured
        // player must not keep them lit.
        if (entry.GetTeamPlayer().IsInjure()) continue;
        mgr_training.SendChangeUsuallyTrainingProject(
          entry.GetTeamPlayer().playerId,
          entry.GetRecommendSubject(),
        );
      }
      await game.settle();
      await game.tap("playertraining/tab_fun/item1");
      // The number of taken seats is also the index of the next free one: with 2 taken, the loop
      // taps item2. It is read again after each pass and the loop ends at 5, so a seat that stays
      // empty would keep it running.
      while (mgr_training.GetCycSeats() < 5) {
        await follow(game, [
          `playertraining_tap02/pan_player/item${mgr_training.GetCycSeats()}`,
          "playertraining_selectplayer/lst_player/#0",
          "playertraining_selectplayer/btn_ok",
          "playertraining_selectproject/pan_player/item0",
          "playertraining_selectproject/btn_ok",
        ]);
      }
    },
  },
  "the competitions until each is opened": {
    options: POST_SEASON,
    way: SCREENS.UIMatchEventCenter.open,
    dots: [0, 1, 2].map((place) => `${competition(place)}/img_prompt`).concat(fold(1)),
    deed: [
      ...[competition(0), "gamecenter_league/btn_close"],
      ...[competition(1), "gamecenter_cup/btn_close"],
      ...[competition(2), "gamecenter_nationalcup/btn_close"],
      ...SCREENS.UIMatchEventCenter.close,
      ...SCREENS.UIMatchEventCenter.open,
    ],
  },
  "mail and its tabs until each mail is answered": {
    arrange: (at) => sendMail(at, mailOf(ENewsType.Draft_Begin)),
    way: SCREENS.UIMailMain.open,
    dots: [0, 1, 2].map((tab) => corner(`mailbox/tab_fun/item${tab}`)).concat(fold(3)),
    deed: [
      ...["mailbox/lst_mail/~Injury/btn_fun", "basketballer_bg/btn_close"],
      ...["mailbox/lst_mail/~awards/btn_fun", "gamecenter_league_tap04_awards/btn_close"],
      ...["mailbox/tab_fun/item1", "mailbox/lst_mail/#0/btn_fun", "market/btn_close"],
      ...["mailbox/tab_fun/item2", "mailbox/lst_mail/#0/btn_fun", "messagebox_ok/btn_ok"],
    ],
  },
  "the activities until each is opened and the login gifts are claimed": {
    way: SCREENS.UIActivityMain.open,
    dots: [corner(`${HOME}/btn_activity`)],
    // Counts the NEW badges as it goes, which shows that each visit removes exactly one badge and
    // not several at once.
    async deed(game) {
      const badges = () => game.texts("activity/pan_list").filter((text) => text === "NEW").length;
      for (const [banner, scene] of [
        ["novice_gift", "activity_novicegift"],
        ["season_gift", "activity_seasongift"],
        ["growth_fund", "activity_growthfund"],
        ["betting", "activity_bet"],
      ]) {
        const before = badges();
        await follow(game, [bannerOf(banner), `${scene}/btn_close`]);
        expect(badges()).toBe(before - 1);
      }
      // The last badges depend on gifts and not on a visit, so they disappear when the remaining
      // days are claimed. The claims are sent directly, and the wait gives the replies time to
      // arrive.
      for (const day of [3, 4, 5, 6, 7]) g_game.mgr_activity.SendGetLoginActivityAward(day);
      await game.wait(seconds(2));
      expect(badges()).toBe(0);
      await follow(game, SCREENS.UIActivityMain.close);
    },
  },
  "the market's camp and draft tabs until the user has viewed the camps and scouted a prospect": {
    way: [...SCREENS.UIMarketMain.open, CAMP_TAB],
    dots: [CAMP_TAB, DRAFT_TAB, `${CAMP}/box_buy`].map(corner).concat(`${HOME}/spt_market_corner`),
    deed: [`${CAMP}/btn_camp`, `${CAMP_CHOICE}/btn_close`, DRAFT_TAB, ...TARGET_NEXT],
  },
  "unions until they are opened": { dots: [fold(2)], deed: visit("UIUnionqLis") },
  "a union's applicants until they are answered": {
    options: { union: true },
    way: SCREENS.UIUnionDetail.open,
    dots: [corner("union/btn_approve"), fold(2)],
    async deed(game) {
      // Without a union the list is undefined and the loop does nothing; the dots would then stay
      // as they are and the test would fail on them.
      for (const { teamId } of g_game.mgr_union.self_union?.applicantMembersList ?? [])
        g_game.mgr_union.SendUnionReject(teamId);
      await game.settle();
    },
  },
  "the schedule until a friendly is arranged": {
    options: { day: FRIENDLY_DAY },
    dots: [fold(0)],
    async deed(game) {
      await follow(game, [
        ...SCREENS.UIMySchedule.open,
        "myschedules/lst_match/~Arrange a friendly",
        "myschedules_friendly/tab_fun/item1",
      ]);
      // Asks one team after another until the window closes, which means that a friendly is
      // arranged. A box that comes up after an attempt is answered first, so that the next row can
      // be tapped.
      for (let row = 0; game.isShown("myschedules_friendly"); row++) {
        await game.tap(`myschedules_friendly/lst_team/#${row}/btn_2`);
        if (game.box()) await game.answer();
      }
      await follow(game, SCREENS.UIMySchedule.close);
    },
  },
  "the challenges while the club's energy is full": {
    options: { club: "new", noGuides: true },
    dots: [`${HOME}/spt_challenge_corner`],
    async deed(game) {
      // Playing the first stage uses up energy, so the club's energy is no longer full when the
      // dot is read.
      g_game.mgr_chapter.SendStartChapterBattle(STAGES[0].id);
      await game.wait(seconds(8));
    },
  },
};

describe("a red dot", () => {
  it.each(Object.entries(CASES))(
    "marks %s",
    async (_name, { options, arrange, way = [], dots, deed }) => {
      // Each case gets a fresh game, so a dot cleared in one case cannot be dark already in the
      // next.
      const game = await startGame(options);
      if (arrange) {
        arrange(game.standin.at());
        await game.reload();
      }
      await follow(game, way);
      // Without this check, a dot that never lights up would pass the second one. Comparing whole
      // lists makes a failure show by its place which dot is wrong.
      expect(lit(game, dots)).toEqual(dots.map(() => true));
      await (typeof deed === "function" ? deed(game) : follow(game, deed));
      expect(lit(game, dots)).toEqual(dots.map(() => false));
    },
  );
});

it("there is no red dot for a player on sale, whom the training window doesn't list, or for login gifts that are no longer offered", async () => {
  await startGame({ supporter: true });
  const { mgr_training, mgr_activity, prompt_func } = g_game;
  const [idle, ...others] = mgr_training.GetUsuallyList();
  // Leaves exactly one entry without a subject, while the others get subject 1 and a place of
  // their own. Whatever the training check reports can therefore come from this one player alone.
  idle.UpdateSubjectByUsually(0);
  for (const [index, entry] of others.entries()) {
    entry.UpdateSubjectByUsually(1);
    entry.training_set_index = index + 1;
  }
  // A function, because the checks have to run again after the changes below.
  const due = () => [
    prompt_func.CheckUsuslly(),
    prompt_func.CheckVideo(),
    prompt_func.CheckSevenDayLogin(),
  ];
  expect(due()).toEqual([true, true, true]);
  // Puts the only player without a subject on sale, so nobody is left for whom training would be
  // due.
  idle.GetTeamPlayer().InitFromMsg(new ProtoPlayer({ IsInSell: 1 }));
  mgr_activity.UpdateFromMessage(new S2CGetActivityResp({ ActivityLogin: { LoginDays: 7 } }));
  expect(due()).toEqual([false, false, false]);
});

it("there is no red dot for the draft on the season's last day, nor in a pause before the next season", async () => {
  await startGame();
  // seasonDayStart counts from 0, so day 20 becomes seasonDayStart(19) plus an hour, a moment
  // early on the 20th day. Day 21 is the season's last and day 22 lies in the pause. Just the
  // client's clock is moved.
  const isUseful = [20, 21, 22].map((day) => {
    g_game.SetServerTime(seasonDayStart(day - 1) + HOUR);
    return g_game.prompt_func.CheckDraftDay();
  });
  expect(isUseful).toEqual([true, false, false]);
});

it("a red dot removed for today stays away after a reload, and returns the next day", async () => {
  const game = await startGame();
  await follow(game, visit("UIUnionqLis"));
  // The reload discards what the client holds in memory, so the dot stays dark only if its removal
  // was stored.
  await game.reload();
  expect(lit(game, [fold(2)])).toEqual([false]);
  await game.skip(days(1));
  await game.wait(seconds(1));
  expect(lit(game, [fold(2)])).toEqual([true]);
});

// The flag is both the expected result and the choice of path: with true the user moves to another
// tab before the day changes, with false he stays on the players tab.
it.each([
  ["has a red dot again on the next day", true],
  ["gets no red dot while it is open", false],
])("the roster's players tab %s", async (_, isLit) => {
  const game = await startGame();
  const players = "gameteam_bg/tab_fun/item3";
  await follow(game, [...SCREENS.UIRosterMain.open, players]);
  expect(lit(game, [corner(players)])).toEqual([false]);
  if (isLit) await game.tap("gameteam_bg/tab_fun/item0");
  await game.skip(days(1));
  // Several boxes can follow one another after the change of day, so they are answered until none
  // is left.
  while (game.box()) await game.answer();
  await game.wait(seconds(2));
  expect(lit(game, [corner(players)])).toEqual([isLit]);
});

it("the market's camp tab keeps its red dot until the user looks at it, even if he last drew rookies at the season's camp", async () => {
  const game = await startGame();
  // From here on, the replies name the seasonal camp as the last one used, as if the user had
  // drawn rookies there.
  changeReplies(game, Command.OpenMarket, (reply) => {
    reply.LastCampusType = SEASONAL_CAMP;
  });
  await follow(game, SCREENS.UIMarketMain.open);
  // Opening the market on another tab is not enough to clear the check; the tap on the camp tab
  // below does that.
  expect(g_game.prompt_func.CheckCampusUpStatus()).toBe(true);
  await game.tap(CAMP_TAB);
  expect(lit(game, [corner(`${CAMP}/box_buy`)])).toEqual([false]);
});

it("the reminder to bet disappears once the user has tapped it, and returns with the next round", async () => {
  const game = await startGame();
  const reports = recordEvents("PromptRefreshNewRemind");
  // The box shows its first reminder only.
  for (const id of [ERemind.NewNews, ERemind.NewTraining, ERemind.NewDraft]) remind(id, false);
  // With the three other reminders removed, the one for betting has moved to the front and can be
  // tapped.
  expect(game.text(`${HOME}/lb_remind_desc`)).toBe(TR("reminder_NewGuessing"));
  await follow(game, [`${HOME}/btn_remind`, "activity_bet/btn_close"]);
  const report = (is_show: boolean) => [
    "PromptRefreshNewRemind",
    { id: ERemind.NewGuessing, is_show },
  ];
  expect(reports).toContainEqual(report(false));
  // Empties the array in place, because the recorder goes on adding to this same array. The report
  // expected below can then only be a new one.
  reports.length = 0;
  await game.skip(days(2));
  await game.wait(seconds(3));
  expect(reports).toContainEqual(report(true));
});

it("the checks for unclaimed rewards distinguish missions from achievements", async () => {
  const game = await startGame();
  const { prompt_func: due, mgr_task: tasks } = g_game;
  const waiting = () => ({
    missions: due.CheckQuest(),
    achievements: due.CheckAchievement(),
  });
  expect(waiting()).toEqual({ missions: true, achievements: false });
  // Claiming this one mission turns the check off, so it was the only one with a reward waiting.
  tasks.SendTryGetMissionTaskAward(tasks.GetReceivableTasksArray()[0].id);
  await game.settle();
  expect(waiting()).toEqual({ missions: false, achievements: false });
  // Sets three star bits for two entries and keeps the others. The stars are written to the
  // server's world, so the achievement shows up only after the reload.
  Object.assign(chapterProgress(game.standin.at()).stars, { 1016: 0b111, 1017: 0b111 });
  await game.reload();
  expect(due.CheckAchievement()).toBe(true);
});

it("the check for unclaimed missions also reminds the user of a friendly until he has arranged one", async () => {
  const game = await startGame({ day: FRIENDLY_DAY });
  const reports = recordEvents("PromptRefreshNewRemind");
  // CheckQuest also sends the reminder event as a side effect. A recorded entry holds the event's
  // name followed by its arguments, so index 1 is the argument with the id and is_show.
  const report = () => {
    g_game.prompt_func.CheckQuest();
    return reports.at(-1)?.[1];
  };
  expect(report()).toEqual({ id: ERemind.NewFriendlyMatch, is_show: true });
  g_game.message.Send(EGameEvent.TaskPlanFriendMatch);
  await game.settle();
  expect(report()).toEqual({ id: ERemind.NewFriendlyMatch, is_show: false });
});

it("the red dots of the friends and of the folded menu disappear once the last message is read", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const dots = [fold(4), corner(`${HOME}/btn_switch`)];
  const at = game.standin.at();
  // The dot on the menu's button stands for the entries folded away beneath it, mail among them.
  // Unread mail would keep it lit after the message is read.
  at.club.mails.length = 0;
  await game.reload();
  deliver(game.standin.at(), at.world.clubs[1], "Welcome to the league!");
  // The message is put straight into the server's world, so the client learns of it when it next
  // asks; three minutes are enough for that.
  await game.skip(minutes(3));
  await game.wait(seconds(1));
  expect(lit(game, dots)).toEqual([true, true]);
  await follow(game, [
    ...SCREENS.UIFriend.open,
    ...["friend_tap01/lst/#0/btn", "friend_chat/btn_close"],
    ...SCREENS.UIFriend.close,
  ]);
  expect(lit(game, dots)).toEqual([false, false]);
});

it("redrawing the home screen causes no additional requests for friends' messages", async () => {
  const game = await startGame();
  // This event makes the home screen redraw. If each redraw started another timer for messages,
  // the count at the end would rise by more than one.
  for (let count = 0; count < 3; count++) g_game.message.Send(EGameEvent.SettingLanguageChange);
  await game.settle();
  const before = game.timesSent(Command.GetAllMessage);
  const at = game.standin.at();
  deliver(at, clubOf(at.world, contactBook(at).friendIds[0]), "Good game!");

  await game.skip(minutes(3));
  await game.wait(seconds(1));
  expect(game.timesSent(Command.GetAllMessage)).toBe(before + 1);
  expect(lit(game, [fold(4), corner(`${HOME}/btn_switch`)])).toEqual([true, true]);
  expect(game.text(`${HOME}/lb_remind_desc`)).toBe(TR("reminder_NewFriend"));
});
