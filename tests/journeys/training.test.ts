/*
 * Covers training from the daily subjects through the training seats and coaches to the reports.
 * Small helpers reduce the managers' state to plain values, which tests read before and after
 * moving the clock or sending a request. A request has taken effect only once the game has
 * settled. Where a test must know what the server really kept, it reloads or requests the data
 * again before it looks.
 */
import { expect, test } from "vitest";
import { HOUR } from "../../content/facts/season";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { TrainingReport } from "../../src/proto/msgprotoclass_qz";
import { dailyProgress } from "../../src/qz/data/training/dailyProgress";
import {
  EPlayerAttr,
  ETrainerType,
  EUsuallyTrainingProject as Project,
  ETrainingReportType as Report,
} from "../../src/qz/QGameEnum";
import { cycleTraining } from "../../standin/training/cycle";
import { days, g_game, seconds, startGame, type TestGame } from "../harness";
import { required } from "../support/required";

/**
 * Computed anew at each call, as the result depends on the time. In these tests vakye behaves as
 * the number of points ready to be collected, and player_arr is ordered by who gets his next point
 * first.
 */
const homeBox = () => g_game.mgr_training.GetFastestThreePlayerInfoAndTotalAttributeValue();
const seats = () =>
  g_game.mgr_training
    .GetPeriodizationTrainingList()
    .map((it) => [it.GetTeamPlayer().playerId, it.GetTrainingSetIndex(), it.GetTrainingType()]);

/**
 * Sorted by the default text order, so the lists these are compared with must name the kinds in
 * that order, whatever the order of the reports themselves.
 */
const reportKinds = () =>
  g_game.mgr_training
    .GetTrainingReportList()
    .map((it) => it.GetType())
    .sort();

function skipToTrainingDay(game: TestGame): Promise<void> {
  return game.skipTo(required(g_game.mgr_schedule.GetTrainingTime()));
}

test("the established club has three players in training, and a coach raises the limit of what he teaches", async () => {
  await startGame();
  const { mgr_training, mgr_trainer, mgr_role_info } = g_game;
  const { player_arr, vakye } = homeBox();
  const ends = player_arr.map(({ time_info }) => time_info.end_time - g_game.GetServerTime());

  expect(vakye).toBe(0);
  expect(ends.filter((left) => left > 0 && left < 24 * HOUR)).toHaveLength(3);
  // Sorts a copy, because sort works in place and would otherwise compare the array with itself.
  expect(ends).toEqual([...ends].sort((a, b) => a - b));
  expect(mgr_training.GetCycSeats()).toBe(3);
  // Without a coach for inside scoring, the limit for layups is just the club's league level. The
  // limit for three-pointers has to lie above it.
  expect(mgr_trainer.GetTrainerByTypeInSelfTeam(ETrainerType.InsideScoring)).toBeUndefined();
  expect(mgr_training.GetTrainingLeagueLevel(Project.Layup, true)).toBe(mgr_role_info.leagueLevel);
  expect(mgr_training.GetTrainingLeagueLevel(Project.ThreePointer, true)).toBeGreaterThan(
    mgr_role_info.leagueLevel,
  );
});

