import { g_game, TR } from "../../game/globals";
import type { Cell } from "../../ui";
import { literal } from "../../utils/literal";
import { CBonusInfo } from "../common/QBonus";
import { CCupMailParam } from "../data/mail/CCupMailParam";
import type { CMail } from "../data/mail/CMail";
import { type EBonusType, EColor, EMailType, ENewsType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

export type MailRow = Cell<"scene/mailbox", "lst_mail">;

const BODY_WIDTH = { besideButton: 528, alone: 678 };
const SPENT_COLOR = "#707070";
/** Placeholder in a text for the icon of its reward. */
const ICON_MARK = "#ii#";
const RANK_ICON = "ui/basic/icon_teamrank.png";
const ICONS = new Map([
  [ENewsType.Injure_Begin, "ui/basic/icon_injury1.png"],
  [ENewsType.RegularSeason_Rank, RANK_ICON],
  [ENewsType.BonusPack_Platform, "ui/basic/icon_gift.png"],
]);

type RowFun = (param?: unknown) => unknown;

/**
 * Draws all rows of one type of mail, and handles their taps. `_row` and `_mail` are valid only
 * during the current call: code that runs later (a confirmation, a reply) must keep its own.
 */
export class CMailBaseItem {
  protected _mail!: CMail;
  private _row!: MailRow;
  private readonly _map_show_fun = new Map<ENewsType, RowFun>();
  private readonly _map_click_btn_fun = new Map<ENewsType, RowFun>();
  private readonly _map_click_desc_fun = new Map<ENewsType, RowFun>();

  RefreshUI(row: MailRow, mail: CMail): void {
    this._Show(row, mail);
  }

  OnClickBtn(row: MailRow, mail: CMail): void {
    const param = this._Show(row, mail);
    // A row with a prize keeps its red dot until the server has paid.
    if (!this._is_can_get_bonus) g_game.mgr_mail_box.SetPromptOver(mail.mail_id);
    this._map_click_btn_fun.get(mail.mail_sub_type)?.call(this, param);
    g_game.message.Send(EGameEvent.MailItemClick);
  }

  OnClickDesc(row: MailRow, mail: CMail): void {
    const param = this._Show(row, mail);
    this._map_click_desc_fun.get(mail.mail_sub_type)?.call(this, param);
    // Nothing else clears the red corner of a row without a button.
    if (!row.btn_fun.visible && g_game.mgr_mail_box.IsShowPromptByMailId(mail.mail_id))
      dismiss(mail);
  }

  /**
   * Override this to register functions for the type's sub-types, and to draw what all its rows
   * have in common.
   */
  protected _CommonInit(): void {}

  /**
   * Registers functions for the rows of a sub-type. `show` fills the row, and its result is passed
   * to the tap handlers. A second call replaces only the functions that it is given.
   */
  protected _RegFun<Param>(
    subType: ENewsType,
    show?: (this: this) => Param,
    onButton?: (this: this, param: Param) => void,
    onBody?: (this: this, param: Param) => void,
  ): void {
    if (show) this._map_show_fun.set(subType, show);
    if (onButton) this._map_click_btn_fun.set(subType, onButton as RowFun);
    if (onBody) this._map_click_desc_fun.set(subType, onBody as RowFun);
  }

  protected get _rlb_name() {
    return this._row.rlb_name;
  }

  protected get _rlb_text() {
    return this._row.rlb_text;
  }

  protected get _btn_fun() {
    return this._row.btn_fun;
  }

  /** One of the mail's texts, escaped for display. */
  protected _Text(index: number): string {
    return literal(this._mail.GetSTR(index) ?? "");
  }

  protected _GetMailTypeIcon(): string {
    const { mail_type, mail_sub_type } = this._mail;
    if (mail_type === EMailType.Transfer) return "ui/basic/icon_transfer.png";
    if (mail_sub_type === ENewsType.Cup_Win && new CCupMailParam(this._mail).IsCupLastRound())
      return RANK_ICON;
    return ICONS.get(mail_sub_type) ?? "ui/basic/icon_system.png";
  }

  protected _SetGray(isGray: boolean): void {
    this._rlb_text.color = isGray ? SPENT_COLOR : EColor.Dark;
    this._btn_fun.disabled = isGray;
  }

  /** Labels the button by whether the prize has been claimed, and grays out a claimed one. */
  protected _SetBonusState(): void {
    const { is_execute } = this._mail;
    this._btn_fun.label = TR(is_execute ? "news_button_got_bonus" : "news_button_get_bonus");
    this._SetGray(is_execute);
  }

  /** Hides the button, and gives its room to the body. */
  protected _SetExecuteState(): void {
    this._btn_fun.visible = false;
    this._rlb_text.width = BODY_WIDTH.alone;
  }

  protected _SetDesc(text: string, reward?: EBonusType): void {
    const icon = reward === undefined ? "" : `#p${new CBonusInfo(reward, 0).GetIcon()}p#`;
    this._rlb_text.text = text.replaceAll(ICON_MARK, icon);
  }

  protected _ExecuteMail(): void {
    const mail = this._mail;
    if (!mail.is_can_execute || mail.is_execute) return;
    g_game.mgr_mail_box.ExecuteMail(mail, () => dismiss(mail));
  }

  protected _ShowMatchAwardExecuteMail(): void {
    g_game.mgr_mail_box.OnlyOpenMatchAward(this._mail);
  }

  private get _is_can_get_bonus(): boolean {
    const { is_can_execute, mail_sub_type } = this._mail;
    return is_can_execute && this._map_click_btn_fun.get(mail_sub_type) === this._ExecuteMail;
  }

  private _Show(row: MailRow, mail: CMail): unknown {
    this._row = row;
    this._mail = mail;
    this._ResetRow();
    for (const map of [this._map_show_fun, this._map_click_btn_fun, this._map_click_desc_fun])
      map.clear();
    this._CommonInit();
    const param = this._map_show_fun.get(mail.mail_sub_type)?.call(this);
    const isClaim = row.btn_fun.label === TR("news_button_get_bonus");
    row.btn_fun.skin = isClaim ? "ui/basic/itembg_4_y.png" : "ui/basic/itembg_4_g.png";
    // Not disabled, as a tap still clears the red dot.
    row.btn_fun.gray = isClaim && !mail.is_can_execute;
    return param;
  }

  private _ResetRow(): void {
    const { img_icon, rlb_name, rlb_time, rlb_text, btn_fun, spt_corner } = this._row;
    img_icon.skin = this._GetMailTypeIcon();
    rlb_name.text = rlb_text.text = btn_fun.label = "";
    rlb_name.color = EColor.Dark;
    rlb_time.text = g_game.tools.ConvertTimeDesc(this._mail.time_stamp);
    rlb_text.width = BODY_WIDTH.besideButton;
    btn_fun.visible = true;
    spt_corner.visible = g_game.mgr_mail_box.IsShowPromptByMailId(this._mail.mail_id);
    this._SetGray(false);
  }
}

/** Shows an icon and a date for a type of mail that this client does not know. */
export class CMailDefaultItem extends CMailBaseItem {}

/**
 * Clears the mail's red corner. The event updates the window's rows, and the dots that stand for
 * several mails.
 */
function dismiss({ mail_id }: CMail): void {
  g_game.mgr_mail_box.SetPromptOver(mail_id);
  g_game.message.Send(EGameEvent.MailItemClick);
}
