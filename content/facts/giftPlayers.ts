import type { Translations } from "../define";
import type { Position } from "./ratings";

export interface GiftPlayer {
  /** His row of `playerview`. */
  id: number;
  name: Translations;
  position: Position;
  age: number;
  height: number;
  bmi: number;
  overall: number;
  potential: number;
}

/** The players who are given as login gifts. */
// biome-ignore format: one player a line
export const LOGIN_PLAYERS: GiftPlayer[] = [
  { id: 1, name: ["Theo Marsh", "泰奥·马什"], position: "SG", age: 21, height: 194, bmi: 2320, overall: 54, potential: 68 },
  { id: 2, name: ["Idris Vale", "伊德里斯·韦尔"], position: "PF", age: 20, height: 206, bmi: 2510, overall: 60, potential: 82 },
];

/** Nobody else has their surnames. Their first names are common ones. */
export const GIFT_SURNAMES = LOGIN_PLAYERS.map(({ name: [english, chinese] }) => ({
  English: english.split(" ")[1],
  Chinese: chinese.split("·")[1],
}));

export const giftPlayerKey = (id: number) => `gift_player${id}`;
