/*
 * Plays the real client against a network that misbehaves. `visit` puts a small proxy between the
 * browser and the game's server, and each test passes a `spoil` function that answers, swallows or
 * lets through a request by its path. A visit resolves once the login button can be tapped, so
 * reaching that point already proves that the game has started. Two tests also move the page's
 * clock forward to imitate a phone that slept.
 */
import { once } from "node:events";
import { readFileSync } from "node:fs";
import { createServer, request, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";
import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, it, onTestFinished } from "vitest";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { createStandin, GAME_PATH } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import { CONTENT_DIR } from "../../tools/content/paths";
import { LOOPBACK, serve, VERSIONED } from "../../tools/serve";
import type { Client } from "./game/page";
import { GAME_PAGE } from "./globalSetup";
import { PHONE } from "./hands";

declare const client: Client;

let browser: Browser;

beforeAll(async () => {
  browser = await launchBrowser();
});

// The browser is undefined if its launch failed, hence the optional call.
afterAll(() => browser?.close());

/**
 * Opens the game on a host that passes requests on to the real one. `spoil` may answer a request
 * instead, and then returns true.
 */
async function visit(spoil: (path: string, answer: ServerResponse) => boolean) {
  const server = await serve({ pageFolder: GAME_PAGE, standin: createStandin() });
  const host = createServer(async (asked, answer) => {
    const { method, url = "", headers } = asked;
    // Once `spoil` returns true nothing else answers this request. If it wrote no answer either,
    // the request hangs until somebody gives up.
    if (spoil(url, answer)) return;
    const passed = request(new URL(url, server.url), { method, headers }, (reply) => {
      answer.writeHead(reply.statusCode ?? 502, reply.headers);
      reply.pipe(answer);
    });
    asked.pipe(passed);
  });
  // Port 0 lets the system pick a free port, which is known only after "listening".
  await once(host.listen(0, LOOPBACK), "listening");
  const page = await browser.newPage(PHONE.context);
  // Registered before the page opens, so that it also runs when opening fails. Connections must be
  // cut by force, because a request left unanswered would keep the host open.
  onTestFinished(async () => {
    await page.close();
    host.close().closeAllConnections();
    await server.close();
  });
  const { port } = host.address() as AddressInfo;
  // The pattern needs a digit after the colon, so it skips the one in "http:" and replaces just
  // the port.
  await page.goto(server.url.replace(/:\d+/, `:${port}`));
  await page.waitForFunction(() => "client" in window && client.canTap("login_zv/btn_ok"));
  return page;
}

const PAGE = { "content-type": "text/html" };
/**
 * A year in seconds, and `immutable`: the browser may reuse the answer without asking the server
 * again. Fetching the same address anew would thus give the same HTML page.
 */
const FOR_EVER = { "cache-control": "public, max-age=31536000, immutable" };

it("the game starts even if the browser has cached an HTML page in place of each of its files", async () => {
  const page = await visit((path, answer) => {
    // Paths below /assets/ go through to the real server even when they look versioned.
    const isFile = VERSIONED.test(path) && !path.startsWith("/assets/");
    if (isFile) answer.writeHead(200, { ...PAGE, ...FOR_EVER }).end("<h1>Home</h1>");
    return isFile;
  });
  expect(await page.evaluate(() => client.faults())).toEqual([]);
});

