/*
 * Builds the badges, table head and button look that the member list and the applicant list share.
 */
import {
  type Children,
  clubLogo,
  fontSize,
  leagueBadge,
  type Piece,
  tableHead,
} from "../../../kit";

/** A club's league level on a shield, and its logo. */
export function memberBadges(): Children {
  return [leagueBadge("lb_rank", 52, { name: "box_rank" }), clubLogo("spr_logo", 68)];
}

/**
 * The first width fits the badges of a row with a gap of 12: 52 + 12 + 68 = 132.
 */
export function memberHead(): Piece {
  return tableHead([
    { title: "union_member_league", cell: [], width: 132 },
    { title: "common_club", cell: [] },
  ]);
}

export const ROW_BUTTON = { size: "medium", width: 116, labelSize: fontSize.small } as const;
