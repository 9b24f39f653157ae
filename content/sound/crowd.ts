/*
 * Builds the sounds of the stands from synthetic voices, claps, a drum and an organ. `voices` is
 * the source for the cheers, gasps, chant, boos and background talk; `shaped` gives its result a
 * rise and a fall, and `mixed` places the pieces in time. The one-off sounds end in `inArena`,
 * which appends room for the echo, while `hubbub` calls `hall` itself because added silence would
 * break its loop. Each use of `voices` has its own range of seeds, so no two share a crowd.
 */
import { SAMPLE_RATE, sounds } from "../define";
import { inArena, type Layer, mixed, swell, variants } from "./lib/arena";
import { kick } from "./lib/instruments";
import { filter, hall, noise, normalize, pitch, render, sine, strike } from "./lib/synth";

/** The two resonances of the mouth that make a vowel. */
type Vowel = readonly [number, number];

/**
 * `OO` and `EE` have the same lower resonance, so only the upper one tells them apart.
 */
const AH: Vowel = [780, 1250];
const OH: Vowel = [480, 850];
const OO: Vowel = [330, 720];
const EE: Vowel = [330, 2250];
const EH: Vowel = [580, 1800];

const THROATS = 24;
const LOOP_SECONDS = 12;

/** Many throats on one vowel, each at a pitch of its own. `bend` multiplies the pitch over time. */
function voices(seed: number, seconds: number, vowel: Vowel, bend = (_time: number) => 1) {
  const chance = noise(seed * 7919);
  // Pitches fall between 110 and 290 Hz. The phase is made positive because `%` keeps the sign,
  // and a negative one would push the saw below -0.5.
  const throats = Array.from({ length: THROATS }, () => ({
    frequency: 200 + 90 * chance(),
    waver: 4 + 2 * chance(),
    phase: Math.abs(chance()),
  }));
  // This callback changes the phases as it goes, so it relies on `render` calling it once per
  // sample in order of time.
  const buzz = render(seconds, (time) => {
    let sum = 2.5 * chance();
    const rise = bend(time) / SAMPLE_RATE;
    for (const throat of throats) {
      // Adding one sample's share of a cycle lets the pitch bend smoothly. Computing frequency
      // times time would make the phase jump whenever `bend` changed.
      throat.phase += throat.frequency * rise * (1 + 0.03 * sine(throat.waver, time));
      sum += (throat.phase % 1) - 0.5;
    }
    return sum;
  });
  // Both bands are cut from the same buzz, so the two resonances belong to the same throats.
  const [low, high] = vowel.map((formant) => filter(buzz, "band", formant, 3));
  // A peak of 1 for each vowel lets callers set gains without regard to how much the filters
  // removed.
  return normalize(mixed(seconds, [low, 0, 1], [high, 0, 0.7]), 1);
}

function shaped(sound: Float32Array, attack: number, release: number): Float32Array {
  const seconds = sound.length / SAMPLE_RATE;
  // Squaring softens both ends: halfway through the attack the level is 0.25, not 0.5.
  return sound.map(
    (sample, index) => sample * swell(index / SAMPLE_RATE, seconds, attack, release) ** 2,
  );
}

function clap(seed: number): Float32Array {
  const hiss = noise(seed);
  const burst = render(0.08, (time) => hiss() * strike(time, 0.012, 0.001));
  // Seven centres, from 1100 to 2120 Hz, keep neighbouring claps from sounding alike.
  return filter(burst, "band", 1100 + 170 * (seed % 7), 1.2);
}

function applause(seed: number, seconds: number): Float32Array {
  const chance = noise(seed * 104729);
  // There are 90 claps a second, and a fractional length is cut: 2.75 s gives 247. Starts stop 0.1
  // s before the end, so a clap of 0.08 s never wraps round to the start.
  const claps = Array.from(
    { length: 90 * seconds },
    (_, index): Layer => [clap(index), Math.abs(chance()) * (seconds - 0.1), 0.6 + 0.4 * chance()],
  );
  return mixed(seconds, ...claps);
}

function cheer(seed: number, seconds: number, peak: number): Float32Array {
  // The pitch rises to almost 1.4 times its base at 0.3 s, then sinks back towards 1.1.
  const roar = voices(
    seed,
    seconds,
    seed % 2 ? AH : EH,
    (time) => 1.1 + 0.35 * strike(time, 1.5, 0.3),
  );
  const all = mixed(seconds, [roar, 0, 1], [applause(seed, seconds), 0, 0.7]);
  return inArena(shaped(all, 0.2, seconds * 0.7), peak);
}

