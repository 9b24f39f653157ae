import { describe, expect, test } from "vitest";
import type { Sprite } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { TrainingReport } from "../../src/proto/msgprotoclass_qz";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { GuideInfo } from "../../src/qz/data/guide/GuideInfo";
import {
  EPlayerAttr,
  ETrainerType,
  ETrainingIncresedAttributeType,
  ETrainingReportType,
  ETrainingTab as Tab,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { barShares } from "../../src/qz/training/reportLines";
import { UListPanel } from "../../src/ui_ext";
import { coachesOf } from "../../standin/training/coaches";
import { cycleTraining } from "../../standin/training/cycle";
import { days, g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { textOf } from "../harness/shown";
import finance from "../support/entries/finance";
import { NEW_PLAYER } from "../support/marketWindow";
import { INJURED, ownPlayer } from "../support/playerWindow";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

/**
 * In the paths of controls, `#0` picks a row by its position and `~text` picks one by the text
 * that it shows, so a row found by a name stays found when the order changes.
 */
const DAILY = "playertraining_tap01/lst_player";
const SEATS = "playertraining_tap02/pan_player";
const REPORTS = "playertraining_tap03/pan_report";
const STAFF = "playertraining_tap04";
const COACH = "playertraining_tap04_trainer";
const PLAN = "playertraining_selectproject";
const PICK = "playertraining_selectplayer";
const RESULT = "playertraining_result";
const TIP = "basketballer_injure_tip";
const FREE_SEAT = "Open slot";

/**
 * Starts from a button of the home screen, so a test that already has the training window open
 * must close it first. The number of the tab doubles as the index of its button.
 */
async function openTraining(game: TestGame, tab = Tab.UsuallyTraining): Promise<void> {
  await game.tap("gamescene_main2/box_training");
  await game.tap(`playertraining/tab_fun/item${tab}`);
}

/**
 * Gives a free seat to the first player on offer and returns his name, which is read before the
 * choice closes the list. The plan window is left open: the caller must confirm or cancel it, and
 * until then the seat is not settled.
 */
async function pickPlayer(game: TestGame): Promise<string> {
  await game.tap(`${SEATS}/~${FREE_SEAT}`);
  const name = game.text(`${PICK}/lst_player/#0/lb_name`);
  await game.tap(`${PICK}/lst_player/#0/btn_select`);
  await game.tap(`${PICK}/btn_ok`);
  return name;
}

/**
 * Confirms the plan window without touching a subject, so the plan that is preselected there is
 * used. Every round uses up one open slot, so at least `count` of them must be free.
 */
async function seatPlayers(game: TestGame, count: number): Promise<void> {
  for (let seated = 0; seated < count; seated++) {
    await pickPlayer(game);
    await game.tap(`${PLAN}/btn_ok`);
  }
}

/** A player who has gained half a star is announced over the result. */
async function dismissAnnouncements(game: TestGame): Promise<void> {
  // One announcement can follow another, hence the loop. With none open it returns at once, so
  // callers need not know whether a star was gained.
  while (game.openScreens().includes("UIPlayerGet")) await game.tapOutside();
}

/**
 * Needs the home screen uncovered, because the report button lies there. The result window stays
 * open afterwards, for the caller to read and to close.
 */
async function collect(game: TestGame): Promise<void> {
  await game.wait(seconds(1));
  await game.tap("gamescene_main2/btn_training_report");
  await dismissAnnouncements(game);
}

/**
 * Takes the moment from the client's own schedule instead of a fixed date, then lets six more
 * seconds pass so that the training is over before a test collects its gains.
 */
async function passTrainingDay(game: TestGame): Promise<void> {
  await game.skipTo(required(g_game.mgr_schedule.GetTrainingTime()));
  await game.wait(seconds(6));
}

/**
 * Counts in the server's state, not on the screen, so a change of seats shows up here once the
 * server has accepted it.
 */
const seatCount = (game: TestGame) => cycleTraining(game.standin.at()).seats.length;

describe("daily training", () => {
  // Follows one gain of 3 through four places: the row of the daily list, the result window, the
  // report and the player's own window. The value before training is read first, since later there
  // is nothing left to compare with.
  test("the gain from a chosen subject is the same in the result, the report and the player's window", async () => {
    const game = await startGame();
    await openTraining(game);
    // The index in the manager's list is also used as the row on the screen, so both must have the
    // same order. The club needs a trainee without a subject; otherwise `findIndex` gives -1 and
    // no row matches.
    const idle = g_game.mgr_training
      .GetUsuallyList()
      .findIndex((it) => !it.GetLastTrainingSubJect());
    const row = `${DAILY}/#${idle}`;
    const name = game.text(`${row}/lb_name`);
    const player = g_game.mgr_training.GetUsuallyList()[idle].GetTeamPlayer();
    const before = player.GetSingleAttribute(EPlayerAttr.Rebounding, true);

    // The effect's picture cannot be seen without a subject, but it takes a tap.
    await game.tapAt(game.control(`${row}/img_eff`).localToGlobal({ x: 40, y: 16 }));
    // Nothing is preselected for a player without a subject, so the plan cannot be confirmed until
    // one has been tapped.
    expect(game.control(`${PLAN}/btn_ok`).disabled).toBe(true);
    await game.tap(`${PLAN}/pan_player/~Rebounding`);
    expect(game.text(`${PLAN}/pan_player/item3`)).toContain("Boxing out");
    await game.tap(`${PLAN}/btn_ok`);
    expect(game.text(`${row}/lb_progress`)).toMatch(/^\d+%$/);

    // Confirming the subject that is already set must not send a second request, so the count
    // stays at 1 after this second visit.
    await game.tap(`${row}/img_icon`);
    await game.tap(`${PLAN}/btn_ok`);
    expect(game.timesSent(Command.ChangeDailyTrainingType)).toBe(1);

    // The gain is still waiting to be collected here, so the row itself has to show it: three days
    // of training give +3 and a bar at 100%.
    await game.skip(days(3));
    await game.wait(seconds(1));
    expect(game.texts(row)).toEqual(expect.arrayContaining(["100%", "+3"]));
    expect(game.images(row)).toContain("ui/basic/jindutiao_2progress.png");
    await game.tap("playertraining/btn_close");

    await collect(game);
    const gain = `Def. boards ${before} +3`;
    expect(game.text(`${RESULT}/pan_player/~${name}`)).toContain(gain);
    // Recording begins before the tap, because the event is sent while the window closes and would
    // otherwise be missed.
    const closed = recordEvents("TrainingResultClosed");
    await game.tap(`${RESULT}/btn_ok`);
    expect(closed).toHaveLength(1);

    await openTraining(game, Tab.TrainingReport);
    await game.tap(`${REPORTS}/~Practice`);
    expect(game.text(`${REPORTS}/~${name}`)).toContain(gain);
    await game.tap("playertraining/tab_fun/item0");
    await game.tap(`${row}/img_bg`);
    // The word boundary keeps a longer number from passing: if the value was 58, the window must
    // say 61, and 610 would not do.
    expect(game.text("basketballer_tap01")).toMatch(new RegExp(`Def. boards ${before + 3}\\b`));
  });

  test("collecting a new club's first gains unlocks the tab for cycle training", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    await openTraining(game);
    // While the tab is locked, a tap on it brings up a message, which has to be answered before
    // the game can go on.
    await game.tap("playertraining/tab_fun/item1");
    expect(game.box()?.content).toMatch(/^Unlocks after/);
    await game.answer();
    await game.skip(days(1));
    while (game.box()) await game.answer();
    // Collects through the manager instead of the button on the home screen, so `collect` is not
    // used and the announcements are dismissed separately.
    g_game.mgr_training.SendGetTrainingResult();
    await game.wait(seconds(3));
    await dismissAnnouncements(game);
    await game.tap(`${RESULT}/btn_ok`);
    await game.tap("playertraining/tab_fun/item1");
    expect([game.box(), game.isShown(SEATS)]).toEqual([undefined, true]);
  });

  test("an injured player's bar shows the progress that he has kept, and his subject cannot be changed", async () => {
    const game = await startGame();
    const [trainee] = g_game.mgr_training
      .GetUsuallyList()
      .filter((it) => it.GetLastTrainingSubJect());
    const { playerId, playerName } = trainee.GetTeamPlayer();
    // The subject's record tells which attribute it trains. That is the one whose progress the bar
    // shows, so it is the one to change below.
    const ability = g_game.zdb.training_subject.GetData(
      trainee.GetLastTrainingSubJect(),
    )?.TrainingAbility;
    // The injury and the attribute are set on the server before the window opens. The end of the
    // injury lies after the current time, so the player counts as injured when his row is read.
    for (const player of game.standin.at().club.players.filter(({ id }) => id === playerId)) {
      player.injury = { id: 1, until: game.standin.now + 9999 };
      player.attributes[ability ?? 0] = 6029;
    }
    await openTraining(game);
    const row = `${DAILY}/~${playerName}`;
    // The bar shows what goes beyond the full hundreds: 6029 is 60 hundreds and 29 more, hence
    // 29%.
    expect(game.text(`${row}/lb_progress`)).toBe("29%");
    expect(game.isShown(`${row}/img_plus`)).toBe(true);
    expect(game.isShown(`${row}/lb_time`)).toBe(false);
    await game.tap(`${row}/img_icon`);
    expect(game.box()?.content).toContain("injured");
  });

  test("the welcome guide highlights the best subject, and lets the user tap it", async () => {
    const game = await startGame();
    const { mgr_guide, mgr_training } = g_game;
    await openTraining(game);
    // The guide is put in place by hand and has no steps, so what gets highlighted comes from the
    // plan window's reaction to the guide's id.
    mgr_guide.guideExecute = new GuideInfo(
      { id: EGuideIndex.WelcomeTraining, desc: "", steps: [] },
      mgr_guide,
    );
    // Each recorded entry is the event's name followed by its arguments. The first one should be
    // the opening of the mask, whose argument holds the highlighted sprites.
    const heard = recordEvents("GuideMaskOpen", "TrainingSelectPlanSelected");
    await game.tap(`${DAILY}/#0/img_icon`);
    await game.settle();

    const [trainee] = mgr_training.GetUsuallyList();
    const { rows } = g_game.zdb.training_subject;
    // Works out the best subject independently of the window: the highest effect level wins, and
    // `indexOf` takes the first on a tie. Levels of 1, 3 and 3 would give the second subject.
    const levels = rows.map(({ Id }) => trainee.GetTrainingEffectLv(Id, true));
    const [lit] = heard[0][1] as Sprite[];
    expect(textOf(lit)).toBe(TR(rows[levels.indexOf(Math.max(...levels))].Name));
    // Taps the highlighted sprite itself. The selection event as the last entry proves that the
    // mask lets this tap through.
    await game.tapAt(lit.localToGlobal({ x: 300, y: 30 }));
    expect(heard.at(-1)).toEqual(["TrainingSelectPlanSelected"]);
  });

  test("a new club can open the training window, but not its tab for cycle training, and has no reports", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    // The event asks for a locked tab directly, without a tap on the tab's button. After the
    // message has been answered, the window must fall back to the daily list.
    g_game.message.Send(EGameEvent.TrainingOpen, Tab.PeriodizationTraining);
    await game.settle();
    await game.answer();
    expect(game.isShown(DAILY)).toBe(true);
    expect(game.isShown(SEATS)).toBe(false);
    await game.tap("playertraining/tab_fun/item2");
    // With no reports to list, the tab offers a button that leads back to daily training.
    await game.tap("playertraining_tap03/btn_go");
    expect(game.isShown(DAILY)).toBe(true);
  });
});

