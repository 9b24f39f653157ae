import { g_game } from "../../../game/globals";
import type { BetHistory, BetTeam, MatchInfo } from "../../../proto/msgprotoclass_qz";
import { EBetMatchSelectTeam } from "../../QGameEnum";
import { CMatch } from "../season/CMatch";

/** Appends a record for each entry, numbered from 1 in the server's order. */
export function FillIndexedArray<
  Entry,
  Item extends { UpdateFromMsg(index: number, entry: Entry): void },
>(target: Item[], entries: readonly Entry[], itemClass: new () => Item): Item[] {
  for (const [position, entry] of entries.entries()) {
    const item = new itemClass();
    item.UpdateFromMsg(position + 1, entry);
    target.push(item);
  }
  return target;
}

/** A match on offer, with the club's pick. */
export class CBetMatch extends CMatch {
  /** The match's place in the server's list, from 1. Picks are sent in this order. */
  index = 0;
  select = EBetMatchSelectTeam.NoSelect;

  /** Whether the pick was right. A tie counts as a win for the visitors. */
  get bet_win(): boolean {
    return this.select === (this.is_home_win ? EBetMatchSelectTeam.Home : EBetMatchSelectTeam.Away);
  }

  UpdateFromMsg(index: number, info: MatchInfo): void {
    this.UpdateFromMessage(info);
    this.index = index;
  }
}

/** One club in a ranking of bettors. */
export class CBetRankTeam {
  /** 0 when it is not ranked. */
  rank = 0;
  team_id = "0";
  team_name = "0";
  team_logo = "0";
  country = 0;
  /** Its winnings. */
  money = 0;
  right_count = 0;
  /** The matches that it has bet on. */
  bet_count = 0;

  /** A row for the user's club, without any figures. */
  static PackMyTeam(): CBetRankTeam {
    const { role_id, roleName, logo } = g_game.mgr_role_info;
    return Object.assign(new CBetRankTeam(), {
      team_id: role_id,
      team_name: roleName,
      team_logo: String(logo),
    });
  }

  UpdateFromMsg(rank: number, team: BetTeam): void {
    this.rank = rank;
    this.team_id = team.TeamId;
    this.team_name = team.Name;
    this.team_logo = String(team.Logo);
    this.country = team.Country;
    this.money = team.WinMoney;
    this.right_count = team.RightCount;
    this.bet_count = team.BetMatchCount;
  }
}

/** A betting period that has been settled. */
export class CBetRankHistory {
  index = 0;
  total_money = 0;
  /** The part of the pool that nobody won. */
  remaining_money = 0;
  my_right_count = 0;
  my_bet_count = 0;
  my_bonus = 0;
  arr_rank_team: CBetRankTeam[] = [];

  get is_bided(): boolean {
    return this.my_bet_count > 0;
  }

  UpdateFromMsg(index: number, period: BetHistory): void {
    this.index = index;
    this.total_money = Number(period.TotalMoney);
    this.remaining_money = Number(period.RemainingMoney);
    this.my_right_count = period.MyRightCount;
    this.my_bet_count = period.MyBetCount;
    this.my_bonus = Number(period.MyBonus);
    this.arr_rank_team = FillIndexedArray([], period.BetTeamArray, CBetRankTeam);
  }
}
