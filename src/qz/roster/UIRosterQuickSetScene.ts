/*
 * Lists matches whose lineups can be copied over the one being edited. UIRosterMain passes the
 * matches to Refresh when it shows this scene, and a click on a cell asks the user before the copy
 * is requested. The scene doesn't hide itself: the mask and the close button send an event, and
 * UIRosterMain hides it in reply.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import type { CMatch } from "../data/season/CMatch";
import { EGameEvent } from "../QGameEvent";
import { courtMark, courtOf } from "../tools/courtMark";
import { RefreshLogo } from "../tools/logos";
import { opponentOf } from "./matchNotice";
import { UIRosterConfig } from "./UIRosterConfig";

type MatchCell = Cell<"scene/gameteam_tap00_set", "lst_old_roster">;

/** Offers the lineups of the latest matches, to be copied over the one being edited. */
export class UIRosterQuickSetScene extends UIScene<Layout<"scene/gameteam_tap00_set">> {
  override OnInitialize(): void {
    const { spt_mask, btn_close, lst_old_roster } = this.ui;
    this.ListUpdateCallback(lst_old_roster, this._DrawMatch);
    for (const control of [spt_mask, btn_close]) {
      UIScene.EasySetNormalClick(control, this, () =>
        g_game.message.Send(EGameEvent.TeamRosterQuickSetChangeState, false),
      );
    }
  }

  /**
   * Replaces the whole list; an empty array is allowed and leaves it without matches.
   */
  Refresh(matches: CMatch[]): void {
    this.ui.lst_old_roster.array = matches;
  }

  private _DrawMatch(cell: MatchCell, _index: number, match: CMatch): void {
    const { tools } = g_game;
    // The opponent may be missing. The cell is then still drawn, with an empty name and logo 0.
    const opponent = opponentOf(match);
    const name = literal(opponent?.name ?? "");
    const time = tools.FormatMonthTime("schedule_mine_time", match.start_time);
    RefreshLogo(opponent?.logo ?? 0, cell.spt_logo);
    cell.rlb_name.text = name;
    cell.rlb_time.text = time;
    cell.lb_vs.text = courtMark(courtOf(match, match.home_is_self));
    cell.img_type.skin = tools.GetMatchIconByMatchType(match.type);
    cell.lb_type.text = tools.GetMatchTypeTitle(match.type);
    UIScene.EasySetNormalClick(cell, this, () => {
      const question = TR("pre_set_tactics_confirmation", time, name);
      // The roster is looked up when the user confirms, not when the cell is drawn. If the lineup
      // has been cleared by then, nothing is sent.
      confirmThen(question, () => UIRosterConfig.roster?.SendCopyRosterFromMatch(match.match_id));
    });
  }
}
