import { clock } from "../../engine";
import { GameManager } from "./GameManager";
import type { WaittingMask } from "./mask/WaittingMask";

/**
 * Blocks input while the user waits for a request or a load. Every caller must close its mask
 * again, also after a failure.
 */
export class WaittingMaskManager extends GameManager {
  private readonly _open = new Map<number, { tag: string; sceneId: number }>();
  private readonly _masks = new Map<number, WaittingMask>();
  /** Starts at the current time, so that ids from before a restart match no mask after it. */
  private _next_id = Math.floor(clock.now());

  /** The callers whose masks are open. */
  get openTags(): string[] {
    return [...this._open.values()].map(({ tag }) => tag);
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
    this._open.set(id, { tag, sceneId });
    this._masks.get(sceneId)?.Open();
    return id;
  }

  /** Returns whether the mask was open. Unknown ids are ignored. */
  CloseMask(id: number | undefined): boolean {
    const opening = id === undefined ? undefined : this._open.get(id);
    if (id === undefined || !opening) return false;
    this._open.delete(id);
    this._masks.get(opening.sceneId)?.Close();
    return true;
  }
}
