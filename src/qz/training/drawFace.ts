import type { Sprite } from "../../engine";
import type { CPlayerData } from "../data/players/CPlayerData";
import { RefreshPlayerAvatar } from "../tools/avatars";

/** Fills `head` at its own size. A player who has left the club leaves it blank. */
export function drawFace(head: Sprite, player: CPlayerData | undefined): void {
  head.visible = player !== undefined;
  if (player) RefreshPlayerAvatar(player.playerFace, head, head.width, head.height);
}
