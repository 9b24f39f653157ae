/*
 * Builds the table of unions: a head, a panel with two kinds of row, and a note in the middle. The
 * head and the union row come from the same columns. The caller supplies the note, as the panel
 * has no empty text of its own.
 */
import {
  button,
  CENTER,
  type Column,
  clubLogo,
  color,
  column,
  label,
  listPanel,
  listRow,
  type Piece,
  place,
  space,
  tableHead,
  tableRow,
} from "../../../kit";

/**
 * The two number columns have a fixed width of 112, and the name column has none. Long names are
 * cut off there.
 */
const COLUMNS: Column[] = [
  {
    title: "union_list_name",
    cell: [
      clubLogo("spr_logo", 56),
      label("rlb_name", {
        overflow: "hidden",
        role: "heading",
        margin: [0, 0, 0, space.tight],
      }),
    ],
  },
  { title: "union_list_ability", cell: "lb_power", width: 112, align: "right", role: "strong" },
  { title: "union_list_number", cell: "lb_number", width: 112, align: "right" },
];

/**
 * The left padding of 96 sets the texts in from the edge, so the row reads as part of the union
 * above it.
 */
const detail = listRow({ height: 112, fill: color.highlight, padding: [0, space.margin, 0, 96] }, [
  column({ gap: space.tight }, [
    label("rlb_leader", { overflow: "hidden" }),
    label("rlb_requirement"),
  ]),
  button("btn_join", { kind: "claim", size: "medium" }),
]);

/** For `UnionTable`: a row for each union, and the row that unfolds beneath one. */
export function unionTable(emptyNote: Piece): Piece {
  // The note comes last and has a place of its own, so it takes no height from the panel.
  return column({ grow: 1 }, [
    tableHead(COLUMNS),
    listPanel("list_panel", { striped: true, empty: false, halfCourt: true }, [
      tableRow(COLUMNS, { height: 68 }),
      detail,
    ]),
    place(emptyNote, { at: CENTER }),
  ]);
}
