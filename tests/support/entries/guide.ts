/*
 * Opens the guide's screens over home by calling the guide or sending messages. The mask, the hand
 * and the renaming are also closed from code and marked as forced, so the check that covers
 * screens with others passes them over.
 */
import { g_game, TR } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

/**
 * A screen's name and the path of a control on it. The mask and the hand take the same pair.
 */
const MARKET = ["UIMain", "gamescene_main2/btn_market"] as const;

export default {
  UIGuideTalk: beyond(
    HOME,
    () => g_game.guide.OpenTalk([{ label: TR("guide_introduce1"), btn_visible: true }]),
    "guide_talk/btn_next",
  ),
  UIGuideMask: {
    ...beyond(
      HOME,
      () => g_game.guide.ShowMask(MARKET),
      () => g_game.guide.HideMask(),
    ),
    isForced: true,
  },
  UIGuideHand: {
    ...beyond(
      HOME,
      () => g_game.guide.ShowHand(MARKET, ["UIMain", "gamescene_main2/box_training"]),
      () => g_game.guide.HideHand(),
    ),
    isForced: true,
  },
  UIGuideRename: {
    ...beyond(
      HOME,
      () => g_game.message.Send(EGameEvent.GuideReNmaeOpen),
      () => g_game.message.Send(EGameEvent.GuideReNmaeClose),
    ),
    isForced: true,
  },
  UIGuideRate: beyond(
    HOME,
    () => g_game.guide.AppRate(TR("guide_rate_question"), ""),
    "rate/btn_later",
  ),
  UIGuideKOLP: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.GuideKOLPStart),
    "guidance_kolp/btn_close",
  ),
} satisfies ScreenEntries;
