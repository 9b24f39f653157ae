import { strFromU8 } from "fflate";
import { clock } from "../clock";
import { EventDispatcher } from "../EventDispatcher";
import type { AtlasData, Bitmap, FileConfig, Texture } from "../Texture";
import { backend, type FontDescription, type Read } from "./backend";
import { deliver } from "./deliver";
import { PACK_ENDING, type Pack, readPack } from "./pack";
import { Retrier } from "./Retrier";

/** The pictures of an atlas by their image path. */
export type Atlas = ReadonlyMap<string, Texture>;

/** What each kind of load gives. */
export interface Resources {
  json: unknown;
  bytes: Uint8Array;
  text: string;
  image: Texture;
  atlas: Atlas;
  pack: Pack;
  font: FontDescription;
}

export type ResourceKind = keyof Resources;

interface ResourceRequest {
  path: string;
  kind: ResourceKind;
}

/** Called with the finished share of a load, from 0 to 1. */
export type Progress = (fraction: number) => void;

type Done<K extends ResourceKind> = (resource: Resources[K] | undefined) => void;
type Readers = { [K in ResourceKind]: (path: string, done: Done<K>) => void };

const ABSOLUTE_ADDRESS = /^([a-z][a-z\d+.-]*:|\/)/i;
const REGULAR_WEIGHT = 400;
/** How long to retry a file that fails to load, in milliseconds. */
const PATIENCE_MS = 15_000;
/**
 * How long a file of the version list counts as missing on the host: the file isn't requested
 * again, and `lacksFiles` is true. Must be shorter than `PATIENCE_MS`: a bad connection makes a
 * load fail only after that time, and an earlier missing file must not be blamed for the failure.
 */
const GONE_MS = 10_000;

/**
 * Loads and caches resources by their unversioned path. A load that has failed can be tried again.
 * Emits "missingImage" with the path of every picture that fails to load and isn't bundled, and
 * "goneFile" with the path of every file of the version list that is missing on the host.
 */
class Loader extends EventDispatcher {
  /** Put before every relative path; empty for the page's own folder. */
  basePath = "";
  private versionList = new Map<string, string>();
  private atlasOfImage = new Map<string, string>();
  private packOfFile = new Map<string, string>();
  private fonts = new Map<string, FontDescription>();
  private cache = new Map<string, Map<ResourceKind, unknown>>();
  private waiting = new Map<string, ((resource: unknown) => void)[]>();
  private groups = new Map<string, Set<string>>();
  /**
   * The files of the version list that the host doesn't have, each with the time when the host last
   * said so.
   */
  private gone = new Map<string, number>();

  /** Each resource path with the name of its current file. */
  get versions(): ReadonlyMap<string, string> {
    return this.versionList;
  }

  /**
   * Whether a file of the version list was missing on the host within the last `GONE_MS`. Ask this
   * right after such a file has failed to load: true suggests that another version has been
   * released, and false that the connection is bad.
   */
  get lacksFiles(): boolean {
    return [...this.gone.keys()].some((path) => this.isGone(path));
  }

  /** Whether any download is under way. */
  get busy(): boolean {
    return this.waiting.size > 0;
  }

  setVersions(list: Record<string, string>): void {
    this.versionList = new Map(Object.entries(list));
  }

  setFileConfig(config: FileConfig): void {
    this.atlasOfImage.clear();
    this.packOfFile.clear();
    for (const [holder, paths] of Object.entries(config)) {
      const index = holder.endsWith(PACK_ENDING) ? this.packOfFile : this.atlasOfImage;
      for (const path of paths) index.set(path, holder);
    }
  }

  /** Names the typeface in a font file. Otherwise the file's name serves as the family. */
  declareFont(path: string, font: FontDescription): void {
    this.fonts.set(path, font);
  }

  /** Whether the path is one of the resources shipped with the client. */
  isBundled(path: string): boolean {
    return this.atlasOfImage.has(path) || this.versionList.has(path);
  }

  urlOf(path: string): string {
    if (ABSOLUTE_ADDRESS.test(path)) return path;
    return this.basePath + (this.versionList.get(path) ?? path);
  }

