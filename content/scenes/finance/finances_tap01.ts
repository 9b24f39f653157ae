/*
 * Builds the finance overview: a dark headline with net income and balance, then one ledger for
 * income and one for expenses. Both ledgers come from the same function and differ in name, text
 * keys, tone and extras. The heights are fixed, because the tax button is placed over its row by
 * calculation and not by the list.
 */
import {
  box,
  type Children,
  color,
  column,
  currencyIcon,
  divider,
  iconButton,
  image,
  label,
  list,
  listRow,
  progressBar,
  row,
  sectionHead,
  space,
  type TextOptions,
  tabPage,
} from "../../kit";

const ROW_HEIGHT = 52;
/**
 * Gives the list its height, 6 * 52 = 312, so six rows fit without scrolling.
 */
const ROWS = 6;
/** Counted from 0 among the expenses. */
const TAX_ROW = 4;

/**
 * The width and alignment shared here keep the figures of the head, the rows and the total in the
 * same columns.
 */
const figure = (name: string, options: TextOptions = {}) =>
  label(name, { width: 112, align: "right", ...options });

/**
 * The names "title", "today" and "season" occur both in the head and in the list's rows, so look
 * them up through their parent.
 */
function ledgerBox(
  name: string,
  titleKey: string,
  totalKey: string,
  tone: "gain" | "accent",
  extras: Children = [],
) {
  // Head and rows share this height. The total's line overrides it with 60 by naming `height`
  // after the spread.
  const line = { height: ROW_HEIGHT, gap: 12 };
  const columnHeads = [
    figure("today", { key: "Arena_Today", role: "small", tone: "muted" }),
    figure("season", { key: "Arena_Season", role: "small", tone: "muted" }),
  ];
  return box(name, {}, [
    sectionHead("title", titleKey, columnHeads, { ...line, name: "head" }),
    list(
      "list_box",
      { striped: true, empty: false, height: ROWS * ROW_HEIGHT, mouseEnabled: false },
      listRow(line, [
        // Each row has its own icon. With one named here, the window waits for all of them.
        image("img_icon", { skin: "ui/finance/coins.png", size: 30, tint: color[tone] }),
        label("title", { width: 200 }),
        progressBar("pgb_share", { tone, height: 10 }),
        figure("today", { tone: "muted" }),
        figure("season", { bold: true }),
      ]),
    ),
    listRow({ ...line, height: 60 }, [
      divider({ fill: color[tone], at: { left: space.margin, right: space.margin, top: 0 } }),
      label("total", { key: totalKey, role: "strong" }),
      figure("number_today", { role: "strong", tone: "muted" }),
      figure("number_season", { role: "strong", tone }),
    ]),
    extras,
  ]);
}

function headline(title: string, key: string, value: string) {
  return column({ grow: 1 }, [
    label(title, { key, tone: "mutedLight" }),
    row({ gap: space.tight }, [
      currencyIcon("gold", { size: 44 }),
      label(value, { role: "title", fontSize: 52, tone: "light" }),
    ]),
  ]);
}

/**
 * The head is one row high, hence the + 1: (4 + 1) * 52 + 4 = 264. The last 4 centres a button of
 * 44 in a row of 52. It is a sibling of the list and not part of a row, since the list has its
 * mouse input switched off.
 */
const taxButton = iconButton("btn_tax", "info", {
  size: 44,
  at: { left: 212, top: (TAX_ROW + 1) * ROW_HEIGHT + 4 },
});

export default tabPage({}, [
  // Dark, so that the pale green of a profit can be read.
  column({ grow: 1, justify: "center", padding: [0, space.margin], fill: color.head }, [
    row({}, [
      headline("net_earning", "Arena_NetIncome", "season_net_earning"),
      headline("remaining", "Arena_Balance", "number_remaining"),
    ]),
  ]),
  ledgerBox("earn_box", "Arena_finance_Income", "Arena_TotalIncome", "gain"),
  ledgerBox("expend_box", "Arena_finance_Cost", "Arena_TotalCost", "accent", [taxButton]),
]);
