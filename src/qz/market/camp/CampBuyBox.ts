/*
 * Draws the purchase part of the camp tab and carries out the draws. Refresh reads the last chosen
 * camp and passes it through the prices, the luck and the featured offer, each of which shows or
 * hides its own section, and finally fits the box to what remains visible. RefreshTime redraws
 * just the remaining time and relies on the offer that the last Refresh stored. A draw asks for
 * confirmation, checks the diamonds, sends the request and reports the newly arrived rookies to
 * the callback given at construction.
 */
import type { Sprite } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { PERCENT, ratio } from "../../../utils/numbers";
import type { CZdbCampus } from "../../../zdb/rows";
import { confirmPrice } from "../../common/confirmThen";
import { TipDismissal } from "../../common/TipDismissal";
import type { CMarketPlayerInfo } from "../../data/market/CMarketPlayerInfo";
import { BASIC_CAMP, type CMarketTrainingCampus } from "../../data/market/CMarketTrainingCampus";
import { EGameEvent } from "../../QGameEvent";
import { drawPromise, drawPromisedStars, emblemOf, featuredCamp } from "./campDrawing";

type ShowDrawn = (drawn: CMarketPlayerInfo[]) => void;

const BATCH = 10;
const FULL_LUCK = 10;

const BASIC_ODDS = {
  titleKey: "camp_tip199",
  starsKey: "camp_tip199_stars",
  sharesKey: "camp_tip199_per",
};
const OTHER_ODDS = {
  titleKey: "camp_tip699",
  starsKey: "camp_tip699_stars",
  sharesKey: "camp_tip699_per",
};

/** The lower part of the camp tab: the chosen camp, its prices and what it promises. */
export class CampBuyBox {
  /** The box's height in the layout, with every section shown. */
  private readonly _full_height: number;
  /**
   * The offer now on display, or undefined if there is none, in which case RefreshTime has nothing
   * to do.
   */
  private _featured?: Readonly<CZdbCampus>;
  private readonly _dismissal: TipDismissal;

  constructor(
    private readonly _ui: Layout<"scene/market_tap03">,
    showDrawn: ShowDrawn,
  ) {
    // Has to be read before the first Refresh, because _CloseUp changes the height. Each later
    // height is worked out from this value and not from the current one.
    this._full_height = _ui.box_buy.height;
    UIScene.EasySetNormalClick(_ui.btn_one, this, offerDraw, [showDrawn, 1]);
    UIScene.EasySetNormalClick(_ui.btn_ten, this, offerDraw, [showDrawn, BATCH]);
    UIScene.EasySetNormalClick(_ui.btn_camp, this, () =>
      g_game.message.Send(EGameEvent.UIMarketCampSelectOpen),
    );
    UIScene.EasySetNormalClick(_ui.btn_info, this, this.ShowInfo, [_ui.box_info]);
    UIScene.EasySetNormalClick(_ui.btn_lucky_info, this, this.ShowInfo, [_ui.box_lucky_info]);
    // The dismissal closes the box through ShowInfo as well, so hiding the boxes and ending the
    // dismissal stay together.
    this._dismissal = new TipDismissal(_ui, () => this.ShowInfo(undefined));
  }

  Refresh(): void {
    const ui = this._ui;
    const camp = g_game.mgr_market.camps.GetLastTrainingCampus();
    ui.box_buy.visible = camp !== undefined;
    if (!camp) return;
    const isBasic = camp.GetID() === BASIC_CAMP;
    const odds = isBasic ? BASIC_ODDS : OTHER_ODDS;
    ui.img_camp.skin = camp.GetIcon();
    ui.lb_buy_title.text = camp.GetName();
    ui.lb_info_title.text = TR(odds.titleKey);
    ui.lb_info1.text = TR(odds.starsKey);
    ui.lb_info2.text = TR(odds.sharesKey);
    drawPromise(ui, isBasic ? undefined : camp);
    // Depends on drawPromise having run just before, as that call settles whether box_potential is
    // visible. The description appears only when the promise doesn't.
    ui.lb_camp_desc.text = ui.box_potential.visible ? "" : camp.GetDesc();
    ui.box_lucky.visible = !isBasic;
    if (!isBasic) this._DrawLuck(camp);
    this._DrawPrices(camp);
    this._DrawFeatured(isBasic ? undefined : featuredCamp());
    // Must stay last, since it measures which sections the steps above have hidden.
    this._CloseUp();
  }

