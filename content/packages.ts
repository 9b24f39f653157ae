import { createRequire } from "node:module";

const require = createRequire(import.meta.url);

/** The packages whose files the content is made from. */
export const usedPackages = new Set<string>();

/** Where a file of an installed package lies. The package's licence is then published too. */
export function packageFile(name: string, path: string): string {
  usedPackages.add(name);
  return require.resolve(`${name}/${path}`);
}
