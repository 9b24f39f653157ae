import { expect, test } from "vitest";
import { STAGES } from "../../content/facts/chapters";
import { Sprite, stage } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { hasRanks, roundText } from "../../src/qz/home/matchTexts";
import { EMarketTab, EMatchType, ERemind, ETaskTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { percentDone } from "../../src/qz/training/dailyProgressBar";
import { dailyTraining } from "../../standin/training/daily";
import { matchesOf } from "../../standin/world/matches";
import { clubOf } from "../../standin/world/state";
import { days, g_game, hours, minutes, seconds, startGame, TR } from "../harness";
import { kolpWeb } from "../hosts";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

const UP = "gamescene_main1";
const DOWN = "gamescene_main2";
const TRAINEE = `${DOWN}/img_training/box_training/lst_training`;

test.each(["EN", "CN"] as const)(
  "every box on the home screen shows the club's own data (language: %s)",
  async (language) => {
    const game = await startGame({ language });
    const { world, club, now } = game.standin.at();
    const own = matchesOf(world, club.id);
    // Starting one place before the first future match puts the latest started match into last and
    // the coming one into next. If own[5] is the first to start after now, slice(4) yields own[4]
    // and own[5]. The club therefore needs a match on both sides of now: with index 0 the slice
    // would start at -1 and leave next undefined.
    const [last, next] = own.slice(own.findIndex((match) => match.start > now) - 1);
    // The result lists the home side first. For a match without a result both numbers are
    // undefined, and the score check below fails.
    const [home, away] = last.played?.result.map((side) => side.score) ?? [];
    const wasHome = last.homeId === club.id;

    expect(game.text(`${UP}/rlb_name`)).toBe(club.name);
    expect([game.text(`${UP}/lb_gold`), game.text(`${UP}/lb_diamond`)]).toEqual(["1.24M", "860"]);
    // The left-hand name is the away club and the right-hand one the home club, which is also why
    // the last score is expected as away-home.
    expect(game.text(`${UP}/rlb_next_match_name_l`)).toBe(clubOf(world, next.awayId).name);
    expect(game.text(`${UP}/rlb_next_match_name_r`)).toBe(clubOf(world, next.homeId).name);
    expect(game.text(`${UP}/rlb_next_match_desc2`)).toBe(roundText(next));
    expect(game.text(`${UP}/lb_last_match_vs`)).toBe(wasHome ? "VS" : "@");
    expect(game.text(`${UP}/rlb_last_match_score`)).toBe(`${away}-${home}`);
    // The comparison > binds tighter than ===, so this asks whether "the home side won" agrees
    // with "we were at home". At 98 to 102 with the club away, both are false, hence equal, and
    // the letter is W.
    expect(game.text(`${UP}/rlb_last_match_result`)).toBe(home > away === wasHome ? "W" : "L");

    const names = [0, 1, 2].map((cell) => game.text(`${TRAINEE}/item${cell}/rlb_name`));
    const trainees = Object.keys(dailyTraining(game.standin.at()).sessions);
    const expected = trainees.map((id) => g_game.mgr_roster.FindPlayerData(id)?.playerName);
    // Both lists are sorted because the test is about which players are shown, not about the cell
    // each one stands in.
    expect(names.sort()).toEqual(expected.sort());
    expect(game.text(`${DOWN}/lb_task_desc`)).not.toBe("");
    // Run for both languages, since a text that fits its label in one can be too long in the
    // other.
    expect(game.overflowing()).toEqual([]);
  },
);

test("the schedule button on a new club's home screen is locked until the club wins its first challenge", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const heard = recordEvents("MyScheduleOpen");
  const lock = game.text(`${UP}/rlb_no_match`);
  // The stage's name is itself a translated text, so it is looked up first and then passed into
  // the sentence around it.
  expect(lock).toBe(TR("unlock_after_stage", TR(`stage_name${STAGES[0].id}`)));
  expect(game.isShown(`${UP}/box_last_match`)).toBe(false);
  expect(game.isShown(`${DOWN}/btn_economy/spt_lock`)).toBe(true);

  // A schedule update redraws this part of the screen for clubs with matches; here it must leave
  // the lock's text as it was.
  g_game.message.Send(EGameEvent.ScheduleDataUpdate);
  expect(game.text(`${UP}/rlb_no_match`)).toBe(lock);
  await game.tap(`${DOWN}/btn_switch`);
  const schedule = `${DOWN}/switch_list_box/list_exbtn/item0/btn_fun`;
  expect(game.isShown(`${schedule}/spt_lock`)).toBe(true);
  await game.tap(schedule);
  // The lock is a sign on the button and does not silence it: the tap still sends its event.
  expect(heard).toHaveLength(1);

  // The name contains something that looks like a formatting tag. The checks below expect it
  // letter for letter, so the labels must not interpret it.
  g_game.mgr_role_info.SendRename("[b]Night Owls");
  g_game.mgr_chapter.SendStartChapterBattle(STAGES[0].id);
  // Both requests above are sent without awaiting an answer, so time has to pass before the new
  // name and the won challenge can show.
  await game.wait(seconds(6));
  expect(game.text(`${UP}/rlb_name`)).toBe("[b]Night Owls");
  expect(game.texts(`${UP}/box_next_match`)).toContain("[b]Night Owls");
  expect(game.isShown(`${schedule}/spt_lock`)).toBe(false);
});

