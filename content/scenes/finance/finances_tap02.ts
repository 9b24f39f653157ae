/*
 * Builds a page of commercial offers: a hero with the time to the next refresh, a list of offers
 * and a refresh button. `offer` is the template for the list's rows, and an empty list shows the
 * `commercial_no_offers` text instead.
 */
import {
  actions,
  button,
  COVER,
  color,
  column,
  glyph,
  hero,
  image,
  label,
  list,
  progressBar,
  radius,
  row,
  space,
  sprite,
  tabPage,
} from "../../kit";

const STAR = 28;
/**
 * The star list is 5 * 28 = 140 wide, so a sixth star would not fit in view.
 */
const MOST_STARS = 5;
/**
 * The deal button and the two running labels share this right edge.
 */
const ACTION = { right: space.gap, centerY: 0 };

/**
 * The right padding of 168 keeps the texts clear of the button and the labels, which are placed by
 * `at` and take no room in the row. The labels sit at -20 and 14 around the same centre as the
 * button, so they would cover it if all three were shown.
 */
const offer = row({ height: 168, padding: [0, 168, 0, space.gap] }, [
  sprite("item_bg", { fill: color.stripe, radius: radius.card, at: COVER }),
  image("img_picture", { size: 136 }),
  column({ grow: 1, gap: 2 }, [
    label("title", { role: "heading" }),
    list(
      "star_list",
      {
        scroll: "horizontal",
        width: MOST_STARS * STAR,
        height: STAR,
        empty: false,
        mouseEnabled: false,
      },
      image("star", { skin: "ui/basic/icon_star.png", size: STAR }),
    ),
    label("attribute", { role: "small", tone: "action", bold: true }),
    label("player_number", { role: "small", tone: "muted" }),
  ]),
  button("btn_deal", { key: "commercial_send", width: 144, height: 72, at: ACTION }),
  label("lb_running", {
    key: "commercial_running",
    role: "small",
    tone: "muted",
    align: "right",
    width: 152,
    at: { ...ACTION, centerY: -20 },
  }),
  label("label_time", {
    role: "heading",
    tone: "accent",
    align: "right",
    width: 152,
    at: { ...ACTION, centerY: 14 },
  }),
]);

export default tabPage({}, [
  hero({ height: 128, padding: space.margin, gap: space.gap, justify: "center" }, [
    row({ gap: space.tight }, [
      glyph("clock", { tint: color.head }),
      label("next_refresh_key", { role: "strong" }),
    ]),
    progressBar("pgb_time", { tone: "accent" }),
  ]),
  list(
    "list",
    {
      gap: 12,
      margin: [space.gap, space.margin, 0, space.margin],
      empty: "commercial_no_offers",
      emptySubject: "calendar-dots",
    },
    offer,
  ),
  actions([button("btn_refresh", { width: 320 })]),
]);
