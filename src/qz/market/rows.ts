// Draws the auctions in the market's lists. One renderer serves every row of a list.

import type { Label, Sprite } from "../../engine";
import { drawCellsWith } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { openPlayerHistory } from "../common/links";
import { GetPostionTextColor } from "../common/positions";
import { NO_CLUB } from "../data/club/noClub";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import { type CMarketPlayerInfo, PRACTICE_PRICE } from "../data/market/CMarketPlayerInfo";
import type { CMarketTrainer } from "../data/market/CMarketTrainer";
import { isMedal } from "../data/players/attributes";
import { type CPlayerData, readPlayer } from "../data/players/CPlayerData";
import { WITH_POTENTIAL } from "../data/players/MgrTeamPlayerInfo";
import { RefreshSkillMedal } from "../medals/medalDrawing";
import { EColor, EPlayerTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFlag } from "../tools/flags";

type AuctionCell = Cell<"scene/market_tap01", "lst_player">;
type CoachCell = Cell<"scene/market_tap02", "lst_player">;

/**
 * The parts that the base renderer fills. They are picked from the players' layout, but the
 * coaches' layout must have them under the same names, since `TrainerCell` builds on this type
 * too.
 */
export type LotCell = Sprite & Pick<AuctionCell, "spt_country" | "lb_name" | "lb_gold" | "lb_time">;
type PlayerCell = LotCell &
  Pick<AuctionCell, "img_trim" | "lb_adv1" | "lb_adv2" | "lb_age" | "lst_star" | "lst_medal">;
type TrainerCell = LotCell & Pick<CoachCell, "lb_pos" | "lb_lv" | "img_kind">;

/** For texts on white, where `EColorType.Orange` is too bright to be legible. */
export const DARK_ORANGE = "#C2500F";

/**
 * Draws what all rows have in common. The color of the price shows whether the club leads, has been
 * outbid or has not bid.
 */
export abstract class CMarketBasePlayerHelper<
  Row extends LotCell,
  Entry extends CMarketPlayerInfo,
> {
  /**
   * Subclasses call this first and then fill the parts that only their own rows have.
   */
  UpdateCellFromData(cell: Row, entry: Entry): void {
    drawFlag(entry.playerNational, cell.spt_country, cell.lb_name);
    cell.lb_name.text = entry.playerName;
    cell.lb_gold.text = g_game.tools.FormatNumber(entry.price);
    cell.lb_gold.color = entry.GetIsBid() ? bidColor(entry) : EColor.Dark;
    drawTimeLeft(cell.lb_time, entry);
    // The handler holds on to `entry` itself, so a click acts on the auction drawn here and needs
    // no row index.
    UIScene.EasySetNormalClick(cell, this, () => this._OnCellClick(entry));
  }

  protected abstract _OnCellClick(entry: Entry): void;
}

/** A player's row, with his positions, age, stars and medals. */
export class CMarketCampusPlayerHelper<Row extends PlayerCell> extends CMarketBasePlayerHelper<
  Row,
  CMarketPlayerInfo
> {
  override UpdateCellFromData(cell: Row, entry: CMarketPlayerInfo): void {
    super.UpdateCellFromData(cell, entry);
    const { tools } = g_game;
    cell.lb_age.text = String(entry.playerAge);
    tools.DrawPlayerAdvantageByPos(entry.pos1, entry.pos2, cell.lb_adv1, cell.lb_adv2);
    cell.img_trim.tint = GetPostionTextColor(entry.pos1);
    tools.DrawPlayerStarByValue(entry.overall, entry.potential, cell.lst_star);
    // The renderer below reads this list by index, not the list's own data. So the renderer and
    // the array must be set together for each entry: a renderer left over from another entry would
    // draw that player's medals.
    const medals = entry.GetSkill().filter(isMedal);
    drawCellsWith(cell.lst_medal, ({ spt_frame, spt_icon }, index) =>
      RefreshSkillMedal(spt_frame, spt_icon, medals[index]),
    );
    cell.lst_medal.array = medals;
  }

  /**
   * The order of the checks matters. An ended auction is caught before anything else, even during
   * the guide. The guide's sham auction comes before the market check, so it doesn't depend on
   * that check. An entry without a `zdb_id` that gets to the last branch ignores the click.
   */
  protected _OnCellClick(entry: CMarketPlayerInfo): void {
    if (entry.GetSellLeftTime() < 0) this._OnEndedClick(entry);
    else if (g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeTransferMarket)) openShamLot(entry);
    else if (g_game.mgr_market.CheckOpenReallyTransferMarket()) openRealLot(entry);
    else if (entry.zdb_id) openBidPanel(entry);
  }

  /**
   * A subclass can override this to make use of the entry, which the plain message doesn't need.
   */
  protected _OnEndedClick(_entry: CMarketPlayerInfo): void {
    Application.MessageBoxOk("", TR("transfer_bid_over"));
  }
}

/**
 * Adds the badge, whose parts exist in `AuctionCell` but are not required by `PlayerCell`. Rows
 * without a badge can therefore use the parent class directly.
 */
export class CMarketAuctionPlayerHelper extends CMarketCampusPlayerHelper<AuctionCell> {
  override UpdateCellFromData(cell: AuctionCell, entry: CMarketPlayerInfo): void {
    super.UpdateCellFromData(cell, entry);
    drawSign(cell, entry);
  }
}

