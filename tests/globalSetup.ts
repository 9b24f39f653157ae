import { buildContent } from "../tools/content/build";

export async function setup(): Promise<void> {
  await buildContent();
}
