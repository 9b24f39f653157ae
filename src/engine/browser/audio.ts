import { Howl, Howler } from "howler";
import { clock } from "../clock";
import type { AudioBackend, Voice, VoiceOptions } from "../services/backend";
import { loader } from "../services/loader";

/** How long nothing else must have been loading before a music track is downloaded. */
const QUIET_MS = 500;
/** An effect whose file takes longer has missed its moment. All that were held up would sound at once. */
const LATEST_MS = 1000;

/** Howler holds sounds back until the first tap, where the browser demands one. */
export function createAudio(): AudioBackend {
  const files = new Map<string, Howl>();
  document.addEventListener("visibilitychange", () => Howler.mute(document.hidden));
  for (const gesture of ["touchend", "click"]) document.addEventListener(gesture, resume, true);

  const unload = (url: string) => {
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
      // Howler would go on to stream what cannot be downloaded. Local files need that, but over a bad
      // line a phone may never get it ready.
      if (/^http/.test(new URL(url, location.href).protocol)) format.push("none");
    };
    if (loop) whenLineIsFree(load);
    else load();
    return file;
  };
  return {
    play: (url, options) => new HowlVoice(files.get(url) ?? open(url, options.loop), options),
    unload,
  };
}

/**
 * A call, or headphones that are pulled out, can suspend the sound while Howler takes it to be
 * running. Only a touch may resume it then.
 */
function resume(): void {
  const { ctx, state } = Howler as typeof Howler & { state: string };
  if (state === "running" && ctx.state !== "running") ctx.resume();
}

/** Music is large and nothing waits for it, so it lets the screens' downloads go first. */
function whenLineIsFree(start: () => void): void {
  let lastBusy = clock.uptime;
  clock.frameLoop(1, start, () => {
    if (loader.busy || document.hidden) lastBusy = clock.uptime;
    if (clock.uptime - lastBusy < QUIET_MS) return;
    clock.clearAll(start);
    start();
  });
}

/** Keeps what is asked of it while its file loads, so that a sound stopped early is never heard. */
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
    if (this.id !== undefined) this.file.off("end", this.options.onEnd, this.id).stop(this.id);
  }

  setRate(rate: number): void {
    this.rate = rate;
    if (this.id !== undefined) this.file.rate(rate, this.id);
  }

  private start(): void {
    if (this.state !== "playing") return;
    const { loop, volume, onEnd } = this.options;
    this.id = this.file.play();
    // A new sound has the settings of its file, which suit nearly every one.
    if (loop !== this.file.loop()) this.file.loop(loop, this.id);
    if (volume !== 1) this.file.volume(volume, this.id);
    if (this.rate !== 1) this.file.rate(this.rate, this.id);
    if (!loop) this.file.once("end", onEnd, this.id);
  }
}
