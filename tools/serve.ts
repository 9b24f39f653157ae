import { once } from "node:events";
import { readFile } from "node:fs/promises";
import { createServer, type IncomingHttpHeaders, type IncomingMessage } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { setTimeout } from "node:timers/promises";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import { env } from "../src/utils/env";
import type { Standin } from "../standin";
import type { HttpReply } from "../standin/feature";
import { CLIENT_FOLDER } from "./client";
import { CONTENT_DIR } from "./content/paths";

export interface ServeOptions {
  /** A free one when left out. */
  port?: number;
  /** Answers what is no file; undefined means that the request is not its own. */
  standin?: Pick<Standin, "handle">;
  /** The built page to serve, in place of the client. */
  pageFolder?: string;
  /** The downloads to serve, in place of the latest ones. */
  contentFolder?: string;
}

export interface RunningServer {
  /** The address to open, with the access code. */
  url: string;
  /** Ends the idle connections, as any server does after some seconds. */
  closeIdleConnections(): void;
  close(): Promise<void>;
}

export const LOOPBACK = "127.0.0.1";
const MAX_BODY_BYTES = 4 * 1024 * 1024;
const ENTRY = `/?zvkey=${encodeURIComponent(env.accessCode)}`;
/** Names of plain segments only, so that no request leaves the served folders. */
const FILE_PATH = /^(\/[\w@-][\w@.-]*)+$/;
/** Vite's bundles and the content's files carry a hash of their bytes in their name. */
export const VERSIONED = /^\/assets\/|[.-][0-9a-f]{8,}\.\w+$/;
const ALREADY_COMPRESSED = /\.(png|webp|jpg|mp3|woff2|pack)$/;
const MEDIA_TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".map": "application/json",
  ".png": "image/png",
  ".webp": "image/webp",
  ".jpg": "image/jpeg",
  ".mp3": "audio/mpeg",
  ".wav": "audio/wav",
  ".woff2": "font/woff2",
};

/** Downloads travel compressed, as from any file host. A match record shrinks to a fraction. */
async function compressed(reply: HttpReply, path: string, headers: IncomingHttpHeaders) {
  const isWanted = !ALREADY_COMPRESSED.test(path) && headers["accept-encoding"]?.includes("gzip");
  const vary = { ...reply.headers, vary: "accept-encoding" };
  if (!isWanted) return { ...reply, headers: vary };
  const body = await promisify(gzip)(reply.body);
  return { ...reply, headers: { ...vary, "content-encoding": "gzip" }, body };
}

async function serveFile(path: string, folders: string[]): Promise<HttpReply | undefined> {
  if (!FILE_PATH.test(path)) return undefined;
  const file = await Promise.any(folders.map((folder) => readFile(join(folder, path)))).catch(
    () => undefined,
  );
  if (!file) return undefined;
  return {
    status: 200,
    headers: {
      "content-type": MEDIA_TYPES[extname(path)] ?? "application/octet-stream",
      "cache-control": VERSIONED.test(path) ? "public, max-age=31536000, immutable" : "no-cache",
    },
    body: file,
  };
}

async function readBody(request: IncomingMessage): Promise<Uint8Array | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= MAX_BODY_BYTES) chunks.push(chunk);
  }
  return size <= MAX_BODY_BYTES ? new Uint8Array(Buffer.concat(chunks)) : undefined;
}

async function answer(request: IncomingMessage, options: ServeOptions): Promise<HttpReply> {
  const { method = "GET", url = "/" } = request;
  const path = url.replace(/\?.*/, "").replace(/^\/$/, "/index.html");
  const isDownload = method === "GET" || method === "HEAD";
  if (isDownload) {
    if (url === "/") return { status: 302, headers: { location: ENTRY }, body: "" };
    const folders = [options.pageFolder ?? CLIENT_FOLDER, options.contentFolder ?? CONTENT_DIR];
    const file = await serveFile(path, folders);
    if (file) return compressed(file, path, request.headers);
  }
  const body = await readBody(request);
  if (!body) return { status: 413, body: "Too large" };
  const headers = Object.fromEntries(
    Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
  );
  const reply = options.standin?.handle({ method, url, headers, body });
  if (reply === "silence") return new Promise(() => {});
  if (!reply) return { status: 404, body: "Not found" };
  if (reply.delayMs) await setTimeout(reply.delayMs);
  return isDownload ? compressed(reply, path, request.headers) : reply;
}

/** Serves the built client, its content and the stand-in on loopback. */
export async function serve(options: ServeOptions = {}): Promise<RunningServer> {
  const server = createServer(async (request, response) => {
    const { status, headers, body } = await answer(request, options).catch((error): HttpReply => {
      console.error(error);
      return { status: 500, body: "Server error" };
    });
    response.writeHead(status, headers).end(body);
  });
  await once(server.listen(options.port ?? 0, LOOPBACK), "listening");
  return {
    url: `http://${LOOPBACK}:${(server.address() as AddressInfo).port}${ENTRY}`,
    closeIdleConnections: () => server.closeIdleConnections(),
    async close() {
      server.close().closeAllConnections();
      await once(server, "close");
    },
  };
}
