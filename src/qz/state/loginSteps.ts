/*
 * Turns one login reply into the state of the managers on the shared `g_game`, in two stages. The
 * first stage runs before the screens exist and hands each manager its part of the reply, or
 * starts it from what is already loaded. The second follows the registration of the screens and
 * works on managers that the first has filled, such as the guide, the mail box and the market.
 * Neither stage returns anything: whatever comes later reads the managers.
 */
import { g_game } from "../../game/globals";
import type { S2CUserLoginResp } from "../../proto/msgprotoclass_qz";
import { FORCED_GUIDE_LIMIT } from "../data/guide/EGuideIndex";
import { playBackgroundMusic } from "../settings/backgroundMusic";

/**
 * Fills the data managers from the login reply, once the tables have loaded. The order matters:
 * each may read those before it.
 */
export function fillDataManagers(reply: S2CUserLoginResp): void {
  // The training manager is set up twice, here without the reply and further down with it, so the
  // two calls must keep this order.
  g_game.mgr_training.InitZdb();
  g_game.tools.InitCNNameByZDB();
  g_game.mgr_role_info.InitFromLoginMessage(reply);
  // Takes the role manager itself, not the reply, so that manager must have been filled by the
  // line above.
  g_game.mgr_version_data.InitVersionData(g_game.mgr_role_info);
  g_game.mgr_mail_box.InitFromMessage(reply.MailArray);
  g_game.mgr_recharge.InitFromMessage(reply.LimitProductArray);
  g_game.mgr_schedule.InitFromMsg(reply);
  g_game.mgr_currency.InitFromMessage(reply.Currency.Money, reply.Currency.Diamond);
  g_game.mgr_currency.skill_money = reply.SkillMoney;
  g_game.mgr_supporter.InitFromMessage(reply.CycleTraining.SecondTrainingCount);
  g_game.mgr_activity.InitFromMessage(reply.ActivityLogin, reply.GrowthFund);
  g_game.mgr_new_team_gift_bag.InitFromMessage(reply.NewTeamGiftBag);
  g_game.mgr_season_early_gift_bag.InitFromMessage(reply.SeasonEarlyGiftBag);
  g_game.mgr_chapter.InitFromMessage(reply.ChapterFinishInfo, reply.PhysicalInfo);
  g_game.mgr_material_list.InitFromMessage(reply.HaveMaterialList);
  g_game.mgr_roster.InitFromMessage(reply.S2CGetRosterResp);
  g_game.mgr_player_summary.InitFromMessage(reply.PlayerSummaryArray);
  g_game.mgr_training.InitFromMessage(reply);
  g_game.mgr_market.InitFromMessage(reply);
  g_game.mgr_task.InitFromMessage(reply.MissionAndAchv);
  g_game.mgr_friend.InitFromLoginMsg(reply);
  g_game.mgr_guide.InitFromMessage(reply);
  g_game.mgr_trainer.InitFromMessage(reply.S2CGetTrainerDetailResp);
  g_game.mgr_skill_money_exchange.cur_season_start_time = reply.CurSeasonStartTime;
  g_game.mgr_team_finance.InitFromeMsg(reply);
  g_game.mgr_finance.InitFromMessage(reply);
  g_game.mgr_team_logo.InitTeamLogoInfo();
  g_game.mgr_jersey_logo.InitJerseyLogoInfo();
  g_game.mgr_union.InitFromMessage(reply);
  g_game.mgr_dfa_pattern.Init();
  g_game.mgr_country.InitCountryInfo();
  // The market has taken in the reply by now; its local storage comes second.
  g_game.mgr_market.InitLocalStorage();
  g_game.mgr_trainer_market.InitLocalStorage();
  g_game.mgr_prompt.InitTimer();
  g_game.mgr_pvp.Init();
  g_game.mgr_bullet_screen.Init();
  g_game.mgr_local_challenge.InitLocalChallenge();
  // Runs on the schedule filled near the top, and only after the other managers are set up.
  g_game.mgr_schedule.moments.Start();
}

/** The last steps of the login, once the screens have been registered. */
export function finishEntering(reply: S2CUserLoginResp): void {
  g_game.SubmitLoginGameRole("1");
  playBackgroundMusic();
  // The guide manager already holds its part of the reply from `fillDataManagers`.
  g_game.mgr_guide.SetupGuideData(g_game.guideData.guideData, FORCED_GUIDE_LIMIT);
  g_game.mgr_role_auth.InitFromLoginMessage(reply);
  g_game.mgr_mail_box.DisposeEarlyMail();
  g_game.mgr_market.first_market.ResumeWins();
}
