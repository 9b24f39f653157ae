/*
 * Fills a reusable cell with one match and tints the ground of the club's own matches. Both update
 * methods first hand the cell to `_InitFromCell`, which keeps its widgets in fields and hides the
 * optional ones, and then `_UpdateInfoByData` opens those that suit the match. The state of the
 * match decides between score, live button and start time, unless a club is still unknown. One
 * helper is shared through `Instance` and holds the widgets of the last cell it was given, so a
 * cell has to be bound before anything is drawn.
 */
import type { Label, PointerEvent, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EColorType } from "../../utils/EColorType";
import { openMatch } from "../common/links";
import type { CMatch } from "../data/season/CMatch";
import type { MatchRow } from "../data/season/leagueSchedule";
import { EColor, EMatchState, EMatchType, EMatchVideoPlayType } from "../QGameEnum";
import { CFinalCellHelper, type MatchCell } from "./CFinalCellHelper";

/**
 * Tints the cell of the club's own match. Cells are reused, so this also removes an earlier tint.
 */
export function markOwnMatch(ground: Sprite | undefined, isOwn: boolean): void {
  const color = isOwn ? EColorType.TeamScheduleMyTeamMatchColor : EColorType.White;
  g_game.tools.AddColorFilterToItem(color, ground);
}

/** Draws a match: its clubs, and between them its score, the live button or its start time. */
export class CMatchCellHelper extends CFinalCellHelper {
  private static _shared?: CMatchCellHelper;

  /**
   * Handed to `openMatch` on a tap. It is protected, so a subclass can choose another type.
   */
  protected play_type = EMatchVideoPlayType.NormalMatch;
  protected img_bg?: Sprite;
  protected btn_live?: Sprite;
  protected lb_date?: Label;
  protected lb_time?: Label;
  protected lb_score?: Label;
  protected lb_vs?: Label;
  protected lb_home_score?: Label;
  protected lb_away_score?: Label;
  protected box_match?: Sprite;
  protected spt_home_unknow?: Sprite;
  protected spt_away_unknow?: Sprite;

  /**
   * Creates the helper on first use. Its fields hold one cell at a time, so drawing one cell has
   * to finish before the next one is bound.
   */
  static override get Instance(): CMatchCellHelper {
    CMatchCellHelper._shared ??= new CMatchCellHelper();
    return CMatchCellHelper._shared;
  }

  override UpdateInfoFromData(cell: MatchCell, row: MatchRow): void {
    this.UpdateInfoFromCommomMatch(cell, row.MatchData);
    this._UpdateBigScore(row, false);
  }

  /** Draws a match in the cell. If `match` is undefined, both clubs are shown as unknown. */
  override UpdateInfoFromCommomMatch(
    cell: MatchCell,
    match: CMatch | undefined,
    whiteScores = false,
  ): void {
    this._InitFromCell(cell);
    this._UpdateInfoByData(match, false, true, whiteScores);
  }

  /**
   * With `versusOnly`, the cell shows just the versus label and the own match stays untinted. With
   * `tintOwn` false, the ground is not touched, so a tint from earlier use of the cell remains.
   */
  protected override _UpdateInfoByData(
    match: CMatch | undefined,
    versusOnly = false,
    tintOwn = true,
    whiteScores = false,
  ): void {
    super._UpdateInfoByData(match);
    // A group match of the country cup is never tinted, even if it is the club's own. An undefined
    // match gives false, which sets a reused cell back to white.
    const isOwn = match?.is_self_match === true && match.type !== EMatchType.COUNTRY_CUP_GROUP;
    if (tintOwn) markOwnMatch(this.img_bg, isOwn && !versusOnly);
    if (!match) this._ShowNoDataInfo();
    else if (versusOnly) this._OpenSafe(this.lb_vs);
    else this._DrawStage(match, whiteScores ? EColor.White : EColor.Dark);
  }

