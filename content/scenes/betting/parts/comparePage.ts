import { type Children, type SceneSource, TAB_HEIGHT, tabPage } from "../../../kit";

export const MATCH_HEIGHT = 96;
export const CHART_HEIGHT = 240;
/** For the names of the chart's upper and lower axis. */
const CHART_CAPTIONS = 80;

/** A tab of the comparison, under its match and its chart. */
export function comparePage(children: Children): SceneSource {
  return tabPage({ above: MATCH_HEIGHT + CHART_HEIGHT + CHART_CAPTIONS + TAB_HEIGHT }, children);
}
