/*
 * Builds the lower half of the home screen as a tree of kit pieces: a training card beside two
 * tiles, a task box, a fold-out button list and a bottom bar. Each part is made as a constant or
 * by a small helper, and the view at the end puts them together. Tops and heights come from the
 * bands in HOME, so the parts have to be moved there and not here. Parts that overlap depend on
 * their order in the view, where a later one lies over an earlier one.
 */
import {
  box,
  button,
  COVER,
  color,
  column,
  image,
  label,
  list,
  message,
  progressBar,
  radius,
  redDot,
  row,
  space,
  sprite,
  stageSize,
  tapArea,
  view,
} from "../../kit";
import { band, HOME } from "./parts/bands";

const { activities, bottomBar, tasks } = HOME;
const TRAINING_WIDTH = 440;
const TRAINING_HEAD = 70;
/**
 * The tiles start one gap right of the training card, and their width is what remains up to the
 * right margin. A wider TRAINING_WIDTH therefore narrows both tiles by the same amount.
 */
const TILE_LEFT = space.margin + TRAINING_WIDTH + space.gap;
const TILE_WIDTH = stageSize.width - space.margin - TILE_LEFT;
const MARKET_HEIGHT = 176;
const ENTRY = { width: 128, height: 112 };

/**
 * Locks start hidden. The position is required because each symbol or tile has its lock in another
 * place.
 */
const lock = (name: string, at: { right: number; top: number }) =>
  image(name, { skin: "ui/main/icon_lock.png", visible: false, at });

/** The code sets the button's own picture, which leaves room for the name beneath the symbol. */
function entry(name: string, title: string, skin?: string) {
  // The title starts at 74 of the 112 high button, which leaves 38 for the text. With -4 on both
  // sides it is 136 wide, 8 more than the button, for long names.
  return tapArea(name, { ...ENTRY, skin }, [
    label(title, {
      fontSize: 22,
      tone: "light",
      align: "center",
      at: { left: -4, right: -4, top: 74 },
    }),
    lock("spt_lock", { right: 20, top: 40 }),
    redDot("spt_corner", { at: { right: 22, top: 8 } }),
  ]);
}

/**
 * Three rows fill the card below its head: (400 - 70) / 3 = 110 each. A change to the band's
 * height or to TRAINING_HEAD changes the rows with it.
 */
const trainee = row({ height: (activities.height - TRAINING_HEAD) / 3, padding: [0, 20] }, [
  sprite("spt_icon", { size: 64 }),
  column({}, [
    label("rlb_name", { role: "strong" }),
    row({ gap: space.tight }, [
      label("lb_project", { fontSize: 22, height: 28 }),
      label("lb_time", { fontSize: 22, height: 28, tone: "muted", align: "right", width: 140 }),
    ]),
    row({ gap: space.tight }, [
      progressBar("pgb_time"),
      label("lb_value", { role: "small", bold: true, align: "right", width: 52, height: 26 }),
    ]),
  ]),
]);

const trainingCard = { width: TRAINING_WIDTH, height: activities.height };
/**
 * Picture and inner box share trainingCard, so they cover the same area. The head's right padding
 * of 200 keeps the title clear of the report button, which takes 176 plus 12 from the card's edge.
 * The head rounds the upper corners and the body the lower ones, so together they look like one
 * card.
 */
const training = image(
  "img_training",
  { ...trainingCard, at: { left: space.margin, top: activities.top } },
  [
    box("box_training", trainingCard, [
      row(
        {
          height: TRAINING_HEAD,
          padding: [0, 200, 0, 20],
          gap: 12,
          fill: color.plate,
          radius: [radius.card, radius.card, 0, 0],
        },
        [
          image(undefined, { skin: "ui/main/icon_training.png" }),
          label("lb_training", { role: "heading", fontSize: 32, tone: "light", caps: true }),
        ],
      ),
      column({ grow: 1, fill: color.card, radius: [0, 0, radius.card, radius.card] }, [
        list("lst_training", { striped: true, empty: false, mouseEnabled: false }, trainee),
        box("box_nobody", { at: COVER, justify: "center", padding: space.margin, gap: 12 }, [
          image(undefined, { skin: "ui/main/empty_gym.png", self: "center" }),
          message(undefined, { key: "main_training_nobody", lines: 2, tone: "muted" }),
        ]),
      ]),
      redDot(),
    ]),
  ],
);

const COLLECT = { width: 176, height: 52 };
/**
 * Placed in stage coordinates, since it is a sibling of the training card and not its child. It
 * ends 12 before the card's right edge and is centred in the head: 572 + (70 - 52) / 2 = 581. It
 * must come after the card in the view, or the card would cover it.
 */
const collect = box(
  "box_training_report",
  {
    ...COLLECT,
    at: {
      left: space.margin + TRAINING_WIDTH - COLLECT.width - 12,
      top: activities.top + (TRAINING_HEAD - COLLECT.height) / 2,
    },
  },
  [
    button("btn_training_report", {
      kind: "claim",
      size: "small",
      ...COLLECT,
      caption: "lb_training_report",
    }),
  ],
);

