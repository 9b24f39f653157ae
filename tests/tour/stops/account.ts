import { EChannel } from "../../../src/game/GameEnum";
import { g_game } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { identityNumber, stateIdentity } from "../../harness/identities";
import { kolpWeb, webShell } from "../../hosts";
import { googlePhone } from "../../hosts/editions";
import { signIn } from "../../hosts/signIns";
import { stops } from "../stop";

const THREE_HOURS_MS = 3 * 3_600_000;

export default stops({
  "device-code": {
    host: () => googlePhone({ SignInFacebook: (_, answer) => signIn("friend", answer) }),
    allowErrors: ["font/app.ttf"],
    async play(visitor) {
      const tap = (name: string) => visitor.tap(`contact_device/${name}`);
      await visitor.tap("gamescene_main1/btn_setting");
      await visitor.tap("gamesetting/btn_facebook");
      await visitor.photograph("account-settings");
      await visitor.tap("gamesetting/btn_link");
      await visitor.photograph("account-link");
      await tap("btn_select_2");
      await visitor.type("contact_device/txt_code_input", "k7qm-2xhd-9rtb");
      await visitor.photograph("account-link-new-device");
      await tap("btn_back");
      await tap("btn_select_1");
      await visitor.photograph("account-link-old-device");
      await tap("btn_select_2");
      await visitor.photograph("account-link-same-platform");
      await tap("btn_message_ok");
      await tap("btn_select_1");
      await visitor.photograph("account-link-code");
      await visitor.skip(THREE_HOURS_MS);
      await visitor.until(() => visitor.isShown("contact_device/box_message"));
      await visitor.photograph("account-link-expired");
    },
  },
  "switch-user": {
    host: googlePhone,
    allowErrors: ["font/app.ttf"],
    // The id must be the same in both places: the binding leads from "2 play-player" to
    // "70000001", and `clubIdByUser` leads from there to the fourth club. The user's own club is
    // the first, so the two differ.
    arrange({ world }) {
      world.clubIdByUser["70000001"] = world.clubs[3].id;
      Object.assign(world.clubs[3], { gold: 38_500_000, diamonds: 215 });
      world.state.bindings = { "2 play-player": "70000001" };
    },
    async play(visitor) {
      await visitor.until(() => visitor.isShown("messagebox_swithuser/btn_ok"));
      await visitor.photograph("account-switch");
      await visitor.tap("messagebox_swithuser/btn_cancel");
      await visitor.photograph("account-not-connected");
      await visitor.tap("messagebox_ok/btn_ok");
      // The editions that ask for an identity are all in Chinese.
      g_game.message.Send(EGameEvent.RoleAuthOpen);
      // No tap comes before this picture, so it is `photograph` that waits for whatever the event
      // has set loading.
      await visitor.photograph("account-identity-translated");
    },
  },
  identity: {
    host: kolpWeb,
    async play(visitor) {
      await visitor.photograph("account-identity");
      await stateIdentity(visitor, identityNumber(1990));
      await visitor.photograph("account-identity-verified");
    },
  },
  "forced-update": {
    signedOut: true,
    host() {
      const host = webShell({ versionCode: "1000" });
      // Set before the host is returned, so the value is already there when the page hands the
      // host to the client.
      host.globals.yolt_force_channel = EChannel.Google;
      return host;
    },
    // Because of `signedOut`, this begins right after the client starts. Without it the visitor
    // would first try to reach the home screen, and the stop has to wait for the box itself.
    async play(visitor) {
      await visitor.until(() => visitor.isShown("messagebox_ok_cancel/btn_ok"));
      await visitor.photograph("start-forced-update");
    },
  },
});
