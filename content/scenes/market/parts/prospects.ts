// What the draft's lists are made of.
import {
  avatar,
  type ButtonOptions,
  button,
  COVER,
  column,
  facePlate,
  image,
  label,
  type Piece,
  positionTag,
  stars,
  tapArea,
  underSortHead,
} from "../../../kit";
import * as lot from "./lots";

/**
 * The draft's scenes size their heads by these too, so a change here moves heads and figures
 * together.
 */
export const COLUMNS = { age: 72, height: 92, bmi: 68, action: 104 };

const FACE = 88;
/**
 * The gap in the target list is 64 high and has to stay above half of this, 108 / 2 = 54.
 */
const ROW_HEIGHT = 108;

const position = positionTag("lb_pos");

/**
 * Each word is both a key of COLUMNS and the end of a label's name: "bmi" gives "lb_bmi", 68 wide.
 * `as const` is what allows the lookup.
 */
const measures = (["age", "height", "bmi"] as const).map((measure) =>
  label(`lb_${measure}`, { align: "center", ...underSortHead(COLUMNS[measure]) }),
);

function action(options: ButtonOptions): Piece {
  // The caller's options come last, so they can replace the size and width as well.
  return button("btn_select", { size: "medium", width: COLUMNS.action, ...options });
}

export const unscoutedRow = lot.lotRow(ROW_HEIGHT, [
  facePlate(FACE, [image(undefined, { skin: "ui/draft/unknown.png", size: FACE })]),
  column({}, [
    lot.line([label(undefined, { key: "Draft_unscouted", tone: "muted" }), measures]),
    lot.line([position]),
  ]),
  action({ key: "Draft_scoutplayer", kind: "cost" }),
]);

/** `corner` lies over the face. */
export function scoutedRow(options: ButtonOptions, corner?: Piece): Piece {
  // The tap area comes first and the button after it, so the button lies on top and keeps its own
  // taps.
  return lot.lotRow(ROW_HEIGHT, [
    tapArea("btn_player", { at: COVER }),
    facePlate(FACE, [avatar("box_face", FACE), corner]),
    column({}, [
      lot.line([lot.name, measures]),
      lot.line([position, stars("list_star", { size: 26 })]),
    ]),
    action(options),
  ]);
}
