/*
 * Draws basketball courts as SVG text: wooden floors, and the white lines that lie on them. Each
 * pattern fills the court's 954 by 510 with boards, and some floors lay a second pattern or rays
 * on top. The lines are drawn for the left half and then mirrored. Floors and lines are computed
 * once, while the module loads; the turn for a view from behind the basket is applied on request.
 */
import type { Floor } from "../../facts/appearance";
import { circlePath, clipped, faded, fill, mirrored, repeat, transformed } from "../lib/shapes";

/** The court picture, baseline to baseline and sideline to sideline. */
export const COURT = { width: 954, height: 510 } as const;
export const LANE = { length: 194, width: 160, innerWidth: 120 } as const;
export const BACKBOARD = { width: 76, height: 88 } as const;
export const BASKET_X = 54;
/**
 * Half of LANE.innerWidth, so the free-throw circle is as wide as the inner lane.
 */
const CIRCLE_RADIUS = 60;

const MID_X = COURT.width / 2;
const MID_Y = COURT.height / 2;
/**
 * The arc's ends lie 223 above and below the middle, so its centre is at 145 - √(241² - 223²),
 * about 53.6: practically the basket at 54. If one moves, the other has to follow.
 */
const THREE_POINT_LINE = "M0 32H145A241 241 0 0 1 145 478H0";

/** Four tones of one timber, and the colour of its joints. */
type Timber = readonly [string, string, string, string, joint: string];

const MAPLE: Timber = ["#edc78f", "#e9c086", "#f0cd99", "#e6bb7f", "#d9ab6d"];
const BIRCH: Timber = ["#f3dab0", "#efd3a5", "#f5dfb9", "#edd0a0", "#e0bf8c"];
const OAK: Timber = ["#dca96a", "#d8a262", "#e0b074", "#d49d5c", "#c48c4d"];
const WALNUT: Timber = ["#c8935f", "#c28b57", "#cd9a67", "#bd8551", "#ab7544"];
const ASH: Timber = ["#d6cbbb", "#d0c4b2", "#dbd1c3", "#cbbeab", "#bbad98"];

/** Scatters tones without a visible rhythm, and the same way in every build. */
const scatter = (a: number, b: number) =>
  Math.floor(Math.abs(Math.sin(a * 12.99 + b * 78.23)) * 9973);

/**
 * The remainder picks one of the first four tones, so the joint colour at index 4 never fills a
 * board. The tone must be a whole number from 0 up, which scatter delivers.
 */
