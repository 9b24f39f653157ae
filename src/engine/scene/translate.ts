import type { Sprite } from "../display/Sprite";

interface FixedText {
  property: string;
  key: string;
  /** The value that the property last got from its key. */
  shown: unknown;
}

/** Gives the text of a language key. */
export type Translator = (key: string) => string;

const fixedTexts = new WeakMap<Sprite, FixedText[]>();
let translator: Translator | undefined;

export function setTranslator(value: Translator | undefined): void {
  translator = value;
}

export function bindTexts(node: Sprite, keys: Record<string, string>): void {
  const texts = Object.entries(keys).map(([property, key]) => ({
    property,
    key,
    shown: Reflect.get(node, property),
  }));
  fixedTexts.set(node, texts);
  translate(node);
}

/** Looks up the fixed texts of a subtree again. Those that code has replaced are left alone. */
export function retranslate(node: Sprite): void {
  translate(node);
  for (const child of node.children) retranslate(child);
}

function translate(node: Sprite): void {
  if (!translator) return;
  for (const text of fixedTexts.get(node) ?? []) {
    if (Reflect.get(node, text.property) !== text.shown) continue;
    text.shown = translator(text.key);
    Reflect.set(node, text.property, text.shown);
  }
}
