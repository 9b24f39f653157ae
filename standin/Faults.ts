/**
 * - `{ code }`: the game server refuses with that code, and nothing changes. A request that it has
 *   carried out already gets its first reply again.
 * - "timeout": the request is never answered.
 * - "unreachable": it ends in an HTTP error.
 * - "cut": it is carried out, and half of its reply comes back.
 * - "lost": it is carried out, and no reply comes back.
 * - "late": it is carried out, and the reply takes 20 seconds.
 * - "doubled": it arrives twice, and the second reply comes back. A service gets it once.
 */
export type Fault =
  { code: number } | "timeout" | "unreachable" | "cut" | "lost" | "late" | "doubled";

/** A command number, or a piece of a request's path or of its text. */
export type Target = number | string;

/** The failures that a test has ordered. */
export class Faults {
  /** Asked about every request for which no failure was ordered. */
  decide: ((command: number | undefined, path: string) => Fault | undefined) | undefined;
  private orders: { target: Target; fault: Fault; left: number }[] = [];

  /**
   * The client retries unanswered requests. To simulate an outage, pass `Infinity` as `times`, and
   * end it with `clear`.
   */
  add(target: Target, fault: Fault, times = 1): void {
    this.orders.push({ target, fault, left: times });
  }

  clear(): void {
    this.orders = [];
    this.decide = undefined;
  }

  take(command: number | undefined, path: string, text: string): Fault | undefined {
    const order = this.orders.find(({ target, left }) => {
      if (left === 0) return false;
      return typeof target === "number" ? target === command : `${path} ${text}`.includes(target);
    });
    if (!order) return this.decide?.(command, path);
    order.left--;
    return order.fault;
  }
}
