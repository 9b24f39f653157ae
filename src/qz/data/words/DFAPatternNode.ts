/** A node in the tree of forbidden words, which has one for each distinct prefix. */
export class DFAPatternNode {
  /** Whether a word ends here. */
  is_tail = false;
  private readonly _children = new Map<number, DFAPatternNode>();

  GetChildNode(codeUnit: number): DFAPatternNode | undefined {
    return this._children.get(codeUnit);
  }

  /** Returns the existing child, if there is one. */
  AddChildNode(codeUnit: number): DFAPatternNode {
    const child = this._children.get(codeUnit) ?? new DFAPatternNode();
    this._children.set(codeUnit, child);
    return child;
  }

  SetTail(): void {
    this.is_tail = true;
  }
}
