/*
 * Describes the ways to the challenge screens. Taps lead from home to the chapters, and from there
 * to the stages, one stage and its opponent, or to the bag and the energy purchase. The waiting
 * and result screens are opened by messages instead.
 */
import { g_game } from "../../../src/game/globals";
import { S2CFinishChapterBattleResp } from "../../../src/proto/msgprotoclass_qz";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const chapters = beyond(HOME, "gamescene_main2/btn_challenge", "challenge/btn_close");
/**
 * Rows count from #0, so this opens the third chapter, and the next entry the third stage in it.
 */
const stages = beyond(chapters, "challenge/lst_chapter/#2/img_bg", "challenge_tips/btn_close");
const stage = beyond(stages, "challenge_tips/lst_challenge/#2/img_bg", "challenge_tips1/btn_close");
const bag = beyond(chapters, "challenge/btn_item", "medal_bag/btn_close");

/** Shows the stars without a battle, which would cost energy and bring new stars only once. */
function showStars(): void {
  const msg = new S2CFinishChapterBattleResp({ ChapterId: 1001, ChapterStar: 0b011 });
  // With old_star at 0, both bits set in 0b011 are new compared with what the club had.
  g_game.message.Send(EGameEvent.ChallengeResultShowTip, { msg, old_star: 0 });
}

export default {
  UIChapter: chapters,
  UIChallenge: stages,
  UIChallengeView: stage,
  UIChallengeOpponent: beyond(
    stage,
    "challenge_tips1/btn_view_opponent",
    "challenge_tips6/btn_close",
  ),
  UIChallengeWaitting: {
    ...beyond(
      HOME,
      () => g_game.message.Send(EGameEvent.ChallengeWaittingOpen),
      () => g_game.message.Send(EGameEvent.ChallengeWaittingClose),
    ),
    isForced: true,
  },
  UIChallengeResultTip: beyond(HOME, showStars, "challenge_tips2/btn_ok"),
  UIChallengeItem: bag,
  UIChallengeItemDetails: beyond(bag, "medal_bag/lst_item/#0/box_item1", "medal_tips01/btn_close"),
  UIPhysicalExchange: beyond(chapters, "challenge/btn_buy_physical", "buygold_tips01/btn_close"),
} satisfies ScreenEntries;
