import { ensureBrowser } from "../../tools/browser";
import { buildClient } from "../../tools/client";
import { buildContent } from "../../tools/content/build";

export async function setup(): Promise<void> {
  ensureBrowser();
  await buildContent();
  await buildClient();
}