function gasp(take: number): Float32Array {
  const ooh = voices(
    30 + take,
    1.2,
    take === 1 ? OH : OO,
    (time) => 0.9 + 0.6 * strike(time, 0.5, 0.2),
  );
  return inArena(shaped(ooh, 0.12, 0.8), 0.5);
}

/** Two beats of the drum, then "de-fence!", twice over. */
function defenceChant(take: number): Float32Array {
  // The second take is the faster one. All lengths below are in beats, so they follow.
  const beat = take === 1 ? 0.42 : 0.36;
  const de = shaped(
    voices(40 + take, beat * 0.85, EE, () => 1.15),
    0.04,
    0.12,
  );
  const fence = shaped(
    voices(50 + take, beat * 1.1, EH, () => 0.95),
    0.05,
    0.25,
  );
  const bars = [0, 4 * beat].flatMap((bar): Layer[] => [
    [kick(), bar, 0.7],
    [kick(), bar + beat, 0.7],
    [de, bar + 2 * beat, 1],
    [fence, bar + 3 * beat, 1],
  ]);
  // The last "fence" starts on beat 7 and lasts 1.1 beats, so 8.2 beats hold it without wrapping.
  return inArena(mixed(8.2 * beat, ...bars), 0.45);
}

function boo(): Float32Array {
  const jeer = voices(60, 2.6, OO, (time) => 0.72 + 0.04 * sine(0.7, time));
  return inArena(shaped(jeer, 0.5, 0.9), 0.4);
}

/** The whole stand claps the rhythm that every arena knows. */
function rallyClaps(): Float32Array {
  const beats = [0, 2, 4, 5, 6, 8, 9, 10, 11, 13, 14].map((eighth) => eighth * 0.19);
  // Nine different claps, 5 ms apart, make each beat sound like many hands rather than one.
  const hands = beats.flatMap((at) =>
    Array.from({ length: 9 }, (_, pair): Layer => [clap(pair + 1), at + pair * 0.005, 1]),
  );
  return inArena(mixed(3, ...hands, ...beats.map((at): Layer => [kick(), at, 0.25])), 0.45);
}

function organ(note: number, seconds: number): Float32Array {
  const frequency = pitch(note);
  return render(seconds, (time) => {
    const pipes = [1, 2, 3, 4].reduce((sum, stop) => sum + sine(frequency * stop, time) / stop, 0);
    return pipes * (1 + 0.15 * sine(6.5, time)) * swell(time, seconds, 0.01, 0.04);
  });
}

/** The organist climbs by steps to a held chord. */
function organRiff(): Float32Array {
  const climb = [60, 64, 67, 64, 62, 65, 69, 65, 64, 67, 71, 67];
  // Each note lasts 0.17 s on a grid of 0.19 s, which leaves a short gap between notes. The chord
  // follows at 12 * 0.19 = 2.28 s and ends just inside the 3 s track.
  const run = climb.map((note, index): Layer => [organ(note, 0.17), index * 0.19, 1]);
  const chord = [64, 67, 72].map((note): Layer => [organ(note, 0.7), climb.length * 0.19, 0.6]);
  return inArena(mixed(3, ...run, ...chord), 0.3);
}

/**
 * Talk from all round the hall. The stretches overlap and wrap round, so the talk goes on when the
 * loop begins again. It is silent there for an instant, as browsers would otherwise play a tick.
 */
function hubbub(): Float32Array {
  const vowels = [AH, OH, EH, OO];
  // A stretch of 3 s starts every second, so three overlap at any time. The one from second 11
  // runs to 14 and so fills the first 2 s of the loop.
  const talk = Array.from({ length: LOOP_SECONDS }, (_, second): Layer => {
    const lilt = (time: number) => 0.8 + 0.1 * sine(1.3 + 0.1 * second, time);
    return [shaped(voices(70 + second, 3, vowels[second % 4], lilt), 1.2, 1.2), second, 1];
  });
  return shaped(normalize(hall(mixed(LOOP_SECONDS, ...talk), 0.6), 0.2), 0.002, 0.002);
}

export default sounds({
  ...variants("sound/a_cheer_l", 5, (take) => cheer(take, 2.6 + 0.15 * take, 0.6)),
  ...variants("sound/a_cheer_s", 4, (take) => cheer(10 + take, 1.1 + 0.1 * take, 0.3)),
  ...variants("sound/a_exclamation", 2, gasp),
  ...variants("sound/a_defense", 2, defenceChant),
  "sound/a_interfere": boo,
  "sound/a_attack": rallyClaps,
  "sound/a_music": organRiff,
  "bgm/a_noise": hubbub,
});
