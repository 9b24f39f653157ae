import type { Host, HostGlobals } from "../../src/shell";
import { FakePage, type System, USER_AGENTS } from "./FakePage";

/** A page with the globals of one shell. Tests may add, replace or delete any operation. */
export class FakeHost implements Host {
  readonly page = new FakePage();
  readonly globals: HostGlobals = {};
  /** The orders that the shell was given, each as its name and arguments. */
  readonly calls: [name: string, ...args: unknown[]][] = [];

  /** What the shell does by itself whenever it opens the page. */
  onLaunch = () => {};

  constructor(system: System = "android") {
    this.page.userAgent = USER_AGENTS[system];
  }

  /** An operation that only notes its calls. */
  recorder(name: string): (...args: unknown[]) => void {
    return (...args) => this.calls.push([name, ...args]);
  }

  /** The arguments of each call of an operation. */
  callsOf(name: string): unknown[][] {
    return this.calls.filter(([called]) => called === name).map(([, ...args]) => args);
  }
}

/** What an installed package tells about itself, in the native shell as in the web shell. */
export interface PackageOptions {
  system?: System;
  packageName?: string;
  versionCode?: string;
  appStrings?: Record<string, string>;
}

export function packageOperations({
  packageName = "com.rusolk.qzh5",
  versionCode = "9999",
  appStrings = {},
}: PackageOptions) {
  return {
    GetAppPackageName: () => packageName,
    GetAppPackageVersionCode: () => versionCode,
    GetAppStr: (key: string) => appStrings[key],
  };
}
