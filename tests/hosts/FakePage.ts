/*
 * Stands in for the browser page in tests. Its plain fields can be set before the code under test
 * reads them, and its methods note a request instead of acting on it. Vault and script answers go
 * through `later`, so they come after the call has returned. A host replaces `runScript` to
 * install its globals when a certain script is loaded.
 */
import type { CredentialVault, Page } from "../../src/shell";
import { later } from "./later";

export const USER_AGENTS = {
  android: "Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/126.0 Mobile",
  ios: "Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148",
};

export type System = keyof typeof USER_AGENTS;

/** A page that notes what is asked of it. */
export class FakePage implements Page {
  search = "";
  userAgent = USER_AGENTS.android;
  clientWidth = 360;
  clientHeight = 640;
  language = "en";
  readonly cookies = new Map<string, string>();
  /** What the vault holds. */
  readonly secrets = new Map<string, string>();
  vault?: CredentialVault = {
    // The entries are copied when the frame comes, so a save made in the meantime is included.
    load: (done) => later(() => done([...this.secrets])),
    save: (key, text, done) => {
      this.secrets.set(key, text);
      later(() => done(true));
    },
  };
  script = "https://game.example/assets/index.js";
  isAnew = false;
  reloads = 0;
  historyHeld = false;
  clipboard?: string;
  readonly navigations: string[] = [];
  readonly openedWindows: string[] = [];
  readonly scripts: string[] = [];
  /** Runs in place of a script, and returns whether the script could be loaded. */
  runScript: (url: string) => boolean = () => false;
  private readonly listeners = new Map<string, () => void>();

  get cookie(): string {
    return [...this.cookies].map(([name, value]) => `${name}=${value}`).join("; ");
  }

  /**
   * As in a browser, an assignment sets one cookie and keeps the others. Only the text before the
   * first semicolon counts: `a=b=c; path=/` stores `b=c` under `a`.
   */
  set cookie(text: string) {
    const [, name = "", value = ""] = /^([^=]*)=([^;]*)/.exec(text) ?? [];
    this.cookies.set(name, value);
  }

  setQuery(query: Record<string, string>): void {
    const pairs = Object.entries(query).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
    this.search = `?${pairs.join("&")}`;
  }

  reload(): void {
    this.reloads++;
  }

  navigate(url: string): void {
    this.navigations.push(url);
  }

  openWindow?(url: string): void {
    this.openedWindows.push(url);
  }

  loadScript(url: string, done?: (ok: boolean) => void): void {
    this.scripts.push(url);
    later(() => {
      // Runs before `done`, so the globals that a script installs are there when the caller hears
      // of it.
      const loaded = this.runScript(url);
      done?.(loaded);
    });
  }

  /**
   * Holds one listener per type, and `dispatch` forgets it after running it.
   */
  onceDocumentEvent(type: string, listener: () => void): void {
    this.listeners.set(type, listener);
  }

  dispatch(type: string): void {
    this.listeners.get(type)?.();
    this.listeners.delete(type);
  }

  holdHistory(): void {
    this.historyHeld = true;
  }

  copyText(text: string): boolean {
    this.clipboard = text;
    return true;
  }
}