describe("cycle training", () => {
  test("a player given a seat trains on the training day, and his gains can be collected only once", async () => {
    const game = await startGame();
    await openTraining(game, Tab.PeriodizationTraining);
    const name = await pickPlayer(game);
    await game.tap(`${PLAN}/pan_player/item2`);
    await game.tap(`${PLAN}/btn_ok`);
    expect(game.text(`${SEATS}/item3`)).toContain(name);
    // Seats 0 to 2 are taken at the start, so the new player gets index 3. `DisIndex` counts from
    // 1, which makes it 4, and `item2` of the plan window arrives as subject 2.
    expect(cycleTraining(game.standin.at()).seats[3]).toMatchObject({ Subject: 2, DisIndex: 4 });
    // This seat has to be bought, so its button leads to the supporter window. Closing that must
    // bring the seats back.
    await game.tap(`${SEATS}/item5/btn_buy`);
    await game.tap("supporter/btn_close");
    expect(game.isShown(SEATS)).toBe(true);
    await game.tap("playertraining/btn_close");

    await passTrainingDay(game);
    await collect(game);
    expect(game.text(`${RESULT}/pan_player/~${name}`)).toContain("Video analysis");
    await game.tap(`${RESULT}/btn_ok`);
    // Two more seconds leave room for a late refresh, which must not make the collected gains
    // available again.
    await game.wait(seconds(2));
    expect(g_game.mgr_training.IsCanReceiveCycTraining()).toBe(false);
  });

  test("a cancelled or refused change of seats is neither shown nor sent along with the next change", async () => {
    const game = await startGame({ allowErrors: ["network error Code=-1"] });
    await openTraining(game, Tab.PeriodizationTraining);
    // Compares both the texts and the pictures, so a leftover icon would be noticed as well as a
    // leftover name.
    const shown = () => [game.text(SEATS), game.images(SEATS)];
    const before = shown();

    await pickPlayer(game);
    await game.tap(`${PLAN}/btn_cancel`);
    expect(shown()).toEqual(before);

    // The fault covers the next two changes of seats: the removal of the first player and the new
    // subject for him. Each refusal brings up a message to answer.
    game.standin.faults.add(Command.SetCycleTraining, { code: -1 }, 2);
    await game.tap(`${SEATS}/item0/btn_operate`);
    await game.answer();
    await game.tap(`${SEATS}/item0/img_project`);
    await game.tap(`${PLAN}/pan_player/item0`);
    await game.tap(`${PLAN}/btn_ok`);
    await game.answer();
    expect(shown()).toEqual(before);

    // Read before the last change, because the second seat is about to go. The third player then
    // moves up, from `DisIndex` 3 to 2. The first must arrive unchanged: had the client kept a
    // refused change, his seat would be missing or carry another subject.
    const [first, , third] = cycleTraining(game.standin.at()).seats;
    await game.tap(`${SEATS}/item1/btn_operate`);
    expect(cycleTraining(game.standin.at()).seats).toEqual([first, { ...third, DisIndex: 2 }]);
  });

  test("a club whose membership has lapsed sees five of its seats, and can still change them", async () => {
    const game = await startGame({ supporter: true });
    await openTraining(game, Tab.PeriodizationTraining);
    // Three seats are taken at the start, so these four make seven. Removing one below must leave
    // six on the server, although fewer seats are on display by then.
    await seatPlayers(game, 4);
    await game.tap(`${SEATS}/item6/btn_buy`);
    expect(game.text(`${SEATS}/item6/btn_buy`)).toBe("On");
    await game.tap("playertraining/btn_close");

    // The membership ends while the window is closed, so the seats are built anew without it on
    // the next opening.
    game.standin.at().club.supporterUntil = 0;
    await openTraining(game, Tab.PeriodizationTraining);
    expect(game.control(SEATS, UListPanel).GetItemCount()).toBe(6);
    await game.tap(`${SEATS}/item0/btn_operate`);
    expect([seatCount(game), game.box()]).toEqual([6, undefined]);
  });

  test("before a training day, a club with membership can buy full training time, and an injury's icon offers treatment", async () => {
    const game = await startGame({ day: 13, supporter: true });
    const { seats } = cycleTraining(game.standin.at());
    // Puts known players into the first two seats: an injured one into seat 0 and a healthy one
    // into seat 1. The same button then offers treatment to the one and training time to the
    // other.
    seats[0].Id = ownPlayer(INJURED).playerId;
    game.standin.at().club.players[INJURED].injury = { id: 1, until: game.standin.now + 9999 };
    seats[1].Id = ownPlayer(INJURED + 1).playerId;
    await openTraining(game, Tab.PeriodizationTraining);
    // Remembered before the purchase, to check the price of 20 diamonds afterwards.
    const diamonds = g_game.mgr_currency.diamond;

    await game.tap(`${SEATS}/item1/btn_things`);
    await game.tap(`${TIP}/btn_recover`);
    await game.answer();
    expect(game.text(`${SEATS}/item1/lb_time`)).toBe("144/144m");
    expect(game.isShown(`${SEATS}/item1/btn_things`)).toBe(false);
    expect(g_game.mgr_currency.diamond).toBe(diamonds - 20);

    await game.tap(`${SEATS}/item0/btn_things`);
    expect(game.text(`${TIP}/rlb_desc`)).toContain("within 1d");
    await game.tap(`${TIP}/btn_recover`);
    expect(game.openScreens()).toContain("UIPlayerInjureRecoverTip");
  });
});

