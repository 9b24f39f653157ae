import { Application } from "../../game/Application";

/** Asks in a box without a title. Its Cancel button does nothing. */
export function confirmThen(question: string, action: () => void): void {
  Application.MessageBoxOkCancel("", question, undefined, undefined, action);
}

/**
 * Like `confirmThen`, for a price that changes by itself. Asks again if the price has changed
 * before the user confirms.
 */
export function confirmPrice(question: () => string, action: () => void): void {
  const asked = question();
  confirmThen(asked, () => (question() === asked ? action() : confirmPrice(question, action)));
}
