/*
 * Draws a match into a cell: names, ranks, logos, the highlight of one club and optionally the
 * series score. Each update first stores the cell's controls in fields and then the match in data;
 * the drawing methods read both, so that order must be kept. The next cell overwrites the fields,
 * which lets one helper serve many cells in turn. Missing controls are skipped, and clubs not yet
 * known are hidden.
 */
import type { Label, PointerEvent, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import { openClub } from "../common/links";
import type { CMatch } from "../data/season/CMatch";
import type { CMatchTeam } from "../data/season/CMatchTeam";
import { FINAL_ROUND, type MatchRow } from "../data/season/leagueSchedule";
import { EMatchType } from "../QGameEnum";
import { type LogoBox, RefreshLogo } from "../tools/logos";

type FullMatchCell = Cell<"scene/gamecenter_league_tap04_awards", "plst_match", 2>["box_item"];
/**
 * Keeps the Sprite members required but makes the match controls optional, so cells of simpler
 * layouts fit too.
 */
export type MatchCell = Sprite & Partial<Omit<FullMatchCell, keyof Sprite>>;

interface SideControls {
  name?: Label;
  rank?: Label;
  icon?: LogoBox;
  box?: Sprite;
}

export function finalsPicture(): string {
  return g_game.is_cn_strict ? "ui/schedules/bg_finals_cn.png" : "ui/schedules/bg_finals.png";
}

/**
 * Draws the two clubs of a match and the score of their series. It holds the controls of one cell
 * at a time, and a cell may lack any of them.
 */
export class CFinalCellHelper {
  private static _final?: CFinalCellHelper;

  protected data?: CMatch;
  protected lb_home_name?: Label;
  protected lb_away_name?: Label;
  protected lb_home_rank?: Label;
  protected lb_away_rank?: Label;
  protected spt_home_icon?: LogoBox;
  protected spt_away_icon?: LogoBox;
  protected lb_home_bigscore?: Label;
  protected lb_away_bigscore?: Label;
  protected box_home?: Sprite;
  protected box_away?: Sprite;

  constructor(readonly is_final_cell = false) {}

  static get Instance(): CFinalCellHelper {
    // Created on first use and then shared. Whoever draws through it replaces the controls and the
    // match of the previous caller.
    CFinalCellHelper._final ??= new CFinalCellHelper(true);
    return CFinalCellHelper._final;
  }

  UpdateInfoFromData(cell: MatchCell, row: MatchRow): void {
    const { MatchData: match, HomeBigScore: home, AwayBigScore: away } = row;
    // Has to come first, as the calls below use the controls and the match it stores. Its
    // highlight, taken from one game, is then redrawn for the series.
    this.UpdateInfoFromCommomMatch(cell, match);
    // Passing true keeps the score visible for the final as well, and without brackets.
    this._UpdateBigScore(row, true);
    // Highlights the club that leads the series. `match` is only its first game.
    const lead = (home?.BigScore ?? 0) - (away?.BigScore ?? 0);
    this._DrawSide(this._home, match.home_team, lead > 0);
    this._DrawSide(this._away, match.away_team, lead < 0);
  }

  UpdateInfoFromCommomMatch(cell: MatchCell, match: CMatch | undefined): void {
    this._InitFromCell(cell);
    this._UpdateInfoByData(match);
  }

  /**
   * Draws the score of the series. The games of the final leave it out, as the final's own cell
   * shows it.
   */
  protected _UpdateBigScore(
    { MatchData: match, HomeBigScore, AwayBigScore }: MatchRow,
    isFinal: boolean,
  ): void {
    const { lb_home_bigscore, lb_away_bigscore } = this;
    // The score is drawn only into a cell that has both labels. With just one of them, nothing is
    // changed.
    if (!lb_home_bigscore || !lb_away_bigscore) return;
    const isFinalGame = match.type === EMatchType.PLAY_OFFS && match.round === FINAL_ROUND;
    const isShown = HomeBigScore && AwayBigScore && (isFinal || !isFinalGame);
    this._UpdateBigScoreState(Boolean(isShown));
    if (!isShown) return;
    // The series may list the clubs the other way round than this game does. If HomeBigScore
    // belongs to club A with 2 wins and A is the away club here, the 2 goes to the away label.
    const isSwapped = match.away_team?.team_id === HomeBigScore.TeamId;
    const [home, away] = isSwapped ? [AwayBigScore, HomeBigScore] : [HomeBigScore, AwayBigScore];
    this._DrawBigScore(lb_home_bigscore, home.BigScore, isFinal);
    this._DrawBigScore(lb_away_bigscore, away.BigScore, isFinal);
  }

  protected _DrawBigScore(label: Label, wins: number, isFinal: boolean): void {
    // Three wins read "3" in the final's own cell and "(3)" elsewhere.
    label.text = isFinal ? String(wins) : `(${wins})`;
  }

  protected _UpdateInfoByData(match: CMatch | undefined): void {
    // Stored before drawing, because _DrawSide looks at it to tell cup matches. An undefined match
    // is stored too, so later side updates do nothing.
    this.data = match;
    if (!match) {
      this._CloseAll();
      return;
    }
    this.UpdateHomeInfo();
    this.UpdateAwayInfo();
  }

  protected _CloseAll(): void {
    // A side without a club hides its name, logo, box and rank plate.
    this._DrawSide(this._home, undefined, false);
    this._DrawSide(this._away, undefined, false);
    this._UpdateBigScoreState(false);
  }

  protected _CloseSafe(...controls: (Sprite | undefined)[]): void {
    for (const control of controls) this._SetSafe(control, false);
  }

  protected _OpenSafe(...controls: (Sprite | undefined)[]): void {
    for (const control of controls) this._SetSafe(control, true);
  }

  protected _SetSafe(control: Sprite | undefined, visible: boolean): void {
    if (control) control.visible = visible;
  }

  UpdateHomeInfo(): void {
    const { data } = this;
    if (data) this._DrawSide(this._home, data.home_team, data.is_finish && data.is_home_win);
  }

  UpdateAwayInfo(): void {
    const { data } = this;
    // The is_finish test matters most here: without it, an unfinished match with no home win would
    // highlight the away club.
    if (data) this._DrawSide(this._away, data.away_team, data.is_finish && !data.is_home_win);
  }

  protected _UpdateBigScoreState(isShown: boolean): void {
    this._SetSafe(this.lb_home_bigscore, isShown);
    this._SetSafe(this.lb_away_bigscore, isShown);
  }

  protected _OnTeamClick(team: CMatchTeam, tap: PointerEvent): void {
    // Keeps the tap from also reaching click handlers on whatever surrounds the box.
    tap.stopPropagation();
    openClub(team.team_id);
  }

  /** Remembers the controls of the cell to draw into. Without a cell, forgets them. */
  protected _InitFromCell(cell: MatchCell | undefined): void {
    // Every field is assigned, even when the cell lacks the control. Otherwise the helper would go
    // on drawing into the previous cell's control.
    this.lb_home_name = cell?.lb_home_name;
    this.lb_away_name = cell?.lb_away_name;
    this.lb_home_rank = cell?.img_home?.lb_rank;
    this.lb_away_rank = cell?.img_away?.lb_rank;
    this.spt_home_icon = cell?.spt_home_icon;
    this.spt_away_icon = cell?.spt_away_icon;
    this.lb_home_bigscore = cell?.lb_home_bigscore;
    this.lb_away_bigscore = cell?.lb_away_bigscore;
    this.box_home = cell?.box_home;
    this.box_away = cell?.box_away;
    const ground = cell?.img_bg;
    // Only a helper made for the final replaces the background. In other cells the skin is left
    // alone.
    if (ground && this.is_final_cell) ground.skin = finalsPicture();
  }

  Clear(): void {
    // Drops the references to the cell's controls and the match. The cell itself keeps what was
    // last drawn.
    this._InitFromCell(undefined);
    this.data = undefined;
  }

  /**
   * Built anew at each read, so it refers to the cell stored last.
   */
  private get _home(): SideControls {
    const { lb_home_name: name, lb_home_rank: rank, spt_home_icon: icon, box_home: box } = this;
    return { name, rank, icon, box };
  }

  private get _away(): SideControls {
    const { lb_away_name: name, lb_away_rank: rank, spt_away_icon: icon, box_away: box } = this;
    return { name, rank, icon, box };
  }

  private _DrawSide(
    { name, rank, icon, box }: SideControls,
    team: CMatchTeam | undefined,
    hasWon: boolean,
  ): void {
    // A club that is named but not yet known is treated like a missing one.
    const isKnown = team?.is_known_team ?? false;
    for (const control of [name, icon, box]) this._SetSafe(control, isKnown);
    // Shows or hides the rank together with its plate. A club from outside the league has no rank.
    this._SetSafe(rank?.parent, isKnown && !this.data?.is_cup_match && team?.rank !== 0);
    // Hidden controls keep their old text and click handler, which are replaced when a known club
    // is drawn.
    if (!team || !isKnown) return;
    if (rank) rank.text = String(team.rank);
    if (name) g_game.tools.RefreshLabel(name, literal(team.name), team.team_id, hasWon);
    // The club is passed with the handler, because by the time of the tap the helper's fields may
    // describe another cell.
    if (box)
      UIScene.EasySetNormalClick<CFinalCellHelper, [CMatchTeam]>(box, this, this._OnTeamClick, [
        team,
      ]);
    RefreshLogo(team.logo, icon);
  }
}
