import type { Backend, HttpRequest, HttpResponse, KeyValueStore, Read } from "../services/backend";
import type { Bitmap } from "../Texture";
import { createAudio } from "./audio";

/**
 * If no download receives any data for this long, those that have received none at all are aborted,
 * to be retried. The others survive the first stall: see `SILENCES_BORNE`.
 */
const STALL_MS = 15_000;
/**
 * How many stalls in a row a download survives once part of it has arrived. A retry would start
 * from the beginning.
 */
const SILENCES_BORNE = 1;
/** These statuses only say that the host is busy. It may still have the file. */
const BUSY_STATUSES = [408, 429];

/** Browsers allow 64 KB for the bodies of all open keepalive requests together. */
const MOST_KEEPALIVE_BYTES = 60_000;

const downloads = new Set<XMLHttpRequest>();
let stall: number | undefined;
let silences = 0;

/**
 * Restarts the stall timer that all downloads share. On a slow connection files queue behind each
 * other, so none is aborted while any of them receives data.
 */
function expectBytes(): void {
  clearTimeout(stall);
  if (downloads.size === 0) return;
  stall = window.setTimeout(() => {
    silences++;
    for (const download of downloads) {
      const hasBegun = download.readyState === XMLHttpRequest.LOADING;
      if (!hasBegun || silences > SILENCES_BORNE) download.abort();
    }
    expectBytes();
  }, STALL_MS);
}

/** Uses XMLHttpRequest, since fetch cannot read the local files of an installed app. */
function transfer(
  { method, url, headers, body }: HttpRequest,
  done: (response: HttpResponse | undefined) => void,
): XMLHttpRequest {
  const request = new XMLHttpRequest();
  request.onload = () => {
    const localFileStatus = 200;
    done({ status: request.status || localFileStatus, body: new Uint8Array(request.response) });
  };
  request.onerror = () => done(undefined);
  try {
    request.open(method, url);
    request.responseType = "arraybuffer";
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.send(body?.slice());
  } catch {
    queueMicrotask(() => done(undefined));
  }
  return request;
}

/** Sends a request that the browser completes even if the user leaves the page. */
function sendKeepalive(
  { method, url, headers, body }: HttpRequest,
  done: (response: HttpResponse | undefined) => void,
): () => void {
  const controller = new AbortController();
  const { signal } = controller;
  const options = { method, headers, body: body?.slice(), keepalive: true, signal };
  const exchange = async () => {
    const response = await fetch(url, options);
    return { status: response.status, body: new Uint8Array(await response.arrayBuffer()) };
  };
  exchange().then(done, () => done(undefined));
  return () => controller.abort();
}

/** Whether the host doesn't have the file. Some hosts send their index page in its place. */
function isMissing({ status }: HttpResponse, type: string | null): boolean {
  if (status === 200) return Boolean(type?.startsWith("text/html"));
  return status >= 400 && status < 500 && !BUSY_STATUSES.includes(status);
}

/**
 * Browsers may keep the answer "not found" in their cache long after the host has got the file. So
 * a missing file is requested once more with a query that no cache knows. A header against caching
 * would need a preflight request if the host has another origin.
 */
function readFile(url: string, done: Read<Uint8Array>, pastCaches = false): void {
  const address = pastCaches ? `${url}?${Date.now()}` : url;
  const request = transfer({ method: "GET", url: address, headers: {} }, (response) => {
    const isLocal = !/^http/.test(new URL(url, location.href).protocol);
    const type = request.getResponseHeader("content-type");
    const isGone = response ? isMissing(response, type) : isLocal;
    if (response && isGone && !pastCaches) return readFile(url, done, true);
    done(response?.status === 200 && !isGone ? response.body : undefined, isGone);
  });
  request.onprogress = () => {
    silences = 0;
    expectBytes();
  };
  request.onabort = () => done(undefined);
  request.onloadend = () => {
    downloads.delete(request);
    expectBytes();
  };
  downloads.add(request);
  expectBytes();
}

/**
 * Decodes the image off the main thread if the browser can. An image element may be decoded only
 * when it is first drawn, which would delay that frame.
 */
function readBitmap(url: string, done: Read<Bitmap>): void {
  readFile(url, (bytes, isGone) => {
    if (!bytes) return done(undefined, isGone);
    const file = new Blob([bytes.slice()]);
    const decode = async () => createImageBitmap(file, { premultiplyAlpha: "premultiply" });
    decode().then(
      (source) => done({ width: source.width, height: source.height, source }),
      () => readImageElement(URL.createObjectURL(file), done),
    );
  });
}

function readImageElement(url: string, done: Read<Bitmap>): void {
  const source = new Image();
  if (/^https?:/i.test(url)) source.crossOrigin = "anonymous";
  source.onload = () => {
    URL.revokeObjectURL(url);
    done({ width: source.naturalWidth, height: source.naturalHeight, source });
  };
  source.onerror = () => done(undefined);
  source.src = url;
}

/**
 * Keeps values in the browser's local storage. Where that is forbidden or full, they last until the
 * page closes.
 */
function createStore(): KeyValueStore {
  const unsaved = new Map<string, string | null>();
  const write = (key: string, text: string | null) => {
    try {
      if (text === null) localStorage.removeItem(key);
      else localStorage.setItem(key, text);
      unsaved.delete(key);
    } catch {
      unsaved.set(key, text);
    }
  };
  return {
    getItem(key) {
      if (unsaved.has(key)) return unsaved.get(key) ?? null;
      try {
        return localStorage.getItem(key);
      } catch {
        return null;
      }
    },
    setItem: write,
    removeItem: (key) => write(key, null),
  };
}

export function createBrowserBackend(): Backend {
  return {
    readFile,

    readImage(url, done) {
      const isAtlasPage = url.endsWith(".webp");
      if (isAtlasPage) readBitmap(url, done);
      else readImageElement(url, done);
    },

    installFont(bytes, { family, weight }, done) {
      const install = async () => {
        const face = new FontFace(family, bytes.slice(), { weight: String(weight) });
        document.fonts.add(await face.load());
      };
      install().then(
        () => done(true),
        () => done(false),
      );
    },

    send(request, done, onBytes) {
      // The user may be leaving the page, which would abort the request that saves his lineup. An
      // installed app's page comes from a file, and is never left.
      const mayBeLeft = document.hidden && /^http/.test(location.protocol);
      const isSmall = request.body && request.body.length <= MOST_KEEPALIVE_BYTES;
      if (mayBeLeft && isSmall) return sendKeepalive(request, done);
      const pending = transfer(request, done);
      // Doesn't report the bytes of an error page: it may come from a gateway, not the server.
      pending.onprogress = () => {
        if (pending.status < 400) onBytes?.();
      };
      return () => pending.abort();
    },

    audio: createAudio(),
    store: createStore(),
  };
}