test("training subjects suit the players differently, and a text explains why", async () => {
  await startGame();
  // Sets keep each level and text once, so their sizes tell how many different ones occur among
  // all players and subjects, daily and periodic.
  const levels = new Set<number>();
  const notes = new Set<string>();
  for (const entry of g_game.mgr_training.GetUsuallyList()) {
    for (const daily of [true, false]) {
      for (const { Id } of g_game.zdb[daily ? "training_subject" : "training_cyclesubject"].rows) {
        levels.add(entry.GetTrainingEffectLv(Id, daily));
        notes.add(entry.GetTrainingEffectDesc(Id, daily));
      }
    }
  }
  expect(levels.size).toBeGreaterThan(2);
  expect(notes.size).toBeGreaterThan(2);
  // Catches texts whose key was not translated or whose placeholders were not filled in.
  expect([...notes].join()).not.toMatch(/Training_factor|\{|undefined/);
});

test("a new club has no coaches, and its players have no training subjects until the club chooses them", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const { mgr_training } = g_game;
  expect(g_game.mgr_trainer.GetTrainersListInSelfTeam().size).toBe(0);
  expect(mgr_training.IsCanArrangeUsuallyPlayer()).toBe(true);

  const entry = mgr_training.GetUsuallyList()[5];
  // 0 means that no subject has been chosen yet.
  expect(entry.GetLastTrainingSubJect()).toBe(0);
  const subject = entry.GetRecommendSubject();
  mgr_training.SendChangeUsuallyTrainingProject(entry.GetTeamPlayer().playerId, subject);
  await game.settle();
  expect(entry.GetLastTrainingSubJect()).toBe(subject);
});

test("training points build up with time, stop at a limit, and are added to the players when collected", async () => {
  const game = await startGame();
  const { mgr_training } = g_game;
  const [{ tbl_player, time_info }] = homeBox().player_arr;
  const skill = () =>
    tbl_player.GetTeamPlayer().GetSingleAttribute(tbl_player.GetDailyTrainingPrejectSkill(), true);
  const before = skill();

  // Stops five seconds before the first player's point is due. The wait of six seconds then ends
  // one second after it, when exactly one point must be ready.
  await game.skipTo(time_info.end_time - 5);
  expect(homeBox().vakye).toBe(0);
  await game.wait(seconds(6));
  expect(homeBox().vakye).toBe(1);
  await game.skip(days(3));
  // Three players with three points each make nine, which agrees with the rise of 3 in the first
  // player's skill after collecting.
  expect(homeBox().vakye).toBe(9);

  mgr_training.SendGetTrainingResult();
  await game.settle();
  expect(skill()).toBe(before + 3);
  expect(homeBox().vakye).toBe(0);
  expect(mgr_training.GetTblUsuallyTrainingPlayerReport()).toHaveLength(3);

  // After a reload the report is still in the list of reports, but no longer counts as a fresh
  // result to be shown.
  await game.reload();
  expect(reportKinds()).toEqual([Report.USUALLY_TRAIN, Report.PLAYER_AGED]);
  expect(g_game.mgr_training.GetTblUsuallyTrainingPlayerReport()).toEqual([]);
});

test("a player keeps what he has learned when he changes his subject or is put up for sale", async () => {
  const game = await startGame();
  const [{ tbl_player }] = homeBox().player_arr;
  const player = tbl_player.GetTeamPlayer();
  const attribute = tbl_player.GetDailyTrainingPrejectSkill();
  const before = player.GetSingleAttribute(attribute, true);
  const subject = tbl_player.GetLastTrainingSubJect();
  const pointDue = () => dailyProgress(tbl_player, 0).end_time;
  await game.skipTo(pointDue() + HOUR);
  // Read an hour after the first point came due, so this is already the time of the second one.
  const due = pointDue();

  // Switches to another subject and back, so that the same attribute is trained again afterwards.
  // The point already due must be credited by the change, without being collected.
  for (const next of [subject + 1, subject]) {
    g_game.mgr_training.SendChangeUsuallyTrainingProject(player.playerId, next);
    await game.settle();
  }
  expect(player.GetSingleAttribute(attribute, true)).toBe(before + 1);

  // The next point comes after a few more minutes at most, as the change rounds his progress.
  await game.skipTo(due + 600);
  g_game.mgr_market.SendSellPlayer(player.playerId);
  await game.wait(seconds(3));
  // Putting the player up for sale credits the second point as well, so the total gain is 2.
  expect(player.GetSingleAttribute(attribute, true)).toBe(before + 2);
});

