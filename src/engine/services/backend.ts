import type { Bitmap } from "../Texture";

export interface HttpRequest {
  method: "GET" | "POST";
  url: string;
  headers: Record<string, string>;
  body?: Uint8Array;
}

export interface HttpResponse {
  status: number;
  body: Uint8Array;
}

export interface FontDescription {
  family: string;
  weight: number;
}

export interface VoiceOptions {
  loop: boolean;
  volume: number;
  rate: number;
  /**
   * Called when the sound has played to its end, or when its file fails to load or comes too late.
   * Stopping the sound doesn't call this.
   */
  onEnd(): void;
}

/** One playing of a sound file. */
export interface Voice {
  pause(): void;
  resume(): void;
  stop(): void;
  setRate(rate: number): void;
}

export interface AudioBackend {
  /** Loads the file of an effect, so that the effect is in time when it is first played. */
  load(url: string): void;
  play(url: string, options: VoiceOptions): Voice;
  unload(url: string): void;
}

export type KeyValueStore = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** `content` is undefined after a failure. `isGone` tells that a retry would fail too. */
export type Read<Content> = (content: Content | undefined, isGone?: boolean) => void;

/**
 * All that the services need of the outside world. After a failure `done` gets undefined, or false
 * from `installFont`.
 */
export interface Backend {
  readFile(url: string, done: Read<Uint8Array>): void;
  readImage(url: string, done: Read<Bitmap>): void;
  installFont(bytes: Uint8Array, font: FontDescription, done: (ok: boolean) => void): void;
  /**
   * Returns a function that abandons the request. `onBytes` runs as bytes of the reply arrive,
   * unless it is an error page.
   */
  send(
    request: HttpRequest,
    done: (response: HttpResponse | undefined) => void,
    onBytes?: () => void,
  ): () => void;
  audio: AudioBackend;
  store: KeyValueStore;
}

let installed: Backend | undefined;

export function setBackend(next: Backend): void {
  installed = next;
}

export function backend(): Backend {
  if (!installed) throw new Error("The engine's services have no backend: call resetServices.");
  return installed;
}

/** Replaces some of the backend's operations. `hooks` gets the former backend, to fall back on. */
export function hookBackend(hooks: (engine: Backend) => Partial<Backend>): void {
  const engine = backend();
  installed = {
    readFile: engine.readFile.bind(engine),
    readImage: engine.readImage.bind(engine),
    installFont: engine.installFont.bind(engine),
    send: engine.send.bind(engine),
    audio: engine.audio,
    store: engine.store,
    ...hooks(engine),
  };
}
