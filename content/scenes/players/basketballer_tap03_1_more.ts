/*
 * Lays out a season's figures for one player as pages that scroll sideways, under a bar with a
 * title between two arrows and over a foot with two buttons. The `page` template is the item of
 * "lst_main", so one copy of it belongs to one entry of that list. It holds a season table and,
 * below, one stack shared by a table of the day and a note with a picture. Both tables take the
 * same `plateRow` and the same head, which keeps their columns in line.
 */
import {
  actions,
  box,
  button,
  color,
  column,
  dialog,
  emptyPicture,
  iconButton,
  image,
  LARGE_WINDOW,
  label,
  largeWindow,
  list,
  message,
  row,
  sectionHead,
  stack,
} from "../../kit";
import { statisticsHead, statisticsRow } from "./parts/statistics";

const ROW = 52;
const PAGE_HEIGHT = 880;

/**
 * The picture is as wide as the 120 that `statisticsRow` reserves for its title, and ROW replaces
 * that function's default height of 60.
 */
const plateRow = statisticsRow({ height: ROW }, [
  stack({ height: 36 }, [
    image("img_bg", { width: 120, height: 36 }),
    label("lb_0", { role: "heading", fontSize: 22, tone: "light", align: "center", width: 112 }),
  ]),
]);

const rows = { striped: true, empty: "Player_history_no_stats" };

/**
 * The season table is fixed at 6 * 52 = 312, room for six rows, while "lst_now" sets no height of
 * its own.
 */
const page = column({ width: LARGE_WINDOW.width, height: PAGE_HEIGHT }, [
  box("box_season", {}, [
    statisticsHead(),
    list("lst_season", { ...rows, height: 6 * ROW }, plateRow),
  ]),
  sectionHead(undefined, "player_history_by_day"),
  stack({ grow: 1 }, [
    box("box_now", {}, [statisticsHead(), list("lst_now", rows, plateRow)]),
    box("box_past", { items: "center", justify: "center", gap: 16 }, [
      emptyPicture("calendar-dots"),
      message(undefined, { key: "player_history_days_gone", tone: "muted", lines: 2, width: 480 }),
    ]),
  ]),
]);

export default dialog(
  largeWindow({ titleKey: "player_history_season_details", close: false }, [
    row({ height: 80, padding: [0, 24], skin: "ui/kit/hero.png" }, [
      iconButton("spt_left", "caret-left", { fill: color.white }),
      label("lb_title", { role: "heading", align: "center" }),
      iconButton("spt_right", "caret-right", { fill: color.white }),
    ]),
    list("lst_main", { height: PAGE_HEIGHT, scroll: "horizontal", empty: false }, page),
    actions(
      [button("btn_close", { kind: "neutral", key: "common_button_close" }), button("btn_change")],
      { grow: 1, padding: 0 },
    ),
  ]),
);
