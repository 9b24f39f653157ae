/*
 * Lays out the main part of the home screen: a bar with the club and its balances, the next match,
 * and the last match below. The blocks are placed by bands taken from HOME, so their positions are
 * changed there and not here. The next match and the notice for no match share a band, and the
 * notice starts hidden, so whoever shows one has to hide the other.
 */
import {
  box,
  type Currency,
  caption,
  clubLogo,
  color,
  column,
  currencyIcon,
  font,
  iconButton,
  image,
  label,
  message,
  radius,
  row,
  space,
  tapArea,
  view,
} from "../../kit";
import { band, HOME } from "./parts/bands";

/**
 * Where these are spread first, a later value wins: the help button is 48 in size, not 64.
 */
const ON_BAR = { fill: color.bar, color: color.white, size: 64 };
const TEAM_WIDTH = 232;

/**
 * The parameter text is the name of the label and not its wording; balance("btn_gold", "lb_gold",
 * "gold", 140) makes a tap area btn_gold with a label lb_gold inside.
 */
function balance(name: string, text: string, currency: Currency, width: number) {
  // The radius of 26 is half the height of 52, which makes the ends round; keep the two in
  // proportion.
  const pill = { width, height: 52, radius: 26, fill: color.plate };
  return tapArea(name, { ...pill, direction: "row", items: "center", padding: [0, 12], gap: 4 }, [
    currencyIcon(currency),
    label(text, { role: "strong", tone: "light", align: "center" }),
  ]);
}

const topBar = row({ ...band(HOME.topBar, 0), fill: color.bar, padding: [0, 12, 0, 20], gap: 10 }, [
  clubLogo("spt_head", 84),
  label("rlb_name", { role: "title", fontSize: 36, tone: "light", overflow: "hidden" }),
  balance("btn_gold", "lb_gold", "gold", 140),
  balance("btn_diamond", "lb_diamond", "diamond", 124),
  iconButton("btn_setting", "gear", ON_BAR),
]);

/**
 * Both sides come from here, and the letter ends the control names: "l" gives
 * rlb_next_match_name_l and lb_next_match_rank_l. The fixed width keeps the two sides equal,
 * however long a club's name is.
 */
function team(side: "l" | "r") {
  const rank = { width: 116, height: 34, radius: 17, fill: "#FFFFFF1F", padding: [0, 14] as const };
  return column({ width: TEAM_WIDTH, items: "center", gap: 4 }, [
    clubLogo(`spt_next_match_head_${side}`, 164),
    image(`img_next_match_name_${side}`, { width: TEAM_WIDTH, height: 44 }, [
      label(`rlb_next_match_name_${side}`, {
        overflow: "hidden",
        role: "heading",
        fontSize: 32,
        tone: "light",
        align: "center",
      }),
    ]),
    row({ name: `spt_next_match_rank_${side}`, ...rank, gap: 4 }, [
      caption("common_rank", { role: "small", tone: "mutedLight", width: 52, align: "center" }),
      label(`lb_next_match_rank_${side}`, { role: "strong", tone: "light", align: "center" }),
    ]),
  ]);
}

/**
 * Placed by coordinates and hidden at first, so it takes no room in the column. It spans 148 to
 * 148 + 68 = 216, inside the column's 240 and below the picture, which ends at 28 + 112 = 140.
 * There it lies over the place of the descriptions.
 */
const liveButton = tapArea(
  "btn_next_match_live",
  {
    skin: "ui/basic/button_hong.png",
    width: 176,
    height: 68,
    visible: false,
    direction: "row",
    items: "center",
    padding: [0, 20, 4, 24],
    gap: 4,
    at: { centerX: 0, top: 148 },
  },
  [
    image(undefined, { skin: "ui/kit/play.png", size: 28 }),
    label("rlb_next_match_live", { fontSize: 28, tone: "light", align: "center" }),
  ],
);

const nextMatch = box("box_next_match", { ...band(HOME.nextMatch), gap: 12, items: "center" }, [
  image("img_next_match_title", { width: 224, height: 44 }, [
    label("rlb_next_match_title", { role: "heading", tone: "light", align: "center", caps: true }),
  ]),
  row({ self: "stretch", items: "start", gap: 0 }, [
    team("l"),
    column({ height: 240, padding: [28, 0, 0, 0] }, [
      image("spt_next_match_vs", { width: 160, height: 112, self: "center" }),
      label("rlb_next_match_desc1", { fontSize: 28, tone: "light", align: "center" }),
      label("rlb_next_match_desc2", { tone: "mutedLight", align: "center" }),
      liveButton,
    ]),
    team("r"),
  ]),
]);

/**
 * It takes the same band as the next match but passes 104 as a second argument, and it starts
 * hidden.
 */
const noMatch = box(
  "box_no_match",
  { ...band(HOME.nextMatch, 104), padding: [16, 0, 0, 0], gap: 20, visible: false },
  [
    image(undefined, { skin: "ui/main/empty_hoop.png", self: "center" }),
    message("rlb_no_match", { lines: 2, fontSize: 28, bold: true, tone: "light" }),
  ],
);

/**
 * The constant assertion keeps "row", "center" and "stretch" as literal types after spreading. The
 * opponent's area sets its own gap after the spread and so overrides the 12.
 */
const ACROSS = { direction: "row", items: "center", self: "stretch", gap: 12 } as const;

/**
 * The row has two tap areas, one for the opponent and one for the result, so they can lead to
 * different places. The caption column and the result have fixed widths of 112 and 212, and a long
 * opponent's name is cut off rather than pushing into the score.
 */
const lastMatch = row(
  {
    name: "box_last_match",
    ...band(HOME.lastMatch),
    fill: color.card,
    radius: radius.card,
    padding: [0, 0, 0, 20],
  },
  [
    column({ width: 112, gap: 2 }, [
      label("rlb_last_match_text", { role: "small", tone: "muted", align: "center" }),
      image("img_last_match_title", { width: 112, height: 30 }, [
        label("rlb_last_match_title", {
          margin: [0, 8],
          role: "small",
          bold: true,
          tone: "light",
          align: "center",
        }),
      ]),
    ]),
    tapArea("btn_last_match_team", { ...ACROSS, gap: space.tight }, [
      label("lb_last_match_vs", { role: "strong", tone: "muted", align: "center", width: 44 }),
      label("rlb_last_match_opponent_name", { role: "strong", fontSize: 26, overflow: "hidden" }),
    ]),
    tapArea("btn_last_match_result", { ...ACROSS, width: 212, padding: [0, 20, 0, 0] }, [
      label("rlb_last_match_score", { font: font.display, fontSize: 40, align: "right" }),
      image("img_last_match_result", { width: 56, height: 44 }, [
        label("rlb_last_match_result", { fontSize: 26, align: "center" }),
      ]),
    ]),
  ],
);

/**
 * The first image ends exactly at the view's top edge, since it starts at minus its own height. It
 * has the bar's colour, so the bar seems to run on upwards when there is room above the view. The
 * help button starts hidden and is level with the top of the next match.
 */
export default view([
  image("img_t1", {
    fill: color.bar,
    height: HOME.overhang,
    at: { left: 0, right: 0, top: -HOME.overhang },
  }),
  topBar,
  nextMatch,
  noMatch,
  lastMatch,
  iconButton("btn_help", "question", {
    ...ON_BAR,
    size: 48,
    visible: false,
    at: { right: 20, top: HOME.nextMatch.top },
  }),
]);
