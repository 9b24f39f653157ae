// Runs before every command, in plain Node, so that a fresh clone needs no step of its own.
import { spawnSync } from "node:child_process";
import { existsSync, lstatSync, readFileSync } from "node:fs";

// With a version of Node that lacks this feature, npm leaves out the native parts of the build tools.
if (!process.features.require_module) {
  const needed = "Node 22.12 or later, or Node 20 from 20.19";
  console.error(`Hardwood Club needs ${needed}. This is ${process.version}.`);
  process.exit(1);
}

const readJson = (path) => JSON.parse(readFileSync(path, "utf8"));

async function isInstalled() {
  // Linked modules belong to another checkout, which installs them.
  if (lstatSync("node_modules", { throwIfNoEntry: false })?.isSymbolicLink()) return true;
  // npm writes this file last, so an interrupted installation has none.
  if (!existsSync("node_modules/.package-lock.json")) return false;
  const installed = readJson("node_modules/.package-lock.json").packages;
  const isComplete = Object.entries(readJson("package-lock.json").packages).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
  // An installation by an old Node, or from another system, lacks the bundler's native part.
  const loadsBundler = () => import("rolldown").then(() => true).catch(() => false);
  return isComplete && loadsBundler();
}

// npm waits for ever on a download that has stalled. What has arrived by then is cached.
const PATIENCE_MS = 5 * 60_000;
const TRIES = 3;

function install() {
  const args = ["ci", "--include=dev", "--no-audit", "--no-fund"];
  const shell = process.platform === "win32";
  return spawnSync("npm", args, { shell, stdio: "inherit", timeout: PATIENCE_MS });
}

if (!(await isInstalled())) {
  console.log("Installing the dependencies...");
  let result = install();
  for (let tries = 1; result.error?.code === "ETIMEDOUT" && tries < TRIES; tries++) {
    console.log("The download has stalled. Trying again...");
    result = install();
  }
  process.exit(result.status ?? 1);
}
