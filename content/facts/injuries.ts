import type { Translations } from "../define";

/** The position gives the id, counted from 1. A player can play through the light ones. */
export const INJURIES: { name: Translations; days: [number, number]; light?: true }[] = [
  { name: ["Jammed finger", "手指戳伤"], days: [1, 1], light: true },
  { name: ["Bruised thigh", "大腿挫伤"], days: [1, 2], light: true },
  { name: ["Sore back", "背部酸痛"], days: [1, 3], light: true },
  { name: ["Sprained ankle", "脚踝扭伤"], days: [2, 4] },
  { name: ["Pulled hamstring", "腿筋拉伤"], days: [3, 5] },
  { name: ["Concussion", "脑震荡"], days: [3, 6] },
  { name: ["Dislocated shoulder", "肩关节脱臼"], days: [5, 8] },
  { name: ["Broken wrist", "手腕骨折"], days: [7, 10] },
  { name: ["Torn knee ligament", "膝韧带撕裂"], days: [10, 14] },
];
