import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import type { UnionMember } from "../data/unions/UnionMember";
import { RefreshLogo } from "../tools/logos";

type MemberCell = Pick<Cell<"scene/union", "member_lsit">, "lb_rank" | "spr_logo" | "rlb_name">;

/** Draws what the rows of members and of applicants have in common. */
export function drawMember(cell: MemberCell, member: UnionMember): void {
  cell.lb_rank.text = member.str_league_level;
  cell.rlb_name.text = literal(member.playerName);
  RefreshLogo(member.logo, cell.spr_logo);
}
