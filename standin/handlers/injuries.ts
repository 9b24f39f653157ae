/*
 * Turns each injured player into a due event that deletes the injury when its end time comes.
 */
import type { Feature } from "../feature";

export const injuries: Feature = {
  due: ({ world }) =>
    world.clubs
      .flatMap((club) => club.players)
      .flatMap((player) =>
        player.injury ? { time: player.injury.until, happen: () => delete player.injury } : [],
      ),
};
