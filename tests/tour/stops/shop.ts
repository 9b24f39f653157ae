/*
 * Photographs the supporter offer and the diamond and gold shops, first with the default host and
 * then with a Google Play host that can sell. The supporter window is opened by a game message,
 * the other shops by buttons of the main screen.
 */
import { g_game } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { googlePlay } from "../../hosts/stores";
import { Till } from "../../hosts/Till";
import { stops } from "../stop";

export default stops({
  shop: {
    async play(visitor) {
      g_game.message.Send(EGameEvent.SupporterOpen);
      await visitor.photograph("shop-supporter");
      await visitor.tap("supporter/btn_close");
      await visitor.tap("gamescene_main1/btn_diamond");
      await visitor.photograph("shop-diamonds");
      await visitor.tap("recharge/btn_close");
      await visitor.tap("gamescene_main1/btn_gold");
      await visitor.photograph("shop-gold");
      await visitor.tap("recharge/box_item1/img_bg");
      await visitor.photograph("shop-no-payment");
    },
  },
  "google-play": {
    allowErrors: ["font/app.ttf"],
    // A function, so that a fresh Till is made for each call and no purchase carries over.
    host: () => googlePlay(new Till()),
    async play(visitor) {
      g_game.message.Send(EGameEvent.SupporterOpen);
      await visitor.tap("supporter/box_item2/img_bg");
      // The purchase finishes in its own time, so the stop waits for the confirming box before
      // taking the picture.
      await visitor.until(() => visitor.isShown("messagebox_ok/btn_ok"));
      await visitor.photograph("shop-pass-bought");
      await visitor.tap("messagebox_ok/btn_ok");
      await visitor.photograph("shop-supporter-member");
    },
  },
});
