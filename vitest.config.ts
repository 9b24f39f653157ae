import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["{src,content,standin,tools,tests}/**/*.test.ts"],
    exclude: ["tests/browser/**"],
    globalSetup: "tests/globalSetup.ts",
    // Loading the client anew for each file costs more than most files' tests.
    isolate: false,
    // Each journey boots a client and drops it, which a small young heap collects over and over.
    execArgv: ["--max-semi-space-size=64"],
    // They only end what hangs: a busy machine can be ten times slower than an idle one.
    testTimeout: 600_000,
    hookTimeout: 600_000,
  },
});
