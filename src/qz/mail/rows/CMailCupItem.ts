/*
 * Shows cup and national cup results, choosing the text by outcome, by round and, after a defeat,
 * by whether there is a prize. The show methods read the mail through CCupMailParam and pass the
 * chosen key to _ShowPrize, which adds the amount. A national cup qualification carries no prize
 * and has its own button action.
 */
import { g_game, TR } from "../../../game/globals";
import { CCupMailParam } from "../../data/mail/CCupMailParam";
import { EMatchType, ENationalMatchTab, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

/** Results and prizes in the cup and the national cup. */
export class CMailCupItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Cup_Win, this._ShowWin);
    this._RegFun(ENewsType.Cup_Lose, this._ShowLoss);
    // A win and a defeat in the national cup differ only in their keys, so both share
    // _ShowNational.
    this._RegFun(ENewsType.Cup_Nation_Win, () =>
      this._ShowNational({
        roundKey: "Nationalcup_bonusmail2",
        finalKey: "Nationalcup_advancemail5",
      }),
    );
    this._RegFun(ENewsType.Cup_Nation_Lose, () =>
      this._ShowNational({
        roundKey: "Nationalcup_bonusmail3",
        finalKey: "Nationalcup_advancemail6",
      }),
    );
    this._RegFun(
      this._mail.mail_sub_type,
      undefined,
      this._ExecuteMail,
      this._ShowMatchAwardExecuteMail,
    );
    // Keep this after the general registration, which also covers this sub type but with
    // _ExecuteMail; here the button opens the schedule.
    this._RegFun(ENewsType.Cup_Nation_Stage, this._ShowQualified, openNationalCup);
    this._rlb_name.text = TR("Mail_Nationalcup_title");
    this._SetBonusState();
    if (!this._mail.is_can_execute) this._SetExecuteState();
  }

  private _ShowWin(): void {
    const tie = new CCupMailParam(this._mail);
    const isFinal = tie.IsCupLastRound();
    this._rlb_name.text = TR(isFinal ? "news_cup_champion_title" : "news_cup_bonus_title");
    this._ShowPrize(tie, isFinal ? "news_cup_champion" : "news_cup_bonus1", tie.round);
  }

  private _ShowLoss(): void {
    const tie = new CCupMailParam(this._mail);
    const isFinal = tie.IsCupLastRound();
    const unpaidKey = isFinal ? "news_cup_runner-up" : "news_cup_lose";
    this._rlb_name.text = TR(isFinal ? "news_cup_runner-up_title" : "news_cup_lose_title");
    // A prize outranks the round when the text is chosen, but not for the title. A lost final with
    // a prize has the runner-up title and the text "news_cup_lose_details".
    this._ShowPrize(tie, prizeOf(tie) ? "news_cup_lose_details" : unpaidKey, tie.round);
  }

  private _ShowNational({ roundKey, finalKey }: { roundKey: string; finalKey: string }): void {
    const tie = new CCupMailParam(this._mail);
    const knockoutKey = tie.IsNationCupLastRound() ? finalKey : roundKey;
    const isGroup = tie.match_type === EMatchType.COUNTRY_CUP_GROUP;
    // In the group stage the knockout key is discarded, whatever the round.
    this._ShowPrize(tie, isGroup ? "Nationalcup_bonusmail1" : knockoutKey);
  }

  private _ShowQualified(): void {
    this._SetDesc(TR("Nationalcup_advancemail1"));
    this._btn_fun.label = TR("Game_news_button");
  }

  /** Shows the text of `key`. Its arguments are `args`, followed by the amount of the prize. */
  private _ShowPrize(tie: CCupMailParam, key: string, ...args: number[]): void {
    const prize = prizeOf(tie);
    // Without a prize the amount is 0 and no bonus type is passed on.
    this._SetDesc(TR(key, ...args, g_game.tools.FormatNumber(prize?.num ?? 0)), prize?.type);
  }
}

/**
 * _ShowLoss and _ShowPrize both ask here, so the chosen text and the displayed amount follow the
 * same rule.
 */
function prizeOf({ money, diamond }: CCupMailParam) {
  return CCupMailParam.GetBounsTypeAndNumber(money, diamond);
}

function openNationalCup(): void {
  g_game.message.Send(EGameEvent.MatchEventNationCupOpen, ENationalMatchTab.Schedule);
}
