/*
 * Checks the texts of all sources and encodes them into one compressed file per group, with an
 * object of texts for each language code. The checks run over the merged sources before anything
 * is encoded, so a single faulty text fails the build.
 */
import type { TextFile, Texts, Translations } from "../../content/define";
import { compress, type Outputs } from "./files";
import { ContentError, merge, type Source } from "./sources";

const LANGUAGE_FILES: Record<TextFile, string> = {
  startup: "shell/lang/client_ui_strings2.bin",
  notice: "lang/notice.bin",
  country: "lang/country_name.bin",
  game: "lang/client_ui_strings.bin",
};

function placeholders(text: string): string {
  // Order and repetition do not count: "{0} {1} {0}" and "{1}{0}" both give "{0} {1}". The word
  // "none" keeps the error message readable.
  return [...new Set(text.match(/\{\d+\}/g))].sort().join(" ") || "none";
}

function check(key: string, { file, value: [english, chinese] }: Source<Translations>): void {
  if (!english) throw new ContentError(file, `"${key}" has no English text`);
  if (!chinese) throw new ContentError(file, `"${key}" has no Chinese text`);
  if (placeholders(english) === placeholders(chinese)) return;
  throw new ContentError(
    file,
    `the placeholders of "${key}" differ: ${placeholders(english)} in English, ${placeholders(chinese)} in Chinese`,
  );
}

function encode(entries: [string, Translations][]): Uint8Array {
  const EN = Object.fromEntries(entries.map(([key, [english]]) => [key, english]));
  const CN = Object.fromEntries(entries.map(([key, [, chinese]]) => [key, chinese]));
  return compress(Buffer.from(JSON.stringify({ EN, CN, TG: CN })));
}

export interface Languages {
  outputs: Outputs;
  keys: Set<string>;
}

export function buildLanguages(sources: Source<Texts>[]): Languages {
  // Merging across the groups makes a key unique in the whole game, not just within its file.
  const all = merge(sources.map(({ file, value }) => ({ file, value: value.entries })));
  for (const [key, source] of all) check(key, source);

  const outputs: Outputs = new Map();
  for (const [kind, path] of Object.entries(LANGUAGE_FILES)) {
    // A group without sources still gets its file, with empty objects.
    const own = sources.filter(({ value }) => value.file === kind);
    outputs.set(path, encode(own.flatMap(({ value }) => Object.entries(value.entries))));
  }
  return { outputs, keys: new Set(all.keys()) };
}
