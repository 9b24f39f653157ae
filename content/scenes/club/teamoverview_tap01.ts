/*
 * Builds a tab page about one club: logo, name and shirts on a lit stage, contact buttons beside a
 * section title, a table of facts, two ranking tiles and a history button. The pieces are
 * constants put together once, when the module loads, and the default export sets them from top to
 * bottom. Small helpers at the head of the code keep the look of pencils, contacts and values the
 * same wherever they recur.
 */
import {
  actions,
  button,
  type Children,
  clubLogo,
  color,
  column,
  flag,
  glyph,
  iconButton,
  jersey,
  label,
  listRow,
  type Options,
  radius,
  row,
  sectionHead,
  spacer,
  stack,
  tabPage,
  tapArea,
} from "../../kit";
import { showcase } from "./parts/showcase";

const pencil = (name: string, options: Options = {}) => iconButton(name, "pencil-simple", options);

const colours = showcase({ height: 264, padding: [0, 24], gap: 24 }, [
  stack({ width: 216, height: 216 }, [
    clubLogo("spt_head", 216),
    pencil("btn_change_head", { at: { right: 0, bottom: 0 } }),
  ]),
  column({ grow: 1, gap: 16 }, [
    row({ height: 64 }, [
      label("rlb_name", { role: "title", tone: "light" }),
      pencil("btn_change_name"),
    ]),
    row({}, [
      jersey("spt_home", 128),
      jersey("spt_away", 128),
      spacer(),
      pencil("btn_change_clothes"),
    ]),
  ]),
]);

const contact = (name: string, skin: string) => tapArea(name, { skin, width: 64, height: 64 });

const contacts = [
  contact("btn_union", "ui/club/button_union.png"),
  contact("btn_mail", "ui/club/button_chat.png"),
  contact("btn_friend", "ui/basic/button_addfriend.png"),
];

const value = (name: string) => label(name, { role: "strong" });

/**
 * Each entry holds the caption's name, the end of its text key and whatever stands to its right.
 * The key is completed below, so "ClubLevel" becomes "TeamOverview_ClubLevel". The third part is a
 * list, which lets a value bring its own pencil.
 */
const FACTS: [name: string, key: string, value: Children][] = [
  ["lb_match_desc", "ClubLevel", [value("lb_match")]],
  ["lb_time_desc", "Founded", [value("lb_time")]],
  ["lb_team_name_desc", "ArenaName", [value("rlb_team_name"), pencil("btn_team_name_change")]],
  ["lb_sort_num_desc", "LabelSeats", [value("lb_sort_num")]],
  [
    "lb_nation_desc",
    "Country",
    [
      flag("spt_nation1", 56),
      glyph("caret-right", { name: "img_arrow", size: 24, tint: color.muted }),
      flag("spt_nation2", 56),
      spacer(),
      pencil("btn_nation_change"),
    ],
  ],
];

/**
 * Odd indexes get the stripe, so of the five rows the second and the fourth are filled.
 */
const facts = FACTS.map(([name, key, content], index) =>
  listRow({ height: 76, fill: index % 2 === 1 ? color.stripe : undefined }, [
    label(name, { key: `TeamOverview_${key}`, tone: "muted", width: 224 }),
    content,
  ]),
);

/** The club's place in a ranking. A tap opens that ranking. */
function rank(scope: string, key: string) {
  // The scope goes into three names: "nation" gives `btn_nation_rank`, `lb_nation_rank_desc` and
  // `lb_nation_rank`. Both tiles grow alike, so neither is favoured when they share a row.
  const tile = { grow: 1, height: 120, padding: 16, fill: color.highlight, radius: radius.card };
  return tapArea(`btn_${scope}_rank`, { ...tile, direction: "row", items: "center" }, [
    column({ grow: 1 }, [
      label(`lb_${scope}_rank_desc`, { key, tone: "muted" }),
      label(`lb_${scope}_rank`, { role: "title", tone: "action" }),
    ]),
    glyph("caret-right", { tint: color.action }),
  ]);
}

export default tabPage({}, [
  colours,
  sectionHead("lb_team_details", "TeamOverview_ManageName", contacts, { height: 88 }),
  facts,
  row({ padding: [20, 24, 0, 24] }, [rank("nation", "Rank_national"), rank("world", "Rank_world")]),
  actions([button("btn_history", { key: "Team_history_title", width: 360 })]),
]);
