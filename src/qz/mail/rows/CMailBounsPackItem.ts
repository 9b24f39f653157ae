/*
 * Describes gift packs, with the awards worked out from the mail's numbers. A platform gift looks
 * up its title and text in two tables and puts the same award string into both, while a testers'
 * gift has fixed keys and formats its amounts directly.
 */
import { g_game, TR } from "../../../game/globals";
import { CBonusGroup } from "../../common/QBonusGroup";
import { ENewsType } from "../../QGameEnum";
import { CMailBaseItem } from "../CMailBaseItem";

/** Gifts from the platform, and for users who played on the test server. */
export class CMailBounsPackItem extends CMailBaseItem {
  protected override _CommonInit(): void {
    this._RegFun(ENewsType.BonusPack_Platform, this._ShowPlatformGift);
    this._RegFun(ENewsType.BonusPack_CeShiFu, this._ShowTestersGift);
    this._RegFun(this._mail.mail_sub_type, undefined, this._ExecuteMail);
    this._SetBonusState();
  }

  private _ShowPlatformGift(): void {
    const { pingtailibaotype, pingtailibaotip } = g_game.zdb;
    // Numbers are read by position, and the first and fourth are skipped.
    const [, title_id, content_id, , gold, diamond, skillMoney, day_of_supporter, bonus_id] =
      this._mail.Numbers();
    // A bonus id other than 0 takes precedence, and the separate amounts are then ignored.
    const bonus_group = bonus_id
      ? CBonusGroup.NewBonusGroupByBonusId(bonus_id)
      : CBonusGroup.NewBonusGroup(gold, diamond, skillMoney);
    // Membership days are not passed to the bonus group, so they are appended to its text; 0 days
    // add nothing.
    const membership = day_of_supporter > 0 ? TR("Gift_Para1", day_of_supporter) : "";
    const awards = (bonus_group?.GetStrAward() ?? "") + membership;
    this._rlb_name.text = TR(pingtailibaotype.GetData(title_id)?.TypeIDKey ?? "", awards);
    this._SetDesc(TR(pingtailibaotip.GetData(content_id)?.TipKey ?? "", awards));
  }

  private _ShowTestersGift(): void {
    const [diamond, money, day_of_supporter] = this._mail.Numbers();
    const amounts = [diamond, money].map(g_game.tools.FormatNumber);
    this._rlb_name.text = TR("gift_ceshifu_title");
    this._SetDesc(TR("gift_ceshifu_email", ...amounts, day_of_supporter));
  }
}
