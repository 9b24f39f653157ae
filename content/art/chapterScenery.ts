/*
 * Draws a wide landscape for each chapter and three more pictures for the challenge screens. Each
 * landscape is a string of shapes made at load and paired in `SCENERY` with the colours of its
 * sky; `chapterPicture` then adds the sky, the shade and the rounded clip. The landscapes keep
 * their main shapes to the right, because the shade darkens the left. Later shapes cover earlier
 * ones, so the order inside a string is also the order of depth.
 */
import { art, icon, type Picture, picture } from "../define";
import { CHAPTERS } from "../facts/chapters";
import { color, radius } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { clipped, dot, faded, fill, line, repeat } from "./lib/shapes";
import { sparkle } from "./lib/treasure";
import { GOLD, trophy } from "./lib/trophy";

const WIDTH = 656;
const HEIGHT = 164;
const NIGHT = color.bar;
const LAMP = "#FFE9A8";

const block = (x: number, y: number, width: number, height: number, paint: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${paint}"/>`;

/** A house that stands on the foot of the picture, with two thirds of its windows lit. */
function tower(x: number, top: number, width: number, paint: string): string {
  // A margin of 6 and steps of 12 give three windows for a width of 44 and four for 56.
  const across = Math.floor((width - 6) / 12);
  // Windows are counted row by row, and a remainder of 0 leaves one dark. The choice rests on `n`
  // and `x` alone, so the picture comes out the same each time.
  const windows = repeat(across * Math.floor((HEIGHT - top - 8) / 16), (n) =>
    (n * 7 + x) % 3
      ? block(x + 6 + 12 * (n % across), top + 8 + 16 * Math.floor(n / across), 6, 8, LAMP)
      : "",
  );
  // The block is as high as the whole picture wherever its top is, so it runs past the foot, where
  // the card's clip cuts it.
  return block(x, top, width, HEIGHT, paint) + faded(0.75, windows);
}

/** A basket seen from the front, with the middle of its ring at x, y. */
function basket(x: number, y: number, floor: number): string {
  // The pole goes first so that the board hides its top, and the ring last so that it lies over
  // the net.
  return `${block(x - 4, y, 8, floor - y, NIGHT)}
    <rect x="${x - 42}" y="${y - 50}" width="84" height="58" rx="6" fill="#FFF" stroke="${NIGHT}" stroke-width="3"/>
    ${line(`M${x - 15} ${y}v-24h30v24`, 3, color.loss)}
    ${line(`M${x - 16} ${y}l7 30M${x + 16} ${y}l-7 30M${x - 6} ${y}l9 30M${x + 6} ${y}l-9 30`, 2)}
    ${line(`M${x - 19} ${y}h38`, 5, color.accent)}`;
}

/**
 * The dark disc backs the icon and stays inside its box: at size 64 its radius is about 25,
 * against a half width of 32.
 */
const ball = (x: number, y: number, size: number) =>
  dot(x, y, size * 0.39, NIGHT) +
  icon("basketball", { x: x - size / 2, y: y - size / 2, size, color: "#FF8A3D" });

/**
 * The mesh and the last house run past the right edge on purpose of the clip, and the ground strip
 * at 154 covers the feet of the houses.
 */
const street = `${dot(470, 112, 50, "#FFD27A")}
  ${tower(372, 92, 44, "#6B2C3E")}${tower(420, 116, 56, "#5A2438")}${tower(612, 64, 56, "#5A2438")}
  ${faded(
    0.3,
    repeat(22, (n) => line(`M${340 + 16 * n} 164l40-52M${340 + 16 * n} 112l40 52`, 1.5, NIGHT)),
  )}
  ${basket(560, 88, HEIGHT)}${ball(496, 56, 36)}${block(0, 154, WIDTH, 10, "#3A1A2C")}`;

/**
 * Front, roof, columns and flagpole share the middle x = 516. The lit windows have listed
 * positions because they stand on the two wings, clear of the front.
 */
const campus = `${faded(0.5, dot(600, 34, 16) + dot(620, 30, 20) + dot(642, 36, 14))}
  ${block(428, 96, 176, 60, "#B5553C")}${block(472, 84, 88, 72, "#F4EBD9")}
  ${fill("M462 86L516 52L570 86Z", "#8C3B2A")}${dot(516, 74, 7)}
  ${repeat(4, (n) => block(483 + 19 * n, 96, 9, 60, "#C9B894"))}
  ${repeat(4, (n) => block([436, 454, 568, 586][n], 110, 10, 18, LAMP))}
  ${line("M516 52V22", 2)}${fill("M516 22l26 7l-26 8Z", color.gold)}
  ${repeat(2, (n) => block(394 + 236 * n, 128, 6, 30, "#4A3322") + dot(397 + 236 * n, 114, 24, "#1F6B35"))}
  ${block(0, 152, WIDTH, 12, "#1F6B35")}`;

/**
 * Houses stand 6 apart in two alternating shades, and the mast at 488 rises from the middle of the
 * tallest.
 */
const city = `${dot(420, 38, 16, "#FFF6D8")}
  ${tower(360, 104, 44, "#173A70")}${tower(410, 76, 44, "#10284F")}${line("M488 34V10", 3, "#10284F")}
  ${tower(460, 34, 56, "#10284F")}${tower(522, 88, 44, "#173A70")}${tower(572, 56, 44, "#10284F")}
  ${tower(622, 96, 44, "#173A70")}`;

/**
 * Bus and wheels share the middle 534. The wheels reach down to 142 + 11 = 153, where the road's
 * dashes begin.
 */
const road = `${dot(560, 66, 32, "#FFC9A3")}
  ${fill("M300 140L420 62L470 98L520 70L600 120L656 84V140Z", "#47297F")}
  ${fill("M398 76L420 62L440 76L426 82L416 74Z")}${block(0, 134, WIDTH, 30, "#241547")}
  ${repeat(10, (n) => block(12 + 68 * n, 153, 36, 4, color.gold))}
  <rect x="452" y="92" width="164" height="50" rx="12" fill="#FFF"/>${block(452, 122, 164, 8, color.accent)}
  ${repeat(6, (n) => block(462 + 25 * n, 100, 19, 16, color.head))}
  ${repeat(2, (n) => dot(486 + 96 * n, 142, 11, NIGHT) + dot(486 + 96 * n, 142, 4))}`;

/**
 * The extra head puts the last one at or past the right edge: a width of 656 gives 31 heads, the
 * last at 660.
 */
const crowd = (y: number, width: number) =>
  repeat(Math.ceil(width / 22) + 1, (n) => dot(22 * n, y + 5 * (n % 3), 10, NIGHT));

const worldStage = `${faded(0.16, fill("M400 0h30L590 164H470Z") + fill("M656 0h-30L470 164H590Z"))}
  ${faded(0.22, icon("globe-hemisphere-west", { x: 420, y: -10, size: 220 }))}
  ${trophy(464, 26, 132, GOLD, "basketball")}${sparkle(432, 64, 22)}${sparkle(624, 96, 26)}
  ${faded(0.8, crowd(156, WIDTH))}`;

/** By chapter: the sky from top to bottom, and what stands under it. */
const SCENERY: [sky: string[], body: string][] = [
  [["#8E2F4B", "#F08A3C"], street],
  [["#1B7F9E", "#6CC08B"], campus],
  [["#142E63", "#2F8FE8"], city],
  [["#3B2380", "#C1629F"], road],
  [["#3A2608", "#B9800F"], worldStage],
];

/** The left is shaded, for the white texts that lie on it. */
function chapterPicture([sky, body]: (typeof SCENERY)[number]): Picture {
  const r = radius.card;
  const card = `M${r} 0H${WIDTH - r}q${r} 0 ${r} ${r}V${HEIGHT - r}q0 ${r}-${r} ${r}H${r}q-${r} 0-${r}-${r}V${r}q0-${r} ${r}-${r}Z`;
  // The gradient runs from left to right and is clear from 70% of the width, about x = 459.
  const shade = `<linearGradient id="shade"><stop stop-color="${NIGHT}" stop-opacity=".55"/><stop offset=".7" stop-color="${NIGHT}" stop-opacity="0"/></linearGradient>`;
  const whole = (paint: string) => block(0, 0, WIDTH, HEIGHT, paint);
  // The shade comes after the body, so it darkens the scenery as well as the sky.
  const layers = whole("url(#sky)") + body + whole("url(#shade)");
  return picture(
    WIDTH,
    HEIGHT,
    verticalGradient("sky", ...sky) + shade + clipped("card", card, layers),
  );
}

const night = (height: number) =>
  verticalGradient("night", color.head, color.backdropBottom) +
  block(0, 0, 624, height, "url(#night)");

/**
 * The gold dots trace a throw: they climb from y = 177.6 to 62.4 and grow from 0.2 to 0.8 in
 * opacity on the way to the ball. The court is painted over the foot of the crowd.
 */
const underWay = `${night(260)}${faded(0.08, fill("M60 0h60L260 260H0Z") + fill("M564 0h-60L364 260H624Z"))}
  ${faded(0.7, crowd(196, 624) + block(0, 200, 624, 24, NIGHT))}${block(0, 220, 624, 40, "#E3B36F")}
  ${basket(456, 104, 230)}
  ${repeat(7, (n) => faded(0.2 + n / 10, dot(110 + 28 * n, 60 + 2.4 * (7 - n) ** 2, 4, color.gold)))}
  ${ball(332, 56, 64)}`;

/**
 * Each ray is 400 long and turns about its own tip at 312, 120, so it reaches past the farthest
 * corner of the 624 by 220 picture.
 */
const rays = repeat(
  12,
  (n) => `<path d="M312 120L262-280h100Z" transform="rotate(${30 * n} 312 120)" fill="#FFF"/>`,
);

/**
 * Chapter numbers count from 1 and the table from 0. A number without an entry would give
 * undefined, which `chapterPicture` cannot take apart, so a new chapter needs its scenery here
 * too.
 */
export default art({
  ...Object.fromEntries(
    CHAPTERS.map(({ number }) => [
      `ui/challenge/chapter_emblem${number}.png`,
      chapterPicture(SCENERY[number - 1]),
    ]),
  ),
  "ui/challenge/bag.png": picture(36, 36, icon("backpack", { size: 36, color: color.head })),
  "ui/challenge/under_way.png": picture(624, 260, underWay),
  "ui/challenge/rays.png": picture(
    624,
    220,
    night(220) + faded(0.07, rays) + sparkle(56, 56, 28) + sparkle(572, 164, 32),
  ),
});
