import { buildContent } from "../tools/content";

export async function setup(): Promise<void> {
  await buildContent();
}
