// The open arguments of the medal dialogs. `slot_pos` is a skill medal's slot or a six-attribute
// medal's place, numbered from 1.
import type {
  EMeadalIllustrationsItemDetailsOpenType,
  EMeadalIllustrationsOpenType,
  EMeadalIllustrationsTab,
  EMedalsAscriptionType,
} from "../QGameEnum";

export interface MedalSlot {
  player_id: string;
  slot_pos: number;
}

export interface MedalListArgs extends Partial<MedalSlot> {
  tab: EMeadalIllustrationsTab;
  open_type: EMeadalIllustrationsOpenType;
}

export interface MedalDetailsArgs extends Partial<MedalSlot> {
  open_type: EMeadalIllustrationsItemDetailsOpenType;
  medal_type: number;
  medal_level: number;
  medal_ascription_type: EMedalsAscriptionType;
}

export interface SkillMedalUpgradeArgs extends MedalSlot {
  medal_type: number;
  medal_level: number;
}

export interface SixAttributeUpgradeArgs extends MedalSlot {
  /** The id of the medal in the place, or `EMPTY_SLOT` or `LOCKED_SLOT`. */
  skill_id: number;
}
