/*
 * Describes how to open and close account screens by messages and direct calls instead of taps
 * from home. The offer of another club is closed by a tap, while the forced screens are also
 * closed from code.
 */
import { E3rdPlatformType } from "../../../src/game/GameEnum";
import { g_game } from "../../../src/game/globals";
import { S2CGetTeamBasicInfoResp } from "../../../src/proto/msgprotoclass_qz";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries, type ScreenEntry } from "../screenEntry";

function offerOtherClub(): void {
  const { roleName: TeamName, logo: Icon, leagueLevel: LeagueLevel } = g_game.mgr_role_info;
  const club = new S2CGetTeamBasicInfoResp({
    TeamName,
    Icon,
    LeagueLevel,
    Money: "250000",
    Diamond: 80,
  });
  // Serves as both callbacks of the offer, so either of them just sends the closing message.
  const close = () => g_game.message.Send(EGameEvent.SwitchUserClose);
  g_game.message.Send(EGameEvent.SwitchUserOpen, club, E3rdPlatformType.GOOGLE_PLAY, close, close);
}

function forced(name: string): ScreenEntry {
  // Looked up anew at each step, and a screen that isn't found makes the step do nothing.
  const screen = () => g_game.ui.FindUI(name);
  return { open: [() => screen()?.Open()], close: [() => screen()?.Close()], isForced: true };
}

export default {
  UISwitchUser: beyond(HOME, offerOtherClub, "messagebox_swithuser/btn_cancel"),
  UIContactDevice: forced("UIContactDevice"),
  UIRoleAuth: forced("UIRoleAuth"),
} satisfies ScreenEntries;
