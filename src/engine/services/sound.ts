import { backend, type Voice } from "./backend";
import { loader } from "./loader";
import { Retrier } from "./Retrier";

/** One playing of a sound effect. Its operations do nothing once it has ended or was stopped. */
export interface SoundChannel {
  readonly ended: boolean;
  pause(): void;
  resume(): void;
  stop(): void;
}

/** Sound effects, any number at once, and one endlessly looping music track. */
class Sound {
  private effects = new Set<Voice>();
  private track?: { path: string; volume: number; retrier: Retrier; voice?: Voice };
  private effectsOff = false;
  private musicOff = false;
  private rate = 1;

  get soundMuted(): boolean {
    return this.effectsOff;
  }

  set soundMuted(muted: boolean) {
    this.effectsOff = muted;
    if (muted) this.stopAllSounds();
  }

  get musicMuted(): boolean {
    return this.musicOff;
  }

  set musicMuted(muted: boolean) {
    if (muted === this.musicOff) return;
    this.musicOff = muted;
    if (muted) this.track?.voice?.pause();
    else this.soundTrack();
  }

  /** Applies to the effects and the music, also to those already playing. */
  get playbackRate(): number {
    return this.rate;
  }

  set playbackRate(rate: number) {
    this.rate = rate;
    for (const voice of this.effects) voice.setRate(rate);
    this.track?.voice?.setRate(rate);
  }

  /** The path of the music track, heard or muted. */
  get music(): string | undefined {
    return this.track?.path;
  }

  /** Loads an effect, so that it is in time when it is first played. Not while effects are muted. */
  load(path: string): void {
    if (!this.effectsOff) backend().audio.load(loader.urlOf(path));
  }

  /** Plays a file once. Gives nothing while the effects are muted. */
  play(path: string, volume = 1): SoundChannel | undefined {
    if (this.effectsOff) return undefined;
    const { effects } = this;
    const voice = backend().audio.play(loader.urlOf(path), {
      loop: false,
      volume,
      rate: this.rate,
      onEnd: () => effects.delete(voice),
    });
    effects.add(voice);
    return {
      get ended() {
        return !effects.has(voice);
      },
      pause: () => effects.has(voice) && voice.pause(),
      resume: () => effects.has(voice) && voice.resume(),
      stop: () => effects.delete(voice) && voice.stop(),
    };
  }

  /** Stops the effects; the music goes on. */
  stopAllSounds(): void {
    for (const voice of this.effects) voice.stop();
    this.effects.clear();
  }

  /** Replaces the music track. While the music is muted its file is not even downloaded. */
  playMusic(path: string, volume = 1): void {
    this.stopMusic();
    const retrier = new Retrier(() => this.musicOff || this.soundTrack());
    this.track = { path, volume, retrier };
    if (!this.musicOff) this.soundTrack();
  }

  stopMusic(): void {
    this.track?.voice?.stop();
    this.track?.retrier.end();
    this.track = undefined;
  }

  /** Frees the decoded sound; playing it again loads it again. */
  unload(path: string): void {
    if (this.track?.path === path) this.stopMusic();
    backend().audio.unload(loader.urlOf(path));
  }

  reset(): void {
    this.stopAllSounds();
    this.stopMusic();
    this.effectsOff = false;
    this.musicOff = false;
    this.rate = 1;
  }

  private soundTrack(): void {
    const { track } = this;
    if (!track) return;
    track.voice?.resume();
    track.voice ??= backend().audio.play(loader.urlOf(track.path), {
      loop: true,
      volume: track.volume,
      rate: this.rate,
      // Music loops, so it ends only if its file cannot be loaded. The connection may soon be back.
      onEnd: () => {
        track.voice = undefined;
        if (track === this.track) track.retrier.tryAgain();
      },
    });
  }
}

export const sound = new Sound();
