import type { Button, Scene, Tab } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import { onTabChosen, selectQuietly, showOnlyPage } from "../../common/tabs";
import type { PlainEvent } from "../../market/CMarketSortHead";
import type { EGameEvent } from "../../QGameEvent";

/** The events that open an editor, and those by which its window and scenes talk to each other. */
export interface EditorEvents {
  open: PlainEvent;
  close: PlainEvent;
  tab:
    | EGameEvent.ChangeLogoTabChange
    | EGameEvent.ChangeJerseyLogoTabChange
    | EGameEvent.UnionChangeLogoTab;
  /** A part or a color was chosen. */
  refresh: PlainEvent;
  confirm: PlainEvent;
}

/** The common part of the logo and jersey editors: a preview, and tabs with the choices. */
export abstract class UIDesignEditor extends UIController {
  abstract readonly events: EditorEvents;
  protected abstract readonly _bg: UIDesignEditorScene<EditorFrame>;
  protected abstract readonly _tabs: readonly UIEditorTabScene<Scene>[];

  /**
   * The design and the tab that the scenes open with. Both are kept while another window, such as
   * the shop, covers the editor.
   */
  draft = 0;
  tab = 0;

  /** The number of the design in use. */
  protected abstract _GetSavedLogoId(): number;
  /** The number of the design as composed in the editor. */
  protected abstract _GetCurLogoId(): number;
  protected abstract _TrySendChangeLogo(): void;

  /** Binds the editor's events. Subclasses call it after adding their scenes. */
  protected _Listen(): void {
    const { open, close, tab, refresh, confirm } = this.events;
    this.On(open, this._OpenAnew, true);
    // Always listens, as a new player may be announced over the editor while it asks to confirm.
    this.On(close, this.Close, true);
    this.On(tab, this._OnSelectTabFun, true);
    this.On(refresh, this._Refresh);
    this.On(confirm, this._TrySendChangeLogo);
  }

  override OnOpenUI(): void {
    this._OnSelectTabFun(this.tab);
  }

  protected _OnSelectTabFun(tab: number): void {
    this.tab = tab;
    showOnlyPage(this._tabs, tab);
  }

  protected _Refresh(): void {
    this.draft = this._GetCurLogoId();
    this._bg.RefreshCurLogo(this.draft);
    for (const scene of this._tabs) scene.RefreshUI();
  }

  private _OpenAnew(): void {
    this.draft = this._GetSavedLogoId();
    this.tab = 0;
    this.Open();
  }
}

function editorOf(scene: UIScene): UIDesignEditor {
  if (scene.owner instanceof UIDesignEditor) return scene.owner;
  throw new Error(`${scene.file} belongs to no editor`);
}

type EditorFrame = Scene & { btn_close: Button; btn_ok: Button; tab_change: Tab };

export abstract class UIDesignEditorScene<Ui extends EditorFrame> extends UIScene<Ui> {
  /** Draws the preview. */
  abstract RefreshCurLogo(design: number): void;

  override OnInitialize(): void {
    const { btn_close, btn_ok, tab_change } = this.ui;
    const { close, confirm } = editorOf(this).events;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(close));
    UIScene.EasySetNormalClick(btn_ok, this, () => g_game.message.Send(confirm));
    onTabChosen(tab_change, (tab) => this._OnSelectTab(tab));
  }

  override OnOpen(): void {
    const { tab, draft } = editorOf(this);
    selectQuietly(this.ui.tab_change, tab);
    this.RefreshCurLogo(draft);
  }

  protected _OnSelectTab(tab: number): void {
    g_game.message.Send(editorOf(this).events.tab, tab);
  }
}

export abstract class UIEditorTabScene<Ui extends Scene> extends UIScene<Ui> {
  abstract RefreshUI(): void;

  protected get _draft(): number {
    return editorOf(this).draft;
  }

  /** Redraws the preview and every tab after a choice. */
  protected _AnnounceChoice(): void {
    g_game.message.Send(editorOf(this).events.refresh);
  }
}
