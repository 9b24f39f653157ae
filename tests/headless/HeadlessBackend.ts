import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { strToU8 } from "fflate";
import { clock } from "../../src/engine/clock";
import type {
  Backend,
  FontDescription,
  HttpRequest,
  HttpResponse,
  KeyValueStore,
} from "../../src/engine/services/backend";
import { loader } from "../../src/engine/services/loader";
import { PACK_ENDING, readPack } from "../../src/engine/services/pack";
import type { Bitmap } from "../../src/engine/Texture";
import { CONTENT_DIR } from "../../tools/content/paths";
import { RecordingAudio } from "./RecordingAudio";

const PNG_SIZE_OFFSET = 16;

/** Answers in process. Undefined is a network error; "silence" lets the request time out. */
export type Server = (
  request: Required<HttpRequest>,
) => { status: number; body: Uint8Array | string; delayMs?: number } | "silence" | undefined;

export interface HeadlessOptions {
  server?: Server;
  /** Pass the same map to a later backend to start the client again on the same device. */
  stored?: Map<string, string>;
  /** Files by resource path, which take precedence over the built content. */
  files?: Record<string, Uint8Array | string>;
}

/** The quality of the connection, asked anew for every request and download. */
export interface Line {
  delayMs(): number;
  losesDownload(): boolean;
}

/** The outside world of a test. On a perfect line, every answer arrives with the clock's next frame. */
export class HeadlessBackend implements Backend {
  server?: Server;
  line?: Line;
  readonly stored: Map<string, string>;
  readonly files: Map<string, Uint8Array | string>;
  readonly audio = new RecordingAudio();
  /** The address of every file asked for, in order. */
  readonly downloads: string[] = [];
  readonly requests: HttpRequest[] = [];
  /** Those that are still waiting for their reply. */
  readonly pending = new Set<HttpRequest>();
  readonly fonts: FontDescription[] = [];
  readonly store: KeyValueStore = {
    getItem: (key) => this.stored.get(key) ?? null,
    setItem: (key, text) => this.stored.set(key, text),
    removeItem: (key) => this.stored.delete(key),
  };
  private readonly failuresLeft = new Map<string, number>();

  constructor({ server, stored = new Map(), files = {} }: HeadlessOptions = {}) {
    this.server = server;
    this.stored = stored;
    this.files = new Map(Object.entries(files));
  }

  /** Makes the next downloads of a resource path fail; 0 times lets it load again. */
  failDownloads(path: string, times = Number.POSITIVE_INFINITY): void {
    this.failuresLeft.set(path, times);
  }

  readFile(url: string, done: (bytes: Uint8Array | undefined) => void): void {
    this.downloads.push(url);
    const bytes = this.line?.losesDownload() ? undefined : this.read(url);
    this.deliver({}, () => done(bytes));
  }

  readImage(url: string, done: (bitmap: Bitmap | undefined) => void): void {
    this.readFile(url, (bytes) => done(bytes && measure(bytes)));
  }

  installFont(_bytes: Uint8Array, font: FontDescription, done: (ok: boolean) => void): void {
    this.fonts.push(font);
    done(true);
  }

  send(request: HttpRequest, done: (response: HttpResponse | undefined) => void): () => void {
    this.requests.push(request);
    this.pending.add(request);
    const body = request.body?.slice() ?? new Uint8Array();
    this.deliver(body, () => {
      const reply = this.server?.({ ...request, body });
      if (reply === "silence") return;
      const arrive = () => {
        this.pending.delete(request);
        done(reply && { status: reply.status, body: bytesOf(reply.body) });
      };
      if (reply?.delayMs) clock.once(reply.delayMs, body, arrive);
      else arrive();
    });
    return () => {
      this.pending.delete(request);
      clock.clearAll(body);
    };
  }

  private deliver(owner: object, call: () => void): void {
    const ms = this.line?.delayMs();
    if (ms) clock.once(ms, owner, call);
    else clock.frameOnce(1, owner, call);
  }

  private tampersWithPack(file: string): boolean {
    const paths = [...this.files.keys(), ...this.failuresLeft.keys()];
    const onDisk = join(CONTENT_DIR, file);
    if (paths.length === 0 || !existsSync(onDisk)) return false;
    const pack = readPack(readFileSync(onDisk));
    return paths.some((path) => pack?.has(path));
  }

  private read(url: string): Uint8Array | undefined {
    if (url.startsWith("data:")) return new Uint8Array(Buffer.from(url.split(",")[1], "base64"));
    const address = url.replace(/\?.*/, "");
    const file = address.startsWith(loader.basePath)
      ? address.slice(loader.basePath.length)
      : address;
    const isAsked = (path: string) => (loader.versions.get(path) ?? path) === file;

    // A pack would get round a test that replaces or breaks one of its files.
    if (file.endsWith(PACK_ENDING) && this.tampersWithPack(file)) return undefined;
    for (const [path, left] of this.failuresLeft) {
      if (left <= 0 || !isAsked(path)) continue;
      this.failuresLeft.set(path, left - 1);
      return undefined;
    }
    for (const [path, content] of this.files) if (isAsked(path)) return bytesOf(content);
    const onDisk = join(CONTENT_DIR, file);
    return file && existsSync(onDisk) ? new Uint8Array(readFileSync(onDisk)) : undefined;
  }
}

function bytesOf(content: Uint8Array | string): Uint8Array {
  return typeof content === "string" ? strToU8(content) : new Uint8Array(content);
}

/** Reads the size from a PNG's header. Other formats only serve as atlas pages, which need none. */
function measure(bytes: Uint8Array): Bitmap {
  const file = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length);
  if (file.toString("latin1", 1, 4) !== "PNG") return { width: 0, height: 0 };
  return {
    width: file.readUInt32BE(PNG_SIZE_OFFSET),
    height: file.readUInt32BE(PNG_SIZE_OFFSET + 4),
  };
}
