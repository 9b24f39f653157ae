import { button, caption, dropDown, input, label, overlay, smallWindow, stack } from "../../kit";

/** Its text is Chinese in every language, so it stands beside the window's own title. */
const instruction = label("rlb_title", {
  role: "small",
  tone: "mutedLight",
  align: "right",
  width: 340,
});

export default overlay(
  smallWindow(
    {
      titleKey: "Login_title",
      tools: [instruction],
      close: false,
      at: { centerX: 0, bottom: 248 },
    },
    [
      caption("Login_account_hint", { align: "center" }),
      input("elb_account", { promptKey: "Login_account" }),
      input("elb_password", { promptKey: "Login_password", type: "password" }),
      stack({ height: 64 }, [
        dropDown("cmb_account", { at: { left: 0, right: 0 } }),
        label("lb_no_account", {
          key: "Login_remembered",
          tone: "muted",
          at: { left: 16, right: 48, centerY: 0 },
        }),
      ]),
      button("btn_ok", { key: "Login_play", kind: "cost", size: "large", width: 576 }),
    ],
  ),
);
