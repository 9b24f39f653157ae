/*
 * Creates the game's data managers in one holder and offers a filtered view of it. Constructing
 * `GameDataManagers` runs the field initialisers from top to bottom, so the order of the lines is
 * the order of creation. `shortcutsOf` then picks the managers to expose by the prefix of their
 * field names, and `DataManagerShortcuts` describes the same selection to the type checker. A
 * field's name therefore decides whether its manager is reachable as a shortcut.
 */
import { MgrBindAccount } from "./data/account/MgrBindAccount";
import { MgrRoleAuth } from "./data/account/MgrRoleAuth";
import { MgrStartGame } from "./data/account/MgrStartGame";
import { MgrActivity } from "./data/activities/MgrActivity";
import { MgrNewTeamGiftBag } from "./data/activities/MgrNewTeamGiftBag";
import { MgrSeasonEarlyGiftBag } from "./data/activities/MgrSeasonEarlyGiftBag";
import { MgrActivityBet } from "./data/betting/MgrActivityBet";
import { MgrChapter } from "./data/chapters/MgrChapter";
import { MgrLocalChallenge } from "./data/chapters/MgrLocalChallenge";
import { MgrPhysicalExchange } from "./data/chapters/MgrPhysicalExchange";
import { MgrCountry } from "./data/club/MgrCountry";
import { MgrJerseyLogo } from "./data/club/MgrJerseyLogo";
import { MgrRoleInfo } from "./data/club/MgrRoleInfo";
import { MgrTeamInfo } from "./data/club/MgrTeamInfo";
import { MgrTeamLogo } from "./data/club/MgrTeamLogo";
import { MgrVersionData } from "./data/club/MgrVersionData";
import { MgrCurrency } from "./data/currency/MgrCurrency";
import { MgrSkillMoneyExchange } from "./data/currency/MgrSkillMoneyExchange";
import { MgrFinance } from "./data/finance/MgrFinance";
import { MgrTeamFinance } from "./data/finance/MgrTeamFinance";
import { MgrFriend } from "./data/friends/MgrFriend";
import { MgrFriendMatch } from "./data/friends/MgrFriendMatch";
import { MgrGuide } from "./data/guide/MgrGuide";
import { MgrTeamHistory } from "./data/history/MgrTeamHistory";
import { MgrMailBox } from "./data/mail/MgrMailBox";
import { MgrMarket } from "./data/market/MgrMarket";
import { MgrTrainerMarket } from "./data/market/MgrTrainerMarket";
import { MgrBulletScreen } from "./data/match/MgrBulletScreen";
import { MgrGetBoxScore } from "./data/match/MgrGetBoxScore";
import { MgrStartBattle } from "./data/match/MgrStartBattle";
import { MgrMaterialList } from "./data/medals/MgrMaterialList";
import { MgrMedalIllustrations } from "./data/medals/MgrMedalIllustrations";
import { MgrTask } from "./data/missions/MgrTask";
import { MgrPlayerSummary } from "./data/players/MgrPlayerSummary";
import { MgrPlayerTip } from "./data/players/MgrPlayerTip";
import { MgrTeamPlayerInfo } from "./data/players/MgrTeamPlayerInfo";
import { MgrPrompt } from "./data/prompt/MgrPrompt";
import { PromptFunc } from "./data/prompt/PromptFunc";
import { MgrRank } from "./data/rankings/MgrRank";
import { MgrPlayerRosters } from "./data/roster/MgrPlayerRosters";
import { MgrPVP } from "./data/roster/MgrPVP";
import { MgrRoster } from "./data/roster/MgrRoster";
import { MgrSimulateDef } from "./data/roster/MgrSimulateDef";
import { MgrLeagueRank } from "./data/season/MgrLeagueRank";
import { MgrSchedule } from "./data/season/MgrSchedule";
import { MgrRecharge } from "./data/shop/MgrRecharge";
import { MgrSupporter } from "./data/shop/MgrSupporter";
import { MgrPlayerTraining } from "./data/training/MgrPlayerTraining";
import { MgrTrainer } from "./data/training/MgrTrainer";
import { MgrTraining } from "./data/training/MgrTraining";
import { MgrUnion } from "./data/unions/MgrUnion";
import { MgrDFAPattern } from "./data/words/MgrDFAPattern";
import { MatchReplay } from "./match/MatchReplay";

/**
 * The data managers, in order of creation. They are made anew at every start and restart, before
 * the game's managers exist, so their constructors must not use `g_game`.
 *
 * Each field named `mgr_...` is also a property of the game object.
 */
