/*
 * Builds the pieces that rows of clubs have in common: the badges, the table head and the look of
 * a button.
 */
import {
  type Children,
  clubLogo,
  fontSize,
  label,
  type Piece,
  stack,
  tableHead,
} from "../../../kit";

/** A club's league level on a shield, and its logo. */
export function memberBadges(): Children {
  return [
    stack({ name: "box_rank", skin: "ui/union_hall/league.png", width: 52, height: 52 }, [
      label("lb_rank", { role: "small", bold: true, tone: "light", align: "center" }),
    ]),
    clubLogo("spr_logo", 68),
  ];
}

/**
 * The cells are empty because only the titles count here. The width of 132 holds the badges, 52 +
 * 68 = 120, and a gap of 12.
 */
export function memberHead(): Piece {
  return tableHead([
    { title: "union_member_league", cell: [], width: 132 },
    { title: "common_club", cell: [] },
  ]);
}

export const ROW_BUTTON = { size: "medium", width: 116, labelSize: fontSize.small } as const;
