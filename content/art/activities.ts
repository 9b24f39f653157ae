/*
 * Draws the activity banners and the smaller pictures that go with them. `banner` adds a dark foot
 * to its subject and passes both to `ground`, which lays sky, glow and rays beneath them and clips
 * the lot to a rounded card. Fragments such as `coins`, `sparkles` and `growth` are made once at
 * load and shared by several pictures. Their coordinates are those of the finished picture, so
 * they fit the 640 by 216 banner, except for `growth`, which is scaled into it.
 */
import { art, icon, picture } from "../define";
import { color, font, radius } from "../kit";
import { coin, diamond } from "./currencies";
import { verticalGradient } from "./lib/gradient";
import { placed, sparkle } from "./lib/treasure";
import { trophy } from "./lib/trophy";

const FOOT_HEIGHT = 64;

/** A background with rays and a round glow around the subject, whose middle is at `x`. */
function ground(width: number, height: number, x: number, [light, dark]: string[], over = "") {
  // Twelve rays at steps of 30 degrees close the circle. Each is 260 long, but the glow that fills
  // them has faded out at 230, so their outer ends never show.
  const rays = Array.from(
    { length: 12 },
    (_, index) => `<path d="M0 0-30-260h60z" transform="rotate(${index * 30})"/>`,
  );
  const shape = `width="${width}" height="${height}" rx="${radius.card}"`;
  // The gradient uses user space, so its middle is the point where the rays meet; measured by
  // bounding box, each ray would get a glow of its own. What comes in `over` lies inside the clip
  // and takes on the round corners.
  return picture(
    width,
    height,
    `${verticalGradient("sky", light, dark)}
     <defs>
       <radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="230">
         <stop offset="0" stop-color="#FFFFFF" stop-opacity=".3"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/>
       </radialGradient>
       <clipPath id="card"><rect ${shape}/></clipPath>
     </defs>
     <g clip-path="url(#card)">
       <rect ${shape} fill="url(#sky)"/>
       <g transform="translate(${x} ${height * 0.45})" fill="url(#glow)"><circle r="230" opacity=".6"/>${rays.join("")}</g>
       ${over}
     </g>`,
  );
}

function banner(colors: string[], subject: string) {
  // The foot starts at 216 - 64 = 152 and is painted after the subject, so it hides whatever hangs
  // lower, such as the bottom of the growth columns.
  const foot = `<rect y="${216 - FOOT_HEIGHT}" width="640" height="${FOOT_HEIGHT}" fill="${color.head}"/>`;
  return ground(640, 216, 526, colors, subject + foot);
}

/** Columns that rise to the right, each under a diamond, in a square of 200. */
const growth = [48, 84, 124]
  .map((height, index) => {
    // Columns are 48 wide at steps of 56, which leaves gaps of 8. The last has x = 132, y = 190 -
    // 124 = 66 and opacity 0.95.
    const x = 20 + 56 * index;
    return `<rect x="${x}" y="${190 - height}" width="48" height="${height}" rx="8" fill="#FFFFFF" opacity="${0.55 + 0.2 * index}"/>
      ${placed(diamond, x + 24, 166 - height - 4 * index, 42 + 10 * index)}`;
  })
  .join("");

/**
 * Turned about 526, 84, the middle of the page, so that it tilts without moving.
 */
const calendar = `<g transform="rotate(6 526 84)">
  <rect x="462" y="26" width="128" height="116" rx="14" fill="#FFFFFF"/>
  <path d="M462 58V40q0-14 14-14h100q14 0 14 14v18z" fill="${color.accent}"/>
  <path d="M492 18v18M560 18v18" stroke="${color.head}" stroke-width="8" stroke-linecap="round"/>
  <text x="526" y="130" text-anchor="middle" font-family="${font.display}" font-weight="700" font-size="84" fill="${color.head}">7</text>
</g>`;

/**
 * Both lie 78 from the subject's middle at 526.
 */
const coins = placed(coin, 448, 132, 52, -14) + placed(coin, 604, 134, 46, 12);
const sparkles = sparkle(444, 40, 26) + sparkle(614, 76, 22);

/** Drawn light, for the code to tint. */
const plate = (path: string, fill: string) =>
  picture(48, 48, `<path d="${path}" fill="${fill}"/>`, { sizeGrid: [20, 20, 20, 20] });

/**
 * The corners of the day plates have a radius of 16, inside the margins of 20 that `plate` sets,
 * so stretching leaves them round.
 */
export default art({
  "ui/activity/banner_novice_gift.png": banner(["#4FAE40", "#27771F"], coins + sparkles),
  "ui/activity/banner_season_gift.png": banner(
    ["#2F8FE6", "#1A58B0"],
    sparkles + sparkle(600, 124, 30),
  ),
  "ui/activity/banner_growth_fund.png": banner(
    ["#8557DB", "#55309F"],
    `<g transform="translate(446 2) scale(.82)">${growth}</g>${sparkle(452, 48, 26)}`,
  ),
  "ui/activity/banner_supporter.png": banner(
    ["#3A4E7A", "#22345C"],
    icon("crown", { x: 482, y: 4, size: 88, color: color.gold }) +
      icon("basketball", { x: 478, y: 76, size: 96, color: color.accent }) +
      sparkles,
  ),
  "ui/activity/banner_login.png": banner(
    ["#13A0A8", "#0B6C7E"],
    calendar + placed(diamond, 456, 122, 54, -14) + placed(coin, 600, 128, 50, 12),
  ),
  "ui/activity/banner_betting.png": banner(
    ["#E8702A", "#BE4516"],
    trophy(452, 8, 150) + coins + sparkles,
  ),
  "ui/activity/stage.png": ground(576, 264, 132, ["#4FAE40", "#27771F"], sparkle(232, 48, 30)),
  "ui/activity/fund.png": picture(200, 200, growth + sparkle(36, 56, 28)),
  "ui/activity/level.png": picture(
    56,
    56,
    `<path d="M28 2 52 10v18c0 13-10 22-24 27C14 50 4 41 4 28V10z" fill="#6239B3"/>`,
  ),
  "ui/activity/day.png": plate(
    "M16 0h16q16 0 16 16v16q0 16-16 16H16Q0 48 0 32V16Q0 0 16 0z",
    color.white,
  ),
  "ui/activity/day_foot.png": plate("M0 0h48v32q0 16-16 16H16Q0 48 0 32z", "#E9EDF4"),
});
