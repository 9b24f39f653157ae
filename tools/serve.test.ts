import { get } from "node:http";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { type RunningServer, serve } from "./serve";

let server: RunningServer;
/**
 * The server's address carries a query, which resolving a path against it drops.
 */
const request = (path: string, init?: RequestInit) => fetch(new URL(path, server.url), init);

beforeAll(async () => {
  server = await serve({
    standin: {
      handle({ url, body }) {
        if (url === "/fault") throw new Error("fault");
        if (url.startsWith("/records/")) return { status: 200, body: "record" };
        return url === "/echo" ? { status: 200, body } : undefined;
      },
    },
  });
});

afterAll(() => server.close());

it("the local server redirects a request for / to the address that contains the access code", async () => {
  // Without "manual", fetch would follow the redirect and its location header would be lost.
  const { headers } = await request("/", { redirect: "manual" });
  expect(headers.get("location")).toBe("/?zvkey=6081");
});

it("the local server lets browsers cache versioned files forever, but makes them check the list of versions every time", async () => {
  const list = await request("/version.json?1");
  // The list maps a plain name to the one with a hash, and only the latter may be cached for good.
  const { headers } = await request((await list.json())["fileconfig.json"]);
  expect(list.headers.get("cache-control")).toBe("no-cache");
  expect(headers.get("cache-control")).toContain("immutable");
  expect(headers.get("content-encoding")).toBe("gzip");
});

it("the local server still passes requests to the stand-in after the stand-in has thrown an error", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  expect((await request("/fault")).status).toBe(500);
  expect(await (await request("/echo", { method: "POST", body: "hi" })).text()).toBe("hi");
});

it.each(["/../../package.json", "/%2e%2e/%2e%2e/package.json", "/..\\..\\package.json"])(
  "the local server serves no file outside its folders: %s",
  async (path) => {
    // fetch would resolve the ".." segments before sending. get sends the path as written, so the
    // server's own check is what answers.
    const status = await new Promise((resolve) =>
      get(server.url, { path }, (response) => resolve(response.resume().statusCode)),
    );
    expect(status).toBe(404);
  },
);

it("the local server compresses files that the stand-in offers for download", async () => {
  // fetch asks for gzip by itself and unpacks the reply, so the text reads "record" again while
  // the header still shows the compression.
  const reply = await request("/records/1/2.bin");
  expect([reply.headers.get("content-encoding"), await reply.text()]).toEqual(["gzip", "record"]);
});