test("a player can be removed from his training seat even if the seat numbers have gaps", async () => {
  const game = await startGame();
  const kept = cycleTraining(game.standin.at()).seats;
  // Moves each seat number up by one, so that the numbers no longer match the positions in the
  // list. The reload below makes the client take them over.
  for (const seat of kept) seat.DisIndex += 1;
  const [first, second, third] = kept.map((seat) => seat.Id);
  await game.reload();

  const [newcomer] = g_game.mgr_training.GetUnTrainList();
  g_game.mgr_training.AddTrainingPlayer(newcomer);
  expect(seats().map(([id]) => id)).toEqual([first, second, third, newcomer.playerId]);
  // 4 is a seat number, not a position: it now belongs to the third player, while the newcomer is
  // fourth in the list. The third player has to go, and the remaining seats are then numbered 1 to
  // 3 again.
  g_game.mgr_training.RemoveTrainingPlayer(4);
  await game.settle();
  expect(seats()).toEqual([
    [first, 1, 1],
    [second, 2, 1],
    [newcomer.playerId, 3, 1],
  ]);
});

test("a club with membership can fill a sixth training seat and buy training time, and keeps both after a refresh", async () => {
  const game = await startGame();
  const { mgr_training, mgr_currency } = g_game;
  // The membership lasts 600 seconds from now: long enough for the purchases below, but over
  // before the training day.
  game.standin.at().club.supporterUntil = g_game.GetServerTime() + 600;
  // Three more players join the three already in training, which makes the last of them the sixth.
  const added = mgr_training.GetUnTrainList().slice(-3);
  for (const player of added) mgr_training.AddTrainingPlayer(player);
  mgr_training.SendSetPeriodizationTraining();
  mgr_training.SendBuyTrainingTime(added[2].playerId);
  mgr_training.SendSetAutoBuyTraingTime(true);
  await game.settle();
  expect(mgr_currency.diamond).toBe(840);

  // Fetches the managers' data again, so that the checks below see what the server holds and not
  // just what the client had set itself.
  g_game.RequestGameData([mgr_training, g_game.mgr_player_training, g_game.mgr_trainer], () => {});
  await game.settle();
  expect(seats().at(-1)).toEqual([added[2].playerId, 6, 2]);
  expect(added[2].GetTrainingTimeByMinute()).toBe(mgr_training.GetPeriodizationTrainingMaxTime());
  expect(mgr_training.is_auto_buy_training_time).toBe(true);
  expect(g_game.mgr_supporter.IsSupporter()).toBe(true);

  // The membership has ended by then, and with it the automatic purchases.
  await skipToTrainingDay(game);
  await game.wait(seconds(6));
  expect(game.standin.at().club.diamonds).toBe(840);
});

test("the training day's report is requested until it comes, without error messages", async () => {
  const game = await startGame();
  const { mgr_training } = g_game;
  // The end of a match sends this request too, so the test first skips to just before the training.
  await game.skip(
    seconds(required(g_game.mgr_schedule.GetTrainingTime()) - g_game.GetServerTime() - 60),
  );
  await game.wait(seconds(10));
  // Requests sent so far are counted first, so that the check below can look at the new ones only.
  const asked = game.timesSent(Command.GetTraining);
  game.standin.faults.add(Command.GetTraining, { code: -1 }, 2);

  await skipToTrainingDay(game);
  await game.wait(seconds(20));
  expect(game.box()).toBeUndefined();
  // Two requests fail by the fault set above and the third succeeds, which makes three more than
  // before.
  expect(game.timesSent(Command.GetTraining)).toBe(asked + 3);
  expect(mgr_training.IsCanReceiveCycTraining()).toBe(true);
  expect(mgr_training.GetNowCycIncreasedAttribute()).toBeGreaterThan(0);
  expect(reportKinds()).toEqual([Report.PLAYER_AGED]);

  // Until the result is collected, the list holds only the ageing report. The other two kinds must
  // appear after this.
  mgr_training.SendGetTrainingResult();
  g_game.RequestGameData([g_game.mgr_player_training]);
  await game.settle();
  expect(homeBox().vakye).toBe(0);
  expect(reportKinds()).toEqual([
    Report.USUALLY_TRAIN,
    Report.FREE_VIDEO_TRAIN,
    Report.PLAYER_AGED,
  ]);
});

