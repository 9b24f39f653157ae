/*
 * Draws the tutorial's pictures from hand-placed shapes: a coach, pointing marks, a phone scene
 * and banners. The larger figures are held as SVG text and joined just before they become
 * pictures. Later shapes cover earlier ones, so the order of the parts matters as much as their
 * coordinates. Symmetric parts are drawn for one side and mirrored about the figure's axis.
 */
import { art, icon, picture } from "../define";
import { color } from "../kit";
import { dot, fill, line, mirrored, repeat, starPath, transformed } from "./lib/shapes";

const SKIN = "#D9A074";
const SKIN_SHADE = "#BF8459";
/**
 * Also colours the brows and irises, so another hair colour changes the eyes too.
 */
const HAIR = "#35211A";
const JACKET = "#24467E";

const ponytail = fill(
  "M126 34C162 22 182 62 172 104C168 122 158 134 146 138C156 108 150 78 128 66Z",
  HAIR,
);

/**
 * Skin, collar and cord follow the cloth they lie on. The cord comes to a point at 90 200, where
 * the last two shapes cover its tip.
 */
const jacket = [
  fill("M10 228C10 180 30 160 70 150H110C150 160 170 180 170 228Z", JACKET),
  mirrored(90, line("M62 156C36 164 22 182 19 224", 6, color.accent)),
  fill("M76 122H104V152L90 170L76 152Z", SKIN_SHADE),
  mirrored(90, fill("M74 142L90 170L72 178L62 152Z")),
  line("M74 160L90 200L106 160", 3, color.gold),
  `<rect x="88" y="197" width="22" height="9" rx="3" fill="${color.track}"/>`,
  dot(89, 206, 9, color.track),
].join("");

/**
 * The dark ellipse is the hair behind the head, so it precedes the skin; the fringe follows the
 * skin to cover the forehead. The lights in the eyes stand outside the mirroring: the pupils are
 * at 73 and 107, the lights at 75 and 109, both to the right, as from one lamp.
 */
const face = [
  `<ellipse cx="90" cy="70" rx="50" ry="52" fill="${HAIR}"/>`,
  mirrored(90, dot(47, 88, 8, SKIN_SHADE) + dot(46, 98, 3.5, color.gold)),
  fill("M49 68C49 30 131 30 131 68V88C131 118 110 136 90 136C70 136 49 118 49 88Z", SKIN),
  fill(
    "M45 80C38 34 70 20 96 24C126 26 142 48 135 80C128 66 118 56 110 46C96 62 68 64 54 64Z",
    HAIR,
  ),
  line("M122 30L133 41", 8, color.accent),
  mirrored(
    90,
    `<ellipse cx="72" cy="86" rx="8" ry="7" fill="#FFF"/>` +
      dot(73, 86, 5, HAIR) +
      line("M62 85Q71 75 81 83", 3, HAIR) +
      line("M63 73Q71 68 80 72", 3, HAIR) +
      `<ellipse cx="64" cy="103" rx="8" ry="5" fill="${color.loss}" opacity=".2"/>`,
  ),
  dot(75, 84, 1.6) + dot(109, 84, 1.6),
  line("M86 101Q90 104 94 101", 2.5, SKIN_SHADE),
  fill("M75 110H105C103 128 77 128 75 110Z", "#8E2F2F"),
  fill("M78 111H102C101 118 79 118 78 111Z"),
].join("");

/**
 * Turned as a whole, symbol included. Its lower edge falls below 228, the height of the coach's
 * picture, and is cut off there.
 */
const clipboard = transformed(
  "rotate(8 140 200)",
  `<rect x="120" y="166" width="54" height="70" rx="6" fill="#B9773C"/>
   <rect x="125" y="173" width="44" height="60" rx="3" fill="#FFF"/>
   <rect x="137" y="162" width="20" height="12" rx="3" fill="${color.muted}"/>
   ${icon("strategy", { x: 129, y: 182, size: 36, color: color.action })}`,
);

