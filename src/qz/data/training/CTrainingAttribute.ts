import { g_game, TR } from "../../../game/globals";
import { HUNDREDTHS } from "../players/attributes";

const LEFT_SIDE = 1;

/** The change of one attribute in a training report. Takes hundredths, and returns points. */
export class CTrainingAttribute {
  private readonly _key: string;
  private readonly _is_left: boolean;
  private readonly _is_valid: boolean;

  constructor(
    private readonly _attribute_id: number,
    private readonly _old_value: number,
    private readonly _new_value: number,
  ) {
    const row = g_game.zdb.attribute_display.rows.find((it) => it.AbilityID === _attribute_id);
    this._key = row?.IndexName ?? "";
    this._is_left = row?.["Right/left"] === LEFT_SIDE;
    this._is_valid =
      row !== undefined && row.UnlockLevel <= g_game.mgr_role_info.GetHistoryMaxLeagueLevel();
  }

  GetAttributeId(): number {
    return this._attribute_id;
  }

  GetOldValue(): number {
    return Math.floor(this._old_value / HUNDREDTHS);
  }

  GetNewValue(): number {
    return Math.floor(this._new_value / HUNDREDTHS);
  }

  GetIncrement(): number {
    return this.GetNewValue() - this.GetOldValue();
  }

  GetStrByAttriId(): string {
    return this._key && TR(this._key);
  }

  IsLeft(): boolean {
    return this._is_left;
  }

  /** Whether the club has come far enough to see this attribute. */
  IsValid(): boolean {
    return this._is_valid;
  }

  /**
   * The value at which the attribute's bar is full: the training limit one league above the best
   * that the club has reached.
   */
  GetAttributeMax(): number {
    const nextLevel = g_game.mgr_role_info.GetHistoryMaxLeagueLevel() + 1;
    return g_game.zdb.league_list.GetData(nextLevel)?.TrainingMax ?? 0;
  }
}