test("the tip about an injury closes when the player has recovered", async () => {
  const game = await startGame();
  const { club } = game.standin.at();
  club.players[INJURED].injury = { id: 1, until: game.standin.now + 9999 };
  await openTraining(game, Tab.PeriodizationTraining);
  const at = { x: 300, y: 600 };
  const { playerId } = ownPlayer(INJURED);
  // This tip, opened with `false` for another player, has to outlast a refresh of the data. The
  // next one, opened with `true` for the injured player, has to close.
  g_game.message.Send(EGameEvent.PlayerInjureTipOpen, at, ownPlayer(0).playerId, false);
  await game.settle();
  g_game.message.Send(EGameEvent.DataRefreshed);
  expect(game.isShown(TIP)).toBe(true);
  g_game.message.Send(EGameEvent.PlayerInjureTipOpen, at, playerId, true);
  await game.settle();
  // The recovery happens on the server. The event and the three seconds after it give the client
  // the chance to notice.
  club.players[INJURED].injury = undefined;
  g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
  await game.wait(seconds(3));
  expect(game.isShown(TIP)).toBe(false);
});

// Needs one report of each kind. Seated players and a training day bring some of them, and the
// business activity adds to them.
test("training reports of all five kinds are listed, open one at a time, and stay open after a refresh", async () => {
  const game = await startGame({ day: 13, supporter: true });
  await openTraining(game, Tab.PeriodizationTraining);
  await seatPlayers(game, 3);
  await game.tap("playertraining/btn_close");
  await passTrainingDay(game);
  await collect(game);
  await game.tap(`${RESULT}/btn_ok`);
  await follow(game, finance.UISelectBusinessActivity.open);
  await game.tap("finances_tap02_selectplayer/btn_ok");
  while (game.box()) await game.answer();
  await dismissAnnouncements(game);
  await game.tap(`${RESULT}/btn_ok`);
  await game.tap("finances/btn_close");

  await openTraining(game, Tab.TrainingReport);
  const kinds = g_game.mgr_training.GetTrainingReportList().map((report) => report.GetType());
  // The copy keeps `kinds` in its original order. Comparing the whole sorted list also proves that
  // there are exactly five reports, with no kind twice.
  expect([...kinds].sort()).toEqual([1, 2, 3, 4, 5]);
  await game.tap(`${REPORTS}/~Video analysis`);
  expect(game.text(REPORTS)).toMatch(/\d+\/144/);
  await game.tap(`${REPORTS}/~Decline with age`);
  // Refreshes in two ways: by asking the server for the training data again, and by adding a
  // report, which can shift the rows. The open report must stay open through both.
  g_game.RequestGameData([g_game.mgr_player_training]);
  await game.settle();
  const news = { ReportType: ETrainingReportType.FREE_VIDEO_TRAIN, ReportTime: game.standin.now };
  g_game.mgr_training.AddTrainingReport(new TrainingReport(news));
  g_game.message.Send(EGameEvent.TrainingRefresh);
  expect(game.text(REPORTS)).toMatch(/Age \d+.* -1/);
  // The lines with `/144` belong to the report opened first, so their absence shows that opening
  // the second one closed it.
  expect(game.text(REPORTS)).not.toMatch(/\/144/);
  // A tap on the open report closes it. Without its lines the list holds just the reports: the
  // five from before and the new one, which makes 6.
  await game.tap(`${REPORTS}/~Decline with age`);
  expect(game.control(REPORTS, UListPanel).GetItemCount()).toBe(kinds.length + 1);
});

