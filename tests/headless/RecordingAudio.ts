import { clock } from "../../src/engine/clock";
import type { AudioBackend, Voice, VoiceOptions } from "../../src/engine/services/backend";
import { loader } from "../../src/engine/services/loader";

/** How long every sound effect lasts, since none is decoded. */
const EFFECT_MS = 1000;

export interface PlayedSound {
  /** The resource path, without base path and version. */
  path: string;
  loop: boolean;
  volume: number;
  rate: number;
  state: "playing" | "paused" | "stopped" | "ended";
}

/** Notes what would be heard. */
export class RecordingAudio implements AudioBackend {
  readonly played: PlayedSound[] = [];
  readonly loaded: string[] = [];
  readonly unloaded: string[] = [];
  /** Whether no file can be downloaded. */
  isLineDown = false;

  /** The paths of the sounds that can be heard now. */
  get audible(): string[] {
    return this.played.filter(({ state }) => state === "playing").map(({ path }) => path);
  }

  play(url: string, { loop, volume, rate, onEnd }: VoiceOptions): Voice {
    const sound: PlayedSound = { path: pathOf(url), loop, volume, rate, state: "playing" };
    this.played.push(sound);
    const end = () => {
      sound.state = "ended";
      onEnd();
    };
    const enter = (state: PlayedSound["state"]) => {
      sound.state = state;
      if (state === "playing" && !loop) clock.once(EFFECT_MS, sound, end);
      else clock.clearAll(sound);
    };
    enter("playing");
    if (this.isLineDown) clock.frameOnce(1, sound, end);
    return {
      pause: () => enter("paused"),
      resume: () => enter("playing"),
      stop: () => enter("stopped"),
      setRate: (next) => {
        sound.rate = next;
      },
    };
  }

  load(url: string): void {
    this.loaded.push(pathOf(url));
  }

  unload(url: string): void {
    this.unloaded.push(pathOf(url));
  }
}

function pathOf(url: string): string {
  const file = url.slice(loader.basePath.length);
  for (const [path, versioned] of loader.versions) if (versioned === file) return path;
  return file;
}