  RefreshTime(): void {
    if (!this._featured) return;
    const left = g_game.mgr_role_info.curSessionFinishTime - g_game.GetServerTime();
    // The time is held at 0 once the session has finished, so no negative interval is shown.
    this._ui.lb_discount2_desc1.text =
      TR(this._featured.activity_key1) + g_game.tools.ConverIntervalDesc(Math.max(0, left));
  }

  /** Shows one of the two info boxes. If `shown` is undefined, closes the open one. */
  ShowInfo(shown: Sprite | undefined): void {
    const { box_info, box_lucky_info } = this._ui;
    // With undefined, neither box matches and both are hidden. With one box given, the other
    // closes.
    for (const box of [box_info, box_lucky_info]) box.visible = box === shown;
    if (shown) this._dismissal.Begin(shown);
    else this._dismissal.End();
  }

  private _DrawPrices(camp: CMarketTrainingCampus): void {
    const ui = this._ui;
    const [one, ten] = [camp.GetCost1(), camp.GetCost10()];
    ui.lb_one_num.text = String(one);
    ui.lb_ten_num.text = g_game.tools.FormatNumber(ten);
    // The badge appears whenever the batch costs something other than ten single draws.
    ui.box_ten_discount.visible = ten !== BATCH * one;
    // If one draw costs 100 and ten cost 900, the batch costs 90 percent of the 1000 for single
    // draws, so the label reads 10%.
    ui.lb_discount1.text = `${PERCENT - Math.round(ratio(PERCENT * ten, BATCH * one))}%`;
    ui.lb_discount2.text = g_game.is_cn_strict ? "折扣" : "OFF";
  }

  private _DrawLuck(camp: CMarketTrainingCampus): void {
    const ui = this._ui;
    const { cur_lucky } = g_game.mgr_market.camps;
    ui.lb_lucky.text = `${cur_lucky}/${FULL_LUCK}`;
    // The bar takes a fraction and the label the plain count: a luck of 7 gives 0.7 and "7/10".
    ui.pgb_lucky.value = cur_lucky / FULL_LUCK;
    drawPromisedStars(camp.GetPotential1(), ui.lst_lucky_star1);
    drawPromisedStars(camp.GetPotential5(), ui.lst_lucky_star2);
    drawPromisedStars(camp.GetPotential10(), ui.lst_lucky_star3);
  }

  private _DrawFeatured(row: Readonly<CZdbCampus> | undefined): void {
    const ui = this._ui;
    this._featured = row;
    ui.box_discount2.visible = ui.img_filter.visible = row !== undefined;
    if (!row) return;
    ui.lb_discount2_desc2.text = TR(row.activity_key2);
    ui.img_up.skin = emblemOf(row);
    this.RefreshTime();
  }

  /**
   * Shortens the box by its hidden sections, which are at its end, and gives their space to the
   * list above.
   */
  private _CloseUp(): void {
    const { box_buy, box_lucky, box_discount2, lst_player } = this._ui;
    const hidden = [box_lucky, box_discount2].filter((section) => !section.visible);
    // With a full height of 600 and a hidden section of 80, the height becomes 520. If the box was
    // 600 before, 80 are gained: it moves down by 80, so its lower edge stays put, and the list
    // grows by 80. A second call gains 0, and a section that reappears gives a negative gain that
    // undoes the shift.
    const height = hidden.reduce((left, section) => left - section.height, this._full_height);
    const gained = box_buy.height - height;
    box_buy.height = height;
    box_buy.y += gained;
    lst_player.height += gained;
  }
}

/** Offers to draw rookies, and then shows the new ones. */
function offerDraw(showDrawn: ShowDrawn, times: number): void {
  const { camps } = g_game.mgr_market;
  const camp = camps.GetLastTrainingCampus();
  if (!camp) return;
  // A function rather than a number, so the price is read afresh for the question and again for
  // the diamond check.
  const cost = () => (times === BATCH ? camp.GetCost10() : camp.GetCost1());
  const question = () => TR("Draft_campus_confirmation", cost());
  confirmPrice(question, () => {
    if (!g_game.CheckRechargeDiamond(cost(), TR("error_code_5501"), true)) return;
    // Taken before the request, so that whatever is missing from it afterwards must be new. The
    // comparison is by object, which requires that the rookies already listed keep their objects
    // across the draw.
    const known = new Set(camps.ListTrainingPlayers());
    camps.SendTrainingRaffle(camp, times, () =>
      showDrawn(camps.ListTrainingPlayers().filter((rookie) => !known.has(rookie))),
    );
  });
}
