/*
 * Writes the heading rows of the league's schedule. The type of the row decides the text: a type
 * found in `SERIES` gets the name of the series and the number of the game, `Normal` gets the
 * number of the round, and any other type is taken as the final.
 */
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell } from "../../../ui";
import {
  DECIDING_GAME,
  ELeagueScheduleRowType,
  type HeaderRow,
} from "../../data/season/leagueSchedule";
import { EGameEvent } from "../../QGameEvent";

const TIP_PLAYOFF = "rank_and_history_playoff";
const TIP_KNOCKOUT = "rank_and_history_knockout";
const addition_tip = "schedule_playoffs_g3_tip1";
const ACROSS_THE_SCREEN = { x: 0, y: 420, min_w: 720, align: "center" } as const;

const SERIES = new Map([
  [ELeagueScheduleRowType.PlayOff, { name: "main_round_semi-final", desc: TIP_PLAYOFF }],
  [ELeagueScheduleRowType.Knockout, { name: "main_round_relegation", desc: TIP_KNOCKOUT }],
]);

/**
 * Draws the heading of a round, of the final, or of a game in another series. For such a game, a
 * button explains the rules.
 */
export class CRoundTipCellHelper {
  UpdateInfoFromData(
    { lb_round, btn_info }: Cell<"scene/gamecenter_league_tap02", "plst_main", 0>,
    { Type, Round, ShowAddtion }: HeaderRow,
  ): void {
    const series = SERIES.get(Type);
    // Set both ways, as a reused cell may have had the button visible. While it is hidden, a click
    // handler from an earlier heading does no harm.
    btn_info.visible = series !== undefined;
    if (!series) {
      lb_round.text =
        Type === ELeagueScheduleRowType.Normal
          ? TR("main_round", Round)
          : TR("Nationalcup_championroad_final");
      return;
    }
    // The note needs both conditions: the deciding game and the row's own flag. Any other game
    // shows just the name and number, ending in `G1` for the first.
    const note = Round === DECIDING_GAME && ShowAddtion ? `\t${TR(addition_tip)}` : "";
    lb_round.text = `${TR(series.name)} G${Round}${note}`;
    UIScene.EasySetNormalClick(btn_info, this, () =>
      g_game.message.Send(EGameEvent.CommonTipsOpen, {
        ...ACROSS_THE_SCREEN,
        text: TR(series.desc),
      }),
    );
  }
}
