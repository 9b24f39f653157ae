// The pieces of a comparison of two clubs. The first club stands on the left.
import {
  type Children,
  color,
  column,
  flag,
  image,
  label,
  list,
  listRow,
  type PageOptions,
  type Piece,
  row,
  type SceneSource,
  sprite,
  stack,
  TAB_HEIGHT,
  tabPage,
} from "../../../kit";
import { trophyCell } from "./trophy";

export const CLUBS_HEIGHT = 208;
export const SWITCH_HEIGHT = 88;
export const ACTIONS_HEIGHT = 120;

/** A view of the club details' comparison, between its header and its buttons. */
export function comparisonPage(options: PageOptions, children: Children): SceneSource {
  const above = TAB_HEIGHT + CLUBS_HEIGHT + SWITCH_HEIGHT;
  return tabPage({ above, below: ACTIONS_HEIGHT, ...options }, children);
}

export interface ComparedFact {
  /** The name and the language key of the caption between the clubs. */
  title: [name: string, key: string];
  /** Stands on both sides; a text is the name of a label. */
  value: string | Children;
  height?: number;
}

const SIDE_WIDTH = 256;

const recentResults = list(
  "lst_match",
  {
    scroll: "horizontal",
    width: 216,
    height: 40,
    gap: 4,
    empty: "common_blank",
    mouseEnabled: false,
  },
  stack({ width: 40, height: 40 }, [
    image("img_win", { width: 40, height: 40 }),
    label("lb_win", { role: "strong", align: "center" }),
  ]),
);

const lastSeason = [
  label("lb_achievement", { key: "TeamOverview_LastSeason_none", tone: "muted", align: "center" }),
  [1, 2, 3].map((slot) => trophyCell(80, { name: `box_achievement${slot}` })),
];

/** The facts that `CCompareTeamInfo.RefreshTeamInfo` fills in. */
export const CLUB_FACTS: readonly ComparedFact[] = [
  { title: ["lb_title_match", "TeamOverview_Form"], value: [recentResults] },
  { title: ["lb_title_pow", "TeamOverview_AverageQuality"], value: "lb_pow" },
  { title: ["lb_title_pay", "TeamOverview_TotalSalary"], value: "lb_pay" },
  { title: ["lb_title_gymnasium", "TeamOverview_ArenaName"], value: "lb_gymnasium" },
  { title: ["lb_title_seat", "TeamOverview_LabelSeats"], value: "lb_seat" },
  { title: ["lb_title_achievement", "TeamOverview_LastSeason"], value: lastSeason, height: 128 },
  // Last and unstriped, so that the mainland edition leaves no gap where it hides the countries.
  {
    title: ["lb_title_area", "TeamOverview_Country"],
    value: [stack({ name: "img_icon", width: 56, height: 42 }, [flag("spt_icon", 56)])],
  },
];

/** The boxes "box_player1" and "box_player2", with the captions between them. */
export function sideBySide(facts: readonly ComparedFact[], rowHeight = 76): Piece {
  const lines = (content: (fact: ComparedFact) => Children) =>
    facts.map((fact, index) => {
      const fill = (facts.length - index) % 2 === 0 ? color.stripe : undefined;
      return stack({ height: fact.height ?? rowHeight, fill }, content(fact));
    });
  const side = (name: string) =>
    column(
      { name, width: SIDE_WIDTH },
      lines(({ value }) =>
        typeof value === "string"
          ? [
              label(value, {
                overflow: "hidden",
                role: "strong",
                align: "center",
                width: SIDE_WIDTH - 32,
              }),
            ]
          : value,
      ),
    );
  const captions = lines(({ title: [name, key] }) => [
    label(name, { key, tone: "muted", align: "center" }),
  ]);
  return row({ gap: 0 }, [side("box_player1"), column({ grow: 1 }, captions), side("box_player2")]);
}

/** "lst_data", for `CCompareTeamData`. */
export function statisticsList(): Piece {
  const figure = (name: string) =>
    label(name, { role: "strong", align: "center", width: SIDE_WIDTH });
  return list(
    "lst_data",
    { striped: true },
    listRow({ padding: 0, gap: 0 }, [
      figure("lb_num1"),
      label("lb_title", { tone: "muted", align: "center" }),
      figure("lb_num2"),
    ]),
  );
}

/** The axes run clockwise from the top. */
const CHART_NAMES = {
  board: "spt_bg",
  axes: [
    "lb_backboard",
    "lb_inside_def",
    "lb_outside_def",
    "lb_point",
    "lb_outside_attack",
    "lb_inside_attack",
  ],
};

/** The hexagon for `drawStrengthCharts`, and its axes' names, in "box_top". */
export function strengthChart(
  height = 280,
  extras: Children = [],
  { board = CHART_NAMES.board, axes = CHART_NAMES.axes }: Partial<typeof CHART_NAMES> = {},
): Piece {
  const width = Math.round(height * 0.87);
  const axis = (name: string, key: string, across: number, down: number) =>
    label(name, {
      key: `radar_overall_${key}`,
      role: "small",
      width: 176,
      align: (["right", "center", "left"] as const)[across + 1],
      at: { centerX: across * (width / 2 + 100), centerY: Math.round(down) },
    });
  const [side, tip] = [height / 4, height / 2 + 18];
  return stack({ name: "box_top", height: height + 80 }, [
    sprite(board, { skin: "ui/club/radar.png", width, height }),
    axis(axes[0], "rebounding", 0, -tip),
    axis(axes[1], "Inside_Defense", 1, -side),
    axis(axes[2], "Outside_Defense", 1, side),
    axis(axes[3], "playmaking", 0, tip),
    axis(axes[4], "Outside_Scoring", -1, side),
    axis(axes[5], "Inside_Scoring", -1, -side),
    extras,
  ]);
}

/** The colours of the first and the second club's lines. */
export const CHART_COLOURS = ["#349DEF", "#E4605E"] as const;