/** A coach's row, with his specialty and level. */
export class CMarketCoachHelper<Row extends TrainerCell> extends CMarketBasePlayerHelper<
  Row,
  CMarketTrainer
> {
  override UpdateCellFromData(cell: Row, coach: CMarketTrainer): void {
    super.UpdateCellFromData(cell, coach);
    cell.lb_pos.text = coach.trainer_type_name;
    cell.lb_lv.text = coach.league_lv_name;
    // Type 2, for example, gives `ui/market/coach_2.png`. A type of 0 or undefined is kept out of
    // the path, so no file of that name is requested.
    cell.img_kind.skin = coach.trainer_type ? `ui/market/coach_${coach.trainer_type}.png` : "";
  }

  /**
   * Sends just the id, so the receiver has to find the coach by it.
   */
  protected _OnCellClick(coach: CMarketTrainer): void {
    g_game.message.Send(EGameEvent.TrainerMarketBidOpen, coach.playerId);
  }
}

export class CMarketTrainerPlayerHelper extends CMarketCoachHelper<CoachCell> {
  override UpdateCellFromData(cell: CoachCell, coach: CMarketTrainer): void {
    super.UpdateCellFromData(cell, coach);
    drawSign(cell, coach);
  }
}

/** Shows the time left, in red during the last minute. */
export function drawTimeLeft(label: Label, entry: CMarketPlayerInfo): void {
  // Read once, so that the text and the color can't disagree. With 45 seconds left the time is
  // red, with 61 it is gray. At 0 the label says that the auction is over, in gray, because
  // `isLastMinute` excludes 0.
  const left = entry.GetSellLeftTime();
  label.text = left > 0 ? g_game.tools.ConvertTimeDesc2(left) : TR("transfer_deadline_end");
  label.color = (isLastMinute(left) ? EColorType.Red : EColorType.Gray3).hexColorStr();
}

export function isLastMinute(secondsLeft: number): boolean {
  return secondsLeft > 0 && secondsLeft <= SECONDS_PER_MINUTE;
}

/**
 * Opens the history tab of a player whose auction is over. The server may first have to say which
 * club he has gone to.
 */
export function _SendOpenSelledBidedPlayer(id: string): void {
  const { bided } = g_game.mgr_market;
  // Looks the player up again when it runs, because the club may have become known only with the
  // server's answer. Does nothing for a player who isn't in the list.
  const open = () => {
    const clubId = bided.GetBidedPlayer(id)?.new_team_id;
    if (clubId !== undefined) openPlayerHistory({ id, team_id: clubId });
  };
  if (bided.GetBidedPlayer(id)?.new_team_id === NO_CLUB) bided.SendGetCurTeam(id, open);
  else open();
}

/**
 * Call this only if the club has bid. It can't tell "outbid" from "never bid" and gives orange for
 * both.
 */
function bidColor(entry: CMarketPlayerInfo): string {
  return entry.IsLedBySelf() ? EColorType.Green.hexColorStr() : DARK_ORANGE;
}

/** The badge is hollow if the club has been outbid, as not every user can tell orange from green. */
function drawSign(cell: Pick<AuctionCell, "img_sign" | "lb_sign">, entry: CMarketPlayerInfo): void {
  // A bid takes precedence over a mark. Leading gives a green badge with white text, outbid a
  // white one with orange border and text, and a mark alone a blue one with white text. With
  // neither, the badge is hidden, so its colors don't matter.
  const isBid = entry.GetIsBid();
  const isOutbid = isBid && !entry.IsLedBySelf();
  const color = isBid ? bidColor(entry) : EColorType.Blue.hexColorStr();
  const white = EColorType.White.hexColorStr();
  cell.img_sign.visible = isBid || entry.GetIsMarked();
  cell.img_sign.fill = isOutbid ? white : color;
  cell.img_sign.borderColor = color;
  cell.lb_sign.color = isOutbid ? color : white;
  cell.lb_sign.text = TR(isBid ? "transfer_ycj" : "transfer_ybj");
}

/**
 * Passes ids only, unlike `openBidPanel`, which hands over the player object itself.
 */
function openRealLot({ teamId, playerId }: CMarketPlayerInfo): void {
  g_game.mgr_team_player_team_info.OpenPlayerDetail(
    teamId,
    [playerId],
    WITH_POTENTIAL,
    0,
    EPlayerTab.Contract,
  );
}

/**
 * The id must belong to a player in the club's own roster. Otherwise the click has no effect.
 */
function openShamLot({ playerId }: CMarketPlayerInfo): void {
  const player = _GetGuideFakePlayer(playerId);
  if (player) openBidPanel(player);
}

/** Copies one of the club's own players, whom the guide offers in its sham auction. */
function _GetGuideFakePlayer(playerId: string): CPlayerData | undefined {
  const record = g_game.mgr_roster.FindPlayerData(playerId)?.player_msg;
  if (!record) return undefined;
  const copy = readPlayer(record);
  copy.TransFakePlayer();
  // Set on the player just read from the record, after the change into a sham one. Without
  // `sell_info` there is no price to replace.
  if (copy.sell_info) copy.sell_info.current_price = PRACTICE_PRICE;
  return copy;
}

function openBidPanel(player: CPlayerData): void {
  g_game.message.Send(EGameEvent.TeamPlayersOpen, [player], 0, EPlayerTab.Contract, 1);
}