  protected _ShowNoDataInfo(): void {
    this._OpenSafe(this.spt_home_unknow, this.spt_away_unknow, this.lb_vs);
  }

  /**
   * Assigns every widget field anew, so a widget that this cell lacks becomes undefined and the
   * one of the previous cell can't be drawn on by mistake.
   */
  protected override _InitFromCell(cell: MatchCell | undefined): void {
    super._InitFromCell(cell);
    this.img_bg = cell?.img_bg;
    this.btn_live = cell?.btn_live;
    this.lb_date = cell?.lb_date;
    this.lb_time = cell?.lb_time;
    this.lb_score = cell?.lb_score;
    this.lb_vs = cell?.lb_vs;
    this.lb_home_score = cell?.lb_home_score;
    this.lb_away_score = cell?.lb_away_score;
    this.box_match = cell?.box_match;
    this.spt_home_unknow = cell?.spt_home_unknow;
    this.spt_away_unknow = cell?.spt_away_unknow;
    if (this.lb_vs) this.lb_vs.text = g_game.is_cn_strict ? "对" : "VS";
    // Has to follow the assignments, as it hides the widgets through these fields. Otherwise the
    // score of an earlier match could stay visible beside the start time of the new one.
    this._CloseShow();
  }

  protected _CloseShow(): void {
    this._CloseSafe(this.btn_live, this.lb_date, this.lb_time, this.lb_vs, this.box_match);
    this._CloseSafe(this.lb_score, this.lb_home_score, this.lb_away_score);
    this._CloseSafe(this.spt_home_unknow, this.spt_away_unknow);
  }

  protected _OnMatchClick(match: CMatch, tap: PointerEvent): void {
    // The tap is stopped only if `openMatch` reports success; otherwise handlers further up still
    // get it.
    if (openMatch(match, this.play_type)) tap.stopPropagation();
  }

  private _DrawStage(match: CMatch, scoreColor: EColor): void {
    // A missing team counts as unknown, as `!undefined` is true. Both signs are set before the
    // early return below, so one known club is shown next to one unknown.
    this._SetSafe(this.spt_home_unknow, !match.home_team?.is_known_team);
    this._SetSafe(this.spt_away_unknow, !match.away_team?.is_known_team);
    if (!match.is_known_both_team) {
      this._OpenSafe(this.lb_vs);
      return;
    }
    const { box_match } = this;
    this._OpenSafe(box_match);
    // The match travels with the click handler as an argument, because the shared helper may be
    // bound to another cell by the time of the tap.
    if (box_match)
      UIScene.EasySetNormalClick<CMatchCellHelper, [CMatch]>(box_match, this, this._OnMatchClick, [
        match,
      ]);

    // Any state other than finished or running is drawn as a match still to come.
    if (match.match_stage === EMatchState.Finish) this._DrawScores(match, scoreColor);
    else if (match.match_stage === EMatchState.Matching) this._OpenSafe(this.btn_live);
    else this._DrawStart(match.start_time);
  }

  private _DrawScores(match: CMatch, color: EColor): void {
    const { lb_home_score: home, lb_away_score: away } = this;
    // Called below without its object, so `RefreshLabel2` must not depend on `this`. The away side
    // gets the negated `is_home_win`, so just one of the two labels is drawn as the winner's.
    const { RefreshLabel2 } = g_game.tools;
    this._OpenSafe(home, away, this.lb_score);
    if (home)
      RefreshLabel2(home, match.home_score, match.home_team?.team_id, match.is_home_win, color);
    if (away)
      RefreshLabel2(away, match.away_score, match.away_team?.team_id, !match.is_home_win, color);
  }

  private _DrawStart(time: number): void {
    const { str_date, str_time } = g_game.tools.GetStrMonthDateAndTime(time);
    this._OpenSafe(this.lb_date, this.lb_time);
    if (this.lb_date) this.lb_date.text = str_date;
    if (this.lb_time) this.lb_time.text = str_time;
  }
}
