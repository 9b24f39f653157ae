import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["tests/random/soak.ts"],
    globalSetup: "tests/globalSetup.ts",
    // Each restart of the client leaves thousands of nodes behind, most of which die young.
    execArgv: ["--max-semi-space-size=128"],
    testTimeout: 0,
    hookTimeout: 120_000,
  },
});
