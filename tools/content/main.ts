/*
 * Runs the content build, and turns a failure into a short message and exit code 1.
 */
import { buildContent } from "./build";

try {
  await buildContent();
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
}
