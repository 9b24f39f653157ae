/*
 * Goes from the chapter list through energy, bag and sweep, then into the third chapter and a
 * stage's challenge up to its stars. `arrange` strengthens the user's club beforehand, as the last
 * picture relies on a win.
 */
import { stops } from "../stop";

export default stops({
  chapters: {
    async play(visitor) {
      await visitor.tap("gamescene_main2/btn_challenge");
      await visitor.photograph("chapters-list");
      await visitor.tap("challenge/btn_buy_physical");
      await visitor.photograph("chapters-energy");
      await visitor.tap("buygold_tips01/btn_close");
      await visitor.tap("challenge/btn_item");
      await visitor.photograph("chapters-bag");
      await visitor.tap("medal_bag/lst_item/#0/box_item1");
      await visitor.photograph("chapters-item");
      await visitor.tap("medal_tips01/list_get/#0/btn_go");
      await visitor.photograph("chapters-sweep");
      // Closes the screens from the front to the back, the reverse of the order in which they were
      // opened, because the front one covers the buttons of the others.
      for (const scene of ["challenge_tips1", "medal_tips01", "medal_bag"]) {
        await visitor.tap(`${scene}/btn_close`);
      }

      await visitor.tap("challenge/lst_chapter/#2/img_bg");
      await visitor.photograph("chapters-stages");
      await visitor.tap("challenge_tips/lst_challenge/#3/btn_view");
      await visitor.photograph("chapters-stage");
      await visitor.tap("challenge_tips1/btn_view_opponent");
      await visitor.photograph("chapters-opponent");
      await visitor.tap("challenge_tips6/btn_close");
      await visitor.tap("challenge_tips1/btn_challenge");
      await visitor.photograph("chapters-waiting");
      // The result takes longer than settling does; `until` gives it up to 90 seconds and then
      // fails the stop.
      await visitor.until(() => visitor.isShown("challenge_tips2/btn_ok"));
      await visitor.photograph("chapters-stars");
    },
    // Makes the club strong enough to win.
    arrange({ world }) {
      // The visitor takes over the first club, so its players are the ones to change. Each
      // attribute is doubled, 60 becoming 120, in a new array per player.
      for (const player of world.clubs[0].players) {
        player.attributes = player.attributes.map((value) => 2 * value);
      }
    },
  },
});
