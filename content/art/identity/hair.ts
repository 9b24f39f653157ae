/*
 * Builds the SVG markup for hairstyles, brows and facial hair on one canvas, 200 units square with
 * the head centred on x = 100. A hairstyle usually joins an open skull contour to a hairline that
 * closes it, then adds dots, strokes or repeated shapes. Facial hair is joined to a set of brows
 * in a single string, so one brow style supplies both. The strings are put together once, when the
 * module loads, and later pieces paint over earlier ones.
 */
import type { Style } from "../../facts/appearance";
import { clipped, dot, faded, fill, line, repeat, transformed } from "../lib/shapes";
import { both } from "./faces";

/**
 * A tint multiplies, so this grey (196 of 255) leaves strands at about 77% of the hair's colour,
 * dark enough to show on the white mass beneath them.
 */
const STRAND = "#c4c4c4";

/** Hairlines run from the right sideburn over the forehead to the left one. */
const STRAIGHT = "H140L137 68L132 55Q100 49 68 55L63 68L60 86Z";
/**
 * Like `STRAIGHT`, this has no starting `M`: it continues a contour that has just reached the
 * right side at y = 86, steps in to x = 140, arches up to y = 51 and closes on the left. Used
 * alone it would not be a valid path.
 */
const ROUNDED = "H140C139 62 128 51 100 51S61 62 60 86Z";
/**
 * Runs from the left side over the top to the right and is left open, because a hairline must
 * follow to close it. A `Z` here would fill the whole forehead.
 */
const SKULL = "M55.6 86V74C55.6 43 74 27.4 100 27.4S144.4 43 144.4 74V86";
/**
 * Half opacity lets the skin show through as closely cut sides. Styles with a solid top put it
 * first, so that the top covers it.
 */
const CLIPPERED = faded(0.5, fill(SKULL + STRAIGHT));

/** Repeats a shape along the top of the skull, turning it to point outwards. */
const crown = (count: number, spread: number, draw: (index: number) => string) =>
  repeat(count, (index) =>
    transformed(`rotate(${spread * (index / (count - 1) - 0.5)} 100 72)`, draw(index)),
  );

/**
 * The record type demands an entry for each hair style, so a new style does not compile until it
 * is drawn here. `crown` spreads its copies evenly about the vertical: 13 copies over 190 degrees
 * run from -95 to 95, about 15.8 apart. It divides by `count - 1`, so it needs at least two
 * copies. The extra dots of `afro` follow a parabola, from y = 27 at the ends to y = 15 in the
 * middle.
 */
export const HAIR: Record<Style<"hair">, string> = {
  crop: fill(`M54 86V70C53 36 72 21 100 21S147 36 146 70V86${ROUNDED}`),
  buzz: faded(0.72, fill(SKULL + STRAIGHT)),
  fade: CLIPPERED + fill("M57 58C56 30 74 19 100 19S144 30 143 58L132 55Q100 49 68 55Z"),
  flatTop:
    CLIPPERED + fill("M56 64L59 17Q60 11 67 11H133Q140 11 141 17L144 64L132 55Q100 50 68 55Z"),
  afro:
    fill(`M54 86C24 60 46 8 100 8S176 60 146 86${ROUNDED}`) +
    crown(13, 190, () => dot(100, 20, 11.5)) +
    repeat(5, (i) => dot(70 + 15 * i, 15 + 3 * Math.abs(i - 2) ** 2, 11)),
  curls:
    fill(SKULL + STRAIGHT) +
    crown(9, 150, () => dot(100, 27, 10)) +
    repeat(6, (i) => dot(70 + 12 * i, 49 + Math.abs(i - 2.5) * 1.6, 8)) +
    crown(6, 120, () => line("M96 30q4 -6 8 0", 1.8, STRAND)),
  cornrows:
    CLIPPERED +
    line("M100 50V26", 8) +
    both(line("M88 51Q86 36 90 27M76 53Q73 40 80 30M65 59Q61 46 70 35M57 72Q55 60 59 50", 8)),
  locs:
    fill(SKULL + ROUNDED) +
    both(
      line(
        "M98 24Q58 14 46 62M92 30Q52 34 43 84M80 38Q54 50 52 76M97 32Q78 36 70 60M99 22Q84 10 66 22",
        10,
      ) +
        line("M97 36Q88 42 86 57", 9) +
        line("M88 27Q58 30 48 66M90 39Q80 44 77 56", 1.4, STRAND),
    ),
  sidePart:
    fill(
      "M54 86C48 56 54 34 70 30C80 14 122 14 136 30C150 42 150 62 146 86H140L135 58C116 62 90 56 76 46Q64 56 60 86Z",
    ) + line("M76 45L72 32M86 36Q108 48 132 46", 1.8, STRAND),
  quiff:
    CLIPPERED +
    fill(
      "M57 62C52 40 62 26 74 22C88 8 116 6 134 11Q131 17 130 21C144 28 147 46 143 62L131 53Q100 46 69 54Z",
    ) +
    line("M80 44Q86 24 112 17M100 42Q106 29 122 25", 1.8, STRAND),
  spikes:
    fill(`${SKULL}H140L135 60L126 53L118 58L109 51L100 57L91 51L82 58L74 53L65 60L60 86Z`) +
    crown(8, 125, () => fill("M88 32L103 11L112 32Z")),
  fringe:
    fill(
      "M53 88C44 44 66 19 100 19S156 44 147 88H141L136 64L124 68L121 58L108 69L104 59L90 69L88 59L75 68L72 60L64 66L59 88Z",
    ) + line("M104 30Q90 38 88 54M112 32Q122 42 121 53", 1.8, STRAND),
  topKnot:
    dot(100, 17, 13) +
    fill(
      `M54 86V72C54 40 72 24 100 24S146 40 146 72V86H140C138 60 124 48 100 52C76 48 62 60 60 86Z`,
    ) +
    line("M90 25Q100 22 110 25", 3, STRAND) +
    both(line("M74 48Q78 36 90 31", 1.6, STRAND)),
  mohawk:
    faded(0.36, fill(SKULL + STRAIGHT)) +
    fill("M83 52C78 30 86 10 100 9C114 10 122 30 117 52Q100 58 83 52Z"),
  waves:
    fill(
      "M54 87L45 76C44 38 68 14 100 21C132 14 156 38 155 76L146 87H140L137 66C120 68 108 58 102 45C94 60 80 68 63 66L60 87Z",
    ) + both(line("M94 31Q66 36 55 68", 1.8, STRAND)),
};

