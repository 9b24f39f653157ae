import { ByteBuffer } from "../../../engine/ByteBuffer";
import type { EMatchType } from "../../QGameEnum";
import {
  bits,
  type ExBall,
  type FramePlayer,
  readFramePlayer,
  readInt16,
  readInt32,
  readInt64,
  readList,
  readMatchups,
  readRunningBallTask,
  readStamina,
  readText,
} from "./fields";
import { SECTION_COUNT } from "./format";

/** A club. */
export interface PlayerInfo {
  IsAI: number;
  Name: string;
  /** The logo. */
  Head: number;
  Id: string;
  Jersey: number;
}

/** The statistics of a player or a team. */
export interface ScoreInfo {
  PlayerId: string;
  Number: number;
  Name: string;
  /** Indexed by `EPlayerData`. Unlike in a box score, `FramePlayed` is in seconds. */
  ScoreArray: number[];
}

/** A club's part in the match, with its final figures. */
export interface PlayerDataInfo {
  TacOff: number;
  TacDef: number;
  TacPow: number;
  AllPlayer: string[];
  /** In the order of their slots. */
  StartPlayer: string[];
  TeamScoreInfo: ScoreInfo;
  Player: ScoreInfo[];
  /** Points per period. */
  Scores: number[];
  PointType: number[];
}

/** The state of the match at the start of a section. */
export interface DivFrameListInfo {
  /** The offset of the section's first frame. */
  Pos: number;
  /** Time-outs used. */
  PauseHome: number;
  HomeBonus: boolean;
  PauseAway: number;
  AwayBonus: boolean;
  /** Team fouls of the period. */
  FoulHome: number;
  FoulAway: number;
  AwayDefRole: number[];
  HomeDefRole: number[];
  Stamina: number[];
  ExBall: ExBall;
  HomeTeamScoreInfo: ScoreInfo;
  HomePlayer: ScoreInfo[];
  HomeFramePlayerList: FramePlayer[];
  AwayTeamScoreInfo: ScoreInfo;
  AwayPlayer: ScoreInfo[];
  AwayFramePlayerList: FramePlayer[];
}

export interface Section {
  start: number;
  size: number;
  firstFrame: number;
  frameCount: number;
}

/**
 * The head of a match record. All fields but `SectionList`, which is worked out from the others,
 * stand in the order of the file.
 */
export class MatchHeadInfo {
  readonly MatchId: string;
  /** In server seconds. */
  readonly MatchStartTime: string;
  readonly MatchType: EMatchType;
  /** The home club's court style, or 0 if it has none. */
  readonly Groud: number;
  readonly Round: number;
  readonly HomeInfo: PlayerInfo;
  readonly AwayInfo: PlayerInfo;
  readonly HomeScore: PlayerDataInfo;
  readonly AwayScore: PlayerDataInfo;
  /** Frames in each section but the last. */
  readonly FrameDiv: number;
  readonly FrameCount: number;
  /** Player ids by player index, some with an offset (see `Lineups`). Entry 0 is nobody. */
  readonly PlayerList: string[];
  /** Each player's aura medal, or 0. Entry 0 belongs to player index 1. */
  readonly AuraMedalList: number[];
  /** For each period, the first frame after it. */
  readonly QuarterFrame: number[];
  /** The state at the start of each section but the first. Entry 0 belongs to section 1. */
  readonly FrameListInfo: DivFrameListInfo[];
  readonly InitFramePos: number;
  readonly TotalSize: number;
  readonly SectionList: Section[];

