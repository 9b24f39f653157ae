import { SAMPLE_RATE } from "../../define";

export const TAU = 2 * Math.PI;

/** A sound from its level at each moment, in seconds. The last 5 ms fade, so it never clicks. */
export function render(seconds: number, levelAt: (time: number) => number): Float32Array {
  return Float32Array.from({ length: Math.round(seconds * SAMPLE_RATE) }, (_, index) => {
    const time = index / SAMPLE_RATE;
    return levelAt(time) * Math.min(1, (seconds - time) / 0.005);
  });
}

export function silence(seconds: number): Float32Array {
  return new Float32Array(Math.round(seconds * SAMPLE_RATE));
}

/** The frequency of a MIDI note: 69 is the A of 440 Hz. */
export function pitch(note: number): number {
  return 440 * 2 ** ((note - 69) / 12);
}

export function sine(frequency: number, time: number): number {
  return Math.sin(TAU * frequency * time);
}

/** A sine that slides from one frequency towards another, most of the way within `seconds`. */
export function glide(from: number, to: number, seconds: number, time: number): number {
  return Math.sin(TAU * (to * time + (from - to) * seconds * (1 - Math.exp(-time / seconds))));
}

/** The level of something struck: up within `attack`, then down to a third every `decay`. */
export function strike(time: number, decay: number, attack = 0.002): number {
  return Math.min(1, time / attack) * Math.exp(-time / decay);
}

/** White noise that is the same on every build. */
export function noise(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    return state / 2 ** 31;
  };
}

/** A two-pole filter. A higher `resonance` narrows a band. */
export function filter(
  samples: Float32Array,
  kind: "low" | "band" | "high",
  frequency: number,
  resonance = Math.SQRT1_2,
): Float32Array {
  const angle = (TAU * frequency) / SAMPLE_RATE;
  const cos = Math.cos(angle);
  const alpha = Math.sin(angle) / (2 * resonance);
  const [b0, b1, b2] = {
    low: [(1 - cos) / 2, 1 - cos, (1 - cos) / 2],
    band: [alpha, 0, -alpha],
    high: [(1 + cos) / 2, -1 - cos, (1 + cos) / 2],
  }[kind];
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  return samples.map((x) => {
    const y = (b0 * x + b1 * x1 + b2 * x2 + 2 * cos * y1 - (1 - alpha) * y2) / (1 + alpha);
    x2 = x1;
    x1 = x;
    y2 = y1;
    y1 = y;
    return y;
  });
}

/** Adds a sound to a track. What runs past the end wraps round, so a loop has no seam. */
export function mixInto(track: Float32Array, sound: Float32Array, atSeconds = 0, gain = 1): void {
  const start = Math.round(atSeconds * SAMPLE_RATE);
  for (let index = 0; index < sound.length; index++) {
    track[(start + index) % track.length] += sound[index] * gain;
  }
}

/** The early echoes of a hall. They wrap round too: end a one-off sound with some silence. */
export function hall(samples: Float32Array, amount = 0.2): Float32Array {
  const muffled = filter(samples, "low", 2500);
  const wet = samples.slice();
  [0.031, 0.053, 0.083, 0.127, 0.181, 0.257].forEach((delay, index) => {
    mixInto(wet, muffled, delay, amount * (-0.75) ** index);
  });
  return wet;
}

export function normalize(samples: Float32Array, peak = 0.9): Float32Array {
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return samples.map((sample) => (sample * peak) / loudest);
}
