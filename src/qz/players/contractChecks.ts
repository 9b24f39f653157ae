/*
 * Decides whether a player may be dismissed, sold or signed, and words the answer. Dismissal and
 * sale share checkRelease, which tests the conditions in a fixed order and reports the first that
 * fails, in the wording its caller hands over. Signing depends only on the rookie's expiry time.
 * Nothing is changed or sent here, so the checks can be repeated at will.
 */
import { g_game, TR } from "../../game/globals";
import { DAnHourTime, hasCome, SECONDS_PER_MINUTE, spansLeft } from "../common/durations";
import { marketRules } from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";

/** Whether the club may do something with a player's contract, and the text that explains it. */
export interface Verdict {
  allowed: boolean;
  text: string;
}

interface Wording {
  frozen: string;
  tooFew: string;
  recent: string;
  allowed: string;
}

const LEAGUE_ROW = 10001;

export function checkDismissal(player: CPlayerData): Verdict {
  return checkRelease(player, g_game.mgr_roster.GetIsEnableFireById(player.playerId), {
    frozen: "Dissmisal_tips_in_game",
    tooFew: "Dismissal_tips_no_enough_player",
    recent: "Dismissal_tips_no_enough_time",
    allowed: "Dismissal_tips_ok_to_dismiss",
  });
}

export function checkSale(player: CPlayerData): Verdict {
  // An unsigned rookie can be sold whatever the roster says about dismissals.
  const canSpare = isUnsigned(player) || g_game.mgr_roster.GetIsEnableFireById(player.playerId);
  const verdict = checkRelease(player, canSpare, {
    frozen: "player_details_contract_sell_description3",
    tooFew: "player_details_contract_sell_description2",
    recent: "player_details_contract_sell_description5",
    allowed: "player_details_contract_sell_description1",
  });
  // The closed market is reported last, so a reason that concerns the player himself takes
  // precedence.
  if (!verdict.allowed || g_game.mgr_market.IsOpen()) return verdict;
  return { allowed: false, text: TR("player_details_contract_sell_description4") };
}

export function checkSigning(rookie: CPlayerData): Verdict {
  // A rookie who is not found counts as having an expiry of 0.
  const expiry = g_game.mgr_roster.GetRookieById(rookie.playerId)?.ExpiredTime ?? 0;
  if (hasCome(expiry)) return { allowed: false, text: TR("Draft_timeisup") };
  return { allowed: true, text: TR("Draft_sign_content", g_game.tools.ConvertTimeDesc(expiry)) };
}

function checkRelease(player: CPlayerData, canSpare: boolean, wording: Wording): Verdict {
  const refuse = (text: string) => ({ allowed: false, text });
  const lead = g_game.zdb.league.GetData(LEAGUE_ROW)?.EditEndTime ?? 0;
  // The lead is in seconds and the text needs minutes, so 300 becomes 5.
  if (isRosterFrozen(lead)) return refuse(TR(wording.frozen, lead / SECONDS_PER_MINUTE));
  if (!canSpare) return refuse(TR(wording.tooFew));
  const hours = hoursUntilResale(player);
  if (hours > 0) return refuse(TR(wording.recent, hours));
  // The player may have left the club while another window covered his details.
  const isHere = isUnsigned(player) || g_game.mgr_roster.FindPlayerData(player.playerId);
  // Refuses without an explanation, so callers must cope with an empty text.
  if (player.IsInSell() || !isHere) return refuse("");
  return { allowed: true, text: TR(wording.allowed) };
}

function isUnsigned(player: CPlayerData): boolean {
  return g_game.mgr_roster.GetRookieById(player.playerId) !== undefined;
}

function isRosterFrozen(lead: number): boolean {
  const match = g_game.mgr_schedule.GetSelfNextMatch();
  // With a lead of 300, the freeze begins five minutes before the start. Without a next match
  // there is no freeze.
  return match !== undefined && hasCome(match.start_time - lead);
}

function hoursUntilResale(player: CPlayerData): number {
  if (isUnsigned(player)) return 0;
  // Without market rules the lock is 0, so it would end at the moment of joining.
  const lock = marketRules()?.ResellCD ?? 0;
  return spansLeft(player.joinTime + lock, DAnHourTime);
}
