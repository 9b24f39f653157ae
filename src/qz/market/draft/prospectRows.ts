// Drawing shared by the draft's screens.

import type { Label } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell } from "../../../ui";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { drawFlag } from "../../tools/flags";

export type UnscoutedCell = Cell<"scene/market_tap04", "pan_player", 0>;
export type ScoutedCell = Cell<"scene/market_tap04", "pan_player", 1>;

const UNKNOWN = "?";

/**
 * Position and height are shown for every prospect, but age and BMI stay a question mark until he
 * is scouted. A scouted BMI of 23.6 then reads 24.
 */
export function drawMeasures(cell: UnscoutedCell, prospect: CMarketPlayerInfo): void {
  const ifScouted = (value: number) => (prospect.scouted ? String(Math.round(value)) : UNKNOWN);
  drawPosition(cell.lb_pos, prospect);
  cell.lb_height.text = String(prospect.playerHeight);
  cell.lb_age.text = ifScouted(prospect.playerAge);
  cell.lb_bmi.text = ifScouted(prospect.playerBmi);
}

/**
 * Builds on `drawMeasures`, so a scouted cell needs the same four labels as an unscouted one. The
 * name is the masked one, as the draft is still to come for these rows.
 */
export function drawScouted(cell: ScoutedCell, prospect: CMarketPlayerInfo): void {
  drawMeasures(cell, prospect);
  drawFlag(prospect.playerNational, cell.spt_country, cell.lb_name);
  cell.lb_name.text = prospect.nameMask;
  drawFace(cell.box_face, prospect.playerFace);
  g_game.tools.DrawPlayerStarByValue(prospect.overall, prospect.potential, cell.list_star);
  UIScene.EasySetNormalClick(cell.btn_player, cell, openProspect, [prospect]);
}

/** Draws the prospect's position. Prospects have only one. */
export function drawPosition(label: Label, { pos1, pos2 }: CMarketPlayerInfo): void {
  g_game.tools.DrawPlayerAdvantageByPos(pos1, pos2, label, undefined);
}

/**
 * Leaves out the second argument of the event, so the report treats the prospect as lockable and
 * searches the current draft list.
 */
export function openProspect({ playerId }: CMarketPlayerInfo): void {
  g_game.message.Send(EGameEvent.MarketDraftPlayerOpen, playerId);
}

/**
 * At zero or below, the time string is ignored and the overdue text stands alone.
 */
export function draftCountdownText(): string {
  const { countdown, str_time } = g_game.mgr_market.draft.GetPickPlayerCountdown();
  return countdown > 0 ? TR("Draft_day") + str_time : TR("Draft_day_overdue");
}
