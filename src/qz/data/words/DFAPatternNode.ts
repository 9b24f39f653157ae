/** A node of the tree of forbidden words, which has one for each distinct beginning of a word. */
export class DFAPatternNode {
  /** Whether a word ends here. */
  is_tail = false;
  private readonly _children = new Map<number, DFAPatternNode>();

  GetChildNode(codeUnit: number): DFAPatternNode | undefined {
    return this._children.get(codeUnit);
  }

  /** Answers with the child that is already there, if one is. */
  AddChildNode(codeUnit: number): DFAPatternNode {
    const child = this._children.get(codeUnit) ?? new DFAPatternNode();
    this._children.set(codeUnit, child);
    return child;
  }

  SetTail(): void {
    this.is_tail = true;
  }
}
