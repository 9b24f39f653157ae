/** A base address: `url` for the native and web shells, and `urls`, by HTTPS, for all others. */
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
  /** Whether to play on the test server instead of the one that the platform centre names. */
  EnableTestService?: boolean;
  TestServer?: { Url: string; Urls: string; ServerID: number };
}

/** Checks that this is the file, and not what a proxy or a broken deployment has sent instead. */
export function isZvConfig(value: unknown): value is ZvConfig {
  const config = value as Partial<ZvConfig> | null | undefined;
  return Boolean(config?.zvSdk && config.zvCenter);
}
