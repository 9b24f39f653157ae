import { EBoxScoreType, EPostion } from "../../src/qz/QGameEnum";
import type { Translations } from "../define";
import { seededRandom } from "../tables/lib/random";
import { FIXED_SQUADS } from "./fixedSquads";
import { randomLook } from "./looks";

/** The id of the first chapter and of its first stage, which the introduction plays. */
const FIRST_ID = 1001;

/** Chosen so that no two opponents in a chapter have the same mark in their logos. */
const FIRST_LOOK_SEED = 10_569;

interface ChapterSource {
  name: Translations;
  story: Translations;
  /** A picture of the icon set, and the colour behind it. */
  emblem: [icon: string, color: string];
  opponents: Translations[];
}

const SOURCES: ChapterSource[] = [
  {
    name: ["Street Courts", "街头球场"],
    story: ["Chain nets, no referees. Every club starts here.", "铁链篮网，没有裁判，从这里起步。"],
    emblem: ["basketball", "#E8702A"],
    opponents: [
      ["Corner Kids", "街角少年"],
      ["Lunch Breakers", "午休小队"],
      ["Rooftop Runners", "天台飞人"],
      ["Dockside Crew", "码头工友"],
      ["Night Owls", "夜猫子"],
      ["Blacktop Kings", "街球之王"],
    ],
  },
  {
    name: ["Campus Circuit", "校园巡回赛"],
    story: ["Young legs, loud gyms and plays run by the book.", "年轻气盛，球馆沸腾，打法规矩。"],
    emblem: ["graduation-cap", "#3B9A2E"],
    opponents: [
      ["Maple High", "枫叶高中"],
      ["Lakeview Prep", "湖景预科"],
      ["Art School", "美术学院"],
      ["Northgate Tech", "北门理工"],
      ["Naval Academy", "航海学院"],
      ["Old Ivy", "常青学府"],
    ],
  },
  {
    name: ["City Series", "城市系列赛"],
    story: [
      "The city's company teams defend their home floor.",
      "城里的职工劲旅不会轻易让出主场。",
    ],
    emblem: ["buildings", "#2482DC"],
    opponents: [
      ["Trolley Depot", "电车车队"],
      ["Market Vendors", "集市商会"],
      ["Fire Department", "消防队"],
      ["Steel Works", "钢铁厂"],
      ["Airport Jets", "机场飞翼"],
      ["City Select", "城市精英"],
    ],
  },
  {
    name: ["National Tour", "全国巡回赛"],
    story: [
      "Long roads and full-time professionals, coast to coast.",
      "长途跋涉，迎战全国的职业球队。",
    ],
    emblem: ["bus", "#8A55D6"],
    opponents: [
      ["Prairie Riders", "草原骑士"],
      ["Canyon Hawks", "峡谷猎鹰"],
      ["Glacier Bears", "冰川巨熊"],
      ["Desert Vipers", "沙漠蝰蛇"],
      ["Coastal Storm", "海岸风暴"],
      ["Capital Guard", "首都卫士"],
    ],
  },
  {
    name: ["World Stage", "世界舞台"],
    story: [
      "The best of every continent, and then the best of all time.",
      "先战各大洲的强队，再战历代传奇。",
    ],
    emblem: ["globe-hemisphere-west", "#C98700"],
    opponents: [
      ["Pacific Stars", "太平洋之星"],
      ["Andes United", "安第斯联队"],
      ["Savanna Giants", "草原巨人"],
      ["Eastern Dragons", "东方巨龙"],
      ["Alpine Elite", "阿尔卑斯精英"],
      ["The Legends", "传奇明星队"],
    ],
  },
];

export const CHAPTERS = SOURCES.map((source, index) => ({
  ...source,
  id: FIRST_ID + index,
  number: index + 1,
}));

/** In the order in which they are played. Each opponent is a little better than the last. */
export const STAGES = CHAPTERS.flatMap((chapter) =>
  chapter.opponents.map((name, place) => ({ chapter, name, place })),
).map((stage, index) => ({
  ...stage,
  id: FIRST_ID + index,
  squad: FIXED_SQUADS[index],
  look: randomLook(seededRandom(FIRST_LOOK_SEED + index)),
}));

export type Stage = (typeof STAGES)[number];

/** The kinds of condition for a star: the rows of `require_type`. */
export enum Condition {
  Win = 1,
  WinBy,
  ConcedeAtMost,
  TeamTotal,
  StarterTotal,
}

/** What a condition can count. */
export const COUNTED: [EBoxScoreType, Translations][] = [
  [EBoxScoreType.PTS, ["points", "分"]],
  [EBoxScoreType.F3PM, ["three-pointers", "记三分球"]],
  [EBoxScoreType.AST, ["assists", "次助攻"]],
  [EBoxScoreType.STL, ["steals", "次抢断"]],
  [EBoxScoreType.BLK, ["blocks", "次盖帽"]],
  [EBoxScoreType.OREB, ["offensive rebounds", "个进攻篮板"]],
  [EBoxScoreType.DREB, ["defensive rebounds", "个防守篮板"]],
];

export const STARTERS: [EPostion, Translations][] = [
  [EPostion.PG, ["point guard", "控球后卫"]],
  [EPostion.SG, ["shooting guard", "得分后卫"]],
  [EPostion.SF, ["small forward", "小前锋"]],
  [EPostion.PF, ["power forward", "大前锋"]],
  [EPostion.C, ["center", "中锋"]],
];
