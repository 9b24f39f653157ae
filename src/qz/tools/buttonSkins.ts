/** The pictures of buttons, by what the button does. */
export const BUTTON_SKINS = {
  primary: "ui/basic/button_lan.png",
  claim: "ui/basic/button_lv.png",
  cost: "ui/basic/button_cheng.png",
  danger: "ui/basic/button_hong.png",
  neutral: "ui/basic/button_hui.png",
} as const;
