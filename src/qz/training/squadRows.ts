/*
 * Fills list cells with a player: face, name and age in one kind of cell, up to two positions in
 * another.
 */
import type { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import type { CPlayerData } from "../data/players/CPlayerData";
import { drawFace, type FaceBox } from "../tools/avatars";

interface PersonCell {
  box_head: FaceBox;
  lb_name: Label;
  lb_age: Label;
}

export function drawPerson(cell: PersonCell, player: CPlayerData): void {
  drawFace(cell.box_head, player.playerFace);
  cell.lb_name.text = player.playerName;
  cell.lb_age.text = String(player.playerAge);
}

export function drawPositions(
  cell: Record<"img_pos1" | "img_pos2", Sprite & { lb_adv: Label }>,
  player: CPlayerData,
): void {
  const [best, second] = [cell.img_pos1.lb_adv, cell.img_pos2.lb_adv];
  g_game.tools.DrawPlayerAdvantage(player, best, second);
  // Each position's frame copies the visibility that the call above leaves on its label, so these
  // two lines have to come after it.
  cell.img_pos1.visible = best.visible;
  cell.img_pos2.visible = second.visible;
}
