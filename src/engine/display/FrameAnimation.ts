/*
 * Plays a list of textures by setting the sprite's own texture on each clock tick. `play` reads
 * `frames` at once, so with an atlas it belongs in the `loaded` callback.
 */
import { clock } from "../clock";
import { loader } from "../services";
import type { Texture } from "../Texture";
import { Sprite } from "./Sprite";

/** Shows pictures in turn, and sends "complete" after each pass. */
export class FrameAnimation extends Sprite {
  frames: readonly Texture[] = [];
  /** Milliseconds per frame. */
  interval = 50;
  private index = 0;
  private looping = true;

  /** Takes all pictures of an atlas as its frames. */
  loadAtlas(path: string, loaded?: () => void): void {
    const isWanted = () => !this.destroyed;
    loader.loadWhile(path, "atlas", isWanted, () => {
      this.frames = loader.atlasFrames(path);
      this.texture = this.frames[0];
      loaded?.();
    });
  }

  play(start = 0, loop = true): void {
    this.index = start;
    this.looping = loop;
    this.texture = this.frames[start];
    clock.loop(this.interval, this, this.advance);
  }

  stop(): void {
    clock.clear(this, this.advance);
  }

  private advance(): void {
    // With three frames, the tick at index 2 ends the pass: a loop returns to 0, while a single
    // run stops and keeps showing frame 2.
    const finished = this.index + 1 >= this.frames.length;
    if (finished && !this.looping) this.stop();
    else this.index = finished ? 0 : this.index + 1;
    this.texture = this.frames[this.index];
    if (finished) this.emit("complete");
  }
}