test.each([
  ["btn_activity", "ActivityMainOpen"],
  ["btn_economy", "TeamFinanceOpen"],
  ["btn_roster", "TeamRosterMainOpen"],
  ["btn_forum", "ClickKTPlay"],
  ["box_training", "TrainingOpen"],
  ["btn_market", "MarketOpen"],
  ["btn_challenge", "ChapterOpen"],
] as const)("a tap on %s on the home screen sends the event %s", async (entry, event) => {
  const game = await startGame();
  const heard = recordEvents(event);
  await game.tap(`${DOWN}/${entry}`);
  // Each record is the event's name followed by its arguments. A single record with nothing but
  // the name shows that the tap sent the event once and passed no argument.
  expect(heard).toEqual([[event]]);
});

test.each([
  [0, "MyScheduleOpen"],
  [1, "MatchEventCenterOpen"],
  [2, "UnionListOpen"],
  [3, "MailMainOpen"],
  [4, "FriendOpen"],
] as const)(
  "a tap on entry %i of the home screen's fold-out menu sends the event %s",
  async (index, event) => {
    const game = await startGame();
    const heard = recordEvents(event);
    // The entries belong to the fold-out menu, so it has to be opened before one of them can be
    // tapped.
    await game.tap(`${DOWN}/btn_switch`);
    await game.tap(`${DOWN}/list_exbtn/#${index}/btn_fun`);
    expect(heard).toEqual([[event]]);
  },
);

test("the home screen's fold-out menu hides the task box while it is open", async () => {
  const game = await startGame();
  await game.tap(`${DOWN}/btn_switch`);
  expect(game.isShown(`${DOWN}/box_task`)).toBe(false);
  // A tap on the menu's background closes it again, which brings back the task box.
  await game.tap(`${DOWN}/spt_exbtn_bg`);
  expect(game.isShown(`${DOWN}/box_task`)).toBe(true);
});

test.each([
  ["btn_challenge", "UIChapter"],
  ["btn_market", "UIMarketMain"],
  ["box_training", "UITraining"],
  ["btn_roster", "UIRosterMain"],
])("one tap on %s closes the home screen's fold-out menu and opens %s", async (control, screen) => {
  const game = await startGame();
  await game.tap(`${DOWN}/btn_switch`);
  await game.tap(`${DOWN}/${control}`);
  // Checked with toContain because the list of open screens can hold others besides the new one.
  expect(game.openScreens()).toContain(screen);
  expect(game.isShown(`${DOWN}/list_exbtn`)).toBe(false);
});

test("the home screen shows the next match as live from its tip-off, and afterwards as the last match", async () => {
  const game = await startGame();
  // The tip-off is noted now, because GetNextMatch returns a later match once this one is over.
  const tipOff = required(g_game.mgr_schedule.GetNextMatch()).start_time;
  const score = game.text(`${UP}/rlb_last_match_score`);

  // Ten seconds before the tip-off, so the 20 seconds waited below cross it and end about ten
  // seconds into the match.
  await game.skipTo(tipOff - 10);
  expect(game.isShown(`${UP}/btn_next_match_live`)).toBe(false);
  await game.wait(seconds(20));
  expect(game.isShown(`${UP}/btn_next_match_live`)).toBe(true);
  expect(game.isShown(`${UP}/rlb_next_match_desc1`)).toBe(false);

  await game.skip(hours(1));
  // The moment at which the live button goes is waited for, not assumed, as the hour skipped need
  // not end exactly there.
  await game.until(() => !game.isShown(`${UP}/btn_next_match_live`), minutes(2));
  await game.settle();
  const next = required(g_game.mgr_schedule.GetNextMatch());
  // Makes sure that the manager has moved on; otherwise the label below could agree with the old
  // match and prove nothing.
  expect(next.start_time).toBeGreaterThan(tipOff);
  expect(game.text(`${UP}/rlb_next_match_desc2`)).toBe(roundText(next));
  expect(game.text(`${UP}/rlb_last_match_score`)).not.toBe(score);
});

test("after the season's last match the home screen shows when the season ends", async () => {
  const game = await startGame();
  await game.skip(days(12));
  await game.reload();
  const end = g_game.tools.ConvertTimeDesc(game.standin.world.season.end);
  expect(game.text(`${UP}/rlb_no_match`)).toContain(end);
  expect(game.isShown(`${UP}/box_last_match`)).toBe(true);
});

