import { Label, TextInput } from "../../src/engine";
import { g_game } from "../../src/game/globals";
import { pathOf, shownNodes } from "../harness/shown";
import { isMangled } from "./awkwardNames";

/** No text has words joined by an underscore, but nearly every key has. */
const KEY = /[A-Za-z0-9]_[A-Za-z0-9]/;
/** What a text shows when a time or a value is missing, or a divisor is zero. */
const NOTHING = /\b1970(?:年|[-/]\d\d?[-/])|Infinity|\bnull\b/;
const TEXT_TOLD = 80;
const FLAGS = "ui/nation/";

/**
 * The unreadable texts on the screen, each with its fault, and any flags in the edition that must
 * show none.
 */
export function misprints(): string[] {
  return shownNodes().flatMap((node) => {
    if (g_game.is_cn_strict && node.skin?.startsWith(FLAGS)) return `Flag at ${pathOf(node)}`;
    if (!(node instanceof Label)) return [];
    const fault = faultOf(node);
    return fault ? `${fault} at ${pathOf(node)}: ${node.text.slice(0, TEXT_TOLD)}` : [];
  });
}

function faultOf(label: Label): string | undefined {
  if (label.overflows) return "Too long";
  if (label instanceof TextInput) return undefined;
  if (isMangled(label)) return "Mangled";
  if (NOTHING.test(label.text)) return "No value";
  return KEY.test(label.text) && KEY.test(label.plainText) ? "Raw key" : undefined;
}
