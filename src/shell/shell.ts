import type { Host, Overrides, Page } from "./Host";

let current: Host | undefined;

/** Sets the host that the page runs in. All `perPage` state begins anew with a new host. */
export function setHost(next: Host): void {
  current = next;
}

function host(): Host {
  if (!current) throw new Error("The client has no host: call setHost.");
  return current;
}

/** State that is made on first use and lasts as long as the page, across in-place restarts. */
export function perPage<State extends object>(create: () => State): () => State {
  const states = new WeakMap<Host, State>();
  return () => {
    const state = states.get(host()) ?? create();
    states.set(host(), state);
    return state;
  };
}

/**
 * The page and the hosts' bridges. A bridge is undefined where its host is absent. All are looked
 * up on each use.
 */
export const shell = {
  get page(): Page {
    return host().page;
  },
  get overrides(): Readonly<Overrides> {
    return host().globals;
  },
  get native() {
    return host().globals.nativeBridge;
  },
  get weixin() {
    return host().globals.wx;
  },
  get quickGame() {
    return host().globals.qg;
  },
  get webShell() {
    return host().globals.zv_html5plus;
  },
  get webShellRuntime() {
    return host().globals.plus;
  },
  get kolp() {
    return host().globals.kolpBridge;
  },
  get kolpCertification() {
    return host().globals.GameSdk;
  },

  /** The URL-decoded value of a key in the page's query. */
  query(key: string): string | undefined {
    // In the hosts' queries, "+" stands for itself. `URLSearchParams` would read it as a space.
    return new URLSearchParams(host().page.search.replaceAll("+", "%2B")).get(key) ?? undefined;
  },
};