test('the name of a round, such as "Final" or "Round 4", depends on the kind of match', async () => {
  await startGame();
  // Each row holds the input and the expected output together. The rows are rebuilt from type and
  // round and compared whole, so one assertion covers both functions. The same number means
  // different things by type: round 1 is a semifinal in the playoffs but a relegation game in a
  // knockout, and a friendly has no round name at all.
  const cases: [EMatchType, round: number, text: string, ranked: boolean][] = [
    [EMatchType.CUP, 7, "Final", false],
    [EMatchType.CUP, 6, "Semifinal", false],
    [EMatchType.CUP, 5, "Quarterfinal", false],
    [EMatchType.CUP, 4, "Round 4", false],
    [EMatchType.PLAY_OFFS, 1, "Semifinal", true],
    [EMatchType.PLAY_OFFS, 2, "Final", true],
    [EMatchType.KNOCKOUT, 1, "Relegation", true],
    [EMatchType.FRIEND, 1, "", false],
  ];
  expect(
    cases.map(([type, round]) => [type, round, roundText({ type, round }), hasRanks({ type })]),
  ).toEqual(cases);
});

// The share done is (need - left) / need, rounded down: 9,999 of 10,000 seconds are 99.99% and
// show as 99. The first row is a delicate one, because 29 / 100 * 100 gives 28.999999999999996 in
// floating point, which simply cutting off the decimals would turn into 28. With 150 seconds left
// of 100 the share would be -50%, so it is held at 0.
test.each([
  ["29% after 29 of 100 seconds", { gained: 0, need: 100, left: 71, percent: 29 }],
  ["99% one second before the point is earned", { gained: 1, need: 10_000, left: 1, percent: 99 }],
  ["0% again once the point is earned", { gained: 1, need: 100, left: 0, percent: 0 }],
  ["0% if more time is left than a point takes", { gained: 0, need: 100, left: 150, percent: 0 }],
  ["100% if the player can gain no more points", { gained: 3, need: 100, left: 50, percent: 100 }],
  [
    "0% if it is unknown how long a point takes",
    { gained: 0, need: undefined, left: 50, percent: 0 },
  ],
])("the progress to a player's next training point is %s", (_, { gained, need, left, percent }) => {
  // The present is fixed at 1000, so end_time lies exactly the row's number of seconds ahead. The
  // 3 passed below is the most points a player can gain, which is why the row with gained 3
  // expects 100% despite the 50 seconds left.
  const progress = { increased_attribute: gained, need_time: need, end_time: 1000 + left };
  expect(percentDone(progress, 1000, 3)).toBe(percent);
});

test("a player's training on the home screen counts down, stops at 100%, and starts again when its points are collected", async () => {
  const game = await startGame();
  const collect = `${DOWN}/btn_training_report`;
  const countdown = game.text(`${TRAINEE}/item0/lb_time`);
  expect(game.isShown(collect)).toBe(false);
  // More than a minute, so the countdown must differ even if it shows no seconds.
  await game.wait(seconds(61));
  expect(game.text(`${TRAINEE}/item0/lb_time`)).not.toBe(countdown);

  await game.skip(days(3));
  await game.wait(seconds(1));
  expect(game.text(collect)).toBe("Collect +9");
  // With no more points to gain there is nothing to count down to: the bar stays full and the time
  // is empty until the points are collected.
  expect(game.text(`${TRAINEE}/item0/lb_value`)).toBe("100%");
  expect(game.text(`${TRAINEE}/item0/lb_time`)).toBe("");

  await game.tap(collect);
  expect(game.isShown(collect)).toBe(false);
  expect(game.text(`${TRAINEE}/item0/lb_value`)).toBe("0%");
});

test("collecting training points does not delay the next ones", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  // Sorted by time left, so the values before and after are compared by rank, whichever players
  // they belong to.
  const secondsLeft = () =>
    g_game.mgr_training
      .GetFastestThreePlayerInfoAndTotalAttributeValue()
      .player_arr.map(({ time_info }) => time_info.end_time - g_game.GetServerTime())
      .sort((a, b) => a - b);
  const before = secondsLeft();
  await game.tap(`${DOWN}/btn_training_report`);
  for (const [index, left] of secondsLeft().entries()) {
    // Collecting must not restart a countdown. If 400 seconds were left before, the new value has
    // to be at most 400 and above 395; the five seconds allow for the time that the tap itself
    // takes.
    expect(left).toBeLessThanOrEqual(before[index]);
    expect(left).toBeGreaterThan(before[index] - 5);
  }
});

