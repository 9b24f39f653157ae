/*
 * Checks that windows keep their look when something covers them, and that two open copies of one
 * window don't share their state. The tests that open a window twice put a club's window on top of
 * the first copy, open the second copy above that, change something there and close down to the
 * first copy again. The picture to compare with is taken before the second copy opens, except in
 * the last test, which compares the same tab in both copies. An empty list of differences is a
 * pass.
 */
import { expect, test } from "vitest";
import { openClub } from "../../src/qz/common/links";
import { ELeagueEventTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { g_game, startGame } from "../harness";
import { expectScreensToLast } from "../support/coveredScreens";
import { compare, inWords, takePicture } from "../support/picture";
import { nextOpponentId } from "../support/roster";
import { ENTRY_SCENARIOS } from "../support/screenEntries";
import { follow } from "../support/screenEntry";

const LEADERS = "gamecenter_league_tap03";
const LINEUP = "gameteam_tap01/box_page";
const COURT = "finances_tap03_stadiumcustomize";
const HISTORY = "gamecenter_league_tap04";
/**
 * Gives four taps in order: the button and then the entry of the "league" list, and the same two
 * for "project". Each list has to be unfolded by its button before an entry can be tapped.
 */
const AWARDS = ["league", "project"].flatMap((drop) => [
  `${HISTORY}/btn_${drop}`,
  `${HISTORY}/lst_${drop}/${drop === "league" ? "~My league" : "~Season awards"}`,
]);

// The usual scenario's screens are shared out among other files, as one worker would take minutes.
test.each(ENTRY_SCENARIOS.slice(1))(
  "screens look the same after a redraw and after another screen covered them (game started with options %j)",
  { timeout: 900_000 },
  (scenario) => expectScreensToLast(scenario),
);

test.each([
  ["the training window", "playertraining", "tab_fun", EGameEvent.TrainingOpen],
  ["the finance window", "finances", "tab_fun", EGameEvent.TeamFinanceOpen],
  ["the market", "market", "tab_show", EGameEvent.MarketOpen],
  ["the missions window", "questsandachievements", "tab_change", EGameEvent.TaskOpen],
] as const)(
  "when %s is open twice, changing the tab in the second copy does not change the first copy",
  async (_, window, bar, opening) => {
    const game = await startGame();
    // Sends the opening event itself, because the button on the home screen is covered once the
    // first copy is open.
    const openOn = async (tab: number) => {
      g_game.message.Send(opening);
      await game.settle();
      await game.tap(`${window}/${bar}/item${tab}`);
    };
    // The first copy is on tab 1 and the second will be on tab 0, so a tab stored for both would
    // show in the picture.
    await openOn(1);
    const before = takePicture();
    openClub(nextOpponentId());
    await game.settle();
    await openOn(0);
    // Closes from the top down: first the second copy, then the club's window between the two.
    for (const each of [window, "teamoverview"]) await game.tap(`${each}/btn_close`);
    expect(inWords(compare(before, takePicture()))).toEqual([]);
  },
);

test.each([
  [
    "the market",
    EGameEvent.MarketOpen,
    ["market_tap01/box_title_age", "market_tap01/btn_filter", "market/btn_close"],
  ],
  [
    "the lineup window",
    EGameEvent.TeamRosterMainOpen,
    [`${LINEUP}/box_under/btn_under`, `${LINEUP}/spt_show0`, "gameteam_bg/btn_close"],
  ],
  [
    "the court editor",
    EGameEvent.TeamFinanceChangeStadiumStyleOpen,
    [`${COURT}/tab_fun/item1`, `${COURT}/btn_close`],
  ],
] as const)(
  "when %s is open twice, choices made in the second copy do not change the first copy",
  async (_window, opening, choices) => {
    const game = await startGame();
    const open = async () => {
      g_game.message.Send(opening);
      await game.settle();
    };
    await open();
    const before = takePicture();
    openClub(nextOpponentId());
    await game.settle();
    await open();
    // The last of the choices closes the second copy, which leaves just the club's window to
    // close.
    await follow(game, choices);
    await game.tap("teamoverview/btn_close");
    expect(inWords(compare(before, takePicture()))).toEqual([]);
  },
);

// The number passed to the first function tells the copies apart: for the leaders, 0 taps item1
// and 1 taps item2. The second list closes the window that those taps opened above the league
// window.
test.each([
  [
    "leaders",
    (category: number) => [`${LEADERS}/lst_rank/item${1 + category}/box_rank`],
    [`${LEADERS}_more/btn_close`],
  ],
  [
    "awards",
    (season: number) => [...AWARDS, `${HISTORY}/plst_player/item${season}/spt_info`],
    [`${HISTORY}_awards/btn_close`],
  ],
])(
  "when the league window is open twice, choices made in the second copy do not change the first copy (view: %s)",
  async (kind, choose, exit) => {
    const game = await startGame();
    const openOn = async (choice: number) => {
      const tab = kind === "leaders" ? ELeagueEventTab.LeagueData : ELeagueEventTab.LeagueHistory;
      g_game.message.Send(EGameEvent.MatchEventLeagueOpen, tab);
      await game.settle();
      await follow(game, choose(choice));
    };
    await openOn(0);
    const before = takePicture();
    openClub(nextOpponentId());
    await game.settle();
    await openOn(1);
    await follow(game, [...exit, "gamecenter_league/btn_close", "teamoverview/btn_close"]);
    expect(inWords(compare(before, takePicture()))).toEqual([]);
    // A redraw builds the first copy again from its data, so it would bring out a choice of the
    // second copy that had not shown until then.
    g_game.ui_stack.Renew();
    await game.settle();
    expect(inWords(compare(before, takePicture()))).toEqual([]);
  },
);

test("when the league window is open twice, the history tab works in both copies", async () => {
  const game = await startGame();
  const open = async () => {
    g_game.message.Send(EGameEvent.MatchEventLeagueOpen, ELeagueEventTab.LeagueRank);
    await game.settle();
  };
  const history = "gamecenter_league/tab_show/item3";
  await open();
  openClub(nextOpponentId());
  await game.settle();
  await open();
  await game.tap(history);
  // This is the history tab in the second copy. The first copy is still on the ranking and must
  // look the same after its own tap.
  const seen = takePicture();
  await follow(game, ["gamecenter_league/btn_close", "teamoverview/btn_close", history]);
  expect(inWords(compare(seen, takePicture()))).toEqual([]);
});
