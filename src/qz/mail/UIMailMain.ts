/*
 * Lists the mails of one tab at a time, and leaves each row's drawing and taps to the item object
 * for its mail type. A fresh opening starts at the top of the requested tab, while a return from
 * the stack keeps the tab and refills it only if needed. New mail follows that same path, then
 * redraws the rows and the tabs' dots.
 */
import { Application } from "../../game/Application";
import { GameChannel } from "../../game/GameChannel";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { numbered } from "../../utils/numbered";
import { onTabChosen, selectQuietly } from "../common/tabs";
import type { CMail } from "../data/mail/CMail";
import {
  PromptLeagueMailBox,
  type PromptMailTab,
  PromptSystemMailBox,
  PromptTransferMailBox,
} from "../prompt/mailPrompts";
import { PromptGroup } from "../prompt/PromptGroup";
import { EMailTabType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { CMailDefaultItem, type MailRow } from "./CMailBaseItem";
import { makeMailItems } from "./mailItems";

/**
 * The position in this array is the tab's index everywhere below, so the order must match the
 * items of tab_fun in the layout.
 */
const TABS = [
  {
    type: EMailTabType.LeagueMails,
    labelKey: "news_tab_league",
    emptyKey: "news_league_none",
    Dot: PromptLeagueMailBox,
  },
  {
    type: EMailTabType.TransferMails,
    labelKey: "news_tab_transfer",
    emptyKey: "news_transfer_none",
    Dot: PromptTransferMailBox,
  },
  {
    type: EMailTabType.SystemMails,
    labelKey: "news_tab_system",
    emptyKey: "news_system_none",
    Dot: PromptSystemMailBox,
  },
];

/** The club's mail, in three tabs. */
export class UIMailMain extends UIController<[tabIndex?: number]> {
  readonly name = "UIMailMain";
  private _scene!: UIMailMainScene;

  Initialize(): void {
    this._scene = this.AddSceneEx("scene/mailbox.scene", UIMailMainScene);
    this.OnWaitOpen(EGameEvent.MailMainOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.MailMainClose, this.Close);
    this.On(EGameEvent.MAILS_BOX_LEAGUE_LEVEL_SKIP_SUCCESS, this._OnLevelSkipped);
  }

  private _OnLevelSkipped(level: number): void {
    Application.MessageBoxOk("", TR("news_jump_level_success", g_game.tools.GetLeagueName(level)));
    this._scene.Refresh();
  }
}

class UIMailMainScene extends UIScene<Layout<"scene/mailbox">> {
  private readonly _items = makeMailItems();
  private readonly _default_item = new CMailDefaultItem();
  /**
   * Scroll positions by tab index, kept until the next fresh opening.
   */
  private readonly _scroll_by_tab = new Map<number, number>();
  private _tab = 0;
  private _prompts: PromptMailTab[] = [];

  override OnInitialize(): void {
    const { btn_close, btn_help, tab_fun, lst_mail } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.MailMainClose));
    bindHelpButton(btn_help, EFAQSection.NEWS, !GameChannel.IsKolpWeb());
    lst_mail.array = [];
    this.ListUpdateCallback(lst_mail, this._UpdateMailList);
    onTabChosen(tab_fun, (index) => this._OnSelectTab(index));
    const dots = new PromptGroup();
    this._prompts = TABS.map(({ Dot }, index) =>
      dots.AddToCorner<PromptMailTab>(Dot, numbered(tab_fun, "item")[index]),
    );
    this.On(EGameEvent.MailItemClick, () => lst_mail.refresh());
    this.On(EGameEvent.MailBoxRefresh, this._OnNewMail);
  }

  override OnOpen(tabIndex = 0): void {
    const { rlb_title, tab_fun } = this.ui;
    rlb_title.text = TR("news_title");
    for (const [index, { labelKey }] of TABS.entries())
      numbered(tab_fun, "item")[index].label = TR(labelKey);
    this.Refresh();
    this._UpdateDots();
    if (this._open_from_stack) {
      this._ListNewMail();
      return;
    }
    // With the saved positions gone, _FillList falls back to 0 for each tab.
    this._scroll_by_tab.clear();
    this._tab = tabIndex;
    // _OnSelectTab is not used here: as _tab has already changed, it would save the previous
    // visit's scroll position under the new tab, and _FillList would restore it.
    selectQuietly(tab_fun, tabIndex);
    this._FillList();
  }

  /** Redraws the rows, and hides the tabs' red dots until their prompts check again. */
  Refresh(): void {
    for (const tab of numbered(this.ui.tab_fun, "item")) tab.spt_corner.visible = false;
    this.ui.lst_mail.refresh();
  }

  private _UpdateDots(): void {
    for (const prompt of this._prompts) prompt.UpdateVisiable();
  }

  private _OnNewMail(): void {
    this._ListNewMail();
    this.Refresh();
    // This must follow Refresh, which hides the dots that the prompts may now show again.
    this._UpdateDots();
  }

  /** Refills the tab only if its mails have changed, as refilling also sorts the rows again. */
  private _ListNewMail(): void {
    const mails = g_game.mgr_mail_box.GetMailsByTabType(TABS[this._tab].type);
    const listed = new Set(this.ui.lst_mail.array);
    // Mails are compared as objects, regardless of order. If A and B are listed, then B and A
    // change nothing, but A and C have the same count and still cause a refill, as C is not
    // listed.
    if (mails.length !== listed.size || mails.some((mail) => !listed.has(mail)))
      this._OnSelectTab(this._tab);
  }

  private _OnSelectTab(index: number): void {
    // The position is read before the tab and the rows change. Leaving tab 0 at 120 stores 120
    // under 0, and coming back restores it. A refill of the same tab keeps its place in the same
    // way.
    this._scroll_by_tab.set(this._tab, this.ui.lst_mail.scrollBar.value);
    this._tab = index;
    this._FillList();
  }

  private _FillList(): void {
    const { lst_mail, lb_desc, img_empty } = this.ui;
    const { type, emptyKey } = TABS[this._tab];
    const mails = g_game.mgr_mail_box.GetMailsByTabType(type, true);
    lb_desc.text = TR(emptyKey);
    lb_desc.visible = img_empty.visible = mails.length === 0;
    lst_mail.array = mails;
    // A scroll still in motion could carry the list away from the position set next.
    lst_mail.scrollBar.stopScroll();
    lst_mail.scrollBar.value = this._scroll_by_tab.get(this._tab) ?? 0;
  }

  private _UpdateMailList(row: MailRow, _index: number, mail: CMail): void {
    const item = this._items.get(mail.mail_type);
    (item ?? this._default_item).RefreshUI(row, mail);
    if (item) {
      // The item is shared by all rows of its type and remembers just the last one drawn, so each
      // handler passes its own row and mail.
      UIScene.EasySetNormalClick(row.img_bg2, item, () => item.OnClickDesc(row, mail));
      UIScene.EasySetNormalClick(row.btn_fun, item, () => item.OnClickBtn(row, mail));
    } else {
      // A row is reused for other mails, and would otherwise keep the handlers of the mail that it
      // showed before.
      UIScene.EasyUnsetClick(row.img_bg2);
      UIScene.EasyUnsetClick(row.btn_fun);
    }
  }
}
