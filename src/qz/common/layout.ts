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
