/*
 * Lays out a window with two ways to log in side by side, and no close button.
 */
import { column, dialog, image, label, row, smallWindow } from "../../kit";

/**
 * Only the picture gets a name, so that is what code can find and listen to; the text under it
 * just takes its key.
 */
function method(name: string, skin: string, key: string) {
  return column({ width: 200, gap: 8 }, [
    image(name, { skin, self: "center" }),
    label(undefined, { key, role: "strong", align: "center" }),
  ]);
}

export default dialog(
  smallWindow({ titleKey: "Login_choose", close: false }, [
    row({ justify: "evenly", padding: [16, 0] }, [
      method("img_qq", "shell/login/qq.png", "Login_qq"),
      method("img_wx", "shell/login/wechat.png", "Login_wechat"),
    ]),
  ]),
);
