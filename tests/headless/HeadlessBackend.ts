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
  Read,
} from "../../src/engine/services/backend";
import { loader } from "../../src/engine/services/loader";
import { PACK_ENDING, readPack } from "../../src/engine/services/pack";
import type { Bitmap } from "../../src/engine/Texture";
import { CONTENT_DIR } from "../../tools/content/paths";
import { RecordingAudio } from "./RecordingAudio";

const PNG_SIZE_OFFSET = 16;
/** After this long without any data, the browser gives up a download. */
const STALL_MS = 15_000;

type Reply = { status: number; body: Uint8Array | string; delayMs?: number };

/** Answers in process. Undefined is a network error; "silence" lets the request time out. */
export type Server = (request: Required<HttpRequest>) => Reply | "silence" | undefined;

export interface HeadlessOptions {
  server?: Server;
  /** Pass the same map to a later backend to start the client again on the same device. */
  stored?: Map<string, string>;
  /** Files by resource path, which take precedence over the built content. */
  files?: Record<string, Uint8Array | string>;
}

/** What becomes of a transfer: it passes, fails at once, or is never heard of again. */
export type Passage = "passes" | "fails" | "hangs";

/** The quality of the connection, asked anew for every request and download. */
export interface Line {
  delayMs(): number;
  passage(isDownload: boolean): Passage;
}

/**
 * The outside world of a test. On a perfect connection, every answer arrives with the clock's next
 * frame.
 */
export class HeadlessBackend implements Backend {
  server?: Server;
  line?: Line;
  readonly stored: Map<string, string>;
  readonly files: Map<string, Uint8Array | string>;
  readonly audio = new RecordingAudio();
  /** The address of every file asked for, in order. */
  readonly downloads: string[] = [];
  readonly requests: HttpRequest[] = [];
  /** The requests that still wait for their reply. */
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

  /** Resource paths that the host no longer has. */
  readonly dropped = new Set<string>();

  /** Makes the next downloads of a resource path fail; 0 times lets it load again. */
  failDownloads(path: string, times = Number.POSITIVE_INFINITY): void {
    this.failuresLeft.set(path, times);
  }

  readFile(url: string, done: Read<Uint8Array>): void {
    this.downloads.push(url);
    const passage = this.line?.passage(true) ?? "passes";
    const passes = passage === "passes" && !this.failsByOrder(url);
    const bytes = passes ? this.read(url) : undefined;
    if (passage === "hangs") clock.once(STALL_MS, {}, () => done(undefined));
    else this.deliver({}, () => done(bytes, passes && !bytes));
  }

  readImage(url: string, done: Read<Bitmap>): void {
    this.readFile(url, (bytes, isGone) => done(bytes && measure(bytes), isGone));
  }

  installFont(_bytes: Uint8Array, font: FontDescription, done: (ok: boolean) => void): void {
    this.fonts.push(font);
    done(true);
  }

  send(request: HttpRequest, done: (response: HttpResponse | undefined) => void): () => void {
    this.requests.push(request);
    this.pending.add(request);
    const body = request.body?.slice() ?? new Uint8Array();
    const passes = () => {
      const passage = this.line?.passage(false) ?? "passes";
      if (passage === "fails") finish(undefined);
      return passage === "passes";
    };
    const finish = (reply: HttpResponse | undefined) => {
      this.pending.delete(request);
      done(reply);
    };
    this.deliver(body, () => {
      if (!passes()) return;
      const reply = this.server?.({ ...request, body }) ?? this.fileReply(request);
      if (reply === "silence") return;
      const arrive = () => {
        if (passes()) finish(reply && { status: reply.status, body: bytesOf(reply.body) });
      };
      if (reply?.delayMs) clock.once(reply.delayMs, body, arrive);
      else arrive();
    });
    return () => {
      this.pending.delete(request);
      clock.clearAll(body);
    };
  }

  /** Lets a request read the client's own files too. */
  private fileReply({ method, url }: HttpRequest): Reply | undefined {
    const body = method === "GET" ? this.read(url) : undefined;
    return body && { status: 200, body };
  }

  private deliver(owner: object, call: () => void): void {
    const ms = this.line?.delayMs();
    if (ms) clock.once(ms, owner, call);
    else clock.frameOnce(1, owner, call);
  }

  private isAsked(path: string, url: string): boolean {
    return (loader.versions.get(path) ?? path) === fileOf(url);
  }

  private failsByOrder(url: string): boolean {
    const order = [...this.failuresLeft].find(
      ([path, left]) => left > 0 && this.isAsked(path, url),
    );
    if (order) this.failuresLeft.set(order[0], order[1] - 1);
    return order !== undefined;
  }

  private tampersWithPack(file: string): boolean {
    const paths = [...this.files.keys(), ...this.failuresLeft.keys(), ...this.dropped];
    const onDisk = join(CONTENT_DIR, file);
    if (paths.length === 0 || !existsSync(onDisk)) return false;
    const pack = readPack(readFileSync(onDisk));
    return paths.some((path) => pack?.has(path));
  }

  private read(url: string): Uint8Array | undefined {
    if (url.startsWith("data:")) return new Uint8Array(Buffer.from(url.split(",")[1], "base64"));
    const file = fileOf(url);
    // If the test replaces or breaks a file, its pack is missing too, as the pack holds the
    // original.
    if (file.endsWith(PACK_ENDING) && this.tampersWithPack(file)) return undefined;
    if ([...this.dropped].some((path) => this.isAsked(path, url))) return undefined;
    for (const [path, content] of this.files) if (this.isAsked(path, url)) return bytesOf(content);
    const onDisk = join(CONTENT_DIR, file);
    return file && existsSync(onDisk) ? new Uint8Array(readFileSync(onDisk)) : undefined;
  }
}

/** The path of a file below the client's folder, with the version in its name. */
function fileOf(url: string): string {
  const address = url.replace(/\?.*/, "");
  return address.startsWith(loader.basePath) ? address.slice(loader.basePath.length) : address;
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
