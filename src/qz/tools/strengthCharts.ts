import type { Sprite } from "../../engine";
import type { TeamChart } from "../data/club/MgrTeamInfo";
import { CRadarPrint } from "./CRadarPrint";

/** The height of the box that `CRadarPrint` calculates its points for. */
const CHART_HEIGHT = 200;
const LINE_WIDTH = 4;
const FILL_ALPHA = "30";

/** Draws the clubs' outlines over a hexagon of any size, and removes any earlier ones. */
export function drawStrengthCharts(hexagon: Sprite, charts: readonly TeamChart[]): void {
  const scale = hexagon.height / CHART_HEIGHT;
  hexagon.graphics.clear();
  for (const { arrTableData, colorLine } of charts) {
    const values = arrTableData.map(({ nValue }) => nValue);
    const outline = CRadarPrint.GetRadarPointArray(values, arrTableData[0].nMax) ?? [];
    const points = outline.map((coordinate) => coordinate * scale);
    const color = colorLine.hexColorStr();
    hexagon.graphics.drawPoly(0, 0, points, color + FILL_ALPHA, color, LINE_WIDTH);
  }
}
