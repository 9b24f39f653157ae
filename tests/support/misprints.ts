import { Label, TextInput } from "../../src/engine";
import { pathOf, shownNodes } from "../harness/shown";
import { isMangled } from "./awkwardNames";

/** No text has words joined by an underscore, but nearly every key has. */
const KEY = /[A-Za-z0-9]_[A-Za-z0-9]/;
const TEXT_TOLD = 80;

/** What shows now but cannot be read: a mangled name, a text too long, a key in place of a text. */
export function misprints(): string[] {
  return shownNodes().flatMap((node) => {
    if (!(node instanceof Label)) return [];
    const fault = faultOf(node);
    return fault ? `${fault} at ${pathOf(node)}: ${node.text.slice(0, TEXT_TOLD)}` : [];
  });
}

function faultOf(label: Label): string | undefined {
  if (label.overflows) return "Too long";
  if (label instanceof TextInput) return undefined;
  if (isMangled(label)) return "Mangled";
  return KEY.test(label.text) && KEY.test(label.plainText) ? "Raw key" : undefined;
}
