// Names that users do choose. Nothing here needs Node.

import type { Label } from "../../src/engine";
import { URichLabel } from "../../src/ui_ext";
import type { World } from "../../standin/world/types";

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
/** Where the features keep what a user has chosen or written. */
const USERS_FIELDS = ["name", "arenaName", "Name", "announcement", "Content"];

/** Gives every club, arena and player one of the names, in turn. */
export function giveNames(world: World, names = Object.values(AWKWARD_NAMES)): void {
  const next = inTurn(names);
  for (const club of world.clubs) club.name = club.arenaName = next();
  for (const player of world.clubs.flatMap((club) => club.players)) player.name = next();

  // A match that has been played keeps its own copy of the names.
  const named = world.clubs.flatMap((club) => [club, ...club.players]);
  const nameOf = new Map(named.map(({ id, name }) => [id, name]));
  for (const side of world.matches.flatMap((match) => match.played?.setup.sides ?? [])) {
    side.name = nameOf.get(side.clubId) ?? side.name;
    for (const player of side.players) player.name = nameOf.get(player.id) ?? player.name;
  }
}

/** Likewise for unions, prospects and messages, some of which are there only after a sign-in. */
export function giveOtherNames(world: World, names = Object.values(AWKWARD_NAMES)): void {
  const next = inTurn(names);
  const rewrite = (data: unknown): void => {
    if (typeof data !== "object" || data === null) return;
    for (const [field, value] of Object.entries(data)) {
      if (typeof value !== "string") rewrite(value);
      else if (USERS_FIELDS.includes(field)) Object.assign(data, { [field]: next() });
    }
  };
  rewrite([world, ...world.clubs].map(({ state }) => state));
}

function inTurn(names: readonly string[]): () => string {
  let turn = 0;
  return () => names[turn++ % names.length];
}

/** Whether the label would read a name as markup, or has cut a character in two. */
export function isMangled(label: Label): boolean {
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
