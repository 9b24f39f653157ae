import { shell } from "./shell";

/**
 * Copies by the means of the current host. `done` runs once the text is copied, except in WeChat,
 * which tells the user itself.
 */
export function copyToClipboard(text: string, done?: () => void): void {
  const { native, weixin, quickGame, kolp, page } = shell;
  if (native) {
    if (!native.CopyToClipboard) return;
    native.CopyToClipboard(text);
    done?.();
  } else if (weixin) {
    weixin.setClipboardData?.({ data: text });
  } else if (quickGame) {
    quickGame.setClipboardData?.({ data: text, success: () => done?.() });
  } else if (kolp?.copy) {
    kolp.copy(text);
    done?.();
  } else if (page.copyText(text)) {
    done?.();
  }
}
