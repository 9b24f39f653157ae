import type { KolpBridge, KolpCertificationService } from "./kolp";
import type { QuickGameRuntime, WeixinRuntime } from "./miniGames";
import type { NativeBridge } from "./NativeBridge";
import type { WebShellBridge, WebShellRuntime } from "./webShell";

/** Keeps secrets between visits, and never as plain text. */
export interface CredentialVault {
  /** Gives all entries, without those that cannot be read. */
  load(done: (entries: [key: string, text: string][]) => void): void;
  save(key: string, text: string, done: (saved: boolean) => void): void;
}

/** The page that the client runs in. */
export interface Page {
  /** The query of the address, with its "?". */
  readonly search: string;
  readonly userAgent: string;
  readonly clientWidth: number;
  readonly clientHeight: number;
  /** The language of the page's content, for screen readers and the choice of Chinese glyphs. */
  language: string;
  /** Reads all cookies and writes one, like `document.cookie`. Undefined if cookies are refused. */
  cookie: string | undefined;
  /** Undefined where the page has no database or cannot encrypt. */
  readonly vault?: CredentialVault;
  /** The address of the script that runs. */
  readonly script: string;
  /**
   * Whether the page has just reloaded itself, and so came from its host rather than the browser's
   * cache. Also true if the page can't tell, as it might otherwise reload itself forever.
   */
  readonly isAnew: boolean;
  reload(): void;
  navigate(url: string): void;
  openWindow?(url: string): void;
  loadScript(url: string, done?: (ok: boolean) => void): void;
  onceDocumentEvent(type: string, listener: () => void): void;
  /** From now on the browser's back button does not leave the game. */
  holdHistory(): void;
  copyText(text: string): boolean;
}

/** Values that a deployment may place on the page before the client starts. */
export interface Overrides {
  yolt_force_channel?: number;
  yolt_force_baseurl?: string;
  yolt_force_zvconfig?: number;
}

/** The global variables of the page that the client shares with its hosts. */
export interface HostGlobals extends Overrides {
  nativeBridge?: NativeBridge;
  /** Read by the native shell. */
  screenOrientation?: string;
  wx?: WeixinRuntime;
  qg?: QuickGameRuntime;
  plus?: WebShellRuntime;
  zv_html5plus?: WebShellBridge;
  kolpBridge?: KolpBridge;
  GameSdk?: KolpCertificationService;
}

export interface Host {
  page: Page;
  globals: HostGlobals;
}
