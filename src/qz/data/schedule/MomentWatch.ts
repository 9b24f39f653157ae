import { focusedInput, initiative, pointer } from "../../../engine";
import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import type { CMail } from "../mail/CMail";
import { DEEDS, MAILS, MOMENTS, type Moment, type News, type Old } from "./moments";

const LOOK_SECONDS = 1;
const RETRY_SECONDS = 5;
const MOST_TRIES = 3;
/** How far the client's clock may be from the server's, as a reply takes its time. */
const LAG_SECONDS = 10;

/**
 * Keeps a client up to date that is left open. What a moment has made old is read again behind the
 * player's back: without a mask, one request at a time, and in silence when one is refused. Then the
 * open screen draws itself anew. What came while the device slept is made up for at once.
 */
export class MomentWatch {
  /** The moments that the server may not be through with, when they came, and how it is asked. */
  private readonly _awaited = new Map<Moment, { time: number; ask: () => void }>();
  /** What tells of each moment, made before the server can have got there. */
  private readonly _news = new Map<Moment, News | undefined>();
  /** When what has been drawn stops being true by itself. */
  private readonly _turns = new Set<number>();
  /**
   * What is to be read next, the first first, and how often it has been since it went old: 0 also for
   * what did so again while it was being read.
   */
  private readonly _queue = new Map<DataManager, number>();
  private _has_news = false;
  /** How many screens, from the bottom of the stack, have missed an announcement. */
  private _unaware = 0;
  private _is_reading = false;
  private _refused_at = 0;

  /** The clock brings nothing more once the season has ended, but mail and deeds still do. */
  Start(): void {
    for (const [event, old] of DEEDS) g_game.message.On(event, this, () => this.MarkOld(...old()));
    let last = g_game.GetServerTime();
    let seen = last;
    let begun = last + 1;
    g_game.schedule.AddScheduleAtTime(LOOK_SECONDS, begun, () => {
      const now = g_game.GetServerTime();
      // The clock was ahead and has been set right. What was made of the data by it still shows, and
      // what is still awaited may have been mistaken for later moments.
      if (now < last - LAG_SECONDS) {
        seen = Math.min(seen, now);
        begun = now + 1;
        this.MarkOld(g_game.mgr_schedule, g_game.mgr_task);
      }
      last = now;
      if (now <= g_game.mgr_role_info.curSessionFinishTime) {
        for (const moment of MOMENTS) this._Look(moment, now, moment.next(seen, begun));
        // A late reply sets the clock back a little. What has come does not come again.
        seen = Math.max(seen, now);
        this._Ask();
      }
      for (const time of this._turns) {
        if (time > now) continue;
        this._turns.delete(time);
        this._has_news = true;
      }
      this._Read();
      return false;
    });
  }

  /** The open window is drawn anew at that time. */
  Expect(time: number): void {
    this._turns.add(time);
  }

  /** Once they have all been read again, the open screen is drawn anew and `DataRefreshed` follows. */
  MarkOld(...managers: Old): void {
    this._has_news = true;
    for (const manager of managers) if (manager) this._queue.set(manager, 0);
    // More may be marked on the same occasion.
    initiative.game(() => g_game.timer.FrameOnce(1, this, this._Read));
  }

  OnMail({ mail_type, mail_sub_type }: CMail): void {
    this.MarkOld(...[mail_type, mail_sub_type].flatMap((kind) => MAILS[kind]?.() ?? []));
  }

  private _Look(moment: Moment, now: number, time = Infinity): void {
    if (time > now + LAG_SECONDS || !this._news.has(moment))
      this._news.set(moment, moment.news?.(time));
    if (time <= now) this._OnMoment(moment, time);
  }

  private _OnMoment(moment: Moment, time: number): void {
    const news = this._news.get(moment);
    let asked = 0;
    const ask = () => {
      const now = g_game.GetServerTime();
      if (!news || news.isIn()) {
        this._awaited.delete(moment);
        this.MarkOld(...moment.old());
      } else if (hasPassed(news.every, asked)) {
        asked = now;
        if (!this._queue.has(news.from)) this._queue.set(news.from, 0);
      }
    };
    this._awaited.set(moment, { time, ask });
  }

  /** A moment that came by a wrong clock is yet to come. */
  private _Ask(): void {
    for (const [moment, { time, ask }] of this._awaited) {
      const early = time - g_game.GetServerTime();
      if (early <= 0) ask();
      else if (early > LAG_SECONDS) this._awaited.delete(moment);
    }
  }

  private _Read(): void {
    const [next] = this._queue;
    if (!next) this._Announce();
    if (!next || this._is_reading || !hasPassed(RETRY_SECONDS, this._refused_at)) return;
    const [manager, tries] = next;
    const request = manager.ReqData();
    if (!request) {
      this._OnRead(manager);
      return;
    }
    this._is_reading = true;
    this._queue.set(manager, tries + 1);
    g_game.net.SendHttpExNoMask(
      request.sendCmd,
      request.sendMsg,
      (reply) => {
        this._is_reading = false;
        // Marked again meanwhile, as the reply may come from before. What its own news marks is fresh.
        const isOldAgain = this._queue.get(manager) === 0;
        try {
          manager.UpdateFromMessage(reply);
        } finally {
          this._OnRead(manager, isOldAgain);
        }
      },
      () => {
        this._is_reading = false;
        this._OnRefused(manager);
      },
    );
  }

  /** The others have their turn before it is tried again. */
  private _OnRefused(manager: DataManager): void {
    this._refused_at = g_game.GetServerTime();
    const tries = this._queue.get(manager) ?? 0;
    this._queue.delete(manager);
    if (tries < MOST_TRIES) this._queue.set(manager, tries);
  }

  private _OnRead(manager: DataManager, isOldAgain = false): void {
    if (!isOldAgain) this._queue.delete(manager);
    this._Ask();
    this._Read();
  }

  /**
   * A screen that was covered at the time is told when it is back. Nothing is drawn anew beneath the
   * player's finger, while he types, or just before a turn that would have it drawn once more: a
   * match counts as begun only a second after its tip-off, for which the schedule is read again.
   */
  private _Announce(): void {
    const { ui_stack, message } = g_game;
    const { depth } = ui_stack;
    const isBack = depth > 0 && depth <= this._unaware;
    this._unaware = Math.min(this._unaware, depth);
    if ((!this._has_news && !isBack) || pointer.isDown || focusedInput()) return;
    const soon = g_game.GetServerTime() + LOOK_SECONDS;
    if ([...this._turns].some((time) => time <= soon)) return;
    this._unaware = depth - 1;
    this._has_news = false;
    ui_stack.Renew();
    message.Send(EGameEvent.DataRefreshed);
  }
}

/** Also if the clock was ahead at the time, and has been set right since. */
function hasPassed(seconds: number, since: number): boolean {
  return Math.abs(g_game.GetServerTime() - since) >= seconds;
}
