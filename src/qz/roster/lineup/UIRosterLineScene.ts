/*
 * Shows a lineup on its court and lets the user move players and split minutes. RefreshUI wraps
 * the roster in a LineupEdit, from which the cards and the lower list are drawn. A press on a card
 * waits for a hold, which _Lift turns into a CardDrag; its end leads to _Drop, which changes the
 * edit and redraws the cards. Minutes take a shorter path, from a slider straight into the roster.
 * As each refresh replaces the edit, a drag looks it up anew at every step instead of keeping the
 * one it began with.
 */
import { type Carry, type Point, type PointerEvent, pointer, type Sprite } from "../../../engine";
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { ZParameterIndex } from "../../../parameter_def";
import type { Cell, Layout } from "../../../ui";
import { confirmThen } from "../../common/confirmThen";
import { openPlayers } from "../../common/links";
import { GetPostionIcon } from "../../common/positions";
import { bindScrollArrows, showScrollArrows } from "../../common/scrollArrows";
import { POSITION_OF_ABILITY } from "../../data/players/attributes";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { CRosterData } from "../../data/roster/CRosterData";
import { EPlayerType, LIST_END, LineupEdit, type LineupSlot } from "../../data/roster/LineupEdit";
import { NO_PLAYER } from "../../data/roster/lineup";
import { EPlayerAttr } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { minuteUnit } from "../../tools/texts";
import { drawPlayerCard, type PlayerCard } from "../playerCard";
import { RosterScene } from "../RosterScene";
import { UIRosterConfig } from "../UIRosterConfig";
import { CardDrag, type DropTarget } from "./CardDrag";
import { GUIDED_HOLD_MS, isLineupGuided, repeatGuidedDrag, showHoldProgress } from "./lineupGuide";
import { MinutesEditor } from "./MinutesEditor";

type ListCell = Cell<"scene/gameteam_tap01", "lst_other">;
/**
 * The two kinds of slot that the lower list can show. Unlike starters and substitutes, their index
 * is a place in a list and not a position on the court.
 */
type ListType = EPlayerType.Subs | EPlayerType.Under;

const HOLD_MS = 200;
/** The numbers of the five positions, as in the control names `img_start0` to `img_start4`. */
const PLACES = [0, 1, 2, 3, 4] as const;
/**
 * The index is the number of the place, so the order of POSITION_OF_ABILITY decides which position
 * each of the five places stands for.
 */
const POSITIONS = [...POSITION_OF_ABILITY.values()];
/** The lower list gets at least this many cells. The empty ones are places to drop a card on. */
const LEAST_CELLS = 3;
const IDLE_SWITCH_ALPHA = 0.2;
/**
 * Stamina above this is looked up as this value in the table of advised minutes.
 */
const TOP_STAMINA = 100;

/** The lineup on its court. Cards are held and dragged from place to place. */
export class UIRosterLineScene<
  L extends Layout<"scene/gameteam_tap01"> = Layout<"scene/gameteam_tap01">,
