import { Application } from "../../game/Application";

/** Asks in a box without a title, whose Cancel does nothing. */
export function confirmThen(question: string, action: () => void): void {
  Application.MessageBoxOkCancel("", question, undefined, undefined, action);
}

/** For a price that changes by itself: one that has done so by the answer is asked for anew. */
export function confirmPrice(question: () => string, action: () => void): void {
  const asked = question();
  confirmThen(asked, () => (question() === asked ? action() : confirmPrice(question, action)));
}
