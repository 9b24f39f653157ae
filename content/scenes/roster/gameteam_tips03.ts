/*
 * Lays out the window that sets the user's five starters against the opponent's. A bar names both
 * sides, and below it five pairs stand on a court, with the own card on the left, the opponent's
 * on the right and a badge with arrows between them. `pair` builds a row from its number, which
 * also names its two cards. A button at the foot leads to choosing the opponent's lineup.
 */
import {
  badge,
  button,
  clubLogo,
  color,
  column,
  dialog,
  glyph,
  label,
  largeWindow,
  message,
  type Piece,
  row,
  space,
  stack,
} from "../../kit";
import { playerCard } from "./parts/playerCard";
import { ROSTER_WINDOW } from "./parts/rosterWindow";

/**
 * Shared by the cards of both sides, so that they differ just in name and in the colour of the
 * band.
 */
const CARD = { width: 220, plates: ["img_pos1", "img_pos2"], trainingTime: false } as const;

/**
 * The label names and texts of pairs 1 and 3. The pair after each has the same text, but no label
 * name.
 */
const CAPTIONS: Record<number, [name: string, key: string]> = {
  1: ["lb_out", "Tactics_outside"],
  3: ["lb_in", "Tactics_inside"],
};

function pair(slot: number): Piece {
  // A pair without an entry of its own borrows the text of the pair before it. Slot 2 finds
  // nothing and takes "Tactics_outside" from slot 1, and slot 4 takes "Tactics_inside" from slot
  // 3. Slot 5 looks at slot 4, which has no entry either, and ends with "roster_last_pair".
  const [name, key] = CAPTIONS[slot] ?? [undefined, CAPTIONS[slot - 1]?.[1] ?? "roster_last_pair"];
  return row({ justify: "between", gap: 0 }, [
    playerCard(`box_self${slot}`, { ...CARD, band: color.action }),
    column({ width: 160, items: "center", gap: 4 }, [
      badge(name, { key, width: 140, fill: color.head }),
      stack({ width: 48, height: 48, radius: 24, fill: color.white }, [
        glyph("arrows-left-right", { tint: color.accent }),
      ]),
    ]),
    playerCard(`box_opp${slot}`, { ...CARD, band: color.loss }),
  ]);
}

/**
 * The pairs are numbered from 1, since `CAPTIONS` and the names "box_self1" to "box_self5" count
 * that way.
 */
export default dialog(
  largeWindow({ ...ROSTER_WINDOW, title: "lb_title", titleKey: "Tactics_defend_matchup" }, [
    row({ height: 80, padding: [0, space.margin], gap: 12, skin: "ui/kit/hero.png" }, [
      clubLogo("spt_self_logo", 60),
      label("lb_self", { key: "player_manager_starting_players", role: "heading", tone: "action" }),
      label("lb_opp", {
        key: "pve_contrast_enemyteam",
        role: "heading",
        tone: "warning",
        align: "right",
      }),
      clubLogo("spt_opp_logo", 60),
    ]),
    column(
      {
        name: "box_pairs",
        grow: 1,
        padding: [4, space.margin, 0, space.margin],
        justify: "evenly",
        skin: "ui/teammanager/court.png",
      },
      [1, 2, 3, 4, 5].map(pair),
    ),
    column({ padding: [space.tight, space.margin, space.margin, space.margin], gap: space.tight }, [
      message("lb_desc", {
        key: "Tactics_advanced_matchupsim_tips",
        role: "small",
        tone: "muted",
        lines: 2,
        height: 72,
      }),
      button("btn_select", { key: "Tactics_set_opponent_lineup", width: 360, self: "center" }),
    ]),
  ]),
);
