/*
 * Assembles a whole record by hand, reads it through MatchDataInfo, and checks the result in two
 * ways: the fields of the head directly, and the section starts through a Playback that jumps into
 * the middle. The builders below follow the order in which MatchHeadInfo reads, so a change to the
 * format must be made in both.
 */
import { describe, expect, it } from "vitest";
import { EPlayerData } from "../../QGameEnum";
import { Playback } from "../replay/Playback";
import { MatchDataInfo } from "./MatchDataInfo";

// The record is written out here in hexadecimal, so as not to depend on the stand-in's writer.
const int = (size: number, value: number) =>
  Buffer.from(BigInt64Array.of(BigInt(value)).buffer, 0, size).toString("hex");
/**
 * A two-byte count, low byte first, precedes the items: two items "aa" and "bb" give "0200aabb".
 */
const list = (items: string[]) => int(2, items.length) + items.join("");
const numbers = (size: number, values: number[]) => list(values.map((it) => int(size, it)));
/**
 * The length counts bytes, not characters: "主队" has two characters but is stored with length 6.
 */
const text = (words: string) =>
  int(2, Buffer.byteLength(words)) + Buffer.from(words).toString("hex");

const HOME = [1, 2, 3, 4, 5];
const AWAY = [6, 7, 8, 9, 10];
/**
 * Keeps ids apart from player indexes, so that a mix-up of the two shows: index 7 has id 507.
 */
const ID_BASE = 500;
const idsOf = (indexes: number[]) => indexes.map((index) => ID_BASE + index);
const EMPTY_FRAME = "0000 00";

/**
 * A line of statistics in the order of readScoreInfo. Index 0 stands for the team as a whole.
 */
function line(index: number, points: number): string {
  const values = new Array<number>(EPlayerData.Count).fill(0).with(EPlayerData.PTS, points);
  const scores = numbers(2, values.with(EPlayerData.FramePlayed, 65));
  return int(8, ID_BASE + index) + int(2, 20 + index) + text(`Né ${index}`) + scores;
}

const lines = (indexes: number[]) => list(indexes.map((index) => line(index, index)));

function clubData(indexes: number[], periods: number[]): string[] {
  const ids = numbers(8, idsOf(indexes));
  // The final team total is 99, unlike the 92 and 77 at the section starts, so the test can tell
  // which of them playback uses.
  return ["010203", ids, ids, line(0, 99), lines(indexes), numbers(2, periods), numbers(2, [4, 4])];
}

function sectionStart(position: number, task: string): string[] {
  // Each position is packed into four bytes: the index in the lowest bits, x from bit 6 and y from
  // bit 17.
  const club = (indexes: number[], points: number) => [
    line(0, points),
    lines(indexes),
    numbers(
      4,
      indexes.map((index) => index + (1011 << 6) + (599 << 17)),
    ),
  ];
  // 9b is binary 1001 1011: 3 time-outs used and the bonus for the home club, 1 and the bonus for
  // the away club. 5a holds 10 home fouls in its low half and 5 away fouls in its high half.
  const flags = ["9b 5a", "9c02 8846", "64636261605f5e5d5c00", task];
  // The away players stand in reverse, which shows that playback keeps the order of this list.
  return [int(4, position), ...flags, ...club(HOME, 92), ...club(AWAY.toReversed(), 77)];
}

/**
 * A record of 13 sections: twelve hold one frame each, the last none. It lists one section start
 * too many, and has padding around the frames.
 */
