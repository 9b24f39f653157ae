import { expect, test } from "vitest";
import { allRows } from "../../content/tables/lib/allRows";
import { EEarningAndExpend } from "../../src/qz/QGameEnum";
import { activityProgress } from "../../standin/handlers/activities";
import { bookGold } from "../../standin/world/ledger";
import { type GameOptions, startGame, type TestGame } from "../harness";
import { goHome } from "../random/goHome";
import { targetAt } from "../random/targets";
import { venture } from "../random/venture";
import { walkerIn } from "../random/Walker";
import { misprints } from "../support/misprints";
import { ENTRY_SCENARIOS, entriesOf } from "../support/screenEntries";
import { follow } from "../support/screenEntry";
import { turnTabs } from "../support/turnTabs";
import { unlockFeatures } from "../support/unlockFeatures";

/** Screens about one thing, to which no tap leads as long as there is no such thing. */
const NEEDS: Record<string, string[]> = {
  "a match played": [
    "UIChallengeResult",
    "UIMatch",
    "UIMatchBG",
    "UIMatchDataOpen",
    "UIMatchBulletReport",
    "UIEventLeaguePlayerRankMore",
  ],
  "a past season": ["UIGetLeagueReward", "UIEventLeagueReward"],
  "a day of bets": ["UIActivityBetRank", "UIActivityBetRankAward"],
  "a player who has been there long enough to go": [
    "UIMarketRookieCampFire",
    "UITeamPlayersSellTips",
  ],
  "a draft held": ["UIMarketDraftPlayerInfo"],
  "a friend": ["UIFriendChat"],
  "a medal": ["UITeamPlayerMedalDetails", "UITeamPlayerExpMedalCost", "UIResourceNotEnough"],
  "an injury": ["UIPlayerInjureRecoverTip"],
  "a higher league": ["UIRoleRosterMain", "UIRoleRosterTacticTip1"],
  "a place in the national cup": [
    "UIEventNationalCupMain",
    "UIEventNationalCupKonckGroup",
    "UIEventNationalCupTips",
  ],
};

/** A club that may enter everywhere, but has no past, no mail and no money. */
async function startWithNothing(options: GameOptions): Promise<TestGame> {
  const game = await startGame({ day: 1, ...options, club: "new", noGuides: true });
  const at = game.standin.at();
  unlockFeatures(at);
  activityProgress(at).loginDays = allRows.activity_login.length;
  bookGold(at, EEarningAndExpend.OtherExpend, -at.club.gold);
  Object.assign(at.club, { diamonds: 0, mails: [] });
  await game.reload();
  return game;
}

test.for(ENTRY_SCENARIOS)("the screens of %j draw for a club with nothing", async (scenario) => {
  const game = await startWithNothing(scenario);
  const walker = walkerIn(game);
  const tabsSeen = new Set<string>();
  const faults = new Set<string>();
  const look = () => {
    for (const misprint of misprints()) faults.add(misprint);
  };
  const missed: string[] = [];
  for (const [name, { open, close, isForced }] of Object.entries(entriesOf(scenario))) {
    await venture(walker, open);
    if (!game.openScreens().includes(name)) missed.push(name);
    look();
    await turnTabs(game, tabsSeen, look);
    if (isForced) await follow(game, close);
    await goHome(walker);
    // Entries begin with the fold list closed.
    if (targetAt("gamescene_main2/list_exbtn/item0")) await game.tap("gamescene_main2/btn_switch");
  }
  expect.soft([...faults]).toEqual([]);
  const excused = Object.values(NEEDS).flat();
  expect(missed.filter((name) => !excused.includes(name))).toEqual([]);
});
