/*
 * Draws the backgrounds and small symbols of the competition screens. `banner` and `finals`
 * compose a scene and leave the card itself to `stage`, which the champion picture calls directly.
 * These large pictures name no atlas, while the small ones carry `OPTIONS`. In each scene the rays
 * spread from a point on the trophy's middle line, so the trophy and its rays have to be moved
 * together.
 */
import { art, icon, picture } from "../define";
import { color, radius } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { lettering } from "./lib/lettering";
import { circlePath, clipped, dot, faded, fill, line, roundedPath, starPath } from "./lib/shapes";
import { sparkle } from "./lib/treasure";
import { GOLD, type Metal, rays, SILVER, trophy } from "./lib/trophy";

const OPTIONS = { atlas: "ui/schedules/competitions" };
const BRONZE: Metal = ["#E9A46A", "#B8692C"];

function stage(
  width: number,
  height: number,
  shades: [string, string],
  light: string,
  scenery: string,
) {
  const outline = roundedPath(width, height, radius.card);
  // Only the light is clipped to the card. The scenery lies above it unclipped, so it has to keep
  // clear of the rounded corners by itself.
  const body = fill(outline, "url(#ground)") + clipped("card", outline, light) + scenery;
  return picture(width, height, verticalGradient("ground", ...shades) + body);
}

/** A competition's trophy in the spotlight, with room for its name on the left. */
function banner(shades: [string, string], backdrop: string, prize: string) {
  // The sparkles stand around the trophy, which fills 360 to 620, and are painted last to lie over
  // it.
  const glitter = sparkle(372, 70, 30) + sparkle(604, 196, 24) + sparkle(392, 226, 18);
  // Its middle, 490, is that of a trophy 260 wide placed at 360, and it is painted before the
  // trophy so that the base stands on it.
  const shadow = `<ellipse cx="490" cy="284" rx="104" ry="14" fill-opacity=".25"/>`;
  return stage(640, 324, shades, rays(490, 130, 0.06), backdrop + shadow + prize + glitter);
}

/**
 * The arc joins two points 260 apart with a radius of 130, so it is a half circle. Lane and circle
 * centre on y = 162, half the banner's height.
 */
const COURT = faded(
  0.14,
  line(`M0 32h60a130 130 0 0 1 0 260H0M0 112h120v100H0${circlePath(120, 162, 50)}`, 4),
);
/**
 * Each joint starts halfway down the pair before it: 40 and 100 meet at 70, 224 and 284 at 254,
 * and those two at 162.
 */
const BRACKET = faded(0.16, line("M0 40h70v60H0M70 70h80v184H70M0 224h70v60H0M150 162h210", 4));
const GLOBE = faded(0.12, icon("globe-hemisphere-west", { x: 10, y: 2, size: 320 }));

/** Pale behind the clubs' dark names, with a dark plate for the score. */
function finals(word: string, size: number) {
  // Trophy, plate, rays and word share the middle x = 328, half of 656. The word's size is passed
  // in, as the two versions use different scripts.
  return stage(
    656,
    248,
    ["#FFF3CF", "#FFD978"],
    rays(328, 70, 0.35),
    `${trophy(276, 12, 104)}${sparkle(252, 44, 22)}${sparkle(406, 76, 18)}
     <rect x="228" y="122" width="200" height="76" rx="14" fill="${color.bar}"/>
     ${lettering(word, { x: 328, y: 232, size, fill: "#7A4A00", spacing: 4 })}`,
  );
}

function symbol(name: string, tint: string) {
  // The icon's middle, 11 + 17, falls on the disc's, 28.
  return picture(56, 56, dot(28, 28, 28, tint) + icon(name, { x: 11, y: 11, size: 34 }), OPTIONS);
}

const award = (metal: Metal, emblem: string) =>
  picture(96, 96, trophy(0, 0, 96, metal, emblem), OPTIONS);

const mark = (body: string) => picture(20, 20, body, OPTIONS);

/**
 * The line at the foot of `row.png` is 2 high and lies within the margin of 4, so it keeps its
 * thickness when the row is stretched. Spreading `OPTIONS` there and in `card.png` keeps the atlas
 * beside the `sizeGrid`.
 */
export default art({
  "ui/schedules/bg_gametype1.png": banner(
    ["#2F8FE8", "#173F8F"],
    COURT,
    trophy(360, 36, 260, GOLD, "basketball"),
  ),
  "ui/schedules/bg_gametype2.png": banner(
    ["#17A79E", "#0B4F5C"],
    GLOBE,
    trophy(360, 36, 260, GOLD, "flag"),
  ),
  "ui/schedules/bg_gametype3.png": banner(
    ["#F08A3C", "#B23F14"],
    BRACKET,
    trophy(360, 36, 260, SILVER),
  ),
  "ui/schedules/bg_finals.png": finals("FINALS", 28),
  "ui/schedules/bg_finals_cn.png": finals("总决赛", 24),
  "ui/schedules/bg_champion.png": stage(
    656,
    280,
    [color.backdropBottom, color.backdropTop],
    rays(540, 120, 0.05),
    trophy(430, 32, 220) + sparkle(432, 150, 22) + sparkle(626, 176, 26),
  ),
  "ui/schedules/award_gold.png": award(GOLD, "star"),
  "ui/schedules/award_silver.png": award(SILVER, "basketball"),
  "ui/schedules/award_bronze.png": award(BRONZE, "crown"),

  // White, so that the code can tint it for the user's own club.
  "ui/schedules/card.png": picture(48, 48, fill(roundedPath(48, 48, radius.button)), {
    ...OPTIONS,
    sizeGrid: [16, 16, 16, 16],
  }),
  "ui/schedules/row.png": picture(
    16,
    16,
    fill("M0 0h16v16H0z") + fill("M0 14h16v2H0z", color.idleTab),
    {
      ...OPTIONS,
      sizeGrid: [4, 4, 4, 4],
    },
  ),

  "ui/schedules/unknown_club.png": picture(
    96,
    96,
    fill("M48 4 86 16v32c0 22-16 36-38 44C26 84 10 70 10 48V16z", color.track) +
      icon("question-mark", { x: 22, y: 20, size: 52, color: color.muted, weight: "bold" }),
    OPTIONS,
  ),
  "ui/schedules/rank_up.png": mark(fill("M10 3 19 16H1z", color.gain)),
  "ui/schedules/rank_down.png": mark(fill("M10 17 19 4H1z", color.loss)),
  "ui/schedules/rank_level.png": mark(line("M4 10h12", 4, color.mutedOnNavy)),
  "ui/schedules/leader.png": picture(
    56,
    56,
    fill(starPath(28, 28, 28, 23, 14), GOLD[1]) + dot(28, 28, 21, GOLD[0]),
    OPTIONS,
  ),
  "ui/schedules/to_top.png": picture(48, 48, icon("arrow-line-up", { weight: "bold" }), OPTIONS),
  "ui/schedules/date.png": picture(48, 48, icon("calendar-blank", { weight: "bold" }), OPTIONS),
  "ui/schedules/note_training.png": symbol("barbell", "#8A55D6"),
  "ui/schedules/note_friendly.png": symbol("handshake", color.accent),
  "ui/schedules/note_draw.png": symbol("trophy", color.gain),
});
