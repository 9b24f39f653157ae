import { Howl, Howler } from "howler";
import { clock } from "../clock";
import type { AudioBackend, Voice, VoiceOptions } from "../services/backend";
import { loader } from "../services/loader";

/** A music track is downloaded once nothing else has been loading for this long. */
const QUIET_MS = 500;
/** Effects whose files take longer to load are skipped. They would all sound at once, too late. */
const LATEST_MS = 1000;
/** A sound that is stopped fades out, as it would crack if it broke off. */
const FADE_SECONDS = 0.15;

/** What Howler doesn't declare. The node of a streamed sound has neither of the two fields. */
interface HowlerFile {
  _soundById(id: number): HowlerSound | null;
}
interface HowlerSound {
  _node?: { gain?: AudioParam; bufferSource?: AudioBufferSourceNode | null };
  /** Gives the sound a new node. */
  create(): void;
}
const howler = Howler as typeof Howler & { state: string };

/** Plays sounds with Howler. If the browser demands it, they wait for the first tap. */
export function createAudio(): AudioBackend {
  const files = new Map<string, Howl>();
  /** The files to load before they are played. */
  const ahead = new Set<string>();
  let lastAhead: Howl | undefined;
  document.addEventListener("visibilitychange", () => {
    // Streamed sounds go on without the audio context, so they are muted.
    howler.mute(document.hidden);
    if (howler.state !== "running") return;
    // Muted music would still wake the processor hundreds of times a second.
    if (document.hidden) howler.ctx.suspend();
    else howler.ctx.resume();
  });
  for (const gesture of ["touchend", "click"]) document.addEventListener(gesture, resume, true);

  const unload = (url: string) => {
    ahead.delete(url);
    files.get(url)?.unload();
    files.delete(url);
  };
  const open = (url: string, loop: boolean) => {
    const format: string[] = [];
    const onloaderror = () => {
      file.unload();
      if (files.get(url) === file) files.delete(url);
    };
    const file = new Howl({ src: url, format, loop, preload: false, onloaderror });
    files.set(url, file);
    const load = () => {
      if (files.get(url) !== file) return;
      file.load();
      // If a network error ends the download, Howler loads the file again as a stream, which may
      // never start on a bad connection. This unknown format makes the second load fail at once.
      // Local files may need the stream.
      if (/^http/.test(new URL(url, location.href).protocol)) format.push("none");
    };
    if (loop) whenLineIsFree(load);
    else load();
    return file;
  };
  const fileOf = (url: string, loop: boolean) => files.get(url) ?? open(url, loop);
  /** Loads one file at a time, and only while nothing else is loading, so that nothing waits for it. */
  const loadAhead = () => {
    if (loader.busy || lastAhead?.state() === "loading") return;
    const [url] = ahead;
    ahead.delete(url);
    if (url) lastAhead = fileOf(url, false);
    else clock.clearAll(loadAhead);
  };
  return {
    load(url) {
      ahead.add(url);
      clock.frameLoop(1, loadAhead, loadAhead);
    },
    play: (url, options) => new HowlVoice(fileOf(url, options.loop), options),
    unload,
  };
}

/**
 * Resumes the sound after a phone call or unplugged headphones have suspended it, which Howler may
 * not notice. Some browsers allow that only during a touch or a click.
 */
function resume(): void {
  const { ctx, state } = howler;
  if (state === "running" && ctx.state !== "running") ctx.resume();
}

/** Waits until nothing else is loading. Music is large, and the screens' files must come first. */
function whenLineIsFree(start: () => void): void {
  let lastBusy = clock.uptime;
  clock.frameLoop(1, start, () => {
    if (loader.busy || document.hidden) lastBusy = clock.uptime;
    if (clock.uptime - lastBusy < QUIET_MS) return;
    clock.clearAll(start);
    start();
  });
}

/**
 * Takes the playing sound out of Howler's hands, and lets it fade. To Howler it has then stopped at
 * once, so its file can be unloaded, and a sound that begins now doesn't fade with it.
 */
function fadeOut(file: Howl, id: number, volume: number): void {
  const sound = (file as unknown as HowlerFile)._soundById(id);
  const { gain, bufferSource } = sound?._node ?? {};
  if (!sound || !gain || !bufferSource) return;
  const now = Howler.ctx.currentTime;
  gain.setValueAtTime(volume, now).linearRampToValueAtTime(0, now + FADE_SECONDS);
  bufferSource.stop(now + FADE_SECONDS);
  sound.create();
}

/** Remembers pause, stop and rate while the file loads, so a sound stopped early is never heard. */
class HowlVoice implements Voice {
  private id?: number;
  private state: "playing" | "paused" | "stopped" = "playing";
  private rate: number;

  constructor(
    private readonly file: Howl,
    private readonly options: VoiceOptions,
  ) {
    this.rate = options.rate;
    const askedAt = clock.uptime;
    const onLoad = () => {
      const isLate = !options.loop && clock.uptime - askedAt > LATEST_MS;
      if (isLate) options.onEnd();
      else this.start();
    };
    if (file.state() === "loaded") this.start();
    else file.once("load", onLoad).once("loaderror", options.onEnd);
  }

  pause(): void {
    if (this.state !== "playing") return;
    this.state = "paused";
    if (this.id !== undefined) this.file.pause(this.id);
  }

  resume(): void {
    if (this.state !== "paused") return;
    this.state = "playing";
    if (this.id !== undefined) this.file.play(this.id);
    else if (this.file.state() === "loaded") this.start();
  }

  stop(): void {
    this.state = "stopped";
    if (this.id === undefined) return;
    fadeOut(this.file, this.id, this.options.volume);
    this.file.off("end", this.options.onEnd, this.id).stop(this.id);
  }

  setRate(rate: number): void {
    this.rate = rate;
    if (this.id !== undefined) this.file.rate(rate, this.id);
  }

  private start(): void {
    if (this.state !== "playing") return;
    const { loop, volume, onEnd } = this.options;
    // Effects of a hidden page would all sound at once when the user returns.
    if (!loop && document.hidden) {
      queueMicrotask(onEnd);
      return;
    }
    this.id = this.file.play();
    // A new sound starts with its file's settings, so only those that differ are set.
    if (loop !== this.file.loop()) this.file.loop(loop, this.id);
    if (volume !== 1) this.file.volume(volume, this.id);
    if (this.rate !== 1) this.file.rate(this.rate, this.id);
    if (!loop) this.file.once("end", onEnd, this.id);
  }
}