/** The top right bracket, turned about its middle. */
const bracket = (transform: string) => {
  const path = "M5 9H17Q25 9 25 17V32";
  // The dark stroke is 4 wider than the gold one over it, which leaves an edge of 2 on either
  // side.
  const body = line(path, 11, color.bar) + line(path, 7, color.gold);
  // Moving the middle to the origin and back keeps a flipped mark inside its 34 by 38 picture.
  // With scale(-1 -1) the corner at 25 9 goes to 9 29, the bottom left; an empty transform leaves
  // it at the top right.
  return picture(34, 38, transformed(`translate(17 19) ${transform} translate(-17 -19)`, body));
};

/**
 * The client moves the picture's top left corner from control to control, so the fingertip lies
 * well inside the picture.
 */
const hand = [
  `<circle cx="66" cy="44" r="28" fill="${color.gold}" opacity=".55"/>`,
  `<g stroke="${color.bar}" stroke-width="12" paint-order="stroke">${icon("hand-pointing", { x: 18, y: 34, size: 112 })}</g>`,
].join("");

/** A phone with the host's page, whose menu leads to the game's icon on the home screen. */
const hostPage = [
  `<rect width="576" height="240" rx="16" fill="${color.head}"/>`,
  mirrored(288, `<rect x="72" y="28" width="160" height="240" rx="22" fill="${color.card}"/>`),
  `<rect x="84" y="88" width="136" height="160" rx="8" fill="${color.highlight}"/>`,
  icon("basketball", { x: 112, y: 124, size: 80, color: color.accent }),
  dot(196, 58, 22, color.gold),
  repeat(3, (index) => dot(186 + 10 * index, 58, 3.5, color.head)),
  icon("arrow-fat-right", { x: 260, y: 104, size: 56, color: color.gold }),
  repeat(9, (index) => {
    // The remainder gives the column and the quotient the row, so index 4 is the middle of the
    // nine tiles, at 406 118.
    const [x, y] = [360 + 46 * (index % 3), 64 + 54 * Math.floor(index / 3)];
    const isGame = index === 4;
    const tile = `<rect x="${x}" y="${y}" width="36" height="36" rx="9" fill="${isGame ? color.accent : color.track}"/>`;
    return isGame ? tile + icon("basketball", { x: x + 4, y: y + 4, size: 28 }) : tile;
  }),
].join("");

/** An empty banner under the roof, waiting for the club's name. */
const banner = [
  `<rect width="576" height="160" rx="16" fill="${color.head}"/>`,
  mirrored(288, `<path d="M60 0H100L230 160H110Z" fill="#FFF" opacity=".08"/>`),
  mirrored(
    288,
    fill("M168 0H216V72L192 92L168 72Z", color.action) + fill(starPath(192, 44, 14), color.gold),
  ),
  fill("M232 0H344V116L288 148L232 116Z", color.accent),
  icon("basketball", { x: 252, y: 32, size: 72 }),
].join("");

/**
 * In the coach the ponytail comes first, to hang behind the shoulders and the head, and the
 * clipboard last, to lie over the jacket.
 */
export default art({
  "ui/guidance/banner.png": picture(576, 160, banner),
  "ui/guidance/coach.png": picture(184, 228, ponytail + jacket + face + clipboard),
  "ui/guidance/eff_01.png": bracket(""),
  "ui/guidance/eff_02.png": bracket("scale(-1 -1)"),
  "ui/guidance/eff_03.png": bracket("scale(1 -1)"),
  "ui/guidance/hand.png": picture(136, 152, hand),
  "ui/guidance/GuidePhoto3.png": picture(576, 240, hostPage, { atlas: "ui/guidance/dialogs" }),
  "ui/guidance/rating.png": picture(
    400,
    88,
    repeat(5, (index) => fill(starPath(40 + 80 * index, 48, 36), color.gold)),
    { atlas: "ui/guidance/dialogs" },
  ),
});
