/*
 * Draws a player's stars, state icons and best positions into controls that the caller owns. What
 * to show is worked out elsewhere: `starRow` turns points into cells and `playerStates` lists the
 * states, while the code here maps them to pictures, texts and visibility. The star functions all
 * end in `DrawPlayerStarByValue`. A missing star list or position label is skipped, so a screen
 * may leave out what it doesn't have.
 */
import type { Label, List, Sprite } from "../../engine";
import { drawCellsWith, type WithCells } from "../../engine";
import { GetPostionShortening, MAP_POS_FONT } from "../common/positions";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPlayerAttr, type EPostion } from "../QGameEnum";
import { playerStates } from "./playerStates";
import { EStarImage, starRow } from "./starRow";

/**
 * Each cell holds two images, `img_default` for the background and `img_star` for the foreground,
 * so that a half star can show a dark one behind it.
 */
export type StarList = List & WithCells<[Sprite & Record<"img_star" | "img_default", Sprite>]>;
/** A state's icon, which may have its words beside it. */
export type StateIcon = Sprite & { lb_desc?: Label };

const STAR_IMAGES: Record<EStarImage, string> = {
  [EStarImage.Bright]: "ui/basic/icon_star.png",
  [EStarImage.BrightHalf]: "ui/basic/icon_star_half.png",
  [EStarImage.Dark]: "ui/basic/icon_star_0.png",
  [EStarImage.DarkHalf]: "ui/basic/icon_star_0half.png",
  [EStarImage.Red]: "ui/basic/icon_starr.png",
  [EStarImage.RedHalf]: "ui/basic/icon_starr_half.png",
  [EStarImage.DarkRed]: "ui/basic/icon_starrr.png",
  [EStarImage.DarkRedHalf]: "ui/basic/icon_starrr_half.png",
};

export function DrawPlayerStar(
  player: CPlayerData,
  list: StarList | undefined,
  withPotential = true,
): void {
  const rating = player.GetFloatOverall();
  // Passing the rating as the potential leaves no dark stars beyond it: 15 and 15 give two bright
  // stars and a half one.
  const potential = withPotential ? player.GetSingleAttribute(EPlayerAttr.Spare20) : rating;
  DrawPlayerStarByValue(rating, potential, list);
}

/** Draws a player's stars and returns their number. Takes points, not hundredths. */
export function DrawPlayerStarByValue(
  rating: number,
  potential: number,
  list: StarList | undefined,
): number {
  // Worked out even without a list, since the caller may want only the number. A half star counts
  // as a whole cell, so 15 and 15 return 3.
  const row = starRow(rating, potential);
  if (list) {
    // The handler takes its images from this call's row by index. It is set before `list.array`,
    // so that the new cells can't be drawn from the previous player's row.
    drawCellsWith(list, (cell, index) => {
      const [foreground, background] = row[index];
      cell.img_star.skin = STAR_IMAGES[foreground];
      cell.img_default.skin = STAR_IMAGES[background];
    });
    list.array = row;
  }
  return row.length;
}

export function DrawPlayerCurStar(rating: number, list: StarList | undefined): void {
  DrawPlayerStarByValue(rating, rating, list);
}

export function ClearListHandler(list: List): void {
  list.renderHandler = undefined;
}

/**
 * Shows each of the player's states in an icon, and hides the spare icons, which are the first
 * ones. Changes nothing if there are too few icons.
 */
export function DrawPlayerState(player: CPlayerData, ...icons: StateIcon[]): void {
  const states = playerStates(player);
  const unused = icons.length - states.length;
  if (unused < 0) return;

  for (const [index, icon] of icons.entries()) {
    // With three icons and two states, `unused` is 1: the first icon is hidden, and the other two
    // show states 0 and 1.
    icon.visible = index >= unused;
    if (!icon.visible) continue;
    const state = states[index - unused];
    icon.skin = state.icon;
    if (icon.lb_desc) icon.lb_desc.text = state.text;
  }
}

/** Writes a player's two best positions. */
export function DrawPlayerAdvantage(
  player: CPlayerData,
  firstLabel: Label | undefined,
  secondLabel: Label | undefined,
): void {
  const { first, second } = player.GetPos();
  DrawPlayerAdvantageByPos(first, second, firstLabel, secondLabel);
}

export function DrawPlayerAdvantageByPos(
  first: EPostion,
  second: EPostion,
  firstLabel: Label | undefined,
  secondLabel: Label | undefined,
): void {
  if (firstLabel) drawPosition(first, firstLabel);
  if (secondLabel) drawPosition(second, secondLabel);
}

function drawPosition(position: EPostion, label: Label): void {
  const font = MAP_POS_FONT.get(position);
  // Set both ways, so that a label hidden for one player comes back for the next. A position
  // without a font, such as `DNP`, hides the label and leaves its old text in place.
  label.visible = font !== undefined;
  if (!font) return;
  label.text = GetPostionShortening(position);
  label.color = font.color;
}
