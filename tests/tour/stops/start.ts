import { Application } from "../../../src/game/Application";
import { g_game, TR } from "../../../src/game/globals";
import { stops } from "../stop";

export default stops({
  "sign-in": {
    signedOut: true,
    async play(visitor) {
      await visitor.until(() => visitor.isShown("login_zv/btn_ok"));
      await visitor.photograph("start-account");
      await visitor.signIn();
    },
  },
  boxes: {
    async play(visitor) {
      Application.MessageBoxOk("", TR("Network_disconnected_Tips1"));
      await visitor.photograph("box-ok");
    },
  },
});
