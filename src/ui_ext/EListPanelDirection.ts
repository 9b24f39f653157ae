export enum EDirectionMask {
  Vertical = 1,
  Reverse = 2,
}

/** `R2L` lays out like `L2R`, and `D2U` like `U2D`. */
export enum EListPanelDirection {
  L2R = 0,
  U2D = 1,
  R2L = 2,
  D2U = 3,
}

export function isVertical(direction: EListPanelDirection): boolean {
  return (direction & EDirectionMask.Vertical) !== 0;
}
