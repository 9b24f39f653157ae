/*
 * Three visits watch matches: a replay from report to box score, a shorter one in a tall window,
 * and a match under way with comments from spectators. Play moves on between steps, so the helpers
 * read frame, speed and quarter from the replay manager and wait until the game has caught up.
 * expectSpeed and seekQuarter serve the replays, while commentInView finds a moving target for the
 * live match.
 */
import type { Point } from "../../../src/engine";
import { g_game } from "../../../src/game/globals";
import { find } from "../../harness/controls";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

const COMMENTS = "game_match_bullet/box_bullet";

async function expectSpeed(visitor: Visitor, speed: number): Promise<void> {
  const replay = g_game.mgr_match_replay;
  // The frame is noted before the waits, so the check also proves that play is running: from frame
  // 100 it passes at 131 or later, and then only at the speed asked for.
  const from = replay.GetFrameIndex();
  await visitor.until(() => visitor.isShown(`game_match/btn_speedx${speed}`));
  await visitor.until(() => replay.GetPlaySpeed() === speed && replay.GetFrameIndex() > from + 30);
}

function commentInView(): Point | undefined {
  const { children } = find(COMMENTS);
  // A comment counts when its left edge lies between 0 and 600. The point tapped is 40 further
  // right, so between 40 and 640.
  const comment = children.find(({ visible, x }) => visible && x > 0 && x < 600);
  return comment?.localToGlobal({ x: 40, y: comment.height / 2 });
}

/** Drags the knob to the middle of a quarter (from 1), wherever play has got to by now. */
async function seekQuarter(visitor: Visitor, quarter: number): Promise<void> {
  const replay = g_game.mgr_match_replay;
  const { QuarterFrame, FrameCount } = replay.GetMatchHead();
  // Quarter 3 lies between entries 1 and 2. If those are 2000 and 3000, the middle is frame 2500.
  const middle = (QuarterFrame[quarter - 2] + QuarterFrame[quarter - 1]) / 2;
  // The drag is relative to where the knob is now. At frame 500 of 4000 the share is 0.5, so a
  // slider 400 wide needs a drag of 200; past the middle the share is negative and the knob goes
  // back.
  const share = (middle - replay.GetFrameIndex()) / FrameCount;
  await visitor.drag("game_match/btn_bar", { x: share * find("game_match/hslider_time").width });
  // The game counts quarters from zero, so quarter 3 is reached when it reports 2.
  await visitor.until(() => replay.GetCurQuarter() === quarter - 1);
}

export default stops({
  "match-replay": {
    async play(visitor) {
      await visitor.tap("gamescene_main1/btn_last_match_result");
      await visitor.photograph("match-report");
      await visitor.tap("challenge_tips_bg/tab_page/#1");
      await visitor.photograph("match-report-away");
      await visitor.tap("challenge_tips_bg/tab_page/#2");
      for (const x of [-300, -300]) await visitor.drag("challenge_tips4_1/pan_val", { x });
      await visitor.photograph("match-report-home");

      await visitor.tap("challenge_tips_bg/tab_page/#0");
      await visitor.tap("challenge_tips4/btn_view");
      await visitor.photograph("match-tip-off");
      // The speed is checked before each tap, so play must start at 1, and the first two taps must
      // lead to 2 and then 4.
      for (const speed of [1, 2, 4]) {
        await expectSpeed(visitor, speed);
        await visitor.tap("game_match/btn_speed");
      }
      await seekQuarter(visitor, 3);
      // After the jump the list of events has to fill again; a third entry shows that it has.
      await visitor.until(() => visitor.isShown("game_match/lst_event/#2"));
      await visitor.photograph("match-third-quarter");

      await visitor.tap("game_match/btn_data");
      await visitor.tap("match_data_bg/tab_page/#1");
      await visitor.photograph("match-box-score");
      await visitor.tap("match_data_bg/btn_down");
      await visitor.tap("game_match/btn_close");
      // Closing the match should lead back to the report, and the visit ends once its view button
      // is there.
      await visitor.until(() => visitor.isShown("challenge_tips4/btn_view"));
    },
  },
  "match-tall-phone": {
    window: { width: 540, height: 1200 },
    async play(visitor) {
      await visitor.tap("gamescene_main1/btn_last_match_result");
      await visitor.tap("challenge_tips4/btn_view");
      await seekQuarter(visitor, 4);
      await visitor.photograph("match-tall-phone");
      await visitor.tap("game_match/btn_data");
      await visitor.photograph("match-tall-phone-box-score");
    },
  },
  "match-live": {
    matchUnderWay: true,
    async play(visitor) {
      await visitor.tap("gamescene_main1/btn_next_match_live");
      await visitor.until(() => visitor.isShown(COMMENTS));
      // Comments drift across the screen, so the function is handed over in place of a point that
      // would soon be out of date.
      await visitor.tapMoving(commentInView);
      await visitor.until(() => visitor.isShown("game_match_message"));
      await visitor.photograph("match-comment");
      await visitor.tap("game_match_message/btn_block_club");
      await visitor.tap("messagebox_ok/btn_ok");
      await visitor.tap("game_match_message/btn_close");

      await visitor.type("game_match/textInput_talk", "Let's go, Falcons!");
      await visitor.tap("game_match/btn_send");
      // Sending is complete when the manager holds a last sent text; the three seconds after it
      // let the comment come into view.
      await visitor.until(() => g_game.mgr_bullet_screen.GetLastSendContant());
      await visitor.wait(3000);
      await visitor.photograph("match-live");
    },
  },
});
