/*
 * Lists the candidates for one tactic slot and lets the user pick one of them or nobody. The
 * controller opens and closes the scene on messages, and the opening message carries the slot and
 * the opposing club. OnOpen hands these to _Begin, which creates a SlotChoice for the lineup, and
 * then draws the headings and the list. A click on a row only changes that SlotChoice and
 * refreshes the marks; the OK button calls its Save. Whose players are listed, and which values
 * they show, follows from the slot's family and _is_simulate.
 */
import type { PointerEvent } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { openPlayers } from "../../common/links";
import type { CRosterData } from "../../data/roster/CRosterData";
import { NO_PLAYER } from "../../data/roster/lineup";
import { MgrChallengeRoster } from "../../data/roster/MgrChallengeRoster";
import { EPlayerPosType, EPosType, familyOf, SlotChoice } from "../../data/roster/tacticSlots";
import type { TacticSlotArgs } from "../../events/payloads/roster";
import { CMarketSortHeadMgr } from "../../market/CMarketSortHead";
import { EPostion } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { opponentOf } from "../matchNotice";
import { positionLabels } from "../playerCard";
import { UIRosterConfig } from "../UIRosterConfig";
import {
  _PackShowDataByPlayerData,
  _PackShowDataByPlayerOverview,
  type Candidate,
  ETacticPlayerSortType,
  NO_VALUE,
  packChapterOpponent,
  sortCandidates,
  TacticSlotTypeTable,
} from "./candidates";

type Row = Cell<"scene/gameteam_tips01", "lst_player">;

/**
 * Matches no ETacticPlayerSortType, so sortCandidates falls back to the highest sum of values
 * first.
 */
const NO_SORT = -1;
const NAME_COLORS = { link: "#2283DD", plain: "#222B3A" };

/** Chooses the player for one slot of the tactics tab. */
export class UIRosterTacticTip1 extends UIController<TacticSlotArgs> {
  readonly name = "UIRosterTacticTip1";

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_tips01.scene", UIRosterTacticTip1Scene);
    this.On(EGameEvent.TeamRosterTacticSelectOpen, this.Open);
    this.On(EGameEvent.TeamRosterTacticSelectClose, this.Close);
  }
}

export class UIRosterTacticTip1Scene extends UIScene<Layout<"scene/gameteam_tips01">> {
  /**
   * Whether the lineup is another club's, set up for a challenge. That club then guards the key
   * players of the user's club.
   */
  protected readonly _is_simulate: boolean = false;
  protected _type = EPosType.AtkIn;
  /** The opposing club. */
  protected _team_id = "";
  /**
   * The lineup that this window was opened for. Another may be edited while the window is covered.
   */
  private _edited = UIRosterConfig.roster;
  /**
   * Stays undefined if there was no lineup to edit. Rows are then unmarked, and clicks and saving
   * do nothing.
   */
  private _choice?: SlotChoice;
  private readonly _sort_heads = new CMarketSortHeadMgr(EGameEvent.TeamRosterTacticTip1Resort);

  override OnInitialize(): void {
    const { ui } = this;
    const descendsFirst = true;
    // The first heading sorts by val1 and the second by val2. This fits only defence slots, whose
    // attributes are listed as outside and then inside defence.
    this._sort_heads.AddSortHead(
      ui.box_sort_head1,
      ETacticPlayerSortType.OutDefDown,
      "common_ability_overall_Outside_Defense",
      descendsFirst,
    );
    this._sort_heads.AddSortHead(
      ui.box_sort_head2,
      ETacticPlayerSortType.InDefDown,
      "common_ability_overall_Inside_Defense",
      descendsFirst,
    );
    this.ListUpdateCallback(ui.lst_player, this._DrawRow);
    this.SetCloseFun(ui.btn_cancel, this, this._OnClickBgClose);
    UIScene.EasySetNormalClick(ui.btn_ok, this, this._OnSave);
    UIScene.EasySetNormalClick(ui.btn_schedule, this, this._OnScheduleBtnClick);
    // A click on a sort heading only refills the list. The pick is kept.
    this.On(EGameEvent.TeamRosterTacticTip1Resort, this._FillList);
  }

