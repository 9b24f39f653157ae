/*
 * Maps a match type to its title and to the two pictures that can stand behind it. The three
 * getters read one table, and each has its own fallback, so a type may be absent or have only some
 * of the fields.
 */
import { TR } from "../../game/globals";
import { EMatchType } from "../QGameEnum";

interface MatchLook {
  titleKey?: string;
  /** Behind the title on the home screen. */
  plate?: string;
  /** Behind the title on other screens. */
  band?: string;
}

/**
 * Shared by types that look alike. Play-offs and knockout, for example, spread the same pictures
 * and differ only in their title.
 */
const CUP = { plate: "ui/main/ditu_gametype_cup.png", band: "ui/basic/bg_title_g.png" };
const PLAY_OFF = { plate: "ui/main/ditu_gametype_playoff.png", band: "ui/basic/bg_title_r.png" };
const FRIENDLY = { titleKey: "schedule_mine_item_type_scrimmage", band: "ui/basic/bg_title_o.png" };
const NATIONAL_CUP = {
  titleKey: "Schedule_Nationalcup_Button",
  plate: "ui/main/ditu_gametype_nationcup.png",
};

/**
 * `CUP_PRODUCE_PREVIEW` and `FRIENDLY_MATCH_CHECK` have no title key, so their title is the
 * fallback text. Friendlies have no plate and get the general one.
 */
const LOOKS: Partial<Record<number, MatchLook>> = {
  [EMatchType.LEAGUE]: {
    titleKey: "schedule_mine_item_type_league",
    plate: "ui/main/ditu_gametype_league.png",
    band: "ui/basic/bg_title_b.png",
  },
  [EMatchType.CUP]: { ...CUP, titleKey: "schedule_mine_item_type_cup" },
  [EMatchType.CUP_PRODUCE_PREVIEW]: CUP,
  [EMatchType.PLAY_OFFS]: { ...PLAY_OFF, titleKey: "schedule_mine_item_type_playoff" },
  [EMatchType.KNOCKOUT]: { ...PLAY_OFF, titleKey: "schedule_mine_item_type_avoid_relegation" },
  [EMatchType.FRIEND]: FRIENDLY,
  [EMatchType.FRIENDLY_MATCH_NO_SET]: FRIENDLY,
  [EMatchType.SYSTEM_FRIEND]: FRIENDLY,
  [EMatchType.CUP_FRIENDLY]: FRIENDLY,
  [EMatchType.FRIENDLY_MATCH_CHECK]: { band: FRIENDLY.band },
  [EMatchType.TRAINING_DAY]: {
    titleKey: "player_training_UsuallyTraining",
    band: "ui/basic/bg_title_p.png",
  },
  [EMatchType.COUNTRY_CUP_GROUP]: NATIONAL_CUP,
  [EMatchType.COUNTRY_CUP_KNOCKOUT]: NATIONAL_CUP,
  [EMatchType.FREE_CUP]: { titleKey: "schedule_mine_item_type_free" },
};

export function GetMatchTypeTitle(type: number): string {
  const key = LOOKS[type]?.titleKey;
  return TR(key ?? "problem_match_type");
}

export function GetMatchTypeTitleBg(type: number): string {
  return LOOKS[type]?.plate ?? "ui/main/ditu_gametype_sc.png";
}

/**
 * Returns the band for screens other than the home screen, not an icon. National cup matches have
 * none and get the fallback.
 */
export function GetMatchIconByMatchType(type: number): string {
  return LOOKS[type]?.band ?? "ui/basic/bg_title_t.png";
}
