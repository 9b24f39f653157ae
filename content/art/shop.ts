/*
 * Draws the recharge pictures as SVG markup: currency packs, season tickets, gift bundles, benefit
 * tiles, empty cards and a crest. Small helpers turn numbers and colours into layers, which go
 * through `product` when they belong on the common 192-pixel ground, or straight to `picture` when
 * the size differs. SVG paints in document order, so the order of the arguments decides what
 * covers what. The export gathers the results by path.
 */
import { art, icon, picture } from "../define";
import { color, radius } from "../kit";
import { coin, diamond, skillToken } from "./currencies";
import { verticalGradient } from "./lib/gradient";
import { GROUND, placed, sparkle } from "./lib/treasure";

const SIZE = 192;
/**
 * Shared by the cloth of the diamond packs and the piggy bank of the fund.
 */
const PURPLE = "#7B4FD0";

/**
 * The order has to match the parameters of `placed`, because a spot is spread into that call right
 * after the symbol.
 */
type Spot = [x: number, y: number, size: number, angle?: number];

/**
 * Later spots paint over earlier ones, so list the pieces at the back first. Without spots the
 * result is an empty string.
 */
function scattered(symbol: string, ...spots: Spot[]): string {
  return spots.map((spot) => placed(symbol, ...spot)).join("");
}

/**
 * `GROUND` comes first, so it lies beneath all the layers.
 */
function product(...layers: string[]) {
  return picture(SIZE, SIZE, GROUND + layers.join(""));
}

/** The five packs of a currency, from the smallest. */
function packs(name: string, symbol: string, cloth: string, fold: string) {
  const some = (...spots: Spot[]) => scattered(symbol, ...spots);
  // Pieces listed before a container's markup stand behind it, and those listed after it lie in
  // front. In the third pack, three pieces thus peek out of the sack's neck while three others
  // rest on and around it.
  const pictures = [
    product(some([66, 128, 78, -14], [116, 120, 102, 8]), sparkle(150, 58, 26)),
    product(
      some([96, 66, 70], [68, 102, 70, -10], [124, 102, 70, 10]),
      some([42, 140, 68, -16], [150, 140, 68, 16], [96, 138, 78]),
      sparkle(36, 70, 24) + sparkle(156, 48, 30),
    ),
    product(
      some([74, 40, 46, -18], [118, 40, 46, 18], [96, 30, 52]),
      `<path d="M56 44q40 16 80 0l-14 32H70z" fill="${fold}"/>
       <path d="M72 72C38 92 24 122 30 146c4 18 22 26 66 26s62-8 66-26c6-24-8-54-42-74z" fill="${cloth}"/>
       <path d="M120 72c34 20 48 50 42 74-4 18-22 26-66 26 44-10 54-54 24-100z" fill="${fold}"/>
       <rect x="64" y="66" width="64" height="13" rx="6.5" fill="${color.gold}"/>`,
      some([94, 124, 62], [30, 158, 38, -20], [164, 158, 40, 16]),
      sparkle(28, 66, 26) + sparkle(164, 58, 22),
    ),
    product(
      some(
        [80, 30, 44, -12],
        [112, 28, 48, 12],
        [58, 50, 44, -24],
        [134, 50, 44, 24],
        [96, 50, 50],
      ),
      `<path d="M46 74H22c0 26 12 40 38 42M146 74h24c0 26-12 40-38 42" fill="none" stroke="#AEBBD0" stroke-width="9" stroke-linejoin="round"/>
       <path d="M86 126h20v16l14 12H72l14-12z" fill="#AEBBD0"/>
       <path d="M42 64h108c0 44-20 68-54 68S42 108 42 64z" fill="#D3DCEA"/>
       <path d="M126 64h24c0 44-20 68-54 68 22-10 30-36 30-68z" fill="#AEBBD0"/>
       <rect x="37" y="58" width="118" height="12" rx="6" fill="#8FA0BC"/>
       <rect x="60" y="152" width="72" height="20" rx="5" fill="${color.head}"/>`,
      icon("star", { x: 76, y: 78, size: 40, color: cloth }),
      some([36, 152, 46, -16], [156, 152, 46, 16]),
      sparkle(18, 36, 26) + sparkle(174, 28, 30),
    ),
    product(
      `<path d="M26 96 34 34q2-16 18-16h88q16 0 18 16l8 62z" fill="#E0A020"/>
       <path d="m37 96 7-58q1-10 10-10h84q9 0 10 10l7 58z" fill="#5E3315"/>`,
      some([78, 60, 46, -10], [114, 56, 52, 10], [46, 86, 46, -20], [146, 86, 46, 20]),
      some([78, 88, 48, -6], [114, 88, 48, 8]),
      `<rect x="22" y="98" width="148" height="72" rx="8" fill="#A85E28"/>
       <path d="M22 132h148M22 151h148" stroke="#84461B" stroke-width="3"/>
       <path d="M38 100h14v70H38zM140 100h14v70h-14z" fill="#E0A020"/>
       <rect x="18" y="96" width="156" height="17" rx="6" fill="${color.gold}"/>
       <rect x="79" y="102" width="34" height="40" rx="8" fill="#FFDD7A"/>
       <path d="M96 113a6 6 0 0 1 3 11v9h-6v-9a6 6 0 0 1 3-11z" fill="#5E3315"/>`,
      some([22, 160, 38, -20], [170, 158, 42, 18]),
      sparkle(14, 46, 26) + sparkle(176, 24, 30) + sparkle(182, 66, 14),
    ),
  ];
  // The place in the array becomes the number in the path: index 0 of "gold" gives
  // `ui/recharge/gold_01.png`. Reordering the pictures therefore swaps the images of the packs.
  // The zero is fixed text, so a tenth picture would end in `_010`.
  return Object.fromEntries(
    pictures.map((it, index) => [`ui/recharge/${name}_0${index + 1}.png`, it]),
  );
}

