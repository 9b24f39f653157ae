import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["tests/random/soak.ts"],
    globalSetup: "tests/globalSetup.ts",
    testTimeout: 0,
    hookTimeout: 120_000,
  },
});
