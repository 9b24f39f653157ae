import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["{src,content,standin,tools,tests}/**/*.test.ts"],
    exclude: ["tests/browser/**"],
    globalSetup: "tests/globalSetup.ts",
    testTimeout: 60_000,
    hookTimeout: 120_000,
  },
});
