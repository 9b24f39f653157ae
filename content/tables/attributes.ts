import { EPlayerAttr as Attr } from "../../src/qz/QGameEnum";
import { ATTRIBUTE_NAMES } from "../facts/attributeNames";
import {
  type AttributeName,
  type Mixes,
  mixEntries,
  POSITION_MIXES,
  POTENTIAL_OF,
  RATING_MIXES,
  SKILL_GROUPS,
} from "../facts/ratings";
import { attributeCeiling, LEAGUE_LEVELS } from "../facts/season";
import { numbered, type RowSource, tables } from "./lib/tables";

/** The lines of the attribute tab, left and right. No right side may have more parts than its left. */
const LINES: [left: AttributeName, right: AttributeName][] = [
  ["Physical", "Overall"],
  ["InsideScoring", "OutsideScoring"],
  ["InsideDefense", "OutsideDefense"],
  ["Playmaking", "Rebounding2"],
];

const potentials: Partial<Record<AttributeName, Attr>> = POTENTIAL_OF;

/** A row's id is its attribute's, which lets parts name their parent. */
function displayRow(attribute: AttributeName): RowSource<"attribute_display"> {
  return {
    Id: Attr[attribute],
    AbilityID: Attr[attribute],
    IndexName: ATTRIBUTE_NAMES.get(attribute)?.key,
    UnlockLevel: 1,
  };
}

function branch(main: AttributeName, line: number, side: number) {
  const parts =
    main === "Overall" ? [] : (Object.keys(RATING_MIXES[main] ?? {}) as AttributeName[]);
  const PotentialID = potentials[main] ?? Attr.Spare20;
  return [
    { ...displayRow(main), "Right/left": side, IsParent: 1, ParentLine: line, PotentialID },
    ...parts.map((part) => ({ ...displayRow(part), "Right/left": side, Parent: Attr[main] })),
  ];
}

const shown = LINES.flatMap((pair, line) =>
  pair.flatMap((main, side) => branch(main, line + 1, side + 1)),
);
// These have no side, so the tab skips them, but training reports look their names up here.
const hidden = [...ATTRIBUTE_NAMES.keys()]
  .map(displayRow)
  .filter((row) => !shown.some(({ Id }) => Id === row.Id));

function mixRows(mixes: Mixes): RowSource<"player_constant">[] {
  return numbered(
    mixEntries(mixes).map(([rating, mix]) => {
      const columns = mixEntries(mix).flatMap(([id, weight], index) => [
        [`Skill${index + 1}`, id],
        [`Weight${index + 1}`, weight],
      ]);
      return { Desc: Attr[rating], SkillID: rating, Dividend: 100, ...Object.fromEntries(columns) };
    }),
  );
}

/** The colour is the start of a bar's picture name, "ui/basic/11progress.png". */
function band(AttributeLevel: number, AttributeMin: number, AttributeMax: number) {
  const colour = String(10 + AttributeLevel);
  return { AttributeLevel, AttributeMin, AttributeMax, ColorLeft: colour, ColorRight: colour };
}

/** A scouting report lists its values in this order. */
const scouted: AttributeName[] = [
  ...SKILL_GROUPS,
  "Physical",
  "Speed",
  "Strength",
  "Stamina",
  "Dunk",
  "Spare20",
  ...Object.values(POTENTIAL_OF).map((potential) => Attr[potential] as AttributeName),
];

export default tables({
  attribute_display: [...shown, ...hidden],
  attribute_display_color: [
    band(1, 0, 39),
    band(2, 40, 59),
    band(3, 60, 74),
    band(4, 75, 89),
    band(5, 90, 100),
  ],
  attribute_limit_league: LEAGUE_LEVELS.map((Id) => ({ Id, Limit: attributeCeiling(Id) })),
  player_constant: mixRows(RATING_MIXES),
  cal_player_constant: mixRows(POSITION_MIXES),
  scout_attribute: numbered(
    scouted.map((attribute) => ({
      AbilityID: Attr[attribute],
      Attribute: attribute,
      key: ATTRIBUTE_NAMES.get(attribute)?.key,
    })),
  ),
});
