import { playMatch } from "../match/playMatch";
import type { MatchSetup } from "../match/types";
import { Director } from "./Director";
import { type Billing, headOf } from "./head";

/** The record file of a match. The same setup always gives the same bytes, and the same result. */
export function writeRecord(billing: Billing, setup: MatchSetup): Uint8Array {
  const director = new Director(setup, playMatch(setup).plays);
  const layout = director.stageMatch();
  const headSize = headOf(billing, director.board, layout).length;
  const record = headOf(billing, director.board, layout, headSize);
  record.writeBytes(director.tape.bytes.bytes);
  return record.bytes;
}
