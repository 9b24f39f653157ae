import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { refetch } from "../../common/requestGameData";
import { ENewsType } from "../../QGameEnum";
import type { CMail } from "../mail/CMail";
import { trainerTypeName } from "./CMarketTrainer";

/** How a transfer mail says that it is about a coach. */
export const COACH = 1;

/** Presents the player or coach whom the club has won. */
export function onTransferMail(mail: CMail): void {
  const id = mail.GetN64(0);
  if (mail.mail_sub_type !== ENewsType.Transfer_GotNewPlayer || !id) return;
  if (mail.GetN32(1) === COACH) presentCoach(id);
  else presentNewPlayer(id);
}

/** How long a coach who is hired now will stay: until the season ends. */
export function coachContractLeft(): string {
  const left = g_game.mgr_role_info.curSessionFinishTime - g_game.GetServerTime();
  return g_game.tools.ConverIntervalDesc(left);
}

function presentCoach(id: string): void {
  const { mgr_trainer } = g_game;
  const show = () => {
    const coach = mgr_trainer.TryGetTrainer(id);
    if (!coach) return;
    const level = TR(`trainer_level${coach.GetTrainerLevel()}`);
    const kind = trainerTypeName(coach.GetTrainerType());
    Application.MessageBoxOk("", TR("trainer_gettip", level, kind, coachContractLeft()));
  };
  refetch(mgr_trainer, () => Application.MessageBoxInTurn(show));
}

export function presentNewPlayer(id: string): void {
  refetch(g_game.mgr_roster, () => {
    const player = g_game.mgr_roster.FindPlayerData(id);
    if (!player) return;
    // A window that still shows his auction then treats him as the club's own player.
    if (player.player_msg) g_game.mgr_team_player_team_info.UpdateMapPlayer(player.player_msg);
    g_game.mgr_player_tip.SendPlayerInfo(player, true);
  });
}
