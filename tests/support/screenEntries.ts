// A way from the home screen to every other screen, and back. Nothing here needs Node.

import { E3rdPlatformType } from "../../src/game/GameEnum";
import { g_game, TR } from "../../src/game/globals";
import { Barrage, S2CGetTeamBasicInfoResp } from "../../src/proto/msgprotoclass_qz";
import { LackOfResourcesBox } from "../../src/qz/common/LackOfResourcesBox";
import { CBullet } from "../../src/qz/data/match/CBullet";
import { EPlayerTab } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import {
  HEADER,
  HISTORY,
  INJURED,
  KEYPAD,
  ownPlayer,
  RECOVERY,
  requestSquad,
  SEASONS,
  TALENT,
  TIP,
  VETERAN,
} from "./playerWindow";

/** The path of a control to tap, or a call where no built screen leads the way. */
export type Step = string | (() => void);

/** The taps are those of the established club, as it is when first entered. */
export interface ScreenEntry {
  open: readonly Step[];
  close: readonly Step[];
  /** The screen belongs to other hosts. Forced open on a web page, it is fit only to be looked at. */
  isForced?: boolean;
}

/** Both the harness's player and the tour's visitor will do. */
export interface Hands {
  tap(path: string): Promise<void>;
  settle(): Promise<void>;
}

/** The home screen itself, and those that every start passes through on the way to it. */
export const SCREENS_WITHOUT_ENTRY = ["UILoading", "UILoginMain", "UIMain"];

const MEDALS = "basketballer_tap02";
const HOME: ScreenEntry = { open: [], close: [] };

function beyond(from: ScreenEntry, open: Step | Step[], close: Step | Step[]): ScreenEntry {
  return { open: [from.open, open].flat(), close: [close, from.close].flat() };
}

function playerWindow(place: number, tab = EPlayerTab.Attributes): ScreenEntry {
  return beyond(HOME, () => requestSquad(place, tab), `${HEADER}/btn_close`);
}

function openComment(): void {
  const { role_id: TeamId, roleName: Name } = g_game.mgr_role_info;
  const comment = new Barrage({ Id: "1", Content: "What a game!", Sender: { TeamId, Name } });
  g_game.message.Send(EGameEvent.MatchBulletReportOpen, new CBullet(comment, 0));
}

function offerOtherClub(): void {
  const { roleName: TeamName, logo: Icon, leagueLevel: LeagueLevel } = g_game.mgr_role_info;
  const club = new S2CGetTeamBasicInfoResp({
    TeamName,
    Icon,
    LeagueLevel,
    Money: "250000",
    Diamond: 80,
  });
  const close = () => g_game.message.Send(EGameEvent.SwitchUserClose);
  g_game.message.Send(EGameEvent.SwitchUserOpen, club, E3rdPlatformType.GOOGLE_PLAY, close, close);
}

function forced(name: string): ScreenEntry {
  const screen = () => g_game.ui.FindUI(name);
  return { open: [() => screen()?.Open()], close: [() => screen()?.Close()], isForced: true };
}

const settings = beyond(HOME, "gamescene_main1/btn_setting", "gamesetting/btn_close");
const medals = playerWindow(VETERAN, EPlayerTab.Medals);
const upgrade = beyond(
  medals,
  `${MEDALS}/list_medal/#1/img_upgrade_skill`,
  "medal_tips02/btn_close",
);
const report = beyond(HOME, "gamescene_main1/btn_last_match_result", "challenge_tips_bg/btn_close");
const match = beyond(report, "challenge_tips4/btn_view", "game_match/btn_close");

/** By the screen's name. A test holds this list against the registered screens. */
export const SCREEN_ENTRIES: Record<string, ScreenEntry> = {
  UISettingMain: settings,
  UISettingLanguage: beyond(settings, "gamesetting/btn_lang", "gamesetting_language/btn_close"),
  UISettingActivationCode: beyond(
    settings,
    "gamesetting/btn_code",
    "gamesetting_entercode/btn_cancel",
  ),
  UIMessageboxBulletin: beyond(
    HOME,
    () =>
      g_game.message.Send(
        EGameEvent.MessageboxBulletinOpen,
        TR("common_notice"),
        TR("Reconnect_tips"),
      ),
    "messagebox_bulletin/btn_ok",
  ),
  UILackOfResources: beyond(
    HOME,
    () => LackOfResourcesBox.OpenGold(TR("title_not_enough_money")),
    "nogold_tips/btn_close",
  ),
  UICommonTips: beyond(
    HOME,
    () =>
      g_game.message.Send(EGameEvent.CommonTipsOpen, {
        text: TR("Reconnect_tips"),
        x: 360,
        y: 500,
      }),
    "challenge_tips4_tips/box_tip",
  ),
  UIRecharge: beyond(HOME, "gamescene_main1/btn_diamond", "recharge/btn_close"),
  UISupporter: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.SupporterOpen),
    "supporter/btn_close",
  ),

  UITeamPlayers: playerWindow(TALENT),
  UITeamPlayersPow: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.TeamPlayersPowOpen, ownPlayer(TALENT)),
    `${HEADER}/btn_close`,
  ),
  UITeamPlayerHistoryMore: beyond(
    playerWindow(VETERAN, EPlayerTab.History),
    `${HISTORY}/lst_score/#0`,
    `${SEASONS}/btn_close`,
  ),
  UITeamPlayerChangeNum: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.TeamPlayerChangeNumOpen, ownPlayer(TALENT)),
    `${KEYPAD}/btn_close`,
  ),
  UIPlayerInjureRecoverTip: beyond(
    playerWindow(INJURED),
    [`${HEADER}/box_state`, `${TIP}/btn_recover`],
    [`${RECOVERY}/btn_cancel`, `${TIP}/btn_close_tip`],
  ),
  UIPlayerGet: beyond(
    HOME,
    () => g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(TALENT), true),
    "market_getplayer/spt_bg",
  ),

  UISkillMoneyExchange: beyond(medals, `${MEDALS}/btn_add`, "buygold_tips01/btn_close"),
  UITeamPlayerMedalList: beyond(medals, `${MEDALS}/btn_medal_all`, "medal_list_bg/btn_close"),
  UITeamPlayerMedalDetails: beyond(
    medals,
    `${MEDALS}/list_medal/#1/spt_icon`,
    "basketballer_tips01/btn_close",
  ),
  UITeamPlayerExpMedalCost: upgrade,
  UIResourceNotEnough: beyond(
    upgrade,
    "medal_tips02/btn_confirm",
    "messagebox_skillresources/btn_ok",
  ),

  UIChallengeResult: report,
  UIMatch: match,
  UIMatchBG: match,
  UIMatchDataOpen: beyond(match, "game_match/btn_data", "match_data_bg/btn_down"),
  UIMatchBulletReport: beyond(match, openComment, "game_match_message/btn_close"),

  UISwitchUser: beyond(HOME, offerOtherClub, "messagebox_swithuser/btn_cancel"),
  UIContactDevice: forced("UIContactDevice"),
  UIRoleAuth: forced("UIRoleAuth"),
};

/** For example `await follow(game, SCREEN_ENTRIES.UIMatch.open)`. */
export async function follow(hands: Hands, steps: readonly Step[]): Promise<void> {
  for (const step of steps) {
    if (typeof step === "string") await hands.tap(step);
    else step();
    await hands.settle();
  }
}
