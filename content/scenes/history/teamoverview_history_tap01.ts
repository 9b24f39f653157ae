/*
 * Lays out the overview page of a club's history as a panel of five boxes: two trophy shelves, win
 * rates, records and transfers. Small builders make the repeated rows and number their control
 * names, which is how outside code can reach the values. The numbers therefore belong to the
 * contract with that code and must not shift when rows are added or reordered.
 */
import {
  box,
  button,
  type Children,
  color,
  column,
  currencyIcon,
  gridPanel,
  label,
  list,
  listRow,
  sectionHead,
  stack,
  tabPage,
} from "../../kit";
import { trophyCell } from "../club/parts/trophy";

/**
 * The list begins 24 below the top and is 160 high, so it ends exactly at the shelf's height of
 * 184. Anything passed as extra lies in the same stack, as the note for an empty trophy room does.
 */
const shelf = (listName: string, extra: Children = []) =>
  stack({ height: 184, skin: "ui/history/shelf.png" }, [
    list(
      listName,
      {
        scroll: "horizontal",
        gap: 20,
        empty: false,
        height: 160,
        at: { left: 24, right: 24, top: 24 },
      },
      trophyCell(112, { dated: true }),
    ),
    extra,
  ]);

const figure = (name: string) => label(name, { role: "strong", align: "right", width: 72 });

/**
 * The fixed widths, two of 72 and two of 28, make the figures of both lines stand in the same
 * columns, while the first label has no width of its own.
 */
const winRate = (line: number) =>
  listRow({ height: 56, gap: 8 }, [
    label(`box2_lb${line}_1`, { rich: true }),
    figure(`box2_lb${line}_2`),
    label(`lb_box2_lb_win${line}`, { bold: true, tone: "gain", width: 28 }),
    figure(`box2_lb${line}_3`),
    label(`lb_box2_lb_lose${line}`, { bold: true, tone: "warning", width: 28 }),
  ]);

/**
 * The index comes from map and starts at 0, but the names start at 1: "win_streak" at index 1
 * gives box3_lb2_1 for its caption and box3_lb2_2 for its value.
 */
const record = (key: string, index: number) =>
  listRow({ height: 56 }, [
    label(`box3_lb${index + 1}_1`, { key: `Team_history_team_${key}`, tone: "muted" }),
    label(`box3_lb${index + 1}_2`, { role: "strong", align: "right", rich: true }),
  ]);

/**
 * Two label lines belong to one transfer, so the numbers run in pairs. With icon 2 the caption is
 * box4_lb3_1, the name and price are box4_lb4_1 and box4_lb4_2, and the currency is
 * box4_sprite2_1.
 */
const transfer = (direction: "in" | "out", icon: number) =>
  column({ padding: [10, 0, 4, 0] }, [
    listRow({ height: 32 }, [
      label(`box4_lb${2 * icon - 1}_1`, {
        key: `Team_history_team_transfer_${direction}`,
        role: "small",
        tone: "muted",
      }),
    ]),
    listRow({ height: 40, gap: 8 }, [
      label(`box4_lb${2 * icon}_1`, { overflow: "hidden", rich: true }),
      label(`box4_lb${2 * icon}_2`, { role: "strong", align: "right", width: 104 }),
      currencyIcon("gold", { name: `box4_sprite${icon}_1` }),
    ]),
  ]);

/**
 * The second shelf has neither a title row nor a note for being empty, so it reads as a
 * continuation of the first.
 */
export default tabPage({}, [
  gridPanel("pan_sections", {}, [
    box("first_cup", {}, [
      listRow({ height: 60, fill: color.backdropTop }, [
        label("title", {
          key: "Team_history_trophy_room",
          role: "heading",
          tone: "gold",
          caps: true,
        }),
      ]),
      shelf("first_cup_list", [
        label("empty_cup_lb", {
          key: "Team_history_no_trophy",
          tone: "mutedLight",
          align: "center",
          at: { left: 0, right: 0, top: 56 },
        }),
      ]),
    ]),
    box("secend_cup", {}, [shelf("secend_cup_list")]),
    box("box2", {}, [
      sectionHead("box2_title", "Team_history_win_percentage"),
      [1, 2].map(winRate),
    ]),
    box("box3", {}, [
      sectionHead("box3_title", "Team_history_team_record"),
      ["rank", "win_streak", "net_score"].map(record),
    ]),
    box("box4", { padding: [0, 0, 12, 0] }, [
      sectionHead("box4_title", "Team_history_team_transfer", [
        button("btn_transfer", {
          key: "Team_history_team_transfer_all",
          size: "small",
          width: 144,
        }),
      ]),
      transfer("in", 1),
      transfer("out", 2),
    ]),
  ]),
]);
