import type { Barrage } from "../../../proto/msgprotoclass_qz";

/** A user's comment. It never changes, so labels and dialogs can safely keep a reference. */
export class CBullet {
  /** `_shot_time` is the server time, in seconds, after which the comment starts to move. */
  constructor(
    readonly barrage: Barrage,
    private readonly _shot_time: number,
  ) {}

  GetId(): string {
    return this.barrage.Id;
  }

  GetContent(): string {
    return this.barrage.Content;
  }

  GetSendTime(): number {
    return Number(this.barrage.SendTime);
  }

  GetSenderName(): string {
    return this.barrage.Sender.Name;
  }

  GetSenderTeamId(): string {
    return this.barrage.Sender.TeamId;
  }

  GetSenderCountry(): number {
    return this.barrage.Sender.Country;
  }

  /** The logo of the sender's club. */
  GetSenderIcon(): number {
    return this.barrage.Sender.Icon;
  }

  GetShotTime(): number {
    return this._shot_time;
  }
}
