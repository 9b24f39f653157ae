import { UIActivityGrowthFund } from "../activity/UIActivityGrowthFund";
import { UIActivityMain } from "../activity/UIActivityMain";
import { UIActivityNoviceGift } from "../activity/UIActivityNoviceGift";
import { UIActivitySeasonGift } from "../activity/UIActivitySeasonGift";
import { UIActivityWeekLogin } from "../activity/UIActivityWeekLogin";
import { UIRoleAuth } from "../auth/UIRoleAuth";
import { UIActivityBet } from "../betting/UIActivityBet";
import { UIActivityBetChipIn } from "../betting/UIActivityBetChipIn";
import { UIActivityBetCompare } from "../betting/UIActivityBetCompare";
import { UIActivityBetRank } from "../betting/UIActivityBetRank";
import { UIActivityBetRankAward } from "../betting/UIActivityBetRankAward";
import { UIChallengeResult } from "../challenge/UIChallengeResult";
import { UIMatchDataOpen } from "../challenge/UIMatchDataOpen";
import { UIChangeJerseyLogo } from "../change_jersey/UIChangeJersey";
import { UIChangeLogo } from "../change_logo/UIChangeLogo";
import { UIChallenge } from "../chapters/UIChallenge";
import { UIChallengeItem } from "../chapters/UIChallengeItem";
import { UIChallengeItemDetails } from "../chapters/UIChallengeItemDetails";
import { UIChallengeOpponent } from "../chapters/UIChallengeOpponent";
import { UIChallengeResultTip } from "../chapters/UIChallengeResultTip";
import { UIChallengeView } from "../chapters/UIChallengeView";
import { UIChallengeWaitting } from "../chapters/UIChallengeWaitting";
import { UIChapter } from "../chapters/UIChapter";
import { UIPhysicalExchange } from "../chapters/UIPhysicalExchange";
import { UICommonTips } from "../common/UICommonTips";
import { UILackOfResources } from "../common/UILackOfResources";
import { UIMessageboxBulletin } from "../common/UIMessageboxBulletin";
import { UISwitchUser } from "../common/UISwitchUser";
import { UIChangeStadiumStyle } from "../finance/UIChangeStadiumStyle";
import { UIFinance } from "../finance/UIFinance";
import { UISelectBusinessActivity } from "../finance/UISelectBusinessActivity";
import { UIFriend } from "../friend/UIFriend";
import { UIFriendAdd } from "../friend/UIFriendAdd";
import { UIFriendBlackList } from "../friend/UIFriendBlackList";
import { UIFriendChat } from "../friend/UIFriendChat";
import { UIFriendMatch } from "../friend/UIFriendMatch";
import { UIFriendShare } from "../friend/UIFriendShare";
import { UIGuideHand } from "../guide/UIGuideHand";
import { UIGuideKOLP } from "../guide/UIGuideKOLP";
import { UIGuideMask } from "../guide/UIGuideMask";
import { UIGuideRate } from "../guide/UIGuideRate";
import { UIGuideRename } from "../guide/UIGuideRename";
import { UIGuideTalk } from "../guide/UIGuideTalk";
import { UILoading } from "../loading/UILoading";
import { UILoginMain } from "../login/UILoginMain";
import { UIGetLeagueReward } from "../mail/UIGetLeagueReward";
import { UIMailMain } from "../mail/UIMailMain";
import { UIMarketCampSelect } from "../market/camp/UIMarketCampSelect";
import { UIMarketRookieCampOneFire } from "../market/camp/UIMarketRookieCampOneFire";
import { UIMarketRookieCampSell } from "../market/camp/UIMarketRookieCampSell";
import { UIMarketDraftLockList } from "../market/draft/UIMarketDraftLockList";
import { UIMarketDraftPlayerInfo } from "../market/draft/UIMarketDraftPlayerInfo";
import { UIMarketDraftResult } from "../market/draft/UIMarketDraftResult";
import { UIMarketBidList, UIMarketBidTrainerList } from "../market/UIMarketBidList";
import { UIMarketMain } from "../market/UIMarketMain";
import { UIMarketRookieCampFire } from "../market/UIMarketRookieCampFire";
import { UIMarketTrainerBid } from "../market/UIMarketTrainerBid";
import { UIMatchBulletReport } from "../match/comments/UIMatchBulletReport";
import { UIMatch } from "../match/screen/UIMatch";
import { UIMatchBG } from "../match/screen/UIMatchBG";
import { UIEventLeagueMain } from "../match_event/league/UIEventLeagueMain";
import { UIEventLeaguePlayerRankMore } from "../match_event/league/UIEventLeaguePlayerRankMore";
import { UIEventLeagueReward } from "../match_event/league/UIEventLeagueReward";
import { UIEventNationalCupKonckGroup } from "../match_event/national_cup/UIEventNationalCupKonckGroup";
import { UIEventNationalCupMain } from "../match_event/national_cup/UIEventNationalCupMain";
import { UIEventNationalCupTips } from "../match_event/national_cup/UIEventNationalCupTips";
import { UIMatchEventCenter } from "../match_event/UIMatchEventCenter";
import { UIMatchEventCupMain } from "../match_event/UIMatchEventCupMain";
import { UIRank } from "../rank/UIRank";
import { UIRecharge } from "../rmb/UIRecharge";
import { UISupporter } from "../rmb/UISupporter";
import { UIChangeCountry } from "../role/UIChangeCountry";
import { UIRename } from "../role/UIRename";
import { UIRole } from "../role/UIRole";
import { UIRoleRosterMain } from "../role/UIRoleRosterMain";
import { UIRoleRosterTacticTip1 } from "../role/UIRoleRosterTacticTip1";
import { UIRosterTacticTip2 } from "../roster/matchup/UIRosterTacticTip2";
import { UIRosterTacticTip3 } from "../roster/matchup/UIRosterTacticTip3";
import { UIRosterPickRoll } from "../roster/tactics/UIRosterPickRoll";
import { UIRosterTacticTip1 } from "../roster/tactics/UIRosterTacticTip1";
import { UIRosterMain } from "../roster/UIRosterMain";
import { UIFriendSchedule } from "../schedule/UIFriendSchedule";
import { UIMySchedule } from "../schedule/UIMySchedule";
import { UIContactDevice } from "../setting/UIContactDevice";
import { UISettingActivationCode } from "../setting/UISettingActivationCode";
import { UISettingLanguage } from "../setting/UISettingLanguage";
import { UISettingMain } from "../setting/UISettingMain";
import { UITask } from "../task/UITask";
import { UIHallOfFameCanditate } from "../team_history/UIHallOfFameCanditate";
import { UITransferHistory } from "../team_history/UITransferHistory";
import { UIteamHistory } from "../team_history/UIteamHistory";
import { UITeamPlayerHistoryMore } from "../team_players/history/UITeamPlayerHistoryMore";
import { UIResourceNotEnough } from "../team_players/medals/UIResourceNotEnough";
import { UISkillMoneyExchange } from "../team_players/medals/UISkillMoneyExchange";
import { UITeamPlayerExpMedalCost } from "../team_players/medals/UITeamPlayerExpMedalCost";
import { UITeamPlayerMedalDetails } from "../team_players/medals/UITeamPlayerMedalDetails";
import { UITeamPlayerMedalList } from "../team_players/medals/UITeamPlayerMedalList";
import { UIPlayerGet } from "../team_players/UIPlayerGet";
import { UIPlayerInjureRecoverTip } from "../team_players/UIPlayerInjureRecoverTip";
import { UITeamPlayerAuctionReport } from "../team_players/UITeamPlayerAuctionReport";
import { UITeamPlayerChangeNum } from "../team_players/UITeamPlayerChangeNum";
import { UITeamPlayerSellPrice } from "../team_players/UITeamPlayerSellPrice";
import { UITeamPlayers } from "../team_players/UITeamPlayers";
import { UITeamPlayersPow } from "../team_players/UITeamPlayersPow";
import { UITeamPlayersSellTips } from "../team_players/UITeamPlayersSellTips";
import { UIPlayerInjureTip } from "../training/UIPlayerInjureTip";
import { UITraining } from "../training/UITraining";
import { UITrainingPlan } from "../training/UITrainingPlan";
import { UITrainingResult } from "../training/UITrainingResult";
import { UITrainingSelectPlayer } from "../training/UITrainingSelectPlayer";
import { UIMain } from "../ui/UIMain";
import { UIChangeMemberAppoint } from "../union/UIChangeMemberAppoint";
import { UIUnionChangeLogo } from "../union/UIChangeUnionLogo";
import { UICreateUnionOrModify } from "../union/UICreateUnionOrModify";
import { UIUnionApplicantList } from "../union/UIUnionApplicantList";
import { UIUnionDetail } from "../union/UIUnionDetail";
import { UIUnionList } from "../union/UIUnionList";
import { UIUnionMessageBoard } from "../union/UIUnionMessageBoard";
import { UIUnionSearch } from "../union/UIUnionSearch";
import type { ScreenClass } from "./preloadScreens";

