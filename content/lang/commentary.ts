/*
 * Builds the table of match commentary wholly from data: the names of the shot types, and the
 * lines for each commentary id.
 */
import { SHOT_TYPES, shotTypeText } from "../../src/qz/match/MatchEventMap";
import { texts } from "../define";
import { COMMENTARY, commentaryKey, SHOT_NAMES } from "../facts/commentary";

/**
 * The index joins SHOT_TYPES to shotTypeText, so both must keep the same order. Variants count
 * from 0, so moving a line changes its key.
 */
export default texts(
  Object.fromEntries([
    ...SHOT_TYPES.map((type, index) => [shotTypeText[index], SHOT_NAMES[type]]),
    ...Object.entries(COMMENTARY).flatMap(([id, { lines }]) =>
      lines.map((line, variant) => [commentaryKey(id, variant), line]),
    ),
  ]),
);
