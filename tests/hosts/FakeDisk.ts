/*
 * Imitates in memory the file system, downloader, archiver, installer and alerts that the web
 * shell gets from its runtime. A test fills `remote`, hands over `runtime()` and then looks at the
 * maps and lists, which all the parts share. Operations answer through `later`, and most of them
 * pass through one helper that decides between success and failure.
 */
import {
  type Callbacks,
  WEB_SHELL_DOCUMENTS,
  type WebShellFiles,
  type WebShellInstaller,
} from "../../src/shell";
import { later } from "./later";

/** The web shell's files and what its runtime does with them, as strict as the real one. */
export class FakeDisk {
  /** Each character of a text stands for a byte. */
  readonly files = new Map<string, string>();
  /**
   * Folders are tracked apart from files, and writing or moving into one that isn't listed here
   * fails.
   */
  readonly folders = new Set([WEB_SHELL_DOCUMENTS]);
  /** What can be downloaded, by address without its query. */
  readonly remote = new Map<string, string>();
  readonly downloads: string[] = [];
  /** The files of each installed package. */
  readonly installed: Record<string, string>[] = [];
  readonly alerts: { text: string; button: string; dismiss(): void }[] = [];
  /** The operation that fails, such as "compress". */
  broken?: string;

  runtime(): WebShellInstaller {
    return {
      io: this.io(),
      downloader: {
        download: (url, folder, answer) => {
          const content = this.remote.get(url.replace(/\?.*/, ""));
          // `push` returns the new length, so the first download is stored as "1" in the folder,
          // the second as "2", and repeated addresses never collide.
          const path = `${folder}/${this.downloads.push(url)}`;
          if (content !== undefined) this.files.set(path, content);
          later(() => answer(content === undefined ? 404 : 200, path));
        },
      },
      zip: {
        // An archive is a JSON object of relative paths and texts, which `install` parses again.
        // The archive's parent folder is created along the way, whereas `writeText` requires it to
        // exist.
        compress: (folder, archive, request) =>
          this.attempt("compress", this.folders.has(folder), request, () => {
            this.folders.add(parentOf(archive));
            this.files.set(archive, JSON.stringify(this.contentsOf(folder)));
          }),
      },
      installer: {
        getProperty: (answer) =>
          later(() => answer({ appid: "hardwood", version: "2.41", versionCode: "41" })),
        install: (path, request) =>
          this.attempt("install", this.files.has(path) && path.endsWith(".pack"), request, () => {
            this.installed.push(JSON.parse(this.files.get(path) ?? ""));
          }),
      },
      nativeUI: {
        // Nothing closes an alert by itself; the test calls `dismiss`.
        alert: (text, dismiss, _title, button) => this.alerts.push({ text, button, dismiss }),
      },
    };
  }

  private io(): WebShellFiles {
    const { files, folders } = this;
    const kindOf = (path: string) => {
      if (folders.has(path)) return "folder";
      return files.has(path) ? "file" : undefined;
    };
    return {
      kindOf: (path, answer) => later(() => answer(kindOf(path))),
      makeFolder: (path, request) =>
        this.attempt("makeFolder", folders.has(parentOf(path)), request, () => {
          folders.add(path);
        }),
      move: (path, folder, name, request) =>
        this.attempt("move", files.has(path) && folders.has(folder), request, () => {
          files.set(`${folder}/${name}`, files.get(path) ?? "");
          files.delete(path);
          return `${folder}/${name}`;
        }),
      remove: (path, request) =>
        this.attempt("remove", kindOf(path) !== undefined, request, () => {
          for (const entries of [files, folders]) {
            for (const entry of entries.keys()) {
              // The added slashes keep neighbours apart: removing "a/b" takes "a/b" and "a/b/c"
              // but leaves "a/bc".
              if (`${entry}/`.startsWith(`${path}/`)) entries.delete(entry);
            }
          }
        }),
      writeText: (path, text, request) =>
        this.attempt("writeText", folders.has(parentOf(path)), request, () => {
          files.set(path, text);
        }),
      // To make this fail, `broken` must be "read", not the method's name.
      readDataUrl: (path, request) =>
        this.attempt("read", files.has(path), request, () => {
          return `data:application/octet-stream;base64,${btoa(files.get(path) ?? "")}`;
        }),
    };
  }

  /**
   * Empty folders leave no trace in the result. For the folder "a/b", the file "a/b/js/c.js" gets
   * the key "js/c.js".
   */
  private contentsOf(folder: string): Record<string, string> {
    const inside = [...this.files].filter(([path]) => path.startsWith(`${folder}/`));
    return Object.fromEntries(inside.map(([path, text]) => [path.slice(folder.length + 1), text]));
  }

  /**
   * `isPossible` is worked out at the call but `broken` is read when the answer is due. An
   * operation must therefore wait for the answer of the one it builds on: writing into a folder
   * fails if its creation hasn't been answered yet. `work` runs only on success, so a failure
   * changes nothing.
   */
  private attempt<T>(name: string, isPossible: boolean, request: Callbacks<T>, work: () => T) {
    later(() => {
      if (isPossible && this.broken !== name) request.success?.(work());
      else request.fail?.({ message: `${name} failed` });
    });
  }
}

/**
 * Expects a path with a slash: "a/b/c" gives "a/b".
 */
function parentOf(path: string): string {
  return path.slice(0, path.lastIndexOf("/"));
}
