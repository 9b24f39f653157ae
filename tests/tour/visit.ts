import { join } from "node:path";
import type { Browser, Page } from "playwright-core";
import { createStandin } from "../../standin";
import { fullScenario } from "../../standin/scenario";
import { serve } from "../../tools/serve";
import { DESKTOP, watchForErrors } from "../browser/hands";
import type { Guide, Language, Report, Stop } from "./stop";

export const TOUR_FOLDER = "artifacts/tour";
export const PAGE_FOLDER = ".cache/tour";

const PHONE_WINDOW = { width: 720, height: 1280 };

/** Plays one stop in one language, in a world and a browser context of its own. */
export async function visit(
  browser: Browser,
  name: string,
  stop: Stop,
  language: Language,
): Promise<Report> {
  const standinErrors: string[] = [];
  let skipped = 0;
  const standin = createStandin({
    ...fullScenario(stop),
    now: () => Date.now() + skipped,
    log: (line) => standinErrors.push(line),
  });
  // Must come before the server starts, so that the page never sees the world without the stop's
  // changes.
  stop.arrange?.(standin);

  const server = await serve({ standin, pageFolder: PAGE_FOLDER });
  const page = await browser.newPage({ viewport: stop.window ?? PHONE_WINDOW });
  const errors = watchForErrors(page);
  page.on("requestfailed", (request) => {
    // The game aborts open requests after a sleep, and sends them again.
    const isAborted = request.failure()?.errorText === "net::ERR_ABORTED";
    if (!isAborted) errors.push(`Failed request: ${request.url()}`);
  });
  const photograph = (picture: string) =>
    page.screenshot({ path: join(TOUR_FOLDER, language, `${picture}.png`) });
  // The guide has to be in place before the page loads, since the stop may call it as soon as it
  // runs.
  await offerGuide(page, {
    ...(await DESKTOP.hand(page)),
    // Selects what the focused field holds, so that the new text replaces it and is not added to
    // it.
    type: (text) =>
      page.keyboard.press("ControlOrMeta+A").then(() => page.keyboard.insertText(text)),
    // Drops the image data that a screenshot resolves to, which would otherwise be sent into the
    // page as the answer.
    photograph: (picture) => photograph(picture).then(() => undefined),
    skip: async (ms) => (skipped += ms),
  });

  let report: Report = { faults: [], registeredScreens: [], seenScreens: [] };
  try {
    await page.goto(server.url);
    // Just the name and the language cross over: a stop holds functions, which cannot be passed
    // into a page.
    report = await page.evaluate(([...args]) => window.visit(...args), [name, language] as const);
  } catch (error) {
    // Keeps the message and cuts off the stack. The report is still the empty one here, as the
    // failed call assigned nothing.
    report.faults.push(String(error).split("\n    at ")[0]);
    await page.screenshot({ path: join(TOUR_FOLDER, "failed", `${name}-${language}.png`) });
  }
  // Repeated faults count once. An allowed error matches as part of a fault, so "font/app.ttf"
  // excuses a failed request for any address that contains it.
  const unexpected = [...new Set([...errors, ...standinErrors, ...report.faults])].filter(
    (fault) => !stop.allowErrors?.some((allowed) => fault.includes(allowed)),
  );
  await page.close();
  await server.close();
  return { ...report, faults: unexpected };
}

function offerGuide(page: Page, guide: Guide): Promise<unknown> {
  return page.exposeFunction("askGuide", (order: keyof Guide, argument: never) =>
    guide[order](argument),
  );
}