/**
 * The brow shapes have names because the facial hair styles reuse them: a style that left them out
 * would show a beard and no brows.
 */
const LEVEL = both(line("M71 78Q80 74.5 90 77", 4.2));
const ARCHED = both(fill("M68 80Q76 69 91 75L90 79Q78 75 68 80Z"));
const KEEN = both(fill("M68 77L76 72L92 77L91 81L76 77Z"));
const THICK = both(line("M71 77Q80 73 90 76.5", 6));

/** Wide enough for the heaviest jaw; on a narrower one it reads as a fuller beard. */
const JAW = "C147 132 128 154 100 154S53 132 55 92V84";
/**
 * A closed contour around the lips. Added to a rectangle of the whole canvas under the even-odd
 * rule of `clipped`, it becomes a hole, so the clip keeps all but the mouth.
 */
const MOUTH_GAP = "M81 126Q82 119 100 120T119 126Q117 139 100 139T81 126Z";
/**
 * The outer edge follows `JAW` from right to left, then the path steps in to x = 60 and returns
 * along the cheeks and upper lip. `JAW` begins with a curve, so the `V92` before it must stay to
 * set its starting point.
 */
const BEARD = `M145 84V92${JAW}H60Q61 114 78 118Q88 113 100 116Q112 113 122 118Q139 114 140 84Z`;
/**
 * The goatee uses the same clip id with the same path, so the id `gap` means one shape throughout.
 */
const beard = clipped("gap", `M0 0H200V200H0Z${MOUTH_GAP}`, fill(BEARD));
/**
 * Only one half is drawn, starting and ending on the centre line x = 100, so that no gap is left
 * in the middle.
 */
const MOUSTACHE = both(fill("M100 117Q86 114 81 125Q90 121 100 122Z"));

/** Facial hair shares the brows' layer, as it shares their colour. */
export const BROWS: Record<Style<"brow">, string> = {
  level: LEVEL,
  arched: ARCHED,
  keen: KEEN,
  thick: THICK,
  raised: line("M71 78Q80 75 90 78M110 75Q120 69 129 75", 4),
  stubble:
    LEVEL +
    faded(
      0.2,
      fill(
        "M60 104Q66 118 80 118Q100 113 120 118Q134 118 140 104C136 130 120 146 100 146S64 130 60 104Z",
      ),
    ),
  goatee:
    KEEN +
    clipped(
      "gap",
      `M0 0H200V200H0Z${MOUTH_GAP}`,
      fill("M78 127Q78 114 100 116Q122 114 122 127Q121 153 100 153T78 127Z"),
    ),
  moustache: THICK + MOUSTACHE,
  beard: THICK + beard,
  chinstrap: ARCHED + fill(`M145 84V92${JAW}H60C61 122 80 142 100 142S139 122 140 84Z`),
  tuft: LEVEL + faded(0.6, MOUSTACHE) + fill("M90 141Q100 139 110 141Q108 154 100 154T90 141Z"),
};
