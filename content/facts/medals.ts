// The collection of medals, from which their rows, texts and pictures are made.
import { EMedalsAscriptionType as Group } from "../../src/qz/QGameEnum";
import type { Translations } from "../define";
import type { AttributeName, SkillGroup } from "./ratings";

/**
 * A multiple of `GRADES`, so `gradeOf` gives each grade the same share: six levels apiece. It has
 * to stay below 100, because `skillMedalId` leaves two digits for the level.
 */
export const SKILL_LEVELS = 36;
/**
 * Three levels to a grade. It is also the number of ids that `sixMedalId` sets aside for each
 * place, so changing it renumbers the medals of places 2 to 6.
 */
export const BASIC_LEVELS = 18;
/** Every medal passes through this many grades on its way to the top. */
const GRADES = 6;

/**
 * The four groups that have a list of ideas below. A medal in another group would need its own
 * list, a line in `SKILL_MEDALS`, and frames under the names that `skillFrameName` builds.
 */
export type SkillMedalGroup = Group.Attack | Group.Defense | Group.Physical | Group.Potential;

/**
 * A medal as it is written by hand, before it has a number or a group. Texts give English first,
 * then Chinese. The effect fields are all optional, and the compiler doesn't check their
 * combination, but each idea below fills exactly one of `raises`, `bmi`, `aura` and `rating`.
 * `needs` occurs only beside `raises`.
 */
interface MedalIdea {
  name: Translations;
  story: Translations;
  /** The icon that depicts it. */
  emblem: string;
  /**
   * The attributes that it raises, in hundredths of a point for each level. A player's window must
   * list them.
   */
  raises?: Partial<Record<AttributeName, number>>;
  /** What it adds to the player's BMI, in hundredths for each level. */
  bmi?: number;
  /** The attribute that it raises for the player's whole team on the court. */
  aura?: AttributeName;
  /** The rating whose potential it raises. */
  rating?: SkillGroup;
  /** The potential that a player must have to learn it. */
  needs?: [potential: SkillGroup, points: number];
}

export interface SkillMedal extends MedalIdea {
  /**
   * Its place in `SKILL_MEDALS`, counted from 1, so the medal of type 9 is `SKILL_MEDALS[8]`. Ids
   * and icon names are both built from it.
   */
  type: number;
  /**
   * Filled in by `inGroup` from the list that the idea stands in, so the ideas themselves don't
   * repeat it.
   */
  group: SkillMedalGroup;
}

/**
 * The two raises of a medal add up to 60 hundredths a level, or to 70 if it has a `needs`; the
 * defensive and physical lists keep the same balance. At level 36 the 40 of Bullseye comes to 1440
 * hundredths, or 14.4 points of JumpShot3. The attribute names are keys of the game's enum, so
 * they must keep its exact spelling. The order matters too, since types are counted from it.
 */
const ATTACK: MedalIdea[] = [
  {
    name: ["Bullseye", "百步穿杨"],
    story: ["Leave him open out there at your peril.", "三分线外放空他，后果自负。"],
    emblem: "target",
    raises: { JumpShot3: 40, FreeThrow: 20 },
  },
  {
    name: ["Soft Touch", "柔和手感"],
    story: ["His jumpers barely stir the net.", "中距离出手，篮网几乎纹丝不动。"],
    emblem: "feather",
    raises: { JumpShot2: 40, Pullup: 20 },
  },
  {
    name: ["Meteor", "流星暴扣"],
    story: ["He comes down on the rim from a great height.", "从天而降，直砸篮筐。"],
    emblem: "meteor",
    raises: { Layup: 35, Dunk: 25 },
  },
  {
    name: ["King of the Post", "低位之王"],
    story: ["With his back to the basket, he rules.", "背对篮筐，他就是禁区的主人。"],
    emblem: "crown",
    raises: { InsideShot: 35, Hook: 25 },
  },
  {
    name: ["Hawk Eye", "鹰眼"],
    story: ["He sees the open man before anyone else does.", "总能第一个发现空位的队友。"],
    emblem: "eye",
    raises: { Passing: 30, PassVison: 30 },
  },
  {
    name: ["Magician", "魔术手"],
    story: ["Now you see the ball, now you don't.", "球还在眼前，人已到身后。"],
    emblem: "magic-wand",
    raises: { Handing: 35, Driving: 35 },
    needs: ["Playmaking", 80],
  },
  {
    name: ["Cold Blood", "冷血杀手"],
    story: ["The louder the arena, the calmer he is.", "球馆越喧闹，他的手越稳。"],
    emblem: "snowflake",
    raises: { FreeThrow: 40, FadeAway: 30 },
    needs: ["OutsideScoring", 80],
  },
  {
    name: ["Conductor", "进攻指挥"],
    story: ["An aura: the offense plays to his beat.", "光环：全队的进攻都跟着他的节拍。"],
    emblem: "music-notes",
    aura: "PassVison",
  },
];

