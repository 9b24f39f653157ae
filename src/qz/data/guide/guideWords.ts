/** The server keeps finished guides as signed words of 32 flags; id 1 is bit 0 of the first. */
const WORD_BITS = 32;
/** The number of words, from the first on, whose flags are never cleared. */
export const SET_ONLY_WORDS = 7;

export function idsIn(words: readonly number[]): number[] {
  const ids = Array.from({ length: words.length * WORD_BITS }, (_, index) => index + 1);
  return ids.filter((id) => (words[wordOf(id)] & maskOf(id)) !== 0);
}

/** The words with the flags written into them, long enough to hold `highestId` too. */
export function withFlags(
  words: readonly number[],
  flags: ReadonlyMap<number, boolean>,
  highestId = 0,
): number[] {
  const length = Math.max(words.length, wordOf(Math.max(highestId, ...flags.keys())) + 1);
  const result = Array.from({ length }, (_, index) => words[index] ?? 0);
  for (const [id, isSet] of flags) {
    const word = wordOf(id);
    if (isSet || word < SET_ONLY_WORDS) result[word] |= maskOf(id);
    else result[word] &= ~maskOf(id);
  }
  return result;
}

function wordOf(id: number): number {
  return Math.floor((id - 1) / WORD_BITS);
}

function maskOf(id: number): number {
  return 1 << ((id - 1) % WORD_BITS);
}
