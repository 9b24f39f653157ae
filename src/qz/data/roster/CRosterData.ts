import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import { ObjN32, ObjN64, type ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { PER_MILLE } from "../../../utils/numbers";
import { ERosterKeyPoint, ETacticType } from "../../QGameEnum";
import { CKeyDefence, type KeyDefenceJSON } from "./CKeyDefence";
import { ATTACKERS_OF_A_KIND, LINEUP_SLOTS, MATCH_MINUTES, NO_PLAYER, sameLeading } from "./lineup";

const DEFAULT_PICK_ROLL = 1;
const OPTIONS = [
  "tacDef",
  "tacOff",
  "pickRoll",
  "ignoreFoul",
  "ignoreGarbageTime",
  "moraleLevel",
  "defenceType",
] as const;

/** The stored form of a roster. `CRosterData` has the same fields. */
export interface RosterJSON {
  arrAllPlayerId: string[];
  arrStartPlayerId: string[];
  arrBenchPlayerId: string[];
  arrStaminaPer: number[];
  tacOff: number;
  tacDef: number;
  pickRoll?: unknown;
  _ignoreFoul: number;
  _ignoreGarbageTime: number;
  _moraleLevel: number;
  _curMorale: number;
  defenceType: number;
  arrPaintAttacker: string[];
  arrPerimeterAttacker: string[];
  arrKeyDefence: KeyDefenceJSON[];
}

/** One team's lineup and tactics. The fields' names and order are those of its stored form. */
export class CRosterData implements RosterJSON {
  /** Starters, substitutes and reserves, each once. */
  arrAllPlayerId: string[] = [];
  arrStartPlayerId: string[] = [];
  /** The substitute for the starter at the same index. One player may fill several places. */
  arrBenchPlayerId: string[] = [];
  /** The starters' minutes. Their substitutes play the rest. */
  arrStaminaPer: number[] = [];
  tacOff = 0;
  tacDef = 0;
  /** A row of `pickroll_set`. */
  pickRoll = DEFAULT_PICK_ROLL;
  _ignoreFoul = 0;
  _ignoreGarbageTime = 0;
  _moraleLevel = 0;
  _curMorale = 0;
  /** 1 if the key-defence groups are in use. */
  defenceType = 0;
  arrPaintAttacker: string[] = [];
  arrPerimeterAttacker: string[] = [];
  arrKeyDefence: CKeyDefence[] = [];
  /** The attackers as last loaded. Editing the lists above doesn't change this map. */
  private readonly _mapRosterKeyPlayer = new Map<ERosterKeyPoint, string>();

  get ignoreFoul(): number {
    return this._ignoreFoul;
  }

  set ignoreFoul(value: number) {
    this._ignoreFoul = value;
  }

  get ignoreGarbageTime(): number {
    return this._ignoreGarbageTime;
  }

  set ignoreGarbageTime(value: number) {
    this._ignoreGarbageTime = value;
  }

  /** An `EDefensiveInstensity`. */
  get moraleLevel(): number {
    return this._moraleLevel;
  }

  set moraleLevel(value: number) {
    this._moraleLevel = value;
  }

  get curMorale(): number {
    return this._curMorale;
  }

  set curMorale(value: number) {
    this._curMorale = value;
  }

  /** The reserves: in the roster, but neither starting nor on the bench. */
  get arrSubsPlayerId(): string[] {
    return this.arrAllPlayerId.filter(
      (id) => !this.arrStartPlayerId.includes(id) && !this.arrBenchPlayerId.includes(id),
    );
  }

  /** Fills the roster from the message, in which it first corrects impossible minutes. */
  InitFromMsg(msg: ProtoRoster): void {
    for (const entry of msg.StaminaPerArray) entry.Value = soundMinutes(entry.Value);
    const members = new Set(valuesOf(msg.AllPlayersArray));
    members.delete(NO_PLAYER);
    this.arrAllPlayerId = [...members];
    this.arrStartPlayerId = valuesOf(msg.StartPlayersArray);
    this.arrBenchPlayerId = valuesOf(msg.BenchPlayersArray);
    this.arrStaminaPer = valuesOf(msg.StaminaPerArray);
    this.tacOff = msg.TacOff;
    this.tacDef = msg.TacDef;
    this.pickRoll = msg.PickRoll;
    this._ignoreFoul = msg.IgnoreFoul;
    this._ignoreGarbageTime = msg.IgnoreGarbageTime;
    this._moraleLevel = msg.MoraleLevel;
    this._curMorale = msg.CurMorale;
    this.defenceType = msg.DefenceType;
    this.arrPaintAttacker = valuesOf(msg.PaintAttacker.ObjN64Array);
    this.arrPerimeterAttacker = valuesOf(msg.PerimeterAttacker.ObjN64Array);
    this.arrKeyDefence = msg.KeyDefenceArray.map((entry) => {
      const group = new CKeyDefence();
      group.InitFromMsg(entry);
      return group;
    });
    this._EnterKeyPoints();
  }

  /** Copies a stored roster. Throws if one of its lists is missing. */
  UpdateByRosterData(source: RosterJSON): void {
    this.arrAllPlayerId = [...source.arrAllPlayerId];
    this.arrStartPlayerId = [...source.arrStartPlayerId];
    this.arrBenchPlayerId = [...source.arrBenchPlayerId];
    this.arrStaminaPer = [...source.arrStaminaPer];
    this.tacOff = source.tacOff;
    this.tacDef = source.tacDef;
    this.pickRoll = typeof source.pickRoll === "number" ? source.pickRoll : DEFAULT_PICK_ROLL;
    this._ignoreFoul = source._ignoreFoul;
    this._ignoreGarbageTime = source._ignoreGarbageTime;
    this._moraleLevel = source._moraleLevel;
    this._curMorale = source._curMorale;
    this.defenceType = source.defenceType;
    this.arrPaintAttacker = [...source.arrPaintAttacker];
    this.arrPerimeterAttacker = [...source.arrPerimeterAttacker];
    this.arrKeyDefence = source.arrKeyDefence.map((entry) => {
      const group = new CKeyDefence();
      group.InitFromData(entry);
      return group;
    });
    this._EnterKeyPoints();
  }

  /** Fills and returns the message. It must be empty, as its lists are appended to. */
  FillMsg(msg: ProtoRoster): ProtoRoster {
    const ids = (list: string[]) => list.map((Value) => new ObjN64({ Value }));
    msg.AllPlayersArray.push(...ids(this.arrAllPlayerId));
    msg.StartPlayersArray.push(...ids(this.arrStartPlayerId));
    msg.BenchPlayersArray.push(...ids(this.arrBenchPlayerId));
    msg.StaminaPerArray.push(...this.arrStaminaPer.map((Value) => new ObjN32({ Value })));
    msg.TacOff = this.tacOff;
    msg.TacDef = this.tacDef;
    msg.PickRoll = this.pickRoll;
    msg.IgnoreFoul = this._ignoreFoul;
    msg.IgnoreGarbageTime = this._ignoreGarbageTime;
    msg.MoraleLevel = this._moraleLevel;
    msg.CurMorale = this._curMorale;
    msg.DefenceType = this.defenceType;
    msg.KeyDefenceArray.push(...this.arrKeyDefence.map((group) => group.FillToProto()));
    msg.PaintAttacker.ObjN64Array.push(...ids(this.arrPaintAttacker));
    msg.PerimeterAttacker.ObjN64Array.push(...ids(this.arrPerimeterAttacker));
    return msg;
  }

  /** Removes players from the roster and from all tactical roles. Returns whether it found any. */
  RemovePlayers(isGone: (id: string) => boolean): boolean {
    const isPlaced = (id: string) => id === NO_PLAYER || !isGone(id);
    const defenders = this.arrKeyDefence.map((group) => group.arr_my_player);
    const parts = [this.arrPaintAttacker, this.arrPerimeterAttacker, ...defenders];
    const lists = [this.arrStartPlayerId, this.arrBenchPlayerId, ...parts];
    const isWhole = [this.arrAllPlayerId, ...lists].every((ids) => ids.every(isPlaced));
    for (const ids of lists) {
      for (const [place, id] of ids.entries()) if (!isPlaced(id)) ids[place] = NO_PLAYER;
    }
    this.arrAllPlayerId = this.arrAllPlayerId.filter(isPlaced);
    return !isWhole;
  }

  /** Sets balanced tactics, and clears the roles of single players. Used for lineups that the game makes up. */
  ResetTactics(): void {
    this.tacOff = this.tacDef = ETacticType.Equilibria;
    this.defenceType = 0;
    this._ignoreFoul = this._ignoreGarbageTime = 1;
    const groups = this.arrKeyDefence.flatMap((it) => [it.arr_key_player, it.arr_my_player]);
    for (const ids of [this.arrPaintAttacker, this.arrPerimeterAttacker, ...groups])
      ids.fill(NO_PLAYER);
  }

  ForgetKeyPlayers(): void {
    for (const group of this.arrKeyDefence) group.InitKeyPlayerArray();
  }

  toJSON(): object {
    return { ...this, _mapRosterKeyPlayer: Object.fromEntries(this._mapRosterKeyPlayer) };
  }

  /**
   * Whether saving this over `other` would change nothing. Ignores `curMorale`, because the server
   * sets it.
   */
  IsEqual(other: CRosterData): boolean {
    return (
      this.arrAllPlayerId.length === other.arrAllPlayerId.length &&
      this.arrAllPlayerId.every((id) => other.arrAllPlayerId.includes(id)) &&
      sameLeading(LINEUP_SLOTS, this.arrStartPlayerId, other.arrStartPlayerId) &&
      sameLeading(LINEUP_SLOTS, this.arrBenchPlayerId, other.arrBenchPlayerId) &&
      sameLeading(LINEUP_SLOTS, this.arrStaminaPer, other.arrStaminaPer) &&
      sameLeading(ATTACKERS_OF_A_KIND, this.arrPaintAttacker, other.arrPaintAttacker) &&
      sameLeading(ATTACKERS_OF_A_KIND, this.arrPerimeterAttacker, other.arrPerimeterAttacker) &&
      this.arrKeyDefence.every((group, i) => other.arrKeyDefence[i]?.CheckIsEqual(group)) &&
      OPTIONS.every((option) => this[option] === other[option])
    );
  }

  GetAllPlayerCount(): number {
    return this.arrAllPlayerId.length;
  }

  GetAllPlayerAt(index: number): string | undefined {
    return this.arrAllPlayerId[index];
  }

  GetStartPlayerCount(): number {
    return this.arrStartPlayerId.length;
  }

  GetStartPlayerAt(slot: number): string | undefined {
    return this.arrStartPlayerId[slot];
  }

  GetBenchPlayerCount(): number {
    return this.arrBenchPlayerId.length;
  }

  GetBenchPlayerAt(slot: number): string | undefined {
    return this.arrBenchPlayerId[slot];
  }

  GetStaminaPerCount(): number {
    return this.arrStaminaPer.length;
  }

  /** The starter's minutes. An impossible value is repaired in the record. */
  GetStaminaPerAt(slot: number): number {
    const minutes = soundMinutes(this.arrStaminaPer[slot]);
    if (slot in this.arrStaminaPer) this.arrStaminaPer[slot] = minutes;
    return minutes;
  }

  /** Which row of `defensive_intensity_morale`, counted from 1, has the club's current morale. */
  GetDefenceMoraleId(): number | undefined {
    const { rows } = g_game.zdb.defensive_intensity_morale;
    const index = rows.findIndex((row) => row.Value === this._curMorale);
    return index < 0 ? undefined : index + 1;
  }

  /** What the morale adds to the defence at an intensity, with one decimal; empty if unknown. */
  GetDefenceMoraleEffect(level: number): string {
    const { defensive_intensity_morale, defensive_intensity_level } = g_game.zdb;
    const id = this.GetDefenceMoraleId();
    const morale = id === undefined ? undefined : defensive_intensity_morale.GetData(id);
    if (!morale) return "";
    const share = defensive_intensity_level.GetData(level)?.Effect ?? PER_MILLE;
    return ((morale.Effect * share) / PER_MILLE).toFixed(1);
  }

  GetRosterKeyPlayerIdByType(point: ERosterKeyPoint): string | undefined {
    return this._mapRosterKeyPlayer.get(point);
  }

  private _EnterKeyPoints(): void {
    for (const [index, id] of this.arrPaintAttacker.entries()) {
      this._mapRosterKeyPlayer.set(ERosterKeyPoint.AtkInFirst + index, id);
    }
    for (const [index, id] of this.arrPerimeterAttacker.entries()) {
      this._mapRosterKeyPlayer.set(ERosterKeyPoint.AtkOutFirst + index, id);
    }
  }
}

function soundMinutes(minutes = 0): number {
  const isSound = minutes > 0 && minutes <= MATCH_MINUTES;
  return isSound ? minutes : g_game.GetParamVal(ZParameterIndex.TLP_DEFAULT_STAMINA_TIME);
}
