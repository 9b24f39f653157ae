import type { Label, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

const LOCKED_SHADE = 125;
const NO_SHADE = 255;

/** A button that leads into a feature. */
export interface HomeEntry {
  /** The language key of its name; empty for none. */
  key: string;
  /** The button's picture; absent when the scene file has it. */
  skin?: string;
  unlock?: EUnlockFunction;
  act(): void;
}

export function foldEntries(): HomeEntry[] {
  const { message } = g_game;
  return [
    {
      key: "schedule_mine_title",
      skin: "ui/main/button_0_1.png",
      unlock: EUnlockFunction.Schedule,
      act: () => message.Send(EGameEvent.MyScheduleOpen),
    },
    {
      key: "match_title",
      skin: "ui/main/button_l_saicheng.png",
      unlock: EUnlockFunction.MatchCentre,
      act: () => message.Send(EGameEvent.MatchEventCenterOpen),
    },
    {
      key: "maininterface_union",
      skin: "ui/main/button_l_paihang.png",
      unlock: EUnlockFunction.Union,
      act: () => g_game.mgr_union.OpenOwnUnion(),
    },
    {
      key: "news_title",
      skin: g_game.is_cn_strict ? "ui/main/button_l_news_cn.png" : "ui/main/button_l_news.png",
      act: () => message.Send(EGameEvent.MailMainOpen),
    },
    {
      key: "friend_title",
      skin: "ui/main/button_l_haoyou.png",
      act: () => message.Send(EGameEvent.FriendOpen),
    },
  ];
}

/**
 * The bottom bar's buttons by the names of their controls, except the one that shows `foldEntries`.
 */
export function barEntries() {
  const { message, IsEnableForum } = g_game;
  return {
    btn_activity: { key: "Activity_title", act: () => message.Send(EGameEvent.ActivityMainOpen) },
    btn_economy: {
      key: "Finances_title",
      skin: g_game.is_cn_strict ? "ui/main/button_0_2_cn.png" : "ui/main/button_0_2.png",
      unlock: EUnlockFunction.Finance,
      act: () => message.Send(EGameEvent.TeamFinanceOpen),
    },
    btn_roster: {
      key: "main_interface_array",
      act: () => message.Send(EGameEvent.TeamRosterMainOpen),
    },
    btn_forum: {
      key: IsEnableForum ? "Forum" : "",
      skin: IsEnableForum ? "ui/main/ktplay.png" : "ui/main/button_set.png",
      act: () => {
        if (IsEnableForum) g_game.OpenForum();
        else message.Send(EGameEvent.SettingMainOpen);
        message.Send(EGameEvent.ClickKTPlay);
      },
    },
  } satisfies Record<string, HomeEntry>;
}

/** A locked entry is dimmed but still acts: the screen that it leads to explains the lock. */
export function showEntry(
  button: Sprite & { spt_lock: Sprite },
  name: Label,
  entry: HomeEntry,
): void {
  const isLocked = entry.unlock !== undefined && !g_game.tools.CheckIsUnLock(entry.unlock);
  const shade = isLocked ? LOCKED_SHADE : NO_SHADE;
  if (entry.skin) button.skin = entry.skin;
  button.setShade(shade, shade, shade);
  name.text = entry.key && TR(entry.key);
  button.spt_lock.visible = isLocked;
  UIScene.EasySetNormalClick(button, entry, entry.act);
}
