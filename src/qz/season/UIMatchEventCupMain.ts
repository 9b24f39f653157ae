/*
 * Lists the cup's matches by round, leaving out the early rounds. `_Fill` filters the schedule's
 * matches and passes them to `fillByRound`, and `_DrawRow` then draws each row as either a match
 * or the heading of a round. Matches are drawn by the shared cell helper. An update of the
 * schedule refills the list, but only opening the window sets the scroll position.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CMatch } from "../data/season/CMatch";
import { EMatchType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CMatchCellHelper } from "./CMatchCellHelper";
import { bindPaging, fillByRound } from "./longLists";

/** The first round that is listed. The server doesn't send all matches of the earlier ones. */
export const FIRST_LISTED_ROUND = 5;

/** The cup's last rounds. */
export class UIMatchEventCupMain extends UIController {
  readonly name = "UIMatchEventCupMain";

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter_cup.scene", UIMatchEventCupMainScene);
    this.On(EGameEvent.MatchEventCupOpen, this.Open);
    this.On(EGameEvent.MatchEventCupClose, this.Close);
  }
}

class UIMatchEventCupMainScene extends UIScene<Layout<"scene/gamecenter_cup">> {
  override OnInitialize(): void {
    const { btn_close, pan_match, btn_up: up, btn_down: down, btn_top: top } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.MatchEventCupClose));
    this.ListPanelUpdateCallback(pan_match, this._DrawRow);
    bindPaging(pan_match, { up, down, top });
    this.ui.btn_help.visible = g_game.IsEnableHelpshift;
    this.On(EGameEvent.ScheduleDataUpdate, this._Fill);
  }

  override OnOpen(): void {
    const { rlb_title, pan_match } = this.ui;
    rlb_title.text = `[b]${TR("schedule_mine_item_type_cup")}`;
    // Has to come before the scrolling, which works on the rows just added.
    this._Fill();
    pan_match.ScrollToIndex(-1);
  }

  private _Fill(): void {
    const matches = g_game.mgr_schedule.GetMatchListByType(EMatchType.CUP);
    fillByRound(
      this.ui.pan_match,
      matches.filter(({ round }) => round >= FIRST_LISTED_ROUND),
    );
  }

  private _DrawRow(
    cell: Cell<"scene/gamecenter_cup", "pan_match">,
    _index: number,
    match: CMatch,
  ): void {
    // Match rows and headings use different templates, and only a match row has a `box_match`. The
    // check also narrows the type of the cell for each branch.
    if ("box_match" in cell) {
      CMatchCellHelper.Instance.UpdateInfoFromCommomMatch(cell.box_item, match);
      return;
    }
    // Of the listed rounds, only the first isn't played in a neutral arena: round 5 gets an empty
    // tip, round 6 the arena text. The empty text also clears a reused heading.
    const isNeutral = match.round !== FIRST_LISTED_ROUND;
    // The key is built from the round, such as `Cup_details_round6`, so a text is needed for every
    // round that is listed.
    cell.lb_round.text = TR(`Cup_details_round${match.round}`);
    cell.lb_tip.text = isNeutral ? TR("presentation_neutral_arena") : "";
  }
}
