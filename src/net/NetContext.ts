import type { ProtectedStorage } from "../storage/ProtectedStorage";
import type { Store } from "../storage/Store";

/** What the service and login clients need from the game. */
export interface NetContext {
  storage: Store;
  credentials: ProtectedStorage;
  deviceId: string;
  mask: { OpenMask(tag: string): number; CloseMask(id: number | undefined): void };
  TR(key: string): string;
}

export interface Credentials {
  account: string;
  password: string;
}

/** Dialogs that some sign-ins show to the user. */
export interface LoginPrompts {
  Alert(title: string, text: string, button?: string, onConfirm?: () => void): void;
  /** Has the host platform check the user's age. Calls `proceed` only if he may play now. */
  ToRealName(proceed: () => void): void;
  /** Asks the user to note down credentials that the device can't save. */
  NoteDown(credentials: Credentials, onNoted: () => void): void;
  ChooseYybLogin(onChosen: (method: "qq" | "wx") => void): void;
}
