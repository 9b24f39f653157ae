import { clock } from "../clock";
import type { Sprite } from "./Sprite";

/** No tap looks further back than this, in milliseconds. */
const MEMORY_MS = 1000;

/** What decides whether a node is there. */
export type Presence = Pick<Sprite, "visible" | "children">;

interface Change {
  subject: object;
  /** When it was drawn; until then, the time of the frame in which it was made. */
  time: number;
  isDrawn: boolean;
  /** Missing when the subject has only taken on a new meaning. */
  before?: Presence;
}

/**
 * What has come, gone or taken on a new meaning on the stage of late, so that a tap can be held
 * against what its player saw. Times are those of `clock.uptime`.
 */
class RecentChanges {
  private changes: Change[] = [];
  private isPaused = false;
  /** What changes after a frame comes later than all that it has drawn. */
  private drawnAt = 0;

  /** When something changed, from the oldest to the latest. */
  get times(): number[] {
    return [...new Set(this.changes.map(({ time }) => time))];
  }

  note(subject: object, before?: Presence): void {
    if (this.isPaused) return;
    const time = Math.max(clock.uptime, this.drawnAt);
    while (this.changes[0]?.time < time - MEMORY_MS) this.changes.shift();
    this.changes.push({ subject, time, isDrawn: false, before });
  }

  /** Makes changes that are no news to the player. */
  unnoticed(change: () => void): void {
    const { isPaused } = this;
    this.isPaused = true;
    try {
      change();
    } finally {
      this.isPaused = isPaused;
    }
  }

  /** Nobody sees a change before the end of its frame, which may take a slow device a while. */
  drawn(time: number): void {
    this.drawnAt = time;
    for (let index = this.changes.length - 1; !(this.changes[index]?.isDrawn ?? true); index--) {
      Object.assign(this.changes[index], { time, isDrawn: true });
    }
  }

  /** Whether the subject has come to mean something else after that time. */
  isRenewed(subject: object, since: number): boolean {
    return this.changes.some((it) => !it.before && it.subject === subject && it.time > since);
  }

  /** How the nodes were at that time. */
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
