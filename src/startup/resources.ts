import { clock, type FileConfig, type FontDescription, loader } from "../engine";
import { GameChannel } from "../game/GameChannel";
import { isPageOutdated, versionListPath } from "../game/newVersion";
import { shell } from "../shell";
import { env } from "../utils/env";
import { untilLoaded } from "../utils/untilLoaded";

const FONTS: Record<string, FontDescription> = {
  "font/barlow-500.woff2": { family: "Barlow", weight: 500 },
  "font/barlow-700.woff2": { family: "Barlow", weight: 700 },
  "font/barlow-condensed-700.woff2": { family: "Barlow Condensed", weight: 700 },
};
const FONT_PATIENCE_MS = 3000;

export function loadVersionList(done: () => void): void {
  untilLoaded(
    (loaded) => loader.load(versionListPath(), "json", loaded),
    (list) => {
      loader.setVersions(list as Record<string, string>);
      if (!isPageOutdated()) done();
      else if (shell.page.isAnew) loadOwnVersionList(done);
      else shell.page.reload();
    },
  );
}

/**
 * Loads the version list that belongs to the page's own, outdated scripts. A host that still sends
 * an old page is likely to have its files too.
 */
function loadOwnVersionList(done: () => void): void {
  loader.load(shell.page.script.replace(/js$/, "json"), "json", (list) => {
    if (list) loader.setVersions(list as Record<string, string>);
    done();
  });
}

export function loadFileConfig(done: () => void): void {
  untilLoaded(
    (loaded) => loader.load("fileconfig.json", "json", loaded),
    (config) => {
      loader.setFileConfig(config as FileConfig);
      done();
    },
  );
}

export function chooseBasePath(): void {
  loader.basePath = shell.overrides.yolt_force_baseurl ?? remoteBasePath() ?? loader.basePath;
}

/** Where mini games and quick games load the resources from, as their packages can't hold them. */
function remoteBasePath(): string | undefined {
  if (GameChannel.IsVivoQuickGame()) return `${env.resourceHost}qzh5/vivo_1/`;
  if (GameChannel.IsXiaomiQuickGame()) return `${env.resourceHost}qzh5/xiaomi_1/`;
  if (GameChannel.IsWeiXinMiniGame()) return `${env.resourceHost}qzh5/weixin_0/`;
  return GameChannel.IsOppoQuickGame() ? env.oppoResourceServer : undefined;
}

/** Loads the fonts before any text is measured. If they fail or are late, starts without them. */
export function loadFonts(done: () => void): void {
  let waiting = true;
  const goOn = () => {
    if (!waiting) return;
    waiting = false;
    done();
  };
  for (const [path, font] of Object.entries(FONTS)) loader.declareFont(path, font);
  loader.loadAll(
    Object.keys(FONTS).map((path) => ({ path, kind: "font" })),
    goOn,
  );
  clock.once(FONT_PATIENCE_MS, goOn, goOn);
}
