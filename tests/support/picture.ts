// Records what the user sees, so that two moments can be compared.

import { DAY, HOUR, MINUTE } from "../../content/facts/season";
import { Button, HSlider, Label, Panel, type Sprite } from "../../src/engine";
import { pathOf, shownNodes, textOf } from "../harness/shown";

/** The looks of each control that shows something, by its path. */
export type Picture = ReadonlyMap<string, string>;

export interface Difference {
  path: string;
  before: string;
  after: string;
}

/** Not compared: tips come and go by themselves, and a face is identified by the name beside it. */
const IGNORED = /^(messagetip|tip_layer|waitting|bulletin_layer)|spt_head\d/i;
const SCROLLED = "(scrolled by";
/** How many seconds a clock may run on between two pictures. */
const LEEWAY_S = 240;

export function takePicture(): Picture {
  const picture = new Map<string, string>();
  for (const node of shownNodes()) {
    const path = pathOf(node);
    const looks = IGNORED.test(path) ? "" : looksOf(node);
    if (!looks) continue;
    let place = path;
    for (let count = 1; picture.has(place); count++) place = `${path}[${count}]`;
    picture.set(place, looks);
  }
  return picture;
}

function looksOf(node: Sprite): string {
  const { value, max } = node instanceof Panel ? node.scrollBar : { value: 0, max: 0 };
  const [scrolled, beyond] = [value, max].map(Math.round);
  return [
    node instanceof Label && textOf(node).trim(),
    node.skin && `<${node.skin}>`,
    node instanceof Button && node.selected && "(selected)",
    node instanceof HSlider && `(at ${node.value})`,
    // The length of what lies out of view, as a list shows only a part of its items.
    beyond > 0 && `(${beyond} beyond)`,
    scrolled > 0 && `${SCROLLED} ${scrolled})`,
    (node.gray || node.disabled) && "(grey)",
  ]
    .filter(Boolean)
    .join(" ");
}

/**
 * What differs between two pictures, except for clocks and countdowns that have run on. `still` is
 * a later picture of the same screen as `after`: whatever differs between these two moves by
 * itself, and is left out.
 */
export function compare(before: Picture, after: Picture, still: Picture = after): Difference[] {
  const differences = [...new Set([...before.keys(), ...after.keys()])]
    .map((path) => ({ path, before: before.get(path) ?? "", after: after.get(path) ?? "" }))
    .filter(
      (it) => it.after === (still.get(it.path) ?? "") && !sameButForTime(it.before, it.after),
    );
  // A list that is scrolled to another place shows other cells, which are no differences of their
  // own.
  const lists = differences
    .filter((it) => it.after && (it.before + it.after).includes(SCROLLED))
    .map(({ path }) => `${path}/`);
  return differences.filter(({ path }) => !lists.some((list) => path.startsWith(list)));
}

/** A line for each kind of control, with all cells of a list in one. */
export function inWords(differences: readonly Difference[]): string[] {
  const kinds = new Map<string, string[]>();
  for (const { path, before, after } of differences) {
    const kind = path.replace(/\[\d+\]/g, "").replace(/item\d+/g, "item*");
    const change = `${JSON.stringify(before)} -> ${JSON.stringify(after)}`;
    kinds.set(kind, [...(kinds.get(kind) ?? []), change]);
  }
  return [...kinds].map(([kind, [first, ...more]]) => {
    const others = more.length > 0 ? ` (and ${more.length} like it)` : "";
    return `${kind}: ${first}${others}`;
  });
}

const TIME =
  /\b(\d+):([0-5]\d)(?::([0-5]\d))?\b|(\d+) ?(days?|hours?|minutes?|mins?|seconds?|secs?|[dhms]|天|小时|分钟|分|秒)(?![a-z])/g;
/** By the first letter of their names. */
const UNITS: Record<string, number> = {
  d: DAY,
  天: DAY,
  h: HOUR,
  小: HOUR,
  m: MINUTE,
  分: MINUTE,
  s: 1,
  秒: 1,
};

function sameButForTime(one: string, other: string): boolean {
  if (one === other) return true;
  const [rest, otherRest] = [one, other].map((text) => text.replace(TIME, "").replace(/\s/g, ""));
  if (rest !== otherRest) return false;
  const [a, b] = [timeIn(one), timeIn(other)];
  return Math.abs(a.seconds - b.seconds) <= LEEWAY_S + Math.max(a.unit, b.unit);
}

/** `unit` is the last one written: a countdown in hours moves by a whole hour. */
function timeIn(text: string): { seconds: number; unit: number } {
  let seconds = 0;
  let unit = 1;
  for (const [, first, second, third, count, name] of text.matchAll(TIME)) {
    if (name) {
      unit = UNITS[name[0]];
      seconds += Number(count) * unit;
    } else {
      const minutes = Number(first) * 60 + Number(second);
      seconds += third ? minutes * 60 + Number(third) : minutes;
    }
  }
  return { seconds, unit };
}
