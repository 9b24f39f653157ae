import type { Scene } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import type { PlainEvent } from "../market/CMarketSortHead";
import type { EGameEvent } from "../QGameEvent";

/** The events by which an editor's window and scenes talk to each other. */
export interface EditorEvents {
  open: PlainEvent;
  close: PlainEvent;
  tab:
    | EGameEvent.ChangeLogoTabChange
    | EGameEvent.ChangeJerseyLogoTabChange
    | EGameEvent.UnionChangeLogoTab;
  /** A part or a colour was chosen. */
  refresh: PlainEvent;
  confirm: PlainEvent;
}

/** What the editors of logos and of jerseys share: tabs that hold the choices, under a preview. */
export abstract class UIDesignEditor extends UIController {
  abstract readonly events: EditorEvents;
  protected abstract readonly _bg: UIDesignEditorScene<EditorFrame>;
  protected abstract readonly _tabs: readonly UIEditorTabScene<Scene>[];

  /** The design as it is now composed, packed. */
  protected abstract _GetCurLogoId(): number;
  protected abstract _TrySendChangeLogo(): void;

  /** A subclass adds its scenes and then calls this. */
  protected _Listen(): void {
    const { open, close, tab, refresh, confirm } = this.events;
    this.On(open, this.Open, true);
    this.On(close, this.Close);
    this.On(tab, this._OnSelectTabFun, true);
    this.On(refresh, this._Refresh);
    this.On(confirm, this._TrySendChangeLogo);
  }

  /** Every open begins on the first tab. */
  override OnOpenUI(): void {
    this._OnSelectTabFun(0);
  }

  protected _OnSelectTabFun(tab: number): void {
    for (const [index, scene] of this._tabs.entries()) scene.visible = index === tab;
  }

  protected _Refresh(): void {
    this._bg.RefreshCurLogo(this._GetCurLogoId());
    for (const scene of this._tabs) scene.RefreshUI();
  }
}

function eventsOf(scene: UIScene): EditorEvents {
  if (scene.owner instanceof UIDesignEditor) return scene.owner.events;
  throw new Error(`${scene.file} belongs to no editor`);
}

type EditorFrame = Scene &
  Pick<Layout<"scene/teamoverview_tap01_logo">, "btn_close" | "btn_ok" | "tab_change">;

export abstract class UIDesignEditorScene<Ui extends EditorFrame> extends UIScene<Ui> {
  /** Draws the preview. */
  abstract RefreshCurLogo(design: number): void;

  override OnInitialize(): void {
    const { btn_close, btn_ok, tab_change } = this.ui;
    const { close, confirm } = eventsOf(this);
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(close));
    UIScene.EasySetNormalClick(btn_ok, this, () => g_game.message.Send(confirm));
    onTabChosen(tab_change, (tab) => this._OnSelectTab(tab));
  }

  override OnOpen(): void {
    selectQuietly(this.ui.tab_change, 0);
  }

  protected _OnSelectTab(tab: number): void {
    g_game.message.Send(eventsOf(this).tab, tab);
  }
}

export abstract class UIEditorTabScene<Ui extends Scene> extends UIScene<Ui> {
  abstract RefreshUI(): void;

  /** Has the preview and every tab follow a choice. */
  protected _AnnounceChoice(): void {
    g_game.message.Send(eventsOf(this).refresh);
  }
}
