import {
  BUTTON_LIP,
  button,
  COVER,
  color,
  currencyIcon,
  dialog,
  image,
  input,
  label,
  radius,
  row,
  smallWindow,
  stack,
} from "../../kit";

/** Dark, so that its texts can be read both in pale green and in red. */
const price = row(
  {
    name: "comfir_box",
    at: COVER,
    fill: color.bar,
    radius: radius.button,
    justify: "center",
    padding: [0, 0, BUTTON_LIP, 0],
    gap: 8,
  },
  [
    stack({ fill: color.head, radius: radius.button, at: { ...COVER, bottom: BUTTON_LIP } }),
    label("rlb_comfir", { key: "common_button_confirm", role: "heading", width: 72 }),
    currencyIcon("diamond", { name: "img_price" }),
    label("rlb_number", { role: "heading", width: 72 }),
  ],
);

export default dialog(
  // High enough that a phone's keyboard leaves the verdict under the field visible.
  smallWindow({ title: "rlb_title", titleKey: "rename_title", at: { centerX: 0, centerY: -88 } }, [
    image(undefined, { skin: "ui/guidance/banner.png", self: "center" }),
    label("rlb_desc", { key: "rename_input_word", color: "#7B7C7D", align: "center" }),
    input("elb_name", { fontSize: 28, confirmButton: "" }),
    label("rlb_tip", { color: "#FF1A3A", align: "center", lines: 2 }),
    button("btn_ok", { width: 300, self: "center" }, [price]),
  ]),
);
