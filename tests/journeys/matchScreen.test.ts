/*
 * Drives the match screen in the running game, both for replays and for matches still under way.
 * The tests act through taps and drags on controls, let game time pass with wait, until or skip,
 * and compare what is shown with the replay manager's frame index and match record. Replays start
 * from the report of the last match, while live matches are joined from the main screen and follow
 * the server's time. Some tests change the manager's data in place while the screen is open, so
 * they depend on the screen reading those same objects again.
 */
import { describe, expect, it } from "vitest";
import { FLOORS } from "../../content/facts/appearance";
import { clock, List, loader, pointer, stage, TextInput } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { sumOf } from "../../src/utils/numbers";
import { finishedMatchesOf } from "../../standin/world/matches";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { crampedTexts } from "../support/crampedTexts";
import { loseLine } from "../support/loseLine";
import { follow } from "../support/screenEntry";

/** The server's refusal while it doesn't have a match's result yet. */
const NOT_READY = 30502;

/**
 * A function and not a constant, so that g_game is read when a test needs it and not when this
 * module loads, before a game has been started.
 */
const replay = () => g_game.mgr_match_replay;
/**
 * The score is drawn as separate digits, so the texts "4" and "2" are joined to 42. No digits at
 * all count as 0.
 */
const digits = (game: TestGame, path: string) => Number(game.texts(path).join(""));
/**
 * Player 2 is the home team, so the result is in the order home, away, like the sides of a played
 * match.
 */
const shownScore = (game: TestGame) =>
  [2, 1].map((player) => digits(game, `game_match/box_player${player}_score`));

async function replayLastMatch(): Promise<TestGame> {
  const game = await startGame({ language: "EN" });
  await game.tap("gamescene_main1/btn_last_match_result");
  await game.tap("challenge_tips4/btn_view");
  return game;
}

/**
 * Opens the report of a past match over the match on the screen, by way of the box score and a
 * player's details. Returns the id of the past match.
 */
async function openReportAbove(game: TestGame): Promise<string> {
  await game.tap("game_match/btn_data");
  await game.tap("challenge_tips4_1/lst_name/#0");
  const at = game.standin.at();
  // Takes the first finished match, whereas the replay shows the last one, so the two differ as
  // long as the club has played more than once.
  const [{ id }] = finishedMatchesOf(at, at.club.id);
  g_game.mgr_get_box_score.OpenMatchBoxScore(id);
  await game.settle();
  return id;
}

/**
 * Measures over two seconds and rounds to the nearest ten, so a frame too many or too few doesn't
 * matter: 63 frames give 63 / 20 = 3.15, rounded to 3, hence 30. The replay has moved on by those
 * two seconds afterwards.
 */
async function framesPerSecond(game: TestGame): Promise<number> {
  const before = replay().GetFrameIndex();
  await game.wait(seconds(2));
  return Math.round((replay().GetFrameIndex() - before) / 20) * 10;
}

