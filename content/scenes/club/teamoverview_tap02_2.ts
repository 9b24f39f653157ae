/*
 * Builds a comparison page with a strength chart and, in a well beneath it, three lines of advice
 * told apart by symbol and tint.
 */
import { color, type Glyph, glyph, label, row, well } from "../../kit";
import { CHART_COLOURS, comparisonPage, strengthChart } from "./parts/comparison";

/**
 * Side 0 becomes `lb_pow1` at -216 and side 1 becomes `lb_pow2` at 216, each in its chart colour.
 * A third colour would land on top of the second.
 */
const power = CHART_COLOURS.map((colour, side) =>
  label(`lb_pow${side + 1}`, {
    role: "title",
    color: colour,
    align: "center",
    width: 160,
    at: { top: 0, centerX: side === 0 ? -216 : 216 },
  }),
);

const advice = (name: string, symbol: Glyph, tint: string) =>
  row({ name, height: 40, gap: 12 }, [
    glyph(symbol, { size: 28, tint }),
    label("rlb_text", { overflow: "hidden" }),
  ]);

export default comparisonPage({}, [
  strengthChart(280, power),
  well({ margin: [8, 24, 0, 24] }, [
    label("lb_finish_title", { key: "TeamOverview_tip_title", role: "heading" }),
    advice("box_title1", "magnifying-glass", color.accent),
    advice("box_title2", "info", color.action),
    advice("box_title3", "info", color.loss),
  ]),
]);
