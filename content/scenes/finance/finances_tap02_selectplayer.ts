/*
 * Builds the window in which players are picked for a commercial offer. From top to bottom it
 * shows the offer with a count, a table of players, a band with earnings and duration, and the two
 * buttons. It has no close button, so cancel and confirm are the ways out that it offers.
 */
import {
  actions,
  avatar,
  button,
  COVER,
  type Column,
  caption,
  color,
  column,
  currencyIcon,
  dialog,
  facePlate,
  glyph,
  hero,
  image,
  label,
  largeWindow,
  listRow,
  row,
  space,
  sprite,
  stack,
  table,
} from "../../kit";

/**
 * The ticked box lies exactly over the empty one, both being 40 wide and high. Showing or hiding
 * `img_select` is therefore enough to switch the mark, and the empty box can stay.
 */
const tick = stack({ width: 40, height: 40 }, [
  image(undefined, { skin: "ui/kit/check_off.png", size: 40 }),
  image("img_select", { skin: "ui/kit/check_on.png", size: 40 }),
]);

/**
 * A cell is either a piece, a list of pieces or just the name of a label, as with "lb_time". The
 * first column has no head. `head_attribute` has a name but no title key, so no text is given for
 * it here. The name column is the one without a width.
 */
const COLUMNS: Column[] = [
  { cell: [tick, facePlate(60, [avatar("box_head", 60)])], width: 112 },
  {
    head: "head_name",
    title: "common_player_title",
    cell: label("lb_name", { overflow: "hidden", bold: true, tone: "action", height: 64 }),
  },
  { head: "head_attribute", cell: "lb_attribute", role: "strong", width: 116, align: "right" },
  {
    head: "head_time",
    title: "commercial_select_time",
    cell: "lb_time",
    width: 92,
    align: "right",
  },
  {
    head: "head_gold",
    title: "commercial_select_money",
    cell: "lb_gold",
    width: 92,
    align: "right",
  },
];

/**
 * `img_chosen` covers the whole row as a highlight, apart from the tick in the first column.
 */
export default dialog(
  largeWindow({ title: "lb_title", titleKey: "commercial_select_title", close: false }, [
    hero({ padding: space.margin }, [
      row({ gap: space.margin }, [
        image("img_picture", { size: 136 }),
        column({ grow: 1 }, [
          label("lb_offer", { role: "heading" }),
          label("lb_desc", { role: "small", tone: "muted", lines: 2 }),
          label("lb_count", { role: "strong", tone: "action" }),
        ]),
      ]),
    ]),
    table("lst_player", COLUMNS, {
      row: { height: 72 },
      extras: [sprite("img_chosen", { fill: color.highlight, at: COVER })],
    }),
    listRow({ height: 104, fill: color.idleTab }, [
      column({ grow: 1 }, [
        caption("commercial_select_earnings", { role: "small", tone: "muted" }),
        row({ gap: space.tight }, [currencyIcon("gold"), label("earn_money", { role: "title" })]),
      ]),
      column({ grow: 1 }, [
        caption("commercial_select_duration", { role: "small", tone: "muted" }),
        row({ gap: space.tight }, [
          glyph("clock", { tint: color.head }),
          label("cost_time", { role: "title" }),
        ]),
      ]),
    ]),
    actions([
      button("btn_cancel", { key: "Button_cancel", kind: "neutral" }),
      button("btn_ok", { key: "commercial_send" }),
    ]),
  ]),
);