/** A season ticket, with one star for each rank. */
function pass(rank: number, light: string, dark: string, ink: string) {
  // The ticket spans 10 to 182 across and 48 to 148 down, with a notch of radius 12 in either
  // side. Its centre is 96, 98, the point about which the face is turned below.
  const outline =
    "M22 48h148q12 0 12 12v26a12 12 0 0 0 0 24v26q0 12-12 12H22q-12 0-12-12v-26a12 12 0 0 0 0-24V60q0-12 12-12z";
  // Each star is 22 wide, and the row is centred on x = 122, as is the crown below it. For rank 3
  // the stars start at 89, 111 and 133, and the row ends at 155.
  const stars = Array.from({ length: rank }, (_, index) =>
    icon("star", { x: 122 - rank * 11 + index * 22, y: 72, size: 22, color: ink }),
  );
  // The outline is drawn twice: first as a faint shadow tilted the other way, then as the face.
  // The stars and icons sit inside the face's group, so they tilt with it. Rank 2 adds one
  // sparkle, and ranks above it add two.
  return product(
    verticalGradient("metal", light, dark),
    `<path d="${outline}" transform="rotate(5 96 104)" fill="${ink}" opacity=".35"/>
     <g transform="rotate(-9 96 98)">
       <path d="${outline}" fill="url(#metal)"/>
       <path d="M112 48h26l-44 100H68z" fill="#FFFFFF" opacity=".22"/>
       <path d="M72 56v86" stroke="${ink}" stroke-width="2.5" stroke-dasharray="5 6" opacity=".6"/>
       ${icon("basketball", { x: 25, y: 77, size: 42, color: ink })}${stars.join("")}
       ${icon("crown-simple", { x: 102, y: 98, size: 40, color: ink })}
     </g>`,
    rank > 1 ? sparkle(170, 22, 28) : "",
    rank > 2 ? sparkle(20, 36, 22) : "",
  );
}

/**
 * The icon leaves a margin of 16 on each side: 16 + 160 + 16 = 192.
 */
function bundle(symbol: string, tint: string) {
  return product(icon(symbol, { x: 16, y: 16, size: 160, color: tint }), sparkle(168, 28, 30));
}

/**
 * The icon and the pale circle share the tile's centre: 40 + 68 / 2 = 74 and 22 + 68 / 2 = 56.
 * Change the offsets together with the size.
 */
function benefit(symbol: string, light: string, dark: string) {
  return picture(
    148,
    112,
    `${verticalGradient("tile", light, dark)}
     <rect width="148" height="112" rx="${radius.card}" fill="url(#tile)"/>
     <circle cx="74" cy="56" r="47" fill="#FFFFFF" opacity=".16"/>
     ${icon(symbol, { x: 40, y: 22, size: 68 })}`,
  );
}

