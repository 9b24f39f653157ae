/*
 * Lays out the loading screen: a background, a title block at the top, an age rating in the
 * corner, and tips with a progress bar and notices at the bottom. The bottom column is tied to the
 * lower edge, so added lines make it grow upwards.
 */
import { COVER, column, fullScreen, image, label, progressBar, row, UNSHOWN } from "../../kit";

const notice = { role: "small", tone: "mutedLight", align: "center" } as const;

/**
 * The scene has its own full picture and therefore turns the kit's backdrop off. lb_desc2 and
 * lb_desc4 stay in the tree under their names but take UNSHOWN in place of the notice look.
 */
export default fullScreen(
  [
    image("spt_bg", { skin: "ui/bg_loading.png", at: COVER }),
    column({ at: { left: 0, right: 0, top: 72 }, gap: 8 }, [
      image(undefined, { skin: "ui/login/title.png", self: "center" }),
      label(undefined, { key: "Login_subtitle", role: "heading", tone: "gold", align: "center" }),
    ]),
    image("img_cadpa", { skin: "ui/login/age_rating.png", at: { top: 24, right: 24 } }, [
      label(undefined, {
        text: "适龄提示",
        role: "small",
        align: "center",
        at: { left: 0, right: 0, bottom: 4 },
      }),
    ]),
    column({ at: { left: 48, right: 48, bottom: 24 } }, [
      label("lb_tips", { tone: "light", align: "center", lines: 2, margin: [0, 0, 16, 0] }),
      progressBar("pgb_loading", { tone: "accent", height: 16, fill: "#FFFFFF29" }),
      row({ margin: [8, 0, 16, 0] }, [
        label("lb_tips2", { role: "small", tone: "light" }),
        label("lb_progress", { role: "strong", tone: "gold", align: "right", width: 80 }),
      ]),
      label("lb_desc1", notice),
      label("lb_desc3", notice),
      label("lb_desc2", UNSHOWN),
      label("lb_desc4", UNSHOWN),
    ]),
  ],
  { kind: "Scene", backdrop: false },
);
