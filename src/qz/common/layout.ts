import { Label, type Sprite } from "../../engine";

interface Placed {
  x: number;
  readonly width: number;
}

/** Places controls in a row beside an anchor. `gaps` holds the gap before each control. */
export function EasyPutCtrlHorizontal(
  toLeft: boolean,
  anchor: Placed,
  controls: readonly Placed[],
  gaps: readonly number[] = [],
): void {
  let previous = anchor;
  for (const [index, control] of controls.entries()) {
    const gap = gaps[index] ?? 0;
    control.x = toLeft ? previous.x - control.width - gap : previous.x + previous.width + gap;
    previous = control;
  }
}

/** Centers the visible controls side by side in their parent. Labels get the width of their text. */
export function centerInRow(controls: readonly Sprite[], gap = 8): void {
  const shown = controls.filter((it) => it.visible);
  const [first, ...others] = shown;
  const room = first.parent?.width ?? 0;
  for (const control of shown) {
    if (!(control instanceof Label)) continue;
    // Text shrinks to fit its label, so it is measured with room to spare.
    control.width = room;
    control.width = Math.ceil(control.textWidth);
  }
  const width = shown.reduce((sum, control) => sum + control.width, others.length * gap);
  first.x = Math.round((room - width) / 2);
  const gaps = others.map(() => gap);
  EasyPutCtrlHorizontal(false, first, others, gaps);
}
