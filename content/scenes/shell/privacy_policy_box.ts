import { actions, button, dialog, label, row, smallWindow } from "../../kit";

const link = { tone: "action", align: "center", height: 64 } as const;

// Only a Chinese store shows this box, so its texts are the same in every language.
export default dialog(
  smallWindow({ titleKey: "Privacy_title", close: false }, [
    label(undefined, { key: "Privacy_text", lines: 4 }),
    row({}, [
      label("lb_link1", { ...link, text: "《服务协议》" }),
      label("lb_link2", { ...link, text: "《隐私政策》" }),
    ]),
    actions(
      [
        button("btn_cancel", { key: "Privacy_refuse", kind: "neutral", size: "large" }),
        button("btn_ok", { key: "Privacy_agree", size: "large" }),
      ],
      { padding: 0 },
    ),
  ]),
);
