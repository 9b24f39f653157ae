import { createHash } from "node:crypto";
import { defineConfig, type Plugin } from "vite";

const INLINE_SCRIPT = /<script>([\s\S]*?)<\/script>/;

/** The page's policy forbids every script in the page itself but the one that it names by its hash. */
const allowInlineScript: Plugin = {
  name: "allow-inline-script",
  transformIndexHtml: {
    order: "post",
    handler(page) {
      const script = INLINE_SCRIPT.exec(page)?.[1].replaceAll("\r\n", "\n") ?? "";
      const hash = createHash("sha256").update(script).digest("base64");
      return page.replace("script-src 'self'", `$& 'sha256-${hash}'`);
    },
  },
};

export default defineConfig({
  base: "./",
  envDir: import.meta.dirname,
  cacheDir: ".cache/vite",
  publicDir: false,
  logLevel: "warn",
  plugins: [allowInlineScript],
  build: {
    // The oldest that play the game. The README and the notice in the page name them too.
    target: ["chrome87", "firefox90", "safari14.1"],
    license: { fileName: "licences.json" },
    sourcemap: true,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 2000,
    // The libraries change seldom, so a returning user keeps them cached across releases. They
    // run before the game, and what they may call before them.
    rolldownOptions: {
      output: {
        codeSplitting: { groups: [{ name: "libraries", test: /node_modules|missingMethods/ }] },
      },
    },
  },
});
