/*
 * Draws the pictures around a single player: contract, shirt, first-aid box, badges and the light
 * effects behind a portrait. Most are inline SVG in a palette colour, so a change of theme reaches
 * them; the rays alone are computed, before the export that wraps them in their gradient.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit/theme";
import { roundel } from "./lib/plates";
import { line } from "./lib/shapes";

/**
 * Sets the spacing too, since the rays share the full turn evenly.
 */
const RAY_COUNT = 16;

/**
 * One wedge from the centre to the top edge, turned in steps of 360 / 16 = 22.5 degrees; ray 4
 * points right. A wedge spans about 11.3 degrees, so gaps and rays are nearly equal. The paths
 * have no fill of their own and take the gradient from the group around them.
 */
const rays = Array.from(
  { length: RAY_COUNT },
  (_, ray) =>
    `<path d="M172 172L155 0h34z" transform="rotate(${(ray * 360) / RAY_COUNT} 172 172)"/>`,
);

/**
 * The pen stands outside the contract's turned group, so it doesn't tilt with the paper. The
 * first-aid box is two rectangles, the lighter one 8 pixels shorter, which leaves a dark strip at
 * the foot. The glow uses userSpaceOnUse so that all rays fade from one shared centre; by default
 * each path would fit the gradient to its own box.
 */
export default art({
  "ui/player/ring.png": picture(
    92,
    92,
    `<circle cx="46" cy="46" r="40" fill="none" stroke="${color.white}" stroke-width="10"/>`,
  ),
  "ui/league/badge.png": picture(
    56,
    56,
    `<path d="M28 1l27 6v27c0 10-11 17-27 21C12 51 1 44 1 34V7z" fill="${color.white}"/>`,
  ),
  "ui/player/contract.png": picture(
    200,
    200,
    `<g transform="rotate(-6 100 100)">
       <rect x="38" y="14" width="124" height="168" rx="12" fill="${color.white}" stroke="${color.track}" stroke-width="4"/>
       ${icon("basketball", { x: 78, y: 28, size: 44, color: color.accent })}
       ${line("M58 90H142M58 106H142M58 122H116", 6, color.track)}
       ${line("M58 160q10 -26 16 -8t14 -2t14 4h18", 4, color.action)}
     </g>
     ${icon("pen-nib", { x: 124, y: 92, size: 68, color: color.head })}`,
  ),
  "ui/player/retired.png": roundel("trophy", color.stripe, 240, color.gold),
  "ui/player/backspace.png": picture(44, 44, icon("backspace", { size: 44, color: color.white })),
  "ui/player/first_aid.png": picture(
    160,
    132,
    `<rect x="54" y="5" width="52" height="36" rx="10" fill="none" stroke="${color.head}" stroke-width="10"/>
     <rect y="28" width="160" height="104" rx="18" fill="#B32B2B"/>
     <rect y="28" width="160" height="96" rx="18" fill="${color.loss}"/>
     <path d="M69 46h22v19h19v22H91v19H69V87H50V65h19z" fill="${color.white}"/>`,
  ),
  "ui/player/shirt.png": picture(
    168,
    168,
    `<path d="M44 6h18c2 18 10 26 22 26s20-8 22-26h18c0 30 6 44 20 52v98a6 6 0 0 1-6 6H30a6 6 0 0 1-6-6V58c14-8 20-22 20-52z"
       fill="${color.accent}" stroke="${color.white}" stroke-width="5" stroke-linejoin="round"/>`,
  ),
  "ui/player/spotlight.png": picture(
    228,
    172,
    `<radialGradient id="light" cy="0.6" r="0.7">
       <stop stop-color="${color.white}"/><stop offset="1" stop-color="#C4D8F7"/>
     </radialGradient>
     <rect width="228" height="172" rx="5" fill="url(#light)"/>`,
  ),
  "ui/player/rays.png": picture(
    344,
    344,
    `<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="172" cy="172" r="172">
       <stop offset="0.4" stop-color="${color.gold}" stop-opacity="0.8"/>
       <stop offset="1" stop-color="${color.gold}" stop-opacity="0"/>
     </radialGradient>
     <g fill="url(#glow)">${rays.join("")}</g>`,
  ),
});