test("if nobody trains on a training day, players keep the training time that they have earned in matches", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const minutes = () =>
    g_game.mgr_roster.GetAllPlayerList().map((player) => player.GetTrainingTimeByMinute());
  await skipToTrainingDay(game);
  // Reloading makes the check read the minutes that the server kept over the training day.
  await game.reload();
  // The highest value is enough, as not every player need have earned time in a match.
  expect(Math.max(...minutes())).toBeGreaterThan(0);
});

test("the training reports tab looks at the last ten daily reports, and lists only those that show a gain", async () => {
  await startGame({ club: "new", noGuides: true });
  const { mgr_training } = g_game;
  const own = g_game.mgr_roster.GetAllPlayerList()[0].playerId;
  // Hands the manager a daily report on one player whose attribute goes from 5050 to 5050 + gain.
  // ReportTime doubles as the label by which the last check recognises the report.
  const file = (ReportTime: number, Id: string, attribute: EPlayerAttr, gain: number) => {
    const line = {
      Id,
      AttributeList: { ObjN32Array: [attribute] },
      OldValueList: { ObjN32Array: [5050] },
      NewValueList: { ObjN32Array: [5050 + gain] },
    };
    const fields = { ReportType: Report.USUALLY_TRAIN, PlayerTrainingReportArray: [line] };
    mgr_training.HandleDispatchedPlayer([], [new TrainingReport({ ReportTime, ...fields })]);
  };

  // A gain of 50 leads to 5100 and so reaches the next full hundred. Report 8 stops at 5099 and
  // shows no gain.
  for (let time = 1; time <= 7; time++) file(time, own, EPlayerAttr.Layup, 50);
  file(8, own, EPlayerAttr.Layup, 49);
  file(9, own, EPlayerAttr.Layup, -100);
  Object.assign(required(g_game.zdb.attribute_display.GetData(EPlayerAttr.FadeAway)), {
    UnlockLevel: 2,
  });
  // This gain is large enough, but the attribute was just given an unlock level that the new club
  // has not reached.
  file(10, own, EPlayerAttr.FadeAway, 100);
  file(11, "404", EPlayerAttr.Layup, 100);
  const times = mgr_training.GetTrainingReportList().map((report) => report.GetReportTime());
  // The last ten reports are 2 to 11. Of these, 8 gains too little, 9 is a loss, 10 concerns a
  // locked attribute and 11 an unknown player, which leaves 7 down to 2, newest first.
  expect(times).toEqual([7, 6, 5, 4, 3, 2]);
});

test("a coach's details are fetched only if he is unknown or a refresh is forced, and a failure shows no message", async () => {
  const game = await startGame();
  const { mgr_trainer, mgr_role_info } = g_game;
  const [coach] = mgr_trainer.GetTrainersListInSelfTeam().values();
  const answers: unknown[] = [];
  const ask = (id: string, force: boolean) =>
    mgr_trainer.GetOrSendGetTrainer(id, mgr_role_info.role_id, (it) => answers.push(it), force);

  // Only one request fails, so the second forced call for the same coach gets through.
  game.standin.faults.add(Command.GetTrainerDetail, { code: -1 }, 1);
  ask(coach.playerId, true);
  ask(coach.playerId, false);
  ask(coach.playerId, true);
  ask("404", false);
  await game.settle();
  expect(answers).toEqual([coach, coach, undefined]);
  // Of the four calls, only the unforced one for the known coach needs no request. There are just
  // three answers, so one call never runs its callback.
  expect(game.timesSent(Command.GetTrainerDetail)).toBe(3);
  expect([coach.IsTrainerByFame(), game.box()]).toEqual([true, undefined]);
  expect(coach.GetTrainerDealPrice()).toBeGreaterThan(0);
});
