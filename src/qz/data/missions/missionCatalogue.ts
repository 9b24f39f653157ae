// Which event advances each mission, and where its go button leads.

import { g_game } from "../../../game/globals";
import type { CZdbMission } from "../../../zdb/rows";
import {
  EGrowthTaskSerial,
  EMarketTab,
  EPlayerTab,
  EQuest,
  ERosterTab,
  FinancialTab,
} from "../../QGameEnum";
import { EGameEvent as Event } from "../../QGameEvent";
import { EChallengeState } from "../chapters/ChallengeBattle";
import { EFriendMatchTab } from "../friends/MgrFriendMatch";
import { WITH_POTENTIAL } from "../players/MgrTeamPlayerInfo";
import { CDailyMissionTaskData } from "./CDailyMissionTaskData";
import type { CGrowthMissionTaskData } from "./CGrowthMissionTaskData";
import type { CMissionTaskData } from "./CMissionTaskData";
import { CNewPlayerMissionTaskData } from "./CNewPlayerMissionTaskData";
import * as series from "./growthSeries";

type Wiring = [progress?: Event, go?: (row: CZdbMission) => void];

/**
 * Missions for new users, each with the game event that advances it. The go button starts a guide,
 * unless the mission also has a function for the button here.
 */
const NEW_PLAYER = new Map<EQuest, Wiring>([
  [EQuest.ChangeTeamName, [Event.TaskReName]],
  [EQuest.ArenaUpgrade, [Event.TaskArenaUpgrade]],
  [EQuest.ExchangePlayer, [Event.TaskChangeStartPlayer]],
  [EQuest.SetTactic, [Event.TaskAdjustTactics]],
  [EQuest.BidTransferPlayer, [Event.TaskBidPlayer]],
  [EQuest.EnterMatchLiving, [Event.EnterMatchLiveFinish]],
  [EQuest.EnterForum, [Event.TaskEnterForum]],
  [EQuest.RenameArena, [Event.TaskRenameArena]],
  [EQuest.ChangeLogo, [Event.RoleLogoUpdate]],
  [EQuest.SetPlayTime, [Event.TaskSetPlayerTime]],
  [EQuest.AddFriend, [Event.TaskAddFriend]],
  [EQuest.SendMessage, [Event.TaskSendMessage]],
  [EQuest.CheckBadge, [Event.TaskCheckHornor]],
  [EQuest.LearnBadge, [Event.TaskLearnHornor]],
  [EQuest.UpgradeBadge, [Event.TaskUpgradeHornor, openMedals]],
]);

const DAILY = new Map<EQuest, Wiring>([
  // Club challenges report their own progress.
  [EQuest.ChallengePVP, []],
  [
    EQuest.Challenge,
    [Event.TaskFinishChllengeChapter, () => g_game.message.Send(Event.ChapterOpen)],
  ],
  [EQuest.Tactic, [Event.TaskLookTactics, openTactics]],
  [EQuest.ScoutRookie, [Event.TaskSearchNewPlayer, () => openMarket(EMarketTab.Draft)]],
  [
    EQuest.SkillMoney,
    [Event.TaskBuyHornor, () => g_game.message.Send(Event.SkillMoneyExchangeOpen)],
  ],
  [EQuest.ArrangeFriendlyMatch, [Event.TaskPlanFriendMatch, openInvitations]],
  [EQuest.ReachThreeDouble, [Event.TaskAchieveTripleDouble]],
  [EQuest.ReachPTS50, [Event.ReachPTS50]],
  [EQuest.ReachREB30, [Event.ReachREB30]],
  [EQuest.ReachAST20, [Event.ReachAST20]],
  [EQuest.ReachSTL10, [Event.ReachSTL10]],
  [EQuest.ReachBLK10, [Event.ReachBLK10]],
  [EQuest.ReachMiss30, [Event.ReachMiss30]],
  [EQuest.ReachTOV10, [Event.ReachTOV10]],
  [EQuest.FriendShare, [Event.TaskShareGame]],
]);

// biome-ignore format: one series a line
const SERIES = new Map<EGrowthTaskSerial, [typeof CGrowthMissionTaskData, ...Wiring]>([
  [EGrowthTaskSerial.Checkpoints, [series.CCheckpointsGrowthTaskData, Event.TaskFinishChllengeChapter, openStage]],
  [EGrowthTaskSerial.GetPlayer, [series.CGetPlayerGrowthTaskData, Event.TaskGetPlayer, openAuctions]],
  [EGrowthTaskSerial.CommercialActivities, [series.CCommercialActivitiesGrowthTaskData, Event.TaskCommercialActivities, openBusiness]],
  [EGrowthTaskSerial.Overall, [series.COverallGrowthTaskData, Event.TaskOpen]],
  [EGrowthTaskSerial.BidPrice, [series.CBidPriceGrowthTaskData, Event.TaskBidPlayer, openAuctions]],
]);

/**
 * Creates the object for a mission. Only the server advances missions that aren't listed above.
 * Returns undefined for a growth mission of an unknown series.
 */
export function createMission(row: CZdbMission): CMissionTaskData | undefined {
  const [Kind, progress, go] = SERIES.get(row.Serial) ?? singleMission(row);
  return Kind && new Kind(row.Id, progress, go && (() => go(row)));
}

function singleMission(
  row: CZdbMission,
): [(typeof CDailyMissionTaskData | typeof CNewPlayerMissionTaskData)?, ...Wiring] {
  const [daily, first] = [DAILY.get(row.Id), NEW_PLAYER.get(row.Id)];
  if (daily) return [CDailyMissionTaskData, ...daily];
  if (first) return [CNewPlayerMissionTaskData, ...first];
  if (row.IsGrowth !== 0) return [];
  return [row.Daily === 1 ? CDailyMissionTaskData : CNewPlayerMissionTaskData];
}

function openMedals(): void {
  const { mgr_team_player_team_info: details, mgr_role_info, mgr_roster } = g_game;
  const players = mgr_roster.GetShowPlayerIdList();
  details.OpenPlayerDetail(mgr_role_info.role_id, players, WITH_POTENTIAL, 0, EPlayerTab.Medals);
}

function openTactics(): void {
  g_game.message.Send(Event.TeamRosterMainOpen, undefined, undefined, ERosterTab.Tactic);
}

function openInvitations(): void {
  g_game.message.Send(Event.FriendMatchOpen, EFriendMatchTab.Invitations);
}

function openMarket(tab: EMarketTab): void {
  g_game.message.Send(Event.MarketOpen, tab);
}

function openAuctions(): void {
  openMarket(EMarketTab.Auction);
}

function openBusiness(): void {
  g_game.message.Send(Event.TeamFinanceOpen, FinancialTab.BusinessActivity);
}

/**
 * Opens the chapter's list at the mission's stage or, if that is locked, at the next stage to be
 * won. If the stage found has no stars yet, the list opens at the one before it, provided that both
 * are in the same chapter.
 */
function openStage({ Parameter1: stageId }: CZdbMission): void {
  const { mgr_chapter: chapters } = g_game;
  const nearest = chapters.GetNearbyChallengeableCheckpoints(stageId);
  if (!nearest) return;
  const isUnplayed = nearest.GetState() === EChallengeState.OnlyUnlock;
  const before = chapters.GetLastCheckpointsById(nearest.challenge_id);
  const stage = isUnplayed && before?.GetGroupId() === nearest.GetGroupId() ? before : nearest;
  g_game.message.Send(Event.ChallengeOpen, stage.GetGroupId(), stage.challenge_id);
}
