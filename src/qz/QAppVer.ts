/*
 * Looks up, for an edition key, the minimum package version and the page to update from. The
 * addresses are put together once, when the module loads, from the values in `env`.
 */
import { env } from "../utils/env";

export interface AppVer {
  /** The edition, such as "88_17_2": the game platform, the channel and the device. */
  ver: string;
  /** The smallest package version code that may play. */
  app_version: string;
  update_page_url: string;
  desc: string;
}

const { appStorePage, huaweiStorePage, wandoujiaPage, yingYongBaoPage } = env;
/**
 * Taken by position, so the order of `downloadSites` matters. File names are appended directly, so
 * a site that gets one must end with its own slash.
 */
const [site, secondSite, thirdSite, fourthSite] = env.downloadSites;
const GOOGLE_PLAY_PAGE = "https://play.google.com/store/apps/details?id=com.vorasti.orv";

function entry(ver: string, app_version: string, update_page_url: string, desc: string): AppVer {
  return { ver, app_version, update_page_url, desc };
}

/**
 * The minimum versions are strings and must be converted before comparing: as text, "570" is
 * greater than "1003".
 */
const APP_VERSIONS = [
  entry("88_11_0", "570", appStorePage, "App Store"),
  entry("88_17_2", "1003", GOOGLE_PLAY_PAGE, "Google Play"),
  entry("88_19_2", "1003", site, "Our own app"),
  entry("88_20_2", "1003", `${site}index-partner.html`, "Partner"),
  entry("88_21_2", "1003", site, "UC advertising"),
  entry("88_22_2", "1003", `${site}index-marketing.html`, "Marketing"),
  entry("88_23_2", "570", `${site}index-toutiao.html`, "Toutiao"),
  entry("88_24_2", "1003", `${site}index-taptap.html`, "TapTap"),
  entry("88_25_2", "1003", `${site}index-baidu.html`, "Baidu"),
  entry("88_26_2", "1003", `${secondSite}index-baidu2.html`, "Baidu, second site"),
  entry("88_40_2", "1003", `${thirdSite}index-sogou.html`, "Sogou"),
  entry("88_41_2", "1003", `${fourthSite}shenma.html`, "Shenma"),
  entry("88_42_2", "1004", huaweiStorePage, "Huawei"),
  entry("88_50_2", "1005", wandoujiaPage, "Wandoujia"),
  entry("88_51_2", "1007", site, "Forum"),
  entry("88_1051_2", "1008", `${yingYongBaoPage}com.tencent.tmgp.tobrelgame.yfko`, "YingYongBao"),
];

/** Returned for unknown keys. Its `ver` equals no key, so the caller demands no minimum version. */
const DEFAULT_ENTRY = entry("????", "99999", "https://www.bing.com/", "Any other edition");

/**
 * The key must match in full: "88_17_2" gives the Google Play entry, while "88_17" gives the
 * default. If two entries had the same key, the first would win.
 */
export function GetAppVer(key: string): AppVer {
  return APP_VERSIONS.find(({ ver }) => ver === key) ?? DEFAULT_ENTRY;
}
