import { existsSync } from "node:fs";
import { join } from "node:path";
import { defineConfig } from "vitest/config";

export default defineConfig({
  cacheDir: ".cache/vite",
  plugins: [
    {
      name: "notice-folders",
      // A compiled module names the files of its imports, and those change when one becomes a folder.
      configureVitest({ experimental_defineCacheKeyGenerator }) {
        experimental_defineCacheKeyGenerator(({ id, sourceCode }) =>
          [...sourceCode.matchAll(/"(\.[^"\n]*)"/g)]
            .filter(([, path]) => existsSync(join(id, "..", `${path}.ts`)))
            .join(),
        );
      },
    },
  ],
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
    // Compiling the client takes longer than playing a single journey.
    experimental: { fsModuleCache: true, fsModuleCachePath: ".cache/vitest" },
  },
});
