let isPlayers = false;

/**
 * Tells who started the code that runs now: the player, with a tap or a key, or the game by itself.
 * This decides, for example, whether a request blocks the screen and whether its refusal is shown.
 *
 * The callback at the end of a load, a request, a tween or a delay inherits this from the code that
 * started it. Loops always count as started by the game. If a loop finishes something that the
 * player began, it must run that part in `initiative.player`.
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

  /** Wraps a callback that runs later, so that `isPlayers` is then the same as now. */
  keep<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
    const players = isPlayers;
    return (...args: Args): Result => initiative.as(players, () => callback(...args));
  },
};