test("of two training reports of the same kind and time, each opens its own lines, also after a refresh", async () => {
  const game = await startGame();
  await openTraining(game, Tab.TrainingReport);
  const ReportTime = game.standin.now;
  // Builds new objects on every call. After a refresh the open report can therefore be recognised
  // neither by identity nor by kind and time, which are equal for both.
  const refresh = () => {
    const reports = ["Ann", "Ben"].map(
      (Name, index) =>
        new TrainingReport({
          ReportType: ETrainingReportType.PLAYER_AGED,
          ReportTime,
          PlayerTrainingReportArray: [{ Id: String(index), Name }],
        }),
    );
    g_game.mgr_training.UpdateTrainingReport(reports);
    g_game.message.Send(EGameEvent.TrainingRefresh);
  };
  refresh();
  await game.tap(`${REPORTS}/#1`);
  refresh();
  expect(game.text(REPORTS)).toContain("Ben");
  await game.tap(`${REPORTS}/#0`);
  expect(game.text(REPORTS)).toContain("Ann");
});

test("a player's new star is announced before the training result appears, even when the result window opens for the first time", async () => {
  const game = await startGame();
  const { mgr_training, mgr_player_tip, message } = g_game;
  // Gets a first announcement out of the way, so that the result window is the one still to be
  // opened for the first time.
  mgr_player_tip.SendPlayerInfo(ownPlayer(1));
  await game.settle();
  await dismissAnnouncements(game);

  // A gain of a single unit is enough if it crosses a step, here from 5499 to 5500.
  const risen = { Id: ownPlayer(1).playerId, OldKeyAttr: 5499, NewKeyAttr: 5500 };
  const gains = { ReportType: ETrainingReportType.PAID_VIDEO_TRAIN, ReportTime: game.standin.now };
  mgr_training.UpdateUsuallyTrainingPlayerReport([
    new TrainingReport({ ...gains, PlayerTrainingReportArray: [risen] }),
  ]);
  message.Send(EGameEvent.TrainingResultOpen, ETrainingIncresedAttributeType.AllIncreased);
  await game.settle();
  expect(game.isShown(NEW_PLAYER)).toBe(true);
  // The result has to wait for the announcement, and appears once that has been dismissed.
  expect(game.isShown(RESULT)).toBe(false);
  await dismissAnnouncements(game);
  expect(game.isShown(RESULT)).toBe(true);
  await game.tap(`${RESULT}/btn_ok`);
  expect(game.openScreens()).toEqual(["UIMain"]);
});

