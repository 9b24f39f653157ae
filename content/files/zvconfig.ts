/*
 * Gathers the account, centre, match and test server addresses and keys from the environment
 * settings and exports them as `zvconfig.json`, with `satisfies` checking the shape.
 */
import type { ZvConfig } from "../../src/qz/net/ZvConfig";
import { setting } from "../../src/utils/env";
import { files } from "../define";

/**
 * `EnableTestService` depends on `VITE_TEST_SERVER_URLS` alone, not on the single URL. An empty
 * server ID becomes 0.
 */
export const zvconfig = {
  zvSdk: {
    url: setting("VITE_ACCOUNT_URL"),
    urls: setting("VITE_ACCOUNT_URLS"),
    key: setting("VITE_ACCOUNT_KEY"),
    key_ios: setting("VITE_ACCOUNT_KEY_IOS"),
  },
  zvCenter: {
    url: setting("VITE_CENTRE_URL"),
    urls: setting("VITE_CENTRE_URLS"),
    key: setting("VITE_CENTRE_KEY"),
  },
  MatchUrl: setting("VITE_MATCH_URL"),
  MatchUrls: setting("VITE_MATCH_URLS"),
  EnableTestService: setting("VITE_TEST_SERVER_URLS") !== "",
  TestServer: {
    Url: setting("VITE_TEST_SERVER_URL"),
    Urls: setting("VITE_TEST_SERVER_URLS"),
    ServerID: Number(setting("VITE_TEST_SERVER_ID")),
  },
} satisfies ZvConfig;

export default files({ "zvconfig.json": zvconfig });
