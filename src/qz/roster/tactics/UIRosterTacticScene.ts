/*
 * Edits a lineup's attack and defence tactics, its pick-and-roll set, its defence mode and the
 * players in its tactic slots. OnInitialize wires each button once with the tactic, mode or slot
 * it stands for, and the handlers write into the lineup taken by OnOpen. RefreshUI redraws
 * everything from that lineup. OnLook works out the opposing club and, if its key players aren't
 * loaded, requests them and redraws on the reply. Players aren't chosen here: a click on a slot
 * sends a message that opens the chooser window.
 */
import type { Label, Sprite } from "../../../engine";
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { ZParameterIndex } from "../../../parameter_def";
import type { Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import type { CRosterData } from "../../data/roster/CRosterData";
import { NO_PLAYER } from "../../data/roster/lineup";
import { MgrChallengeRoster } from "../../data/roster/MgrChallengeRoster";
import {
  EPlayerPosType,
  EPosType,
  FAMILIES,
  familyOf,
  GetPlayerIdArrByPosTypeAndRoster,
  slotsOf,
  type TacticSlot,
} from "../../data/roster/tacticSlots";
import { ERosterType, ETacticType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { opponentOf } from "../matchNotice";
import { RosterScene } from "../RosterScene";
import { UIRosterConfig } from "../UIRosterConfig";
import { packChapterOpponent } from "./candidates";

/**
 * These numbers are what the lineup stores in defenceType.
 */
enum EDefenceMode {
  Default = 0,
  /** Advanced defence: the lineup names opponents to watch, and the players who guard them. */
  Primaty = 1,
}

/** The lineup's two tactics, each with the prefix of its buttons' names. */
const SIDES = [
  { field: "tacOff", button: "btn_atk" },
  { field: "tacDef", button: "btn_def" },
] as const;
/**
 * The values also form the ends of the button names, as in `btn_atk${tactic}`, so the layout must
 * have a button for each value on both sides. The const assertion lets the compiler check those
 * names.
 */
const TACTICS = [ETacticType.Equilibria, ETacticType.OutsideLines, ETacticType.InsideLine] as const;
const UNTINTED = 255;
const GREYED = 125;
/**
 * The league level needed for advanced defence when the parameter table has no row for it.
 */
const USUAL_LOCK_LEVEL = 3;
const NAME_COLORS = { chosen: "#222B3A", vacant: "#66738A" };

/** The tactics of attack and defence, and the players who are given a part in them. */
export class UIRosterTacticScene extends RosterScene<Layout<"scene/gameteam_tap02">> {
  /**
   * Whether the lineup is another club's, set up for a challenge. Key players can then be chosen
   * without a coming match, and the league level that advanced defence needs was checked before the
   * window opened.
   */
  protected readonly _is_other: boolean = false;
  /** The lineup being edited; undefined while the scene is closed. */
  protected _roster?: CRosterData;
  /** The opposing club. */
  protected _team_id = "";

  override OnInitialize(): void {
    const { ui } = this;
    for (const { field, button } of SIDES) {
      for (const tactic of TACTICS) {
        UIScene.EasySetNormalClick(this.ui[`${button}${tactic}`], this, this._OnTacticsBtnClick, [
          field,
          tactic,
        ]);
      }
    }
    // One handler serves the slots of all families, and the slot passed along tells it which one
    // was clicked.
    for (const slot of FAMILIES.flatMap(slotsOf)) {
      UIScene.EasySetNormalClick(this._SlotControls(slot).button, this, this._OnChangeBtnClick, [
        slot,
      ]);
    }
    for (const [mode, box] of this._ModeBoxes()) {
      UIScene.EasySetNormalClick(box.btn_change, this, this._OnDefenceBtnClick, [mode]);
    }
    // The lineup and the club are read at the time of the click, not when the handler is set,
    // because both change after initialization.
    UIScene.EasySetNormalClick(ui.btn_atk_pickroll1, this, () => {
      if (this._roster)
        g_game.message.Send(
          EGameEvent.TeamRosterPickRollOpen,
          this._team_id,
          this._roster.pickRoll,
        );
    });
    UIScene.EasySetNormalClick(ui.btn_matchup, this, () => {
      // Runs before the request, so a subclass has saved the lineup by the time the matchup is
      // asked for.
      this._OnSaveRoster();
      g_game.mgr_simulate_def.SendGetDefChallengeInfo(this._team_id);
    });
    this.On(EGameEvent.TeamRosterPickRollSave, this._OnPickRollSave);
  }

  override OnOpen(..._args: unknown[]): void {
    g_game.message.Send(EGameEvent.TaskLookTactics);
    this._roster = UIRosterConfig.roster?.GetEditRosterData();
    // A scene that returns from the stack keeps its opponent, so OnLook can tell that nothing has
    // changed. A fresh opening starts without one, which makes OnLook request the key players of
    // whatever opponent it finds.
    if (!this._open_from_stack) this._team_id = "";
    this.RefreshUI();
  }

  override OnLook(): void {
    const { roster_type, match } = UIRosterConfig;
    const opponent = (match && opponentOf(match)?.team_id) ?? "";
    // Must be worked out before _team_id is overwritten. With "7" remembered and "7" coming up,
    // loaded key players are reused; with "7" remembered and "8" coming up, a request is needed.
    const isKnown = opponent === this._team_id && !this._LacksKeyPlayers();
    this._team_id = opponent;
    this.ui.btn_matchup.visible =
      roster_type === ERosterType.SelfRoster && match?.is_known_both_team === true;
    // Comes after the assignment of _team_id because the request reads the club through
    // _key_club_id. Without an opponent nothing is requested.
    if (opponent && !isKnown) this._FetchKeyPlayers();
    this.RefreshUI();
  }

  override OnClose(): void {
    this._roster = undefined;
  }

  RefreshUI(): void {
    const roster = this._roster;
    if (!roster) return;
    const set = g_game.zdb.pickroll_set.GetData(roster.pickRoll);
    // A set that is missing from the table is shown by its bare number.
    this.ui.lb_atk_pickroll1_title.text = set ? TR(set.Name) : String(roster.pickRoll);
    this._DrawTactics(roster);
    this._UpdateDefenceType(roster);
    for (const family of FAMILIES) this._DrawSlots(roster, family);
  }

  /** Runs in the background, as only the names of the key players need the reply. */
  protected _FetchKeyPlayers(): void {
    // The reply may arrive after the scene has closed. RefreshUI then finds no lineup and returns.
    const redraw = () => this.RefreshUI();
    g_game.mgr_roster.SendGetTeamSeasonOverview(this._key_club_id, redraw, "noMask");
  }

  /** The club that the lineup's key players belong to: the opponent. */
  protected get _key_club_id(): string {
    return this._team_id;
  }

  protected _GetPlayerName(id: string, family: EPlayerPosType): string | undefined {
    // Names have three sources: the roster manager for the club's own players, the challenge's
    // opponent list for key players in a challenge, and the loaded club overview for other key
    // players.
    const { roster } = UIRosterConfig;
    if (family !== EPlayerPosType.Key) return roster?.FindPlayerData(id)?.playerName;
    if (!(roster instanceof MgrChallengeRoster)) return this._KeyPlayerName(id);
    const opponents = roster.GetChallenge()?.GetArrayPlayer() ?? [];
    const opponent = opponents.find(({ player_id }) => player_id === id);
    if (opponent) return packChapterOpponent(opponent).name;
    // Drawing can change the lineup here. A key player who isn't among the challenge's opponents
    // makes the lineup forget its key players, and the slot is drawn as vacant. A missing
    // challenge counts as an empty list and ends here too.
    roster.GetEditRosterData().ForgetKeyPlayers();
    return undefined;
  }

  /** Returns a key player's name, or dots while the names are still loading. */
  protected _KeyPlayerName(id: string): string | undefined {
    // The dots are a non-empty string, so _DrawSlots colours the slot as chosen while the name is
    // loading.
    if (this._LacksKeyPlayers()) return "…";
    return g_game.mgr_roster.FindPlayerOverview(this._key_club_id, id)?.name;
  }

  /** Called before the player chooser or the matchup opens. A subclass can save the lineup here. */
  protected _OnSaveRoster(): void {}

  /**
   * The chooser window opens on this message and receives the values in this order: slot type,
   * index, opposing club.
   */
  protected _SendMsg({ type, index }: TacticSlot): void {
    g_game.message.Send(EGameEvent.TeamRosterTacticSelectOpen, type, index, this._team_id);
  }

  private _DrawTactics(roster: CRosterData): void {
    for (const { field, button } of SIDES) {
      for (const tactic of TACTICS)
        this._MarkChosen(this.ui[`${button}${tactic}`], roster[field] === tactic);
    }
  }

  private _MarkChosen(tile: Sprite & { spt_check_icon: Sprite }, isChosen: boolean): void {
    const shade = isChosen ? UNTINTED : GREYED;
    this._SetColor(tile, shade, shade, shade);
    tile.spt_check_icon.visible = isChosen;
  }

  private _UpdateDefenceType({ defenceType }: CRosterData): void {
    const { lb_def_set_desc, box_key_def1, box_key_def2, pl_main } = this.ui;
    const isAdvanced = defenceType === EDefenceMode.Primaty;
    // Compares both sides with Primaty instead of comparing the mode with defenceType, so any
    // other stored value marks the default box. Exactly one of the two boxes is marked.
    for (const [mode, box] of this._ModeBoxes())
      this._MarkChosen(box, (mode === EDefenceMode.Primaty) === isAdvanced);
    lb_def_set_desc.text = TR(isAdvanced ? "Tactics_advanced_tips" : "Tactics_default_tips");
    box_key_def1.visible = box_key_def2.visible = isAdvanced;
    // The player groups have just been hidden, so the page returns to its top instead of staying
    // scrolled down to where they were.
    if (!isAdvanced) pl_main.scrollBar.value = 0;
  }

  private _DrawSlots(roster: CRosterData, family: EPlayerPosType): void {
    const slots = slotsOf(family);
    // The type of the family's first slot stands for the whole family. The ids must come in the
    // order of slotsOf, as they are matched by position: the third id is drawn in slots[2].
    for (const [position, id] of GetPlayerIdArrByPosTypeAndRoster(
      roster,
      slots[0].type,
    ).entries()) {
      const name = id === NO_PLAYER ? undefined : this._GetPlayerName(id, family);
      const { label } = this._SlotControls(slots[position]);
      // An empty name counts as vacant too. packChapterOpponent gives one when the player table
      // has no row for the id.
      label.text = name || "-";
      label.color = name ? NAME_COLORS.chosen : NAME_COLORS.vacant;
    }
  }

  private _OnTacticsBtnClick(field: "tacOff" | "tacDef", tactic: ETacticType): void {
    const roster = this._roster;
    // A click on the tactic already in use does nothing, so it doesn't send the task message
    // either.
    if (!roster || roster[field] === tactic) return;
    roster[field] = tactic;
    g_game.message.Send(EGameEvent.TaskAdjustTactics);
    this._DrawTactics(roster);
  }

  private _OnDefenceBtnClick(mode: EDefenceMode): void {
    const roster = this._roster;
    if (!roster || roster.defenceType === mode) return;
    // The level is checked only on switching to advanced defence. If it is refused, the lineup and
    // the marks stay as they were.
    if (mode === EDefenceMode.Primaty && !this._is_other && isAdvancedDefenceLocked()) {
      Application.MessageBoxOk("", TR("Tactics_advanced_locked_tips"));
      return;
    }
    roster.defenceType = mode;
    // Must come before the scrolling below, as it makes the player groups visible. For the default
    // mode it also moves the page back to the top.
    this._UpdateDefenceType(roster);
    // Scrolls to the groups: they begin below the edge of the page, where nobody would notice them
    // appear.
    if (mode === EDefenceMode.Primaty) this.ui.pl_main.scrollBar.value = this.ui.lb_def_set_title.y;
  }

  protected _LacksKeyPlayers(): boolean {
    const clubId = this._key_club_id;
    // An empty list means "not loaded", so a club whose list stays empty is requested again each
    // time. Without a club there is nothing to load, and the answer is false.
    return clubId !== "" && g_game.mgr_roster.GetArrKeyDefence(clubId).length === 0;
  }

  private _OnChangeBtnClick(slot: TacticSlot): void {
    this._OnSaveRoster();
    const isKey = familyOf(slot.type) === EPlayerPosType.Key;
    const isChallenge = UIRosterConfig.roster_type === ERosterType.ChallengeRoster;
    const hasOpponent = this._is_other || isChallenge || UIRosterConfig.match !== undefined;
    const choose = () => this._SendMsg(slot);
    // The chooser lists the key players as soon as it opens, so it has to wait for them: the
    // request gets the opening as its callback. Unlike the request in _FetchKeyPlayers, this one
    // doesn't ask for "noMask".
    if (isKey && this._LacksKeyPlayers()) {
      g_game.mgr_roster.SendGetTeamSeasonOverview(this._key_club_id, choose);
      return;
    }
    // Slots for the club's own players open at any time. A key slot needs somebody to choose from,
    // so without a challenge or a coming match the user gets a message with the end of the season
    // instead.
    if (hasOpponent || !isKey) {
      choose();
      return;
    }
    const seasonEnd = g_game.tools.ConvertTimeDesc(g_game.mgr_role_info.curSessionFinishTime);
    Application.MessageBoxOk("", TR("main_nomatch_tips1", seasonEnd));
  }

  /**
   * Handles the set sent back by the pick-and-roll window. If the scene has closed meanwhile, both
   * steps do nothing.
   */
  private _OnPickRollSave(setId: number): void {
    if (this._roster) this._roster.pickRoll = setId;
    this.RefreshUI();
  }

  private _ModeBoxes(): [EDefenceMode, typeof this.ui.box_def_default][] {
    return [
      [EDefenceMode.Default, this.ui.box_def_default],
      [EDefenceMode.Primaty, this.ui.box_def_primary],
    ];
  }

  private _SlotControls({ type, index }: TacticSlot): { button: Sprite; label: Label } {
    const { ui } = this;
    if (type === EPosType.AtkIn || type === EPosType.AtkOut) {
      // Attack slots have flat names. AtkOut with index 1 gives "atk_out2", and so the controls
      // btn_atk_out2 and lb_atk_out2_title.
      const slot = `atk_${type === EPosType.AtkIn ? "in" : "out"}${index === 0 ? 1 : 2}` as const;
      return { button: ui[`btn_${slot}`], label: ui[`lb_${slot}_title`] };
    }
    // Defence slots are nested in two groups, each holding the watched opponents and their guards.
    // Key2 with index 1 takes the second "box_key" entry of box_key_def2.
    const group =
      type === EPosType.Def1 || type === EPosType.Key1 ? ui.box_key_def1 : ui.box_key_def2;
    const box = numbered(group, familyOf(type) === EPlayerPosType.Key ? "box_key" : "box_def")[
      index
    ];
    return { button: box.btn, label: box.lb };
  }
}

function isAdvancedDefenceLocked(): boolean {
  const row = g_game.zdb.parameter.GetData(ZParameterIndex.TLP_UNLOCK_PRIMARY_DEF_LV);
  // The level in the table is itself enough. With no row the limit is 3, so level 2 is locked and
  // level 3 is not.
  return g_game.mgr_role_info.GetHistoryMaxLeagueLevel() < (row?.Value ?? USUAL_LOCK_LEVEL);
}
