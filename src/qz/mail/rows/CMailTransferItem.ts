/*
 * Shows the outcome of auctions and league deals for players and coaches. Registration goes
 * through _Reg, whose show step parses the mail with readTransfer, sets the club's name as title
 * and lets an optional body method add the text. The parsed transfer is then handed to the
 * button's handler, which opens a player's details or runs the action given for coaches.
 */
import { g_game, TR } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import { openPlayerHistory } from "../../common/links";
import type { CMail } from "../../data/mail/CMail";
import { COACH } from "../../data/market/transferMail";
import { EBonusType, EMarketTab, ENewsType, ETrainingTab } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

/**
 * Follows the return value of readTransfer, so the body methods see each field that is added
 * there.
 */
type Transfer = ReturnType<typeof readTransfer>;

/** Auctions that the club took part in, and the deals of its league. */
export class CMailTransferItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._Reg(ENewsType.Transfer_AutoBidFailed, this._ShowCeilingPassed, () =>
      g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Trainer),
    );
    this._Reg(ENewsType.Transfer_GotNewPlayer, this._ShowPurchase, () =>
      g_game.message.Send(EGameEvent.TrainingOpen, ETrainingTab.Trainer),
    );
    this._Reg(ENewsType.Transfer_SoldPlayer, this._ShowSale);
    this._Reg(ENewsType.Transfer_LeagueBought, (it) => this._ShowDeal("news_league_transfer4", it));
    this._Reg(ENewsType.Transfer_LeagueSold, (it) => this._ShowDeal("news_league_transfer6", it));
    // This kind and the next have no body method, so they set nothing beyond the title.
    this._Reg(ENewsType.Transfer_BuyPlayerFailed);
    this._Reg(ENewsType.Transfer_MyMemberSold);
    this._Reg(ENewsType.Transfer_AutoBidFailedNotify, this._ShowOutbid);
    this._Reg(ENewsType.Transfer_PlayerRecycledBySystem, this._ShowRecycled);
    this._btn_fun.label = TR("news_draft_check");
  }

  /**
   * Registers a kind of mail. Its title is the name of the club concerned, unless `showBody` sets
   * another. The button opens the player's window or, if the mail is about a coach, runs `onCoach`.
   */
  private _Reg(
    kind: ENewsType,
    showBody?: (this: this, it: Transfer) => void,
    onCoach?: () => void,
  ): void {
    const show = () => {
      const transfer = readTransfer(this._mail);
      // When the name shown is the user's own, the label is tied to the user's id, whatever id the
      // mail holds.
      const clubId = transfer.isOwnName ? g_game.mgr_role_info.role_id : transfer.team_id;
      g_game.tools.RefreshLabel(this._rlb_name, transfer.team_name, clubId, true);
      // Has to run after the label is refreshed, because _ShowOutbid and _ShowRecycled overwrite
      // the title.
      showBody?.call(this, transfer);
      return transfer;
    };
    // A mail about a coach does nothing here if its kind was registered without onCoach.
    this._RegFun(kind, show, (it) => (it.is_player ? openDetails(it) : onCoach?.()));
  }

  private _ShowCeilingPassed({ is_player, player_name }: Transfer): void {
    this._SetDesc(
      TR(is_player ? "news_league_transfer1" : "news_league_transfer_trainer1", player_name),
    );
  }

  private _ShowPurchase({ is_player, price, player_name }: Transfer): void {
    const key = is_player ? "news_league_transfer2" : "news_league_transfer_trainer2";
    this._SetDesc(TR(key, price, player_name), EBonusType.Gold);
  }

  private _ShowSale({ player_name }: Transfer): void {
    const [price_final, price_origin] = this._mail.Numbers();
    // The mail stores the final price first, but the text takes the original first: 80 and 100 are
    // passed on as 100 and 80.
    const amounts = [price_origin, price_final].map(g_game.tools.FormatNumber);
    this._SetDesc(TR("news_league_transfer3", player_name, ...amounts), EBonusType.Gold);
  }

  private _ShowDeal(key: string, { team_name, price, player_name }: Transfer): void {
    this._SetDesc(TR(key, team_name, price, player_name), EBonusType.Gold);
  }

  private _ShowOutbid(transfer: Transfer): void {
    this._rlb_name.text = TR("news_league_transfer8_title");
    if (transfer.is_player) {
      this._ShowDeal("news_league_transfer8", transfer);
      return;
    }
    const { player_name, price } = transfer;
    this._SetDesc(TR("news_league_transfer_trainer8", player_name, price), EBonusType.Gold);
    // Reached only for coaches, whose button has no action for this kind; a player's mail has
    // returned above and keeps its details button.
    this._SetExecuteState();
  }

  private _ShowRecycled({ player_name, price }: Transfer): void {
    this._rlb_name.text = TR("player_details_contract_sell_description_title");
    this._SetDesc(
      TR("player_details_contract_sell_description_mail", player_name, price),
      EBonusType.Gold,
    );
    this._SetExecuteState();
  }
}

/**
 * Which of a mail's numbers tells whether it is about a coach. Kinds that are not listed are always
 * about players.
 */
const COACH_FLAG_INDEX: Partial<Record<ENewsType, number>> = {
  [ENewsType.Transfer_AutoBidFailed]: 0,
  [ENewsType.Transfer_GotNewPlayer]: 1,
  [ENewsType.Transfer_AutoBidFailedNotify]: 1,
};

/**
 * Collects what the handlers need and fills the gaps: a missing club id or name becomes the user's
 * own, and a missing third id falls back to the club's.
 */
function readTransfer(mail: CMail) {
  const { mgr_role_info: own, tools } = g_game;
  const player_id = mail.GetN64(0) ?? "0";
  const team_id = mail.GetN64(1) ?? own.role_id;
  const teamName = mail.GetSTR(1) ?? own.roleName;
  // Transfer_GotNewPlayer has index 1, so its number 1 is compared with COACH. Transfer_SoldPlayer
  // is not listed, which makes it a player's mail without a look at the numbers. For
  // Transfer_AutoBidFailed the flag is number 0, which price reads too, so _ShowCeilingPassed
  // leaves the price out.
  const coachFlag = COACH_FLAG_INDEX[mail.mail_sub_type];
  return {
    player_id,
    team_id,
    player_team_id: mail.GetN64(2) ?? team_id,
    player_name: literal(tools.GetPlayerDisplayName(mail.GetSTR(0) ?? "XXX", player_id)),
    team_name: literal(teamName),
    isOwnName: teamName === own.roleName,
    is_player: coachFlag === undefined || mail.GetN32(coachFlag) !== COACH,
    price: tools.FormatNumber(mail.GetN32(0) ?? 0),
  };
}

function openDetails({ player_team_id, player_id }: Transfer): void {
  // Uses the player's own team, which may differ from the club named in the title.
  openPlayerHistory({ id: player_id, team_id: player_team_id });
}
