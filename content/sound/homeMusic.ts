/*
 * Composes a looping tune of 16 bars: chords, bass and drums throughout, with a vibraphone melody
 * over the second half. `homeLoop` renders each note and adds it to one track at its beat. Notes
 * and echoes that pass the end wrap round to the start, so the track must be exactly as long as
 * its bars.
 */
import { sounds } from "../define";
import { bass, electricPiano, hiHat, kick, snare, vibraphone } from "./lib/instruments";
import { hall, mixInto, normalize, silence } from "./lib/synth";

/**
 * Seconds per beat at 96 beats a minute: 0.625, which makes the whole loop 40 s.
 */
const BEAT = 60 / 96;
const BARS = 16;

/** Off-beat eighths come this late, in beats. */
const SWING = 0.08;

/** Fmaj9, Em7, Dm9, Cmaj9, then Fmaj9, Em7, Dm9, G13, which leads back to the top. */
const CHORDS = [
  { root: 41, notes: [57, 60, 64, 67] },
  { root: 40, notes: [55, 59, 62, 67] },
  { root: 38, notes: [53, 57, 60, 64] },
  { root: 36, notes: [52, 55, 59, 62] },
  { root: 41, notes: [57, 60, 64, 67] },
  { root: 40, notes: [55, 59, 62, 67] },
  { root: 38, notes: [53, 57, 60, 64] },
  { root: 43, notes: [53, 57, 59, 64] },
];

/** The second half's tune, bar by bar, as note by beat. */
const TUNE: Record<number, number>[] = [
  { 0.5: 72, 1: 76, 1.5: 79, 2.5: 81 },
  { 0: 79, 1.5: 76, 2.5: 74 },
  { 0.5: 69, 1: 72, 1.5: 76, 2.5: 77 },
  { 0: 76, 1.5: 74, 2: 71 },
  { 0.5: 72, 1: 76, 1.5: 79, 2.5: 84 },
  { 0: 83, 1.5: 79, 2.5: 76 },
  { 0: 77, 1: 76, 1.5: 72, 2.5: 69 },
  { 0: 71, 1.5: 74 },
];

const FIFTH = 7;
const OCTAVE = 12;

/** An easy groove for the club's office. */
function homeLoop(): Float32Array {
  const track = silence(BARS * 4 * BEAT);
  // Rendered once and reused, as `mixInto` only reads the sound it adds.
  const drums = { kick: kick(), snare: snare(), hiHat: hiHat() };
  for (let bar = 0; bar < BARS; bar++) {
    // Only beats ending in exactly .5 are delayed: beat 2.5 of bar 1 lands at (4 + 2.5 + 0.08) *
    // 0.625 = 4.11 s.
    const play = (sound: Float32Array, beat: number, gain: number) =>
      mixInto(track, sound, (bar * 4 + beat + (beat % 1 === 0.5 ? SWING : 0)) * BEAT, gain);
    const { root, notes } = CHORDS[bar % CHORDS.length];
    // Each finger comes 0.02 beats after the one before, so the chord is slightly rolled.
    notes.forEach((note, finger) => {
      play(electricPiano(note, 2 * BEAT), finger * 0.02, 0.13);
      play(electricPiano(note, BEAT), 2.5, 0.09);
    });
    play(bass(root, 1.2 * BEAT), 0, 0.3);
    play(bass(root + FIFTH, 0.3 * BEAT), 1.5, 0.2);
    play(bass(root + OCTAVE, 0.8 * BEAT), 2.5, 0.22);
    for (const beat of [0, 2.5]) play(drums.kick, beat, 0.45);
    for (const beat of [1, 3]) play(drums.snare, beat, 0.4);
    for (let beat = 0; beat < 4; beat += 0.5) play(drums.hiHat, beat, beat % 1 ? 0.07 : 0.11);
    // Bar 8 reads the first entry. Earlier bars give a negative index, hence the empty fallback.
    // Keys arrive as strings and not always in order of time, which is harmless because each note
    // is placed by its own beat.
    for (const [beat, note] of Object.entries(TUNE[bar - (BARS - TUNE.length)] ?? {})) {
      play(vibraphone(note), Number(beat), 0.17);
    }
  }
  return normalize(hall(track, 0.16), 0.6);
}

export default sounds({ "bgm/ff_kkk": homeLoop });
