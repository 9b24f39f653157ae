/*
 * Builds the head of a match record and the snapshots from which playback can start at a section.
 * A snapshot is encoded by sectionStartOf when the tape has reached that section, and headOf later
 * copies its bytes unchanged between the other tables. Both write statistics through the same
 * helpers, so a change there alters both layouts. Offsets are counted from the start of the frames
 * until headOf adds the size of the head; as that size doesn't depend on its value, a head built
 * with 0 can be measured for a second one.
 */
import { type EMatchType, EPlayerData } from "../../src/qz/QGameEnum";
import { teamLine } from "../match/Scorekeeper";
import { ON_COURT, type PlayerSetup, SIDES, type Side } from "../match/types";
import { fieldedLineup } from "../world/lineups";
import type { Ball } from "./Ball";
import { auraOf } from "./medals";
import { isCounted } from "./numbering";
import { RecordBytes } from "./RecordBytes";
import type { Scoreboard } from "./Scoreboard";
import type { Tape } from "./Tape";

/** The facts about a match that its record contains besides the plays. */
export interface Billing {
  id: string;
  /** Epoch seconds. */
  start: number;
  type: EMatchType;
  round: number;
  /** The home club's court style, or 0. */
  court: number;
}

export interface SectionStart {
  /** In bytes, from the start of the first frame. */
  offset: number;
  state: Uint8Array;
}

export interface Layout {
  frameCount: number;
  framesPerSection: number;
  periodEnds: readonly number[];
  sectionStarts: readonly SectionStart[];
  frameBytes: number;
}

const TACTIC_STRENGTH = 1;
/** Every player guards his opposite number: the slots 0 to 4, in three bits each. */
const MAN_TO_MAN = 0o43210;
const MOST_TEAM_FOULS = 15;

/** How the match stands after the frames written so far. */
export function sectionStartOf(tape: Tape, board: Scoreboard, ball: Ball): SectionStart {
  const bytes = new RecordBytes();
  // Packs each team into four bits, so timeouts must not exceed 7. Five timeouts in the bonus give
  // 5 + 8 = 13, and 17 fouls are cut to 15 to keep them out of the other team's bits.
  const [home, away] = board.keeper.teams.map(({ timeouts, inBonus, fouls }) => ({
    timeouts: timeouts | (Number(inBonus) << 3),
    fouls: Math.min(fouls, MOST_TEAM_FOULS),
  }));
  bytes.writeUint8(home.timeouts | (away.timeouts << 4));
  bytes.writeUint8(home.fouls | (away.fouls << 4));
  bytes.writeInt16(MAN_TO_MAN);
  bytes.writeInt16(MAN_TO_MAN);
  for (const value of tape.stamina) bytes.writeInt8(value);
  // With an age, the time left comes first: 10 frames into a task of 28, the bytes are 18 and 10.
  // A task that has run out gives 0 and 0.
  bytes.writeTask(ball.task, ball.age);
  for (const side of SIDES) {
    writeStatistics(bytes, board, side);
    // Relies on the tape keeping its markers in the order of the floor's actors, with the home
    // five in front.
    const markers = tape.markers.slice(side * ON_COURT, (side + 1) * ON_COURT);
    bytes.writeList(markers, (marker) => bytes.writePosition(marker.index, marker));
  }
  // The length so far is where the next frame will begin, so this has to run before the section's
  // first frame is written.
  return { offset: tape.bytes.length, state: bytes.bytes };
}

/** `headSize` shifts the offsets in the head, and has no effect on its length. */
export function headOf(
  billing: Billing,
  board: Scoreboard,
  layout: Layout,
  headSize = 0,
): RecordBytes {
  const bytes = new RecordBytes();
  const { sides } = board.setup;
  const players = sides.flatMap((side) => side.players);
  bytes.writeInt64(billing.id);
  bytes.writeInt64(billing.start);
  bytes.writeInt8(billing.type);
  bytes.writeInt32(billing.court);
  bytes.writeInt8(billing.round);
  for (const { name, logo, clubId, jersey } of sides) {
    bytes.writeInt8(0);
    bytes.writeText(name);
    bytes.writeInt32(logo);
    bytes.writeInt64(clubId);
    bytes.writeInt32(jersey);
  }
  for (const side of SIDES) writeClubData(bytes, board, side);
  bytes.writeInt32(layout.framesPerSection);
  bytes.writeInt32(layout.frameCount);
  // The leading 0 takes the place of "no player", so that a player's number in the frames is also
  // his position in this list.
  bytes.writeList(["0", ...players.map(({ id }) => id)], (id) => bytes.writeInt64(id));
  // This list has no such placeholder: the player with number 1 comes first.
  bytes.writeList(players, (player) => bytes.writeInt16(auraOf(player)));
  bytes.writeList(layout.periodEnds, (frame) => bytes.writeInt32(frame));
  bytes.writeList(layout.sectionStarts, ({ offset, state }) => {
    // With a head of 5000 bytes, a section 1200 bytes into the frames starts at 6200.
    bytes.writeInt32(headSize + offset);
    bytes.writeBytes(state);
  });
  bytes.writeInt32(headSize);
  bytes.writeInt32(headSize + layout.frameBytes);
  return bytes;
}

function writeClubData(bytes: RecordBytes, board: Scoreboard, side: Side): void {
  const { players } = board.setup.sides[side];
  const { periodScores, pointsByKind } = board.keeper.result[side];
  const { TacOff = 0, TacDef = 0 } = fieldedLineup(board.setup.sides[side]).tactics;
  bytes.writeBytes(Uint8Array.of(TacOff, TacDef, TACTIC_STRENGTH));
  bytes.writeList(players, ({ id }) => bytes.writeInt64(id));
  // The first five of the setup, whoever is on the court by now.
  bytes.writeList(players.slice(0, ON_COURT), ({ id }) => bytes.writeInt64(id));
  writeStatistics(bytes, board, side);
  bytes.writeList(periodScores, (points) => bytes.writeInt16(points));
  bytes.writeList(pointsByKind, (points) => bytes.writeInt16(points));
}

/** The team's line, then its players'. Playing time is in seconds here. */
function writeStatistics(bytes: RecordBytes, board: Scoreboard, side: Side): void {
  const { clubId, name, players } = board.setup.sides[side];
  // Playing time isn't a counted statistic, so the map clears it and the seconds must be put in
  // afterwards. Both calls return new arrays, which leaves the keeper's lines untouched.
  const lines = board.keeper.result[side].lines.map((line, place) =>
    line
      .map((value, statistic) => (isCounted(statistic) ? value : 0))
      .with(EPlayerData.FramePlayed, board.conditions[side][place].secondsPlayed),
  );
  writeLine(bytes, { id: clubId, name, number: 0 }, teamLine(lines));
  bytes.writeList([...players.keys()], (place) => writeLine(bytes, players[place], lines[place]));
}

function writeLine(
  bytes: RecordBytes,
  { id, number, name }: Pick<PlayerSetup, "id" | "number" | "name">,
  line: readonly number[],
): void {
  bytes.writeInt64(id);
  bytes.writeInt16(number);
  bytes.writeText(name);
  bytes.writeList(line, (value) => bytes.writeInt16(value));
}
