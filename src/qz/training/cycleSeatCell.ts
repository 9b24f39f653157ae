/*
 * Draws one seat of cycle training, either free or taken by a player. The same cell can change
 * between the two states, so each drawing sets the visibility again and removes the tap handler
 * that belongs only to the other state. A free seat reacts as a whole and opens the choice of
 * player. A taken one has separate controls for the player, his subject, leaving the seat and the
 * notice.
 */
import type { PointerEvent, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { ratio } from "../../utils/numbers";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { openOwnPlayer } from "../common/links";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CTrainingPlayer } from "../data/training/CTrainingPlayer";
import { ETrainingType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { minuteUnit } from "../tools/texts";
import { drawPerson } from "./squadRows";

type SeatCell = Cell<"scene/playertraining_tap02", "pan_player", 0>;

const OPERATIONS = {
  add: "ui/basic/icon_select6_add.png",
  free: "ui/basic/icon_select6_close.png",
};
const NOTICES = { injury: "ui/basic/icon_injury1.png", shortOfTime: "ui/basic/icon_info.png" };

export function drawSeat(cell: SeatCell, seat: CTrainingPlayer | undefined): void {
  const { box_face, lb_name, lb_age, lb_time, pgb_time, img_project, img_eff, btn_add } = cell;
  for (const part of [
    box_face,
    lb_name,
    lb_age,
    lb_time,
    pgb_time,
    img_project,
    img_eff,
    btn_add,
  ]) {
    part.visible = seat !== undefined;
  }
  cell.lb_desc.visible = !seat;
  if (seat) drawTakenSeat(cell, seat);
  else drawFreeSeat(cell);
}

function drawFreeSeat(cell: SeatCell): void {
  cell.lb_desc.text = TR("training_pay_arrangebutton");
  cell.btn_things.visible = false;
  cell.btn_operate.skin = OPERATIONS.add;
  // A cell that was taken before still has the handler that frees the seat. Here a tap belongs to
  // the whole cell.
  UIScene.EasyUnsetClick(cell.btn_operate);
  onTap(cell, () => g_game.message.Send(EGameEvent.TrainingSelectPlayerOpen));
}

function drawTakenSeat(cell: SeatCell, seat: CTrainingPlayer): void {
  const { mgr_training, message } = g_game;
  const player = seat.GetTeamPlayer();
  const minutes = player.GetTrainingTimeByMinute();
  const fullTime = mgr_training.GetPeriodizationTrainingMaxTime();
  drawPerson(cell, player);
  cell.lb_time.text = `${minutes}/${fullTime}${minuteUnit()}`;
  cell.lb_time.color = player.GetStrColorOfTrainingTime() ?? EColorType.Gray3.hexColorStr();
  // With 30 of 120 minutes the text reads "30/120" and the unit, and the bar stands at 0.25.
  cell.pgb_time.value = ratio(minutes, fullTime);
  cell.img_eff.skin = seat.GetCycLastTrainingEffectSpriteName();
  cell.img_project.skin = seat.GetCycTrainingPrejectIconName();
  cell.btn_operate.skin = OPERATIONS.free;
  // An injury takes precedence over the offer of more time. The picture is set even when the next
  // line hides the button.
  cell.btn_things.skin = player.IsInjure() ? NOTICES.injury : NOTICES.shortOfTime;
  cell.btn_things.visible = player.IsInjure() || mayBuyTime(player);

  // The counterpart of the free seat: without this, a tap on the cell could still open the choice
  // of player.
  UIScene.EasyUnsetClick(cell);
  onTap(cell.lb_name, () => openOwnPlayer(player));
  for (const control of [cell.img_project, cell.btn_add, cell.img_eff]) {
    onTap(control, () =>
      message.Send(EGameEvent.TrainingPlanOpen, player.playerId, ETrainingType.Cycle),
    );
  }
  // The seat's index is read at the time of the tap, not at the time of drawing.
  onTap(cell.btn_operate, () => mgr_training.RemoveTrainingPlayer(seat.GetTrainingSetIndex()));
  // The tip gets the point of the tap and whether the player is injured, as one button serves both
  // notices.
  onTap(cell.btn_things, ({ point }) =>
    message.Send(EGameEvent.PlayerInjureTipOpen, point, player.playerId, player.IsInjure()),
  );
}

/**
 * True only for a supporter, on a day marked in the schedule, before that day's closing time, and
 * while the player is below full time. A day without a schedule row gives false. With a maximum of
 * 120 minutes, 7199 seconds still qualify and 7200 don't.
 */
function mayBuyTime(player: CPlayerData): boolean {
  const { tools, mgr_supporter, mgr_training } = g_game;
  const today = g_game.zdb.league_schedule_g1.GetData(tools.GetDayOfSeason());
  const isOnOffer = today?.Recoverday === 1 && tools.GetPassSecond() < today.Recovertime;
  const fullTime = SECONDS_PER_MINUTE * mgr_training.GetPeriodizationTrainingMaxTime();
  return isOnOffer && mgr_supporter.IsSupporter() && player.GetTrainingTimeBySecond() < fullTime;
}

function onTap(control: Sprite, action: (tap: PointerEvent) => void): void {
  // The actions here are arrow functions that don't use `this`, so no owner is passed.
  UIScene.EasySetNormalClick(control, undefined, action);
}
