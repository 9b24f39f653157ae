import { g_game } from "../../../game/globals";

const KEY_PREFIX = "RarAradudER_mail_prompt_over";
const SEPARATOR = ";";

/** The mails whose red corner is gone for good, kept on the device for each club. */
export class CReadMail {
  private _ids = new Set<string>();
  private _key?: string;

  InitPromptOver(): void {
    this._key = KEY_PREFIX + g_game.mgr_role_info.role_id;
    const stored = g_game.storage_proxy.GetRawItem(this._key) ?? "";
    this._ids = new Set(stored.split(SEPARATOR).filter((id) => id !== ""));
  }

  SetPromptOver(id: string): void {
    if (this._ids.has(id)) return;
    this._ids.add(id);
    this._Save();
  }

  MailIsPromptOver(id: string): boolean {
    return this._ids.has(id);
  }

  /** Forgets the mails that the server no longer lists. */
  CleanUpMail(mails: ReadonlyMap<string, unknown>): void {
    const kept = [...this._ids].filter((id) => mails.has(id));
    if (kept.length === this._ids.size) return;
    this._ids = new Set(kept);
    this._Save();
  }

  private _Save(): void {
    if (this._key === undefined) throw new Error("CReadMail need init");
    g_game.storage_proxy.SetRawItem(this._key, [...this._ids].join(SEPARATOR));
  }
}
