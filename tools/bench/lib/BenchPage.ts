import type { BrowserContextOptions, CDPSession, Page } from "playwright-core";
import { createStandin, type Standin } from "../../../standin";
import { PHONE, watchForErrors } from "../../../tests/browser/hands";
import { launchBrowser } from "../../browser";
import { bundlePage } from "../../client";
import { serve } from "../../serve";
import type { Probes } from "../page/main";
import { repeat } from "./benchmark";

const PAGE_FOLDER = ".cache/bench";
/** How many times to collect garbage: a single collection may leave a quarter of a megabyte. */
const COLLECTIONS = 4;

let bundled: Promise<void> | undefined;

interface Options {
  standin?: Standin;
  /** The browser's window; a phone's if left out. */
  window?: BrowserContextOptions;
}

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

/** The client with its probes, in a browser of its own. */
export class BenchPage {
  private constructor(
    private readonly page: Page,
    readonly session: CDPSession,
  ) {}

  /** Fails on any error in the page, since a client that has given up would seem fast. */
  static async use<T>(work: (page: BenchPage) => Promise<T>, options: Options = {}): Promise<T> {
    const { standin = createStandin({}), window = PHONE.context } = options;
    bundled ??= bundlePage("tools/bench/page", PAGE_FOLDER);
    await bundled;
    const server = await serve({ standin, pageFolder: PAGE_FOLDER });
    const browser = await launchBrowser();
    try {
      const page = await browser.newPage(window);
      const errors = watchForErrors(page);
      await page.goto(server.url);
      const session = await page.context().newCDPSession(page);
      await session.send("Performance.enable", { timeDomain: "threadTicks" });
      const result = await work(new BenchPage(page, session));
      if (errors.length > 0) throw new Error(errors.join("\n"));
      return result;
    } finally {
      await browser.close();
      await server.close();
    }
  }

  call<Name extends keyof Probes>(
    name: Name,
    ...args: Parameters<Probes[Name]>
  ): Promise<Awaited<ReturnType<Probes[Name]>>> {
    return this.page.evaluate(`probes.${name}(...${JSON.stringify(args)})`);
  }

  /**
   * The processor time that the page's thread spends in script during the call, drawing included.
   * Unlike the time on the clock, it leaves out the waits for a busy machine and for the network.
   */
  async scriptMs<Name extends keyof Probes>(
    name: Name,
    ...args: Parameters<Probes[Name]>
  ): Promise<number> {
    const before = await this.scriptSeconds();
    // The browser counts only the scripts that it calls itself, as from a timer.
    await this.page.evaluate(`new Promise((done, fail) => setTimeout(() => {
      try { done(probes.${name}(...${JSON.stringify(args)})); } catch (error) { fail(error); }
    }))`);
    return 1000 * ((await this.scriptSeconds()) - before);
  }

  /**
   * Bytes after a full collection: of the scripts' heap with its typed arrays, of the compiled code
   * in it, and of the browser's own objects, among which are the debugger's records of all
   * requests.
   */
  async heap(): Promise<{ total: number; code: number; browser: number }> {
    const { session } = this;
    let text = "";
    const collect = ({ chunk }: { chunk: string }) => {
      text += chunk;
    };
    session.on("HeapProfiler.addHeapSnapshotChunk", collect);
    await session.send("HeapProfiler.takeHeapSnapshot");
    session.off("HeapProfiler.addHeapSnapshotChunk", collect);
    const usages = await repeat(COLLECTIONS, async () => {
      await session.send("HeapProfiler.collectGarbage");
      return session.send("Runtime.getHeapUsage");
    });
    const total = Math.min(...usages.map((it) => it.usedSize + it.backingStorageSize));
    const browser = Math.min(...usages.map((it) => it.embedderHeapUsedSize));
    return { total, code: codeBytes(JSON.parse(text)), browser };
  }

  private async scriptSeconds(): Promise<number> {
    const { metrics } = await this.session.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "ScriptDuration")?.value ?? Number.NaN;
  }
}

function codeBytes({ snapshot: { meta }, nodes }: HeapSnapshot): number {
  const code = meta.node_types[0].indexOf("code");
  const [type, size] = ["type", "self_size"].map((field) => meta.node_fields.indexOf(field));
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += meta.node_fields.length) {
    if (nodes[at + type] === code) bytes += nodes[at + size];
  }
  return bytes;
}
