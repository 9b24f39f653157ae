import { clock } from "../clock";
import type { Sprite } from "./Sprite";

/** Changes are remembered for at least this many milliseconds, which is enough for a short tap. */
const MEMORY_MS = 1000;

/** The properties through which a node and its children appear and disappear. */
export type Presence = Pick<Sprite, "visible" | "children">;

interface Change {
  subject: object;
  /** When the change was drawn. Until then, when it was made. */
  time: number;
  isDrawn: boolean;
  /**
   * The subject's `visible` and `children` before the change. Missing if something else has
   * changed, such as the item that a list row shows.
   */
  before?: Presence;
}

/**
 * Remembers what has recently appeared, disappeared or changed its meaning on the stage, such as a
 * list row that now shows another item. A tap can then be compared with what the user saw. Times
 * are those of `clock.uptime`.
 */
class RecentChanges {
  private changes: Change[] = [];
  private isPaused = false;
  /**
   * When the last frame was drawn. New changes are dated no earlier than this, even if
   * `clock.uptime` still holds the start of that frame.
   */
  private drawnAt = 0;

  /** The times of the remembered changes, oldest first. */
  get times(): number[] {
    return [...new Set(this.changes.map(({ time }) => time))];
  }

  note(subject: object, before?: Presence): void {
    if (this.isPaused) return;
    const time = Math.max(clock.uptime, this.drawnAt);
    while (this.changes[0]?.time < time - MEMORY_MS) this.changes.shift();
    this.changes.push({ subject, time, isDrawn: false, before });
  }

  /** Runs `change` without remembering what it changes, as none of it surprises the user. */
  unnoticed(change: () => void): void {
    const { isPaused } = this;
    this.isPaused = true;
    try {
      change();
    } finally {
      this.isPaused = isPaused;
    }
  }

  /**
   * Call this when a frame has been drawn. All changes since the last frame get this time: the
   * user couldn't see them earlier, and a slow device may take a while to draw.
   */
  drawn(time: number): void {
    this.drawnAt = time;
    for (let index = this.changes.length - 1; !(this.changes[index]?.isDrawn ?? true); index--) {
      Object.assign(this.changes[index], { time, isDrawn: true });
    }
  }

  /**
   * Whether `note` has recorded a change of the subject since that time, other than in `visible` or
   * `children`. A list row may now show another item, for example.
   */
  isRenewed(subject: object, since: number): boolean {
    return this.changes.some((it) => !it.before && it.subject === subject && it.time > since);
  }

  /** Gives the state that each node had at that time. */
  presenceAt(since: number): (node: Sprite) => Presence {
    const former = new Map<object, Presence>();
    for (const { subject, time, before } of this.changes) {
      if (before && time > since && !former.has(subject)) former.set(subject, before);
    }
    return (node) => former.get(node) ?? node;
  }

  reset(): void {
    this.changes = [];
    this.drawnAt = 0;
  }
}

export const recent = new RecentChanges();
