/*
 * Builds the host platform's web view: the query carries the user and the device, and loading a
 * script installs the matching global. Until then `kolpBridge` and `GameSdk` are absent, and any
 * other script fails to load.
 */
import type { Certification, KolpDeviceRecord } from "../../src/shell";
import { env } from "../../src/utils/env";
import { FakeHost } from "./FakeHost";
import type { System } from "./FakePage";
import { later } from "./later";

export interface KolpWebOptions {
  system?: System;
  device?: KolpDeviceRecord;
  /** Query keys to add or replace. The default user may enter before the servers open. */
  query?: Record<string, string>;
  certification?: Certification;
}

/** The host platform's web view, whose bridge and certification appear with their scripts. */
export function kolpWeb({
  system = "android",
  device,
  query,
  certification = { is_succeed: true, age_group: "adult" },
}: KolpWebOptions = {}): FakeHost {
  const host = new FakeHost(system);
  // `device` changes single fields inside `nainfo`, while a `nainfo` in `query` replaces the whole
  // text.
  host.page.setQuery({
    from: "kolp",
    euid: env.allowedUserIds[0] ?? "",
    ecid: "device-1",
    nainfo: JSON.stringify({
      platform: system,
      device: "P60",
      osVer: "14",
      isWifi: "0",
      ...device,
    }),
    ...query,
  });
  host.page.runScript = (url) => {
    if (url === env.kolpBridgeScript) {
      host.globals.kolpBridge = {
        Task: { closeShare: host.recorder("closeShare") },
        copy: host.recorder("copy"),
      };
      return true;
    }
    // Matched by its beginning, so the address may carry parameters. The bridge script above has
    // to match exactly.
    if (!url.startsWith(env.kolpCertificationScript)) return false;
    host.globals.GameSdk = {
      isCertified: (answer) => later(() => answer(certification)),
      init(answer) {
        host.recorder("certify")();
        // Certifying succeeds even if `certification` says otherwise, but keeps its age group.
        // Only `isCertified` can answer that the user is not certified.
        later(() => answer({ ...certification, is_succeed: true }));
      },
    };
    return true;
  };
  return host;
}
