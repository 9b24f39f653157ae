/*
 * Draws a box score as two lists side by side, one with names and one with figures, both given the
 * same sorted lines so that their rows match. Scrolling either list moves the other, and a
 * sideways scroll is sent as a message that sets the same position in the tables that listen.
 * Filling picks the team by is_home, orders the players and writes the totals row with the same
 * code as the player rows. Subclasses change the look through two small hooks, for jersey color
 * and text color.
 */
import type { List } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type {
  BoxScoreAllInfo,
  BoxScorePlayer,
  VideoMatchResult,
} from "../../../proto/msgprotoclass_qz";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { numbered } from "../../../utils/numbered";
import { openFormerPlayer } from "../../common/links";
import {
  GetBoxScoreIntValue,
  GetPostionShortening,
  GetPostionTextColor,
} from "../../common/QCommon";
import { bindScrollArrows } from "../../common/scrollArrows";
import { EBoxScoreType, EColor, EPostion } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { RefreshJerseyA } from "../../tools/jerseys";
import { BOX_SCORE_COLUMNS, type CBoxScoreColumn } from "./boxScoreColumns";
import { teamOf } from "./sides";

type HeadCell = Cell<"scene/challenge_tips4_1", "lst_val_name">;
type ValueCell = Cell<"scene/challenge_tips4_1", "lst_val">;
type NameCell = Cell<"scene/challenge_tips4_1", "lst_name">;

/**
 * Exceeds any playing time in frames, so that starters are sorted by position, before the others.
 */
const POSITION_WEIGHT = 1_000_000;
const GREYED_NUMBER = "#FFFFFF";

/**
 * A row's data for both lists. It keeps the team as well, which the jersey drawing and the link to
 * the player's details need.
 */
export interface PlayerLine {
  player: BoxScorePlayer;
  team: BoxScoreAllInfo;
  isStarter: boolean;
}

/** One team's box score. The names stand still while the figures scroll sideways. */
export class UIChallengeResultTeamScene extends UIScene<Layout<"scene/challenge_tips4_1">> {
  /**
   * Has to be set before the scene opens, since _Fill reads it to choose the team.
   */
  is_home = true;

  override OnInitialize(): void {
    const { lst_name, lst_val, lst_val_name, pan_val, img_more, box_total_val } = this.ui;
    this.ListUpdateCallback(lst_val_name, this._DrawHead);
    this.ListUpdateCallback(lst_name, this._DrawName);
    this.ListUpdateCallback(lst_val, this._DrawValues);
    // Two handlers, because the user can move either list; each copies the position to the other
    // one.
    lst_name.scrollBar.on("change", this, this._Follow, [lst_name, lst_val]);
    lst_val.scrollBar.on("change", this, this._Follow, [lst_val, lst_name]);
    pan_val.scrollBar.on("change", this, () =>
      g_game.message.Send(EGameEvent.ChallengeResultPanScroll, pan_val.scrollBar.value),
    );
    this.On(EGameEvent.ChallengeResultPanScroll, (position) => {
      pan_val.scrollBar.value = position;
    });
    bindScrollArrows(pan_val, undefined, img_more, box_total_val);
  }

  override OnOpen(result: VideoMatchResult): void {
    this.ui.lst_val_name.array = [...BOX_SCORE_COLUMNS];
    this.ui.lb_total.text = TR("common_statistics_total");
    this._Fill(result);
  }

  override OnReOpen(result: VideoMatchResult): void {
    this.OnOpen(result);
  }

  protected _Fill(result: VideoMatchResult): void {
    const { ui } = this;
    const team = teamOf(result, this.is_home ? "home" : "away");
    // The team's totals come in the shape of a player's record, so its Name is the club's and its
    // ScoresArray fits _WriteFigures.
    const totals = team.BoxScoreTeam.BoxScorePlayer;
    const lines = orderedLines(team);
    ui.lst_name.array = lines;
    ui.lst_val.array = lines;
    ui.rlb_team_name.text = literal(totals.Name);
    this._WriteFigures(ui.box_total_val, totals, EColor.VideoNormalPlayerLableColor);
  }