function record(firstFrame: number): Buffer {
  // An empty frame takes three bytes, hence the steps of 3. The tasks alternate between two and
  // four bytes, so misjudging the length of either spoils what follows. The surplus start points
  // beyond the end of the record and would be rejected if it were used.
  const starts = Array.from({ length: 13 }, (_, start) =>
    sectionStart(firstFrame + 3 * (start + 1), start % 2 ? "43f0" : "5f02 1e07"),
  );
  // With a FrameDiv of 1 and a FrameCount of 12, the last section gets 12 - 12 = 0 frames, the
  // fewest that the constructor accepts.
  const head = [
    [int(8, 7), int(8, 1_800_000_000), "02 feffffff 09"],
    ["00", text("主队"), "01000080", int(8, 11), "02000000"],
    ["01", text("Away"), "03000000", int(8, 12), "ffffffff"],
    clubData(HOME, [30, 62]),
    clubData(AWAY, [20, 57]),
    [int(4, 1), int(4, 12)],
    numbers(8, [0, ...idsOf(HOME), ...idsOf(AWAY).map((id) => id + 2_000_000)]),
    numbers(2, [300, 0]),
    numbers(4, [4, 12]),
    list(starts.map((start) => start.join(""))),
    [int(4, firstFrame), int(4, firstFrame + 36)],
  ];
  const hex = (parts: string[]) => Buffer.from(parts.join("").replaceAll(" ", ""), "hex");
  // The head must be shorter than firstFrame, as copy silently cuts off what does not fit.
  const padded = Buffer.alloc(firstFrame, 0xff);
  hex(head.flat()).copy(padded);
  // The two bytes at the end lie past TotalSize, so the last section is empty only if its end
  // comes from there and not from the record's length.
  return Buffer.concat([padded, hex([EMPTY_FRAME.repeat(12), "ffff"])]);
}

describe("a match record's header", () => {
  const data = new MatchDataInfo(record(20_000));

  it("is read field by field", () => {
    expect(data.head).toMatchObject({
      MatchId: "7",
      MatchStartTime: "1800000000",
      MatchType: 2,
      Groud: -2,
      Round: 9,
      HomeInfo: { IsAI: 0, Name: "主队", Head: 1 - 2 ** 31, Id: "11", Jersey: 2 },
      AwayInfo: { IsAI: 1, Name: "Away", Head: 3, Id: "12", Jersey: -1 },
      AuraMedalList: [300, 0],
    });
    expect(data.head.FrameListInfo.slice(0, 2).map(({ ExBall }) => ExBall)).toEqual([
      { speed_level: 15, task_type: 5, param4: 2, finish_frame: 30, process_frame: 7 },
      { speed_level: 3, task_type: 4, param4: 0, finish_frame: 0, process_frame: 0 },
    ]);
    expect(data.dataArray.map(({ length }) => length)).toEqual([...new Array(12).fill(3), 0]);
  });

  it("holds the score, fouls and lineups at the start of each section, so that playback can begin there", () => {
    const playback = new Playback(data);
    // With one frame per section, frame 6 opens section 6, whose state is entry 5 of
    // FrameListInfo.
    playback.Seek(6);
    const { state } = playback;
    // The time-outs listed are those left of 7: 7 - 3 = 4 and 7 - 1 = 6.
    expect(state).toMatchObject({
      score: { homeScore: 92, awayScore: 77 },
      foul: { home: 10, away: 5, is_home_bonus: true, is_away_bonus: true },
      timeOut: { home: { length: 4 }, away: { length: 6 } },
      matchups: { home: [0, 1, 2, 3, 4], away: [4, 3, 2, 1, 0] },
      stamina: [100, 99, 98, 97, 96, 95, 94, 93, 92, 0],
      feildPlayer: [...HOME, ...AWAY.toReversed()],
    });
    expect(state.quarterList.map(({ away }) => away)).toEqual([20, 57, 0, 0]);
    // Index 7 is 2000507 in PlayerList but 507 in the statistics, and its name, its number 20 + 7
    // and its position must still come together.
    const player = { team: 2, name: "Né 7", number: 27, time: 65, x: 1011, y: 599 };
    expect(state.lineups.At(7)).toMatchObject(player);

    // Frames count from 0, so 12 is just past the last one.
    playback.Seek(12);
    expect(playback.gameOver).toBe(true);
  });
});
