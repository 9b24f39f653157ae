// Runs every benchmark of this folder, or those named: `npm run bench -- protocol`.

import { mkdirSync, readdirSync, writeFileSync } from "node:fs";
import { buildContent } from "../content/build";
import type { Benchmark, Figure } from "./lib/benchmark";

const ARTIFACTS = new URL("../../artifacts/", import.meta.url);
/**
 * These lists run at the same time, the benchmarks of each in turn. That doesn't distort the
 * figures: `memory` times nothing, and the others count only their own thread's time.
 */
const SIDE_BY_SIDE = [["memory"], ["match", "screens", "tables"]];

function allBenchmarks(): string[] {
  return readdirSync(new URL(".", import.meta.url))
    .flatMap((file) => file.match(/^([\w-]+)\.ts$/)?.[1] ?? [])
    .filter((name) => name !== "run");
}

function missed({ value, target }: Figure): boolean {
  return target !== undefined && !(value <= target);
}

function row(figure: Figure) {
  const show = (value: number) => `${Number(value.toPrecision(3))} ${figure.unit}`;
  if (figure.target === undefined) return { figure: show(figure.value) };
  return { figure: show(figure.value), target: `≤ ${show(figure.target)}`, met: !missed(figure) };
}

async function runInTurn(names: string[]): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const name of names) {
    const module: { default: Benchmark } = await import(`./${name}.ts`);
    const begun = performance.now();
    figures.push(...(await module.default()));
    console.log(`${name}: ${Math.round((performance.now() - begun) / 1000)} s`);
  }
  return figures;
}

await buildContent();
const asked = process.argv.slice(2);
const chosen = asked.length > 0 ? asked : allBenchmarks();
const among = (names: string[]) => chosen.filter((name) => names.includes(name));
const alone = await runInTurn(chosen.filter((name) => !SIDE_BY_SIDE.flat().includes(name)));
const together = await Promise.all(SIDE_BY_SIDE.map((lane) => runInTurn(among(lane))));
const figures = [alone, ...together].flat();

console.table(Object.fromEntries(figures.map((figure) => [figure.name, row(figure)])));
mkdirSync(ARTIFACTS, { recursive: true });
writeFileSync(new URL("bench.json", ARTIFACTS), `${JSON.stringify(figures, undefined, 2)}\n`);
if (figures.some(missed)) process.exitCode = 1;
