import { shell } from "../../../shell";

/** The community overlay of the native shell. Without that shell every call does nothing. */
export class TaptapShell {
  static isEnabled(): boolean {
    return typeof shell.native?.Taptap_show === "function";
  }

  static show(): void {
    shell.native?.Taptap_show?.();
  }

  static setPreferredLanguage(code: number): void {
    shell.native?.Taptap_setPreferredLanguage?.(code);
  }
}
