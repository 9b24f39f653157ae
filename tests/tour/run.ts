// Plays the built client in Chromium and photographs every screen.
//
//   npm run tour                  every stop, in both languages
//   npm run tour -- home match    the stops of those names, or of those files
//   npm run tour -- home EN       in one language
import { mkdirSync, readdirSync, rmSync } from "node:fs";
import { availableParallelism } from "node:os";
import { launchBrowser } from "../../tools/browser";
import { bundlePage } from "../../tools/client";
import { buildContent } from "../../tools/content/build";
import { writeOverview } from "./overview";
import type { Language, Report, Stop } from "./stop";
import { PAGE_FOLDER, TOUR_FOLDER, visit } from "./visit";

const LANGUAGES: Language[] = ["EN", "CN"];
/** Registered screens that draw nothing, so that there is no picture to take. */
const INVISIBLE_SCREENS = ["UILoginMain"];
/** A page mostly waits for frames, but a picture drawn in software takes several cores. */
const PAGES_AT_ONCE = Math.min(6, Math.ceil(availableParallelism() * 0.75));

async function loadStops(wanted: string[]): Promise<[string, Stop][]> {
  const chosen: [string, Stop][] = [];
  for (const file of readdirSync(new URL("stops", import.meta.url))) {
    const stops: Record<string, Stop> = (await import(`./stops/${file}`)).default;
    const wholeFile = wanted.length === 0 || wanted.includes(file.replace(".ts", ""));
    chosen.push(...Object.entries(stops).filter(([name]) => wholeFile || wanted.includes(name)));
  }
  // The page finds a stop by its name alone, and would play the namesake twice.
  const repeated = chosen.find(([name], index) => chosen.findIndex(([it]) => it === name) < index);
  if (repeated) throw new Error(`Two stops are named ${repeated[0]}`);
  if (chosen.length === 0) throw new Error(`There is no stop named ${wanted.join(" or ")}`);
  return chosen;
}

async function visitAll(stops: [string, Stop][], languages: Language[]): Promise<Report[]> {
  const queue = stops.flatMap((stop) => languages.map((language) => [...stop, language] as const));
  const reports: Report[] = [];
  const work = async () => {
    const browser = await launchBrowser();
    for (let next = queue.shift(); next; next = queue.shift()) {
      const [name, stop, language] = next;
      const report = await visit(browser, name, stop, language);
      console.log(`${report.faults.length > 0 ? "✗" : "✓"} ${name} ${language}`);
      for (const fault of report.faults) console.log(`    ${fault}`);
      reports.push(report);
    }
    await browser.close();
  };
  await Promise.all(Array.from({ length: Math.min(PAGES_AT_ONCE, queue.length) }, work));
  return reports;
}

function unseenScreens(reports: Report[]): string[] {
  const seen = new Set([...INVISIBLE_SCREENS, ...reports.flatMap((report) => report.seenScreens)]);
  const registered = new Set(reports.flatMap((report) => report.registeredScreens));
  return [...registered].filter((name) => !seen.has(name));
}

const words = process.argv.slice(2);
const languages = LANGUAGES.filter((language) => words.includes(language));
const names = words.filter((word) => !languages.some((language) => language === word));
const isWhole = names.length === 0;

await buildContent();
await bundlePage("tests/tour/page", PAGE_FOLDER);
if (words.length === 0) rmSync(TOUR_FOLDER, { recursive: true, force: true });
mkdirSync(TOUR_FOLDER, { recursive: true });

const reports = await visitAll(
  await loadStops(names),
  languages.length > 0 ? languages : LANGUAGES,
);
const unseen = isWhole ? unseenScreens(reports) : [];
if (unseen.length > 0) console.log(`✗ No stop shows these screens: ${unseen.join(", ")}`);

const failed = reports.filter((report) => report.faults.length > 0).length;
console.log(`Pictures: ${writeOverview(TOUR_FOLDER, LANGUAGES)}`);
console.log(`tour: ${reports.length - failed} passed, ${failed + Math.sign(unseen.length)} failed`);
process.exitCode = failed + unseen.length > 0 ? 1 : 0;
