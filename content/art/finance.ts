/*
 * Draws the finance pictures as SVG text while the module loads: plain symbols, square posters and
 * one wide night scene. Symbols and posters come from lists whose entries supply both the drawing
 * and the file name. The scene is painted from back to front, so the order of its parts decides
 * what covers what.
 */
import { art, icon, picture } from "../define";
import { BUSINESS_OFFERS, type BusinessOffer } from "../facts/businessOffers";
import { color, radius } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";
import { dot, faded, fill, line, mirrored, repeat } from "./lib/shapes";

const LEDGER_SYMBOLS = [
  "ticket",
  "trophy",
  "arrows-left-right",
  "handshake",
  "scales",
  "coins",
  "users-three",
  "crane",
  "binoculars",
];

const symbol = (name: string) => picture(32, 32, icon(name, { size: 32 }));

/**
 * Takes just the two fields it draws, so the general poster needs no whole offer. A ray is a wedge
 * 108 long from the centre at 68 68. The tile's corners are 96 away, so the rays overshoot and the
 * clip path trims them to the rounded edge.
 */
function poster({ emblem, colors }: Pick<BusinessOffer, "emblem" | "colors">) {
  const rays = repeat(
    12,
    (index) => `<path d="M68 68 56-40h24z" transform="rotate(${30 * index} 68 68)"/>`,
  );
  const tile = `width="136" height="136" rx="${radius.card}"`;
  return picture(
    136,
    136,
    `${verticalGradient("tile", ...colors)}<rect ${tile} fill="url(#tile)"/>
     <clipPath id="edge"><rect ${tile}/></clipPath>
     <g clip-path="url(#edge)" fill="#FFFFFF" opacity=".1">${rays}</g>
     ${faded(0.18, dot(68, 68, 54))}${icon(emblem, { x: 28, y: 28, size: 80 })}`,
  );
}

const WIDTH = 688;
const MIDDLE = WIDTH / 2;
/**
 * Sky, buildings and glass front end here, and the forecourt begins. The forecourt's height of 88
 * is written out, and 252 + 88 fills the picture's 340, so the numbers must change together.
 */
const GROUND = 252;

/**
 * Remainders vary the row, and it comes out the same in every build. Building 1 is 36 + 47 = 83
 * high and has floor(83 / 22) = 3 windows; the third stays dark, as (1 + 2) % 3 is 0. The last
 * building starts at 680 and is cut off at 688.
 */
const skyline = repeat(18, (index) => {
  const height = 36 + ((index * 47) % 70);
  const windows = repeat(Math.floor(height / 22), (floor) =>
    (index + floor) % 3
      ? `<rect x="${40 * index + 8 + 12 * (floor % 2)}" y="${GROUND - height + 8 + 18 * floor}" width="5" height="7" fill="${color.gold}" opacity=".4"/>`
      : "",
  );
  return `<rect x="${40 * index}" y="${GROUND - height}" width="34" height="${height}" fill="#16294D"/>${windows}`;
});

/** The hall on a match night. Its name lies on the sky, and its figures on the forecourt. */
const arena = picture(
  WIDTH,
  340,
  [
    verticalGradient("sky", color.backdropTop, "#34558F"),
    verticalGradient("glass", "#FFE9A8", "#F2913A"),
    verticalGradient("roof", "#F4F7FC", "#A9B8D4"),
    `<rect width="${WIDTH}" height="${GROUND}" fill="url(#sky)"/>`,
    faded(
      0.5,
      repeat(26, (index) => dot((index * 173) % WIDTH, 70 + ((index * 59) % 90), 1.2)),
    ),
    mirrored(MIDDLE, faded(0.1, fill("M150 240 10 0h110z") + fill("M230 170 190 0h70z"))),
    skyline,
    fill(`M128 176h432l-26 ${GROUND - 176}H154z`, "url(#glass)"),
    repeat(17, (index) =>
      line(`M${136 + 26 * index} 178L${160 + 23 * index} ${GROUND}`, 3, color.head),
    ),
    line("M142 214H546", 3, color.head),
    fill("M112 172C170 74 518 74 576 172z", "url(#roof)"),
    mirrored(
      MIDDLE,
      faded(0.3, line("M190 170Q230 118 290 102M270 170Q286 122 320 100", 2, color.head)),
    ),
    `<rect x="102" y="166" width="484" height="18" rx="9" fill="${color.accent}"/>`,
    `<rect x="292" y="210" width="104" height="42" fill="${color.head}"/>`,
    repeat(
      3,
      (index) => `<rect x="${302 + 30 * index}" y="222" width="24" height="30" fill="#FFF3CF"/>`,
    ),
    dot(MIDDLE, 168, 36, color.head) + dot(MIDDLE, 168, 25),
    icon("basketball", { x: MIDDLE - 33, y: 135, size: 66, color: color.accent }),
    `<rect y="${GROUND}" width="${WIDTH}" height="88" fill="${color.bar}"/>`,
    faded(0.12, fill(`M292 ${GROUND}h104l70 88H222z`, color.gold)),
  ].join(""),
  { atlas: "ui/finance/arena" },
);

/**
 * A later entry replaces an earlier one with the same key, so two offers with one attribute would
 * leave just the second poster.
 */
export default art({
  ...Object.fromEntries(LEDGER_SYMBOLS.map((name) => [`ui/finance/${name}.png`, symbol(name)])),
  ...Object.fromEntries(
    BUSINESS_OFFERS.map((offer) => [`ui/finance/offer_${offer.attribute}.png`, poster(offer)]),
  ),
  "ui/finance/offer.png": poster({ emblem: "handshake", colors: ["#3E9DF0", "#1C63C4"] }),
  "ui/finance/arena.png": arena,
  "ui/finance/swatch.png": picture(60, 60, dot(30, 30, 30, "#C8C8C8") + dot(30, 30, 28)),
});
