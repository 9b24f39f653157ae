import { defineConfig } from "vitest/config";

/** How many runs go on at a time. */
const workers = Number(process.env.WORKERS ?? 1);

export default defineConfig({
  cacheDir: ".cache/vite",
  test: {
    include: ["tests/random/soak.ts"],
    globalSetup: "tests/globalSetup.ts",
    // Each restart of the client leaves thousands of nodes behind, most of which die young.
    execArgv: ["--max-semi-space-size=128"],
    testTimeout: 0,
    hookTimeout: 120_000,
    maxWorkers: workers,
    projects: Array.from({ length: workers }, (_, worker) => ({
      extends: true,
      test: { name: `worker ${worker + 1}`, env: { WORKER: String(worker) } },
    })),
  },
});
