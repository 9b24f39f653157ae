/*
 * Lays a box over the court that lets taps through, 8 below the court's top.
 */
import { box, overlay, stageSize } from "../../kit";
import { COURT_HEIGHT, COURT_TOP } from "../../kit/court";

export default overlay(
  box("box_bullet", {
    width: stageSize.width,
    height: COURT_HEIGHT,
    mouseThrough: true,
    at: { left: 0, top: COURT_TOP + 8 },
  }),
);
