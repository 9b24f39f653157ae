import type { VideoMatchResult } from "../../proto/msgprotoclass_qz";
import type { Award } from "../common/awardBox";
import type { LackOfResources } from "../common/LackOfResourcesBox";
import type { SwitchUserArgs } from "../common/UISwitchUser";
import type { CBullet } from "../data/CBullet";
import type { CPlayerData } from "../data/CPlayerData";
import type { NewStarInfo } from "../data/MgrChapter";
import type { PlayerTip } from "../data/MgrPlayerTip";
import type { NamedClub } from "../data/MgrSchedule";
import type { GuideStep } from "../guide/GuideRecord";
import type { MatchReplay } from "../match/MatchReplay";
import type { CommentLine } from "../match/replay/commentary";
import type {
  EGameState,
  ELeagueEventTab,
  EMarketTab,
  ENationalMatchTab,
  EPlayerHistoryBtnType,
  EPlayerTab,
  ERechargeType,
  ERemind,
  ERosterType,
  ESportsmanType,
  ETaskTab,
  ETrainingIncresedAttributeType,
  ETrainingTab,
  FinancialTab,
} from "../QGameEnum";
import type {
  MedalDetailsArgs,
  MedalListArgs,
  SixAttributeUpgradeArgs,
  SkillMedalUpgradeArgs,
} from "../team_players/medals/medalArgs";
import type { MedalCost } from "../tools/medalCosts";
import type { EGameEvent } from "./EGameEvent";

/** A floating tip: rich text in a frame at (x, y). It wraps only when `max_w` is given. */
export interface CommonTip {
  text: string;
  x: number;
  y: number;
  min_w?: number;
  max_w?: number;
  leading?: number;
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
}

type AmountChange = [oldAmount: number, newAmount: number];

/** The argument lists of the game events that carry any, in the order of their numbers. */
export interface GameEventPayloads {
  // Start-up and login
  [EGameEvent.LeaveState]: [state: EGameState];
  [EGameEvent.EnterState]: [state: EGameState];
  [EGameEvent.LoginStepDesc]: [text: string];
  [EGameEvent.EnterGameProgress]: [fraction: number];

  // Currencies
  [EGameEvent.GoldUpdate]: AmountChange;
  [EGameEvent.DiamondUpdate]: AmountChange;
  [EGameEvent.SkillMoneyUpdate]: AmountChange;

  // Lineup and tactics
  [EGameEvent.TeamRosterMainOpen]: [
    type?: ERosterType,
    matchOrChallengeId?: string | number,
    tab?: number,
  ];

  // Schedules
  [EGameEvent.MyScheduleOpen]: [clubId?: string];
  [EGameEvent.FriendScheduleOpen]: [club: NamedClub];

  // Common windows
  [EGameEvent.CommonTipsOpen]: [tip: CommonTip];
  [EGameEvent.MessageboxBulletinOpen]: [title: string, text: string];
  [EGameEvent.LackOfResourcesOpen]: [lack: LackOfResources];

  // Chapter challenges
  [EGameEvent.ChallengeOpen]: [groupId: number, challengeId?: number];
  [EGameEvent.ChallengeWaittingProgress]: [fraction: number];
  [EGameEvent.ChallengeFinish]: [chapterId: number];
  [EGameEvent.ChallengeResultOpen]: [
    result: VideoMatchResult,
    newStars: NewStarInfo | undefined,
    canReplay: boolean,
  ];
  [EGameEvent.ChallengeResultTabFunSelect]: [tab: number];
  [EGameEvent.ChallengeResultShowTip]: [newStars: NewStarInfo];
  [EGameEvent.ChallengeResultPanScroll]: [position: number];
  [EGameEvent.ChallengeItemDetailsOpen]: [itemId: number];

  // League and cup
  [EGameEvent.MatchEventLeagueOpen]: [tab: ELeagueEventTab];

  // Transfer market
  [EGameEvent.MarketOpen]: [tab?: EMarketTab];

  // National cup
  [EGameEvent.MatchEventNationCupOpen]: [tab: ENationalMatchTab];

  // Match replay
  [EGameEvent.MatchPlay]: [live: boolean];
  [EGameEvent.MatchAddEvent]: [line: CommentLine];
  [EGameEvent.MatchDataTabFunSelect]: [tab: number];
  [EGameEvent.MatchDataOpen]: [soFar: VideoMatchResult, replay: MatchReplay];
  [EGameEvent.RefreshMatchData]: [soFar: VideoMatchResult, replay: MatchReplay];
  [EGameEvent.MatchBulletAdd]: [comment: CBullet];
  [EGameEvent.MatchBulletReportOpen]: [comment: CBullet];
  [EGameEvent.MatchLiveBulletCOPY]: [text: string];
  [EGameEvent.MatchLiveBulletOnOff]: [isOn: boolean];

