import { clock } from "../../../src/engine";
import { g_game } from "../../../src/game/globals";
import { mapMatch } from "../../../src/qz/match/record/recordStore";
import { drawFrame } from "./game";

export function forgetRecords(): void {
  mapMatch().clear();
}

export function matchFrames(): number {
  return g_game.mgr_match_replay.GetFrameCount();
}

export function setMatchSpeed(speed: number): void {
  g_game.mgr_match_replay.SetPlaySpeed(speed);
}

/** Moves the stopped clock on by one tick of the match. */
export function tickMatch(): void {
  const replay = g_game.mgr_match_replay;
  const from = replay.GetFrameIndex();
  clock.tick(clock.now() + Math.ceil(replay.GetFrameSpeed()));
  if (replay.GetFrameIndex() < from + replay.GetPlaySpeed()) throw new Error("The match stands");
}

/** The last frame of a section is the furthest that a seek has to replay. */
export function seekAndDraw(section: number): void {
  const replay = g_game.mgr_match_replay;
  replay.SetFrameIndex(section * replay.GetMatchHead().FrameDiv - 1);
  clock.tick(clock.now() + Math.ceil(replay.GetFrameSpeed()));
  drawFrame();
}
