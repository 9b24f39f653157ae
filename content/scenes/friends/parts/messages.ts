/*
 * Builds the parts of a chat window: the conversation, a list with one bubble template for either
 * side, and the composer with its field, send button and count. Both bubbles come from one
 * function and bear the same control names, so they differ in edge, alignment and picture alone.
 */
import {
  button,
  color,
  column,
  image,
  input,
  label,
  listPanel,
  type Piece,
  richLabel,
  row,
  space,
  stack,
  UNSHOWN,
} from "../../../kit";

const BUBBLE_TOP = 44;
const PADDING = { x: 20, y: 16 };
const WIDEST_TEXT = 480;
const LINE = 32;

/** Sized for one full line of text. `MessageList` fits the bubble to the actual message. */
function bubble(side: "left" | "right"): Piece {
  // The side becomes the property name, so at(20, 60) measures from the left edge for one bubble
  // and from the right edge for the other.
  const at = (inset: number, top: number) => ({ [side]: space.margin + inset, top });
  // The padding counts twice: 480 + 2 * 20 = 520 wide and 32 + 2 * 16 = 64 high.
  const size = { width: WIDEST_TEXT + 2 * PADDING.x, height: LINE + 2 * PADDING.y };
  const above = { role: "small", align: side, at: at(0, space.tight) } as const;
  return stack({ height: BUBBLE_TOP + size.height + space.tight }, [
    label("rlb_name", { ...above, overflow: "hidden", bold: true, width: 420 }),
    label("lb_time", { ...above, tone: "muted", width: 200 }),
    image("img", { skin: `ui/friend/bubble_${side}.png`, ...size, at: at(0, BUBBLE_TOP) }),
    richLabel("lb_content", {
      lines: 1,
      valign: "middle",
      width: WIDEST_TEXT,
      at: at(PADDING.x, BUBBLE_TOP + PADDING.y),
    }),
    button("btn_translate", UNSHOWN),
  ]);
}

/** Other people's messages are on the left, and the user's own on the right. */
export function conversation(empty: string): Piece {
  return column({ grow: 1, fill: color.idleTab, padding: [space.tight, 0] }, [
    listPanel("plst_chat", { empty, emptySubject: "chat-circle-dots" }, [
      bubble("left"),
      bubble("right"),
    ]),
  ]);
}

export function composer(): Piece {
  // The field refers to btn_send by name, so renaming the button means changing both.
  return column({ padding: [space.gap, space.margin], gap: 4 }, [
    row({}, [
      input("txt_input", {
        promptKey: "friend_chat_prompt",
        confirmButton: "btn_send",
        keepsBlanks: true,
      }),
      button("btn_send", { key: "friend_email_send", width: 136, height: 72 }),
    ]),
    label("lb_word_count", { role: "small", tone: "muted" }),
  ]);
}
