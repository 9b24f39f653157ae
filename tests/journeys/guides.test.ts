import { describe, expect, it } from "vitest";
import { EGuideIndex as Guide } from "../../src/qz/data/guide/EGuideIndex";
import { EQuest } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { finishedGuides } from "../../standin/handlers/guide";
import { withFlags } from "../../src/qz/data/guide/guideWords";
import { g_game, seconds, startGame, type TestGame } from "../harness";
import { followGuide } from "../support/followGuide";
import { presentStep } from "../support/pupil";

const HOME = "gamescene_main2";

describe("a mission's guide", () => {
  it.each([
    ["ChangeTeamName", 2, "UIRename"],
    ["ArenaUpgrade", 3, "UIFinance"],
    ["ExchangePlayer", 1, "UIRosterMain"],
    ["SetTactic", 2, "UIRosterMain"],
    ["BidTransferPlayer", 1, "UIMarketMain"],
    ["EnterMatchLiving", 2, "UIMySchedule"],
    ["EnterForum", 1, "UIMain"],
    ["RenameArena", 2, "UIRename"],
    ["ChangeLogo", 2, "UIChangeLogo"],
    ["SetPlayTime", 2, "UIRosterMain"],
    ["AddFriend", 3, "UIFriendAdd"],
    ["SendMessage", 2, "UIFriend"],
    ["CheckBadge", 4, "UITeamPlayerMedalList"],
    ["LearnBadge", 3, "UITeamPlayers"],
    ["UpgradeBadge", 3, "UITeamPlayers"],
  ] as const)("%s lights %i controls on the way to %s", async (mission, count, screen) => {
    const game = await startGame();
    g_game.message.Send(EGameEvent.GuidTaskStart, EQuest[mission]);
    const steps = await followGuide(game, () => !presentStep());
    expect(steps).toHaveLength(count);
    expect(game.openScreens()).toContain(screen);
    expect(game.openScreens()).not.toContain("UIGuideMask");
    expect(g_game.mgr_guide.IsFinished(Guide[mission])).toBe(false);
  });
});
