import { valuesOf } from "../../proto/message";
import { ObjN32, ObjN64 } from "../../proto/msgprotoclass_qz";

export function NewObjN32(value: number | string): ObjN32 {
  return new ObjN32({ Value: Number(value) });
}

export function NewObjN64(value: number | string): ObjN64 {
  return new ObjN64({ Value: String(value) });
}

export function ObjN32ArrayToNumberArray(records: readonly ObjN32[]): number[] {
  return valuesOf(records);
}

/**
 * Returns amounts or times as numbers. Ids may be too large for a number: keep them as text with
 * `valuesOf`.
 */
export function ObjN64ArrayToNumberArray(records: readonly ObjN64[]): number[] {
  return valuesOf(records).map(Number);
}

export function GenSerialArr(start: number, count: number): number[] {
  return Array.from({ length: count }, (_, index) => start + index);
}

/** A random whole number between two others, both included, in either order. */
export function FRandAB(a: number, b: number): number {
  if (!Number.isInteger(a) || !Number.isInteger(b)) {
    console.error(new Error(` !!! ERROR !!! a = ${a}, b = ${b}`));
  }
  const low = Math.floor(Math.min(a, b));
  const high = Math.floor(Math.max(a, b));
  return low + Math.floor(Math.random() * (high - low + 1));
}

/** A deep copy by way of JSON: objects inside it arrive as plain records, without methods. */
export function Clone<T extends object>(source: object, type: new () => T): T {
  return Object.assign(new type(), JSON.parse(JSON.stringify(source)));
}
