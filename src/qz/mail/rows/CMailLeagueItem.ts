/*
 * Shows season awards, the offer to skip to a higher league, and match reports. Each show method
 * returns what its button needs: the season's identifiers, the offer, or a match id. The awards
 * are requested from the server before their window opens, and an offer is sent only after the
 * user confirms it.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import type { CMail } from "../../data/mail/CMail";
import { CMailBaseItemParam } from "../../data/mail/CMailBaseItemParam";
import { ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";
import { matchReportText } from "./matchReportText";

/** Mails hold ratings in hundredths. */
const RATING_SCALE = 100;

export class CLeagueRewardParam extends CMailBaseItemParam {
  readonly league_level: number;
  readonly season_idx: number;
  readonly league_id: string;
  readonly season_id: string;

  constructor(mail: CMail) {
    super();
    // The order of the numbers matters: league level first, then season index. The ids come from
    // the mail's separate 64-bit values.
    [this.league_level, this.season_idx] = mail.Numbers();
    this.league_id = mail.GetN64(0) ?? "0";
    this.season_id = mail.GetN64(1) ?? "0";
  }
}

/** The season's awards, the offer of a higher league, and reports of great matches. */
export class CMailLeagueItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.League_Reward, this._ShowAwards, openAwards);
    this._RegFun(ENewsType.League_LevelSkip, this._ShowOffer, confirmSkip);
    this._RegFun(ENewsType.League_WonderfulGame, this._ShowReport, (matchId) =>
      g_game.mgr_get_box_score.OpenMatchBoxScore(matchId),
    );
  }

  private _ShowAwards(): CLeagueRewardParam {
    const season = new CLeagueRewardParam(this._mail);
    this._rlb_name.text = TR("news_league_seasonawards_", season.season_idx);
    this._SetDesc(TR("news_league_seasonawards", season.season_idx));
    this._btn_fun.label = TR("Finances_item_sign");
    return season;
  }

  private _ShowOffer(): Offer {
    const offer = readOffer(this._mail);
    this._rlb_name.text = TR("news_jump_level_title");
    this._SetDesc(TR("news_jump_level_content"));
    this._btn_fun.label = TR("news_jump_level_button");
    // Only 0 means that the offer is still open; confirmSkip tests the same value.
    this._SetGray(offer.league_accepted !== 0);
    return offer;
  }

  private _ShowReport(): string {
    this._rlb_name.text = TR("League_game_news_title");
    this._SetDesc(matchReportText(this._mail));
    this._btn_fun.label = TR("Game_news_button");
    return this._mail.GetN64(0) ?? "0";
  }
}

function openAwards(season: CLeagueRewardParam): void {
  const { mgr_league_rank, mgr_role_info, message } = g_game;
  // The rewards are read inside the callback because the request has to finish first. If there are
  // none, no window opens.
  mgr_league_rank.SendGetSeasonReward(mgr_role_info.role_id, season, () => {
    const awards = mgr_league_rank.season_reward_by_mail;
    if (awards) message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, awards);
  });
}

/**
 * Derived from readOffer, so a field added there is known to the handlers as well.
 */
type Offer = ReturnType<typeof readOffer>;

function readOffer(mail: CMail) {
  const [league_level, league_average_overall, league_accepted, my_team_avg_overrall] =
    mail.Numbers();
  // The mail travels with its numbers because accepting the offer sends the mail itself.
  return { mail, league_level, league_average_overall, league_accepted, my_team_avg_overrall };
}

function confirmSkip(offer: Offer): void {
  if (offer.league_accepted !== 0) return;
  // The club's own rating comes before the league's. A stored 7850 is shown as 78.5.
  const text = TR(
    "news_jump_level_confirmation",
    g_game.tools.GetLeagueName(offer.league_level),
    offer.my_team_avg_overrall / RATING_SCALE,
    offer.league_average_overall / RATING_SCALE,
  );
  // Passed as the confirm action, so cancelling sends nothing.
  const accept = () => g_game.mgr_mail_box.SendLeagueLevelSkip(offer.mail);
  Application.MessageBoxOkCancel(TR("news_jump_level_title"), text, undefined, undefined, accept);
}