export class GameDataManagers {
  /**
   * The constructors get no arguments, neither the holder nor another manager, so a manager has to
   * look up the others later, when it is used. If one constructor throws, the fields below it are
   * not created and the holder is never returned.
   */
  readonly mgr_role_info = new MgrRoleInfo();
  readonly mgr_mail_box = new MgrMailBox();
  readonly mgr_country = new MgrCountry();
  readonly mgr_team_info = new MgrTeamInfo();
  readonly mgr_trainer = new MgrTrainer();
  readonly mgr_training = new MgrTraining();
  readonly mgr_bullet_screen = new MgrBulletScreen();
  /**
   * Its `UpdateCurrency` takes the amounts of gold, diamonds and skill money, in this order,
   * against which the game object checks whether a cost can be paid.
   */
  readonly mgr_currency = new MgrCurrency();
  readonly mgr_skill_money_exchange = new MgrSkillMoneyExchange();
  readonly mgr_physical_exchange = new MgrPhysicalExchange();
  readonly mgr_supporter = new MgrSupporter();
  readonly mgr_activity = new MgrActivity();
  readonly mgr_new_team_gift_bag = new MgrNewTeamGiftBag();
  readonly mgr_season_early_gift_bag = new MgrSeasonEarlyGiftBag();
  readonly mgr_start_game = new MgrStartGame();
  readonly mgr_chapter = new MgrChapter();
  readonly mgr_material_list = new MgrMaterialList();
  readonly mgr_roster = new MgrRoster();
  readonly mgr_player_summary = new MgrPlayerSummary();
  readonly mgr_rank = new MgrRank();
  readonly mgr_start_battle = new MgrStartBattle();
  readonly mgr_recharge = new MgrRecharge();
  readonly mgr_pvp = new MgrPVP();
  readonly mgr_player_training = new MgrPlayerTraining();
  /**
   * The field name has an extra `team` compared with the class `MgrTeamPlayerInfo`. The shortcut
   * follows the field, so callers need this longer spelling.
   */
  readonly mgr_team_player_team_info = new MgrTeamPlayerInfo();
  readonly mgr_medal_illustrations = new MgrMedalIllustrations();
  readonly mgr_schedule = new MgrSchedule();
  /**
   * A different class from `MgrFinance`, which `mgr_finance` holds below; the two share no
   * instance.
   */
  readonly mgr_team_finance = new MgrTeamFinance();
  readonly mgr_simulate_def = new MgrSimulateDef();
  readonly mgr_local_challenge = new MgrLocalChallenge();
  readonly mgr_get_box_score = new MgrGetBoxScore();
  readonly mgr_league_rank = new MgrLeagueRank();
  readonly mgr_friend_match = new MgrFriendMatch();
  readonly mgr_friend = new MgrFriend();
  readonly mgr_version_data = new MgrVersionData();
  readonly mgr_task = new MgrTask();
  readonly mgr_team_logo = new MgrTeamLogo();
  readonly mgr_jersey_logo = new MgrJerseyLogo();
  readonly mgr_union = new MgrUnion();
  readonly mgr_team_history = new MgrTeamHistory();
  /**
   * Comes from the match code rather than the data folder, but the prefix makes it a shortcut like
   * the others.
   */
  readonly mgr_match_replay = new MatchReplay();
  readonly mgr_finance = new MgrFinance();
  readonly mgr_market = new MgrMarket();
  readonly mgr_player_tip = new MgrPlayerTip();
  readonly mgr_dfa_pattern = new MgrDFAPattern();
  readonly mgr_activity_bet = new MgrActivityBet();
  readonly mgr_guide = new MgrGuide();
  readonly mgr_player_rosters = new MgrPlayerRosters();
  readonly mgr_trainer_market = new MgrTrainerMarket();
  readonly mgr_prompt = new MgrPrompt();
  /**
   * Without the `mgr_` prefix this is left out of the shortcuts and is reached through the holder,
   * whereas `mgr_prompt` is available both ways.
   */
  readonly promptFunc = new PromptFunc();
  /**
   * This and `bind_facebook` are two instances of one class, so what one keeps in its fields
   * doesn't show in the other. Neither name has the prefix, so neither becomes a shortcut.
   */
  readonly bind_account = new MgrBindAccount();
  readonly bind_facebook = new MgrBindAccount();
  readonly mgr_role_auth = new MgrRoleAuth();
}

/**
 * The template type does for the compiler what the filter in `shortcutsOf` does at run time:
 * `mgr_union` stays, `bind_account` goes. Change the prefix in both places, or the type will
 * promise properties that the object lacks.
 */
export type DataManagerShortcuts = Readonly<
  Pick<GameDataManagers, Extract<keyof GameDataManagers, `mgr_${string}`>>
>;

/**
 * Returns a new plain object that refers to the same manager instances. It is a snapshot: a holder
 * made by a restart needs a new call, since the earlier result still points to the earlier
 * managers. The return type is just `object`, so the compiler doesn't check it against
 * `DataManagerShortcuts`.
 */
export function shortcutsOf(holder: GameDataManagers): object {
  // `Object.entries` sees the managers because instance fields are own enumerable properties; a
  // getter or method added to the class would not be listed.
  return Object.fromEntries(Object.entries(holder).filter(([name]) => name.startsWith("mgr_")));
}
