import { type Button, type Label, recent } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ETaskState, ETaskTab, ETaskType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";
import type { RemindInfo } from "./MainRemindTip";

const REMINDER_COLOR = "#f25352";
const MISSION_COLOR = "#4d9ddc";

/** One line of the task box: something to do next. */
export interface Suggestion {
  title: string;
  color: string;
  text: string;
  label: string;
  skin: string;
  act(): void;
}

export interface SuggestionSlot {
  title: Label;
  text: Label;
  button: Button;
}

export function suggestReminder({ id, goto_fun }: RemindInfo): Suggestion {
  return {
    title: `[b]${TR("main_interface_newreminder1")}`,
    color: REMINDER_COLOR,
    text: TR(g_game.zdb.newreminder.GetData(id)?.Key ?? ""),
    label: TR("MA_goto"),
    skin: BUTTON_SKINS.primary,
    act: goto_fun,
  };
}

/** The first or the second of the rewards to claim and missions to do, if there are that many. */
export function suggestTask(place: 1 | 2): Suggestion | undefined {
  // Removes duplicates: a claimable growth mission is listed both as a reward and as a mission.
  const tasks = new Set(g_game.mgr_task.GetTipTaskArray());
  const task = [...tasks].at(place - 1);
  if (!task) return undefined;
  const heading = { title: TR("MA_title"), color: MISSION_COLOR };
  if (task.state !== ETaskState.GetBonus || !task.IsShow()) {
    const label = TR("main_interface_tip");
    return {
      ...heading,
      text: task.GetExplain(),
      label,
      skin: BUTTON_SKINS.primary,
      act: () => task.GotoFinish(),
    };
  }
  const tab =
    task.GetTaskType() === ETaskType.Achievement ? ETaskTab.Achievement : ETaskTab.Mission;
  return {
    ...heading,
    text: TR("main_interface_mission_reward"),
    label: TR("news_button_get_bonus"),
    skin: BUTTON_SKINS.claim,
    act: () => g_game.message.Send(EGameEvent.TaskOpen, tab),
  };
}

export function showSuggestion(slot: SuggestionSlot, suggestion: Suggestion | undefined): void {
  if (slot.text.text !== suggestion?.text) recent.note(slot.button);
  slot.title.text = suggestion?.title ?? "";
  slot.text.text = suggestion?.text ?? "";
  slot.button.label = suggestion?.label ?? "";
  slot.button.visible = suggestion !== undefined;
  if (!suggestion) return;
  slot.title.color = suggestion.color;
  slot.button.skin = suggestion.skin;
  UIScene.EasySetNormalClick(slot.button, suggestion, (tap) => {
    // Keeps the tap from the row that holds the button: the lower row of the task box opens the
    // missions.
    tap.stopPropagation();
    suggestion.act();
  });
}