test("the home screen's reminder button shows the most urgent reminder until that is withdrawn", async () => {
  const game = await startGame();
  const heard = recordEvents("MarketOpen", "FriendOpen", "TaskOpen");
  const remind = (id: ERemind, is_show: boolean) =>
    g_game.message.Send(EGameEvent.PromptRefreshNewRemind, { id, is_show });
  const withdrawAll = () => {
    // Counts through the numeric values of ERemind, so it reaches the reminders whose values lie
    // between these two members, both included. A member added outside that range would not be
    // withdrawn.
    for (let id = ERemind.NewFriend; id <= ERemind.NewTransferMarketTraining; id++)
      remind(id, false);
  };
  // Reminders may be pending from the start. Without them the box shows the current mission, and
  // that text is kept to recognise the return to this state.
  withdrawAll();
  const mission = game.text(`${DOWN}/box_sub_remind`);

  // Both reminders are pending at the tap, and the friend reminder has to win, as the first
  // recorded event below shows.
  remind(ERemind.NewDraft, true);
  remind(ERemind.NewFriend, true);
  await game.tap(`${DOWN}/btn_remind`);
  await game.tap("friend/btn_close");
  withdrawAll();
  // The draft reminder is sent again because withdrawAll has just removed it along with the friend
  // reminder.
  remind(ERemind.NewDraft, true);
  expect(game.text(`${DOWN}/lb_remind_desc`)).toBe(TR("reminder_NewDraft"));
  await game.tap(`${DOWN}/btn_remind`);
  await game.tap("market/btn_close");
  withdrawAll();
  expect(game.text(`${DOWN}/box_sub_remind`)).toBe(mission);
  await game.tap(`${DOWN}/lb_task_desc`);

  // The order matters here: one record for each of the three taps, the last two with the tab that
  // the window is to open on.
  expect(heard).toEqual([
    ["FriendOpen"],
    ["MarketOpen", EMarketTab.Draft],
    ["TaskOpen", ETaskTab.Mission],
  ]);
});

test("on a very tall screen the home screen's large controls grow to fill the space, even after several resizes", async () => {
  const game = await startGame();
  // Returns the top and bottom of a control in stage coordinates. Converting both points takes
  // scaling into account, and rounding removes small fractions before the exact comparisons.
  const edges = (name: string) => {
    const control = game.control(`${DOWN}/${name}`, Sprite);
    return [0, control.height].map((y) => Math.round(control.localToGlobal({ x: 0, y }).y));
  };
  const [designedTop] = edges("img_training");
  // The height goes up, down and up again. If each resize added to the size left by the one
  // before, the final layout would not fit 2800.
  for (const height of [3000, 2600, 2800]) {
    stage.setWindowSize({ width: 1080, height, clientWidth: 1080, clientHeight: height });
    stage.emit("resize");
    await game.settle();
  }

  const [top, bottom] = edges("img_training");
  expect([top, edges("btn_market")[0]]).toEqual([designedTop, designedTop]);
  // The challenge button starts where the market button ends and finishes level with the training
  // box, so the two stacked controls together fill the same height without a gap.
  expect(edges("btn_challenge")).toEqual([edges("btn_market")[1], bottom]);
  expect(edges("img_bg2")).toEqual([0, stage.height]);
});

test("the server's copy of the user's local storage is updated only after a change, and again after a refusal", async () => {
  const game = await startGame({ host: kolpWeb() });
  const saves = () => game.timesSent(Command.H5SaveString);
  g_game.storage_proxy.SetRawItem("lucky_number", "23");
  await game.wait(seconds(6));
  expect(saves()).toBe(1);
  await game.skip(seconds(61));
  // More than a minute has passed without a change, so no second save may have been sent.
  expect(saves()).toBe(1);
  g_game.storage_proxy.SetRawItem("lucky_number", "24");
  await game.skip(seconds(61));
  expect(saves()).toBe(2);

  game.standin.faults.add(Command.H5SaveString, { code: -1 });
  g_game.storage_proxy.SetRawItem("lucky_number", "25");
  // The third save is refused, so the value is still unsaved and a fourth follows a minute later.
  // That one succeeds, and the count stays at 4.
  for (const sent of [3, 4, 4]) {
    await game.skip(seconds(61));
    expect(saves()).toBe(sent);
  }
});

test("the server's copy of the user's local storage is not overwritten if it could not be loaded", async () => {
  // The start is halted at the page so that the refusals are in place before the game asks for the
  // stored copy.
  const game = await startGame({ host: kolpWeb(), stopAt: "page" });
  game.standin.faults.add(Command.H5LoadString, { code: -1 }, 2);
  await game.reachState();
  g_game.storage_proxy.SetRawItem("lucky_number", "23");
  await game.wait(seconds(6));
  // The value did change, which would normally cause a save within these six seconds. After a
  // failed load the server may hold data that the game has never seen, and saving would replace
  // it.
  expect(game.standin.commands).not.toContain(Command.H5SaveString);
});
