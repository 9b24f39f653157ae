import { format } from "node:util";
import { vi } from "vitest";

export type Expectation = string | RegExp;

/** Collects what must not happen in a journey, and keeps the client's chatter off the terminal. */
export class Watchdog {
  /** All that the client wrote to the console. */
  readonly log: string[] = [];
  /** The console's errors, the expected ones included. */
  readonly errors: string[] = [];
  private readonly allowed: Expectation[] = [];
  private readonly faults = new Set<string>();
  private readonly spies = (["debug", "info", "warn", "error"] as const).map((level) =>
    vi.spyOn(console, level).mockImplementation((...args) => {
      const line = format(...args);
      this.log.push(line);
      if (level !== "error") return;
      this.errors.push(line);
      this.report(line);
    }),
  );

  allow(expectations: readonly Expectation[]): void {
    this.allowed.push(...expectations);
  }

  report(...faults: string[]): void {
    for (const fault of faults) this.faults.add(fault);
  }

  /** Throws for the faults since the last check. */
  check(): void {
    const unexpected = [...this.faults].filter((fault) => !this.isAllowed(fault));
    this.faults.clear();
    if (unexpected.length > 0) throw new Error(`The game went wrong:\n${unexpected.join("\n")}`);
  }

  stop(): void {
    for (const spy of this.spies) spy.mockRestore();
  }

  private isAllowed(fault: string): boolean {
    return this.allowed.some((it) =>
      typeof it === "string" ? fault.includes(it) : it.test(fault),
    );
  }
}
