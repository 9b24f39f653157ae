/*
 * Opens general boxes over home by a message or a direct call, and closes each with a tap. The
 * texts are looked up inside the steps, so TR runs when a screen is opened and not when this
 * module loads.
 */
import { g_game, TR } from "../../../src/game/globals";
import { LackOfResourcesBox } from "../../../src/qz/common/LackOfResourcesBox";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

export default {
  UIMessageboxBulletin: beyond(
    HOME,
    () =>
      g_game.message.Send(
        EGameEvent.MessageboxBulletinOpen,
        TR("common_notice"),
        TR("Reconnect_tips"),
      ),
    "messagebox_bulletin/btn_ok",
  ),
  UILackOfResources: beyond(
    HOME,
    () => LackOfResourcesBox.OpenGold(TR("title_not_enough_money")),
    "nogold_tips/btn_close",
  ),
  UICommonTips: beyond(
    HOME,
    () =>
      g_game.message.Send(EGameEvent.CommonTipsOpen, {
        text: TR("Reconnect_tips"),
        x: 360,
        y: 500,
      }),
    "challenge_tips4_tips/box_tip",
  ),
} satisfies ScreenEntries;
