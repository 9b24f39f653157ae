/*
 * Shows the rankings of clubs, worldwide or within a country, and the chooser that switches their
 * order. One base scene does the drawing, and an entry of `SCOPES` supplies what differs: the
 * list, the titles and the events. The switch button sends an event to open the chooser, and the
 * chosen order goes out as another event. The scene takes on the new order in `Show`, once the
 * list in that order is loaded.
 */
import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { UIChooserScene } from "../common/UIChooserScene";
import { ERankType } from "../data/rankings/MgrRank";
import type { RoleRankInfo } from "../data/rankings/rankEntries";
import { EGameEvent } from "../QGameEvent";
import { drawFlag } from "../tools/flags";
import { drawPodium } from "../tools/podium";
import { drawRankEntry, type RankEntryControls, type Ranked, showOwnEntry } from "./rankViews";

/** The differences between the world and the national ranking of clubs. */
const SCOPES = {
  world: {
    type: ERankType.World,
    orderKeys: ["Rank_world", "TeamOverview_AverageQuality"],
    // A function, so the manager is asked at each redraw and not when the module loads.
    list: () => g_game.mgr_rank.GetWorldRank(),
    openChooser: EGameEvent.RankTip1Open,
    changeOrder: EGameEvent.RankTab1Change,
  },
  nation: {
    type: ERankType.Nation,
    orderKeys: ["Rank_national", "TeamOverview_AverageQuality"],
    list: () => g_game.mgr_rank.GetNationRank(),
    openChooser: EGameEvent.RankTip2Open,
    changeOrder: EGameEvent.RankTab2Change,
  },
} as const;

/**
 * Either entry of the table. `as const` keeps the literal types, so each event constant keeps its
 * exact type.
 */
type Scope = (typeof SCOPES)[keyof typeof SCOPES];
/**
 * Both a list cell and the scene's own `ui` have these controls, so `_DrawClub` can draw a row as
 * well as the user's own line.
 */
type ClubEntry = RankEntryControls & { spt_country: Sprite; lb_level: Label };

export abstract class UIClubRankScene extends UIScene<Layout<"scene/rank_tap01">> {
  /** 0 by rank, 1 by strength. */
  order = 0;
  /**
   * Subclasses set it as a field, which happens after the base constructor has run. Read it in
   * methods, not in a constructor or field initialiser here.
   */
  protected abstract readonly _scope: Scope;

  override OnInitialize(): void {
    const { lst_rank, btn_switch } = this.ui;
    // The cell is passed twice, as the target of the tap and as the holder of the labels. For the
    // user's own line these are two different objects.
    this.ListUpdateCallback(lst_rank, (cell, _index, club: RoleRankInfo) =>
      this._DrawClub(cell, cell, club),
    );
    // Offers just the order that is not in force: with `order` 0 the chooser gets [1], with 1 it
    // gets [0].
    UIScene.EasySetNormalClick(btn_switch, this, () =>
      g_game.message.Send(this._scope.openChooser, [1 - this.order]),
    );
  }

  override OnOpen(): void {
    this.Refresh();
  }

  /** Shows the ranking, now loaded in the given order. Scrolls to the top if the order changed. */
  Show(order: number): void {
    // Has to come before the assignment, which would make the two equal. A reload in the same
    // order keeps the scroll position.
    if (order !== this.order) this.ui.lst_rank.scrollTo(0);
    this.order = order;
    this.Refresh();
  }

  /**
   * Draws whatever the manager holds, without a request. The label is looked up by `order`, so
   * `order` has to be set first.
   */
  Refresh(): void {
    if (!this.loaded) return;
    const { ui } = this;
    const clubs = this._scope.list();
    ui.btn_switch.label = TR(this._scope.orderKeys[this.order]);
    ui.lst_rank.array = clubs;
    ui.lb_desc.visible = g_game.mgr_rank.IsEmpty(this._scope.type);
    drawPodium(ui.box_podium, clubs.map(asRanked), (index) => openDetails(clubs[index]));

    // The user's line depends on his club being in the loaded list. Otherwise `showOwnEntry` gives
    // its room to the list.
    const own = clubs.find(isOwn);
    showOwnEntry(ui, own !== undefined);
    if (own) this._DrawClub(ui.box_mine, ui, own);
  }

  /**
   * Binds the tap anew at each drawing, because list cells are reused for other clubs.
   */
  private _DrawClub(btn_details: Sprite, entry: ClubEntry, club: RoleRankInfo): void {
    drawRankEntry(entry, asRanked(club));
    entry.lb_level.text = g_game.tools.GetLeagueLevelShow(club.leagueNumber);
    drawFlag(club.countryId, entry.spt_country);
    UIScene.EasySetNormalClick(btn_details, this, () => openDetails(club));
  }
}

export class UIWorldRankScene extends UIClubRankScene {
  protected readonly _scope = SCOPES.world;
}

export class UINationRankScene extends UIClubRankScene {
  protected readonly _scope = SCOPES.nation;
}

/** Lets the user switch a ranking to its other order. */
export class UIRankTipScene extends UIChooserScene {
  /**
   * Read at each use, so the controller can set it after the scene has been created.
   */
  scope: keyof typeof SCOPES = "world";

  protected _TitleOf(order: number): string {
    return TR(SCOPES[this.scope].orderKeys[order]);
  }

  /**
   * Changes nothing on screen by itself. The event leads to a request, and the ranking keeps its
   * old order until the answer.
   */
  protected _OnChosen(order: number): void {
    g_game.message.Send(SCOPES[this.scope].changeOrder, order);
  }
}

/**
 * A club's id is compared with the user's role id, so the two share one set of ids.
 */
function isOwn({ teamId }: RoleRankInfo): boolean {
  return teamId === g_game.mgr_role_info.role_id;
}

/**
 * `isOwn` decides which of the two backgrounds `drawRankEntry` shows. The world rank becomes text,
 * as the column also serves for names of leaders.
 */
function asRanked(club: RoleRankInfo): Ranked {
  const { rank, teamName: name, head: logo, worldRank, power } = club;
  return { rank, name, logo, isUnion: false, isOwn: isOwn(club), note: String(worldRank), power };
}

function openDetails(club: RoleRankInfo): void {
  g_game.mgr_team_info.OpenTeamDetails(club.teamId, isOwn(club));
}
