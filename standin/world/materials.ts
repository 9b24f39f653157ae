import { type Grade, MATERIALS } from "../../content/facts/materials";
import type { MaterialList } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { type ClubMoment, clubState } from "./state";

/** The least that an established club has of each kind. Some kinds have a multiple of it. */
const SAVINGS: Record<Grade, number> = { bronze: 8, silver: 3, gold: 0, master: 1 };

/** The club's experience medals, counted by their kind. */
export const materials = clubState("materials", ({ club }): Record<number, number> => {
  const saved = club.established ? MATERIALS : [];
  return Object.fromEntries(saved.map(({ id, grade }) => [id, SAVINGS[grade] * (1 + (id % 4))]));
});

/** A negative `count` takes away. */
export function addMaterial(at: ClubMoment, kind: number, count: number): void {
  const owned = materials(at);
  owned[kind] = (owned[kind] ?? 0) + count;
}

export function materialList(at: ClubMoment): MessageInit<MaterialList> {
  const owned = Object.entries(materials(at)).filter(([, count]) => count > 0);
  return { MaterialArray: owned.map(([kind, count]) => ({ Tid: Number(kind), Num: count })) };
}
