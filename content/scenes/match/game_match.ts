/*
 * Puts the match screen together from the arena, the scoreboard and the desk.
 */
import { color, fullScreen, spacer } from "../../kit";
import { COURT_HEIGHT } from "../../kit/court";
import { APRON, arena } from "./parts/arena";
import { desk } from "./parts/desk";
import { scoreboard } from "./parts/scoreboard";

/**
 * The arena is placed freely, so the spacer keeps its room: the court plus 20 of apron on either
 * side.
 */
export default fullScreen([arena, scoreboard, spacer(COURT_HEIGHT + 2 * APRON), desk], {
  backdrop: false,
  fill: color.backdropTop,
});
