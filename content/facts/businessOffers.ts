/*
 * Holds the catalogue of business offers as plain data. An entry joins texts in two languages to a
 * player attribute, an emblem and a pair of colours. There are eight entries, and nothing here
 * checks that their attributes differ, so compare a new entry with the others by hand.
 */
import { EPlayerAttr } from "../../src/qz/QGameEnum";
import type { Translations } from "../define";

export interface BusinessOffer {
  /**
   * English first, then Chinese. Both are plain strings, so the compiler does not notice a swapped
   * pair.
   */
  name: Translations;
  about: Translations;
  /** Decides the pay, and improves in the players who take part. Each offer has a different one. */
  attribute: EPlayerAttr;
  /**
   * An icon name such as `users-three`. Its type is `string`, so a misspelt name still compiles.
   */
  emblem: string;
  /**
   * The labels only document the order: in the first offer `#F28C45` is the light colour and
   * `#D9561C` the dark one.
   */
  colors: [light: string, dark: string];
}

/** The first is the one that a new club is introduced with. */
export const BUSINESS_OFFERS: BusinessOffer[] = [
  {
    name: ["Meet the fans", "球迷见面会"],
    about: ["A shootaround with the club's first fans.", "和球队的第一批球迷一起投篮。"],
    attribute: EPlayerAttr.JumpShot2,
    emblem: "users-three",
    colors: ["#F28C45", "#D9561C"],
  },
  {
    name: ["Three-point contest", "三分大赛"],
    about: ["A mall wants sharpshooters for its anniversary.", "一家商场想请神射手为周年庆助阵。"],
    attribute: EPlayerAttr.JumpShot3,
    emblem: "target",
    colors: ["#F2665F", "#C93030"],
  },
  {
    name: ["Youth camp", "少年训练营"],
    about: ["Teach the town's kids to share the ball.", "教城里的孩子们学会分享球。"],
    attribute: EPlayerAttr.Passing,
    emblem: "student",
    colors: ["#5DBB4C", "#2F8424"],
  },
  {
    name: ["Streetball show", "街球表演"],
    about: [
      "The crowd at the harbor court comes for fancy dribbling.",
      "港口球场的观众最爱看花式运球。",
    ],
    attribute: EPlayerAttr.Handing,
    emblem: "basketball",
    colors: ["#F2B13A", "#D97F12"],
  },
  {
    name: ["Sneaker commercial", "球鞋广告"],
    about: [
      "Forty takes of the perfect layup, in new shoes.",
      "穿上新鞋，把完美的上篮拍上四十遍。",
    ],
    attribute: EPlayerAttr.Layup,
    emblem: "sneaker-move",
    colors: ["#3E9DF0", "#1C63C4"],
  },
  {
    name: ["Charity game", "慈善赛"],
    about: [
      "A sponsor donates for every basket scored in the paint.",
      "禁区内每进一球，赞助商都会捐款。",
    ],
    attribute: EPlayerAttr.InsideShot,
    emblem: "hand-heart",
    colors: ["#F07BB0", "#C93F82"],
  },
  {
    name: ["Defense clinic", "防守讲堂"],
    about: [
      "Show school coaches how players stay in front of their man.",
      "向学校教练示范如何防住对手。",
    ],
    attribute: EPlayerAttr.OutsideDef,
    emblem: "chalkboard-teacher",
    colors: ["#35BDB2", "#14857E"],
  },
  {
    name: ["Movie cameo", "电影客串"],
    about: [
      "A director needs real big men to fight for the boards.",
      "导演需要真正的大个子来拼抢篮板。",
    ],
    attribute: EPlayerAttr.Rebounding,
    emblem: "film-slate",
    colors: ["#9B6BEE", "#6239B3"],
  },
];
