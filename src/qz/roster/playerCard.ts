import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import type { Layout } from "../../ui";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { EPostion } from "../QGameEnum";
import { drawFace } from "../tools/avatars";
import { minuteUnit } from "../tools/texts";

/**
 * The plates of the player's best and second-best position. The lineup's cards number them in
 * reverse: `img_adv2` is the best.
 */
type PositionPlates =
  | Record<"img_pos1" | "img_pos2", { lb_adv: Label }>
  | Record<"img_adv2" | "img_adv1", { lb_adv: Label }>;
type FullCard = Layout<"scene/gameteam_tap01">["spt_carried"];

export type PlayerCard = Sprite &
  PositionPlates &
  Pick<FullCard, "lb_name" | "lb_pow" | "box_face" | "lst_star"> &
  Partial<Pick<FullCard, "box_number" | "spt_state" | "spt_minute" | "lb_warning">>;

export interface CardOptions {
  /** Whether the stars also show the player's potential. */
  isOwn: boolean;
  /** The position in the lineup that the card is at, if any. */
  position?: EPostion;
}

const WARNING_FILLS = { injured: "#D93A3A", listed: "#2283DD", misplaced: "#B97400" };

/** Fills a card, or a row that has some of a card's parts. */
export function drawPlayerCard(
  card: PlayerCard,
  player: CPlayerData,
  { isOwn, position }: CardOptions,
): void {
  card.lb_name.text = player.playerName;
  card.lb_pow.text = String(player.GetOverrall());
  if (card.box_number) card.box_number.lb_number.text = `#${player.playerNumber}`;
  drawFace(card.box_face.spt_head, player.playerFace);
  g_game.tools.DrawPlayerAdvantage(player, ...positionLabels(card));
  drawStars(card, player, isOwn);

  const state = card.spt_state;
  if (state)
    Object.assign(state, {
      skin: player.playerStatusIcon,
      visible: player.playerStatusIcon !== "",
    });
  drawTrainingTime(card, player.GetTrainingTimeByMinute());
  drawWarning(card, warningFor(player, position));
}

export function positionLabels(card: PositionPlates): [best: Label, second: Label] {
  const [best, second] =
    "img_pos1" in card ? [card.img_pos1, card.img_pos2] : [card.img_adv2, card.img_adv1];
  return [best.lb_adv, second.lb_adv];
}

/** Draws the player's stars. The list gets exactly their width, so that a layout can centre it. */
function drawStars(card: PlayerCard, player: CPlayerData, withPotential: boolean): void {
  const stars = card.lst_star;

  g_game.tools.DrawPlayerStar(player, stars, withPotential);
  stars.width = stars.length * stars.height;
}

function drawTrainingTime(card: PlayerCard, minutes: number): void {
  const plate = card.spt_minute;
  if (!plate) return;
  plate.visible = minutes > 0;
  plate.lb_minute.text = `${minutes}${minuteUnit()}`;
}

function warningFor(player: CPlayerData, position: EPostion | undefined) {
  if (player.IsInjure()) return { text: TR("roster_injured"), fill: WARNING_FILLS.injured };
  if (player.IsInSell()) return { text: TR("roster_listed"), fill: WARNING_FILLS.listed };
  const { first, second } = player.GetPos();
  const fits = position === undefined || position === first || position === second;
  return fits ? undefined : { text: TR("roster_out_of_position"), fill: WARNING_FILLS.misplaced };
}

function drawWarning(card: PlayerCard, warning: Pick<Label, "text" | "fill"> | undefined): void {
  const label = card.lb_warning;
  if (label) Object.assign(label, warning, { visible: warning !== undefined });
}
