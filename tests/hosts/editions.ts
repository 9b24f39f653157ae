/*
 * Offers two variants of the native shell: one for iOS, and one for Android that reports Google
 * services unless the caller's `bridge` says otherwise.
 */
import type { NativeBridge } from "../../src/shell";
import type { FakeHost } from "./FakeHost";
import { nativeShell } from "./nativeShell";

export function iPhone(bridge?: NativeBridge): FakeHost {
  return nativeShell({ system: "ios", bridge });
}

export function googlePhone(bridge?: NativeBridge): FakeHost {
  return nativeShell({
    packageName: "com.vorasti.orv",
    bridge: { IsGoogleServicesEnabled: () => true, ...bridge },
  });
}
