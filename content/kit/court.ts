import { BACKBOARD, COURT, LANE } from "../art/identity/floors";
import { box } from "./layout";
import { clubLogo, image } from "./pictures";
import type { Piece } from "./piece";
import { stageSize } from "./theme";

/** Where the match camera draws the floor, in the scene's coordinates. */
export const COURT_TOP = 258;
export const COURT_HEIGHT = 580;

const SCALE = COURT_HEIGHT / COURT.height;
const WIDTH = COURT.width * SCALE;
/** The floor is wider than the stage, and starts with the centre circle in view. */
const LEFT = (stageSize.width - WIDTH) / 2;
const MIDDLE = COURT_TOP + COURT_HEIGHT / 2;
const LOGO_SIZE = 112;
const PAINT = "ui/live/court_paint.png";

/** A picture at one baseline, measured in the floor picture's pixels from the middle line. */
function atEnd(
  end: "left" | "right",
  name: string,
  skin: string,
  top: number,
  length: number,
  height: number,
): Piece {
  const width = length * SCALE;
  const at = { left: end === "left" ? LEFT : LEFT + WIDTH - width, top: MIDDLE + top * SCALE };
  return image(name, { skin, width, height: height * SCALE, at });
}

function lane(end: "left" | "right", upper: string, centre: string, lower: string): Piece[] {
  const { length, width, innerWidth } = LANE;
  const strip = (width - innerWidth) / 2;
  return [
    atEnd(end, upper, PAINT, -width / 2, length, strip),
    atEnd(end, centre, PAINT, -innerWidth / 2, length, innerWidth),
    atEnd(end, lower, PAINT, innerWidth / 2, length, strip),
  ];
}

function basket(end: "left" | "right", name: string): Piece {
  const { width, height } = BACKBOARD;
  return atEnd(end, name, `ui/live/court_basket_${end}.png`, -height / 2, width, height);
}

/**
 * "box_bg", the court that `SetStadium` dresses and the match screen scrolls. It lies at the
 * scene's origin, because the screen places its children in the scene's coordinates. `apron` is
 * how far the painted surround reaches beyond the sidelines.
 */
export function court(apron = 5): Piece {
  const floor = { width: WIDTH, height: COURT_HEIGHT, at: { left: LEFT, top: COURT_TOP } };
  // The screen puts a centre logo's position on the centre spot.
  const half = LOGO_SIZE / 2;
  const centred = {
    pivotX: half,
    pivotY: half,
    at: { left: stageSize.width / 2 - half, top: MIDDLE - half },
  };
  const { width } = stageSize;
  const height = COURT_TOP + COURT_HEIGHT + apron;
  return box("box_bg", { width, height, at: { left: 0, top: 0 } }, [
    image("pattern_color11", {
      skin: PAINT,
      width,
      height: COURT_HEIGHT + 2 * apron,
      at: { left: 0, top: COURT_TOP - apron },
    }),
    image("img_bg", { ...floor, skin: "ui/live/court_01_1.png" }),
    lane("left", "pattern_color12", "pattern_color21", "pattern_color13"),
    lane("right", "pattern_color15", "pattern_color22", "pattern_color14"),
    image("spt_bg", { ...floor, skin: "ui/live/court_lines.png" }),
    image("sp_nologo", { ...centred, size: LOGO_SIZE }),
    clubLogo("spt_logo", LOGO_SIZE, centred),
    basket("left", "sp_court_net2"),
    basket("right", "sp_court_net"),
  ]);
}
