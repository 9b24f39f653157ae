import { describe, expect, it } from "vitest";
import { List } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { ProtoPlayer } from "../../src/proto/msgprotoclass_qz";
import { openClub, openPlayers } from "../../src/qz/common/links";
import { CPlayerData } from "../../src/qz/data/players/CPlayerData";
import { EBoxScoreType, EPlayerTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { sumOf } from "../../src/utils/numbers";
import { linesOf } from "../../standin/world/matches";
import { g_game, startGame, type TestGame, TR } from "../harness";
import {
  HEADER,
  HISTORY,
  openSquad,
  ownPlayer,
  SEASONS,
  TALENT,
  VETERAN,
} from "../support/playerWindow";
import { nextOpponentId } from "../support/roster";

/**
 * Milliseconds that a swipe gets to bring in the next player or page before the screen is read.
 */
const TURN_MS = 250;

/**
 * Opens the list of views with the button that names the current one, then taps the entry by its
 * translated text. `key` is therefore a language key, and the history tab must already be on
 * screen.
 */
async function chooseView(game: TestGame, key: string): Promise<void> {
  await game.tap(`${HISTORY}/btn_now`);
  await game.tap(`${HISTORY}/lst_btn/~${TR(key)}`);
}

describe("the history tab of a player's window", () => {
  it("shows a veteran's whole career, with this season's figures from the matches that he has played", async () => {
    const game = await startGame();
    await openSquad(game, VETERAN, EPlayerTab.History);
    const at = game.standin.at();
    const { playerId } = ownPlayer(VETERAN);
    const games = linesOf(at, at.club.id, playerId);
    const points = sumOf(games, ({ line }) => line[EBoxScoreType.PTS]);
    // A row for each of twelve seasons, the latest first.
    expect(game.control(`${HISTORY}/lst_score`, List).length).toBe(12);
    expect(game.text(`${HISTORY}/lst_score/#0/lb_0`)).toBe("S12");
    // The average is cut to one decimal, not rounded: 47 points in 3 games give floor(470 / 3) =
    // 156, so 15.6 and not 15.7. Comparing numbers instead of texts makes "15.0" equal to 15.
    expect(Number(game.text(`${HISTORY}/lst_score/#0/lb_2`))).toBe(
      Math.floor((points * 10) / games.length) / 10,
    );

    await chooseView(game, "player_details_switch_per");
    // The career total is added up from the client's own season records. Without any data the sum
    // would be undefined, and the comparison with the shown text would fail.
    const seasons = g_game.mgr_team_player_team_info.GetPlayerData(playerId);
    const appearances = seasons?.total_data_list_in_every_season.reduce(
      (sum, season) => sum + season.SeasonTotalData.PlayerTimes,
      0,
    );
    expect(game.text(`${HISTORY}/box_tail/lb_2`)).toBe(String(appearances));
    await chooseView(game, "Player_history_switch_overview");
    // The number and its unit are joined by a non-breaking space, so an ordinary space here would
    // not match.
    expect(game.text(`${HISTORY}/plst_career`)).toContain(`${appearances}\u00a0GP`);

    await chooseView(game, "Player_history_switch_moments");
    const moments = game.text(`${HISTORY}/plst_moment`);
    // The `$` requires the very first season to be the end of the text.
    expect(moments).toMatch(/New club Harbor Falcons .*S1 Rookie Joined .* in season 1$/);
    expect(moments).toContain("Awards");
    await game.reload();
    await openSquad(game, VETERAN, EPlayerTab.History);
    await chooseView(game, "Player_history_switch_moments");
    // The same moments must come out word for word after a reload, so nothing in them may depend
    // on the session.
    expect(game.text(`${HISTORY}/plst_moment`)).toBe(moments);
  });

  // `isBlank` is true for the new club, whose talent has one season and a career of 0 appearances.
  // The same flag decides whether his story holds the debut text.
  it.each([
    ["three seasons", "established", 3, false],
    ["one season", "new", 1, true],
  ] as const)("lists %s for a young talent of the %s club", async (_, club, count, isBlank) => {
    const game = await startGame({ club, noGuides: true });
    await openSquad(game, TALENT, EPlayerTab.History);
    expect(game.control(`${HISTORY}/lst_score`, List).length).toBe(count);
    await chooseView(game, "player_details_switch_per");
    expect(game.text(`${HISTORY}/box_tail`).startsWith("Career – 0 –")).toBe(isBlank);
    await chooseView(game, "Player_history_switch_overview");
    const story = game.text(`${HISTORY}/plst_career`);
    expect(story.includes(TR("Player_history_debut3"))).toBe(isBlank);
  });

  it("shows that there is no data for a player whose record is empty or makes no sense", async () => {
    const game = await startGame();
    const player = new CPlayerData();
    const PlayerHistory = { PlayerBornInfo: { Type: 9 }, PlayerFirstMatch: { Time: 1 } };
    // This player is in no squad. He is built from a message without any seasons and handed
    // straight to the window through its event.
    player.InitFromMsg(new ProtoPlayer({ PlayerId: "5", Name: "Odd One", Age: 3, PlayerHistory }));
    g_game.message.Send(EGameEvent.TeamPlayersOpen, [player], 0, EPlayerTab.History);
    await game.settle();
    // The label is followed by eight dashes, one in each column, where a missing total might
    // otherwise show as 0 or NaN.
    expect(game.texts(`${HISTORY}/box_tail`)).toEqual(["Career", ...Array(8).fill("–")]);
    await chooseView(game, "Player_history_switch_overview");
    const story = game.text(`${HISTORY}/plst_career`);
    // Both ends are anchored, so the story has to begin and end with a part that lacks data and
    // still fill the parts between.
    expect(story).toMatch(
      /^Beginnings: No data .*quiet night.*Blocks: None yet.*Outlook: No data$/,
    );
  });

  it("keeps the chosen view after a swipe and after a visit to another player, and forgets it when the window is closed", async () => {
    const game = await startGame();
    await openSquad(game, VETERAN, EPlayerTab.History);
    await chooseView(game, "Player_history_switch_overview");
    // Dragging to the left brings up the next player of the squad, hence `VETERAN + 1` below.
    await game.drag(`${HEADER}/lb_pay`, { x: -500 });
    await game.wait(TURN_MS);
    const { playerName } = ownPlayer(VETERAN + 1);
    expect(game.text(`${HISTORY}/plst_career`)).toContain(playerName);

    const rival = nextOpponentId();
    // The rival's club and one of its players open on top of the first player's window. Closing
    // both must uncover that window with its view and its player unchanged.
    openClub(rival);
    await game.settle();
    openPlayers(rival, [game.standin.at(rival).club.players[0].id]);
    await game.settle();
    await game.tap(`${HEADER}/btn_close`);
    await game.tap("teamoverview/btn_close");
    expect(game.text(`${HISTORY}/plst_career`)).toContain(playerName);

    await game.tap(`${HISTORY}/btn_now`);
    // A tap beside the opened list of views only closes the list.
    await game.tap(`${HISTORY}/plst_career`);
    expect(game.isShown(`${HISTORY}/box_other`)).toBe(false);
    await game.tap(`${HEADER}/btn_close`);
    await openSquad(game, VETERAN, EPlayerTab.History);
    expect(game.text(`${HISTORY}/btn_now`)).toBe(TR("player_details_switch_stats"));
  });
});

describe("the window with a player's seasons", () => {
  it("turns to another season only after a long swipe", async () => {
    const game = await startGame();
    await openSquad(game, VETERAN);
    await game.tap(`${HEADER}/tab_fun/item2`);
    await game.tap(`${HISTORY}/lst_score/#1`);
    // The player's window is not among the open screens while the seasons are shown. It has to
    // come back by itself when they are closed, which the last line of this test relies on.
    expect(game.openScreens()).not.toContain("UITeamPlayers");

    const pages = game.control(`${SEASONS}/lst_main`, List);
    // The second row was tapped, so page 1 is shown first. A swipe of 342 leaves it there, while
    // 343 is enough to turn. The last swipe starts on page 0, which has nothing before it, and
    // stays there.
    for (const [distance, page] of [
      [342, 1],
      [-343, 2],
      [343, 1],
      [343, 0],
      [343, 0],
    ]) {
      await game.drag(`${SEASONS}/lst_main`, { x: distance });
      await game.wait(TURN_MS);
      // Page 0 is season 12, so page 2 must be titled S10.
      expect(game.text(`${SEASONS}/lb_title`)).toContain(`S${12 - page} `);
      // The list must rest exactly on a page's edge, not somewhere between two pages.
      expect(pages.scrollBar.value).toBe(page * pages.width);
      expect(game.isShown(`${SEASONS}/lst_main/#${page}/box_now`)).toBe(page === 0);
    }
    expect(game.isShown(`${SEASONS}/spt_left`)).toBe(false);

    const days = `${SEASONS}/lst_main/#0/lst_now`;
    const at = game.standin.at();
    const appearances = linesOf(at, at.club.id, ownPlayer(VETERAN).playerId);
    expect(game.control(days, List).length).toBe(appearances.length);
    expect(game.isShown(`${days}/#0/lb_2`)).toBe(true);
    await game.tap(`${SEASONS}/btn_change`);
    expect(game.isShown(`${days}/#0/lb_2`)).toBe(false);
    await game.tap(`${SEASONS}/btn_close`);
    // The tab starts with the view of `player_details_switch_stats`. That it now names the other
    // view shows that the button in the seasons window changed the tab's view too.
    expect(game.text(`${HISTORY}/btn_now`)).toBe(TR("player_details_switch_per"));
  });

  it("closes when the game restarts, even while a page is turning", async () => {
    const game = await startGame();
    await openSquad(game, VETERAN, EPlayerTab.History);
    await game.tap(`${HISTORY}/lst_score/#0`);
    // Without settling, the page is still on its way when the restart comes.
    await game.tap(`${SEASONS}/spt_right`, { settle: false });
    Application.Restart();
    // Waits as long as the turn would have taken, so that anything it left behind would act on the
    // restarted game and show up here.
    await game.wait(TURN_MS);
    await game.reachState();
    expect(game.openScreens()).toEqual(["UIMain"]);
  });
});
