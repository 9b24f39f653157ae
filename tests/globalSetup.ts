import { buildContent } from "../tools/content/build";

export function setup(): Promise<void> {
  return orEnd(buildContent);
}

/** Ends with what is wrong, of which Vitest would make that there are no test files. */
export async function orEnd(prepare: () => Promise<void>): Promise<void> {
  try {
    await prepare();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  }
}
