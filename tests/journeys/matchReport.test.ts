import { describe, expect, it } from "vitest";
import { Label, List, Panel } from "../../src/engine";
import {
  ObjN32,
  S2CFinishChapterBattleResp,
  VideoMatchResult,
} from "../../src/proto/msgprotoclass_qz";
import { openClub } from "../../src/qz/common/links";
import type { NewStarInfo } from "../../src/qz/data/chapters/MgrChapter";
import { EBoxScoreType, EMatchType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { sumOf } from "../../src/utils/numbers";
import { bookTickets } from "../../standin/finance/books";
import { ticketReport } from "../../standin/finance/tickets";
import { boxScores } from "../../standin/messages/matches";
import { knownMatch } from "../../standin/world/lookups";
import { finishedMatchesOf } from "../../standin/world/matches";
import { g_game, startGame, type TestGame } from "../harness";
import { crampedTexts } from "../support/crampedTexts";
import { required } from "../support/required";
import { nextOpponentId } from "../support/roster";

const OWN_BLUE = "#035CFF";

/** The latest home match of the user's club, or its latest away match, as the server reports it. */
function ownResult(game: TestGame, side: "homeId" | "awayId" = "homeId"): VideoMatchResult {
  const at = game.standin.at();
  const match = finishedMatchesOf(at, at.club.id).findLast((it) => it[side] === at.club.id);
  if (!match) throw new Error("The club has not played");
  return new VideoMatchResult({
    MatchId: match.id,
    BeginTime: "0",
    ...boxScores(match.played),
    TicketsSaleReportArray: [ticketReport(at.world, match)],
  });
}

/**
 * Opening again while the report is still on the screen is allowed, and the tests use it to show
 * one result after another in the same window. The stars are passed only for a challenge that has
 * a reward to announce.
 */
async function open(game: TestGame, result: VideoMatchResult, canView = true, stars?: NewStarInfo) {
  g_game.message.Send(EGameEvent.ChallengeResultOpen, result, stars, canView);
  await game.settle();
}

/**
 * Keeps each team's total equal to the sum of its periods. The two lists may differ in length, and
 * the players' own figures are left as they were, so they no longer add up to the score.
 */
function setPeriods(result: VideoMatchResult, away: number[], home: number[]): void {
  const sides = [
    [result.AwayBoxScoreAllInfo, away],
    [result.HomeBoxScoreAllInfo, home],
  ] as const;
  for (const [{ QuarterScore }, points] of sides) {
    QuarterScore.EveryQuarterArray = points.map((Value) => new ObjN32({ Value }));
    QuarterScore.Total = sumOf(points);
  }
}

describe("the match report", () => {
  it("shows the points of each quarter and overtime, and nothing left over from the match shown before", async () => {
    const game = await startGame({ language: "EN" });
    const label = (name: string) => game.control(`challenge_tips_bg/${name}`, Label);
    const won = ownResult(game);
    // Four quarters of 20 and two overtimes give 80 + 9 + 4 = 93 for the away team and 80 + 9 + 12
    // = 101 for the home team. Each row of the list reads period, away, home, hence "OT2 4 12".
    setPeriods(won, [20, 20, 20, 20, 9, 4], [20, 20, 20, 20, 9, 12]);
    await open(game, won);
    expect(game.text("challenge_tips_bg/lst_score")).toBe(
      "1 20 20 2 20 20 3 20 20 4 20 20 OT1 9 9 OT2 4 12",
    );
    expect(label("lb_home_total")).toMatchObject({ text: "101", color: OWN_BLUE, alpha: 1 });
    expect(label("lb_away_total")).toMatchObject({ text: "93", alpha: 0.6 });
    expect(game.isShown("challenge_tips_bg/lb_time")).toBe(true);

    // The second result differs from the first in several ways at once, so that whatever the first
    // one left in the window has to be replaced or hidden.
    const drawn = ownResult(game, "awayId");
    drawn.MatchId = "0";
    // The brackets look like markup. They have to appear as plain characters both on the first
    // page and on the home team's page.
    drawn.HomeBoxScoreAllInfo.BoxScoreTeam.BoxScorePlayer.Name = "[b]Bold[/b] FC";
    // 30 + 30 equals 60, so neither team has won and both totals are dimmed to 0.6.
    setPeriods(drawn, [30, 30], [60]);
    await open(game, drawn, false);
    expect([label("lb_home_total").alpha, label("lb_away_total").alpha]).toEqual([0.6, 0.6]);
    expect(game.text("challenge_tips_bg/lst_score")).toBe("");
    expect(game.isShown("challenge_tips_bg/lb_time")).toBe(false);
    expect(game.isShown("challenge_tips4/btn_view")).toBe(false);
    expect(game.text("challenge_tips4/rlb_home_name2")).toBe("[b]Bold[/b] FC");
    await game.tap("challenge_tips_bg/tab_page/#2");
    expect(game.text("challenge_tips4_1/rlb_team_name")).toBe("[b]Bold[/b] FC");
  });

  it("shows points and names without overlaps, however many overtimes there are", async () => {
    const game = await startGame({ language: "EN" });
    const result = ownResult(game);
    result.AwayBoxScoreAllInfo.BoxScoreTeam.BoxScorePlayer.Name = "San Antonio Giants";
    // The same window is reused for every count. Going from five overtimes back to none checks
    // that changes made to fit many periods are undone.
    for (const overtimes of [0, 1, 2, 3, 5, 0]) {
      const points = Array.from({ length: 4 + overtimes }, () => 28);
      setPeriods(result, points, points);
      await open(game, result);
      // Each period takes three texts, its label and two scores: 12 without overtime and 27 with
      // five.
      expect(game.texts("challenge_tips_bg/lst_score")).toHaveLength(3 * points.length);
      expect(crampedTexts(game.control("challenge_tips_bg")), `${overtimes} overtimes`).toEqual([]);
    }
    expect(game.isShown("challenge_tips_bg/box_away_jersey")).toBe(true);
  });

  // The share is the part of the income that the club itself receives, and income is shown only if
  // it is above 0. The tip, which explains how the income is split, is expected only where two
  // clubs divide it. For an away play-off with an income of 1000 the club gets 1000 * 0.4 = 400,
  // and the tip has to name 60% and 40%.
  it.each([
    ["shows", "a home league match", "homeId", EMatchType.LEAGUE, 1, undefined],
    ["hides", "an away league match", "awayId", EMatchType.LEAGUE, 0, undefined],
    ["hides", "a home friendly", "homeId", EMatchType.FRIEND, 0, undefined],
    ["shows", "an away play-off", "awayId", EMatchType.PLAY_OFFS, 0.4, /60%.*40%/],
    ["shows", "a home relegation play-off", "homeId", EMatchType.KNOCKOUT, 0.5, /50%.*50%/],
  ] as const)(
    "%s the ticket income of %s, of which the club is paid its share",
    async (_verb, _match, side, type, share, tip) => {
      const game = await startGame({ language: "EN" });
      const result = ownResult(game, side);
      const [report] = result.TicketsSaleReportArray;
      report.MatchType = type;
      await open(game, result);
      const at = game.standin.at();
      // Copies the number before the booking, because the club's gold is read again afterwards to
      // get the difference.
      const { gold } = at.club;
      bookTickets(at, { ...knownMatch(at, result.MatchId), type });
      expect(at.club.gold - gold).toBe(Math.round(report.Money * share));

      expect(game.text("challenge_tips4/lb_audience")).toMatch(/^Attendance \d+\/\d+$/);
      expect(game.isShown("challenge_tips4/lb_ticket")).toBe(share > 0);
      expect(game.isShown("challenge_tips4/btn_info")).toBe(tip !== undefined);
      // Without a tip there is no button to tap, so the case ends here.
      if (!tip) return;
      await game.tap("challenge_tips4/btn_info");
      expect(game.text("challenge_tips4_tips")).toMatch(tip);
    },
  );

  it.each([
    ["the host's arena", 5, "Arena: "],
    ["a neutral court", 6, "Neutral court"],
  ])("names %s for a cup match in round %i", async (_, round, ground) => {
    const game = await startGame({ language: "EN" });
    const result = ownResult(game);
    // Type and round are written to the schedule's entry and not to the result, because the report
    // names the ground from the schedule. This has to happen before the report opens.
    Object.assign(required(g_game.mgr_schedule.FindMatchById(result.MatchId)), {
      type: EMatchType.CUP,
      round,
    });
    await open(game, result);
    expect(game.text("challenge_tips4/rlb_arena")).toContain(ground);
  });

  it("hides the defensive intensities in other clubs' matches", async () => {
    const game = await startGame({ language: "EN" });
    const result = ownResult(game);
    const { HomeBoxScoreAllInfo: home, AwayBoxScoreAllInfo: away } = result;
    // With a foreign id the home team is no longer the user's club. That also hides the ticket
    // income, although the match was a home match for the club.
    home.BoxScoreTeam.BoxScorePlayer.RoleID = "77";
    // Morale levels of 1 and 3 are far enough apart for "much harder", with the away team ahead.
    // The offence value of 9 has no name to show and appears as "???".
    Object.assign(home.ProtoRoster, { MoraleLevel: 1, TacOff: 9 });
    away.ProtoRoster.MoraleLevel = 3;
    await open(game, result);

    expect(game.isShown("challenge_tips4/lb_home_def_lv")).toBe(false);
    expect(game.text("challenge_tips4/rlb_def_desc")).toBe(
      `${away.BoxScoreTeam.BoxScorePlayer.Name} defended much harder`,
    );
    expect(game.text("challenge_tips4/lb_home_off")).toBe("???");
    expect(game.isShown("challenge_tips4/lb_ticket")).toBe(false);
  });

  it("lists the starters by position and the bench by playing time, and scrolls names and figures together", async () => {
    const game = await startGame({ language: "EN" });
    const result = ownResult(game);
    const players = result.HomeBoxScoreAllInfo.BoxScoreTeam.EveryPlayer.BoxScorePlayerArray;
    const [pointGuard] = players;
    const sixthMan = players[8];
    // Playing time is counted in frames, 30 to the second, so 86400 frames are 48 minutes. That
    // puts this player first on the bench.
    sixthMan.ScoresArray[EBoxScoreType.FramePlayed].Value = "86400";
    // Every figure is set to the number of its own type, so the expected row shows which type each
    // column reads. The playing time is the exception: 1950 / 30 = 65 seconds, shown as 01:05.
    pointGuard.ScoresArray.forEach((score, type) => {
      score.Value = type === EBoxScoreType.FramePlayed ? "1950" : `${type}`;
    });
    // Reversing the array makes sure that the order on the screen comes from sorting and not from
    // the message. The two players picked above are still the same objects.
    players.reverse();
    await open(game, result);
    await game.tap("challenge_tips_bg/tab_page/#2");

    expect(game.text("challenge_tips4_1/lst_name/#0")).toBe(
      `${pointGuard.Number} ${pointGuard.Name} PG`,
    );
    expect(game.text("challenge_tips4_1/lst_val/#0")).toBe(
      "01:05 15 17 10 12 13 2/3 4/5 6/7 8 11 14 +21",
    );
    // Rows 0 to 4 are the starters, so row 5 is the first of the bench. Bench players are listed
    // without a position.
    expect(game.text("challenge_tips4_1/lst_name/#5")).toBe(`${sixthMan.Number} ${sixthMan.Name}`);

    await game.drag("challenge_tips4_1/pan_val", { x: -200 });
    const scrolled = game.control("challenge_tips4_1/pan_val", Panel).scrollBar.value;
    // Changing to the other team must keep the sideways scroll position, so that the same columns
    // stay in view.
    await game.tap("challenge_tips_bg/tab_page/#1");
    expect(scrolled).toBeGreaterThan(100);
    expect(game.control("challenge_tips4_1/pan_val", Panel).scrollBar.value).toBe(scrolled);

    await game.tap("challenge_tips_bg/btn_close");
    // Doubles the team, which makes the lists long enough to be dragged up by 200.
    players.push(...players);
    await open(game, result);
    // The view button belongs to the first page, so the reopened report has gone back to that page
    // although it was closed on another.
    expect(game.isShown("challenge_tips4/btn_view")).toBe(true);
    await game.tap("challenge_tips_bg/tab_page/#2");
    await game.drag("challenge_tips4_1/lst_name/#8", { y: -200 });
    const [names, values] = ["lst_name", "lst_val"].map(
      (name) => game.control(`challenge_tips4_1/${name}`, List).scrollBar.value,
    );
    expect(names).toBeGreaterThan(100);
    expect(values).toBe(names);
  });

  it("opens the details of a tapped player, unless he plays for the computer's team in a challenge", async () => {
    const game = await startGame();
    const result = ownResult(game);
    const opponent = result.AwayBoxScoreAllInfo.BoxScoreTeam.BoxScorePlayer;
    // An id from the challenge table marks the away team as the computer's. Its players are tried
    // first, because the details opened by the second tap would stay open and spoil the negative
    // check.
    opponent.RoleID = String(g_game.zdb.challenge_bonus.rows[0].ID);
    await open(game, result);

    await game.tap("challenge_tips_bg/tab_page/#1");
    await game.tap("challenge_tips4_1/lst_name/#0");
    expect(game.openScreens()).not.toContain("UITeamPlayers");
    await game.tap("challenge_tips_bg/tab_page/#2");
    await game.tap("challenge_tips4_1/lst_name/#0");
    expect(game.openScreens()).toContain("UITeamPlayers");
  });

  it("announces the reward of a challenge only once, even if the user watches the replay or opens another report over it", async () => {
    const game = await startGame();
    const announced: NewStarInfo[] = [];
    g_game.message.On(EGameEvent.ChallengeResultShowTip, announced, (it) => announced.push(it));
    // Only this opening carries a reward. The report is then covered or closed and shown again
    // twice, once by the replay and once by another club's window with a second report.
    await open(game, ownResult(game), true, { msg: new S2CFinishChapterBattleResp(), old_star: 0 });
    await game.tap("challenge_tips4/btn_view");
    expect(game.openScreens()).not.toContain("UIChallengeResult");
    await game.tap("game_match/btn_close");
    expect(game.openScreens()).toContain("UIChallengeResult");

    openClub(nextOpponentId());
    await game.settle();
    await open(game, ownResult(game, "awayId"));
    await game.tap("challenge_tips_bg/btn_close");
    await game.tap("teamoverview/btn_close");
    expect(game.openScreens()).toContain("UIChallengeResult");
    // Counted only at the very end, so a repeated announcement at any of the steps above would be
    // noticed.
    expect(announced).toHaveLength(1);
  });
});
