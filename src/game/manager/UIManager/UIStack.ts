import { EGameBaseEvent } from "../../GameBaseEvent";
import { g_game } from "../../globals";
import { GameManager } from "../GameManager";
import type { ScreenMemory } from "./ScreenMemory";
import type { AnyScreen } from "./UIController";

interface Entry {
  screen: AnyScreen;
  args: unknown[];
  /** Set while another screen covers this one, unless that came before its scenes had opened. */
  memory?: ScreenMemory;
  /** Whether the same screen has been opened again above this entry. */
  isReused?: boolean;
}

/**
 * The screens that take the whole view. Only the top one is open: a push closes the one beneath,
 * and closing the top reopens that one with the arguments it had, as the user left it. If the same
 * screen was opened again above that entry, its fields have changed, so it is opened anew.
 */
export class UIStack extends GameManager {
  /** From bottom to top. */
  protected _entries: Entry[] = [];

  Initialize(): void {}

  Destroy(): void {
    this._entries = [];
  }

  TopUI(): AnyScreen | undefined {
    return this._entries.at(-1)?.screen;
  }

  get depth(): number {
    return this._entries.length;
  }

  PushUI(screen: AnyScreen, args: unknown[]): void {
    const entries = this._entries;
    const top = entries.at(-1);
    if (top?.screen.name === screen.name) entries.pop();
    else if (top) top.memory = top.screen.FastClose();
    for (const entry of entries) entry.isReused ||= entry.screen === screen;
    entries.push({ screen, args });
    g_game.message.Send(EGameBaseEvent.UIStackChanged, entries.length);
  }

  /** Sets what the screen's topmost entry is reopened with. */
  ChangeArgs(screen: AnyScreen, args: unknown[]): void {
    const entry = this._entries.findLast((it) => it.screen === screen);
    if (entry) entry.args = args;
  }

  /** Redraws the open screen after its data has changed. */
  Renew(): void {
    const top = this._entries.at(-1);
    if (top && !top.screen.IsOpening()) top.screen.Renew(...top.args);
  }

  /** Does nothing: a screen leaves the stack by closing, which calls `RemoveUI`. */
  PopUI(): void {}

  RemoveUI(name: string): void {
    const entries = this._entries;
    const index = this._Remove(name);
    if (index < 0) return;
    const uncovered = index === entries.length ? entries.at(-1) : undefined;
    if (uncovered) reopen(uncovered);
    g_game.message.Send(EGameBaseEvent.UIStackChanged, entries.length);
  }

  /** Removes the topmost entry of that name. Returns its former index, or -1 if there is none. */
  protected _Remove(name: string): number {
    const index = this._entries.findLastIndex(({ screen }) => screen.name === name);
    if (index >= 0) this._entries.splice(index, 1);
    return index;
  }
}

function reopen({ screen, args, memory, isReused }: Entry): void {
  if (isReused || !memory) screen.Open(...args);
  else screen.OpenFromStack(...args);
  if (memory) screen.Recall(memory);
}
