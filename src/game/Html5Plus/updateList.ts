import { md5Hex } from "../../net/digest";
import { type InstalledApplication, WEB_SHELL_RESOURCE_FOLDER } from "../../shell";

/** The page that loads the client's scripts, whose names change with their contents. */
export const START_UP_FILE = "index.html";
/** Finds the files that a page loads from its own host: addresses without a scheme or a host. */
const LOCAL_REFERENCE = /\b(?:src|href)\s*=\s*["'](?![a-z][\w+.-]*:|\/\/)(?:\.\/)?([^"'?#]+)/gi;
const LOOPBACK_HOST = /^(localhost|127(\.\d+){3}|\[::1\])$/;

export interface RemoteFile {
  name: string;
  /** Appended to the address, to get past caches. */
  suffix: string;
}

export interface UpdateList {
  arr_add: RemoteFile[];
  /** The installed files to remove, because new ones replace them. */
  arr_del: string[];
  /** The remote version list. */
  version: Record<string, string>;
  base_url: string;
  update_xml: string;
  /** The JSON text of the application's manifest, with the new version. */
  manifest: string;
}

export interface Installation {
  application: InstalledApplication;
  manifest: object;
  versions: ReadonlyMap<string, string>;
}

/** Whether downloads from the address are safe from tampering. They become the client's code. */
export function isTrustedAddress(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address);
    return protocol === "https:" || (protocol === "http:" && LOOPBACK_HOST.test(hostname));
  } catch {
    return false;
  }
}

/** Whether the name stays inside the folder that the file is put into, without parts like "..". */
export function isContainedName(name: unknown): name is string {
  if (typeof name !== "string" || /[\\:\p{Cc}]/u.test(name)) return false;
  return name.split("/").every((part) => part !== "" && part !== "." && part !== "..");
}

/**
 * Whether the version list has all files that the page loads, scripts among them. A page whose
 * scripts are not installed with it would start nothing, not even the next update.
 */
export function isWhole(page: string, version: Readonly<Record<string, string>>): boolean {
  const files = new Set(Object.values(version));
  const named = [...page.matchAll(LOCAL_REFERENCE)].map(([, name]) => name);
  return named.some((name) => name.endsWith(".js")) && named.every((name) => files.has(name));
}

/**
 * Lists the files to download and to remove. Undefined if a version list is invalid, such as when a
 * name leads out of the resource folder.
 */
export function compareVersions(
  installed: Installation,
  remoteList: object,
  base_url: string,
): UpdateList | undefined {
  const version: Record<string, string> = { ...remoteList };
  const changed = Object.keys(version).filter(
    (key) => version[key] !== installed.versions.get(key),
  );
  const current = new Set(Object.values(version));
  const arr_del = changed
    .flatMap((key) => installed.versions.get(key) || [])
    .filter((name) => !current.has(name));
  const names = [...Object.values(version), ...arr_del];
  if (Array.isArray(remoteList) || !names.every(isContainedName)) return undefined;

  const arr_add = changed.map((key) => ({ name: version[key], suffix: "" }));
  if (arr_add.length > 0) {
    arr_add.push({ name: START_UP_FILE, suffix: `?${md5Hex(JSON.stringify(version))}` });
  }
  const update_xml = descriptor(installed.application, arr_del);
  return { arr_add, arr_del, version, base_url, update_xml, manifest: nextManifest(installed) };
}

function nextManifest({ application, manifest }: Installation): string {
  const code = Number(application.versionCode) + 1;
  return JSON.stringify({ ...manifest, version: { name: `2.${code}`, code: String(code) } });
}

function descriptor({ appid, version }: InstalledApplication, replaced: string[]): string {
  return [
    '<?xml version="1.0" encoding="utf-8"?>',
    `<update application="${escapeXml(appid)}" base="${escapeXml(version)}">`,
    ...replaced.map((name) => `<remove path="${WEB_SHELL_RESOURCE_FOLDER}/${escapeXml(name)}"/>`),
    "</update>",
  ].join("\n");
}

function escapeXml(text: string): string {
  return text.replace(/[<>&"']/g, (character) => `&#${character.charCodeAt(0)};`);
}