test.each([
  ["a gain in proportion to its size", [20, 40], { lower: 0.25, upper: 0.5 }],
  ["even a tiny loss at a visible length", [40, 39], { lower: 39 / 80, upper: 39 / 80 + 0.125 }],
  ["a visible length even for an unchanged value", [80, 80], { lower: 0.875, upper: 1.125 }],
])("the bar of a training report shows %s", (_, values, shares) => {
  expect(barShares(values, 80, 0.125)).toEqual(shares);
});

describe("the coaching staff", () => {
  test("a famous coach's career can be viewed, another coach has none, and an open post leads to the market", async () => {
    const game = await startGame();
    await openTraining(game, Tab.Trainer);
    // The texts are converted to numbers, since a comparison of strings would put "9" above "10".
    const limit = game.text(`${STAFF}/box_1/lb_new_num`);
    expect(Number(limit)).toBeGreaterThan(Number(game.text(`${STAFF}/box_2/lb_old_num`)));

    await game.tap(`${STAFF}/box_1`);
    expect(game.text(`${COACH}/lb_desc`)).toContain(limit);
    await game.tap(`${COACH}/btn_ok`);
    // The career opens in the player's window. Closing that must lead back to the coach, whose
    // contract is read next.
    await game.tap("basketballer_bg/btn_close");
    expect(game.text(`${COACH}/box_desc3`)).toMatch(/^Contract: \d+/);
    await game.tapOutside();
    // This coach has no career to show, so the same button brings up a message instead, and the
    // coach's window stays open.
    await game.tap(`${STAFF}/box_4`);
    await game.tap(`${COACH}/btn_ok`);
    await game.answer();
    await game.tap(`${COACH}/btn_close`);

    const market = recordEvents("MarketOpen");
    // The post in this box is vacant, so the tap goes straight to the market and the training
    // window closes.
    await game.tap(`${STAFF}/box_2`);
    expect(market).toHaveLength(1);
    expect(game.openScreens()).not.toContain("UITraining");
  });

  test("the server's latest list of the staff decides who holds a post", async () => {
    const game = await startGame();
    const staff = coachesOf(game.standin.at());
    const [replaced, dismissed] = staff;
    // Takes over the post of the first coach, but is another person at level 8, so a mix-up of the
    // two would show in the name of the level.
    const successor = { ...replaced, person: { ...replaced.person, id: "77" }, level: 8 };
    // The successor was seen on the market before the coach whom he replaces was last fetched.
    staff.unshift({ ...successor, kind: ETrainerType.InsideScoring });
    // The client now loads the successor under another post, then the coach to be replaced and the
    // one to be dismissed.
    await game.reload();
    // Swaps those three entries for the successor in his final post. The window has to follow this
    // list: "Legend" for level 8 in the one post, and the sign for a vacancy in the other.
    staff.splice(0, 3, successor);

    await openTraining(game, Tab.Trainer);
    expect(game.text(`${STAFF}/box_${replaced.kind}/lb_lv_name`)).toBe("Legend");
    expect(game.isShown(`${STAFF}/box_${dismissed.kind}/spt_add`)).toBe(true);
  });
});
