interface Placed {
  x: number;
  readonly width: number;
}

/** Lines controls up beside an anchor, each its gap away from the one before. */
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
