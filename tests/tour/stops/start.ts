/*
 * Photographs the ways into the game and the common message boxes. The sign-in stops begin signed
 * out, and two of them differ just in the height of the window, while the third runs in a native
 * shell with its own sign-in choice. The boxes stop calls the game's own functions and messages
 * directly, so it needs no play that would bring the boxes up.
 */
import { Application } from "../../../src/game/Application";
import { g_game, TR } from "../../../src/game/globals";
import { LackOfResourcesBox } from "../../../src/qz/common/LackOfResourcesBox";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { nativeShell } from "../../hosts";
import { stops } from "../stop";

export default stops({
  "sign-in": {
    signedOut: true,
    async play(visitor) {
      await visitor.until(() => visitor.isShown("login_zv/btn_ok"));
      await visitor.photograph("start-account");
      // Completes the sign-in once the picture of the empty form is taken, so the stop ends past
      // the account window.
      await visitor.signIn();
    },
  },
  "sign-in-tall": {
    signedOut: true,
    window: { width: 720, height: 1600 },
    async play(visitor) {
      await visitor.until(() => visitor.isShown("login_zv/btn_ok"));
      await visitor.photograph("start-account-tall");
      await visitor.signIn();
    },
  },
  "sign-in-store": {
    signedOut: true,
    allowErrors: ["font/app.ttf"],
    // The shell's bridge answers the request for sign-in data within the call itself, and its
    // sign-in method does nothing, so no real store app is needed.
    host: () =>
      nativeShell({
        packageName: "com.tencent.tmgp.tobrelgame.yfko",
        bridge: { GetYybSignInData: (answer) => answer(""), SignInYyb() {} },
      }),
    async play(visitor) {
      await visitor.until(() => visitor.isShown("privacy_policy_box/btn_ok"));
      await visitor.photograph("start-consent");
      // Consent has to be given first: the choice of accounts is photographed once this box is
      // gone.
      await visitor.tap("privacy_policy_box/btn_ok");
      await visitor.photograph("start-choice");
      await visitor.tap("login_yyb/img_qq");
      await visitor.photograph("start-loading");
      await visitor.tap("gamestart/img_cadpa");
      await visitor.photograph("start-age-rating");
    },
  },
  boxes: {
    async play(visitor) {
      // The same two texts fill the boxes below, which keeps their pictures comparable; the tip
      // uses the text alone.
      const [title, text] = [TR("common_notice"), TR("Network_disconnected_Tips1")];
      Application.MessageBoxOkCancel(title, text);
      await visitor.photograph("box-ok-cancel");
      // Dismissed before the next box opens, so that the pictures do not show one box on top of
      // another.
      await visitor.tap("messagebox_ok_cancel/btn_cancel");

      Application.MessageBox3Btn(
        title,
        text,
        TR("common_yes"),
        TR("common_no"),
        TR("Network_disconnected_button_retry"),
      );
      await visitor.photograph("box-three-buttons");
      await visitor.tap("messagebox_3buttons/btn_cancel");

      g_game.MessageBoxAward({ gold: 25_000, diamond: 40, skill_money: 120, special_training: 3 });
      await visitor.photograph("box-award");
      await visitor.tap("messagebox_ok/btn_ok");

      LackOfResourcesBox.OpenGold(TR("title_not_enough_money"));
      await visitor.photograph("box-lack-of-gold");
      await visitor.tap("nogold_tips/btn_close");

      g_game.message.Send(EGameEvent.CommonTipsOpen, { text, x: 360, y: 500 });
      await visitor.photograph("box-tip");
      // The tip is dismissed by a tap on a bare point, well away from the 360, 500 where it was
      // opened, and not by a button of its own.
      await visitor.tapAt({ x: 10, y: 900 });

      g_game.message.Send(EGameEvent.MessageboxBulletinOpen, title, text);
      await visitor.photograph("box-bulletin");
    },
  },
});
