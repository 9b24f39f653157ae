/*
 * Opens activities from their banners one after another and photographs them, closing each before
 * it taps the next banner on the list behind.
 */
import { bannerOf } from "../../support/entries/activities";
import { stops } from "../stop";

export default stops({
  activities: {
    club: "new",
    noGuides: true,
    supporter: true,
    async play(visitor) {
      await visitor.tap("gamescene_main2/btn_activity");
      // Settling watches downloads, requests and masks but no movement on the screen, so a fixed
      // pause is needed here.
      await visitor.wait(400);
      await visitor.photograph("activities");

      await visitor.tap(bannerOf("novice_gift"));
      await visitor.photograph("activities-new-club-bag");
      await visitor.tap("activity_novicegift/btn_close");

      await visitor.tap(bannerOf("season_gift"));
      await visitor.tap("activity_seasongift/lst_player/#1/img_check_unsel");
      await visitor.photograph("activities-season-bag");
      await visitor.tap("activity_seasongift/btn_close");

      await visitor.tap(bannerOf("login"));
      await visitor.tap("activity_login/lst_item/#0/img_cost");
      await visitor.tap("messagebox_ok/btn_ok");
      // One day of 24 hours, so the picture shows the screen on the day after the first item was
      // tapped.
      await visitor.skip(86_400_000);
      await visitor.photograph("activities-login");
      await visitor.tap("activity_login/btn_close");

      await visitor.tap(bannerOf("growth_fund"));
      await visitor.photograph("activities-fund");
      await visitor.tap("activity_growthfund/btn_close");
      // Drags 500 stage pixels upwards, which brings lower banners into view.
      await visitor.drag("activity/pan_list", { x: 0, y: -500 });
      await visitor.wait(400);
      await visitor.photograph("activities-more");
    },
  },
});
