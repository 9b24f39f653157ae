/*
 * These visits show the home screen under different conditions: a usual club, a new one, a match
 * under way, several window sizes and the kolpWeb host. The conditions stand as fields beside
 * play, so the script itself need not set them up. Where one picture is enough, photograph or
 * photographVerified makes the play function from a name; the longer visits write out their taps
 * and also take in the settings, the market and the rankings.
 */
import { passAsAdult } from "../../harness/identities";
import { kolpWeb } from "../../hosts";
import clubEntries from "../../support/entries/club";
import { CLOSE_MARKET, OPEN_MARKET } from "../../support/marketWindow";
import { follow } from "../../support/screenEntry";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

const HOUR_MS = 3_600_000;
const TALL_PHONE = { width: 1080, height: 2340 };
const DESKTOP = { width: 1600, height: 900 };
const LAPTOP = { width: 1366, height: 768 };

/**
 * Calling this with a name takes no picture yet; it returns the function that does so once it is
 * given a visitor.
 */
const photograph = (name: string) => (visitor: Visitor) => visitor.photograph(name);
const photographVerified = (name: string) => async (visitor: Visitor) => {
  // The identity step has to be finished before the picture, which is meant to show the home
  // screen.
  await passAsAdult(visitor);
  await visitor.photograph(name);
};

export default stops({
  home: {
    async play(visitor) {
      await visitor.photograph("home");
      await visitor.tap("gamescene_main2/btn_switch");
      await visitor.photograph("home-unfolded");
      // The button works both ways, so this second tap folds the panel again before the settings
      // are opened.
      await visitor.tap("gamescene_main2/btn_switch");

      await visitor.tap("gamescene_main1/btn_setting");
      await visitor.photograph("settings");
      await visitor.tap("gamesetting/btn_lang");
      await visitor.photograph("settings-language");
      await visitor.tap("gamesetting_language/btn_close");
      await visitor.tap("gamesetting/btn_code");
      // The text is meant to match no gift code, so the picture shows the window after a failed
      // try.
      await visitor.type("gamesetting_entercode/elb_code", "NO SUCH CODE");
      await visitor.tap("gamesetting_entercode/btn_ok");
      await visitor.photograph("settings-gift-code");
      await visitor.tap("gamesetting_entercode/btn_cancel");
      await visitor.tap("gamesetting/btn_close");

      // Seven hours are 25,200,000 ms, time enough for training gains to gather. The report button
      // is then waited for, as it need not be there the moment the clock has moved.
      await visitor.skip(7 * HOUR_MS);
      await visitor.until(() => visitor.isShown("gamescene_main2/btn_training_report"));
      await visitor.photograph("home-gains");
    },
  },
  "home-new-club": {
    club: "new",
    noGuides: true,
    async play(visitor) {
      await visitor.photograph("home-new-club");
      await visitor.tap("gamescene_main2/btn_switch");
      await visitor.photograph("home-new-club-unfolded");
    },
  },
  "home-live": { matchUnderWay: true, play: photograph("home-live") },
  "home-tall": { window: TALL_PHONE, play: photograph("home-tall") },
  "home-wide": { window: DESKTOP, play: photograph("home-wide") },
  // Where the game is drawn smallest, flaws in its letters, stars and lines show first.
  laptop: {
    window: LAPTOP,
    async play(visitor) {
      await visitor.photograph("laptop-home");
      await visitor.tap(OPEN_MARKET);
      await visitor.photograph("laptop-market");
      // CLOSE_MARKET is a single path placed ahead of the opening list, so the market is gone
      // before the rankings are called up.
      await follow(visitor, [CLOSE_MARKET, ...clubEntries.UIRank.open]);
      await visitor.photograph("laptop-rankings");
    },
  },
  // The host platform's web view is where scenes are letterboxed, under the host's own bar.
  "home-tall-letterbox": {
    host: kolpWeb,
    window: TALL_PHONE,
    play: photographVerified("home-tall-letterbox"),
  },
  "home-wide-letterbox": {
    host: kolpWeb,
    window: DESKTOP,
    play: photographVerified("home-wide-letterbox"),
  },
});
