import { type SoundChannel, sound } from "../../engine";
import { g_game } from "../../game/globals";
import { withSoundEnding } from "../../game/manager/UIManager/UIClickSound";
import { playBackgroundMusic } from "../settings/backgroundMusic";
import { cuesOf, MATCH_SOUNDS, pickSound, type SoundGroup } from "./matchSounds";

const CROWD_NOISE = "bgm/a_noise.mp3";

const POSSESSION_SOUNDS: SoundGroup[] = ["attackCall", "attackMusic", "defenceChant"];
/** A new cheer stops the previous one of its group. */
const CHEERS: SoundGroup[] = ["longCheer", "shortCheer"];
const OCCASIONAL_CHANCE = 0.3;
const RUNNING_SPEED_LEVEL = 5;
const RUNNING_GAP_FRAMES = 30;

/** `g_game.match_audios`: the sound of the arena while a match is on the screen. */
export class MatchAudios {
  /** Sounds that accompany a single event, such as a whistle or a bounce of the ball. */
  private readonly _tracked = new Map<SoundChannel, SoundGroup>();
  /**
   * Sounds that accompany a possession or a free throw, by group. A group can't play again until
   * `_Drop` has removed it from here, even if its sound has ended.
   */
  private readonly _held = new Map<SoundGroup, SoundChannel | undefined>();
  private _running_check_frame = 0;

  Start(): void {
    this._running_check_frame = 0;
    for (const channel of this._tracked.keys()) channel.resume();
    for (const path of effectFiles()) sound.load(path);
    sound.playMusic(CROWD_NOISE);
  }

  /**
   * Stops the sounds of the match. Pass false when the game goes to the background, to keep the
   * music and the playback rate.
   */
  Release(full = true): void {
    g_game.timer.ClearAll(this);
    sound.stopAllSounds();
    this.ClearMapSoundChannel();
    if (!full) return;
    this.Unload();
    sound.playbackRate = 1;
    playBackgroundMusic();
  }

  /** Frees the memory of the decoded sounds, and cancels their downloads. */
  Unload(): void {
    for (const path of effectFiles()) sound.unload(path);
    sound.unload(CROWD_NOISE);
  }

  ClearMapSoundChannel(): void {
    for (const channel of this._tracked.keys()) channel.stop();
    this._tracked.clear();
    this.ShopAtChangeTeamAttack();
  }

  PlayByEvent(eventId: number, isHome: boolean): void {
    for (const cue of cuesOf(eventId, isHome)) {
      if (cue === "stopAttack") this.ShopAtChangeTeamAttack();
      else this._PlayTracked(cue);
    }
  }

  PlayBallOnGround(volume: number): void {
    this._PlayTracked("dribble", 0.3 + 0.7 * volume);
  }

  PlayFastRunSound({ speed_level }: { speed_level: number }, frame: number): void {
    const isDue = frame > this._running_check_frame + RUNNING_GAP_FRAMES;
    if (speed_level <= RUNNING_SPEED_LEVEL || !isDue) return;
    this._running_check_frame = frame;
    if (Math.random() < OCCASIONAL_CHANCE) this._PlayTracked("running", 0.1 * speed_level);
  }

  /**
   * May play the sounds of a new possession. Waits a moment first, so that of several changes in
   * quick succession only the last one is heard.
   */
  PlayAtChangeTeamAttack(homeAttacks: boolean): void {
    const delay = 1 + Math.round(4 * Math.random());
    g_game.timer.Once<MatchAudios, [boolean]>(delay, this, this._OfferAttackMusic, [homeAttacks]);
  }

  ShopAtChangeTeamAttack(): void {
    for (const group of POSSESSION_SOUNDS) this._Drop(group);
  }

  PlayAtAwayTeamReadyToFreeThrow(): void {
    this._Drop("murmur");
    this._held.set("murmur", play("murmur"));
  }

  StopAwayTeamReadyToFreeThrow(): void {
    this._Drop("murmur");
  }

  private _OfferAttackMusic(homeAttacks: boolean): void {
    const groups: SoundGroup[] = homeAttacks ? ["attackCall", "attackMusic"] : ["defenceChant"];
    for (const group of groups) {
      if (this._held.has(group) || Math.random() >= OCCASIONAL_CHANCE) continue;
      this._held.set(group, play(group));
    }
  }

  private _PlayTracked(group: SoundGroup, volume?: number): void {
    for (const [channel, playing] of this._tracked) {
      if (playing === group && CHEERS.includes(group)) channel.stop();
      if (channel.ended) this._tracked.delete(channel);
    }
    const channel = play(group, volume);
    if (channel) this._tracked.set(channel, group);
  }

  private _Drop(group: SoundGroup): void {
    this._held.get(group)?.stop();
    this._held.delete(group);
  }
}

function effectFiles(): string[] {
  return Object.values(MATCH_SOUNDS).flat().map(withSoundEnding);
}

function play(group: SoundGroup, volume = 1): SoundChannel | undefined {
  return sound.play(withSoundEnding(pickSound(group, Math.random())), Math.min(1, volume));
}
