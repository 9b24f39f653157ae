/** A base address, plain for the native and web shells and HTTPS for everything else. */
interface Addresses {
  url: string;
  urls: string;
}

/** The content of "zvconfig.json". */
export interface ZvConfig {
  /** The account service; `key` serves all systems but iOS. */
  zvSdk: Addresses & { key: string; key_ios: string };
  /** The platform centre. */
  zvCenter: Addresses & { key: string };
  MatchUrl: string;
  MatchUrls: string;
  /** Play on the test server, whichever server the platform centre names. */
  EnableTestService?: boolean;
  TestServer?: { Url: string; Urls: string; ServerID: number };
}

/** Tells the file from whatever else a proxy or a broken deployment may answer with. */
export function isZvConfig(value: unknown): value is ZvConfig {
  const config = value as Partial<ZvConfig> | null | undefined;
  return Boolean(config?.zvSdk && config.zvCenter);
}
