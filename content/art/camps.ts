/*
 * Draws two camp backgrounds and three small marks for them. `camp` holds the court and basket
 * that both backgrounds share, and takes the sky, the floor colour and the scenery behind. All the
 * pictures name the same atlas, though their paths lie in different folders.
 */
import { art, icon, type Picture, picture } from "../define";
import { color } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { dot, faded, fill, line, repeat, starPath } from "./lib/shapes";
import { trophy } from "./lib/trophy";

const ATLAS = { atlas: "ui/camps" };

/** A basket on its pole above a strip of court. */
function camp(sky: [top: string, bottom: string], floor: string, scenery: string): Picture {
  // The scenery is painted before the floor, so anything below y = 150 is hidden, such as the
  // lower part of the green disc at 20, 140. The clip rounds the corners of everything in the
  // group.
  return picture(
    320,
    200,
    `${verticalGradient("sky", ...sky)}
     <clipPath id="card"><rect width="320" height="200" rx="20"/></clipPath><g clip-path="url(#card)">
     <rect width="320" height="200" fill="url(#sky)"/>${scenery}
     <rect y="150" width="320" height="50" fill="${floor}"/>
     <path d="M60 200l40-50h120l40 50" fill="none" stroke="${color.white}" stroke-width="3"/>
     <rect x="156" y="84" width="8" height="68" fill="${color.muted}"/>
     <rect x="116" y="32" width="88" height="58" rx="6" fill="${color.white}"/>
     <g fill="none" stroke="${color.accent}" stroke-width="4"><path d="M144 80V58h32v22M138 82h44"/></g>
     <path d="M142 84l7 26h22l7-26M153 84l3 26M167 84l-3 26" fill="none" stroke="${color.track}" stroke-width="2"/>
     <circle cx="232" cy="168" r="14" fill="${color.accent}"/></g>`,
    ATLAS,
  );
}

const skyline = repeat(8, (block) => {
  // The remainder gives uneven roofs that are the same on each run: 70, 107, 94 and so on, never
  // below 119.
  const top = 70 + ((block * 37) % 50);
  return fill(`M${block * 40} ${top}h36V150h-36z`, "#8FB4DA");
});
/**
 * The first cross starts at -32 and the last ends at 338, so the mesh has no gap at either edge.
 */
const fence = repeat(22, (wire) => line(`M${wire * 16 - 32} 116l34 34m0-34l-34 34`, 1));
/**
 * Three rows of 20: seat 25 is in column 5 of row 1, at 88, 125.
 */
const crowd = repeat(60, (seat) =>
  dot(8 + (seat % 20) * 16, 110 + Math.floor(seat / 20) * 15, 5, color.mutedOnNavy),
);

export default art({
  "ui/bg_hencoop01.png": camp(
    ["#6DB8F2", "#D6ECFF"],
    "#5A8F7B",
    dot(268, 40, 22, color.gold) + skyline + faded(0.7, fence) + dot(20, 140, 36, color.gain),
  ),
  "ui/bg_hencoop02.png": camp(
    [color.backdropTop, color.backdropBottom],
    "#E6BC80",
    faded(0.4, crowd) +
      faded(0.14, fill("M30 0h24l76 150H10zM266 0h24l20 150H190z")) +
      trophy(226, 62, 90),
  ),
  "ui/camps/featured.png": picture(
    154,
    96,
    `<rect x="2" y="2" width="150" height="92" rx="9" fill="none" stroke="${color.gold}" stroke-width="4"/>
     ${fill(starPath(20, 20, 11), color.gold)}`,
    ATLAS,
  ),
  "ui/camps/guards.png": picture(
    64,
    64,
    dot(32, 32, 32, color.gold) +
      icon("sneaker-move", { x: 11, y: 11, size: 42, color: color.head }),
    ATLAS,
  ),
  "ui/camps/broom.png": picture(44, 44, icon("broom", { size: 44, color: color.accent }), ATLAS),
});
