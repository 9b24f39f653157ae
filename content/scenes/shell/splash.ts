import { COVER, fullScreen, image } from "../../kit";

export default fullScreen(
  [
    image("spt_bg", { skin: "ui/bg_loading.png", at: COVER }),
    // High enough to stay clear of the box that demands an update.
    image(undefined, { skin: "ui/login/title.png", at: { centerX: 0, top: 40 } }),
  ],
  { kind: "Scene", backdrop: false },
);
