// The parts of a player's history. Most of their fields are named as in their messages.
import { valuesOf } from "../../../proto/message";
import type {
  Honor,
  PlayerBornInfo,
  PlayerFirstMatch,
  PlayerMaxRecord,
  PlayerTotalData,
  Transfer,
} from "../../../proto/msgprotoclass_qz";

/**
 * Copies just those message fields that the record already has as its own, so the initial values
 * in each class decide what is taken over. They are set before the constructor's body runs, which
 * is why a constructor can call this at once. A field absent from the message keeps its current
 * value, also on a refill. Arrays and objects are shared with the message, not cloned.
 */
function copySharedFields(record: object, message: object): void {
  const shared = Object.entries(message).filter(([name]) => Object.hasOwn(record, name));
  Object.assign(record, Object.fromEntries(shared));
}

/** How a career began. */
export class CPlayerBornInfo {
  Type = 0;
  LeagueLv = 0;
  SeasonIndex = 0;
  DraftOrder = 0;
  TeamCountry = 0;
  TeamName = "";
  TeamId = "";
  TeamIcon = 0;

  constructor(message: PlayerBornInfo) {
    this.InitFromMessage(message);
  }

  InitFromMessage(message: PlayerBornInfo): void {
    copySharedFields(this, message);
    // The names differ here, so the copy by name doesn't fill this field.
    this.LeagueLv = message.LeagueLevel;
  }
}

export class CPlayerFirstMatch {
  Time = 0;
  HomeName = "";
  HomeId = "";
  AwayName = "";
  AwayId = "";
  Score = 0;
  Reb = 0;
  Steal = 0;
  Assist = 0;
  Block = 0;

  constructor(message: PlayerFirstMatch) {
    this.InitFromMsg(message);
  }

  InitFromMsg(message: PlayerFirstMatch): void {
    copySharedFields(this, message);
  }

  /** Whether he has any statistics from his debut. */
  HasHonor(): boolean {
    // One non-zero statistic is enough: 0 points and 1 rebound give true, five zeros give false.
    return this.Score + this.Reb + this.Steal + this.Assist + this.Block > 0;
  }
}

export class CPlayerTotalData {
  TotalScore = 0;
  TotalReb = 0;
  TotalSteal = 0;
  TotalAssist = 0;
  TotalBlock = 0;
  TotalTimes = 0;

  constructor(message: PlayerTotalData) {
    this.InitFromMsg(message);
  }

  InitFromMsg(message: PlayerTotalData): void {
    copySharedFields(this, message);
  }
}

/** The best single match in the statistic `Type`. */
export class CPlayerMaxRecord {
  Type = 0;
  MatchTime = 0;
  Number = 0;
  HomeName = "";
  HomeId = "";
  AwayName = "";
  AwayId = "";

  constructor(message: PlayerMaxRecord) {
    this.InitFromMsg(message);
  }

  InitFromMsg(message: PlayerMaxRecord): void {
    copySharedFields(this, message);
  }
}

/** One season's awards; `ObjN32` holds their rows of `league_reward`. */
export class CPlayerHonor {
  ObjN32: number[] = [];
  SeasonIndex = 0;
  LeagueLevel = 0;
  TeamId = "";
  /**
   * Filled only if the message has a field of exactly this name.
   */
  is_gold_league = false;

  constructor(message: Honor) {
    this.InitFromMsg(message);
  }

  InitFromMsg(message: Honor): void {
    copySharedFields(this, message);
    // The message wraps this list under another name, so it is unpacked separately and replaces
    // the previous list.
    this.ObjN32 = valuesOf(message.ObjN32Array);
  }
}

/**
 * Field names must match the message exactly: one renamed only here would silently stay at its
 * initial value.
 */
export class CPlayerTransfer {
  SeasonIndex = 0;
  Time = 0;
  FromTeamId = "";
  FromTeamName = "";
  FromTeamIcon = 0;
  ToTeamId = "";
  ToTeamName = "";
  ToTeamIcon = 0;
  Price = 0;

  constructor(message: Transfer) {
    this.InitFromMsg(message);
  }

  InitFromMsg(message: Transfer): void {
    copySharedFields(this, message);
  }
}