  /** Loads a resource or takes it from the cache. Always returns before it calls `done`. */
  load<K extends ResourceKind>(path: string, kind: K, done: Done<K>, progress?: Progress): void {
    const finish = (resource: Resources[K] | undefined) => {
      if (resource !== undefined) progress?.(1);
      done(resource);
    };
    this.obtain(path, kind, (resource) => deliver(() => finish(resource)));
  }

  /**
   * Loads a picture or an atlas for a node that already exists. If it is bundled and the download
   * fails, retries as long as it is wanted, as nobody else would ask again.
   */
  loadWhile<K extends "image" | "atlas">(
    path: string,
    kind: K,
    isWanted: () => boolean,
    done: (resource: Resources[K]) => void,
  ): void {
    const attempt = () => {
      if (!isWanted()) return;
      this.load(path, kind, (resource) => {
        if (resource && isWanted()) done(resource);
        else if (!resource && this.isBundled(path)) retrier.tryAgain();
      });
    };
    const retrier = new Retrier(attempt);
    attempt();
  }

  /** Calls `done` once all files have loaded or failed. `clearGroup` releases a group's files. */
  loadAll(
    requests: readonly ResourceRequest[],
    done: (ok: boolean) => void,
    progress?: Progress,
    group?: string,
  ): void {
    if (group) {
      const paths = requests.map(({ path }) => path);
      this.groups.set(group, new Set([...(this.groups.get(group) ?? []), ...paths]));
    }
    if (requests.length === 0) deliver(() => done(true));
    let finished = 0;
    let ok = true;
    for (const { path, kind } of requests) {
      this.load(path, kind, (resource) => {
        ok &&= resource !== undefined;
        finished++;
        progress?.(finished / requests.length);
        if (finished === requests.length) done(ok);
      });
    }
  }

  get<K extends ResourceKind>(path: string, kind: K): Resources[K] | undefined {
    const atlas = kind === "image" ? this.atlasOfImage.get(path) : undefined;
    const resource = atlas ? this.get(atlas, "atlas")?.get(path) : this.cache.get(path)?.get(kind);
    return resource as Resources[K] | undefined;
  }

  /** Puts a resource into the cache, in place of what was loaded. */
  set<K extends ResourceKind>(path: string, kind: K, resource: Resources[K]): void {
    this.cache.set(path, (this.cache.get(path) ?? new Map()).set(kind, resource));
  }

  getTexture(path: string): Texture | undefined {
    return this.get(path, "image");
  }

  /** The pictures of a loaded atlas in the order of their names, with 2 before 10. */
  atlasFrames(atlasPath: string): Texture[] {
    return [...(this.get(atlasPath, "atlas") ?? [])]
      .sort(([a], [b]) => a.localeCompare(b, "en", { numeric: true }))
      .map(([, texture]) => texture);
  }

  clear(path: string): void {
    this.cache.delete(path);
  }

  clearGroup(group: string): void {
    for (const path of this.groups.get(group) ?? []) this.clear(path);
    this.groups.delete(group);
  }

  reset(): void {
    this.offAll();
    this.basePath = "";
    this.versionList.clear();
    this.atlasOfImage.clear();
    this.packOfFile.clear();
    this.fonts.clear();
    this.cache.clear();
    this.waiting.clear();
    this.groups.clear();
    this.gone.clear();
  }

  /** Answers from the cache, or joins the one download of that resource. */
  private obtain<K extends ResourceKind>(path: string, kind: K, done: Done<K>): void {
    const cached = this.get(path, kind);
    if (cached !== undefined) {
      done(cached);
      return;
    }
    const key = `${kind} ${path}`;
    const others = this.waiting.get(key);
    const waiters = others ?? [];
    waiters.push(done as (resource: unknown) => void);
    if (others) return;

    this.waiting.set(key, waiters);
    this.readers[kind](path, (resource) => {
      if (this.waiting.get(key) !== waiters) return;
      this.waiting.delete(key);
      if (resource !== undefined) this.set(path, kind, resource);
      else if (kind === "image" && !this.isBundled(path)) this.reportMissingImage(path);
      for (const waiter of waiters) waiter(resource);
    });
  }

