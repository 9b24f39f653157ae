import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["tests/browser/**/*.test.ts"],
    globalSetup: "tests/browser/globalSetup.ts",
    // Drawing in software keeps several cores busy per browser.
    maxWorkers: "50%",
    testTimeout: 900_000,
    hookTimeout: 900_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
