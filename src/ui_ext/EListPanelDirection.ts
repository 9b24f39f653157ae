export enum EDirectionMask {
  Vertical = 1,
  Reverse = 2,
}

/** The reversed directions lay out like the others. */
export enum EListPanelDirection {
  L2R = 0,
  U2D = 1,
  R2L = 2,
  D2U = 3,
}

export function isVertical(direction: EListPanelDirection): boolean {
  return (direction & EDirectionMask.Vertical) !== 0;
}
