/** Collects pieces of text. JavaScript engines make `+=` quick, so it needs no list of pieces. */
export class StringBuilder {
  private _text = "";

  append(piece: string): this {
    this._text += piece;
    return this;
  }

  clear(): void {
    this._text = "";
  }

  toString(): string {
    return this._text;
  }
}
