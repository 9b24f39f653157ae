/*
 * Updates the installed client in two stages and, separately, carries over old storage.
 * GetUpdateList compares what is installed with the host's version list; StartUpdate takes the
 * resulting list, downloads the added files into a staging folder, packs that folder and installs
 * the package. The steps are asynchronous and pass their outcome on through callbacks.
 */
import { clock, loader } from "../../engine";
import {
  shell,
  WEB_SHELL_DOCUMENTS,
  WEB_SHELL_RESOURCE_FOLDER,
  WEB_SHELL_UPDATE_PACKAGE,
} from "../../shell";
import { STORAGE_KEY_PREFIX, type Store } from "../../storage/Store";
import { CHtml5Plus } from "./CHtml5Plus";
import { CHtml5Plus_Readbin } from "./CHtml5Plus_Readbin";
import * as files from "./fileSteps";
import {
  compareVersions,
  isContainedName,
  isTrustedAddress,
  isWhole,
  type RemoteFile,
  START_UP_FILE,
  type UpdateList,
} from "./updateList";

const DOWNLOADS = `${WEB_SHELL_DOCUMENTS}/tmp`;
/**
 * Mirrors the layout of the package, since this whole folder is what gets compressed.
 */
const STAGING = `${WEB_SHELL_DOCUMENTS}/tmp_zipsrc`;
const STAGED_RESOURCES = `${STAGING}/www/${WEB_SHELL_RESOURCE_FOLDER}`;
/**
 * Lies outside the staging folder, so that the archive isn't written into the folder being packed.
 */
const PACKING = `${WEB_SHELL_DOCUMENTS}/tmp_zipdst`;
const ARCHIVE = `${PACKING}/tmp.zip`;

const MIGRATION_MARKER = `${STORAGE_KEY_PREFIX}MigrationStorage`;
const MIGRATED = "ok";
/** Where the native shell kept its local storage, beside the application's files folder. */
const OLD_STORAGE_FOLDER = "cache/localstorage";

/** Brings the web shell's installed client up to date. */
export class CHtml5Plus_Update extends CHtml5Plus {
  /**
   * Compares the installed client with the version list on the host. `done` gets undefined on
   * failure.
   */
  static GetUpdateList(baseUrl: string, done: (list: UpdateList | undefined) => void): void {
    const fail = (reason: string) => {
      console.error(`Cannot check for an update: ${reason}`);
      done(undefined);
    };
    // The time and the random numbers make each address different, so a cached copy of an older
    // list isn't returned.
    const query = `t1=${Math.floor(clock.now())}&r1=${Math.random()}&r2=${Math.random()}`;
    const listAddress = `${baseUrl}version.json?${query}`;
    const installer = shell.webShellRuntime?.installer;
    if (!installer) {
      fail("the shell has no installer");
      return;
    }
    installer.getProperty((application) =>
      files.fetchJson(`${loader.basePath}../manifest.json`, (manifest) => {
        if (!manifest) return fail("no manifest");
        files.fetchJson(listAddress, (remoteList) => {
          if (!remoteList) return fail("no version list");
          const installed = { application, manifest, versions: loader.versions };
          const list = compareVersions(installed, remoteList, baseUrl);
          if (list) done(list);
          else fail("the version list holds an unsafe name");
        });
      }),
    );
  }

  /**
   * Installs the update and restarts the client. `done` gets true if there is nothing to install,
   * and false on failure.
   */
  static StartUpdate(
    list: UpdateList,
    done: files.Done,
    progress: (downloaded: number, total: number) => void,
  ): void {
    const { arr_add, arr_del, base_url } = list;
    if (arr_add.length === 0 && arr_del.length === 0) {
      done(true);
      return;
    }
    // Turns the number of files left into the number done: with 5 files and 3 left, it reports 2
    // of 5.
    const report = (left: number) => progress(arr_add.length - left, arr_add.length);
    // Staging is emptied first, so that files from an earlier attempt don't end up in the package.
    // The page is checked straight after the downloads, before the lists are written and anything
    // is packed. The packing folder is emptied before the new archive goes into it, and the
    // archive gets its final name before the install.
    const update = files.inOrder([
      files.remove(STAGING),
      (next) =>
        CHtml5Plus_Update.EasyDownloadFile(base_url, STAGED_RESOURCES, arr_add, next, report),
      checkPage(list),
      files.writeText(`${STAGED_RESOURCES}/version.json`, JSON.stringify(list.version)),
      files.writeText(`${STAGING}/www/manifest.json`, list.manifest),
      files.writeText(`${STAGING}/update.xml`, list.update_xml),
      files.remove(PACKING),
      files.compress(STAGING, ARCHIVE),
      files.move(ARCHIVE, PACKING, WEB_SHELL_UPDATE_PACKAGE),
      files.install(`${PACKING}/${WEB_SHELL_UPDATE_PACKAGE}`),
    ]);
    // On success done isn't called, because the restart takes the place of an answer.
    update((ok) => (ok ? shell.webShellRuntime?.runtime?.restart?.() : done(false)));
  }

