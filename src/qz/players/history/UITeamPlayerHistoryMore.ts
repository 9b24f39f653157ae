/*
 * Shows a player's seasons as pages that are turned by swiping or with the arrows, in a window
 * with its own controller. The controller opens and closes on events, and on closing it passes the
 * view last used to the history tab. In the scene, the page number and the view flag are the
 * shared state: opening sets them, turning and switching change them, and the list, title and
 * arrows are drawn from them. Each page fills its own inner lists when it is drawn.
 */
import { clamp, Ease, type PointerEvent, stopTweens, tween } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, InnerCell, Layout } from "../../../ui";
import type { CPlayerData } from "../../data/players/CPlayerData";
import { type CPlayerStatInSeason, WHOLE_SEASON } from "../../data/players/CPlayerStatInSeason";
import type { CPlayerStats } from "../../data/players/CPlayerStats";
import { EMatchType, EPlayerHistoryBtnType as View } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CPlayerHistoryTools } from "./CPlayerHistoryTools";

type PageCell = Cell<"scene/basketballer_tap03_1_more", "lst_main">;
type RowCell = InnerCell<PageCell, "lst_now">;

/**
 * The position is the index of the season in the player's list, and becomes the page number.
 */
type OpenArgs = [player: CPlayerData, position: number, view: View];

/**
 * One row for each entry on every page, in this order, with the total first.
 */
const MATCH_TYPES = [
  WHOLE_SEASON,
  EMatchType.LEAGUE,
  EMatchType.PLAY_OFFS,
  EMatchType.CUP,
  EMatchType.FRIEND,
  EMatchType.COUNTRY_CUP_GROUP,
];
/** A swipe longer than this turns the page. */
const SWIPE = 342;
const TURN_MS = 200;

/**
 * A page for each of a player's seasons, with his figures by match type. The current season's page
 * also lists his matches one by one.
 */
export class UITeamPlayerHistoryMore extends UIController<OpenArgs> {
  readonly name = "UITeamPlayerHistoryMore";
  private _scene?: UITeamPlayerHistoryMoreScene;

  Initialize(): void {
    const file = "scene/basketballer_tap03_1_more.scene";
    this._scene = this.AddSceneEx(file, UITeamPlayerHistoryMoreScene);
    this.On(EGameEvent.TeamPlayerHistoryMoreOpen, this.Open);
    this.On(EGameEvent.TeamPlayerHistoryMoreClose, this._OnClose);
  }

  /**
   * Closes first: that reopens the player's window, whose history tab then gets the chosen view.
   */
  private _OnClose(): void {
    this.Close();
    // The flag lives on the scene and closing does not reset it, so it can still be read here.
    const view = this._scene?.rate ? View.Rate : View.Data;
    g_game.message.Send(EGameEvent.TeamPlayerHistoryShowChange, view);
  }
}

class UITeamPlayerHistoryMoreScene extends UIScene<Layout<"scene/basketballer_tap03_1_more">> {
  rate = false;
  private _player?: CPlayerData;
  /**
   * Index into _seasons. Multiplied by the list's width, it gives the scroll position at rest.
   */
  private _page = 0;

