import { MgrBindAccount } from "./data/MgrBindAccount";
import { MgrBulletScreen } from "./data/MgrBulletScreen";
import { MgrChapter } from "./data/MgrChapter";
import { MgrCountry } from "./data/MgrCountry";
import { MgrCurrency } from "./data/MgrCurrency";
import { MgrDFAPattern } from "./data/MgrDFAPattern";
import { MgrGetBoxScore } from "./data/MgrGetBoxScore";
import { MgrGuide } from "./data/MgrGuide";
import { MgrLocalChallenge } from "./data/MgrLocalChallenge";
import { MgrMailBox } from "./data/MgrMailBox";
import { MgrMaterialList } from "./data/MgrMaterialList";
import { MgrMedalIllustrations } from "./data/MgrMedalIllustrations";
import { MgrPlayerRosters } from "./data/MgrPlayerRosters";
import { MgrPlayerSummary } from "./data/MgrPlayerSummary";
import { MgrPlayerTip } from "./data/MgrPlayerTip";
import { MgrPlayerTraining } from "./data/MgrPlayerTraining";
import { MgrRecharge } from "./data/MgrRecharge";
import { MgrRoleAuth } from "./data/MgrRoleAuth";
import { MgrRoleInfo } from "./data/MgrRoleInfo";
import { MgrRoster } from "./data/MgrRoster";
import { MgrSchedule } from "./data/MgrSchedule";
import { MgrSkillMoneyExchange } from "./data/MgrSkillMoneyExchange";
import { MgrStartBattle } from "./data/MgrStartBattle";
import { MgrStartGame } from "./data/MgrStartGame";
import { MgrSupporter } from "./data/MgrSupporter";
import { MgrTask } from "./data/MgrTask";
import { MgrTeamFinance } from "./data/MgrTeamFinance";
import { MgrTeamInfo } from "./data/MgrTeamInfo";
import { MgrTeamPlayerInfo } from "./data/MgrTeamPlayerInfo";
import { MgrTrainer } from "./data/MgrTrainer";
import { MgrTraining } from "./data/MgrTraining";
import { MgrVersionData } from "./data/MgrVersionData";
import { MatchReplay } from "./match/MatchReplay";
import { MgrPrompt } from "./prompt/MgrPrompt";

/**
 * The data managers, in order of creation. They are made anew at every start and restart, before
 * the game's managers exist, so their constructors must not reach for `g_game`.
 *
 * Each field named `mgr_...` is also a property of the game object.
 */
export class GameDataManagers {
  readonly mgr_role_info = new MgrRoleInfo();
  readonly mgr_mail_box = new MgrMailBox();
  readonly mgr_country = new MgrCountry();
  readonly mgr_team_info = new MgrTeamInfo();
  readonly mgr_trainer = new MgrTrainer();
  readonly mgr_training = new MgrTraining();
  readonly mgr_bullet_screen = new MgrBulletScreen();
  readonly mgr_currency = new MgrCurrency();
  readonly mgr_skill_money_exchange = new MgrSkillMoneyExchange();
  readonly mgr_supporter = new MgrSupporter();
  readonly mgr_start_game = new MgrStartGame();
  readonly mgr_chapter = new MgrChapter();
  readonly mgr_material_list = new MgrMaterialList();
  readonly mgr_roster = new MgrRoster();
  readonly mgr_player_summary = new MgrPlayerSummary();
  readonly mgr_start_battle = new MgrStartBattle();
  readonly mgr_recharge = new MgrRecharge();
  readonly mgr_player_training = new MgrPlayerTraining();
  readonly mgr_team_player_team_info = new MgrTeamPlayerInfo();
  readonly mgr_medal_illustrations = new MgrMedalIllustrations();
  readonly mgr_schedule = new MgrSchedule();
  readonly mgr_team_finance = new MgrTeamFinance();
  readonly mgr_local_challenge = new MgrLocalChallenge();
  readonly mgr_get_box_score = new MgrGetBoxScore();
  readonly mgr_version_data = new MgrVersionData();
  readonly mgr_task = new MgrTask();
  readonly mgr_match_replay = new MatchReplay();
  readonly mgr_player_tip = new MgrPlayerTip();
  readonly mgr_dfa_pattern = new MgrDFAPattern();
  readonly mgr_guide = new MgrGuide();
  readonly mgr_player_rosters = new MgrPlayerRosters();
  readonly mgr_prompt = new MgrPrompt();
  readonly bind_account = new MgrBindAccount();
  readonly bind_facebook = new MgrBindAccount();
  readonly mgr_role_auth = new MgrRoleAuth();
}

export type DataManagerShortcuts = Readonly<
  Pick<GameDataManagers, Extract<keyof GameDataManagers, `mgr_${string}`>>
>;

export function shortcutsOf(holder: GameDataManagers): object {
  return Object.fromEntries(Object.entries(holder).filter(([name]) => name.startsWith("mgr_")));
}
