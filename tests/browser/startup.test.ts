/*
 * Runs the game in a real browser and checks how its page starts: ordinarily, without WebGL, with
 * scripts that are missing, cut off or faulty, with storage refused, and from a built release. The
 * browser is shared, while each test opens a page of its own, so routes, listeners and init
 * scripts belong to that page alone. They have to be in place before the `goto` or reload that
 * they are meant for, or its first requests slip past them. A start counts as successful once the
 * scene "login_zv" is on the stage.
 */
import { execFile } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import type { Browser, Page, Request } from "playwright-core";
import { afterAll, beforeAll, expect, it, onTestFinished } from "vitest";
import type { EngineHandle } from "../../src/engine/browser/debugPanels";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import { type RunningServer, serve } from "../../tools/serve";
import { PHONE, watchForErrors } from "./hands";

let browser: Browser;
let server: RunningServer;

beforeAll(async () => {
  [browser, server] = await Promise.all([launchBrowser(), serve({ standin: createStandin() })]);
});

// If `beforeAll` fails, neither variable is set, and without `?.` the clean-up would add a
// TypeError of its own.
afterAll(() => Promise.all([browser?.close(), server?.close()]));

function scenesOn(page: Page): Promise<string[] | undefined> {
  return page.evaluate(() => {
    const { engine } = window as { engine?: EngineHandle };
    // Undefined as long as the window has no `engine`. `expect.poll` then fails its comparison and
    // asks again, so callers needn't wait for the engine first.
    return engine?.stage.children.map(({ name }) => name);
  });
}

/** From a timer, since the debugger's own calls are exempt from the page's policy. */
function canEvaluateText(page: Page): Promise<boolean> {
  return page.evaluate(async () => {
    await new Promise((resolve) => setTimeout(resolve));
    try {
      // A content security policy without `unsafe-eval` makes this throw, so false means that text
      // can't be run as code.
      return new Function("return true")();
    } catch {
      return false;
    }
  });
}

it("the game starts with files from its own origin only, with its own fonts, and with eval forbidden", async () => {
  const page = await browser.newPage(PHONE.context);
  const errors = watchForErrors(page);
  const origins = new Set<string>();
  page.on("request", (request) => origins.add(new URL(request.url()).origin));

  await page.goto(`${server.url}&debug=true`);
  await expect.poll(() => scenesOn(page)).toContain("login_zv");

  expect(errors).toEqual([]);
  expect(await page.locator("#splash").count()).toBe(0);
  expect([...origins]).toEqual([new URL(server.url).origin]);
  // Counts the faces registered with the document, whether they have been loaded or not.
  expect(await page.evaluate(() => document.fonts.size)).toBe(3);
  expect(await canEvaluateText(page)).toBe(false);
});

it("the page tells the user if his browser has no WebGL", async () => {
  const page = await browser.newPage(PHONE.context);
  await page.addInitScript(() => {
    const getContext: (kind: string) => unknown = HTMLCanvasElement.prototype.getContext;
    Object.assign(HTMLCanvasElement.prototype, {
      getContext(kind: string) {
        // `getContext` is the saved native function here, not this method, so the call doesn't
        // recurse. Null is a browser's own answer for a kind of context that it doesn't support.
        return kind === "2d" ? getContext.call(this, kind) : null;
      },
    });
  });
  await page.goto(server.url);
  await page.locator("#no-webgl").waitFor();
  expect(await page.locator("#too-old").isVisible()).toBe(false);
});

// Each navigation gets a page that points to scripts that don't exist. What the page gets when it
// fetches itself differs: in the first case a good status but still the wrong script name, in the
// second the right name but status 502. Neither may make it reload, so `visits` stays 1 until the
// route is gone.
it.each([
  ["its scripts are missing on the server", 200, "/gone-"],
  ["a gateway answers in place of the server", 502, "/index-"],
])(
  "the page shows a notice while %s, and starts the game once the scripts are available",
  async (_, status, script) => {
    const page = await browser.newPage(PHONE.context);
    let visits = 0;
    page.on("request", (request) => request.isNavigationRequest() && visits++);
    const isPage = (url: URL) => url.pathname === "/";
    await page.route(isPage, async (route) => {
      const response = await route.fetch();
      const text = await response.text();
      // Before it reloads, the page also fetches itself, which is no navigation.
      if (route.request().isNavigationRequest())
        await route.fulfill({ response, body: text.replace("/index-", "/gone-") });
      else await route.fulfill({ response, status, body: text.replace("/index-", script) });
    });
    await page.goto(`${server.url}&debug=true`);
    await page.locator("#no-scripts").waitFor();
    expect(visits).toBe(1);
    await page.unroute(isPage);
    await expect.poll(() => scenesOn(page), { timeout: 60_000 }).toContain("login_zv");
    expect(visits).toBe(2);
  },
);

