import { UIContactDevice } from "../account/UIContactDevice";
import { UIRoleAuth } from "../account/UIRoleAuth";
import { UISwitchUser } from "../account/UISwitchUser";
import { UIActivityGrowthFund } from "../activities/UIActivityGrowthFund";
import { UIActivityMain } from "../activities/UIActivityMain";
import { UIActivityNoviceGift } from "../activities/UIActivityNoviceGift";
import { UIActivitySeasonGift } from "../activities/UIActivitySeasonGift";
import { UIActivityWeekLogin } from "../activities/UIActivityWeekLogin";
import { UIActivityBet } from "../betting/UIActivityBet";
import { UIActivityBetChipIn } from "../betting/UIActivityBetChipIn";
import { UIActivityBetCompare } from "../betting/UIActivityBetCompare";
import { UIActivityBetRank } from "../betting/UIActivityBetRank";
import { UIActivityBetRankAward } from "../betting/UIActivityBetRankAward";
import { UIChallenge } from "../chapters/UIChallenge";
import { UIChallengeItem } from "../chapters/UIChallengeItem";
import { UIChallengeItemDetails } from "../chapters/UIChallengeItemDetails";
import { UIChallengeOpponent } from "../chapters/UIChallengeOpponent";
import { UIChallengeResultTip } from "../chapters/UIChallengeResultTip";
import { UIChallengeView } from "../chapters/UIChallengeView";
import { UIChallengeWaitting } from "../chapters/UIChallengeWaitting";
import { UIChapter } from "../chapters/UIChapter";
import { UIPhysicalExchange } from "../chapters/UIPhysicalExchange";
import { UIChangeJerseyLogo } from "../club/jersey/UIChangeJersey";
import { UIChangeLogo } from "../club/logo/UIChangeLogo";
import { UIChangeCountry } from "../club/UIChangeCountry";
import { UIRename } from "../club/UIRename";
import { UIRole } from "../club/UIRole";
import { UICommonTips } from "../common/UICommonTips";
import { UILackOfResources } from "../common/UILackOfResources";
import { UIMessageboxBulletin } from "../common/UIMessageboxBulletin";
import { UIChangeStadiumStyle } from "../finance/UIChangeStadiumStyle";
import { UIFinance } from "../finance/UIFinance";
import { UISelectBusinessActivity } from "../finance/UISelectBusinessActivity";
import { UIFriend } from "../friends/UIFriend";
import { UIFriendAdd } from "../friends/UIFriendAdd";
import { UIFriendBlackList } from "../friends/UIFriendBlackList";
import { UIFriendChat } from "../friends/UIFriendChat";
import { UIFriendMatch } from "../friends/UIFriendMatch";
import { UIFriendShare } from "../friends/UIFriendShare";
import { UIGuideHand } from "../guide/UIGuideHand";
import { UIGuideKOLP } from "../guide/UIGuideKOLP";
import { UIGuideMask } from "../guide/UIGuideMask";
import { UIGuideRate } from "../guide/UIGuideRate";
import { UIGuideRename } from "../guide/UIGuideRename";
import { UIGuideTalk } from "../guide/UIGuideTalk";
import { UIHallOfFameCanditate } from "../history/UIHallOfFameCanditate";
import { UITransferHistory } from "../history/UITransferHistory";
import { UIteamHistory } from "../history/UIteamHistory";
import { UIMain } from "../home/UIMain";
import { UILoading } from "../login/UILoading";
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
import { UITeamPlayerAuctionReport } from "../market/UITeamPlayerAuctionReport";
import { UITeamPlayerSellPrice } from "../market/UITeamPlayerSellPrice";
import { UITeamPlayersSellTips } from "../market/UITeamPlayersSellTips";
import { UIMatchBulletReport } from "../match/comments/UIMatchBulletReport";
import { UIChallengeResult } from "../match/report/UIChallengeResult";
import { UIMatchDataOpen } from "../match/report/UIMatchDataOpen";
import { UIMatch } from "../match/screen/UIMatch";
import { UIMatchBG } from "../match/screen/UIMatchBG";
import { UIResourceNotEnough } from "../medals/UIResourceNotEnough";
import { UISkillMoneyExchange } from "../medals/UISkillMoneyExchange";
import { UITeamPlayerExpMedalCost } from "../medals/UITeamPlayerExpMedalCost";
import { UITeamPlayerMedalDetails } from "../medals/UITeamPlayerMedalDetails";
import { UITeamPlayerMedalList } from "../medals/UITeamPlayerMedalList";
import { UITask } from "../missions/UITask";
import { UITeamPlayerHistoryMore } from "../players/history/UITeamPlayerHistoryMore";
import { UIPlayerGet } from "../players/UIPlayerGet";
import { UIPlayerInjureRecoverTip } from "../players/UIPlayerInjureRecoverTip";
import { UITeamPlayerChangeNum } from "../players/UITeamPlayerChangeNum";
import { UITeamPlayers } from "../players/UITeamPlayers";
import { UITeamPlayersPow } from "../players/UITeamPlayersPow";
import { UIRank } from "../rankings/UIRank";
import { UIRosterTacticTip2 } from "../roster/matchup/UIRosterTacticTip2";
import { UIRosterTacticTip3 } from "../roster/matchup/UIRosterTacticTip3";
import { UIRoleRosterTacticTip1 } from "../roster/tactics/UIRoleRosterTacticTip1";
import { UIRosterPickRoll } from "../roster/tactics/UIRosterPickRoll";
import { UIRosterTacticTip1 } from "../roster/tactics/UIRosterTacticTip1";
import { UIRoleRosterMain } from "../roster/UIRoleRosterMain";
import { UIRosterMain } from "../roster/UIRosterMain";
import { UIEventLeagueMain } from "../season/league/UIEventLeagueMain";
import { UIEventLeaguePlayerRankMore } from "../season/league/UIEventLeaguePlayerRankMore";
import { UIEventLeagueReward } from "../season/league/UIEventLeagueReward";
import { UIEventNationalCupKonckGroup } from "../season/national_cup/UIEventNationalCupKonckGroup";
import { UIEventNationalCupMain } from "../season/national_cup/UIEventNationalCupMain";
import { UIEventNationalCupTips } from "../season/national_cup/UIEventNationalCupTips";
import { UIFriendSchedule } from "../season/UIFriendSchedule";
import { UIMatchEventCenter } from "../season/UIMatchEventCenter";
import { UIMatchEventCupMain } from "../season/UIMatchEventCupMain";
import { UIMySchedule } from "../season/UIMySchedule";
import { UISettingActivationCode } from "../settings/UISettingActivationCode";
import { UISettingLanguage } from "../settings/UISettingLanguage";
import { UISettingMain } from "../settings/UISettingMain";
import { UIRecharge } from "../shop/UIRecharge";
import { UISupporter } from "../shop/UISupporter";
import { UIPlayerInjureTip } from "../training/UIPlayerInjureTip";
import { UITraining } from "../training/UITraining";
import { UITrainingPlan } from "../training/UITrainingPlan";
import { UITrainingResult } from "../training/UITrainingResult";
import { UITrainingSelectPlayer } from "../training/UITrainingSelectPlayer";
import { UIChangeMemberAppoint } from "../unions/UIChangeMemberAppoint";
import { UIUnionChangeLogo } from "../unions/UIChangeUnionLogo";
import { UICreateUnionOrModify } from "../unions/UICreateUnionOrModify";
import { UIUnionApplicantList } from "../unions/UIUnionApplicantList";
import { UIUnionDetail } from "../unions/UIUnionDetail";
import { UIUnionList } from "../unions/UIUnionList";
import { UIUnionMessageBoard } from "../unions/UIUnionMessageBoard";
import { UIUnionSearch } from "../unions/UIUnionSearch";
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
