/*
 * Keeps the two lists of auras in step with the players on the court. Draw does nothing unless
 * Start or Invalidate has marked the lists stale; then it looks up the medals of those players,
 * reduces them to one per kind and fills a fixed number of slots.
 */
import type { List } from "../../../engine";
import { drawCellsWith } from "../../../engine";
import { g_game } from "../../../game/globals";
import type { Cell } from "../../../ui";
import { LOCKED_SLOT } from "../../data/players/attributes";
import { RefreshSkillMedal } from "../../medals/medalDrawing";
import type { FrameState, MatchReplay } from "../MatchReplay";
import { ON_COURT } from "../record/format";
import type { MatchLayout, MatchView } from "./MatchView";

const SLOTS = 6;
const LOCKED_ALPHA = 0.18;

/** The auras that each team has on the court. */
export class AuraLists implements MatchView {
  private _is_stale = true;

  constructor(private readonly _ui: MatchLayout) {
    for (const list of [_ui.lst_medal_home, _ui.lst_medal_away]) drawCellsWith(list, drawSlot);
  }

  Start(): void {
    this.Invalidate();
  }

  /** Redraws the lists at the next tick, as there may be other players on the court. */
  Invalidate(): void {
    this._is_stale = true;
  }

  Draw({ feildPlayer }: FrameState, replay: MatchReplay): void {
    if (!this._is_stale) return;
    this._is_stale = false;
    const { AuraMedalList } = replay.GetMatchHead();
    // Player indexes start at 1, so index 1 reads the first entry of AuraMedalList. The first
    // ON_COURT of them are the home team's.
    const medals = feildPlayer.map((index) => AuraMedalList[index - 1]);
    fill(this._ui.lst_medal_home, medals.slice(0, ON_COURT));
    fill(this._ui.lst_medal_away, medals.slice(ON_COURT));
  }
}

/** Shows the best aura of each kind. */
function fill(list: List, medals: readonly number[]): void {
  const bestOfKind = new Map<number, number>();
  for (const id of medals) {
    const kind = g_game.zdb.honorskill.GetData(id)?.AddAttributeID1;
    if (kind === undefined || !g_game.mgr_medal_illustrations.IsAuraBySpecialSkillId(kind))
      continue;
    // The higher id counts as the better one: of 1203 and 1205 of one kind, 1205 stays.
    bestOfKind.set(kind, Math.max(id, bestOfKind.get(kind) ?? 0));
  }
  const auras = [...bestOfKind.values()];
  // Two auras leave four locked slots; from the seventh on, auras are dropped.
  list.array = Array.from({ length: SLOTS }, (_, slot) => auras[slot] ?? LOCKED_SLOT);
}

function drawSlot(
  cell: Cell<"scene/game_match", "lst_medal_home">,
  _index: number,
  medal: number,
): void {
  RefreshSkillMedal(cell.spt_frame, cell.spt_icon, medal);
  // Set both ways, since a cell may be drawn again with another medal.
  cell.alpha = medal === LOCKED_SLOT ? LOCKED_ALPHA : 1;
}
