import { defineConfig } from "vite";

export default defineConfig({
  base: "./",
  envDir: import.meta.dirname,
  cacheDir: ".cache/vite",
  publicDir: false,
  logLevel: "warn",
  build: {
    sourcemap: true,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 2000,
    // The libraries change seldom, so a returning player keeps them cached across releases.
    rolldownOptions: {
      output: { codeSplitting: { groups: [{ name: "libraries", test: /node_modules/ }] } },
    },
  },
});
