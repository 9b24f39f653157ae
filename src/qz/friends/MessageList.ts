import { g_game } from "../../game/globals";
import type { Cell } from "../../ui";
import type { UListPanel } from "../../ui_ext";
import { EColorType } from "../../utils/EColorType";
import { literal } from "../../utils/literal";
import type { CMessage } from "../data/friends/CMessage";
import { messageAge } from "./messageAge";

type MessageCell = Cell<"scene/friend_chat", "plst_chat">;

enum ETemplate {
  Other = 0,
  Own = 1,
}

const WIDEST_TEXT = 480;
const LEAST_TEXT_HEIGHT = 32;
const NAME_GAP = 12;

/** A conversation as speech bubbles. It keeps its newest message in view, unless scrolled up. */
export class MessageList {
  private _is_following = true;
  private _messages: readonly CMessage[] = [];

  constructor(private readonly _panel: UListPanel) {
    _panel.renderHandler = (cell, index) => this._Draw(cell as MessageCell, this._messages[index]);
  }

  get length(): number {
    return this._messages.length;
  }

  Show(messages: readonly CMessage[]): void {
    const { value, max } = this._panel.scrollBar;
    this._is_following = value >= max;
    this._messages = [...messages];
    this._panel.Clear();
    for (const message of messages) {
      this._panel.addItem(message, message.sender.is_self ? ETemplate.Own : ETemplate.Other);
    }
    if (this._is_following) this.ScrollToEnd();
  }

  /** Updates the age shown beside each message. */
  Refresh(): void {
    this._panel.Refresh();
  }

  ScrollToEnd(): void {
    this._is_following = true;
    this._panel.ScrollToIndex(-1);
  }

  private _Draw(cell: MessageCell, { sender, content, time }: CMessage): void {
    cell.rlb_name.text = literal(sender.name);
    cell.lb_time.text = messageAge(time, g_game.GetServerTime());
    placeTime(cell, sender.is_self);
    const { r, g, b } = sender.is_self ? EColorType.TeamRankMyTeamObjColor : EColorType.White;
    cell.img.setTint(r, g, b);

    const { height } = cell;
    fitBubble(cell, literal(content), sender.is_self);
    if (cell.height === height) return;
    // The panel has placed its cells by their old heights, so it has to place them again.
    this._panel.Refresh();
    if (this._is_following) this.ScrollToEnd();
  }
}

/** Puts the time beside the sender's name or, if the message has no name, in the name's place. */
function placeTime({ rlb_name: name, lb_time: time }: MessageCell, isOnRight: boolean): void {
  const nameRoom = name.text ? Math.ceil(name.textWidth) + NAME_GAP : 0;
  time.x = isOnRight ? name.x + name.width - nameRoom - time.width : name.x + nameRoom;
}

function fitBubble(cell: MessageCell, text: string, isOnRight: boolean): void {
  const { img, lb_content: label } = cell;
  const { width, height } = label;
  label.width = WIDEST_TEXT;
  label.text = text;
  label.size(
    Math.ceil(label.textWidth) + 1,
    Math.max(LEAST_TEXT_HEIGHT, Math.ceil(label.textHeight)),
  );

  const [wider, taller] = [label.width - width, label.height - height];
  img.size(img.width + wider, img.height + taller);
  if (isOnRight) for (const part of [img, label]) part.x -= wider;
  cell.height += taller;
}