/** A white card with rays around the place of the product. */
function card(width: number, height: number, x: number, y: number, glow: string) {
  // Each ray is a triangle with its tip at the origin, 200 long and 52 wide at the far end. Twelve
  // steps of 30 degrees close the circle.
  const rays = Array.from(
    { length: 12 },
    (_, index) => `<path d="M0 0-26-200h52z" transform="rotate(${index * 30})"/>`,
  );
  // Four pixels shorter than the picture, which leaves room for the copy drawn 4 lower, visible as
  // an edge along the bottom.
  const shape = `width="${width}" height="${height - 4}" rx="${radius.card}"`;
  // The gradient uses user space, so the circle and all the rays fade from the one origin that the
  // group's translation sets at `x`, `y`. With the default units each shape would stretch the
  // gradient over its own box. The glow reaches zero at 150, before the rays end, and the clip
  // keeps it within the rounded corners.
  return picture(
    width,
    height,
    `<defs>
       <radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="150">
         <stop offset="0" stop-color="${glow}"/><stop offset="1" stop-color="${glow}" stop-opacity="0"/>
       </radialGradient>
       <clipPath id="card"><rect ${shape}/></clipPath>
     </defs>
     <rect y="4" ${shape} fill="${color.track}"/><rect ${shape} fill="${color.card}"/>
     <g clip-path="url(#card)"><g transform="translate(${x} ${y})" fill="url(#glow)">
       <circle r="150" opacity=".55"/>${rays.join("")}
     </g></g>`,
  );
}

/**
 * The smaller shield leaves a rim of the gold one showing. Both icons are centred on x = 72, the
 * middle of the shield: 50 + 44 / 2 and 45 + 54 / 2.
 */
const crest = picture(
  144,
  144,
  `${verticalGradient("gold", "#FFE08A", "#E8A013")}
   <path d="M72 6 128 24v48c0 32-22 54-56 66-34-12-56-34-56-66V24z" fill="url(#gold)"/>
   <path d="m72 16 47 15v41c0 26-18 45-47 56-29-11-47-30-47-56V31z" fill="${color.accent}"/>
   ${icon("crown", { x: 50, y: 22, size: 44, color: "#FFE08A" })}
   ${icon("basketball", { x: 45, y: 60, size: 54 })}`,
);

export default art({
  ...packs("diamond", diamond, PURPLE, "#6239B3"),
  ...packs("gold", coin, "#D9482F", "#B53520"),
  "ui/recharge/skill_01.png": product(
    scattered(skillToken, [66, 128, 78, -14], [116, 120, 102, 8]),
    sparkle(150, 58, 26),
  ),
  "ui/recharge/pass_01.png": pass(1, "#EDB183", "#C47A3E", "#66350F"),
  "ui/recharge/pass_02.png": pass(2, "#E4EAF3", "#A5B3CA", "#3D4C68"),
  "ui/recharge/pass_03.png": pass(3, "#FFE08A", "#F2AE1C", "#7A4E00"),
  "ui/recharge/pass_04.png": pass(4, "#9B6BEE", "#4A2A9C", "#FFE08A"),
  "ui/recharge/novice_gift.png": bundle("gift", color.gain),
  "ui/recharge/star_gift.png": bundle("gift", color.accent),
  "ui/recharge/talent_gift.png": bundle("gift", color.action),
  "ui/recharge/fund.png": bundle("piggy-bank", PURPLE),

  "ui/recharge/card.png": card(312, 336, 156, 134, "#C4DFFB"),
  "ui/recharge/card_wide.png": card(640, 216, 128, 106, "#FFE3A0"),
  "ui/recharge/card_pass.png": card(312, 304, 156, 120, "#FFE9B8"),
  "ui/recharge/crest.png": crest,
  "ui/recharge/benefit_1.png": benefit("barbell", "#5DBB4C", "#2F8424"),
  "ui/recharge/benefit_2.png": benefit("t-shirt", "#F28C45", "#D9561C"),
  "ui/recharge/benefit_3.png": benefit("strategy", "#3E9DF0", "#1C63C4"),
  "ui/recharge/benefit_4.png": benefit("court-basketball", "#9B6BEE", "#6239B3"),
});
