import { EventMap } from "./MatchEventMap";

function numbered(name: string, count: number): string[] {
  return Array.from({ length: count }, (_, index) => `${name}_${index + 1}`);
}

/** The sound effects of a match: files without extensions. One of a group is picked each time. */
export const MATCH_SOUNDS = {
  dribble: numbered("sound/g_dribble", 8),
  shotIn: numbered("sound/g_shot", 3),
  miss: numbered("sound/g_miss", 2),
  block: ["sound/g_block_shot"],
  rebound: ["sound/g_rebound"],
  longWhistle: ["sound/g_whistle_long"],
  shortWhistle: ["sound/g_whistle_short"],
  shotClockBuzzer: ["sound/g_buzzer_1"],
  periodBuzzer: ["sound/g_buzzer_2"],
  longCheer: numbered("sound/a_cheer_l", 5),
  shortCheer: numbered("sound/a_cheer_s", 4),
  exclamation: numbered("sound/a_exclamation", 2),
  defenceChant: numbered("sound/a_defense", 2),
  running: numbered("sound/g_running", 9),
  murmur: ["sound/a_interfere"],
  attackCall: ["sound/a_attack"],
  attackMusic: ["sound/a_music"],
};

export type SoundGroup = keyof typeof MATCH_SOUNDS;

/** A sound to play, or "stopAttack", which ends the sounds that go with a possession. */
export type Cue = SoundGroup | "stopAttack";

interface EventSounds {
  general: Cue[];
  /**
   * Sounds that are added if the commentary line is about the home club. `away` is for lines about
   * the away club, and `exclamation` for both.
   */
  home?: Cue[];
  away?: Cue[];
  exclamation?: Cue[];
}

const SHOT_IN: Cue[] = ["stopAttack", "shotIn", "shortCheer"];
const HOME_CHEER: Cue[] = ["stopAttack", "longCheer"];
const GASP: Cue[] = ["exclamation", "stopAttack"];

const EVENT_SOUNDS: [EventMap[], EventSounds][] = [
  [
    [EventMap.StartGameJump, EventMap.JumpBallOverTime, EventMap.QuarterStart],
    { general: ["periodBuzzer"] },
  ],
  [[EventMap.ShotNotIn], { general: ["miss", "stopAttack"] }],
  [[EventMap.FreeThrowNotIn], { general: ["miss", "stopAttack"], away: ["shortCheer"] }],
  [[EventMap.Block], { general: ["block", "stopAttack"], home: HOME_CHEER, exclamation: GASP }],
  [[EventMap.Steal], { general: ["rebound", "stopAttack"], home: HOME_CHEER, exclamation: GASP }],
  [[EventMap.StealTouchBall], { general: ["rebound", "stopAttack"], home: HOME_CHEER }],
  [[EventMap.GetRebound], { general: ["rebound", "stopAttack"] }],
  [
    [
      EventMap.FoulNormal,
      EventMap.FoulOnAtk,
      EventMap.FoulOnShot,
      EventMap.ShotNotInFoul,
      EventMap.DunkNotInFoul,
      EventMap.Def3S,
      EventMap.Atk3S,
      EventMap.TimeOut,
    ],
    { general: ["longWhistle"] },
  ],
  [
    [EventMap.ThrowInVio, EventMap.OutOfBoundBySomeBody, EventMap.OutOfBound, EventMap.TimeOutOver],
    { general: ["shortWhistle", "stopAttack"] },
  ],
  [
    [EventMap.ShotTimeVio, EventMap.EightSecondVioText1],
    { general: ["shotClockBuzzer", "stopAttack"] },
  ],
  [[EventMap.ShotIn, EventMap.ShotInByAst], { general: SHOT_IN, home: HOME_CHEER }],
  [[EventMap.FreeThrowIn, EventMap.SlumDunkNormal], { general: SHOT_IN }],
  [[EventMap.GameOver], { general: ["longCheer", "periodBuzzer"] }],
];

export function cuesOf(eventId: number, isHome: boolean): Cue[] {
  const sounds = EVENT_SOUNDS.find(([ids]) => ids.includes(eventId))?.[1];
  if (!sounds) return [];
  const { general, home = [], away = [], exclamation = [] } = sounds;
  return [...general, ...(isHome ? home : away), ...exclamation];
}

/** `roll` is in [0, 1). The first and the last file are half as likely as the others. */
export function pickSound(group: SoundGroup, roll: number): string {
  const files = MATCH_SOUNDS[group];
  return files[Math.round(roll * (files.length - 1))];
}
