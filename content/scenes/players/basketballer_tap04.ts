/*
 * Lays out a tab of the player's window where operations are offered as cards, each with a
 * picture, a text and a button. The card list, the bid panel and the box for a retired player all
 * cover the same area, so the code that fills the tab has to show what applies. "box_retired"
 * starts hidden.
 */
import {
  box,
  button,
  COVER,
  color,
  column,
  image,
  label,
  list,
  listRow,
  message,
  radius,
  space,
} from "../../kit";
import { bidPanel } from "../market/parts/bidPanel";
import { playerTab } from "./parts/playerWindow";

const CARD_HEIGHT = 224;
/**
 * The top edge of a third card: the margin, then two cards of 224, each followed by a gap.
 */
const THIRD_CARD = space.margin + 2 * (CARD_HEIGHT + space.gap);

const operation = listRow(
  { height: CARD_HEIGHT, fill: color.stripe, radius: radius.card, gap: 24 },
  [
    image("img_picture", { size: 112 }),
    column({ gap: 12 }, [
      label("lb_desc", { lines: 3, valign: "middle" }),
      button("btn_operate", { width: 240, height: 72, skin: undefined }, [
        image("img_operate", { at: COVER }),
        label("lb_operate", { role: "strong", fontSize: 28, align: "center" }),
      ]),
    ]),
  ],
);

export default playerTab({}, [
  box("box_btn_list", { at: COVER, padding: 24 }, [
    // Fills the place of the third card. If there is a third card, it covers this picture.
    image(undefined, { skin: "ui/player/contract.png", at: { centerX: 0, top: THIRD_CARD + 16 } }),
    list("lst_operate", { gap: 16, empty: false }, operation),
  ]),
  bidPanel("flag", { at: COVER }),
  box("box_retired", { at: COVER, items: "center", justify: "center", visible: false }, [
    image(undefined, { skin: "ui/player/retired.png" }),
    message("lb_retired", { role: "heading", lines: 2, width: 560 }),
  ]),
]);