const board = (timber: Timber, tone: number, x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${timber[tone % 4]}" stroke="${timber[4]}" stroke-width="0.6"/>`;

function planks(timber: Timber, width = 17, length = 212): string {
  return repeat(Math.ceil(COURT.height / width), (row) => {
    // A row starts up to length - 1 left of the court. With boards of 212, five would span the
    // 954, and the sixth makes up for that shift.
    const start = -(scatter(row, 1) % length);
    return repeat(Math.ceil(COURT.width / length) + 1, (index) =>
      board(timber, scatter(row, index), start + index * length, row * width, length, width),
    );
  });
}

function parquet(): string {
  const [tile, slats] = [51, 3];
  const slat = tile / slats;
  return repeat(10, (row) =>
    repeat(20, (column) => {
      // Twenty columns of 51 make 1020, centred on the court, so 33 hang over at either end. Ten
      // rows fill 510 exactly.
      const [x, y] = [MID_X + (column - 10) * tile, row * tile];
      return repeat(slats, (i) =>
        (row + column) % 2
          ? board(MAPLE, scatter(row + i, column), x, y + i * slat, tile, slat)
          : board(OAK, 2 * (i % 2), x + i * slat, y, slat, tile),
      );
    }),
  );
}

function herringbone(): string {
  const [run, step] = [53, 24];
  return repeat(COURT.width / run, (column) => {
    const rising = column % 2 === 1;
    // Falling columns use tones 0 and 2, rising ones 1 and 3, so neighbouring columns never match.
    // The rows begin at -72, because the skew lowers boards by up to 53 and would otherwise bare
    // the top edge.
    const boards = repeat(27, (row) =>
      board(MAPLE, 2 * (scatter(row, column) % 2) + Number(rising), 0, (row - 3) * step, run, step),
    );
    // A falling column drops 53 across its width. A rising one starts 53 lower and climbs back, so
    // the boards meet at the seam.
    return transformed(
      `translate(${column * run} ${rising ? run : 0}) skewY(${rising ? -45 : 45})`,
      boards,
    );
  });
}

const insideArcs = (body: string) =>
  clipped("arcs", `${THREE_POINT_LINE}ZM954 32H809A241 241 0 0 0 809 478H954Z`, body);

/**
 * 79 / 600 is about the tangent of 7.5 degrees, so a ray spans 15 degrees and so does the gap
 * after it. The length of 600 passes the court's corners, some 541 from the middle.
 */
const rays = repeat(12, (index) =>
  transformed(
    `translate(${MID_X} ${MID_Y}) rotate(${index * 30})`,
    fill("M0 0L600 -79V79Z", "#a8641e"),
  ),
);

export const FLOOR_ART: Record<Floor, string> = {
  birch: planks(BIRCH),
  parquet: parquet(),
  herringbone: herringbone(),
  maple: planks(MAPLE),
  twoTone: planks(BIRCH) + insideArcs(planks(OAK)),
  walnut: planks(WALNUT) + insideArcs(planks(MAPLE)),
  ash: planks(ASH, 30, 318),
  sunburst: planks(MAPLE) + faded(0.14, rays),
};

const LANE_TOP = MID_Y - LANE.width / 2;
/**
 * Colour and width come from the group in MARKINGS unless extra sets its own.
 */
const stroke = (d: string, extra = "") => `<path d="${d}" ${extra}/>`;
/**
 * Sweep 1 bulges towards midcourt, sweep 0 towards the basket.
 */
const freeThrowArc = (sweep: number) =>
  `M${LANE.length} ${MID_Y - CIRCLE_RADIUS}a${CIRCLE_RADIUS} ${CIRCLE_RADIUS} 0 0 ${sweep} 0 ${2 * CIRCLE_RADIUS}`;

/**
 * The dashed half circle is about 188.5 long. Its offset skips the first dash, so it begins and
 * ends with a gap and has seven dashes between.
 */
const HALF_COURT = [
  stroke(THREE_POINT_LINE),
  stroke(`M0 ${LANE_TOP}H${LANE.length}v${LANE.width}H0`),
  stroke(freeThrowArc(1)),
  stroke(freeThrowArc(0), 'stroke-dasharray="12.5 12.6" stroke-dashoffset="12.5"'),
  stroke(`M42 ${MID_Y - 40}H${BASKET_X}a40 40 0 0 1 0 80H42`, 'stroke-width="2"'),
  repeat(4, (i) => stroke(`M${72 + 29 * i} ${LANE_TOP}v-9m0 ${LANE.width + 18}v-9`)),
  stroke(`M284 0v22M284 ${COURT.height}v-22`),
].join("");

/** A layer of its own, because the painted lanes lie between the wood and the lines. */
export const MARKINGS = `<g fill="none" stroke="#fff" stroke-width="3">${[
  stroke(`M0 0H${COURT.width}V${COURT.height}H0Z`, 'stroke-width="7"'),
  stroke(`M${MID_X} 0V${MID_Y - CIRCLE_RADIUS}m0 ${2 * CIRCLE_RADIUS}V${COURT.height}`),
  stroke(circlePath(MID_X, MID_Y, CIRCLE_RADIUS)),
  mirrored(MID_X, HALF_COURT),
].join("")}</g>`;

/** Turns a floor so that its left basket is in the middle of the picture's foot. */
export function fromBehindBasket(width: number, height: number, scale: number, floor: string) {
  // A quarter turn without mirroring: distance from the left baseline becomes height above the
  // foot, and MID_Y lands on the picture's middle. What reaches beyond the height falls outside
  // the picture.
  return transformed(
    `matrix(0 ${-scale} ${scale} 0 ${width / 2 - MID_Y * scale} ${height})`,
    floor,
  );
}
