/*
 * Joins what the server says of one activity, its id and end time, with the game's tables, which
 * supply its texts, level, key attribute and pay. The id leads to a row, and the row's level and
 * bonus id lead on to further tables. Where a row is missing, the getters fall back to 0 or an
 * empty text.
 */
import { g_game, TR } from "../../../game/globals";
import type { BusinessActivitiesInfo } from "../../../proto/msgprotoclass_qz";
import { PERCENT } from "../../../utils/numbers";
import type { EPlayerAttr } from "../../QGameEnum";
import { EPlayerAttributeIdForStrKey } from "../players/attributeNames";
import { type BusinessTerms, GUIDE_BUSINESS_LEVEL } from "./businessYield";

/**
 * Attributes with a higher id than this get an empty name.
 */
const LAST_NAMED_ATTRIBUTE = 50;

const textOf = (key: string | undefined) => (key ? TR(key) : "");

/** One business activity, on offer or already started. */
export class BusinessActivityItem {
  readonly activityId: number;
  /** When the activity ends; 0 until players are sent to it. */
  readonly endTime: number;

  constructor(info: BusinessActivitiesInfo) {
    this.activityId = info.ActivityId;
    this.endTime = Number(info.RefreshTime);
  }

  get is_playing(): boolean {
    // Stays true after the end time has passed, as the end time never changes in an item.
    return this.endTime !== 0;
  }

  /** The seconds left. */
  get duration_time(): number {
    // Negative once the end has passed, and also for an activity that hasn't started, whose end
    // time is 0.
    return this.endTime - g_game.GetServerTime();
  }

  get level(): number {
    return this._row?.Para1 ?? 0;
  }

  get is_guide_business_activity(): boolean {
    return this.level === GUIDE_BUSINESS_LEVEL;
  }

  get activityName(): string {
    return textOf(this._row?.Key1);
  }

  get desc(): string {
    return textOf(this._row?.Key2);
  }

  get bonus_desc_key(): string {
    return this._row?.Key3 ?? "";
  }

  get key_attibute_id(): EPlayerAttr {
    return this._row?.Para3 ?? 0;
  }

  get key_attibute_name(): string {
    const id = this.key_attibute_id;
    return id > LAST_NAMED_ATTRIBUTE ? "" : textOf(EPlayerAttributeIdForStrKey.get(id));
  }

  get need_player_number(): number {
    return g_game.zdb.commercial_level.GetData(this.level)?.Number ?? 0;
  }

  get star(): number {
    return g_game.zdb.commercial_level.GetData(this.level)?.Star ?? 0;
  }

  get output_speed_adjustment_parameters(): number {
    // The table holds a percentage: 150 becomes a factor of 1.5, and a missing row gives 0.
    return (g_game.zdb.bonus_list.GetData(this._row?.ShowBonusId ?? 0)?.Number1 ?? 0) / PERCENT;
  }

  get terms(): BusinessTerms {
    return {
      parameter: (id) => g_game.GetParamVal(id),
      payFactor: this.output_speed_adjustment_parameters,
    };
  }

  private get _row() {
    return g_game.zdb.commercial_bonus.GetData(this.activityId);
  }
}
