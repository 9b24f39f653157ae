import { DESIGN_HEIGHT, DESIGN_WIDTH, type ScaleMode } from "./engine";

export const GameConfig = {
  width: DESIGN_WIDTH,
  height: DESIGN_HEIGHT,
  scaleMode: "exactfit" as ScaleMode,
  /** Shows the debug panel, as does "debug=true" in the page's query. */
  debug: false,
  /** Shows the frame statistics. */
  stat: false,
};
