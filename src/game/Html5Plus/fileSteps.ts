import { http } from "../../engine";
import { type Callbacks, shell, type WebShellFiles } from "../../shell";
import { parseJsonObject } from "../../utils/common_func";

export type Done = (ok: boolean) => void;

/** Work that begins when it is called, and reports once. */
export type Step = (done: Done) => void;

const HTTP_OK = 200;

/** Runs the steps one after another, up to the first failure. */
export function inOrder(steps: readonly Step[]): Step {
  const runFrom = (index: number, done: Done): void => {
    if (index === steps.length) done(true);
    else steps[index]((ok) => (ok ? runFrom(index + 1, done) : done(false)));
  };
  return (done) => runFrom(0, done);
}

/** A request to a service of the runtime, which an older shell may lack. Failures are logged. */
function ask<Service>(
  find: () => Service | undefined,
  task: string,
  request: (service: Service, callbacks: Required<Callbacks>) => void,
): Step {
  return (done) => {
    const fail = (error?: unknown) => {
      console.error(`Cannot ${task}:`, JSON.stringify(error));
      done(false);
    };
    const service = find();
    if (service) request(service, { success: () => done(true), fail });
    else fail("not offered by this shell");
  };
}

function askFiles(
  task: string,
  request: (io: WebShellFiles, callbacks: Required<Callbacks>) => void,
): Step {
  return ask(() => shell.webShellRuntime?.io, task, request);
}

/** Makes those folders of the path that don't exist yet. The path's first folder must exist. */
export function makeFolders(path: string): Step {
  const parts = path.split("/");
  return inOrder(
    parts.map((_, depth) => {
      const folder = parts.slice(0, depth + 1).join("/");
      return askFiles(`make the folder ${folder}`, (io, callbacks) =>
        io.kindOf(folder, (kind) => {
          if (kind === "folder") callbacks.success();
          else if (kind === undefined && depth > 0) io.makeFolder(folder, callbacks);
          else callbacks.fail("not a folder");
        }),
      );
    }),
  );
}

export function move(path: string, folder: string, name: string): Step {
  return askFiles(`move ${path}`, (io, { success, fail }) =>
    io.move(path, folder, name, { success: () => success(), fail }),
  );
}

/** Removes a file or a folder. Succeeds too if there is none. */
export function remove(path: string): Step {
  return askFiles(`remove ${path}`, (io, callbacks) =>
    io.kindOf(path, (kind) => (kind ? io.remove(path, callbacks) : callbacks.success())),
  );
}

export function writeText(path: string, text: string): Step {
  return askFiles(`write ${path}`, (io, callbacks) => io.writeText(path, text, callbacks));
}

/** Downloads a file into `folder`. Then `keep` gets its path, and moves the file to its place. */
export function download(url: string, folder: string, keep: (path: string) => Step): Step {
  let landed = "";
  const fetchFile = ask(
    () => shell.webShellRuntime?.downloader,
    `download ${url}`,
    (downloader, { success, fail }) =>
      downloader.download(url, folder, (status, path) => {
        landed = path;
        if (status === HTTP_OK) success();
        else fail({ status });
      }),
  );
  return inOrder([fetchFile, (done) => keep(landed)(done)]);
}

export function compress(folder: string, archive: string): Step {
  return ask(
    () => shell.webShellRuntime?.zip,
    `compress ${folder}`,
    (zip, callbacks) => zip.compress(folder, archive, callbacks),
  );
}

export function install(path: string): Step {
  return ask(
    () => shell.webShellRuntime?.installer,
    `install ${path}`,
    (installer, callbacks) => installer.install(path, callbacks),
  );
}

export function fetchJson(url: string, done: (document: object | undefined) => void): void {
  http.send({ url }, (result) =>
    done(result.ok && result.status === HTTP_OK ? parseJsonObject(result.text()) : undefined),
  );
}
