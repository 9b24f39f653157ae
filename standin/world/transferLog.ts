import { worldState } from "./state";

/** A player's move. A newcomer comes from no club, and a dismissed player goes to none. */
export interface LoggedTransfer {
  id: string;
  time: number;
  seasonIndex: number;
  playerId: string;
  playerName: string;
  fromId?: string;
  toId?: string;
  price: number;
  /** When he had joined the club that he left. */
  since: number;
}

/**
 * Every move since the world began, the oldest first. Only `movePlayer` adds to it. Whoever is in it
 * keeps his name to himself, since a user may have known him well.
 */
export const transferLog = worldState(
  "transfers",
  (): LoggedTransfer[] => [],
  (log) => log.map(({ playerName }) => ({ name: playerName })),
);
