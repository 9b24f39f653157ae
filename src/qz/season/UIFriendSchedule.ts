/*
 * Shows the schedule of another club, scrolled to where its season stands. Opening stores the
 * club's id, passes it to the row helper, fills the list and then scrolls. The id must be set
 * before `_List`, which looks up the matches by it. When data is refreshed, the schedule is
 * requested again for the same id, and the list is refilled in the callback without scrolling to
 * the current match again.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CMatch } from "../data/season/CMatch";
import type { NamedClub } from "../data/season/MgrSchedule";
import { EMatchState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CScheduleItemInitHelper } from "./CScheduleItemInitHelper";

/**
 * How many rows show above the first unfinished match, by whether it is still to come or running.
 */
const ROWS_BEFORE = { coming: 4, running: 5 };

/** Another club's season. `QueryFriendSchedule` fetches it and opens this. */
export class UIFriendSchedule extends UIController<[club: NamedClub]> {
  readonly name = "UIFriendSchedule";

  Initialize(): void {
    this.AddSceneEx("scene/friendschedules.scene", UIFriendScheduleScene);
    this.On(EGameEvent.FriendScheduleOpen, this.Open);
    this.On(EGameEvent.FriendScheduleClose, this.Close);
  }
}

class UIFriendScheduleScene extends UIScene<Layout<"scene/friendschedules">> {
  private readonly _helper = new CScheduleItemInitHelper();
  private _club_id = "";

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.FriendScheduleClose),
    );
    this.ListUpdateCallback(this.ui.lst_match, (cell, _index, match: CMatch) =>
      this._helper.DrawRow(cell, match),
    );
    this.On(EGameEvent.DataRefreshed, () =>
      g_game.mgr_schedule.RefreshTeamSchedule(this._club_id, () => this._List()),
    );
  }

  override OnOpen({ team_id, team_name }: NamedClub): void {
    const { rlb_title, lst_match } = this.ui;
    rlb_title.text = literal(team_name);
    this._helper.SetOwnerId(team_id);
    this._club_id = team_id;
    const matches = this._List();
    const next = matches.findIndex((match) => !match.is_finish);
    const isRunning = matches[next]?.match_stage === EMatchState.Matching;
    // With the first unfinished match at index 10, the list scrolls to 6 if it is still to come
    // and to 5 if it is running. In a finished season `findIndex` gives -1, and the maximum turns
    // the negative result into 0.
    lst_match.scrollTo(Math.max(0, next - (isRunning ? ROWS_BEFORE.running : ROWS_BEFORE.coming)));
  }

  override OnReOpen(club: NamedClub): void {
    // The window may be reopened for a different club, so title, owner and list are all set again.
    this.OnOpen(club);
  }

  override OnClose(): void {
    // A running countdown would otherwise keep writing to a label of the closed window.
    this._helper.ClearTimer();
  }

  private _List(): CMatch[] {
    const matches = g_game.mgr_schedule.FindTeamScheduleMatchByTeamId(this._club_id);
    this.ui.lst_match.array = matches;
    return matches;
  }
}
