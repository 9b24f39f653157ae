import { ByteBuffer } from "../../../engine";
import { g_game } from "../../../game/globals";
import { NetClientMessageBuffer } from "../../../net/NetClient";
import { VideoMatchResult } from "../../../proto/msgprotoclass_qz";

const WORD_BYTES = 4;

/** A result as it is stored: its wire form, cut into little-endian words. */
export interface StoredChallenge {
  buffer: number[];
  away_logo: string;
  can_view: boolean;
  /** How many bytes of the last word are used, or 0 if all are. */
  fix: number;
}

/** Tells the user's club from its opponent. The server may put either at home. */
export function sidesOf({
  HomeBoxScoreAllInfo: home,
  AwayBoxScoreAllInfo: away,
}: VideoMatchResult) {
  const isAway = away.BoxScoreTeam.BoxScorePlayer.RoleID === g_game.mgr_role_info.role_id;
  return isAway ? { own: away, opponent: home } : { own: home, opponent: away };
}

/**
 * The result of a challenge, as the client keeps it. Names and scores are given as if the user's
 * club had played at home.
 */
export class CLocalChallenge {
  constructor(
    private msg = new VideoMatchResult(),
    private away_logo = "",
    private can_view = true,
  ) {}

  get MatchId(): string {
    return this.msg.MatchId;
  }

  get HomeName(): string {
    return g_game.mgr_role_info.roleName;
  }

  get AwayName(): string {
    return sidesOf(this.msg).opponent.BoxScoreTeam.BoxScorePlayer.Name;
  }

  get AwayLogo(): string {
    return this.away_logo;
  }

  get HomeScore(): number {
    return sidesOf(this.msg).own.QuarterScore.Total;
  }

  get AwayScore(): number {
    return sidesOf(this.msg).opponent.QuarterScore.Total;
  }

  get BeginTime(): number {
    return Number(this.msg.BeginTime);
  }

  /** Whether its report offers the replay. */
  get CanView(): boolean {
    return this.can_view;
  }

  get VideoResult(): VideoMatchResult {
    return this.msg;
  }

  InitFromJSON({ msg, away_logo }: { msg: VideoMatchResult; away_logo: string }): void {
    this.msg = msg;
    this.away_logo = away_logo;
  }

  CheckMsg(): boolean {
    try {
      this.msg.checkType();
      return Boolean(this.away_logo) && typeof this.can_view === "boolean";
    } catch {
      return false;
    }
  }

  GetSaveData(): StoredChallenge {
    const writer = new NetClientMessageBuffer();
    this.msg.Write(writer);
    const { bytes } = writer.buffer;
    const padded = new Uint8Array(Math.ceil(bytes.length / WORD_BYTES) * WORD_BYTES);
    padded.set(bytes);
    const words = new DataView(padded.buffer);
    const buffer = Array.from({ length: padded.length / WORD_BYTES }, (_, index) =>
      words.getUint32(index * WORD_BYTES, true),
    );
    const { away_logo, can_view } = this;
    return { buffer, away_logo, can_view, fix: bytes.length % WORD_BYTES };
  }

  /** Reads a stored result. Returns false if it is missing, damaged or cut short. */
  LoadFromLocal(stored: unknown): boolean {
    try {
      const { buffer, away_logo, can_view, fix } = stored as StoredChallenge;
      const words = new ByteBuffer();
      for (const word of buffer) words.writeUint32(word);
      const reader = new NetClientMessageBuffer();
      reader.setup(fix === 0 ? words.bytes : words.bytes.subarray(0, fix - WORD_BYTES));
      const msg = new VideoMatchResult();
      if (!msg.Read(reader)) return false;
      this.InitFromJSON({ msg, away_logo });
      this.can_view = can_view;
      return this.CheckMsg();
    } catch {
      return false;
    }
  }
}
