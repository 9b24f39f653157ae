/*
 * Draws the club pictures, among them a stage, a radar grid, round buttons and the trophies of
 * four competitions. They are first gathered in `pictures` under their paths. The export then
 * copies each one and sets its atlas last, which overrides an atlas already there but keeps its
 * density and `sizeGrid`. A new picture therefore only has to be added to `pictures`.
 */
import { art, icon, picture } from "../define";
import { color, LARGE_WINDOW, radius } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { dot, faded, fill, line, mirrored, repeat, transformed } from "./lib/shapes";
import { GOLD, type Metal, SILVER, trophy } from "./lib/trophy";

/**
 * The background and the line about which the beams are mirrored follow this width; the beam's
 * path and the ellipse have fixed coordinates.
 */
const { width: STAGE_WIDTH } = LARGE_WINDOW;
const STAGE_HEIGHT = 320;

/** Where a logo or a jersey is shown off: two beams that meet on the floor. */
const stage = picture(
  STAGE_WIDTH,
  STAGE_HEIGHT,
  verticalGradient("night", color.backdropBottom, "#2F5494") +
    verticalGradient("beam", "#FFFFFF2E", "#FFFFFF00") +
    `<rect width="${STAGE_WIDTH}" height="${STAGE_HEIGHT}" fill="url(#night)"/>` +
    mirrored(STAGE_WIDTH / 2, fill("M60 0H130L440 320H150Z", "url(#beam)")) +
    faded(0.1, `<ellipse cx="344" cy="320" rx="300" ry="44" fill="#FFF"/>`),
  { density: 0.75 },
);

/**
 * Corners of a 174 by 200 box, whose middle is 87, 100. The rings and the three diagonals of
 * `radar` rely on these points.
 */
const HEXAGON = "M87 0L174 50V150L87 200L0 150V50Z";
const RINGS = 4;
/**
 * Moving the middle to the origin and back makes the ring shrink towards it. The stroke is divided
 * by the share to undo the scaling: at about a quarter, a width of 4 is drawn as 1. A share of 0
 * would divide by zero, so `radar` counts from `index + 1`.
 */
const ring = (share: number) =>
  transformed(
    `translate(87 100) scale(${share}) translate(-87 -100)`,
    line(HEXAGON, 1 / share, "#C3CDDC"),
  );
/**
 * The factor 0.99 keeps the outer ring's stroke inside the picture, where a full share would have
 * half of it cut off.
 */
const radar = picture(
  174,
  200,
  fill(HEXAGON, color.stripe) +
    repeat(RINGS, (index) => ring((0.99 * (index + 1)) / RINGS)) +
    line("M87 1V199M1 50L173 150M1 150L173 50", 1, "#C3CDDC"),
  { density: 2.5 },
);

const disc = (symbol: string, ground: string) =>
  picture(64, 64, dot(32, 32, 32, ground) + icon(symbol, { x: 14, y: 14, size: 36 }));

/** A ribbon in the competition's colour tells trophies of one metal apart. */
const cup = (metal: Metal, emblem: string, ribbon: string) =>
  picture(
    128,
    128,
    mirrored(64, fill("M22 38L8 92L19 86L25 97L33 46Z", ribbon)) + trophy(0, 0, 128, metal, emblem),
  );
/**
 * The number in the file name tells the metal, 1 for gold and 2 for silver, so "league" gives
 * `trophy_league1.png` and `trophy_league2.png`.
 */
const cups = (competition: string, emblem: string, ribbon: string) => ({
  [`ui/schedules/trophy_${competition}1.png`]: cup(GOLD, emblem, ribbon),
  [`ui/schedules/trophy_${competition}2.png`]: cup(SILVER, emblem, ribbon),
});

/**
 * Serves as the margin on each side of pictures 48 wide, so twice its value must stay below 48 to
 * leave a middle to stretch.
 */
const { card: corner } = radius;

const pictures = {
  "ui/club/stage.png": stage,
  "ui/club/radar.png": radar,
  "ui/club/swatch.png": picture(64, 64, dot(32, 32, 32, "#B4B4B4") + dot(32, 32, 29)),
  "ui/club/barred.png": picture(
    64,
    64,
    faded(0.6, dot(32, 32, 32)) + line("M12 52L52 12", 6, color.loss),
  ),
  "ui/club/level.png": picture(40, 32, `<rect width="40" height="32" rx="8" fill="#F2F2F2"/>`, {
    sizeGrid: [8, 8, 8, 8],
  }),
  // Marks the chosen tile, on navy or on white.
  "ui/basic/bg_02.png": picture(
    48,
    48,
    `<rect x="3" y="3" width="42" height="42" rx="13" fill="#FFF" fill-opacity="0.14" stroke="${color.accent}" stroke-width="6"/>`,
    { sizeGrid: [corner, corner, corner, corner] },
  ),
  "ui/basic/pos_bg1.png": picture(48, 48, `<rect width="48" height="48" rx="12" fill="#FFF"/>`, {
    sizeGrid: [corner, corner, corner, corner],
  }),
  "ui/basic/button_addfriend.png": disc("user-plus", color.gain),
  "ui/basic/button_delfriend.png": disc("user-minus", color.muted),
  "ui/club/button_chat.png": disc("chat-circle-dots", color.action),
  "ui/club/button_union.png": disc("flag-banner", color.accent),
  ...cups("league", "ranking", color.accent),
  ...cups("cup", "star", color.gain),
  ...cups("playoff", "crown", color.loss),
  ...cups("nation", "globe-hemisphere-east", "#14968F"),
};

// In an atlas of their own, whatever their folder: none is needed to reach the home screen.
export default art(
  Object.fromEntries(
    Object.entries(pictures).map(([path, it]) => [path, { ...it, atlas: "ui/club" }]),
  ),
);