> extends RosterScene<L> {
  /** Whether the lineup is another club's. */
  protected readonly _is_other: boolean = false;
  /** The lineup being edited; undefined while the scene is closed. */
  protected _roster?: CRosterData;
  /**
   * Made anew by each RefreshUI, which hands the previous one to its successor. It outlives
   * OnClose, so that a return from the window stack can still pass it on; any other opening drops
   * it.
   */
  private _edit?: LineupEdit;
  /**
   * Besides choosing what the list shows, this gives the slot type of its cells, both for drawing
   * and for dropping.
   */
  private _show_box: ListType = EPlayerType.Subs;
  /**
   * Whether the lower list goes back to the reserves when the scene next opens. Set when the window
   * is closed while this tab is shown.
   */
  private _event_close = true;
  /**
   * Ten entries, a starter and a substitute for each position. Each joins the place, on which a
   * card can be dropped even when it is empty, with the card drawn there.
   */
  private _places: (DropTarget & { card: PlayerCard })[] = [];
  private _minutes: MinutesEditor[] = [];
  private _is_time_editing = false;
  /**
   * True from the press on a card until the hold is abandoned or the drag ends, so that OnClose
   * knows whether there is a touch to cancel.
   */
  private _inDown = false;

  override OnInitialize(): void {
    const { ui } = this;
    ui.lb_minute_unit.text = minuteUnit();
    this._places = PLACES.flatMap((index) => [
      {
        slot: { type: EPlayerType.Start, index },
        node: ui[`img_start${index}`],
        card: ui[`spt_start_player${index}`],
      },
      {
        slot: { type: EPlayerType.Back, index },
        node: ui[`img_default${index}`],
        card: ui[`spt_back_player${index}`],
      },
    ]);
    this._minutes = PLACES.map(
      (index) =>
        new MinutesEditor(ui[`spt_show${index}`], ui[`img_change${index}`], (minutes) =>
          this._OnSlideChange(index, minutes),
        ),
    );
    this.ListUpdateCallback(ui.lst_other, this._DrawCell);
    bindScrollArrows(ui.lst_other, ui.spt_left, ui.spt_right);
    UIScene.EasySetNormalClick(ui.btn_subs, this, this._UpdateShowBox, [EPlayerType.Subs]);
    UIScene.EasySetNormalClick(ui.btn_under, this, this._UpdateShowBox, [EPlayerType.Under]);
    UIScene.EasySetNormalClick(ui.btn_default, this, this._SetDefaultMinutes);
    UIScene.EasySetNormalClick(ui.spt_back, this, () => this._SetTimeEditing(false));
    // A badge sends this with the opposite of its own editor's state. All five editors follow, so
    // a click on any badge opens or closes them together.
    this.On(EGameEvent.TeamRosterChangeTime, this._SetTimeEditing);
    this.On(EGameEvent.TeamRosterTabChange, () => this._SetTimeEditing(false));
    this.On(EGameEvent.RoleRosterTabChange, () => this._SetTimeEditing(false));
    // After its first page, the guide lights a reserve in the lower list.
    this.On(EGameEvent.GuideTalkEnd, () => {
      // The lower list may be showing the other players at that moment, and then there would be no
      // reserve to light.
      if (isLineupGuided()) this._UpdateShowBox(EPlayerType.Subs);
    });
  }

  override OnOpen(..._args: unknown[]): void {
    this._Show(UIRosterConfig.roster?.GetEditRosterData());
  }

  override OnOpened(): void {
    g_game.message.Send(EGameEvent.TeamRosterLineOpened);
  }

  override OnClose(): void {
    // A held card would otherwise land in the lineup that is shown next.
    if (this._inDown) pointer.cancel();
    // This also turns RefreshUI into a no-op until the next opening, as UIRosterMain refreshes its
    // tabs whether or not they are shown.
    this._roster = undefined;
  }

  /**
   * UIRosterMain calls this just before it closes with this tab in front. Leaving for another tab
   * doesn't, so the lower list then keeps its choice.
   */
  SetEventClose(): void {
    this._event_close = true;
  }

  RefreshUI(): void {
    const roster = this._roster;
    if (!roster) return;
    const squad = {
      // Goes through the method so that a subclass can look players up elsewhere.
      find: (id: string) => this._GetPlayerData(id),
      outside: this.GetEditRosterUnderPlayerIdArr(),
      reserveLimit: g_game.GetParamVal(ZParameterIndex.TLP_MAX_SUBS_PLAYER_NUM),
    };
    // The edit has to be replaced before the cards are drawn, since _DrawCards reads the players
    // from it and not from the roster.
    this._edit = new LineupEdit(roster, squad, this._edit);
    for (const index of PLACES) {
      this.ui[`spt_pos${index}`].skin = GetPostionIcon(POSITIONS[index]);
      this._minutes[index].SetMinutes(roster.GetStaminaPerAt(index));
    }
    this._DrawCards();
  }

  /**
   * Opens the scene on a roster, or on none. Coming back from the window stack keeps the previous
   * edit and the minute editors as they were; any other opening starts afresh. The lower list is
   * first filled from what is left of the edit, and RefreshUI then fills it again from the roster.
   * Without a roster that second step does nothing.
   */
  protected _Show(roster: CRosterData | undefined): void {
    if (!this._open_from_stack) {
      this._edit = undefined;
      this._is_time_editing = false;
    }
    this._DrawTimeEditing();
    this._UpdateShowBox(this._event_close ? EPlayerType.Subs : this._show_box);
    // Used up by this opening, so that the next one keeps the user's choice unless SetEventClose
    // is called again.
    this._event_close = false;
    this._roster = roster;
    this.RefreshUI();
  }

  protected _GetPlayerData(id: string): CPlayerData | undefined {
    return g_game.mgr_roster.FindPlayerData(id);
  }

  protected GetEditRosterUnderPlayerIdArr(): string[] {
    return UIRosterConfig.roster?.GetEditRosterUnderPlayerIdArr() ?? [];
  }

  protected _GetOverall(): number {
    return UIRosterConfig.roster?.GetEditRosterStartPlayerOverall() ?? 0;
  }

  protected ClickDetail(id: string): void {
    const ids = UIRosterConfig.roster?.GetShowPlayerIdList() ?? [];
    // An id that isn't among the shown players would give index -1, so the click is ignored.
    if (!ids.includes(id)) return;
    openPlayers(g_game.mgr_role_info.role_id, ids, ids.indexOf(id));
  }

  // The cards

  private _DrawCards(): void {
    // Draws from the edit as it stands, without making a new one, which is enough after an
    // exchange.
    for (const { card, slot } of this._places) this._DrawCard(card, slot);
    // Two decimals are always shown, so 81.5 reads 81.50.
    this.ui.lb_power.text = `${TR("player_manager_details_title")}:${this._GetOverall().toFixed(2)}`;
    this._FillList();
  }

  private _DrawCell(cell: ListCell, index: number): void {
    const card = cell.spt_player;
    this._DrawCard(card, { type: this._show_box, index });
    // The placeholder shows just when the card doesn't, so _DrawCard has to run first.
    cell.img_default.visible = !card.visible;
  }

  private _DrawCard(card: PlayerCard, slot: LineupSlot): void {
    // An empty slot, a padded cell of the lower list and an unknown id all end up as no player,
    // which hides the card.
    const player = this._GetPlayerData(this._edit?.IdAt(slot) ?? NO_PLAYER);
    card.visible = player !== undefined;
    if (!player) return;
    // _show_box is never a starter or substitute type, so this is true only for cells of the lower
    // list. Their index isn't a position, and they are drawn without one.
    const position = slot.type === this._show_box ? undefined : POSITIONS[slot.index];
    drawPlayerCard(card, player, { isOwn: !this._is_other, position });
    // Bound again at each draw, because the slot and player that go with the press change as
    // players move and cells are reused.
    card.on("press", this, this._OnCardPress, [card, slot, player]);
    UIScene.EasySetNormalClick(card, this, () => {
      // During the guide a tap does nothing, so that the user isn't led away from the drag being
      // taught.
      if (!isLineupGuided()) this.ClickDetail(player.playerId);
    });
  }

  private _UpdateShowBox(type: ListType): void {
    const { btn_subs, btn_under, spt_subs_on, spt_under_on, lst_other } = this.ui;
    // Goes back to the start only when the other list is chosen; filling the same list again keeps
    // the user's place.
    if (type !== this._show_box) lst_other.scrollTo(0);
    this._show_box = type;
    spt_subs_on.visible = type === EPlayerType.Subs;
    spt_under_on.visible = type === EPlayerType.Under;
    // The chosen side has its own picture, so its button is made fully transparent rather than
    // hidden.
    btn_subs.alpha = spt_subs_on.visible ? 0 : IDLE_SWITCH_ALPHA;
    btn_under.alpha = spt_under_on.visible ? 0 : IDLE_SWITCH_ALPHA;
    this._FillList();
  }

  private _FillList(): void {
    const ids = this._edit?.IdsOf(this._show_box) ?? [];
    const length = Math.max(ids.length, LEAST_CELLS);
    const { lst_other, spt_left, spt_right } = this.ui;
    // With one reserve the length is 3, giving one id and two empty cells; with five it is 5 and
    // there is no padding.
    lst_other.array = Array.from({ length }, (_, index) => ids[index] ?? NO_PLAYER);
    // Comes after the array is set, since the number of cells decides whether there is anything to
    // scroll to.
    showScrollArrows(lst_other.scrollBar, spt_left, spt_right);
  }

  // Dragging

  private _OnCardPress(
    card: Sprite,
    slot: LineupSlot,
    player: CPlayerData,
    event: PointerEvent,
  ): void {
    const { box_guide, spt_up, pan_progress } = this.ui;
    // Undefined outside the guide, so below it also tells which hold time applies.
    const hideProgress = isLineupGuided()
      ? showHoldProgress(box_guide, spt_up, pan_progress)
      : undefined;
    this._inDown = true;
    // A press ends in one of two ways. If it is abandoned, _inDown is cleared here; if the card is
    // lifted, it stays set until the drag's onEnd.
    event.awaitHold({
      ms: hideProgress ? GUIDED_HOLD_MS : HOLD_MS,
      // A finger's drag scrolls the list. A mouse has its wheel for that.
      liftsOnDrag: event.isMouse,
      abandon: () => {
        hideProgress?.();
        this._inDown = false;
      },
      lift: (point) => {
        hideProgress?.();
        // There is one carried card for all drags, so it has to be drawn as this player before
        // CardDrag raises and shrinks it.
        drawPlayerCard(this.ui.spt_carried, player, { isOwn: !this._is_other });
        return this._Lift(card, slot, player.playerId, point);
      },
    });
  }

  /**
   * Starts the drag of a lifted card. The player's id is kept along with his slot, because the
   * slot alone could hold somebody else by the time the card is dropped.
   */
  private _Lift(card: Sprite, source: LineupSlot, id: string, point: Point): Carry {
    // Undefined if the dragged player has lost his slot: the lineup may be reloaded during the
    // drag.
    const current = () => (this._edit?.IdAt(source) === id ? this._edit : undefined);
    if (isLineupGuided()) g_game.message.Send(EGameEvent.TeamRosterGuideStartDrop);
    // CardDrag asks this once for each target, as the drag starts, to choose the rings. _Drop
    // checks again at the end, when the lineup may be different.
    const accepts = (slot: LineupSlot) =>
      current()?.IsMove(source, slot) === true && !current()?.RefusalOf(source, slot);
    const onEnd = (target: LineupSlot | undefined) => {
      this._inDown = false;
      // False for a drop outside all places as well as for a refused move; in both cases the guide
      // is told to repeat its drag.
      const hasMoved = target && this._Drop(current, source, target);
      if (!hasMoved) repeatGuidedDrag();
      g_game.message.Send(EGameEvent.PlayerAreaDropEnd);
    };
    return new CardDrag(
      { card, copy: this.ui.spt_carried, targets: this._Targets(), accepts, onEnd },
      point,
    );
  }

  /**
   * The order matters, as CardDrag takes the first target under the finger. The boxes come last,
   * so where a box and a cell overlap the cell wins, and the rest of the box means the end of that
   * list.
   */
  private _Targets(): DropTarget[] {
    const { lst_other: view, box_subs, box_under } = this.ui;
    const cells = view.array.flatMap((_, index) => {
      // An index may have no cell at the moment, and is then left out.
      const node = view.getCell(index) as ListCell | undefined;
      return node ? [{ slot: { type: this._show_box, index }, node, view }] : [];
    });
    return [
      ...this._places,
      ...cells,
      { slot: { type: EPlayerType.Subs, index: LIST_END }, node: box_subs },
      { slot: { type: EPlayerType.Under, index: LIST_END }, node: box_under },
    ];
  }

  /** Returns whether the move was allowed. */
  private _Drop(
    current: () => LineupEdit | undefined,
    source: LineupSlot,
    target: LineupSlot,
  ): boolean {
    const edit = current();
    if (!edit?.IsMove(source, target)) return false;
    const refusal = edit.RefusalOf(source, target);
    // A place that refuses the card has no ring but can still be dropped on, so that the user
    // learns the reason.
    if (refusal) {
      Application.MessageBoxOk("", TR(refusal), TR("Button_confirm"));
      return false;
    }
    const exchange = () => {
      // With a question in between, this runs only when the user answers, and the player may have
      // lost his slot by then.
      if (!current()) return;
      current()?.Exchange(source, target);
      this._DrawCards();
      g_game.message.Send(EGameEvent.RosterExchangePlayerSuccess);
      g_game.message.Send(EGameEvent.TaskChangeStartPlayer);
    };
    // A move that counts as doubling waits for the user's consent; others happen at once.
    if (!edit.IsDoubling(source, target)) exchange();
    else confirmThen(TR("Lineup_tips"), exchange);
    // Also true while the question is still open, so the guide doesn't repeat its drag, even if
    // the user then declines.
    return true;
  }

  // The minutes

  private _SetTimeEditing(isEditing: boolean): void {
    this._is_time_editing = isEditing;
    this._DrawTimeEditing();
    // Sent only when editing starts. Closing the editors, as each change of tab does, sends
    // nothing.
    if (isEditing) g_game.message.Send(EGameEvent.TaskSetPlayerTime);
  }

  private _DrawTimeEditing(): void {
    const isEditing = this._is_time_editing;
    for (const editor of this._minutes) editor.SetEditing(isEditing);
    this.ui.spt_back.visible = isEditing;
    // The default minutes are offered only for the user's own lineup.
    this.ui.btn_default.visible = isEditing && !this._is_other;
  }

  private _OnSlideChange(position: number, minutes: number): void {
    // Writes into the roster itself, not through the edit. While the scene is closed there is no
    // roster, and the change is dropped.
    if (this._roster) this._roster.arrStaminaPer[position] = minutes;
  }

  /** Gives each starter the minutes that suit his stamina. */
  private _SetDefaultMinutes(): void {
    for (const [index, editor] of this._minutes.entries()) {
      const starter = this._GetPlayerData(this._roster?.GetStartPlayerAt(index) ?? NO_PLAYER);
      // A position without a known starter keeps its minutes, as does one whose stamina has no
      // entry in the table below.
      if (!starter) continue;
      // The table is read with at most 100, so a stamina of 112 gets the advice for 100.
      const stamina = Math.min(starter.GetSingleAttribute(EPlayerAttr.Stamina, true), TOP_STAMINA);
      const advice = g_game.zdb.substitution_best_time.GetData(stamina);
      if (advice) editor.SetMinutes(advice.BestTime);
    }
  }
}
