/*
 * Fills the row for each kind of bet mail from the mail's numbers and its large number, which is
 * money for winnings and shares but a length of time for the reminder. Initialisation registers
 * one show method per kind, then the button's action for whichever kind the mail has.
 */
import { g_game, TR } from "../../../game/globals";
import { EBetRankRewardType, EBonusType, ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

const LAST_NAMED_RANK = 1000;

/**
 * Bet results, ranking prizes and shares of what nobody won. The reminder that a membership is ending
 * has this type too.
 */
export class CMailBetItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Bet_Reward, this._ShowWinnings);
    this._RegFun(ENewsType.Bet_Rank_Reward, this._ShowRank);
    this._RegFun(ENewsType.Bet_RDistribute_Remaining_Bonus, this._ShowShare);
    this._RegFun(ENewsType.Bet_Supporter_expire, this._ShowReminder);
    // No show function is passed, because the calls above already supply one for each kind.
    this._RegFun(this._mail.mail_sub_type, undefined, this._ExecuteMail);
    this._rlb_name.text = TR("gamingemail_title");
    this._SetBonusState();
    if (!this._mail.is_can_execute) this._SetExecuteState();
  }

  private get _money(): string {
    return g_game.tools.FormatNumber(this._mail.GetLargeNumber());
  }

  private _ShowWinnings(): void {
    const [reward_id] = this._mail.Numbers();
    const row = g_game.zdb.gaming.GetData(reward_id);
    if (!row) return;
    // The amount decides between winning and losing: 0 takes the lost text, and anything above it
    // the key from the bet's row.
    const key = this._mail.GetLargeNumber() > 0 ? row.Email : "gaming_details_lost";
    this._SetDesc(TR(key, row.Id, this._money), EBonusType.Gold);
  }

  private _ShowRank(): void {
    const [rank_type, rank, diamond] = this._mail.Numbers();
    const key = rank_type === EBetRankRewardType.Bouns ? "gaming_details3" : "gaming_details4";
    // Rank 1000 is still shown exactly, while 1001 becomes "1000+".
    const ranking = rank > LAST_NAMED_RANK ? `${LAST_NAMED_RANK}+` : rank;
    this._SetDesc(TR(key, ranking, g_game.tools.FormatNumber(diamond)), EBonusType.Diamond);
  }

  private _ShowShare(): void {
    this._SetDesc(TR("gaming_details5", this._money), EBonusType.Gold);
  }

  private _ShowReminder(): void {
    // Here the large number is added to the mail's own time stamp: 1000 plus 500 ends at 1500.
    const end = this._mail.time_stamp + this._mail.GetLargeNumber();
    this._rlb_name.text = TR("supporter_reminded_title");
    this._SetDesc(TR("supporter_reminded_email", g_game.tools.ConvertTimeDesc(end)));
  }
}
