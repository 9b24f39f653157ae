import { button, dropDown, input, label, overlay, smallWindow, stack } from "../../kit";

/**
 * The picture behind this window isn't dimmed, and has the same navy as the window's head. So the
 * window needs an outline.
 */
const OUTLINE = { borderColor: "#A9B8D466", borderWidth: 2, radius: 16 };

export default overlay(
  smallWindow(
    {
      titleKey: "Login_title",
      ...OUTLINE,
      close: false,
      padding: [16, 24, 24, 24],
      gap: 12,
      at: { centerX: 0, top: 524 },
    },
    [
      label("rlb_title", { key: "Login_account_hint", align: "center" }),
      input("elb_account", { promptKey: "Login_account", maxChars: 64 }),
      input("elb_password", { promptKey: "Login_password", type: "password", keepsBlanks: true }),
      stack({ height: 72 }, [
        dropDown("cmb_account", { at: { left: 0, right: 0 } }),
        label("lb_no_account", {
          tone: "muted",
          at: { left: 16, right: 48, centerY: 0 },
        }),
      ]),
      button("btn_ok", { key: "Login_play", kind: "cost", size: "large", width: 576 }),
    ],
  ),
);
