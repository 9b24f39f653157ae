/**
 * The argument lists of the game events that carry any. Each feature adds its own in a file of
 * `payloads/`, which nothing needs to import.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface GameEventPayloads {}