describe("the match screen", () => {
  it("replays the last match at each speed, can be moved on to its end, and then returns to the report", async () => {
    const game = await replayLastMatch();
    const at = game.standin.at();
    const [{ played }] = finishedMatchesOf(at, at.club.id).slice(-1);
    expect(game.openScreens()).not.toContain("UIChallengeResult");
    expect(game.text("game_match/rlb_player2_name")).toBe(played.setup.sides[0].name);
    expect(game.isShown("game_match/box_talk")).toBe(false);

    // The last 1 checks that the speed goes from x4 back to x1. The tap that ends the loop then
    // leaves it at x2.
    for (const speed of [1, 2, 4, 1]) {
      expect(game.text("game_match/btn_speed")).toBe(`x${speed}`);
      expect(await framesPerSecond(game)).toBe(30 * speed);
      await game.tap("game_match/btn_speed");
    }

    // The slider is 493 wide, so 300 from near its start is about 60% of the match, which lies in
    // the third quarter.
    await game.drag("game_match/btn_bar", { x: 300 });
    expect(game.text("game_match/lb_section")).toBe("3rd");
    expect(
      game.control("game_match/box_player2_pause").children.filter((pip) => pip.visible),
    ).toHaveLength(replay().GetTimeOut().home.length);
    const { home, is_home_bonus } = replay().GetFoul();
    expect(game.text("game_match/lb_pause2")).toBe(is_home_bonus ? "BONUS" : `${home}`);
    const byPeriod = game.texts("game_match/list_player2_score").map(Number);
    // Only the first two quarters are over at this point and can be compared with the final
    // record. The third is still being played, so it is checked through the sum, which must equal
    // the score on the screen.
    expect(byPeriod.slice(0, 2)).toEqual(played.result[0].periodScores.slice(0, 2));
    expect(sumOf(byPeriod)).toBe(shownScore(game)[0]);

    // 300 + 400 is more than the slider's width, so the drag stops at the end of the match and the
    // final score is shown.
    await game.drag("game_match/btn_bar", { x: 400 });
    expect(shownScore(game)).toEqual(played.result.map(({ score }) => score));
    // The screen stays for a moment at the end before it gives way to the report.
    await game.wait(seconds(1.2));
    expect(game.openScreens()).not.toContain("UIMatch");
    expect(game.openScreens()).toContain("UIChallengeResult");
    expect(game.standin.commands).not.toContain(Command.GetAllBarrage);

    await game.tap("challenge_tips4/btn_view");
    // The earlier replay was left at x2, so x1 and a score of 0 to 0 show that nothing of it is
    // carried over.
    expect(game.text("game_match/btn_speed")).toBe("x1");
    expect(shownScore(game)).toEqual([0, 0]);
  });

  it("appears in place of the match report without a blank moment, and with the court's floor already loaded", async () => {
    const game = await startGame();
    await game.tap("gamescene_main1/btn_last_match_result");
    // Without settling, the test gets control back while the match is still loading. It then moves
    // on one millisecond at a time and requires the report to stay visible until the match
    // appears.
    await game.tap("challenge_tips4/btn_view", { settle: false });
    while (!game.isShown("game_match")) {
      expect(game.isShown("challenge_tips4")).toBe(true);
      await game.wait(1);
    }
    expect(game.isShown("challenge_tips4")).toBe(false);
    const floor = game.control("game_match/img_bg");
    // The texture must be the one loaded for the floor's own skin. A substitute floor would fail
    // here.
    expect(floor.texture).toBe(loader.getTexture(floor.skin));
  });

  it("shows a default floor if the court's own can't be loaded, and keeps players' names within the screen's edges", async () => {
    const game = await startGame({ language: "EN" });
    // Floor 1 stays available, and the others can't be loaded. The check below expects no texture
    // for the court's own skin but still some texture on the control.
    for (let floor = 2; floor <= FLOORS.length; floor++) {
      game.backend.dropped.add(`res/atlas/ui/live/court_01_${floor}.png.webp`);
    }
    await game.tap("gamescene_main1/btn_last_match_result");
    await game.tap("challenge_tips4/btn_view");
    const floor = game.control("game_match/img_bg");
    expect([loader.getTexture(floor.skin), floor.texture]).toEqual([undefined, expect.anything()]);

    // Two taps set the speed to x4, so the 300 looks of 200 ms below cover 60 seconds of waiting
    // and about four minutes of the match.
    await game.tap("game_match/btn_speed");
    await game.tap("game_match/btn_speed");
    const { children } = game.control("game_match/box_player");
    const names = children.filter(({ name }) => name.startsWith("lb_name"));
    const margins: number[] = [];
    for (let look = 0; look < 300; look++) {
      await game.wait(200);
      for (const name of names.filter(({ visible }) => visible)) {
        // Positions are converted to the stage, because the labels move within their box. Both the
        // left and the right margin of each visible name are kept, and the smallest of them all
        // has to be above 0.
        const left = name.localToGlobal({ x: 0, y: 0 }).x;
        margins.push(left, stage.width - left - name.width);
      }
    }
    expect(Math.min(...margins)).toBeGreaterThan(0);
  });

  it("pauses while the slider is held, and after a jump lists the earlier comments without playing their sounds", async () => {
    const game = await replayLastMatch();
    await game.wait(seconds(5));
    const lines = () => game.control("game_match/lst_event", List).array;
    const [opening] = lines();
    const held = replay().GetFrameIndex();
    // The check runs while the slider is held down, and the frame must be the same as before the
    // press. Playback has to resume at normal speed after the release.
    await game.hold("game_match/btn_bar", seconds(2), () =>
      expect(replay().GetFrameIndex()).toBe(held),
    );
    expect(await framesPerSecond(game)).toBe(30);

    // Keeps the backend's own list of played sounds, which goes on growing, so only its length is
    // saved as the starting point.
    const { played } = game.backend.audio;
    const soundsBefore = played.length;
    await game.tapAt(game.control("game_match/hslider_time").localToGlobal({ x: 260, y: 7 }));
    // A tap at 260 of 493 leads to about 0.527 of the match, accepted within 0.005.
    expect(replay().GetFrameIndex() / replay().GetFrameCount()).toBeCloseTo(260 / 493, 2);
    expect(lines().length).toBeGreaterThan(10);
    expect(lines()).not.toContain(opening);
    // More than ten lines have been listed by the jump. Fewer than four new sounds mean that the
    // lines skipped over were not played aloud.
    expect(played.length - soundsBefore).toBeLessThan(4);
  });

  it("stays open if the user goes back from the end, and lets no other finger move the slider", async () => {
    const game = await replayLastMatch();
    const position = () => replay().GetFrameIndex() / replay().GetFrameCount();
    await game.drag("game_match/btn_bar", { x: 600 });
    expect(position()).toBe(1);
    // Holding for two seconds outlasts the moment after which the screen closes at the end of a
    // match, so going back has to cancel that closing. 493 - 200 = 293 is the place where the
    // slider is let go.
    await game.drag("game_match/btn_bar", { x: -200 }, { during: () => game.wait(seconds(2)) });
    expect(position()).toBeCloseTo(293 / 493, 1);

    // Presses and moves a second pointer far from the slider while the first still holds it. If
    // the slider followed it, the position would not end near 293 - 100 = 193.
    const pressElsewhere = () => {
      pointer.down({ x: 600, y: 300 });
      pointer.move({ x: 719, y: 300 });
    };
    await game.drag("game_match/btn_bar", { x: -100 }, { holdMs: 500, during: pressElsewhere });
    expect(position()).toBeCloseTo(193 / 493, 1);

    // The same return from the end, now by a tap instead of a drag. Measuring the speed takes two
    // seconds, long enough for a closing that wasn't cancelled to happen.
    await game.drag("game_match/btn_bar", { x: 600 });
    await game.tapAt(game.control("game_match/hslider_time").localToGlobal({ x: 260, y: 7 }));
    expect(await framesPerSecond(game)).toBe(30);
  });

  it("scrolls to new lines of commentary only while the user hasn't scrolled back", async () => {
    const game = await replayLastMatch();
    const list = game.control("game_match/lst_event", List);
    const { scrollBar } = list;
    // More than ten lines are waited for, so that the list has something to scroll. Until the user
    // touches it, it must stand at its very end.
    await game.until(() => list.length > 10, seconds(300));
    expect(scrollBar.value).toBe(scrollBar.max);

    await game.drag("game_match/lst_event", { y: 120 });
    const [reading, count] = [scrollBar.value, list.length];
    // The scroll position is compared only after a new line has arrived, since it could not have
    // moved before.
    await game.until(() => list.length > count, seconds(60));
    expect(scrollBar.value).toBe(reading);
    await game.tap("game_match/box_to_bottom");
    expect(scrollBar.value).toBe(scrollBar.max);
  });

  it("shows who has the ball and who defends him, and briefly shows baskets and players' medals", async () => {
    const game = await replayLastMatch();
    const shownParts = (prefix: string) =>
      game
        .control("game_match/box_player")
        .children.filter(({ name, visible }) => visible && name.startsWith(prefix));
    // The second to last character of a label's name is the team's letter, as in "lb_name_r2". One
    // "b" and one "r" mean one named player from each team.
    const teamsNamed = () => shownParts("lb_name_").map(({ name }) => name.at(-2));
    await game.until(() => teamsNamed().length > 0, seconds(30));
    expect(teamsNamed().sort()).toEqual(["b", "r"]);

    const inFront = shownParts("spt_").slice(-3);
    // Cutting the last three characters removes the team and the player's number, as "_r2", so the
    // check holds for whichever player is in front.
    expect(inFront.map(({ name }) => name.slice(0, -3))).toEqual([
      "spt_stamina",
      "spt_uniforms_1",
      "spt_uniforms_2",
    ]);

    // The net is shown when a basket is made. Names have to be gone at that moment, the ball
    // disappears shortly after, and it must come back within ten seconds.
    await game.until(() => game.isShown("game_match/sp_court_net1"), seconds(300));
    expect(teamsNamed()).toEqual([]);
    await game.wait(200);
    expect(game.isShown("game_match/sp_ball")).toBe(false);
    await game.until(() => game.isShown("game_match/sp_ball"), seconds(10));

    await game.tap("game_match/btn_speed");
    await game.tap("game_match/btn_speed");
    await game.until(() => shownParts("img_medal_").some(({ alpha }) => alpha === 1), seconds(300));
    // The medals have to go away again, and not just stay at full opacity.
    await game.until(() => shownParts("img_medal_").length === 0, seconds(5));
  });

  it("if a team has two aura medals of the same kind, lists only the better one", async () => {
    const game = await replayLastMatch();
    const { rows } = g_game.zdb.honorskill;
    const isAura = (row: (typeof rows)[number]) =>
      g_game.mgr_medal_illustrations.IsAuraBySpecialSkillId(row.AddAttributeID1);
    // The test needs the first two aura rows of the table to be of the same kind, with the better
    // one second. The check on the attribute below guards the first of these conditions.
    const [lesser, better] = rows.filter(isAura);
    const [plain] = rows.filter((row) => !isAura(row));
    expect(better.AddAttributeID1).toBe(lesser.AddAttributeID1);

    const [first, second, third] = replay().GetFrame().feildPlayer;
    const medals = replay().GetMatchHead().AuraMedalList;
    // Writes into the existing array, because a new one would not reach the replay. Zeros clear
    // all medals first, and the later source then sets three of them. Player numbers start at 1,
    // so player 3 has his medal at index 2.
    Object.assign(
      medals,
      medals.map(() => 0),
      {
        [first - 1]: better.Id,
        [second - 1]: lesser.Id,
        [third - 1]: plain.Id,
      },
    );
    g_game.message.Send(EGameEvent.MatchRefreshMadel);
    await game.wait(100);
    // Of the three medals only the better aura is listed: the lesser one is of the same kind, and
    // the plain one is no aura. The value 1 fills the free places of the list.
    expect(game.control("game_match/lst_medal_home", List).array).toEqual([
      better.Id,
      1,
      1,
      1,
      1,
      1,
    ]);
    expect(game.control("game_match/lst_medal_away", List).array).toEqual([1, 1, 1, 1, 1, 1]);
  });

  it("shows each period's points without overlaps, however many overtimes there are", async () => {
    const game = await replayLastMatch();
    const periods = replay().GetQuarterList() as { home: number; away: number }[];
    // Ends with no overtime again, so that the layout has to recover from the widest case.
    for (const overtimes of [0, 1, 2, 3, 5, 0]) {
      const played = Array.from({ length: 4 + overtimes }, () => ({ home: 28, away: 30 }));
      // Replaces the contents but keeps the array itself, so the replay hands the new periods to
      // the screen without being reloaded.
      periods.splice(0, periods.length, ...played);
      await game.wait(100);
      expect(game.texts("game_match/list_player1_score")).toHaveLength(played.length);
      expect(crampedTexts(game.control("game_match/box_score")), `${overtimes}`).toEqual([]);
    }
    expect(game.isShown("game_match/lb_player1_name")).toBe(true);
  });

  it("keeps its open box score up to date, plays on beneath a player's details, and closes together with the box score", async () => {
    const game = await replayLastMatch();
    await game.tap("game_match/btn_data");
    // Here page 1 is the home team, as the comparison with the first shown score confirms. In the
    // match report the home team is on page 2.
    await game.tap("match_data_bg/tab_page/#1");
    const points = () => Number(game.text("challenge_tips4_1/box_total_val/lb_2"));
    await game.until(() => points() > 0, seconds(300));
    expect(points()).toBe(shownScore(game)[0]);

    await game.tap("challenge_tips4_1/lst_name/#0");
    expect(game.control("match_data_bg/box_blur").blur).toBe(20);
    expect(await framesPerSecond(game)).toBe(30);
    // Closes the player's details by event, after which the blur on the box score beneath must be
    // taken away.
    g_game.message.Send(EGameEvent.TeamPlayerClose);
    await game.settle();
    expect(game.control("match_data_bg/box_blur").blur).toBe(0);

    await game.tap("game_match/btn_close");
    expect(game.openScreens()).not.toContain("UIMatchDataOpen");
    expect(game.openScreens()).toContain("UIChallengeResult");
  });

  it("closes its box score when another match is opened from a window above it", async () => {
    const game = await replayLastMatch();
    await openReportAbove(game);
    await game.tap("challenge_tips4/btn_view");
    expect(game.openScreens()).toContain("UIMatch");
    expect(game.openScreens()).not.toContain("UIMatchDataOpen");
  });

  it("starts a replay at its beginning, even over a live match, and rejoins the live match at the current moment", async () => {
    const game = await startGame({ matchUnderWay: true });
    /**
     * Waits until the replay has switched to the match. The screen follows one frame later, and a
     * frame can take long.
     */
    const takeOver = async (matchId: string) => {
      await game.until(() => replay().matchId === matchId);
      // One step of 200 ms stands for a slow frame. A replay that counted this time as played
      // would already be several frames in, and the play time below would not be 0.
      clock.tick(clock.now() + 200);
      await game.settle();
    };
    await game.tap("gamescene_main1/btn_next_match_live");
    const live = replay().matchId;
    const earlier = await openReportAbove(game);
    await game.tap("challenge_tips4/btn_view", { settle: false });
    await takeOver(earlier);
    expect(replay().GetPlayTime()).toBe(0);
    expect(await framesPerSecond(game)).toBe(30);

    await openReportAbove(game);
    g_game.mgr_start_battle.PlayMatch(live, true);
    await takeOver(live);
    const start = Number(replay().GetMatchHead().MatchStartTime);
    // A precision of -0.5 allows a difference of about 1.6 seconds, room for the time that passes
    // while the match is opened.
    expect(replay().GetPlayTime()).toBeCloseTo(g_game.GetServerTime() - start, -0.5);

    // The windows are closed from the top down: the match, the report above the player's details,
    // and the details. The report that remains was opened in the first round.
    for (const close of ["game_match", "challenge_tips_bg", "basketballer_bg"]) {
      await game.tap(`${close}/btn_close`);
    }
    expect(game.openScreens()).toContain("UIChallengeResult");
  });

  it.each([
    ["cannot be downloaded", "unreachable"],
    ["is truncated", "cut"],
  ] as const)("plays on if the user opens another match whose record %s", async (_, fault) => {
    const game = await replayLastMatch();
    game.allowErrors("err match head data");
    await openReportAbove(game);
    // The fault is added only after the report is open, so it affects the record's download and
    // not the steps that lead there.
    game.standin.faults.add("/records/", fault, 100);
    await game.tap("challenge_tips4/btn_view");
    // The mask disappears once the attempt to open the other match is over. Only then does it mean
    // something that the first match still runs.
    await game.until(() => !game.masks().includes("PlayMatch"));
    expect(await framesPerSecond(game)).toBe(30);
    expect(game.text("game_match/lb_section_time")).not.toBe("00:00");
  });

  it("plays a match even if its record lacks a starter or lists him under a changed id", async () => {
    const game = await replayLastMatch();
    const { PlayerList, AwayScore } = replay().GetMatchHead();
    // Turns the ids of the first two away starters into their places in the player list. This must
    // come before the ids are changed, or they would no longer be found.
    const [offset, lost] = AwayScore.StartPlayer.map((id) => PlayerList.indexOf(id));
    await game.tap("game_match/btn_close");
    // Ids are strings of digits, and BigInt adds to them without the rounding that large plain
    // numbers suffer.
    PlayerList[offset] = `${BigInt(PlayerList[offset]) + 2_000_000n}`;
    PlayerList[lost] = "404";
    await game.tap("challenge_tips4/btn_view");
    await game.wait(seconds(60));
    // The second away starter can't be found under his id any more, so his number has to stay off
    // the screen to the left instead of standing on the court.
    expect(game.control("game_match/box_player/lb_num_r2").x).toBeLessThan(0);
    await game.tap("game_match/btn_data");
    const shirt = (place: number) =>
      game.control(`challenge_tips4_1/lst_name/#${place}/spt_uniforms_1`).tint;
    // Row 0 belongs to the first five and row 6 comes after them, and their shirts must still
    // differ in tint.
    expect(shirt(0)).not.toBe(shirt(6));
  });

  it("keeps names in place while the ball's holder and his guard run side by side", async () => {
    const game = await replayLastMatch();
    const names = game
      .control("game_match/box_player")
      .children.filter(({ name }) => name.startsWith("lb_name_"))
      .map((label) => ({ label, side: 0, movedAt: -Infinity }));
    // Counts quick changes of side. A name may move to the other side of its player, but two moves
    // within ten frames, a third of a second, look like flickering.
    let flickers = 0;
    for (let frame = 0; frame < 30 * 240; frame++) {
      await game.wait(1000 / 30);
      for (const name of names) {
        // The sign and size of the pivot tell on which side the label stands. A hidden label
        // counts as 0, so a name that reappears on the other side is not taken for a move.
        const side = name.label.visible ? name.label.pivotY : 0;
        if (side && name.side && side !== name.side) {
          // With moves at frames 100 and 106 the second one counts, and with moves at 100 and 110
          // it doesn't. The first move never counts, because movedAt starts at minus infinity.
          if (frame - name.movedAt < 10) flickers++;
          name.movedAt = frame;
        }
        name.side = side;
      }
    }
    // A player who runs along a sideline may still cause one.
    expect(flickers).toBeLessThan(3);
  });

  it("keeps its pace on a slow device, and catches up with a live match after a pause", async () => {
    const game = await startGame({ matchUnderWay: true });
    await game.tap("gamescene_main1/btn_next_match_live");
    const before = replay().GetFrameIndex();
    // A single step of 200 ms has to advance the match by 0.2 * 30 = 6 frames, and not by one
    // frame per drawn picture.
    clock.tick(clock.now() + 200);
    expect(replay().GetFrameIndex() - before).toBe(6);

    await game.skip(seconds(120));
    // The frames are turned into seconds, which may differ from 120 by about 2.5. A match that
    // simply went on from where it paused would be far behind.
    expect((replay().GetFrameIndex() - before) / 30).toBeCloseTo(120, -0.7);
  });

  it("is silent while the game is in the background", async () => {
    const game = await replayLastMatch();
    const { audio } = game.backend;
    // Waits until an effect can really be heard, since silence would prove nothing otherwise.
    await game.until(() => audio.audible.some((path) => path.startsWith("sound/g_")), seconds(30));
    stage.emit("zvpause");
    expect(audio.audible.filter((path) => path.startsWith("sound/"))).toEqual([]);
    stage.emit("zvresume");
    await game.tap("game_match/btn_close");
    // Leaving the match has to bring back the main music and end the court's background noise.
    expect(audio.audible).toContain("bgm/ff_kkk.mp3");
    expect(audio.audible).not.toContain("bgm/a_noise.mp3");
  });

  it("joins a live match at the current moment, and opens the match report once it is over", async () => {
    const game = await startGame({ matchUnderWay: true });
    const join = () => game.tap("gamescene_main1/btn_next_match_live");
    const refreshes = () => game.timesSent(Command.RefreshMatchInfo);
    await join();
    const start = Number(replay().GetMatchHead().MatchStartTime);
    expect(replay().GetPlayTime()).toBeCloseTo(g_game.GetServerTime() - start, -0.5);
    expect(game.isShown("game_match/btn_bar")).toBe(false);

    const before = refreshes();
    await game.tap("game_match/btn_close");
    // Each round may add just one refresh. The first round already has two closings behind it, so
    // leaving and rejoining quickly must not make the requests pile up.
    for (const times of [1, 2]) {
      await join();
      await game.tap("game_match/btn_close");
      await game.wait(seconds(20));
      expect(refreshes()).toBe(before + times);
    }

    // Times are in seconds, so this is ten seconds before the match ends, and the report has to
    // appear within the fifteen seconds allowed below.
    await game.skipTo(start + replay().GetTotalTime() - 10);
    await join();
    await game.until(() => game.openScreens().includes("UIChallengeResult"), seconds(15));
    expect(game.openScreens()).not.toContain("UIMatch");
  });

  describe("at a live match's end", () => {
    let game: TestGame;

    /** Joins the live match ten seconds before its end. */
    async function watchTheEnd(): Promise<void> {
      // The match is joined once just to learn its start time and length from the replay, then
      // closed while the time is skipped, and joined again. The game is kept in the shared
      // variable for the test that called this.
      game = await startGame({ matchUnderWay: true });
      const join = () => game.tap("gamescene_main1/btn_next_match_live");
      await join();
      const start = Number(replay().GetMatchHead().MatchStartTime);
      await game.tap("game_match/btn_close");
      await game.skipTo(start + replay().GetTotalTime() - 10);
      await join();
    }

    // Each row gives the error code of the report request, how many more seconds it lasts, and the
    // error expected on the screen. A report that isn't ready is asked for again for about half a
    // minute, while any other refusal ends the wait at once.
    it.each([
      ["opens the report", undefined, 0, undefined],
      [
        "opens the report even if the server has it only 20 seconds later",
        NOT_READY,
        20,
        undefined,
      ],
      ["closes with an error after half a minute without a report", NOT_READY, 40, "30502"],
      ["closes with an error if the report is refused", 4207, 0, "4207"],
    ])("an untouched match screen %s, without a mask", async (_, code, late, error) => {
      await watchTheEnd();
      if (code) game.standin.faults.add(Command.H5GetMatchBoxScore, { code }, Infinity);
      if (error) game.allowErrors(`Code=${error}`);
      // Twelve seconds lead to two seconds past the end. The user must not be blocked by a mask
      // while the report is still awaited.
      await game.wait(seconds(12));
      expect(game.masks()).toEqual([]);
      await game.wait(seconds(late));
      // From here the server answers normally, and the four seconds that follow must be enough for
      // the next request to succeed. Where an error is expected the fault stays.
      if (!error) game.standin.faults.clear();
      await game.wait(seconds(4));
      const text = error && TR(`error_code_${error}`);
      expect([game.masks(), game.box()?.content]).toEqual([[], text]);
      expect(game.openScreens().includes("UIChallengeResult")).toBe(!error);
      expect(game.openScreens()).not.toContain("UIMatch");
    });

    it("a user who leaves before the report has come isn't shown it later", async () => {
      await watchTheEnd();
      // The line is lost from ten seconds before the end until fifteen seconds after it. The user
      // leaves five seconds after the end, and the last wait goes on well beyond the line's
      // return, when a late report could still arrive.
      loseLine(game, seconds(25));
      await game.wait(seconds(15));
      await game.tap("game_match/btn_close");
      await game.wait(seconds(30));
      expect(game.openScreens()).toEqual(["UIMain"]);
    });

    it("a user who is writing to a friend goes on typing, and isn't shown the report", async () => {
      await watchTheEnd();
      await follow(game, [
        () => g_game.message.Send(EGameEvent.FriendOpen),
        "friend_tap01/lst/#0/btn",
        "friend_chat/txt_input",
      ]);
      // Five seconds past the end of the match the input field must still have the focus.
      await game.wait(seconds(15));
      expect(game.control("friend_chat/txt_input", TextInput).hasFocus).toBe(true);
      await follow(game, ["friend_chat/btn_close", "friend/btn_close"]);
      // Once the friend windows are closed only the main screen is left, so the match screen has
      // closed beneath them without opening a report.
      expect(game.openScreens()).toEqual(["UIMain"]);
    });
  });
});
