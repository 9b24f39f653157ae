import { g_game } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import type { ProtoPlayer } from "../../../proto/msgprotoclass_qz";
import { QColorRGBA } from "../../../utils/QColorRGBA";
import {
  DNumberOfSecondsPerDay,
  SECONDS_PER_MINUTE,
  spansLeft,
  TimeFrameConverter,
} from "../../common/durations";
import { EFamePlayerType, EPlayerAttr, EPostion } from "../../QGameEnum";
import { formState, injuryState } from "../../tools/playerStates";
import { CheckPlayerSAMedalUpgrade } from "../medals/medalChecks";
import { medalLevel, topMedalLevel } from "../medals/medals";
import {
  EAbilityIdxBySixAttributeSlotId,
  EAbilityIdxBySlotId,
  HUNDREDTHS,
  LOCKED_SLOT,
  POSITION_OF_ABILITY,
} from "./attributes";
import { CPlayerRecord } from "./CPlayerRecord";

const MILLION = 1_000_000;
/** Decides between positions with equal ratings: the first of them in this list wins. */
const POSITION_PRECEDENCE = [EPostion.PF, EPostion.C, EPostion.SF, EPostion.SG, EPostion.PG];

/** A basketball player, of any club. Coaches and the entries of the market's lists extend it. */
export class CPlayerData extends CPlayerRecord {
  get isTrainer(): boolean {
    return false;
  }

  /** The name to show in the current language. */
  get playerName(): string {
    return g_game.tools.GetPlayerDisplayName(this._name, this._playerId);
  }

  get price(): number {
    return this.sell_info?.current_price ?? 0;
  }

  /** Young players cannot be traded until they reach the age in `Spare29`. */
  get untradeable(): boolean {
    return this.playerAge < this.GetSingleAttribute(EPlayerAttr.Spare29);
  }

  /** The icon of his injury, or else of his form; empty if there is nothing to show. */
  get playerStatusIcon(): string {
    return (injuryState(this) ?? formState(this))?.icon ?? "";
  }

  IsInjure(): boolean {
    return this._injure !== 0;
  }

  IsInSell(): boolean {
    return this._inSell !== 0;
  }

  GetIsSelfPlayer(): boolean {
    return this._team_id === g_game.mgr_role_info.role_id;
  }

  IsFame(): boolean {
    return this.fame_type === EFamePlayerType.Fame || this.IsCandidate();
  }

  IsCandidate(): boolean {
    return this.fame_type === EFamePlayerType.Candidate;
  }

  /** Whether the record is that of a retired player or of a coach. */
  get isRetired(): boolean {
    return this.IsFame() || this.isTrainer;
  }

  /** When his auction ends; 0 without one. */
  GetFinishTime(): number {
    return this.sell_info?.finish_time ?? 0;
  }

  GetValueById(index: number, values: readonly number[]): number {
    return values[index] ?? 0;
  }

  /** An attribute in points. */
  GetSingleAttribute(attribute: EPlayerAttr, floored = false): number {
    const points = this._Hundredths(attribute) / HUNDREDTHS;
    return floored ? Math.floor(points) : points;
  }

  GetOverrall(): number {
    return this.GetSingleAttribute(EPlayerAttr.Overall, true);
  }

  GetFloatOverall(): number {
    return this.GetSingleAttribute(EPlayerAttr.Overall);
  }

  GetPotential(): number {
    return this.GetSingleAttribute(EPlayerAttr.Spare20, true);
  }

  /** The two best positions. `POSITION_PRECEDENCE` decides ties. */
  GetPos(): { first: EPostion; second: EPostion } {
    const precedence = (position: EPostion) => POSITION_PRECEDENCE.indexOf(position);
    const [first, second] = this._PositionRatings().sort(
      (a, b) => b.rating - a.rating || precedence(a.position) - precedence(b.position),
    );
    return { first: first.position, second: second.position };
  }

  /**
   * The two best positions, as the roster's player list shows them. Ties go to the position nearer
   * to point guard. `DNP` stands for a position without a rating.
   */
  GetStrPlayerMaxPosAndSecondPos(): [best: EPostion, second: EPostion] {
    const [best = EPostion.DNP, second = EPostion.DNP] = this._PositionRatings()
      .filter(({ rating }) => rating > 0)
      .sort((a, b) => b.rating - a.rating)
      .map(({ position }) => position);
    return [best, second];
  }

