import { g_game, TR } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { stops } from "../stop";

export default stops({
  "guide-dialogs": {
    async play(visitor) {
      g_game.message.Send(EGameEvent.GuideKOLPStart);
      await visitor.photograph("guide-host-tips");
      await visitor.tap("guidance_kolp/btn_close");
      g_game.guide.AppRate(TR("guide_rate_question"), "");
      await visitor.photograph("guide-rating");
      await visitor.tap("rate/btn_later");
      g_game.guide.OpenTalk([{ label: TR("guide_introduce2"), btn_visible: true }]);
      g_game.guide.ShowMask(["UIMain", "gamescene_main2/btn_market"]);
      g_game.guide.ShowHand(
        ["UIMain", "gamescene_main2/btn_market"],
        [undefined, "gamescene_main2/box_training"],
      );
      await visitor.wait(1000);
      await visitor.photograph("guide-talk");
    },
  },
});
