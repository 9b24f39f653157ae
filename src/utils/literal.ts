/** The word joiner. It has no width, so a marked text looks the same on any label. */
export const LITERAL_MARK = "\u2060";

/**
 * Keeps a rich label from reading any of the text as markup, and `TR` from finding a placeholder in
 * it. Use this for every text from outside, such as a club's name, a comment or a mail, that goes
 * to a rich label or into `TR`. The result is for showing only: never send, store or compare it.
 */
export function literal(text: string): string {
  return text.replace(/[[#\\{](?!\u2060)/g, `$&${LITERAL_MARK}`);
}
