import { SAMPLE_RATE } from "../../define";
import { hall, mixInto, normalize, silence } from "./synth";

export type Layer = [sound: Float32Array, atSeconds: number, gain: number];

const ECHO_SECONDS = 0.27;

/** Several takes of one sound, numbered from 1. */
export function variants(name: string, count: number, make: (take: number) => Float32Array) {
  return Object.fromEntries(
    Array.from({ length: count }, (_, index) => [`${name}_${index + 1}`, () => make(index + 1)]),
  );
}

export function mixed(seconds: number, ...layers: Layer[]): Float32Array {
  const track = silence(seconds);
  for (const layer of layers) mixInto(track, ...layer);
  return track;
}

/** The level of something held: up within `attack`, and down over the last `release` seconds. */
export function swell(time: number, seconds: number, attack: number, release: number): number {
  return Math.max(0, Math.min(1, time / attack, (seconds - time) / release));
}

/** A one-off sound as it rings through the hall. */
export function inArena(sound: Float32Array, peak: number): Float32Array {
  const seconds = sound.length / SAMPLE_RATE + ECHO_SECONDS;
  return normalize(hall(mixed(seconds, [sound, 0, 1]), 0.3), peak);
}
