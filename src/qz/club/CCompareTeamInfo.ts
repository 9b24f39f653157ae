import { drawCellsWith, type PointerEvent, stage } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { InnerCell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CTeam } from "../data/club/CTeam";
import type { Cup } from "../data/history/Cup";
import { UICup } from "../history/UICup";
import { EGameEvent } from "../QGameEvent";
import { RefreshCountryFlag } from "../tools/flags";
import { resultPlate } from "../tools/resultPlate";

type ClubBox = Layout<"scene/teamoverview_tap02_1">["box_player1"];

const RECENT_RESULTS = 5;
/** The slots to fill from left to right, by the number of trophies. Only three fit. */
const TROPHY_SLOTS: (1 | 2 | 3)[][] = [[], [2], [3, 1], [3, 2, 1]];
const ALL_SLOTS = TROPHY_SLOTS[3];

/** One club's side of a comparison. */
export class CCompareTeamInfo {
  /** Fills the box, and sets how the cells of its list of results are drawn. */
  static RefreshTeamInfo(box: ClubBox, team: CTeam): void {
    drawCountry(box.img_icon, team.country);
    drawForm(box, team.GetIsWinForResultOfTheLastFiveMatchesList().slice(0, RECENT_RESULTS));
    box.lb_pow.text = team.GetTeamPower().toFixed(2);
    box.lb_pay.text = g_game.tools.FormatNumber(team.totalSalary);
    box.lb_gymnasium.text = literal(team.stadium);
    box.lb_seat.text = String(team.seats);
    // The server may also send the trophies of other seasons, or leave out their season.
    const shown = [0, g_game.mgr_role_info.season_index - 1];
    const cups = team.GetTeamHistoryTbl().filter((cup) => shown.includes(cup.seasonIndex));
    drawTrophies(box, cups.slice(0, ALL_SLOTS.length));
  }

  static UpdateRecentList(
    cell: InnerCell<ClubBox, "lst_match">,
    _index: number,
    isWin: boolean,
  ): void {
    const { skin, ...letter } = resultPlate(isWin);
    cell.img_win.skin = skin;
    Object.assign(cell.lb_win, letter);
  }
}

function drawCountry(icon: ClubBox["img_icon"], country: number): void {
  icon.visible = !g_game.is_cn_strict;
  RefreshCountryFlag(country, icon.spt_icon);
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

function drawForm(box: ClubBox, results: boolean[]): void {
  const list = drawCellsWith(box.lst_match, CCompareTeamInfo.UpdateRecentList);
  list.array = results;
  const step = (list.width + list.spaceX) / RECENT_RESULTS;
  // Centers the results. An empty list isn't moved, as its text is centered already.
  const missing = results.length > 0 ? RECENT_RESULTS - results.length : 0;
  list.centerX = (missing * step) / 2;
}

function drawTrophies(box: ClubBox, cups: Cup[]): void {
  box.lb_achievement.visible = cups.length === 0;
  for (const number of ALL_SLOTS) {
    const slot = box[`box_achievement${number}`];
    const place = TROPHY_SLOTS[cups.length].indexOf(number);
    slot.visible = place >= 0;
    if (!slot.visible) continue;
    slot.centerX = (place - (cups.length - 1) / 2) * slot.width;
    UICup.RefreshCup(slot, cups[place]);
  }
}