  /** Throws when the head is cut short or its sections do not lie within the record. */
  constructor(record: Uint8Array) {
    const bytes = new ByteBuffer(record);
    this.MatchId = readInt64(bytes);
    this.MatchStartTime = readInt64(bytes);
    this.MatchType = bytes.readInt8();
    this.Groud = bytes.readInt32();
    this.Round = bytes.readInt8();
    this.HomeInfo = readClub(bytes);
    this.AwayInfo = readClub(bytes);
    this.HomeScore = readClubData(bytes);
    this.AwayScore = readClubData(bytes);
    this.FrameDiv = bytes.readInt32();
    this.FrameCount = bytes.readInt32();
    this.PlayerList = readList(bytes, readInt64);
    this.AuraMedalList = readList(bytes, readInt16);
    this.QuarterFrame = readList(bytes, readInt32);
    this.FrameListInfo = readList(bytes, readSectionStart);
    this.InitFramePos = bytes.readInt32();
    this.TotalSize = bytes.readInt32();
    this.SectionList = sectionsOf(this, record.length);
  }
}

function sectionsOf(head: MatchHeadInfo, recordSize: number): Section[] {
  const { FrameDiv, FrameCount } = head;
  const last = SECTION_COUNT - 1;
  if (head.FrameListInfo.length < last) throw new RangeError("A section start is missing");
  if (FrameDiv < 1 || FrameCount < last * FrameDiv) {
    throw new RangeError(`${FrameCount} frames do not fill sections of ${FrameDiv}`);
  }
  const starts = [head.InitFramePos, ...head.FrameListInfo.slice(0, last).map(({ Pos }) => Pos)];
  return starts.map((start, section) => {
    const end = starts[section + 1] ?? head.TotalSize;
    if (start < 0 || end < start || end > recordSize) {
      throw new RangeError(`Section ${section} lies outside the record`);
    }
    const firstFrame = section * FrameDiv;
    const frameCount = section < last ? FrameDiv : FrameCount - firstFrame;
    return { start, size: end - start, firstFrame, frameCount };
  });
}

function readClub(bytes: ByteBuffer): PlayerInfo {
  return {
    IsAI: bytes.readInt8(),
    Name: readText(bytes),
    Head: bytes.readInt32(),
    Id: readInt64(bytes),
    Jersey: bytes.readInt32(),
  };
}

function readClubData(bytes: ByteBuffer): PlayerDataInfo {
  return {
    TacOff: bytes.readInt8(),
    TacDef: bytes.readInt8(),
    TacPow: bytes.readInt8(),
    AllPlayer: readList(bytes, readInt64),
    StartPlayer: readList(bytes, readInt64),
    TeamScoreInfo: readScoreInfo(bytes),
    Player: readList(bytes, readScoreInfo),
    Scores: readList(bytes, readInt16),
    PointType: readList(bytes, readInt16),
  };
}

function readScoreInfo(bytes: ByteBuffer): ScoreInfo {
  return {
    PlayerId: readInt64(bytes),
    Number: bytes.readInt16(),
    Name: readText(bytes),
    ScoreArray: readList(bytes, readInt16),
  };
}

function readSectionStart(bytes: ByteBuffer): DivFrameListInfo {
  const Pos = bytes.readInt32();
  const timeOuts = bytes.readUint8();
  const fouls = bytes.readUint8();
  return {
    Pos,
    PauseHome: bits(timeOuts, 0, 3),
    HomeBonus: bits(timeOuts, 3, 1) === 1,
    PauseAway: bits(timeOuts, 4, 3),
    AwayBonus: bits(timeOuts, 7, 1) === 1,
    FoulHome: bits(fouls, 0, 4),
    FoulAway: bits(fouls, 4, 4),
    AwayDefRole: readMatchups(bytes),
    HomeDefRole: readMatchups(bytes),
    Stamina: readStamina(bytes),
    ExBall: readRunningBallTask(bytes),
    HomeTeamScoreInfo: readScoreInfo(bytes),
    HomePlayer: readList(bytes, readScoreInfo),
    HomeFramePlayerList: readList(bytes, readFramePlayer),
    AwayTeamScoreInfo: readScoreInfo(bytes),
    AwayPlayer: readList(bytes, readScoreInfo),
    AwayFramePlayerList: readList(bytes, readFramePlayer),
  };
}
