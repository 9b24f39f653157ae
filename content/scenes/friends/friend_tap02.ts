/*
 * Lays out the invitation page: a picture, then the user's code with a copy button, a description,
 * a sharing row and the button for changing the inviter. Neither the code label nor the
 * description has a text key, so their text is set from outside.
 */
import {
  button,
  currencyIcon,
  fontSize,
  image,
  label,
  message,
  row,
  section,
  space,
  spacer,
  tabPage,
  well,
} from "../../kit";

/**
 * The sharing row starts hidden and has to be made visible by name. The spacer takes up the free
 * height, which holds the last button at the foot.
 */
export default tabPage({}, [
  image(undefined, { skin: "ui/friend/invitation.png" }),
  section({ grow: 1, gap: space.margin, padding: [48, space.margin, space.margin, space.margin] }, [
    well({ padding: 40, gap: space.gap }, [
      label("lb_my_code", { key: "Friends_invitation_title", tone: "muted", align: "center" }),
      label("lb_invite", { role: "score", tone: "accent", align: "center" }),
      button("btn_copy", { key: "friend_copy_code", width: 280, self: "center" }),
    ]),
    message("rlb_desc", { lines: 4, fontSize: fontSize.strong, margin: [0, space.margin] }),
    row({ name: "box_share", justify: "center", visible: false }, [
      button("btn_share", { key: "share_title", size: "medium" }),
      currencyIcon("diamond", { name: "img_bonus" }),
      label("lb_bonus", { key: "share_tip3", width: 260 }),
    ]),
    spacer(),
    button("btn_modify_inviter", {
      key: "friend_change_inviter",
      kind: "neutral",
      size: "medium",
      width: 280,
      self: "center",
    }),
  ]),
]);
