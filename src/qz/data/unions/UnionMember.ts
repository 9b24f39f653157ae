/*
 * Turns a member record into a read-only object, and answers what a position is called and may do.
 * The rights are not coded here: each permission getter passes the member's position to
 * `positionHasRight`, which reads them from the table of positions. Since the fields are set only
 * in the constructor, a change of position needs a new object.
 */
import { g_game, TR } from "../../../game/globals";
import type { UnionMember as MemberRecord } from "../../../proto/msgprotoclass_qz";
import { HUNDREDTHS } from "../players/attributes";

/** The rows of the table of positions. A greater number ranks lower. */
export enum EUnionPosition {
  Leader = 1,
  Deputy = 2,
  Member = 3,
}

/**
 * Each of these is also the name of a column in the table of positions, so the spelling must match
 * the table.
 */
export type UnionRight = "Arrange" | "Approve" | "Invite" | "Kick" | "Post" | "Setting";

export function positionHasRight(position: number, right: UnionRight): boolean {
  // Only a value of exactly 1 grants the right. A position without a row gives undefined here, and
  // so has no rights.
  return g_game.zdb.union_position.GetData(position)?.[right] === 1;
}

export function positionName(position: number): string {
  const row = g_game.zdb.union_position.GetData(position);
  return row ? TR(row.Position_key) : "";
}

/** A club in a union, or one that has applied. */
export class UnionMember {
  readonly teamId: string;
  /** The club's name as the union shows it. */
  readonly playerName: string;
  readonly logo: number;
  readonly position: number;
  readonly joinTime: number;
  private readonly _leagueLevel: number;
  private readonly _teamPower: number;

  constructor(record: MemberRecord) {
    this.teamId = record.TeamId;
    this.playerName = record.TeamName;
    this.logo = record.Logo;
    this.position = record.Position;
    // Made a plain number, as `GetMembersList` subtracts join times to sort.
    this.joinTime = Number(record.JoinTime);
    this._leagueLevel = record.LeagueLevel;
    this._teamPower = record.TeamPower;
  }

  get str_league_level(): string {
    return g_game.tools.GetLeagueLevelShow(this._leagueLevel);
  }

  get team_power(): number {
    return this._teamPower / HUNDREDTHS;
  }

  get StrPosition(): string {
    return positionName(this.position);
  }

  get HasArrangePermission(): boolean {
    return positionHasRight(this.position, "Arrange");
  }

  get HasApprovePermission(): boolean {
    return positionHasRight(this.position, "Approve");
  }

  get HasInvitePermission(): boolean {
    return positionHasRight(this.position, "Invite");
  }

  get HasKickOutPermission(): boolean {
    return positionHasRight(this.position, "Kick");
  }

  get HasModifyAnnouncementPermission(): boolean {
    return positionHasRight(this.position, "Post");
  }

  get HasModifyUnionPermission(): boolean {
    return positionHasRight(this.position, "Setting");
  }
}
