import { COVER, fullScreen, image } from "../../kit";

export default fullScreen([image("spt_bg", { skin: "shell/splash.png", at: COVER })], {
  kind: "Scene",
  backdrop: false,
});
