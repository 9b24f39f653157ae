/** Vite compiles the settings in. The tools that run in plain Node read them here. */
const settings: Record<string, string | undefined> = import.meta.env ?? readSettingsFiles();

/**
 * Runs only where `import.meta.env` is undefined. The paths are relative to the working directory,
 * and a file that does not exist is skipped.
 */
function readSettingsFiles(): Record<string, string | undefined> {
  // Fetched when called, so the browser bundle contains no import of a Node module.
  const { existsSync, readFileSync } = process.getBuiltinModule("node:fs");
  const { parseEnv } = process.getBuiltinModule("node:util");
  const files = [".env", ".env.local"].filter((file) => existsSync(file));
  // Later sources win: a name in both files takes its value from `.env.local`, and a variable of
  // the process overrides both.
  return Object.assign(
    {},
    ...files.map((file) => parseEnv(readFileSync(file, "utf8"))),
    process.env,
  );
}

/**
 * `env` calls this while the module loads, so one missing setting makes the import itself throw.
 * Only undefined counts as missing; a setting that is present but empty passes.
 */
export function setting(name: string): string {
  const value = settings[name];
  if (value === undefined) throw new Error(`The setting ${name} is missing: see .env`);
  return value;
}

/** The values that differ between deployments; `.env` explains each. */
export const env = {
  accessCode: setting("VITE_ACCESS_CODE"),
  allowedUserIds: setting("VITE_ALLOWED_USER_IDS").split(",").filter(Boolean),
  reviewMarker: setting("VITE_REVIEW_MARKER"),
  signConstant: setting("VITE_SIGN_CONSTANT"),
  weixinApi: setting("VITE_WEIXIN_API"),
  weixinAppId: setting("VITE_WEIXIN_APP_ID"),
  resourceHost: setting("VITE_RESOURCE_HOST"),
  oppoResourceServer: setting("VITE_OPPO_RESOURCE_SERVER"),
  huaweiAppId: setting("VITE_HUAWEI_APP_ID"),
  huaweiMerchantId: setting("VITE_HUAWEI_MERCHANT_ID"),
  kolpAppId: setting("VITE_KOLP_APP_ID"),
  midasOfferId: setting("VITE_MIDAS_OFFER_ID"),
  xiaomiAppId: setting("VITE_XIAOMI_APP_ID"),
  vivoAppId: setting("VITE_VIVO_APP_ID"),
  forumUrl: setting("VITE_FORUM_URL"),
  appStorePage: setting("VITE_APP_STORE_PAGE"),
  huaweiStorePage: setting("VITE_HUAWEI_STORE_PAGE"),
  wandoujiaPage: setting("VITE_WANDOUJIA_PAGE"),
  yingYongBaoPage: setting("VITE_YINGYONGBAO_PAGE"),
  downloadSites: setting("VITE_DOWNLOAD_SITES").split(","),
  kolpBridgeScript: setting("VITE_KOLP_BRIDGE_SCRIPT"),
  kolpCertificationScript: setting("VITE_KOLP_CERTIFICATION_SCRIPT"),
};
