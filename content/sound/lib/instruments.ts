/*
 * Synthesises single notes and drum hits, each call returning a new array of samples. Pitched
 * instruments turn a MIDI note into a frequency, and `strike` shapes how each sound starts and
 * dies away. `electricPiano` and `bass` also take a length and render `RELEASE` seconds more, over
 * which `held` fades them out; the others have a fixed length.
 */
import { filter, glide, noise, pitch, render, sine, strike, TAU } from "./synth";

const RELEASE = 0.12;

/**
 * Stays at 1 until `seconds`, then falls in a line to 0: a note of 1 s is at 0.5 after 1.06 s.
 * Past the release it would turn negative, so callers must render no longer than that.
 */
function held(time: number, seconds: number): number {
  return Math.min(1, (seconds + RELEASE - time) / RELEASE);
}

export function electricPiano(note: number, seconds: number): Float32Array {
  const frequency = pitch(note);
  return render(seconds + RELEASE, (time) => {
    // Shifting the phase at the note's own frequency adds overtones. They fade faster than the
    // note, so it starts bright and grows mellow.
    const bark = 1.1 * Math.exp(-time / 0.35) * sine(frequency, time);
    const tremolo = 1 + 0.1 * sine(4.2, time);
    const level = strike(time, 1.3, 0.006) * held(time, seconds) * tremolo;
    return Math.sin(TAU * frequency * time + bark) * level;
  });
}

export function vibraphone(note: number): Float32Array {
  const frequency = pitch(note);
  return render(2, (time) => {
    const overtone = 0.16 * sine(4 * frequency, time) * strike(time, 0.09);
    return (
      sine(frequency, time) * strike(time, 0.45, 0.004) * (1 + 0.15 * sine(5, time)) + overtone
    );
  });
}

/** A phone's speaker can't play notes this low, but it can play the overtones. */
export function bass(note: number, seconds: number): Float32Array {
  const frequency = pitch(note);
  return render(seconds + RELEASE, (time) => {
    const overtones = 0.45 * sine(2 * frequency, time) + 0.18 * sine(3 * frequency, time);
    return (sine(frequency, time) + overtones) * strike(time, 0.7, 0.008) * held(time, seconds);
  });
}

export function kick(): Float32Array {
  return render(0.3, (time) => glide(150, 52, 0.025, time) * strike(time, 0.08));
}

export function snare(): Float32Array {
  const hiss = noise(1);
  const hit = render(
    0.25,
    (time) => hiss() * strike(time, 0.045) + sine(190, time) * strike(time, 0.03),
  );
  return filter(hit, "band", 1500, 0.5);
}

export function hiHat(): Float32Array {
  const hiss = noise(2);
  return filter(
    render(0.1, (time) => hiss() * strike(time, 0.018)),
    "high",
    5500,
  );
}
