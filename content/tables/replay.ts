import { EventMap } from "../../src/qz/match/MatchEventMap";
import { EBallPeak } from "../../src/qz/match/replay/CurBall";
import { COMMENTARY, commentaryKey, Remark } from "../facts/commentary";
import { numbered, tables } from "./lib/tables";

/** Sizes are in per cent. A flight's peak grows by 100 for every `Value6` milliseconds it lasts. */
const flight = (Name: string, Value5: number, Value6: number) => ({
  Name,
  Start: 100,
  End: 100,
  Scale: EBallPeak.ByDuration,
  Value5,
  Value6,
});

const arc = (Name: string, Value4: number, Volume = 0) => ({
  Name,
  Start: 100,
  End: 100,
  Scale: EBallPeak.Fixed,
  Value4,
  Volume,
});

export default tables({
  // Rows are taken by position, in the order of `EBallMoveRow`.
  ball_move: numbered([
    flight("Pass", 100, 3000),
    arc("Bounce pass", 80, 50),
    flight("Shot", 115, 1700),
    arc("Rebound", 140),
    flight("High shot", 130, 1500),
    arc("Bounce", 78, 40),
    arc("Blocked shot", 82, 70),
    { Name: "Running dribble", Volume: 45 },
    { Name: "Standing dribble", Volume: 20 },
  ]),
  live_text: Object.entries(COMMENTARY).map(([id, { params, lines }]) => ({
    Id: Number(id),
    Name: EventMap[Number(id)] ?? Remark[Number(id)],
    Text: lines.map((_, variant) => commentaryKey(id, variant)).join(","),
    ...Object.fromEntries(params.map((kind, place) => [`Location${place}`, kind])),
  })),
});
