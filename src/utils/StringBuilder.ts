/** Collects pieces of text. JavaScript engines already defer and cache the joining of `+=`. */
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
