/*
 * Builds a small window that asks for another inviter's code, capped at the same 16 characters as
 * the field for adding friends.
 */
import { actions, button, dialog, input, message, smallWindow } from "../../kit";
import { CODE_LENGTH } from "./parts/inviteCode";

export default dialog(
  smallWindow({ title: "rlb_title", titleKey: "Friends_invitation_change_title" }, [
    message("rlb_desc", { key: "friend_search_tips1", lines: 1 }),
    input("elb_name", { align: "center", maxChars: CODE_LENGTH }),
    actions([button("btn_ok", { key: "Friends_invitation_change_button" })]),
  ]),
);
