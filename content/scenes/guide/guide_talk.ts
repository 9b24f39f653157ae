/*
 * Shows the coach's speech over a dimmed screen: a card with the text, the coach's picture, a name
 * badge and a button to go on. The pieces overlap, so they are placed from shared constants, and
 * moving the card's edges moves the picture and the badge with them.
 */
import {
  badge,
  box,
  button,
  color,
  column,
  image,
  overlay,
  radius,
  richLabel,
  space,
  sprite,
  stageSize,
} from "../../kit";
import { darkness } from "./parts/darkness";

const HEIGHT = 264;
/**
 * The card is 264 - 48 - 32 = 184 high; less its padding of 20 and 32 that leaves 132, the height
 * of the text.
 */
const CARD = { left: space.margin, right: space.margin, top: 48, bottom: 32 };
const TEXT_LEFT = 216;
/**
 * The button is 64 high and the card ends 32 above the box's bottom, so the card's lower edge runs
 * through the button's middle. The sprite box_eff takes the same rectangle and must keep to it.
 */
const NEXT = { width: 160, height: 64, at: { right: 48, bottom: 0 } };

export default overlay([
  // Lighter than the mask's, since it may lie over a lit control that the coach is explaining.
  darkness("#050A1470"),
  box("box_talk", { width: stageSize.width, height: HEIGHT, at: { left: 0, top: 870 } }, [
    column(
      {
        at: CARD,
        fill: color.card,
        radius: radius.card,
        mouseEnabled: true,
        borderColor: color.accent,
        borderWidth: 4,
        padding: [20, space.margin, 32, TEXT_LEFT - CARD.left],
        justify: "center",
      },
      [
        richLabel("rlb_text", {
          fontSize: 26,
          lines: 4,
          height: 132,
          valign: "middle",
        }),
      ],
    ),
    image(undefined, { skin: "ui/guidance/coach.png", at: { left: 28, bottom: CARD.bottom + 4 } }),
    badge(undefined, {
      key: "guide_coach_name",
      width: 232,
      at: { left: TEXT_LEFT, top: CARD.top - 18 },
    }),
    button("btn_next", { size: "medium", ...NEXT }),
    sprite("box_eff", NEXT),
  ]),
]);
