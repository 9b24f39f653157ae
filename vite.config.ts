import { defineConfig } from "vite";

export default defineConfig({
  base: "./",
  envDir: import.meta.dirname,
  cacheDir: ".cache/vite",
  publicDir: false,
  logLevel: "warn",
  build: {
    // The oldest that play the game. The README and the notice in the page name them too.
    target: ["chrome87", "firefox90", "safari14.1"],
    sourcemap: true,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 2000,
    // The libraries change seldom, so a returning player keeps them cached across releases. They
    // run before the game, and what they may call before them.
    rolldownOptions: {
      output: {
        codeSplitting: { groups: [{ name: "libraries", test: /node_modules|missingMethods/ }] },
      },
    },
  },
});
