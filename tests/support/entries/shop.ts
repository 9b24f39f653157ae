/*
 * Gives the ways to the recharge window, from home, and the supporter window, from the hub.
 */
import { beyond, HOME, type ScreenEntries } from "../screenEntry";
import { fromHub } from "./activities";

export default {
  UIRecharge: beyond(HOME, "gamescene_main1/btn_diamond", "recharge/btn_close"),
  UISupporter: fromHub("supporter", "supporter/btn_close"),
} satisfies ScreenEntries;
