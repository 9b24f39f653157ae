/*
 * Lays out the strategy tab: two choices for players in foul trouble, two for garbage time and
 * three levels of defensive intensity, with a panel on tiredness below. `option` and `intensity`
 * build the choices. Their inner names repeat, "btn_select" in all seven, so a mark has to be
 * looked up inside the box of its choice.
 */
import { color, column, image, label, message, type Piece, radius, row, space } from "../../kit";
import { levelBar } from "../players/parts/attributes";
import { chosenMark, rosterTab, sectionTitle } from "./parts/rosterWindow";

/**
 * `grow` lets the choices of a row share its width equally, be they two or three.
 */
const OPTION = { grow: 1, fill: color.highlight, radius: radius.button };

const picture = (name: string) => image(undefined, { skin: `ui/teammanager/${name}.png` });

/**
 * `name` is the box and `labelName` its text. They are passed separately because their spellings
 * differ, as in "box_trush1" and "lb_trash1".
 */
function option(name: string, labelName: string, key: string, pictureName: string): Piece {
  return row({ name, ...OPTION, height: 128, padding: [0, space.gap], gap: 12 }, [
    picture(pictureName),
    label(labelName, { key, role: "strong", lines: 3, valign: "middle" }),
    chosenMark("btn_select"),
  ]);
}

/**
 * The position in the array sets the box and the picture, and the level sets the text. "Normal"
 * has index 1 and so gives "box_def2", "intensity_2" and "Defensive_intensity_Normal". Another
 * order would give the boxes other meanings.
 */
function intensity(level: string, index: number): Piece {
  return column(
    {
      name: `box_def${index + 1}`,
      ...OPTION,
      height: 292,
      padding: [space.margin, space.tight],
      gap: 4,
    },
    [
      row({ justify: "center" }, [picture(`intensity_${index + 1}`)]),
      label("lb_title", {
        key: `Defensive_intensity_${level}`,
        role: "heading",
        color: color.head,
        align: "center",
        height: 56,
      }),
      message("rlb_def", { role: "small", lines: 3 }),
      chosenMark("btn_select"),
    ],
  );
}

/**
 * "bar_tried" comes from `levelBar` and so has no fill of its own, which leaves its picture to the
 * code that sets the value.
 */
export default rosterTab({ padding: [space.tight, space.margin], gap: space.tight }, [
  sectionTitle("lb_foul_title", "Tactics_foul_title"),
  row({}, [
    option("box_foul1", "lb_foul1", "Tactics_foul_default", "sit"),
    option("box_foul2", "lb_foul2", "Tactics_foul_ignore", "play_on"),
  ]),
  sectionTitle("lb_trash_title", "Tactics_garbagetime_title"),
  row({}, [
    option("box_trush1", "lb_trash1", "Tactics_garbagetime_default", "rotate"),
    option("box_trush2", "lb_trash2", "Tactics_garbagetime_ignore", "keep"),
  ]),
  sectionTitle("lb_def_title", "Strategy_defensive_intensity_title"),
  row({}, ["Relaxed", "Normal", "Clutch"].map(intensity)),
  column(
    {
      name: "box_tried",
      margin: [space.gap, 0, 0, 0],
      padding: space.gap,
      gap: space.tight,
      fill: color.stripe,
      radius: radius.card,
    },
    [
      label("lb_tried_desc", { role: "heading", color: color.head }),
      levelBar("bar_tried", { height: 16 }),
      label("lb_morale_hint", { role: "small", tone: "muted", lines: 2 }),
    ],
  ),
]);
