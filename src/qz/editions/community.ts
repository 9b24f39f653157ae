import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { shell } from "../../shell";
import { env } from "../../utils/env";
import { EGameEvent } from "../QGameEvent";
import { Helpshift } from "../vendors/helpshift/Helpshift";
import { Taptap_isEnabled, Taptap_Open } from "../vendors/taptap/Taptap";

const KOLP_FORUM_LINK = "kolptiyu://bbs/subject/466";

interface Club {
  /** Whether the server allows the forum and the help desk. The same switch allows gift codes. */
  is_active_code_enable: boolean;
}

export function isForumOffered(club: Club): boolean {
  if (g_game.is_cn_strict || GameChannel.IsXiaomiQuickGame()) return false;
  const opensWindows = !shell.native && shell.page.openWindow !== undefined;
  const canOpen = Taptap_isEnabled() || GameChannel.IsKolpWeb() || opensWindows;
  return canOpen && club.is_active_code_enable;
}

export function isHelpDeskOffered(club: Club): boolean {
  return !g_game.is_cn_strict && Helpshift.IsEnabled() && club.is_active_code_enable;
}

/** Opens the forum. This counts for the forum mission, even if no forum could be opened. */
export function OpenForum(): void {
  if (Taptap_isEnabled()) Taptap_Open();
  else if (GameChannel.IsKolpWeb()) shell.page.navigate(KOLP_FORUM_LINK);
  else shell.page.openWindow?.(env.forumUrl);
  g_game.message.Send(EGameEvent.TaskEnterForum);
  g_game.message.Send(EGameEvent.TaskRefresh);
}
