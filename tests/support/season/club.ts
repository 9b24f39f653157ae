// What a user does beside building his team. Each deed begins and ends on the home screen.
import { STAGES } from "../../../content/facts/chapters";
import { ENewsType, FinancialTab } from "../../../src/qz/QGameEnum";
import { g_game } from "../../harness";
import { bannerOf } from "../entries/activities";
import { followGuide } from "../followGuide";
import { turnTo } from "../mailWindow";
import { isIntroduced } from "../pupil";
import { Fold, HOME, type Manager } from "./Manager";

const STAGE = "challenge_tips1";
const STARS = "challenge_tips2";
const CLOSE_REPORT = "challenge_tips_bg/btn_close";
const AWARDS = "gamecenter_league_tap04_awards";

/** The introduction ends in a replay, over the windows that led there. Closes them all. */
export async function takeIntroduction(manager: Manager): Promise<void> {
  await followGuide(manager.game, isIntroduced);
  await manager.tap(
    "game_match/btn_close",
    CLOSE_REPORT,
    "teamoverview/btn_close",
    "gamecenter_league/btn_close",
    "gamecenter/btn_close",
    `${HOME}/btn_switch`,
  );
}

/** Plays the first chapter until that many of its stages are won, a lost one again. */
export async function winStages(manager: Manager, count: number): Promise<void> {
  const { game } = manager;
  await manager.tap(`${HOME}/btn_challenge`, "challenge/lst_chapter/#0/img_bg");
  for (const { id, place } of STAGES.slice(0, count)) {
    while (!g_game.mgr_chapter.ChallengeIsFinish(id)) {
      await manager.tap(
        `challenge_tips/lst_challenge/#${place}/btn_view`,
        `${STAGE}/btn_challenge`,
      );
      await game.until(() => game.openScreens().includes("UIChallengeResult"));
      await game.settle();
      await manager.agree();
      if (game.isShown(STARS)) await manager.tap(`${STARS}/btn_ok`);
      await manager.tap(CLOSE_REPORT, `${STAGE}/btn_close`);
    }
  }
  await manager.tap("challenge_tips/btn_close", "challenge/btn_close");
}

/**
 * The tab's guide sends players to the first offer, and a window then shows what they have learnt.
 */
export async function doBusiness(manager: Manager): Promise<void> {
  await manager.tap(`${HOME}/btn_economy`, `finances/tab_fun/item${FinancialTab.BusinessActivity}`);
  await manager.agree();
  await manager.tap("playertraining_result/btn_ok", "finances/btn_close");
}

export async function upgradeArena(manager: Manager): Promise<void> {
  await manager.tap(`${HOME}/btn_economy`, `finances/tab_fun/item${FinancialTab.Stadium}`);
  await manager.tap("finances_tap03/btn_up_level");
  await manager.agree();
  await manager.tap("finances/btn_close");
}

export async function makeFriend(manager: Manager, greeting: string): Promise<void> {
  await manager.visit(Fold.Friends, async () => {
    await manager.tap("friend_tap01/btn_add", "friend_add/lst_recommand/#0/btn_add");
    await manager.agree();
    await manager.tap("friend_add/btn_close", "friend_tap01/lst/#0/btn");
    await manager.game.type("friend_chat/txt_input", greeting);
    await manager.tap("friend_chat/btn_send", "friend_chat/btn_close", "friend/btn_close");
  });
}

/** Returns the texts of the conversation with his first friend. */
export async function readChat(manager: Manager): Promise<string[]> {
  return manager.visit(Fold.Friends, async () => {
    await manager.tap("friend_tap01/lst/#0/btn");
    const texts = manager.game.texts("friend_chat/plst_chat");
    await manager.tap("friend_chat/btn_close", "friend/btn_close");
    return texts;
  });
}

export async function joinUnion(manager: Manager, name: string): Promise<void> {
  const list = "union_list/list_panel";
  await manager.visit(Fold.Union, () =>
    manager.tap(`${list}/~${name}`, `${list}/btn_join`, "union/btn_close"),
  );
}

export async function betOnHomeSides(manager: Manager): Promise<void> {
  await manager.tap(`${HOME}/btn_activity`, bannerOf("betting"));
  for (const row of g_game.mgr_activity_bet.bet_data.arr_bet_match.keys())
    await manager.tap(`activity_bet/plst_match/#${row}/box_home_bid`);
  await manager.tap("activity_bet/btn_bid", "activity_bet_chipin/btn_ok");
  await manager.agree();
  await manager.tap("activity_bet/btn_close", "activity/btn_close");
}

/** Looks in on the club's running match. Returns the texts of its screen. */
export async function watchLive(manager: Manager): Promise<string[]> {
  const { game } = manager;
  await manager.tap("gamescene_main1/btn_next_match_live");
  await game.until(() => game.isShown("game_match"));
  await game.settle();
  const texts = game.texts("game_match");
  await manager.tap("game_match/btn_close");
  return texts;
}

/** Goes from the league's last mail to the season's awards. Returns their texts. */
export async function readAwards(manager: Manager): Promise<string[]> {
  const { game } = manager;
  return manager.visit(Fold.Mail, async () => {
    await manager.tap(`${await turnTo(game, ENewsType.League_Reward)}/btn_fun`);
    const texts = game.texts(AWARDS);
    await manager.tap(`${AWARDS}/btn_close`, "mailbox/btn_close");
    return texts;
  });
}
