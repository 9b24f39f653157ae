/*
 * Draws a cup bracket from the top down: the final, two semi-final ties and four group cards, with
 * lines between the levels. The widths derive from one another, so that each line ends over the
 * middle of what it joins.
 */
import { caption, color, column, glyph, image, label, row, tabPage } from "../../kit";
import { bracketTie, finalMatch, liveMark } from "./parts/matchCell";
import { bracketLines, COUNTRY_LINE } from "./parts/nationalCup";

/**
 * Two halves and the gap make 2 * 320 + 16 = 656, the width of the final's picture.
 */
const HALF = 320;
const GAP = 16;
/**
 * Two cards and the gap fill one half: (320 - 16) / 2 = 152.
 */
const QUARTER = (HALF - GAP) / 2;

/**
 * The live mark is 44 high and hangs 22 below the card, so it sits astride the lower edge.
 */
const group = (number: number) =>
  column(
    {
      name: `box_${number}`,
      skin: "ui/schedules/card.png",
      width: QUARTER,
      height: 168,
      items: "center",
      justify: "center",
      gap: 8,
    },
    [
      image(undefined, { skin: "ui/schedules/award_silver.png", size: 64 }),
      row({ width: QUARTER - 16, gap: 0 }, [
        label("lb_name", { role: "heading", align: "center" }),
        glyph("caret-right", { size: 22, tint: color.action }),
      ]),
      liveMark("spt_live", { at: { centerX: 0, bottom: -22 } }),
    ],
  );

/**
 * Half 1 holds groups 1 and 2, half 2 holds groups 3 and 4. The middles of two cards are 152 + 16
 * = 168 apart, which is the span of the lines.
 */
const half = (semiFinal: number) =>
  column({ width: HALF }, [
    bracketTie(`box_sime${semiFinal}`, HALF),
    bracketLines(QUARTER + GAP, 104),
    row({ gap: GAP }, [group(2 * semiFinal - 1), group(2 * semiFinal)]),
  ]);

/**
 * Captions lie outside the flow, so `top` has to follow the heights by hand. With no gaps between
 * the levels, the final ends at 48 + 248 = 296 and its cross line is at 296 + 60 = 356; the
 * caption at 372 stands just under it.
 */
const stage = (key: string, top: number) =>
  caption(key, {
    role: "heading",
    fontSize: 24,
    tone: "mutedLight",
    caps: true,
    align: "center",
    width: 160,
    at: { centerX: 0, top },
  });

export default tabPage({ below: COUNTRY_LINE, fill: color.backdropBottom, padding: [48, GAP] }, [
  finalMatch("box_final", "img_final_bg"),
  bracketLines(HALF + GAP, 120),
  row({ gap: GAP }, [half(1), half(2)]),
  stage("Cup_details_round6", 372),
  stage("Cup_details_round5", 620),
]);
