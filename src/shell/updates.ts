import type { HttpRequest, HttpResponse } from "../engine";
import type { Callbacks } from "./miniGames";

export interface WeixinUpdateManager {
  onCheckForUpdate(listener: (result: { hasUpdate: boolean }) => void): void;
  onUpdateReady(listener: () => void): void;
  onUpdateFailed(listener: () => void): void;
  applyUpdate(): void;
}

export interface WeixinUpdates {
  getUpdateManager?(): WeixinUpdateManager;
  exitMiniProgram?(): void;
}

/** The updates of a quick game. Only Vivo's runtime offers them. */
export interface QuickGameUpdates {
  /** Reports 1 when a new version is ready. */
  onUpdateReady?(listener: (report: number) => void): void;
  applyUpdate?(): void;
}

/** The first part of every path in the web shell's private documents folder. */
export const WEB_SHELL_DOCUMENTS = "documents";
/** Where the page and its resources lie within the installed application's "www". */
export const WEB_SHELL_RESOURCE_FOLDER = "game";
/** The name of the archive to install. The runtime insists on its ending. */
export const WEB_SHELL_UPDATE_PACKAGE = "update.pack";

/** The web shell's files. A path has "/" between its parts and none at its end. */
export interface WebShellFiles {
  /** Answers undefined when nothing is there. */
  kindOf(path: string, answer: (kind: "file" | "folder" | undefined) => void): void;
  /** The parent folder must exist. */
  makeFolder(path: string, request: Callbacks): void;
  /** Answers the new absolute path. */
  move(path: string, folder: string, name: string, request: Callbacks<string>): void;
  /** A folder is removed with its contents. */
  remove(path: string, request: Callbacks): void;
  writeText(path: string, text: string, request: Callbacks): void;
  readDataUrl(path: string, request: Callbacks<string>): void;
}

export interface InstalledApplication {
  appid: string;
  version: string;
  versionCode: string;
}

/** The parts of the web shell's runtime that work with files. */
export interface WebShellInstaller {
  io?: WebShellFiles;
  downloader?: {
    /** The runtime makes the folder and chooses the file's name. */
    download(url: string, folder: string, answer: (status: number, path: string) => void): void;
  };
  zip?: {
    /**
     * The archive holds the folder's contents, without the folder itself. The runtime creates the
     * folder that the archive is written to.
     */
    compress(folder: string, archive: string, request: Callbacks): void;
  };
  installer?: {
    getProperty(answer: (application: InstalledApplication) => void): void;
    install(path: string, request: Callbacks): void;
  };
  net?: {
    /**
     * Sends a request, which may also be for a local file: the web view of iOS can't request those.
     * Returns a function that ends the request.
     */
    send(request: HttpRequest, done: (response: HttpResponse | undefined) => void): () => void;
  };
  nativeUI?: {
    alert(text: string, dismissed: () => void, title: string | undefined, button: string): void;
  };
}
