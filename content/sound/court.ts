/*
 * Synthesises the sounds of a match from seeded noise and simple waves. Each function returns raw
 * samples, and the table at the end passes them through `inArena`, which adds the echo and sets
 * the peak, so levels inside a function matter only relative to each other. `bounce` is also an
 * ingredient of `rim`, `slap` and `running`. The table holds functions, so nothing is rendered
 * until one is called, and a take number gives the same samples on each run.
 */
import { sounds } from "../define";
import { inArena, mixed, swell, variants } from "./lib/arena";
import { filter, glide, noise, render, sine, strike, TAU } from "./lib/synth";

/** The thump of the floor, with the ring of the air inside the ball. */
function bounce(take: number, depth = 1): Float32Array {
  const hiss = noise(take);
  // Take 1 gives 0.95 and take 8 gives 1.09, so the dribbles differ a little in pitch. A smaller
  // `depth` lowers the whole bounce.
  const tuning = depth * (0.93 + 0.02 * take);
  return render(0.2, (time) => {
    const thump = glide(260 * tuning, 105 * tuning, 0.018, time) * strike(time, 0.04, 0.001);
    const ring = (sine(930 * tuning, time) + 0.5 * sine(1480 * tuning, time)) * strike(time, 0.035);
    return thump + 0.45 * ring + 0.35 * hiss() * strike(time, 0.004, 0.0005);
  });
}

function swish(take: number): Float32Array {
  const hiss = noise(20 + take);
  const cords = render(0.36, (time) => {
    // The level swings between 0.55 and 1.45, 49 times a second for take 1 and faster for later
    // takes.
    const flutter = 1 + 0.45 * sine(42 + 7 * take, time);
    return hiss() * strike(time, 0.075, 0.05) * flutter;
  });
  return filter(cords, "band", 2500 + 500 * take, 0.9);
}

/** The partials of a steel ring are no multiples of each other. */
function rim(take: number): Float32Array {
  // Higher partials start quieter and die sooner: the first has a weight of 1/2 and a decay of
  // 0.14 s, the last 1/6 and 0.06 s.
  const clang = render(0.55, (time) =>
    [310, 587, 944, 1390, 2110].reduce(
      (sum, partial, index) =>
        sum +
        (sine(partial * (0.9 + 0.1 * take), time) * strike(time, 0.14 - 0.02 * index)) /
          (index + 2),
      0,
    ),
  );
  // The second, quieter clang is the ball touching the ring again, 0.13 s later in take 1 and 0.17
  // s in take 2.
  return mixed(0.7, [clang, 0, 1], [bounce(take), 0, 0.7], [clang, 0.09 + 0.04 * take, 0.35]);
}

/** A hand on the ball. */
function slap(brightness: number): Float32Array {
  const hiss = noise(brightness);
  const skin = render(0.12, (time) => hiss() * strike(time, 0.016, 0.0005));
  return mixed(0.2, [filter(skin, "band", brightness, 0.8), 0, 2], [bounce(3, 1.3), 0, 0.5]);
}

/** The pea inside makes it trill. */
function whistle(seconds: number): Float32Array {
  const breath = noise(7);
  return render(seconds, (time) => {
    // The inner sine shifts the phase by up to 3 radians 38 times a second, which moves the pitch
    // about 3 * 38 = 114 Hz either side of 2850.
    const tone = Math.sin(TAU * 2850 * time + 3 * sine(38, time)) + 0.5 * sine(3120, time);
    return (tone * (1 + 0.3 * sine(38, time)) + 0.2 * breath()) * swell(time, seconds, 0.02, 0.06);
  });
}

function horn(seconds: number, ...frequencies: number[]): Float32Array {
  const blare = render(seconds, (time) => {
    // Each saw runs from -0.5 to 0.5, so the sum stays centred on zero. Close frequencies beat:
    // 392 and 396 pulse four times a second.
    const saws = frequencies.reduce((sum, frequency) => sum + ((frequency * time) % 1) - 0.5, 0);
    return saws * swell(time, seconds, 0.015, 0.08);
  });
  return filter(blare, "low", 2200);
}

function squeak(frequency: number): Float32Array {
  return render(0.11, (time) => {
    const rubber = glide(frequency * 0.75, frequency, 0.03, time) * (1 + 0.4 * sine(110, time));
    return rubber * swell(time, 0.11, 0.02, 0.05);
  });
}

/** Several pairs of feet, and a sole or two squeaking. */
function running(take: number): Float32Array {
  // Seeds one apart give first draws less than 0.001 apart, so the multiplier is needed to make
  // the takes differ.
  const chance = noise(7919 * take);
  const step = filter(bounce(take, 0.7), "low", 500);
  // `chance` lies between -1 and 1, so the offset of 0.03 keeps the first step from starting
  // before 0.
  const steps = Array.from({ length: 7 }, (_, index): [Float32Array, number, number] => [
    step,
    0.03 + 0.11 * index + 0.03 * chance(),
    0.5 + 0.2 * chance(),
  ]);
  const squeaks = [0.2, 0.6].map((at): [Float32Array, number, number] => [
    squeak(2300 + 600 * chance()),
    at + 0.15 * chance(),
    0.25,
  ]);
  // The last step ends by 0.92 s and the last squeak by 0.86 s, so nothing wraps round to the
  // start.
  return mixed(1, ...steps, ...squeaks);
}

export default sounds({
  ...variants("sound/g_dribble", 8, (take) => inArena(bounce(take), 0.6)),
  ...variants("sound/g_shot", 3, (take) => inArena(swish(take), 0.65)),
  ...variants("sound/g_miss", 2, (take) => inArena(rim(take), 0.6)),
  ...variants("sound/g_running", 9, (take) => inArena(running(take), 0.4)),
  "sound/g_block_shot": () => inArena(slap(1800), 0.8),
  "sound/g_rebound": () => inArena(slap(900), 0.45),
  "sound/g_whistle_long": () => inArena(whistle(0.6), 0.35),
  "sound/g_whistle_short": () => inArena(whistle(0.2), 0.35),
  "sound/g_buzzer_1": () => inArena(horn(0.7, 392, 396), 0.4),
  "sound/g_buzzer_2": () => inArena(horn(1.2, 196, 233, 294), 0.5),
});