  GetNextSalary(): number {
    const coefficient = quietParameter(EParameter.SalaryCoefficient) / MILLION;
    const exponent = quietParameter(EParameter.SalaryExponent) / HUNDREDTHS;
    return Math.trunc(coefficient * this.GetFloatOverall() ** exponent);
  }

  /** His age, and the days until he is a year older: 0 once that is due. */
  GetAgeTipInfo(): { count_days_to_grow: number; now_age: number } {
    const year = quietParameter(EParameter.DaysPerYearOfAge) * DNumberOfSecondsPerDay;
    const count_days_to_grow = spansLeft(this.lastAgeTime + year, DNumberOfSecondsPerDay);
    return { count_days_to_grow, now_age: this._age };
  }

  /** The four skill-medal slots: each a medal's id, `EMPTY_SLOT` or `LOCKED_SLOT`. */
  GetSkill(): number[] {
    return EAbilityIdxBySlotId.map((slot) => this.GetSingleAttribute(slot, true));
  }

  /** The six slots for six-attribute medals, with values like those of `GetSkill`. */
  GetFundamentalSkill(): number[] {
    return EAbilityIdxBySixAttributeSlotId.map((place) => this.GetSingleAttribute(place));
  }

  /** The id of his basic medal, or `LOCKED_SLOT`, for which a server may also send 0. */
  GetBasicMedalSkill(): number {
    return Math.max(LOCKED_SLOT, this.GetSingleAttribute(EPlayerAttr.Spare22));
  }

  /** The level of a medal. `fundamental` is true for all medals except skill medals. */
  GetMedalLevel(medalId: number, fundamental: boolean): number {
    return medalLevel(medalId, fundamental);
  }

  GetMaxLevel(medalId: number, fundamental: boolean): number {
    return topMedalLevel(medalId, fundamental);
  }

  /** Whether the six-attribute medal at a place (1 to 6) can go up a level. Shows no message. */
  IsCoundUpFundamental(medalId: number, fundamental: boolean, place: number): boolean {
    const level = this.GetMedalLevel(medalId, fundamental);
    return (
      CheckPlayerSAMedalUpgrade(this.playerId, place, level + 1, false) &&
      this.GetBasicMedalSkill() !== LOCKED_SLOT &&
      level !== this.GetMaxLevel(medalId, fundamental)
    );
  }

  GetTrainingTimeByMinute(): number {
    return Math.floor(
      TimeFrameConverter.ConvertFrameToSecond(this.training_time) / SECONDS_PER_MINUTE,
    );
  }

  GetTrainingTimeBySecond(): number {
    return Math.round(TimeFrameConverter.ConvertFrameToSecond(this.training_time));
  }

  GetStrColorOfTrainingTime(): string | undefined {
    const minutes = this.GetTrainingTimeByMinute();
    const band = g_game.zdb.training_cyclesubjecttime.rows.find(
      (row) => row.Lowerlimit <= minutes && minutes <= row.Toplimit,
    );
    return band && QColorRGBA.newColorByRGBStr(band.Color2).hexColorStr();
  }

  /**
   * The attribute's value when his daily training began, in hundredths. If none is stored, this and
   * the two methods below return today's value.
   */
  GetTrainingStartAttributeValue(attribute: EPlayerAttr): number {
    return this._training_start_attribute_value || this._Hundredths(attribute);
  }

  GetTrainingtPotential(attribute: EPlayerAttr): number {
    return this._training_potentiale || this._Hundredths(attribute);
  }

  GetTrainingtPotentialMax(attribute: EPlayerAttr): number {
    return this._training_potentiale_max || this._Hundredths(attribute);
  }

  private _Hundredths(attribute: EPlayerAttr): number {
    return this.GetValueById(attribute, this._objN32);
  }

  private _PositionRatings(): { position: EPostion; rating: number }[] {
    return [...POSITION_OF_ABILITY].map(([ability, position]) => ({
      position,
      rating: this._Hundredths(ability),
    }));
  }
}

/** Fills `player` from the message, or a new record if none is given. */
export function readPlayer(msg: ProtoPlayer, player = new CPlayerData()): CPlayerData {
  player.InitFromMsg(msg);
  return player;
}

/** Whether a player may be put into a lineup. */
export function isPlayerUsable(player: CPlayerData | undefined): boolean {
  return player !== undefined && !player.IsInjure() && !player.IsInSell();
}

/** A parameter's value, or 0 if it is missing. Unlike `GetParamVal`, reports nothing then. */
function quietParameter(id: EParameter): number {
  return g_game.zdb.parameter.GetData(id)?.Value ?? 0;
}
