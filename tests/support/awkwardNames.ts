// Names that players do choose. Nothing here needs Node.

import { Label, TextInput } from "../../src/engine";
import { URichLabel } from "../../src/ui_ext";
import type { World } from "../../standin/world/types";
import { pathOf, shownNodes } from "../harness/shown";

/** None is longer than the 18 characters that a name may have, and the long ones have them all. */
export const AWKWARD_NAMES = {
  markup: "[b]A[-]#pxp#\\n[u",
  colour: "[FF0000]Red [Sox]",
  widest: "WWWWWWWWWWWWWWWWWW",
  chinese: "乌鲁木齐天山雪豹职业篮球俱乐部青年队",
  emoji: "🏀🔥👨‍👩‍👧 Zoë 🇧🇷🏆",
};

/** Pieces that `literal` would have broken up. */
const LIVE_MARKUP = ["[b]A[-]", "[FF0000]Red", "[Sox]"];
const HALF_CHARACTER = /\p{Surrogate}/u;

/** Gives every club, arena and player one of the names, in turn. */
export function giveNames(world: World, names = Object.values(AWKWARD_NAMES)): void {
  let turn = 0;
  const next = () => names[turn++ % names.length];
  for (const club of world.clubs) club.name = club.arenaName = next();
  for (const player of world.clubs.flatMap((club) => club.players)) player.name = next();
}

/** The labels that would read a name as markup, or that have cut a character in two. */
export function mangledNames(): string[] {
  return shownNodes()
    .filter((node) => node instanceof Label)
    .filter((label) => !(label instanceof TextInput) && isMangled(label))
    .map((label) => `${pathOf(label)}: ${label.text}`);
}

function isMangled(label: Label): boolean {
  const isUnguarded = LIVE_MARKUP.some((piece) => label.text.includes(piece));
  return (label instanceof URichLabel && isUnguarded) || HALF_CHARACTER.test(label.text);
}
