import { TR, TRArray } from "../../../game/globals";
import { ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

const IS_KEY = 1;
const ARGUMENT_INDEXES = [2, 3, 4, 5, 6];

/** An administrator's grant. Its title and text may each be written out, or be a language key. */
export class CMailGMCommandItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.GMCommand_AddCurrency, this._ShowGrant);
    this._SetExecuteState();
  }

  private _ShowGrant(): void {
    const [titleForm, textForm] = this._mail.Numbers();
    const [title, text] = [this._Text(0), this._Text(1)];
    const args = ARGUMENT_INDEXES.map((index) => this._Text(index));
    const str_title = titleForm === IS_KEY ? TR(title) : title;
    const str_desc = textForm === IS_KEY ? TRArray(text, args) : text;
    this._rlb_name.text = str_title;
    this._SetDesc(str_desc);
  }
}
