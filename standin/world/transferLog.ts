import { worldState } from "./state";
import type { Player } from "./types";

/** A player's move. A newcomer comes from no club, and a dismissed player goes to none. */
export interface LoggedTransfer {
  id: string;
  time: number;
  seasonIndex: number;
  /** As he was then. Later, the world may no longer have him. */
  player: Player;
  fromId?: string;
  /** Whether the club only sold him, and he never played for it. */
  isOutsider: boolean;
  toId?: string;
  price: number;
  /** When he had joined the club that he left. */
  since: number;
}

/** Every move since the world began, the oldest first. Only `movePlayer` adds to it. */
export const transferLog = worldState("transfers", (): LoggedTransfer[] => []);
