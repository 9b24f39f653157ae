/** A node in the tree of forbidden words. Each distinct prefix has a node of its own. */
export class DFAPatternNode {
  /** Whether a word ends here. */
  is_tail = false;
  private readonly _children = new Map<number, DFAPatternNode>();

  GetChildNode(codeUnit: number): DFAPatternNode | undefined {
    return this._children.get(codeUnit);
  }

  /** Returns the child for the code unit, and creates it if there is none. */
  AddChildNode(codeUnit: number): DFAPatternNode {
    const child = this._children.get(codeUnit) ?? new DFAPatternNode();
    this._children.set(codeUnit, child);
    return child;
  }

  SetTail(): void {
    this.is_tail = true;
  }
}
