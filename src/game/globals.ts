// biome-ignore lint/plugin/imports: a type only, so this module stays a leaf
import type { QGame } from "../qz/QGame";

export type TextArgument = string | number;

/** The one game object. It exists from the moment that start-up constructs it. */
export let g_game: QGame;

export function setGame(game: QGame): void {
  g_game = game;
}

/** The text of a language key, with "{0}", "{1}" and so on replaced by the arguments. */
export function TR(key: string, ...args: TextArgument[]): string {
  return g_game.language.TextArray(key, args);
}

export function TRArray(key: string, args: readonly TextArgument[]): string {
  return g_game.language.TextArray(key, args);
}
