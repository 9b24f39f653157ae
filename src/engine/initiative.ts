let isPlayers = false;

/**
 * Who has set off what runs now: the player, by a tap or a key, or the game by itself. What follows
 * after a load, a reply, a motion or a delay is still his. What a loop or a tick brings is the game's,
 * but for what ends something that he has begun: that has to be handed back to him.
 */
export const initiative = {
  get isPlayers(): boolean {
    return isPlayers;
  },

  as<Result>(players: boolean, work: () => Result): Result {
    const before = isPlayers;
    isPlayers = players;
    try {
      return work();
    } finally {
      isPlayers = before;
    }
  },

  player<Result>(work: () => Result): Result {
    return initiative.as(true, work);
  },

  game<Result>(work: () => Result): Result {
    return initiative.as(false, work);
  },

  /** For a callback that is to run later as though it ran now. */
  keep<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
    const players = isPlayers;
    return (...args: Args): Result => initiative.as(players, () => callback(...args));
  },
};
