/*
 * Draws one club's half of a comparison: country, recent form, figures and trophies.
 * `RefreshTeamInfo` fills the box it is given and keeps nothing, so the same code serves for
 * either side. Form and trophies are cut to the places the layout has, and the helpers rely on
 * that when they centre what is left.
 */
import { Label, List, type PointerEvent, Sprite, stage } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import { literal } from "../../utils/literal";
import type { CTeam } from "../data/club/CTeam";
import type { Cup } from "../data/history/Cup";
import { EGameEvent } from "../QGameEvent";
import { UICup } from "../team_history/UICup";
import { RefreshCountryFlag } from "../tools/flags";
import { resultPlate } from "../tools/resultPlate";

const RECENT_RESULTS = 5;
/** By the number of trophies, the slots that take them from left to right. More do not fit. */
const TROPHY_SLOTS = [[], [2], [3, 1], [3, 2, 1]];
/**
 * The longest row names each slot once, so going through it also reaches the slots that must be
 * hidden.
 */
const ALL_SLOTS = TROPHY_SLOTS[3];

/** One club's side of a comparison. */
export class CCompareTeamInfo {
  /** Also has the cells of the box's list of results drawn. */
  static RefreshTeamInfo(box: Sprite, team: CTeam): void {
    drawCountry(childOf(box, "img_icon", Sprite), team.country);
    drawForm(box, team.GetIsWinForResultOfTheLastFiveMatchesList().slice(0, RECENT_RESULTS));
    childOf(box, "lb_pow", Label).text = team.GetTeamPower().toFixed(2);
    childOf(box, "lb_pay", Label).text = g_game.tools.FormatNumber(team.totalSalary);
    childOf(box, "lb_gymnasium", Label).text = literal(team.stadium);
    childOf(box, "lb_seat", Label).text = String(team.seats);
    drawTrophies(box, team.GetTeamHistoryTbl().slice(0, ALL_SLOTS.length));
  }

  static UpdateRecentList(cell: Sprite, _index: number, isWin: boolean): void {
    // The skin goes to the plate's image. What remains are properties of the label and is copied
    // onto it as a whole.
    const { skin, ...letter } = resultPlate(isWin);
    childOf(cell, "img_win", Sprite).skin = skin;
    Object.assign(childOf(cell, "lb_win", Label), letter);
  }
}

function drawCountry(icon: Sprite, country: number): void {
  // The icon also carries the tap, so hiding it takes away the country's name as well.
  icon.visible = !g_game.is_cn_strict;
  RefreshCountryFlag(country, icon.getChildByName("spt_icon"));
  // The tip opens at the height of the tap. Its `x` and both width limits are a third of the
  // stage: 250 each on a stage 750 wide.
  UIScene.EasySetNormalClick(icon, CCompareTeamInfo, ({ stageY: y }: PointerEvent) => {
    const text = g_game.mgr_country.GetCountryName(country);
    const third = stage.width / 3;
    const frame = { x: third, y, min_w: third, max_w: third };
    g_game.message.Send(EGameEvent.CommonTipsOpen, {
      text,
      ...frame,
      align: "center",
      leading: 10,
    });
  });
}

function drawForm(box: Sprite, results: boolean[]): void {
  const list = childOf(box, "lst_match", List);
  list.renderHandler = (cell, index) =>
    CCompareTeamInfo.UpdateRecentList(cell, index, results[index]);
  list.array = results;
  // The distance from one cell to the next. The last cell has no gap after it, so one `spaceX` is
  // added before dividing.
  const step = (list.width + list.spaceX) / RECENT_RESULTS;
  // Cells fill from the left, so a short list is moved right by half its empty room. With a step
  // of 50 and 3 results that is (5 - 3) * 50 / 2 = 50; with 5 it is 0.
  list.centerX = ((RECENT_RESULTS - results.length) * step) / 2;
}

/**
 * Expects at most three cups, as `TROPHY_SLOTS` has no row for more. The caller cuts the list.
 */
function drawTrophies(box: Sprite, cups: Cup[]): void {
  childOf(box, "lb_achievement", Label).visible = cups.length === 0;
  for (const number of ALL_SLOTS) {
    const slot = childOf(box, `box_achievement${number}`, Sprite);
    // The place is also the index of the cup. With two cups the row is [3, 1]: slot 3 takes the
    // first, slot 1 the second, and slot 2 gets -1 and is hidden.
    const place = TROPHY_SLOTS[cups.length].indexOf(number);
    slot.visible = place >= 0;
    if (!slot.visible) continue;
    // Spreads the slots evenly around the middle: one cup sits at 0, two at -0.5 and 0.5 widths,
    // three at -1, 0 and 1.
    slot.centerX = (place - (cups.length - 1) / 2) * slot.width;
    UICup.RefreshCup(slot, cups[place]);
  }
}
