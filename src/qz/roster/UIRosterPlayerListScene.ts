/*
 * Draws a table of a club's players, one row for each, with names in one list and figures in
 * another. RefreshAllUi asks the current accessor for the rows and gives the same array to both
 * lists, so an index means the same player in each. The lists then call back for every cell:
 * _DrawName for the shirt, name and link, _DrawValues for the figures, positions, stars and
 * medals. The columns come from _arr_item, whose order ties the headings to the numbered labels of
 * a row. Another club can be shown by setting another accessor, which must happen before the
 * refresh that is to use it.
 */
import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, InnerCell, Layout } from "../../ui";
import { numbered } from "../../utils/numbered";
import { openPlayers } from "../common/links";
import { GetPostionShortening, GetPostionTextColor } from "../common/positions";
import { bindScrollArrows } from "../common/scrollArrows";
import { scrollTogether } from "../common/scrollTogether";
import { CanPlayerOneClickUpgrade } from "../data/medals/medalChecks";
import { isMedal } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPlayerSummary } from "../data/players/CPlayerSummary";
import type { ShownPlayer } from "../data/roster/ClubRoster";
import { RefreshSkillMedal } from "../medals/medalDrawing";
import { EPlayerRosterType, EPostion } from "../QGameEnum";
import { RefreshJerseyA } from "../tools/jerseys";
import { _arr_own_item, type IScoreItemInfo } from "./playerColumns";
import { UIRosterConfig } from "./UIRosterConfig";

type NameCell = Cell<"scene/gameteam_tap04", "lst_name">;
/** The controls that every row has, whichever columns are shown. */
type ValueCell = Cell<"scene/teamoverview_tap03", "lst_val">;
type MedalCell = InnerCell<ValueCell, "lst_meadals">;

/**
 * One value serves for all three colour parts, so a row gets darker without a tint: 205 of 255 is
 * about 80 percent.
 */
const PLAIN = 255;
const DIMMED = 205;

/** Where the table gets a club's players from. */
export interface PlayerListAccessor {
  GetRoleId(): string;
  GetShowPlayerList(): ShownPlayer[];
  /**
   * The result may be undefined, and it is passed on to the columns as it is, so each column's
   * GetData has to cope with that.
   */
  FindPlayerSummaryData(playerId: string): CPlayerSummary | undefined;
  GetJersey(): number;
}

/** The user's own club, in the order of the lineup as it is being edited. */
export class CRosterTeamPlayerListAccessor implements PlayerListAccessor {
  GetRoleId(): string {
    return g_game.mgr_role_info.role_id;
  }

  GetShowPlayerList(): ShownPlayer[] {
    // Falls back to the club's own roster when no lineup is set in UIRosterConfig, so the table
    // can also be filled outside an edit.
    return (UIRosterConfig.roster ?? g_game.mgr_roster).GetShowPlayerList();
  }

  FindPlayerSummaryData(playerId: string): CPlayerSummary | undefined {
    return g_game.mgr_player_summary.FindPlayerSummaryData(playerId);
  }

  GetJersey(): number {
    return g_game.mgr_role_info.jersey;
  }
}

/** A club's players: their names stay in place, and their figures scroll sideways. */
export class UIRosterPlayerListScene extends UIScene<Layout<"scene/teamoverview_tap03">> {
  /**
   * The order matters: the entry at index 0 gives the text of the first heading and of the label
   * lb_num1 in each row.
   */
  protected _arr_item: readonly IScoreItemInfo[] = _arr_own_item;
  /**
   * The ids in row order, as of the last refresh. A click passes them on together with the row's
   * index, so they must come from the same rows that the lists show.
   */
  private _arr_player_id: string[] = [];
  private _accessor: PlayerListAccessor = new CRosterTeamPlayerListAccessor();

  /**
   * Only stores the accessor. The rows on screen stay as they are until RefreshAllUi runs.
   */
  SetAccessor(accessor: PlayerListAccessor): void {
    this._accessor = accessor;
  }

  override OnInitialize(): void {
    const { lst_name, lst_val, pan_val, img_l, img_r, box_title } = this.ui;
    this.ListUpdateCallback(lst_name, this._DrawName);
    this.ListUpdateCallback(lst_val, this._DrawValues);
    scrollTogether(lst_name, lst_val);
    bindScrollArrows(pan_val, img_l, img_r, box_title);
  }

  override OnOpen(): void {
    this.RefreshAllUi();
  }

