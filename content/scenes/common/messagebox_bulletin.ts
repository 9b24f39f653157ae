import { button, dialog, panel, richLabel, smallWindow } from "../../kit";

export default dialog(
  smallWindow({ title: "rlb_title", close: false, height: 720 }, [
    panel("pnl_content", { padding: [4, 0, 0, 0] }, [
      richLabel("rlb_content", { lines: 1, leading: 12 }),
    ]),
    button("btn_ok", { key: "common_ok", self: "center" }),
  ]),
);
