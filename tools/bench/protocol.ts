/*
 * Compares the client's decoding of a large login reply with `JSON.parse` of the same data. The
 * reply is filled with sample values, written to bytes and to JSON once, and then only read.
 */
import { ByteBuffer } from "../../src/engine/ByteBuffer";
import { NetClientMessageBuffer } from "../../src/net/NetClient";
import { S2CUserLoginResp } from "../../src/proto/msgprotoclass_qz";
import { sampleMessage } from "../../tests/support/sampleMessage";
import { type Figure, medianMs } from "./lib/benchmark";

/** The long lists of a club in mid-season. */
const LIST_LENGTHS: Record<string, number> = {
  "S2CUserLoginResp.MatchInfoArray": 120,
  "S2CUserLoginResp.MailArray": 60,
  "S2CUserLoginResp.PlayerSummaryArray": 15,
  "S2CUserLoginResp.LimitProductArray": 20,
  "S2CGetRosterResp.ProtoPlayerArray": 15,
  "S2CGetDailyTrainingResp.ProtoPlayerArray": 15,
  "ProtoPlayer.ObjN32Array": 101,
  "Face.ObjN32Array": 9,
  "EveryPlayer.BoxScorePlayerArray": 12,
  "BoxScorePlayer.ScoresArray": 56,
  "MissionAndAchv.MissionArray": 40,
  "Financial.EarningAndExpendArray": 100,
  "Union.UnionMemberArray": 20,
};
/**
 * The length of lists that `LIST_LENGTHS` doesn't name.
 */
const SHORT_LIST = 3;

export default function protocol(): Figure[] {
  const login = sampleMessage(
    S2CUserLoginResp,
    (list, owner) => LIST_LENGTHS[`${owner}.${list}`] ?? SHORT_LIST,
  );
  const written = new NetClientMessageBuffer();
  login.Write(written);
  const bytes = written.buffer.bytes;
  const json = JSON.stringify(login);

  // The tasks alternate within one run, so both medians come from the same conditions. With the
  // default 200 rounds, 50 more go first unmeasured.
  const [decode, parse] = medianMs([
    () => {
      // A new reader for each call starts at the first byte, and its creation counts as decoding.
      const buffer = new NetClientMessageBuffer(new ByteBuffer(bytes));
      if (!new S2CUserLoginResp().Read(buffer)) throw new Error("The reply was cut short");
    },
    () => JSON.parse(json),
  ]);
  // The target for decoding is the parse time just measured: if parsing takes 2 ms, decoding in
  // 2.1 ms fails.
  return [
    { name: "Login reply: size", value: bytes.length / 1024, unit: "KiB" },
    { name: "Login reply: JSON.parse of the same data", value: parse, unit: "ms" },
    { name: "Login reply: decoding", value: decode, unit: "ms", target: parse },
  ];
}
