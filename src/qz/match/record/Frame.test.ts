/*
 * Feeds readFrame with frames spelled out in hexadecimal and compares the results: frames without
 * content, one with all optional parts, and one with just a ball task. The helper also checks that
 * reading stops exactly at the end of the bytes.
 */
import { describe, expect, it } from "vitest";
import { ByteBuffer } from "../../../engine";
import { readFrame } from "./Frame";
import { unpackShortPlayer } from "./fields";

/** Reads a frame written in hexadecimal, which must use up every byte. */
function frameOf(...parts: string[]) {
  const bytes = new ByteBuffer(Buffer.from(parts.join("").replaceAll(" ", ""), "hex"));
  const frame = readFrame(bytes);
  // A byte left over here would shift all later frames of a record, as each starts where the one
  // before it ended.
  expect(bytes.bytesAvailable).toBe(0);
  return frame;
}

describe("a frame of a match record", () => {
  // 18 sets bits 3 and 4 of the third byte. The next test's e7 leaves both clear and expects no
  // pause.
  it("takes only three bytes if nothing changes, whether play is paused or not", () => {
    expect(frameOf("0000 00")).toMatchObject({ ball: undefined, events: [], pauseState: false });
    expect(frameOf("0000 18").pauseState).toBe(true);
  });

  it("is read field by field in the order of its bytes", () => {
    // The first two bytes are little-endian, so 8f20 is 0x208f: 7 for ball, time and score, 1 << 3
    // for one position, 1 << 7 for one event, and 2 << 12 for two short moves.
    const frame = frameOf(
      "8f20 e7", // flags and counts: all optional parts, 1 position, 1 event, 2 short moves
      "ffff59e2",
      "18fa",
      "c84d",
      "8846",
      "9c02 0100",
      "030c0a00",
      "0900 02 0100000000002000 feffffffffffffff 01 1600000000000000",
      "0184 02f8",
      "01 03 02 0f03 15fd",
      "5f02 1e",
      "64636261605f5e5d5c00",
      "01 03 02 2c01 0700",
    );
    // The first parameter is 2 ** 53 + 1, which a number cannot hold exactly, so it shows that
    // parameters stay strings.
    expect({ ...frame, shortPlayers: frame.shortPlayers.map(unpackShortPlayer) }).toEqual({
      ball: { index: 63, x: 2047, y: 300, team: 2 },
      time: { handleTime: 24, remainTime: 2000 },
      score: { homeScore: 200, awayScore: 77 },
      defChange: [0, 1, 2, 3, 4],
      awayDefChange: [4, 3, 2, 1, 0],
      homeDefChange: [1, 0, 0, 0, 0],
      players: [{ index: 3, x: 48, y: 5 }],
      events: [{ type: 9, paramList: ["9007199254740993", "-2"], idList: [22] }],
      shortPlayers: [
        { index: 1, dx: 0, dy: 0 },
        { index: 2, dx: -16, dy: 15 },
      ],
      boxScoreChange: [
        {
          index: 3,
          changes: [
            { statistic: 15, increment: 3 },
            { statistic: 21, increment: -3 },
          ],
        },
      ],
      task: { speed_level: 15, task_type: 5, param4: 2, finish_frame: 30, process_frame: 0 },
      staminaChange: [100, 99, 98, 97, 96, 95, 94, 93, 92, 0],
      medalChange: [{ index: 3, list: [300, 7] }],
      pauseState: false,
    });
  });

  it("stores how long the ball moves only if no player holds it", () => {
    // This task ends after two bytes and its finish_frame stays 0, whereas 5f02 above is followed
    // by 1e, which is 30.
    expect(frameOf("0000 02 4300").task).toMatchObject({ task_type: 4, finish_frame: 0 });
  });
});
