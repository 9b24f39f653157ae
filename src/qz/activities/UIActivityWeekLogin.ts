/*
 * The scene shows the login days, with the last one in a larger box of its own, and a countdown to
 * the end. A click on a claimable day goes through `drawLoginDay` to `claim`, which sends the
 * request and hands over `present` as its callback. `present` then shows the gifts, the player
 * first. The cards are redrawn on either of two refresh events.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { numbered } from "../../utils/numbered";
import { ConverTimeStr } from "../common/QCommon";
import type { CLoginAward } from "../data/activities/CLoginAward";
import { EActivitySevenDayLoginAwardType as EAward, EGetPlayerIn } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawLoginDay } from "./loginDay";

/** The gifts of the first seven login days. */
export class UIActivityWeekLogin extends UIController {
  readonly name = "UIActivityWeekLogin";

  Initialize(): void {
    this.AddSceneEx("scene/activity_login.scene", UIActivityWeekLoginScene);
    this.On(EGameEvent.ActivityWeekLoginOpen, this.Open);
    this.On(EGameEvent.ActivityWeekLoginClose, this.Close);
  }
}

class UIActivityWeekLoginScene extends UIScene<Layout<"scene/activity_login">> {
  private readonly _login = g_game.mgr_activity.GetSevenDayLogin();

  override OnInitialize(): void {
    const { btn_close, lst_item } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.ActivityWeekLoginClose));
    // A day in the list has a single gift box, so only its first gift is drawn; the bottom box has
    // several.
    this.ListUpdateCallback(lst_item, (cell, _index, day: CLoginAward) =>
      drawLoginDay(cell, day, [cell.box_player], () => claim(day)),
    );
    this.On(EGameEvent.ActivityWeekLoginRefresh, this.RefreshUI);
    this.On(EGameEvent.ACTIVITY_REFRESH, this.RefreshUI);
  }

  override OnOpen(): void {
    this.RefreshUI();
    this.StartCountdown(this._DrawCountdown);
  }

  RefreshUI(): void {
    const { lst_item, box_bottom } = this.ui;
    const days = this._login.GetTblAward();
    const last = days.at(-1);
    // With seven days, six go into the list and the seventh into the bottom box. With no days the
    // list is empty and the box is hidden.
    lst_item.array = days.slice(0, -1);
    box_bottom.visible = last !== undefined;
    if (last) drawLoginDay(box_bottom, last, numbered(box_bottom, "box_player"), () => claim(last));
  }

  private _DrawCountdown(): void {
    // Once no time is left, the text keeps its first line and drops the countdown.
    const left = this._login.GetEndTime() - g_game.GetServerTime();
    const countdown = left > 0 ? `\n${TR("Activity_login_tips2")}${ConverTimeStr(left)}` : "";
    this.ui.rlb_desc.text = TR("Activity_login_tips1") + countdown;
  }
}

function claim(day: CLoginAward): void {
  g_game.mgr_activity.SendGetLoginActivityAward(day.GetAwardDay(), () => present(day));
}

/**
 * If the gifts include a player, shows him or, if the squad is full, says where he waits. Then
 * lists the other gifts.
 */
function present(day: CLoginAward): void {
  const gifts = day.GetTblBaseAwards();
  // Takes the first gift of the type, and gives undefined if the day has none.
  const amount = (type: EAward) => gifts.find((gift) => gift.GetType() === type)?.GetNumber();
  // Passed as a callback to the player's dialogs, so that the other gifts don't appear over them.
  const showRest = () =>
    g_game.MessageBoxAward({
      gold: amount(EAward.Money),
      diamond: amount(EAward.Diamond),
      skill_money: amount(EAward.SkillMoney),
      special_training: amount(EAward.SupporterDay),
    });

  const player = gifts.find((gift) => gift.IsPlayerAward())?.GetAwardPlayer();
  if (!player) {
    showRest();
    // Without a player the squad hasn't changed, so the reload at the end is skipped too.
    return;
  }
  if (day.GetPlayerIn() === EGetPlayerIn.InSquad)
    g_game.mgr_player_tip.ShowPlayerInfo(player, true, showRest);
  else if (day.GetPlayerIn() === EGetPlayerIn.InTrainingCamp)
    Application.MessageBoxOk("", TR("semester_package_news_fullroster"), undefined, showRest);
  // The player shown is only a placeholder without an id. Reloading the squad and the waiting
  // rookies brings the real one.
  g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
}
