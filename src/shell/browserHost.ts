import { createBrowserVault } from "./browserVault";
import type { Host, HostGlobals, Page } from "./Host";
import { unlessRefused } from "./unlessRefused";

/** Marks the page's entry in the browser's history before a reload. `index.html` sets it too. */
const ANEW = "anew";

/**
 * Whether the page has just reloaded itself. Erases the mark, so that the page may reload again if
 * the browser restores the tab from its cache another day.
 */
function takeMark(): boolean {
  const isAnew = history.state === ANEW;
  history.replaceState(null, "");
  return isAnew;
}

const page: Page = {
  get search() {
    return location.search;
  },
  get userAgent() {
    return navigator.userAgent;
  },
  get clientWidth() {
    return window.innerWidth;
  },
  get clientHeight() {
    return window.innerHeight;
  },
  get language() {
    return document.documentElement.lang;
  },
  set language(tag) {
    document.documentElement.lang = tag;
  },
  get cookie() {
    return unlessRefused(() => document.cookie);
  },
  set cookie(text) {
    unlessRefused(() => {
      // biome-ignore lint/suspicious/noDocumentCookie: settings are read synchronously, in old web views too
      document.cookie = text ?? "";
    });
  },

  vault: createBrowserVault(),

  script: import.meta.url,
  // If the browser refuses access to its history, the page can't tell whether it has just reloaded
  // itself. It then assumes so, as it might otherwise reload itself forever.
  isAnew: unlessRefused(takeMark) ?? true,

  reload() {
    unlessRefused(() => history.replaceState(ANEW, ""));
    location.reload();
  },
  navigate: (url) => location.assign(url),

  loadScript(url, done) {
    const script = document.createElement("script");
    script.onload = () => done?.(true);
    script.onerror = () => done?.(false);
    script.src = url;
    document.head.append(script);
  },

  onceDocumentEvent: (type, listener) => document.addEventListener(type, listener, { once: true }),

  holdHistory() {
    const stay = () => unlessRefused(() => history.pushState(null, "", location.href));
    stay();
    window.addEventListener("popstate", stay);
  },

  /** Uses the copy command, which unlike the clipboard API also works on a page without HTTPS. */
  copyText(text) {
    const field = document.createElement("textarea");
    field.value = text;
    field.readOnly = true;
    field.style.position = "fixed";
    field.style.opacity = "0";
    document.body.append(field);
    field.select();
    const copied = document.execCommand("copy");
    field.remove();
    return copied;
  },
};

export function createBrowserHost(): Host {
  if (typeof window.open === "function") {
    page.openWindow = (url) => window.open(url, "_blank", "noopener");
  }
  return { page, globals: window as HostGlobals };
}
