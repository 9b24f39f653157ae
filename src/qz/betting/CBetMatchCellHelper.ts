import type { PointerEvent } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import type { CBetMatch } from "../data/betting/betRecords";
import { EBetMatchSelectTeam, EMatchState, EMatchType, EMatchVideoPlayType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CMatchCellHelper } from "../season/CMatchCellHelper";

export type BetMatchCell = Cell<"scene/activity_bet", "plst_match">;

const PASSED_OVER_ALPHA = 0.6;
/** The colors of the boxes with which the user picks a club. */
const PICK_FILL = { picked: "#2283DD", other: "#8F9AAD" };

/** Draws a match on offer, with a box to pick each of its clubs. */
export class CBetMatchCellHelper extends CMatchCellHelper {
  protected override play_type = EMatchVideoPlayType.BetMatch;

  UpdateFromBetMatch(cell: BetMatchCell, match: CBetMatch, mayPick: boolean): void {
    this._InitFromCell(cell.box_item);
    this._UpdateInfoByData(match, false, false);
    if (match.type !== EMatchType.LEAGUE) this._CloseSafe(cell.img_home, cell.img_away);

    // Before the tip-off, a tap on a club or on the match opens the comparison of the clubs.
    const isAhead = match.match_stage === EMatchState.Prepare;
    for (const box of [cell.box_home, cell.box_away, cell.box_match]) box.mouseEnabled = !isAhead;
    cell.lb_compare.visible = isAhead;
    if (isAhead) UIScene.EasySetNormalClick(cell, this, () => compareClubs(match));
    else UIScene.EasyUnsetClick(cell);

    drawPicks(cell, match, mayPick);
    cell.spt_missed.visible = match.is_finish && !match.bet_win;
  }
}

function drawPicks(cell: BetMatchCell, match: CBetMatch, mayPick: boolean): void {
  const boxes = [
    [cell.box_home_bid, EBetMatchSelectTeam.Home],
    [cell.box_away_bid, EBetMatchSelectTeam.Away],
  ] as const;
  for (const [box, side] of boxes) {
    const isPicked = match.select === side;
    box.fill = isPicked ? PICK_FILL.picked : PICK_FILL.other;
    box.alpha = isPicked || mayPick ? 1 : PASSED_OVER_ALPHA;
    // Not `disabled`: that would gray the picked club's box too, and make it look like the other.
    box.mouseEnabled = mayPick;
    box.img_picked.visible = isPicked;
    UIScene.EasySetNormalClick(box, cell, (tap: PointerEvent) => {
      tap.stopPropagation();
      match.select = side;
      drawPicks(cell, match, mayPick);
      g_game.message.Send(EGameEvent.ActivityBetRefreshBidMatch, match);
    });
  }
}

function compareClubs(match: CBetMatch): void {
  const { home_team: home, away_team: away } = match;
  if (!home || !away || !match.is_known_both_team) return;
  g_game.mgr_team_info.SendGetTeamInfo([home.team_id, away.team_id], () =>
    g_game.message.Send(EGameEvent.ActivityBetOverviewOpen, match),
  );
}