  // Obtained players and injuries
  [EGameEvent.PlayerGetOpen]: [tip: PlayerTip];
  [EGameEvent.PlayerGetRefresh]: [tip: PlayerTip];
  [EGameEvent.PlayerInjureRecoverOpen]: [playerId: string];

  // Recharge
  [EGameEvent.RechargeOpen]: [kinds: [kind: ERechargeType]];

  // Training
  [EGameEvent.TrainingOpen]: [tab?: ETrainingTab];
  [EGameEvent.TrainingResultOpen]: [report: ETrainingIncresedAttributeType];

  // Mail
  [EGameEvent.MailMainOpen]: [tabIndex?: number];
  [EGameEvent.MAILS_BOX_LEAGUE_LEVEL_SKIP_SUCCESS]: [leagueLevel: number];

  // Gift codes
  [EGameEvent.ActivationCodeGetRewardFail]: [stateCode: number];

  // Player details and medals
  [EGameEvent.TeamPlayersPowOpen]: [player: CPlayerData];
  [EGameEvent.TeamPlayersOpen]: [
    players: CPlayerData[],
    index?: number | null,
    tab?: EPlayerTab | null,
    /** 1 shows the tab bar. */
    getPotential?: number | null,
    /** Absent means a player; null does not. */
    kind?: ESportsmanType | null,
  ];
  [EGameEvent.TeamPlayerChangeTab]: [tab: EPlayerTab];
  [EGameEvent.TeamPlayerHistoryShowChange]: [view: EPlayerHistoryBtnType];
  [EGameEvent.TeamPlayerHistoryMoreOpen]: [
    player: CPlayerData,
    seasonPosition: number,
    view: EPlayerHistoryBtnType,
  ];
  [EGameEvent.TeamPlayerChangeNumOpen]: [player: CPlayerData];
  [EGameEvent.TeamPlayerMedalListOpen]: [choice: MedalListArgs];
  [EGameEvent.MedalListTabFunSelect]: [tabIndex: number];
  [EGameEvent.TeamPlayerMedalDetailsOpen]: [shown: MedalDetailsArgs];
  [EGameEvent.TeamPlayerMedalCostNormalOpen]: [medal: SkillMedalUpgradeArgs];
  [EGameEvent.TeamPlayerMedalCostSpecialOpen]: [medal: SixAttributeUpgradeArgs];
  [EGameEvent.TeamPlayerMedalCostRefresh]: [learnedOrForgotten?: boolean];
  [EGameEvent.ResourceNotEnoughOpen]: [costs: MedalCost[]];

  // Other clubs
  [EGameEvent.RoleRosterMainOpen]: [clubId: string];

  // Progress of missions
  [EGameEvent.CheckDailyLeagueMatchQuest]: [useLoginBoxScore: boolean];
  [EGameEvent.TaskFinishChllengeChapter]: [sweep?: { finish_count: number }];
  [EGameEvent.TaskGetPlayer]: [player: { player_poteantail: number }];

  // Club details
  [EGameEvent.TeamDetailsOpen]: [clubIds: readonly string[], isOwn: boolean];

  // Finance
  [EGameEvent.TeamFinanceOpen]: [tab?: FinancialTab];

  // Missions window
  [EGameEvent.TaskOpen]: [tab: ETaskTab];
  [EGameEvent.TaskGetAwardSuccess]: [award: Award | undefined];

  // Rankings
  [EGameEvent.RankOpen]: [kind: number, countryId: number];

  // Friends and chat
  [EGameEvent.FriendChatOpen]: [contact: unknown];

  // Guide
  [EGameEvent.GuideInfoStepFinished]: [stepOrFinishedGuideId: GuideStep | number];
  [EGameEvent.GuideInfoCanceled]: [guideId: number];

  // Home screen and accounts
  [EGameEvent.GuidTaskStart]: [missionId: number];
  [EGameEvent.PromptRefreshNewRemind]: [reminder: { id: ERemind; is_show: boolean }];
  [EGameEvent.SwitchUserOpen]: SwitchUserArgs;
  [EGameEvent.YybLoginOpen]: [onChosen: (method: "qq" | "wx") => void];
  [EGameEvent.PrivacyPolicyBoxOpen]: [onAccepted: () => void];
}