/** The screens that are created and loaded at launch. */
// biome-ignore format: one screen per line
export const START_SCREENS: readonly ScreenClass[] = [
  UILoading,
  UILoginMain,
  UIMessageboxBulletin,
];

/**
 * The screens that are created on entering the game. The native shell, whose files are local, also
 * preloads them.
 */
// biome-ignore format: one screen per line
export const GAME_SCREENS: readonly ScreenClass[] = [
  UISettingMain,
  UISettingLanguage,
  UISettingActivationCode,
  UIMailMain,
  UISkillMoneyExchange,
  UIPhysicalExchange,
  UILackOfResources,
  UICommonTips,
  UIChapter,
  UIChallenge,
  UIChallengeView,
  UIChallengeOpponent,
  UIChallengeWaitting,
  UIChallengeResult,
  UIChallengeResultTip,
  UIChallengeItem,
  UIChallengeItemDetails,
  UIRecharge,
  UISupporter,
  UIActivityMain,
  UIActivityNoviceGift,
  UIActivityWeekLogin,
  UIActivitySeasonGift,
  UIActivityGrowthFund,
  UITraining,
  UITrainingPlan,
  UITrainingResult,
  UIMatch,
  UIMatchBG,
  UIMatchDataOpen,
  UIRosterMain,
  UITeamPlayersPow,
  UITeamPlayers,
  UITeamPlayerMedalList,
  UITeamPlayerMedalDetails,
  UITeamPlayerExpMedalCost,
  UIRosterTacticTip1,
  UIResourceNotEnough,
  UIRosterTacticTip2,
  UIRosterTacticTip3,
  UIRosterPickRoll,
  UIRole,
  UIRoleRosterMain,
  UIMySchedule,
  UIFriendSchedule,
  UIMatchEventCenter,
  UIEventLeagueMain,
  UITrainingSelectPlayer,
  UIEventLeaguePlayerRankMore,
  UIEventLeagueReward,
  UIRoleRosterTacticTip1,
  UITeamPlayerHistoryMore,
  UIFriendMatch,
  UIEventNationalCupMain,
  UIEventNationalCupKonckGroup,
  UIEventNationalCupTips,
  UIMatchEventCupMain,
  UIFinance,
  UIHallOfFameCanditate,
  UITransferHistory,
  UIteamHistory,
  UIChangeStadiumStyle,
  UISelectBusinessActivity,
  UITask,
  UIMarketMain,
  UIMarketDraftPlayerInfo,
  UIMarketDraftLockList,
  UITeamPlayerSellPrice,
  UIMarketRookieCampSell,
  UIMarketRookieCampFire,
  UIMarketRookieCampOneFire,
  UIMarketCampSelect,
  UIMarketBidList,
  UITeamPlayersSellTips,
  UITeamPlayerAuctionReport,
  UITeamPlayerChangeNum,
  UIPlayerGet,
  UIRename,
  UIChangeCountry,
  UIPlayerInjureTip,
  UIActivityBet,
  UIActivityBetChipIn,
  UIPlayerInjureRecoverTip,
  UIChangeLogo,
  UIActivityBetCompare,
  UIActivityBetRank,
  UIActivityBetRankAward,
  UIChangeJerseyLogo,
  UIFriend,
  UIFriendAdd,
  UIFriendBlackList,
  UIFriendChat,
  UIFriendShare,
  UIGuideTalk,
  UIGuideMask,
  UIGuideHand,
  UIGuideRename,
  UIGuideRate,
  UIGetLeagueReward,
  UIMarketDraftResult,
  UIMatchBulletReport,
  UIUnionList,
  UICreateUnionOrModify,
  UIUnionDetail,
  UIChangeMemberAppoint,
  UIUnionApplicantList,
  UIUnionMessageBoard,
  UIUnionSearch,
  UIUnionChangeLogo,
  UIMarketTrainerBid,
  UIMarketBidTrainerList,
  UISwitchUser,
  UIRank,
  UIGuideKOLP,
  UIContactDevice,
  UIRoleAuth,
];

/** The screens that are created last, and preloaded in every shell. */
// biome-ignore format: one screen per line
export const HOME_SCREENS: readonly ScreenClass[] = [
  UIMain,
];
