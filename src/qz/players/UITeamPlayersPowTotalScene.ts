import type { ProgressBar, Scene } from "../../engine";
import { clamp } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { PERCENT, ratio } from "../../utils/numbers";
import { HUNDREDTHS } from "../data/players/attributes";

type LineName = `box_pow_${2 | 3 | 4}`;
type SharedControls = Pick<
  Layout<"scene/market_tap04_rookie">,
  "lb_base_pow" | "list_pow" | LineName
>;
type PartCell = Cell<"scene/basketballer_tap01", "list_pow">;

export enum ESide {
  Left = 1,
  Right = 2,
}

export const SIDES = [ESide.Left, ESide.Right];

/** An attribute as the tab shows it, in whole points. Only a main one has parts. */
export interface AttributeEntry {
  id: number;
  key: string;
  ability: number;
  potential: number;
  parts: AttributeEntry[];
}

/** The two main attributes that share a line. */
export type AttributePair = Partial<Record<ESide, AttributeEntry>>;

const BASE_LINE = 1;
/** Shown for a record that came without potentials. */
const UNKNOWN_POTENTIAL = 30;
const TOP_OF_RING = 270;

/**
 * The common part of the attribute tab and a rookie's report: the rings in the first line, and the
 * bars of the main attributes below.
 */
export abstract class UITeamPlayersPowTotalScene<
  L extends Scene & SharedControls,
> extends UIScene<L> {
  protected abstract _AddMainAttributeItem(line: number, pair: AttributePair): void;

  /** Draws attributes, which are given in hundredths of a point. */
  protected _RefreshAttributes(attributes: readonly number[]): void {
    for (const [line, pair] of this._GetPreAttribute(attributes)) {
      if (line === BASE_LINE) this._RefreshBaseItems(pair[ESide.Left]);
      else this._AddMainAttributeItem(line, pair);
    }
  }

  /** The attributes to show, by line. The club's best league so far decides which are unlocked. */
  protected _GetPreAttribute(attributes: readonly number[]): Map<number, AttributePair> {
    const points = (attribute: number) => Math.floor((attributes[attribute] ?? 0) / HUNDREDTHS);
    const lines = new Map<number, AttributePair>();
    const mains = new Map<number, AttributeEntry>();
    for (const row of g_game.zdb.attribute_display.rows) {
      const side = row["Right/left"];
      if (side === 0 || leagueLevel() < row.UnlockLevel) continue;
      const potential = points(row.PotentialID);
      const entry: AttributeEntry = {
        id: row.Id,
        key: row.IndexName,
        ability: points(row.AbilityID),
        potential: potential > 1 ? potential : UNKNOWN_POTENTIAL,
        parts: [],
      };
      if (row.IsParent === 1) {
        mains.set(row.Id, entry);
        lines.set(row.ParentLine, { ...lines.get(row.ParentLine), [side]: entry });
      } else {
        mains.get(row.Parent)?.parts.push(entry);
      }
    }
    return lines;
  }

  protected _RefreshBaseItems(base: AttributeEntry | undefined): void {
    this.ui.lb_base_pow.text = `${TR("common_ability_overall_athletics")}: ${base?.ability ?? 0}`;
    this.ListUpdateCallback(this.ui.list_pow, this._UpdateItem).array = base?.parts ?? [];
  }

  protected _UpdateItem(cell: PartCell, _index: number, { key, ability }: AttributeEntry): void {
    cell.lb_pow_name.text = TR(key);
    cell.lb_pow_num.text = String(ability);
    const degrees = Math.floor((Math.min(ability, PERCENT) / PERCENT) * 360);
    cell.spt_loop.sectorMask = { from: TOP_OF_RING - degrees, to: TOP_OF_RING };
  }

  protected _MainRefresh(line: number, pair: AttributePair): void {
    for (const side of SIDES) {
      const entry = pair[side];
      if (entry) this._MainRefreshSide(line, entry, side);
    }
  }

  protected _MainRefreshSide(line: number, entry: AttributeEntry, side: ESide): void {
    const box: SharedControls[LineName] = this._LineBox(line);
    const { key, ability, potential } = entry;
    const scale = Math.max(leagueLimit(true), potential, ability);
    box[`lb_pow${side}_name`].text = TR(key);
    box[`lb_pow${side}_num`].text = `${ability}/${potential}`;
    this._DrawBar(box[`pgb_pow${side}`], ability, scale, side, true);
    this.SetPgb(box[`pgb_pow_bg${side}`], Math.max(ability, potential), scale);
  }

  protected _DrawBar(bar: ProgressBar, value: number, scale: number, side: ESide, main: boolean) {
    const prefix = this._GetAttributeLevelSprite(value, side === ESide.Left, main);
    if (bar.bar) bar.bar.skin = prefix ? `ui/basic/${prefix}progress.png` : "";
    this.SetPgb(bar, value, scale);
  }

  /** The prefix of a bar picture's name. Its colour rates the value against the league's limit. */
  protected _GetAttributeLevelSprite(value: number, left: boolean, main: boolean): string {
    const percent = Math.floor(clamp(ratio(value * PERCENT, leagueLimit(main)), 0, PERCENT));
    const band = g_game.zdb.attribute_display_color.rows.find(
      (row) => row.AttributeMin <= percent && percent <= row.AttributeMax,
    );
    return (left ? band?.ColorLeft : band?.ColorRight) ?? "";
  }

  protected _LineBox(line: number): L[LineName] {
    const box = this.ui[`box_pow_${line}` as LineName];
    if (!box) throw new Error(`${this.file} has no box for attribute line ${line}`);
    return box;
  }
}

function leagueLevel(): number {
  return g_game.mgr_role_info.GetHistoryMaxLeagueLevel();
}

/**
 * The limit against which attributes are rated. It depends on the club's best league so far. `main`
 * is false for a part of a main attribute.
 */
export function leagueLimit(main: boolean): number {
  const { attribute_limit_league, league_list } = g_game.zdb;
  const level = leagueLevel();
  const limit = main
    ? attribute_limit_league.GetData(level)?.Limit
    : league_list.GetData(level)?.TrainingMax;
  return limit ?? 0;
}
