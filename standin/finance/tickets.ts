/*
 * Works out how many tickets a match sells and what they bring in, from the home club's arena, a
 * random demand and the standard price at its league level. Until a gate is closed, `gateOf`
 * computes it anew from the arena as it is; `closeGate` stores the result, and later calls return
 * that record. The client's report is built from the same figures.
 */
import { rowOf } from "../../content/tables/lib/allRows";
import type { TicketsSaleReport } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { arenaOf } from "../world/identity";
import { randomForMatch } from "../world/matches";
import { clubOf, worldState } from "../world/state";
import type { Match, World } from "../world/types";

/** The crowd that would come, as a share of the seats. Some matches sell out. */
const DEMAND = [0.62, 1.12] as const;

interface Gate {
  arenaName: string;
  seats: number;
  sold: number;
  takings: number;
}

/**
 * The ticket sales by match id. They are kept, so that a report doesn't change when the arena does.
 */
const closedGates = worldState("gates", (): Record<string, Gate> => ({}));

export function gateOf(world: World, match: Match): Gate {
  const at = { world, now: match.start, club: clubOf(world, match.homeId) };
  const closed = closedGates(at)[match.id];
  if (closed) return closed;
  const seats = rowOf("arena", arenaOf(at).level).NumberOfSeat;
  const demand = randomForMatch(world, match).between(...DEMAND);
  // Demand above 1 is cut off at the seats: 1,000 seats sell 620 tickets at 0.62, and 1,000 at
  // 1.12.
  const sold = Math.min(seats, Math.round(seats * demand));
  const price = rowOf("baseticket", at.club.leagueLevel).Standard_ticket_price;
  return { arenaName: at.club.arenaName, seats, sold, takings: sold * price };
}

export function closeGate(world: World, match: Match): void {
  // Closing a gate twice changes nothing, since `gateOf` then returns the record already kept.
  closedGates({ world, now: match.start })[match.id] = gateOf(world, match);
}

export function ticketReport(world: World, match: Match): MessageInit<TicketsSaleReport> {
  const { arenaName, seats, sold, takings } = gateOf(world, match);
  const counted = (count: number) => ({
    TypeList: { ObjN32Array: [1] },
    CountList: { ObjN32Array: [count] },
  });
  return {
    MatchId: match.id,
    MatchType: match.type,
    MatchTime: match.start,
    RivalId: match.awayId,
    RivalName: clubOf(world, match.awayId).name,
    ArenaName: arenaName,
    TotalSellCount: sold,
    SeatsHave: counted(seats),
    SeatsSell: counted(sold),
    Money: takings,
  };
}
