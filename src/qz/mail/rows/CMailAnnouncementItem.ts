/*
 * Turns a bulletin mail's stored strings into a headline for the row and a full text for a message
 * box. Both come from compose, which reads a text key at a start index and typed parameters from
 * the slots behind it. The headline is built when the row is shown and handed on to the button's
 * handler, while the body is composed only when that handler runs.
 */
import { g_game, TR, TRArray } from "../../../game/globals";
import { literal } from "../../../utils/literal";
import { ConverTimeStr } from "../../common/durations";
import {
  DBulletinDescBeginIdx,
  DBulletinMaxTitleParam,
  DBulletinMaxTxtParam,
  DBulletinTitleBeginIdx,
} from "../../data/mail/bulletinLayout";
import type { CMail } from "../../data/mail/CMail";
import { EBulletinParamType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CMailBaseItem } from "../CMailBaseItem";

/** A bulletin. The row shows its headline, and the button opens the full text. */
export class CMailAnnouncementItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.Announcement_Common, this._ShowHeadline, this._OpenBulletin);
  }

  private _ShowHeadline(): string {
    const headline = compose(this._mail, DBulletinTitleBeginIdx, DBulletinMaxTitleParam);
    this._rlb_name.text = TR("Notice_title");
    this._SetDesc(headline);
    this._btn_fun.label = TR("Notice_read_more");
    return headline;
  }

  private _OpenBulletin(headline: string): void {
    const text = compose(this._mail, DBulletinDescBeginIdx, DBulletinMaxTxtParam);
    g_game.message.Send(EGameEvent.MessageboxBulletinOpen, headline, text);
  }
}

function compose(mail: CMail, keyIndex: number, pairs: number): string {
  // Kind and value alternate after the key: with keyIndex 10, pair 0 is read from 11 and 12, pair
  // 1 from 13 and 14. A pair without text is dropped, so later arguments move up one place.
  const args = Array.from({ length: pairs }, (_, pair) => keyIndex + 1 + 2 * pair).flatMap(
    (index) => parameterText(Number(mail.GetSTR(index)), mail.GetSTR(index + 1)) ?? [],
  );
  return TRArray(mail.GetSTR(keyIndex) ?? "", args);
}

function parameterText(kind: EBulletinParamType, value: string | undefined): string | undefined {
  if (value === undefined) return undefined;
  const time = Number(value) || 0;
  switch (kind) {
    case EBulletinParamType.CountDown:
      // Clamped so that a deadline already passed counts as 0: an end of 500 at server time 620
      // gives 0, not -120.
      return ConverTimeStr(Math.max(0, time - g_game.GetServerTime()));
    case EBulletinParamType.ShowDateTime:
      return g_game.tools.ConvertTimeDesc(time);
    case EBulletinParamType.ShowContent:
      return literal(value);
    default:
      return undefined;
  }
}
