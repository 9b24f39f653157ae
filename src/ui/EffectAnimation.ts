import { type Sprite, type TweenHandle, tween } from "../engine";

type Property = "x" | "y" | "scaleX" | "scaleY" | "rotation" | "alpha";
type Keyframe = readonly [frame: number, value: number];

export interface EffectData {
  frameRate: number;
  /** The picture that the effect was made for. The effect can play on any other node too. */
  sprite?: Partial<Sprite>;
  /** Keyframes in ascending order; the value moves evenly from each to the next. */
  tracks: Partial<Record<Property, readonly Keyframe[]>>;
}

/** Moves the properties of a target node through keyframes. */
export class EffectAnimation {
  target: Sprite | undefined;
  /** Called at the end of every pass. */
  onComplete: (() => void) | undefined;
  private motion: TweenHandle | undefined;

  constructor(readonly effectData: EffectData) {}

  get lastFrame(): number {
    const keyframes = Object.values(this.effectData.tracks).flat();
    return Math.max(0, ...keyframes.map(([frame]) => frame));
  }

  play(start: number, loop: boolean): void {
    this.stopAt(start);
    const playhead = { frame: start };
    const ms = ((this.lastFrame - start) * 1000) / this.effectData.frameRate;
    this.motion = tween(playhead, { frame: this.lastFrame }, ms, {
      onUpdate: () => this.show(playhead.frame),
      onComplete: () => {
        if (loop && !this.target?.destroyed) this.play(0, true);
        this.onComplete?.();
      },
    });
  }

  stopAt(frame: number): void {
    this.motion?.stop();
    this.show(frame);
  }

  clear(): void {
    this.motion?.stop();
    this.target = undefined;
    this.onComplete = undefined;
  }

  private show(frame: number): void {
    for (const [property, keyframes] of Object.entries(this.effectData.tracks)) {
      if (this.target) this.target[property as Property] = valueAt(keyframes, frame);
    }
  }
}

function valueAt(keyframes: readonly Keyframe[], frame: number): number {
  const [from, start] = keyframes.findLast(([at]) => at <= frame) ?? keyframes[0];
  const [to, end] = keyframes.find(([at]) => at > frame) ?? [from, start];
  return to === from ? start : start + ((end - start) * (frame - from)) / (to - from);
}
