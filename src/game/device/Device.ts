/**
 * What a shell can tell about the device, and how it restarts or quits the client. `DeviceInfo` has
 * fallbacks for missing methods and values.
 */
export interface Device {
  /** Reports once whether the shell could describe the device. */
  Init(report: (ok: boolean) => void): void;
  GetDeviceModel(): string | undefined;
  GetOsDesc(): string | undefined;
  IsWifi(): boolean | undefined;
  IsIOS(): boolean | undefined;
  GetDeviceID?(): string | undefined;
  GetResolution?(): string | undefined;
  KeepTopSpace?(): boolean;
  GetPreferredLanguage?(): string | undefined;
  Restart?(): boolean;
  Quit?(): boolean;
}

/** Whether the name stands for iOS. Undefined if it stands for neither iOS nor Android. */
export function isIosNamed(system: unknown): boolean | undefined {
  if (system === "ios") return true;
  return system === "android" ? false : undefined;
}

export function describeSystem(name?: string, version?: string): string | undefined {
  return name && version ? `${name} ${version}` : undefined;
}
