import type { Scene } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import type { MarketTab } from "./MarketTab";

interface LotsPage {
  OnOpen(isBack: boolean): void;
  Refresh(): void;
  StartTimer(): void;
  StopTimer(): void;
  Clear(): void;
}

/** A tab of auctions. The window may call it before it has loaded, so `_page` may be missing. */
export abstract class LotsTabScene<Ui extends Scene, Page extends LotsPage>
  extends UIScene<Ui>
  implements MarketTab
{
  protected _page?: Page;

  override OnOpen(): void {
    this._page?.OnOpen(this._open_from_stack);
    this._page?.Refresh();
    this.SetTimer(this.visible);
  }

  SetTimer(isRunning: boolean): void {
    if (isRunning) this._page?.StartTimer();
    else this._page?.StopTimer();
  }

  Clear(): void {
    this._page?.Clear();
  }
}