/**
 * These become types 9 to 15, following the eight of `ATTACK`. As in the attacking and physical
 * lists, the aura comes last; it names an attribute but no amount, as the step for auras is the
 * shared `AURA_STEP`.
 */
const DEFENCE: MedalIdea[] = [
  {
    name: ["Shadow", "如影随形"],
    story: ["Wherever his man turns, he's there.", "无论对手转向哪里，他都已等在那里。"],
    emblem: "ghost",
    raises: { OutsideDef: 40, ShotContest: 20 },
  },
  {
    name: ["Stone Wall", "铜墙铁壁"],
    story: ["Nobody backs him down.", "没有人能把他顶开。"],
    emblem: "wall",
    raises: { InsideDef: 40, Charge: 20 },
  },
  {
    name: ["No-Fly Zone", "禁飞区"],
    story: ["Shots go up and come right back down.", "球刚出手，就被原路扇回。"],
    emblem: "prohibit",
    raises: { Block: 45, ShotContest: 25 },
    needs: ["InsideDefense", 80],
  },
  {
    name: ["Cat Burglar", "灵猫探爪"],
    story: ["One loose dribble is all that he needs.", "一次运球松懈，就足够他得手。"],
    emblem: "cat",
    raises: { Steal: 40, React: 20 },
  },
  {
    name: ["Magnet", "篮板磁石"],
    story: ["Every miss seems drawn to his hands.", "投失的球总像被吸进他的手里。"],
    emblem: "magnet",
    raises: { Rebounding: 35, BoxOut: 25 },
  },
  {
    name: ["Lighthouse", "防线灯塔"],
    story: ["He watches the whole floor and covers for all.", "洞察全场，随时为队友补位。"],
    emblem: "lighthouse",
    raises: { HelpDefence: 30, React: 30 },
  },
  {
    name: ["Anchor", "定海神针"],
    story: ["An aura: the defense holds as long as he does.", "光环：有他在，防线就不会乱。"],
    emblem: "anchor",
    aura: "HelpDefence",
  },
];

/**
 * Types 16 to 21. Mountain is the one medal that works through `bmi` instead of an attribute: 8
 * hundredths a level make 2.88 at level 36. Its story therefore spells out the effect on training,
 * which a list of raised attributes couldn't show.
 */
const PHYSICAL: MedalIdea[] = [
  {
    name: ["Lightning", "疾风闪电"],
    story: ["First up the floor, and first back.", "快攻第一个到，退防第一个回。"],
    emblem: "lightning",
    raises: { Speed: 40, Layup: 20 },
  },
  {
    name: ["Cast Iron", "钢筋铁骨"],
    story: ["Running into his screen is a mistake made once.", "撞上他的掩护，没人想试第二次。"],
    emblem: "barbell",
    raises: { Strength: 40, BoxOut: 20 },
  },
  {
    name: ["Second Wind", "永动机"],
    story: ["As fresh in the fourth as in the first.", "第四节依然像开场一样精力充沛。"],
    emblem: "heartbeat",
    raises: { Stamina: 40, OutsideDef: 20 },
  },
  {
    name: ["Jackrabbit", "弹簧腿"],
    story: ["He has jumped twice before others have landed.", "别人还没落地，他已二次起跳。"],
    emblem: "rabbit",
    raises: { OffensiveRebound: 35, Dunk: 35 },
    needs: ["Rebounding2", 80],
  },
  {
    name: ["Mountain", "巍然如山"],
    story: [
      "Heavy players train faster in the post, and slower on the ball.",
      "体重越大，低位训练越快，控球和领防训练越慢。",
    ],
    emblem: "mountains",
    bmi: 8,
  },
  {
    name: ["Bonfire", "燃烧斗志"],
    story: ["An aura: beside him, nobody admits to being tired.", "光环：在他身边，没有人会喊累。"],
    emblem: "campfire",
    aura: "Stamina",
  },
];

/**
 * One medal for each of the six ratings in `POTENTIAL_OF`, types 22 to 27. The compiler would
 * accept a missing or repeated rating, so keep the match by hand. An idea names just the rating
 * and holds no amount.
 */
