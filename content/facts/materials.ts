import type { Translations } from "../define";
import { SKILL_GROUPS, type SkillGroup } from "./ratings";

export type Grade = "bronze" | "silver" | "gold" | "master";

export const GRADE_NAMES: Record<Grade, Translations> = {
  bronze: ["Bronze", "铜"],
  silver: ["Silver", "银"],
  gold: ["Gold", "金"],
  master: ["Master", "大师"],
};

const COMMON_GRADES: Grade[] = ["bronze", "silver", "gold"];

/**
 * The 24 experience medals, in the order that puts one skill on each row of the item bag: three
 * grades of every skill, then the six master medals. `id` is both the row id and the item kind.
 */
export const MATERIALS: { id: number; skill: SkillGroup; grade: Grade }[] = [
  ...SKILL_GROUPS.flatMap((skill) => COMMON_GRADES.map((grade) => ({ skill, grade }))),
  ...SKILL_GROUPS.map((skill) => ({ skill, grade: "master" as const })),
].map((material, index) => ({ id: index + 1, ...material }));
