import { Application } from "../../game/Application";

/** Asks in a box without a title, whose Cancel does nothing. */
export function confirmThen(question: string, action: () => void): void {
  Application.MessageBoxOkCancel("", question, undefined, undefined, action);
}