  override OnOpen(type: EPosType, index: number, opponentId: string): void {
    // On a return from the stack the arguments are ignored, so the slot, the unsaved pick and the
    // sort order survive.
    if (!this._open_from_stack) this._Begin(type, index, opponentId);
    this._DrawHeads();
    this._FillList();
  }

  /** Whether the candidates are from the user's own club. */
  protected get _is_self(): boolean {
    // Normally key slots list the opponents and the other slots list the user's own players; in a
    // simulation it is the reverse. A key slot outside a simulation compares true with false, so
    // its candidates aren't the user's own.
    return (familyOf(this._type) === EPlayerPosType.Key) === this._is_simulate;
  }

  /** The lineup that the choice is written into. */
  protected _InitOtherInfo(): CRosterData | undefined {
    return UIRosterConfig.roster?.GetEditRosterData();
  }

  protected GetAllPlayer(): Candidate[] {
    // Uses the lineup remembered at opening, not the current one, so the list doesn't change owner
    // if another lineup is edited meanwhile.
    const roster = this._edited;
    if (!roster) return [];
    if (this._is_self)
      return roster.GetAllPlayerList().map((it) => _PackShowDataByPlayerData(it, this._type));
    if (roster instanceof MgrChallengeRoster)
      return roster.GetChallenge()?.GetArrayPlayer().map(packChapterOpponent) ?? [];
    // Only reads what is already loaded. The list is empty unless the club's overview was fetched
    // before the window opened.
    return g_game.mgr_roster.GetArrKeyDefence(this._team_id).map(_PackShowDataByPlayerOverview);
  }

  protected _OnClickBgClose(): void {
    // Closing goes through the message that the controller listens to, rather than through a
    // direct call.
    g_game.message.Send(EGameEvent.TeamRosterTacticSelectClose);
  }

  private _Begin(type: EPosType, index: number, opponentId: string): void {
    this._type = type;
    this._team_id = opponentId;
    this._edited = UIRosterConfig.roster;
    const roster = this._InitOtherInfo();
    // Builds the list anew at each call from _type, _team_id and _edited, so these three must be
    // set before SlotChoice receives the function.
    const isCandidate = (id: string) => this.GetAllPlayer().some((it) => it.id === id);
    this._choice = roster && new SlotChoice(roster, { type, index }, isCandidate);
    this._sort_heads.Reset(NO_SORT);
  }

  /**
   * Whether to show the candidates' values. Those of another club's players are hidden while its
   * lineup is being arranged.
   */
  private get _show_detail(): boolean {
    return !this._is_simulate || this._is_self;
  }

  private get _show_head2(): boolean {
    return this._show_detail && familyOf(this._type) === EPlayerPosType.Def;
  }

  private get _is_challenge(): boolean {
    return this._edited instanceof MgrChallengeRoster;
  }

  private _DrawHeads(): void {
    const { box_head1, box_head2, lb_head1_title, btn_schedule } = this.ui;
    const { key } = TacticSlotTypeTable[this._type];
    this._sort_heads.Refresh();
    // At most one heading is visible: the pair for defence slots, the single one for attack and
    // key slots. When another club's players are listed in a simulation, both are hidden.
    box_head1.visible = this._show_detail && !this._show_head2;
    box_head2.visible = this._show_head2;
    lb_head1_title.text = key ? TR(key) : "";
    // Remains for attack and key slots outside simulations and challenges.
    btn_schedule.visible = !(this._is_simulate || this._show_head2 || this._is_challenge);
  }

  private _FillList(): void {
    const { DNP } = EPostion;
    // The row for leaving the slot empty. Its DNP positions hide both position icons.
    const nobody = {
      id: NO_PLAYER,
      name: TR("Tactics_default"),
      pos1: DNP,
      pos2: DNP,
      val1: 0,
      val2: 0,
    };
    // The empty choice is added after sorting, so it stays last in any order.
    this.ui.lst_player.array = [
      ...sortCandidates(this.GetAllPlayer(), this._sort_heads.CurrentSort),
      nobody,
    ];
  }

