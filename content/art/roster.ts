/*
 * Draws the pictures of the roster and tactics screens. Court scenes share one path: spots in
 * floor coordinates become dots and arrows, `halfCourt` lays them on the floor and turns it to the
 * view from behind the basket, and the caller clips the result to a rounded tile. Marks are
 * therefore placed once, in the floor's pixels, whatever the size of the picture. Roundels and
 * shields for the remaining buttons are added at the end.
 */
import { type Art, art, icon, type Picture, picture } from "../define";
import { color, font, LARGE_WINDOW, radius } from "../kit";
import { COURT_HEIGHT, PLAY_TILE, TACTIC_TILE } from "../scenes/roster/parts/rosterWindow";
import { BASKET_X, COURT, FLOOR_ART, fromBehindBasket, LANE, MARKINGS } from "./identity/floors";
import { roundel } from "./lib/plates";
import { circlePath, clipped, dot, fill, line, roundedPath, transformed } from "./lib/shapes";

/**
 * Spots count sideways from this line, so a pair with opposite signs is symmetric.
 */
const MIDDLE = COURT.height / 2;
/**
 * Height of the dark strip at a tile's foot; the court gets the rest.
 */
const TILE_STRIP = 40;

/** In the floor's pixels. */
type Spot = readonly [fromBaseline: number, fromMiddle: number];

/**
 * Moves a spot to drawing coordinates: [290, -95] becomes x = 290 and y = MIDDLE - 95.
 */
const at = ([x, y]: Spot) => [x, MIDDLE + y] as const;

/** One end of the floor, with its basket at the foot. `marks` are drawn on the floor. */
function halfCourt(width: number, height: number, scale: number, marks = ""): string {
  const lane = `<rect y="${MIDDLE - LANE.width / 2}" width="${LANE.length}" height="${LANE.width}" fill="${color.accent}"/>`;
  const basket = `${line(`M40 ${MIDDLE - 30}v60`, 5)}<path d="${circlePath(BASKET_X, MIDDLE, 10)}" fill="none" stroke="#A82C2C" stroke-width="3"/>`;
  // Stacking order: the lane lies under the markings, and the marks come last so that nothing on
  // the floor hides them.
  const floor = FLOOR_ART.maple + lane + MARKINGS + basket + marks;
  return fromBehindBasket(width, height, scale, floor);
}

/**
 * The smaller tinted dot leaves a ring 6 pixels wide around it.
 */
const player = (spot: Spot, tint: string) => dot(...at(spot), 27) + dot(...at(spot), 21, tint);

function run(from: Spot, to: Spot): string {
  const [[x1, y1], [x2, y2]] = [at(from), at(to)];
  // SVG's rotate wants degrees. For a run from [290, 0] to [130, 0] the angle is 180, which turns
  // the head towards the baseline.
  const degrees = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
  // The head is drawn pointing along x with its tip at 10, so it reaches 10 pixels past the end of
  // the run.
  const head = transformed(
    `translate(${x2} ${y2}) rotate(${degrees})`,
    fill("M10 0L-20 18V-18Z", color.head),
  );
  return line(`M${x1} ${y1}L${x2} ${y2}`, 8, color.head) + head;
}

function tile(spots: Spot[], tint: string, beneath = ""): Picture {
  const { width, height } = TACTIC_TILE;
  // What lies beneath comes first, so arrows and zones start under the players' dots and don't
  // cover them.
  const marks = beneath + spots.map((spot) => player(spot, tint)).join("");
  // The scale fits the full breadth of the court to the width of the tile.
  const floor = halfCourt(width, height - TILE_STRIP, width / COURT.height, marks);
  const strip = fill(`M0 ${height - TILE_STRIP}H${width}V${height}H0Z`, color.head);
  return picture(
    width,
    height,
    clipped("tile", roundedPath(width, height, radius.button), floor + strip),
  );
}

/**
 * Each formation has five spots: one on the middle line and two mirrored pairs.
 */
const SPREAD: Spot[] = [
  [290, 0],
  [215, -180],
  [215, 180],
  [70, -115],
  [70, 115],
];
const AROUND_THE_ARC: Spot[] = [
  [295, 0],
  [235, -165],
  [235, 165],
  [50, -222],
  [50, 222],
];
const IN_THE_PAINT: Spot[] = [
  [215, 0],
  [160, -90],
  [160, 90],
  [65, -70],
  [65, 70],
];

/**
 * The zone is one thick stroke: radius 150 and width 70 cover distances from 115 to 185 from the
 * basket, while 80 and 160 fill the whole disc. The added 60 is a hex alpha of about 38%, so the
 * colour must have the form #RRGGBB.
 */