/**
 * The const assertion keeps values such as "title" as literal types; without it they would widen
 * to string when the object is spread into a label.
 */
const TILE_TITLE = { role: "title", fontSize: 36, tone: "light", caps: true } as const;
const TILE = { width: TILE_WIDTH, justify: "end", padding: [0, 20, 12, 20] } as const;

// On a long screen the challenge tile is put right under this button, so the gap is part of it.
const market = tapArea(
  "btn_market",
  {
    ...TILE,
    height: MARKET_HEIGHT + space.gap,
    padding: [0, 20, 12 + space.gap, 20],
    at: { left: TILE_LEFT, top: activities.top },
  },
  [
    image(undefined, { skin: "ui/main/tile_market.png", at: { left: 0, top: 0 } }),
    label("rlb_market_name", TILE_TITLE),
    lock("spt_market_lock", { right: 16, top: 16 }),
    redDot("spt_market_corner"),
  ],
);

/**
 * Equals the market button's full height, gap included, so the challenge tile begins exactly where
 * that button ends. The tile gets the rest of the band, 400 - 176 - gap, and its lower edge is
 * level with the training card's.
 */
const challengeTop = MARKET_HEIGHT + space.gap;
const challenge = tapArea(
  "btn_challenge",
  {
    ...TILE,
    skin: "ui/main/tile_challenge.png",
    height: activities.height - challengeTop,
    at: { left: TILE_LEFT, top: activities.top + challengeTop },
  },
  [
    label("lb_challenge_name", { ...TILE_TITLE, height: 42 }),
    row({ gap: 4 }, [
      label("lb_challenge_progress_name", { fontSize: 22, tone: "light" }),
      label("lb_challenge_progress_val", {
        role: "strong",
        tone: "light",
        align: "right",
        width: 68,
      }),
    ]),
    lock("spt_challenge_lock", { right: 16, top: 16 }),
    redDot("spt_challenge_corner"),
  ],
);

/**
 * Makes one half of the task box. The kind goes into each name, so "remind" gives box_sub_remind,
 * rlb_remind_title, lb_remind_desc and btn_remind. Both halves grow by 1 to share the height.
 */
function slot(kind: "remind" | "task", isLower: boolean) {
  // Just the lower half has a fill of its own, so it must round its lower corners like the box
  // around it, or the stripe would stick out there.
  const corners = isLower ? ([0, 0, radius.card, radius.card] as const) : undefined;
  const look = { fill: isLower ? color.stripe : undefined, radius: corners };
  return row({ name: `box_sub_${kind}`, grow: 1, padding: [0, 20], gap: 12, ...look }, [
    label(`rlb_${kind}_title`, { role: "strong", width: 108 }),
    label(`lb_${kind}_desc`, { lines: 2, leading: 2, valign: "middle" }),
    button(`btn_${kind}`, { size: "small" }),
  ]);
}

const taskBox = box("box_task", { ...band(tasks), fill: color.card, radius: radius.card }, [
  slot("remind", false),
  slot("task", true),
]);

/**
 * Uses the same band as the task box and comes after it in the view, so the unfolded list covers
 * the tasks. The list itself starts hidden. Five cells of 134 need a width of 670, and each 128
 * wide entry has 3 free on either side.
 */
const foldList = box("switch_list_box", band(tasks), [
  list(
    "list_exbtn",
    {
      scroll: "horizontal",
      repeatX: 5,
      empty: false,
      visible: false,
      fill: color.bar,
      radius: radius.card,
      borderColor: "#2F4B7C",
      borderWidth: 2,
    },
    column({ width: 134, height: tasks.height, items: "center", justify: "center" }, [
      entry("btn_fun", "rlb_text"),
    ]),
  ),
]);

/**
 * A margin of 0 lets the bar reach both edges of the stage. The five entries take 5 * 128 = 640,
 * and "evenly" spreads what is left, so a sixth entry would need 768.
 */
const navigation = row({ ...band(bottomBar, 0), fill: color.bar, justify: "evenly", gap: 0 }, [
  entry("btn_activity", "rlb_name", "ui/main/button_activity.png"),
  entry("btn_economy", "rlb_name"),
  entry("btn_roster", "rlb_name", "ui/main/button_roster.png"),
  entry("btn_forum", "rlb_name"),
  entry("btn_switch", "rlb_name"),
]);

const arena = (name: string) =>
  image(name, { skin: "ui/kit/backdrop.png", ...stageSize, at: { left: 0, top: 0 } });

/**
 * The two backdrops come first, as each fills the whole stage and would hide whatever stood before
 * it. img_b1 begins at the stage's lower edge, so it continues the bottom bar's colour for 320
 * beyond the stage once it is made visible.
 */
export default view([
  arena("img_bg"),
  arena("img_bg2"),
  image("img_b1", {
    fill: color.bar,
    width: stageSize.width,
    height: HOME.overhang,
    visible: false,
    at: { left: 0, top: stageSize.height },
  }),
  // Behind the controls, so that they can be tapped even while the list is unfolded.
  sprite("spt_exbtn_bg", { at: COVER, visible: false }),
  training,
  collect,
  market,
  challenge,
  taskBox,
  foldList,
  navigation,
]);
