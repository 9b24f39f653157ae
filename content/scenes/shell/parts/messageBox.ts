import {
  actions,
  type ButtonOptions,
  button,
  type Children,
  COVER,
  dialog,
  image,
  message,
  richLabel,
  smallWindow,
  space,
  sprite,
} from "../../../kit";

/**
 * The room above and below the window. The window fills the rest, so it grows when the code reduces
 * this room.
 */
const CLEARANCE = 456;

export function messageBox(buttons: Children) {
  const head = {
    // Many boxes come without a title. The sign then moves to the middle.
    heading: [
      image("img_sign", { skin: "ui/basic/box_sign.png" }),
      richLabel("rlb_title", {
        role: "title",
        tone: "light",
        caps: true,
        // Ends before the ball.
        margin: [0, 128, 0, 0],
      }),
    ],
    close: false,
    tools: [
      image(undefined, { skin: "ui/basic/box_ball.png", at: { top: 0, right: space.gap } }),
      // Stands on the window's upper edge. Empty unless the box has a reward.
      image("img_award", { width: 432, height: 200, at: { centerX: 0, top: -200 } }),
    ],
  } as const;
  const placement = { at: undefined, height: 0, grow: 1, self: "center" } as const;
  return dialog(
    [
      sprite("spt_bg", { at: COVER }),
      smallWindow({ name: "box_window", ...head, ...placement }, [
        message("rlb_content", {
          fontSize: 28,
          leading: 10,
          height: 0,
          grow: 1,
          margin: [0, 0, 12, 0],
        }),
        actions(buttons, { padding: 0, gap: space.gap }),
      ]),
    ],
    { padding: [CLEARANCE, 0] },
  );
}

/** The buttons share the window's width, which leaves long labels all the room there is. */
export function choice(name: string, kind: ButtonOptions["kind"]) {
  return button(name, { kind, width: 0, grow: 1 });
}
