/*
 * Describes the way to the task window, one tap from home.
 */
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

export default {
  UITask: beyond(HOME, "gamescene_main2/box_sub_task", "questsandachievements/btn_close"),
} satisfies ScreenEntries;
