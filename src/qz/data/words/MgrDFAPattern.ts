import { g_game } from "../../../game/globals";
import { DFAPatternNode } from "./DFAPatternNode";

/** Tells whether a text typed by the user contains a forbidden word. Before `Init`, none does. */
export class MgrDFAPattern {
  private readonly _root = new DFAPatternNode();

  Init(): void {
    this.InitFilterKeysName();
  }

  InitFilterKeysName(): void {
    const { filter_keys_name, filter_keys_name_ex } = g_game.zdb;
    // A bare apostrophe in the extended list would refuse ordinary English.
    const extended = filter_keys_name_ex.rows.filter((row) => row.Content !== "'");
    for (const row of [...filter_keys_name.rows, ...extended]) this._AddFilterKeysName(row.Content);
  }

  /** Finds a word anywhere, also inside another. Case and full or half width must match. */
  IsContainIllegal(text: string): boolean {
    for (let start = 0; start < text.length; start++) {
      let node: DFAPatternNode | undefined = this._root;
      for (let index = start; node && index < text.length; index++) {
        node = node.GetChildNode(text.charCodeAt(index));
        if (node?.is_tail) return true;
      }
    }
    return false;
  }

  private _AddFilterKeysName(word: string): void {
    if (!word) return;
    let node = this._root;
    for (let index = 0; index < word.length; index++)
      node = node.AddChildNode(word.charCodeAt(index));
    node.SetTail();
  }
}
