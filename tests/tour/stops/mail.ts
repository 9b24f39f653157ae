/*
 * One visit reads a mailbox holding every mail, the other shows a tab with none. Mails are found
 * by kind and not by place: turnTo turns to the one wanted and gives its path, to which the name
 * of a control is added. Award windows are closed before the next mail is sought.
 */
import { ENewsType as News } from "../../../src/qz/QGameEnum";
import entries from "../../support/entries/mail";
import { turnTo } from "../../support/mailWindow";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

const BOX_OK = "messagebox_ok/btn_ok";

export default stops({
  mail: {
    everyMail: true,
    async play(visitor) {
      // The path is awaited inside the template, so the tap waits until the mail has been turned
      // to.
      const press = async (kind: News) => visitor.tap(`${await turnTo(visitor, kind)}/btn_fun`);
      await follow(visitor, entries.UIMailMain.open);
      await visitor.photograph("mail-league");
      await press(News.Cup_Win);
      await visitor.tap(BOX_OK);
      await visitor.photograph("mail-cup-won");
      await follow(visitor, ["mailbox_getawards/btn_close"]);
      // This mail is tapped on its background instead of its button, and no notice has to be
      // answered before the picture.
      await visitor.tap(`${await turnTo(visitor, News.RegularSeason_Rank)}/img_bg2`);
      await visitor.photograph("mail-league-second");
      await follow(visitor, ["mailbox_getawards/btn_close", "mailbox/tab_fun/item1"]);
      await visitor.photograph("mail-transfers");
      await press(News.BonusPack_Platform);
      await visitor.tap(BOX_OK);
      await visitor.photograph("mail-club");
      await press(News.Announcement_Common);
      await visitor.photograph("mail-bulletin");
    },
  },
  "mail-empty": {
    async play(visitor) {
      await follow(visitor, [...entries.UIMailMain.open, "mailbox/tab_fun/item1"]);
      await visitor.photograph("mail-empty");
    },
  },
});
