/*
 * Leads to the training screens, by taps where these suffice and otherwise by a function used as a
 * step. Those functions work on the running game's managers and send the events that open the
 * screens.
 */
import { g_game } from "../../../src/game/globals";
import { TrainingReport } from "../../../src/proto/msgprotoclass_qz";
import { ETrainingIncresedAttributeType, ETrainingReportType } from "../../../src/qz/QGameEnum";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const training = beyond(HOME, "gamescene_main2/box_training", "playertraining/btn_close");
/**
 * A tab within the training window, so it passes no closing control of its own.
 */
const cycle = beyond(training, "playertraining/tab_fun/item1", []);

/**
 * A function, since the squad can be read only once the game runs, not when this module loads. It
 * needs at least one player.
 */
const firstPlayerId = () => g_game.mgr_roster.GetAllPlayerList()[0].playerId;

/** Shows made-up gains of a business activity, as real ones take hours. */
function showResult(): void {
  const report = new TrainingReport({
    ReportType: ETrainingReportType.BusinessActivity,
    ReportTime: g_game.GetServerTime(),
    PlayerTrainingReportArray: [{ Id: firstPlayerId(), Name: "Trainee", Pos: 1, TrainingType: 1 }],
  });
  // The report goes to the manager before the event is sent, because the event carries only the
  // attribute type and no gains.
  g_game.mgr_training.HandleDispatchedPlayer([], [report]);
  g_game.message.Send(
    EGameEvent.TrainingResultOpen,
    ETrainingIncresedAttributeType.BusinessActivity,
  );
}

/** Opens the tip without its button, which shows on few days, and to supporters alone. */
function showTimeTip(): void {
  g_game.message.Send(EGameEvent.PlayerInjureTipOpen, { x: 60, y: 100 }, firstPlayerId(), false);
}

export default {
  UITraining: training,
  UITrainingPlan: beyond(
    training,
    "playertraining_tap01/lst_player/#0/img_icon",
    "playertraining_selectproject/btn_cancel",
  ),
  UITrainingSelectPlayer: beyond(
    cycle,
    "playertraining_tap02/pan_player/item4",
    "playertraining_selectplayer/btn_cancel",
  ),
  UITrainingResult: beyond(HOME, showResult, "playertraining_result/btn_ok"),
  UIPlayerInjureTip: beyond(cycle, showTimeTip, "basketballer_injure_tip/box_state_tip"),
} satisfies ScreenEntries;
