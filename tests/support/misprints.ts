import { overflowingTexts, shownTexts } from "../harness/shown";
import { mangledNames } from "./awkwardNames";

/** No text has words joined by an underscore, but nearly every key has. */
const KEY = /[A-Za-z0-9]_[A-Za-z0-9]/;

/** What shows now but cannot be read: a mangled name, a text too long, a key in place of a text. */
export function misprints(): string[] {
  return [
    ...mangledNames().map((it) => `Mangled: ${it}`),
    ...overflowingTexts().map((it) => `Too long: ${it}`),
    ...shownTexts().flatMap((it) => (KEY.test(it) ? `Raw key: ${it}` : [])),
  ];
}
