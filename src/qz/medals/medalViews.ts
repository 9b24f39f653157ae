// Drawing and texts that the medal tab and its dialogs share.
import { Label, type Sprite } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { CMedal } from "../data/medals/CMedal";
import type { EMeadalIllustrationsItemDetailsOpenType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import type { MedalSlot } from "./medalArgs";
import { showMedalPicture } from "./medalDrawing";

export function drawMedal(
  holder: Record<"spt_bg" | "spt_icon", Sprite>,
  medal: CMedal,
  level: number,
  tinted = true,
): void {
  const icon = holder.spt_icon;
  showMedalPicture(holder.spt_bg, medal.GetFrameNameByLevel(level));
  showMedalPicture(icon, medal.GetIconName());
  // Without a level the manager picks the colour for an untinted medal. The second argument tells
  // it whether the medal belongs outside the main positions.
  const tint = g_game.mgr_medal_illustrations.GetMedalColorByLevel(
    tinted ? level : undefined,
    !medal.IsMainPosMedal(),
  );
  g_game.tools.AddColorFilterToItem(tint, icon);
}

/** Stacks the visible labels of `box` and centres them vertically. */
export function centreTexts(box: Sprite, gap: number): void {
  const labels = box.children.filter((child) => child instanceof Label).filter((it) => it.visible);
  // Starting at `-gap` leaves out the gap after the last label. Two labels 20 high with a gap of
  // 10 give -10 + 30 + 30 = 50, so in a box 100 high they start at 25 and 55.
  const height = labels.reduce((sum, label) => sum + label.textHeight + gap, -gap);
  let top = (box.height - height) / 2;
  for (const label of labels) {
    label.valign = "top";
    // Only the drawn position is rounded. `top` keeps its fraction, so rounding errors don't add
    // up from label to label.
    label.y = Math.round(top);
    top += label.textHeight + gap;
  }
}

export function openMedalDetails(
  open_type: EMeadalIllustrationsItemDetailsOpenType,
  medal: CMedal,
  medal_level: number,
  { player_id, slot_pos }: Partial<MedalSlot> = {},
): void {
  // Without a slot, `player_id` and `slot_pos` go out as undefined, as when a six-attribute cell
  // opens the details.
  g_game.message.Send(EGameEvent.TeamPlayerMedalDetailsOpen, {
    open_type,
    medal_type: medal.GetMedalType(),
    medal_level,
    medal_ascription_type: medal.GetAscriptionType(),
    player_id,
    slot_pos,
  });
}

export function levelText(level: number): string {
  return g_game.is_cn_strict ? `等级${level}` : TR("ArenaLevel", level);
}

/** A level's place in its stage, from 1 to `levelsPerStage`. */
export function stepInStage(level: number, levelsPerStage: number): number {
  // Subtracting 1 first keeps a stage's last level in that stage: with 5 per stage, level 10 gives
  // 5, not 0. Level 0 gives 0, so callers must not show it as a step.
  return ((level - 1) % levelsPerStage) + 1;
}

export function tellSuccess(key: string, closeOnBackground = false): void {
  Application.MessageBoxOk("", TR(key), TR("Button_confirm"), undefined, closeOnBackground);
}