  override OnInitialize(): void {
    const { ui } = this;
    UIScene.EasySetNormalClick(ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.TeamPlayerHistoryMoreClose),
    );
    UIScene.EasySetNormalClick(ui.btn_change, this, () => this._ShowRates(!this.rate));
    UIScene.EasySetNormalClick(ui.spt_left, this, this._Turn, [-1]);
    UIScene.EasySetNormalClick(ui.spt_right, this, this._Turn, [1]);
    this.ListUpdateCallback(ui.lst_main, this._DrawPage);
    // Turns off the list's own free scrolling, as the pages snap into place.
    ui.lst_main.off("dragstart", ui.lst_main.scrollBar);
    ui.lst_main.off("wheel", ui.lst_main.scrollBar);
    ui.lst_main.on("dragstart", this, this._OnDragStart);
  }

  override OnOpen(player: CPlayerData, position: number, view: View): void {
    this._player = player;
    // On a return from the window stack, the page and view the user had reached are kept instead
    // of those first passed in.
    if (!this._open_from_stack) {
      this._page = position;
      this.rate = view === View.Rate;
    }
    // Fills the list before the scroll to the page below, which needs the pages to be there.
    this._ShowRates(this.rate);
    this.ui.lst_main.scrollTo(this._page);
    this._DrawTitle();
  }

  override OnClose(): void {
    // Stops a page turn that is still under way, so that it does not go on after closing.
    stopTweens(this.ui.lst_main.scrollBar);
  }

  private get _seasons(): CPlayerStatInSeason[] {
    return this._player?.total_data_list_in_every_season ?? [];
  }

  private _ShowRates(rate: boolean): void {
    this.rate = rate;
    this.ui.btn_change.label = rate ? "%" : TR("player_details_switch_stats");
    // Assigns the seasons again even if they are the same, so that the pages are drawn with the
    // new view.
    this.ui.lst_main.array = this._seasons;
  }

  private _DrawTitle(): void {
    const { lb_title, spt_left, spt_right } = this.ui;
    // Without seasons this is undefined and the title is left empty.
    const season = this._seasons.at(this._page);
    lb_title.text = season ? seasonTitle(season) : "";
    spt_left.visible = this._page > 0;
    spt_right.visible = this._page < this._seasons.length - 1;
  }

  private _OnDragStart(event: PointerEvent): void {
    // Leaves vertical drags alone, so they are not claimed for turning pages.
    if (event.axis !== "x") return;
    const { lst_main: list } = this.ui;
    stopTweens(list.scrollBar);
    // The drag starts from where the bar is now, which may be between two pages if a turn was just
    // stopped.
    const start = list.scrollBar.value;
    let distance = 0;
    event.claimDrag({
      move: ({ x }) => {
        // Positive when the finger moves left, which scrolls forward. From 600 to 200 the distance
        // is 400, so the bar moves on by 400 and the release turns one page ahead.
        distance = event.stageX - x;
        list.scrollBar.value = start + distance;
      },
      // A drag that is too short turns by 0 pages, which slides the current page back into place.
      end: () => this._Turn(Math.abs(distance) > SWIPE ? Math.sign(distance) : 0),
    });
  }

  private _Turn(pages: number): void {
    const { scrollBar, width } = this.ui.lst_main;
    // Turning past either end stays on the same page, and the slide below brings it back.
    this._page = clamp(this._page + pages, 0, this._seasons.length - 1);
    stopTweens(scrollBar);
    // For a width of 700, page 2 rests at 1400. The title and arrows change only once the slide
    // has ended.
    tween(scrollBar, { value: this._page * width }, TURN_MS, {
      ease: Ease.quadOut,
      onComplete: () => this._DrawTitle(),
    });
  }

  private _DrawPage(cell: PageCell, _index: number, season: CPlayerStatInSeason): void {
    const types = cell.box_season;
    CPlayerHistoryTools.UpdateDataBoxTitle(types.box_title, this.rate);
    // Made anew for each page, so that its rows read from that page's season.
    const drawType = (row: RowCell, _index: number, type: EMatchType | typeof WHOLE_SEASON) => {
      const title =
        type === WHOLE_SEASON
          ? TR("common_statistics_total")
          : g_game.tools.GetMatchTypeTitle(type);
      this._DrawPlate(row, type);
      const total = season.GetSeasonDataByMatchType(type);
      CPlayerHistoryTools.UpdateScoreLabel(total, this.rate, title, row);
    };
    // Hands over a copy, so the list does not hold the shared constant.
    this.ListUpdateCallback(cell.lst_season, drawType).array = [...MATCH_TYPES];

    const days = cell.box_now;
    days.visible = season.SeasonId === g_game.mgr_role_info.season_id;
    cell.box_past.visible = !days.visible;
    // A past season has no list of matches on show, so the rest is not filled.
    if (!days.visible) return;
    CPlayerHistoryTools.UpdateDataBoxTitle(days.box_title, this.rate, !this.rate);
    this.ListUpdateCallback(cell.lst_now, this._DrawDay).array = season.DaysDataArray;
  }

  /** Each row is a single match, so the shooting view leaves out the number of games. */
  private _DrawDay(row: RowCell, _index: number, day: CPlayerStats): void {
    const title = TR("player_details_statistics_detail_day", day.SeasonDay);
    this._DrawPlate(row, day.MatchType);
    CPlayerHistoryTools.UpdateScoreLabel(day.DayData, this.rate, title, row, !this.rate);
  }

  private _DrawPlate(row: RowCell, matchType: number): void {
    row.img_bg.skin = g_game.tools.GetMatchIconByMatchType(matchType);
  }
}

/**
 * A league level of 0 leaves out the part in brackets. In strict mode the word before the season's
 * number is dropped too.
 */
function seasonTitle({ SessionIndexStr, LeagueLv }: CPlayerStatInSeason): string {
  const word = g_game.is_cn_strict ? "" : `${TR("common_statistics_season")} `;
  const league = LeagueLv > 0 ? ` ( ${TR(`LeagueName_${LeagueLv}`)} )` : "";
  return word + SessionIndexStr + league;
}
