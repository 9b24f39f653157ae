/*
 * Builds the pictures for mail and for competition cups as SVG strings, keyed by the path of the
 * file they become. Small helpers vary a symbol, a metal or a ribbon colour, while the award stage
 * is a single scene layered from gradient, rays, confetti and floor. Nothing is random, so the
 * same source gives the same pictures.
 */
import { art, icon, picture } from "../define";
import { color, radius } from "../kit";
import { verticalGradient } from "./lib/gradient";
import { clipped, dot, faded, fill, mirrored, repeat, roundedPath } from "./lib/shapes";
import { sparkle } from "./lib/treasure";
import { GOLD, type Metal, rays, SILVER, trophy } from "./lib/trophy";

/**
 * Passed by the discs alone; the stage and the cups give no atlas.
 */
const SMALL = { atlas: "ui/mail" };
const NATIONAL = "#14968F";
const CONFETTI = [color.gold, color.accent, color.diamond, color.white];

/**
 * The icon is centred: 9 + 26 / 2 = 22, the middle of the 44-pixel picture.
 */
const disc = (symbol: string, ground: string) =>
  picture(44, 44, dot(22, 22, 20.5, ground) + icon(symbol, { x: 9, y: 9, size: 26 }), SMALL);

/** The ribbon has the colour of the competition. */
function cup(metal: Metal, emblem: string, ribbon: string) {
  // The path keeps to the left of x = 200, the middle of the picture. The ribbons come before the
  // trophy in the string, so the trophy covers them where they meet.
  const ribbons = mirrored(200, fill("M68 120L26 288L60 270L78 304L104 144Z", ribbon));
  return picture(400, 400, ribbons + trophy(0, 0, 400, metal, emblem));
}

function awardStage() {
  const [width, height] = [624, 880];
  const outline = roundedPath(width, height, radius.card);
  // The multipliers scatter the pieces without a random source: piece 3 lands at x = 699 % 624 =
  // 75 and y = 267. The second remainder keeps each piece's origin above y = 430, clear of the
  // floor.
  const confetti = repeat(36, (index) => {
    const [x, y] = [(index * 233) % width, (index * 89) % 430];
    return `<rect width="14" height="7" rx="2" fill="${CONFETTI[index % CONFETTI.length]}" transform="translate(${x} ${y}) rotate(${index * 47})"/>`;
  });
  // Centred on the bottom edge, so only the upper half shows: the floor rises to y = 440 in the
  // middle. It's wider than the picture and needs the clipping below.
  const floor = `<ellipse cx="312" cy="880" rx="760" ry="440" fill="${color.plate}"/>`;
  const scenery = rays(312, 230, 0.07) + faded(0.8, confetti) + floor;
  return picture(
    width,
    height,
    verticalGradient("night", "#2B5CB0", color.head, color.bar) +
      fill(outline, "url(#night)") +
      clipped("card", outline, scenery) +
      sparkle(96, 330, 34) +
      sparkle(536, 150, 28),
  );
}

export default art({
  "ui/basic/icon_system.png": disc("envelope-simple", color.plate),
  "ui/basic/icon_gift.png": disc("gift", color.accent),
  "ui/basic/icon_teamrank.png": disc("trophy", GOLD[1]),
  "ui/mail/award_stage.png": awardStage(),
  "ui/schedules/bg_cup.png": cup(GOLD, "basketball", color.accent),
  "ui/schedules/bg_cup2.png": cup(SILVER, "basketball", color.accent),
  "ui/schedules/bg_cup3.png": cup(GOLD, "globe-hemisphere-east", NATIONAL),
  "ui/schedules/bg_cup4.png": cup(SILVER, "globe-hemisphere-east", NATIONAL),
  "ui/schedules/bg_cup5.png": cup(GOLD, "star", color.gain),
  "ui/schedules/bg_cup6.png": cup(SILVER, "star", color.gain),
});