  private isGone(path: string): boolean {
    return clock.awake - (this.gone.get(path) ?? -Infinity) < GONE_MS;
  }

  private reportMissingImage(path: string): void {
    console.error(`Missing image: ${path}`);
    this.emit("missingImage", path);
  }

  /**
   * Reads a file. The client's own files are retried for a while, unless the host doesn't have
   * them.
   */
  private fetch<Content>(
    path: string,
    read: (url: string, done: Read<Content>) => void,
    done: (content: Content | undefined) => void,
  ): void {
    if (this.isGone(path)) {
      done(undefined);
      return;
    }
    const url = this.urlOf(path);
    const attempt = () =>
      read(url, (content, isGone) => {
        const isOurs = this.versionList.size === 0 || this.isBundled(path);
        if (!content && !isGone && isOurs && retrier.tryAgain(PATIENCE_MS)) return;
        this.gone.delete(path);
        if (isGone && this.versionList.has(path)) {
          this.gone.set(path, clock.awake);
          this.emit("goneFile", path);
        }
        done(content);
      });
    const retrier = new Retrier(attempt);
    attempt();
  }

  /** Forgets a pack that has failed to load. From then on, its files are fetched one by one. */
  private dissolvePack(pack: string): void {
    for (const [path, holder] of this.packOfFile) if (holder === pack) this.packOfFile.delete(path);
  }

  private readonly readers: Readers = {
    bytes: (path, done) => {
      const download = () => this.fetch(path, readFile, done);
      const pack = this.packOfFile.get(path);
      if (!pack) return download();
      this.obtain(pack, "pack", (files) => {
        const file = files?.get(path);
        if (file) done(file.slice());
        else download();
      });
    },

    pack: (path, done) =>
      this.readers.bytes(path, (bytes) => {
        const files = bytes && readPack(bytes);
        if (!files) this.dissolvePack(path);
        done(files);
      }),

    text: (path, done) => this.readers.bytes(path, (bytes) => done(bytes && strFromU8(bytes))),

    json: (path, done) =>
      this.readers.text(path, (text) => done(text === undefined ? text : parseJson(path, text))),

    image: (path, done) => {
      const atlas = this.atlasOfImage.get(path);
      if (atlas) this.obtain(atlas, "atlas", (frames) => done(frames?.get(path)));
      else this.fetch(path, readImage, (bitmap) => done(bitmap && wholeTexture(bitmap)));
    },

    atlas: (path, done) =>
      this.readers.json(path, (data) => {
        if (!isAtlasData(data)) return done(undefined);
        this.fetch(data.image, readImage, (page) => done(page && cutAtlas(data, page)));
      }),

    font: (path, done) =>
      this.readers.bytes(path, (bytes) => {
        if (!bytes) return done(undefined);
        const font = this.fonts.get(path) ?? { family: fileStem(path), weight: REGULAR_WEIGHT };
        backend().installFont(bytes, font, (ok) => done(ok ? font : undefined));
      }),
  };
}

function readFile(url: string, done: Read<Uint8Array>): void {
  backend().readFile(url, done);
}

function readImage(url: string, done: Read<Bitmap>): void {
  backend().readImage(url, done);
}

function parseJson(path: string, text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    console.warn(`${path} is not JSON`);
    return undefined;
  }
}

function fileStem(path: string): string {
  return path.replace(/^.*\/|\.[^./]*$/g, "");
}

function isAtlasData(data: unknown): data is AtlasData {
  return typeof data === "object" && data !== null && "image" in data && "frames" in data;
}

function wholeTexture(bitmap: Bitmap): Texture {
  const { width, height } = bitmap;
  return { bitmap, frame: { x: 0, y: 0, width, height }, width, height };
}

function cutAtlas({ frames, density }: AtlasData, bitmap: Bitmap): Atlas {
  return new Map(
    Object.entries(frames).map(([path, { sizeGrid, blank, ...frame }]) => {
      const [width, height] = [frame.width / density, frame.height / density];
      return [path, { bitmap, frame, width, height, sizeGrid, blank }];
    }),
  );
}

export const loader = new Loader();
