/*
 * Builds a small window with two sharing choices side by side, a picture to tap above its caption.
 */
import { column, dialog, label, type Piece, row, smallWindow, space, tapArea } from "../../kit";

/**
 * The index goes into three names: choice 2 gives btn_share2, lb_share2 and the text key
 * share_tip2.
 */
function choice(index: number, skin: string): Piece {
  return column({ gap: space.gap }, [
    tapArea(`btn_share${index}`, { skin, width: 128, height: 128, self: "center" }),
    label(`lb_share${index}`, { key: `share_tip${index}`, role: "strong", align: "center" }),
  ]);
}

export default dialog(
  smallWindow({ title: "rlb_title", titleKey: "share_title", padding: 40 }, [
    row({}, [choice(1, "ui/friend/share_friend.png"), choice(2, "ui/friend/share_all.png")]),
  ]),
);
