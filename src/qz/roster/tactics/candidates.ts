import { g_game } from "../../../game/globals";
import type { OpposingPlayer } from "../../data/chapters/ChallengeBattle";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { CPlayerOverview } from "../../data/players/CPlayerOverview";
import { EPosType } from "../../data/roster/tacticSlots";
import { EPlayerAttr, EPostion } from "../../QGameEnum";

/** A row of the tactic player chooser. */
export interface Candidate {
  id: string;
  name: string;
  pos1: EPostion;
  pos2: EPostion;
  /** The values to show and to sort by. If `val1` is `NO_VALUE`, a dash is shown. */
  val1: number;
  val2: number;
  face?: readonly number[];
}

export const NO_VALUE = -1;

export enum ETacticPlayerSortType {
  OutDefUp = 1,
  OutDefDown = 2,
  InDefUp = 3,
  InDefDown = 4,
}

interface SlotLook {
  /** The attributes whose values are shown as `val1` and `val2`. */
  attributes: EPlayerAttr[];
  /** The title of the value, if the slot shows only one. */
  key?: string;
  icon: string;
}

const DEFENCE = [EPlayerAttr.OutsideDefense, EPlayerAttr.InsideDefense];

export const TacticSlotTypeTable: Record<EPosType, SlotLook> = {
  [EPosType.AtkIn]: {
    attributes: [EPlayerAttr.InsideScoring],
    key: "common_ability_overall_Inside_Scoring",
    icon: "ui/training/icons/training_1.png",
  },
  [EPosType.AtkOut]: {
    attributes: [EPlayerAttr.OutsideScoring],
    key: "common_ability_overall_Outside_Scoring",
    icon: "ui/training/icons/training_4.png",
  },
  [EPosType.Def1]: { attributes: DEFENCE, icon: "ui/basic/icon_def1.png" },
  [EPosType.Def2]: { attributes: DEFENCE, icon: "ui/basic/icon_def2.png" },
  [EPosType.Key1]: { attributes: [], key: "player_rank_type2", icon: "ui/basic/icon_def1.png" },
  [EPosType.Key2]: { attributes: [], key: "player_rank_type2", icon: "ui/basic/icon_def2.png" },
};

export function _PackShowDataByPlayerData(player: CPlayerData, type: EPosType): Candidate {
  const { first, second } = player.GetPos();
  const [val1 = 0, val2 = 0] = TacticSlotTypeTable[type].attributes.map((it) =>
    player.GetSingleAttribute(it, true),
  );
  return {
    id: player.playerId,
    name: player.playerName,
    pos1: first,
    pos2: second,
    val1,
    val2,
    face: player.playerFace,
  };
}

/** Makes a player's row, with his points per game as the value. */
export function _PackShowDataByPlayerOverview(player: CPlayerOverview): Candidate {
  const { first, second } = player.GetPos();
  const games = player.total_play_times;
  const val1 = games > 0 ? Math.round((10 * player.total_score) / games) / 10 : NO_VALUE;
  return { id: player.id, name: player.name, pos1: first, pos2: second, val1, val2: 0 };
}

export function packChapterOpponent({ player_id: id }: OpposingPlayer): Candidate {
  const row = g_game.zdb.player.GetData(Number(id));
  const ratings = row
    ? [row.AbilityPG, row.AbilitySG, row.AbilitySF, row.AbilityPF, row.AbilityC]
    : [];
  const pos1 = row ? EPostion.PG + ratings.indexOf(Math.max(...ratings)) : EPostion.C;
  const name = row ? g_game.tools.GetPlayerDisplayName(row.Name, id) : "";
  return { id, name, pos1, pos2: EPostion.DNP, val1: 0, val2: 0 };
}

const ORDERS: Partial<Record<number, (candidate: Candidate) => number>> = {
  [ETacticPlayerSortType.OutDefUp]: (it) => it.val1,
  [ETacticPlayerSortType.OutDefDown]: (it) => -it.val1,
  [ETacticPlayerSortType.InDefUp]: (it) => it.val2,
  [ETacticPlayerSortType.InDefDown]: (it) => -it.val2,
};

/** Sorts by an `ETacticPlayerSortType`. Any other `sort` puts the highest sum of values first. */
export function sortCandidates(candidates: readonly Candidate[], sort: number): Candidate[] {
  const place = ORDERS[sort] ?? ((it) => -(it.val1 + it.val2));
  return candidates.toSorted((a, b) => place(a) - place(b));
}