  override OnReOpen(): void {
    this.RefreshAllUi();
  }

  RefreshAllUi(): void {
    // UIRosterMain refreshes this tab along with the others, whether or not its scene has loaded.
    // Nothing is lost by returning here, as OnOpen draws the table anew.
    if (!this.loaded) return;
    const { lb_team_name, box_title, lst_name, lst_val } = this.ui;
    const rows = this._accessor.GetShowPlayerList();
    this._arr_player_id = rows.map(({ player_data }) => player_data.playerId);
    lb_team_name.text = TR("common_player_title");
    // Each heading label needs an entry in _arr_item at its index; a label beyond the end of the
    // items would throw here.
    for (const [column, heading] of numbered(box_title, "lb_title").entries()) {
      heading.text = TR(this._arr_item[column].key);
    }
    lst_name.array = rows;
    lst_val.array = rows;
  }

  /** Only starters wear the club's colours. */
  protected _RefreshJersey(
    isStarter: boolean,
    jersey: number,
    shirt: Sprite,
    pattern: Sprite,
    label: Label,
    number: string,
  ): void {
    // isStarter decides between the club's colours and a grey shirt. This is a method of its own
    // so that a subclass can dress the players differently.
    RefreshJerseyA(isStarter, true, jersey, shirt, pattern, false, label, number);
  }

  private _DrawName(
    cell: NameCell,
    index: number,
    { player_data: player, roster_type }: ShownPlayer,
  ): void {
    const number = cell.lb_num;
    // Resets the colour: the cell may have shown a starter before, and a grey shirt leaves the
    // number's colour as it is.
    number.color = "#FFFFFF";
    this._RefreshJersey(
      roster_type === EPlayerRosterType.Starting,
      this._accessor.GetJersey(),
      cell.spt_uniforms_1,
      cell.spt_uniforms_2,
      number,
      String(player.playerNumber),
    );
    cell.lb_name.text = player.playerName;
    cell.img_up.visible = CanPlayerOneClickUpgrade(player.playerId);
    // Only DNP players are dimmed; starters and the other roster types keep the plain background.
    const shade = roster_type === EPlayerRosterType.DNP ? DIMMED : PLAIN;
    this._SetColor(cell.img_bg1, shade, shade, shade);
    this._SetColor(cell.img_bg2, shade, shade, shade);
    // Set at each draw because a cell is reused for other rows, and the index has to be that of
    // the row it shows now. The ids are read at the click, not at the draw.
    UIScene.EasySetNormalClick(cell.btn_player, this, () =>
      openPlayers(this._accessor.GetRoleId(), this._arr_player_id, index),
    );
  }

  private _DrawValues(cell: ValueCell, _index: number, { player_data: player }: ShownPlayer): void {
    const summary = this._accessor.FindPlayerSummaryData(player.playerId);
    for (const [index, column] of this._arr_item.entries()) {
      // Columns such as stars and medals have no label: they are drawn below.
      const label: Label | undefined = Reflect.get(cell, `lb_num${index + 1}`);
      // The labels count from 1 and the columns from 0, so column 2 goes to lb_num3.
      if (label) label.text = column.GetData(player, summary);
    }
    this._DrawPositions(cell, player);
    g_game.tools.DrawPlayerStar(player, cell.lst_star);
    cell.img_status.skin = player.playerStatusIcon;
    // The callback is set before the array, so that the medal cells have a way to be drawn when
    // their values arrive.
    this.ListUpdateCallback(cell.lst_meadals, this._DrawMedal).array = player.GetSkill();
  }

  private _DrawPositions(cell: ValueCell, player: CPlayerData): void {
    const labels = [cell.img_pos1.lb_pos1, cell.img_pos2.lb_pos2];
    // There are two labels, so at most two positions can be drawn; a third would find no label and
    // throw.
    for (const [index, position] of player.GetStrPlayerMaxPosAndSecondPos().entries()) {
      const label = labels[index];
      label.text = position === EPostion.DNP ? "?" : GetPostionShortening(position);
      label.color = GetPostionTextColor(position);
    }
  }

  private _DrawMedal(cell: MedalCell, _index: number, slotValue: number): void {
    const icon = cell.spt_icon;
    RefreshSkillMedal(cell.spt_frame, icon, slotValue);
    // A slot without a medal keeps its frame and hides only the icon, which a reused cell may
    // still have from another player.
    icon.visible = isMedal(slotValue);
  }
}
