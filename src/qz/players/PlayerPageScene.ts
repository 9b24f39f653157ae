import type { Scene, Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { EPlayerTab } from "../QGameEnum";

/**
 * A page set is one player's header and tabs. The window keeps three sets open, so that the players
 * before and after the shown one can slide in at once.
 */
export enum EPageSet {
  Previous = 0,
  Shown = 1,
  Next = 2,
}

/** What the header and the tabs need from their window. */
export interface TabSource {
  /** False for a coach and for a preview, which show no club, salary, jersey or form. */
  readonly is_player_form: boolean;
  GetPlayerDataByIndex(set: EPageSet): CPlayerData | undefined;
  IsShowTab(): boolean;
  GetCurTabIndex(): EPlayerTab;
  SendTabIndexChange(tab: EPlayerTab): void;
  SendClose(): void;
}

/** "box_player" holds the part of the scene that moves when the page is turned. */
export type PageLayout = Scene & { box_player: Sprite };

/** The header or a tab, as its window sees it. The window alone decides what is visible. */
export interface PlayerPage extends UIScene<PageLayout> {
  index: EPageSet;
  SetDataSrc(source: TabSource): void;
  /**
   * Called only while the scene is open. `isNewPlayer` is set if the page may have shown another
   * player before.
   */
  RefreshUI(isNewPlayer?: boolean): void;
  /** Runs when the window is closed, not when it is covered. The scene may not be loaded. */
  Clear?(): void;
}

/** A header or tab. `index` tells which of the three players in `EPageSet` it shows. */
export abstract class PlayerPageScene<Layout extends PageLayout>
  extends UIScene<Layout>
  implements PlayerPage
{
  index = EPageSet.Shown;
  private _source?: TabSource;

  abstract RefreshUI(isNewPlayer?: boolean): void;

  SetDataSrc(source: TabSource): void {
    this._source = source;
  }

  override OnOpen(): void {
    if (this.index === EPageSet.Shown) this.RefreshUI(!this._open_from_stack);
  }

  override OnReOpen(): void {
    if (this.index === EPageSet.Shown) this.RefreshUI(true);
  }

  protected get source(): TabSource {
    if (!this._source) throw new Error(`${this.name} has no data source`);
    return this._source;
  }

  /** The player on this page; undefined beyond either end of the list. */
  protected get player(): CPlayerData | undefined {
    return this.source.GetPlayerDataByIndex(this.index);
  }
}
