/*
 * Lays out a window of awards as one panel with a separate layout for each kind of entry: the
 * champion, a round heading, a match, a player's award, a best lineup and a leader. All but the
 * heading and the match, which come from the shared parts, are built with `card`, so they have the
 * same margins and ground. Names such as "lb_name" and "lb_title" occur in several layouts, so a
 * child has to be looked up within its own cell.
 */
import {
  avatar,
  type BoxOptions,
  type Children,
  clubLogo,
  color,
  column,
  dialog,
  image,
  label,
  largeWindow,
  listPanel,
  radius,
  row,
  stack,
} from "../../kit";
import { playerAndClub, roundHeading } from "./parts/lists";
import { matchCell } from "./parts/matchCell";

/**
 * `as const` keeps the literal types; as plain strings the role and tone would be too wide for
 * options that list their values.
 */
const TITLE = { role: "heading", tone: "accent", caps: true } as const;

/**
 * The outer column puts 12 above and 16 at each side but nothing below, so cards that follow each
 * other are 12 apart and not 24. The options are spread last and win over the defaults. A padding
 * given there replaces all four sides at once.
 */
function card(options: BoxOptions, children: Children) {
  return column({ padding: [12, 16, 0, 16] }, [
    row(
      { fill: color.card, radius: radius.card, padding: [0, 20, 0, 8], gap: 12, ...options },
      children,
    ),
  ]);
}

/**
 * An explicit undefined still overrides in a spread, so the card's fill goes and the picture
 * serves as the ground. "box_cup" is placed by coordinates on that picture and has to move if the
 * picture changes. The radius of 76 is half of 152, which makes the white plate a circle.
 */
const champion = card({ height: 280, fill: undefined, skin: "ui/schedules/bg_champion.png" }, [
  column({ width: 400, padding: [0, 0, 0, 24], gap: 8 }, [
    row({}, [
      stack({ width: 152, height: 152, radius: 76, fill: color.white }, [
        clubLogo("spt_logo", 116),
      ]),
      label("lb_champion", { role: "title", tone: "gold", caps: true }),
    ]),
    label("lb_name", { role: "title", fontSize: 48, tone: "light", overflow: "hidden" }),
  ]),
  stack({ name: "box_cup", width: 60, height: 32, at: { right: 86, top: 206 } }, [
    label("lb_cup", { role: "heading", fontSize: 22, color: "#5E3315", align: "center" }),
  ]),
]);

/**
 * The boxes grow alike and share the row evenly. Their labels have the same names in each, so the
 * way to a value leads through "box_1", "box_2" or "box_3".
 */
const statistic = (place: number) =>
  column(
    { name: `box_${place}`, grow: 1, padding: [4, 0], fill: color.stripe, radius: radius.badge },
    [
      label("lb_value", { role: "title", fontSize: 34, align: "center", height: 40 }),
      stack({ height: 30 }, [
        label("lb_type", {
          fontSize: 22,
          tone: "muted",
          align: "center",
          width: 96,
          at: { centerY: 0 },
        }),
        label("lb_rank", {
          role: "heading",
          fontSize: 22,
          tone: "action",
          align: "center",
          width: 48,
          at: { centerY: 0 },
        }),
      ]),
    ],
  );

/**
 * `playerAndClub` asks to grow, so it stands in a row of its own, where that means width; directly
 * in the column it would be height.
 */
const awardPlayer = card({ height: 232 }, [
  avatar("box_head", 184, { self: "end" }),
  column({ grow: 1, gap: 8 }, [
    row({ gap: 0 }, [
      column({ grow: 1 }, [label("lb_title", TITLE), row({}, [playerAndClub(28)])]),
      image(undefined, { skin: "ui/schedules/award_gold.png" }),
    ]),
    row({ gap: 8 }, [1, 2, 3].map(statistic)),
  ]),
]);

/**
 * Places count from 0 here, unlike the statistics, which count from 1. The position plate is out
 * of the flow: it covers 88 to 120 of the 128 high head, and the name still follows directly under
 * the head.
 */
const lineupPlace = (place: number) =>
  column({ name: `box_${place}`, width: 204, items: "center" }, [
    avatar("box_first_head", 128),
    stack(
      {
        name: "img_pos",
        width: 56,
        height: 32,
        fill: color.idleTab,
        radius: radius.badge,
        at: { left: 8, top: 88 },
      },
      [label("lb_pos", { role: "heading", fontSize: 24, align: "center" })],
    ),
    label("lb_name", { role: "strong", align: "center", width: 200, overflow: "hidden" }),
    label("lb_teamname", { fontSize: 22, align: "center", width: 200, overflow: "hidden" }),
  ]);

/**
 * Turns the card's row into a column whose lines stretch to its width. Two places stand over
 * three, and the wider line needs 3 * 204 + 2 * 8 = 628.
 */
const bestLineup = card({ direction: "column", items: "stretch", padding: [12, 8, 20, 8] }, [
  row({ padding: [0, 12] }, [
    label("lb_title", TITLE),
    image(undefined, { skin: "ui/schedules/award_silver.png", size: 64 }),
  ]),
  row({ justify: "center", gap: 8 }, [0, 1].map(lineupPlace)),
  row({ justify: "center", gap: 8 }, [2, 3, 4].map(lineupPlace)),
]);

/**
 * The value and its type have the same names as in a statistic, but with no numbered box around
 * them.
 */
const leader = card({ height: 136 }, [
  avatar("box_first_head", 128, { self: "end" }),
  column({ grow: 1 }, [label("lb_title", TITLE), row({}, [playerAndClub()])]),
  column({ width: 96 }, [
    label("lb_value", { role: "title", align: "center" }),
    label("lb_type", { fontSize: 22, tone: "muted", align: "center" }),
  ]),
  image(undefined, { skin: "ui/schedules/award_bronze.png", size: 80 }),
]);

/**
 * The padding of 16 at the foot makes up for the cards, which leave no room below themselves.
 */
export default dialog(
  largeWindow({ title: "rlb_title", fill: color.stripe, padding: [0, 0, 16, 0] }, [
    listPanel("plst_match", { empty: false }, [
      champion,
      roundHeading(),
      matchCell(),
      awardPlayer,
      bestLineup,
      leader,
    ]),
  ]),
);