it("a download is retried if no byte arrives or a gateway answers with an error page, but not if it stalls midway", async () => {
  // How the first request for each picture goes wrong. Later requests for it reach the real
  // server.
  const firstAnswers: Record<string, (answer: ServerResponse, picture: Buffer) => void> = {
    honorskill(answer, picture) {
      // The header promises the whole picture but only 1000 bytes come at first. The rest follows
      // 20 seconds later, and the client has to wait for it.
      answer.writeHead(200, { "content-length": picture.length }).write(picture.subarray(0, 1000));
      setTimeout(20_000).then(() => answer.end(picture.subarray(1000)));
    },
    // Sends nothing at all, not even headers.
    recharge() {},
    achievement: (answer) => answer.writeHead(502, PAGE).end("<h1>Bad gateway</h1>"),
  };
  const asked: string[] = [];
  const page = await visit((path, answer) => {
    const name = /^\/res\/atlas\/ui\/(\w+)\..*webp$/.exec(path)?.[1] ?? "";
    // `asked` gets the name only after this check, so the first request for a picture doesn't find
    // itself there. Paths that aren't such pictures give an empty name, which has no entry.
    const isFirst = name in firstAnswers && !asked.includes(name);
    if (isFirst) firstAnswers[name](answer, readFileSync(join(CONTENT_DIR, path)));
    asked.push(name);
    return isFirst;
  });
  await page.waitForFunction(() => !client.isBusy());
  const load = (name: string) =>
    page.evaluate((it) => client.loadPicture(`res/atlas/ui/${it}.webp`), name);
  const names = Object.keys(firstAnswers);
  expect(await Promise.all(names.map(load))).toEqual([true, true, true]);
  // The stalled picture was asked for once. The silent one and the one with the error page took a
  // second request each.
  expect(names.map((name) => asked.filter((it) => it === name).length)).toEqual([1, 2, 2]);
});

it("the user sees a message box when a gateway's error page arrives in place of the game server's answer", async () => {
  const page = await visit((path, answer) => {
    const isGame = path === GAME_PATH;
    if (isGame) answer.writeHead(502, PAGE).end("<h1>Bad gateway</h1>");
    return isGame;
  });
  const { x, y } = await page.evaluate(() => client.locate("login_zv/btn_ok"));
  await page.touchscreen.tap(x, y);
  // Allows 40 seconds, more than Playwright's usual 30, for the client to give up and show the
  // box.
  await page.waitForFunction(() => client.box(), undefined, { timeout: 40_000 });
});

it("a request whose answer is lost while the phone sleeps is sent again at once when the phone wakes", async () => {
  let sent = 0;
  // Counts requests to the game path alone. The first passes, the second is swallowed without an
  // answer, and the third and later ones pass again.
  const page = await visit((path) => path === GAME_PATH && ++sent === 2);
  const { x, y } = await page.evaluate(() => client.locate("login_zv/btn_ok"));
  await page.touchscreen.tap(x, y);
  await expect.poll(() => sent).toBe(2);
  await page.evaluate(() => {
    // The original function is kept, as calling `Date.now` inside its replacement would recurse.
    // Only the clock jumps by a minute; timers run on as before.
    const { now } = Date;
    Date.now = () => now() + 60_000;
  });
  await expect.poll(() => sent, { timeout: 10_000 }).toBeGreaterThan(2);
});

it("a request whose answer comes while the phone sleeps isn't sent again", async () => {
  const page = await visit(() => false);
  const { x, y } = await page.evaluate(() => client.locate("login_zv/btn_ok"));
  await page.touchscreen.tap(x, y);
  await page.waitForFunction(() => client.state() === "Main" && !client.isBusy());
  // The home screen's first requests and downloads.
  await setTimeout(2000);
  // Listening starts after the home screen has settled, so its requests aren't counted.
  const commands: number[] = [];
  // The command is a 16-bit little-endian number after the first byte of the body. A request
  // without a body counts as 0.
  page.on("request", (sent) => commands.push(sent.postDataBuffer()?.readInt16LE(1) ?? 0));
  await page.evaluate((command) => {
    const { net, mgr_role_info } = client.game();
    net.SendHttpEx(command, { TeamId: mgr_role_info.role_id });
    const { now } = Date;
    // Blocks the page's thread for 1.5 seconds, so the answer can arrive but no script can handle
    // it. The clock then jumps before the page gets its turn, and the handler finds the answer and
    // the late hour together.
    for (const end = now() + 1500; now() < end; );
    Date.now = () => now() + 60_000;
  }, Command.SkillMoneyExchange as const);
  // Gives a second sending the time to show up before the count.
  await setTimeout(1000);
  expect(commands.filter((it) => it === Command.SkillMoneyExchange)).toHaveLength(1);
});
