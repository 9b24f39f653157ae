/*
 * Shows the two live tables over a running match, one at a time. The frame scene sends the chosen
 * tab as a message, and the controller answers by showing the table with that index, visitors
 * first. The frame also turns on a blur while something other than the match is on top of the UI
 * stack. Closing goes through messages too, so the button, the closing of the match and the start
 * of another all reach the same Close.
 */
import { EGameBaseEvent } from "../../../game/GameBaseEvent";
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { onTabChosen, showOnlyPage } from "../../common/tabs";
import type { GameEventPayloads } from "../../events/GameEventPayloads";
import { EGameEvent } from "../../QGameEvent";
import { MATCH_ON_STACK } from "../screen/UIMatchBG";
import { clubOf } from "./sides";
import { UIMatchResultTeamScene } from "./UIMatchResultTeamScene";

const TAB_COLORS = { selected: "#3ed156", idle: "#000000" };
const COVERED_BLUR = 20;

/** The box score so far, over the match that is being watched. */
export class UIMatchDataOpen extends UIController<GameEventPayloads[EGameEvent.MatchDataOpen]> {
  readonly name = "UIMatchDataOpen";
  override readonly use_stack = false;
  /** In the order of the tabs. */
  private _tables: UIScene[] = [];

  Initialize(): void {
    this.AddSceneEx("scene/match_data_bg.scene", UIMatchDataBgScene);
    // False comes first, so the visitors' table has index 0, the same as its tab.
    this._tables = [false, true].map((is_home) => {
      const table = this.AddSceneEx("scene/challenge_tips4_1.scene", UIMatchResultTeamScene);
      // Object.assign returns the table itself, with is_home set before any opening.
      return Object.assign(table, { is_home });
    });
    this.On(EGameEvent.MatchDataOpen, this.Open);
    this.On(EGameEvent.MatchDataTabFunSelect, this._ShowTable);
    this.On(EGameEvent.MatchDataClose, this.Close);
    this.On(EGameEvent.MatchClose, this.Close);
    // Closes this window when another match is opened from a report that lies over it.
    this.On(EGameEvent.MatchPlay, this.Close);
  }

  private _ShowTable(tab: number): void {
    showOnlyPage(this._tables, tab);
  }
}

class UIMatchDataBgScene extends UIScene<Layout<"scene/match_data_bg">> {
  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.btn_down, this, () =>
      g_game.message.Send(EGameEvent.MatchDataClose),
    );
    onTabChosen(this.ui.tab_page, () => this._AnnounceTab());
    this.On(EGameBaseEvent.UIStackChanged, this._BlurWhenCovered);
  }

  override OnOpen(result: VideoMatchResult): void {
    // The event reports only later changes, so the state at opening is read here.
    this._BlurWhenCovered();
    this._AnnounceTab();
    this.ui.rlb_player1.text = literal(clubOf(result, "away").name);
    this.ui.rlb_player2.text = literal(clubOf(result, "home").name);
  }

  private _AnnounceTab(): void {
    const { tab_page, rlb_player1, rlb_player2 } = this.ui;
    for (const [tab, label] of [rlb_player1, rlb_player2].entries()) {
      label.color = tab === tab_page.selectedIndex ? TAB_COLORS.selected : TAB_COLORS.idle;
    }
    g_game.message.Send(EGameEvent.MatchDataTabFunSelect, tab_page.selectedIndex);
  }

  private _BlurWhenCovered(): void {
    // An empty stack gives no blur, and neither does the match itself on top; any other window
    // gives COVERED_BLUR.
    const top = g_game.ui_stack.TopUI();
    this.ui.box_blur.blur = top && top.name !== MATCH_ON_STACK ? COVERED_BLUR : 0;
  }
}
