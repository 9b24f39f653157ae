import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIFinder } from "../../utils/UIFinder";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { EPostion } from "../QGameEnum";
import { drawFace } from "../tools/avatars";

export interface CardOptions {
  /** Another club's players show no potential. */
  isOwn: boolean;
  /** Where the card stands, if at a position. */
  position?: EPostion;
}

const WARNING_FILLS = { injured: "#D93A3A", listed: "#2283DD", misplaced: "#B97400" };

/** Fills a card, or a row that has some of a card's parts. */
export function drawPlayerCard(
  card: Sprite,
  player: CPlayerData,
  { isOwn, position }: CardOptions,
): void {
  write(card, "lb_name", player.playerName);
  write(card, "lb_pow", String(player.GetOverrall()));
  write(card, ["box_number", "lb_number"], `#${player.playerNumber}`);
  const head = UIFinder.GetSprite(card, ["box_face", "spt_head"]);
  if (head) drawFace(head, player.playerFace);
  g_game.tools.DrawPlayerAdvantage(player, ...positionLabels(card));
  drawStars(card, player, isOwn);

  const state = UIFinder.GetSprite(card, "spt_state");
  if (state)
    Object.assign(state, {
      skin: player.playerStatusIcon,
      visible: player.playerStatusIcon !== "",
    });
  drawTrainingTime(card, player.GetTrainingTimeByMinute());
  drawWarning(card, warningFor(player, position));
}

/** The labels of the best position and of the second best, which the lineup's cards number backwards. */
export function positionLabels(card: Sprite): [Label | undefined, Label | undefined] {
  const label = (plate: string) => UIFinder.GetLabel(card, [plate, "lb_adv"]);
  return [label("img_pos1") ?? label("img_adv2"), label("img_pos2") ?? label("img_adv1")];
}

/** The row is made as wide as its stars, so that a layout can centre it. */
function drawStars(card: Sprite, player: CPlayerData, withPotential: boolean): void {
  const stars = UIFinder.GetList(card, "lst_star");
  if (!stars) return;
  g_game.tools.DrawPlayerStar(player, stars, withPotential);
  stars.width = stars.length * stars.height;
}

function drawTrainingTime(card: Sprite, minutes: number): void {
  const plate = UIFinder.GetSprite(card, "spt_minute");
  if (!plate) return;
  plate.visible = minutes > 0;
  write(plate, "lb_minute", `${minutes}${g_game.is_cn_strict ? "分" : "m"}`);
}

function warningFor(player: CPlayerData, position: EPostion | undefined) {
  if (player.IsInjure()) return { text: TR("roster_injured"), fill: WARNING_FILLS.injured };
  if (player.IsInSell()) return { text: TR("roster_listed"), fill: WARNING_FILLS.listed };
  const { first, second } = player.GetPos();
  const fits = position === undefined || position === first || position === second;
  return fits ? undefined : { text: TR("roster_out_of_position"), fill: WARNING_FILLS.misplaced };
}

function drawWarning(card: Sprite, warning: Pick<Label, "text" | "fill"> | undefined): void {
  const label = UIFinder.GetLabel(card, "lb_warning");
  if (label) Object.assign(label, warning, { visible: warning !== undefined });
}

function write(card: Sprite, path: string | string[], text: string): void {
  const label = UIFinder.GetLabel(card, path);
  if (label) label.text = text;
}