  /** Downloads one file at a time, each into its own sub-folders of `folder`. */
  static EasyDownloadFile(
    baseUrl: string,
    folder: string,
    entries: readonly RemoteFile[],
    done: files.Done,
    progress: (left: number) => void,
  ): void {
    // Reports before each file and once more at the end, so three entries give 3, 2, 1, 0. An
    // empty list reports 0 and succeeds, which lets an update with nothing but deletions pass this
    // step.
    progress(entries.length);
    const [entry, ...rest] = entries;
    if (!entry) {
      done(true);
      return;
    }
    const url = baseUrl + entry.name + entry.suffix;
    // The name is checked before it becomes part of a local path. One refused entry ends the whole
    // download with false.
    if (!isContainedName(entry.name) || !isTrustedAddress(url)) {
      console.error(`Refusing to download ${url}`);
      done(false);
      return;
    }
    // The suffix belongs to the address alone; the file is stored without it.
    const target = `${folder}/${entry.name}`;
    const cut = target.lastIndexOf("/");
    // For the name "js/a.js", the parent is the folder's "js" and the file name is "a.js".
    const [parent, name] = [target.slice(0, cut), target.slice(cut + 1)];
    const keep = (path: string) =>
      files.inOrder([files.makeFolders(parent), files.move(path, parent, name)]);
    const fetchEntry = files.download(url, DOWNLOADS, keep);
    // The next file starts only after this one has been fetched and put in place, and the first
    // failure skips the rest.
    fetchEntry((ok) =>
      ok ? CHtml5Plus_Update.EasyDownloadFile(baseUrl, folder, rest, done, progress) : done(false),
    );
  }

  /** Copies, once, what the earlier native Android app had stored. */
  static MigrationStorage(fileName: string, store: Store, done: () => void): void {
    const filesFolder = shell.webShellRuntime?.android?.getFilesFolder?.();
    if (!filesFolder || store.GetRawItem(MIGRATION_MARKER) === MIGRATED) {
      done();
      return;
    }
    // Cuts off the last folder, with or without a trailing slash: "/x/files/" becomes "/x".
    const parent = filesFolder.replace(/\/[^/]+\/?$/, "");
    // The default turns an undefined result into an empty object, so the marker is still set and
    // later starts don't look again.
    files.fetchJson(`file://${parent}/${OLD_STORAGE_FOLDER}/${fileName}`, (old = {}) => {
      store.SetRawItem(MIGRATION_MARKER, MIGRATED);
      for (const [key, value] of Object.entries(old)) {
        // Text is stored as it is, and objects, arrays and null as JSON. Numbers and booleans are
        // passed over. A copied value replaces one already stored under the same key.
        if (typeof value === "string") store.SetRawItem(key, value);
        else if (typeof value === "object") store.SetRawJSON(key, value);
      }
      done();
    });
  }
}

/**
 * Refuses a page that doesn't fit the version list. A new release may have come out between the two
 * downloads.
 */
function checkPage({ version }: UpdateList): files.Step {
  // Returns a step, so the page is read when its turn comes. While the list of steps is being
  // built, it hasn't been downloaded yet.
  return (done) =>
    CHtml5Plus_Readbin.Readbin(`${STAGED_RESOURCES}/${START_UP_FILE}`, (page) => {
      // A page that can't be read counts as a mismatch.
      const ok = page !== undefined && isWhole(new TextDecoder().decode(page), version);
      if (!ok) console.error("Cannot install the update: its page belongs to another release");
      done(ok);
    });
}