const POTENTIAL: MedalIdea[] = [
  {
    rating: "OutsideScoring",
    name: ["Shooting Star", "射手新星"],
    story: ["There is no telling how far his range will grow.", "他的射程还远未到极限。"],
    emblem: "shooting-star",
  },
  {
    rating: "OutsideDefense",
    name: ["Young Hound", "外线猎犬"],
    story: ["He will learn to hunt down any guard.", "假以时日，任何后卫都甩不掉他。"],
    emblem: "dog",
  },
  {
    rating: "InsideScoring",
    name: ["Late Bloomer", "大器晚成"],
    story: ["His game at the rim is only beginning to grow.", "他的篮下功夫才刚刚起步。"],
    emblem: "plant",
  },
  {
    rating: "InsideDefense",
    name: ["Rising Tower", "禁区高塔"],
    story: ["Stone by stone, he is becoming a fortress.", "一砖一石，终将筑成堡垒。"],
    emblem: "castle-turret",
  },
  {
    rating: "Playmaking",
    name: ["Mastermind", "球场大脑"],
    story: ["Every game teaches him more.", "每一场比赛都让他更懂篮球。"],
    emblem: "brain",
  },
  {
    rating: "Rebounding2",
    name: ["Lift-Off", "一飞冲天"],
    story: ["He has not found his ceiling on the boards.", "争抢篮板，他还没摸到自己的上限。"],
    emblem: "rocket-launch",
  },
];

/**
 * Copies each idea and adds the group, which leaves the lists above untouched. The copy is
 * shallow: a medal's `raises` is the same object as its idea's, so changing one changes the other.
 */
const inGroup = (group: SkillMedalGroup, ideas: MedalIdea[]) =>
  ideas.map((idea) => ({ ...idea, group }));

/**
 * Types are numbered after the four lists are joined, so they run on from group to group:
 * Conductor is 8, Shadow 9 and Lift-Off 27. An idea inserted or moved anywhere but at the very end
 * shifts the types after it, and with them the medal ids and icon names. A new one that must not
 * disturb the others belongs at the end of `POTENTIAL`.
 */
export const SKILL_MEDALS: SkillMedal[] = [
  ...inGroup(Group.Attack, ATTACK),
  ...inGroup(Group.Defense, DEFENCE),
  ...inGroup(Group.Physical, PHYSICAL),
  ...inGroup(Group.Potential, POTENTIAL),
].map((medal, index) => ({ ...medal, type: index + 1 }));

/** Hundredths of a point for each level. */
export const AURA_STEP = 10;

/** The six-attribute medals of places 1 to 6. The client knows each one's topic and picture. */
export const SIX_MEDALS: { rating: SkillGroup; topic: string; picture: string }[] = [
  { rating: "OutsideScoring", topic: "aktout", picture: "honorskill_4_01" },
  { rating: "OutsideDefense", topic: "defout", picture: "honorskill_4_04" },
  { rating: "InsideScoring", topic: "aktin", picture: "honorskill_4_02" },
  { rating: "InsideDefense", topic: "defin", picture: "honorskill_4_05" },
  { rating: "Rebounding2", topic: "reb", picture: "honorskill_4_03" },
  { rating: "Playmaking", topic: "plmk", picture: "honorskill_4_06" },
];

/** The id reads as the type followed by the level. */
export function skillMedalId(type: number, level: number): number {
  // Type 9 at level 36 is 936. The last two digits are the level and the rest is the type, which
  // holds for levels up to 99.
  return 100 * type + level;
}

/** Ids 0 and 1 mean that there is no medal. Place 1 shares its ids with the basic medal. */
export function sixMedalId(place: number, level: number): number {
  // Each place takes a block of 18 ids: place 1 has 2 to 19, place 2 has 20 to 37, and place 6
  // ends at 109. Levels must run from 1 to `BASIC_LEVELS`, as level 0 of place 2 would give 19,
  // which is already place 1 at level 18.
  return 1 + BASIC_LEVELS * (place - 1) + level;
}

/**
 * Goes through `sixMedalId` so that the shared ids can't drift apart: level 1 is 2 and level 18 is
 * 19.
 */
export function basicMedalId(level: number): number {
  return sixMedalId(1, level);
}

/** From 1 to `GRADES`. */
export function gradeOf(level: number, topLevel: number): number {
  // Rounding up puts the last level of a grade still inside it: of 36 levels, level 6 gives 1 and
  // level 7 gives 2; of 18, level 3 gives 1 and level 4 gives 2. Multiplying before dividing keeps
  // those borders exact. Level 0 would give grade 0, so levels start from 1.
  return Math.ceil((level * GRADES) / topLevel);
}

/**
 * Takes the type, not the medal id, so all levels of a medal share one icon. The frame is what
 * shows the grade.
 */
export function skillIconName(type: number): string {
  return `skill_${type}`;
}

/**
 * The group goes into the name as its enum value, not as its member's name. With grades from
 * `gradeOf`, each group needs six frames.
 */
export function skillFrameName(group: SkillMedalGroup, grade: number): string {
  return `frame_${group}_${grade}`;
}
