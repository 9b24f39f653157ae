import type { BrowserContext, Page } from "playwright-core";
import type { Sprite } from "../../../src/engine";
import type { EngineHandle } from "../../../src/engine/browser/debugPanels";

export interface Link {
  bytesPerSecond: number;
  latencyMs: number;
}

export interface Transfer {
  path: string;
  /** What came over the network, with its headers: 0 for a file from the cache. */
  bytes: number;
  /** Seconds of the browser's clock. */
  begun: number;
  ended?: number;
}

/** The very page that a user gets, with a log of its requests. */
export class Visit {
  readonly transfers: Transfer[] = [];

  private constructor(readonly page: Page) {}

  static async begin(context: BrowserContext, url: string, link?: Link): Promise<Visit> {
    const visit = new Visit(await context.newPage());
    await visit.watchNetwork(link);
    await visit.page.goto(`${url}&debug=true`, { waitUntil: "commit" });
    // The TypeScript loader wraps named functions in a helper that the page lacks.
    await visit.page.evaluate("window.__name = (it) => it");
    return visit;
  }

  /**
   * Presses the button, "scene/member", once it shows, and waits until the goal is on the stage
   * with all its pictures. Returns the times of both moments on the page's clock.
   */
  press(button: string, goal: string): Promise<{ pressed: number; reached: number }> {
    return this.page.evaluate(pressUntil, [button, goal]);
  }

  private async watchNetwork(link?: Link): Promise<void> {
    const session = await this.page.context().newCDPSession(this.page);
    const byId = new Map<string, Transfer>();
    session.on("Network.requestWillBeSent", ({ requestId, request, timestamp }) => {
      if (!request.url.startsWith("http")) return;
      const transfer = { path: new URL(request.url).pathname, bytes: 0, begun: timestamp };
      byId.set(requestId, transfer);
      this.transfers.push(transfer);
    });
    session.on("Network.loadingFinished", ({ requestId, encodedDataLength, timestamp }) => {
      Object.assign(byId.get(requestId) ?? {}, { bytes: encodedDataLength, ended: timestamp });
    });
    await session.send("Network.enable");
    if (!link) return;
    await session.send("Network.emulateNetworkConditions", {
      offline: false,
      latency: link.latencyMs,
      downloadThroughput: link.bytesPerSecond,
      uploadThroughput: link.bytesPerSecond / 2,
    });
  }
}

export function kilobytes(transfers: readonly Transfer[]): number {
  return transfers.reduce((sum, { bytes }) => sum + bytes, 0) / 1000;
}

/** Runs in the page. */
async function pressUntil([path, goal]: string[]) {
  const engine = () => (window as { engine?: EngineHandle }).engine;
  const scene = (name: string) => engine()?.stage.getChildByName(name);
  /**
   * Returns whether the game accepts the press: it ignores presses on what has only just appeared.
   */
  const press = (button: Sprite) => {
    const canvas = document.querySelector("canvas");
    const { stage, pointer } = engine() ?? {};
    if (!canvas || !stage || !pointer) return false;
    const point = button.localToGlobal({ x: button.width / 2, y: button.height / 2 });
    if (pointer.isHastyAt(point)) return false;
    const clientX = (point.x / stage.width) * canvas.clientWidth;
    const clientY = (point.y / stage.height) * canvas.clientHeight;
    for (const type of ["pointerdown", "pointerup"]) {
      canvas.dispatchEvent(
        new PointerEvent(type, { clientX, clientY, pointerId: 1, isPrimary: true }),
      );
    }
    return true;
  };
  const [owner, member] = path.split("/");
  const deadline = performance.now() + 60_000;
  let pressed: number | undefined;
  while (!scene(goal) || engine()?.loader.busy) {
    if (performance.now() > deadline) throw new Error(`${goal} never came`);
    const holder = scene(owner);
    if (holder?.visible && pressed === undefined) {
      const now = performance.now();
      if (press(Reflect.get(holder, member))) pressed = now;
    }
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame);
  return { pressed: pressed ?? 0, reached: performance.now() };
}
