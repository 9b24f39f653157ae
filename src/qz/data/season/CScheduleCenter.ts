/*
 * Supplies the picture, title and description of a competition entry. The constructor picks a row
 * of `PRESENTATIONS` by the entry's id, and the getters evaluate that row on each access, so the
 * texts follow the current game state.
 */
import { g_game, TR } from "../../../game/globals";
import type { CZdbCompetition } from "../../../zdb/rows";
import { EMatchType, EScheduleCenterType } from "../../QGameEnum";

const GOLD = "[ffb601]";
const LEAGUE_BANNER = "ui/schedules/bg_gametype1.png";

/** The name of the club's league, in gold if it is a gold league. */
export function ownLeagueTitle(): string {
  const { is_gold_league, leagueLevel } = g_game.mgr_role_info;
  return `[b]${is_gold_league ? GOLD : ""}${TR(`LeagueName_${leagueLevel}`)}`;
}

/**
 * `picture` and `describe` are functions because their results can depend on state that changes
 * after this module loads. The name is just a language key, translated in `matchName`.
 */
interface Presentation {
  picture(): string;
  nameKey: string;
  describe(): string;
}

const PRESENTATIONS: Record<EScheduleCenterType, Presentation> = {
  [EScheduleCenterType.League]: {
    picture: () => LEAGUE_BANNER,
    nameKey: "schedule_mine_item_type_league",
    describe: ownLeagueTitle,
  },
  [EScheduleCenterType.Cup]: {
    picture: () => "ui/schedules/bg_gametype3.png",
    nameKey: "schedule_mine_item_type_cup",
    describe() {
      // This check comes first, so the round is asked for only when the cup is to be shown. Round
      // 2 then gives the key `Cup_details_round2`.
      if (!g_game.mgr_schedule.CheckCupMatchShow()) return TR("match_banner_tipbeisai");
      const round = g_game.mgr_schedule.GetCurrentRoundByMatchType(EMatchType.CUP);
      return `[b]${TR(`Cup_details_round${round}`)}`;
    },
  },
  [EScheduleCenterType.NationCup]: {
    picture: () => (g_game.is_cn_strict ? LEAGUE_BANNER : "ui/schedules/bg_gametype2.png"),
    nameKey: "Schedule_Nationalcup_Button",
    describe: () => TR("match_banner_tipguojiabei"),
  },
};

/** An entry of the competitions centre. One of an unknown kind has no picture and no texts. */
export class CScheduleCenter {
  readonly Id: EScheduleCenterType;
  private readonly _presentation: Presentation | undefined;

  constructor(readonly zData: CZdbCompetition) {
    this.Id = zData.Id;
    // The id comes from table data, so it may have no row despite the `Record` type; the getters
    // then return undefined.
    this._presentation = PRESENTATIONS[this.Id];
  }

  get texture_name(): string | undefined {
    return this._presentation?.picture();
  }

  get matchName(): string | undefined {
    return this._presentation && `[b]${TR(this._presentation.nameKey)}`;
  }

  get desc(): string | undefined {
    return this._presentation?.describe();
  }
}