it("the page reloads itself if the download of its scripts breaks off, but not if a script throws an error", async () => {
  const page = await browser.newPage(PHONE.context);
  let visits = 0;
  page.on("request", (request) => request.isNavigationRequest() && visits++);
  const script = "**/assets/index-*.js";
  // Before it reloads, the page also fetches the script itself, by a request of another type.
  const isPages = (request: Request) => request.resourceType() === "script";
  // `visits` has already counted the current load, so the script is cut off on loads 1 and 2 and
  // comes through on load 3.
  await page.route(script, (route) =>
    isPages(route.request()) && visits < 3 ? route.abort("connectionreset") : route.continue(),
  );
  await page.goto(`${server.url}&debug=true`);
  await expect.poll(() => scenesOn(page), { timeout: 60_000 }).toContain("login_zv");
  expect(visits).toBe(3);

  await page.unroute(script);
  await page.route(script, (route) =>
    route.fulfill({ contentType: "text/javascript", body: "throw new Error()" }),
  );
  // Installed before the reload, so that the new page's timers run on this clock. `runFor` can
  // then fire a minute's worth of them at once, and a reload still pending would raise `visits`
  // above 4.
  await page.clock.install();
  await page.reload();
  await page.locator("#no-scripts").waitFor();
  await page.clock.runFor(60_000);
  expect(visits).toBe(4);
});

it("an error in the game is shown once, with its place in the script, and an extension's error not at all", async () => {
  const page = await browser.newPage(PHONE.context);
  const alerts: string[] = [];
  page.on("dialog", (dialog) => {
    alerts.push(dialog.message());
    return dialog.accept();
  });
  await page.route("**/assets/index-*.js", async (route) => {
    const response = await route.fetch();
    const fault = "setInterval(() => {\n  undefined.length;\n}, 100);";
    await route.fulfill({ response, body: `${fault}${await response.text()}` });
  });
  // `ethereum` is not defined, so both scripts keep throwing, one without a source name and one
  // under an extension's address.
  for (const place of ["", "//# sourceURL=chrome-extension://wallet/page.js"])
    await page.addInitScript({ content: `setInterval(() => ethereum.connect(), 100);\n${place}` });
  await page.goto(`${server.url}&debug=true`);
  await expect.poll(() => scenesOn(page)).toContain("login_zv");
  expect(alerts).toEqual([expect.stringMatching(/^TypeError: .*\nindex-[\w-]+\.js:2:13$/)]);
});

it("the game starts even if the browser refuses to store anything", async () => {
  const page = await browser.newPage(PHONE.context);
  const errors = watchForErrors(page);
  await page.addInitScript(() => {
    // As a getter, this throws on mere access, so even a check whether the storage exists has to
    // be guarded.
    const refuse = () => {
      throw new DOMException("Refused", "SecurityError");
    };
    for (const name of ["localStorage", "indexedDB", "history"])
      Object.defineProperty(window, name, { get: refuse });
    Object.defineProperty(document, "cookie", { get: refuse, set: refuse });
  });
  await page.goto(`${server.url}&debug=true`);
  await expect.poll(() => scenesOn(page)).toContain("login_zv");
  expect(errors).toEqual([]);
});

it("a release contains all files that it lists, starts from them alone, and still starts from a cached page after the next release", async () => {
  const folder = "artifacts/release";
  await promisify(execFile)(process.execPath, ["--import", "tsx", "tools/dist.ts"], {
    env: { ...process.env, TEST_RELEASE_FOLDER: folder },
  });
  const files = Object.values<string>(
    JSON.parse(readFileSync(join(folder, "version.json"), "utf8")),
  );
  // Compares the missing names rather than a count, so that a failure tells which files are
  // absent.
  expect(files.filter((file) => !existsSync(join(folder, file)))).toEqual([]);

  const release = await serve({
    pageFolder: folder,
    contentFolder: folder,
    standin: createStandin(),
  });
  const page = await browser.newPage(PHONE.context);
  // Runs after a failure too. `afterAll` knows nothing of this second server.
  onTestFinished(async () => void (await Promise.all([page.close(), release.close()])));
  const errors = watchForErrors(page);
  let visits = 0;
  page.on("request", (request) => request.isNavigationRequest() && visits++);
  await page.goto(`${release.url}&debug=true`);
  await expect.poll(() => scenesOn(page)).toContain("login_zv");
  expect(visits).toBe(1);

  // The next release is out, but a cache still sends this one's page.
  await page.route("**/version.json?*", async (route) => {
    const response = await route.fetch();
    // Makes the list name another script and other content files than the cached page does, while
    // the server still has the old ones.
    const list = (await response.text()).replace(/index-[\w-]+\.js/, "index-next.js");
    await route.fulfill({ response, body: list.replaceAll(/\.\w{10}\.json/g, ".next.json") });
  });
  await page.goto(`${release.url}&debug=true`);
  // The first start was visit 1, this `goto` is 2, and the page's own reload is 3. The list still
  // disagrees after that, as the route stays, so the game has to start regardless.
  await expect.poll(() => visits).toBe(3);
  await expect.poll(() => scenesOn(page)).toContain("login_zv");
  expect(errors).toEqual([]);
});