const zone = (radiusOfZone: number, width: number) =>
  line(circlePath(BASKET_X, MIDDLE, radiusOfZone), width, `${color.action}60`);

/**
 * Attacks have dark players with their runs beneath them; the defence tiles call `tile` directly
 * with a zone instead.
 */
const attack = (spots: Spot[], ...runs: string[]) => tile(spots, color.head, runs.join(""));

/**
 * The runs below start from these two spots, so the arrows move along with the players.
 */
const HANDLER: Spot = [285, -95];
const SCREENER: Spot = [235, 45];

/** The man with the ball, the man who screens for him, and where they go. */
function pickAndRoll(...runs: string[]): Picture {
  const { width, height } = PLAY_TILE;
  const ball = dot(...at([300, -66]), 15, color.accent);
  const marks = runs.join("") + player(HANDLER, color.head) + player(SCREENER, color.action) + ball;
  // 440 floor pixels fill the width here. The ball is last in the marks and lies over the edge of
  // the handler's dot.
  const floor = halfCourt(width, height, width / 440, marks);
  return picture(width, height, clipped("play", roundedPath(width, height, radius.button), floor));
}

/**
 * Each run is a finished SVG string, so pickroll_1 can join all three and the other pictures show
 * one each.
 */
const ROLL = run(SCREENER, [95, 20]);
const POP = run(SCREENER, [275, 180]);
const DRIVE = run(HANDLER, [95, -35]);

function groupShield(letter: string, tint: string): Picture {
  const text = `<text x="20" y="27" text-anchor="middle" font-family="${font.display}" font-weight="700" font-size="22" fill="#FFF">${letter}</text>`;
  // The icon is larger than the picture; the offset of -2 keeps it centred, as -2 + 44 / 2 = 20.
  return picture(40, 40, icon("shield", { x: -2, y: -2, size: 44, color: tint }) + text, {
    atlas: "ui/teammanager",
  });
}

/**
 * The keys become file names in ui/teammanager, so renaming one renames its picture.
 */
const own: Art = {
  court: picture(
    LARGE_WINDOW.width,
    COURT_HEIGHT,
    halfCourt(LARGE_WINDOW.width, COURT_HEIGHT, 1.45),
    { density: 1.25 },
  ),
  pie: picture(42, 42, dot(21, 21, 21, color.action)),
  opponent: roundel("clipboard-text", color.head, 72),
  faceless: picture(64, 64, icon("user", { y: 4, size: 64, color: color.mutedOnNavy })),
  pickroll: roundel("flow-arrow", color.head, 48),
  pickroll_1: pickAndRoll(ROLL, POP, DRIVE),
  pickroll_2: pickAndRoll(ROLL),
  pickroll_3: pickAndRoll(POP),
  pickroll_4: pickAndRoll(DRIVE),

  button_off_01: attack(SPREAD, run([290, 0], [240, -135]), run([215, 180], [110, 45])),
  button_off_02: attack(
    AROUND_THE_ARC,
    run([295, 0], [252, 120]),
    run([235, 165], [100, 208]),
    run([235, -165], [100, -208]),
  ),
  button_off_03: attack(
    [
      [290, 0],
      [235, -170],
      [235, 170],
      [75, -70],
      [75, 70],
    ],
    run([290, 0], [130, 0]),
    run([235, -170], [120, -98]),
    run([235, 170], [120, 98]),
  ),
  button_def_01: tile(
    [
      [240, 0],
      [185, -135],
      [185, 135],
      [70, -90],
      [70, 90],
    ],
    color.action,
    zone(150, 70),
  ),
  button_def_02: tile(AROUND_THE_ARC, color.action, zone(235, 70)),
  button_def_03: tile(IN_THE_PAINT, color.action, zone(80, 160)),

  sit: roundel("chair", color.action, 80),
  play_on: roundel("hand-fist", color.accent, 80),
  rotate: roundel("users-three", color.action, 80),
  keep: roundel("star", color.accent, 80),
  intensity_1: roundel("leaf", color.gain, 80),
  intensity_2: roundel("shield", color.action, 80),
  intensity_3: roundel("fire", color.loss, 80),
};

/**
 * The two shields are listed apart because their paths are in ui/basic, though they're packed in
 * the ui/teammanager atlas.
 */
export default art({
  ...Object.fromEntries(
    Object.entries(own).map(([name, it]) => [`ui/teammanager/${name}.png`, it]),
  ),
  "ui/basic/icon_def1.png": groupShield("A", color.action),
  "ui/basic/icon_def2.png": groupShield("B", color.loss),
});