  /** Whether the player's jersey is drawn in color. */
  protected _StartedMatch({ isStarter }: PlayerLine): boolean {
    return isStarter;
  }

  protected _TextColor(_player: BoxScorePlayer): string {
    return EColor.VideoNormalPlayerLableColor;
  }

  private _Follow(moved: List, other: List): void {
    other.scrollBar.value = moved.scrollBar.value;
  }

  private _DrawHead(cell: HeadCell, _index: number, { key }: CBoxScoreColumn): void {
    // A key without a text, such as a bare symbol, is printed as it stands.
    cell.lb_name.text = g_game.language.HasText(key) ? TR(key) : key;
  }

  private _DrawName(cell: NameCell, _index: number, line: PlayerLine): void {
    const { player, team, isStarter } = line;
    const name = cell.lb_name;
    name.text = g_game.tools.GetPlayerDisplayName(player.Name, player.RoleID);
    name.color = this._TextColor(player);

    // The badge depends on isStarter itself, not on the _StartedMatch hook, so in a subclass the
    // two can differ for one player.
    cell.img_pos.visible = isStarter;
    const position = cell.lb_pos;
    position.text = GetPostionShortening(player.Role);
    position.color = GetPostionTextColor(player.Role);

    const shirt = cell.spt_uniforms_1;
    const pattern = cell.spt_uniforms_2;
    const number = cell.lb_num;
    const started = this._StartedMatch(line);
    RefreshJerseyA(
      started,
      this.is_home,
      team.Jersey,
      shirt,
      pattern,
      false,
      number,
      `${player.Number}`,
    );
    if (!started) number.color = GREYED_NUMBER;

    UIScene.EasySetNormalClick(cell, this, this._OpenPlayer, [line]);
  }

  private _DrawValues(cell: ValueCell, _index: number, { player }: PlayerLine): void {
    this._WriteFigures(cell, player, this._TextColor(player));
  }

  private _WriteFigures(row: ValueCell, { ScoresArray }: BoxScorePlayer, color: string): void {
    // Labels are matched to columns by position: the first numbered label takes the first entry of
    // BOX_SCORE_COLUMNS. A row with more labels than columns would fail on a missing entry.
    for (const [column, label] of numbered(row, "lb_").entries()) {
      label.text = BOX_SCORE_COLUMNS[column].GetValue(ScoresArray);
      label.color = color;
    }
  }

  /**
   * Opens the player's details. The players of a chapter's opponent have none: they exist only in
   * the tables.
   */
  private _OpenPlayer({ player, team }: PlayerLine): void {
    const clubId = team.BoxScoreTeam.BoxScorePlayer.RoleID;
    const isOwn = clubId === g_game.mgr_role_info.role_id;
    if (!isOwn && g_game.zdb.challenge_bonus.GetData(Number(clubId))) return;
    openFormerPlayer({ id: player.RoleID, team_id: clubId });
  }
}

/** The starters from point guard to center, and then the others, roughly by playing time. */
function orderedLines(team: BoxScoreAllInfo): PlayerLine[] {
  const starters = new Set(team.ProtoRoster.StartPlayersArray.map((id) => id.Value));
  // Each place before center adds a further 1,000,000 for a starter, while the others get no such
  // bonus. Below that, frames and jersey number are summed: 5,000 frames with number 12 weigh
  // 5,012 and come before 5,005 frames with number 3, at 5,008.
  const weight = ({ player, isStarter }: PlayerLine) =>
    (isStarter ? POSITION_WEIGHT * (EPostion.C + 1 - player.Role) : 0) +
    GetBoxScoreIntValue(EBoxScoreType.FramePlayed, player.ScoresArray) +
    player.Number;
  // map builds a new array, so the sort leaves the order in the message untouched.
  return team.BoxScoreTeam.EveryPlayer.BoxScorePlayerArray.map((player) => ({
    player,
    team,
    isStarter: starters.has(player.RoleID),
  })).sort((a, b) => weight(b) - weight(a));
}
