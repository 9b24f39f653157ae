import { buildContent } from "../tools/content/build";

export function setup(): Promise<void> {
  return orEnd(buildContent);
}

/**
 * If `prepare` fails, prints why and ends the process. Vitest would only report that there are no
 * test files.
 */
export async function orEnd(prepare: () => Promise<void>): Promise<void> {
  try {
    await prepare();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  }
}