  private _DrawRow(cell: Row, _index: number, candidate: Candidate): void {
    const { id, face, pos1, pos2 } = candidate;
    this._DrawMark(cell, id);
    this._DrawName(cell, candidate);
    this._DrawValues(cell, candidate);
    g_game.tools.DrawPlayerAdvantageByPos(pos1, pos2, ...positionLabels(cell));
    cell.img_pos1.visible = pos1 !== EPostion.DNP;
    cell.img_pos2.visible = pos2 !== EPostion.DNP;
    // Only the user's own players are packed with a face. Others, and the empty choice, get the
    // faceless picture.
    cell.img_faceless.visible = face === undefined;
    drawFace(cell.spt_head, face);
    UIScene.UClickMethod(cell, this, this._OnRowClick, id);
  }

  /** Marks the chosen player's row, and shows which slot of this kind the row's player holds. */
  private _DrawMark(cell: Row, id: string): void {
    const slot = this._choice?.SlotOf(id);
    const { lb_num: number, spt_pos: icon } = cell;
    cell.spt_chosen.visible = id === this._choice?.chosenId;
    number.visible = icon.visible = slot !== undefined;
    // The old number and icon may stay in the cell, as both have just been hidden.
    if (!slot) return;
    // Indexes count from 0, so index 0 is shown as "1".
    number.text = String(slot.index + 1);
    icon.skin = TacticSlotTypeTable[slot.type].icon;
  }

  private _DrawName(cell: Row, { id, name }: Candidate): void {
    const label = cell.lb_name;
    // The user's own players have details, and so do those of a real opposing club. A challenge's
    // opponents don't, nor does anybody in a simulation.
    const hasDetails =
      id !== NO_PLAYER && !this._is_simulate && (this._is_self || !this._is_challenge);
    label.text = name;
    label.color = hasDetails ? NAME_COLORS.link : NAME_COLORS.plain;
    // The click is also taken off where there are no details, as the cell may have been drawn
    // earlier for a player who had them.
    if (hasDetails) UIScene.EasySetNormalClick(label, this, this._OnPlayerCellClick, [id]);
    else UIScene.EasyUnsetClick(label);
  }

  private _DrawValues(cell: Row, { id, val1, val2 }: Candidate): void {
    const [single, pair] = [cell.lb_val1, cell.box_val2];
    single.visible = id !== NO_PLAYER && !this._show_head2;
    pair.visible = id !== NO_PLAYER && this._show_head2;
    // A player without games has NO_VALUE and shows a dash. A challenge's opponent has a plain 0
    // and shows "0".
    single.text = this._show_detail && val1 !== NO_VALUE ? String(val1) : "-";
    pair.lb_val1.text = String(val1);
    pair.lb_val2.text = String(val2);
  }

  private _OnRowClick(id: string): void {
    if (!this._choice || id === this._choice.chosenId) return;
    g_game.tools.PlayClickSound();
    this._choice.Pick(id);
    // Redraws the whole list, because the previously chosen row must lose its mark as well.
    this.ui.lst_player.refresh();
  }

  private _OnPlayerCellClick(id: string, event: PointerEvent): void {
    // The name lies inside the clickable row, so without this a tap on it would also pick the
    // player.
    event.stopPropagation();
    openPlayers(this._is_self ? g_game.mgr_role_info.role_id : this._team_id, [id]);
  }

  private _OnSave(): void {
    // Saves before closing. The cancel button closes without this call.
    this._choice?.Save();
    this._OnClickBgClose();
  }

  private _OnScheduleBtnClick(): void {
    // The query takes the opponent's name from the match, so without one the button does nothing.
    const match = this._edited?.match;
    if (!match) return;
    g_game.mgr_schedule.QueryFriendSchedule({
      team_id: this._team_id,
      team_name: opponentOf(match)?.name ?? "",
    });
  }
}
