// How the market's lists are filtered and ordered.
import {
  ETrainerMarketFilterType as CoachFlag,
  ETrainerMarketSortType as CoachSort,
  EPostion,
  ETrainerType,
  ETransferMarketFilterType as Flag,
  ETransferMarketSortType as Sort,
} from "../../QGameEnum";
import { type EMarketAttrFilter, GetAttributeValuesFilterFunc } from "./attributeFilter";
import type { CMarketPlayerInfo } from "./CMarketPlayerInfo";
import type { CMarketTrainer } from "./CMarketTrainer";

type Test<Entry> = (entry: Entry) => boolean;
type Comparator<Entry> = (a: Entry, b: Entry) => number;

/** A sort value, a sum of filter flags, and the attribute filter's kinds with their limits. */
export type ListQuery = [
  sort?: number,
  mask?: number,
  kinds?: readonly EMarketAttrFilter[],
  limits?: readonly number[],
];

/** An auction stays listed for this many seconds after its end. */
const GRACE = 5;

export function FilterTable<Entry>(table: Iterable<Entry>, test?: Test<Entry>): Entry[] {
  return test ? [...table].filter(test) : [...table];
}

export class ListRules<Entry extends CMarketPlayerInfo> {
  /** The test for each mask, cached because the lots are filtered every second. */
  private readonly _map_filter_funcs = new Map<number, Test<Entry>>();

  constructor(
    private readonly _map_sort_funcs: ReadonlyMap<number, Comparator<Entry>>,
    private readonly _testsOf: (mask: number) => Test<Entry>[],
  ) {}

  GetSortFunc(sort: number): Comparator<Entry> | undefined {
    return this._map_sort_funcs.get(sort);
  }

  GetFilterFunc(mask?: number): Test<Entry> | undefined {
    if (!mask) return undefined;
    if (!this._map_filter_funcs.has(mask)) {
      const tests = this._testsOf(mask);
      this._map_filter_funcs.set(mask, (entry) => tests.every((test) => test(entry)));
    }
    return this._map_filter_funcs.get(mask);
  }

  SortAndFilterList(table: Iterable<Entry>, ...query: ListQuery): Entry[] {
    const [sort = Sort.TimeUp, mask, kinds = [], limits = []] = query;
    const entries = FilterTable(table, this.GetFilterFunc(mask));
    const passed = entries.filter(GetAttributeValuesFilterFunc(kinds, limits));
    const compare = this.GetSortFunc(sort);
    return compare ? passed.sort(compare) : passed;
  }
}

/** Two sort orders: ascending for the sort value `up`, and descending for the next value. */
function bothWays<Entry>(up: number, key: (entry: Entry) => number): [number, Comparator<Entry>][] {
  return [
    [up, (a, b) => key(a) - key(b)],
    [up + 1, (a, b) => key(b) - key(a)],
  ];
}

function flagged<Value>(mask: number, table: readonly [flag: number, Value][]): Value[] {
  return table.filter(([flag]) => mask & flag).map(([, value]) => value);
}

/** These flags have the same values on both markets. */
const AUCTION_TESTS: [Flag, Test<CMarketPlayerInfo>][] = [
  [Flag.Marked, (it) => it.GetIsMarked()],
  [Flag.NotMarked, (it) => !it.GetIsMarked()],
  [Flag.Bid, (it) => it.GetIsBid()],
  [Flag.NotBid, (it) => !it.GetIsBid()],
  [Flag.TimeOut, (it) => it.GetSellLeftTime() < -GRACE],
  [Flag.NotTimeOut, (it) => it.GetSellLeftTime() > -GRACE],
];

const PLAYER_TESTS: [Flag, Test<CMarketPlayerInfo>][] = [
  ...AUCTION_TESTS,
  [Flag.Mine, (it) => it.GetIsSelfPlayer()],
  [Flag.Other, (it) => !it.GetIsSelfPlayer()],
  [Flag.DraftLock, (it) => it.lock],
  [Flag.NotDraftLock, (it) => !it.lock],
  [Flag.Sell, (it) => it.playerInSell === 1],
  [Flag.NotSell, (it) => it.playerInSell !== 1],
];

export const POSITION_FLAGS: readonly [Flag, EPostion][] = [
  [Flag.PG, EPostion.PG],
  [Flag.SG, EPostion.SG],
  [Flag.SF, EPostion.SF],
  [Flag.PF, EPostion.PF],
  [Flag.C, EPostion.C],
];

const COACH_KIND_FLAGS: readonly [CoachFlag, ETrainerType][] = [
  [CoachFlag.OutsideScoring, ETrainerType.OutsideScoring],
  [CoachFlag.InsideScoring, ETrainerType.InsideScoring],
  [CoachFlag.OutsideDefense, ETrainerType.OutsideDefense],
  [CoachFlag.InsideDefense, ETrainerType.InsideDefense],
  [CoachFlag.Playmaking, ETrainerType.Playmaking],
  [CoachFlag.Rebounding, ETrainerType.Rebounding],
];

/** A player has to match one of the selected positions, and every other selected flag. */
export const PLAYER_RULES = new ListRules<CMarketPlayerInfo>(
  new Map<number, Comparator<CMarketPlayerInfo>>([
    [Sort.Scouted, (a, b) => Number(b.scouted) - Number(a.scouted) || a.finishTime - b.finishTime],
    ...bothWays<CMarketPlayerInfo>(Sort.AgeUp, (it) => it.playerAge),
    ...bothWays<CMarketPlayerInfo>(Sort.OverallUp, (it) => it.overall),
    ...bothWays<CMarketPlayerInfo>(Sort.PotentialUp, (it) => Math.max(it.overall, it.potential)),
    ...bothWays<CMarketPlayerInfo>(Sort.PriceUp, (it) => it.price),
    ...bothWays<CMarketPlayerInfo>(Sort.TimeUp, (it) => it.finishTime),
    ...bothWays<CMarketPlayerInfo>(Sort.HeightUp, (it) => it.playerHeight),
    ...bothWays<CMarketPlayerInfo>(Sort.BMIUp, (it) => it.playerBmi),
    ...bothWays<CMarketPlayerInfo>(Sort.DraftLockUp, (it) => it.lockIndex),
  ]),
  (mask) => {
    const tests = flagged(mask, PLAYER_TESTS);
    const positions = flagged(mask, POSITION_FLAGS);
    if (positions.length === 0) return tests;
    return [...tests, ({ pos1, pos2 }) => positions.includes(pos1) || positions.includes(pos2)];
  },
);

/**
 * A coach has to match every selected kind. He has only one, so nobody is listed if two kinds are
 * selected. With `AllPos`, coaches of any kind are listed.
 */
export const COACH_RULES = new ListRules<CMarketTrainer>(
  new Map([
    ...bothWays<CMarketTrainer>(CoachSort.TrainLevelUp, (it) => it.trainer_level),
    ...bothWays<CMarketTrainer>(CoachSort.PriceUp, (it) => it.price),
    ...bothWays<CMarketTrainer>(CoachSort.TimeUp, (it) => it.finishTime),
  ]),
  (mask) => {
    const isAnyKind = (mask & CoachFlag.AllPos) === CoachFlag.AllPos;
    const kinds = isAnyKind ? [] : flagged(mask, COACH_KIND_FLAGS);
    return [
      ...flagged(mask, AUCTION_TESTS),
      (it) => kinds.every((kind) => kind === it.trainer_type),
    ];
  },
);
