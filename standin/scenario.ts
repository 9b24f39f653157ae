import { parseArgs } from "node:util";
import { SEASON_DAYS } from "../content/facts/season";

interface Setting<Value> {
  usual: Value;
  /** Without it, the command line does not offer the setting. */
  help?: string;
  /** What follows the option on the command line; a switch has nothing. */
  argument?: { shape: string; values: readonly Value[] };
}

const flag = (help?: string): Setting<boolean> => ({ usual: false, help });

function oneOf<const Value extends string>(values: Value[], help: string): Setting<Value> {
  return { usual: values[0], help, argument: { shape: values.join("|"), values } };
}

function upTo(last: number, usual: number, help: string): Setting<number> {
  const values = Array.from({ length: last }, (_, index) => index + 1);
  return { usual, help, argument: { shape: `1..${last}`, values } };
}

/** A line here is a field of `Scenario` and an option of `npm start`. */
const SETTINGS = {
  day: upTo(SEASON_DAYS, 9, "the day of the season; a later day moves the kept world forward"),
  club: oneOf(["established", "new"], "take over a club with a history, or found one"),
  noGuides: flag("a new club has been through the introduction already"),
  supporter: flag("the club has a supporter membership"),
  luxuryTax: flag("the club's wages are high enough to be taxed"),
  nationalCup: flag("the club plays in the national cup"),
  everyMail: flag("the club's mailbox holds a mail of every kind"),
  union: flag("the club leads a union"),
  /**
   * Begins in the last minutes of the day's league round, or for a new club just before the round.
   * Otherwise, the world begins some hours earlier. `npm start` always sets this.
   */
  matchUnderWay: flag(),
};

/** Where a world begins. Features read it as `world.scenario`. */
export type FullScenario = { [Name in keyof typeof SETTINGS]: (typeof SETTINGS)[Name]["usual"] };
export type Scenario = Partial<FullScenario>;

const settings = Object.entries(SETTINGS) as [keyof Scenario, Setting<unknown>][];
const offered = settings.filter(([, { help }]) => help);

/** The scenario among other options, with the usual value of whatever is not given. */
export function fullScenario(options: Scenario): FullScenario {
  const fields = settings.map(([name, { usual }]) => [name, options[name] ?? usual]);
  return Object.fromEntries(fields);
}

/**
 * Whether a world that began with the options `begun` fits the options `asked`, apart from the day.
 */
export function suits(begun: FullScenario, asked: Scenario): boolean {
  return settings.every(([name]) => name === "day" || (asked[name] ?? begun[name]) === begun[name]);
}

const optionOf = (name: string) => `--${name.replace(/[A-Z]/g, "-$&").toLowerCase()}`;

export function scenarioHelp(): string {
  const lines = offered.map(([name, { help, argument, usual }]) => {
    const option = `${optionOf(name)} ${argument?.shape ?? ""}`;
    return `  ${option.padEnd(26)}${help}${argument ? ` (new worlds: ${usual})` : ""}`;
  });
  return lines.join("\n");
}

/** Reads a command line. Throws an error that explains a mistake in one line. */
export function parseScenario(args: string[]): Scenario {
  const options = Object.fromEntries(
    offered.map(([name, { argument }]) => [
      optionOf(name).slice(2),
      { type: argument ? "string" : "boolean" } as const,
    ]),
  );
  const { tokens } = parseArgs({ args, options, strict: false, tokens: true });
  const fields = tokens.map((token) => {
    const found = offered.find(([name]) => "rawName" in token && optionOf(name) === token.rawName);
    if (!found || token.kind !== "option") throw new Error(`Unknown option ${args[token.index]}`);
    const [name, { argument }] = found;
    if (!argument && token.value === undefined) return [name, true];
    const value = argument?.values.find((it) => String(it) === token.value);
    if (value !== undefined) return [name, value];
    throw new Error(`${token.rawName} takes ${argument?.shape ?? "no value"}`);
  });
  return Object.fromEntries(fields);
}
