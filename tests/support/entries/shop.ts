import { g_game } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

export default {
  UIRecharge: beyond(HOME, "gamescene_main1/btn_diamond", "recharge/btn_close"),
  UISupporter: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.SupporterOpen),
    "supporter/btn_close",
  ),
} satisfies ScreenEntries;
