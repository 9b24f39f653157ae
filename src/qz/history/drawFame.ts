/*
 * Draws the part of a cell that hall of fame members and candidates have in common, and opens the
 * details of a retired player from either list.
 */
import type { Label } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { literal } from "../../utils/literal";
import type { Fame } from "../data/history/HallOfFame";
import { drawFace, type FaceBox } from "../tools/avatars";

type FameCell = { box_face: FaceBox } & Record<"lb_name" | "lb1" | "lb2" | "lb3", Label>;

/** A player's face and name, and his first three feats. */
export function drawFame(cell: FameCell, { playerName, face, hallNeedShowList }: Fame): void {
  const { box_face, lb_name, lb1, lb2, lb3 } = cell;
  lb_name.text = literal(playerName);
  drawFace(box_face, face);
  for (const [index, label] of [lb1, lb2, lb3].entries()) {
    // `at` gives `undefined` past the end, so a player with one feat leaves the other two labels
    // blank. A feat without a row in the table is left blank too.
    const feat = hallNeedShowList.at(index);
    const row = feat && g_game.zdb.player_history_condition.GetData(feat.type);
    label.text = row ? TR(row.Key, feat.times) : "";
  }
}

export function openRetiredPlayer({ playerId, type }: Fame): void {
  const history = g_game.mgr_team_history;
  history.SendOpenFameInfo(history.current_team_id, playerId, type);
}
