import { clock, initiative } from "../../engine";
import { GameManager } from "./GameManager";
import type { WaittingMask } from "./mask/WaittingMask";

/**
 * Blocks input while requests and loads run that the player has set off: what the game does by itself
 * never holds him up. Whoever opens a mask closes it on every way out.
 */
export class WaittingMaskManager extends GameManager {
  private readonly _open = new Map<number, { tag: string; sceneId: number; blocks: boolean }>();
  private readonly _masks = new Map<number, WaittingMask>();
  /** Starts from the time, so that an id from before a restart closes nothing after it. */
  private _next_id = Math.floor(clock.now());

  /** Who holds a mask open now, for tracing. */
  get openTags(): string[] {
    return [...this._open.values()].flatMap(({ tag, blocks }) => (blocks ? tag : []));
  }

  Initialize(): void {}

  Destroy(): void {
    for (const mask of this._masks.values()) mask.Destroy();
    this._masks.clear();
    this._open.clear();
  }

  SetMask(sceneId: number, mask: WaittingMask): void {
    this._masks.get(sceneId)?.Destroy();
    this._masks.set(sceneId, mask);
  }

  /** `tag` names the caller. Answers the id to close the mask with. */
  OpenMask(tag: string, sceneId = 0): number {
    const id = this._next_id++;
    const blocks = initiative.isPlayers;
    this._open.set(id, { tag, sceneId, blocks });
    if (blocks) this._masks.get(sceneId)?.Open();
    return id;
  }

  /** Tells whether it was open; any other id is ignored. */
  CloseMask(id: number | undefined): boolean {
    const opening = id === undefined ? undefined : this._open.get(id);
    if (id === undefined || !opening) return false;
    this._open.delete(id);
    if (opening.blocks) this._masks.get(opening.sceneId)?.Close();
    return true;
  }
}
