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

  // A match that has been played keeps the names of its day.
  const named = world.clubs.flatMap((club) => [club, ...club.players]);
  const nameOf = new Map(named.map(({ id, name }) => [id, name]));
  for (const side of world.matches.flatMap((match) => match.played?.setup.sides ?? [])) {
    side.name = nameOf.get(side.clubId) ?? side.name;
    for (const player of side.players) player.name = nameOf.get(player.id) ?? player.name;
  }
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

/** Taps that turn a screen to its further pages with names. */
export const NAME_PAGES: Record<string, string[]> = {
  UITeamPlayers: [
    "basketballer_bg/tab_fun/item3",
    "basketballer_bg/tab_fun/item2",
    ...[1, 0].flatMap((view) => [
      "basketballer_tap03/btn_now",
      `basketballer_tap03/lst_btn/#${view}`,
    ]),
  ],
  UIChallengeResult: ["challenge_tips_bg/tab_page/#1", "challenge_tips_bg/tab_page/#2"],
  UIMatchDataOpen: ["match_data_bg/tab_page/#1"],
};
