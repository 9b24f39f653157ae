import { sumOf } from "../../utils/numbers";

/** The space wanted between the box and a lit control, for the control's brackets. */
const CLEARANCE = 24;

export interface Span {
  top: number;
  bottom: number;
}

interface Placing {
  wanted: number;
  /** The height of the talk box. */
  height: number;
  /** The height of the scene that holds the box. */
  room: number;
  lit: readonly Span[];
  subject?: Span;
}

/**
 * Returns the top of the talk box. The box should cover as little as possible of the lit controls,
 * then of the control that it explains, and then lie as close as possible to the wanted place.
 */
export function clearestTop({ wanted, height, room, lit, subject }: Placing): number {
  const framed = lit.map((it) => ({ top: it.top - CLEARANCE, bottom: it.bottom + CLEARANCE }));
  const spoken = subject ? [subject] : [];
  const covered = (spans: readonly Span[], top: number) =>
    sumOf(spans, (it) => Math.max(0, Math.min(it.bottom, top + height) - Math.max(it.top, top)));
  const beside = [...framed, ...spoken].flatMap((it) => [it.top - height, it.bottom]);
  const tops = [wanted, ...beside].map((top) => Math.max(0, Math.min(top, room - height)));
  return tops.sort(
    (a, b) =>
      Math.round(covered(framed, a) - covered(framed, b)) ||
      Math.round(covered(spoken, a) - covered(spoken, b)) ||
      Math.abs(a - wanted) - Math.abs(b - wanted),
  )[0];
}
