/** A mask that several callers can share: it shows from the first `Open` to the last `Close`. */
export abstract class WaittingMask {
  private _count = 0;

  Open(): void {
    if (++this._count === 1) this.OnShow();
  }

  Close(): void {
    if (--this._count === 0) this.OnHide();
  }

  abstract Destroy(): void;

  protected abstract OnShow(): void;

  protected abstract OnHide(): void;
}
