import type { Translations } from "../content/define";

/** The server is not told a user's language, so the clubs without a user go by what he writes. */
export function inLanguageOf(written: string, [english, chinese]: Translations): string {
  return /\p{Script=Han}/u.test(written) ? chinese : english;
}
